using System.Numerics;
using Game.Content;
using Game.Content.Maps;
using GameEngine;
using Workbench.Gallery;

namespace Workbench.Bench;

/// <summary>How long each map takes to make, and the frames of its scenery at the place that is slowest to draw.</summary>
public sealed class MapsBench : Benchmark
{
    public override void Measure(BenchReport report)
    {
        foreach (var design in MapPlans.Designs)
        {
            void Time(string what, Action make, double most) =>
                report.Value($"{design.Id}: {what}", BenchReport.Seconds(make) * 1000, "0 'ms'", max: most);
            MapScenery scenery = null!;
            Time("layout and plan", () => _ = design.Plan, 1000);
            Time("meshes", () => scenery = design.Scenery, 1000);
            Time("picture", design.Picture.Prepare, 1000);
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
        page.Open(Scenes.Create("Bench"));
        double QuickestFrameAt(MapPlace place)
        {
            page.GoTo(place.Center);
            return Enumerable.Range(0, 12).Min(_ => BenchReport.Seconds(() => GameLoop.Step()));
        }
        var busiest = design.Plan.Places.MaxBy(QuickestFrameAt)!;
        var name = busiest.Name.Replace('\n', ' ');
        report.Value($"{design.Id}: quickest frame at {name}", QuickestFrameAt(busiest) * 1000, "0.0 'ms'");
        var drawn = Scenes.AllComponents<MeshView>().Where(view => view.IsVisible).Sum(view => view.Mesh.TriangleCount);
        report.Value($"{design.Id}: triangles drawn at {name}", drawn, "N0", max: 35_000);
        report.Frames($"{design.Id}: frame of the scenery at {name}", 150, new(MeanMs: 16, P99Ms: 25));
        GameWindow.Close();
    }
}
