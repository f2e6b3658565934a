using System.Numerics;
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery.Skirmish;

/// <summary>A stick under a thumb. The finger that came down on it pulls the knob; keys pull it through fingers of their own.</summary>
sealed class Stick : Element
{
    public const float Side = 264, Reach = 92;

    static readonly PlateLook ground = new()
    {
        Top = new(16, 22, 48, 66), Bottom = new(16, 22, 48, 96), Edge = Color.White.Fade(0.42f), Radius = Side / 2,
    };

    readonly Plate knob;
    readonly Ring ring;
    Touch? finger;
    double heldSince;

    public Stick(string name, string icon, Color color, float knobSide) : base(name)
    {
        Size = new(Side, Side);
        Children.Add(new Plate("Ground") { Anchor = Anchor.Fill, Look = ground });
        Children.Add(ring = new("Progress") { Anchor = Anchor.Fill, Margin = 5, Thickness = 8, Color = Style.Gold, Visible = false });
        Children.Add(knob = new("Knob")
        {
            Size = new(knobSide, knobSide), HasOwnLayer = true,
            Look = Style.Of(color) with { Radius = knobSide / 2, Lip = 5 },
            Children = { new IconView(icon, knobSide * 0.66f, Color.White) },
        });
    }

    /// <summary>How far and where the knob is pulled; at most 1 long.</summary>
    public Vector2 Pull { get; private set; }

    public bool IsHeld => finger != null;

    /// <summary>For how long, in seconds.</summary>
    public float HeldFor => finger == null ? 0 : (float)(Clock.Seconds - heldSince);

    /// <summary>A ring around it that fills up; full, it is gone.</summary>
    public float Progress
    {
        set
        {
            ring.Visible = value < 1;
            if (value < 1) ring.Fill = value;
        }
    }

    protected override bool ListensToTouches => true;
    protected override bool KeepsDrags => true;

    protected override void OnPressed(Touch touch)
    {
        if (finger != null) return;
        (finger, heldSince) = (touch, Clock.Seconds);
        Follow(touch);
    }

    protected override void OnDragged(Touch touch) => Follow(touch);

    protected override void OnReleased(Touch touch)
    {
        if (touch != finger) return;
        finger = null;
        Show(default);
    }

    void Follow(Touch touch)
    {
        if (touch != finger || !TryToLocal(touch.Position, out var local)) return;
        var pull = (local - Center) / Reach;
        Show(pull.Length() > 1 ? Vector2.Normalize(pull) : pull);
    }

    void Show(Vector2 pull)
    {
        Pull = pull;
        knob.AnchoredPosition = pull * Reach;
    }
}
