namespace Game.Tutorial;

/// <summary>One task of the menu tutorial. After a restart it begins again at its first step.</summary>
public abstract class MenuTutorialPhase : Component
{
    public IReadOnlyList<MenuTutorialStepBehaviour> Steps { get; private set; } = [];

    public void Initialize(int phaseIndex)
    {
        Steps = CreateSteps();
        foreach (var step in Steps) step.PhaseIndex = phaseIndex;
    }

    /// <summary>One of the steps must advance the stored phase, or the runner repeats this one.</summary>
    protected abstract MenuTutorialStepBehaviour[] CreateSteps();
}
