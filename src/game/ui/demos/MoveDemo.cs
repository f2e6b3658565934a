/*
 * Lights four movement keys and four small arrow keys one after another, while a knob glides the
 * same way. The steps table sets the order, and caps and arrows are built from it, so one index
 * fits all three arrays. Show derives the keys' look from progress alone, but the knob moves on
 * from where the last frame left it.
 */
using System.Numerics;

namespace Game.Ui;

/// <summary>The movement keys go down in turn, and a runner on a knob follows them. The arrow keys stand small beside them.</summary>
public sealed class MoveDemo : ControlDemo
{
    const float KeySide = 54, ArrowSide = 26, Travel = 20;

    /// <summary>Clockwise, beginning with forward.</summary>
    static readonly (GameAction Action, Vector2 Direction)[] steps =
    [
        (GameAction.MoveUp, new(0, 1)), (GameAction.MoveRight, new(1, 0)),
        (GameAction.MoveDown, new(0, -1)), (GameAction.MoveLeft, new(-1, 0)),
    ];

    static readonly PlateLook arrowLook = Style.Track with { Edge = Color.White.Fade(0.4f), OutlineWidth = 1, Radius = 6 },
        litArrowLook = arrowLook with { Top = Style.Move, Bottom = Style.Move };

    readonly KeyCap[] caps;
    readonly Plate[] arrows;
    readonly Plate knob = new("Knob")
    {
        Size = new(50), Look = Style.Knob with { Radius = 25 }, HasOwnLayer = true,
        Children = { new IconView("run", 38, Style.Move) { Shadow = Color.Clear } },
    };

    public MoveDemo() : base("Move demo", periodSeconds: 2.8f)
    {
        // PlaceOf spaces keys by 1.14 of their side: for 54 units, forward sits at (0, 30.8) and
        // right at (61.6, -30.8).
        caps = Array.ConvertAll(steps, step => new KeyCap(step.Action, KeySide)
        {
            Anchor = Anchor.Center, AnchoredPosition = new Vector2(-50, 0) + PlaceOf(step.Direction, KeySide), LitColor = Style.Move,
        });
        arrows = Array.ConvertAll(steps, step => new Plate("Arrow key")
        {
            Size = new(ArrowSide), AnchoredPosition = new Vector2(98, -54) + PlaceOf(step.Direction, ArrowSide), Look = arrowLook,
            Children = { Arrow(step.Direction) },
        });
        foreach (var key in caps.Concat(arrows)) Children.Add(key);
        Children.Add(new Ring("Base")
        {
            Size = new(88), AnchoredPosition = new(92, 42), Color = Color.White.Fade(0.4f), Children = { knob },
        });
    }

    protected override void Show(float progress)
    {
        // Progress 0.6 gives (int)2.4 = 2, the backward step. The remainder brings a progress of
        // exactly 1 back to step 0.
        var current = (int)(progress * steps.Length) % steps.Length;
        for (var i = 0; i < steps.Length; i++)
        {
            caps[i].IsLit = i == current;
            caps[i].Scale = i == current ? 0.92f : 1;
            arrows[i].Look = i == current ? litArrowLook : arrowLook;
        }
        // Covers a share of the remaining way each frame, 0.2 at 60 frames a second. The cap of 1
        // keeps a long frame from overshooting.
        knob.AnchoredPosition = Vector2.Lerp(knob.AnchoredPosition, steps[current].Direction * Travel, Math.Min(1, 12 * Clock.Delta));
    }

    /// <summary>
    /// Down gives angle 0, right 90, up 180 and left -90, so the icon has to point down when
    /// unturned.
    /// </summary>
    static IconView Arrow(Vector2 direction) =>
        new("plain-arrow", 15) { Angle = float.RadiansToDegrees(MathF.Atan2(direction.X, -direction.Y)) };

    /// <summary>Forward lies in the upper row, the other three below it.</summary>
    static Vector2 PlaceOf(Vector2 direction, float side) => new Vector2(direction.X, direction.Y > 0 ? 0.5f : -0.5f) * side * 1.14f;
}
