using System.Numerics;
using System.Reactive.Subjects;
using Game.Battle.Core;
using Game.Storage;

namespace Game.Battle.Hud;

/// <summary>
/// An on-screen stick. It follows the finger that pressed its element, a real one or a key's, and publishes a sample in
/// every frame. It ignores the mouse, which reaches it through <see cref="DesktopControls"/>.
/// </summary>
[UpdateOrder(FrameOrder.Sticks)]
public sealed class JoystickButton : Component
{
    public const float ForceThreshold = 0.9f, AimDistance = 0.95f, TapTime = 0.2f;

    /// <summary>The knob travels at most the base's size divided by this.</summary>
    const float PivotDelta = 3.5f;

    /// <summary>Steps per canvas unit. Converting from pixels leaves noise, which must not count as a direction.</summary>
    const float Resolution = 256;

    readonly Subject<JoystickInput> inputSubject = new();
    Touch? finger;
    Vector2 originPosition;
    double bufferTapTime;
    bool isFixed, isAimLock;

    /// <summary>The stick's base.</summary>
    public required Element View { get; init; }

    public required Element Knob { get; init; }

    /// <summary>The area that takes the presses; it does not move.</summary>
    public Element Area => (Element)Object;

    public IObservable<JoystickInput> InputListener => inputSubject;

    public bool Down { get; set; }
    public bool Tap { get; set; }
    public bool Force { get; set; }

    /// <summary>How far the knob travels from the centre, in canvas units.</summary>
    public float Radius => View.Width / PivotDelta;

    float Distance => Knob.AnchoredPosition.Length() / Radius;

    public void Reset()
    {
        Knob.AnchoredPosition = default;
        Area.Opacity = 1;
        Down = Tap = Force = false;
    }

    protected override void Created()
    {
        isFixed = PrefsStorage.Instance.FixedJoystick;
        originPosition = View.AnchoredPosition;
        Area.Pressed.Listen(this, OnPointerDown);
        Area.Dragged.Listen(this, OnDrag);
        Area.Released.Listen(this, OnPointerUp);
    }

    protected override void Enabled() => Reset();

    protected override void Disabled() => Reset();

    protected override void Update()
    {
        var (offset, distance) = (Knob.AnchoredPosition, Distance);
        Force = distance >= ForceThreshold;
        isAimLock = Down && (isAimLock || distance > AimDistance);
        inputSubject.OnNext(new(
            RichNumber.IsZeroFloat(offset.X) ? Keyboard.Horizontal : offset.X,
            RichNumber.IsZeroFloat(offset.Y) ? Keyboard.Vertical : offset.Y,
            distance, Down, Tap, Force, isAimLock));
    }

    void OnPointerDown(Touch touch)
    {
        if (finger != null || touch.Id == Finger.MouseId) return;
        finger = touch;
        Down = true;
        Area.Opacity = 0.5f;
        if (!isFixed && Area.TryToLocal(touch.Position, out var point)) View.LocalPosition = new(point, 0);
        PlaceKnob(touch);
        bufferTapTime = Clock.Seconds;
    }

    void OnDrag(Touch touch)
    {
        if (touch == finger && Down) PlaceKnob(touch);
    }

    void OnPointerUp(Touch touch)
    {
        if (touch != finger) return;
        finger = null;
        Knob.AnchoredPosition = default;
        Area.Opacity = 1;
        Down = false;
        Tap = Clock.Seconds - bufferTapTime < TapTime;
        View.AnchoredPosition = originPosition;
        if (Tap) ClearTap().Forget();
    }

    async Task ClearTap()
    {
        await Wait.NextFrame();
        Tap = false;
    }

    void PlaceKnob(Touch touch)
    {
        if (!View.TryToLocal(touch.Position, out var local)) return;
        local = Vector2.Round(local * Resolution) / Resolution;
        Knob.AnchoredPosition = local / Math.Max(1, (local / (View.Size / PivotDelta)).Length());
    }
}
