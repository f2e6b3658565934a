using System.Numerics;

namespace LocalBackend.Matches;

static class PointExtensions
{
    /// <summary>The points in their order, without those that lie nearer than the spacing to one that was kept.</summary>
    public static List<Vector2> KeepApart(this IEnumerable<Vector2> points, float spacing)
    {
        var kept = new List<Vector2>();
        foreach (var point in points)
            if (kept.TrueForAll(other => Vector2.Distance(other, point) >= spacing)) kept.Add(point);
        return kept;
    }

    public static Vector2 NearestTo(this IEnumerable<Vector2> points, Vector2 target) =>
        points.MinBy(point => Vector2.DistanceSquared(point, target));
}
