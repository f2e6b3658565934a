/*
 * Ties the busy overlay to one subscription: SubscribeCore shows it, then subscribes an Observer
 * to the source. Hiding is wrapped in a disposable that both End and the returned composite
 * dispose, so it happens once whether the source ends or the subscriber leaves early. Each show is
 * thus matched by one hide with the same withTimer.
 */
using Game.Menu;
using Game.Shell;

namespace Game.Ui;

/// <summary>Shows the busy overlay until the source emits its first value, fails or completes. Later values are ignored.</summary>
public sealed class ShowProcessObservable<T>(IObservable<T> source, SceneType sceneType,
    Action<SceneObject>? processViewAction, bool isFindGame, bool withTimer)
    : OperatorObservable<T>
{
    protected override IDisposable SubscribeCore(IObserver<T> watcher, IDisposable cancel)
    {
        var observer = new Observer(watcher, cancel, Hide);
        // Shown before subscribing, since a source that answers synchronously would otherwise hide
        // the overlay before it appeared.
        var overlay = isFindGame ? FindGameMonitorBehaviour.ShowProcess() : SharedUiPresenterBehaviour.ShowProcess(sceneType, withTimer);
        if (overlay != null) processViewAction?.Invoke(overlay);
        return new System.Reactive.Disposables.CompositeDisposable(source.Subscribe(observer), observer.Overlay);
    }

    void Hide()
    {
        if (isFindGame) FindGameMonitorBehaviour.HideProcess();
        else SharedUiPresenterBehaviour.HideProcess(sceneType, withTimer);
    }

    sealed class Observer(IObserver<T> watcher, IDisposable cancel, Action hide) : OperatorObserver<T, T>(watcher, cancel)
    {
        /// <summary>Disposed once, however the subscription ends.</summary>
        public IDisposable Overlay { get; } = System.Reactive.Disposables.Disposable.Create(hide);

        public override void OnNext(T value)
        {
            var last = TakeWatcher();
            // The value is delivered while the overlay is still up; even if the watcher throws,
            // End hides it and completes the stream.
            try { last.OnNext(value); }
            finally { End(last.OnCompleted); }
        }

        public override void OnError(Exception error)
        {
            var last = TakeWatcher();
            End(() => last.OnError(error));
        }

        public override void OnCompleted() => End(TakeWatcher().OnCompleted);

        void End(Action lastWord)
        {
            // Hidden first, so a completion or error handler that opens something new no longer
            // finds this request pending.
            Overlay.Dispose();
            try { lastWord(); }
            finally { Dispose(); }
        }
    }
}
