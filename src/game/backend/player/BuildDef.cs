using Newtonsoft.Json;

namespace Game.Backend;

/// <summary>A building of the hub town, which produces a currency.</summary>
public class BuildDef
{
    [JsonProperty("id")] public int Id;
    [JsonProperty("createdAt")] public string? CreatedAt;
    [JsonProperty("lastCollectAt")] public string? LastCollectAt;
    [JsonProperty("resourceType")] public string? ResourceType;
    /// <summary>Produced in each period.</summary>
    [JsonProperty("amount")] public int Amount;
    /// <summary>Milliseconds.</summary>
    [JsonProperty("period")] public int Period;
    [JsonProperty("maxAmount")] public int MaxAmount;
    /// <summary>Stored now.</summary>
    [JsonProperty("count")] public int Count;
}
