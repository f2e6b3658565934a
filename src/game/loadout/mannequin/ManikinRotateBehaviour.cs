namespace Game.Loadout;

/// <summary>Turns its object about the up axis: by dragging its collider, slowly by itself, and back to its rest rotation.</summary>
public sealed class ManikinRotateBehaviour : Component
{
    public const float RotateSpeed = 300, DefaultSpeed = 500;

    const float AxisPerPixel = 0.1f, DegreesPerAxis = RotateSpeed * -MathF.PI / 180, AutoDegreesPerTick = 0.5f;

    bool isPressed, isReturning;

    public bool IsRotate
    {
        get;
        set
        {
            field = value;
            // The end of a drag is not seen while dragging is off.
            isPressed &= value;
        }
    }

    public bool IsAutoRotate { get; set; }

    /// <summary>The camera that sees the object. Without one, the window's camera is used.</summary>
    public Camera? TargetCamera { get; set; }

    /// <summary>The element that shows the camera's texture; null when the camera draws the window.</summary>
    public Element? TargetView { get; set; }

    float Yaw
    {
        get => Directions.YawOf(Object.LocalRotation);
        set => Object.LocalRotation = Directions.Yaw(value);
    }

    /// <summary>Starts the swing back to the rest rotation.</summary>
    public void SetDefaultValue() => isReturning = !Object.LocalRotation.IsIdentity;

    /// <summary>Stops the swing back.</summary>
    public void Disposable() => isReturning = false;

    protected override void Update()
    {
        if (!isReturning) return;
        var yaw = Directions.Towards(Directions.DeltaAngle(0, Yaw), 0, Clock.Delta * DefaultSpeed);
        Yaw = yaw;
        isReturning = yaw != 0;
    }

    protected override void LateUpdate()
    {
        if (IsRotate) Drag();
        if (IsAutoRotate && !isPressed) Yaw += AutoDegreesPerTick * Clock.Ticks;
    }

    void Drag()
    {
        var touch = Pointers.Touches is [var first, ..] ? first : null;
        if (touch is null or { Phase: TouchPhase.Ended or TouchPhase.Cancelled }) isPressed = false;
        else if (touch.Phase == TouchPhase.Began) isPressed = IsHitBy(touch);
        else if (isPressed)
        {
            Disposable();
            Yaw += touch.Delta.X * AxisPerPixel * DegreesPerAxis;
        }
    }

    bool IsHitBy(Touch touch)
    {
        if (touch.Target != TargetView || (TargetCamera ?? Camera.Main) is not { } camera) return false;
        var pixel = touch.Position;
        if (TargetView is { } view && view.TryToLocal(pixel, out var local)) pixel = (local - view.Corner) / view.Size * camera.PixelSize;
        var ray = camera.RayThrough(pixel);
        return Physics.CastRay(ray.Origin, ray.Direction, camera.Far, 1 << Object.PhysicsLayer, out var hit) && hit.Object == Object;
    }
}
