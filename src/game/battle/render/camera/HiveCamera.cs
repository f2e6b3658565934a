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

    /// <summary>The canvas units that the HUD's slots and bars take up above the window's lower edge, with a little room.</summary>
    const float HudHeight = 270;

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
            return shift with { Z = Math.Min(shift.Z, MaxShiftNorth(targetRoot)) };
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
        var target = targetRoot.Position;
        return new Vector3(target.X, YShift, target.Z - ZShift) + TargetShift;
    }

    /// <summary>The shift that puts the target's feet on the HUD's upper edge.</summary>
    float MaxShiftNorth(SceneObject target)
    {
        var feet = 1 - 2 * HudHeight * Interface.PixelsPerUnit / Screen.Height;
        var halfAngle = GetTargetFoV() * MathF.PI / 360;
        var pitch = XAngle * MathF.PI / 180 + MathF.Atan(feet * MathF.Tan(halfAngle));
        var lag = Object.Position.Z - Shift.Z - (target.Position.Z - ZShift); // a target that runs south is ahead of its camera
        return ZShift - YShift / MathF.Tan(pitch) - Math.Max(lag, 0);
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
        Object.Position = Vector3.Lerp(Object.Position, GetTargetPosition(), t);
        Shift = Vector3.Lerp(Shift, TargetShift, t);
        Camera.FieldOfView = MathExtensions.Lerp(Camera.FieldOfView, GetTargetFoV(), t);
    }
}
