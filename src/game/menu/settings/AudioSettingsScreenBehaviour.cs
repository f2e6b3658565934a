/*
 * Ties one toggle to the stored sound and music settings: it shows the stored value on creation
 * and whenever it is enabled, and a change is stored and then passed to the sound manager.
 */
using Game.Storage;
using Game.Ui;

namespace Game.Menu;

/// <summary>The one switch for music and effects.</summary>
public sealed class AudioSettingsScreenBehaviour : Component
{
    public required Toggle SoundsToggle { get; init; }

    protected override void Created()
    {
        // Runs before the listener is attached, so this first assignment does not reach the
        // handler.
        Initialize();
        SoundsToggle.Changed.Listen(this, ToggleSoundUpdated);
    }

    protected override void Enabled() => Initialize();

    /// <summary>
    /// Reads only the sound setting, which can stand for both because the handler writes the same
    /// value to each.
    /// </summary>
    void Initialize() => SoundsToggle.IsOn = PrefsStorage.Instance.SoundsEnabled;

    static void ToggleSoundUpdated(bool isOn)
    {
        PrefsStorage.Instance.SoundsEnabled = isOn;
        PrefsStorage.Instance.MusicEnabled = isOn;
        MenuSound.Click();
        SoundsManagerBehaviour.SettingsSoundUpdate(isOn);
        SoundsManagerBehaviour.SettingsEffectsUpdate(isOn);
        if (isOn) MainMenuBehaviour.PlayTune();
    }
}
