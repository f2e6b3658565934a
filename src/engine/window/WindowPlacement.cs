namespace GameEngine;

/// <summary>The window's size while it is not full screen, in window coordinates, and whether it is full screen.</summary>
readonly record struct WindowPlacement(int Width, int Height, bool IsFullScreen = false)
{
    const string WidthKey = "engine.window_width", HeightKey = "engine.window_height", FullScreenKey = "engine.full_screen";
    const int SmallestDefaultWidth = 1280;

    /// <summary>The stored placement, or a 16:9 window of two thirds of the desktop. It always fits the desktop.</summary>
    public static WindowPlacement Load(int desktopWidth, int desktopHeight)
    {
        var (width, height) = (Preferences.GetInt(WidthKey), Preferences.GetInt(HeightKey));
        if (width <= 0 || height <= 0)
        {
            var largest = Math.Min(desktopWidth, desktopHeight * 16 / 9);
            width = Math.Min(largest, Math.Max(SmallestDefaultWidth, largest * 2 / 3));
            height = width * 9 / 16;
        }
        return new(Math.Min(width, desktopWidth), Math.Min(height, desktopHeight), Preferences.GetInt(FullScreenKey) != 0);
    }

    public void Save()
    {
        Preferences.SetInt(WidthKey, Width);
        Preferences.SetInt(HeightKey, Height);
        Preferences.SetInt(FullScreenKey, IsFullScreen ? 1 : 0);
    }
}
