namespace Workbench.Bench.Mixing;

/// <summary>Those voices of the mix that are measured together.</summary>
/// <param name="lowest">Everything below this frequency is ignored, as on a small speaker; 0 ignores nothing.</param>
sealed class Stem(double lowest = 0)
{
    readonly LoudnessMeter meter = new(lowest);

    public float[] Samples { get; private set; } = [];

    public void Clear(int length)
    {
        if (Samples.Length == length) Array.Clear(Samples);
        else Samples = new float[length];
    }

    public void Add(float[] voice)
    {
        for (var i = 0; i < voice.Length; i++) Samples[i] += voice[i];
    }

    /// <summary>The mean energy since <see cref="Clear"/>.</summary>
    public double Measure() => meter.Measure(Samples);
}
