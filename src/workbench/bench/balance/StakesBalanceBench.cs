/*
 * Plays a series of matches for each rating in the duel and in the arena, and compares the average
 * hard currency won with the entry fee. Notes show each rating by itself, while the limits apply
 * to all ratings of a mode together.
 */
using Game.Battle.Core;

namespace Workbench.Bench.Balance;

/// <summary>Whether an average person wins back the entry fee of the arena and of a duel, at the ratings of a first season.</summary>
sealed class StakesBalanceBench : Benchmark
{
    const int MatchesPerRating = 100;

    static readonly int[] ratings = [200, 900, 1800];

    public override bool MeasuresSpeed => false;

    public override void Measure(BenchReport report)
    {
        var common = SampleMatches.Definitions.Common;
        Report(report, MatchMode.Duel, common.DuelRatePass);
        Report(report, MatchMode.Arena, common.ArenaRatePass);
    }

    static void Report(BenchReport report, MatchMode mode, int fee)
    {
        var all = new List<PlayerGameResult>();
        foreach (var rating in ratings)
        {
            // The rating is also the first seed, so the series use 200 to 299, 900 to 999 and 1800
            // to 1899.
            var results = FairMatch.Series(mode, SamplePlayer.Armed(rating), rating, MatchesPerRating).ConvertAll(match => match.Result);
            var (wins, kills) = (results.Count(result => result.Place == 1), results.Sum(result => result.PlayerKillsCount));
            report.Note($"{mode.GetName()} at rating {rating}: wins, kills of {results.Count} matches", $"{wins}, {kills}");
            all.AddRange(results);
        }
        // A result without hard currency counts as 0. An average of 9 against a fee of 10 gives
        // 90%.
        report.Value($"{mode.GetName()}: share of the fees won back", all.Average(result => result.Hard ?? 0) / fee, "P0", 0.8, 1.2);
    }
}
