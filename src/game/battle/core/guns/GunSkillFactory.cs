using Game.Actors;

namespace Game.Battle.Core;

public static class GunSkillFactory
{
    /// <summary>Creates the skills of a gun at its level. The result always has at least one element.</summary>
    public static GunSkill[] Create(Player emitter, Item gun, ItemDef gunDef)
    {
        var defs = GameMeta.GetGunSkills(gunDef);
        return defs.Length == 0
            ? [Create(null, emitter, gun, gunDef)]
            : Array.ConvertAll(defs, def => Create(def, emitter, gun, gunDef));
    }

    public static GunSkill Create(GunSkillDef? def, Player emitter, Item gun, ItemDef gunDef) =>
        GunMechanicTypeExtensions.GetTypeById(def?.MechanicId) switch
        {
            GunMechanicType.AttackUpHealth => new AttackUpHealthGunSkill(emitter, gun, gunDef, def),
            GunMechanicType.KillHealing => new KillHealingGunKill(emitter, gun, gunDef, def),
            GunMechanicType.AmmoUpGun => new AmmoUpGunSkill(emitter, gun, gunDef, def),
            GunMechanicType.HasteUpAfterShot => new HasteUpAfterShotGunSkill(emitter, gun, gunDef, def),
            GunMechanicType.AttackUpHealthTarget => new AttackUpHealthTargetGunSkill(emitter, gun, gunDef, def),
            GunMechanicType.BulletLowAttackUp => new BulletLowAttackUpGunSkill(emitter, gun, gunDef, def),
            GunMechanicType.ShootCriticalUp => new ShootCriticalUpGunSkill(emitter, gun, gunDef, def),
            GunMechanicType.CriticalUpTargetHealth => new CriticalUpTargetHealthGunSkill(emitter, gun, gunDef, def),
            GunMechanicType.CriticalUpHealth => new CriticalUpHealthGunSkill(emitter, gun, gunDef, def),
            GunMechanicType.CriticalDamageUp => new CriticalDamageUpGunSkill(emitter, gun, gunDef, def),
            GunMechanicType.CriticalDamageUpHealth => new CriticalDamageUpHealthGunSkill(emitter, gun, gunDef, def),
            GunMechanicType.LethalHealth => new LethalHealthGunSkill(emitter, gun, gunDef, def),
            GunMechanicType.AttackForArmor => new AttackForArmorGunSkill(emitter, gun, gunDef, def),
            _ => new DefaultGunSkill(emitter, gun, gunDef, def),
        };
}
