/*
 * Times the way from the menu into a match on each map but the tutorial's, and the way back. One
 * hosted match serves every map: a pass loads a generated hive, steps the game loop until the
 * match's screen is ready, disconnects and reopens the menu, where the next pass begins. Without a
 * window nothing is measured.
 */
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Content;
using Game.Shell;
using GameEngine;
using Workbench.Match;

namespace Workbench.Bench.Battle;

/// <summary>The way from the menu into a match on each map and back, in real time and in the window.</summary>
public sealed class LoadingBench : Benchmark
{
    const int MenuFrames = 200;

    public override void Measure(BenchReport report)
    {
        using var match = new HostedMatch();
        if (!OpenWindow()) return;
        Display.Rendering = RenderSettings.Normal;
        OpenMenu();
        report.Frames("frame of the menu", MenuFrames, new(MeanMs: 16));
        foreach (var map in MapPlans.Ids.Except([MapPlans.Tutorial]))
        {
            var hive = SampleMatches.Generate(MatchMode.Classic, new() { Map = map });
            report.Value($"match found to the drop-zone screen, {map}", BenchReport.Seconds(() =>
            {
                match.Load(hive);
                // Ready means that the local player is drawn and the overlay's layout has come to
                // rest. The frames stepped until then count in the time.
                StepUntil(() => Scenes.FindComponent<HiveUiBehaviour>() is { LocalRenderPlayer: not null, OverlayLayout.IsRunning: false });
            }), "0.00 's'", max: 2.5);
            match.Wire.Disconnect();
            report.Value("leaving it for the menu", BenchReport.Seconds(OpenMenu), "0.00 's'", max: 1.5);
        }
        GameWindow.Close();
    }

    static void OpenMenu()
    {
        SceneFactory.Open(SceneType.Menu);
        StepUntil(() => SceneFactory.ActiveType == SceneType.Menu);
        // One more frame after the menu has become active, and it counts in the time for leaving a
        // match.
        GameLoop.Step();
    }

    static void StepUntil(Func<bool> condition)
    {
        while (!condition()) GameLoop.Step();
    }
}
