namespace GameEngine;

/// <summary>Callbacks scheduled in game time. A timer has no owner: it runs until its handle is disposed.</summary>
public static class Timers
{
    static readonly List<Timer> running = [];

    internal static int RunningCount => running.Count;

    /// <summary>Once, after the span, never in the same call.</summary>
    public static IDisposable After(TimeSpan span, Action run) => Add(span, null, run);

    /// <summary>First one period from now, then again and again. Long frames do not slow the average rate.</summary>
    public static IDisposable Every(TimeSpan period, Action run) => Add(period, period, run);

    static Timer Add(TimeSpan first, TimeSpan? period, Action run)
    {
        var timer = new Timer(Clock.Seconds + first.TotalSeconds, period?.TotalSeconds, run);
        running.Add(timer);
        return timer;
    }

    internal static void RunAll()
    {
        var count = running.Count; // what a callback adds begins in the next frame
        for (var i = 0; i < count; i++) running[i].RunDue();
        running.RemoveAll(static t => t.IsOver);
    }

    internal static void Clear() => running.Clear();

    sealed class Timer(double due, double? period, Action run) : IDisposable
    {
        // Many periods may end within one long frame, but a period of zero ends once a frame.
        const int MostRunsAFrame = 1000;

        public bool IsOver { get; private set; }

        public void RunDue()
        {
            for (var runs = 0; !IsOver && due <= Clock.Seconds + 1e-6 && runs < MostRunsAFrame; runs++)
            {
                if (period is { } step) due += step;
                else IsOver = true;
                EngineConsole.Guard(run, "A timer");
                if (period <= 0) break;
            }
        }

        public void Dispose() => IsOver = true;
    }
}
