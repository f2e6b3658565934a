using System.Numerics;

namespace GameEngine;

/// <summary>A strip between two polylines of the world. It has its colour along the first and fades to nothing at the second.</summary>
public sealed class WorldRibbon : PaintedComponent
{
    /// <summary>The fade is painted in steps that fall off quadratically; a linear one would show a hard far edge.</summary>
    const int Steps = 3;

    readonly List<(Vector3 Near, Vector3 Far)> rungs = [];
    Vector3 min, max;

    public Color Color { get; set; } = Color.White;

    /// <summary>Replaces both edges, which have the same number of points. Fewer than two hide the ribbon.</summary>
    public void SetEdges(ReadOnlySpan<Vector3> near, ReadOnlySpan<Vector3> far)
    {
        rungs.Clear();
        min = new(float.MaxValue);
        max = new(float.MinValue);
        for (var i = 0; i < near.Length; i++)
        {
            rungs.Add((near[i], far[i]));
            min = Vector3.Min(min, Vector3.Min(near[i], far[i]));
            max = Vector3.Max(max, Vector3.Max(near[i], far[i]));
        }
    }

    internal override (Vector3, float) Extent => rungs.Count < 2 ? (default, -1) : ((min + max) / 2, (max - min).Length() / 2);

    internal override void Paint(PaintBatch paint)
    {
        paint.Use(0);
        for (var i = 0; i < rungs.Count; i++)
            for (var step = 0; step <= Steps; step++)
            {
                var share = step / (float)Steps;
                var position = Vector3.Lerp(rungs[i].Near, rungs[i].Far, share);
                var vertex = paint.Add(position, default, Color.Fade((1 - share) * (1 - share)), 1000, IsAdditive);
                var beside = vertex - (Steps + 1);
                if (i > 0 && step > 0) paint.Quad(beside - 1, beside, vertex, vertex - 1);
            }
    }
}
