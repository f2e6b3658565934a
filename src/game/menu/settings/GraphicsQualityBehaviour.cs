/*
 * Connects the quality slider, the reset button and the blood switch to the settings they change.
 * Created shows the current values before it listens, so that opening the page neither clicks nor
 * writes anything. Slider and reset both go through Apply, while the blood switch writes straight
 * to the preferences.
 */
using Game.Storage;

namespace Game.Menu;

/// <summary>The quality slider, its reset button and the switch for blood.</summary>
public sealed class GraphicsQualityBehaviour : Component
{
    public required Slider QualitySlider { get; init; }
    public required Button ResetButton { get; init; }
    public required Toggle BloodToggle { get; init; }

    /// <summary>
    /// GameSettingsBehaviour.Graphics must be set before this component is created, since Created
    /// reads it at once.
    /// </summary>
    static GraphicsSettingsBehaviour Graphics => GameSettingsBehaviour.Graphics!;

    protected override void Created()
    {
        BloodToggle.IsOn = PrefsStorage.Instance.BloodEnabled;
        // The inverse of the mapping in SetQuality; the two must change together. A quality other
        // than Improved or Fast shows as the middle stop.
        QualitySlider.Value = Graphics.Current switch { GraphicsQualityType.Improved => 2, GraphicsQualityType.Fast => 0, _ => 1 };
        QualitySlider.Changed.Listen(this, SetQuality);
        ResetButton.Clicked.Listen(this, _ => Apply(Graphics.GetDefaultGraphicsQuality()));
        BloodToggle.Changed.Listen(this, SetBlood);
    }

    static void SetQuality(float value) =>
        Apply((int)value switch { 0 => GraphicsQualityType.Fast, 2 => GraphicsQualityType.Improved, _ => GraphicsQualityType.Normal });

    static void Apply(GraphicsQualityType quality)
    {
        MenuSound.Click();
        Graphics.Current = quality;
    }

    static void SetBlood(bool isOn)
    {
        MenuSound.Click();
        PrefsStorage.Instance.BloodEnabled = isOn;
    }
}
