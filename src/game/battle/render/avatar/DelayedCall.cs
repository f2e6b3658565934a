using System.Reactive.Disposables;

namespace Game.Battle.Render;

/// <summary>One pending call at a time: scheduling another replaces it. It is dropped if its owner is destroyed first.</summary>
public sealed class DelayedCall
{
    SerialDisposable? timer;

    public void Schedule(Component owner, float seconds, Action action)
    {
        timer ??= new SerialDisposable().EndWith(owner);
        timer.Disposable = Timers.After(TimeSpan.FromSeconds(seconds), action);
    }

    public void Cancel() => timer?.Disposable = null;
}
