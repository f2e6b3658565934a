namespace GameEngine;

public static class TaskExtensions
{
    /// <summary>Lets a task run unawaited. An exception is logged; a cancellation is ignored.</summary>
    public static async void Forget(this Task task)
    {
        try { await task; }
        catch (OperationCanceledException) { }
        catch (Exception e) { EngineConsole.Error("A task that nobody waits for failed", e); }
    }

    /// <summary>
    /// Awaits a task for as long as a component lives. The task itself runs on, so a reply still reaches the model, but the
    /// view code after the await is cancelled.
    /// </summary>
    public static async Task EndWith(this Task task, Component owner)
    {
        await task.WaitAsync(owner.DestroyToken);
        if (owner.IsGone) throw new OperationCanceledException();
    }

    /// <inheritdoc cref="EndWith(Task, Component)"/>
    public static async Task<T> EndWith<T>(this Task<T> task, Component owner)
    {
        await ((Task)task).EndWith(owner);
        return await task;
    }
}
