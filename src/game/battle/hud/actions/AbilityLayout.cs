namespace Game.Battle.Hud;

/// <summary>The six action buttons of the HUD.</summary>
public sealed class AbilityLayout : Component
{
    public required AbilityButton CancelThrowButton { get; init; }
    public required AbilityButton MeleeButton { get; init; }
    public required AbilityButton GrenadeButton { get; init; }
    public required AbilityButton FlipButton { get; init; }
    public required AbilityButton SprayButton { get; init; }
    public required AbilityButton SwitchSlotsButton { get; init; }

    /// <summary>Hides all but the cancel button, which follows the aimed throw.</summary>
    public void HideButtons() => SetButtonsActive(false);

    public void ShowButtons() => SetButtonsActive(true);

    void SetButtonsActive(bool active)
    {
        foreach (var button in new[] { FlipButton, GrenadeButton, MeleeButton, SprayButton, SwitchSlotsButton })
            button.Object.Active = active;
    }
}
