using System.Reactive.Subjects;
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Content;
using Game.Ui;

namespace Game.Battle.Render;

// The gun in hand, and how the fire stick becomes the fire state that the server acts on.
public sealed partial class RenderPlayer
{
    const float LockAimStateByGunTime = 0.5f;
    const float GunAutoFireStartTime = 0.3f;
    const float NoBulletSoundInterval = 0.3f;

    /// <summary>A click is too short to read the hint that answers it.</summary>
    const float NoWeaponHintTime = 3;

    readonly Subject<GunInput> gunInputSubject = new();
    readonly Subject<string?> helperSubject = new();

    /// <summary>Keeps the aiming pose up for a moment after a shot.</summary>
    Countdown gunAimLock;

    Countdown noBulletSoundPause, noWeaponHint;
    float gunHoldFireTimer;

    /// <summary>A tap opens a window: its short part fires, and the whole of it blocks further taps and aimed fire.</summary>
    float gunLockedTimer, gunShortFirstShotTime, gunTotalFirstShotTime;

    /// <summary>The last published input asked for fire. Unlike the fire state it outlives a change of guns.</summary>
    bool isFireRequested;

    TextInfoType textInfoType;

    enum TextInfoType { None, NoWeapon, CatchPlayer }

    public required FieldOfWeapon FoW { get; init; }

    public ServerGunFire GunFire { get; } = new();

    public RenderGunWeapon? CurrentGun { get; private set; }

    public bool HasActiveGun => CurrentGun != null;

    public float GunRange => GunDef?.Distance ?? 0;

    public bool IsAimFire { get; private set; }

    public bool IsAutoFire { get; private set; }

    /// <summary>Whether the local player's gun has ammunition; the HUD sets it from each snapshot.</summary>
    public bool HasBullets
    {
        get;
        set
        {
            if (field && !value)
            {
                noBulletSoundPause.Start(NoBulletSoundInterval);
                TakeWeaponAudioSource.PlaySound(Sound.NoAmoClip);
            }
            field = value;
        }
    }

    /// <summary>Every change of the fire state.</summary>
    public IObservable<GunInput> GunInputListener => gunInputSubject;

    /// <summary>The hint for the fire stick; null clears it.</summary>
    public IObservable<string?> HelperListener => helperSubject;

    public bool CanRenderFieldOfWeapon => GunDef?.IsFlameGun() == false && CanShoot && !IsFlipState && !IsKilled;

    ItemDef? GunDef => CurrentGun?.ItemDef;

    /// <summary>The gun's full spread in degrees.</summary>
    float OuterFireAngle => GunDef?.MaxAngle ?? 0;

    /// <summary>The player has only the knife. After a throw, the hand is also empty until the gun is back in it.</summary>
    bool IsUnarmed => !HasAnyWeapon && Player?.HasAnyWeapon() != true;

    bool IsTapWindowOver => gunLockedTimer >= gunTotalFirstShotTime;

    /// <summary>Applies one sample of the fire stick, or a bot's wish to fire. It is called every frame.</summary>
    public void InputGunShoot(bool isDown, bool isAim, bool isTap)
    {
        if (!HasActiveGun) RenderTextInfo(isDown);
        if (GunDef is not { } gun || HasActiveThrowable || IsMeleeState || IsFlipState) return;

        if (isTap && IsTapWindowOver && HiveConfig.AutoTapEnabled)
        {
            gunTotalFirstShotTime = gun.GetTotalFirstShotTime();
            gunShortFirstShotTime = gun.GetShortFirstShotTime();
            gunLockedTimer = 0;
        }
        var isHeld = isDown && !isAim && !isTap && IsTapWindowOver && HiveConfig.AutoTapEnabled;
        var isAutoFire = isHeld ? gunHoldFireTimer > GunAutoFireStartTime : gunLockedTimer < gunShortFirstShotTime;
        gunHoldFireTimer = isHeld ? gunHoldFireTimer + Clock.Delta : 0;
        SetFireState(isAimFire: isDown && isAim && IsTapWindowOver, isAutoFire);

        if (IsAutoFire) LookAtGunTarget();
        IsAimState = IsAimFire || IsAutoFire || gunAimLock.IsRunning;
        gunLockedTimer += Clock.Delta;
        RenderTextInfo(isDown);
    }

    void ConstructGun()
    {
        FoW.Construct(this);
        coloredBullet = AssetsStorage.GetColoredBulletsSettings().GetColoredBulletOrDefault(HiveActor.ChoosedBullet);
    }

    void SetFireState(bool isAimFire, bool isAutoFire)
    {
        var isFire = isAimFire || isAutoFire;
        // The server keeps firing across a change of guns, so a release must reach it even when the change has reset the state.
        if (isAimFire == IsAimFire && isAutoFire == IsAutoFire && isFire == isFireRequested) return;
        IsAimFire = isAimFire;
        IsAutoFire = isAutoFire;
        isFireRequested = isFire;

        var states = GunInput.State.None;
        if (isAimFire) states |= GunInput.State.AimFire;
        if (isAutoFire) states |= GunInput.State.AutoFire;
        gunInputSubject.OnNext(new(states));
        if (isFire) gunAimLock.Start(LockAimStateByGunTime);
    }

    void RenderTextInfo(bool isDown)
    {
        if (isDown && IsUnarmed) noWeaponHint.Start(NoWeaponHintTime);
        if (noWeaponHint.IsRunning && IsUnarmed) SetTextInfo(TextInfoType.NoWeapon);
        else if (!isDown) SetTextInfo(TextInfoType.None);
        // The hint explains why a gun holds its fire. One that also fires at empty ground needs none.
        else if (IsAimState && !HasGunTarget && GunDef is { IsAutoShoot: false }) SetTextInfo(TextInfoType.CatchPlayer);
    }

    void SetTextInfo(TextInfoType type)
    {
        if (textInfoType == type) return;
        textInfoType = type;
        helperSubject.OnNext(type switch
        {
            TextInfoType.NoWeapon => GetString("YOU HAVE NO WEAPON") + "\n" + GetString("TRY TO FIND IT INSIDE BUILDINGS"),
            TextInfoType.CatchPlayer => GetString("CATCH PLAYER INTO THE AREA TO SHOOT"),
            _ => null,
        });
    }

    void SetGun(RenderGunWeapon? gun)
    {
        CurrentGun = gun;
        if (GunDef is { } def)
        {
            shotData.Clear();
            // A gun that was just picked up has been heard.
            if (IsLocalPlayer && !TakeWeaponAudioSource.IsPlaying) TakeWeaponAudioSource.PlaySound(Sounds.Drawn);
            RenderProgress(def.ReloadTime, isBlockPlayerUi: true);
        }
        ResetGun();
        SetActiveMeleeWeapon(false);
        FoW.Initialize(GunRange, OuterFireAngle);
    }

    void ClearGun()
    {
        SetGun(null);
        IsAimState = false;
        throwRotationLock.Cancel();
        gunHoldFireTimer = 0;
        RenderTextInfo(isDown: false);
    }

    void ResetGun()
    {
        FoW.Hide();
        gunAimLock.Cancel();
        IsAimFire = IsAutoFire = false;
    }

    void CancelGun()
    {
        ResetGun();
        isFireRequested = false;
        RenderTextInfo(isDown: false);
        // No event reports the end of a killed player's fire, and a flame gun would burn on.
        DoneShoot();
    }

    void UpdateGun()
    {
        if (CurrentGun is not { } gun) return;
        if (gunAimLock.IsRunning) gun.KeepMuzzleBeforeWalls(Position);
        ReplayShot();

        if (!IsLocalPlayer || HasBullets || noBulletSoundPause.IsRunning) return;
        noBulletSoundPause.Start(NoBulletSoundInterval);
        if (IsAimState && !IsKilled) MainAudioSource.PlaySound(Sound.NoAmmo);
    }

    void UpdateFieldOfWeapon()
    {
        if (!IsLocalPlayer) return;
        if (CanRenderFieldOfWeapon) FoW.Render();
        else FoW.Hide();
    }
}
