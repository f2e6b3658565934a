/*
 * Builds the booster's sales window: a stage with the emblem and price on one side, a list of
 * benefits on the other. The abstract base lays everything out in its constructor, and the three
 * sealed versions differ only in the benefits that they pass to it. Those arguments are evaluated
 * before the base constructor runs, so the helpers that make them are static. BoosterPromotion
 * creates a version when its type is first needed, listens to its buttons and passes the store's
 * price to ShowPrice.
 */
using Game.Content;
using Game.Ui;

namespace Game.Shop;

/// <summary>What the layouts of the booster's promotion share: the emblem, the price and the buttons beside a list of benefits.</summary>
public abstract class BoosterPromotionLayout : MenuPopup
{
    const float ListHeight = 616, StageWidth = 470;

    /// <summary>
    /// Opening colour tags for the placeholders of translated texts; each needs End after the
    /// coloured words. In "Open boxes {0}two times faster{1}", {0} becomes Blue and {1} becomes
    /// End.
    /// </summary>
    protected static readonly string Blue = ColorTag(Color.Rgb(0x57B4FF)), Green = ColorTag(Style.Green);
    protected static readonly string Yellow = ColorTag(Style.Gold), End = "</color>";

    readonly Heading priceText = new("Price")
    {
        Anchor = Anchor.Bottom, Y = 16, Size = new(StageWidth - 40, 130), Align = Align.Middle, FontSize = 40,
        MinFontSize = Style.SmallSize,
    };

    /// <summary>
    /// The window's width is derived from the stage and the list, plus 112, so a change to
    /// StageWidth carries through to it.
    /// </summary>
    protected BoosterPromotionLayout(params Element[] benefits) : base("Layout", new(StageWidth + BoosterParts.Width + 112, 920))
    {
        Title.Text = GetString("Vip account").ToUpper();
        BuyButton.Text = RichPlatform.IsApple ? GetString("Start trial").ToUpper() : GetString("Get").ToUpper() + "!";
        // The button is created on every platform, because BoosterPromotion listens to it
        // regardless, but it is active only on Apple's.
        PolicyButton = new("Policy")
        {
            Anchor = Anchor.BottomLeft, Y = 10, Size = new(300, 92), Active = RichPlatform.IsApple,
            Children =
            {
                new BodyText("Text")
                {
                    Anchor = Anchor.Fill, FontSize = Style.SmallSize, Color = Style.Dim,
                    Text = GetString("Privacy Policy and Terms of Use."),
                },
            },
        };
        var stage = new Showcase("Stage", 330, Pictures.Booster)
        {
            Anchor = Anchor.TopLeft, Size = new(StageWidth, ListHeight), Picture = { Y = 20 },
            Children = { new IconView("Crown", Pictures.Sign("crown", Style.Gold), 140, Color.White) { Y = 220, Angle = -10 }, priceText },
        };
        StoreNote.Below(this);
        foreach (var part in (Element[])[stage, BoosterParts.List(ListHeight, benefits), BuyButton, PolicyButton]) Body.Children.Add(part);
    }

    public PlateButton BuyButton { get; } = OfferParts.MainButton("Buy");

    public Button PolicyButton { get; }

    /// <summary>
    /// Each read makes a new element, so layouts that list the same benefit do not share one.
    /// </summary>
    protected static Element Chests => Benefit(BoosterParts.Chest, GetString("Open boxes {0}two times faster{1}"), Blue, End);

    protected static Element GoldNick => Benefit(BoosterParts.Spray, GetString("Vip spray and {0}gold nickname{1}"), Yellow, End);

    /// <summary>
    /// A null price leaves the text as it was. Otherwise Apple's text presents a weekly price after
    /// a trial, and the other platforms' a price for 30 days, to match the product that each one
    /// sells.
    /// </summary>
    public void ShowPrice(string? price)
    {
        if (price == null) return;
        priceText.Text = RichPlatform.IsApple
            ? string.Format(GetString("3 days for free/{0} per week"), price)
            : $"{price} {GetString("for 30 days")}";
    }

    /// <summary>
    /// Upper-casing comes after formatting, so it changes the tags too: &lt;color=#57B4FF&gt;
    /// becomes &lt;COLOR=#57B4FF&gt;. A translation that uses a placeholder without a matching tag
    /// makes string.Format throw.
    /// </summary>
    protected static Element Benefit(Sprite picture, string format, params object[] tags) =>
        BoosterParts.Benefit(picture, string.Format(format, tags).ToUpper());

    /// <summary>
    /// X2 pads each channel to two hex digits, so 5 is written as 05 and the tag keeps six digits.
    /// </summary>
    static string ColorTag(Color color) => $"<color=#{color.R:X2}{color.G:X2}{color.B:X2}>";
}

/// <summary>
/// The fallback: BoosterPromotion picks it for any type other than 2 and 3.
/// </summary>
public sealed class BoosterPromotionLayoutV1() : BoosterPromotionLayout(
    Chests,
    Benefit(BoosterParts.Money, GetString("X2 {0}stars{1} and {2}bucks{3} after battle"), Yellow, End, Green, End),
    GoldNick,
    Benefit(BoosterParts.Consumables, GetString("Additional missions in the season")),
    Benefit(Pictures.Outfit, GetString("Unique offers")));

public sealed class BoosterPromotionLayoutV2() : BoosterPromotionLayout(
    Chests,
    Benefit(BoosterParts.Money, GetString("X2 {0}stars{1}, {2}bucks{3} and {4}xp{5} after battle"), Blue, End, Green, End, Yellow, End),
    GoldNick,
    Benefit(Pictures.Outfit, GetString("3 unique costumes")),
    Benefit(BoosterParts.Consumables, GetString("Daily medkits, traps and grenades")),
    Benefit(BoosterParts.NoAds, "{0}!\n({1})", GetString("NO ADS"), GetString("Including daily bonuses")));

/// <summary>
/// Six lines of 74 take 444 of the list's 616, which leaves 172 for the two section headings and
/// any gaps.
/// </summary>
public sealed class BoosterPromotionLayoutV3() : BoosterPromotionLayout(
    Section(GetString("Awesome skins")),
    Line(Pictures.Sign("crown", Style.Gold), GetString("Golden nickname")),
    Line(BoosterParts.Spray, GetString("Vip spray")),
    Line(BoosterParts.NoAds, GetString("NO ADS")),
    Section(GetString("More resources and experience")),
    Line(BoosterParts.Chest, GetString("Open boxes two times faster")),
    Line(BoosterParts.Consumables, GetString("Daily medkits, traps and grenades")),
    Line(BoosterParts.Money, GetString("x2 more experience and money")))
{
    static Plate Line(Sprite picture, string text) => BoosterParts.Benefit(picture, text.ToUpper(), height: 74);

    static Heading Section(string text)
    {
        var title = OfferParts.Caption("Section", text, BoosterParts.Width, 28);
        title.Color = Style.Gold;
        return title;
    }
}
