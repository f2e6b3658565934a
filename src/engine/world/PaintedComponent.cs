using System.Numerics;

namespace GameEngine;

/// <summary>
/// The base of transparent things in the world: ground marks, lines, particles, sprites, texts. They are drawn after the solids and are
/// depth-tested against them.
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
    public bool IsAdditive { get; set; }

    /// <summary>Solids do not hide it: names, bars and numbers.</summary>
    public bool IsOnTop { get; set; }

    /// <summary>A camera saw it in one of the last frames, or it has only just appeared.</summary>
    public bool IsVisible => Clock.Frame - LastVisibleFrame <= 2;

    internal long LastVisibleFrame;

    /// <summary>The bounding sphere, used for culling.</summary>
    internal abstract (Vector3 Middle, float Radius) Extent { get; }

    internal abstract void Paint(PaintBatch paint);

    /// <summary>How large one unit of its object is in the world.</summary>
    private protected float Scale => SceneObject.ScaleOf(Object);

    static long lastNumber;
    long number;
    float depth;

    /// <summary>Notes how far it lies along the view, before it is compared.</summary>
    internal void Measure(Camera camera, Vector3 middle) => depth = Vector3.Dot(middle - camera.Object.Position, camera.Object.Forward);

    /// <summary>What lies lower comes first; of equals, what was shown earlier.</summary>
    internal static int Compare(PaintedComponent a, PaintedComponent b) =>
        a.SortingLayer != b.SortingLayer ? a.SortingLayer.CompareTo(b.SortingLayer)
        : a.SortingOrder != b.SortingOrder ? a.SortingOrder.CompareTo(b.SortingOrder)
        : a.depth != b.depth ? b.depth.CompareTo(a.depth)
        : a.number.CompareTo(b.number);

    protected override void Enabled()
    {
        number = ++lastNumber;
        LastVisibleFrame = Clock.Frame;
        WorldRenderer.Painted.Add(this);
    }

    protected override void Disabled() => WorldRenderer.Painted.Remove(this);
}
