namespace GameEngine;

public static class TaskExtensions
{
    /// <summary>Lets a task run on its own. Its error is logged, its cancellation is none.</summary>
    public static async void Forget(this Task task)
    {
        try { await task; }
        catch (OperationCanceledException) { }
        catch (Exception e) { EngineConsole.Error("A task that nobody waits for failed", e); }
    }
}
