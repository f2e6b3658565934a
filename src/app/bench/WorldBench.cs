using System.Numerics;
using App.Gallery;
using GameEngine;

namespace App.Bench;

/// <summary>Frames of the village with twenty figures, as the battle's camera sees them.</summary>
public sealed class WorldBench : Benchmark
{
    const int Figures = 20, Parts = 12, Frames = 150;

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
        var scene = Scenes.Create("Bench");
        new LandscapePage().Open(scene);
        for (var i = 0; i < Figures; i++) scene.Add(Figure(i));
        foreach (var (quality, settings) in new[] { ("fast", RenderSettings.Fast), ("normal", RenderSettings.Normal), ("improved", RenderSettings.Full) })
        {
            Display.Rendering = settings;
            for (var i = 0; i < 20; i++) GameLoop.Step();
            var heap = GC.GetAllocatedBytesForCurrentThread();
            var times = new List<double>(Frames);
            for (var i = 0; i < Frames; i++) times.Add(BenchReport.Seconds(() => GameLoop.Step()));
            heap = GC.GetAllocatedBytesForCurrentThread() - heap;
            report.Steps($"frame, village and {Figures} figures, 1280 x 720, {quality}", times, heap / Frames, "33 ms");
        }
        GameWindow.Close();
    }

    static SceneObject Figure(int number)
    {
        var figure = new SceneObject("Figure") { LocalPosition = new(number % 5 * 3 - 6, 0, number / 5 * 3 - 5) };
        var part = new MeshBuilder().Box(Vector3.Zero, new(0.4f), Color.Rgb(0xE4572E), 0.8f).Box(new(0, 0.2f, 0), new(0.3f), Color.Rgb(0x3E5C86)).Build();
        for (var i = 0; i < Parts; i++)
        {
            var o = new SceneObject("Part") { LocalPosition = new(i % 3 * 0.3f - 0.3f, 0.2f + i / 3 * 0.45f, 0) };
            o.Add(new MeshView(part));
            o.Add(new Game.Content.Spin { DegreesPerSecond = 90 });
            o.SetParent(figure);
        }
        return figure;
    }
}
