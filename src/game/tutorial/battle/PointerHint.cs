using System.Numerics;
using Game.Ui;

namespace Game.Tutorial;

/// <summary>
/// A note with a bouncing arrow that points at a button, and shows how to press it. With
/// <see cref="Element.BlocksTouches"/>, a click on the note counts for the button, as is expected of a text that says "here".
/// </summary>
public sealed class PointerHint : ButtonMarker
{
    const float ArrowSide = 84, Bounce = 22, Gap = 14, TextWidth = 440, NoteHeight = 140, Padding = 24;

    readonly Vector2 side;
    readonly Element note, arrow;

    /// <param name="side">The direction from the button to the note, along one axis.</param>
    /// <param name="key">The key that also presses the button.</param>
    public PointerHint(string name, string text, Vector2 side, GameAction? key = null) : base(name)
    {
        this.side = side;
        Anchor = Anchor.Fill;
        var demo = new ClickDemo(key) { Anchor = Anchor.Right, X = -Padding / 2 };
        Children.Add(note = new Panel("Note")
        {
            Size = new(TextWidth + demo.Width + 2 * Padding, NoteHeight), HasOwnLayer = true, OnClick = () => Target?.Click(),
            Children =
            {
                new Heading("Text")
                {
                    Anchor = Anchor.Left, X = Padding, Size = new(TextWidth, NoteHeight - Padding), Text = text.ToUpper(),
                    Align = Align.Middle, MinFontSize = Style.SmallSize,
                },
                demo,
            },
        });
        Children.Add(arrow = BattleHints.Emblem("plain-arrow", Style.Advised, ArrowSide));
        arrow.Angle = float.RadiansToDegrees(MathF.Atan2(-side.X, side.Y));
        arrow.HasOwnLayer = true;
        arrow.BlocksTouches = false;
    }

    /// <summary>Moves the note along its edge, away from the arrow's line.</summary>
    public Vector2 NoteShift { get; init; }

    protected override void Follow(Vector2 center, Vector2 size, float beat)
    {
        Vector2 Beyond(Vector2 distance) => center + side * (size / 2 + distance) * Interface.PixelsPerUnit;

        arrow.CenterInWindow(Beyond(new(Gap + ArrowSide / 2 + Bounce * beat)));
        note.CenterInWindow(Beyond(new Vector2(2 * Gap + ArrowSide + Bounce) + note.Size / 2) + NoteShift * Interface.PixelsPerUnit);
    }
}
