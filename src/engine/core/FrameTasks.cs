using System.Collections.Concurrent;

namespace GameEngine;

/// <summary>Resumes tasks on the game thread, in their phase of the frame.</summary>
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

    internal static Task Until(Func<bool> due, CancellationToken cancel) => waits.Add(0, due, cancel, Clock.Frame);

    internal static Task Until(double seconds, CancellationToken cancel) => waits.Add(seconds, null, cancel, Clock.Frame);

    internal static Task Late(CancellationToken cancel) => afterLateUpdate.Add(0, null, cancel, -1);

    /// <summary>Logs the error of a task that was simply dropped. The garbage collector finds it, on a thread of its own.</summary>
    internal static void LogUnobserved(object? sender, UnobservedTaskExceptionEventArgs found) =>
        Context.Post(static error => EngineConsole.Error("A task that nobody waits for failed", (Exception?)error), found.Exception);

    static void RunPosted()
    {
        while (posted.TryDequeue(out var next)) EngineConsole.Guard(static next => next.run(next.state), next, "A task");
    }

    sealed class WaitList
    {
        readonly record struct Waiter(
            double Seconds, Func<bool>? Due, TaskCompletionSource Source, long Since, CancellationTokenRegistration Cancelling);

        List<Waiter> waiting = [];
        List<Waiter> resuming = [];

        public Task Add(double seconds, Func<bool>? due, CancellationToken cancel, long since)
        {
            if (cancel.IsCancellationRequested) return Task.FromCanceled(cancel);
            var source = new TaskCompletionSource();
            var cancelling = cancel.UnsafeRegister(static (source, cancel) => ((TaskCompletionSource)source!).TrySetCanceled(cancel),
                source);
            waiting.Add(new(seconds, due, source, since, cancelling));
            return source.Task;
        }

        public void Resume()
        {
            (waiting, resuming) = (resuming, waiting);
            foreach (var waiter in resuming)
            {
                if (waiter.Source.Task.IsCompleted) continue;
                // A wait that began in this frame ends in a later one, however short it is.
                if (Clock.Frame == waiter.Since || !IsDue(waiter)) waiting.Add(waiter);
                else
                {
                    // Repeated waits on one token would otherwise each leave a registration in it.
                    waiter.Cancelling.Dispose();
                    waiter.Source.TrySetResult();
                }
            }
            resuming.Clear();
        }

        static bool IsDue(Waiter waiter)
        {
            if (Clock.Seconds < waiter.Seconds) return false;
            if (waiter.Due == null) return true;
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
