using Game.Battle.Core;
using Game.Content;

namespace Game.Battle.Render;

// Whom the avatar would hit: the local player's periodic scan, and the server's questions about each shot.
public sealed partial class RenderPlayer
{
    const int TargetScanFrames = 32;
    const float GunAutoFireTargetDetectionSqrRange = 400;
    const float LineOfSightHeight = 1.5f;

    RenderActor? closestGunTarget, closestThrowableTarget;
    int targetDetectionFrameCounter;

    /// <summary>Zombies never chase this avatar.</summary>
    public bool IsZombieTeam { get; set; }

    public bool HasGunTarget => closestGunTarget.Exists();

    public bool HasThrowableTarget => closestThrowableTarget.Exists();

    /// <summary>Both are in the same team. An avatar with a team is its own ally.</summary>
    public bool IsAlly(RenderPlayer other) => !HiveActor.Team.IsNullOrEmpty() && HiveActor.Team == other.HiveActor.Team;

    public IActorBody? TryGetPotentialGunTarget() =>
        FindClosest(RenderWorld.GetRenderActorsExcept(this, GunRange), float.MaxValue, mustBeInSight: true);

    public IActorBody? GetFieldOfWeaponTarget(out bool isCentre) => FoW.GetTarget(out isCentre);

    void UpdateTargets()
    {
        // A long frame counts as several, or a slow machine would look for targets less often. A short one still counts as one.
        targetDetectionFrameCounter += Math.Max(1, Clock.Ticks);
        if (targetDetectionFrameCounter < TargetScanFrames) return;
        targetDetectionFrameCounter = 0;

        var candidates = RenderWorld.GetRenderActorsExcept(this, RenderWorld.MaxRangeTargetDetection);
        closestGunTarget?.ResetAsReadyForShoot();
        closestGunTarget = FindClosest(candidates, GunAutoFireTargetDetectionSqrRange, mustBeInSight: true);
        closestGunTarget?.SetAsReadyForShoot();
        closestThrowableTarget = FindClosest(candidates, throwableRange * throwableRange, mustBeInSight: false);
        meleeStatusSubject.OnNext(FindClosest(candidates, MeleeRange * MeleeRange, mustBeInSight: true) != null);
    }

    RenderActor? FindClosest(List<RenderActor> candidates, float sqrRange, bool mustBeInSight)
    {
        var eye = Position.Lift(LineOfSightHeight);
        RenderActor? closest = null;
        foreach (var candidate in candidates)
        {
            var point = candidate.Position with { Y = eye.Y };
            var sqrDistance = (point - eye).LengthSquared();
            if (sqrDistance >= sqrRange || mustBeInSight && Physics.CastLine(eye, point, BattleLayers.WallsMask)) continue;
            (closest, sqrRange) = (candidate, sqrDistance);
        }
        return closest;
    }

    void LookAtGunTarget()
    {
        if (closestGunTarget.Exists()) LookAt(closestGunTarget.Position);
    }
}
