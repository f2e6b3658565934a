/*
 * Times pages of the gallery that show the HUD, drawn onto a surface in memory. Each goes through
 * MeasurePage, which opens the page in an emptied engine, lets it settle and then times a step
 * made of the optional change, one game frame and the drawing. The changes derive their values
 * from Clock.Time, so the picture moves on with each step.
 */
using System.Numerics;
using GameEngine;
using SkiaSharp;
using Workbench.Gallery;

namespace Workbench.Bench;

/// <summary>The HUD's displays and screens while they move, composed in memory as on machines without a GPU.</summary>
public sealed class HudViewsBench : Benchmark
{
    const int Width = 1280, Height = 720;

    public override void Measure(BenchReport report)
    {
        var notices = new NoticesPage();
        MeasurePage(report, "displays, running in a shrinking zone", notices, () => Run(notices));
        var bigMap = new BigMapPage();
        MeasurePage(report, "the same with the big map", bigMap, () => Run(bigMap));
        var hurt = new TeamNoticesPage();
        // The opacity climbs from 0.2 to just under 1 within 0.8 s, then drops back.
        MeasurePage(report, "displays with the damage glow fading", hurt, () => hurt.State.DamageLayer.Opacity = 0.2f + Clock.Time % 0.8f);
        MeasurePage(report, "drop-zone screen", new DropZonePage(), null);
        MeasurePage(report, "winner's screen without its figure", new WinnerPage(), null);
    }

    static void Run(NoticesPage page)
    {
        // One lap takes 10 s. At 2.5 s the share is 0.25: the player is at 90 degrees, 9 units
        // from the middle, with a yaw of 180, and the zone's size is 51.25.
        var share = Clock.Time % 10 / 10;
        page.Player.Position = Directions.OnGround(360 * share) * 9;
        page.Player.Yaw = 360 * share + 90;
        page.Map.UpdateOuterZoneTransform(Vector3.Zero, 60 - 35 * share);
    }

    static void MeasurePage(BenchReport report, string what, GalleryPage page, Action? change)
    {
        ResetEngine();
        Screen.Resize(Width, Height);
        page.Open(Scenes.Create("Bench"));
        GameLoop.Run(page.SecondsBeforeScreenshot);

        using var renderer = new InterfaceRenderer();
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height));
        void Step()
        {
            change?.Invoke();
            GameLoop.Step();
            renderer.Draw(surface.Canvas, Width, Height);
        }
        // Untimed steps with the change already at work, so that what happens only at first stays
        // out of the figure.
        for (var i = 0; i < 60; i++) Step();
        report.Time($"HUD, {what}", Step);
    }
}
