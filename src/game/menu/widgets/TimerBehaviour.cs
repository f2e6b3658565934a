using System.Reactive;
using System.Reactive.Subjects;
using Game.Ui;

namespace Game.Menu;

/// <summary>A label that counts down to a point in time, once a second.</summary>
public sealed class TimerBehaviour : ViewBehaviour
{
    /// <summary>Milliseconds between two updates.</summary>
    public const int Tick = 1000;

    DateTime finishTime;
    double leftTime;
    string defaultMessage = "";
    Func<double, string> formatTime = _ => "";
    Subject<Unit>? timerEnd;
    IDisposable? ticks;

    public required Label TimerText { get; init; }

    /// <summary>Builds a clock icon with the time beside it. Place its <see cref="ViewBehaviour.View"/>.</summary>
    public static TimerBehaviour Build(float fontSize = Style.TextSize)
    {
        var text = new Heading("Time") { FontSize = fontSize, FitWidth = true, FitHeight = true, Wraps = false };
        var row = new Row("Timer")
        {
            Gap = 8, FitWidth = true, FitHeight = true, BlocksTouches = false,
            Children = { new IconView("Clock", Content.Pictures.Sign("stopwatch", Style.Gold), fontSize * 1.4f, Color.White), text },
        };
        return row.Add(new TimerBehaviour { TimerText = text });
    }

    /// <summary>
    /// Starts a countdown. The returned stream emits once at zero and completes. For a time in the past that happens inside this call,
    /// so the caller sees only the completion.
    /// </summary>
    /// <param name="finishTime">In UTC.</param>
    /// <param name="formatTime">Turns the milliseconds left into the label's text.</param>
    /// <param name="defaultMessage">Shown in upper case at zero.</param>
    public IObservable<Unit> StartTimer(DateTime finishTime, Func<double, string> formatTime, string defaultMessage = "")
    {
        var end = timerEnd = new();
        this.finishTime = finishTime;
        this.formatTime = formatTime;
        this.defaultMessage = defaultMessage;
        ResetTimer();
        return end;
    }

    /// <summary>Stops the countdown and completes its stream without a value. The label keeps its text.</summary>
    public void TurnOffTimer() => Stop()?.OnCompleted();

    public void SetText(string text) => TimerText.Text = text;

    protected override void Enabled() => ResetTimer();

    protected override void Resumed() => ResetTimer();

    protected override void Disabled() => ticks?.Dispose();

    void ResetTimer()
    {
        if (finishTime == default) return;
        leftTime = (finishTime - Clock.UtcNow).TotalMilliseconds;
        ticks?.Dispose();
        ticks = Timers.Every(TimeSpan.FromMilliseconds(Tick), ShowTime);
        ShowTime();
    }

    void ShowTime()
    {
        if (IsGone) Stop();
        else if (leftTime > 0)
        {
            SetText(formatTime(leftTime));
            leftTime -= Tick;
        }
        else
        {
            SetText(defaultMessage.ToUpper());
            // Stopped first, because a listener may start the next countdown.
            var end = Stop();
            end?.OnNext(default);
            end?.OnCompleted();
        }
    }

    Subject<Unit>? Stop()
    {
        ticks?.Dispose();
        finishTime = default;
        return timerEnd;
    }
}
