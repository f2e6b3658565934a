namespace Game.Battle.Render;

/// <summary>One pending call at a time: scheduling another replaces it. It is dropped if its owner is destroyed first.</summary>
public sealed class DelayedCall
{
    IDisposable? timer;

    public void Schedule(Component owner, float seconds, Action action)
    {
        Cancel();
        timer = Timers.After(TimeSpan.FromSeconds(seconds), () =>
        {
            if (owner.Exists()) action();
        });
    }

    public void Cancel() => timer?.Dispose();
}
