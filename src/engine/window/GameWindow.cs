using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace GameEngine;

/// <summary>The game's one window. It reads the system's events at the start of each frame and draws at its end.</summary>
public static class GameWindow
{
    const double PlacementSaveDelay = 0.5;

    /// <summary>If the calendar has moved by so many seconds more or less than the clock, the machine slept, or its date was set.</summary>
    const double LeastCalendarJump = 60;

    static NativeWindow? window;
    static WindowPointers pointers = new();
    static WindowKeyboard keyboard = new();
    static FramePacer pacer = new();
    static WindowPlacement? rememberedPlacement;
    static double savePlacementAt = double.PositiveInfinity;
    static bool isMinimised, hasFocus = true;
    static double calendarLead;
    static string? screenshotPath;
    static bool isReading;

    /// <summary>Draws the interface over the world.</summary>
    internal static InterfaceRenderer? Overlay { get; set; }

    public static bool IsOpen => window != null;

    /// <summary>The player closed the window, or the game asked to quit.</summary>
    public static bool IsClosing { get; private set; }

    /// <summary>Opens the window as the player last left it, and remembers what the player changes.</summary>
    public static void Open(string title)
    {
        var (width, height) = NativeWindow.DesktopSize;
        var placement = WindowPlacement.Load(width, height);
        Open(title, placement);
        window!.FitDesktop();
        var (fittingWidth, fittingHeight) = window.Size;
        rememberedPlacement = placement.IsFullScreen || placement.IsMaximised ? placement : new(fittingWidth, fittingHeight);
    }

    /// <summary>Opens the window in a fixed size, or resizes the open one.</summary>
    public static void Open(string title, int width, int height) => Open(title, new WindowPlacement(width, height));

    /// <summary>The graphics card and its driver; empty without a window.</summary>
    public static string Driver => IsOpen ? Graphics.Driver : "";

    public static void SetIcon(Sprite icon) => window?.SetIcon(icon);

    /// <summary>Shows an error in the system's message box until the player closes it. It needs no open window.</summary>
    public static unsafe void ShowMessage(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);

    /// <summary>Runs frames until the window closes, then unloads all scenes so that components can save their state.</summary>
    public static void Run()
    {
        Clock.FollowMachine();
        TaskScheduler.UnobservedTaskException += FrameTasks.LogUnobserved;
        // Logging out or Ctrl+C closes the window. A second signal ends the process at once.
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

    /// <summary>While it is off, frames are neither drawn nor paced, so a tool can play ahead. Closing turns it on again.</summary>
    public static bool IsDrawing { get; set; } = true;

    /// <summary>Makes the running frame the last one.</summary>
    public static void EndAfterFrame() => IsClosing = true;

    /// <summary>Writes the next frame to a PNG file.</summary>
    public static void SaveScreenshot(string path) => screenshotPath = path;

    public static void Close()
    {
        IsDrawing = true;
        if (window == null) return;
        SavePlacement(window);
        rememberedPlacement = null;
        if (Pointers.Device == pointers) Pointers.Device = null;
        if (Keyboard.Device == keyboard) Keyboard.Device = null;
        Overlay?.Dispose();
        Overlay = null;
        WorldRenderer.Close();
        Graphics.Close();
        AudioOutput.Close();
        unsafe { SDL_RemoveEventWatch(&RunHeldFrame, 0); }
        window.Dispose();
        window = null;
    }

    /// <summary>
    /// While the player holds the title bar or an edge, Windows keeps the call that reads the events, and SDL only reports that the
    /// window must be drawn. Each of these reports runs a frame, or the game would stand still.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static unsafe SDLBool RunHeldFrame(nint state, SDL_Event* e)
    {
        const int isLiveResize = 1;
        if (isReading && e->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && e->window.data1 == isLiveResize) GameLoop.Step();
        return true;
    }

    internal static unsafe void ReadEvents()
    {
        if (window == null) return;
        if (isReading)
        {
            FollowSize(window);
            return;
        }
        window.Apply(Pointers.IsCursorVisible, takesText: Interface.Focus != null, Display.StaysAwake);
        SDL_Event e;
        isReading = true;
        try
        {
            while (SDL_PollEvent(&e)) Dispatch(window, e);
        }
        finally { isReading = false; }
        if (Clock.RealSeconds >= savePlacementAt) SavePlacement(window);

        var wasMinimised = isMinimised;
        isMinimised = window.IsMinimised;
        var lastLead = calendarLead;
        calendarLead = CalendarLead;
        var hasSlept = Math.Abs(calendarLead - lastLead) >= LeastCalendarJump;
        if (!isMinimised) FollowSize(window);
        if (isMinimised && !wasMinimised) Scenes.Broadcast(static c => c.RunPaused());
        if (!isMinimised && (wasMinimised || hasSlept)) Scenes.Broadcast(static c => c.RunResumed());
    }

    internal static void Draw()
    {
        if (window == null) return;
        Graphics.FreeUnused();
        if (!IsDrawing) return;
        try
        {
            if (isMinimised) return;
            WorldRenderer.Draw(Screen.Width, Screen.Height);
            Overlay?.Draw(Screen.Width, Screen.Height);
            if (Interlocked.Exchange(ref screenshotPath, null) is { } path) Screenshot.Save(path);
            window.Present();
        }
        finally
        {
            pacer.EndFrame(Display.FrameRate, window.RefreshRate);
        }
    }

    /// <summary>How many seconds the calendar is ahead of the clock. Only sleep and a new date change that by much.</summary>
    static double CalendarLead => Clock.UnixMilliseconds / 1000.0 - Clock.RealSeconds;

    static void Open(string title, WindowPlacement placement)
    {
        if (window != null) window.Size = (placement.Width, placement.Height);
        else window = Create(title, placement);
        FollowSize(window);
    }

    static unsafe NativeWindow Create(string title, WindowPlacement placement)
    {
        var created = new NativeWindow(title, placement);
        Graphics.Open();
        try { WorldRenderer.Open(); }
        catch (InvalidOperationException e)
        {
            Graphics.Close();
            created.Dispose();
            throw new NoWindowException($"The graphics driver cannot compile the game's shaders. A newer driver may help. ({e.Message})");
        }
        Pointers.Device = pointers = new();
        Keyboard.Device = keyboard = new();
        pacer = new();
        Overlay = InterfaceRenderer.OnWindow();
        AudioOutput.Open().Forget();
        IsClosing = false;
        isMinimised = false;
        calendarLead = CalendarLead;
        hasFocus = true;
        SDL_AddEventWatch(&RunHeldFrame, 0);
        return created;
    }

    static void Dispatch(NativeWindow window, in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                IsClosing = true;
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when IsFullScreenShortcut(e.key):
                if (!e.key.repeat) window.IsFullScreen = !window.IsFullScreen;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESIZED or SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN
                or SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN:
                savePlacementAt = Clock.RealSeconds + PlacementSaveDelay; // dragging an edge resizes every frame
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                hasFocus = false;
                pointers.ReleaseAll(); // the library releases the keys itself
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED when !hasFocus:
                hasFocus = true;
                Scenes.Broadcast(static c => c.RunFocused());
                break;
            default:
                pointers.Handle(window, e);
                keyboard.Handle(e);
                break;
        }
    }

    static bool IsFullScreenShortcut(in SDL_KeyboardEvent key) =>
        key.scancode == SDL_Scancode.SDL_SCANCODE_F11
        || WindowKeyboard.ToKeyCode(key.scancode) == KeyCode.Enter && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;

    static void FollowSize(NativeWindow window)
    {
        var (width, height) = window.SizeInPixels;
        Screen.Resize(width, height);
    }

    static void SavePlacement(NativeWindow window)
    {
        savePlacementAt = double.PositiveInfinity;
        // A minimised window does not tell whether it was maximised.
        if (rememberedPlacement is not { } last || window.IsMinimised) return;
        if (window.IsFullScreen) rememberedPlacement = last with { IsFullScreen = true };
        else if (window.IsMaximised) rememberedPlacement = last with { IsFullScreen = false, IsMaximised = true };
        else rememberedPlacement = new(window.Size.Width, window.Size.Height);
        if (rememberedPlacement != last) rememberedPlacement.Value.Save();
    }
}
