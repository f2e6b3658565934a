/*
 * Puts the search overlays on and off through static calls, which act on the one monitor of the
 * scene and do nothing without it. ShowProcess picks the view and pauses the friends loop;
 * HideProcess undoes both. The cancel buttons of the two views share one state, worked out anew
 * when the search state changes, when an estimate arrives and when its time runs out.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Social;
using Serilog;

namespace Game.Menu;

/// <summary>Shows a running search, on the whole screen or in the background, and decides when the player may cancel it.</summary>
public sealed class FindGameMonitorBehaviour : Component
{
    /// <summary>Up to this many games a player watches the search on the whole screen, with its tips.</summary>
    const int FullScreenGameCount = 2;

    static FindGameMonitorBehaviour? instance;

    /// <summary>
    /// Not null while the estimated wait is still running; UpdateCancelButton reads it as that
    /// flag.
    /// </summary>
    IDisposable? buttonTimerDisposable;

    /// <summary>
    /// The static field outlives a menu, so a reset of the game has to clear it.
    /// </summary>
    static FindGameMonitorBehaviour() => GameLoop.ResetParts += () => instance = null;

    public required FindGameViewBehaviour FindGameView { get; init; }

    public required FindGameViewInBackgroundBehaviour FindGameViewInBackground { get; init; }

    /// <summary>Returns the monitor's object, or null where the scene has no monitor.</summary>
    public static SceneObject? ShowProcess()
    {
        if (!instance.Exists()) return null;
        FriendsMonitorBehaviour.Instance?.StopLoop();
        // With the remote switch on, a player with 2 games still gets the full screen, and one
        // with 3 gets the background view.
        var inBackground = Remotes.Instance.FindGameInBackgroundEnabled && MetaManager.Instance.MetaPlayer.GameCount > FullScreenGameCount;
        if (inBackground) instance.FindGameViewInBackground.Object.Active = true;
        else instance.FindGameView.Object.Active = true;
        return instance.Object;
    }

    public static void HideProcess()
    {
        if (!instance.Exists()) return;
        FriendsMonitorBehaviour.Instance?.StartLoop();
        SceneObjects.NotActive(instance.FindGameView, instance.FindGameViewInBackground);
    }

    /// <summary>Shows the expected wait. Cancelling is offered once that time has passed.</summary>
    public static void ShowApproximate(int milliseconds)
    {
        if (!instance.Exists()) return;
        // The full-screen view alone has a label for the estimate, but the timer below rules the
        // cancel buttons of both.
        instance.FindGameView.ShowApproximate(milliseconds);
        instance.SetTimerForWaiting(milliseconds);
    }

    protected override void Created()
    {
        // The first monitor stays in charge; a later one removes itself.
        if (instance.Exists()) Destroy();
        else instance = this;
    }

    protected override void Started()
    {
        FindGameView.CancelListener.Listen(this, button => CancelSearchMatch(button).Forget());
        FindGameViewInBackground.CancelListener.Listen(this, button => CancelSearchMatch(button).Forget());
        SearchMatchManager.Instance.SearchingStateObservable.Listen(this, _ => UpdateCancelButton());
    }

    protected override void Destroyed() => buttonTimerDisposable?.Dispose();

    void SetTimerForWaiting(int milliseconds)
    {
        buttonTimerDisposable?.Dispose();
        buttonTimerDisposable = Timers.After(TimeSpan.FromMilliseconds(milliseconds), () =>
        {
            // Must be cleared before the update, which would otherwise still find a wait running
            // and keep the buttons hidden.
            buttonTimerDisposable = null;
            UpdateCancelButton();
        });
        // Hides the buttons at once, as the new timer is now pending. With 30000 ms they can
        // return after 30 seconds.
        UpdateCancelButton();
    }

    void UpdateCancelButton()
    {
        // Before an estimate has come there is no timer either, so the search state and the mode
        // decide alone. In Duo mode the result is false.
        var isVisible = buttonTimerDisposable == null
            && SearchMatchManager.Instance is { SearchingState: SearchState.WaitMatch, FindingMatchMode: not MatchMode.Duo };
        FindGameView.UpdateCancelButton(isVisible);
        FindGameViewInBackground.UpdateCancelButton(isVisible);
    }

    static async Task CancelSearchMatch(Button button)
    {
        // The button is disabled during the request, so a second tap ends here instead of sending
        // another one.
        if (!button.IsInteractable) return;
        button.Interactable = false;
        MenuSound.Click();
        try
        {
            await SearchMatchManager.Instance.CancelSearchGame();
        }
        catch (HttpException e) { Log.Error(Logger.Events.Exception, e); }
        finally
        {
            // The menu may have gone during the request, and the button with it.
            if (button.Exists()) button.Interactable = true;
        }
    }
}
