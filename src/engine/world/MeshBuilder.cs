using System.Numerics;

namespace GameEngine;

/// <summary>
/// Builds a mesh from flat-shaded, coloured solids. Lengths are map units: x right, y up, z forward. Solids are transformed by
/// <see cref="At"/>, and calls can be chained.
/// </summary>
public sealed partial class MeshBuilder
{
    readonly List<MeshVertex> vertices = [];
    readonly List<uint> indices = [];
    readonly Dictionary<(int x, int y, int z, sbyte sway), Corner> corners = [];

    /// <summary>The vertices at one position: any of them, and one that is not yet the last vertex of a triangle.</summary>
    struct Corner
    {
        public int Any, Free;
    }

    /// <summary>The transform applied to the solids added next.</summary>
    public Matrix4x4 At { get; set; } = Matrix4x4.Identity;

    /// <summary>How much the wind moves the next solids; it grows with their height above the ground. 0 to 1.</summary>
    public float Sway { get; set; }

    /// <summary>How much the next solids shine by themselves, 0 to 1: eyes, lamps, glowing cells.</summary>
    public float Glow { get; set; }

    /// <summary>Gives the next faces an upward normal, so that they are lit like the ground: grass, petals.</summary>
    public bool IsLitFromAbove { get; set; }

    /// <summary>What lies on all faces that look up: snow, sand, ash.</summary>
    public Color? Dust { get; set; }

    /// <summary>How much lighter than its sides a solid's top is painted, which gives it shape where no sun falls. 0 to 1.</summary>
    public float Relief { get; set; }

    /// <summary>Omits faces at or below height 0, which the ground hides.</summary>
    public bool IsOnGround { get; init; }

    public int TriangleCount => indices.Count / 3;

    /// <summary>Places the next solids on the ground or above it.</summary>
    public MeshBuilder Place(Vector3 position, float yaw = 0, float scale = 1)
    {
        At = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(Directions.Yaw(yaw)) * Matrix4x4.CreateTranslation(position);
        return this;
    }

    /// <summary>Builds something within the present place: moved and turned (degrees) from there.</summary>
    public MeshBuilder Within(Vector3 position, float yaw, Action<MeshBuilder> build, float pitch = 0, float roll = 0, float scale = 1)
    {
        var before = At;
        At = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(Directions.Euler(pitch, yaw, roll))
            * Matrix4x4.CreateTranslation(position) * before;
        build(this);
        At = before;
        return this;
    }

    public Mesh Build() => new([.. vertices], [.. indices]);

    /// <summary>Adds a flat, convex face. Its vertices run clockwise as seen from outside.</summary>
    public MeshBuilder Face(ReadOnlySpan<Vector3> outline, Color color)
    {
        Span<Vector3> points = stackalloc Vector3[outline.Length];
        var normal = Vector3.Zero;
        var isBuried = IsOnGround;
        for (var i = 0; i < points.Length; i++)
        {
            points[i] = Vector3.Transform(outline[i], At);
            isBuried &= points[i].Y <= 0.001f;
        }
        for (var i = 2; i < points.Length; i++) normal += Vector3.Cross(points[i - 1] - points[0], points[i] - points[0]);
        if (normal.LengthSquared() < 1e-14f) return this;
        if (At.GetDeterminant() < 0) // mirrored: the outside would become the inside
        {
            points.Reverse();
            normal = -normal;
        }
        if (isBuried && normal.Y <= 0) return this;
        normal = IsLitFromAbove ? Vector3.UnitY : Vector3.Normalize(normal);
        if (Relief > 0) color = color.Shade(1 + Relief * (1 - Glow) * (normal.Y - 0.5f));
        if (Dust is { } dust && normal.Y > 0.4f)
            color = Color.Lerp(color, dust, MathF.Min((normal.Y - 0.4f) * 2.5f, dust.A / 255f)) with { A = 255 };

        // One corner gives the whole face its colour and direction; the others may belong to neighbours.
        int first = 0, best = -1;
        for (var i = 0; i < points.Length; i++)
        {
            var good = !corners.TryGetValue(Key(points[i]), out var corner) ? 1 : corner.Free >= 0 ? 2 : 0;
            if (good > best) (first, best) = (i, good);
        }
        var giver = Giver(points[first], normal, color);
        Span<uint> around = stackalloc uint[points.Length];
        for (var i = 1; i < points.Length; i++) around[i] = Sharer(points[(first + i) % points.Length]);
        for (var i = 2; i < points.Length; i++)
        {
            indices.Add(around[i - 1]);
            indices.Add(around[i]);
            indices.Add(giver);
        }
        return this;
    }

    public MeshBuilder Triangle(Vector3 a, Vector3 b, Vector3 c, Color color) => Face([a, b, c], color);

    public MeshBuilder Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color color) => Face([a, b, c, d], color);

    (int, int, int, sbyte) Key(Vector3 p) =>
        ((int)MathF.Round(p.X * 2048), (int)MathF.Round(p.Y * 2048), (int)MathF.Round(p.Z * 2048), SwayAt(p));

    sbyte SwayAt(Vector3 p) => (sbyte)Math.Clamp(Sway * p.Y * 32, 0, 127);

    uint Giver(Vector3 position, Vector3 normal, Color color)
    {
        var key = Key(position);
        var index = corners.TryGetValue(key, out var corner) && corner.Free >= 0 ? corner.Free : vertices.Count;
        var vertex = new MeshVertex
        {
            Position = position,
            Color = color with { A = (byte)(255 - Math.Clamp(Glow, 0, 1) * 255) },
            NormalX = Pack(normal.X), NormalY = Pack(normal.Y), NormalZ = Pack(normal.Z),
            Sway = SwayAt(position),
        };
        if (index == vertices.Count) vertices.Add(vertex);
        else vertices[index] = vertex;
        corners[key] = new() { Any = index, Free = -1 };
        return (uint)index;
    }

    uint Sharer(Vector3 position)
    {
        var key = Key(position);
        if (corners.TryGetValue(key, out var corner)) return (uint)corner.Any;
        var index = vertices.Count;
        vertices.Add(new() { Position = position, Sway = SwayAt(position) });
        corners[key] = new() { Any = index, Free = index };
        return (uint)index;
    }

    static sbyte Pack(float part) => (sbyte)MathF.Round(part * 127);
}
