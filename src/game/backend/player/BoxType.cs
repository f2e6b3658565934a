/*
 * Names the kinds of chest and converts between them and their text ids through one table,
 * searched in both directions.
 */
namespace Game.Backend;

public enum BoxType
{
    None, Common, Uncommon, Rare, Bronze, Silver, Gold, Premium1, Premium2, Premium3, Special, Fortune1, Fortune2, Fortune3,
}

public static class BoxTypeExtensions
{
    static readonly (string text, BoxType type)[] table =
    [
        ("bronze", BoxType.Bronze), ("silver", BoxType.Silver), ("gold", BoxType.Gold),
        ("premium_1", BoxType.Premium1), ("premium_2", BoxType.Premium2), ("premium_3", BoxType.Premium3),
        ("special", BoxType.Special),
        ("store_common", BoxType.Common), ("store_uncommon", BoxType.Uncommon), ("store_rare", BoxType.Rare),
        ("fortune1", BoxType.Fortune1), ("fortune2", BoxType.Fortune2), ("fortune3", BoxType.Fortune3),
    ];

    /// <summary>
    /// Matching is exact and case-sensitive. Without a match, Find returns the default tuple, whose
    /// type is None because None is 0.
    /// </summary>
    public static BoxType GetBoxTypeFromString(string? text) => Array.Find(table, entry => entry.text == text).type;

    /// <summary>
    /// None has no entry, so First throws for it.
    /// </summary>
    public static string GetKeyString(this BoxType type) => table.First(entry => entry.type == type).text;
}
