using System.Numerics;

namespace GameEngine;

// Sizes and positions that depend on the content. They are updated once a frame before drawing, or immediately on request.
public partial class Element
{
    bool fitWidth, fitHeight, ignoresLayout;

    /// <summary>Whether the width follows the content.</summary>
    public bool FitWidth { get => fitWidth; set { fitWidth = value; LayOutLater(); } }

    /// <summary>Whether the height follows the content.</summary>
    public bool FitHeight { get => fitHeight; set { fitHeight = value; LayOutLater(); } }

    /// <summary>Whether the parent row, column or grid leaves the element out of its layout.</summary>
    public bool IgnoresLayout { get => ignoresLayout; set { ignoresLayout = value; ParentElement?.LayOutLater(); } }

    /// <summary>The size that the content needs.</summary>
    public virtual Vector2 PreferredSize => Size;

    public float PreferredWidth => PreferredSize.X;
    public float PreferredHeight => PreferredSize.Y;

    /// <summary>Updates the layout of the element, its descendants, and all ancestors that depend on it.</summary>
    public void LayOutNow()
    {
        var top = this;
        while (top.ParentElement is { } above and not GameEngine.Canvas && (above.fitWidth || above.fitHeight || above.ArrangesChildren))
            top = above;
        top.LayOutTree();
    }

    internal void LayOutLater()
    {
        layoutChanges++;
        if (!isLayingOut && Canvas is { } canvas) canvas.LayoutIsOld = true;
    }

    /// <summary>Whether the element positions its children.</summary>
    protected virtual bool ArrangesChildren => false;

    /// <summary>Positions the children, whose own sizes are final.</summary>
    protected virtual void Arrange() { }

    static bool isLayingOut;
    static int layoutChanges;

    internal void LayOutTree()
    {
        // The height of wrapped text depends on its width, which may depend on its neighbours, so the layout takes a few passes.
        const int mostRounds = 4;
        if (isLayingOut) return;
        isLayingOut = true;
        try
        {
            for (var round = 0; round < mostRounds; round++)
            {
                var before = layoutChanges;
                Settle(this);
                if (layoutChanges == before) break;
            }
        }
        finally { isLayingOut = false; }
    }

    static void Settle(SceneObject o)
    {
        foreach (var child in o.Children)
            if (child.Active) Settle(child);
        if (o is not Element element) return;
        if (element.ArrangesChildren) element.Arrange();
        if (!element.fitWidth && !element.fitHeight) return;
        var preferred = element.PreferredSize;
        element.Size = new(element.fitWidth ? preferred.X : element.Width, element.fitHeight ? preferred.Y : element.Height);
    }
}
