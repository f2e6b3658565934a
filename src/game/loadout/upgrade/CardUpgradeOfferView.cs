/*
 * Builds the popup of the upgrade offer, hangs it in the menu's overlay and attaches the
 * CardUpgradeOffer that runs it. AddTo nests the whole layout in one initializer and catches in
 * locals the parts whose content changes with the card, then hands them to the behaviour at the
 * end. DpsBar builds the row that compares two values and gives it a behaviour of its own. No card
 * is known here, so pictures, numbers and the price stay unset until an offer is shown.
 */
using Game.Content;
using Game.Menu;
using Game.Shop;
using Game.Ui;

namespace Game.Loadout;

/// <summary>The upgrade offer: the gun and what the level gains on the left, the pack and its price on the right.</summary>
public static class CardUpgradeOfferView
{
    /// <summary>
    /// Together the two columns take 1010 + 400 = 1410 of the popup's 1530 units, which leaves 120
    /// for the margins and the gap between them. Widening one column means narrowing the other or
    /// enlarging the popup.
    /// </summary>
    const float GainWidth = 1010, PackWidth = 400;

    public static void AddTo(MenuFrame menu)
    {
        // Assigned inside the initializer below, at the place where each part joins the tree,
        // because CardUpgradeOffer needs them again afterwards.
        CameraView picture;
        Heading level, copies;
        Plate blueprint;
        IconView art;
        AmountView money;
        PlateButton buy;
        var dps = DpsBar();
        var skills = new Row("Skills") { Anchor = Anchor.BottomLeft, Width = GainWidth };
        var popup = new MenuPopup("UpgradeOffer", new(1530, 920))
        {
            Body =
            {
                Children =
                {
                    new Element("Stage")
                    {
                        // The stage is 400 high, but the glow is 500 and the model's picture 520,
                        // so both reach beyond it. Account for that when moving their neighbours.
                        Anchor = Anchor.TopLeft, Size = new(GainWidth, 400),
                        Children =
                        {
                            new Image("Glow") { Sprite = Sunburst.White, Color = Style.Gold.Fade(0.7f), Size = new(500, 500) },
                            (picture = new("Model") { Size = new(760, 520) }),
                            (level = new("Level")
                            {
                                Anchor = Anchor.TopLeft, Size = new(330, 60), FontSize = Style.TitleSize, Color = Style.Gold, Wraps = false,
                            }),
                        },
                    },
                    dps.Object,
                    skills,
                    new Plate("Pack")
                    {
                        Anchor = Anchor.RightEdge, Width = PackWidth, Look = Style.Inset,
                        Children =
                        {
                            new Heading("Description")
                            {
                                // The heading covers 24 to 114 units from the top and the
                                // blueprint plate starts at 130, which leaves 16 between them. A
                                // taller heading would run into the plate.
                                Anchor = Anchor.Top, Y = -24, Size = new(PackWidth - 40, 90), Align = Align.Middle, Color = Style.Gold,
                                Text = GetString("Right now").ToUpper(),
                            },
                            (blueprint = new("Blueprints")
                            {
                                Anchor = Anchor.Top, Y = -130, Size = new(270, 330),
                                Children =
                                {
                                    (art = new("Picture", null, 240, Color.White) { Y = 36 }),
                                    (copies = new("Count")
                                    {
                                        Anchor = Anchor.Bottom, Y = 12, Size = new(250, 72), Align = Align.Middle,
                                        FontSize = Style.HugeSize,
                                    }),
                                },
                            }),
                            (money = new("Money", Pictures.Currencies[Currency.Soft], 44) { Anchor = Anchor.Bottom, Y = 180 }),
                            (buy = new("Buy", Style.Main) { Anchor = Anchor.Bottom, Y = 32, Size = new(350, 104), FontSize = 44 }),
                        },
                    },
                },
            },
        };
        StoreNote.Below(popup);
        // The Confirm key does the same as a click on the buy button.
        buy.Add(new KeyClick(GameAction.Confirm));
        menu.Overlay.Children.Add(popup);
        // Created last, since its required members are parts that exist only once the tree is
        // built. The labels inside the amount view and the popup are passed on directly, so the
        // behaviour doesn't depend on the layout around them.
        popup.Add(new CardUpgradeOffer
        {
            TitleText = popup.Title, Stand = picture.Add(new WeaponStand(menu.World, depth: 450)), WeaponLevelText = level,
            SliderBehaviour = dps, SkillCells = PassiveSkillView.AddCells(skills), BlueprintCell = blueprint, BlueprintImage = art,
            BlueprintCountText = copies, CurrencyCountText = money.Number, CloseButton = popup.CloseButton, BuyButton = buy,
        });
    }

    /// <summary>
    /// Lays out the caption, the old value, the bar and the new value from left to right, with the
    /// difference on the bar. The row's behaviour receives the parts and gets its two values
    /// through SetValue when an offer opens.
    /// </summary>
    static CardUpgradeProgressBarBehaviour DpsBar()
    {
        static Heading Number(string name, Anchor anchor, float x) => new(name)
        {
            Anchor = anchor, X = x, Size = new(130, 56), Align = Align.Middle, FontSize = 42, Wraps = false,
        };

        // The pivot in the middle of the lower edge makes the difference stand above the top right
        // corner of its panel, centred on it, and not inside the bar.
        Heading start = Number("Start", Anchor.Left, 120), end = Number("End", Anchor.Right, 0),
            difference = Number("Difference", Anchor.TopRight with { Pivot = new(0.5f, 0) }, 0);
        var differencePanel = new Element("DifferencePanel") { Anchor = Anchor.Fill, Children = { difference } };
        // The bar is 1010 - 400 = 610 wide and runs from 260 to 870. The start number ends at 120
        // + 130 = 250 and the end number begins at 1010 - 130 = 880, so 10 units stay free on
        // either side.
        var bar = new GainBar { Anchor = Anchor.Left, X = 260, Size = new(GainWidth - 400, 40), Children = { differencePanel } };
        var caption = new Heading("Caption")
        {
            Anchor = Anchor.Left, Size = new(120, 56), Color = Style.Dim, MinFontSize = Style.SmallSize, Text = GetString("Dps").ToUpper(),
        };
        // Both this row and the skills are anchored at the bottom left, so the row is raised by
        // the height of the skills plus a gap of 30.
        var row = new Element("Dps")
        {
            Anchor = Anchor.BottomLeft, Y = PassiveSkillView.Height + 30, Size = new(GainWidth, 60), HasOwnLayer = true,
            Children = { caption, start, bar, end },
        };
        return row.Add(new CardUpgradeProgressBarBehaviour
        {
            StartText = start, EndText = end, DifferencePanel = differencePanel, DifferenceText = difference, Bar = bar,
        });
    }
}
