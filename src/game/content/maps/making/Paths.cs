using System.Numerics;

namespace Game.Content.Maps;

/// <summary>Lines on the ground, as lists of points.</summary>
static class Paths
{
    /// <summary>A curve through all points, in steps of about the same length.</summary>
    public static Vector2[] Smooth(Vector2[] points, float step, bool isClosed = false)
    {
        Vector2 At(int i) => points[isClosed ? (i + points.Length) % points.Length : Math.Clamp(i, 0, points.Length - 1)];
        var path = new List<Vector2>();
        for (var i = 0; i < points.Length - (isClosed ? 0 : 1); i++)
        {
            Vector2 from = At(i), to = At(i + 1);
            var length = Vector2.Distance(from, to);
            // Tangents as long as their own stretch keep a short stretch beside a long one from overshooting.
            Vector2 leave = Vector2.Normalize(to - At(i - 1)) * length, arrive = Vector2.Normalize(At(i + 2) - from) * length;
            var parts = Math.Max(1, (int)MathF.Round(length / step));
            for (var part = 0; part < parts; part++)
            {
                float t = part / (float)parts, rest = 1 - t;
                path.Add(from + (to - from) * t * t * (3 - 2 * t) + leave * t * rest * rest - arrive * t * t * rest);
            }
        }
        if (!isClosed) path.Add(points[^1]);
        return [.. path];
    }

    /// <summary>The same straight lines, in steps of about the same length.</summary>
    public static Vector2[] Divide(Vector2[] points, float step) =>
        [.. points.Zip(points.Skip(1)).SelectMany(line => Smooth([line.First, line.Second], step)[..^1]), points[^1]];

    /// <summary>The vector to the right of a path at one of its points. It is longer at a bend, so that a band keeps its width.</summary>
    public static Vector2 Right(Vector2[] path, int i)
    {
        var isClosed = path[0] == path[^1];
        var before = Vector2.Normalize(i > 0 ? path[i] - path[i - 1] : isClosed ? path[^1] - path[^2] : path[1] - path[0]);
        var after = i + 1 < path.Length ? Vector2.Normalize(path[i + 1] - path[i])
            : isClosed ? Vector2.Normalize(path[1] - path[0]) : before;
        var along = (before + after) / MathF.Max(1 + Vector2.Dot(before, after), 0.5f);
        return new(along.Y, -along.X);
    }

    /// <summary>The quadrilaterals of a band along a path.</summary>
    public static IEnumerable<Region> Band(Vector2[] path, float width)
    {
        for (var i = 1; i < path.Length; i++)
        {
            Vector2 from = Right(path, i - 1) * width / 2, to = Right(path, i) * width / 2;
            yield return new([path[i - 1] - from, path[i] - to, path[i] + to, path[i - 1] + from]);
        }
    }

    public static Vector2[] Closed(this Region region) => [.. region.Outline, region.Outline[0]];
}
