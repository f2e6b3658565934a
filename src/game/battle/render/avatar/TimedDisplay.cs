namespace Game.Battle.Render;

/// <summary>Keeps its object active for a time. Showing it again restarts the time.</summary>
public sealed class TimedDisplay : Component
{
    Countdown shown;

    public void Show(float seconds)
    {
        shown.Start(seconds);
        Object.Active = true;
    }

    public void Hide() => Object.Active = false;

    protected override void Update()
    {
        if (!shown.IsRunning) Hide();
    }
}
