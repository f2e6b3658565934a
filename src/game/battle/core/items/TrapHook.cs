/*
 * Records a mounted trap with its owner, item definition and place, as a MessagePack object that
 * cannot be changed after construction.
 */
using MessagePack;

namespace Game.Battle.Core;

/// <summary>A trap that a player mounted.</summary>
[MessagePackObject]
public sealed class TrapHook
{
    [Key(0)] public byte Emitter { get; }
    [Key(1)] public int Id { get; }
    [Key(2)] public int ItemDefIndex { get; }
    [Key(3)] public Position2 Position { get; }

    public TrapHook() { }

    /// <summary>
    /// The properties have no setters, so MessagePack fills them here, and the parameter order must
    /// follow keys 0 to 3.
    /// </summary>
    [SerializationConstructor]
    public TrapHook(byte emitter, int id, int itemDefIndex, Position2 position)
    {
        Emitter = emitter;
        Id = id;
        ItemDefIndex = itemDefIndex;
        Position = position;
    }
}
