/*
 * The constructor lays out the card on the button's face in two parts: Details with picture,
 * level, progress and new label, and the name beside it. Hiding Details therefore leaves the name
 * readable, as an empty slot needs. Behaviours do not search for these elements but receive them
 * through Parts.
 */
using Game.Ui;

namespace Game.Loadout;

/// <summary>The look of a weapon card: level, picture, name and progress on a plate of its rarity's colour. It takes any size.</summary>
public class CardView : PlateButton
{
    /// <param name="scale">Enlarges the card with its texts and margins.</param>
    public CardView(string name = "Card", float scale = 1) : base(name, Style.Of(Backend.RarityToken.Common))
    {
        // At scale 1 this fills a cell of the armory's grid; at 1.4 it gives 319.2 × 406. Each
        // offset and font size below is multiplied as well, so new elements must do the same to
        // keep their place.
        Size = new(228 * scale, 290 * scale);
        // Heights at scale 1, from the bottom: progress 16 to 46, picture 86 to 260, level 248 to
        // 280. The level thus overlaps the picture's upper edge by 12 and comes after it among the
        // children.
        Face.Children.Add(Details = new("Details")
        {
            Anchor = Anchor.Fill,
            Children =
            {
                (Art = new("Picture", null, 0, Color.White)
                {
                    Anchor = Anchor.Fill, OffsetMin = new(10 * scale, 86 * scale), OffsetMax = new(-10 * scale, -30 * scale),
                }),
                (LevelText = new("Level")
                {
                    Anchor = Anchor.TopEdge, OffsetMin = new(14 * scale, -42 * scale), OffsetMax = new(-8 * scale, -10 * scale),
                    FontSize = Style.SmallSize * scale, Wraps = false,
                }),
                (Progress = new("Progress")
                {
                    Anchor = Anchor.BottomEdge, OffsetMin = new(18 * scale, 16 * scale), OffsetMax = new(-18 * scale, 46 * scale),
                    FontSize = Style.SmallSize * scale,
                }),
                (NewLabel = new("New")
                {
                    Anchor = Anchor.TopLeft, AnchoredPosition = new(4 * scale, -48 * scale), Size = new(118 * scale, 36 * scale),
                    Look = Style.Alert with { Radius = 10 }, Active = false,
                    Children =
                    {
                        new Heading("Text")
                        {
                            Anchor = Anchor.Fill, Align = Align.Middle, FontSize = Style.SmallSize * scale, Wraps = false,
                            Text = GetString("New").ToUpper(),
                        },
                    },
                }),
            },
        });
        // The name takes 50 to 104, between the progress bar and the picture, and reaches 18 into
        // the picture. It is added after Details for that reason.
        Face.Children.Add(NameText = new("Name")
        {
            Anchor = Anchor.BottomEdge, OffsetMin = new(6 * scale, 50 * scale), OffsetMax = new(-6 * scale, 104 * scale),
            Align = Align.Middle, Font = Style.TextFont, FontSize = Style.SmallSize * scale, LineSpacing = 0.9f,
        });
    }

    /// <summary>Holds everything but the name.</summary>
    public Element Details { get; }

    public IconView Art { get; }
    public Heading NameText { get; }
    public Heading LevelText { get; }
    public Bar Progress { get; }
    public Plate NewLabel { get; }

    /// <summary>
    /// Each call makes a new record around the same elements, so everyone who holds one changes the
    /// same card. The face serves as the background that takes the rarity's colour.
    /// </summary>
    public CardParts Parts => new(Face, Art, NameText, LevelText, Progress, NewLabel);
}
