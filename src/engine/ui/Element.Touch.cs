using System.Numerics;
using System.Reactive.Subjects;

namespace GameEngine;

// A finger goes to the topmost element that takes touches, and from there up to the first that has a use for them. That one
// gets all that the finger does until it goes up. Several fingers may be down at once.
public partial class Element
{
    Subject<Touch>? pressed, dragged, released, clicked;
    bool? takesTouches;
    bool interactable = true;

    /// <summary>Off, it and all below it still stop fingers, but react to none.</summary>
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

    /// <summary>Off, fingers go through it and all below it.</summary>
    public bool BlocksTouches { get; set; } = true;

    /// <summary>Whether a finger stops at this very rectangle: as a rule, when it shows a surface or listens.</summary>
    public bool TakesTouches
    {
        get => takesTouches ?? (IsSurface || ListensToTouches);
        set => takesTouches = value;
    }

    /// <summary>A finger came down on it.</summary>
    public IObservable<Touch> Pressed => pressed ??= new();

    /// <summary>The finger that came down on it moved, wherever it is now.</summary>
    public IObservable<Touch> Dragged => dragged ??= new();

    /// <summary>The finger that came down on it went up, or was taken away.</summary>
    public IObservable<Touch> Released => released ??= new();

    /// <summary>A finger came down on it and went up on it.</summary>
    public IObservable<Touch> Clicked => clicked ??= new();

    /// <summary>Called at every click: the short form for object initialisers.</summary>
    public Action? OnClick { get; set; }

    /// <summary>A finger is down on it now.</summary>
    public bool IsPressed { get; private set; }

    /// <summary>The mouse is over it.</summary>
    public bool IsHovered { get; private set; }

    /// <summary>A finger on its middle would reach it: it is shown, takes touches and is not covered.</summary>
    public bool IsReachable => Interface.Touches(this, ToScreen(Center));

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
        (o as Element)?.StateChanged();
        foreach (var child in o.Children) TellInteractable(child);
    }

    /// <summary>The topmost element below this one, or itself, where a finger at this point stops.</summary>
    internal Element? Hit(Vector2 onCanvas, bool alsoLifted = false)
    {
        if (IsGone || !ActiveInTree || !BlocksTouches || Lift != null && !alsoLifted) return null;
        if (ClipsChildren && !IsAt(onCanvas)) return null;
        return HitBelow(this, onCanvas) ?? (TakesTouches && IsAt(onCanvas) ? this : null);
    }

    bool IsAt(Vector2 onCanvas) => Matrix3x2.Invert(OnCanvas, out var inverse) && Contains(Vector2.Transform(onCanvas, inverse));

    static Element? HitBelow(SceneObject o, Vector2 onCanvas)
    {
        var children = o.Children;
        var place = children.End;
        while (children.Before(ref place) is { } child)
        {
            var hit = child is Element element ? element.Hit(onCanvas) : HitBelow(child, onCanvas);
            if (hit != null) return hit;
        }
        return null;
    }
}
