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

    internal override (Vector3, float) Extent => points.Count < 2 ? (default, -1) : ((min + max) / 2, (max - min).Length() / 2 + Width + Halo);

    internal override void Paint(PaintBatch paint)
    {
        paint.Use(0);
        if (Halo > 0) Paint(paint, Width + Halo, 0.35f, 1, true);
        Paint(paint, Width, 1, 4, Shines);
    }

    void Paint(PaintBatch paint, float width, float strength, float edge, bool shines)
    {
        for (var i = 1; i < points.Count; i++)
        {
            Color from = Color.Lerp(StartColor, EndColor, (i - 1f) / (points.Count - 1)), to = Color.Lerp(StartColor, EndColor, i / (points.Count - 1f));
            paint.Band(points[i - 1], points[i], width, width, from.Fade(strength), to.Fade(strength), edge, shines);
        }
    }
}
