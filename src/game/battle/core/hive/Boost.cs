/*
 * Plain data whose JSON keys come from the attributes, so renaming a property does not change the
 * format.
 */
using Game.Shop;
using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>An active booster.</summary>
public class Boost
{
    [JsonProperty("id")] public string? Id { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }
    [JsonProperty("value")] public float Value { get; set; }
    [JsonProperty("createAt")] public string? CreatedAt { get; set; }
    /// <summary>
    /// Kept as text; IsVip only counts the boosts and does not read this date.
    /// </summary>
    [JsonProperty("finishAt")] public string? FinishesAt { get; set; }
    [JsonProperty("rewards")] public BoostReward[]? Rewards { get; set; }
}
