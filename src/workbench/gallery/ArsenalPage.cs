/*
 * Builds a sample menu screen from the game's own interface elements, with fixed numbers in place
 * of a player's data. Open joins the parts made by Head, Detail, Collection, Loadout and Tabs with
 * a play button, adds them to a canvas and starts their appearance. The labels come from In, which
 * the Russian and Thai pages override, so the same layout is tried with longer words and taller
 * script. The parts share the index Chosen and the rarity table, which keep a gun's look the same
 * wherever it turns up.
 */
using Game.Backend;
using Game.Content;
using Game.Shop;
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>A whole menu screen put together from the dressed elements: the mark for all others.</summary>
public class ArsenalPage : GalleryPage
{
    /// <summary>
    /// Chosen is an index into Props.Guns, used for the detail panel, the first slot and the tab's
    /// picture. Props.Guns must hold at least 18 entries, because Collection reads indices 0 to 17.
    /// </summary>
    const int Chosen = 9, Cards = 18;

    /// <summary>
    /// The order matters: Collection and Loadout both pick index gun * 7 % 4, so a gun has the same
    /// colour in its card and its slot.
    /// </summary>
    static readonly RarityToken[] rarities = [RarityToken.Common, RarityToken.Frame, RarityToken.Rare, RarityToken.Uncommon];

    /// <summary>
    /// Values is read in step with the four shares in Detail, and Tabs with the five signs in
    /// Tabs(); a shorter array would throw there.
    /// </summary>
    protected sealed record Words(string Arsenal, string Kind, string Level, string[] Values, string Upgrade,
        string Compare, string Loadout, string Empty, string[] Tabs, string Play);

    protected virtual Words In => new("ARSENAL", "Assault rifle", "LV", ["Damage", "Fire rate", "Distance", "Accuracy"],
        "UPGRADE", "COMPARE", "LOADOUT", "Empty slot",
        ["SHOP", "ARSENAL", "OUTFIT", "PASS", "FRIENDS"], "PLAY");

    public override string About => "a menu screen made of the game's elements";

    public override void Open(Scene scene)
    {
        var view = new Element("View")
        {
            Anchor = Anchor.Fill,
            Children =
            {
                Head(), Detail(), Collection(), Loadout(), Tabs(),
                new PlateButton("Play", Style.Main)
                {
                    Anchor = Anchor.BottomRight, AnchoredPosition = new(-36, 28), Size = new(414, 102),
                    Text = In.Play, FontSize = Style.HugeSize,
                },
            },
        };
        // The backdrop is a sibling of the view, not its child, so Style.Appear is applied to the
        // view without it.
        scene.Add(new Canvas("Arsenal") { Children = { new Backdrop(), view } });
        Style.Appear(view);
    }

    Element Head()
    {
        CurrencyCounter[] purse = [new(Currency.Corn), new(Currency.Soft), new(Currency.Hard)];
        (purse[0].Number.Text, purse[1].Number.Text, purse[2].Number.Text) = ("48", "24 500", "1 200");
        return new("Head")
        {
            Anchor = Anchor.TopEdge, Height = 120,
            Children =
            {
                new IconButton("return-arrow") { Anchor = Anchor.TopLeft, AnchoredPosition = new(27, -24) },
                new Heading("Title")
                {
                    Anchor = Anchor.TopLeft, AnchoredPosition = new(138, -24), Size = new(600, 74), Text = In.Arsenal, FontSize = 54,
                },
                new Row("Purse")
                {
                    Anchor = Anchor.TopRight, AnchoredPosition = new(-40, -28), Gap = 42, FitWidth = true,
                    FitHeight = true, Children = { purse[0], purse[1], purse[2] },
                },
            },
        };
    }

    Element Detail()
    {
        // The offset of 124 keeps the stats 26 units above the action buttons, whose upper edge is
        // at 98.
        var stats = new Column("Stats")
        {
            Anchor = Anchor.BottomEdge, OffsetMin = new(36, 124), OffsetMax = new(-36, 124), FitHeight = true,
            Gap = 18, StretchAcross = true,
        };
        // A share sets the length of its bar, and times 120, cut to a whole number, the figure
        // beside it: 0.72 gives 86.4 and shows 86.
        float[] shares = [0.72f, 0.55f, 0.64f, 0.81f];
        // Labels do not wrap but may shrink to size 22, which lets a long word such as the Russian
        // one for fire rate fit the 220 units before the bar at 228.
        for (var i = 0; i < shares.Length; i++)
            stats.Children.Add(new Element(In.Values[i])
            {
                Height = 33,
                Children =
                {
                    new BodyText { Anchor = Anchor.LeftEdge, Width = 220, Text = In.Values[i], MinFontSize = 22, Wraps = false },
                    new Bar { Anchor = Anchor.Left, X = 228, Size = new(256, 24), Color = Color.Rgb(0xFFB04A), Value = shares[i] },
                    new BodyText { Anchor = Anchor.RightEdge, Width = 68, Text = $"{(int)(shares[i] * 120)}", Color = Style.Gold },
                },
            });
        // The panel ends at 681, which leaves 42 units before the cards and slots that begin at
        // 723.
        return new Panel("Detail")
        {
            Anchor = Anchor.LeftEdge, OffsetMin = new(36, 162), OffsetMax = new(681, -138),
            Children =
            {
                new IconView("Gun", Pictures.Large(Props.Guns[Chosen]), 400, Color.White) { Y = 92 },
                new Heading("Name")
                {
                    Anchor = Anchor.TopLeft, AnchoredPosition = new(36, -30), Size = new(440, 52),
                    Text = Props.Guns[Chosen].Name, FontSize = 44, MinFontSize = 28, Wraps = false,
                },
                new BodyText("Kind")
                {
                    Anchor = Anchor.TopLeft, AnchoredPosition = new(36, -84), Size = new(440, 36), Text = In.Kind, Color = Style.Dim,
                },
                new Plate("Level")
                {
                    Anchor = Anchor.TopRight, AnchoredPosition = new(-30, -30), Size = new(116, 52),
                    Look = Style.Of(RarityToken.Uncommon) with { Radius = 26, Lip = 3 },
                    Children =
                    {
                        new Heading
                        {
                            // The colour of the plate around this text is set by hand to match the
                            // chosen gun: 9 * 7 % 4 = 3, which is Uncommon. Another value of
                            // Chosen may need another token there.
                            Anchor = Anchor.Fill, Margin = 8, Align = Align.Middle, Text = $"{In.Level} 4",
                            Font = Style.TextFont, FontSize = 27, MinFontSize = 18, Wraps = false,
                        },
                    },
                },
                stats,
                new Row("Actions")
                {
                    Anchor = Anchor.BottomEdge, OffsetMin = new(36, 26), OffsetMax = new(-36, 98), Gap = 21, ShareLength = true,
                    Children =
                    {
                        new PlateButton("Upgrade", Style.Advised) { Text = In.Upgrade },
                        new PlateButton("Compare") { Text = In.Compare },
                    },
                },
            },
        };
    }

    // The cards take what room the window leaves: more columns in a wide one, more rows in a high one.
    Element Collection()
    {
        // The grid is padded by the rim and the scroll view is widened by it to the left and the
        // top. The two cancel out, so the first card still starts at 723, in line with the slots
        // below.
        const float rim = 8;
        var grid = new Grid("Cards") { Cell = new(177, 225), Gap = new(20, 39), Padding = rim, FitHeight = true };
        for (var i = 0; i < Cards; i++)
        {
            var gun = Props.Guns[i];
            // As i grows, i * 7 % 4 runs through 0, 3, 2, 1, so neighbouring cards differ in
            // rarity. Levels run from 1 to 5 and start again.
            var card = new CardPlate(gun.Name, Style.Of(rarities[i * 7 % 4]))
            {
                Art = Pictures.Of(gun), Level = $"{In.Level} {1 + i % 5}",
            };
            // Varied progress out of 10. The first term stays within 0 to 9, so the extra 2 is
            // what lets a card be full: card 4 gets 8 + 2 = 10, while card 10 gets 0 + 2 = 2.
            card.Show(i * 37 % 10 + (i % 6 == 4 ? 2 : 0), 10);
            grid.Children.Add(card);
        }
        // The lower edge at 420 stays 16 units above the loadout, which ends at 404.
        return new ScrollView("Collection")
        {
            Anchor = Anchor.Fill, OffsetMin = new(723 - rim, 420), OffsetMax = new(-20, -138 + rim), Content = grid,
        };
    }

    Element Loadout()
    {
        var row = new Row("Slots") { Anchor = Anchor.BottomEdge, Height = 168, Gap = 20, ShareLength = true, StretchAcross = true };
        // Pairs of slot number and gun index; -1 marks the empty slot and must be tested before
        // the index is used on Props.Guns or rarities.
        foreach (var (number, gun) in new[] { (1, Chosen), (2, 6), (3, 4), (4, -1) })
        {
            var slot = new PlateButton($"Slot {number}", gun >= 0 ? Style.Of(rarities[gun * 7 % 4]) : Style.Inset);
            if (gun >= 0)
            {
                slot.Face.Children.Add(new IconView("Gun", Pictures.Of(Props.Guns[gun]), 150, Color.White));
                slot.Face.Children.Add(new Heading
                {
                    Anchor = Anchor.TopLeft, AnchoredPosition = new(20, -12), Size = new(60, 40),
                    Text = $"{number}", Font = Style.TextFont, FontSize = 28,
                });
            }
            else slot.Face.Children.Add(new BodyText { Anchor = Anchor.Fill, Align = Align.Middle, Text = In.Empty, Color = Style.Dim });
            row.Children.Add(slot);
        }
        return new("Loadout")
        {
            Anchor = Anchor.BottomEdge, OffsetMin = new(723, 168), OffsetMax = new(-36, 404),
            Children = { new Heading("Title") { Anchor = Anchor.TopLeft, Size = new(600, 48), Text = In.Loadout }, row },
        };
    }

    Element Tabs()
    {
        // The tabs share one group, which ties their on states together; the second, the arsenal,
        // starts switched on.
        var group = new ToggleGroup();
        // Same order as In.Tabs, since the loop below takes picture and label by one index.
        Sprite[] signs =
        [
            Icons.Get("shop"), Pictures.Of(Props.Guns[Chosen]), Icons.Get("hooded-figure"), Icons.Get("trophy-cup"),
            Icons.Get("three-friends"),
        ];
        var row = new Row("Tabs")
        {
            Anchor = Anchor.BottomLeft, AnchoredPosition = new(36, 34), Gap = 18, FitWidth = true, FitHeight = true,
        };
        // The row receives nothing but TabButtons, so the cast after the loop holds; index 4 is
        // the friends tab, which gets a badge of 3.
        for (var i = 0; i < signs.Length; i++) row.Children.Add(new TabButton($"Tab {i}", signs[i], In.Tabs[i], group) { IsOn = i == 1 });
        ((TabButton)row.Children[4]).Badge.Count = 3;
        return row;
    }
}

public sealed class ArsenalRussianPage : ArsenalPage
{
    public override string About => "the same in Russian, whose words are longer";

    /// <summary>
    /// The arguments are positional: four values and five tabs, in the order of the English ones.
    /// </summary>
    protected override Words In => new("АРСЕНАЛ", "Штурмовая винтовка", "УР.",
        ["Урон", "Скорострельность", "Дальность", "Точность"], "УЛУЧШИТЬ", "СРАВНИТЬ", "СНАРЯЖЕНИЕ", "Пустой слот",
        ["МАГАЗИН", "АРСЕНАЛ", "ОДЕЖДА", "ПРОПУСК", "ДРУЗЬЯ"], "ИГРАТЬ");
}

public sealed class ArsenalThaiPage : ArsenalPage
{
    public override string About => "the same in Thai, whose signs stand above each other";

    /// <summary>
    /// Text is all that changes here too; sizes and font limits are inherited, so a change to the
    /// base layout has to suit this script as well.
    /// </summary>
    protected override Words In => new("คลังอาวุธ", "ปืนไรเฟิลจู่โจม", "Lv",
        ["ความเสียหาย", "อัตราการยิง", "ระยะยิง", "ความแม่นยำ"], "อัปเกรด", "เปรียบเทียบ", "อุปกรณ์", "สล็อตว่าง",
        ["ร้านค้า", "คลังอาวุธ", "ชุด", "พาส", "เพื่อน"], "เล่น");
}
