using static Game.Backend.Analytics.MenuTutorial;

namespace Game.Tutorial;

/// <summary>The menu tutorial's phase in which the player takes the first chest.</summary>
public sealed class CreateBoxPhaseTutorial : MenuTutorialPhase
{
    public required Button CreateBoxButton { get; init; }

    protected override MenuTutorialStepBehaviour[] CreateSteps() =>
    [
        new MenuTutorialStepByCanvas(
            CreateBoxButton, GetString("For killing enemies you receive chests!\nTap to collect!"), TutorialHintType.Left)
        {
            StartEvents = [MenuTutorialStarted, Step1Started], Advances = true,
        },
    ];
}
