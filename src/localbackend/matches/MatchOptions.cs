using Game.Meta;

namespace LocalBackend.Matches;

/// <summary>What a request may ask of a match beyond its mode. Whatever is left null follows from the definitions.</summary>
sealed record MatchOptions
{
    /// <summary>The match's id; made from the seed when null.</summary>
    public string? Id { get; init; }

    /// <summary>Ignored unless it names a map that suits the mode.</summary>
    public string? Map { get; init; }

    /// <summary>Lowers the number of players, but never below two sides.</summary>
    public int? MaxPlayers { get; init; }

    public string? BotStrategy { get; init; }

    /// <summary>The player's test group.</summary>
    public string? Group { get; init; }

    /// <summary>The other member of a party, who takes part as a bot of the player's team.</summary>
    public Player? Mate { get; init; }

    // For tests and measurements; no request sets these.

    /// <summary>Multiplies the times of the zone and the air drops.</summary>
    public float TimeScale { get; init; } = 1;

    /// <summary>Replaces the mode's number of players, also by a larger one.</summary>
    public int? Players { get; init; }

    public int? Zombies { get; init; }

    /// <summary>An index into the bots' strengths, in place of the one that suits the player.</summary>
    public int? BotStrength { get; init; }
}
