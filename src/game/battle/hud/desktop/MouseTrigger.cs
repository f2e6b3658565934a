using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;

namespace Game.Battle.Hud;

/// <summary>
/// Turns the mouse buttons into one finger on the aim stick. The left button pulls the knob towards the crosshair; the right
/// one rests in the middle, which fires at the nearest enemy. The finger outlasts a short click until the click has had its effect.
/// </summary>
sealed class MouseTrigger(HiveUiBehaviour hud, Crosshair crosshair, ActionKeys keys)
{
    /// <summary>How long a click waits for its shot.</summary>
    const double ClickPatience = 1.5;

    /// <summary>
    /// A click fires at what was under the crosshair when the button went down. If it is held for longer than this, the aim follows
    /// the mouse: the first limit applies once the shot has left, the second in any case.
    /// </summary>
    const double FollowDelay = 0.15, LongestClick = 0.3;

    /// <summary>How long a released throw waits for its gliding marker, and how near the marker must come.</summary>
    const float MarkerPatience = 0.8f, MarkerTolerance = 0.25f;

    /// <summary>The server may begin a tap's fire this many of its steps later than it ends it.</summary>
    const int TapMarginSteps = 3;

    Gesture finger, click;
    double fingerDownAt, clickedAt, burstUntil, markerUntil;
    AimMark mark;
    Vector3? throwTarget;
    (int WeaponId, int Count) bullets;

    enum Gesture { None, Aim, Auto }

    public bool IsLeftHeld { get; private set; }

    public bool IsRightHeld { get; private set; }

    public bool IsFingerDown => finger != Gesture.None;

    JoystickButton Stick => hud.JoystickLayout.RotationButton;

    Button CancelThrowButton => hud.AbilityLayout.CancelThrowButton.Button;

    bool IsThrowAimed => CancelThrowButton.Active;

    double FingerSeconds => Clock.Seconds - fingerDownAt;

    bool IsFollowing => IsLeftHeld && Clock.Seconds - clickedAt >= (click == Gesture.None ? FollowDelay : LongestClick);

    public void Update(RenderPlayer avatar)
    {
        WatchShots(avatar);
        ReadButtons(avatar);
        // A key's action needs the finger lifted. It returns afterwards for a button that is still held, or for a newer click.
        var isInterrupted = keys.HoldsFire;
        if (clickedAt < keys.PressedAt) click = Gesture.None;
        if (isInterrupted && IsThrowAimed && IsLeftHeld) CancelThrowButton.Click();

        // The avatar ignores the stick in these states, and would miss a release.
        var isBusy = isInterrupted || avatar.IsFlipState || avatar.IsMeleeState || avatar.IsThrowState && avatar.HasActiveThrowable;
        var wanted = isBusy ? Gesture.None : IsLeftHeld ? Gesture.Aim : IsRightHeld ? Gesture.Auto : click;
        if (!IsFingerDown) PutDown(wanted, avatar);
        else if (finger == Gesture.Auto && wanted == Gesture.Aim) finger = Gesture.Aim;
        else if (finger == Gesture.Auto && !isBusy && ShouldTap(avatar))
        {
            finger = Gesture.None;
            click = Gesture.None;
            IsRightHeld = false;
        }
        else if (finger != wanted && CanLift(avatar)) finger = Gesture.None;
    }

    /// <summary>Where the finger is in this frame, in canvas units from the stick's middle.</summary>
    public Vector2 FingerOffset()
    {
        if (finger != Gesture.Aim || hud.LocalRenderPlayer is not { } avatar) return AimSteering.Rest;
        var marked = avatar.HasActiveGun && !IsFollowing ? mark.Target : null;
        if ((throwTarget ?? marked ?? crosshair.Point + crosshair.Drift) is not { } target) return AimSteering.Rest;
        // Only the rim latches aiming. After that, a throw reads the knob's distance as the share of its range.
        var distance = avatar.AimZone.Active ? AimSteering.ThrowDistance(avatar, target) : 1;
        return AimSteering.Offset(avatar, target, distance * Stick.Radius);
    }

    /// <summary>Forgets the buttons that are held now; only a new press fires again.</summary>
    public void LetGo()
    {
        IsLeftHeld = false;
        IsRightHeld = false;
        click = Gesture.None;
    }

    public void Reset()
    {
        LetGo();
        finger = Gesture.None;
    }

    void PutDown(Gesture gesture, RenderPlayer avatar)
    {
        finger = gesture;
        fingerDownAt = Clock.Seconds;
        throwTarget = null;
        // The click came before the grenade was in hand, and the button is up again.
        if (gesture == Gesture.Aim && !IsLeftHeld && avatar.HasActiveThrowable) AimThrow();
    }

    void ReadButtons(RenderPlayer avatar)
    {
        if (Pointers.IsPressed(MouseButton.Left) && crosshair.IsOverField)
        {
            IsLeftHeld = true;
            throwTarget = null;
            Click(Gesture.Aim);
        }
        if (Pointers.IsPressed(MouseButton.Right))
        {
            if (IsThrowAimed)
            {
                CancelThrowButton.Click();
                LetGo();
            }
            else if (crosshair.IsOverField)
            {
                IsRightHeld = true;
                Click(Gesture.Auto);
            }
        }
        if (IsLeftHeld && !Pointers.IsDown(MouseButton.Left))
        {
            if (avatar.HasActiveThrowable) AimThrow();
            if (IsFollowing) mark = crosshair.Mark();
        }
        IsLeftHeld &= Pointers.IsDown(MouseButton.Left);
        IsRightHeld &= Pointers.IsDown(MouseButton.Right);
    }

    void Click(Gesture gesture)
    {
        click = gesture;
        clickedAt = Clock.Seconds;
        mark = crosshair.Mark();
    }

    void AimThrow()
    {
        throwTarget = crosshair.Point;
        markerUntil = Clock.Seconds + MarkerPatience;
    }

    /// <summary>Ends a click's wait when its shot has left, or when there will be none.</summary>
    void WatchShots(RenderPlayer avatar)
    {
        var weapon = avatar.Player?.ActiveWeapon();
        var now = (WeaponId: weapon?.Id ?? 0, Count: weapon?.DynamicValue ?? 0);
        var hasShot = now.WeaponId == bullets.WeaponId && now.Count < bullets.Count;
        bullets = now;
        if (hasShot && click != Gesture.None && GameMeta.GetItemDef(weapon) is { } gun && !gun.IsShotgun())
            burstUntil = Clock.Seconds + gun.BurstInterval * (gun.BurstCount - 1);
        var isLoaded = avatar.HasActiveGun && now.Count > 0;
        if (hasShot || Clock.Seconds > clickedAt + ClickPatience || finger == click && !isLoaded) click = Gesture.None;
    }

    /// <summary>
    /// Whether to end a right click as a tap, which fires sooner than holding does. With a grenade in hand only a tap throws.
    /// A fast gun's tap can be over before the server has fired, so its click is held until the shot has left.
    /// </summary>
    bool ShouldTap(RenderPlayer avatar)
    {
        if (avatar.CurrentGun?.ItemDef is not { } gun) return avatar.HasActiveThrowable && FingerSeconds < JoystickButton.TapTime;
        return !IsRightHeld && FingerSeconds + 2 * Clock.Delta < JoystickButton.TapTime
            && gun.GetShortFirstShotTime() - gun.FirstAttackDelay > TapMarginSteps * Math.Max(Clock.Delta, 1 / 30f);
    }

    /// <summary>An earlier release would be a tap, cut a burst short, or throw at a marker that is still on its way.</summary>
    bool CanLift(RenderPlayer avatar)
    {
        if (FingerSeconds < JoystickButton.TapTime || Clock.Seconds < burstUntil) return false;
        return throwTarget is not { } target || !IsThrowAimed || Clock.Seconds >= markerUntil
            || AimSteering.MarkerError(avatar, target) < MarkerTolerance;
    }
}
