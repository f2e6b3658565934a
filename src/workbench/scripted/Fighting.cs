using System.Numerics;
using Game.Battle.Hud;
using Game.Battle.Render;
using Game.Ui;
using Game.Util;
using GameEngine;

namespace Workbench.Scripted;

/// <summary>How the scripted player fights: with a person's reaction time and an unsteady hand, steering the crosshair by eye.</summary>
sealed class Fighting(HiveUiBehaviour hud, Hands hands, Random random)
{
    const float ReactionSeconds = 0.3f;

    /// <summary>The hand aims up to this share of the enemy's distance beside the enemy, which is about 6 degrees.</summary>
    const float Unsteadiness = 0.1f;

    /// <summary>Zombies farther away than this are left alone.</summary>
    const float ZombieAlarm = 8;

    /// <summary>From an enemy this near, the player rolls away.</summary>
    const float TooClose = 2.5f;

    /// <summary>A throw leaves the hands empty for a moment, which is too long this near an enemy.</summary>
    const float SafeThrow = 11;

    readonly Crosshair crosshair = hud.PlayLayoutRoot.Get<DesktopControls>()!.Crosshair;
    RenderActor? enemy;
    Vector3 aimError;
    double reactAt, nextSwayAt, nextStrafeAt, nextAbilityAt;
    int strafe = 1;

    /// <summary>The enemy that the player has noticed and is ready to answer.</summary>
    public RenderActor? Enemy => enemy.Exists() && !enemy.IsKilled && Clock.Seconds >= reactAt ? enemy : null;

    RenderPlayer Me => hud.LocalRenderPlayer!;

    public void Look()
    {
        var seen = Eyes.Enemies(Me)
            .Where(actor => actor.IsPlayer || DistanceTo(actor) < ZombieAlarm)
            .MinBy(actor => DistanceTo(actor) - (actor == enemy ? 3 : 0));
        if (seen != enemy)
        {
            enemy = seen;
            reactAt = Clock.Seconds + ReactionSeconds;
        }
    }

    public float DistanceTo(RenderActor actor) => Vector3.Distance(actor.Position, Me.Position);

    /// <summary>Tracks the enemy with the crosshair, and fires while it is near the mark and in range.</summary>
    public void Shoot(RenderActor target)
    {
        var distance = DistanceTo(target);
        if (Clock.Seconds >= nextSwayAt)
        {
            aimError = Directions.OnGround(360 * random.NextSingle()) * Unsteadiness * random.NextSingle();
            nextSwayAt = After(0.2f, 0.5f);
        }
        var mark = Eyes.PixelOf((target.Position + aimError * distance).Lift(Crosshair.GunHeight));
        var error = mark - (crosshair.IsShown ? crosshair.ScreenPosition : Pointers.Mouse ?? default);
        hands.Correct(error);
        var range = Me.HasActiveGrenadeGun ? Me.GrenadeGunRange : Me.GunRange;
        var isOnTarget = Pointers.IsDown(MouseButton.Left) || error.Length() < 0.12f * Screen.Height && crosshair.IsOverField;
        hands.HoldTrigger(distance < range && isOnTarget);
        if (distance < TooClose && !hud.AbilityLayout.FlipButton.IsCooldown) hands.Tap(GameAction.Roll);
        else if (target.IsPlayer && distance < range) UseAbilities(distance);
    }

    public void Stab(RenderActor target)
    {
        if (DistanceTo(target) < Me.MeleeRange && !Me.IsBlockPlayerUi) hands.Tap(GameAction.Knife);
    }

    /// <summary>Where to step: back from a zombie, sideways before a gunman, and nearer while out of range.</summary>
    public Vector3 Footwork(RenderActor target)
    {
        if (Clock.Seconds >= nextStrafeAt)
        {
            strafe = -strafe;
            nextStrafeAt = After(0.6f, 1.6f);
        }
        var ahead = (target.Position - Me.Position).OnGround().Normalized();
        var gap = DistanceTo(target) - (target.IsZombie ? 6 : Me.GunRange * 0.8f);
        var aside = new Vector3(ahead.Z, 0, -ahead.X) * strafe * (target.IsZombie ? 0.4f : 1);
        return Me.Position + (ahead * Math.Clamp(gap, -1.5f, 3) + aside).Normalized() * 2.5f;
    }

    void UseAbilities(float distance)
    {
        if (Clock.Seconds < nextAbilityAt) return;
        nextAbilityAt = After(2, 4);
        if (hud.SuperAbilityLayout.SuperAbilityButton is { IsRunning: true, Button.Interactable: true }) hands.Tap(GameAction.SuperAbility);
        else if (Me is { HasGrenade: true, HasThrowableTarget: true } && distance > SafeThrow) hands.Tap(GameAction.ThrowGrenade);
    }

    double After(float least, float most) => Clock.Seconds + float.Lerp(least, most, random.NextSingle());
}
