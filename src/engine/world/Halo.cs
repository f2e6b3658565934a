using System.Numerics;

namespace GameEngine;

/// <summary>An additive glow around a light source: lamps, fires, glowing cells.</summary>
public sealed class Halo : PaintedComponent
{
    public Halo() => IsAdditive = true;

    public Color Color { get; set; } = Color.White;
    public float Radius { get; set; } = 1;

    internal override (Vector3, float) Extent => (Object.Position, Radius);

    internal override void Paint(PaintBatch paint)
    {
        paint.Use(0);
        // Towards the camera, so that the thing itself does not cut into its light.
        var middle = Object.Position + Vector3.Normalize(paint.Eye - Object.Position) * Radius * 0.3f;
        paint.Spot(middle, paint.Right * Radius, paint.Up * Radius, Color, 1, IsAdditive);
    }
}
