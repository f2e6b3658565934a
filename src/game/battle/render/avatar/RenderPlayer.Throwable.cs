using System.Numerics;
using System.Reactive.Subjects;
using Game.Battle.Core;

namespace Game.Battle.Render;

// Hand grenades: aiming one with the marker or at the nearest enemy, the request to the server, and drawing the confirmed throw.
public sealed partial class RenderPlayer
{
    public const float ThrowingBlockUiTime = 0.75f;

    /// <summary>The range ring is scaled by this for each map unit of range.</summary>
    internal const float WeaponRangeIndicatorScale = 0.39f;

    const float GrenadeSpeed = 18;
    const float ThrowingMaxLockRotationTime = 0.75f;

    /// <summary>Milliseconds to raise the arm, and from the start of the swing to the release.</summary>
    const int TakeGrenadeTime = 300, ReleaseGrenadeAfterThrowTime = 100;

    const float WeaponRangeIndicatorTime = 1.5f, NoThrowingTargetHintTime = 5;

    static readonly Vector3 relativeGrenadeStartThrowPosition = new(0.8f, 2, 0.8f);

    readonly Subject<ThrowResult> startThrowSubject = new();
    readonly Subject<bool> cancelThrowSubject = new();
    readonly Subject<string?> helpThrowSubject = new();
    readonly DelayedCall clearThrowHint = new();
    Countdown throwRotationLock;
    ThrowableParams throwableParams;

    /// <summary>The local player is aiming a throw.</summary>
    bool isReadyThrowThrowable;

    float throwableRange;

    /// <summary>A request to throw a grenade or fire a shell. It explodes <paramref name="Delay"/> milliseconds later.</summary>
    public readonly record struct ThrowResult(byte Emitter, Vector3 Position, int ItemId, ushort Delay);

    /// <param name="Time">The fuse in seconds.</param>
    readonly record struct ThrowableParams(int ItemId, float Time, float Radius, float ThrowingRange);

    /// <summary>The ring that shows how far a grenade can be thrown.</summary>
    public required TimedDisplay WeaponRangeIndicator { get; init; }

    public RenderThrowableWeapon? CurrentThrowable { get; private set; }

    public bool HasActiveThrowable => CurrentThrowable != null;

    /// <summary>A throw is being drawn, from the wind-up to the explosion.</summary>
    public bool IsThrowState { get; private set; }

    /// <summary>The avatar keeps its facing while a throw is released.</summary>
    public bool IsLockAimRotation => throwRotationLock.IsRunning;

    public IObservable<ThrowResult> StartThrowListener => startThrowSubject;

    /// <summary>True when the local player starts aiming a throw, false when that ends.</summary>
    public IObservable<bool> CancelThrowListener => cancelThrowSubject;

    /// <summary>The hint for the grenade button; null clears it.</summary>
    public IObservable<string?> HelpThrowListener => helpThrowSubject;

    bool CanUseThrowable => HasActiveThrowable && !IsFlipState && !IsMeleeState;

    /// <summary>Applies one sample of the aim stick: dragging aims, releasing throws, and a tap throws at the nearest enemy.</summary>
    public void InputThrowableThrow(bool isDown, bool isAim, bool isTap, float distance)
    {
        if (!CanUseThrowable) return;
        if (isTap) TryAutoThrowThrowable();
        else if (isDown && isAim) AimThrowable(PointAhead(throwableParams.ThrowingRange * distance));
        else if (isReadyThrowThrowable)
        {
            SendThrowThrowable(AimZone.Position, isAutoThrow: false);
            SetThrowAiming(false);
        }
        IsAimState = isAim || IsLockAimRotation;
    }

    /// <summary>A bot's step of each frame: it aims only while its throw is released.</summary>
    public void InputThrowableThrow()
    {
        if (CanUseThrowable) IsAimState = IsLockAimRotation;
    }

    /// <summary>Throws at the nearest enemy in range, or shows that there is none.</summary>
    public void TryAutoThrowThrowable()
    {
        if (closestThrowableTarget.Exists())
        {
            SendThrowThrowable(closestThrowableTarget.Position, isAutoThrow: true);
            CancelRenderNotTarget();
        }
        else RenderNoThrowingTarget();
    }

    /// <summary>Builds the request for a throw. Its delay covers the wind-up, the flight and the fuse.</summary>
    public ThrowResult GetThrowThrowable(Vector3 target, bool isAutoThrow)
    {
        throwRotationLock.Start(ThrowingMaxLockRotationTime);
        var windUp = ReleaseGrenadeAfterThrowTime + (isAutoThrow && !Animation.IsThrowPoseUp ? TakeGrenadeTime : 0);
        var flight = Vector3.Distance(GetStartThrowPosition(), target) / GrenadeSpeed;
        return new(Identity, target, throwableParams.ItemId, (ushort)(windUp + ToMs(flight) + ToMs(throwableParams.Time)));
    }

    /// <summary>Gives up the throw that is being aimed.</summary>
    public void CancelThrowing()
    {
        Animation.AnimateCancelAimThrowable();
        DisableAimZone();
        SetThrowAiming(false);
    }

    /// <summary>Draws a throw that the server confirmed, up to its explosion. An avatar draws one throw at a time.</summary>
    public async Task RenderThrowableThrow(Vector3 target)
    {
        if (IsThrowState) return;
        IsThrowState = true;
        try
        {
            BlockPlayerUi(ThrowingBlockUiTime);
            throwRotationLock.Start(ThrowingMaxLockRotationTime);
            target = RecalculateAimZonePosition(target);
            LookAt(target);
            await SwingThrowingArm();

            DisableAimZone();
            await RenderWorld
                .RentRenderThrowableBullet(ThrowableBulletType.Grenade)
                .Process(GetStartThrowPosition(), target, GrenadeSpeed, throwableParams.Radius, throwableParams.Time);
            if (IsLocalPlayer) TryEquipPreviousWeaponOrDefault();
        }
        finally { IsThrowState = false; }
    }

    /// <summary>Shows the local player how far a grenade reaches, and that nobody is within that range.</summary>
    public void RenderNoThrowingTarget()
    {
        if (!IsLocalPlayer) return;
        WeaponRangeIndicator.Object.LocalScale = new(throwableRange * WeaponRangeIndicatorScale);
        WeaponRangeIndicator.Show(WeaponRangeIndicatorTime);
        helpThrowSubject.OnNext(GetString("NO ENEMIES NEARBY"));
        clearThrowHint.Schedule(this, NoThrowingTargetHintTime, CancelRenderNotTarget);
    }

    static int ToMs(float seconds) => RichNumber.ToInt(seconds * 1000);

    void ConstructThrowable() => throwableRange = GameMeta.GetThrowableDef()?.Distance ?? 0;

    Vector3 GetStartThrowPosition() => Vector3.Transform(relativeGrenadeStartThrowPosition, Root.World);

    void AimThrowable(Vector3 goal)
    {
        if (!isReadyThrowThrowable)
        {
            Animation.AnimateAimThrowable();
            EnableAimZone(goal);
            SetThrowAiming(true);
        }
        UpdateAimZone(goal);
    }

    void SetThrowAiming(bool isAiming)
    {
        isReadyThrowThrowable = isAiming;
        cancelThrowSubject.OnNext(isAiming);
    }

    void SendThrowThrowable(Vector3 target, bool isAutoThrow) => startThrowSubject.OnNext(GetThrowThrowable(target, isAutoThrow));

    async Task SwingThrowingArm()
    {
        if (!Animation.IsThrowPoseUp)
        {
            Animation.AnimateAimThrowable();
            await Wait.Ms(TakeGrenadeTime);
            await Wait.NextFrame();
        }
        Animation.AnimateThrowableThrow();
        await Wait.Ms(ReleaseGrenadeAfterThrowTime);
    }

    void CancelRenderNotTarget()
    {
        WeaponRangeIndicator.Hide();
        clearThrowHint.Cancel();
        helpThrowSubject.OnNext(null);
    }

    void SetThrowable(RenderThrowableWeapon? throwable)
    {
        CurrentThrowable = throwable;
        if (throwable?.ItemDef is not { } def) return;
        throwableParams = new(ActiveWeaponId, Time: def.AttackInterval, Radius: def.MaxAngle, ThrowingRange: def.Distance);
        ScaleAimZone(def);
    }

    void ClearThrowableWeapon()
    {
        if (!HasActiveThrowable) return;
        throwRotationLock.Cancel();
        IsAimState = false;
        CurrentThrowable = null;
        CancelThrowing();
    }

    void CancelGrenade()
    {
        CancelThrowing();
        throwRotationLock.Cancel();
        CancelRenderNotTarget();
    }
}
