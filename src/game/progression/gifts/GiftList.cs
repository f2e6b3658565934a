using System.Reactive;
using System.Reactive.Subjects;

namespace Game.Progression;

/// <summary>One of the rewards screen's three lists. Its operations throw when a request fails, and the list stays as it was.</summary>
public abstract class GiftList<T>
{
    readonly ReplaySubject<Unit> refreshed = new();

    /// <summary>Emits after each reload, also to those who subscribe later.</summary>
    public IObservable<Unit> RefreshListener => refreshed;

    protected IReadOnlyList<T>? Rewards { get; private set; }

    /// <summary>The list, which is loaded first when none is held.</summary>
    public async Task<IReadOnlyList<T>?> GetRewards()
    {
        if (Rewards == null) await Update();
        return Rewards;
    }

    public abstract Task Update();

    /// <summary>Whether something can be taken now.</summary>
    public abstract Task<bool> GetStatus();

    protected void Publish(IReadOnlyList<T>? rewards)
    {
        Rewards = rewards;
        refreshed.OnNext(default);
    }
}
