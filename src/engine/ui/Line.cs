using System.Numerics;

namespace GameEngine;

/// <summary>The base of rows and columns: lays out its active children along one axis.</summary>
public abstract class Line(string name, bool isRow) : Element(name)
{
    float gap;

    public float Gap { get => gap; set { gap = value; LayOutLater(); } }

    /// <summary>The free space inside the four edges.</summary>
    public float Padding { get; set { field = value; LayOutLater(); } }

    /// <summary>The alignment along the line, when there is space left.</summary>
    public Align Align { get; set { field = value; LayOutLater(); } }

    /// <summary>The alignment across the line.</summary>
    public Align Across { get; set { field = value; LayOutLater(); } } = Align.Middle;

    /// <summary>Whether children fill the line's cross axis.</summary>
    public bool StretchAcross { get; set { field = value; LayOutLater(); } }

    /// <summary>Whether children share the whole length equally.</summary>
    public bool ShareLength { get; set { field = value; LayOutLater(); } }

    protected override bool ArrangesChildren => true;

    public override Vector2 PreferredSize => ContentSize;

    /// <summary>The size that the children need. Subclasses may return more; <see cref="Align"/> then positions the children.</summary>
    Vector2 ContentSize
    {
        get
        {
            var (length, width, count) = (0f, 0f, 0);
            foreach (var child in Children)
            {
                if (!child.Active || child is not Element { IgnoresLayout: false } element) continue;
                length += Along(element.Size);
                width = Math.Max(width, AcrossOf(element.Size));
                count++;
            }
            return Turned(length + gap * Math.Max(0, count - 1) + 2 * Padding, width + 2 * Padding);
        }
    }

    protected override void Arrange()
    {
        var count = 0;
        foreach (var child in Children)
            if (child.Active && child is Element { IgnoresLayout: false }) count++;
        if (count == 0) return;

        var length = Along(Size) - 2 * Padding;
        var width = AcrossOf(Size) - 2 * Padding;
        var share = (length - gap * (count - 1)) / count;
        var free = ShareLength ? 0 : length + 2 * Padding - Along(ContentSize);
        var at = Padding + Part(Align) * free;
        foreach (var child in Children)
        {
            if (!child.Active || child is not Element { IgnoresLayout: false } element) continue;
            element.Anchor = Anchor.TopLeft with { Pivot = element.Pivot };
            if (ShareLength || StretchAcross)
                element.Size = Turned(ShareLength ? share : Along(element.Size), StretchAcross ? width : AcrossOf(element.Size));
            var size = element.Size;
            var corner = Turned(at, Padding + Part(Across) * (width - AcrossOf(size)));
            element.AnchoredPosition = new Vector2(corner.X, -corner.Y) + new Vector2(element.Pivot.X, element.Pivot.Y - 1) * size;
            at += Along(size) + gap;
        }
    }

    static float Part(Align align) => (int)align / 2f;

    float Along(Vector2 v) => isRow ? v.X : v.Y;
    float AcrossOf(Vector2 v) => isRow ? v.Y : v.X;
    Vector2 Turned(float along, float across) => isRow ? new(along, across) : new(across, along);
}
