/*
 * Maps products, boxes, groups and packs to translated display texts through switches over their
 * enum values. GetTitleShopItem leans on GetBoxName for boxes, and GetPackProductName reuses the
 * group titles. Group, pack and skin names are upper-cased after translation, while box names keep
 * their case.
 */
using Game.Backend;

namespace Game.Shop;

/// <summary>The translated names of the shop's products, groups and packs. A key without a name gives null.</summary>
public static class ShopNames
{
    /// <summary>
    /// Returns an empty string, not null, for a kind without a title. Money and gold go through
    /// AmountText, so a count of 50 with a visual multiplier of 10 reads as 500; the other counts
    /// are shown unscaled. A missing count reads as 0. A Box or Blueprint product must be a
    /// ShopBox, or the cast throws.
    /// </summary>
    public static string GetTitleShopItem(ShopProduct product) => product.Type switch
    {
        ProductType.Soft => Currency.Soft.AmountText(product.Count ?? 0),
        ProductType.Hard => Currency.Hard.AmountText(product.Count ?? 0),
        ProductType.Kit or ProductType.Throwable or ProductType.Trap =>
            $"{Strings.GetFormatedNumber(product.Count ?? 0)} {GetString("BLUEPRINTS")}",
        ProductType.Box or ProductType.Blueprint => GetBoxName(((ShopBox)product).BoxType) ?? "",
        ProductType.Pass => string.Format(GetString("Elite Season {0}"), product.Capacity),
        ProductType.Subscription or ProductType.Boost => GetString("Speed booster"),
        ProductType.Pack => GetString("Starter pack").ToUpper(),
        _ => "",
    };

    /// <summary>
    /// Other types, such as Gold, give null, which GetTitleShopItem turns into an empty string.
    /// </summary>
    public static string? GetBoxName(BoxType type) => type switch
    {
        BoxType.Premium1 => GetString("Soldier's box"),
        BoxType.Premium2 => GetString("Veteran's box"),
        BoxType.Premium3 => GetString("Champion's box"),
        BoxType.Common => GetString("Common blueprint"),
        BoxType.Uncommon => GetString("Uncommon blueprint"),
        BoxType.Rare => GetString("Rare blueprint"),
        _ => null,
    };

    /// <summary>
    /// The null-conditional call lets a kind without a group, such as Token or Skin, pass through
    /// as null.
    /// </summary>
    public static string? GetTitleShopGroup(ProductType type) => (type switch
    {
        ProductType.Pack => GetString("Limited time offer"),
        ProductType.Hard => GetString("Gold"),
        ProductType.Soft => GetString("Money"),
        ProductType.Blueprint => GetString("Blueprints"),
        ProductType.Box => GetString("Chests"),
        ProductType.Kit => GetString("Medkits"),
        ProductType.Throwable => GetString("Grenades"),
        ProductType.Trap => GetString("Traps"),
        ProductType.Pass => GetString("Pass"),
        ProductType.Boost or ProductType.Subscription => GetString("Boosters"),
        _ => null,
    })?.ToUpper();

    /// <summary>
    /// The four bullet packs share one title, so the title alone cannot tell them apart.
    /// </summary>
    public static string? GetTitlePack(PackType type) => (type switch
    {
        PackType.Starter => GetString("Starter pack"),
        PackType.Varkon => GetString("Varkon pack"),
        PackType.Mexico => GetString("Mexico pack"),
        PackType.Football => GetString("Football pack"),
        PackType.Jorrik => GetString("Jorrik pack"),
        PackType.Shark => GetString("Shark pack"),
        PackType.VioletBullets or PackType.RedBullets or PackType.GreenBullets or PackType.BlueBullets => GetString("Colored Tracer Pack"),
        _ => null,
    })?.ToUpper();

    /// <summary>
    /// The bullet packs have no skin name and give null, so a caller has to handle a pack that has
    /// a title but no skin.
    /// </summary>
    public static string? GetPackSkinName(PackType type) => (type switch
    {
        PackType.Starter => GetString("Exclusive t-shirt"),
        PackType.Varkon => GetString("Varkon skin"),
        PackType.Mexico => GetString("Mexico skin"),
        PackType.Football => GetString("Football skin"),
        PackType.Jorrik => GetString("Jorrik skin"),
        PackType.Shark => GetString("Shark skin"),
        _ => null,
    })?.ToUpper();

    /// <summary>
    /// A box takes the singular "Chest" here instead of the group's "Chests". The delegated titles
    /// are already upper-cased, so only this one needs its own ToUpper.
    /// </summary>
    public static string? GetPackProductName(ProductType type) => type switch
    {
        ProductType.Pack or ProductType.Hard or ProductType.Soft or ProductType.Kit => GetTitleShopGroup(type),
        ProductType.Box => GetString("Chest").ToUpper(),
        _ => null,
    };
}
