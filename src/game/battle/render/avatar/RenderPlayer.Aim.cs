using System.Numerics;
using Game.Battle.Core;

namespace Game.Battle.Render;

// The aim state that all weapons share, and the marker on the ground with which the local player aims explosives.
public sealed partial class RenderPlayer
{
    /// <summary>The aim marker's diameter at scale 1.</summary>
    internal const float ThrowingTargetZoneSize = 5;

    public const float AimZoneSpeed = 6, AimZoneHeight = 0.2f;
    const float ReadyAimStateTime = 0.1f;

    double startAimAt;

    public required SceneObject AimZone { get; init; }

    public bool IsAimState
    {
        get;
        set
        {
            if (field == value) return;
            IsSprintState = false;
            field = value;
            Animation.AnimateAim(value);
            UpdateRunAnimationSpeed();
            if (!value) return;
            startAimAt = Clock.Seconds;
            startSprintAt = null;
        }
    }

    /// <summary>The avatar has aimed long enough for its gun to be raised.</summary>
    public bool CanShoot => IsAimState && Clock.Seconds - startAimAt > ReadyAimStateTime;

    /// <summary>Lifts a target onto the top of a low obstacle that covers it, and a little above the surface.</summary>
    public static Vector3 RecalculateAimZonePosition(Vector3 position)
    {
        RenderWorld.RecalculateItemHeightPosition(ref position);
        return position;
    }

    /// <summary>Sizes the marker to an explosive's blast radius, which its definition keeps in the angle.</summary>
    void ScaleAimZone(ItemDef explosive) => AimZone.LocalScale = new(2 * explosive.MaxAngle / ThrowingTargetZoneSize);

    Vector3 PointAhead(float distance) => Position + Root.Forward * distance;

    void EnableAimZone(Vector3 position)
    {
        if (!IsLocalPlayer) return;
        // Detached, so that it stays put while the avatar turns.
        AimZone.SetParent(Root.Parent);
        AimZone.Position = position;
        AimZone.Active = true;
    }

    void UpdateAimZone(Vector3 goal) =>
        AimZone.Position = Vector3.Lerp(AimZone.Position, goal.Lift(AimZoneHeight), Math.Min(Clock.Delta * AimZoneSpeed, 1));

    void DisableAimZone()
    {
        if (!AimZone.Active) return;
        AimZone.Active = false;
        AimZone.SetParent(Root);
        AimZone.LocalPosition = Vector3.Zero;
    }
}
