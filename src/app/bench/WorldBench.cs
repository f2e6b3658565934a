using App.Gallery;
using GameEngine;

namespace App.Bench;

/// <summary>Frames of the village with its twenty figures, as the battle's camera sees them.</summary>
public sealed class WorldBench : Benchmark
{
    const int Frames = 150;

    public override void Measure(BenchReport report)
    {
        try { GameWindow.Open("Bench", 1280, 720); }
        catch (NoWindowException e)
        {
            Console.Error.WriteLine(e.Message);
            return;
        }
        Display.FrameRate = 0;
        Clock.FollowMachine();
        new LandscapePage().Open(Scenes.Create("Bench"));
        for (var i = 0; i < 3 * Frames; i++) GameLoop.Step(); // until the code is compiled for speed and the start's workers are done
        foreach (var (quality, settings) in new[] { ("fast", RenderSettings.Fast), ("normal", RenderSettings.Normal), ("improved", RenderSettings.Full) })
        {
            Display.Rendering = settings;
            for (var i = 0; i < 20; i++) GameLoop.Step();
            var times = new List<double>(Frames);
            var heap = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < Frames; i++) times.Add(BenchReport.Seconds(static () => GameLoop.Step()));
            heap = GC.GetAllocatedBytesForCurrentThread() - heap;
            report.Steps($"frame of the village, 20 figures, 1280 x 720, {quality}", times, heap / Frames, "33 ms");
        }
        GameWindow.Close();
    }
}
