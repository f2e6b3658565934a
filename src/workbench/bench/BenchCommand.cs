/*
 * Finds the benchmarks by reflection, so a new concrete class derived from Benchmark needs a
 * parameterless constructor but no registration, and runs them in name order into one report.
 */
namespace Workbench.Bench;

static class BenchCommand
{
    public static int Run(string? word)
    {
        // A word also brings in the long runs: "navig" picks NavigationBench whatever its
        // MeasuresSpeed says.
        var benchmarks = typeof(Benchmark).Assembly.GetTypes()
            .Where(t => t.IsSubclassOf(typeof(Benchmark)) && !t.IsAbstract)
            .OrderBy(t => t.Name)
            .Select(t => (Benchmark)Activator.CreateInstance(t)!)
            .Where(b => word == null ? b.MeasuresSpeed : b.GetType().Name.Contains(word, StringComparison.OrdinalIgnoreCase))
            .ToList();
        if (benchmarks.Count == 0)
        {
            Console.Error.WriteLine(word == null ? "There is nothing to measure." : $"There is no benchmark named \"{word}\".");
            return 2;
        }
        var report = new BenchReport(Console.Out);
        report.Title();
        foreach (var benchmark in benchmarks)
        {
            Benchmark.ResetEngine(); // what the last one left behind is no part of this one's figures
            benchmark.Measure(report);
        }
        // A missed aim is only printed and does not change the exit code.
        return 0;
    }
}
