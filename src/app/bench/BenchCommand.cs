/*
 * Finds the concrete Benchmark classes of this assembly by reflection, filters them by an optional
 * word and lets each write its figures into one shared report.
 */
namespace App.Bench;

static class BenchCommand
{
    public static int Run(string? word)
    {
        // Each class needs a parameterless constructor, because Activator creates it below;
        // sorting by name keeps the report's order steady.
        var kinds = typeof(Benchmark).Assembly.GetTypes()
            .Where(t => t.IsSubclassOf(typeof(Benchmark)) && !t.IsAbstract)
            .Where(t => word == null || t.Name.Contains(word, StringComparison.OrdinalIgnoreCase))
            .OrderBy(t => t.Name).ToList();
        if (kinds.Count == 0)
        {
            Console.Error.WriteLine(word == null ? "There is nothing to measure." : $"There is no benchmark named \"{word}\".");
            return 2;
        }
        var report = new BenchReport(Console.Out);
        report.Title();
        foreach (var kind in kinds)
        {
            Benchmark.ResetEngine(); // what the last one left behind is no part of this one's figures
            ((Benchmark)Activator.CreateInstance(kind)!).Measure(report);
        }
        return 0;
    }
}
