namespace GameEngine;

/// <summary>
/// The key states, read once at the start of each frame. While a text field has the focus, no key is reported as down to other code.
/// </summary>
public static class Keyboard
{
    const double FirstRepeat = 0.4, NextRepeat = 0.04;

    static readonly KeyCode[] all = Enum.GetValues<KeyCode>();
    static readonly Key[] keys = new Key[(int)all.Max() + 1];

    struct Key
    {
        public bool IsDown, Began, Repeats, IsUsed;
        public double NextAt;
    }

    /// <summary>Without one, no key is ever down.</summary>
    public static IKeyboard? Device { get; set; }

    public static bool IsDown(KeyCode key) => Interface.Focus == null && keys[(int)key] is { IsDown: true, IsUsed: false };

    /// <summary>The key went down in this frame and has not been consumed.</summary>
    public static bool IsPressed(KeyCode key) => Interface.Focus == null && keys[(int)key] is { Began: true, IsUsed: false };

    /// <summary>Consumes a key press, hiding the key from other code until it is released. Returns false when it was not pressed.</summary>
    public static bool Use(KeyCode key)
    {
        if (!IsPressed(key)) return false;
        keys[(int)key].IsUsed = true;
        return true;
    }

    /// <summary>Makes a key that is down count as up until it is released and pressed again.</summary>
    public static void Consume(KeyCode key) => keys[(int)key].IsUsed = keys[(int)key].IsDown;

    /// <summary>-1 to 1: A and D, or the arrows.</summary>
    public static float Horizontal => Axis(KeyCode.A, KeyCode.D, KeyCode.Left, KeyCode.Right);

    /// <summary>-1 to 1: S and W, or the arrows.</summary>
    public static float Vertical => Axis(KeyCode.S, KeyCode.W, KeyCode.Down, KeyCode.Up);

    /// <summary>The label of a key cap: the letter of the player's layout, or the US one where the layout has no Latin letter.</summary>
    public static string NameOf(KeyCode key) => key switch
    {
        >= KeyCode.A and <= KeyCode.Z when Device?.LetterOf(key) is { } letter => letter.ToString(),
        >= KeyCode.D1 and <= KeyCode.D0 => key.ToString()[1..],
        KeyCode.Escape => "Esc",
        _ => key.ToString(),
    };

    public static string Clipboard
    {
        get => Device?.Clipboard ?? "";
        set
        {
            if (Device != null) Device.Clipboard = value;
        }
    }

    /// <summary>Some key went down in this frame.</summary>
    internal static bool AnyBegan { get; private set; }

    /// <summary>The characters typed in this frame.</summary>
    internal static string Typed { get; private set; } = "";

    /// <summary>Copying and pasting take the Command key instead of Control. True on macOS.</summary>
    internal static bool UsesCommandKey { get; set; } = OperatingSystem.IsMacOS();

    /// <summary>Whether Control, or Command on macOS, was held while this letter of the player's layout was typed.</summary>
    internal static bool IsShortcutTyped(string letter)
    {
        if (!IsShortcutKeyHeld) return false;
        for (var key = KeyCode.A; key <= KeyCode.Z; key++)
            if (IsTyped(key) && NameOf(key) == letter) return true;
        return false;
    }

    static bool IsShortcutKeyHeld => UsesCommandKey
        ? IsHeldWithFocus(KeyCode.LeftSuper) || IsHeldWithFocus(KeyCode.RightSuper)
        : IsHeldWithFocus(KeyCode.LeftControl) || IsHeldWithFocus(KeyCode.RightControl);

    /// <summary>For the element that has the focus: pressed, or held long enough to repeat.</summary>
    internal static bool IsTyped(KeyCode key) => keys[(int)key] is { IsUsed: false } k && (k.Began || k.Repeats);

    static bool IsHeldWithFocus(KeyCode key) => keys[(int)key].IsDown;

    internal static void Read()
    {
        Typed = Device?.Poll() ?? "";
        AnyBegan = false;
        foreach (var code in all)
        {
            ref var key = ref keys[(int)code];
            var down = Device?.IsDown(code) ?? false;
            key.Began = down && !key.IsDown;
            key.Repeats = false;
            AnyBegan |= key.Began;
            if (key.Began) key.NextAt = Clock.RealSeconds + FirstRepeat;
            else if (down && Clock.RealSeconds >= key.NextAt)
            {
                key.Repeats = true;
                key.NextAt = Clock.RealSeconds + NextRepeat;
            }
            if (!down) key.IsUsed = false;
            key.IsDown = down;
        }
    }

    internal static void Reset()
    {
        Device = null;
        Typed = "";
        UsesCommandKey = OperatingSystem.IsMacOS();
        AnyBegan = false;
        Array.Clear(keys);
    }

    static float Axis(KeyCode less, KeyCode more, KeyCode lessToo, KeyCode moreToo) =>
        (IsDown(more) || IsDown(moreToo) ? 1 : 0) - (IsDown(less) || IsDown(lessToo) ? 1 : 0);
}
