using System.Numerics;

namespace GameEngine;

/// <summary>
/// Something flat in the world, drawn after the solids: a mark on the ground, a line, sparks, a sprite, a text. Solids
/// in front hide it.
/// </summary>
public abstract class PaintedComponent : Component
{
    /// <summary>The render layer, from 0 to 31: cameras choose which they see.</summary>
    public int Layer { get; set; }

    /// <summary>Things of a higher sorting layer lie on top; within one, those of a higher order; then the nearer.</summary>
    public int SortingLayer { get; set; }

    /// <inheritdoc cref="SortingLayer"/>
    public int SortingOrder { get; set; }

    /// <summary>It adds its light to what is behind it instead of covering it.</summary>
    public bool Shines { get; set; }

    /// <summary>The ball that holds all of it, so that nobody draws what is not seen.</summary>
    internal abstract (Vector3 Middle, float Radius) Extent { get; }

    internal float Distance;

    internal abstract void Paint(PaintBatch paint);

    protected override void Enabled() => WorldRenderer.Painted.Add(this);
    protected override void Disabled() => WorldRenderer.Painted.Remove(this);
}
