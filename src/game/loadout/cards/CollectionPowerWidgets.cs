using Game.Backend;
using Game.Ui;

namespace Game.Loadout;

// Widgets for a power rating of the whole collection. Nothing computes one, so no screen carries them.

/// <summary>Opens the popup that explains the collection's power.</summary>
public sealed class PowerInfoButtonBehaviour(UiNavogationItemBehaviour infoPopup, Button? button = null) : Component
{
    protected override void Created() => (button ?? (Button)Object).Clicked.Listen(this, _ => infoPopup.Open());
}

/// <summary>Writes the collection's level.</summary>
public sealed class PowerLevelTextBehaviour(Label? text = null) : MetaReflectorBehaviour
{
    public void UpdatePowerLevel(int powerLevel) =>
        (text ?? (Label)Object).Text = $"{GetString("Collection level").ToUpper()} {Strings.GetFormatedNumber(powerLevel)}";
}

/// <summary>Holds the bar of the collection's power, which has no value to show.</summary>
public sealed class PowerSliderBehaviour : MetaReflectorBehaviour
{
    public required Slider Slider { get; init; }
    public required Label PowerValueText { get; init; }
}
