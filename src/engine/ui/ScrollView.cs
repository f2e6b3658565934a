using System.Numerics;
using System.Reactive.Subjects;

namespace GameEngine;

/// <summary>
/// A scrollable viewport. The content is anchored at its upper left corner: scrolling down raises its y, and scrolling right makes its
/// x negative.
/// </summary>
public class ScrollView : Element
{
    const float SpringBack = 12, Friction = 3, RestingFriction = 12, Slowest = 5, WheelStep = 120, Stretch = 0.4f;

    readonly Subject<Vector2> scrolled = new();
    Vector2 speed;
    Vector2 wheelWay;
    Touch? finger;

    public ScrollView(string name = "") : base(name)
    {
        Hold();
        base.Children.Add(Content);
        Add(new Motion());
    }

    /// <summary>The scrolled content. In a direction that does not scroll, it has the size of the viewport.</summary>
    public Element Content
    {
        get;
        init
        {
            field.SetParent(null);
            field = value;
            Hold();
            base.Children.Add(field);
        }
    } = new("Content");

    public bool IsVertical { get; set { field = value; Hold(); } } = true;
    public bool IsHorizontal { get; set { field = value; Hold(); } }

    /// <summary>Published with the new position whenever the content has moved.</summary>
    public IObservable<Vector2> Scrolled => scrolled;

    /// <summary>The scroll position, limited to the range of the content.</summary>
    public Vector2 ContentPosition
    {
        get => Content.AnchoredPosition;
        set
        {
            if (Canvas?.LayoutIsOld != false) LayOutNow(); // the content may just have been added
            MoveTo(Held(value));
        }
    }

    /// <summary>How far the content exceeds the viewport.</summary>
    public Vector2 ScrollRange => Vector2.Max(Content.Size - Size, default);

    /// <summary>Stops all movement immediately.</summary>
    public void Stop()
    {
        speed = default;
        wheelWay = default;
    }

    protected internal override bool ClipsChildren => true;
    protected internal override bool ListensToTouches => true;
    protected internal override bool KeepsDrags => true;

    protected override void OnPressed(Touch touch)
    {
        Stop();
        finger ??= touch;
    }

    protected override void OnDragged(Touch touch)
    {
        if (touch != finger) return;
        var way = Allowed(touch.Delta / Interface.PixelsPerUnit);
        var position = ContentPosition;
        // Beyond the end, the content follows the touch with increasing resistance.
        if (Held(position) != position) way *= Stretch;
        MoveTo(position + way);
        if (Clock.Delta > 0) speed = Vector2.Lerp(speed, way / Clock.Delta, 0.5f);
    }

    protected override void OnReleased(Touch touch)
    {
        if (touch == finger) finger = null;
    }

    internal bool CanScroll(Vector2 way) =>
        IsInteractable && (MathF.Abs(way.X) > MathF.Abs(way.Y) ? IsHorizontal && ScrollRange.X > 0 : IsVertical && ScrollRange.Y > 0);

    /// <summary>Whether there is anything to scroll.</summary>
    internal bool ScrollByWheel(float wheel)
    {
        if (!IsInteractable || ScrollRange == default) return false;
        speed = default;
        wheelWay += IsVertical && ScrollRange.Y > 0 ? new Vector2(0, -wheel * WheelStep) : new Vector2(wheel * WheelStep, 0);
        return true;
    }

    void Hold()
    {
        Content.Anchor = new(new(0, IsVertical ? 1 : 0), new(IsHorizontal ? 0 : 1, 1), new(0, 1));
        Content.HasOwnLayer = true;
    }

    Vector2 Allowed(Vector2 way) => new(IsHorizontal ? way.X : 0, IsVertical ? way.Y : 0);

    Vector2 Held(Vector2 position) => new(Math.Clamp(position.X, -ScrollRange.X, 0), Math.Clamp(position.Y, 0, ScrollRange.Y));

    void MoveTo(Vector2 position)
    {
        if (position == ContentPosition) return;
        Content.AnchoredPosition = position;
        scrolled.OnNext(position);
    }

    void Glide()
    {
        if (finger != null)
        {
            // A pause before the release cancels the fling.
            if (finger.Phase == TouchPhase.Stationary) speed *= MathF.Exp(-RestingFriction * Clock.Delta);
            return;
        }
        var position = ContentPosition;
        if (wheelWay != default)
        {
            var step = wheelWay * Math.Min(1, 14 * Clock.Delta);
            wheelWay = (wheelWay - step).LengthSquared() < 1 ? default : wheelWay - step;
            MoveTo(Held(position + step));
            return;
        }
        var held = Held(position);
        if (held != position)
        {
            speed = default;
            var back = Vector2.Lerp(position, held, Math.Min(1, SpringBack * Clock.Delta));
            MoveTo(Vector2.Distance(back, held) < 0.5f ? held : back);
        }
        else if (speed != default)
        {
            MoveTo(position + speed * Clock.Delta);
            speed *= MathF.Exp(-Friction * Clock.Delta);
            if (speed.Length() < Slowest) speed = default;
        }
    }

    sealed class Motion : Component
    {
        protected override void Update() => ((ScrollView)Object).Glide();
    }
}
