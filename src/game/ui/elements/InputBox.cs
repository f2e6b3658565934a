/*
 * Styles a text field with a plate behind the text, whose edge and brightness follow focus and
 * hover.
 */
namespace Game.Ui;

/// <summary>The game's styled text field.</summary>
public class InputBox : TextField
{
    readonly Plate ground;

    public InputBox(string name = "") : base(name)
    {
        HasOwnLayer = true;
        Size = new(420, 68);
        Padding = 22;
        Label.Font = Style.TextFont;
        Label.FontSize = Style.TextSize;
        Children.Add(ground = new("Ground") { Anchor = Anchor.Fill, Look = Style.Track with { Radius = 18 } });
        // Moved before its siblings so that it is drawn behind the text.
        ground.ToFirst();
    }

    protected override void StateChanged()
    {
        Style.ShowUsable(this);
        ground.Look = Style.Track with { Radius = 18, Edge = HasFocus ? Style.Gold : Style.Track.Edge };
        // Focus already shows in the gold edge, so hovering brightens only an unfocused field.
        ground.Light = IsHovered && !HasFocus ? 1.25f : 1;
    }
}
