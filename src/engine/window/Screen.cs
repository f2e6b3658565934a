namespace GameEngine;

/// <summary>The size of the drawing surface in pixels. It is also defined without a window.</summary>
public static class Screen
{
    static Area? safeArea;

    static Screen() => GameLoop.ResetParts += () => safeArea = null;

    public static int Width { get; private set; } = 1920;
    public static int Height { get; private set; } = 1080;

    /// <summary>The area not covered by a notch or rounded corners. On a desktop it is the whole screen.</summary>
    public static Area SafeArea { get => safeArea ?? new(0, 0, Width, Height); set => safeArea = value; }

    public static void Resize(int width, int height)
    {
        if (width > 0 && height > 0)
        {
            Width = width;
            Height = height;
        }
    }
}
