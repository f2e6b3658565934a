using MessagePack;

namespace Game.Battle.Core;

/// <summary>The fast-changing part of a player's view, sent completely each time, with the match clock and HUD counters.</summary>
[MessagePackObject]
public sealed class DynamicWorld
{
    [Key(0)] public Timeline Timeline { get; } = null!;

    /// <summary>The receiver is the last element.</summary>
    [Key(1)] public List<Actors.Player>? Players { get; }
    [Key(2)] public List<Zombie>? Zombies { get; }

    /// <summary>The chosen landing points, only before the match starts.</summary>
    [Key(3)] public List<SimplePlayer>? SimplePlayers { get; }

    /// <summary>The scoreboard, in death matches only.</summary>
    [Key(4)] public List<PlayerStatistics>? PlayersStatistics { get; }
    [Key(5)] public int AlivePlayersCount { get; }

    /// <summary>The receiver's number of kills.</summary>
    [Key(6)] public int KilledPlayersCount { get; }

    public DynamicWorld() { }

    [SerializationConstructor]
    public DynamicWorld(Timeline timeline, List<Actors.Player>? players, List<Zombie>? zombies, List<SimplePlayer>? simplePlayers,
        List<PlayerStatistics>? playersStatistics, int alivePlayersCount, int killedPlayersCount)
    {
        Timeline = timeline;
        Players = players;
        Zombies = zombies;
        SimplePlayers = simplePlayers;
        PlayersStatistics = playersStatistics;
        AlivePlayersCount = alivePlayersCount;
        KilledPlayersCount = killedPlayersCount;
    }
}
