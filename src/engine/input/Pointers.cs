using System.Numerics;

namespace GameEngine;

/// <summary>The state of the mouse and all touches, read once at the start of each frame.</summary>
public static class Pointers
{
    static readonly List<Finger> fingers = [];
    static readonly List<Touch> all = [];
    static readonly List<Touch> touches = [];
    static readonly List<KeyFinger> keyFingers = [];

    /// <summary>The input source; null means no pointer input.</summary>
    public static IPointers? Device { get; set; }

    /// <summary>The touches that are held or ended in this frame, including the left mouse button's.</summary>
    public static IReadOnlyList<Touch> Touches => touches;

    /// <summary>A touch or any mouse button began in this frame, anywhere.</summary>
    public static bool AnyBegan { get; private set; }

    /// <summary>A touch or the left mouse button is held, anywhere.</summary>
    public static bool AnyHeld { get; private set; }

    /// <summary>A finger has touched the screen since the start. Some systems report a touch screen only from then on.</summary>
    public static bool HasTouchScreen { get; private set; }

    /// <summary>How far the wheel was turned in this frame; up is positive.</summary>
    public static float Wheel { get; internal set; }

    /// <summary>The mouse position in pixels from the lower left corner, or null without a mouse.</summary>
    public static Vector2? Mouse { get; private set; }

    public static Vector2 MouseDelta { get; private set; }

    /// <summary>Whether the system draws its mouse cursor over the window.</summary>
    public static bool IsCursorVisible { get; set; } = true;

    /// <summary>The press of a mouse button, from the frame in which it went down to the one in which it went up; else null.</summary>
    public static Touch? TouchOf(MouseButton button)
    {
        foreach (var touch in all)
            if (touch.Id == Finger.MouseId && touch.IsSecondary == (button == MouseButton.Right)) return touch;
        return null;
    }

    public static bool IsDown(MouseButton button) => TouchOf(button) is { IsSeen: true };

    /// <summary>The button went down in this frame.</summary>
    public static bool IsPressed(MouseButton button) => TouchOf(button) is { Phase: TouchPhase.Began, IsSeen: true };

    internal static List<Touch> All => all;

    internal static void Add(KeyFinger finger) => keyFingers.Add(finger);

    internal static void Remove(KeyFinger finger) => keyFingers.Remove(finger);

    internal static void Read()
    {
        fingers.Clear();
        Device?.Read(fingers);
        Wheel = Device?.ReadWheel() ?? 0;

        // A cancelled touch stays listed until it ends, so that it cannot press anything else.
        all.RemoveAll(static t => t.Phase == TouchPhase.Ended || t.Phase == TouchPhase.Cancelled && !t.IsSeen);
        foreach (var touch in all) touch.IsSeen = false;
        AnyBegan = false;
        var mouse = Mouse;
        Mouse = null;
        foreach (var finger in fingers)
        {
            if (finger.Id == Finger.MouseId) Mouse = finger.Position;
            else HasTouchScreen = true;
            if (finger.IsDown) See(finger, null);
        }
        MouseDelta = mouse is { } last && Mouse is { } now ? now - last : default;
        foreach (var finger in keyFingers)
        {
            if (!finger.IsHeld) continue;
            var touch = Find(finger.Id);
            // Keys that are still held take up their stick again, once nothing covers it any more.
            if (finger.IsOnStick && touch is { Target: null } && Interface.Touches(finger.Element, finger.Middle))
            {
                all.Remove(touch);
                touch = null;
            }
            See(new(finger.Id, touch != null ? finger.Position : finger.Middle, true), finger);
        }

        touches.Clear();
        AnyHeld = false;
        foreach (var touch in all)
        {
            var isOfPlayer = touch.Key == null && !touch.IsSecondary;
            AnyHeld |= isOfPlayer && touch.IsSeen;
            if (touch.Phase == TouchPhase.Cancelled) continue;
            if (!touch.IsSeen)
            {
                touch.Phase = TouchPhase.Ended;
                touch.Delta = default;
            }
            if (isOfPlayer) touches.Add(touch);
        }
    }

    static Touch? Find(int id)
    {
        foreach (var touch in all)
            if (touch.Id == id) return touch;
        return null;
    }

    static void See(Finger finger, KeyFinger? key)
    {
        foreach (var touch in all)
        {
            if (touch.Id != finger.Id || touch.IsSecondary != finger.IsSecondary) continue;
            touch.IsSeen = true;
            if (touch.Phase == TouchPhase.Cancelled) return;
            touch.Delta = finger.Position - touch.Position;
            touch.Position = finger.Position;
            touch.Phase = touch.Delta == default ? TouchPhase.Stationary : TouchPhase.Moved;
            touch.IsDrag |= Vector2.Distance(touch.Start, touch.Position) > Touch.DragDistance * Interface.PixelsPerUnit;
            return;
        }
        all.Add(new()
        {
            Id = finger.Id, Position = finger.Position, Start = finger.Position, Phase = TouchPhase.Began,
            Key = key, IsSecondary = finger.IsSecondary, IsSeen = true,
        });
        AnyBegan |= key == null;
    }

    internal static void Reset()
    {
        Device = null;
        IsCursorVisible = true;
        all.Clear();
        touches.Clear();
        keyFingers.Clear();
        Mouse = null;
        MouseDelta = default;
        Wheel = 0;
        AnyBegan = false;
        AnyHeld = false;
        HasTouchScreen = false;
    }
}
