using System.Numerics;
using Game.Battle.Render;

namespace Game.Battle.Hud;

/// <summary>
/// Finds the knob position that aims the avatar at a point. The avatar's turn and the throw's marker follow the knob with
/// smoothing, which suits a thumb; for a mouse the knob overshoots by just as much as the smoothing holds back.
/// </summary>
static class AimSteering
{
    const float WidestTurn = 179;

    /// <summary>A stick replaces an offset of zero with the keyboard's axis, so that walking would bend the aim.</summary>
    const float LeastOffset = 0.01f;

    /// <summary>The shortest pull, as a share of the stick's radius, that still has an exact direction.</summary>
    const float LeastDistance = 0.05f;

    /// <summary>The middle of the stick.</summary>
    public static Vector2 Rest => new(LeastOffset);

    public static Vector2 Offset(RenderPlayer avatar, Vector3 target, float length)
    {
        var yaw = avatar.Root.Yaw;
        var error = Directions.DeltaAngle(yaw, Directions.YawOf(target - avatar.Position));
        var turn = Math.Clamp(error / StepShare(RenderPlayer.AimTurnSpeed), -WidestTurn, WidestTurn);
        var offset = Directions.OnGround(yaw + turn) * length;
        return new(OffZero(offset.X), OffZero(offset.Z));
    }

    /// <summary>The knob's distance, from 0 to 1, that brings the marker to the target soonest.</summary>
    public static float ThrowDistance(RenderPlayer avatar, Vector3 target)
    {
        var toTarget = ToLandingPoint(avatar, target);
        var marker = Vector3.Dot(avatar.AimZone.Position - avatar.Position, Directions.OnGround(Directions.YawOf(toTarget)));
        var goal = marker + (toTarget.Length() - marker) / StepShare(RenderPlayer.AimZoneSpeed);
        return Math.Clamp(goal / RangeOf(avatar), LeastDistance, 1);
    }

    /// <summary>How far the marker still is from where the throw should land.</summary>
    public static float MarkerError(RenderPlayer avatar, Vector3 target) =>
        (avatar.Position + ToLandingPoint(avatar, target) - avatar.AimZone.Position).OnGround().Length();

    static Vector3 ToLandingPoint(RenderPlayer avatar, Vector3 target) =>
        Directions.Towards(Vector3.Zero, (target - avatar.Position).OnGround(), RangeOf(avatar));

    static float RangeOf(RenderPlayer avatar) => Math.Max(avatar.ActiveRenderWeapon?.ItemDef?.Distance ?? 0, 1);

    /// <summary>The share of the remaining way that a smoothed value covers in this frame.</summary>
    static float StepShare(float speed) => Math.Clamp(speed * Clock.Delta, 0.01f, 1);

    static float OffZero(float value) => MathF.CopySign(Math.Max(Math.Abs(value), LeastOffset), value);
}
