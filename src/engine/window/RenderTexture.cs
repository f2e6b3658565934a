namespace GameEngine;

/// <summary>A GPU texture that a camera renders into and an interface element shows.</summary>
public sealed class RenderTexture(int width, int height)
{
    public int Width { get; set; } = width;
    public int Height { get; set; } = height;

    /// <summary>The OpenGL texture name; 0 until first rendered, and always without a window.</summary>
    public uint Texture { get; internal set; }

    internal FrameBuffer? Buffer;

    /// <summary>Incremented by each rendering, so that viewers know when to refresh.</summary>
    public long Version { get; internal set; }
}
