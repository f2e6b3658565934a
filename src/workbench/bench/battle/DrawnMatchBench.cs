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
    const double Megabyte = 1024 * 1024;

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
        page.Prepare();
        if (!OpenWindow(followsMachine: false)) return false;
        Display.Rendering = RenderSettings.Normal;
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
        report.Value("its longest frame", longest * 1000, "0 'ms'", max: 50);
        GameWindow.Close();
        return true;
    }

    static void MeasureMemory(BenchReport report)
    {
        using var page = new MatchPage { After = 20, IsImmortal = true };
        if (!OpenWindow(followsMachine: false)) return;
        Display.Rendering = RenderSettings.Normal;
        double[] resident = new double[Matches], retained = new double[Matches];
        for (var i = 0; i < Matches; i++)
        {
            (page.Seed, GameWindow.IsDrawing) = (i + 1, false);
            page.Prepare();
            GameWindow.IsDrawing = true;
            page.Match.Run(1);
            resident[i] = Environment.WorkingSet / Megabyte;
            // Growth is compared without garbage, whose amount depends on when the last collection happened to run.
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            retained[i] = Environment.WorkingSet;
            SceneFactory.Open(SceneType.Menu);
            page.Match.RunUntil(() => SceneFactory.ActiveType == SceneType.Menu);
        }
        report.Value("resident memory in a match on North Point", resident.Max(), "0 'MB'", max: 800);
        report.Value($"its growth over {Matches} matches", retained[^1] / retained[0] - 1, "P0", max: 0.1);
        GameWindow.Close();
    }
}
