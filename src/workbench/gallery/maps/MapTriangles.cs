using System.Numerics;
using Game.Content;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>Counts the triangles that are drawn at the named places of a map, and lists where they come from.</summary>
static class MapTriangles
{
    /// <summary>A mesh counts as visible for a few frames after the camera has left it.</summary>
    public const int FramesToSettle = 5;

    const int ListedKinds = 6;

    /// <summary>The triangles of all meshes that the last frames drew.</summary>
    public static int InView => Drawn.Sum(view => view.Mesh.TriangleCount);

    static IEnumerable<MeshView> Drawn => Scenes.AllComponents<MeshView>().Where(view => view.IsVisible);

    /// <summary>Prints the heaviest views, each with its heaviest objects and pieces, and ends the program.</summary>
    public static async Task List(MapPage page, int count)
    {
        try
        {
            var views = new List<(int Triangles, string Text)>();
            foreach (var place in page.Design.Plan.Places)
            {
                page.GoTo(place.Center);
                await Wait.Frames(FramesToSettle);
                var objects = Heaviest(Drawn.Select(view => (KindOf(view.Object), view.Mesh)));
                var pieces = Heaviest(page.Design.Blueprint.Placements
                    .Where(placement => IsAround(place, placement.Pose.Position))
                    .Select(placement => (placement.Piece.Name, page.Design.Scenery.MeshOf(placement))));
                views.Add((InView, $"{place.Name.Replace('\n', ' ')}\n        drawn: {objects}\n        pieces around: {pieces}"));
            }
            foreach (var (triangles, text) in views.OrderDescending().Take(count)) Console.WriteLine($"{triangles,7:N0} {text}");
        }
        finally
        {
            GameWindow.EndAfterFrame();
        }
    }

    static bool IsAround(MapPlace place, Vector2 point) => point - place.Center is { X: > -20 and < 20, Y: > -13 and < 17 };

    /// <summary>The name of the object's ancestor that hangs directly under the map.</summary>
    static string KindOf(SceneObject part) => part.Parent is { Parent: not null } parent ? KindOf(parent) : part.Name;

    static string Heaviest(IEnumerable<(string Kind, Mesh Mesh)> meshes) => string.Join(", ", meshes
        .AggregateBy(one => one.Kind, 0, (sum, one) => sum + one.Mesh.TriangleCount)
        .OrderByDescending(kind => kind.Value)
        .Take(ListedKinds)
        .Select(kind => $"{kind.Key} {kind.Value:N0}"));
}
