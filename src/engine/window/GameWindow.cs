using System.Runtime.InteropServices;
using Raylib_cs;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace GameEngine;

/// <summary>Nothing can be shown on this machine; the message says why and what helps.</summary>
public sealed class NoWindowException(string message) : Exception(message);

/// <summary>The one window. It walks the frames, no more a second than the display asks for, and draws them.</summary>
public static unsafe class GameWindow
{
    static bool wasMinimised;
    static bool hadFocus = true;
    static bool isWired;
    static string? picturePath;

    /// <summary>Draws the interface over the world.</summary>
    internal static InterfaceRenderer? Overlay { get; set; }

    public static bool IsOpen { get; private set; }

    /// <summary>The player closed it, or the game asked for its end.</summary>
    public static bool IsClosing { get; private set; }

    /// <summary>Opens it, or gives the open one that size.</summary>
    public static void Open(string title, int width = 1280, int height = 720)
    {
        if (IsOpen)
        {
            Raylib.SetWindowSize(width, height);
            return;
        }
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.SetConfigFlags(ConfigFlags.AlwaysRunWindow | ConfigFlags.ResizableWindow);
        if (OperatingSystem.IsLinux() && LinuxDisplay.Obstacle() is { } obstacle) throw new NoWindowException(obstacle);
        Raylib.InitWindow(width, height, title);
        if (!Raylib.IsWindowReady())
            throw new NoWindowException("No window could be opened. The game needs a display and a graphics driver with OpenGL 3.3.");
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetTargetFPS(Display.FrameRate);
        Raylib.SetWindowMinSize(200, 100);
        Graphics.Open();
        try { WorldRenderer.Open(); }
        catch (InvalidOperationException e)
        {
            Raylib.CloseWindow();
            throw new NoWindowException($"The graphics driver does not understand the game. A newer driver may help. ({e.Message})");
        }
        Pointers.Device = new WindowPointers();
        Keyboard.Device = new WindowKeyboard();
        Overlay = InterfaceRenderer.OnWindow();
        AudioOutput.Open().Forget();
        IsOpen = true;
        IsClosing = false;
        Screen.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (isWired) return;
        isWired = true;
        GameLoop.At(FramePhase.Input, Look);
        GameLoop.At(FramePhase.Draw, Draw);
    }

    /// <summary>Walks frames until the window closes, and then ends all scenes: whoever keeps something as he goes does so.</summary>
    public static void Run()
    {
        Clock.FollowMachine();
        TaskScheduler.UnobservedTaskException += FrameTasks.LogUnobserved;
        // The end of the session, or Ctrl+C, is as good as a closed window. Whoever asks twice is not kept waiting.
        static void End(PosixSignalContext signal)
        {
            signal.Cancel = !IsClosing;
            EndAfterFrame();
        }
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        while (!IsClosing) GameLoop.Step();
        Scenes.Clear();
        Close();
    }

    /// <summary>The running frame is the last one.</summary>
    public static void EndAfterFrame() => IsClosing = true;

    /// <summary>Writes the next frame to a PNG file.</summary>
    public static void SaveScreenshot(string path) => picturePath = path;

    public static void Close()
    {
        if (!IsOpen) return;
        Overlay?.Dispose();
        Overlay = null;
        WorldRenderer.Close();
        Graphics.Close();
        AudioOutput.Close();
        IsOpen = false;
        Raylib.CloseWindow();
    }

    /// <summary>Notes what happened to the window since the last frame.</summary>
    static void Look()
    {
        if (!IsOpen) return;
        if (Raylib.WindowShouldClose()) IsClosing = true;
        var minimised = Raylib.IsWindowMinimized();
        if (!minimised) Screen.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (!wasMinimised && minimised) Scenes.Broadcast(static c => c.RunPaused());
        if (wasMinimised && !minimised) Scenes.Broadcast(static c => c.RunResumed());
        wasMinimised = minimised;
        var focus = Raylib.IsWindowFocused();
        if (focus && !hadFocus) Scenes.Broadcast(static c => c.RunFocused());
        hadFocus = focus;
    }

    static void Draw()
    {
        if (!IsOpen) return;
        try
        {
            if (wasMinimised) return;
            WorldRenderer.Draw(Screen.Width, Screen.Height);
            Overlay?.Draw(Screen.Width, Screen.Height);
            if (picturePath == null) return;
            Save(picturePath);
            picturePath = null;
        }
        finally
        {
            Raylib.EndDrawing(); // shows the picture, waits for the frame's end and asks the system for news
        }
    }

    static void Save(string path)
    {
        int width = Screen.Width, height = Screen.Height;
        using var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var rows = new byte[width * height * 4];
        var gl = Graphics.Gl;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 4);
        fixed (byte* bytes = rows) gl.ReadPixels(0, 0, (uint)width, (uint)height, Silk.NET.OpenGL.PixelFormat.Rgba,
            PixelType.UnsignedByte, bytes);
        for (var y = 0; y < height; y++) // the graphics side begins with the lowest row
            Marshal.Copy(rows, (height - 1 - y) * width * 4, picture.GetPixels() + y * width * 4, width * 4);
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder) Directory.CreateDirectory(folder);
        using var file = File.Create(path);
        picture.Encode(file, SKEncodedImageFormat.Png, 100);
    }
}
