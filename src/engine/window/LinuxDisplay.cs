using System.Runtime.InteropServices;

namespace GameEngine;

/// <summary>
/// Finds out whether a window with OpenGL 3.3 can be opened. The window library does not survive it when it cannot.
/// </summary>
static unsafe partial class LinuxDisplay
{
    const int PatienceMs = 700;

    // Kept open as long as the program runs. A virtual screen starts anew when its last visitor leaves, and answers nobody
    // meanwhile: with this one staying, it has no reason to.
    static nint display;

    const int MajorVersion = 0x2091, MinorVersion = 0x2092, ProfileMask = 0x9126, CoreProfile = 1;

    /// <summary>What stands in the way, or nothing.</summary>
    public static string? Obstacle()
    {
        if (string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY")))
            return "There is no display: the variable DISPLAY is not set. Start the game from a desktop session.";
        try
        {
            var since = Environment.TickCount64; // the game's clock may still be stepped by hand
            while (display == 0 && (display = XOpenDisplay(null)) == 0 && Environment.TickCount64 - since < PatienceMs) Thread.Yield();
            if (display == 0)
                return $"The display {Environment.GetEnvironmentVariable("DISPLAY")} does not answer. Start the game from a desktop session.";
            // A refusal comes as an error of the display, which would end the process.
            var before = XSetErrorHandler(&Ignore);
            try
            {
                return HasOpenGl33() ? null : "The graphics driver offers no OpenGL 3.3, which the game needs. A newer driver may help.";
            }
            finally
            {
                XSync(display, 0);
                XSetErrorHandler(before);
            }
        }
        catch (DllNotFoundException e)
        {
            return $"A library for windows or graphics is missing. Please install the packages libx11-6 and libgl1. ({e.Message.Split('\n')[0]})";
        }
    }

    static bool HasOpenGl33()
    {
        if (glXQueryExtension(display, out _, out _) == 0) return false;
        var none = 0;
        var configs = glXChooseFBConfig(display, XDefaultScreen(display), &none, out var count);
        if (configs == null || count == 0) return false;
        var config = *configs;
        XFree((nint)configs);
        var create = (delegate* unmanaged<nint, nint, nint, int, int*, nint>)glXGetProcAddressARB("glXCreateContextAttribsARB");
        if (create == null) return false;
        var wanted = stackalloc int[] { MajorVersion, 3, MinorVersion, 3, ProfileMask, CoreProfile, 0 };
        var context = create(display, config, 0, 1, wanted);
        if (context == 0) return false;
        glXDestroyContext(display, context);
        return true;
    }

    [UnmanagedCallersOnly]
    static int Ignore(nint display, nint error) => 0;

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);
    [LibraryImport("libX11.so.6")]
    private static partial int XDefaultScreen(nint display);
    [LibraryImport("libX11.so.6")]
    private static partial int XSync(nint display, int discard);
    [LibraryImport("libX11.so.6")]
    private static partial int XFree(nint data);
    [LibraryImport("libX11.so.6")]
    private static partial delegate* unmanaged<nint, nint, int> XSetErrorHandler(delegate* unmanaged<nint, nint, int> handler);

    [LibraryImport("libGL.so.1")]
    private static partial int glXQueryExtension(nint display, out int errorBase, out int eventBase);
    [LibraryImport("libGL.so.1")]
    private static partial nint* glXChooseFBConfig(nint display, int screen, int* wanted, out int count);
    [LibraryImport("libGL.so.1", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint glXGetProcAddressARB(string name);
    [LibraryImport("libGL.so.1")]
    private static partial void glXDestroyContext(nint display, nint context);
}
