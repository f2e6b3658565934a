using Newtonsoft.Json;

namespace Game.Backend;

/// <summary>The season points that a player earned in a match.</summary>
public class SeasonPoints
{
    [JsonProperty("playerId")] public string? PlayerId;
    [JsonProperty("points")] public int Points;

    public SeasonPoints() { }

    public SeasonPoints(string? playerId, int points)
    {
        PlayerId = playerId;
        Points = points;
    }
}
