using System.Reactive;
using System.Reactive.Disposables;

namespace Game.Ui;

/// <summary>The base of cold observables, which run their work once per subscriber.</summary>
public abstract class OperatorObservable<T> : IObservable<T>
{
    public IDisposable Subscribe(IObserver<T> watcher)
    {
        var subscription = new SingleAssignmentDisposable();
        subscription.Disposable = SubscribeCore(watcher, subscription);
        return subscription;
    }

    /// <param name="cancel">Ends the subscription.</param>
    protected abstract IDisposable SubscribeCore(IObserver<T> watcher, IDisposable cancel);
}

/// <summary>One subscription to an <see cref="OperatorObservable{T}"/>: forwards a source to its observer until disposed.</summary>
public abstract class OperatorObserver<TSource, TResult>(IObserver<TResult> watcher, IDisposable cancel) : IObserver<TSource>, IDisposable
{
    static readonly IObserver<TResult> nobody = Observer.Create<TResult>(static _ => { }, static _ => { }, static () => { });

    protected IObserver<TResult> Watcher { get; private set; } = watcher;

    public virtual void Dispose()
    {
        Watcher = nobody;
        cancel.Dispose();
    }

    public abstract void OnNext(TSource value);

    public abstract void OnError(Exception error);

    public abstract void OnCompleted();

    /// <summary>Detaches and returns the observer, for its final notification.</summary>
    protected IObserver<TResult> TakeWatcher()
    {
        var last = Watcher;
        Watcher = nobody;
        return last;
    }
}
