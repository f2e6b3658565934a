/*
 * Holds a subscription and its rewards as read from JSON. Dates stay as text, so a reader must
 * parse them, and fields absent from the JSON keep their defaults: null, or 0 for Count.
 */
using Newtonsoft.Json;

namespace Game.Shop;

/// <summary>A running booster subscription.</summary>
public class Subscription
{
    [JsonProperty("productId")] public string? Id;
    [JsonProperty("createAt")] public string? CreateAt;
    [JsonProperty("purchaseId")] public string? PurchaseId;
    [JsonProperty("rewards")] public BoostReward[]? Rewards;
}

/// <summary>What a booster gives day by day.</summary>
public class BoostReward
{
    [JsonProperty("id")] public string? Id;
    [JsonProperty("name")] public string? Name;
    [JsonProperty("count")] public int Count;
    [JsonProperty("rewardAt")] public string? RewardAt;
}
