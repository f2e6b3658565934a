using System.Numerics;

namespace GameEngine;

// Its place and size. What is stored is the difference from the rectangle that the anchors span; all else is found from it.
public partial class Element
{
    Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f);
    Vector2 anchored;
    Vector2 extra;

    /// <summary>Where it comes to span the element above, its own size and place no longer count: it fills that.</summary>
    public Anchor Anchor
    {
        get => new(anchorMin, anchorMax, pivot);
        set
        {
            var (before, now) = (anchorMax - anchorMin, value.Max - value.Min);
            if (before.X == 0 && now.X != 0) (extra.X, anchored.X) = (0, 0);
            if (before.Y == 0 && now.Y != 0) (extra.Y, anchored.Y) = (0, 0);
            Hold(value);
        }
    }

    /// <summary>Unlike <see cref="Anchor"/>, it keeps the margins.</summary>
    public Vector2 AnchorMin { get => anchorMin; set => Hold(Anchor with { Min = value }); }

    /// <inheritdoc cref="AnchorMin"/>
    public Vector2 AnchorMax { get => anchorMax; set => Hold(Anchor with { Max = value }); }

    /// <summary>The point of this rectangle, in shares of it, about which it turns and scales and that its position speaks of.</summary>
    public Vector2 Pivot { get => pivot; set => Hold(Anchor with { Pivot = value }); }

    /// <summary>From the anchor to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchored;
        set
        {
            if (anchored == value) return;
            anchored = value;
            PoseMoved();
            Moved();
        }
    }

    /// <inheritdoc cref="AnchoredPosition"/>
    public float X { get => anchored.X; set => AnchoredPosition = anchored with { X = value }; }

    /// <inheritdoc cref="AnchoredPosition"/>
    public float Y { get => anchored.Y; set => AnchoredPosition = anchored with { Y = value }; }

    /// <summary>Where the anchors are apart, it follows the element above; there, set the margins instead.</summary>
    public Vector2 Size
    {
        get => extra + Span;
        set
        {
            if (Vector2.DistanceSquared(Size, value) < 1e-6f) return;
            extra = value - Span;
            Resized();
        }
    }

    public float Width { get => Size.X; set => Size = Size with { X = value }; }
    public float Height { get => Size.Y; set => Size = Size with { Y = value }; }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => anchored - pivot * extra;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => anchored + (Vector2.One - pivot) * extra;
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The same distance from the anchors on all sides.</summary>
    public float Margin
    {
        get => OffsetMin.X;
        set => SetOffsets(new(value), new(-value));
    }

    /// <summary>The same in both directions.</summary>
    public float Scale
    {
        get => LocalScale.X;
        set
        {
            if (LocalScale.X != value || LocalScale.Y != value) LocalScale = new(value, value, 1);
        }
    }

    /// <summary>Degrees against the clock.</summary>
    public float Angle
    {
        get => MathF.Atan2(LocalRotation.Z, LocalRotation.W) * 360 / MathF.PI;
        set => LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, value * MathF.PI / 180);
    }

    /// <summary>From the pivot of the element above to this one's.</summary>
    public override Vector3 LocalPosition
    {
        get
        {
            var (size, corner) = SpaceAbove;
            return new(corner + AnchorPoint * size + anchored, base.LocalPosition.Z);
        }
        set
        {
            var (size, corner) = SpaceAbove;
            anchored = new Vector2(value.X, value.Y) - corner - AnchorPoint * size;
            base.LocalPosition = value;
        }
    }

    /// <summary>Its place as a plain object, for canvases that hang in the world.</summary>
    private protected Vector3 PlainLocalPosition { get => base.LocalPosition; set => base.LocalPosition = value; }

    /// <summary>Its lower left corner, relative to its pivot.</summary>
    public Vector2 Corner => -pivot * Size;

    /// <summary>Its centre, relative to its pivot.</summary>
    public Vector2 Center => (new Vector2(0.5f) - pivot) * Size;

    public bool Contains(Vector2 local)
    {
        var p = local - Corner;
        var size = Size;
        return p.X >= 0 && p.Y >= 0 && p.X <= size.X && p.Y <= size.Y;
    }

    /// <summary>Converts a point relative to its pivot to window pixels from the lower left corner.</summary>
    public Vector2 ToScreen(Vector2 local)
    {
        var world = Vector3.Transform(new Vector3(local, 0), World);
        return Canvas?.ToScreen(world) ?? new Vector2(world.X, world.Y) * Interface.PixelsPerUnit;
    }

    /// <summary>From pixels of the window to a point seen from its pivot. Fails when its canvas is out of the camera's sight.</summary>
    public bool TryToLocal(Vector2 screen, out Vector2 local)
    {
        local = default;
        var onCanvas = screen / Interface.PixelsPerUnit;
        if (Canvas is { } canvas && !canvas.TryFromScreen(screen, out onCanvas)) return false;
        if (!Matrix3x2.Invert(OnCanvas, out var inverse)) return false;
        local = Vector2.Transform(onCanvas, inverse);
        return true;
    }

    /// <summary>From its own space to that of its canvas.</summary>
    internal Matrix3x2 OnCanvas
    {
        get
        {
            var m = World;
            if (Canvas is { IsInWorld: true } canvas && Matrix4x4.Invert(canvas.World, out var inverse)) m *= inverse;
            return new(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);
        }
    }

    Vector2 AnchorPoint => anchorMin + (anchorMax - anchorMin) * pivot;

    Vector2 Span => anchorMin == anchorMax ? default : (anchorMax - anchorMin) * SpaceAbove.size;

    (Vector2 size, Vector2 corner) SpaceAbove
    {
        get
        {
            if (ParentElement is not { } above) return default;
            var size = above.Size;
            return (size, above.ChildrenShift - above.pivot * size);
        }
    }

    void Hold(Anchor value)
    {
        if (Anchor == value) return;
        (anchorMin, anchorMax, pivot) = (value.Min, value.Max, value.Pivot);
        Resized();
    }

    void SetOffsets(Vector2 min, Vector2 max)
    {
        extra = max - min;
        anchored = min + pivot * extra;
        Resized();
    }

    protected override void PoseSet() => Moved();

    /// <summary>How far its surface, and with it all that lies on it, is moved for the moment.</summary>
    protected virtual Vector2 ChildrenShift => default;

    /// <summary>Called when its size may have changed.</summary>
    protected virtual void SizeChanged() { }

    internal void Resized()
    {
        PoseMoved();
        SizeChanged();
        LayOutLater();
        Redraw();
        ResizeBelow(this);
    }

    static void ResizeBelow(SceneObject above)
    {
        foreach (var child in above.Children)
        {
            if (child is not Element element) ResizeBelow(child);
            else if (element.anchorMin != element.anchorMax) element.Resized();
        }
    }
}
