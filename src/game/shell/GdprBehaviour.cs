using Game.Backend;
using Game.Storage;

namespace Game.Shell;

/// <summary>Waits for the player to accept the privacy policy. Nothing contacts a service before that.</summary>
public sealed class GdprBehaviour(GdprPanelBehaviour gdprPanel) : Component
{
    /// <summary>The policy's URL. Changing it asks every player for consent again.</summary>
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
