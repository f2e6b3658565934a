using MessagePack;

namespace Game.Battle.Core;

/// <summary>The match clock, in ms.</summary>
[MessagePackObject]
public sealed class Timeline
{
    /// <summary>The time until the start; 0 afterwards.</summary>
    [Key(0)] public long StartsAfter { get; }

    /// <summary>The time until the current phase ends: a phase of the safe zone, or the death match.</summary>
    [Key(1)] public long Slice { get; }

    public Timeline() { }

    [SerializationConstructor]
    public Timeline(long startsAfter, long slice)
    {
        StartsAfter = startsAfter;
        Slice = slice;
    }
}
