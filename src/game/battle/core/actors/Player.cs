using Game.Battle.Core;
using MessagePack;

namespace Game.Actors;

/// <summary>A player of the running match. Some members are sent to clients; the others exist on the server only.</summary>
[MessagePackObject]
public sealed class Player
{
    /// <summary>How long a player is invulnerable after a respawn, in ms.</summary>
    public const int ImmortalInterval = 6000;

    [Key(0)] public byte Identity { get; set; }
    [Key(1)] public Orientation Orientation { get; set; } = null!;
    [Key(2)] public short Health { get; set; }
    [Key(3)] public short Armor { get; set; }
    [Key(4)] public sbyte Resource1 { get; set; }
    [Key(5)] public sbyte Resource2 { get; set; }
    [Key(6)] public List<DollItem>? Doll { get; set; }

    /// <summary>The id of the item in hand, or 0 for bare hands.</summary>
    [Key(7)] public int ActiveWeaponId { get; set; }

    [IgnoreMember] public int PreviousActiveWeaponId { get; set; }

    /// <summary>When health last dropped to 0, in Unix ms.</summary>
    [IgnoreMember] public long DeadAt { get; set; }

    /// <summary>When the last invulnerability began, in Unix ms, or 0.</summary>
    [IgnoreMember] public long SyncImmortalTime { get; set; }
}
