using Game.Storage;
using Game.Ui;

namespace Game.Tutorial;

/// <summary>Runs the menu tutorial step by step, from the phase that is stored on this machine.</summary>
public sealed class TutorialMenuBehaviour : Component
{
    int currentPhase, currentStep;

    public required IReadOnlyList<MenuTutorialPhase> Phases { get; init; }
    public required TutorialMenuHintBehaviour HintBehaviour { get; init; }
    public required Button OpenTutorialButton { get; init; }

    /// <summary>Hides the dimming and the bubble until the next step.</summary>
    public required TenClickButton CloseMenuTutorialButton { get; init; }

    public required TutorialNavigationBehaviour TutorialNavigationBehaviour { get; init; }

    /// <summary>Stays above the dimming, so that sound, graphics and language can be set from the start.</summary>
    public required Button SettingsButton { get; init; }

    public int PhaseCount => Phases.Count;

    /// <summary>The step that waits for its tap; null before the start, between two steps and after the end.</summary>
    public MenuTutorialStepBehaviour? Step { get; private set; }

    static TutorialStorage Storage => PrefsStorage.Instance.Tutorial;

    public void StartMenuTutorial()
    {
        OpenTutorialButton.Clicked.Listen(this, _ => TutorialNavigationBehaviour.ShowTutorial());
        CloseMenuTutorialButton.OnTenthClick = () => HintBehaviour.Object.Active = false;
        currentPhase = Storage.MenuTutorialPhase;
        foreach (var (index, phase) in Phases.Index()) phase.Initialize(index);
        ShowNextStep().Forget();
    }

    protected override void LateUpdate()
    {
        Step?.FollowTarget();
        var isDimmed = HintBehaviour is { IsDimming: true, View.ActiveInTree: true };
        SettingsButton.Lift = isDimmed && HintBehaviour.IsUsable(SettingsButton) ? MenuTutorialStepByCanvas.LiftOrder : null;
    }

    async Task ShowNextStep()
    {
        if (currentPhase < PhaseCount && currentStep >= Phases[currentPhase].Steps.Count)
        {
            currentPhase = Storage.MenuTutorialPhase;
            currentStep = 0;
        }
        if (currentPhase >= PhaseCount)
        {
            // The last phase comes again at every start, until the player has played the match that it asks for.
            Storage.MenuTutorialPhase = PhaseCount - 1;
            HintBehaviour.Object.Active = false;
            return;
        }
        await Wait.NextFrame();
        Step = Phases[currentPhase].Steps[currentStep];
        try { await Step.Show(HintBehaviour); }
        finally { Step = null; }
        currentStep++;
        await ShowNextStep();
    }
}
