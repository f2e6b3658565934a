using Game.Battle.Core;
using MessagePack;

namespace Game.Actors;

/// <summary>A player in the battle: what his client and those who see him are told, and what only the server knows.</summary>
[MessagePackObject]
public sealed class Player
{
    /// <summary>How long a restored player cannot be shot, in ms.</summary>
    public const int ImmortalInterval = 6000;

    [Key(0)] public byte Identity { get; set; }
    [Key(1)] public Orientation Orientation { get; set; } = null!;
    [Key(2)] public short Health { get; set; }
    [Key(3)] public short Armor { get; set; }
    [Key(4)] public sbyte Resource1 { get; set; }
    [Key(5)] public sbyte Resource2 { get; set; }
    [Key(6)] public List<DollItem>? Doll { get; set; }

    /// <summary>The id of the item in hand; 0 for bare hands.</summary>
    [Key(7)] public int ActiveWeaponId { get; set; }

    [IgnoreMember] public int PreviousActiveWeaponId { get; set; }

    /// <summary>When health last fell to 0, in Unix ms.</summary>
    [IgnoreMember] public long DeadAt { get; set; }

    /// <summary>When the last immortality began, in Unix ms; 0 for never.</summary>
    [IgnoreMember] public long SyncImmortalTime { get; set; }
}
