using Game.Backend;
using Game.Storage;

namespace Game.Shell;

/// <summary>The gate before everything that talks to others: it opens once the player has accepted the privacy policy.</summary>
public sealed class GdprBehaviour(GdprPanelBehaviour gdprPanel) : Component
{
    /// <summary>Where the policy stands. Another address is another policy, and asks every player again.</summary>
    public const string CurrentPolicy = "https://drovik.example/privacy/1";

    TaskCompletionSource<bool>? taskSrc;

    /// <summary>Ends when there is consent, at once when it was given before. Another call cancels the one that waits.</summary>
    public Task<bool> ViewAsync()
    {
        taskSrc?.TrySetCanceled();
        taskSrc = new();
        if (PrefsStorage.Instance.AcceptedConsent == CurrentPolicy) taskSrc.SetResult(true);
        else
        {
            gdprPanel.Initialize(OnPositiveButtonClick, OnNeuralButtonClick);
            gdprPanel.Object.Active = true;
        }
        return taskSrc.Task;
    }

    public void OnPositiveButtonClick()
    {
        PrefsStorage.Instance.AcceptedConsent = CurrentPolicy;
        AnalyticsWrapper.Event(Analytics.Other.GdprConfirm, null, AnalyticsWrapper.Default);
        gdprPanel.Object.Active = false;
        taskSrc?.TrySetResult(true);
    }

    /// <summary>Shows the policy itself. The question stays.</summary>
    public void OnNeuralButtonClick() => Browser.Open(CurrentPolicy);
}
