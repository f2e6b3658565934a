using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>A status that a player has for a limited time.</summary>
public class Status
{
    [JsonProperty("id")] public string? Id;
    [JsonProperty("name")] public string? Name;
    [JsonProperty("createAt")] public string? CreateAt;
    [JsonProperty("finishAt")] public string? FinishAt;
}
