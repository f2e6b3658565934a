using System.Numerics;
using System.Reactive.Subjects;

namespace GameEngine;

// A touch goes to the topmost element that it hits, and from there up to the first ancestor that handles touches. That element
// receives all events of the touch until it ends. Several touches can be active at once.
public partial class Element
{
    static readonly Subject<Element> anyClicked = new();

    Subject<Touch>? pressed, dragged, released, clicked;
    bool? takesTouches, takesEveryPress;
    bool interactable = true;
    double hiddenAt = double.NegativeInfinity;

    /// <summary>Published for every clicked element, after its own listeners.</summary>
    public static IObservable<Element> AnyClicked => anyClicked;

    /// <summary>When false, it and its descendants still block touches but do not react to them.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value) return;
            interactable = value;
            TellInteractable(this);
        }
    }

    /// <summary>Whether the element and all its ancestors are interactable.</summary>
    public bool IsInteractable => interactable && (ParentElement?.IsInteractable ?? true);

    /// <summary>When false, touches pass through it and its descendants.</summary>
    public bool BlocksTouches { get; set; } = true;

    /// <summary>Whether this rectangle itself is hit by touches. By default it is when it draws a surface or has listeners.</summary>
    public bool TakesTouches
    {
        get => takesTouches ?? (IsSurface || ListensToTouches);
        set => takesTouches = value;
    }

    /// <summary>
    /// When true, presses count at once, even on what has just appeared, and also the second half of a double click. Unless it is set,
    /// the parent's value applies. See <see cref="PressGuard"/>.
    /// </summary>
    public bool TakesEveryPress
    {
        get => takesEveryPress ?? ParentElement?.TakesEveryPress ?? false;
        set => takesEveryPress = value;
    }

    /// <summary>
    /// Must be true for a button that opens and closes something, so that a double click does not undo itself. It also holds where
    /// <see cref="TakesEveryPress"/> is set.
    /// </summary>
    public bool IsToggle { get; init; }

    /// <summary>
    /// When true, a press that follows a click on another element at the same place is refused for a whole second. For buttons that may
    /// take a price at once and appear where players have just clicked: a slow double click would pay.
    /// </summary>
    public bool TakesPayment { get; init; }

    /// <summary>When the element became usable with its current action, in <see cref="PressGuard.DrawnSeconds"/>.</summary>
    internal double UsableSince { get; private set; }

    /// <summary>A touch has begun on the element.</summary>
    public IObservable<Touch> Pressed => pressed ??= new();

    /// <summary>A touch that began on the element has moved, even outside it.</summary>
    public IObservable<Touch> Dragged => dragged ??= new();

    /// <summary>A touch that began on the element has ended or was cancelled.</summary>
    public IObservable<Touch> Released => released ??= new();

    /// <summary>A touch has begun and ended on the element.</summary>
    public IObservable<Touch> Clicked => clicked ??= new();

    /// <summary>Called at every click. A shorthand for object initialisers.</summary>
    public Action? OnClick { get; set; }

    /// <summary>Whether a touch that began on the element is still held.</summary>
    public bool IsPressed { get; private set; }

    /// <summary>Whether the mouse is over the element.</summary>
    public bool IsHovered { get; private set; }

    /// <summary>Whether a touch at the element's centre would reach it.</summary>
    public bool IsReachable => Interface.Touches(this, ToScreen(Center));

    /// <summary>Must be called when a click gets another meaning. Presses then count again after a moment.</summary>
    public void Renew() => UsableSince = PressGuard.DrawnSeconds;

    /// <summary>Performs a click from code.</summary>
    public void Click() => Click(new Touch { Target = this });

    protected virtual bool IsSurface => false;

    protected internal virtual bool ListensToTouches =>
        OnClick != null || pressed != null || dragged != null || released != null || clicked != null;

    /// <summary>Whether the element handles drags itself. Otherwise a surrounding scroll view may take them.</summary>
    protected internal virtual bool KeepsDrags => dragged != null;

    protected virtual void OnPressed(Touch touch) { }
    protected virtual void OnDragged(Touch touch) { }
    protected virtual void OnReleased(Touch touch) { }
    protected virtual void OnClicked(Touch touch) { }

    /// <summary>Called when the element's pressed, hovered or interactable state has changed.</summary>
    protected virtual void StateChanged() { }

    internal void Press(Touch touch)
    {
        if (!IsInteractable) return;
        SetPressed(true);
        OnPressed(touch);
        pressed?.OnNext(touch);
    }

    internal void Drag(Touch touch)
    {
        if (!IsInteractable) return;
        SetPressed(Interface.Touches(this, touch.Position));
        OnDragged(touch);
        dragged?.OnNext(touch);
    }

    internal void Release(Touch touch)
    {
        SetPressed(false);
        OnReleased(touch);
        released?.OnNext(touch);
    }

    internal void Click(Touch touch)
    {
        if (!ActiveInTree || !IsInteractable) return;
        OnClicked(touch);
        OnClick?.Invoke();
        clicked?.OnNext(touch);
        anyClicked.OnNext(this);
    }

    internal void Hover(bool value)
    {
        if (IsHovered == value) return;
        IsHovered = value;
        StateChanged();
    }

    void SetPressed(bool value)
    {
        if (IsPressed == value) return;
        IsPressed = value;
        StateChanged();
    }

    static void TellInteractable(SceneObject o)
    {
        if (o is Element element)
        {
            element.Renew();
            element.StateChanged();
        }
        foreach (var child in o.Children) TellInteractable(child);
    }

    /// <summary>Returns the topmost element of this subtree that a touch at this point hits.</summary>
    /// <param name="hiddenSince">Elements that were hidden after this time are treated as still visible.</param>
    internal Element? Hit(Vector2 onCanvas, bool alsoLifted = false, double hiddenSince = double.PositiveInfinity)
    {
        if (IsGone || !ActiveInTree && hiddenAt <= hiddenSince || !BlocksTouches || Lift != null && !alsoLifted) return null;
        if (ClipsChildren && !IsAt(onCanvas)) return null;
        return HitBelow(this, onCanvas, alsoLifted, hiddenSince) ?? (TakesTouches && IsAt(onCanvas) ? this : null);
    }

    bool IsAt(Vector2 onCanvas) => Matrix3x2.Invert(OnCanvas, out var inverse) && Contains(Vector2.Transform(onCanvas, inverse));

    static Element? HitBelow(SceneObject o, Vector2 onCanvas, bool alsoLifted, double hiddenSince)
    {
        var children = o.Children;
        var place = children.End;
        while (children.Before(ref place) is { } child)
        {
            var hit = child is Element element
                ? element.Hit(onCanvas, alsoLifted, hiddenSince)
                : HitBelow(child, onCanvas, alsoLifted, hiddenSince);
            if (hit != null) return hit;
        }
        return null;
    }
}
