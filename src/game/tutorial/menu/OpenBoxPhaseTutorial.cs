using Game.Shop;

namespace Game.Tutorial;

/// <summary>The menu tutorial's phase in which the player unlocks the first chest, which opens at once.</summary>
public sealed class OpenBoxPhaseTutorial : MenuTutorialPhase
{
    public required ChestBehaviour SelectBoxStep { get; init; }
    public required Button UnlockBoxStep { get; init; }

    protected override MenuTutorialStepBehaviour[] CreateSteps()
    {
        var message = GetString("Tap to unlock the chest!");
        return
        [
            new MenuTutorialStepByCanvas(SelectBoxStep.OpenButton, message, TutorialHintType.Left)
            {
                IsReady = () => SelectBoxStep.Box != null,
            },
            new MenuTutorialStepByCanvas(UnlockBoxStep, message, TutorialHintType.Left) { Advances = true },
        ];
    }
}
