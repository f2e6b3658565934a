using System.Numerics;
using System.Runtime.CompilerServices;

namespace GameEngine;

/// <summary>Rasterises triangles into depth buffers on the processor, in bands of rows that run in parallel.</summary>
sealed class DepthRaster
{
    public const int BandRows = 64;

    /// <summary>The rows that a band may read above and below its own.</summary>
    public const int Margin = 4;

    readonly Vector3[] corners;
    readonly List<int>[] bands;
    readonly int width, height;

    /// <param name="toPixels">From the faces' space to column, row and depth. Faces that look away from it are left out.</param>
    public DepthRaster(DioramaFace[] faces, Matrix4x4 toPixels, int width, int height)
    {
        this.width = width;
        this.height = height;
        corners = new Vector3[faces.Length * 3];
        bands = [.. Enumerable.Range(0, (height + BandRows - 1) / BandRows).Select(_ => new List<int>())];
        Sort(faces, toPixels);
    }

    public int BandCount => bands.Length;

    /// <summary>The depth of every pixel, row by row; infinite where there is no face.</summary>
    public float[] Depths()
    {
        var depths = GC.AllocateUninitializedArray<float>(width * height);
        Parallel.For(0, BandCount, Diorama.Workers, band =>
        {
            var top = band * BandRows;
            Fill(band, top, depths.AsSpan(top * width, Math.Min(BandRows, height - top) * width), default);
        });
        return depths;
    }

    /// <summary>Fills rows from <paramref name="top"/> on with their depths and, if there is room, their faces' indices, or -1.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Fill(int band, int top, Span<float> depths, Span<int> indices)
    {
        depths.Fill(float.PositiveInfinity);
        indices.Fill(-1);
        var bottom = top + depths.Length / width;
        foreach (var face in bands[band])
        {
            Vector3 a = corners[face * 3], b = corners[face * 3 + 1], c = corners[face * 3 + 2];
            var normal = Vector3.Cross(b - a, c - a);
            float perColumn = -normal.X / normal.Z, perRow = -normal.Y / normal.Z;
            if (b.Y < a.Y) (a, b) = (b, a);
            if (c.Y < b.Y) (b, c) = (c, b);
            if (b.Y < a.Y) (a, b) = (b, a);
            for (int row = Math.Max(top, Ceiling(a.Y)), end = Math.Min(bottom, Ceiling(c.Y)); row < end; row++)
            {
                float one = Cross(a, c, row), other = row < b.Y ? Cross(a, b, row) : Cross(b, c, row);
                int from = Math.Max(0, Ceiling(MathF.Min(one, other))), to = Math.Min(width, Ceiling(MathF.Max(one, other)));
                var depth = a.Z + (from - a.X) * perColumn + (row - a.Y) * perRow;
                for (int at = (row - top) * width + from, last = at + to - from; at < last; at++, depth += perColumn)
                {
                    if (depth >= depths[at]) continue;
                    depths[at] = depth;
                    if (!indices.IsEmpty) indices[at] = face;
                }
            }
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static int Ceiling(float value) => (int)MathF.Ceiling(value);

    /// <summary>The column at which an edge crosses a row.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static float Cross(Vector3 from, Vector3 to, int row) => from.X + (to.X - from.X) * (row - from.Y) / (to.Y - from.Y);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Sort(DioramaFace[] faces, in Matrix4x4 toPixels)
    {
        var facing = MathF.Sign(toPixels.GetDeterminant());
        for (var i = 0; i < faces.Length; i++)
        {
            var a = corners[i * 3] = Vector3.Transform(faces[i].A, toPixels);
            var b = corners[i * 3 + 1] = Vector3.Transform(faces[i].B, toPixels);
            var c = corners[i * 3 + 2] = Vector3.Transform(faces[i].C, toPixels);
            Vector3 min = Vector3.Min(a, Vector3.Min(b, c)), max = Vector3.Max(a, Vector3.Max(b, c));
            if (Vector3.Cross(b - a, c - a).Z * facing > -1e-3f || max.X < 0 || min.X > width || max.Y < 0) continue;
            var last = Math.Min(bands.Length - 1, (int)(max.Y + Margin) / BandRows);
            for (var band = Math.Max(0, (int)(min.Y - Margin) / BandRows); band <= last; band++) bands[band].Add(i);
        }
    }
}
