/*
 * Packs a shot's fire mode and the kind of its target into one byte, which the extension methods
 * take apart again.
 */
namespace Game.Battle.Core;

/// <summary>The type of a shot and its target.</summary>
[Flags]
public enum ShotParam : byte { None = 0, AutoFire = 1, Player = 4, Zombie = 8 }

public static class BulletStateExtensions
{
    public static bool IsAutoFire(this ShotParam value) => value.IsSet(ShotParam.AutoFire);

    public static bool IsPlayer(this ShotParam value) => value.IsSet(ShotParam.Player);

    public static bool IsZombie(this ShotParam value) => value.IsSet(ShotParam.Zombie);

    /// <summary>
    /// The player bit wins if both target bits are set: 5 and 12 give Player, 9 gives Zombie, 1
    /// gives None.
    /// </summary>
    public static ActorType GetTargetType(this ShotParam value) =>
        value.IsPlayer() ? ActorType.Player : value.IsZombie() ? ActorType.Zombie : ActorType.None;

    public static bool IsSet(this ShotParam value, ShotParam flag) => (flag & ~value) == 0;
}
