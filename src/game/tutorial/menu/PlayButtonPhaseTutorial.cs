using static Game.Backend.Analytics.MenuTutorial;

namespace Game.Tutorial;

/// <summary>The menu tutorial's last phase, in which the player starts the second match.</summary>
public sealed class PlayButtonPhaseTutorial : MenuTutorialPhase
{
    public required Button PlayButtonStep { get; init; }

    protected override MenuTutorialStepBehaviour[] CreateSteps() =>
    [
        new MenuTutorialStepByCanvas(PlayButtonStep, GetString("It is time to try the rifle!\nShow them all!"), TutorialHintType.Top)
        {
            ExtraHeight = 100, StartEvents = [Step3Started], EndEvent = MenuTutorialFinished, Advances = true,
        },
    ];
}
