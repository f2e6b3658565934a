using System.Reactive.Subjects;

namespace Game.Battle.Core;

/// <summary>Tells of one kind of event. Some are stepped and decide by themselves when it happens.</summary>
public interface ITrigger
{
    /// <summary>True keeps the step away from it.</summary>
    bool Off { get; }

    void Step(Engine engine);

    /// <summary>Lets go of what it holds, once the match has ended.</summary>
    void Stop();
}

public abstract class Trigger<T> : ITrigger
{
    /// <summary>Subscribers run before publishing returns, and what they throw reaches the publisher.</summary>
    public IObservable<T> Listener => Subject;

    protected Subject<T> Subject { get; } = new();

    public virtual bool Off { get; set; }

    public abstract void Step(Engine engine);

    public virtual void Stop() { }
}

/// <summary>A trigger that is never stepped: it only passes on what a rule tells it.</summary>
public abstract class DirectTrigger<T> : Trigger<T>
{
    public sealed override bool Off { get => true; set { } }

    public sealed override void Step(Engine engine) { }

    public void Next(T arg) => Subject.OnNext(arg);
}
