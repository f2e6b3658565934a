/*
 * Shows a click as a shrinking pointer with a ripple and, if an action is given, alternates it
 * with that action's key cap. The constructor settles the layout and whether a cap exists, and
 * Show poses the parts from the loop's progress alone.
 */
using System.Numerics;

namespace Game.Ui;

/// <summary>A mouse pointer that clicks and, where the button has a key, that key's cap going down in turn.</summary>
public sealed class ClickDemo : ControlDemo
{
    const float Side = 96, HeldShare = 0.6f;

    static readonly Sprite arrow = Sprite.FromPath("M8 6V76L25 61L37 88L51 82L39 56H62Z", 70, 94,
        Color.White, Style.Knob.Bottom, Style.Ink, outlineWidth: 4);

    /// <summary>
    /// The pivot lies at the arrow's tip, about 8/70 across and 6/94 from the top, so the tip stays
    /// put when the pointer shrinks.
    /// </summary>
    readonly Image pointer = new("Pointer") { Sprite = arrow, Size = new(52, 70), Pivot = new(0.12f, 0.93f), HasOwnLayer = true };
    readonly ClickRipple ripple = new() { Color = Style.Gold };
    readonly KeyCap? cap;

    public ClickDemo(GameAction? key = null) : base("Click demo", periodSeconds: 1.8f)
    {
        Size = new(key == null ? Side : 2 * Side + 12, Side);
        pointer.AnchoredPosition = ripple.AnchoredPosition = new Vector2(Side / 2 - Width / 2 - 10, 22);
        Children.Add(ripple);
        Children.Add(pointer);
        if (key is not { } action) return;
        Children.Add(new Heading("Or") { Text = "/", X = -4, Size = new(30, 50), Align = Align.Middle, Color = Style.Dim });
        Children.Add(cap = new(action, 68) { Anchor = Anchor.Right, X = -12 });
    }

    protected override void Show(float progress)
    {
        // Two beats per loop: at progress 0.6 the beat is 0.2, and a cap, if present, is lit until
        // 0.8. Without a cap both beats are clicks.
        var beat = progress * 2 % 1;
        var isKeysTurn = cap != null && progress >= 0.5f;
        ripple.Show(isKeysTurn ? 1 : beat / HeldShare);
        pointer.Scale = !isKeysTurn && beat < HeldShare / 2 ? 0.85f : 1;
        cap?.IsLit = isKeysTurn && beat < HeldShare;
    }
}
