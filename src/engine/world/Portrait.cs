using System.Numerics;

namespace GameEngine;

/// <summary>A software rasteriser for icons of meshes, with a dark outline. It runs on any thread and needs no window.</summary>
public sealed record Portrait(int Side)
{
    /// <summary>Triangles overlap by this share, or rounding would leave holes between them, which get an outline.</summary>
    const float Overlap = 2e-4f;

    /// <summary>So many samples a pixel, in each direction.</summary>
    int Fine => Side > 256 ? 2 : 3;

    static readonly Vector3 toSun = Vector3.Normalize(new(-0.5f, 0.85f, -0.62f));
    static readonly Vector3 shade = new(0.5f, 0.53f, 0.7f), lit = new(1.14f, 1.1f, 1.02f);

    /// <summary>How the thing is turned before an eye that looks along z.</summary>
    public Quaternion Rotation { get; init; } = Quaternion.Identity;

    public Color Outline { get; init; } = Color.Black;

    /// <summary>As a share of the side.</summary>
    public float OutlineWidth { get; init; } = 0.03f;

    /// <summary>The width of the inner lines, where one part overlaps another.</summary>
    public float InnerWidth { get; init; } = 0.011f;

    /// <summary>Replaces all colours, for silhouettes that only show a kind of item.</summary>
    public Color? Clay { get; init; }

    /// <summary>Rows of red, green, blue and alpha, the upper one first.</summary>
    public byte[] Render(params ReadOnlySpan<(Mesh Mesh, Matrix4x4 Place)> parts)
    {
        var size = Side * Fine;
        var turn = Matrix4x4.CreateFromQuaternion(Rotation);
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var (mesh, place) in parts)
        {
            var view = place * turn;
            foreach (ref readonly var vertex in mesh.Vertices.AsSpan())
            {
                var at = Vector3.Transform(vertex.Position, view);
                (min, max) = (Vector3.Min(min, at), Vector3.Max(max, at));
            }
        }
        var colors = new Vector4[size * size];
        if (min.X > max.X) return Shrink(colors);

        // Everything that is seen lies within the line around it.
        var scale = size * (1 - 2 * OutlineWidth - 0.01f) / Math.Max(max.X - min.X, max.Y - min.Y);
        var middle = (min + max) / 2;
        var depths = new float[size * size];
        Array.Fill(depths, float.MaxValue);
        foreach (var (mesh, place) in parts)
        {
            var view = place * turn * Matrix4x4.CreateTranslation(-middle) * Matrix4x4.CreateScale(scale, -scale, scale)
                * Matrix4x4.CreateTranslation(size / 2f, size / 2f, 0);
            Fill(mesh, view, place * turn, colors, depths, size);
        }
        DrawLines(colors, depths, size);
        return Shrink(colors);
    }

    void Fill(Mesh mesh, in Matrix4x4 toPixels, in Matrix4x4 turn, Vector4[] colors, float[] depths, int size)
    {
        var places = new Vector3[mesh.Vertices.Length];
        for (var i = 0; i < places.Length; i++) places[i] = Vector3.Transform(mesh.Vertices[i].Position, toPixels);
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            ref readonly var face = ref mesh.Vertices[mesh.Indices[i + 2]];
            var normal = Vector3.Normalize(Vector3.TransformNormal(new(face.NormalX, face.NormalY, face.NormalZ), turn));
            if (normal.Z > 0.02f) continue;
            Fill(places[mesh.Indices[i]], places[mesh.Indices[i + 1]], places[mesh.Indices[i + 2]],
                Light(Clay ?? face.Color, normal), colors, depths, size);
        }
    }

    static Vector4 Light(Color color, Vector3 normal)
    {
        var own = new Vector3(color.R, color.G, color.B) / 255;
        own += (Vector3.One - own) * 0.09f; // black parts must not drown in the line around them
        var sun = Math.Clamp(Vector3.Dot(normal, toSun) * 0.75f + 0.3f, 0, 1);
        var glow = 1 - color.A / 255f;
        return new(Vector3.Min(Vector3.Lerp(own * Vector3.Lerp(shade, lit, sun), own, glow), Vector3.One), 1);
    }

    static void Fill(Vector3 a, Vector3 b, Vector3 c, Vector4 color, Vector4[] colors, float[] depths, int size)
    {
        var area = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
        if (MathF.Abs(area) < 1e-6f) return;
        int left = Math.Max(0, (int)Math.Min(a.X, Math.Min(b.X, c.X))), right = Math.Min(size - 1, (int)Math.Max(a.X, Math.Max(b.X, c.X)));
        int top = Math.Max(0, (int)Math.Min(a.Y, Math.Min(b.Y, c.Y))), bottom = Math.Min(size - 1, (int)Math.Max(a.Y, Math.Max(b.Y, c.Y)));
        // The shares of a and b in a pixel, and its depth, change evenly along a row.
        float stepU = (b.Y - c.Y) / area, stepV = (c.Y - a.Y) / area, stepDepth = a.Z * stepU + b.Z * stepV - c.Z * (stepU + stepV);
        for (var y = top; y <= bottom; y++)
        {
            float px = left + 0.5f, py = y + 0.5f;
            var u = ((b.X - px) * (c.Y - py) - (b.Y - py) * (c.X - px)) / area;
            var v = ((c.X - px) * (a.Y - py) - (c.Y - py) * (a.X - px)) / area;
            var depth = a.Z * u + b.Z * v + c.Z * (1 - u - v);
            for (var at = y * size + left; at <= y * size + right; at++, u += stepU, v += stepV, depth += stepDepth)
            {
                if (u < -Overlap || v < -Overlap || u + v > 1 + Overlap || depth >= depths[at]) continue;
                depths[at] = depth;
                colors[at] = color;
            }
        }
    }

    /// <summary>A pen goes along the edge of the thing, and a thinner one along the edges of its parts.</summary>
    void DrawLines(Vector4[] colors, float[] depths, int size)
    {
        var step = size * 0.022f;
        var outer = new bool[colors.Length];
        var inner = new bool[colors.Length];
        for (var y = 1; y < size - 1; y++)
            for (var x = 1; x < size - 1; x++)
            {
                var at = y * size + x;
                var depth = depths[at];
                if (depth == float.MaxValue) continue;
                var farthest = Math.Max(Math.Max(depths[at - 1], depths[at + 1]), Math.Max(depths[at - size], depths[at + size]));
                if (farthest == float.MaxValue) Dot(outer, x, y, OutlineWidth * size, size);
                else if (farthest - depth > step) Dot(inner, x, y, InnerWidth * size, size);
            }
        var ink = new Vector4(Outline.R, Outline.G, Outline.B, 255) / 255;
        for (var i = 0; i < colors.Length; i++)
        {
            if (depths[i] == float.MaxValue) colors[i] = outer[i] ? ink : default;
            else if (inner[i]) colors[i] = Vector4.Lerp(colors[i], ink, 0.8f);
        }
    }

    static void Dot(bool[] layer, int x, int y, float radius, int size)
    {
        var reach = (int)radius;
        for (var row = Math.Max(0, y - reach); row <= Math.Min(size - 1, y + reach); row++)
        {
            var half = (int)MathF.Sqrt(radius * radius - (row - y) * (row - y));
            var from = Math.Max(0, x - half);
            layer.AsSpan(row * size + from, Math.Min(size - 1, x + half) - from + 1).Fill(true);
        }
    }

    byte[] Shrink(Vector4[] colors)
    {
        var pixels = new byte[Side * Side * 4];
        for (var y = 0; y < Side; y++)
            for (var x = 0; x < Side; x++)
            {
                var sum = Vector4.Zero;
                for (var i = 0; i < Fine * Fine; i++) sum += colors[(y * Fine + i / Fine) * Side * Fine + x * Fine + i % Fine];
                if (sum.W == 0) continue;
                var at = (y * Side + x) * 4;
                pixels[at] = (byte)(sum.X / sum.W * 255);
                pixels[at + 1] = (byte)(sum.Y / sum.W * 255);
                pixels[at + 2] = (byte)(sum.Z / sum.W * 255);
                pixels[at + 3] = (byte)(sum.W / (Fine * Fine) * 255);
            }
        return pixels;
    }
}
