using Game.Content;
using Game.Tutorial;
using GameEngine;
using Workbench.Match;
using Workbench.Scripted;

namespace Workbench.Bench.Battle;

/// <summary>Drawn frames of the scripted first battle with its overlay, from the lifted loading screen to the victory.</summary>
public sealed class FirstBattleBench : Benchmark
{
    public override void Measure(BenchReport report)
    {
        using var match = new HostedMatch();
        Pictures.Prepare().Wait(); // as the game does once its start is over
        if (!OpenWindow()) return;
        Display.Rendering = RenderSettings.Normal;
        match.OpenFirstBattle();
        var overlay = Scenes.FindComponent<TutorialUiBehaviour>()!;
        ScriptedPupil.Join();
        while (overlay.LoadingScreen.IsShown) GameLoop.Step();

        var (times, heap) = (new List<double>(), GC.GetAllocatedBytesForCurrentThread());
        while (!overlay.EndPanel.IsShown) times.Add(BenchReport.Seconds(static () => GameLoop.Step()));
        heap = GC.GetAllocatedBytesForCurrentThread() - heap;
        report.Steps("drawn frame of the first battle", times, heap / times.Count, new(MeanMs: 16, P99Ms: 25));
        // The last one is the first frame of the victory's screen.
        report.Value("its longest frame up to the victory", times.SkipLast(1).Max() * 1000, "0 'ms'", max: 50);
        report.Value("the first frame of its victory", times[^1] * 1000, "0 'ms'", max: 100);
        GameWindow.Close();
    }
}
