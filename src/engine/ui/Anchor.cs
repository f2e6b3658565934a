using System.Numerics;

namespace GameEngine;

/// <summary>
/// How a rectangle is attached to its parent: two anchor points as fractions of the parent (0, 0 is the lower left), and the pivot that
/// its position refers to.
/// </summary>
public readonly record struct Anchor(Vector2 Min, Vector2 Max, Vector2 Pivot)
{
    public static readonly Anchor TopLeft = At(0, 1), Top = At(0.5f, 1), TopRight = At(1, 1);
    public static readonly Anchor Left = At(0, 0.5f), Center = At(0.5f, 0.5f), Right = At(1, 0.5f);
    public static readonly Anchor BottomLeft = At(0, 0), Bottom = At(0.5f, 0), BottomRight = At(1, 0);

    /// <summary>Fills the parent.</summary>
    public static readonly Anchor Fill = new(new(0, 0), new(1, 1), new(0.5f, 0.5f));

    /// <summary>As wide as the parent, at its upper or lower edge.</summary>
    public static readonly Anchor TopEdge = new(new(0, 1), new(1, 1), new(0.5f, 1)), BottomEdge = new(new(0, 0), new(1, 0), new(0.5f, 0));

    /// <summary>As high as the parent, at its left or right edge.</summary>
    public static readonly Anchor LeftEdge = new(new(0, 0), new(0, 1), new(0, 0.5f)), RightEdge = new(new(1, 0), new(1, 1), new(1, 0.5f));

    /// <summary>Attaches a point of the element to the same point of its parent.</summary>
    public static Anchor At(float x, float y) => new(new(x, y), new(x, y), new(x, y));
}
