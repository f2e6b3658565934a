using MessagePack;

namespace Game.Battle.Core;

/// <summary>The match's clock, in ms.</summary>
[MessagePackObject]
public sealed class Timeline
{
    /// <summary>Until the start; 0 from then on.</summary>
    [Key(0)] public long StartsAfter { get; }

    /// <summary>Until the end of what goes on now: a phase of the safe zone, or the death match.</summary>
    [Key(1)] public long Slice { get; }

    public Timeline() { }

    [SerializationConstructor]
    public Timeline(long startsAfter, long slice)
    {
        StartsAfter = startsAfter;
        Slice = slice;
    }
}
