using SkiaSharp;

namespace GameEngine;

// Pictures of whole groups are kept and drawn again only when something in them changed. What changes often (a knob, a
// counter, a page that slides in) is found out by itself and gets a picture of its own, so that the rest can stay.
public partial class Element
{
    const int Soon = 90, RestAfter = 180;

    bool visible = true;
    bool keepsOwnPicture;
    long lastChange = long.MinValue / 2, busyUntil = long.MinValue;

    /// <summary>Whether it shows itself. What lies below it is not meant.</summary>
    public bool Visible { get => visible; set => SetLook(ref visible, value); }

    /// <summary>Always caches this element in its own layer. Set it for elements that will move.</summary>
    public bool HasOwnLayer { get => keepsOwnPicture; set { keepsOwnPicture = value; ParentElement?.Redraw(); } }

    /// <summary>Draws itself, without its children: from (0, 0) in the upper left corner to its size, y down.</summary>
    protected internal virtual void Draw(SKCanvas canvas) { }

    /// <summary>Children show only within its rectangle.</summary>
    protected internal virtual bool ClipsChildren => false;

    /// <summary>The corner radius of the clip rectangle.</summary>
    protected internal virtual float ClipRadius => 0;

    /// <summary>To be called when what <see cref="Draw"/> shows has changed.</summary>
    protected internal void Redraw()
    {
        NoteChange();
        SpoilPicture(this);
    }

    /// <summary>Sets what <see cref="Draw"/> shows. False when it is so already.</summary>
    protected bool SetLook<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return false;
        field = value;
        Redraw();
        return true;
    }

    /// <summary>It looks the same, but elsewhere, turned, scaled or faded.</summary>
    void Moved()
    {
        NoteChange();
        if (!IsApart) SpoilPicture(ParentElement);
    }

    /// <summary>It had its own layer when its parent's layer was last painted.</summary>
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
