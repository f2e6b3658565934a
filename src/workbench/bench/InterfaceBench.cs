using Game.Backend;
using Game.Menu;
using Game.Ui;
using GameEngine;
using SkiaSharp;
using Workbench.Gallery;

namespace Workbench.Bench;

/// <summary>A whole menu screen, put together in memory as on machines without a graphics card.</summary>
public sealed class InterfaceBench : Benchmark
{
    const int Width = 1280, Height = 720;

    public override void Measure(BenchReport report)
    {
        Screen.Resize(Width, Height);
        var page = new ArsenalPage();
        page.Prepare();
        using var sandbox = page.Sandbox;
        page.Open(Scenes.Create("Bench"));
        foreach (var card in MetaManager.Instance.MetaPlayer.Cards!) card.IsNew = false; // the marks of new cards pulse
        GameLoop.Run(2);

        using var renderer = new InterfaceRenderer();
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height));
        void Draw() => renderer.Draw(surface.Canvas, Width, Height);
        void Step()
        {
            GameLoop.Step();
            Draw();
        }
        for (var i = 0; i < 200; i++) Step();
        // Without a step: the menu's timers and polls allocate, and are no part of the interface.
        report.Time("interface, drawing an unchanged screen of 1280 x 720", Draw, new(HeapBytes: 0));

        var knob = MainMenuBehaviour.Instance!.CompareButton;
        var text = ((MenuScreen)MainMenuBehaviour.Instance.SlotsPanelItem.Object).Title;
        var frame = 0;
        report.Time("interface, with a moving button and a text that changes", () =>
        {
            knob.X = -36 - frame % 40;
            text.Text = $"{frame++ % 100}";
            Step();
        });

        var canvas = (Element)MainMenuBehaviour.Instance.SlotsPanelItem.Object;
        report.Time("interface, all of it drawn anew", () =>
        {
            canvas.Active = false;
            canvas.Active = true;
            Step();
        });
    }
}
