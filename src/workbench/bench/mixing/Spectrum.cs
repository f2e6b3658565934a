using GameEngine;

namespace Workbench.Bench.Mixing;

/// <summary>Compares how sounds begin, whatever their loudness.</summary>
static class Spectrum
{
    const double Seconds = 0.3, Lowest = 100;
    const int BandsPerOctave = 3, Bands = 21;

    /// <summary>What is this much softer than the whole sound is not heard in it.</summary>
    const double Floor = 1e-4;

    /// <summary>The levels of third octaves from 100 Hz to 10 kHz, in decibels below the whole.</summary>
    public static double[] Of(float[] samples)
    {
        var start = samples.AsSpan(0, Math.Min(samples.Length, (int)(Seconds * Synthesiser.Rate)));
        var energies = new double[Bands];
        for (var bin = 1; ; bin++)
        {
            var frequency = bin / Seconds;
            var band = (int)Math.Round(BandsPerOctave * Math.Log2(frequency / Lowest));
            if (band >= Bands) break;
            if (band >= 0) energies[band] += EnergyAt(frequency, start);
        }
        var whole = energies.Sum();
        return [.. energies.Select(energy => LoudnessMeter.Decibels(energy / whole + Floor))];
    }

    public static double Difference(double[] one, double[] other) =>
        Math.Sqrt(one.Zip(other, (a, b) => (a - b) * (a - b)).Average());

    /// <summary>Goertzel's algorithm: one line of a Fourier transform.</summary>
    static double EnergyAt(double frequency, ReadOnlySpan<float> samples)
    {
        var turn = 2 * Math.Cos(Math.Tau * frequency / Synthesiser.Rate);
        var (last, before) = (0.0, 0.0);
        foreach (var sample in samples) (last, before) = (sample + turn * last - before, last);
        return last * last + before * before - turn * last * before;
    }
}
