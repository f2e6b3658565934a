/*
 * Each skill has its own bit, so the skills of one shot can be combined with OR in a single value,
 * and the helpers map a definition's id to its bit and test for bits.
 */
namespace Game.Battle.Core;

/// <summary>The gun skills that took effect in a shot.</summary>
[Flags]
public enum GunMechanicType
{
    None = 0,
    AttackUpHealth = 1,
    KillHealing = 2,
    AmmoUpGun = 4,
    HasteUpAfterShot = 8,
    AttackUpHealthTarget = 16,
    BulletLowAttackUp = 32,
    ShootCriticalUp = 64,
    CriticalUpTargetHealth = 128,
    CriticalUpHealth = 256,
    CriticalDamageUp = 512,
    CriticalDamageUpHealth = 1024,
    LethalHealth = 2048,
    AttackForArmor = 4096,
}

public static class GunMechanicTypeExtensions
{
    public static GunMechanicType GetTypeById(string? mechanicId) => GunMechanic.Find(mechanicId)?.Type ?? GunMechanicType.None;

    /// <summary>
    /// Requires all bits of the flag: 12 is set in 13 but not in 5. None counts as set in every
    /// value.
    /// </summary>
    public static bool IsSet(this GunMechanicType value, GunMechanicType flag) => (flag & ~value) == 0;
}
