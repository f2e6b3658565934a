namespace GameEngine;

/// <summary>A keyboard driven by a test or a scripted player.</summary>
public sealed class ScriptedKeyboard : IKeyboard
{
    readonly HashSet<KeyCode> down = [];
    string typed = "";

    public string Clipboard { get; set; } = "";

    /// <summary>The keys on which the layout differs from the US one.</summary>
    public Dictionary<KeyCode, char> Layout { get; } = [];

    public void Press(params KeyCode[] keys) => down.UnionWith(keys);

    public void Release(params KeyCode[] keys) => down.ExceptWith(keys);

    public void Type(string text) => typed += text;

    /// <summary>Presses a key for one frame, and lets a second frame pass.</summary>
    public void Tap(KeyCode key)
    {
        Press(key);
        GameLoop.Step();
        Release(key);
        GameLoop.Step();
    }

    bool IKeyboard.IsDown(KeyCode key) => down.Contains(key);

    char? IKeyboard.LetterOf(KeyCode key) => Layout.TryGetValue(key, out var letter) ? letter : null;

    string IKeyboard.Poll()
    {
        var now = typed;
        typed = "";
        return now;
    }
}
