/*
 * Connects actions to the code that executes them: Engine finds a reducer by ActionType and calls
 * the untyped Reduce, which Reducer<T> forwards to the typed one.
 */
namespace Game.Battle.Core;

public interface IReducer
{
    /// <summary>
    /// Must differ between the reducers of an Engine, whose dictionary throws on a duplicate key.
    /// </summary>
    Type ActionType { get; }

    void Reduce(Engine engine, Action action);
}

/// <summary>Executes one type of action.</summary>
public abstract class Reducer<T> : IReducer where T : Action
{
    public Type ActionType => typeof(T);

    public abstract void Reduce(Engine engine, T action);

    /// <summary>
    /// The cast holds because Engine looks reducers up by the exact type of the action.
    /// </summary>
    void IReducer.Reduce(Engine engine, Action action) => Reduce(engine, (T)action);
}
