namespace GameEngine;

public enum ConsoleKind { Message, Warning, Error }

/// <summary>The log of the engine and the game. Subscribers of <see cref="Written"/> decide where the lines go.</summary>
public static class EngineConsole
{
    static EngineConsole() => GameLoop.ResetParts += () => ErrorsOnly = false;

    public static event Action<ConsoleKind, string, Exception?>? Written;

    /// <summary>Keeps everything but errors to itself.</summary>
    public static bool ErrorsOnly { get; set; }

    public static void Message(string text) => Write(ConsoleKind.Message, text);

    public static void Warning(string text) => Write(ConsoleKind.Warning, text);

    public static void Error(string text, Exception? error = null) => Write(ConsoleKind.Error, text, error);

    static void Write(ConsoleKind kind, string text, Exception? error = null)
    {
        if (ErrorsOnly && kind != ConsoleKind.Error) return;
        Written?.Invoke(kind, text, error);
    }

    /// <summary>Runs a callback whose failure must not stop the others.</summary>
    internal static void Guard(Action run, string what)
    {
        try { run(); }
        catch (Exception e) { Error($"{what} failed", e); }
    }

    /// <summary>An overload for per-frame callers: a static callback with an argument does not allocate.</summary>
    internal static void Guard<T>(Action<T> run, T with, string what)
    {
        try { run(with); }
        catch (Exception e) { Error($"{what} failed", e); }
    }
}
