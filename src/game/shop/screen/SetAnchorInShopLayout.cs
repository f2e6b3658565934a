using System.Numerics;

namespace Game.Shop;

/// <summary>Scrolls a page of the shop until one of its groups is in view. A touch or the wheel ends the scroll.</summary>
public sealed class SetAnchorInShopLayout : Component
{
    const float Speed = 5, LeftMargin = 50, RightMargin = 25, Tolerance = 0.05f;

    (ScrollView Scroll, Element Group)? target;
    Vector2 lastPosition;

    public void SetAnchor(ShopLayout? layout, ProductType type)
    {
        if (layout?.Groups.Find(group => group.Type == type) is not { } found) return;
        layout.Scroll.Stop();
        target = (layout.Scroll, found.View);
        lastPosition = layout.Scroll.ContentPosition;
    }

    protected override void Update()
    {
        // The scroll view consumes the wheel, which shows only in a move that was not made here.
        if (Pointers.AnyHeld || target?.Scroll.ContentPosition != lastPosition) target = null;
        if (target is not var (scroll, group) || Clock.Delta == 0) return;
        scroll.LayOutNow();
        var groupX = group.LocalPosition.X + group.Corner.X - scroll.Content.Corner.X;
        var goal = new Vector2(Math.Min(Math.Max(RightMargin - scroll.ScrollRange.X, LeftMargin - groupX), 0), 0);
        var next = Vector2.Lerp(scroll.ContentPosition, goal, Math.Min(1, Clock.Delta * Speed));
        if (Vector2.Distance(next, scroll.ContentPosition) < Tolerance)
        {
            next = goal;
            target = null;
        }
        scroll.ContentPosition = next;
        lastPosition = scroll.ContentPosition;
    }
}
