/*
 * Passes the source's values on, but answers a TException with a popup whose retry button
 * subscribes to the same source again. Observer listens to both sides: the source's signals arrive
 * in OnNext, OnError and OnCompleted, and the popup's button texts in SupscribeOnPopup. Expected
 * failures therefore do not reach the watcher.
 */
using System.Reactive.Disposables;
using Game.Shell;

namespace Game.Ui;

/// <summary>
/// Offers a retry when the source fails. The popup stays open with a spinner until the next attempt emits or fails. Any other button,
/// or closing it, completes the stream without a value.
/// </summary>
public sealed class RetryPopupObservable<T, TException>(IObservable<T> source, SceneType sceneType, Action<PopupBehaviour>? initPopup,
    Action<PopupBehaviour, TException>? customizePopupForEachException, string retryButton)
        : OperatorObservable<T> where TException : Exception
{
    protected override IDisposable SubscribeCore(IObserver<T> watcher, IDisposable cancel) =>
        new Observer(source, initPopup, customizePopupForEachException, retryButton, watcher, cancel, sceneType).Run();

    sealed class Observer(IObservable<T> source, Action<PopupBehaviour>? initPopup,
        Action<PopupBehaviour, TException>? customize, string retryButton,
        IObserver<T> watcher, IDisposable cancel, SceneType sceneType) : SingletonPopupObserver<T, T>(watcher, cancel, sceneType)
    {
        /// <summary>
        /// Assigning a new subscription disposes the previous one, so one attempt at a time is
        /// live, and disposing this ends whichever is current.
        /// </summary>
        readonly SerialDisposable sourceSubscription = new();

        public override IDisposable Run()
        {
            var popup = base.Run();
            sourceSubscription.Disposable = source.Subscribe(this);
            return new CompositeDisposable(popup, sourceSubscription);
        }

        public override void OnNext(T value)
        {
            ShowEndProcess();
            Watcher.OnNext(value);
            ClosePopupIfNeeded();
        }

        public override void OnError(Exception error)
        {
            ShowEndProcess();
            // With TimeoutException as TException, for example, an IOException skips the popup and
            // ends the stream as an error.
            if (error is not TException expected)
            {
                End(last => last.OnError(error));
                return;
            }
            InitPopupIfNeeded();
            // Runs again for each expected failure, so a second attempt that fails differently can
            // change the texts of the popup already open.
            if (Popup != null) customize?.Invoke(Popup, expected);
        }

        public override void OnCompleted()
        {
            ShowEndProcess();
            End(last => last.OnCompleted());
        }

        protected override IDisposable SupscribeOnPopup(IObservable<string> buttons) => buttons.Subscribe(
            text =>
            {
                if (text == retryButton) Retry();
                else OnCompleted();
            },
            OnError, OnCompleted);

        protected override void CustomizePopup(PopupBehaviour popup)
        {
            base.CustomizePopup(popup);
            initPopup?.Invoke(popup);
        }

        void Retry()
        {
            // Must precede Subscribe: a source may answer synchronously, and its handlers end the
            // process display. In the other order the spinner would start after the answer.
            ShowStartProcess();
            sourceSubscription.Disposable = source.Subscribe(this);
        }
    }
}
