using System.Numerics;

namespace GameEngine;

// Position and size, stored as offsets from the rectangle between the two anchors.
public partial class Element
{
    Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f);
    Vector2 anchored;
    Vector2 extra;

    /// <summary>The anchors and the pivot. In a direction in which the anchors begin to span the parent, the element fills it.</summary>
    public Anchor Anchor
    {
        get => new(anchorMin, anchorMax, pivot);
        set
        {
            var (before, now) = (anchorMax - anchorMin, value.Max - value.Min);
            if (before.X == 0 && now.X != 0)
            {
                extra.X = 0;
                anchored.X = 0;
            }
            if (before.Y == 0 && now.Y != 0)
            {
                extra.Y = 0;
                anchored.Y = 0;
            }
            Hold(value);
        }
    }

    /// <summary>Unlike <see cref="Anchor"/>, setting it keeps the margins.</summary>
    public Vector2 AnchorMin { get => anchorMin; set => Hold(Anchor with { Min = value }); }

    /// <inheritdoc cref="AnchorMin"/>
    public Vector2 AnchorMax { get => anchorMax; set => Hold(Anchor with { Max = value }); }

    /// <summary>The centre of rotation and scaling, as a fraction of the element's size. Positions refer to it.</summary>
    public Vector2 Pivot { get => pivot; set => Hold(Anchor with { Pivot = value }); }

    /// <summary>The offset of the pivot from the anchor.</summary>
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

    /// <summary>When the anchors are apart, the size follows the parent; set the margins instead.</summary>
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

    /// <summary>The offset of the lower left corner from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => anchored - pivot * extra;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>The offset of the upper right corner from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => anchored + (Vector2.One - pivot) * extra;
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The distance from the anchors, equal on all sides.</summary>
    public float Margin
    {
        get => OffsetMin.X;
        set => SetOffsets(new(value), new(-value));
    }

    /// <summary>The scale, equal in both directions.</summary>
    public float Scale
    {
        get => LocalScale.X;
        set
        {
            if (LocalScale.X != value || LocalScale.Y != value) LocalScale = new(value, value, 1);
        }
    }

    /// <summary>In degrees, anticlockwise.</summary>
    public float Angle
    {
        get => MathF.Atan2(LocalRotation.Z, LocalRotation.W) * 360 / MathF.PI;
        set => LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, value * MathF.PI / 180);
    }

    /// <summary>The position relative to the parent's pivot.</summary>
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

    /// <summary>The transform of the object itself, for canvases in the 3D world.</summary>
    private protected Vector3 PlainLocalPosition { get => base.LocalPosition; set => base.LocalPosition = value; }

    /// <summary>The lower left corner, relative to the pivot.</summary>
    public Vector2 Corner => -pivot * Size;

    /// <summary>The centre, relative to the pivot.</summary>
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

    /// <summary>Converts window pixels to a point relative to the pivot. Returns false when the canvas is not visible.</summary>
    public bool TryToLocal(Vector2 screen, out Vector2 local)
    {
        local = default;
        var onCanvas = screen / Interface.PixelsPerUnit;
        if (Canvas is { } canvas && !canvas.TryFromScreen(screen, out onCanvas)) return false;
        if (!Matrix3x2.Invert(OnCanvas, out var inverse)) return false;
        local = Vector2.Transform(onCanvas, inverse);
        return true;
    }

    /// <summary>The transform from the element's space to its canvas.</summary>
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
        anchorMin = value.Min;
        anchorMax = value.Max;
        pivot = value.Pivot;
        Resized();
    }

    void SetOffsets(Vector2 min, Vector2 max)
    {
        extra = max - min;
        anchored = min + pivot * extra;
        Resized();
    }

    protected override void PoseSet() => Moved();

    /// <summary>A temporary offset of the element's surface and children.</summary>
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
