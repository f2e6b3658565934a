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
    static readonly Dictionary<string, GunMechanicType> byId = new()
    {
        ["attackup_health"] = GunMechanicType.AttackUpHealth,
        ["kill_healing"] = GunMechanicType.KillHealing,
        ["ammo_up"] = GunMechanicType.AmmoUpGun,
        ["haste_up_aftershot"] = GunMechanicType.HasteUpAfterShot,
        ["attackup_healthOpponent"] = GunMechanicType.AttackUpHealthTarget,
        ["bulletlow_attackup"] = GunMechanicType.BulletLowAttackUp,
        ["shoots_critup"] = GunMechanicType.ShootCriticalUp,
        ["critup_enemyhealth"] = GunMechanicType.CriticalUpTargetHealth,
        ["critup_health"] = GunMechanicType.CriticalUpHealth,
        ["crit_damage_up"] = GunMechanicType.CriticalDamageUp,
        ["crit_damage_up_health"] = GunMechanicType.CriticalDamageUpHealth,
        ["lethal_health"] = GunMechanicType.LethalHealth,
        ["attackup_for_armor"] = GunMechanicType.AttackForArmor,
    };

    public static GunMechanicType GetTypeById(string? mechanicId) =>
        mechanicId == null ? GunMechanicType.None : byId.GetValueOrDefault(mechanicId);

    public static bool IsSet(this GunMechanicType value, GunMechanicType flag) => (flag & ~value) == 0;
}
