using System.Numerics;

namespace GameEngine;

/// <summary>A polyline in the world whose width faces the camera.</summary>
public sealed class WorldLine : PaintedComponent
{
    const float OutlineWidth = 0.05f;

    readonly List<Vector3> points = [];
    Vector3 min, max;

    public Color StartColor { get; set; } = Color.White;
    public Color EndColor { get; set; } = Color.White;
    public float Width { get; set; } = 0.1f;

    /// <summary>1 for a line that fades out sideways, higher for harder sides.</summary>
    public float Edge { get; set; } = 4;

    /// <summary>A thin edge on both sides, which keeps it readable on every ground; clear for none.</summary>
    public Color Outline { get; set; }

    public IReadOnlyList<Vector3> Points => points;

    public void SetColor(Color color) => StartColor = EndColor = color;

    /// <summary>Replaces all points. An empty list hides the line.</summary>
    public void SetPoints(params ReadOnlySpan<Vector3> through)
    {
        points.Clear();
        min = new(float.MaxValue);
        max = new(float.MinValue);
        foreach (var point in through)
        {
            points.Add(point);
            (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
        }
    }

    internal override (Vector3, float) Extent =>
        points.Count < 2 ? (default, -1) : ((min + max) / 2, (max - min).Length() / 2 + Width);

    internal override void Paint(PaintBatch paint)
    {
        paint.Use(0);
        if (Outline.A > 0)
            Paint(paint, Width + 2 * OutlineWidth, Outline.Fade(StartColor.A / 255f), Outline.Fade(EndColor.A / 255f), Edge);
        Paint(paint, Width, StartColor, EndColor, Edge);
    }

    void Paint(PaintBatch paint, float width, Color start, Color end, float edge)
    {
        var last = points.Count - 1;
        var isClosed = Vector3.DistanceSquared(points[0], points[last]) < 1e-4f;
        paint.BeginBand();
        for (var i = 0; i <= last; i++)
        {
            var before = points[i > 0 ? i - 1 : isClosed ? last - 1 : 0];
            var after = points[i < last ? i + 1 : isClosed ? 1 : last];
            paint.BandPoint(points[i], after - before, width, Color.Lerp(start, end, i / (float)last),
                edge, IsAdditive);
        }
    }
}
