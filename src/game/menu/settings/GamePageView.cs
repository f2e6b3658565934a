/*
 * Builds the game page from four switch sections and one taller section for graphics quality. Each
 * title and caption is handed to the UiTextBehaviour, which is why the helpers return them or pass
 * them out. The last step adds three components to the page and gives them the controls, so those
 * must exist by then. The page comes from SettingsView.Page and is inactive until
 * SettingsNavigationBehaviour selects it.
 */
using Game.Content;
using Game.Ui;
using static Game.Menu.SettingsView;

namespace Game.Menu;

/// <summary>The settings' game page: four switches and the graphics quality.</summary>
static class GamePageView
{
    /// <summary>
    /// Used for the slider and for the captions under it, so that both stay aligned when the width
    /// changes.
    /// </summary>
    const float SliderWidth = 760;

    public static Element Build(UiTextBehaviour texts)
    {
        var page = Page("GamePage");
        var sounds = AddSwitch(page, "Sounds", Pictures.Sign("speaker", Style.Gold), out var soundsTitle);
        var blood = AddSwitch(page, "Blood", Pictures.Sign("drop", Style.Red), out var bloodTitle);
        var joystick = AddSwitch(page, "FixedJoystick", Pictures.Sign("joystick", Style.Green), out var joystickTitle);
        var vibration = AddSwitch(page, "Vibration", Pictures.Sign("vibrating-smartphone", Style.Icon), out var vibrationTitle);
        texts.EffectsText = soundsTitle;
        texts.BloodText = bloodTitle;
        texts.FixedJoystickText = joystickTitle;
        texts.VibrationText = vibrationTitle;
        // Raises the title from the -36 that Section gives it, which makes room for the notice
        // line below it in the same panel.
        joystickTitle.Y = -18;
        joystickTitle.ParentElement!.Children.Add(texts.FixedJoystickNoticeText = new BodyText("Notice")
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(144, -74), Size = new(1000, 38), Color = Style.Dim,
        });

        var quality = Section("Quality", 276, Pictures.Sign("sparkles", Style.Gold), out var qualityTitle);
        // Whole numbers up to 2 leave the stops 0, 1 and 2, which GraphicsQualityBehaviour maps to
        // Fast, Normal and Improved. A further stop needs a change there too.
        var slider = new ValueSlider("QualitySlider")
        {
            Anchor = Anchor.BottomLeft, AnchoredPosition = new(144, 84), Width = SliderWidth, Max = 2, WholeNumbers = true,
        };
        var reset = new PlateButton("Reset") { Anchor = Anchor.BottomRight, AnchoredPosition = new(-Padding, 64), Size = new(330, 88) };
        quality.Children.Add(slider);
        quality.Children.Add(reset);
        texts.GraphicQuality = qualityTitle;
        texts.AutoSettingText = reset.ShowCaption();
        // The captions follow the order of the slider's values, from Fast at the left to Improved
        // at the right.
        texts.FastSettingText = AddStop(quality, 0);
        texts.NormalSettingText = AddStop(quality, 0.5f);
        texts.ImprovedSettingText = AddStop(quality, 1);
        page.Children.Add(quality);

        page.Add(new AudioSettingsScreenBehaviour { SoundsToggle = sounds });
        page.Add(new ControlsSettingsBehaviour { FixedJoystickToggle = joystick, VibrationToggle = vibration });
        page.Add(new GraphicsQualityBehaviour { QualitySlider = slider, ResetButton = reset, BloodToggle = blood });
        return page;
    }

    /// <summary>
    /// The switch must stay a direct child of its section: ControlsSettingsBehaviour hides a whole
    /// row by deactivating the switch's parent.
    /// </summary>
    static Switch AddSwitch(Element page, string name, Sprite picture, out Heading title)
    {
        var toggle = new Switch(name) { Anchor = Anchor.Right, X = -Padding };
        var section = Section($"{name}Section", 132, picture, out title);
        section.Children.Add(toggle);
        page.Children.Add(section);
        return toggle;
    }

    /// <summary>
    /// Position is a fraction of the slider's width. With the left edge at 144 and a width of 760,
    /// the fractions 0, 0.5 and 1 give x = 144, 524 and 904, and the centred pivot puts the
    /// caption's middle there.
    /// </summary>
    static Heading AddStop(Element section, float position)
    {
        var caption = new Heading("Stop")
        {
            Anchor = Anchor.BottomLeft with { Pivot = new(0.5f, 0) }, AnchoredPosition = new(144 + SliderWidth * position, 32),
            Size = new(250, 44), Align = Align.Middle, FontSize = Style.TextSize,
        };
        section.Children.Add(caption);
        return caption;
    }
}
