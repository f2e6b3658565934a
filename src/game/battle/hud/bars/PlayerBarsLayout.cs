/*
 * Shows the local player's current health and armour against their maximums.
 * InitializeActorHealthUi sets the ranges from the player, and ChangeHealthBar and ChangeArmorBar
 * then pass each new value to Show, which updates row, text and slider together.
 */
using Game.Battle.Core;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The local player's health and armour bars.</summary>
public sealed class PlayerBarsLayout : ViewBehaviour
{
    /// <summary>The share of health below which the bar turns red.</summary>
    const float LowHealth = 0.35f;

    public required Element HealthObject { get; init; }
    public required SimpleText HealthText { get; init; }
    public required SimpleText HealthMaxText { get; init; }
    public required Bar HealthSlider { get; init; }
    public required Element ArmorObject { get; init; }
    public required SimpleText ArmorText { get; init; }
    public required SimpleText ArmorMaxText { get; init; }
    public required Bar ArmorSlider { get; init; }

    /// <summary>
    /// Takes the player's health at the time of the call as the maximum, so it has to run while
    /// health is full.
    /// </summary>
    public void InitializeActorHealthUi(Actors.Player player)
    {
        HealthMaxText.Set(player.Health);
        HealthSlider.Max = player.Health;
        HealthSlider.Value = player.Health;
        ArmorMaxText.Set(player.MaxArmor());
        ArmorSlider.Max = player.MaxArmor();
        ArmorSlider.Value = 0;
    }

    public void ChangeHealthBar(int health)
    {
        Show(HealthObject, HealthText, HealthSlider, (short)health);
        // Read after Show, because the share depends on the new value: 34 of 100 is red, 36 is
        // green.
        HealthSlider.Color = HealthSlider.NormalizedValue < LowHealth ? Style.Red : Style.Green;
    }

    public void ChangeArmorBar(int armor) => Show(ArmorObject, ArmorText, ArmorSlider, (short)armor);

    static void Show(Element row, SimpleText text, Slider slider, short value)
    {
        // A row disappears at zero, so a player without armour sees only the health bar.
        row.Active = value > 0;
        text.Set(value);
        slider.Value = value;
    }
}
