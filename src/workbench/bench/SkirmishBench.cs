using GameEngine;
using Workbench.Gallery.Skirmish;

namespace Workbench.Bench;

/// <summary>Frames of the village's fight with its twenty figures and all that lies over it. He fires all the time.</summary>
public sealed class SkirmishBench : Benchmark
{
    const int Frames = 300;

    public override void Measure(BenchReport report)
    {
        if (!OpenWindow()) return;
        var scene = Scenes.Create("Bench");
        new SkirmishPage().Open(scene);
        var finger = new ScriptedPointers();
        Pointers.Device = finger;
        GameLoop.Step();
        finger.Down((Element)scene.Find("Aim")!);
        InEachQuality(quality =>
        {
            for (var i = 0; i < Frames / 2; i++) GameLoop.Step(); // until the code is compiled for speed
            report.Frames($"frame of the skirmish, 20 figures and the display, {quality}", Frames, new(MeanMs: 33));
        });
        finger.Up();
        Display.Rendering = RenderSettings.Normal;
        scene.Find("Hud")!.Active = false;
        report.Frames("the same without the display, normal", Frames);
        scene.Find("Hud")!.Active = true;
        foreach (var fighter in Scenes.AllComponents<Fighter>().ToArray())
            if (fighter is Hero hero) hero.IsAway = true;
            else fighter.Object.Active = false;
        for (var i = 0; i < Frames; i++) GameLoop.Step();
        report.Value("heap of a frame in which the display does not change", SteadyHeap(), "0 B", max: 0);
        Scenes.Unload(scene);
        GameWindow.Close();
    }

    /// <summary>The seconds of the zone still count, so not every frame is one of those: the middle one is.</summary>
    static long SteadyHeap()
    {
        var taken = new long[Frames];
        for (var i = 0; i < Frames; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            GameLoop.Step();
            taken[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Array.Sort(taken);
        return taken[Frames / 2];
    }
}
