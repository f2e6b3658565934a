using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>A card that a player owns.</summary>
public class CollectionItem
{
    [JsonProperty("id")] public string Id { get; set; } = "";
    [JsonProperty("count")] public int Count { get; set; }
}
