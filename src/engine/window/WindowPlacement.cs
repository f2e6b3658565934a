namespace GameEngine;

/// <summary>The window's state, and its size in window coordinates while it is neither maximised nor full screen.</summary>
readonly record struct WindowPlacement(int Width, int Height, bool IsFullScreen = false, bool IsMaximised = false)
{
    const string WidthKey = "engine.window_width", HeightKey = "engine.window_height",
        FullScreenKey = "engine.full_screen", MaximisedKey = "engine.maximised";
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
        return new(Math.Min(width, desktopWidth), Math.Min(height, desktopHeight),
            Preferences.GetInt(FullScreenKey) != 0, Preferences.GetInt(MaximisedKey) != 0);
    }

    public void Save()
    {
        Preferences.SetInt(WidthKey, Width);
        Preferences.SetInt(HeightKey, Height);
        Preferences.SetInt(FullScreenKey, IsFullScreen ? 1 : 0);
        Preferences.SetInt(MaximisedKey, IsMaximised ? 1 : 0);
    }

    /// <summary>Fits a length of the window and its borders into the desktop: returns where it begins, and how long it is.</summary>
    /// <param name="before">The width of the left border, or the height of the title bar.</param>
    /// <param name="after">The width of the right border, or the height of the lower one.</param>
    public static (int Start, int Length) Fit(int start, int length, int before, int after, int desktopStart, int desktopLength)
    {
        length = Math.Min(length, desktopLength - before - after);
        var last = desktopStart + desktopLength - after - length;
        return (Math.Clamp(start, desktopStart + before, last), length);
    }
}
