/*
 * Follows one player who doesn't pay through a season and reports his first day, matches, income
 * and progress. Measure first has the series of matches played, one for beginners and one for each
 * later strength of bots. A FreePlayer then visits the sandboxed backend once a day and draws his
 * outcomes from these series through NextMatch. Each visit leaves a Day, and the reports read
 * these days together with the player's totals.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Meta;
using GameEngine;
using Workbench.Bench.Balance;
using Workbench.Match;

namespace Workbench.Bench.Economy;

/// <summary>
/// What half an hour a day brings in a first season without paying. The backend is the real one. A few real matches are played
/// against each strength of bots, and their results are booked again and again.
/// </summary>
sealed class EconomyBench : Benchmark
{
    /// <summary>
    /// A series is used in a circle by the count of games: after 130 games the next match is the
    /// one at index 10.
    /// </summary>
    const int MatchesPerStrength = 120;

    /// <summary>
    /// The tutorials come off the first visit, which therefore lasts 20 minutes instead of 30.
    /// </summary>
    static readonly TimeSpan visit = TimeSpan.FromMinutes(30), tutorials = TimeSpan.FromMinutes(10);

    public override bool MeasuresSpeed => false;

    public override void Measure(BenchReport report)
    {
        var definitions = SampleMatches.Definitions;
        var bots = definitions.Bots;
        // The series are played before the sandbox exists. The later ones need their ToList: a
        // lazy query would play them again whenever NextMatch looks through it.
        var first = FairMatch.Series(MatchMode.Classic, SampleMatches.NewPlayer(), 1000, bots.BeginnerGames);
        // The weakest bots are for beginners only, and the two strongest are out of reach in a first season.
        var later = bots.Strengths[1..^2]
            .Select(strength => (strength.FromRating, Matches: FairMatch.Series(
                MatchMode.Classic, SamplePlayer.Armed(strength.FromRating), 1100 + strength.FromRating, MatchesPerStrength)))
            .ToList();
        // Takes the last series whose rating he has reached, so the strengths must be in rising
        // order. A rating below 1 counts as 1. Last throws if none fits, so the lowest later
        // strength must start at 1 or less.
        FairMatch NextMatch(Player me) => me.GameCount < first.Count ? first[me.GameCount]
            : later.Last(series => series.FromRating <= Math.Max(1, me.RatingPoints)).Matches[me.GameCount % MatchesPerStrength];

        ResetEngine();
        using var game = new Sandbox();
        var player = new FreePlayer(game, NextMatch);
        var (start, days) = (Clock.UtcNow, new List<Day>());
        while (days.Count < definitions.Seasons.Days)
        {
            // Counted from the start and not from the end of the last visit, so a visit that runs
            // over doesn't shift the days after it.
            Clock.SetUtc(start.AddDays(days.Count));
            player.Visit(days.Count == 0 ? visit - tutorials : visit);
            days.Add(new(player.Me, player.Upgrades, player.ChestsOpened, player.Season.FreePass.Levels[^1].IsDone));
        }
        ReportFirstDay(report, days[0]);
        ReportMatches(report, player);
        ReportIncome(report, player, days.Count);
        ReportProgress(report, days);
    }

    static void ReportFirstDay(BenchReport report, Day day)
    {
        report.Value("first half hour: matches", day.Me.GameCount, "0", min: 3);
        report.Value("first half hour: level", day.Me.Level, "0");
        report.Value("first half hour: chests opened", day.ChestsOpened, "0", min: 1);
        report.Value("first half hour: chests unlocking", day.Me.Boxes!.Count(chest => chest.UnlockTimeLeft > 0), "0", min: 1);
        // Single throws unless exactly one card's id begins with these digits.
        report.Value("first half hour: the rifle's level", day.Me.Cards!.Single(card => card.ItemId.StartsWith("1012")).Level, "0", min: 2);
    }

    /// <summary>
    /// Averages over the whole season, the beginner's matches included. The key "matches" must be
    /// the name under which FreePlayer.Visit books them, and there must be at least one match.
    /// </summary>
    static void ReportMatches(BenchReport report, FreePlayer player)
    {
        var matches = player.Matches;
        report.Value("a match: survives", matches.Average(match => match.Seconds), "0 's'");
        report.Value("a match: soft", player.Income["matches"].Soft / (double)matches.Count, "0.0", 20, 35);
        report.Value("a match: wins", matches.Count(match => match.Result.Place == 1) / (double)matches.Count, "P0", 0.03, 0.3);
        report.Value("a match: top three", matches.Count(match => match.Result.Place <= 3) / (double)matches.Count, "P0");
        report.Value("a match: points for the pass", matches.Average(match => match.Result.SeasonPoints), "0");
    }

    /// <summary>
    /// The days come as a double so that the divisions keep their fractions.
    /// </summary>
    static void ReportIncome(BenchReport report, FreePlayer player, double days)
    {
        report.Value("a day: matches", player.Matches.Count / days, "0.0");
        report.Value("a day: soft", player.Income.Values.Sum(income => income.Soft) / days, "0");
        report.Value("a day: hard", player.Income.Values.Sum(income => income.Hard) / days, "0.0", 5, 10);
        foreach (var (source, (soft, hard)) in player.Income)
            report.Note($"a day: soft, hard from {source}", $"{soft / days:0}, {hard / days:0.0}");
        report.Value("a day: chests opened", player.ChestsOpened / days, "0.0", min: 1);
        report.Value("a day: tasks done in passing", player.TasksDone / days, "0.0", min: 2);
        report.Value("the season: matches without enough food", player.TimesHungry, "0", max: 0);
    }

    static void ReportProgress(BenchReport report, List<Day> days)
    {
        var me = days[^1].Me;
        // Counts the days that ended without it: done on the third day gives 1 + 2 = 3. If it is
        // never done, the result is one more than the season has days and so misses the upper
        // bound.
        report.Value("the season: day on which the free track ends", 1 + days.Count(day => !day.IsTrackDone), "0", 21, days.Count);
        // Each week shows its last day; a shorter rest at the end counts as a week too.
        report.Note("the season: level after each week", string.Join(" ", days.Chunk(7).Select(week => week[^1].Me.Level)));
        report.Note("the season: rating after each week", string.Join(" ", days.Chunk(7).Select(week => week[^1].Me.RatingPoints)));
        report.Value("the season: guns made", me.Cards!.Count(card => card.Level > 0), "0");
        var best = me.Cards!.Select(card => card.Level).OrderDescending().Take(RemotePrefs.CountSlot);
        report.Note("the season: levels of the best guns", string.Join(" ", best));
        // Days with the same total of upgrades form a group. Totals of 3, 5, 5, 5, 6 give 3: the
        // day that brought the fifth upgrade and two without any.
        var longestWait = days.GroupBy(day => day.Upgrades).Max(same => same.Count());
        report.Value("the season: most days from one upgrade to the next", longestWait, "0", max: 3);
        report.Value("the season: hard left", me.Hard, "0");
        report.Value("the season: soft left", me.Soft, "0");
        report.Value("the season: soft that his spare copies could use", me.Cards!.Sum(PriceOfReadyUpgrades), "0");
    }

    /// <summary>
    /// Adds up the soft for the next levels as long as the copies last, whatever soft he has. With
    /// 10 copies at level 2 and steps of 4, 5 and 8, the copies fall to 6, 1 and -7, so levels 3
    /// and 4 are counted. The lambda uses up the copies as it goes, so the levels must be walked
    /// once and in order. A card at its highest level gives 0.
    /// </summary>
    static long PriceOfReadyUpgrades(Blueprint card)
    {
        var (steps, copies) = (GameMeta.GetRarityPattern(card.Rarity)!, card.Count);
        return Enumerable.Range(card.Level + 1, card.MaxLevel - card.Level)
            .TakeWhile(level => (copies -= steps.CardsSteps[level]) >= 0)
            .Sum(level => steps.SoftSteps[level]);
    }

    /// <summary>How things stand when a day's visit ends. The counts are totals.</summary>
    sealed record Day(Player Me, int Upgrades, int ChestsOpened, bool IsTrackDone);
}
