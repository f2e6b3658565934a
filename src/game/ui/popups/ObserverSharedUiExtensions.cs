using System.Reactive;
using System.Reactive.Linq;
using Game.Backend;
using Game.Shell;

namespace Game.Ui;

public static class ObserverSharedUiExtensions
{
    /// <summary>Shows that the game is busy until the first value, the error or the end.</summary>
    public static IObservable<T> AsProcessView<T>(this IObservable<T> source, SceneType sceneType, Action<SceneObject>? view = null,
        bool isFindGame = false, bool withTimer = false) => new ShowProcessObservable<T>(source, sceneType, view, isFindGame, withTimer);

    /// <summary>
    /// Shows a popup for one type of error and passes the error on. It does not retry: the handler gets the button's text and decides.
    /// </summary>
    public static IObservable<T> OnErrorRetryWithPopup<T, TException>(this IObservable<T> source, SceneType sceneType,
        Action<PopupBehaviour, TException>? initPopup, Action<string>? buttonHandler) where TException : Exception =>
        source.Do(static _ => { }, error =>
        {
            if (error is not TException expected || SharedUiPresenterBehaviour.CreatePopup(sceneType) is not { } popup) return;
            initPopup?.Invoke(popup, expected);
            popup.Open()
                .Subscribe(text => buttonHandler?.Invoke(text), static failure => Serilog.Log.Error(Logger.Events.Exception, failure))
                .AddToPopup(popup);
        });

    /// <summary>The same for every error.</summary>
    public static IObservable<Unit> OnErrorRetryWithPopup(this IObservable<Unit> source, SceneType sceneType,
        Action<PopupBehaviour, Exception>? initPopup, Action<string>? buttonHandler) =>
        source.OnErrorRetryWithPopup<Unit, Exception>(sceneType, initPopup, buttonHandler);
}
