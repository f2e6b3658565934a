/*
 * Defines the data of a client's inputs as immutable records. Identity.New serializes a record
 * into the envelope's bytes, and GetBytesAs restores it as the type that its caller names, so both
 * ends must agree on which code goes with which record. The bytes hold values without names: a Key
 * number is a position in the array, and changing one changes the layout of the packet. Records
 * with data get it back through the constructor marked for serialization.
 */
using MessagePack;

namespace Game.Battle.Core;

// The inputs of a client. Start positions are sent as a bare Position2, poses as a bare Orientation.

[MessagePackObject]
public sealed class TakeInput
{
    [Key(0)] public int ItemId { get; }

    /// <summary>The box that contains the item, or 0 for an item on the ground.</summary>
    [Key(1)] public int DropBoxId { get; }

    /// <summary>
    /// Leaves both ids at 0, and a box id of 0 stands for the ground.
    /// </summary>
    public TakeInput() { }

    [SerializationConstructor]
    public TakeInput(int itemId, int dropBoxId)
    {
        ItemId = itemId;
        DropBoxId = dropBoxId;
    }
}

[MessagePackObject]
public sealed class EquipInput
{
    /// <summary>The item to hold, or 0 for bare hands.</summary>
    [Key(0)] public int ItemId { get; }
    [Key(1)] public DollSlotType SlotType { get; }

    public EquipInput() { }

    [SerializationConstructor]
    public EquipInput(int itemId, DollSlotType slotType)
    {
        ItemId = itemId;
        SlotType = slotType;
    }
}

[MessagePackObject]
public sealed class ConsumeInput
{
    [Key(0)] public int ItemId { get; }
    [Key(1)] public ProgressState State { get; }

    public ConsumeInput() { }

    [SerializationConstructor]
    public ConsumeInput(int itemId, ProgressState state)
    {
        ItemId = itemId;
        State = state;
    }
}

[MessagePackObject]
public sealed class TrapInput
{
    [Key(0)] public int ItemId { get; }
    [Key(1)] public ProgressState State { get; }
    [Key(2)] public Position2 Position { get; }

    public TrapInput() { }

    [SerializationConstructor]
    public TrapInput(int itemId, ProgressState state, Position2 position)
    {
        ItemId = itemId;
        State = state;
        Position = position;
    }
}

[MessagePackObject]
public sealed class CraftInput
{
    [Key(0)] public ProgressState State { get; }
    /// <summary>
    /// The empty text remains only after the parameterless constructor; the other constructor
    /// replaces it with its argument.
    /// </summary>
    [Key(1)] public string FormulaId { get; } = "";

    public CraftInput() { }

    [SerializationConstructor]
    public CraftInput(ProgressState state, string formulaId)
    {
        State = state;
        FormulaId = formulaId;
    }
}

/// <summary>
/// Unlike a trap, a spray names no item. Its state therefore has key 0 instead of 1, and the two
/// layouts are not interchangeable.
/// </summary>
[MessagePackObject]
public sealed class SprayInput
{
    [Key(0)] public ProgressState State { get; }
    [Key(1)] public Position2 Position { get; }

    public SprayInput() { }

    [SerializationConstructor]
    public SprayInput(ProgressState state, Position2 position)
    {
        State = state;
        Position = position;
    }
}

/// <summary>
/// Holds no data, since the envelope already tells who sent the input and which code it has.
/// </summary>
[MessagePackObject]
public sealed class MeleeInput;

[MessagePackObject]
public sealed class ThrowableInput
{
    [Key(0)] public int ItemId { get; }

    /// <summary>The point of impact.</summary>
    [Key(1)] public Position2 Position { get; }

    /// <summary>The time until the explosion, in ms.</summary>
    [Key(2)] public ushort Delay { get; }

    public ThrowableInput() { }

    [SerializationConstructor]
    public ThrowableInput(int itemId, Position2 position, ushort delay)
    {
        ItemId = itemId;
        Position = position;
        // A ushort ends at 65,535, so the longest delay that fits is about 65.5 seconds.
        Delay = delay;
    }
}

[MessagePackObject]
public sealed class SuperAbilityInput
{
    [Key(0)] public byte Emitter { get; }

    public SuperAbilityInput() { }

    [SerializationConstructor]
    public SuperAbilityInput(byte emitter) => Emitter = emitter;
}
