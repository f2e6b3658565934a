using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The countdown of the time that is left to pick a drop zone.</summary>
public sealed class PositionSelectTimerLayout : ViewBehaviour
{
    const int HurrySeconds = 3;

    int? shownSeconds;

    public required Label TimerText { get; init; }

    public void UpdateTime(TimeSpan time)
    {
        if (shownSeconds == (int)time.TotalSeconds) return;
        shownSeconds = (int)time.TotalSeconds;
        TimerText.Text = time.ToSec();
        if (shownSeconds > HurrySeconds) return;
        TimerText.Color = Style.Red;
        Style.Pop(TimerText);
    }
}
