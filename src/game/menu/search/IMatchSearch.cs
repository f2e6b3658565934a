namespace Game.Menu;

/// <summary>What others need of the search for a match.</summary>
public interface IMatchSearch
{
    bool IsRunning { get; }

    /// <summary>Leaves the queue, runs the callback to its end, and searches on if a search was running.</summary>
    Task PauseSearchForCallback(Func<Task> callback);
}
