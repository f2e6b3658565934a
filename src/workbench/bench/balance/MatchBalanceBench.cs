/*
 * Plays whole matches of bots and reports how they went, with limits on many of the classic
 * figures. Play runs one match, samples it at 40 s, at 120 s and at its end, and packs the figures
 * into an Outcome. Measure collects these into one list for each mode, from which ReportClassic
 * and ReportConduct draw averages and shares.
 */
using Game.Battle.Core;
using Game.Content;
using Workbench.Match;

namespace Workbench.Bench.Balance;

/// <summary>What whole matches of the real bots come to on the real maps: pace, causes of death, and bots that look stupid.</summary>
sealed class MatchBalanceBench : Benchmark
{
    const int ClassicMatches = 60, OtherMatches = 3;

    /// <summary>Players of these levels take turns as the spectator, and so choose the bots' guns.</summary>
    static readonly int[] levels = [1, 4, 9, 16, 30];

    public override bool MeasuresSpeed => false;

    public override void Measure(BenchReport report)
    {
        string[] maps = [.. MapPlans.Ids.Except([MapPlans.Coliseum, MapPlans.Tutorial])];
        // The index picks the map as well as the seed, strength and level in Play, so the maps
        // take turns: with four of them, match 5 is played on the second.
        var classic = Enumerable.Range(0, ClassicMatches).Select(i => Play(MatchMode.Classic, maps[i % maps.Length], i)).ToList();
        ReportClassic(report, classic);
        ReportConduct(report, "classic", classic);
        foreach (var mode in (MatchMode[])[MatchMode.Duo, MatchMode.Arena, MatchMode.DeathMatch])
        {
            // Doubling gives the numbers 0, 2 and 4, hence the seeds 1, 3 and 5 and spectators of
            // level 1, 9 and 30. No map is named here.
            var outcomes = Enumerable.Range(0, OtherMatches).Select(i => Play(mode, null, 2 * i)).ToList();
            report.Value($"{mode.GetName()}: length", outcomes.Average(outcome => outcome.Seconds), "0 's'");
            report.Value($"{mode.GetName()}: deaths", outcomes.Average(outcome => outcome.Deaths.Count), "0");
            ReportConduct(report, mode.GetName(), outcomes);
        }
    }

    static void ReportClassic(BenchReport report, List<Outcome> outcomes)
    {
        report.Value("classic: bots that hold a gun after 40 s", outcomes.Average(outcome => outcome.Armed), "P0", min: 0.75);
        report.Value("classic: survivors of two minutes that have crafted", outcomes.Average(outcome => outcome.Crafted), "P0", min: 0.5);
        report.Value("classic: alive after two minutes", outcomes.Average(outcome => outcome.Alive), "P0", 1 / 3.0, 2 / 3.0);
        report.Value("classic: loot left after two minutes", outcomes.Average(outcome => outcome.LootLeft), "P0");
        report.Value("classic: length", outcomes.Average(outcome => outcome.Seconds), "0 's'", 240, 360);
        foreach (var map in outcomes.GroupBy(outcome => outcome.Map))
            report.Note($"classic on {map.Key}: length, alive after two minutes",
                string.Join("; ", map.Select(outcome => $"{outcome.Seconds:F0} s, {outcome.Alive:P0}")));
        report.Value("classic: soft currency of a player", outcomes.Average(outcome => outcome.Soft), "0.0");

        var deaths = outcomes.SelectMany(outcome => outcome.Deaths).ToList();
        // Two bases are in use below: the zone and the zombies are shares of all deaths, the gun
        // types only of the deaths left here. The two groups of figures therefore do not add up to
        // 100% together.
        var kills = deaths.FindAll(cause => cause is not (BotMatch.ByZone or BotMatch.ByZombies));
        report.Value("classic: deaths by the zone", Share(deaths, cause => cause == BotMatch.ByZone), "P0", max: 0.2);
        foreach (var matches in outcomes.GroupBy(outcome => outcome.Strength))
            report.Value($"classic, strength {matches.Key}: deaths by zombies",
                Share([.. matches.SelectMany(outcome => outcome.Deaths)], cause => cause == BotMatch.ByZombies), "P0", 0.03, 0.15);
        var gunTypes = SampleMatches.Definitions.Frames.Keys.ToList();
        // Types come from the definitions and not from the kills, so a type that killed nobody is
        // still reported, as 0%, and falls below the minimum. The next line adds the remaining
        // causes once each, without limits.
        foreach (var type in gunTypes) report.Value($"classic: kills by {type}", Share(kills, cause => cause == type), "P0", 0.05, 0.3);
        foreach (var type in kills.Except(gunTypes)) report.Value($"classic: kills by {type}", Share(kills, cause => cause == type), "P0");
    }

    static void ReportConduct(BenchReport report, string mode, List<Outcome> outcomes)
    {
        var bots = outcomes.SelectMany(outcome => outcome.Bots).ToList();
        // Seconds are summed over all bots before dividing, so a bot that lived 300 s weighs ten
        // times as much as one that lived 30 s.
        var lifetime = bots.Sum(bot => bot.SecondsAlive);
        report.Value($"{mode}: time outside the zone", bots.Sum(bot => bot.SecondsOutsideZone) / lifetime, "P1");
        report.Value($"{mode}: time with an empty gun", bots.Sum(bot => bot.SecondsWithoutBullets) / lifetime, "P1");
        ReportCases("bots that stood idle for 10 s", [.. bots.SelectMany(bot => bot.Idled)], max: 0);
        ReportCases("bots that circled one spot for 15 s", [.. bots.SelectMany(bot => bot.Circled)], max: null);

        // The value counts every case, but only the first five are written out. A max of null
        // reports the count without a limit.
        void ReportCases(string what, List<string> cases, double? max)
        {
            report.Value($"{mode}: {what}", cases.Count, "0", max: max);
            foreach (var situation in cases.Take(5)) report.Note("", situation);
        }
    }

    /// <summary>The number picks the seed, the bots' strength and their level.</summary>
    static Outcome Play(MatchMode mode, string? map, int number)
    {
        // One seed serves both the engine and the generated hive; the engine is reset before the
        // match is hosted.
        ResetEngine(seed: number + 1);
        using var hosted = new HostedMatch { FrameSeconds = 1 / 30.0 };
        var definitions = SampleMatches.Definitions;
        var strength = number % definitions.Bots.Strengths.Length;
        // One seat more, for the spectator; teams stay even, so one of them is a player short.
        var players = definitions.Mode(mode).Players + 1;
        var hive = SampleMatches.Generate(mode, new() { Map = map, Players = players, BotStrength = strength }, seed: number + 1,
            SampleMatches.NewPlayer(levels[number % levels.Length]));
        var match = new BotMatch(hosted, hive);
        // The loot is counted before the match runs on, because this number is the base for the
        // share left after two minutes.
        var (engine, loot) = (hosted.Engine, hosted.World.GetAllWorldItems().Count);
        // Being a function, this looks anew at each call, so the samples at 40 s and at 120 s each
        // see the bots alive at that moment.
        List<BotWatch> Living() => match.Bots.FindAll(bot => bot.IsAlive);

        match.RunTo(40);
        var armed = Share(Living(), bot => bot.Bot.Player.Player!.HasAnyWeapon());
        match.RunTo(120);
        // The bases differ: alive is a share of all bots, crafted only of the living. With 20
        // bots, 10 alive and 6 of those having crafted, the results are 50% and 60%.
        var (alive, crafted) = (Share(match.Bots, bot => bot.IsAlive), Share(Living(), bot => bot.HasCrafted));
        var lootLeft = hosted.World.GetAllWorldItems().Count / (double)loot;
        match.RunTo();
        // Currency, length and deaths belong to the whole match, so they are read after the last
        // run.
        var soft = match.Bots.Average(bot => new Soft().Apply(bot.Bot.Player.Identity, engine.Tracker, engine.Kills).SumOf());
        return new(hive.MapId, strength, match.Seconds, armed, alive, crafted, lootLeft, soft, match.Bots, match.Deaths);
    }

    /// <summary>
    /// The cast keeps the fraction: 3 of 4 gives 0.75, where whole numbers would give 0. An empty
    /// list gives NaN.
    /// </summary>
    static double Share<T>(List<T> all, Func<T, bool> condition) => all.Count(condition) / (double)all.Count;

    sealed record Outcome(string Map, int Strength, double Seconds, double Armed, double Alive, double Crafted, double LootLeft,
        double Soft, List<BotWatch> Bots, List<string> Deaths);
}
