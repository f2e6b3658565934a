/*
 * Times the steps of bare fights and counts what they allocate and how many shots fall. Begin sets
 * up each fight; Measure then lets it decide, refills the guns and times Play alone. The sums over
 * the counted fights are reported per step.
 */
using Game.Battle.Core;

namespace Workbench.Bench.Battle;

/// <summary>What the rules of a large fight cost, without scene, network or bots' brains.</summary>
public sealed class RulesBench : Benchmark
{
    const int Fights = 12;

    /// <summary>So long a fight stays as large as it began.</summary>
    const int StepsOfAFight = 300;

    public override void Measure(BenchReport report)
    {
        var seconds = new List<double>();
        var (heap, shots) = (0L, 0);
        // Two extra fights run first and are wiped at 0, which leaves 12 * 300 = 3600 steps in the
        // figures.
        for (var i = -2; i < Fights; i++)
        {
            if (i == 0)
            {
                // What came before has warmed it up.
                seconds.Clear();
                heap = 0;
                shots = 0;
            }
            var fight = Begin();
            fight.Engine.GetTrigger<ShotTrigger>().Listener.Subscribe(_ => shots++);
            for (var step = 0; step < StepsOfAFight; step++)
            {
                fight.Decide();
                // Set back before each step, so that what the shots take from it can't add up over
                // the fight.
                foreach (var player in fight.World.GetAllPlayers())
                    foreach (var gun in player.DollGuns()) gun.Item.DynamicValue = 20;
                var before = GC.GetAllocatedBytesForCurrentThread();
                seconds.Add(BenchReport.Seconds(fight.Play));
                heap += GC.GetAllocatedBytesForCurrentThread() - before;
            }
        }
        report.Steps("rules: a step of 50 players, 60 zombies and 400 items", seconds, heap / seconds.Count, new(MeanMs: 0.2));
        report.Value("rules: shots in such a step", shots / (double)seconds.Count, "F1");
    }

    static BareFight Begin()
    {
        ResetEngine();
        var fight = new BareFight(BareDefinitions.Hive("classic", 50, 60, 400, radius: 80, bots: 49));
        fight.Run(2);
        // Only after the opening run, and high enough that hits hardly thin out the fight while it
        // is measured.
        foreach (var player in fight.World.GetAllPlayers()) player.Health = short.MaxValue;
        foreach (var zombie in fight.World.Zombies!) zombie.Health = short.MaxValue;
        return fight;
    }
}
