using GameEngine;

namespace App;

/// <summary>The set-up that every entry point needs before its first frame.</summary>
static class Startup
{
    /// <summary>Makes the calling thread the frame loop's, applies the user's culture and sends the engine's log to the console.</summary>
    public static void InitializeProcess()
    {
        NativeHeap.Tune();
        GameLoop.TakeThread();
        Device.UseCulture();
        EngineConsole.Written += (kind, text, error) =>
            (kind == ConsoleKind.Message ? Console.Out : Console.Error).WriteLine(error == null ? text : $"{text}: {error}");
    }
}
