/*
 * Plays series of classic matches with the scripted player, one series for each strength of bots,
 * and reports how they went for him. Strength 0 is met by a new player, each higher one by a
 * player armed for the rating at which it begins. Report turns each series into medians, averages
 * and shares.
 */
using Game.Battle.Core;
using Workbench.Match;

namespace Workbench.Bench.Balance;

/// <summary>
/// How an average person fares in classic matches against each strength of bots, with the scripted player standing in: how soon
/// there is a fight, how full the screen is, and how the matches end.
/// </summary>
sealed class PersonBalanceBench : Benchmark
{
    const int Beginners = 24, FirstMatches = 3, LaterMatches = 192, RareMatches = 24;
    const double OpeningSeconds = 90, SpanSeconds = 20;

    public override bool MeasuresSpeed => false;

    public override void Measure(BenchReport report)
    {
        var first = FairMatch.Series(MatchMode.Classic, SampleMatches.NewPlayer(), 1, Beginners * FirstMatches);
        // The 72 matches are cut in order into 24 groups of three, one for each beginner: seeds 1
        // to 3 are the first. A group counts once, however many of its matches were won.
        var winners = first.Chunk(FirstMatches).Count(matches => matches.Any(match => match.Result.Place == 1));
        report.Value("person: beginners who win one of three matches", winners / (double)Beginners, "P0", min: 0.6);
        Report(report, "strength 0", first, isCommon: true);

        var strengths = SampleMatches.Definitions.Bots.Strengths;
        for (var strength = 1; strength < strengths.Length; strength++)
        {
            var player = SamplePlayer.Armed(strengths[strength].FromRating);
            // A fair player does not get as far as the two strongest in a first season.
            var isCommon = strength < strengths.Length - 2;
            // With six strengths, 1 to 3 would get 192 matches each, and 4 and 5 only 24.
            var matches = FairMatch.Series(MatchMode.Classic, player, 100 * strength, isCommon ? LaterMatches : RareMatches);
            Report(report, $"strength {strength}", matches, isCommon);
        }
    }

    /// <param name="isCommon">Whether a fair player meets these bots, so that the aims for a good match hold.</param>
    static void Report(BenchReport report, string bots, List<FairMatch> matches, bool isCommon)
    {
        // Drops the limits for bots that a fair player does not meet; the figure itself is still
        // reported.
        void Value(string what, double value, string format, double? min = null, double? max = null) =>
            report.Value($"person, {bots}: {what}", value, format, isCommon ? min : null, isCommon ? max : null);

        var watches = matches.ConvertAll(match => match.Watch);
        var deaths = matches.FindAll(match => match.Watch.Death != null);
        var wins = matches.Count(match => match.Result.Place == 1) / (double)matches.Count;
        // Goes past the helper because its limit is the reverse: only the uncommon bots have one.
        report.Value($"person, {bots}: wins", wins, "P0", max: isCommon ? null : 0.2);
        Value("kills", matches.Average(match => match.Result.PlayerKillsCount), "0.0");
        // A match without a fight counts as infinitely late instead of being left out, which would
        // make the median look too early.
        Value("first fight with a player", Median(watches.Select(watch => watch.FirstFight ?? double.PositiveInfinity)), "0 's'", 30, 60);
        Value("a player on the screen, first 90 s", watches.Average(watch => watch.WithPlayer(OpeningSeconds)), "P0", min: 0.15);
        Value("a player on the screen", watches.Average(watch => watch.WithPlayer()), "P0", min: 0.2);
        Value("anything to do on the screen, first 90 s", watches.Average(watch => watch.WithAnything(OpeningSeconds)), "P0");
        Value("anything to do on the screen", watches.Average(watch => watch.WithAnything()), "P0");
        Value("gunfire that hit from beyond the screen", watches.Average(watch => watch.DamageFromBeyond), "P0", max: 0.15);
        Value("lives (median)", Median(matches.Select(match => match.Seconds)), "0 's'", min: 120);
        // Trying a span from each death is enough, since the fullest span can be moved to start at
        // one. Deaths at 10, 25, 29 and 50 s give 3, 2, 1 and 1, so the worst holds 75%.
        var worst = deaths.Select(one => CountFrom(one.Seconds)).DefaultIfEmpty().Max();
        Value("deaths within the worst 20 s", worst / (double)deaths.Count, "P0", max: 1 / 3.0);
        Value("deaths before holding a gun", deaths.Count(match => !match.Watch.HasHeldGun), "0", max: 0);
        report.Note($"person, {bots}: ends", string.Join(", ", watches
            .CountBy(watch => watch.Death switch
            {
                null => "survived",
                BotMatch.ByZone or BotMatch.ByZombies => watch.Death,
                _ => "players",
            })
            .Select(end => $"{end.Key} {end.Value}")));

        int CountFrom(double start) => deaths.Count(match => match.Seconds >= start && match.Seconds < start + SpanSeconds);
    }

    /// <summary>
    /// Takes the upper of two middle values: of four, the third smallest. An empty sequence throws.
    /// </summary>
    static double Median(IEnumerable<double> values) => values.Order().ElementAt(values.Count() / 2);
}
