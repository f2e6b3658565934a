using GameEngine;

namespace Workbench.Bench.Mixing;

/// <summary>Measures the energy of a stereo signal as the ear weighs it, with the K filters of ITU-R BS.1770.</summary>
/// <param name="lowest">Everything below this frequency is removed first, as by a small speaker; 0 removes nothing.</param>
sealed class LoudnessMeter(double lowest = 0)
{
    readonly Biquad[] left = Filters(lowest), right = Filters(lowest);

    public static double Decibels(double energy) => 10 * Math.Log10(energy);

    /// <summary>Returns the mean energy of these samples, which follow the last ones.</summary>
    public double Measure(ReadOnlySpan<float> stereo)
    {
        var energy = 0.0;
        for (var i = 0; i < stereo.Length; i += 2) energy += Square(left, stereo[i]) + Square(right, stereo[i + 1]);
        return energy / (stereo.Length / 2);
    }

    static double Square(Biquad[] filters, double value)
    {
        foreach (var filter in filters) value = filter.Next(value);
        return value * value;
    }

    static Biquad[] Filters(double lowest)
    {
        Biquad[] ear =
        [
            new(1.5308412, -2.6509800, 1.1690791, -1.6636551, 0.7125954), // the head, which favours high tones
            new(1, -2, 1, -1.9891697, 0.9891990), // the ear, which hardly hears the lowest ones
        ];
        return lowest > 0 ? [.. ear, Biquad.HighPass(lowest, 0.54), Biquad.HighPass(lowest, 1.31)] : ear;
    }

    /// <summary>A filter of the second order.</summary>
    sealed class Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        double first, second;

        public static Biquad HighPass(double frequency, double q)
        {
            var angle = Math.Tau * frequency / Synthesiser.Rate;
            var (cos, alpha) = (Math.Cos(angle), Math.Sin(angle) / (2 * q));
            var (gain, scale) = ((1 + cos) / 2, 1 + alpha);
            return new(gain / scale, -2 * gain / scale, gain / scale, -2 * cos / scale, (1 - alpha) / scale);
        }

        public double Next(double value)
        {
            var result = b0 * value + first;
            first = b1 * value - a1 * result + second;
            second = b2 * value - a2 * result;
            return result;
        }
    }
}
