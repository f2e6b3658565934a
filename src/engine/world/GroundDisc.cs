using System.Numerics;

namespace GameEngine;

/// <summary>
/// A disc or a ring that lies flat where its object stands: the dark spot under a figure, a blast's reach, a ring that
/// fills up.
/// </summary>
public sealed class GroundDisc : PaintedComponent
{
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

    float Size => Radius * Scale;

    internal override (Vector3, float) Extent => (Object.Position, Size);

    internal override void Paint(PaintBatch paint)
    {
        var size = Size;
        if (size <= 0 || Fill <= 0 || Color.A == 0) return;
        paint.Use(0);
        var middle = Object.Position + new Vector3(0, Height, 0);
        if (Hole <= 0 && Fill >= 1)
        {
            paint.Spot(middle, new(size, 0, 0), new(0, 0, size), Color, IsSoft ? 1.6f : size * 40, IsAdditive);
            return;
        }
        var parts = Math.Max(3, (int)(MathF.Ceiling(Math.Clamp(size * 12, 24, 96)) * Math.Min(Fill, 1)));
        var yaw = Object.Yaw;
        uint lastInner = 0, lastOuter = 0;
        for (var i = 0; i <= parts; i++)
        {
            var way = Directions.OnGround(yaw + 360 * Math.Min(Fill, 1) * i / parts) * size;
            var inner = paint.Add(middle + way * Hole, new(0, IsSoft ? 1 : 0), Color, IsSoft ? 1 : 1000, IsAdditive);
            var outer = paint.Add(middle + way, default, Color, 1000, IsAdditive);
            if (i > 0) paint.Quad(lastInner, lastOuter, outer, inner);
            (lastInner, lastOuter) = (inner, outer);
        }
    }
}
