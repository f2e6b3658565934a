namespace GameEngine;

/// <summary>The size of what is drawn on, in pixels. It has one without a window too.</summary>
public static class Screen
{
    static Area? safeArea;

    static Screen() => GameLoop.ResetParts += () => safeArea = null;

    public static int Width { get; private set; } = 1920;
    public static int Height { get; private set; } = 1080;

    /// <summary>The part that no camera or rounded corner covers. On a desktop that is all of it.</summary>
    public static Area SafeArea { get => safeArea ?? new(0, 0, Width, Height); set => safeArea = value; }

    public static void Resize(int width, int height)
    {
        if (width > 0 && height > 0) (Width, Height) = (width, height);
    }
}
