/*
 * Plain JSON data for one chest: like an air drop, but without times.
 */
using Newtonsoft.Json;

namespace Game.Battle.Core;

public class HiveChestDrop
{
    [JsonProperty("id")] public int Id { get; set; }
    [JsonProperty("point")] public HivePoint Position { get; set; } = new();
    [JsonProperty("slots")] public string[] ItemDefIds { get; set; } = [];
}
