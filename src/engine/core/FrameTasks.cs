using System.Collections.Concurrent;

namespace GameEngine;

/// <summary>Lets tasks go on inside the frame: on the game's thread, at their station.</summary>
static class FrameTasks
{
    internal static readonly SynchronizationContext Context = new FrameContext();

    static readonly ConcurrentQueue<(SendOrPostCallback run, object? state)> posted = new();
    static readonly WaitList waits = new();
    static readonly WaitList afterLateUpdate = new();

    internal static void Resume()
    {
        RunPosted();
        waits.Resume();
        RunPosted();
    }

    internal static void ResumeAfterLateUpdate()
    {
        afterLateUpdate.Resume();
        RunPosted();
    }

    internal static void Clear()
    {
        posted.Clear();
        waits.Clear();
        afterLateUpdate.Clear();
    }

    internal static Task Until(Func<bool> due, CancellationToken cancel) => waits.Add(due, cancel, Clock.Frame);

    internal static Task Late(CancellationToken cancel) => afterLateUpdate.Add(static () => true, cancel, -1);

    static void RunPosted()
    {
        while (posted.TryDequeue(out var next)) Run(next.run, next.state);
    }

    static void Run(SendOrPostCallback run, object? state) => EngineConsole.Guard(() => run(state), "A task");

    sealed class WaitList
    {
        readonly record struct Waiter(Func<bool> Due, TaskCompletionSource Source, long Since);

        List<Waiter> waiting = [];
        List<Waiter> resuming = [];

        public Task Add(Func<bool> due, CancellationToken cancel, long since)
        {
            if (cancel.IsCancellationRequested) return Task.FromCanceled(cancel);
            var source = new TaskCompletionSource();
            waiting.Add(new(due, source, since));
            if (cancel.CanBeCanceled) cancel.Register(() => source.TrySetCanceled(cancel));
            return source.Task;
        }

        public void Resume()
        {
            (waiting, resuming) = (resuming, waiting);
            foreach (var waiter in resuming)
            {
                if (waiter.Source.Task.IsCompleted) continue;
                // Whoever began to wait in this frame gets his turn in a later one, however short he waits.
                if (Clock.Frame == waiter.Since || !IsDue(waiter)) waiting.Add(waiter);
                else waiter.Source.TrySetResult();
            }
            resuming.Clear();
        }

        static bool IsDue(Waiter waiter)
        {
            try { return waiter.Due(); }
            catch (Exception e)
            {
                waiter.Source.TrySetException(e);
                return false;
            }
        }

        public void Clear()
        {
            waiting.Clear();
            resuming.Clear();
        }
    }

    sealed class FrameContext : SynchronizationContext
    {
        public override void Post(SendOrPostCallback d, object? state) => posted.Enqueue((d, state));

        public override void Send(SendOrPostCallback d, object? state)
        {
            if (Current == this) d(state);
            else throw new InvalidOperationException("Other threads hand their results over and never wait for the frame.");
        }

        public override SynchronizationContext CreateCopy() => this;
    }
}
