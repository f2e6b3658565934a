using SkiaSharp;

namespace GameEngine;

// An element's subtree can be cached in a layer, which is repainted only when something in it has changed. Elements that change often,
// such as a knob, a counter or a page that slides in, are detected and get layers of their own, so that the other layers stay valid.
public partial class Element
{
    const int Soon = 90, RestAfter = 180;

    bool visible = true;
    bool keepsOwnPicture;
    long lastChange = long.MinValue / 2, busyUntil = long.MinValue;

    /// <summary>Whether the element itself draws anything. Does not include its descendants.</summary>
    public bool Visible { get => visible; set => SetLook(ref visible, value); }

    /// <summary>Always caches this element in its own layer. Set it for elements that will move.</summary>
    public bool HasOwnLayer { get => keepsOwnPicture; set { keepsOwnPicture = value; ParentElement?.Redraw(); } }

    /// <summary>Draws the element without its children. The origin is its upper left corner, with y downwards.</summary>
    protected internal virtual void Draw(SKCanvas canvas) { }

    /// <summary>Whether children are clipped to the element's rectangle.</summary>
    protected internal virtual bool ClipsChildren => false;

    /// <summary>The corner radius of the clip rectangle.</summary>
    protected internal virtual float ClipRadius => 0;

    /// <summary>Must be called when the output of <see cref="Draw"/> has changed.</summary>
    protected internal void Redraw()
    {
        NoteChange();
        SpoilPicture(this);
    }

    /// <summary>Sets a field that <see cref="Draw"/> reads. Returns false when the value is unchanged.</summary>
    protected bool SetLook<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return false;
        field = value;
        Redraw();
        return true;
    }

    /// <summary>Marks a change of position, rotation, scale or opacity, which needs no repainting.</summary>
    void Moved()
    {
        NoteChange();
        if (!IsApart) SpoilPicture(ParentElement);
    }

    /// <summary>Whether the element had its own layer when its parent's layer was last painted.</summary>
    internal bool IsApart { get; set; }

    internal bool PictureIsOld { get; set; } = true;

    internal bool WasDrawn { get; set; }

    internal bool WantsOwnPicture => keepsOwnPicture || Clock.Frame < busyUntil;

    void NoteChange()
    {
        Interface.Changes++;
        var frame = Clock.Frame;
        if (!WasDrawn || frame == lastChange) return;
        if (frame - lastChange < Soon) busyUntil = frame + RestAfter;
        lastChange = frame;
    }

    static void SpoilPicture(Element? element)
    {
        for (var e = element; e != null; e = e.ParentElement)
        {
            if (!e.IsApart && e is not GameEngine.Canvas) continue;
            e.PictureIsOld = true;
            return;
        }
    }

    internal ElementLayer? KeptPicture { get; set; }

    internal void DropPicture()
    {
        KeptPicture?.Dispose();
        KeptPicture = null;
        PictureIsOld = true;
    }
}
