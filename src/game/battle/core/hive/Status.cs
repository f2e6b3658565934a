using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>A distinction that a player wears for a time.</summary>
public class Status
{
    [JsonProperty("id")] public string? Id;
    [JsonProperty("name")] public string? Name;
    [JsonProperty("createAt")] public string? CreateAt;
    [JsonProperty("finishAt")] public string? FinishAt;
}
