/*
 * Builds the bonus screen and hands its changing parts to a ResultBonusBehaviour. Card returns
 * each plate together with its number label, so that the plate can go into the row and the label
 * to the behaviour. The tree starts hidden with empty amounts, and ResultBonusBehaviour.Initialize
 * fills and shows it.
 */
using Game.Backend;
using Game.Content;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element tree of the advert bonus: three cards, and the buttons that take or decline them.</summary>
public static class ResultBonusView
{
    public static ResultBonusBehaviour Build()
    {
        var (xpCard, xp) = Card("Bonus level", GetString("Level"), RewardIcons.Experience, RarityToken.Uncommon);
        var (softCard, soft) = Card("Bonus money", GetString("Money"), RewardIcons.Soft, RarityToken.Common);
        var (pointCard, points) = Card("Bonus pass", GetString("Pass"), RewardIcons.SeasonPoints, RarityToken.Rare);
        var title = HudStyle.Line("Title", Anchor.Center, 350, new(1600, 120), 88, GetString("Bonus rewards").ToUpper());
        title.Color = Style.Gold;
        // The widths of the two buttons match the row of cards: 380 + 28 + 640 and 3 * 320 + 2 *
        // 44 are both 1048. Changing a card, a button or a gap breaks that alignment.
        var close = new PlateButton("No thanks", Style.Quiet) { Size = new(380, 100), Text = GetString("No thanks").ToUpper() };
        // Has no text here, because Lock switches its caption between the offer and the loading
        // notice.
        var get = new PlateButton("Take bonus", Style.Main)
        {
            IconSide = 60, Picture = Pictures.Currencies[Shop.Currency.Ads], FontSize = 44, Size = new(640, 100),
        };
        // The light is the first child so that it lies behind the title and the cards, and it lets
        // touches through. WithKey returns the button it was given, so the buttons in the row are
        // the same objects that the behaviour receives.
        var view = new Element("Bonus")
        {
            Anchor = Anchor.Fill, Active = false,
            Children =
            {
                new Image("Light") { Y = 30, Size = new(1400), Sprite = Sunburst.Of(Style.Gold.Fade(0.4f)), BlocksTouches = false },
                title,
                new Row("Cards") { Y = 30, Gap = 44, FitWidth = true, FitHeight = true, Children = { xpCard, softCard, pointCard } },
                new Row("Buttons")
                {
                    Y = -320, Gap = 28, FitWidth = true, FitHeight = true,
                    Children = { close.WithKey(GameAction.Back), get.WithKey(GameAction.Confirm) },
                },
            },
        };
        return view.Add(new ResultBonusBehaviour
        {
            SoftText = soft, XpText = xp, PointText = points, CloseButton = close, GetButton = get,
        });
    }

    static (Plate Card, Label Number) Card(string name, string title, Sprite icon, RarityToken color)
    {
        // The number's box of 250 by 80 fits inside the amount plate of 272 by 84, and a long
        // amount shrinks instead of wrapping.
        var number = HudStyle.Line($"{name} count", Anchor.Center, 0, new(250, 80), 56);
        var card = new Plate(name)
        {
            Size = new(320, 420), Look = Style.Of(color) with { Radius = 32, Lip = 10 },
            Children =
            {
                HudStyle.Line("Title", Anchor.Top, -20, new(290, 50), Style.HeadingSize, title.ToUpper()),
                new IconView("Icon", icon, 200, Color.White) { Y = 26 },
                new Plate("Amount") { Anchor = Anchor.Bottom, Y = 24, Size = new(272, 84), Look = Style.Inset, Children = { number } },
            },
        };
        return (card, number);
    }
}
