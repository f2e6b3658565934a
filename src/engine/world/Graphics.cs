using Silk.NET.OpenGL;

namespace GameEngine;

/// <summary>The OpenGL API of the open window. It is unavailable without one.</summary>
static class Graphics
{
    static readonly string[] softwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "software", "GDI Generic"];

    static GL? gl;
    static bool? isSoftware;

    /// <summary>What the garbage collector found unused, to be given back on the game's thread.</summary>
    static readonly System.Collections.Concurrent.ConcurrentQueue<Action<GL>> unused = new();

    public static bool IsOpen => gl != null;

    /// <summary>Grows with every window: what was made for an earlier one is gone.</summary>
    public static int Session { get; private set; }

    /// <summary>The graphics card and its driver's version, as the driver names them.</summary>
    public static string Driver => $"{Gl.GetStringS(StringName.Renderer)}, OpenGL {Gl.GetStringS(StringName.Version)}";

    /// <summary>The processor computes the graphics, so every pixel is dear.</summary>
    public static bool IsSoftware => isSoftware ??= Gl.GetStringS(StringName.Renderer) is { } renderer
        && softwareRenderers.Any(name => renderer.Contains(name, StringComparison.OrdinalIgnoreCase));

    public static GL Gl => gl ?? throw new InvalidOperationException("Nothing can be drawn without a window.");

    public static void Open()
    {
        Session++;
        gl = GL.GetApi(AddressOf);
    }

    public static void Close()
    {
        unused.Clear();
        gl = null;
    }

    /// <summary>
    /// Lets a software driver begin with the pixels of what has been drawn so far. Its threads would otherwise lie idle until the frame
    /// is presented, and the game's thread, which sets up every triangle, would then wait for them.
    /// </summary>
    public static void StartRasterizing()
    {
        if (IsSoftware) Gl.Flush();
    }

    public static void FreeLater(int session, Action<GL> free)
    {
        if (IsOpen && session == Session) unused.Enqueue(free);
    }

    public static void FreeUnused()
    {
        while (unused.TryDequeue(out var free)) free(Gl);
    }

    /// <summary>The address of an OpenGL function in the current context.</summary>
    public static nint AddressOf(string function) => SDL.SDL3.SDL_GL_GetProcAddress(function);
}
