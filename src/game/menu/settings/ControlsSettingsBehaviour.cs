using Game.Storage;

namespace Game.Menu;

/// <summary>
/// The switches for fixed sticks and for vibration, each offered only on a machine that has a use for it. A battle reads them when it
/// starts.
/// </summary>
public sealed class ControlsSettingsBehaviour : Component
{
    public required Toggle FixedJoystickToggle { get; init; }
    public required Toggle VibrationToggle { get; init; }

    protected override void Created()
    {
        FixedJoystickToggle.IsOn = PrefsStorage.Instance.FixedJoystick;
        VibrationToggle.IsOn = PrefsStorage.Instance.Vibration;
        FixedJoystickToggle.Changed.Listen(this, FixedJoystickUpdate);
        VibrationToggle.Changed.Listen(this, VibrationUpdate);
    }

    protected override void Enabled()
    {
        FixedJoystickToggle.ParentElement!.Active = Pointers.HasTouchScreen;
        VibrationToggle.ParentElement!.Active = Haptics.IsAvailable;
    }

    static void FixedJoystickUpdate(bool isOn)
    {
        PrefsStorage.Instance.FixedJoystick = isOn;
        MenuSound.Click();
    }

    static void VibrationUpdate(bool isOn)
    {
        PrefsStorage.Instance.Vibration = isOn;
        MenuSound.Click();
    }
}
