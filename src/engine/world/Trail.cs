/*
 * Records where the object has been and paints those points as one band that narrows and fades
 * with age. LateUpdate drops expired points and adds new ones at the end, so the list stays
 * ordered from oldest to newest. Extent and Paint read that list, and Paint needs at least one
 * point while the trail is shown.
 */
using System.Numerics;

namespace GameEngine;

/// <summary>A ribbon that follows its object and fades behind it.</summary>
public sealed class Trail : PaintedComponent
{
    const float Step = 0.08f;

    readonly List<(Vector3 at, double when)> points = [];

    /// <summary>Seconds until a piece of it is gone.</summary>
    public float Duration { get; set; } = 0.4f;

    public float Width { get; set; } = 0.15f;
    public Color Color { get; set; } = Color.White;

    /// <summary>Whether it extends while its object moves. Existing segments fade regardless.</summary>
    public bool IsShown { get; set; } = true;

    public void Clear() => points.Clear();

    protected override void LateUpdate()
    {
        // Time order puts the expired points at the front, so the count stops at the first young
        // one.
        var old = 0;
        while (old < points.Count && Clock.Seconds - points[old].when > Duration) old++;
        points.RemoveRange(0, old);
        if (!IsShown) return;
        var here = Object.Position;
        if (points.Count == 0 || Vector3.DistanceSquared(points[^1].at, here) > Step * Step) points.Add((here, Clock.Seconds));
    }

    protected override void Disabled()
    {
        base.Disabled();
        Clear();
    }

    internal override (Vector3, float) Extent
    {
        get
        {
            // A radius of -1 marks an empty trail, for which Paint's points[^1] would throw.
            if (points.Count == 0) return (default, -1);
            var here = Object.Position;
            var far = 0f;
            foreach (var (at, _) in points) far = MathF.Max(far, Vector3.Distance(at, here));
            return (here, far + Width);
        }
    }

    internal override void Paint(PaintBatch paint)
    {
        paint.Use(0);
        paint.BeginBand();
        for (var i = 0; i < points.Count; i++)
        {
            // With a Duration of 0.4, a point 0.1 seconds old keeps 0.75 of its width.
            var left = 1 - (float)(Clock.Seconds - points[i].when) / Duration;
            var next = i + 1 < points.Count ? points[i + 1].at : Object.Position;
            paint.BandPoint(points[i].at, next - points[Math.Max(i - 1, 0)].at, Width * left, Color.Fade(left), 2, IsAdditive);
        }
        // Joins the newest point to the object, which may have moved up to Step since.
        if (IsShown) paint.BandPoint(Object.Position, Object.Position - points[^1].at, Width, Color, 2, IsAdditive);
    }
}
