/*
 * Turns a product or reward type into a list of sprites and picks one by a size counted from 1.
 * Both lookups use the same lists and end in Pick; they differ in the types they know and in where
 * the size comes from. A type without a list gives null, so a caller can go on to another
 * collection.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Content;
using Game.Progression;
using Game.Shop;

namespace Game.Menu;

/// <summary>The icons of currencies, consumables and daily boxes, each list from the smallest amount to the largest.</summary>
public sealed class ConsumableItems : IProductCollection, IRewardCollection
{
    /// <summary>
    /// A reward shows the second icon of its list, whatever its value says.
    /// </summary>
    const int RewardSize = 2;

    public Sprite[] SoftIcons { get; init; } = Piles(Currency.Soft);
    public Sprite[] HardIcons { get; init; } = Piles(Currency.Hard);
    public Sprite[] KitIcons { get; init; } = Stacks(ItemDef.MedKitDefId);
    public Sprite[] ThrowableIcons { get; init; } = Stacks(ItemDef.ThrowableDefId);
    public Sprite[] TrapIcons { get; init; } = Stacks(ItemDef.TrapDefId);

    public Sprite[] WeaponIcons { get; init; } =
        [.. new[] { BoxType.Common, BoxType.Uncommon, BoxType.Rare }.Select(type => Pictures.Of(type, isLarge: true))];

    public Sprite? GetIcon(ProductType type, int value) => Pick(value, type switch
    {
        ProductType.Soft => SoftIcons,
        ProductType.Hard => HardIcons,
        ProductType.Kit => KitIcons,
        ProductType.Throwable => ThrowableIcons,
        ProductType.Trap => TrapIcons,
        ProductType.Blueprint => WeaponIcons,
        _ => null,
    });

    public Sprite? GetIcon(RewardType type, string? value) => Pick(RewardSize, type switch
    {
        RewardType.Soft => SoftIcons,
        RewardType.Hard => HardIcons,
        RewardType.Medkit => KitIcons,
        RewardType.Grenade => ThrowableIcons,
        RewardType.Trap => TrapIcons,
        _ => null,
    });

    /// <summary>
    /// Clamps before indexing: with three icons, size 0 gives index 0 and size 7 gives index 2. The
    /// list must not be empty, as the clamp's upper bound would then fall below 1 and throw.
    /// </summary>
    static Sprite? Pick(int size, Sprite[]? icons) => icons?[Math.Clamp(size, 1, icons.Length) - 1];

    static Sprite[] Piles(Currency currency) => [.. Enumerable.Range(1, Treasures.Sizes).Select(size => Pictures.Of(currency, size))];

    static Sprite[] Stacks(string defId) => [.. Enumerable.Range(1, Pictures.StackSizes).Select(size => Pictures.Stack(defId, size))];
}
