using System.Numerics;

namespace GameEngine;

/// <summary>The stack of all canvases: their order, hit testing, event dispatch and the keyboard focus.</summary>
public static class Interface
{
    static readonly List<Canvas> canvases = [];
    static TextField? focus;
    static Element? hovered;

    internal static Vector2 ScreenSize => new(Screen.Width, Screen.Height);

    public static float PixelsPerUnit => PixelsPerUnitOf(ScreenSize);

    /// <summary>The active canvases, from bottom to top.</summary>
    public static IReadOnlyList<Canvas> Canvases => canvases;

    /// <summary>Incremented with every change that may affect the picture.</summary>
    internal static long Changes { get; set; }

    /// <summary>The same list, for enumeration without allocating.</summary>
    internal static List<Canvas> Sheets => canvases;

    /// <summary>The text field that receives the keyboard input.</summary>
    public static TextField? Focus
    {
        get => focus;
        set
        {
            if (focus == value) return;
            var before = focus;
            focus = value;
            before?.FocusChanged();
            value?.FocusChanged();
        }
    }

    /// <summary>The topmost element that would receive a touch at this pixel.</summary>
    public static Element? ElementAt(Vector2 screen) => ElementAt(screen, double.PositiveInfinity);

    /// <summary>The element that would receive a touch at this pixel if the canvas were hidden and no element were lifted.</summary>
    public static Element? ElementAt(Vector2 screen, Canvas without)
    {
        for (var i = canvases.Count - 1; i >= 0; i--)
            if (canvases[i] != without && canvases[i].TryFromScreen(screen, out var point)
                && canvases[i].Hit(point, alsoLifted: true) is { } hit) return hit;
        return null;
    }

    /// <summary>All elements at this pixel that receive touches, from top to bottom.</summary>
    public static List<Element> ElementsAt(Vector2 screen)
    {
        var found = new List<Element>();
        for (var i = Lifted.Count - 1; i >= 0; i--) Collect(Lifted[i], screen, found, isLifted: true);
        for (var i = canvases.Count - 1; i >= 0; i--) Collect(canvases[i], screen, found);
        return found;
    }

    /// <summary>The lifted elements, from bottom to top.</summary>
    internal static List<Element> Lifted { get; } = [];

    internal static void KeepLifted(Element element)
    {
        Lifted.Remove(element);
        if (element.Lift is not { } height) return;
        var at = Lifted.Count;
        while (at > 0 && Lifted[at - 1].Lift > height) at--;
        Lifted.Insert(at, element);
    }

    internal static float PixelsPerUnitOf(Vector2 screen) => Math.Min(screen.X / Canvas.Reference.X, screen.Y / Canvas.Reference.Y);

    internal static void Add(Canvas canvas)
    {
        if (canvases.Contains(canvas)) return;
        canvases.Add(canvas);
        Sort();
        canvas.FitWindow();
    }

    internal static void Remove(Canvas canvas)
    {
        canvases.Remove(canvas);
        Changes++;
    }

    /// <summary>Sorts by order. Among equal orders, the canvas that was activated last is on top.</summary>
    internal static void Sort()
    {
        Changes++;
        for (var i = 1; i < canvases.Count; i++)
            for (var j = i; j > 0 && canvases[j - 1].Order > canvases[j].Order; j--)
                (canvases[j - 1], canvases[j]) = (canvases[j], canvases[j - 1]);
    }

    /// <summary>Whether a touch at this pixel would reach the element.</summary>
    internal static bool Touches(Element element, Vector2 screen) =>
        ElementAt(screen) is { } top && (top == element || top.IsDescendantOf(element));

    /// <summary>Whether another element would have received a touch at this pixel at some time since then.</summary>
    /// <param name="target">The element that receives it now, or null for the scene behind the interface.</param>
    /// <param name="since">In <see cref="PressGuard.DrawnSeconds"/>.</param>
    internal static bool WasCovered(Element? target, Vector2 screen, double since) =>
        ElementAt(screen, since) is { } top && top != target && (target == null || !top.IsDescendantOf(target));

    static Element? ElementAt(Vector2 screen, double hiddenSince)
    {
        for (var i = Lifted.Count - 1; i >= 0; i--)
            if (HitLifted(i, screen, hiddenSince) is { } hit) return hit;
        for (var i = canvases.Count - 1; i >= 0; i--)
            if (canvases[i].TryFromScreen(screen, out var point) && canvases[i].Hit(point, hiddenSince: hiddenSince) is { } hit) return hit;
        return null;
    }

    static Element? HitLifted(int index, Vector2 screen, double hiddenSince)
    {
        var element = Lifted[index];
        var point = screen / PixelsPerUnit;
        return element.Canvas?.TryFromScreen(screen, out point) == false ? null : element.Hit(point, alsoLifted: true, hiddenSince);
    }

    static void Collect(SceneObject o, Vector2 screen, List<Element> found, bool isLifted = false)
    {
        var isInside = false;
        if (o is Element element)
        {
            if (element.IsGone || !element.ActiveInTree || !element.BlocksTouches || element.Lift != null && !isLifted) return;
            isInside = element.TryToLocal(screen, out var local) && element.Contains(local);
            if (element.ClipsChildren && !isInside) return;
        }
        var children = o.Children;
        var place = children.End;
        while (children.Before(ref place) is { } child) Collect(child, screen, found);
        if (isInside && ((Element)o).TakesTouches) found.Add((Element)o);
    }

    // ---- events

    internal static void DispatchEvents()
    {
        PressGuard.CountFrame();
        if (Focus is { ActiveInTree: false }) Focus = null;
        foreach (var touch in Pointers.All)
            if (!touch.IsSecondary) EngineConsole.Guard(static t => GiveOut(t), touch, "What a touch began");
        if (Pointers.Wheel != 0 && Pointers.Mouse is { } mouse) Turn(ElementAt(mouse), Pointers.Wheel);
        Hover();
        Focus?.TakeKeys();
    }

    static void GiveOut(Touch touch)
    {
        switch (touch.Phase)
        {
            case TouchPhase.Began:
                var top = ElementAt(touch.Position);
                if (touch.Key?.Element is { } own)
                {
                    if (top == null || top != own && !top.IsDescendantOf(own)) return;
                    touch.Target = own;
                }
                else
                {
                    touch.Target = ListenerFor(top);
                    for (var e = top; e != null; e = e.ParentElement) (e as ScrollView)?.Stop();
                }
                touch.IsMeant = PressGuard.Take(touch, touch.Target);
                if (!touch.IsMeant) touch.Target = touch.Key == null ? ListAround(touch.Target) : null; // a list can still be dragged
                else if (touch.Key == null && Focus != null && top != Focus && top?.IsDescendantOf(Focus) != true) Focus = null;
                touch.Target?.Press(touch);
                if (touch is { Target: not null, Key: { IsOnStick: true } finger })
                {
                    touch.Position = finger.Position;
                    touch.Target.Drag(touch);
                }
                break;
            case TouchPhase.Moved or TouchPhase.Stationary when touch.Target is { } target:
                if (!target.Exists() || !target.ActiveInTree) Cancel(touch);
                else if (touch.Key != null && !Touches(target, target.ToScreen(target.Center))) Cancel(touch);
                else if (touch.Phase == TouchPhase.Moved)
                {
                    if (touch.IsDrag && !target.KeepsDrags && Scroller(target, touch.Position - touch.Start) is { } scroller)
                    {
                        target.Release(touch);
                        touch.Target = scroller;
                        scroller.Press(touch);
                    }
                    touch.Target.Drag(touch);
                }
                break;
            case TouchPhase.Ended or TouchPhase.Cancelled when touch.Target is { } target:
                var isClick = touch.IsMeant && target.IsPressed && Touches(target, touch.Position);
                target.Release(touch);
                if (isClick) target.Click(touch);
                break;
        }
    }

    /// <summary>Cancels a touch, so that no element receives its further events.</summary>
    static void Cancel(Touch touch)
    {
        var target = touch.Target;
        touch.Target = null;
        touch.Phase = TouchPhase.Cancelled;
        target?.Release(touch);
    }

    /// <summary>Returns the nearest ancestor that handles touches. Without one, the surface blocks the touch.</summary>
    static Element? ListenerFor(Element? top)
    {
        for (var e = top; e != null; e = e.ParentElement)
            if (e.ListensToTouches) return e;
        return top;
    }

    static ScrollView? ListAround(Element? target)
    {
        for (var e = target; e != null; e = e.ParentElement)
            if (e is ScrollView view) return view;
        return null;
    }

    static ScrollView? Scroller(Element target, Vector2 way)
    {
        for (var e = target.ParentElement; e != null; e = e.ParentElement)
            if (e is ScrollView view && view.CanScroll(way)) return view;
        return null;
    }

    static void Turn(Element? top, float wheel)
    {
        for (var e = top; e != null; e = e.ParentElement)
        {
            if (e is not ScrollView view || !view.ScrollByWheel(wheel)) continue;
            Pointers.Wheel = 0;
            return;
        }
    }

    static void Hover()
    {
        var now = Pointers.Mouse is { } mouse ? ListenerFor(ElementAt(mouse)) : null;
        if (now == hovered) return;
        hovered?.Hover(false);
        hovered = now;
        now?.Hover(true);
    }

    /// <summary>Resizes the canvases that cover the window.</summary>
    internal static void LayOut()
    {
        foreach (var canvas in canvases) canvas.FitWindow();
        foreach (var canvas in canvases)
        {
            if (!canvas.LayoutIsOld) continue;
            canvas.LayoutIsOld = false;
            canvas.LayOutTree();
        }
    }

    internal static void Reset()
    {
        canvases.Clear();
        Lifted.Clear();
        focus = null;
        hovered = null;
        PressGuard.Reset();
        Screen.Resize((int)Canvas.Reference.X, (int)Canvas.Reference.Y);
    }
}
