using System.Numerics;

namespace Game.Menu;

/// <summary>
/// Pans and zooms an orthographic camera within a picture: a drag pans, a pinch or the wheel zooms, and anything else is a click.
/// Touches that the interface takes, on whatever canvas, do none of that.
/// </summary>
public class CameraMoving : Component
{
    const float MovingSpeed = 0.92f, ZoomSpeed = 0.005f, ZoomOutMin = 2.5f, ZoomOutMax = 8.96f;

    /// <summary>The pinch, in pixels, that one notch of the wheel stands for.</summary>
    const float WheelNotch = 120;

    /// <summary>In world units. A touch that moves the camera less is still a click.</summary>
    readonly float movingOffsetValue = Screen.Width * 0.00005f;

    Vector2 min, max, windowSize;
    Vector2? touchStartProsition, cameraStartPosition;
    bool isMoving, isZooming, isOverUi;

    public required Camera Camera { get; init; }

    /// <summary>The picture, whose edges the view never passes.</summary>
    public required WorldPicture BoundsObject { get; init; }

    Vector2 CameraPosition
    {
        get => Camera.Object.Position.AsVector2();
        set => Camera.Object.Position = new(value, Camera.Object.Position.Z);
    }

    /// <summary>Makes the next move start a new drag.</summary>
    public void EndMoving() => touchStartProsition = cameraStartPosition = null;

    public void EndTouch() => isMoving = isZooming = isOverUi = false;

    /// <summary>Recomputes the range of the camera's centre and brings the camera into it.</summary>
    public void UpdateBounds()
    {
        windowSize = Camera.PixelSize;
        var view = new Vector2(Camera.Size * windowSize.X / windowSize.Y, Camera.Size);
        var room = Vector2.Max(BoundsObject.Size / 2 - view, Vector2.Zero);
        var center = BoundsObject.Object.Position.AsVector2();
        min = center - room;
        max = center + room;
        CameraPosition = Vector2.Clamp(CameraPosition, min, max);
    }

    /// <summary>Called with the world point of a click, at the camera's depth.</summary>
    protected virtual void TryClick(Vector3 point) { }

    protected static bool IsPointerOverUIObject(Vector2 pixel) => Interface.ElementAt(pixel) != null;

    protected override void Update()
    {
        if (Camera.PixelSize != windowSize) UpdateBounds();
        var touches = Pointers.Touches;
        if (touches.Count == 0) FollowWheel();
        // The release of a button may have closed its screen already, so the touch's target counts too.
        else if (touches[0].Target != null || !touches[0].IsMeant || IsPointerOverUIObject(touches[0].Position)) isOverUi = true;
        else if (touches.Count == 1) Moving(touches[0]);
        else if (touches.Count == 2) ZoomCamera(CalculateDifferenceMove(touches[0], touches[1]));
    }

    protected override void Disabled() => EndGesture();

    static float CalculateDifferenceMove(Touch first, Touch second) =>
        Vector2.Distance(first.Position, second.Position) - Vector2.Distance(first.Position - first.Delta, second.Position - second.Delta);

    void FollowWheel()
    {
        if (Pointers.Wheel != 0 && Pointers.Mouse is { } mouse && !IsPointerOverUIObject(mouse)) ZoomCamera(Pointers.Wheel * WheelNotch);
        EndGesture();
    }

    void EndGesture()
    {
        EndMoving();
        EndTouch();
    }

    void Moving(Touch touch)
    {
        var point = Camera.RayThrough(touch.Position).Origin;
        switch (touch.Phase)
        {
            case TouchPhase.Began:
                EndTouch();
                StartMoving(point.AsVector2());
                break;
            case TouchPhase.Moved:
                MoveCamera(point.AsVector2());
                break;
            case TouchPhase.Ended:
                if (!isMoving && !isZooming && !isOverUi) TryClick(point);
                EndGesture();
                break;
        }
    }

    void StartMoving(Vector2 point)
    {
        touchStartProsition = point;
        cameraStartPosition = CameraPosition;
    }

    void MoveCamera(Vector2 point)
    {
        if (touchStartProsition == null) StartMoving(point);
        var target = Vector2.Clamp(CameraPosition + (touchStartProsition!.Value - point) * MovingSpeed, min, max);
        if (!isMoving && Vector2.Distance(target, cameraStartPosition!.Value) < movingOffsetValue) return;
        isMoving = true;
        CameraPosition = target;
    }

    void ZoomCamera(float difference)
    {
        Camera.Size = Math.Clamp(Camera.Size - ZoomSpeed * difference, ZoomOutMin, ZoomOutMax);
        isZooming = true;
        EndMoving();
        UpdateBounds();
    }
}
