using MessagePack;

namespace Game.Battle.Core;

/// <summary>Where a player will land: all that the others learn of him before the start.</summary>
[MessagePackObject]
public sealed class SimplePlayer
{
    [Key(0)] public byte Identity { get; set; }
    [Key(1)] public Position2 Position { get; set; }
}
