/*
 * Builds a square button from an item's picture, its count and its key, and runs the given action
 * when pressed. The owner then sets Count and IsChosen, which change the same button in place.
 */
using Game.Content;
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery.Skirmish;

/// <summary>A place in the bar below: what it holds, how much of it, and its key.</summary>
sealed class Slot : PlateButton
{
    public const float Side = 118;

    static readonly PlateLook usual = Style.Inset with { Radius = 20 },
        chosen = Style.Plain with { Edge = Style.Gold, Radius = 20, Lip = 6 };

    readonly Heading count;
    /// <summary>
    /// Begins at -1 so that a first Count of 0 differs from it and gets written; starting at 0
    /// would leave the text unset.
    /// </summary>
    int shown = -1;

    public Slot(Prop thing, KeyCode key, string keyName, Action press) : base(thing.Name, usual)
    {
        Size = new(Side, Side);
        Face.Children.Add(new IconView("Picture", Pictures.Of(thing), Side * 0.84f, Color.White) { Y = 5 });
        Face.Children.Add(count = new("Count")
        {
            Anchor = Anchor.BottomRight, AnchoredPosition = new(-10, 5), Size = new(80, 34), Align = Align.End,
            FontSize = 30, Color = Style.Gold,
        });
        Face.Children.Add(new Heading("Key")
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(11, -7), Size = new(30, 26), Text = keyName,
            Font = Style.TextFont, FontSize = Style.SmallSize,
        });
        Add(new KeyFinger(key));
        Pressed.Listen(_ => press());
    }

    public bool IsChosen { set => Look = value ? chosen : usual; }

    public int Count
    {
        set
        {
            // An equal value returns before any text is built, so repeated setting is cheap.
            if (shown == value) return;
            shown = value;
            count.Text = value.ToString();
            count.Color = value == 0 ? Style.Red : Style.Gold;
        }
    }
}
