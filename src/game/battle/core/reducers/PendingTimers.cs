namespace Game.Battle.Core;

/// <summary>Holds at most one running timer for each player. Starting a new one cancels the previous one.</summary>
sealed class PendingTimers
{
    readonly Dictionary<byte, IDisposable> disposables = [];

    public void Start(Engine engine, byte identity, float seconds, System.Action done)
    {
        TryCancel(identity);
        disposables[identity] = engine.Timer(TimeSpan.FromSeconds(seconds), done);
    }

    public void TryCancel(byte identity)
    {
        if (disposables.Remove(identity, out var pending)) pending.Dispose();
    }
}
