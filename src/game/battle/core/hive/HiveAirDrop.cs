/*
 * Plain JSON data for one air drop: its times, its place and the ids of the items inside.
 */
using Newtonsoft.Json;

namespace Game.Battle.Core;

public class HiveAirDrop
{
    [JsonProperty("id")] public int Id { get; set; }
    [JsonProperty("startAfter")] public long StartAfter { get; set; }
    [JsonProperty("landAfter")] public long LandAfter { get; set; }
    [JsonProperty("disappearAfter")] public long DisappearAfter { get; set; }
    [JsonProperty("point")] public HivePoint Position { get; set; } = new();
    /// <summary>
    /// Stays an empty array when the JSON has no slots key.
    /// </summary>
    [JsonProperty("slots")] public string[] ItemDefIds { get; set; } = [];
}
