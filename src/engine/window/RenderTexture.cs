namespace GameEngine;

/// <summary>A picture on the graphics side that a camera draws into and an interface element shows.</summary>
public sealed class RenderTexture(int width, int height)
{
    public int Width { get; set; } = width;
    public int Height { get; set; } = height;

    /// <summary>The texture's number on the graphics side; 0 until it was first drawn, and always without a window.</summary>
    public uint Texture { get; internal set; }

    internal FrameBuffer? Buffer;

    /// <summary>Grows with every drawing, so that who shows it knows when to show it again.</summary>
    public long Version { get; internal set; }
}
