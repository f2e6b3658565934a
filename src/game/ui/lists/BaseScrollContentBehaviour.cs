using System.Reactive;
using System.Reactive.Subjects;

namespace Game.Ui;

/// <summary>
/// A vertical list that has views only for the rows in sight, and reuses them as it scrolls. One item can be pinned: a copy of it then
/// shows at the edge beyond which its own row lies.
/// </summary>
public abstract class BaseScrollContentBehaviour<TData, TView> : Component where TData : class where TView : class, IScrollCell<TData>
{
    const int Free = -1;

    readonly List<RecyclingView> recyclingViews = [];
    readonly Subject<Unit> scrollToUpdateSubject = new();
    (int First, int Last)? shownRange;
    float heightOfItem, windowHeight;
    int pinnedIndex = -1;
    bool wasAtEnd;

    public required Func<TView> ItemTemplate { get; init; }
    public required ScrollView ScrollRect { get; init; }
    public TView? TopPin { get; init; }
    public TView? BottomPin { get; init; }
    public float Spacing { get; init; }

    /// <summary>Emits once each time the list is scrolled to its end.</summary>
    public IObservable<Unit> ScrollToUpdate => scrollToUpdateSubject;

    public float ViewPortHeight => Math.Min(Content.Height, ScrollRect.Height);

    public int CountItems => Items?.Length ?? 0;

    /// <summary>A null entry is handed to its view like any other.</summary>
    public TData?[]? Items
    {
        get;
        set
        {
            field = value;
            pinnedIndex = IndexOfPinned();
            LayOut();
        }
    }

    public TData? PinnedItem
    {
        get;
        set
        {
            field = value;
            pinnedIndex = IndexOfPinned();
            if (value != null && TopPin != null && BottomPin != null)
            {
                Show(TopPin, value);
                Show(BottomPin, value);
            }
            Recycle();
        }
    }

    Element Content => ScrollRect.Content;

    float Pitch => heightOfItem + Spacing;

    /// <summary>Centres the pinned item's row, as far as the list's ends allow.</summary>
    public void ScrollToPinnedItem()
    {
        if (Content.Height > ViewPortHeight) ScrollTo(pinnedIndex * Pitch + heightOfItem - ViewPortHeight / 2);
    }

    protected virtual bool IsPinned(TData item) => item.Equals(PinnedItem);

    protected virtual void Show(TView view, TData? item) => view.UpdateValue(item);

    protected override void Created()
    {
        ScrollRect.Scrolled.Listen(this, _ => OnScrolled());
        LayOut();
    }

    protected override void LateUpdate()
    {
        if (windowHeight != ScrollRect.Height) Recycle();
    }

    int IndexOfPinned() => Items == null || PinnedItem == null ? -1 : Array.FindIndex(Items, item => item != null && IsPinned(item));

    void LayOut()
    {
        if (recyclingViews.Count == 0) heightOfItem = AddView().View.ViewRect.Height;
        var total = Math.Max(0, Pitch * CountItems - Spacing);
        var isOutOfSight = total < Content.Y - ViewPortHeight;
        Content.Height = total;
        shownRange = null;
        if (isOutOfSight) ScrollTo(total);
        Recycle(refills: true);
    }

    void ScrollTo(float y)
    {
        ScrollRect.Stop();
        ScrollRect.ContentPosition = ScrollRect.ContentPosition with { Y = y };
    }

    void OnScrolled()
    {
        var isAtEnd = Content.Y >= Content.Height - ViewPortHeight;
        if (isAtEnd && !wasAtEnd) scrollToUpdateSubject.OnNext(default);
        wasAtEnd = isAtEnd;
        Recycle();
    }

    /// <param name="refills">
    /// The items are new. A view that stays in sight keeps its place and is never hidden, or a click that spans the change would be lost.
    /// </param>
    void Recycle(bool refills = false)
    {
        if (recyclingViews.Count == 0) return;
        windowHeight = ScrollRect.Height;
        var top = Math.Max(0, Content.Y);
        var (first, last) = ((int)(top / Pitch), (int)MathF.Ceiling(Math.Min(CountItems - 1, (top + ViewPortHeight) / Pitch)));
        UpdatePins(first, last);
        if (shownRange == (first, last) && !refills) return;
        shownRange = (first, last);

        foreach (var entry in recyclingViews)
        {
            if (entry.Index < first || entry.Index > last)
            {
                entry.Index = Free;
                entry.View.ViewRect.Active = false;
            }
            else if (refills) Fill(entry, entry.Index);
        }
        for (var index = first; index <= last; index++)
            if (ViewOf(index) == null) Fill(ViewOf(Free) ?? AddView(), index);
    }

    void Fill(RecyclingView entry, int index)
    {
        entry.Index = index;
        entry.View.ViewRect.Y = -index * Pitch;
        entry.View.ViewRect.Active = true;
        Show(entry.View, Items![index]);
    }

    void UpdatePins(int first, int last)
    {
        if (TopPin == null || BottomPin == null) return;
        var hasPin = CountItems > 0 && PinnedItem != null;
        var isAbove = pinnedIndex <= first;
        TopPin.ViewRect.Active = hasPin && isAbove && Content.Y >= 0;
        BottomPin.ViewRect.Active = hasPin && !isAbove && pinnedIndex >= last - 1 && Content.Y <= Content.Height - ViewPortHeight;
    }

    RecyclingView? ViewOf(int index)
    {
        foreach (var entry in recyclingViews)
            if (entry.Index == index) return entry;
        return null;
    }

    RecyclingView AddView()
    {
        var entry = new RecyclingView(ItemTemplate());
        entry.View.ViewRect.Active = false;
        Content.Children.Add(entry.View.ViewRect);
        recyclingViews.Add(entry);
        return entry;
    }

    sealed class RecyclingView(TView view)
    {
        public TView View => view;

        public int Index { get; set; } = Free;
    }
}
