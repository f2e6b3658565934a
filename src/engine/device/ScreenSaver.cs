/*
 * Restarts the system's idle timer through kernel32 or Xlib, with a real-time deadline that makes
 * frequent calls of HoldOff cheap.
 */
using System.Runtime.InteropServices;

namespace GameEngine;

/// <summary>Tells the system twice a minute that someone is there.</summary>
static class ScreenSaver
{
    const double Seconds = 30;
    /// <summary>
    /// Sent without the continuous flag, this restarts the idle timer only once, so it must be
    /// repeated.
    /// </summary>
    const uint DisplayIsNeeded = 2;

    static double next;
    static nint screen;

    public static void HoldOff()
    {
        if (!Display.StaysAwake || !GameWindow.IsOpen || Clock.RealSeconds < next) return;
        // Set before the attempt, so a failed XOpenDisplay is retried after 30 seconds, not at the
        // next call.
        next = Clock.RealSeconds + Seconds;
        if (OperatingSystem.IsWindows()) SetThreadExecutionState(DisplayIsNeeded);
        else if (OperatingSystem.IsLinux())
        {
            if (screen == 0) screen = XOpenDisplay(null);
            if (screen == 0) return;
            XResetScreenSaver(screen);
            // Xlib buffers requests; unflushed, the reset could stay unsent.
            XFlush(screen);
        }
    }

    [DllImport("kernel32")] static extern uint SetThreadExecutionState(uint state);
    [DllImport("libX11.so.6")] static extern nint XOpenDisplay(string? name);
    [DllImport("libX11.so.6")] static extern int XResetScreenSaver(nint screen);
    [DllImport("libX11.so.6")] static extern int XFlush(nint screen);
}
