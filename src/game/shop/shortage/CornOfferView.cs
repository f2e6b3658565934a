/*
 * Builds the food popup and hands its changing parts to a CornOfferBehaviour, which later writes
 * the amounts, the gold price and the button handlers. AddTo lays out two alternative header rows,
 * the supplies bar, the question and a row of three cards. Way makes each card and returns only
 * what the behaviour needs: the card, its button and its count label.
 */
using Game.Content;
using Game.Menu;
using Game.Ui;

namespace Game.Shop;

/// <summary>The food popup: how full the warehouse is, and the three ways to fill it.</summary>
static class CornOfferView
{
    /// <summary>
    /// The widths depend on each other: the body is 1240 - 88 = 1152 wide, and three cards of 368
    /// with two gaps of 24 also make 1152. Changing one of them means adjusting the others.
    /// </summary>
    const float Width = 1240, BodyWidth = Width - 88, WayWidth = 368;

    public static void AddTo(MenuFrame menu)
    {
        var needed = new AmountView("Needed", Pictures.Currencies[Currency.Corn], 44);
        // Takes the same place as the info row below. The behaviour shows one and hides the other,
        // so the two must keep the same anchor and height.
        var battlePanel = new Row("Battle")
        {
            Anchor = Anchor.TopEdge, Height = 64, Gap = 18, Align = Align.Middle,
            Children = { Words(GetString("You need")), needed, Words(GetString("to start the match")) },
        };
        var infoPanel = new Row("Info")
        {
            Anchor = Anchor.TopEdge, Height = 64, Align = Align.Middle, Children = { Words(GetString("Food supplies:")) },
        };
        // The bar stands 50 off the centre to make room for the food picture, which hangs out on
        // its left.
        var slider = new Bar("Supplies")
        {
            Anchor = Anchor.Top, AnchoredPosition = new(50, -84), Size = new(760, 56), FontSize = 34, Color = Style.Gold,
            Children = { new IconView("Food", Pictures.Of(Currency.Corn, 2), 100, Color.White) { Anchor = Anchor.Left, X = -112 } },
        };
        var question = OfferParts.Caption("Question", GetString("Replenish now?"), BodyWidth, Style.HeadingSize);
        question.Anchor = Anchor.Top;
        question.Y = -176;
        question.Color = Style.Gold;

        // Food from the farm has no price, so null leaves the button without a currency picture.
        var farm = Way("Farm", Pictures.Sign("barn", Style.Red), Style.Plain, null, GetString("Get from farm"));
        var advert = Way("Advert", Pictures.Of(Currency.Corn, 3), Style.Plain, Currency.Ads, GetString("Get"));
        // The caption stays empty here because FillBuy writes the gold price, which changes with
        // the room left in the warehouse.
        var buy = Way("Buy", Pictures.Of(Currency.Corn, 5), Style.Main, Currency.Hard, "");
        // The height of 430 equals that of the cards made in Way.
        var ways = new Row("Ways")
        {
            Anchor = Anchor.BottomEdge, Height = 430, Gap = 24, Align = Align.Middle, Children = { farm.Card, advert.Card, buy.Card },
        };
        var popup = new MenuPopup("Food offer", new(Width, 840))
        {
            Body = { Children = { battlePanel, infoPanel, slider, question, ways } },
        };
        menu.AddScreen(popup, new CornOfferBehaviour
        {
            Parent = menu.Navigation, IsPopup = true,
            HeaderText = popup.Title, CloseButton = popup.CloseButton, BattlePanel = battlePanel, BattleCountText = needed.Number,
            InfoPanel = infoPanel, Slider = slider, Farm = farm, Advert = advert, Buy = buy,
        });
    }

    static Heading Words(string text) => new() { FitWidth = true, FitHeight = true, Wraps = false, Text = text.ToUpper() };

    static CornOfferBehaviour.Way Way(string name, Sprite picture, PlateLook look, Currency? price, string text)
    {
        var count = new AmountView($"{name} food", Pictures.Currencies[Currency.Corn], 44) { Anchor = Anchor.Bottom, Y = 132 };
        var button = new PlateButton(name, look)
        {
            Anchor = Anchor.Bottom, Y = 22, Size = new(WayWidth - 36, 96), IconSide = 60, Text = text.ToUpper(),
            Picture = price is { } currency ? Pictures.Currencies[currency] : null,
        };
        var card = new Plate($"{name} card")
        {
            Size = new(WayWidth, 430), Look = Style.Inset,
            Children = { new IconView("Picture", picture, 200, Color.White) { Anchor = Anchor.Top, Y = -18 }, count, button },
        };
        return new(card, button, count.Number);
    }
}
