using SDL;
using static SDL.SDL3;

namespace GameEngine;

/// <summary>
/// The window's keyboard and clipboard. Events are queued and a key changes at most once a frame, so that no tap is lost in
/// a long frame.
/// </summary>
sealed class WindowKeyboard : IKeyboard
{
    readonly Queue<(KeyCode Key, bool IsDown, string? Text)> events = [];
    readonly HashSet<KeyCode> down = [], changed = [];

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public static KeyCode ToKeyCode(SDL_Scancode code) => code == SDL_Scancode.SDL_SCANCODE_KP_ENTER ? KeyCode.Enter : (KeyCode)code;

    public void Handle(in SDL_Event e)
    {
        if (e.Type == SDL_EventType.SDL_EVENT_TEXT_INPUT) events.Enqueue((KeyCode.None, false, e.text.GetText()));
        else if (e.Type is SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP && !e.key.repeat)
            Change(ToKeyCode(e.key.scancode), e.key.down);
    }

    /// <summary>Queues a press or a release.</summary>
    public void Change(KeyCode key, bool isDown) => events.Enqueue((key, isDown, null));

    public string Poll()
    {
        var typed = "";
        changed.Clear();
        while (events.TryPeek(out var next) && (next.Text != null || changed.Add(next.Key)))
        {
            events.Dequeue();
            if (next.Text != null) typed += next.Text;
            else if (next.IsDown) down.Add(next.Key);
            else down.Remove(next.Key);
        }
        return typed;
    }

    public bool IsDown(KeyCode key) => down.Contains(key);

    public char? LetterOf(KeyCode key)
    {
        var symbol = (uint)SDL_GetKeyFromScancode((SDL_Scancode)key, SDL_Keymod.SDL_KMOD_NONE, false);
        const uint endOfLatin = 0x250;
        return symbol is > ' ' and < endOfLatin ? char.ToUpperInvariant((char)symbol) : null;
    }
}
