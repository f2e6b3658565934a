using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace GameEngine;

/// <summary>No window can be opened on this machine. The message names the cause and what may help.</summary>
public sealed class NoWindowException(string message) : Exception(message);

/// <summary>The operating system's window with its OpenGL 3.3 context.</summary>
sealed unsafe class NativeWindow : IDisposable
{
    const int MinWidth = 200, MinHeight = 100, IconSide = 128;

    readonly SDL_Window* handle;
    readonly SDL_GLContextState* context;

    /// <exception cref="NoWindowException">There is no display, or its driver is too old.</exception>
    public NativeWindow(string title, WindowPlacement placement)
    {
        InitializeVideo();
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (placement.IsMaximised) flags |= SDL_WindowFlags.SDL_WINDOW_MAXIMIZED;
        if (placement.IsFullScreen) flags |= SDL_WindowFlags.SDL_WINDOW_FULLSCREEN;
        handle = SDL_CreateWindow(title, placement.Width, placement.Height, flags);
        if (handle != null) context = SDL_GL_CreateContext(handle);
        if (context == null)
        {
            var cause = SDL_GetError();
            Dispose();
            throw new NoWindowException($"The game needs a graphics driver with OpenGL 3.3. A newer driver may help. ({cause})");
        }
        SDL_SetWindowMinimumSize(handle, MinWidth, MinHeight);
    }

    /// <summary>The part of the primary monitor that windows may cover, in window coordinates.</summary>
    public static (int Width, int Height) DesktopSize
    {
        get
        {
            InitializeVideo();
            SDL_Rect bounds;
            return SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &bounds) ? (bounds.w, bounds.h) : (1280, 720);
        }
    }

    /// <summary>The size in window coordinates, which are coarser than pixels on a high-density monitor.</summary>
    public (int Width, int Height) Size
    {
        get
        {
            int width, height;
            SDL_GetWindowSize(handle, &width, &height);
            return (width, height);
        }
        set
        {
            SDL_SetWindowSize(handle, value.Width, value.Height);
            SDL_SyncWindow(handle);
        }
    }

    public (int Width, int Height) SizeInPixels
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(handle, &width, &height);
            return (width, height);
        }
    }

    public bool IsFullScreen
    {
        get => Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set => SDL_SetWindowFullscreen(handle, value);
    }

    public bool IsMaximised => Has(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED);

    public bool IsMinimised => Has(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);

    /// <summary>The refresh rate of the window's monitor in hertz, or 0 when it is unknown.</summary>
    public float RefreshRate =>
        SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(handle)) is var mode && mode != null ? mode->refresh_rate : 0;

    /// <summary>Converts window coordinates (from the upper left) to pixels from the lower left.</summary>
    public Vector2 ToPixels(float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(handle);
        return new(x * density, SizeInPixels.Height - y * density);
    }

    /// <summary>Moves and shrinks the window until its title bar and borders lie within the desktop, without the task bar.</summary>
    public void FitDesktop()
    {
        SDL_SyncWindow(handle);
        int top, left, bottom, right, x, y;
        SDL_Rect desktop;
        if (IsFullScreen || IsMaximised || !SDL_GetWindowBordersSize(handle, &top, &left, &bottom, &right)
            || !SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(handle), &desktop) || !SDL_GetWindowPosition(handle, &x, &y)) return;
        var size = Size;
        var (fittingX, width) = WindowPlacement.Fit(x, size.Width, left, right, desktop.x, desktop.w);
        var (fittingY, height) = WindowPlacement.Fit(y, size.Height, top, bottom, desktop.y, desktop.h);
        if ((width, height) != size) Size = (width, height);
        if ((fittingX, fittingY) != (x, y)) SDL_SetWindowPosition(handle, fittingX, fittingY);
    }

    public void SetIcon(Sprite icon)
    {
        fixed (byte* pixels = icon.ToPixels(IconSide, IconSide, Color.White))
        {
            var surface = SDL_CreateSurfaceFrom(IconSide, IconSide, SDL_PIXELFORMAT_RGBA32, (nint)pixels, IconSide * 4);
            SDL_SetWindowIcon(handle, surface);
            SDL_DestroySurface(surface);
        }
    }

    /// <summary>Applies what the game has asked of the system since the last frame.</summary>
    /// <param name="takesText">Text input stays off outside text fields, or an input method would swallow the walking keys.</param>
    public void Apply(bool showsCursor, bool takesText, bool staysAwake)
    {
        if (showsCursor != SDL_CursorVisible()) _ = showsCursor ? SDL_ShowCursor() : SDL_HideCursor();
        if (takesText != SDL_TextInputActive(handle)) _ = takesText ? SDL_StartTextInput(handle) : SDL_StopTextInput(handle);
        if (staysAwake == SDL_ScreenSaverEnabled()) _ = staysAwake ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
    }

    public void Present() => SDL_GL_SwapWindow(handle);

    public void Dispose()
    {
        if (context != null) SDL_GL_DestroyContext(context);
        if (handle != null) SDL_DestroyWindow(handle);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    bool Has(SDL_WindowFlags flag) => (SDL_GetWindowFlags(handle) & flag) != 0;

    static void InitializeVideo()
    {
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_VIDEO) != 0) return;
        // With XInput2, a window manager that grabs the buttons makes each quick click arrive twice.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2", "0");
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        // Without a display the library would fall back to an invisible window.
        if (OperatingSystem.IsLinux()) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11,wayland");
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new NoWindowException($"No display answers. Start the game from a desktop session. ({SDL_GetError()})");
    }
}
