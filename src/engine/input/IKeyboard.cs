namespace GameEngine;

/// <summary>The source of key states, typed text and the clipboard: a window or a script.</summary>
public interface IKeyboard
{
    string Clipboard { get; set; }

    /// <summary>Advances the key states to the new frame and returns the text typed since the last one.</summary>
    string Poll();

    bool IsDown(KeyCode key);

    /// <summary>The character that the player's layout has on a key, or null when it is not a Latin one.</summary>
    char? LetterOf(KeyCode key);
}
