using System.Numerics;

namespace GameEngine;

/// <summary>
/// Drives its element with a synthetic touch while a key is held, so all rules of a stick or button still apply. The key has no effect
/// while the element is hidden, covered or not touchable.
/// </summary>
/// <param name="isHeld">Whether the finger is down now. Asked once a frame, as soon as the keys and the mouse have been read.</param>
/// <param name="offset">
/// Where it is, in canvas units from the element's middle; in the middle without it. It comes down in the middle and moves
/// there at once, as a thumb does on a stick.
/// </param>
public sealed class KeyFinger(Func<bool> isHeld, Func<Vector2>? offset = null) : Component
{
    internal const int FirstId = 1000;

    static int lastId = FirstId;

    public KeyFinger(KeyCode key) : this(() => Keyboard.IsDown(key)) => IsAlwaysMeant = key == KeyCode.Escape;

    /// <summary>The <see cref="PressGuard"/> never refuses it. Who presses Escape only wants to leave.</summary>
    public bool IsAlwaysMeant { get => field || IsOnStick; init; }

    internal int Id { get; } = ++lastId;

    internal Element Element => (Element)Object;

    internal bool IsHeld => isHeld();

    internal bool IsOnStick => offset != null;

    internal Vector2 Middle => Element.ToScreen(Element.Center);

    internal Vector2 Position => offset == null ? Middle : Element.ToScreen(Element.Center + offset());

    protected override void Enabled() => Pointers.Add(this);

    protected override void Disabled() => Pointers.Remove(this);
}
