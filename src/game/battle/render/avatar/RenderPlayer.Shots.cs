using System.Numerics;
using Game.Battle.Core;
using Game.Ui;

namespace Game.Battle.Render;

// The shots that the server reports: queued, and drawn one by one at the gun's pace.
public sealed partial class RenderPlayer
{
    /// <summary>How long the aiming pose stays up after the fire starts or a shot is shown, and after the fire ends.</summary>
    const float LockShotTime = 0.5f, LockCompleteShootTime = 0.25f;

    /// <summary>Degrees by which a pellet strays to either side of its place in the fan.</summary>
    const float PelletJitter = 2;

    readonly Queue<ShotData> shotData = new(30);
    readonly List<DamageType> pellets = [];
    ColoredBullet coloredBullet = null!;
    double nextShotAt;

    readonly record struct ShotData(ShotTriggerArg ShotArg, RenderActor? Target);

    int HalfOuterAngle => (int)(OuterFireAngle / 2);

    /// <summary>Draws the shot now if the last one is over.</summary>
    public void AddShotToQueue(ShotTriggerArg shot, RenderActor? target)
    {
        shotData.Enqueue(new(shot, target));
        ReplayShot();
    }

    public void StartShoot() => gunAimLock.Start(LockShotTime);

    /// <summary>Ends the fire. Shots that were not shown yet are dropped.</summary>
    public void DoneShoot()
    {
        shotData.Clear();
        CurrentGun?.DoneShoot();
        if (gunAimLock.IsRunning) gunAimLock.Start(LockCompleteShootTime);
    }

    void ReplayShot()
    {
        if (Clock.Seconds < nextShotAt || !shotData.TryDequeue(out var next)) return;
        var interval = next.ShotArg.NextShotInterval * 0.001f;
        // Within a burst the pause counts from when the shot was due. Otherwise long frames would let the queue fall behind the server.
        nextShotAt = (Clock.Seconds - nextShotAt < Clock.Delta ? nextShotAt : Clock.Seconds) + interval;
        gunAimLock.Start(interval + LockShotTime);
        RenderProgress(interval, isBlockPlayerUi: true);
        RenderFire(GunDef!, next.ShotArg, next.Target.Exists() ? next.Target : null);
    }

    void RenderFire(ItemDef gun, ShotTriggerArg shot, RenderActor? target)
    {
        if (shot.ShotParams.IsAutoFire())
        {
            if (target != null) LookAt(target.Position);
            LookAtGunTarget();
        }

        if (gun.IsShotgun()) RenderPellets(gun, shot, target);
        else if (shot.HitsCount <= 0) RenderMiss(target);
        else RenderHit(shot, target);
        if (!gun.IsFlameGun()) RenderShotEffects(CurrentGun!);

        foreach (var mechanic in GunMechanic.All)
            if (shot.MechanicTypes.IsSet(mechanic.Type)) OverHead.ShowGunMechanicIcon(mechanic.Type);
    }

    void RenderPellets(ItemDef gun, ShotTriggerArg shot, RenderActor? target)
    {
        var spread = PelletSpread.Of(gun, shot);
        spread.Deal(pellets);
        var step = OuterFireAngle / Math.Max(pellets.Count - 1, 1);
        for (var i = 0; i < pellets.Count; i++)
        {
            if (pellets[i] == DamageType.Miss) target?.RenderMissDamage();
            else target?.RenderActiveDamage(Root, pellets[i], spread.DamageOf(pellets[i]));
            RenderBullet(PointInRange(i * step - OuterFireAngle / 2 + Chance.Float(-PelletJitter, PelletJitter)));
        }
    }

    void RenderMiss(RenderActor? target)
    {
        target?.RenderMissDamage();
        RenderBullet(PointInRange(Chance.Int(-HalfOuterAngle, HalfOuterAngle)));
    }

    void RenderHit(ShotTriggerArg shot, RenderActor? target)
    {
        var isCritical = shot.CriticalHitsCount > 0 || shot.MechanicTypes.IsSet(GunMechanicType.LethalHealth);
        target?.RenderActiveDamage(Root, isCritical ? DamageType.Critical : DamageType.Base, shot.Damage);
        RenderBullet(target?.Position ?? PointInRange(0));
    }

    /// <summary>The point at the gun's range, so many degrees beside the avatar's facing.</summary>
    Vector3 PointInRange(float angle) => Position + Directions.OnGround(Root.Yaw + angle) * GunRange;

    void RenderBullet(Vector3 end)
    {
        var height = CurrentGun!.BulletOrigin.Y;
        CurrentGun.Shoot(coloredBullet, Position with { Y = height }, end with { Y = height });
    }

    void RenderShotEffects(RenderGunWeapon gun)
    {
        if (IsLocalPlayer) Vibrations.SetLightMode();
        RenderWorld.RentBulletShell().Play(gun.Root.Position, gun.Root.Rotation);
        MainAudioSource.PlayShoot(gun.BulletSoundType, 2 * GunRange);
        Animation.AnimateFire();
    }
}
