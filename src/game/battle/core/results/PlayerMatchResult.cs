using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>The backend's reply to a posted result: the rewards booked and the updated player.</summary>
public class PlayerMatchResult
{
    [JsonProperty("levelup")] public bool LevelUp { get; set; }
    [JsonProperty("result")] public MetaGameResult? MetaGameResult { get; set; }
    [JsonProperty("player")] public Meta.Player? Player { get; set; }
    [JsonProperty("olympiadResult")] public OlympiadResult? OlympiadResult { get; set; }
}
