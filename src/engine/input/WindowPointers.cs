using System.Numerics;
using SDL;

namespace GameEngine;

/// <summary>
/// The window's mouse and touch screen. Presses and releases are queued and each frame sees one of them, so that a click
/// that begins and ends between two frames still arrives, at the place where it happened.
/// </summary>
sealed class WindowPointers : IPointers
{
    /// <summary>How many changes may wait: three clicks. A slow machine would otherwise still play clicks of several seconds ago.</summary>
    const int MostWaiting = 6;

    readonly List<Finger> changes = [];
    readonly List<Finger> held = [];
    readonly Dictionary<int, Vector2> positions = [];
    float wheel;

    public void Handle(NativeWindow window, in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Move(Finger.MouseId, window.ToPixels(e.motion.x, e.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP
                when e.button.Button is SDLButton.SDL_BUTTON_LEFT or SDLButton.SDL_BUTTON_RIGHT:
                var isSecondary = e.button.Button == SDLButton.SDL_BUTTON_RIGHT;
                Change(new(Finger.MouseId, window.ToPixels(e.button.x, e.button.y), e.button.down, isSecondary));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                wheel += e.wheel.y;
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                Move(IdOf(e.tfinger), PositionOf(e.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN or SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Change(new(IdOf(e.tfinger), PositionOf(e.tfinger), e.Type == SDL_EventType.SDL_EVENT_FINGER_DOWN));
                break;
        }
    }

    public void Move(int id, Vector2 position) => positions[id] = position;

    /// <summary>Queues a press or a release.</summary>
    public void Change(Finger finger)
    {
        Move(finger.Id, finger.Position);
        changes.Add(finger);
        if (changes.Count > MostWaiting) DropOldestClick();
    }

    /// <summary>Releases every button and finger: a window without the focus may never receive their release.</summary>
    public void ReleaseAll()
    {
        foreach (var finger in held.Concat(changes).Where(f => f.IsDown).ToList()) changes.Add(finger with { IsDown = false });
    }

    public void Read(List<Finger> fingers)
    {
        Finger? change = changes.Count > 0 ? changes[0] : null;
        if (change is { } next)
        {
            changes.RemoveAt(0);
            Apply(next);
        }
        if (positions.ContainsKey(Finger.MouseId)) fingers.Add(new(Finger.MouseId, PositionOf(Finger.MouseId), IsDown: false));
        foreach (var finger in held) fingers.Add(finger with { Position = PositionOf(finger.Id) });

        Vector2 PositionOf(int id) => change?.Id == id ? change.Value.Position : positions[id];
    }

    public float ReadWheel()
    {
        var turned = wheel;
        wheel = 0;
        return turned;
    }

    void Apply(Finger change)
    {
        held.RemoveAll(finger => IsSameButton(finger, change));
        if (change.IsDown) held.Add(change);
    }

    /// <summary>Removes the oldest press whose release is waiting too, and that release.</summary>
    void DropOldestClick()
    {
        for (var press = 0; press < changes.Count; press++)
        {
            if (!changes[press].IsDown) continue;
            var release = changes.FindIndex(press, change => !change.IsDown && IsSameButton(change, changes[press]));
            if (release < 0) continue;
            changes.RemoveAt(release);
            changes.RemoveAt(press);
            return;
        }
    }

    static bool IsSameButton(Finger one, Finger other) => one.Id == other.Id && one.IsSecondary == other.IsSecondary;

    // The system's ids are arbitrary; ours lie between the mouse's and those of the keys.
    static int IdOf(in SDL_TouchFingerEvent finger) => 1 + (int)((ulong)finger.fingerID % (KeyFinger.FirstId - 1));

    static Vector2 PositionOf(in SDL_TouchFingerEvent finger) => new(finger.x * Screen.Width, (1 - finger.y) * Screen.Height);
}
