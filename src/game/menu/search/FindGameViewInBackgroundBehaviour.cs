using System.Reactive.Linq;
using Game.Backend;
using Game.Ui;

namespace Game.Menu;

/// <summary>The search that leaves the menu usable: while this is shown, the play button counts the time.</summary>
public sealed class FindGameViewInBackgroundBehaviour : Component
{
    /// <summary>In ms.</summary>
    const int Tick = 1000;

    IDisposable? timer;
    long timerValue;

    /// <summary>The play button of the classic menu.</summary>
    public required PlayButtonStatusBehaviour PlayButtonStatusV1 { get; init; }

    /// <summary>The play button of the hub town. It may be the same one.</summary>
    public required PlayButtonStatusBehaviour PlayButtonStatusV2 { get; init; }

    /// <summary>The cancel buttons, as they are tapped.</summary>
    public IObservable<Button> CancelListener =>
        Statuses.Select(status => status.CancelButton.Clicked.Select(Button (_) => status.CancelButton)).Merge();

    IEnumerable<PlayButtonStatusBehaviour> Statuses => new[] { PlayButtonStatusV1, PlayButtonStatusV2 }.Distinct();

    public void UpdateCancelButton(bool isVisible)
    {
        foreach (var status in Statuses) status.CancelButton.Active = isVisible;
    }

    protected override void Enabled()
    {
        StartProcess();
        RootMenuNavigationBehaviour.Instance?.NavigateToMenu();
    }

    protected override void Disabled() => StopProcess();

    void StartProcess()
    {
        timer?.Dispose();
        (Remotes.Instance.NewMenuEnabled ? PlayButtonStatusV2 : PlayButtonStatusV1).SetStatus(true);
        ShowTime();
        timer = Timers.Every(TimeSpan.FromMilliseconds(Tick), () =>
        {
            timerValue += Tick;
            ShowTime();
        });
    }

    void StopProcess()
    {
        timer?.Dispose();
        timerValue = 0;
        foreach (var status in Statuses) status.SetStatus(false);
        UpdateCancelButton(false);
    }

    void ShowTime()
    {
        foreach (var status in Statuses) status.UpdateTimerText(Strings.GetEstimateTime(timerValue));
    }
}
