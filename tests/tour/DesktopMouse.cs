/*
 * Sends mouse clicks to windows of other processes through libX11. All calls share one display
 * connection, opened with the object and closed by Dispose. A caller finds a window by its size
 * with Windows, then calls Press, which also moves the pointer there, and Release with the same
 * position.
 */
using System.Runtime.InteropServices;

namespace Tests.Tour;

/// <summary>Clicks in another program's window on a screen without a window manager, as the window system reports a click.</summary>
sealed class DesktopMouse : IDisposable
{
    /// <summary>
    /// The numbers of these event types in the X11 protocol.
    /// </summary>
    const int ButtonPress = 4, ButtonRelease = 5;

    // A window may vanish between being listed and being measured; the default handler would end the process.
    static readonly ErrorHandler ignore = (_, _) => 0;

    readonly nint display = XOpenDisplay(null);

    /// <summary>
    /// The handler applies to the whole process. Its delegate lives in a static field because
    /// native code keeps the pointer, and a collected delegate would crash the next error.
    /// </summary>
    public DesktopMouse() => XSetErrorHandler(ignore);

    delegate int ErrorHandler(nint display, nint error);

    /// <summary>All windows of that size.</summary>
    public List<nint> Windows(int width, int height)
    {
        // Lists the direct children of the root. Without a window manager, which would wrap them
        // in frames, these are the programs' own top-level windows.
        XQueryTree(display, XDefaultRootWindow(display), out _, out _, out var list, out var count);
        var windows = Enumerable.Range(0, (int)count).Select(i => Marshal.ReadIntPtr(list, i * nint.Size)).Where(window =>
        {
            XGetGeometry(display, window, out _, out _, out _, out var w, out var h, out _, out _);
            return (w, h) == (width, height);
        }).ToList();
        // The query above reads this native array lazily, so ToList has to finish before the
        // memory is released.
        if (list != 0) XFree(list);
        return windows;
    }

    public void Press(nint window, int x, int y)
    {
        // No source window is given, so the pointer moves from wherever it is; x and y count from
        // the target window's corner.
        XWarpPointer(display, 0, window, 0, 0, 0, 0, x, y);
        Send(window, ButtonPress, x, y);
    }

    public void Release(nint window, int x, int y) => Send(window, ButtonRelease, x, y);

    void Send(nint window, int type, int x, int y)
    {
        var click = new Click { Type = type, Display = display, Window = window, X = x, Y = y, Button = 1, SameScreen = 1 };
        // With an empty event mask the event goes to the client that created the window, whatever
        // events it has selected.
        XSendEvent(display, window, 1, 0, ref click);
        // Flushes the request and waits until the server has handled it; 0 keeps events that are
        // already queued.
        XSync(display, 0);
    }

    public void Dispose() => XCloseDisplay(display);

    /// <summary>
    /// The fields follow the order of Xlib's XButtonEvent, with native-sized integers for its longs
    /// and pointers. The size is that of the whole XEvent union, 24 longs of 8 bytes, because Xlib
    /// expects a full XEvent behind the pointer.
    /// </summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    struct Click
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display, Window, Root, Child, Time;
        public int X, Y, RootX, RootY, State, Button, SameScreen;
    }

    const string X11 = "libX11.so.6";

    [DllImport(X11)] static extern nint XOpenDisplay(string? name);
    [DllImport(X11)] static extern nint XSetErrorHandler(ErrorHandler handler);
    [DllImport(X11)] static extern int XCloseDisplay(nint display);
    [DllImport(X11)] static extern nint XDefaultRootWindow(nint display);
    [DllImport(X11)]
    static extern int XQueryTree(nint display, nint window, out nint root, out nint parent,
        out nint children, out uint count);
    [DllImport(X11)]
    static extern int XGetGeometry(nint display, nint window, out nint root, out int x,
        out int y, out int width, out int height, out int border, out int depth);
    [DllImport(X11)] static extern int XFree(nint data);
    [DllImport(X11)]
    static extern int XWarpPointer(nint display, nint from, nint to, int x, int y,
        uint width, uint height, int toX, int toY);
    [DllImport(X11)] static extern int XSendEvent(nint display, nint window, int propagate, nint mask, ref Click click);
    [DllImport(X11)] static extern int XSync(nint display, int discard);
}
