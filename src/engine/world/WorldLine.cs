using System.Numerics;

namespace GameEngine;

/// <summary>A line through points of the world, its width turned to the camera.</summary>
public sealed class WorldLine : PaintedComponent
{
    readonly List<Vector3> points = [];
    Vector3 min, max;

    public Color StartColor { get; set; } = Color.White;
    public Color EndColor { get; set; } = Color.White;
    public float Width { get; set; } = 0.1f;

    /// <summary>How wide a soft light lies around it; 0 for none.</summary>
    public float Halo { get; set; }

    public IReadOnlyList<Vector3> Points => points;

    public void SetColor(Color color) => StartColor = EndColor = color;

    /// <summary>Replaces all points. None hides the line.</summary>
    public void SetPoints(params ReadOnlySpan<Vector3> through)
    {
        points.Clear();
        (min, max) = (new(float.MaxValue), new(float.MinValue));
        foreach (var point in through)
        {
            points.Add(point);
            (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
        }
    }

    internal override (Vector3, float) Extent =>
        points.Count < 2 ? (default, -1) : ((min + max) / 2, (max - min).Length() / 2 + Width + Halo);

    internal override void Paint(PaintBatch paint)
    {
        paint.Use(0);
        if (Halo > 0) Paint(paint, Width + Halo, 0.4f, 1);
        Paint(paint, Width, 1, 4);
    }

    void Paint(PaintBatch paint, float width, float strength, float edge)
    {
        var last = points.Count - 1;
        var isClosed = Vector3.DistanceSquared(points[0], points[last]) < 1e-4f;
        paint.BeginBand();
        for (var i = 0; i <= last; i++)
        {
            var before = points[i > 0 ? i - 1 : isClosed ? last - 1 : 0];
            var after = points[i < last ? i + 1 : isClosed ? 1 : last];
            paint.BandPoint(points[i], after - before, width, Color.Lerp(StartColor, EndColor, i / (float)last).Fade(strength),
                edge, IsAdditive);
        }
    }
}
