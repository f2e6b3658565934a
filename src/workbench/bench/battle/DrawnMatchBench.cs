using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Content;
using Game.Shell;
using GameEngine;
using Workbench.Gallery;
using Workbench.Match;

namespace Workbench.Bench.Battle;

/// <summary>Drawn frames of a classic match with its HUD at the richest place of each map, and the memory that matches take.</summary>
public sealed class DrawnMatchBench : Benchmark
{
    const int Frames = 1200, Matches = 10, DrawnSecondsBeforeLanding = 3;
    const double Megabyte = 1024 * 1024, LongestMatchSeconds = 900, ResultSeconds = 12, BackgroundWorkSeconds = 10;
    const string Ms = "0 'ms'";

    /// <summary>The rest of a match passes in fewer frames. All are drawn, and each has more to do than one of the game.</summary>
    const double HurriedFrameSeconds = 0.1;

    public override void Measure(BenchReport report)
    {
        MeasureMemory(report); // first, while no other map has been loaded
        foreach (var map in MapPlans.Ids.Except([MapPlans.Tutorial]))
        {
            ResetEngine();
            if (!MeasureFrames(report, map)) return;
        }
    }

    /// <summary>From the landing on, so that the longest frame includes whatever happens for the first time.</summary>
    static bool MeasureFrames(BenchReport report, string map)
    {
        var place = MapPlans.Find(map)!.Places.MaxBy(place => place.Richness)?.Center;
        using var page = new MatchPage { Map = map, Land = place, Give = [SampleHive.Gun], IsImmortal = true };
        if (map == MapPlans.Coliseum) page.Mode = MatchMode.DeathMatch; // the fullest mode that is played there
        Pictures.Prepare().Wait(); // as the game does once its start is over
        // The window comes first, as in the game: without one a battle prepares no textures.
        if (!OpenWindow(followsMachine: false)) return false;
        Display.Rendering = RenderSettings.Normal;
        page.Prepare();
        // The drop-zone screen covers the world, so its last seconds are as good as all of them.
        GameWindow.IsDrawing = false;
        page.Match.Run(HiveMemory.Hive.DelayTime / 1000.0 - DrawnSecondsBeforeLanding);
        GameWindow.IsDrawing = true;
        page.Match.RunToStart();

        var mouse = new ScriptedPointers();
        Pointers.Device = mouse;
        mouse.Hover(new Vector2(800, 450));
        mouse.Press(MouseButton.Right);
        var longest = report.Frames($"drawn frame of a match, {map}", Frames, new(MeanMs: 16, P99Ms: 25));
        MeasureRest(report, page.Match, longest);
        GameWindow.Close();
        return true;
    }

    static void MeasureRest(BenchReport report, HostedMatch match, double longestSoFar)
    {
        var end = Clock.RealSeconds + LongestMatchSeconds;
        var playing = FramesUntil(() => match.Result != null || Clock.RealSeconds > end, HurriedFrameSeconds);
        if (match.Result == null) throw new TimeoutException("The match did not end.");
        end = Clock.RealSeconds + ResultSeconds;
        var result = FramesUntil(() => Clock.RealSeconds > end, match.FrameSeconds);
        // The frame in which the result arrives is the first of its screen.
        report.Value("its longest frame up to the result", playing.SkipLast(1).Append(longestSoFar).Max() * 1000, Ms, max: 50);
        report.Value("the longest frame of its result screen", result.Concat(playing.TakeLast(1)).Max() * 1000, Ms, max: 100);
    }

    /// <summary>Steps frames until the condition holds, and returns the seconds that each took.</summary>
    static List<double> FramesUntil(Func<bool> condition, double frameSeconds)
    {
        var times = new List<double>();
        while (!condition()) times.Add(BenchReport.Seconds(() => GameLoop.Step(frameSeconds)));
        return times;
    }

    /// <summary>
    /// The game prepares sounds and icons on workers after its start. They are done long before a real first match ends, so they
    /// belong to that match's memory and not to the growth after it.
    /// </summary>
    static void AwaitBackgroundWork()
    {
        for (var passed = 0.0; passed < BackgroundWorkSeconds;) passed += BenchReport.Seconds(static () => GameLoop.Step());
    }

    static void MeasureMemory(BenchReport report)
    {
        using var page = new MatchPage { After = 20, IsImmortal = true };
        if (!OpenWindow(followsMachine: false)) return;
        Display.Rendering = RenderSettings.Normal;
        double[] resident = new double[Matches], retained = new double[Matches];
        var match = page.Match;
        Pictures.Prepare().Wait();
        for (var i = 0; i < Matches; i++)
        {
            // As in the game, every match follows a look at the menu.
            SceneFactory.Open(SceneType.Menu);
            match.RunUntil(() => SceneFactory.ActiveType == SceneType.Menu);
            match.Run(1);
            if (i == 0) AwaitBackgroundWork();
            page.Seed = i + 1;
            GameWindow.IsDrawing = false;
            page.Prepare();
            GameWindow.IsDrawing = true;
            match.Run(1);
            resident[i] = Environment.WorkingSet / Megabyte;
            // Growth is compared without garbage, whose amount depends on when the last collection happened to run.
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            retained[i] = Environment.WorkingSet;
        }
        report.Value("resident memory in a match on North Point", resident.Max(), "0 'MB'", max: 800);
        report.Value($"its growth over {Matches} matches", retained[^1] / retained[0] - 1, "P0", max: 0.1);
        GameWindow.Close();
    }
}
