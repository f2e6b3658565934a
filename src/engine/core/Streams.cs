using System.Reactive.Disposables;

namespace GameEngine;

public static class Streams
{
    /// <summary>
    /// Subscribes so that a handler's error is logged and the subscription stays: behind operators and timers
    /// an error would end it for good.
    /// </summary>
    public static IDisposable Listen<T>(this IObservable<T> stream, Action<T> handler) =>
        stream.Subscribe(
            value => EngineConsole.Guard(handler, value, "A listener"),
            error => EngineConsole.Error("A stream ended with an error", error));

    /// <summary>The same, for as long as the component lives.</summary>
    public static IDisposable Listen<T>(this IObservable<T> stream, Component owner, Action<T> handler) =>
        stream.Listen(handler).EndWith(owner);

    /// <summary>Disposes this together with the component.</summary>
    public static T EndWith<T>(this T subscription, Component owner) where T : IDisposable
    {
        owner.Disposables.Add(subscription);
        return subscription;
    }

    public static T AddTo<T>(this T subscription, CompositeDisposable bag) where T : IDisposable
    {
        bag.Add(subscription);
        return subscription;
    }
}
