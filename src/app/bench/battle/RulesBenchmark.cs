/*
 * Times 3000 logic steps of scripted fights and reports the duration, the allocated bytes and the
 * shots per step. Deciding stays outside both measurements; only Play, which dispatches the
 * actions and steps the match, is counted.
 */
using Game.Battle.Core;
using GameEngine;

namespace App.Bench.Battle;

/// <summary>What the rules of a large fight cost, without scene, network or bots' brains.</summary>
public sealed class RulesBenchmark : Benchmark
{
    const int Steps = 3000;

    public override void Measure(BenchReport report)
    {
        // Clock and chance are set before the first fight is built, so that it starts from the
        // same state in each run.
        GameLoop.Reset(new(2026, 5, 4, 12, 0, 0, DateTimeKind.Utc));
        Chance.Seed(1);
        var seconds = new List<double>(Steps);
        var heap = 0L;
        var shots = 0;
        var fight = Begin();
        while (seconds.Count < Steps)
        {
            // A fight that is over or has shrunk below 40 living players is replaced, or later
            // steps would be cheaper than the reported size suggests.
            if (fight.IsOver || fight.World.GetAlivePlayers().Count < 40) fight = Begin();
            fight.Decide();
            var before = GC.GetAllocatedBytesForCurrentThread();
            seconds.Add(BenchReport.Seconds(fight.Play));
            heap += GC.GetAllocatedBytesForCurrentThread() - before;
        }
        report.Steps("rules: a step of 50 players, 60 zombies and 400 items", seconds, heap / Steps, "0.2 ms");
        report.Value("rules: shots in such a step", (shots / (double)Steps).ToString("F1"));

        BareFight Begin()
        {
            var next = new BareFight(BareDefinitions.Hive("classic", 50, 60, 400, radius: 80, bots: 49));
            // Fights that follow each other add to the same counter.
            next.Engine.GetTrigger<ShotTrigger>().Listener.Subscribe(_ => shots++);
            next.Run(2);
            // Nobody dies soon: the fight stays as large as it is.
            foreach (var player in next.World.GetAllPlayers()) player.Health = short.MaxValue;
            return next;
        }
    }
}
