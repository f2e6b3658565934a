using Newtonsoft.Json;

namespace Game.Backend;

/// <summary>What a match brought a player towards the season's rewards.</summary>
public class SeasonPoints
{
    [JsonProperty("playerId")] public string? PlayerId;
    [JsonProperty("points")] public int Points;

    public SeasonPoints() { }

    public SeasonPoints(string? playerId, int points) => (PlayerId, Points) = (playerId, points);
}
