using MessagePack;

namespace Game.Battle.Core;

/// <summary>A player's row on the death match scoreboard.</summary>
[MessagePackObject]
public sealed class PlayerStatistics
{
    [Key(0)] public byte Identity { get; set; }
    [Key(1)] public int KillsCount { get; set; }
    [Key(2)] public int DeathsCount { get; set; }
}
