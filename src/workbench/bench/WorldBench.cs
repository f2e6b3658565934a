using GameEngine;
using Workbench.Gallery;

namespace Workbench.Bench;

/// <summary>Frames of the village with its twenty figures, as the battle's camera sees them.</summary>
public sealed class WorldBench : Benchmark
{
    const int Frames = 150;

    public override void Measure(BenchReport report)
    {
        if (!OpenWindow()) return;
        new LandscapePage().Open(Scenes.Create("Bench"));
        for (var i = 0; i < 3 * Frames; i++) GameLoop.Step(); // until the code is compiled for speed and the start's workers are done
        InEachQuality(quality =>
        {
            for (var i = 0; i < 20; i++) GameLoop.Step();
            report.Frames($"frame of the village, 20 figures, 1280 x 720, {quality}", Frames, new(MeanMs: 33));
        });
        GameWindow.Close();
    }
}
