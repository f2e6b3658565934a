/*
 * Turns a bot's chosen target into aim, launcher shots and knife blows. The target in enemyRoot is
 * shared: RotateToEnemy turns the avatar to it through AimAt, and ShootGrenadeGun throws at it.
 * Both count frame time in fields, so they rely on being called every frame. Attacks are not
 * applied here but dispatched to the engine as actions.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;

namespace Game.Battle.Server;

// Aiming with the profile's error, the launcher and the knife.
public sealed partial class NpcRenderPlayer
{
    const float UpdateAimAngleSpeed = 15;
    const float GrenadeGunFaultRadius = 2;
    const float DefaultHoldAimWithFlameGunTime = 2;

    SceneObject? enemyRoot;
    Quaternion aimRotation = Quaternion.Identity;
    float updateAimTimer, updateAimAngleInterval;
    float grenadeGunLastAttackInterval, grenadeGunLastFirstAttackDelay;
    /// <summary>
    /// Negative infinity makes the elapsed time infinite, so the first blow needs no wait and no
    /// flame gun hold is running at the start.
    /// </summary>
    float meleeLastUseTime = float.NegativeInfinity;
    float holdAimWithFlameGunTime = float.NegativeInfinity;

    /// <summary>The aim has snapped onto the target, and follows it smoothly from now on.</summary>
    bool isCatchTarget;

    public bool HasAimEnemy => enemyRoot.Exists();

    public SceneObject? AimEnemy => enemyRoot;

    public bool CanUseMelee =>
        !Player.IsMeleeState && !Player.IsThrowState && !Player.IsFlipState && Clock.Time - meleeLastUseTime >= Player.MeleeReloadTime;

    bool HasFlameGun => Player.HasActiveGun && Player.CurrentGun?.ItemDef?.IsFlameGun() == true;

    bool IsHoldingFlameGunAim => HasFlameGun && Clock.Time - holdAimWithFlameGunTime < DefaultHoldAimWithFlameGunTime;

    /// <summary>
    /// This leaves isCatchTarget as it is; only LoseTarget makes the next aim snap again.
    /// </summary>
    public void SetAimEnemy(SceneObject? root) => enemyRoot = root;

    public void InputMelee()
    {
        meleeLastUseTime = Clock.Time;
        Engine.Dispatch(new MeleeAction(Player.Identity));
    }

    void RotateToEnemy()
    {
        if (!enemyRoot.Exists()) return;
        // A timer of 0 marks a new round, which draws its own random wait. Until that has passed,
        // the bot keeps aiming at the spot it last computed, so it lags behind a moving target.
        if (updateAimTimer == 0) updateAimAngleInterval = Chance.Float(0, Profile.MaxAimAngleUpdateInterval);
        if (updateAimTimer > updateAimAngleInterval)
        {
            AimAt(enemyRoot);
            updateAimTimer = 0;
        }
        else updateAimTimer += Clock.Delta;

        if (isCatchTarget)
        {
            Player.UpdateSmoothAimRotation(aimRotation, UpdateAimAngleSpeed);
            return;
        }
        AimAt(enemyRoot);
        Player.UpdateAimRotation(aimRotation);
        isCatchTarget = true;
    }

    void AimAt(SceneObject target)
    {
        var zombieError = target.Get<RenderPlayer>() == null ? Profile.MaxZombieAimAngle : null;
        // The angle is the full width of the spread: 10 gives an error between -5 and 5. A target
        // that is no player uses the zombie angle, or the general one when the profile has none.
        var error = Chance.Float(-0.5f, 0.5f) * (zombieError ?? Profile.MaxAimAngle);
        var direction = (target.Position - Position).OnGround();
        // Directly above or below the target there is no yaw to compute, so the last rotation
        // stays.
        if (direction != Vector3.Zero) aimRotation = Directions.Yaw(Directions.YawOf(direction) + error);
    }

    void LoseTarget()
    {
        updateAimTimer = 0;
        isCatchTarget = false;
    }

    void ShootGrenadeGun(bool isAim)
    {
        // Asking also sets the avatar's aim state, so it happens once a frame and after the gun's input.
        if (!Player.CanGrenadeGunShoot(isAim) || Player.CurrentGrenadeGun?.ItemDef is not { } launcher)
            grenadeGunLastFirstAttackDelay = grenadeGunLastAttackInterval = 0;
        else if (grenadeGunLastFirstAttackDelay < launcher.FirstAttackDelay)
        {
            grenadeGunLastFirstAttackDelay += Clock.Delta;
            // Filling the interval now lets the first shot follow the delay at once. With a delay
            // of 0.5 and an interval of 2, shots come about 0.5 and 2.5 seconds after aiming
            // starts.
            grenadeGunLastAttackInterval = launcher.AttackInterval;
        }
        else if (grenadeGunLastAttackInterval < launcher.AttackInterval) grenadeGunLastAttackInterval += Clock.Delta;
        else if (enemyRoot.Exists())
        {
            var miss = Chance.InsideUnitCircle() * GrenadeGunFaultRadius;
            DispatchThrow(Player.GetGrenadeGunShotResult(enemyRoot.Position + miss.ToVector3()));
            grenadeGunLastAttackInterval = 0;
        }
    }

    void DispatchThrow(RenderPlayer.ThrowResult result) =>
        Engine.Dispatch(new ThrowAction(result.Emitter, result.ItemId, result.Position.ToPosition2(), result.Delay));
}
