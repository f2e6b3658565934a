using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Game.Content.Maps;

/// <summary>
/// Draws the pieces of a map from their own meshes for its picture: from above, with their heights leaning north so that their fronts
/// show, and with a line of ink around each.
/// </summary>
sealed class MapRelief(Blueprint map)
{
    const int Side = 2048;

    /// <summary>How far north a point is drawn for each unit of its height.</summary>
    const float Lean = 0.5f;

    /// <summary>What is lower than this would only be a speck.</summary>
    const float LeastHeight = 0.6f;

    static readonly Vector3 toSun = Vector3.Normalize(new(-0.55f, 0.8f, -0.3f));

    /// <summary>The height of what each pixel shows, in hundredths; 0 where it is empty.</summary>
    readonly ushort[] heights = new ushort[Side * Side];
    readonly float pixelsPerUnit = Side / (float)map.Design.Size;

    /// <summary>The bitmap's first row is the southern one.</summary>
    public SKBitmap Draw(Color ink)
    {
        var bitmap = new SKBitmap(new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Premul));
        var pixels = MemoryMarshal.Cast<byte, Color>(bitmap.GetPixelSpan());
        pixels.Clear();
        var scenery = map.Design.Scenery;
        foreach (var placement in map.Placements)
        {
            var mesh = scenery.MeshOf(placement);
            Draw(pixels, scenery.StillOf(placement), placement.Matrix);
            if (placement.IsIndoors || mesh.Max.Y * placement.Scale < LeastHeight) continue;
            Draw(pixels, mesh, placement.Matrix);
            Draw(pixels, scenery.RoofOf(placement), placement.Matrix);
        }
        DrawOutlines(pixels, ink);
        return bitmap;
    }

    void Draw(Span<Color> pixels, Mesh mesh, Matrix4x4 place)
    {
        for (var i = 0; i < mesh.TriangleCount; i++)
        {
            var (a, b, c, color) = mesh.Triangle(i);
            a = Vector3.Transform(a, place);
            b = Vector3.Transform(b, place);
            c = Vector3.Transform(c, place);
            var normal = Vector3.Cross(b - a, c - a);
            if (normal.Y - normal.Z * Lean <= 0) continue;
            var light = 0.8f + 0.36f * Vector3.Dot(Vector3.Normalize(normal), toSun);
            Fill(pixels, Project(a), Project(b), Project(c), color.Shade(light) with { A = 255 });
        }
    }

    /// <summary>The pixel of a point in x and y, and its height in z.</summary>
    Vector3 Project(Vector3 point) =>
        new(point.X * pixelsPerUnit + Side / 2f, (point.Z + point.Y * Lean) * pixelsPerUnit + Side / 2f, point.Y * 100 + 1);

    void Fill(Span<Color> pixels, Vector3 a, Vector3 b, Vector3 c, Color color)
    {
        static float Edge(Vector3 from, Vector3 to, float x, float y) => (x - from.X) * (to.Y - from.Y) - (y - from.Y) * (to.X - from.X);
        var area = Edge(a, b, c.X, c.Y);
        if (area <= 0) return;
        Vector3 min = Vector3.Min(a, Vector3.Min(b, c)), max = Vector3.Max(a, Vector3.Max(b, c));
        for (var y = Math.Max(0, (int)MathF.Ceiling(min.Y)); y <= MathF.Min(max.Y, Side - 1); y++)
            for (var x = Math.Max(0, (int)MathF.Ceiling(min.X)); x <= MathF.Min(max.X, Side - 1); x++)
            {
                float nearA = Edge(b, c, x, y), nearB = Edge(c, a, x, y), nearC = area - nearA - nearB;
                if (nearA < 0 || nearB < 0 || nearC < 0) continue;
                var height = (nearA * a.Z + nearB * b.Z + nearC * c.Z) / area;
                if (height < heights[y * Side + x]) continue;
                heights[y * Side + x] = (ushort)height;
                pixels[y * Side + x] = color;
            }
    }

    /// <summary>Inks the pixels beside anything that stands clearly higher than they do.</summary>
    void DrawOutlines(Span<Color> pixels, Color ink)
    {
        const int step = 70, width = 2;
        for (var at = width * Side; at < heights.Length - width * Side; at++)
        {
            int near = Math.Max(Math.Max(heights[at - 1], heights[at + 1]), Math.Max(heights[at - Side], heights[at + Side]));
            if (heights[at] > 0)
            {
                if (near > heights[at] + step) pixels[at] = Color.Lerp(pixels[at], ink, 0.7f);
                continue;
            }
            int far = Math.Max(Math.Max(heights[at - width], heights[at + width]),
                Math.Max(heights[at - width * Side], heights[at + width * Side]));
            if (near > 10 || far > 120) pixels[at] = ink;
        }
    }
}
