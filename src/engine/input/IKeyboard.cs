namespace GameEngine;

/// <summary>Where keys, typed text and the clipboard come from.</summary>
public interface IKeyboard
{
    bool IsDown(KeyCode key);

    /// <summary>The characters typed since the last reading.</summary>
    string ReadTyped();

    string Clipboard { get; set; }
}
