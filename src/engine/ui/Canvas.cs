using System.Numerics;
using SkiaSharp;

namespace GameEngine;

/// <summary>
/// The root of a tree of elements. It normally covers the window; a world canvas has its own size and is placed at its object, scaled
/// from canvas units to world units.
/// </summary>
public sealed class Canvas : Element
{
    /// <summary>The minimum size of a window's canvas. In windows with another aspect ratio, one dimension is larger.</summary>
    public static readonly Vector2 Reference = new(1920, 1080);

    int order;

    public Canvas(string name = "") : base(name)
    {
        Anchor = Anchor.BottomLeft;
        FitWindow();
    }

    /// <summary>Canvases with a higher order are drawn on top, regardless of their scene.</summary>
    public int Order
    {
        get => order;
        set
        {
            order = value;
            Interface.Sort();
        }
    }

    /// <summary>Whether the canvas is placed in the 3D world instead of covering the window.</summary>
    public bool IsInWorld { get; init; }

    /// <summary>The camera that views a world canvas. Without a camera, the canvas is invisible.</summary>
    public IProjection? Camera { get; set; }

    internal bool LayoutIsOld { get; set; } = true;

    public override Vector3 LocalPosition
    {
        get => IsInWorld ? PlainLocalPosition : default;
        set => PlainLocalPosition = value;
    }

    public Vector2 ToScreen(Vector3 world)
    {
        if (!IsInWorld) return new Vector2(world.X, world.Y) * Interface.PixelsPerUnit;
        var clip = Vector4.Transform(world, Camera?.ViewProjection ?? Matrix4x4.Identity);
        return (new Vector2(clip.X, clip.Y) / clip.W + Vector2.One) / 2 * Interface.ScreenSize;
    }

    /// <summary>Converts window pixels to a point on the canvas. Returns false when the canvas is not visible.</summary>
    public bool TryFromScreen(Vector2 screen, out Vector2 onCanvas)
    {
        onCanvas = screen / Interface.PixelsPerUnit;
        if (!IsInWorld) return true;
        if (Camera == null || !ToPixels(Interface.ScreenSize).TryInvert(out var back)) return false;
        var p = back.MapPoint(screen.X, Interface.ScreenSize.Y - screen.Y);
        onCanvas = new(p.X, p.Y);
        return float.IsFinite(p.X) && float.IsFinite(p.Y);
    }

    /// <summary>Converts a point on the canvas to window pixels from the upper left corner.</summary>
    internal SKMatrix ToPixels(Vector2 screen)
    {
        var half = screen / 2;
        if (!IsInWorld)
        {
            var scale = Interface.PixelsPerUnitOf(screen);
            return new(scale, 0, 0, 0, -scale, screen.Y, 0, 0, 1);
        }
        // The canvas lies at z = 0, so three of the four columns of the transform to clip space describe a homography.
        var m = World * (Camera?.ViewProjection ?? Matrix4x4.Identity);
        m *= 1 / m.M44;
        return new(
            (m.M11 + m.M14) * half.X, (m.M21 + m.M24) * half.X, (m.M41 + 1) * half.X,
            (m.M14 - m.M12) * half.Y, (m.M24 - m.M22) * half.Y, (1 - m.M42) * half.Y,
            m.M14, m.M24, 1);
    }

    internal void FitWindow()
    {
        if (!IsInWorld) Size = Interface.ScreenSize / Interface.PixelsPerUnit;
    }

    protected override void ActivityChanged()
    {
        base.ActivityChanged();
        if (ActiveInTree) Interface.Add(this);
        else Interface.Remove(this);
    }

    protected override void Removed()
    {
        Interface.Remove(this);
        base.Removed();
    }
}
