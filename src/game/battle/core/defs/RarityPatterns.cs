/*
 * Holds one table of upgrade steps for each of four rarities and picks the table for a given
 * rarity.
 */
using Game.Backend;
using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>The upgrade costs of cards by rarity.</summary>
public class RarityPatterns
{
    [JsonProperty("common")] public PatternSteps Common { get; set; } = new();
    [JsonProperty("uncommon")] public PatternSteps Uncommon { get; set; } = new();
    [JsonProperty("rare")] public PatternSteps Rare { get; set; } = new();
    [JsonProperty("legendary")] public PatternSteps Legendary { get; set; } = new();

    /// <summary>
    /// A rarity without a table of its own, such as Frame, falls back to Common instead of
    /// throwing.
    /// </summary>
    public PatternSteps GetRarityPattern(RarityToken rarity) => rarity switch
    {
        RarityToken.Uncommon => Uncommon,
        RarityToken.Rare => Rare,
        RarityToken.Legendary => Legendary,
        _ => Common,
    };
}
