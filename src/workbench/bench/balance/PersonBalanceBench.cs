using Game.Battle.Core;

namespace Workbench.Bench.Balance;

/// <summary>How an average person fares in classic matches, with the scripted player standing in: as a beginner and at the top.</summary>
sealed class PersonBalanceBench : Benchmark
{
    const int Beginners = 16, FirstMatches = 3, HardMatches = 10;

    public override bool MeasuresSpeed => false;

    public override void Measure(BenchReport report)
    {
        var first = Enumerable.Range(1, Beginners * FirstMatches).Select(seed => Play(seed, strength: null)).ToList();
        var winners = first.Chunk(FirstMatches).Count(matches => matches.Any(match => match.Result.Place == 1));
        report.Value("person: beginners who win one of three matches", winners / (double)Beginners, "P0", min: 0.6);
        Report(report, "first matches", first, mostWins: null);

        var strongest = SampleMatches.Definitions.Bots.Strengths.Length - 1;
        Report(report, "strongest bots", [.. Enumerable.Range(101, HardMatches).Select(seed => Play(seed, strongest))], mostWins: 0.2);
    }

    static void Report(BenchReport report, string what, List<FairMatch> matches, double? mostWins)
    {
        report.Value($"person, {what}: wins", matches.Count(match => match.Result.Place == 1) / (double)matches.Count, "P0", max: mostWins);
        report.Value($"person, {what}: kills", matches.Average(match => match.Result.PlayerKillsCount), "0.0");
        report.Value($"person, {what}: survives", matches.Average(match => match.Seconds), "0 's'");
        report.Note($"person, {what}: places", string.Join(" ", matches.Select(match => match.Result.Place)));
    }

    /// <param name="strength">The bots' strength; null for the one that the backend gives a new player.</param>
    static FairMatch Play(int seed, int? strength) =>
        FairMatch.Play(SampleMatches.Generate(MatchMode.Classic, new() { BotStrength = strength }, seed), seed);
}
