using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace GameEngine;

/// <summary>The depths of a diorama as seen along one direction: from the sun for shadows, from above for ambient occlusion.</summary>
sealed class DepthView
{
    readonly Matrix4x4 toTexels;
    readonly float[] depths;
    readonly int width, height;

    /// <param name="box">The corners of the box that it covers.</param>
    public DepthView(DioramaFace[] faces, Vector3 direction, (Vector3 Min, Vector3 Max) box, float texelsPerUnit)
    {
        var view = Matrix4x4.CreateLookToLeftHanded(default, direction, Vector3.UnitZ)
            * Matrix4x4.CreateScale(texelsPerUnit, texelsPerUnit, 1);
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        for (var i = 0; i < 8; i++)
        {
            var corner = Vector3.Transform(Vector3.Lerp(box.Min, box.Max, new Vector3(i & 1, i >> 1 & 1, i >> 2)), view);
            (min, max) = (Vector3.Min(min, corner), Vector3.Max(max, corner));
        }
        toTexels = view * Matrix4x4.CreateTranslation(-min.X, -min.Y, 0);
        width = (int)(max.X - min.X);
        height = (int)(max.Y - min.Y);
        depths = new DepthRaster(faces, toTexels, width, height).Depths();
    }

    /// <summary>How much of a point's surroundings this view sees, from 0 to 1. The filter is three texels wide.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public float Visibility(Vector3 point)
    {
        if (!TryLocate(point, out var at, out var within)) return 1;
        var depth = Vector128.Create(within.Z);
        var sum = Vector128<float>.Zero;
        for (var row = 0; row < 4; row++)
        {
            var isSeen = Vector128.GreaterThan(Vector128.Create(depths, at + (row - 1) * width - 1), depth);
            sum += isSeen & Vector128.Create(row == 0 ? 1 - within.Y : row == 3 ? within.Y : 1);
        }
        return Vector128.Dot(sum, Vector128.Create(1 - within.X, 1, 1, within.X)) / 9;
    }

    /// <summary>How far a point lies behind the surface that this view sees.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public float Cover(Vector3 point)
    {
        if (!TryLocate(point, out var at, out var within)) return 0;
        var near = float.Lerp(depths[at], depths[at + 1], within.X);
        var far = float.Lerp(depths[at + width], depths[at + width + 1], within.X);
        return within.Z - float.Lerp(near, far, within.Y);
    }

    /// <summary>Blurs the surface. Where there is none, it takes one at the given depth.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public DepthView Blur(int passes, float farthest)
    {
        foreach (ref var depth in depths.AsSpan()) depth = MathF.Min(depth, farthest);
        var before = new float[depths.Length];
        for (var pass = 0; pass < passes; pass++)
        {
            depths.CopyTo(before, 0);
            for (var at = width; at < depths.Length - width; at++)
                depths[at] = (before[at] + before[at - 1] + before[at + 1] + before[at - width] + before[at + width]) / 5;
        }
        return this;
    }

    /// <summary>Finds a point's texel. <paramref name="within"/> is its place in that texel, and its depth.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    bool TryLocate(Vector3 point, out int at, out Vector3 within)
    {
        var seen = Vector3.Transform(point, toTexels);
        int x = (int)seen.X, y = (int)seen.Y;
        at = y * width + x;
        within = seen - new Vector3(x, y, 0);
        return x >= 1 && y >= 1 && x < width - 2 && y < height - 2;
    }
}
