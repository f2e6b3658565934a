/*
 * Builds the elements of the chest popup and connects them to a BuyBoxPopupBehaviour. AddTo lays
 * out the stage, the contents and the buy button, and Pair and Item make the four tiles of the
 * contents. The labels are then split by who receives them: the tile names go to menu.Texts, while
 * the counts, the level texts and the price go to the behaviour, which rewrites them at each
 * BuyBox call. The behaviour is kept in menu.Navigation, where other code can reach it.
 */
using Game.Backend;
using Game.Content;
using Game.Shop;
using Game.Ui;

namespace Game.Menu;

/// <summary>The popup that sells a chest: the chest on the left, its contents and its price on the right.</summary>
public static class BuyBoxPopupView
{
    /// <summary>
    /// A tile is (780 - 20) / 2 = 380 wide, so two tiles and a gap fill the column exactly. The
    /// column must also fit beside the stage of 500 within the popup's 1400.
    /// </summary>
    const float ColumnWidth = 780, Gap = 20;

    public static void AddTo(MenuFrame menu)
    {
        var texts = menu.Texts;
        // Assigned inside the initializers below, so the tree can be written as nested expressions
        // and still yield the elements that the behaviour needs.
        Heading rank, money, blueprints, uncommon, rare;
        BodyText level;
        IconView box;
        PlateButton buy;
        // Three tiles share this picture; the rarity shows in the look of the plate alone.
        var card = Pictures.Sign("card-random", Style.Icon);
        var popup = new MenuPopup("BuyBox", new(1400, 780));
        popup.Body.Children.Add(new Plate("Stage")
        {
            Anchor = Anchor.LeftEdge, Width = 500, Look = Style.Track with { Radius = 24 },
            Children =
            {
                (rank = new("Rank") { Anchor = Anchor.Top, Y = -20, Size = new(460, 56), Align = Align.Middle, Color = Style.Gold }),
                (box = new("Box", null, 420, Color.White) { Y = 14 }),
                (level = new("Level")
                {
                    Anchor = Anchor.Bottom, Y = 16, Size = new(460, 90), Align = Align.Middle, FontSize = 24, MinFontSize = Style.SmallSize,
                }),
            },
        });
        // The rows add up to 180 + 20 + 64 + 20 + 180 = 464. The buy button below takes 116 from
        // the bottom, so the body needs a height of at least 580 to keep them apart.
        popup.Body.Children.Add(new Column("Contents")
        {
            Anchor = Anchor.TopRight, Width = ColumnWidth, FitHeight = true, Gap = Gap,
            Children =
            {
                Pair(Item(Style.Inset, Pictures.Of(Currency.Soft, 3), out money, out var moneyName),
                    Item(Style.Inset, card, out blueprints, out var blueprintsName)),
                (texts.BuyBoxContaintsText = new Heading("AtLeast") { Size = new(ColumnWidth, 64), Align = Align.Middle, FontSize = 30 }),
                Pair(Item(Style.Of(RarityToken.Uncommon), card, out uncommon, out var uncommonName),
                    Item(Style.Of(RarityToken.Rare), card, out rare, out var rareName)),
            },
        });
        popup.Body.Children.Add(buy = new("Buy", Style.Main)
        {
            Anchor = Anchor.BottomRight, Size = new(ColumnWidth, 116), FontSize = Style.TitleSize, IconSide = 84,
            Picture = Pictures.Currencies[Currency.Hard],
        });
        buy.Add(new KeyClick(GameAction.Confirm));
        // The behaviour sets counts but no tile names, so a name label that is not handed over
        // here would stay empty.
        texts.BuyBoxBucksText = moneyName;
        texts.BuyBoxBlueprintsText = blueprintsName;
        texts.BuyBoxUncommonText = uncommonName;
        texts.BuyBoxRareText = rareName;

        menu.Navigation.BuyBoxPopupBehaviour = menu.AddScreen(popup, new BuyBoxPopupBehaviour
        {
            Parent = menu.Navigation, IsPopup = true,
            TitleText = popup.Title, TopLevelText = rank, BottomLevelText = level, BoxImage = box, PriceText = buy.ShowCaption(),
            MoneyCounText = money, BlueprintCounText = blueprints, UncommonCounText = uncommon, RareCounText = rare,
            GoToShopButton = buy, ClosePopupButton = popup.CloseButton,
        });
    }

    static Row Pair(Element left, Element right) =>
        new("Pair") { Gap = Gap, FitWidth = true, FitHeight = true, Children = { left, right } };

    /// <summary>
    /// The picture ends at 14 + 120 = 134 and the texts begin at 144. Measured from the bottom of
    /// the 180 high tile, the count covers 22 to 86 and the name 88 to 162, so a larger offset of
    /// either makes them overlap.
    /// </summary>
    static Plate Item(PlateLook look, Sprite picture, out Heading count, out Heading name) => new("Item")
    {
        Size = new((ColumnWidth - Gap) / 2, 180), Look = look,
        Children =
        {
            new IconView("Picture", picture, 120, Color.White) { Anchor = Anchor.Left, X = 14 },
            (name = new("Name")
            {
                Anchor = Anchor.TopEdge, OffsetMin = new(144, -92), OffsetMax = new(-10, -18), FontSize = 24, MinFontSize = Style.SmallSize,
            }),
            (count = new("Count")
            {
                Anchor = Anchor.BottomEdge, OffsetMin = new(144, 22), OffsetMax = new(-10, 86),
                FontSize = 44, MinFontSize = 26, Wraps = false,
            }),
        },
    };
}
