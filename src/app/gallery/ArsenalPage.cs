/*
 * Builds a complete arsenal screen from fixed sample values, to show how the styled elements look
 * together. Open hangs a view on a canvas and fills it with the parts that the static methods
 * return: head, gun details, card collection, loadout and tabs. The parts know nothing of each
 * other, yet their offsets are matched by hand, so moving one edge means moving its neighbours.
 * The page itself attaches no handler to its buttons.
 */
using Game.Backend;
using Game.Content;
using Game.Shop;
using Game.Ui;
using GameEngine;

namespace App.Gallery;

/// <summary>A whole menu screen put together from the dressed elements: the mark for all others.</summary>
public sealed class ArsenalPage : GalleryPage
{
    /// <summary>
    /// Collection and Loadout pick from this by index, so its order decides the colours of both.
    /// The remainder by 4 in Collection must follow its length.
    /// </summary>
    static readonly RarityToken[] rarities = [RarityToken.Common, RarityToken.Frame, RarityToken.Rare, RarityToken.Uncommon];

    public override string About => "a menu screen made of the game's elements";

    public override void Open(Scene scene)
    {
        var canvas = scene.Add(new Canvas("Arsenal"));
        canvas.Children.Add(new Backdrop());
        Element view;
        canvas.Children.Add(view = new Element("View")
        {
            Anchor = Anchor.Fill,
            Children = { Head(), Detail(), Collection(), Loadout(), Tabs(), new PlateButton("Play", Style.Main) { Anchor = Anchor.BottomRight, AnchoredPosition = new(-36, 28), Size = new(414, 102), Text = "PLAY", FontSize = Style.HugeSize } },
        });
        // Called last, when the view is on the canvas with all its parts.
        Style.Appear(view);
    }

    static Element Head()
    {
        // The counters are created first because their amounts are set by index; the same three
        // objects then go into the row.
        CurrencyCounter[] purse = [new(Currency.Corn), new(Currency.Soft), new(Currency.Hard)];
        (purse[0].Amount, purse[1].Amount, purse[2].Amount) = (48, 24_500, 1_200);
        return new("Head")
        {
            Anchor = Anchor.TopEdge, Height = 120,
            Children =
            {
                new IconButton("return-arrow") { Anchor = Anchor.TopLeft, AnchoredPosition = new(27, -24) },
                new Heading("Title") { Anchor = Anchor.TopLeft, AnchoredPosition = new(138, -24), Size = new(600, 74), Text = "ARSENAL", FontSize = 54 },
                new Row("Purse") { Anchor = Anchor.TopRight, AnchoredPosition = new(-40, -28), Gap = 42, FitWidth = true, FitHeight = true, Children = { purse[0], purse[1], purse[2] } },
            },
        };
    }

    static Element Detail()
    {
        // Both vertical offsets are 124, so the column has no height of its own and takes it from
        // its children through FitHeight. It starts 26 above the row of actions, whose upper edge
        // is at 98.
        var stats = new Column("Stats") { Anchor = Anchor.BottomEdge, OffsetMin = new(36, 124), OffsetMax = new(-36, 124), FitHeight = true, Gap = 18, StretchAcross = true };
        // The share fills the bar directly, and the number beside it is the share times 120, cut
        // to an integer: 0.72 gives 86.
        foreach (var (name, share) in new[] { ("Damage", 0.72f), ("Fire rate", 0.55f), ("Distance", 0.64f), ("Accuracy", 0.81f) })
            stats.Children.Add(new Element(name)
            {
                Height = 33,
                Children =
                {
                    new BodyText { Anchor = Anchor.LeftEdge, Width = 175, Text = name, MinFontSize = Style.SmallSize, Wraps = false },
                    new Bar { Anchor = Anchor.Left, X = 184, Size = new(300, 24), Color = Color.Rgb(0xFFB04A), Value = share },
                    new BodyText { Anchor = Anchor.RightEdge, Width = 68, Text = $"{(int)(share * 120)}", Color = Style.Gold },
                },
            });
        // The panel spans 36 to 681 from the left, which leaves 42 before the collection and the
        // loadout at 723. It shows the gun at index 11, so the list needs at least twelve guns, or
        // the index throws.
        return new Panel("Detail")
        {
            Anchor = Anchor.LeftEdge, OffsetMin = new(36, 162), OffsetMax = new(681, -138),
            Children =
            {
                new IconView("Gun", Pictures.Large(Props.Guns[11]), 420, Color.White) { Y = 96 },
                new Heading("Name") { Anchor = Anchor.TopLeft, AnchoredPosition = new(36, -30), Size = new(440, 52), Text = Props.Guns[11].Name.ToUpperInvariant(), FontSize = 44, MinFontSize = 28 },
                new BodyText("Kind") { Anchor = Anchor.TopLeft, AnchoredPosition = new(36, -84), Size = new(440, 36), Text = "Assault rifle", Color = Style.Dim },
                new Plate("Level")
                {
                    Anchor = Anchor.TopRight, AnchoredPosition = new(-30, -30), Size = new(102, 52), Look = Style.Of(RarityToken.Uncommon) with { Radius = 26, Lip = 3 },
                    Children = { new Heading { Anchor = Anchor.Fill, Align = Align.Middle, Text = "LV 4", Font = Style.TextFont, FontSize = 27 } },
                },
                stats,
                new Row("Actions")
                {
                    Anchor = Anchor.BottomEdge, OffsetMin = new(36, 26), OffsetMax = new(-36, 98), Gap = 21, ShareLength = true,
                    Children = { new PlateButton("Upgrade", Style.Advised) { Text = "UPGRADE" }, new PlateButton("Compare") { Text = "COMPARE" } },
                },
            },
        };
    }

    // The cards take what room the window leaves: more columns in a wide one, more rows in a high one.
    static Element Collection()
    {
        // The scroll view reaches this much further to the left and top, and the grid's padding
        // takes it back: 723 - 8 + 8 puts the first card at 723, in line with the loadout, and its
        // top at -138, level with the detail panel.
        const float rim = 8;
        var grid = new Grid("Cards") { Cell = new(177, 225), Gap = new(20, 39), Padding = rim, FitHeight = true };
        for (var i = 0; i < Props.Guns.Count; i++)
        {
            // Multiplying by 7 mixes the rarities: cards 0 to 3 get the indices 0, 3, 2 and 1,
            // then it repeats. Levels run from 1 to 5 in turn.
            var card = new CardPlate(Props.Guns[i].Name, Style.Of(rarities[i * 7 % 4])) { Picture = Pictures.Of(Props.Guns[i]), Level = $"LV {1 + i % 5}" };
            // Sample progress out of 10, scattered over the cards: 0, 7, 4, 1, 8 for the first
            // five.
            card.Show(i * 37 % 10, 10);
            grid.Children.Add(card);
        }
        return new ScrollView("Collection") { Anchor = Anchor.Fill, OffsetMin = new(723 - rim, 420), OffsetMax = new(-20, -138 + rim), Content = grid };
    }

    static Element Loadout()
    {
        // The height adds up with the frame below: 404 - 168 is 236, which holds the title's 48, a
        // gap of 20 and these 168.
        var row = new Row("Slots") { Anchor = Anchor.BottomEdge, Height = 168, Gap = 20, ShareLength = true, StretchAcross = true };
        for (var i = 0; i < 4; i++)
        {
            // The indices 0, 3 and 2 give the first three guns the same rarity as their cards in
            // the collection. The fourth slot gets the inset style and stays empty.
            var slot = new PlateButton($"Slot {i + 1}", i < 3 ? Style.Of(rarities[i == 0 ? 0 : 4 - i]) : Style.Inset);
            if (i < 3)
            {
                slot.Face.Children.Add(new IconView("Gun", Pictures.Of(Props.Guns[i]), 150, Color.White));
                slot.Face.Children.Add(new Heading { Anchor = Anchor.TopLeft, AnchoredPosition = new(20, -12), Size = new(60, 40), Text = $"{i + 1}", Font = Style.TextFont, FontSize = 28 });
            }
            else slot.Face.Children.Add(new BodyText { Anchor = Anchor.Fill, Align = Align.Middle, Text = "Empty slot", Color = Style.Dim });
            row.Children.Add(slot);
        }
        return new("Loadout")
        {
            Anchor = Anchor.BottomEdge, OffsetMin = new(723, 168), OffsetMax = new(-36, 404),
            Children = { new Heading("Title") { Anchor = Anchor.TopLeft, Size = new(600, 48), Text = "LOADOUT" }, row },
        };
    }

    static Element Tabs()
    {
        // One group is shared by the tabs, with the arsenal switched on from the start.
        var group = new ToggleGroup();
        TabButton[] tabs =
        [
            new("Shop", "shop", "SHOP", group), new("Arsenal", "bullets", "ARSENAL", group) { IsOn = true }, new("Outfit", "hooded-figure", "OUTFIT", group),
            new("Pass", "trophy-cup", "PASS", group), new("Friends", "three-friends", "FRIENDS", group),
        ];
        // Index 4 is the friends tab; a tab inserted before it would take over the badge.
        tabs[4].Badge.Count = 3;
        var row = new Row("Tabs") { Anchor = Anchor.BottomLeft, AnchoredPosition = new(36, 34), Gap = 18, FitWidth = true, FitHeight = true };
        foreach (var tab in tabs) row.Children.Add(tab);
        return row;
    }
}
