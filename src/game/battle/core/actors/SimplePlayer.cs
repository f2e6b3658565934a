using MessagePack;

namespace Game.Battle.Core;

/// <summary>A player's chosen landing point, the only thing that other players are told before the match starts.</summary>
[MessagePackObject]
public sealed class SimplePlayer
{
    [Key(0)] public byte Identity { get; set; }
    [Key(1)] public Position2 Position { get; set; }
}
