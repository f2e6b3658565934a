/*
 * Owned, Unavailable and Slot each build a CardView, add the elements their kind needs and attach
 * the behaviour that drives them. The armory's grid uses the first two as templates, and slots are
 * built one by one by number. AddControls gives owned and slot cards the same veil, lock text,
 * options button and info panel. Children are added in a deliberate order, since later ones lie
 * above earlier ones.
 */
using System.Numerics;
using Game.Battle.Hud;
using Game.Ui;

namespace Game.Loadout;

/// <summary>Builds the three kinds of card in the armory: owned, missing, and in a slot.</summary>
public static class CardViews
{
    public static CardBehaviour Owned()
    {
        var card = new CardView();
        // The usual green would vanish on a common card.
        var inUse = new CheckMark("InUse", 50)
        {
            AnchoredPosition = new(-6, -6), Look = Style.Advised with { Radius = 25, Lip = 0, OutlineWidth = 3 },
        };
        card.Details.Children.Add(inUse);
        var (veil, lockText, info, options) = AddControls(card);
        return card.Add(new CardBehaviour(card)
        {
            UsingState = inUse, LockObject = veil, LockText = lockText, InfoSlot = info, OptionsButton = options,
        });
    }

    public static NotAvalibleCardBehaviour Unavailable()
    {
        // A missing model has neither level nor copies to show, so both are off from the start.
        var card = new CardView("Missing") { LevelText = { Active = false }, Progress = { Active = false } };
        var padlock = new IconView("padlock", 52) { Anchor = Anchor.TopRight, AnchoredPosition = new(-10, -10) };
        var comment = Comment();
        // The veil is added before the padlock and the comment, which therefore stay bright. It is
        // stronger than the 0.45 of the other cards.
        card.Details.Children.Add(Veil(0.85f));
        card.Details.Children.Add(padlock);
        card.Details.Children.Add(comment);
        return card.Add(new NotAvalibleCardBehaviour { Card = card, CommentText = comment, LockObject = padlock });
    }

    /// <param name="collection">Null for a slot that only shows another player's card.</param>
    public static SlotBehaviour Slot(int number, SlotsColectionReflectorBehaviour? collection)
    {
        var card = new CardView($"Slot {number}") { BlocksTouches = collection != null };
        var empty = new Heading("Empty")
        {
            Anchor = Anchor.Fill, OffsetMin = new(0, 70), Align = Align.Middle, FontSize = 110, Text = $"{number}",
            Color = Style.Dim.Fade(0.3f), Outline = Color.Clear,
        };
        ResourceCost first = new(true, Style.SmallSize), second = new(false, Style.SmallSize);
        // The number goes on the face, not into Details, so it can show while Details is hidden.
        card.Face.Children.Add(empty);
        card.Details.Children.Add(new Plate("Cost")
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(12, -48), Size = new(72, 70), Active = collection != null,
            Look = Style.Track with { Radius = 14 }, BlocksTouches = false,
            Children = { new Column { Across = Align.Start, FitWidth = true, FitHeight = true, Children = { first, second } } },
        });
        // By default the label sits at the upper left, where the cost plate is now, so it moves to
        // the other corner.
        card.NewLabel.Anchor = Anchor.TopRight;
        card.NewLabel.AnchoredPosition = new(-4, -48);
        var (veil, lockText, info, options) = AddControls(card);
        // A slot has no UsingState, so CardBehaviour.SetCard never updates this flag. It is set
        // once, because a card in a slot is in use by definition.
        info.IsUsing = true;
        if (collection == null) // without a progress bar, the name and the picture move into its room
        {
            // The bar is 46 - 16 = 30 high, so the name moves down by 38, from 50–104 to 12–66,
            // and the picture's lower edge drops from 86 to 56.
            card.NameText.Y -= card.Progress.Height + 8;
            card.Art.OffsetMin -= new Vector2(0, card.Progress.Height);
        }
        var marker = new SelectionFrame();
        card.Face.Children.Add(marker);
        var slot = card.Add(new SlotBehaviour(card)
        {
            SlotsColection = collection, EmptyStatObject = empty, SelectedState = marker, Res1Text = first.Amount, Res2Text = second.Amount,
            LockObject = veil, LockText = lockText, InfoSlot = info, OptionsButton = options,
        });
        // The slot starts out empty. This has to wait until the behaviour has all its elements,
        // since SetCard uses them.
        slot.SetCard(null);
        return slot;
    }

    static (Plate Veil, Label LockText, InfoSlotBehaviour Info, Button Options) AddControls(CardView card)
    {
        var (veil, lockText, info) = (Veil(0.45f), Comment(), InfoPanel());
        // The guns point to the upper right, which leaves this corner of the picture free.
        var options = new IconButton("hamburger-menu", 46, Style.Quiet with { Radius = 14, Lip = 4, OutlineWidth = 3 })
        {
            Name = "Options", Anchor = Anchor.BottomRight, AnchoredPosition = new(-10, 100),
        };
        card.Details.Children.Add(veil);
        // Moved to just above the picture, the veil dims that alone; level, progress and the mark
        // for use keep their full colour.
        veil.SiblingIndex = card.Art.SiblingIndex + 1;
        card.Details.Children.Add(lockText);
        // On the face, the panel covers both Details and the name. The options button is added
        // after it and stays on top, so that the same button can close the panel again.
        card.Face.Children.Add(info.Object);
        card.Face.Children.Add(options);
        return (veil, lockText, info, options);
    }

    static InfoSlotBehaviour InfoPanel()
    {
        static PlateButton Action(string name, PlateLook look, string text, float y) => new(name, look)
        {
            Anchor = Anchor.Bottom, Y = y, Size = new(204, 76), FontSize = 26, Text = text.ToUpper(),
        };

        // Select and Remove share the place at the bottom, so only one of them may be visible at a
        // time. Buttons are 76 high, which leaves 92 to 162 free between the two rows; the options
        // button starts there, at 100.
        PlateButton info = Action("Info", Style.Plain, GetString("Info"), 162),
            select = Action("Select", Style.Main, GetString("Select"), 16),
            remove = Action("Remove", Style.Danger, GetString("Remove"), 16);
        var panel = new Plate("InfoPanel") { Anchor = Anchor.Fill, Look = Style.Veil, Active = false, Children = { info, select, remove } };
        return panel.Add(new InfoSlotBehaviour { InfoButton = info, SelectButton = select, RemoveButton = remove });
    }

    static Plate Veil(float strength) => new("Veil")
    {
        Anchor = Anchor.Fill, Look = Style.Veil with { Top = Style.Shade.Fade(strength), Bottom = Style.Shade.Fade(strength) },
    };

    /// <summary>
    /// The text takes 4 to 58 from the bottom and so lies over the progress bar at 16 to 46. The
    /// two must not show together, which CardBehaviour ensures by switching them in opposite ways.
    /// </summary>
    static BodyText Comment() => new("Comment")
    {
        Anchor = Anchor.BottomEdge, OffsetMin = new(6, 4), OffsetMax = new(-6, 58), Align = Align.Middle,
        FontSize = Style.SmallSize, LineSpacing = 0.9f, Color = Style.Gold, Outline = Style.Ink,
    };
}
