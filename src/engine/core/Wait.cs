namespace GameEngine;

/// <summary>
/// Delays that resume inside the frame loop, never in the frame in which they began (except <see cref="AfterLateUpdate"/>).
/// Awaiting a cancelled one throws <see cref="OperationCanceledException"/>, which <see cref="TaskExtensions.Forget"/> ignores.
/// </summary>
public static class Wait
{
    public static Task Seconds(double seconds, CancellationToken cancel = default) =>
        FrameTasks.Until(Clock.Seconds + seconds - 1e-6, cancel);

    public static Task Ms(double milliseconds, CancellationToken cancel = default) => Seconds(milliseconds / 1000, cancel);

    public static Task NextFrame(CancellationToken cancel = default) => Seconds(0, cancel);

    public static Task Frames(int count, CancellationToken cancel = default)
    {
        var end = Clock.Frame + count;
        return FrameTasks.Until(() => Clock.Frame >= end, cancel);
    }

    /// <summary>Goes on once all late updates of this frame, or of the next if they are over, have run.</summary>
    public static Task AfterLateUpdate(CancellationToken cancel = default) => FrameTasks.Late(cancel);

    /// <summary>Tests once a frame. True when the condition came to hold, false when the time ran out first.</summary>
    public static async Task<bool> Until(Func<bool> condition, double limitSeconds = double.PositiveInfinity,
        CancellationToken cancel = default)
    {
        if (condition()) return true;
        var end = Clock.RealSeconds + limitSeconds;
        var met = false;
        await FrameTasks.Until(() => (met = condition()) || Clock.RealSeconds >= end, cancel);
        return met;
    }
}
