using Game.Actors;

namespace Game.Battle.Core;

// Each skill has one effect under one condition. In most of them P1 is the share gained, P2 the health share below which
// the skill takes effect, and P3 its duration in seconds.

public sealed class DefaultGunSkill(Player emitter, Item gun, ItemDef gunDef, GunSkillDef? def) : GunSkill(emitter, gun, gunDef, def);

public sealed class AttackUpHealthGunSkill(Player emitter, Item gun, ItemDef gunDef, GunSkillDef? def) : GunSkill(emitter, gun, gunDef, def)
{
    public override int GetDamage(int baseDamage, bool isCritical, ref GunMechanicType mechanicTypes) =>
        Gain(IsBelow(P2, emitter), baseDamage, GunMechanicType.AttackUpHealth, ref mechanicTypes);
}

public sealed class KillHealingGunKill(Player emitter, Item gun, ItemDef gunDef, GunSkillDef? def) : GunSkill(emitter, gun, gunDef, def)
{
    public override int GetHealth(ref GunMechanicType mechanicTypes) =>
        Gain(true, emitter.MaxHealth(), GunMechanicType.KillHealing, ref mechanicTypes);
}

public sealed class AmmoUpGunSkill(Player emitter, Item gun, ItemDef gunDef, GunSkillDef? def) : GunSkill(emitter, gun, gunDef, def)
{
    public override int GetBullets(ref GunMechanicType mechanicTypes) =>
        Gain(true, gunDef.MaxBullets, GunMechanicType.AmmoUpGun, ref mechanicTypes);
}

/// <summary>Raises the rate of fire with every shot at players, until no shot was fired for P3 seconds.</summary>
public sealed class HasteUpAfterShotGunSkill(Player emitter, Item gun, ItemDef gunDef, GunSkillDef? def)
    : GunSkill(emitter, gun, gunDef, def)
{
    float time;
    int shotsCount;

    public override float GetExtraAttackInterval(int shots, ref GunMechanicType mechanicTypes)
    {
        if (target?.ActorType != ActorType.Player)
        {
            shotsCount = 0;
            return 0;
        }
        if (shotsCount < shots)
        {
            time = Clock.Time;
            shotsCount = shots;
        }
        if (Clock.Time - time >= P3) return 0;
        mechanicTypes |= GunMechanicType.HasteUpAfterShot;
        return Math.Clamp(P1 * shots, 0, Math.Max(0, P2 * gunDef.AttackInterval));
    }
}

public sealed class AttackUpHealthTargetGunSkill(Player emitter, Item gun, ItemDef gunDef, GunSkillDef? def)
    : GunSkill(emitter, gun, gunDef, def)
{
    public override int GetDamage(int baseDamage, bool isCritical, ref GunMechanicType mechanicTypes) =>
        Gain(IsBelow(P2, TargetPlayer), baseDamage, GunMechanicType.AttackUpHealthTarget, ref mechanicTypes);
}

/// <summary>P1 is both the magazine share below which the skill takes effect and the additional damage.</summary>
public sealed class BulletLowAttackUpGunSkill(Player emitter, Item gun, ItemDef gunDef, GunSkillDef? def)
    : GunSkill(emitter, gun, gunDef, def)
{
    public override int GetDamage(int baseDamage, bool isCritical, ref GunMechanicType mechanicTypes) =>
        Gain(P1 * gunDef.BulletsCount > gun.DynamicValue, baseDamage, GunMechanicType.BulletLowAttackUp, ref mechanicTypes);
}

/// <summary>Raises the chance of critical hits for the first shots and for P3 seconds after them.</summary>
public sealed class ShootCriticalUpGunSkill(Player emitter, Item gun, ItemDef gunDef, GunSkillDef? def)
    : GunSkill(emitter, gun, gunDef, def)
{
    float time;

    public override float GetCriticalRate(int shots, ref GunMechanicType mechanicTypes)
    {
        if (shots < Ceil(P1 * gunDef.MaxBullets)) time = Clock.Time;
        if (Clock.Time - time >= P3) return 0;
        mechanicTypes |= GunMechanicType.ShootCriticalUp;
        return P2 * gunDef.CriticalRate;
    }
}

public sealed class CriticalUpTargetHealthGunSkill(Player emitter, Item gun, ItemDef gunDef, GunSkillDef? def)
    : GunSkill(emitter, gun, gunDef, def)
{
    public override float GetCriticalRate(int shots, ref GunMechanicType mechanicTypes) =>
        Gain(IsBelow(P2, TargetPlayer), gunDef.CriticalRate, GunMechanicType.CriticalUpTargetHealth, ref mechanicTypes);
}

public sealed class CriticalUpHealthGunSkill(Player emitter, Item gun, ItemDef gunDef, GunSkillDef? def)
    : GunSkill(emitter, gun, gunDef, def)
{
    public override float GetCriticalRate(int shots, ref GunMechanicType mechanicTypes) =>
        Gain(IsBelow(P2, emitter), gunDef.CriticalRate, GunMechanicType.CriticalUpHealth, ref mechanicTypes);
}

/// <summary>Sets its flag on every shot, even when it adds no damage.</summary>
public sealed class CriticalDamageUpGunSkill(Player emitter, Item gun, ItemDef gunDef, GunSkillDef? def)
    : GunSkill(emitter, gun, gunDef, def)
{
    public override int GetDamage(int baseDamage, bool isCritical, ref GunMechanicType mechanicTypes)
    {
        mechanicTypes |= GunMechanicType.CriticalDamageUp;
        return isCritical ? Ceil(P1 * baseDamage) : 0;
    }
}

public sealed class CriticalDamageUpHealthGunSkill(Player emitter, Item gun, ItemDef gunDef, GunSkillDef? def)
    : GunSkill(emitter, gun, gunDef, def)
{
    public override int GetDamage(int baseDamage, bool isCritical, ref GunMechanicType mechanicTypes) =>
        Gain(IsBelow(P2, TargetPlayer), baseDamage, GunMechanicType.CriticalDamageUpHealth, ref mechanicTypes);
}

/// <summary>When the shooter's health is low, a shot can reduce the target's health to a minimum at once.</summary>
public sealed class LethalHealthGunSkill(Player emitter, Item gun, ItemDef gunDef, GunSkillDef? def) : GunSkill(emitter, gun, gunDef, def)
{
    public override int GetDamage(int baseDamage, bool isCritical, ref GunMechanicType mechanicTypes)
    {
        if (emitter.Health > Ceil(P3 * emitter.MaxHealth()) || TargetPlayer is not { } player) return 0;
        if (Chance.Float() > P1) return 0;
        var floor = Ceil(P2 * player.MaxHealth());
        var extra = player.Health - baseDamage - floor;
        if (extra <= floor) return 0;
        mechanicTypes |= GunMechanicType.LethalHealth;
        return extra;
    }
}

public sealed class AttackForArmorGunSkill(Player emitter, Item gun, ItemDef gunDef, GunSkillDef? def) : GunSkill(emitter, gun, gunDef, def)
{
    public override int GetDamage(int baseDamage, bool isCritical, ref GunMechanicType mechanicTypes) =>
        Gain(TargetPlayer is { Armor: >= 1 }, baseDamage, GunMechanicType.AttackForArmor, ref mechanicTypes);
}
