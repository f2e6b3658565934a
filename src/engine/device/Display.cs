namespace GameEngine;

/// <summary>Display settings: frame rate, screen saver and rendering quality.</summary>
public static class Display
{
    const string LevelKey = "engine.quality_level";
    const int UsualFrameRate = 60;

    static Display()
    {
        GameLoop.ResetParts += () =>
        {
            StaysAwake = false;
            FrameRate = UsualFrameRate;
            QualityLevels = UsualLevels;
            Rendering = RenderSettings.Full;
        };
    }

    static IReadOnlyList<string> UsualLevels => ["Fast", "Normal", "Improved"];

    /// <summary>The screen neither dims nor sleeps while the window is open.</summary>
    public static bool StaysAwake { get; set; }

    /// <summary>The frame rate to aim for; the nearest one that divides the monitor's rate is used. 0 removes the limit.</summary>
    public static int FrameRate { get; set; } = UsualFrameRate;

    /// <summary>The names of the qualities there are, the lightest first.</summary>
    public static IReadOnlyList<string> QualityLevels { get; set; } = UsualLevels;

    /// <summary>The number of the chosen one; it stays chosen when the program starts again.</summary>
    public static int QualityLevel
    {
        get => Preferences.GetInt(LevelKey);
        set => Preferences.SetInt(LevelKey, value);
    }

    /// <summary>What the renderer goes by.</summary>
    public static RenderSettings Rendering { get; set; } = RenderSettings.Full;
}
