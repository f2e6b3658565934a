using System.Text;
using Raylib_cs;

namespace GameEngine;

/// <summary>The keyboard and clipboard of the window.</summary>
public sealed class WindowKeyboard : IKeyboard
{
    public bool IsDown(KeyCode key) => Raylib.IsKeyDown((KeyboardKey)key);

    public string ReadTyped()
    {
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
