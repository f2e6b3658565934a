using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The countdown of the last seconds before the landing.</summary>
public sealed class GameStartTimerLayout : ViewBehaviour
{
    public required SimpleText TimerText { get; init; }

    /// <summary>Shows an empty text for 0 and below.</summary>
    public void UpdateTime(int seconds)
    {
        View.Active = true;
        if (TimerText.Set(seconds > 0 ? seconds : -1)) Style.Pop(TimerText, 0.35f);
    }
}
