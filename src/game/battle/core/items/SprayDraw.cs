/*
 * Records who sprayed which picture and where, as a MessagePack object that cannot be changed
 * after construction.
 */
using MessagePack;

namespace Game.Battle.Core;

/// <summary>A picture that a player sprayed on the ground.</summary>
[MessagePackObject]
public sealed class SprayDraw
{
    [Key(0)] public byte Emitter { get; }
    [Key(1)] public int Id { get; }
    [Key(2)] public Position2 Position { get; }

    public SprayDraw() { }

    /// <summary>
    /// MessagePack matches the parameters to the keys by position, so their order must follow keys
    /// 0 to 2.
    /// </summary>
    [SerializationConstructor]
    public SprayDraw(byte emitter, int id, Position2 position)
    {
        Emitter = emitter;
        Id = id;
        Position = position;
    }
}
