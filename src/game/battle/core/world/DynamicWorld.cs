using MessagePack;

namespace Game.Battle.Core;

/// <summary>What changes all the time in one player's view, whole each time, with the clock and the counts that he is shown.</summary>
[MessagePackObject]
public sealed class DynamicWorld
{
    [Key(0)] public Timeline Timeline { get; } = null!;

    /// <summary>The receiver is the last one.</summary>
    [Key(1)] public List<Actors.Player>? Players { get; }
    [Key(2)] public List<Zombie>? Zombies { get; }

    /// <summary>Where everybody will land, before the start only.</summary>
    [Key(3)] public List<SimplePlayer>? SimplePlayers { get; }

    /// <summary>The scoreboard, in death match only.</summary>
    [Key(4)] public List<PlayerStatistics>? PlayersStatistics { get; }
    [Key(5)] public int AlivePlayersCount { get; }

    /// <summary>The receiver's own kills.</summary>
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
