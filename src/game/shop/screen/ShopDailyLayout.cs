/*
 * Reduces the catalogue to one box per unlocked rarity and appends a locked cell for each rarity
 * above the player's level. UpdateItems picks the boxes and records how many are left, the base
 * class lays them out, and Show passes the count to the cell. While the page is enabled, a timer
 * rewrites the first group's title every second with the time left until midnight UTC.
 */
using Game.Backend;
using Game.Battle.Core;

namespace Game.Shop;

/// <summary>The page of the daily boxes. It shows one box of each rarity, the next to buy, and counts down to their renewal.</summary>
public sealed class ShopDailyLayout : ShopLayout
{
    /// <summary>
    /// Must hold every chosen product before base.UpdateItems runs, because Show looks the product
    /// up and a missing key throws.
    /// </summary>
    readonly Dictionary<ShopProduct, int> stocks = [];
    readonly List<Element> lockedCells = [];
    IDisposable? timerDisposable;

    /// <summary>Builds the stand-in for a rarity that opens at a later level.</summary>
    public required Func<RarityToken, int, Element> LockedTemplate { get; init; }

    public override void UpdateItems(IReadOnlyList<ShopProduct> products)
    {
        var boxes = products.OfType<ShopBox>().Where(box => box.HasRarity).ToLookup(box => box.Rarity);
        var chosen = new List<ShopProduct>();
        stocks.Clear();
        foreach (var rarity in LastBlueprintWrapper.Rarities.Where(rarity => !IsLocked(rarity)))
        {
            // With nothing bought the value is -1, so position 0 qualifies. If position 2 was the
            // last bought and the catalogue has 0 to 4, then 3 and 4 are left: 3 is shown with a
            // stock of 2.
            var lastBought = LastBlueprintWrapper.Of(rarity)?.Position ?? -1;
            var left = boxes[rarity].Where(box => box.Position > lastBought).ToArray();
            // When none is left, a placeholder box takes the place and its stock is 0.
            chosen.Add(left.MinBy(box => box.Position) ?? SoldOutBox(rarity));
            stocks[chosen[^1]] = left.Length;
        }
        base.UpdateItems(chosen);
        ShowLockedRarities();
    }

    protected override void Show(ShopItemBehaviour cell, ShopProduct product)
    {
        ((ShopBlueprintItemBehaviour)cell).Stock = stocks[product];
        base.Show(cell, product);
    }

    protected override void Enabled()
    {
        // Called once directly so that the title is right before the first tick.
        ShowCountdown();
        timerDisposable = Timers.Every(TimeSpan.FromSeconds(1), ShowCountdown);
    }

    protected override void Disabled() => timerDisposable?.Dispose();

    /// <summary>The catalogue lists no sold box, so this one gives the cell its name and picture.</summary>
    static ShopBox SoldOutBox(RarityToken rarity)
    {
        // Goes through the rarity's name, so BoxType needs a member of the same name or Parse
        // throws.
        var type = Enum.Parse<BoxType>($"{rarity}").GetKeyString();
        return new(new() { Id = type, Type = type });
    }

    static bool IsLocked(RarityToken rarity) => MetaManager.Instance.MetaPlayer.Level < OpeningLevel(rarity);

    /// <summary>
    /// The lowest level at which any gun of this rarity is available. A rarity without guns gives 0
    /// instead of an exception from Min.
    /// </summary>
    static int OpeningLevel(RarityToken rarity) => GameMeta.SettingsDef.RarityTokens.AllCardsRarity
        .Where(gun => gun.Rarity == rarity)
        .Select(gun => gun.PlayerLevelAvailable)
        .DefaultIfEmpty()
        .Min();

    void ShowCountdown()
    {
        var left = Strings.GetFormatTimeSpan(Clock.UtcNow.Date.AddDays(1) - Clock.UtcNow);
        Groups.FirstOrDefault()?.Title.Text = $"{GetString("Blueprints")} {GetString("Will be updated")} : {left}".ToUpper();
    }

    void ShowLockedRarities()
    {
        if (Groups is not [var group, ..]) return;
        // The cells of the previous update are removed first, or each refresh would add another
        // set.
        lockedCells.ForEach(cell => cell.DestroyNow());
        lockedCells.Clear();
        foreach (var rarity in LastBlueprintWrapper.Rarities.Where(IsLocked))
        {
            lockedCells.Add(LockedTemplate(rarity, OpeningLevel(rarity)));
            group.Content.Children.Add(lockedCells[^1]);
        }
        // The new cells were added directly to the group's content, so it is arranged again once
        // they are all in.
        group.Arrange();
    }
}
