using System.Numerics;

namespace GameEngine;

// The solids that everything is made of.
public sealed partial class MeshBuilder
{
    /// <summary>Adds a box around a centre. Its top may be narrower or wider than its base, and have another colour.</summary>
    public MeshBuilder Box(Vector3 middle, Vector3 size, Color color, float top = 1, Color? cap = null) =>
        Box(middle, size, color, new Vector2(top), cap);

    /// <summary>A box whose top is scaled along x and z apart.</summary>
    public MeshBuilder Box(Vector3 middle, Vector3 size, Color color, Vector2 top, Color? cap = null)
    {
        var half = size / 2;
        Vector3 At(int x, int y, int z) => middle + half * new Vector3(x * (y > 0 ? top.X : 1), y, z * (y > 0 ? top.Y : 1));
        Quad(At(-1, -1, -1), At(-1, 1, -1), At(1, 1, -1), At(1, -1, -1), color);
        Quad(At(1, -1, 1), At(1, 1, 1), At(-1, 1, 1), At(-1, -1, 1), color);
        Quad(At(1, -1, -1), At(1, 1, -1), At(1, 1, 1), At(1, -1, 1), color);
        Quad(At(-1, -1, 1), At(-1, 1, 1), At(-1, 1, -1), At(-1, -1, -1), color);
        Quad(At(-1, 1, -1), At(-1, 1, 1), At(1, 1, 1), At(1, 1, -1), cap ?? color);
        Quad(At(-1, -1, 1), At(-1, -1, -1), At(1, -1, -1), At(1, -1, 1), color);
        return this;
    }

    /// <summary>A standing cone, stump or column with so many sides.</summary>
    public MeshBuilder Cone(Vector3 foot, float radius, float topRadius, float height, int sides, Color color, Color? cap = null)
    {
        sides = SidesFor(MathF.Max(radius, topRadius), sides, fewest: 3);
        Vector3 At(int side, float r, float y)
        {
            var angle = side % sides * MathF.Tau / sides;
            return foot + new Vector3(MathF.Sin(angle) * r, y, MathF.Cos(angle) * r);
        }
        Span<Vector3> lower = stackalloc Vector3[sides], upper = stackalloc Vector3[sides];
        for (var i = 0; i < sides; i++)
        {
            if (topRadius <= 0) Triangle(At(i + 1, radius, 0), At(0, 0, height), At(i, radius, 0), color);
            else if (radius <= 0) Triangle(At(0, 0, 0), At(i + 1, topRadius, height), At(i, topRadius, height), color);
            else Quad(At(i + 1, radius, 0), At(i + 1, topRadius, height), At(i, topRadius, height), At(i, radius, 0), color);
            lower[sides - 1 - i] = At(i, radius, 0);
            upper[i] = At(i, topRadius, height);
        }
        if (HasEnd(topRadius)) Face(upper, cap ?? color);
        if (HasEnd(radius)) Face(lower, color);
        return this;
    }

    /// <summary>A flat, round plate that is seen from above alone.</summary>
    public MeshBuilder Disc(Vector3 middle, float radius, int sides, Color color)
    {
        sides = SidesFor(radius, sides, fewest: 4);
        Span<Vector3> rim = stackalloc Vector3[sides];
        for (var i = 0; i < sides; i++)
        {
            var (x, z) = MathF.SinCos(i * MathF.Tau / sides);
            rim[i] = middle + new Vector3(x, 0, z) * radius;
        }
        return Face(rim, color);
    }

    /// <summary>A round bar between two points; its far end may be thinner.</summary>
    public MeshBuilder Rod(Vector3 from, Vector3 to, float radius, Color color, int sides = 6, float? endRadius = null)
    {
        var way = to - from;
        var length = way.Length();
        if (length < 1e-5f) return this;
        var up = way / length;
        var axis = Vector3.Cross(Vector3.UnitY, up);
        var turn = axis.LengthSquared() < 1e-10f
            ? up.Y > 0 ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI)
            : Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), MathF.Acos(Math.Clamp(up.Y, -1, 1)));
        var before = At;
        At = Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(from) * before;
        Cone(Vector3.Zero, radius, endRadius ?? radius, length, sides, color);
        At = before;
        return this;
    }

    /// <summary>A ball of few faces, its points pushed about by a seed: crowns, bushes, rocks, clouds.</summary>
    public MeshBuilder Blob(Vector3 middle, Vector3 radii, Color color, int seed = 0, float rough = 0.12f, int rings = 4, int sides = 7,
        float vary = 0)
    {
        var dice = new Random(seed);
        var radius = MathF.Max(radii.X, MathF.Max(radii.Y, radii.Z));
        rings = (SidesFor(radius, 2 * rings, fewest: 4) + 1) / 2;
        sides = SidesFor(radius, sides, fewest: 4);
        Span<Vector3> points = stackalloc Vector3[(rings + 1) * sides];
        for (var ring = 0; ring <= rings; ring++)
            for (var side = 0; side < sides; side++)
            {
                var down = MathF.PI * ring / rings;
                var around = MathF.Tau * (side + ring % 2 * 0.5f) / sides;
                var push = ring == 0 || ring == rings ? 1 : 1 + (dice.NextSingle() - 0.5f) * 2 * rough;
                points[ring * sides + side] = middle + radii * push
                    * new Vector3(MathF.Sin(down) * MathF.Sin(around), MathF.Cos(down), MathF.Sin(down) * MathF.Cos(around));
            }
        Color Tone() => vary == 0 ? color : color.Shade(1 + (dice.NextSingle() - 0.5f) * 2 * vary);
        for (var ring = 0; ring < rings; ring++)
            for (var side = 0; side < sides; side++)
            {
                var next = (side + 1) % sides;
                Vector3 a = points[ring * sides + side], b = points[ring * sides + next];
                Vector3 c = points[(ring + 1) * sides + side], d = points[(ring + 1) * sides + next];
                var shifted = ring % 2 == 1;
                if (ring > 0) Triangle(b, a, shifted ? d : c, Tone());
                if (ring < rings - 1)
                {
                    if (shifted) Triangle(d, a, c, Tone());
                    else Triangle(d, b, c, Tone());
                }
            }
        return this;
    }

    /// <summary>A pitched roof on its rectangle. The ridge runs along x: as long as the roof with gables, shorter with hips.</summary>
    public MeshBuilder Roof(Vector3 foot, Vector3 size, Color color, float ridge = 1, Color? gable = null)
    {
        float x = size.X / 2, z = size.Z / 2, r = x * ridge;
        Vector3 a = foot + new Vector3(-x, 0, -z), b = foot + new Vector3(x, 0, -z), c = foot + new Vector3(x, 0, z),
            d = foot + new Vector3(-x, 0, z);
        Vector3 left = foot + new Vector3(-r, size.Y, 0), right = foot + new Vector3(r, size.Y, 0);
        Quad(a, left, right, b, color);
        Quad(c, right, left, d, color);
        Triangle(b, right, c, gable ?? color);
        Triangle(d, left, a, gable ?? color);
        return Quad(d, a, b, c, color);
    }

    /// <summary>
    /// Extrudes a side profile symmetrically: the outline's x is forward (z) and its y is up. It may be concave and wind either way:
    /// tools, blades, signs.
    /// </summary>
    public MeshBuilder Profile(ReadOnlySpan<Vector2> outline, float thickness, Color color, Color? side = null) =>
        Extrude(outline, (p, far) => new((far ? 0.5f : -0.5f) * thickness, p.Y, p.X), color, side);

    /// <summary>A floor plan (x, z) made high, standing on a height.</summary>
    public MeshBuilder Slab(ReadOnlySpan<Vector2> outline, float foot, float height, Color color, Color? side = null) =>
        Extrude(outline, (p, far) => new(p.X, foot + (far ? height : 0), p.Y), color, side);

    /// <summary>A floor plan (x, z) that is seen from above alone. Corners in any direction, dents allowed.</summary>
    public MeshBuilder Flat(ReadOnlySpan<Vector2> outline, float height, Color color) =>
        Extrude(outline, (p, _) => new(p.X, height, p.Y), color, null, isFlat: true);

    MeshBuilder Extrude(ReadOnlySpan<Vector2> outline, Func<Vector2, bool, Vector3> at, Color color, Color? side, bool isFlat = false)
    {
        Span<Vector2> points = stackalloc Vector2[outline.Length];
        outline.CopyTo(points);
        var area = 0f;
        for (var i = 0; i < points.Length; i++) area += Cross(points[i], points[(i + 1) % points.Length]);
        // Both ways of placing an outline see it clockwise from the far side when its area is negative.
        if (area > 0) points.Reverse();
        var hasEdges = !isFlat && !IsThin(Vector3.Distance(at(default, false), at(default, true)));
        for (var i = 0; i < points.Length && hasEdges; i++)
        {
            var next = points[(i + 1) % points.Length];
            Quad(at(next, false), at(next, true), at(points[i], true), at(points[i], false), side ?? color);
        }
        Span<int> left = stackalloc int[points.Length];
        for (var i = 0; i < left.Length; i++) left[i] = i;
        while (left.Length >= 3)
        {
            var ear = Ear(points, left);
            Vector2 a = points[left[(ear + left.Length - 1) % left.Length]],
                b = points[left[ear]],
                c = points[left[(ear + 1) % left.Length]];
            Triangle(at(a, true), at(b, true), at(c, true), color);
            if (!isFlat) Triangle(at(c, false), at(b, false), at(a, false), color);
            left[(ear + 1)..].CopyTo(left[ear..]);
            left = left[..^1];
        }
        return this;
    }

    /// <summary>Finds an ear of a clockwise polygon, for triangulation.</summary>
    static int Ear(ReadOnlySpan<Vector2> points, ReadOnlySpan<int> left)
    {
        for (var i = 0; i < left.Length; i++)
        {
            Vector2 a = points[left[(i + left.Length - 1) % left.Length]], b = points[left[i]], c = points[left[(i + 1) % left.Length]];
            if (Cross(b - a, c - b) >= 0) continue;
            var free = true;
            foreach (var other in left)
            {
                var p = points[other];
                if (p == a || p == b || p == c) continue;
                if (Cross(b - a, p - a) <= 0 && Cross(c - b, p - b) <= 0 && Cross(a - c, p - c) <= 0) { free = false; break; }
            }
            if (free) return i;
        }
        return 0;
    }

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
