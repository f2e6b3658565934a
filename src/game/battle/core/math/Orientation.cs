/*
 * Combines a position, a heading and a set of state flags into one MessagePack object. The values
 * are set only in the constructors, so a change of pose means a new Orientation. The Is properties
 * read single flags through OrientationStateExtensions.IsSet and are left out of the serialized
 * data.
 */
using MessagePack;

namespace Game.Battle.Core;

/// <summary>
/// The pose of a player or a zombie. Immutable, because snapshots and views share it with the world.
/// </summary>
[MessagePackObject]
public sealed class Orientation
{
    /// <summary>
    /// Each state has its own bit, so several can hold at once: Move with Aim is 5. The values are
    /// serialized, so renumbering them changes the meaning of existing data.
    /// </summary>
    [Flags]
    public enum State : short
    {
        None = 0,
        Move = 1,
        Sprint = 2,
        Aim = 4,
        AutoFire = 8,
        Flip = 16,
        Invisibility = 32,
        InBush = 64,
        Acceleration = 128,
        Immortal = 256,
    }

    [Key(0)] public Position3 Position3 { get; }
    [Key(1)] public Rotation Rotation { get; }
    [Key(2)] public State States { get; }

    public Orientation() { }

    /// <summary>
    /// The parameters must keep the order of keys 0 to 2, by which MessagePack passes them.
    /// </summary>
    [SerializationConstructor]
    public Orientation(Position3 position3, Rotation rotation, State states)
    {
        Position3 = position3;
        Rotation = rotation;
        States = states;
    }

    /// <summary>On the ground, looking ahead.</summary>
    public Orientation(float x, float z) => Position3 = new(x, 0, z);

    [IgnoreMember] public bool IsMove => States.IsSet(State.Move);
    [IgnoreMember] public bool IsSprint => States.IsSet(State.Sprint);
    [IgnoreMember] public bool IsAim => States.IsSet(State.Aim);
    [IgnoreMember] public bool IsAutoFire => States.IsSet(State.AutoFire);
    [IgnoreMember] public bool IsFlip => States.IsSet(State.Flip);
    [IgnoreMember] public bool IsInvisibility => States.IsSet(State.Invisibility);
    [IgnoreMember] public bool IsInBush => States.IsSet(State.InBush);
    [IgnoreMember] public bool IsAcceleration => States.IsSet(State.Acceleration);
    [IgnoreMember] public bool IsImmortal => States.IsSet(State.Immortal);

    public Orientation Copy() => new(Position3, Rotation, States);
}

public static class OrientationStateExtensions
{
    /// <summary>
    /// True if no bit of flag is missing from value. For a value of 5, Aim (4) gives true and
    /// Sprint (2) gives false; None is true for any value.
    /// </summary>
    public static bool IsSet(this Orientation.State value, Orientation.State flag) => (flag & ~value) == 0;
}
