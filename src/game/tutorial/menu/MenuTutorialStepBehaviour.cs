using System.Reactive.Disposables;
using Game.Backend;
using Game.Storage;

namespace Game.Tutorial;

/// <summary>
/// A step of the menu tutorial: it points at one target and waits for its tap. It dims the menu only while the target can be used, so
/// that a popup can be answered and a target that never comes blocks nothing.
/// </summary>
public abstract class MenuTutorialStepBehaviour
{
    readonly TaskCompletionSource tapped = new();

    /// <summary>Ends when the bubble has taken this step's hint. Null while the step does not wait for its tap.</summary>
    Task? hintShown;

    public int PhaseIndex { get; set; }

    /// <summary>The analytics events of the step's start.</summary>
    public string[] StartEvents { get; init; } = [];

    /// <summary>The analytics event of the tap.</summary>
    public string? EndEvent { get; init; }

    /// <summary>Whether the tap stores the next phase as the one to resume with.</summary>
    public bool Advances { get; init; }

    /// <summary>The hint for the target's current position.</summary>
    public abstract TutorialHint Hint { get; }

    protected TutorialMenuHintBehaviour Bubble { get; private set; } = null!;

    /// <summary>The subscriptions that end with the step.</summary>
    protected CompositeDisposable Subscriptions { get; } = [];

    /// <summary>Whether the player could tap the target if the tutorial were not there.</summary>
    protected abstract bool IsTargetUsable { get; }

    /// <summary>Ends when the target has been tapped.</summary>
    public async Task Show(TutorialMenuHintBehaviour bubble)
    {
        Bubble = bubble;
        foreach (var name in StartEvents) AnalyticsWrapper.Event(name);
        await WaitForTarget();
        ListenToTarget();
        (hintShown = bubble.ShowHint(Hint)).Forget();
        await tapped.Task.EndWith(bubble);
    }

    /// <summary>Updates the dimming and the bubble. Call it every frame: the target can move or be covered at any time.</summary>
    public void FollowTarget()
    {
        if (hintShown == null) return;
        var isUsable = IsTargetUsable;
        Bubble.IsDimming = isUsable;
        Highlight(isUsable);
        if (isUsable && hintShown.IsCompleted) Bubble.SetPosition(Hint);
    }

    protected abstract Task WaitForTarget();

    /// <summary>Makes the target's tap call <see cref="EndAction"/>.</summary>
    protected abstract void ListenToTarget();

    /// <summary>Shows the target above the dimming, or puts it back.</summary>
    protected abstract void Highlight(bool isOn);

    protected void EndAction()
    {
        Subscriptions.Clear();
        hintShown = null;
        Bubble.IsDimming = false;
        Highlight(false);
        if (EndEvent != null) AnalyticsWrapper.Event(EndEvent);
        if (Advances) UpPhaseIndex();
        tapped.SetResult();
    }

    void UpPhaseIndex() => PrefsStorage.Instance.Tutorial.MenuTutorialPhase = PhaseIndex + 1;
}
