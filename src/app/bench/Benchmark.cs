namespace App.Bench;

/// <summary>
/// Some figures that belong together. `./bench` runs every class derived from this one, `./bench NAME` those whose
/// class name contains the word.
/// </summary>
public abstract class Benchmark
{
    public abstract void Measure(BenchReport report);
}
