using Game.Backend;
using Game.Battle.Core;

namespace Game.Shop;

/// <summary>The page of the daily boxes. It shows one box of each rarity, the next to buy, and counts down to their renewal.</summary>
public sealed class ShopDailyLayout : ShopLayout
{
    static readonly RarityToken[] rarities = [RarityToken.Common, RarityToken.Uncommon, RarityToken.Rare];

    readonly Dictionary<ShopProduct, int> stocks = [];
    readonly List<Element> lockedCells = [];
    IDisposable? timerDisposable;

    /// <summary>Builds the stand-in for a rarity that opens at a later level.</summary>
    public required Func<RarityToken, int, Element> LockedTemplate { get; init; }

    public override void UpdateItems(IReadOnlyList<ShopProduct> products)
    {
        var boxesByRarity = products.OfType<ShopBox>().Where(box => box.HasRarity).ToLookup(box => box.Rarity);
        var chosen = new List<ShopProduct>();
        stocks.Clear();
        foreach (var boxes in boxesByRarity)
        {
            var lastBought = LastBlueprintWrapper.Of(boxes.Key)?.Position ?? -1;
            var left = boxes.Where(box => box.Position > lastBought).ToArray();
            chosen.Add(left.MinBy(box => box.Position) ?? boxes.MaxBy(box => box.Position)!);
            stocks[chosen[^1]] = left.Length;
        }
        // The catalogue is sorted by price, so a rarity's cell would move once its free box has left it.
        base.UpdateItems([.. chosen.OrderBy(box => box.Capacity)]);
        ShowLockedRarities();
    }

    protected override void Show(ShopItemBehaviour cell, ShopProduct product)
    {
        ((ShopBlueprintItemBehaviour)cell).Stock = stocks[product];
        base.Show(cell, product);
    }

    protected override void Enabled()
    {
        ShowCountdown();
        timerDisposable = Timers.Every(TimeSpan.FromSeconds(1), ShowCountdown);
    }

    protected override void Disabled() => timerDisposable?.Dispose();

    void ShowCountdown()
    {
        var left = Strings.GetFormatTimeSpan(Clock.UtcNow.Date.AddDays(1) - Clock.UtcNow);
        Groups.FirstOrDefault()?.Title.Text = $"{GetString("Blueprints")} {GetString("Will be updated")} : {left}".ToUpper();
    }

    void ShowLockedRarities()
    {
        if (Groups is not [var group, ..]) return;
        lockedCells.ForEach(cell => cell.DestroyNow());
        lockedCells.Clear();
        foreach (var rarity in rarities)
        {
            var guns = GameMeta.SettingsDef.RarityTokens.AllCardsRarity.Where(gun => gun.Rarity == rarity);
            var opensAt = guns.Select(gun => gun.PlayerLevelAvailable).DefaultIfEmpty().Min();
            if (opensAt <= MetaManager.Instance.MetaPlayer.Level) continue;
            lockedCells.Add(LockedTemplate(rarity, opensAt));
            group.Content.Children.Add(lockedCells[^1]);
        }
        group.Arrange();
    }
}
