/*
 * Builds the element tree of the large card and hands its pieces to a LootCardBehaviour, which
 * does the filling and animating. Back and front lie on top of each other at the same size, and
 * the behaviour activates one at a time. The details on the right are a separate element, so they
 * can fade in after the card has turned. The summary's small cards borrow BlueprintGrid.
 */
using Game.Content;
using Game.Ui;

namespace Game.Shop;

/// <summary>The large card of an opening chest with its two sides, and what is said about it on its right.</summary>
static class LootCardView
{
    const float Width = 440, Height = 600, InfoWidth = 620;

    /// <summary>
    /// Lines every 10 units, 9 upright and 12 across, with none on the outer edges. The drawing is
    /// stretched to its card because KeepsAspect is off.
    /// </summary>
    static readonly Sprite squares = new(100, 130, (canvas, paint) =>
    {
        for (var i = 1; i < 10; i++) canvas.DrawRect(i * 10, 0, 0.5f, 130, paint);
        for (var i = 1; i < 13; i++) canvas.DrawRect(0, i * 10, 100, 0.5f, paint);
    });

    /// <summary>The squared paper behind a gun.</summary>
    public static Image BlueprintGrid() => new("Grid")
    {
        Anchor = Anchor.Fill, Margin = 10, Sprite = squares, KeepsAspect = false, Color = Color.White.Fade(0.16f),
    };

    public static LootCardBehaviour Build(ChestStage stage)
    {
        var grid = BlueprintGrid();
        var picture = new IconView("Picture", null, Width - 50, Color.White) { Y = 50 };
        var count = new Heading("Count")
        {
            Anchor = Anchor.Bottom, Y = 24, Size = new(Width - 40, 110), Align = Align.Middle, Wraps = false,
            FontSize = 88, MinFontSize = Style.TitleSize,
        };
        var front = new Plate("Front")
        {
            Size = new(Width, Height), HasOwnLayer = true,
            Children = { grid, new Image("Shine") { Y = 50, Size = new(Width), Sprite = Sunburst.White, Opacity = 0.5f }, picture, count },
        };
        var back = new Panel("Back")
        {
            Size = new(Width, Height), HasOwnLayer = true,
            Children =
            {
                new Plate { Anchor = Anchor.Fill, Margin = 26, Look = Style.Plain with { Edge = Style.Gold, Radius = 20, Lip = 0 } },
                new Image("Shine") { Size = new(Width - 60), Sprite = Sunburst.White, Opacity = 0.5f },
                new IconView("Emblem", Pictures.AppIcon, 250, Color.White),
            },
        };
        var card = new Element("Card") { Children = { back, front } };

        // The heights are measured from the middle of the info block: kind, name and level run
        // downwards, with the progress bar below and the "New" plate above them.
        Heading kind = Line("Kind", 150, 40), name = Line("Name", 76, Style.HugeSize), level = Line("Level", 0, Style.HeadingSize);
        level.Color = Style.Dim;
        var progress = new Bar("Progress") { Anchor = Anchor.Left, Y = -70, Size = new(480, 52), FontSize = 30 };
        var news = new Plate("New")
        {
            Anchor = Anchor.Left, Y = 222, Size = new(220, 52), Look = Style.Danger with { Lip = 0 },
            Children = { new Heading { Anchor = Anchor.Fill, Align = Align.Middle, FontSize = 30, Text = GetString("New").ToUpper() } },
        };
        var details = new Element("Details") { Anchor = Anchor.Fill, Children = { level, progress } };
        // X is the block's centre: 220 + 70 + 310 = 600. Its left edge is therefore at 290, 70
        // units from the card's right edge.
        var info = new Element("Info")
        {
            X = Width / 2 + 70 + InfoWidth / 2, Size = new(InfoWidth, Height), HasOwnLayer = true, Children = { news, kind, name, details },
        };
        // Inactive until the first item is shown. It lets touches through, so a tap on the card
        // reaches the button behind it.
        var view = new Element("Loot card") { Y = 36, BlocksTouches = false, Active = false, Children = { card, info } };
        // The front goes in as the background part, which the behaviour recolours and switches on
        // at the reveal. The views for cards are hidden when the item is soft currency.
        return view.Add(new LootCardBehaviour(new(front, picture, name, level, progress, news))
        {
            Stage = stage, Card = card, Back = back, Info = info, ViewsForCard = [details, grid], BottomText = kind, CountText = count,
        });
    }

    /// <summary>
    /// The box is 1.5 times as high as the font, so a size of 40 gets 60 units.
    /// </summary>
    static Heading Line(string name, float y, float fontSize) => new(name)
    {
        Anchor = Anchor.Left, Y = y, Size = new(InfoWidth, fontSize * 1.5f), FontSize = fontSize, MinFontSize = Style.TextSize,
        Wraps = false,
    };
}
