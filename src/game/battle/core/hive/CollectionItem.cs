using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>A weapon card in a player's collection.</summary>
public class CollectionItem
{
    [JsonProperty("id")] public string Id { get; set; } = "";
    [JsonProperty("count")] public int Count { get; set; }
}
