using System.Text;
using Raylib_cs;

namespace GameEngine;

/// <summary>The keyboard and clipboard of the window.</summary>
public sealed class WindowKeyboard : IKeyboard
{
    /// <summary>Went down since the last reading. In long frames many a tap is over before anybody looks.</summary>
    readonly HashSet<KeyCode> tapped = [];

    public bool IsDown(KeyCode key) => tapped.Contains(key) || Raylib.IsKeyDown((KeyboardKey)key);

    public string ReadTyped()
    {
        tapped.Clear();
        for (var key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed()) tapped.Add((KeyCode)key);
        var first = Raylib.GetCharPressed();
        if (first == 0) return "";
        var typed = new StringBuilder();
        for (var c = first; c != 0; c = Raylib.GetCharPressed())
            if (Rune.TryCreate(c, out var rune)) typed.Append(rune.ToString());
        return typed.ToString();
    }

    public string Clipboard
    {
        get => Raylib.GetClipboardText_();
        set => Raylib.SetClipboardText(value);
    }
}
