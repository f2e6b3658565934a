using MessagePack;

namespace Game.Battle.Core;

/// <summary>A box with items: the remains of a player, an air drop, or a chest.</summary>
[MessagePackObject]
public sealed class DropBox
{
    /// <summary>The distance within which a player can open it, in map units.</summary>
    public const float OpeningRange = 3;

    /// <summary>The time needed to open it, in ms.</summary>
    public const float OpeningTime = 3000;

    [Key(0)] public int Id { get; set; }
    [Key(1)] public DropBoxType Type { get; set; }
    [Key(2)] public List<Item>? Items { get; set; }
    [Key(3)] public Position2 Position { get; set; }

    /// <summary>The progress of the opening, in ms.</summary>
    [Key(4)] public int Progress { get; set; }

    [IgnoreMember] public bool IsOpening { get; set; }

    [SerializationConstructor]
    public DropBox() { }

    public DropBox(int id, DropBoxType type, List<Item>? items, Position2 position)
    {
        Id = id;
        Type = type;
        Items = items;
        Position = position;
    }
}
