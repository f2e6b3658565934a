using System.Reactive.Linq;

namespace Game.Ui;

public static class ObserverSharedUiExtensions
{
    /// <summary>Shows that the game is busy until the first value, the error or the end.</summary>
    public static IObservable<T> AsProcessView<T>(this IObservable<T> source, SceneType scene, Action<SceneObject>? view = null,
        bool isFindGame = false, bool withTimer = false) => Observable.Defer(() =>
    {
        if (SharedUiPresenterBehaviour.ShowProcess(scene, withTimer) is { } overlay) view?.Invoke(overlay);
        return source.Take(1).Finally(() => SharedUiPresenterBehaviour.HideProcess(scene));
    });
}
