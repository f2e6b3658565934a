/*
 * Times frames of the town page, first at rest and then under a scripted pointer, and last the
 * construction of a TownArt. Without a window it reports nothing.
 */
using System.Numerics;
using Game.Content.Town;
using GameEngine;
using Workbench.Gallery;

namespace Workbench.Bench;

/// <summary>The hub town: painting its picture, and a frame of the menu's first view.</summary>
public sealed class TownBench : Benchmark
{
    public override void Measure(BenchReport report)
    {
        if (!OpenWindow(followsMachine: false)) return;
        new TownPage().Prepare();
        Clock.ContinueLive();
        Display.Rendering = RenderSettings.Normal;
        GameLoop.Run(4);
        report.Frames("hub town, at rest", 300, new(MeanMs: 16));

        // The frames at rest have to be timed before this, for the hover and the wheel change the
        // view.
        var pointer = new ScriptedPointers();
        Pointers.Device = pointer;
        pointer.Hover(new Vector2(620, 500));
        pointer.Wheel(5);
        report.Frames("hub town, zoomed in on a building under the mouse", 300, new(MeanMs: 16));
        report.Time("painting the town", static () => _ = new TownArt());
        GameWindow.Close();
    }
}
