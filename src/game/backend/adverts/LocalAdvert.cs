namespace Game.Backend;

/// <summary>One advert of the desktop stand-in, from its start until the player closes it.</summary>
public sealed class LocalAdvert
{
    public const double Length = 5;

    readonly IDisposable ticks;
    double lastTick = Clock.RealSeconds;
    bool isClosed;

    public LocalAdvert(string placement, bool hasReward)
    {
        Placement = placement;
        HasReward = hasReward;
        // The game may stand still behind it, so it follows real time.
        ticks = Timers.Every(TimeSpan.Zero, Tick);
    }

    public event Action? Watched;
    public event Action? Closed;

    public string Placement { get; }
    public bool HasReward { get; }
    public double SecondsLeft { get; private set; } = Length;
    public bool IsWatched => SecondsLeft <= 0;
    internal bool IsPaused { get; set; }

    public void Close()
    {
        if (isClosed) return;
        isClosed = true;
        ticks.Dispose();
        Closed?.Invoke();
    }

    void Tick()
    {
        var passed = Clock.RealSeconds - lastTick;
        lastTick = Clock.RealSeconds;
        if (IsPaused || IsWatched) return;
        SecondsLeft = Math.Max(0, SecondsLeft - passed);
        if (IsWatched) Watched?.Invoke();
    }
}
