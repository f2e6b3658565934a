namespace GameEngine;

// How a view is written: as a tree with object initialisers, what is needed later kept in a variable on the way.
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
// Lengths are units of a canvas at least 1920 wide and 1080 high. x goes right and y goes up, from the anchor of the element
// above; so what hangs at the top has a negative Y. Later children lie on top. Behaviour is added as components, as to any
// object. A view made of engine elements is bare; the game dresses them in one place.

/// <summary>
/// A rectangle on a canvas and the base of all interface elements. A plain one draws nothing and only groups its children.
/// </summary>
public partial class Element(string name = "") : SceneObject(name)
{
    float opacity = 1;
    int? lift;

    /// <summary>From 0 to 1, for this and all below it. It does not change what can be touched.</summary>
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
    /// Draws this with all below it above every canvas, and lets it be touched first, without taking it from its place.
    /// Higher ones lie on top; null puts it back.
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

    /// <summary>The nearest element above, past objects that are none.</summary>
    public Element? ParentElement
    {
        get
        {
            for (var o = Parent; o != null; o = o.Parent)
                if (o is Element element) return element;
            return null;
        }
    }

    /// <summary>The canvas it lies on, if any.</summary>
    public Canvas? Canvas
    {
        get
        {
            for (SceneObject? o = this; o != null; o = o.Parent)
                if (o is Canvas canvas) return canvas;
            return null;
        }
    }

    /// <summary>The first element of a kind below this one, shown or not.</summary>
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
