using System.Numerics;

namespace Game.Content.Maps;

/// <summary>A polygon on the ground. It may be concave, but its outline must not cross itself.</summary>
public sealed class Region
{
    public Region(Vector2[] outline)
    {
        Outline = outline;
        Min = outline.Aggregate(Vector2.Min);
        Max = outline.Aggregate(Vector2.Max);
    }

    public Vector2[] Outline { get; }
    public Vector2 Min { get; }
    public Vector2 Max { get; }

    /// <summary>A rectangle around its centre.</summary>
    public static Region Box(float x, float z, float width, float depth, float yaw = 0) =>
        Polygon((-width / 2, -depth / 2), (-width / 2, depth / 2), (width / 2, depth / 2), (width / 2, -depth / 2)).At(new(new(x, z), yaw));

    public static Region Circle(float x, float z, float radius) => Oval(x, z, radius, radius);

    public static Region Oval(float x, float z, float radiusX, float radiusZ) => Around(x, z, radiusX, radiusZ, 0);

    /// <summary>An oval with an irregular edge, as ponds, woods and trodden ground have.</summary>
    public static Region Blot(float x, float z, float radiusX, float radiusZ) => Around(x, z, radiusX, radiusZ, 0.22f);

    public static Region Polygon(params (float X, float Z)[] corners) => new(corners.ToPoints());

    /// <summary>A closed curve through the points.</summary>
    public static Region Curve(params (float X, float Z)[] through) => new(Paths.Smooth(through.ToPoints(), 3, isClosed: true));

    /// <summary>The ground that a block covers, with a margin all round.</summary>
    public static Region Under(Block block, float margin = 0) => block.IsRound
        ? Circle(block.Middle.X, block.Middle.Z, block.Size.X / 2 + margin)
        : Box(block.Middle.X, block.Middle.Z, block.Size.X + 2 * margin, block.Size.Z + 2 * margin, block.Yaw);

    /// <summary>This region, converted from the space of a pose.</summary>
    public Region At(GroundPose pose) => new([.. Outline.Select(pose.Apply)]);

    public bool Contains(Vector2 point)
    {
        if (!IsNear(point, 0)) return false;
        var isInside = false;
        for (int i = 0, last = Outline.Length - 1; i < Outline.Length; last = i++)
        {
            Vector2 a = Outline[last], b = Outline[i];
            if (a.Y > point.Y != b.Y > point.Y && point.X < a.X + (point.Y - a.Y) / (b.Y - a.Y) * (b.X - a.X)) isInside = !isInside;
        }
        return isInside;
    }

    /// <summary>The distance of a point from the outline: negative inside.</summary>
    public float Distance(Vector2 point)
    {
        var least = float.MaxValue;
        for (int i = 0, last = Outline.Length - 1; i < Outline.Length; last = i++)
        {
            Vector2 from = Outline[last], along = Outline[i] - from;
            var share = Math.Clamp(Vector2.Dot(point - from, along) / MathF.Max(along.LengthSquared(), 1e-9f), 0, 1);
            least = MathF.Min(least, Vector2.DistanceSquared(point, from + along * share));
        }
        return Contains(point) ? -MathF.Sqrt(least) : MathF.Sqrt(least);
    }

    /// <summary>Whether all of a small face lies inside: its corners do, and no corner of the outline comes between them.</summary>
    internal bool Encloses(Vector2[] face)
    {
        if (!face.All(Contains)) return false;
        var inner = new Region(face);
        return !Outline.Any(inner.Contains);
    }

    /// <summary>A quick test against the bounding box.</summary>
    internal bool IsNear(Vector2 point, float margin) =>
        point.X >= Min.X - margin && point.X <= Max.X + margin && point.Y >= Min.Y - margin && point.Y <= Max.Y + margin;

    /// <summary>The part of this region within a convex cell whose corners run clockwise. Empty when they do not meet.</summary>
    internal Vector2[] Clip(Vector2[] cell)
    {
        var center = cell.Aggregate(Vector2.Add) / cell.Length;
        var radius = cell.Max(corner => Vector2.Distance(corner, center));
        if (!IsNear(center, radius)) return [];
        var distance = Distance(center);
        if (MathF.Abs(distance) >= radius) return distance < 0 ? cell : [];

        List<Vector2> kept = [.. Outline];
        for (var edge = 0; edge < cell.Length; edge++)
        {
            Vector2 from = cell[edge], along = cell[(edge + 1) % cell.Length] - from;
            float Depth(Vector2 point) => (point.X - from.X) * along.Y - (point.Y - from.Y) * along.X;
            var before = kept;
            kept = [];
            for (int i = 0, last = before.Count - 1; i < before.Count; last = i++)
            {
                float a = Depth(before[last]), b = Depth(before[i]);
                if (a * b < 0) kept.Add(Vector2.Lerp(before[last], before[i], a / (a - b)));
                if (b >= 0) kept.Add(before[i]);
            }
        }
        return kept.Count < 3 ? [] : [.. kept];
    }

    static Region Around(float x, float z, float radiusX, float radiusZ, float roughness)
    {
        var outline = new Vector2[Math.Clamp((int)((radiusX + radiusZ) * 1.1f), 4, 30) * 2 + 2];
        for (var i = 0; i < outline.Length; i++)
        {
            var heading = GroundPose.Heading(i * 360f / outline.Length);
            var push = 1 + roughness * (Noise.Smooth(heading * 1.6f + new Vector2(x + radiusX, z + radiusZ), 1) * 2 - 1);
            var fray = roughness * MathF.Min(radiusZ, 3) * (Noise.At(i, outline.Length, 2) - 0.5f);
            outline[i] = new Vector2(x, z) + heading * new Vector2(radiusX, radiusZ) * push + heading * fray;
        }
        return new(outline);
    }
}
