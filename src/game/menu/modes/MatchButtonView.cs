/*
 * Assembles a mode's card out of interface elements and attaches the behaviour that later fills
 * it. Both public builders end in the private Build, which derives font sizes, paddings and the
 * picture's offset from two facts: whether the card is tall and whether it has rules. Cost panels
 * and the promotion badge are created inactive, and their own components switch them on once there
 * is something to show.
 */
using System.Numerics;
using Game.Content;
using Game.Shop;
using Game.Ui;

namespace Game.Menu;

/// <summary>The card of one mode: its picture above, its texts on a dark band below, and its costs on the upper edge.</summary>
static class MatchButtonView
{
    /// <summary>
    /// A card higher than TallCard gets the roomy layout: 780 is tall, 376 is not.
    /// </summary>
    const float Rim = 14, TallCard = 500;

    static readonly PlateLook band = new() { Top = Style.Ink.Fade(0.5f), Bottom = Style.Ink.Fade(0.62f), Radius = 18 };

    public static MatchButtonBehaviour Build(string name, Color color, Vector2 size, params Element[] art) =>
        Build(name, color, size, art, null, null);

    /// <summary>A card that also has a list of rules and a promotion badge.</summary>
    public static MatchButtonBehaviour BuildPromoted(string name, Color color, Vector2 size, params Element[] art)
    {
        var rules = new BodyText("BottomDescription") { Height = 104, FontSize = Style.SmallSize, Color = Style.Icon };
        return Build(name, color, size, art, rules, Promotion());
    }

    /// <summary>
    /// The rules and the promotion may each be null; the card then lacks that part, and the
    /// behaviour receives the same null.
    /// </summary>
    static MatchButtonBehaviour Build(string name, Color color, Vector2 size, Element[] art, Label? rules, ModePromotion? promotion)
    {
        var isTall = size.Y > TallCard;
        // A tall card with rules takes the title size from Style instead of 58, since the rules
        // need 104 of the height for themselves.
        var title = new Heading("Name")
        {
            Align = Align.Middle, FitHeight = true, FontSize = !isTall ? 38 : rules != null ? Style.TitleSize : 58,
        };
        var description = new BodyText("Description")
        {
            Align = Align.Middle, FitHeight = true, FontSize = isTall ? Style.TextSize : Style.SmallSize, Color = Style.Gold,
        };
        // The column is pinned to the bottom and fits its height to the texts. The band fills it
        // but ignores the layout, so it lies behind the texts without taking a place among them.
        var texts = new Column("Texts")
        {
            Anchor = Anchor.BottomEdge, Margin = Rim, Y = Rim + 4, Padding = isTall ? 20 : 12, Gap = isTall ? 10 : 2,
            FitHeight = true, StretchAcross = true,
            Children = { new Plate("Band") { Anchor = Anchor.Fill, Look = band, IgnoresLayout = true }, title, description },
        };
        // Shifts the art by a share of the height to make room for the texts: 780 gives about 70
        // without rules and 117 with them, while a short card of 376 gives about 53.
        var picture = new Element("Picture") { Y = size.Y * (rules != null ? 0.15f : isTall ? 0.09f : 0.14f) };
        foreach (var piece in art) picture.Children.Add(piece);
        // Only these two currencies have a panel, so a cost in another one is not shown on the
        // card.
        CostPanelBehaviour[] costs = [Cost(Currency.Hard, 156), Cost(Currency.Corn, 92)];
        var prices = new Row("Costs")
        {
            Anchor = Anchor.TopRight, AnchoredPosition = new(-Rim, 24), Gap = 22, FitWidth = true, FitHeight = true,
            Children = { costs[0].Object, costs[1].Object },
        };

        var button = new PlateButton(name, Style.Of(color) with { Radius = 30, Gloss = 0.08f }) { Size = size, TakesPayment = true };
        foreach (var part in new[] { picture, texts, prices }) button.Face.Children.Add(part);
        // Added after the title and the description, which makes the rules the last entry of the
        // column.
        if (rules != null) texts.Children.Add(rules);
        if (promotion != null) button.Face.Children.Add(promotion.Object);
        return button.Add(new MatchButtonBehaviour
        {
            Button = button, Name = title, Description = description, BottomDescription = rules, Costs = costs, Promotion = promotion,
        });
    }

    /// <summary>
    /// The label is assigned inside the initializer, because the component attached to the finished
    /// panel needs a reference to it.
    /// </summary>
    static CostPanelBehaviour Cost(Currency currency, float width)
    {
        Heading amount;
        var panel = new Plate(currency.ToString())
        {
            Size = new(width, 50), Look = Style.Inset with { Radius = 25, Lip = 0 }, Active = false,
            Children =
            {
                new IconView("Icon", Pictures.Currencies[currency], 66, Color.White) { Anchor = Anchor.Left, X = -16 },
                (amount = new("Amount")
                {
                    Anchor = Anchor.Fill, OffsetMin = new(44, 0), OffsetMax = new(-10, 0), Align = Align.Middle,
                    FontSize = 30, MinFontSize = Style.SmallSize, Wraps = false,
                }),
            },
        };
        return panel.Add(new CostPanelBehaviour { Type = currency, Text = amount });
    }

    /// <summary>
    /// Builds the badge hidden; ModePromotion.Activate writes both labels and then makes it
    /// visible.
    /// </summary>
    static ModePromotion Promotion()
    {
        Heading reward;
        BodyText condition;
        var badge = new Plate("Promotion")
        {
            Anchor = Anchor.Top, Y = -52, Size = new(380, 92), Angle = 3, Look = Style.Danger, Active = false,
            Children =
            {
                (reward = new("Reward")
                {
                    Anchor = Anchor.TopEdge, Margin = 16, Y = -8, Height = 44, Align = Align.Middle,
                    MinFontSize = Style.SmallSize, Wraps = false,
                }),
                (condition = new("Condition")
                {
                    Anchor = Anchor.BottomEdge, Margin = 16, Y = 10, Height = 32, Align = Align.Middle, FontSize = Style.SmallSize,
                }),
            },
        };
        return badge.Add(new ModePromotion { Reward = reward, Condition = condition });
    }
}
