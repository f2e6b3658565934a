/*
 * Times a fight on one map with 12, 25 and 50 players and checks that a frame's cost grows no
 * faster than their number. For each size BeginFight opens a hosted match and lets the fight get
 * going, then TimeFrames steps the game loop. The server's share is taken afterwards by two
 * components whose update order puts them on either side of it. EndlessFight keeps up the numbers,
 * without which later frames would be cheaper than early ones.
 */
using System.Diagnostics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Content;
using GameEngine;
using LocalBackend;
using Workbench.Match;

namespace Workbench.Bench.Battle;

#pragma warning disable RS0030 // the machine's own time is what is asked here

/// <summary>What a crowded fight on North Point costs without drawing: the real server, bots, zombies, avatars and HUD.</summary>
sealed class BattleBench : Benchmark
{
    const int Zombies = 60, MostPlayers = 50;
    const int Frames = 1800;

    /// <summary>Everybody starts within this distance of the middle, so that all fight at once.</summary>
    const float FightRadius = 60;

    public override void Measure(BenchReport report)
    {
        // Also tells whether a size was fought before. Only the second fight of 50 is, so it alone
        // is reported in full and replaces the mean of the first; 12 and 25 count just for the
        // growth.
        var means = new Dictionary<int, double>();
        // The first fight only lets the run-time compile for speed.
        foreach (var players in (int[])[MostPlayers, 12, 25, MostPlayers])
        {
            ResetEngine();
            using var match = BeginFight(players);
            var isReported = means.ContainsKey(players);
            var (seconds, heap) = TimeFrames();
            means[players] = seconds.Average();
            if (!isReported) continue;
            report.Steps($"battle: a frame without drawing, {players} players", seconds, heap, new(MeanMs: 2, HeapBytes: 32 * 1024));
            ReportServerStep(report, match);
        }
        // The limit is the ratio of the players: about 2.08 from 12 to 25, and 2 from 25 to 50.
        foreach (var (fewer, more) in new[] { (12, 25), (25, MostPlayers) })
            report.Value($"battle: growth of a frame from {fewer} to {more} players", means[more] / means[fewer], "0.00 'x'",
                max: more / (double)fewer);
    }

    static (List<double> Seconds, long HeapPerFrame) TimeFrames()
    {
        // Room for all frames is taken before the heap is read, so the list doesn't grow within
        // the measurement. Only what this thread allocates is counted.
        var seconds = new List<double>(Frames);
        var heap = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++) seconds.Add(BenchReport.Seconds(static () => GameLoop.Step()));
        return (seconds, (GC.GetAllocatedBytesForCurrentThread() - heap) / Frames);
    }

    static void ReportServerStep(BenchReport report, HostedMatch match)
    {
        // The inner Add runs first, so StepEnd gets the StepStart whose marks it reads. Both join
        // after TimeFrames and don't weigh on its figures.
        var end = match.Server.Object.Add(new StepEnd(match.Server.Object.Add<StepStart>()));
        // At this rate every frame holds exactly one logic step.
        GameLoop.Run(Frames / 60.0, frame: 1 / 30f);
        report.Steps($"battle: server step with {MostPlayers - 1} bots and {Zombies} zombies", end.Seconds, end.Heap / end.Seconds.Count,
            new(MeanMs: 1, P99Ms: 3));
    }

    static HostedMatch BeginFight(int players)
    {
        var hive = SampleMatches.Generate(MatchMode.Classic,
            new() { Map = MapPlans.NorthPoint, Players = players, Zombies = Zombies, BotStrength = 2 },
            player: SampleMatches.NewPlayer(12));
        var middle = MapPlans.Find(MapPlans.NorthPoint)!.Loot.Where(point => point.Length() < FightRadius);
        // The fixed seed makes runs comparable.
        var places = new Random(1).Cycle([.. middle]);
        foreach (var (actor, place) in hive.Players!.Zip(places))
        {
            actor.Point = new(place.X, place.Y);
            actor.Health = short.MaxValue;
            actor.Ai?.AttackAnyNpcPlayerTime = 0;
        }
        foreach (var (zombie, place) in hive.Zombies!.Zip(places))
        {
            zombie.x = place.X;
            zombie.y = place.Y;
        }
        // One gun for each player goes into the first loot list, taking the guns open at level 12
        // in turn.
        var guns = SampleMatches.Definitions.GunsOpenAt(12);
        hive.Items!.Values.First().AddRange(hive.Players!.Select((_, i) => new HiveItem { ItemDefId = guns[i % guns.Length].ItemId(1) }));

        var match = new HostedMatch();
        match.Open(hive);
        match.RunToStart();
        // The bots are looked up only once the match has started. The five seconds at the end let
        // the fight develop before anything is timed.
        foreach (var bot in RenderWorld.GetNpcRenderPlayers()) bot.CanDetectAnyPlayer = true;
        match.Server.Object.Add<EndlessFight>();
        match.Run(5);
        return match;
    }

    /// <summary>Keeps everybody alive and every gun loaded, so that the fight stays as large as it began.</summary>
    sealed class EndlessFight : Component
    {
        /// <summary>Wounded enough to fight from the first second on, but not enough to seek cover.</summary>
        const short Health = short.MaxValue / 2;

        protected override void Update()
        {
            foreach (var zombie in HiveMemory.World.Zombies!) zombie.Health = Health;
            foreach (var player in HiveMemory.World.GetAllPlayers())
            {
                player.Health = Health;
                // Refilled at the last round, before the gun is empty and has to be reloaded.
                if (player.ActiveWeapon() is { DynamicValue: 1 } gun) gun.DynamicValue = 20;
            }
        }
    }

    /// <summary>
    /// Runs just before the match server. The time is read last here and first in StepEnd, so
    /// reading the heap counter isn't timed.
    /// </summary>
    [UpdateOrder(FrameOrder.MatchServer - 1)]
    sealed class StepStart : Component
    {
        public long Timestamp, Heap;

        protected override void Update()
        {
            Heap = GC.GetAllocatedBytesForCurrentThread();
            Timestamp = Stopwatch.GetTimestamp();
        }
    }

    /// <summary>Comes after the server, the bots, the zombies and their path agents.</summary>
    [UpdateOrder(FrameOrder.AvatarsAndItems - 1)]
    sealed class StepEnd(StepStart start) : Component
    {
        public List<double> Seconds { get; } = new(Frames);

        /// <summary>
        /// The sum over all steps; the report divides it by their count.
        /// </summary>
        public long Heap { get; private set; }

        protected override void Update()
        {
            Seconds.Add(Stopwatch.GetElapsedTime(start.Timestamp).TotalSeconds);
            Heap += GC.GetAllocatedBytesForCurrentThread() - start.Heap;
        }
    }
}
