using System.Reactive.Subjects;
using Game.Shop;

namespace Game.Menu;

/// <summary>Publishes whether a free daily blueprint waits in the shop, and starts the daily boxes anew at UTC midnight.</summary>
public sealed class ShopReflectorBehaviour : ShopDataReflectorBehaviour
{
    readonly ReplaySubject<bool> updateSubject = new(1);
    DateTime day;

    public IObservable<bool> UpdateListener => updateSubject;

    protected override void Created() => Init(shop => shop.ShopData, shop => shop.ShopData, UpdateArgs);

    /// <summary>Watches the date rather than a timer, which would fall behind while the machine sleeps.</summary>
    protected override void Update()
    {
        if (day == Clock.UtcNow.Date) return;
        day = Clock.UtcNow.Date;
        ShopManager.Instance.Initialize(isRenderError: true).Forget();
    }

    void UpdateArgs(ShopData? catalogue)
    {
        day = Clock.UtcNow.Date;
        foreach (var rarity in LastBlueprintWrapper.Rarities)
            if (LastBlueprintWrapper.Of(rarity) is { } last && last.LastGetTime.Date != day)
                LastBlueprintWrapper.SetLastBlueprint(rarity, -1, DateTime.MinValue);
        updateSubject.OnNext(catalogue?.Chests?.Any(IsWaiting) == true);
    }

    static bool IsWaiting(ShopBox box) => box is { Type: ProductType.Blueprint, Currency: Currency.Free, HasRarity: true }
        && (LastBlueprintWrapper.Of(box.Rarity) is not { } last || last.Position < box.Position);
}
