namespace Game.Battle.Net;

/// <summary>
/// The fixed-step clock of a match: turns irregular frames into 30 logic steps a second. After a stall it catches up every missed
/// step, so the number of steps always matches the real time that has passed.
/// </summary>
public sealed class LogicTimer(Action action)
{
    public const float FramesPerSecond = 30;
    public const float FixedDelta = 1 / FramesPerSecond;
    public const int FixedDeltaInMilliseconds = 33;

    double accumulator;
    double lastTime;
    bool isReady;

    /// <summary>Begins a fresh measurement.</summary>
    public void Start()
    {
        accumulator = 0;
        lastTime = Clock.RealSeconds;
        isReady = true;
    }

    /// <summary>Runs the steps that are due. The owner calls it once a frame.</summary>
    public void Update()
    {
        if (!isReady) return;
        var now = Clock.RealSeconds;
        accumulator += now - lastTime;
        lastTime = now;
        while (accumulator >= FixedDelta)
        {
            action();
            accumulator -= FixedDelta;
        }
    }

    public void Stop() => isReady = false;
}
