using Game.Battle.Core;
using GameEngine;
using Workbench.Match;
using Workbench.Scripted;

namespace Workbench.Bench.Balance;

/// <summary>A real match with the scripted player in the person's seat: its result, its length from the landing, what it offered.</summary>
sealed record FairMatch(PlayerGameResult Result, double Seconds, PersonWatch Watch)
{
    /// <summary>The search, the choice of a drop zone, the result screen and a look at the menu.</summary>
    const double SecondsAround = 75;

    const double Interval = 0.1;

    /// <summary>The time from one click on the play button to the next.</summary>
    public TimeSpan Round => TimeSpan.FromSeconds(Seconds + SecondsAround);

    /// <summary>Resets the engine and plays the match.</summary>
    public static FairMatch Play(EntireHive hive, int seed)
    {
        Benchmark.ResetEngine(seed);
        Screen.Resize(1280, 720);
        using var match = new HostedMatch { FrameSeconds = 1 / 30.0 };
        match.Open(hive);
        ScriptedPlayer.Join(seed);
        match.RunToStart();
        var start = Clock.Seconds;
        var watch = new PersonWatch(match);
        while (match.Result == null)
        {
            match.Run(Interval);
            watch.Observe();
        }
        return new(match.Result, Clock.Seconds - start, watch);
    }

    /// <summary>Plays one match for each seed from <paramref name="firstSeed"/> on, against the bots that suit the player.</summary>
    public static List<FairMatch> Series(MatchMode mode, Game.Meta.Player player, int firstSeed, int count) =>
        [.. Enumerable.Range(firstSeed, count).Select(seed => Play(SampleMatches.Generate(mode, null, seed, player), seed))];
}
