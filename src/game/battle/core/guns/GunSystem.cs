using Game.Actors;

namespace Game.Battle.Core;

/// <summary>Calculates accuracy, damage and intervals for one press of the trigger, including the gun's skills.</summary>
public sealed class GunSystem
{
    /// <summary>The share of damage that a shotgun loses at its full range.</summary>
    const float RelativeRangeMultiplier = 0.5f;

    GunMechanicType mechanicTypes;

    public GunSystem(IPlayerBody emitter, Player shooter, Item gun, ItemDef gunDef, bool isAimFire, bool isAutoFire)
    {
        Emitter = emitter;
        Shooter = shooter;
        Gun = gun;
        GunDef = gunDef;
        IsAimFire = isAimFire;
        IsAutoFire = isAutoFire;
        GunSkills = GunSkillFactory.Create(shooter, gun, gunDef);
    }

    public Item Gun { get; }

    public GunSkill[] GunSkills { get; }

    public bool IsAimFire { get; }

    /// <summary>Whether the target was straight ahead or chosen automatically; such shots never miss.</summary>
    public bool IsHighAccuracy { get; private set; }

    public IPlayerBody Emitter { get; }

    public Player Shooter { get; }

    public IActorBody? Target { get; private set; }

    public ItemDef GunDef { get; }

    public bool IsAutoFire { get; }

    public int ShotsCount { get; private set; }

    public float ShootInterval => GunDef.AttackInterval;

    public float FirstShotDelay => GunDef.FirstAttackDelay;

    public int BurstCount => GunDef.BurstCount;

    public float BurstInterval => GunDef.BurstInterval;

    /// <summary>Sets the target of the next shot and counts that shot.</summary>
    public void SetTarget(IActorBody? target, bool isHighAccuracy)
    {
        Target = target;
        IsHighAccuracy = isHighAccuracy;
        ShotsCount += Math.Max(1, BurstCount);
        foreach (var skill in GunSkills) skill.SetTarget(target);
    }

    public void MinusShotBullets() => Gun.DynamicValue = Math.Max(0, Gun.DynamicValue - 1);

    public float GetAccuracyRate() => GunDef.GetAccuracy(IsHighAccuracy);

    public float GetCriticalRate()
    {
        var rate = GunDef.CriticalRate;
        foreach (var skill in GunSkills) rate += skill.GetCriticalRate(ShotsCount, ref mechanicTypes);
        return Math.Clamp(rate, 0, 1);
    }

    public int GetDamage(bool isCritical)
    {
        var baseDamage = GunDef.GetDamage(IsAutoFire, isCritical);
        if (GunDef.IsShotgun()) baseDamage = (int)(baseDamage * GetRelativeRangeToTarget());
        var damage = baseDamage;
        foreach (var skill in GunSkills) damage += skill.GetDamage(baseDamage, isCritical, ref mechanicTypes);
        return damage;
    }

    /// <summary>From 1 at point blank range down to 0.5 at the gun's full range and beyond.</summary>
    public float GetRelativeRangeToTarget()
    {
        if (Target == null || GunDef.Distance <= 0) return 0;
        var distance = System.Numerics.Vector3.Distance(Emitter.Position, Target.Position);
        return 1 - RelativeRangeMultiplier * Math.Min(1, distance / GunDef.Distance);
    }

    public void HealEmitter()
    {
        var health = (int)Shooter.Health;
        foreach (var skill in GunSkills) health += skill.GetHealth(ref mechanicTypes);
        Shooter.Health = (short)Math.Min(Shooter.MaxHealth(), health);
    }

    public void AddBullets()
    {
        var bullets = Gun.DynamicValue;
        foreach (var skill in GunSkills) bullets += skill.GetBullets(ref mechanicTypes);
        Gun.DynamicValue = Math.Clamp(bullets, 0, Math.Max(0, GunDef.MaxBullets));
    }

    /// <summary>The time from a shot, or from the end of a burst, to the next shot, in seconds. Never negative.</summary>
    public float GetWithoutBurstShotInterval()
    {
        var interval = ShootInterval;
        foreach (var skill in GunSkills) interval -= skill.GetExtraAttackInterval(ShotsCount, ref mechanicTypes);
        return Math.Max(0, interval);
    }

    public float GetTotalShotInterval() =>
        GetWithoutBurstShotInterval() + (BurstCount >= 2 ? BurstInterval * (BurstCount - 1) : 0);

    public void ResetMechanicTypes() => mechanicTypes = GunMechanicType.None;

    public GunMechanicType GetGunMechanicTypes() => mechanicTypes;

    public bool IsSameGun() => Shooter.ActiveWeaponId == Gun.Id;
}
