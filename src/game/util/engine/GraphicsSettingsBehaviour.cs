/*
 * Ties the player's quality choice to the engine's quality level and to the render settings that
 * go with it. The level itself is kept in Display, and Current translates between its index and
 * the enum by way of the level's name. Setting Current stores the level and then installs the
 * matching preset. At start, either Initialize installs the stored level or InitializeDefault
 * first picks one from the device's hardware.
 */
namespace Game.Util;

/// <summary>The quality in which the world is drawn. Changing it works at once.</summary>
public sealed class GraphicsSettingsBehaviour : Component
{
    static readonly GraphicsSettingsPreset[] graphicsSettingsPresets =
    [
        new(GraphicsQualityType.Fast, RenderSettings.Fast),
        new(GraphicsQualityType.Normal, RenderSettings.Normal),
        new(GraphicsQualityType.Improved, RenderSettings.Full),
    ];

    public GraphicsQualityType Current
    {
        // A level whose name is not in the enum, or an index outside the list, reads as Fast.
        get => Enum.TryParse<GraphicsQualityType>(GetNameByIndex(Display.QualityLevel), out var quality)
            ? quality
            : GraphicsQualityType.Fast;
        set
        {
            // Skips the install as well, so setting the current value does not put its render
            // settings in place; Initialize does that.
            if (value == Current) return;
            // The index is looked up by text, so renaming an enum member also means renaming the
            // engine's level.
            Display.QualityLevel = GetIndexByName(value.ToString());
            Install(value);
        }
    }

    /// <summary>Draws in the quality that was chosen earlier.</summary>
    public void Initialize() => Install(Current);

    /// <summary>Chooses what suits the device.</summary>
    public void InitializeDefault()
    {
        Current = RichPlatform.IsAnyEditor ? GraphicsQualityType.Improved : GetDefaultGraphicsQuality();
        Initialize(); // also when it was the current one already
    }

    public GraphicsQualityType GetDefaultGraphicsQuality() =>
        RichPlatform.IsAndroid ? GetGraphicsQualityForAndroid()
        : RichPlatform.IsApple ? GetGraphicsQualityForApple()
        : GraphicsQualityType.Normal;

    public static GraphicsQualityType GetGraphicsQualityForAndroid()
    {
        var (memory, processors, frequency) = (Device.GraphicsMemory, Device.ProcessorCount, Device.ProcessorFrequency);
        // All three limits must hold: 1024 of memory, 8 processors and a frequency of 2300 give
        // Improved, the same with 2200 gives Normal, and with 5 processors Fast.
        if (memory >= 1024 && processors >= 8 && frequency >= 2300) return GraphicsQualityType.Improved;
        return processors > 5 && memory >= 512 && frequency >= 2000 ? GraphicsQualityType.Normal : GraphicsQualityType.Fast;
    }

    public static GraphicsQualityType GetGraphicsQualityForApple() => GraphicsQualityType.Normal;

    /// <summary>Empty for a number outside the list.</summary>
    public static string GetNameByIndex(int level) => Display.QualityLevels.ElementAtOrDefault(level) ?? "";

    /// <summary>
    /// Gives -1 for a name that is not in the list.
    /// </summary>
    public static int GetIndexByName(string name) => Display.QualityLevels.FindIndex(level => level == name);

    public static RenderSettings? GetRenderPipelineAsset(GraphicsQualityType quality) =>
        graphicsSettingsPresets.Find(preset => preset.QualityType == quality)?.Asset;

    /// <summary>
    /// A quality without a preset is drawn with the full settings.
    /// </summary>
    static void Install(GraphicsQualityType quality) => Display.Rendering = GetRenderPipelineAsset(quality) ?? RenderSettings.Full;
}
