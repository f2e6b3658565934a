/*
 * Maps a match result to the JSON names that the backend uses, both in the posted result and in
 * the "result" part of its reply. The names in the attributes are the contract, so properties can
 * be renamed but those strings cannot.
 */
using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>The result as it is posted to the backend.</summary>
public class MetaGameResult
{
    [JsonProperty("xp")] public int Exp { get; set; }
    [JsonProperty("soft")] public int Soft { get; set; }
    /// <summary>
    /// Honor travels as "points", not to be confused with "ratingPoints" below.
    /// </summary>
    [JsonProperty("points")] public int Honor { get; set; }
    [JsonProperty("ratingPoints")] public int Rating { get; set; }
    [JsonProperty("olympiadPoints")] public int OlympiadPoints { get; set; }
    [JsonProperty("equipments_reduce")] public List<ConsumableResults>? ConsumableReduces { get; set; }
    [JsonProperty("place")] public int Place { get; set; }
    [JsonProperty("seasonPoints")] public int SeasonPoints { get; set; }
    [JsonProperty("statistics")] public List<TrackerValue>? Statistics { get; set; }
    [JsonProperty("matchId")] public string? MatchId { get; set; }
    /// <summary>
    /// Null when the mode pays no prize money, unlike 0 for a prize not won.
    /// </summary>
    [JsonProperty("hard")] public int? Hard { get; set; }
    [JsonProperty("corns")] public int Corns { get; set; }
}
