using Game.Battle.Core;

namespace Workbench.Bench.Balance;

/// <summary>
/// How long each daily task takes. The scripted player does not know the tasks, so a person who aims at one is faster. It is only
/// sent to the arena for a top place, and given nothing but the right class of gun for a task about one.
/// </summary>
sealed class TaskBalanceBench : Benchmark
{
    const int MatchesPerSeries = 10, MinutesPerDay = 30;

    /// <summary>About the rating in the middle of a first season.</summary>
    const int Rating = 1000;

    /// <summary>Words in the statistics of knife, grenade and mine, which the scripted player hardly uses.</summary>
    static readonly string[] unusedArms = ["Melee", "Kinfe", "Throwable", "Trap"];

    public override bool MeasuresSpeed => false;

    public override void Measure(BenchReport report)
    {
        var tasks = SampleMatches.Definitions.TaskPools.SelectMany(pool => pool).ToList();
        var arena = FairMatch.Series(MatchMode.Arena, SamplePlayer.Armed(Rating), Rating, 4 * MatchesPerSeries);
        var byClass = tasks.Select(task => task.Gun).OfType<string>().Distinct().Index().ToDictionary(type => type.Item,
            type => FairMatch.Series(MatchMode.Classic, Carrying(type.Item), 1 + type.Index * MatchesPerSeries, MatchesPerSeries));
        foreach (var task in tasks.Where(task => !unusedArms.Any(task.Type.Contains)))
        {
            var matches = task.Gun != null ? byClass[task.Gun]
                : task.Type.StartsWith("finish") ? arena
                : [.. byClass.Values.SelectMany(series => series)];
            var done = matches.Sum(match => match.Result.Statistics!.Find(statistic => statistic.Key == task.Type)!.Value);
            var minutes = matches.Sum(match => match.Round.TotalMinutes) * task.Target / done;
            report.Value($"minutes for {task.Target} {task.Type}", minutes, "0", max: MinutesPerDay);
        }
    }

    static Game.Meta.Player Carrying(string gunType)
    {
        var player = SamplePlayer.Armed(Rating);
        var gun = SampleMatches.Definitions.Settings.Items.First(item => item.Type == gunType && item.Level == 3);
        player.Cards = [new() { ItemId = gun.Id }];
        player.Settings!.SlotsIds = [gun.Id, null, null, null];
        return player;
    }
}
