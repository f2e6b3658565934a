using System.Numerics;

namespace GameEngine;

/// <summary>A disc or ring on the ground at its object: a blob shadow, a blast radius, a progress ring.</summary>
public sealed class GroundDisc : PaintedComponent
{
    /// <summary>In map units.</summary>
    const float OutlineWidth = 0.055f, Feather = 0.02f;

    public Color Color { get; set; } = new(20, 40, 50, 120);
    public float Radius { get; set; } = 0.5f;

    /// <summary>The part of the radius that is left open inside, from 0 (a disc) to 1.</summary>
    public float Hole { get; set; }

    /// <summary>How much of the round is there, from 0 to 1, clockwise from the object's forward.</summary>
    public float Fill { get; set; } = 1;

    /// <summary>Its colour runs out towards the rim.</summary>
    public bool IsSoft { get; set; }

    /// <summary>How high it lies above its object's foot.</summary>
    public float Height { get; set; } = 0.03f;

    /// <summary>It turns to the camera instead of lying flat, and fills clockwise from the top.</summary>
    public bool FacesCamera { get; set; }

    /// <summary>A thin edge on both sides of the ring, which keeps it readable on every ground; clear for none.</summary>
    public Color Outline { get; set; }

    float Size => Radius * Scale;

    internal override (Vector3, float) Extent => Size is > 0 and var size && Fill > 0 ? (Object.Position, size) : (default, -1);

    internal override void Paint(PaintBatch paint)
    {
        if (Color.A == 0) return;
        paint.Use(0);
        var size = Size;
        var forward = FacesCamera ? paint.Up : Directions.OnGround(Object.Yaw);
        var right = FacesCamera ? paint.Right : new(forward.Z, 0, -forward.X);
        if (Outline.A > 0) Paint(paint, right, forward, size * Hole - OutlineWidth, size + OutlineWidth, Outline.Fade(Color.A / 255f));
        Paint(paint, right, forward, size * Hole, size, Color);
    }

    void Paint(PaintBatch paint, Vector3 right, Vector3 forward, float inner, float outer, Color color)
    {
        var center = Object.Position + new Vector3(0, Height, 0);
        var fill = Math.Min(Fill, 1);
        inner = Math.Max(inner, 0);
        if (inner == 0 && fill == 1)
        {
            paint.Spot(center, right * outer, forward * outer, color, IsSoft ? 1.6f : outer * 40, IsAdditive);
            return;
        }
        // The strip's coordinate runs from -1 to 1 across a hard ring, which feathers both its edges.
        var edge = IsSoft ? 1 : inner == 0 ? outer / Feather : Math.Max((outer - inner) / 2 / Feather, 1.5f);
        var (innerSpot, outerSpot) = IsSoft ? (1, 0) : inner == 0 ? (0, 1) : (-1, 1);
        var parts = Math.Max(3, (int)(MathF.Ceiling(Math.Clamp(outer * 12, 24, 96)) * fill));
        uint lastInner = 0, lastOuter = 0;
        for (var i = 0; i <= parts; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * fill * i / parts);
            var direction = right * sin + forward * cos;
            var innerVertex = paint.Add(center + direction * inner, new(0, innerSpot), color, edge, IsAdditive);
            var outerVertex = paint.Add(center + direction * outer, new(0, outerSpot), color, edge, IsAdditive);
            if (i > 0) paint.Quad(lastInner, lastOuter, outerVertex, innerVertex);
            lastInner = innerVertex;
            lastOuter = outerVertex;
        }
    }
}
