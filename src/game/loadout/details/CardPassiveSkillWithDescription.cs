/*
 * Adds a name, an unlock hint and a sliding description to a skill's cell. Initialize fills the
 * texts, Enabled puts the panel back to closed and starts the pulsing of the hint, and each click
 * flips isInfoPanelOpen and slides the panel towards the new state. The tweens are kept in fields
 * so that a running one can be stopped before another moves the same element.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Menu;

namespace Game.Loadout;

/// <summary>A skill's cell with its name, a hint while it is locked, and a description that slides in at a click.</summary>
public sealed class CardPassiveSkillWithDescription : CardPassiveSkillBehaviour
{
    /// <summary>
    /// The hint fades from 1 to 1 - 0.4 = 0.6 in 1 / 0.6, about 1.67 seconds, and takes as long to
    /// come back.
    /// </summary>
    const float SlideSeconds = 0.5f, PressSeconds = 0.1f, PressScale = 0.9f, HintSpeed = 0.6f, HintDimming = 0.4f;

    Tween? press, slide, pulse;
    bool isInfoPanelOpen;

    public required Label SkillDescriptionText { get; init; }
    public required Label MechanicNameText { get; init; }
    public required Button InfoButton { get; init; }
    public required Element InfoPanel { get; init; }
    public required Label LevelDescriptionText { get; init; }

    public override void Initialize(int level, GunSkillDef skill, bool enabled)
    {
        // The base call must come first, because it sets MechanicType, from which the name and
        // description are looked up.
        base.Initialize(level, skill, enabled);
        var (name, description) = Strings.GetGunMechanicName(MechanicType);
        MechanicNameText.Text = name.ToUpper();
        SkillDescriptionText.Text = string.Format(description, skill.Param1, skill.Param2, skill.Param3).ToUpper();
        LevelDescriptionText.Active = !enabled;
        LevelDescriptionText.Text = string.Format(GetString("Upgrade weapon to lvl {0} to unlock"), level).ToUpper();
    }

    protected override void Created() => InfoButton.Clicked.Listen(this, _ => ToggleInfoPanel());

    protected override void Enabled()
    {
        slide?.Kill();
        // An offset of the panel's own width is the closed position, and 0 is the open one.
        InfoPanel.X = InfoPanel.Width;
        InfoPanel.Active = false;
        isInfoPanelOpen = false;
        pulse = Tween.Run(Object, 1 / HintSpeed, DimHint).Loop(-1, backAndForth: true);
    }

    protected override void Disabled() => pulse?.Kill();

    /// <summary>Fading a hidden hint would repaint the whole cell.</summary>
    void DimHint(float share)
    {
        if (LevelDescriptionText.Active) LevelDescriptionText.Opacity = 1 - HintDimming * share;
    }

    void ToggleInfoPanel()
    {
        isInfoPanelOpen = !isInfoPanelOpen;
        if (isInfoPanelOpen) AnalyticsWrapper.Event(Analytics.Taps.WeaponSkillInfo, ("source", $"{MechanicType}"));
        // The panel must be active while it slides in either direction; after closing, the final
        // step hides it.
        InfoPanel.Active = true;
        slide?.Kill();
        var target = isInfoPanelOpen ? 0 : InfoPanel.Width;
        // The slide starts from the present X, so a click halfway turns the panel round where it
        // is, without a jump.
        slide = Tween.To(InfoPanel, () => InfoPanel.X, x => InfoPanel.X = MathF.Round(x), target, SlideSeconds, Curves.OutCubic)
            .Then(() => InfoPanel.Active = isInfoPanelOpen);
        // A press still under way is brought to its end first, so that two tweens do not write the
        // button's scale at once.
        press?.Complete();
        // Two passes of 0.1 seconds, there and back, take the scale from 1 to 0.9 and to 1 again.
        press = Tween.Run(InfoButton, PressSeconds, t => InfoButton.Scale = float.Lerp(1, PressScale, t)).Loop(2, backAndForth: true);
        MenuSound.Click();
    }
}
