using System.Numerics;
using System.Reactive.Subjects;

namespace GameEngine;

// A finger goes to the topmost element that takes touches, and from there up to the first that has a use for them. That one
// gets all that the finger does until it goes up. Several fingers may be down at once.
public partial class Element
{
    static readonly Subject<Element> anyClicked = new();

    Subject<Touch>? pressed, dragged, released, clicked;
    bool? takesTouches, takesEveryPress;
    bool interactable = true;
    double hiddenAt = double.NegativeInfinity;

    /// <summary>Every element that is clicked, after its own listeners have run.</summary>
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

    /// <summary>Together with all above it.</summary>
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

    /// <summary>Since when it is shown and interactable with its present action, in <see cref="PressGuard.DrawnSeconds"/>.</summary>
    internal double UsableSince { get; private set; }

    /// <summary>A touch began on it.</summary>
    public IObservable<Touch> Pressed => pressed ??= new();

    /// <summary>The touch that began on it has moved, wherever it is now.</summary>
    public IObservable<Touch> Dragged => dragged ??= new();

    /// <summary>The touch that began on it has ended or was cancelled.</summary>
    public IObservable<Touch> Released => released ??= new();

    /// <summary>A touch began and ended on it.</summary>
    public IObservable<Touch> Clicked => clicked ??= new();

    /// <summary>Called at every click: the short form for object initialisers.</summary>
    public Action? OnClick { get; set; }

    /// <summary>A touch that began on it is still held.</summary>
    public bool IsPressed { get; private set; }

    /// <summary>The mouse is over it.</summary>
    public bool IsHovered { get; private set; }

    /// <summary>A finger on its middle would reach it: it is shown, takes touches and is not covered.</summary>
    public bool IsReachable => Interface.Touches(this, ToScreen(Center));

    /// <summary>To be called when a click on it begins to mean something else: presses then count again after a moment.</summary>
    public void Renew() => UsableSince = PressGuard.DrawnSeconds;

    /// <summary>Does all that a click does.</summary>
    public void Click() => Click(new Touch { Target = this });

    protected virtual bool IsSurface => false;

    protected internal virtual bool ListensToTouches =>
        OnClick != null || pressed != null || dragged != null || released != null || clicked != null;

    /// <summary>It wants the drags for itself; otherwise a scroll view above it may take them.</summary>
    protected internal virtual bool KeepsDrags => dragged != null;

    protected virtual void OnPressed(Touch touch) { }
    protected virtual void OnDragged(Touch touch) { }
    protected virtual void OnReleased(Touch touch) { }
    protected virtual void OnClicked(Touch touch) { }

    /// <summary>Pressed, hovered or interactable changed: it may show so.</summary>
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
    /// <param name="hiddenSince">What was hidden after this time counts as if it were still shown.</param>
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
