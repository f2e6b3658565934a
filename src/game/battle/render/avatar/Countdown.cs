namespace Game.Battle.Render;

/// <summary>A span of game time that can be restarted or cut short. It needs no timer and no update.</summary>
public struct Countdown
{
    double endsAt;

    public readonly bool IsRunning => Clock.Seconds < endsAt;

    public void Start(float seconds) => endsAt = Clock.Seconds + seconds;

    public void Cancel() => endsAt = 0;
}
