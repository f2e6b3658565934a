using System.Numerics;

namespace GameEngine;

// Sizes and places that follow from the content. They are found once a frame, before drawing, or at once on request.
public partial class Element
{
    bool fitWidth, fitHeight, ignoresLayout;

    /// <summary>As wide as its content asks for.</summary>
    public bool FitWidth { get => fitWidth; set { fitWidth = value; LayOutLater(); } }

    /// <summary>As high as its content asks for.</summary>
    public bool FitHeight { get => fitHeight; set { fitHeight = value; LayOutLater(); } }

    /// <summary>The row, column or grid above it passes it over.</summary>
    public bool IgnoresLayout { get => ignoresLayout; set { ignoresLayout = value; ParentElement?.LayOutLater(); } }

    /// <summary>The size its content asks for.</summary>
    public virtual Vector2 PreferredSize => Size;

    public float PreferredWidth => PreferredSize.X;
    public float PreferredHeight => PreferredSize.Y;

    /// <summary>Lays out this element at once, with all below it, and all above it that depend on it.</summary>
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

    /// <summary>Whether it decides where its children are.</summary>
    protected virtual bool ArrangesChildren => false;

    /// <summary>Puts its children in their places; their own sizes are settled.</summary>
    protected virtual void Arrange() { }

    static bool isLayingOut;
    static int layoutChanges;

    internal void LayOutTree()
    {
        // A wrapped text's height depends on its width, and that on its neighbours: a few rounds settle it.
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
