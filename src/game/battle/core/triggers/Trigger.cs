using System.Reactive.Subjects;

namespace Game.Battle.Core;

/// <summary>Publishes one type of event. Some triggers are stepped and detect the event themselves.</summary>
public interface ITrigger
{
    /// <summary>When true, <see cref="Step"/> is not called.</summary>
    bool Off { get; }

    void Step(Engine engine);

    /// <summary>Releases resources after the end of the match.</summary>
    void Stop();
}

public abstract class Trigger<T> : ITrigger
{
    /// <summary>Subscribers are called synchronously; their exceptions reach the publisher.</summary>
    public IObservable<T> Listener => Subject;

    protected Subject<T> Subject { get; } = new();

    public virtual bool Off { get; set; }

    public abstract void Step(Engine engine);

    public virtual void Stop() { }
}

/// <summary>A trigger that is never stepped and only publishes what a rule passes to it.</summary>
public abstract class DirectTrigger<T> : Trigger<T>
{
    public sealed override bool Off { get => true; set { } }

    public sealed override void Step(Engine engine) { }

    public void Next(T arg) => Subject.OnNext(arg);
}
