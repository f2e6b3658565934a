using System.Reactive.Linq;

namespace Game.Util;

public static class RichResources
{
    /// <summary>Nothing when there is no such resource, or one of another kind.</summary>
    public static IObservable<T?> LoadAsync<T>(string path) where T : class => Observable.Create<T?>(async (watcher, cancel) =>
    {
        await Wait.NextFrame(cancel);
        watcher.OnNext(Assets.Load(path) as T);
    });
}
