using Game.Battle.Render;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>An integer label that rewrites its text only when the value changes.</summary>
public sealed class SimpleText(string name) : Heading(name)
{
    int? buffer;

    /// <summary>Returns true when the text changed. A negative value shows an empty text.</summary>
    public bool Set(int value)
    {
        if (buffer == value) return false;
        buffer = value;
        Text = IntToStringBuffer.Get(value);
        return true;
    }
}
