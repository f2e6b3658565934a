using System.Numerics;
using Game.Battle.Server;

namespace Game.Battle.Render;

/// <summary>
/// The battle's top-down camera. It glides after its target, widens its view with the range of the weapon in hand, and shifts
/// ahead while the player aims, but never so far that the target would disappear under the HUD. It never rotates.
/// </summary>
public sealed class HiveCamera : Component
{
    const float YShift = 20, ZShift = 16.78f, XAngle = 50;
    const float Speed = 5;
    const float MinFoV = 50, FovMultiplier = 0.5f, ShiftMultiplier = 0.4f;

    /// <summary>What the HUD's bars and notices cover at the window's lower and upper edge, in canvas units.</summary>
    const float RoomBelow = 270, RoomAbove = 200;

    const float HeadHeight = 1.9f;

    /// <summary>A camera that trails further behind its target is on its way to another place.</summary>
    const float MaxLag = 2;

    SceneObject? targetRoot;
    float defaultFov;
    float aimShift;

    public Camera Camera { get; } = new()
    {
        FieldOfView = MinFoV, Layers = ~(1u << RenderLayers.Preview), SilhouetteLayers = 1u << RenderLayers.LocalPlayer,
        FavorsSpeed = true,
    };

    public bool IsAimState { get; set; }

    /// <summary>How far aiming has moved the camera by now. A pointer's ray is cast without it, or the shift would swing the aim.</summary>
    public Vector3 Shift { get; private set; }

    Vector3 TargetShift
    {
        get
        {
            if (!IsAimState || !targetRoot.Exists()) return Vector3.Zero;
            var shift = targetRoot.Forward * aimShift;
            var lag = Math.Clamp((Object.Position - Shift - RestingPosition(targetRoot)).Z, -MaxLag, MaxLag);
            var windowHeight = Screen.Height / Interface.PixelsPerUnit;
            var south = ShiftThatShows(HeadHeight, 1 - RoomAbove / windowHeight);
            var north = ShiftThatShows(0, RoomBelow / windowHeight);
            return shift with { Z = Math.Clamp(shift.Z, south - lag, north - lag) };
        }
    }

    public static float GetMinFoV() => HiveConfig.CameraDistance > 0 ? HiveConfig.CameraDistance : MinFoV;

    public void SetTarget(SceneObject? target) => targetRoot = target;

    /// <summary>Fits the view and the aim shift to a weapon's range.</summary>
    public void SetRange(float range)
    {
        defaultFov = range * FovMultiplier + GetMinFoV();
        aimShift = range * ShiftMultiplier;
    }

    public float GetTargetFoV() => defaultFov > 0 ? defaultFov : GetMinFoV();

    public Vector3 GetTargetPosition()
    {
        if (!targetRoot.Exists()) return Object.Position;
        return RestingPosition(targetRoot) + TargetShift;
    }

    static Vector3 RestingPosition(SceneObject target) => new(target.Position.X, YShift, target.Position.Z - ZShift);

    /// <summary>The shift to the north that shows a height of the target at a height of the window, from 0 to 1.</summary>
    float ShiftThatShows(float targetHeight, float windowHeight)
    {
        var fromMiddle = MathF.Atan((2 * windowHeight - 1) * MathF.Tan(GetTargetFoV() * MathF.PI / 360));
        return ZShift - (YShift - targetHeight) / MathF.Tan(XAngle * MathF.PI / 180 - fromMiddle);
    }

    protected override void Created()
    {
        Object.Add(Camera);
        Object.Position = Object.Position with { Y = YShift };
        Object.Rotation = Directions.Euler(XAngle, 0);
    }

    protected override void LateUpdate()
    {
        if (!targetRoot.Exists()) return;
        var t = MathExtensions.Clamp01(Clock.Delta * Speed);
        var shift = TargetShift;
        Object.Position = Vector3.Lerp(Object.Position, RestingPosition(targetRoot) + shift, t);
        Shift = Vector3.Lerp(Shift, shift, t);
        Camera.FieldOfView = MathExtensions.Lerp(Camera.FieldOfView, GetTargetFoV(), t);
    }
}
