/*
 * Classifies what the shop sells and maps text names to those kinds.
 */
namespace Game.Shop;

public enum ProductType
{
    None, Soft, Hard, Kit, Box, Token, Throwable, Trap, Pass, Subscription, Boost, Blueprint, Pack, Corn, Skin, ColoredBullet,
}

public static class ProductTypeExtensions
{
    /// <summary>
    /// The names differ from the members: "currency" gives Soft and "inapp" gives Hard. Boost,
    /// Pack, Corn, Skin and ColoredBullet have no name here, and null or unknown input gives None.
    /// </summary>
    public static ProductType GetProductTypeFromString(string? name) => name switch
    {
        "currency" => ProductType.Soft,
        "inapp" => ProductType.Hard,
        "kit" => ProductType.Kit,
        "chest" => ProductType.Box,
        "token" => ProductType.Token,
        "throwable" => ProductType.Throwable,
        "trap" => ProductType.Trap,
        "pass" => ProductType.Pass,
        "subscription" => ProductType.Subscription,
        "blueprint" => ProductType.Blueprint,
        _ => ProductType.None,
    };
}
