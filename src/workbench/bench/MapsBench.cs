using System.Numerics;
using Game.Content;
using Game.Content.Maps;
using GameEngine;
using Workbench.Gallery;

namespace Workbench.Bench;

/// <summary>How long each map takes to make, the triangles of its heaviest view, and the frames at its slowest place.</summary>
public sealed class MapsBench : Benchmark
{
    public override void Measure(BenchReport report)
    {
        foreach (var design in MapPlans.Designs)
        {
            void Time(string what, Action make, double most) =>
                report.Value($"{design.Id}: {what}", BenchReport.Seconds(make) * 1000, "0 'ms'", max: most);
            // A design keeps what it has made, and an earlier benchmark may have asked for it.
            var fresh = new MapDesign(design.Id, design.Size, design.Colors, design.Mood, design.LayOut)
            {
                Outline = design.Outline, IsSymmetrical = design.IsSymmetrical,
            };
            MapScenery scenery = null!;
            Time("layout and plan", () => _ = fresh.Plan, 1000);
            Time("meshes", () => scenery = fresh.Scenery, 1000);
            Time("picture", fresh.Picture.Prepare, 1000);
            Time("a chunk, on its worker", () => scenery.BuildDetails(Vector2.Zero, new(64)), 100);
            MeasureFrames(report, design);
        }
    }

    static void MeasureFrames(BenchReport report, MapDesign design)
    {
        ResetEngine();
        if (!OpenWindow()) return;
        Display.Rendering = RenderSettings.Normal;
        var page = new MapPage { Design = design };
        page.Camera.FavorsSpeed = true; // as the battle's camera does; the page smooths its edges for the contact sheets
        page.Open(Scenes.Create("Bench"));
        double QuickestFrameAt(MapPlace place)
        {
            page.GoTo(place.Center);
            return Enumerable.Range(0, 12).Min(_ => BenchReport.Seconds(() => GameLoop.Step()));
        }
        int TrianglesAt(MapPlace place)
        {
            page.GoTo(place.Center);
            for (var i = 0; i < MapTriangles.FramesToSettle; i++) GameLoop.Step();
            return MapTriangles.InView;
        }
        var heaviest = design.Plan.Places.MaxBy(TrianglesAt)!;
        report.Value($"{design.Id}: most triangles drawn, at {NameOf(heaviest)}", TrianglesAt(heaviest), "N0", max: 35_000);
        var slowest = design.Plan.Places.MaxBy(QuickestFrameAt)!;
        var name = NameOf(slowest);
        report.Value($"{design.Id}: quickest frame at {name}", QuickestFrameAt(slowest) * 1000, "0.0 'ms'");
        report.Frames($"{design.Id}: frame of the scenery at {name}", 150, new(MeanMs: 16, P99Ms: 25));
        GameWindow.Close();
    }

    static string NameOf(MapPlace place) => place.Name.Replace('\n', ' ');
}
