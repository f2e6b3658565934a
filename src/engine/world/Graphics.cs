using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace GameEngine;

/// <summary>The graphics interface of the open window. It is missing in programs that draw nothing.</summary>
static class Graphics
{
    static GL? gl;

    /// <summary>What the garbage collector found unused, to be given back on the game's thread.</summary>
    static readonly System.Collections.Concurrent.ConcurrentQueue<Action<GL>> unused = new();

    public static bool IsOpen => gl != null;

    /// <summary>Grows with every window: what was made for an earlier one is gone.</summary>
    public static int Session { get; private set; }

    public static GL Gl => gl ?? throw new InvalidOperationException("Nothing can be drawn without a window.");

    public static void Open()
    {
        Session++;
        var library = NativeLibrary.Load(OperatingSystem.IsWindows() ? "opengl32"
            : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL" : "libGL.so.1");
        gl = GL.GetApi(name =>
        {
            if (NativeLibrary.TryGetExport(library, name, out var address)) return address;
            return OperatingSystem.IsWindows() ? WindowsAddress(name) : 0;
        });
    }

    public static void Close()
    {
        unused.Clear();
        gl = null;
    }

    public static void FreeLater(int session, Action<GL> free)
    {
        if (IsOpen && session == Session) unused.Enqueue(free);
    }

    public static void FreeUnused()
    {
        while (unused.TryDequeue(out var free)) free(Gl);
    }

    [DllImport("opengl32", EntryPoint = "wglGetProcAddress", CharSet = CharSet.Ansi)]
    static extern nint WindowsAddress(string name);
}
