/*
 * Holds the player's olympiad points from the backend's reply to a posted result.
 */
using Newtonsoft.Json;

namespace Game.Battle.Core;

public class OlympiadResult
{
    [JsonProperty("points")] public int FinalPoints { get; set; }
}
