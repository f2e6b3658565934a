using System.Numerics;

namespace Game.Battle.Render;

// The grenade launcher: fires shells at the aim marker for as long as the stick is held. To the server each shell is a throw.
public sealed partial class RenderPlayer
{
    /// <summary>How long the aiming pose stays up after a shot is requested, and after it is drawn.</summary>
    const float GrenadeGunMaxLockAimStateTime = 1, GrenadeGunLockAimStateTime = 0.1f;

    const float GrenadeGunBulletSpeed = 40, GrenadeGunDetonationTime = 0.4f;

    Countdown grenadeGunAimLock;
    float grenadeGunFirstAttackDelay, grenadeGunAttackInterval;
    bool isGrenadeGunReady;

    /// <summary>Outlives a release of the stick, so that aiming anew is no way to fire faster.</summary>
    bool isGrenadeGunFirstShotCompleted;

    public RenderGrenadeGun? CurrentGrenadeGun { get; private set; }

    public bool HasActiveGrenadeGun => CurrentGrenadeGun != null;

    public float GrenadeGunRange => CurrentGrenadeGun?.ItemDef?.Distance ?? 0;

    bool CanUseGrenadeGun => HasActiveGrenadeGun && !IsFlipState && !IsMeleeState;

    /// <summary>Applies one sample of the aim stick; its distance is a share of the range. It is called every frame.</summary>
    public void InputGrenadeGunShoot(bool isDown, bool isAim, bool isTap, float distance)
    {
        if (!CanUseGrenadeGun) return;
        if (isDown && isAim) AimGrenadeGun(PointAhead(GrenadeGunRange * distance));
        else if (isGrenadeGunReady) ReleaseGrenadeGun();
        IsAimState = isAim || grenadeGunAimLock.IsRunning;
    }

    /// <summary>Whether a bot may fire the launcher now. If so, the aim state follows its wish.</summary>
    public bool CanGrenadeGunShoot(bool isAim)
    {
        if (!CanUseGrenadeGun) return false;
        IsAimState = isAim || grenadeGunAimLock.IsRunning;
        return true;
    }

    /// <summary>Builds the request for one shell of the launcher in hand.</summary>
    public ThrowResult GetGrenadeGunShotResult(Vector3 target)
    {
        grenadeGunAimLock.Start(GrenadeGunMaxLockAimStateTime);
        var flight = Vector3.Distance(CurrentGrenadeGun!.BulletOrigin, target) / GrenadeGunBulletSpeed;
        return new(Identity, target, ActiveWeaponId, (ushort)(ToMs(flight) + ToMs(GrenadeGunDetonationTime)));
    }

    /// <summary>Draws a shell that the server confirmed, up to its explosion.</summary>
    public async Task RenderGrenadeGunShot(Vector3 target)
    {
        if (CurrentGrenadeGun is not { ItemDef: { } def } launcher) return;
        grenadeGunAimLock.Start(GrenadeGunLockAimStateTime);
        target = RecalculateAimZonePosition(target);
        LookAt(target);
        MainAudioSource.PlayShoot(launcher.BulletSoundType, 2 * GrenadeGunRange);
        Animation.AnimateFire();
        await RenderWorld
            .RentRenderThrowableBullet(ThrowableBulletType.GunGrenade)
            .Process(launcher.BulletOrigin, target, GrenadeGunBulletSpeed, def.MaxAngle, GrenadeGunDetonationTime);
    }

    void AimGrenadeGun(Vector3 goal)
    {
        if (isGrenadeGunReady) UpdateAimZone(goal);
        else EnableAimZone(goal);
        isGrenadeGunReady = true;

        var def = CurrentGrenadeGun!.ItemDef!;
        if (grenadeGunFirstAttackDelay < def.FirstAttackDelay) grenadeGunFirstAttackDelay += Clock.Delta;
        else if (isGrenadeGunFirstShotCompleted && grenadeGunAttackInterval < def.AttackInterval) grenadeGunAttackInterval += Clock.Delta;
        else
        {
            isGrenadeGunFirstShotCompleted = true;
            grenadeGunAttackInterval = 0;
            startThrowSubject.OnNext(GetGrenadeGunShotResult(AimZone.Position));
        }
    }

    void ReleaseGrenadeGun()
    {
        DisableAimZone();
        isGrenadeGunReady = false;
        grenadeGunFirstAttackDelay = grenadeGunAttackInterval = 0;
    }

    void SetGrenadeGun(RenderGrenadeGun? launcher)
    {
        CurrentGrenadeGun = launcher;
        if (launcher?.ItemDef is { } def) ScaleAimZone(def);
    }

    void ClearGrenadeGun()
    {
        if (!HasActiveGrenadeGun) return;
        CurrentGrenadeGun = null;
        IsAimState = false;
        throwRotationLock.Cancel();
        grenadeGunAimLock.Cancel();
        isGrenadeGunFirstShotCompleted = false;
        ReleaseGrenadeGun();
    }
}
