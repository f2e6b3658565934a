/*
 * Builds the strip that offers the booster and the BoosterLayout that fills it. Amount makes the
 * two reward items and returns each one's number label, which stays empty until
 * BoosterLayout.Render writes the boosted amount. The promotion is passed in, not placed here: the
 * button only opens it, and the caller decides where it sits in the tree. The strip starts
 * inactive and is faded in by Render.
 */
using Game.Backend;
using Game.Shop;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element tree of the booster offer: a strip below the rewards.</summary>
public static class BoosterView
{
    public static BoosterLayout Build(BoosterPromotion promotion)
    {
        // The positions are set by hand: the first item's title ends at 338 + 73 + 150 = 561, just
        // short of the second item at 574. A wider label needs both moved.
        var (softItem, soft) = Amount("Boosted money", GetString("Money"), RewardIcons.Soft, x: 338);
        var (pointsItem, points) = Amount("Boosted pass", GetString("Pass"), RewardIcons.SeasonPoints, x: 574);
        var button = new PlateButton("Get booster", Style.Advised)
        {
            Anchor = Anchor.Right, AnchoredPosition = new(-22, 3), Size = new(216, 76), FontSize = 28,
            Text = GetString("Get now").ToUpper(),
        };
        // The look is copied by the with expression, so the new radius does not touch the shared
        // rarity style.
        var view = new Plate("Booster")
        {
            Anchor = Anchor.TopEdge, Height = 120, Look = Style.Of(RarityToken.Rare) with { Radius = 28 }, Active = false,
            Children =
            {
                new IconView("Icon", RewardIcons.Booster, 76, Color.White) { Anchor = Anchor.Left, X = 18 },
                new Heading("Info")
                {
                    Anchor = Anchor.Left, X = 106, Size = new(214, 104), FontSize = Style.TextSize, MinFontSize = Style.SmallSize,
                    Text = GetString("Rewards with booster").ToUpper(),
                },
                softItem,
                pointsItem,
                button,
            },
        };
        return view.Add(new BoosterLayout
        {
            Button = button, BoosterBannerBehaviour = promotion, BoosterSoftText = soft,
            BoosterSeasonPointsText = points,
        });
    }

    /// <summary>
    /// Positive offsets go up, so the title stands above the number.
    /// </summary>
    static (Element Item, Label Number) Amount(string name, string title, Sprite icon, float x)
    {
        var number = new Heading($"{name} count")
        {
            Anchor = Anchor.Left, AnchoredPosition = new(72, -16), Size = new(150, 46), MinFontSize = Style.SmallSize, Wraps = false,
        };
        var item = new Element(name)
        {
            Anchor = Anchor.Left, X = x,
            Children =
            {
                new IconView("Icon", icon, 64, Color.White) { Anchor = Anchor.Left },
                new BodyText("Title")
                {
                    Anchor = Anchor.Left, AnchoredPosition = new(73, 22), Size = new(150, 34), FontSize = Style.SmallSize,
                    Text = title.ToUpper(),
                },
                number,
            },
        };
        return (item, number);
    }
}
