namespace Game.Battle.Server;

/// <summary>Why a bot is walking.</summary>
public enum MoveType { None = 0, Tactical = 1, Random = 2, Item = 3, NoPlayerDropBox = 4, Ally = 5, Roam = 6, Avoid = 7 }

/// <summary>The distances that a decision graph can name; <see cref="NpcRenderPlayer.GetTargetRange"/> gives their lengths.</summary>
public enum NpcRangeType
{
    Chase = 1,
    Shoot = 2,
    Melee = 3,
    Hide = 4,
    Flee = 7,
    Trap = 8,
    ItemWhenWander = 9,
    Aim = 10,
    NoPlayerDropBox = 11,
    Ally = 12,

    /// <summary><see cref="Chase"/> and <see cref="Aim"/>, but no farther than a person's screen reaches.</summary>
    CloseChase = 13,
    CloseAim = 14,
}
