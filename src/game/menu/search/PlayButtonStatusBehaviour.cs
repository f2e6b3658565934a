namespace Game.Menu;

/// <summary>A play button, which shows the elapsed time in place of its caption while a search runs in the background.</summary>
public sealed class PlayButtonStatusBehaviour : Component
{
    public required Button PlayButton { get; init; }
    public required Button CancelButton { get; init; }
    public required SceneObject DefaultPanel { get; init; }
    public required SceneObject TimerPanel { get; init; }
    public required Label TimerText { get; init; }

    public void SetStatus(bool isTimerShown)
    {
        TimerPanel.Active = isTimerShown;
        DefaultPanel.Active = !isTimerShown;
    }

    public void UpdateTimerText(string text) => TimerText.Text = text;
}
