using System.Reactive.Disposables;

namespace Game.Menu;

/// <summary>
/// The stream of one search: a single result or a failure, replayed to late subscribers. A subject would not do, because the end of
/// the search makes the play flow unsubscribe just before the result is delivered.
/// </summary>
sealed class SearchOutcome : IObservable<HiveMatchResult>
{
    readonly List<IObserver<HiveMatchResult>> observers = [];
    Action<IObserver<HiveMatchResult>>? outcome;

    public IDisposable Subscribe(IObserver<HiveMatchResult> observer)
    {
        if (outcome == null) observers.Add(observer);
        else outcome(observer);
        return Disposable.Create(() => observers.Remove(observer));
    }

    /// <summary>Delivers the result to all who were subscribed before <paramref name="endSearch"/> ran.</summary>
    public void Succeed(HiveMatchResult result, Action endSearch) => Deliver(observer => observer.OnNext(result), endSearch);

    public void Fail(Exception error) => Deliver(observer => observer.OnError(error), null);

    void Deliver(Action<IObserver<HiveMatchResult>> notify, Action? before)
    {
        var consumers = observers.ToArray();
        outcome = notify;
        before?.Invoke();
        foreach (var consumer in consumers) notify(consumer);
    }
}
