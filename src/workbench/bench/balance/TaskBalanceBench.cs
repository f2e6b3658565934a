namespace Workbench.Bench.Balance;

/// <summary>
/// How many classic matches each daily task takes, and how many season points a match brings. The scripted player does not know the
/// tasks, so a person who aims at one needs fewer.
/// </summary>
sealed class TaskBalanceBench : Benchmark
{
    const int Matches = 18, MatchesPerDay = 6, Level = 12;

    public override bool MeasuresSpeed => false;

    public override void Measure(BenchReport report)
    {
        // Most players meet the second and the third strength of bots.
        var results = Enumerable.Range(1, Matches).Select(seed => PersonBalanceBench.Play(seed, 1 + seed % 2, Level).Result).ToList();
        report.Value("season points of a day's matches", MatchesPerDay * results.Average(result => result.SeasonPoints), "0");
        foreach (var task in SampleMatches.Definitions.TaskPools.SelectMany(pool => pool))
        {
            var perMatch = results.Average(result => result.Statistics!.Find(statistic => statistic.Key == task.Type)!.Value);
            report.Note($"matches for {task.Target} {task.Type}", perMatch > 0 ? $"{task.Target / perMatch:F1}" : "not done in passing");
        }
    }
}
