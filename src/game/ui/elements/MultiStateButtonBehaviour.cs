using System.Reactive.Subjects;

namespace Game.Ui;

/// <summary>A button that cycles through states, each shown by its own object.</summary>
public abstract class MultiStateButtonBehaviour<T> : Component
{
    public sealed record StateObject(SceneObject? SceneObject, T State);

    readonly Subject<T> updatedStateSubject = new();
    T currentState = default!;

    /// <summary>In the order in which clicks go through them; after the last comes the first.</summary>
    public required IReadOnlyList<StateObject> StateObjects { get; init; }

    public required Button Button { get; init; }

    /// <summary>Whenever the state is set, the first one included.</summary>
    public IObservable<T> UpdatedState => updatedStateSubject;

    /// <summary>Setting it does not change which object is shown.</summary>
    public T CurrentState
    {
        get => currentState;
        set
        {
            currentState = value;
            updatedStateSubject.OnNext(value);
        }
    }

    public void ChangeState()
    {
        var shown = StateObjects.FindIndex(entry => entry.SceneObject!.Active);
        if (shown < 0) return;
        StateObjects[shown].SceneObject!.Active = false;
        Show(StateObjects[(shown + 1) % StateObjects.Count]);
    }

    protected override void Created()
    {
        if (StateObjects.Count == 0 || StateObjects.Any(entry => !entry.SceneObject.Exists())) return;
        Button.Clicked.Listen(this, _ => ChangeState());
        foreach (var entry in StateObjects) entry.SceneObject!.Active = false;
        Show(StateObjects[0]);
    }

    void Show(StateObject entry)
    {
        entry.SceneObject!.Active = true;
        CurrentState = entry.State;
    }
}
