namespace GameEngine;

// Views are written as trees of object initialisers. Elements that are needed later are assigned to variables on the way.
//
//     Label title;
//     var view = new Element("Letter")
//     {
//         Anchor = Anchor.Fill,
//         Children =
//         {
//             (title = new Label("Title") { Anchor = Anchor.Top, Y = -40, Text = "A LETTER", FontSize = 48 }),
//             new Row
//             {
//                 Anchor = Anchor.Center, Gap = 20, FitWidth = true, FitHeight = true,
//                 Children = { new Button("Answer") { Size = new(200, 80), OnClick = Answer }, new Button("Close") { ... } },
//             },
//         },
//     };
//     canvas.Children.Add(view);
//
// Lengths are in units of a canvas that is at least 1920 wide and 1080 high. x points right and y up, from the anchor in the
// parent, so elements at the top edge have a negative Y. Later children are drawn on top. Behaviour is added as components, as to any
// object. Engine elements have no styling; the game's styled elements are defined in one place.

/// <summary>
/// A rectangle on a canvas and the base of all interface elements. A plain one draws nothing and only groups its children.
/// </summary>
public partial class Element(string name = "") : SceneObject(name)
{
    float opacity = 1;
    int? lift;

    /// <summary>The opacity of the element and its descendants, from 0 to 1. Does not affect touches.</summary>
    public float Opacity
    {
        get => opacity;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (opacity == value) return;
            opacity = value;
            Moved();
        }
    }

    /// <summary>
    /// Draws the element and its descendants above all canvases, and tests them first for touches, without changing their parent.
    /// Elements with higher values are on top; null restores the normal order.
    /// </summary>
    public int? Lift
    {
        get => lift;
        set
        {
            if (lift == value) return;
            lift = value;
            Interface.KeepLifted(this);
            ParentElement?.Redraw();
        }
    }

    /// <summary>The nearest ancestor that is an element.</summary>
    public Element? ParentElement
    {
        get
        {
            for (var o = Parent; o != null; o = o.Parent)
                if (o is Element element) return element;
            return null;
        }
    }

    /// <summary>The canvas that contains the element, if any.</summary>
    public Canvas? Canvas
    {
        get
        {
            for (SceneObject? o = this; o != null; o = o.Parent)
                if (o is Canvas canvas) return canvas;
            return null;
        }
    }

    /// <summary>The first descendant of a type, active or not.</summary>
    public T? First<T>() where T : Element => Tree().Skip(1).OfType<T>().FirstOrDefault();

    protected override void ParentChanged()
    {
        Resized();
        if (!IsInteractable) TellInteractable(this);
    }

    protected override void ChildrenReordered()
    {
        LayOutLater();
        Redraw();
    }

    protected override void ActivityChanged()
    {
        ParentElement?.LayOutLater();
        if (!IsApart || ActiveInTree) ParentElement?.Redraw();
        if (ActiveInTree) Renew();
        else
        {
            hiddenAt = PressGuard.DrawnSeconds;
            DropPicture();
        }
    }

    protected override void Removed()
    {
        Interface.Lifted.Remove(this);
        DropPicture();
    }
}
