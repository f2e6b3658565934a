using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The readout of frames per second and network latency.</summary>
public sealed class DebugLayout : ViewBehaviour
{
    public const float FpsMeasurePeriod = 0.5f;

    int fpsAccumulator;
    double fpsNextPeriod;

    public required SimpleText ConnectionText { get; init; }
    public required Image ConnectionIconImage { get; init; }
    public required SimpleText FpsText { get; init; }

    public void UpdateConnectionState(int latency, bool isWarning)
    {
        if (ConnectionText.Set(latency)) ConnectionText.Color = ConnectionIconImage.Color = isWarning ? Style.Red : Style.Text;
    }

    // No frame is counted while the readout is hidden, so those periods must not be caught up on.
    protected override void Enabled()
    {
        fpsAccumulator = 0;
        fpsNextPeriod = Clock.RealSeconds + FpsMeasurePeriod;
    }

    protected override void Update()
    {
        fpsAccumulator++;
        if (Clock.RealSeconds <= fpsNextPeriod) return;
        FpsText.Set((int)(fpsAccumulator / FpsMeasurePeriod));
        fpsAccumulator = 0;
        fpsNextPeriod += FpsMeasurePeriod;
    }
}
