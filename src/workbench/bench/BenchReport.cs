using System.Diagnostics;

namespace Workbench.Bench;

#pragma warning disable RS0030 // the machine's own time is what is asked here

/// <summary>Measures and prints one line a figure: what was reached, how far the machine itself swayed, what is aimed at.</summary>
public sealed class BenchReport(TextWriter output)
{
    const int Rounds = 9;
    const double RoundSeconds = 0.1;
    const double WarmUpSeconds = 0.4;

    public void Title() => Line("figure", "mean", "99 %", "noise", "heap", "aim");

    /// <summary>
    /// Times a call that takes a fraction of a second. The noise is how far the rounds' means lie apart; the heap is what
    /// one call takes on this thread.
    /// </summary>
    /// <param name="perCall">How many of the named things one call does.</param>
    public void Time(string what, Action call, Aim aim = default, int perCall = 1)
    {
        // The run-time compiles for speed only what has run for a while.
        for (var began = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(began).TotalSeconds < WarmUpSeconds;) call();
        var single = Seconds(call);
        var calls = (int)Math.Clamp(RoundSeconds / Math.Max(single, 1e-9), 1, 1_000_000);

        var means = new double[Rounds];
        for (var round = 0; round < Rounds; round++)
            means[round] = Seconds(() => { for (var i = 0; i < calls; i++) call(); }) / calls / perCall;

        var heap = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < calls; i++) call();
        heap = (GC.GetAllocatedBytesForCurrentThread() - heap) / calls;

        Array.Sort(means);
        var median = means[Rounds / 2];
        Line(what, Span(median), "", Noise(means), heap == 0 ? "0" : $"{heap:N0} B", $"{aim}", aim.IsMissedBy(median, 0, heap));
    }

    /// <summary>Reports steps that were timed one by one, where the slow ones matter as much as the mean.</summary>
    public void Steps(string what, IReadOnlyList<double> seconds, long heapPerStep, Aim aim = default)
    {
        var sorted = seconds.Order().ToArray();
        var tenths = seconds.Chunk(Math.Max(1, seconds.Count / 10)).Select(c => c.Average()).Order().ToArray();
        var (mean, p99) = (sorted.Average(), sorted[(int)(sorted.Length * 0.99)]);
        Line(what, Span(mean), Span(p99), Noise(tenths), $"{heapPerStep:N0} B", $"{aim}", aim.IsMissedBy(mean, p99, heapPerStep));
    }

    /// <summary>Lets so many frames pass and times each of them. Returns the longest, in seconds.</summary>
    public double Frames(string what, int count, Aim aim = default)
    {
        var times = new List<double>(count);
        var heap = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < count; i++) times.Add(Seconds(static () => GameEngine.GameLoop.Step()));
        heap = GC.GetAllocatedBytesForCurrentThread() - heap;
        Steps(what, times, heap / count, aim);
        return times.Max();
    }

    /// <summary>Reports a figure that should lie between two bounds. A bound that is null is not checked.</summary>
    /// <param name="format">A numeric format string for the value and its bounds, such as "P0" or "0 'ms'".</param>
    public void Value(string what, double value, string format, double? min = null, double? max = null)
    {
        var aim = (min?.ToString(format), max?.ToString(format)) switch
        {
            (null, null) => "",
            (null, var upper) => $"at most {upper}",
            (var lower, null) => $"at least {lower}",
            var (lower, upper) => $"{lower} to {upper}",
        };
        Line(what, value.ToString(format), "", "", "", aim, missed: value < min || value > max || double.IsNaN(value));
    }

    /// <summary>Reports a finding that is not a single number.</summary>
    public void Note(string what, string text) => Line(what, text, "", "", "", "");

    public static double Seconds(Action call)
    {
        var began = Stopwatch.GetTimestamp();
        call();
        return Stopwatch.GetElapsedTime(began).TotalSeconds;
    }

    void Line(string what, string mean, string slow, string noise, string heap, string aim, bool missed = false) =>
        output.WriteLine($"{what,-62} {mean,11} {slow,11} {noise,7} {heap,12}  {aim}{(missed ? "  MISSED" : "")}");

    static string Noise(double[] sorted) => $"{(sorted[^1] - sorted[0]) / sorted[sorted.Length / 2] / 2:P0}";

    static string Span(double seconds) => seconds switch
    {
        < 1e-6 => $"{seconds * 1e9:F0} ns",
        < 1e-3 => $"{seconds * 1e6:F2} us",
        < 1 => $"{seconds * 1e3:F2} ms",
        _ => $"{seconds:F2} s",
    };
}
