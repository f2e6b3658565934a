/*
 * Builds the promotion screen: three feature pages with a fan of cards each, then the booster's
 * offer. Build returns the OnboardPagesBehaviour at once, while the pages themselves are made when
 * the screen is first shown. The behaviour relies on their order: it pairs the feature pages with
 * its texts by position and lets the buttons of the last page close the screen. Fan arranges the
 * cards that Maps, Guns and Busts supply.
 */
using Game.Backend;
using Game.Content;
using Game.Menu;
using Game.Shell;
using Game.Shop;
using Game.Ui;

namespace Game.Tutorial;

/// <summary>The promotion pages: a fan of maps, of guns and of outfits, and then the booster's offer.</summary>
public static class OnboardPagesView
{
    /// <summary>
    /// One colour for each card from left to right, with the legendary one in the middle. Its
    /// length also sets how many outfits Busts shows.
    /// </summary>
    static readonly RarityToken[] fanColors =
        [RarityToken.Common, RarityToken.Rare, RarityToken.Legendary, RarityToken.Uncommon, RarityToken.Common];

    public static OnboardPagesBehaviour Build(MenuFrame menu)
    {
        // Still empty when handed to the behaviour. It has to be filled before OpenOnboard reads
        // Pages[0] and Started reads Pages[^1], since both throw on an empty list.
        List<OnboardPageBehaviour> pages = [];
        var lockPanel = new Element("Lock") { Anchor = Anchor.Fill, TakesTouches = true, Active = false };
        var screen = new Element("Onboard") { Anchor = Anchor.Fill, Children = { new Backdrop(), lockPanel } };
        screen.WhenFirstShown(() =>
        {
            // Keep this order in step with the texts in OnboardPagesBehaviour.InitText: maps,
            // weapons, skins.
            pages.Add(Feature(OnboardScreenType.ScreenMap, Fan(Maps(), spacing: 540)));
            pages.Add(Feature(OnboardScreenType.ScreenWeapons, Fan(Guns(), spacing: 340)));
            pages.Add(Feature(OnboardScreenType.ScreenCustomize, Fan(Busts(), spacing: 340)));
            pages.Add(Booster());
            foreach (var page in pages) screen.Children.Add(page.Object);
            // The pages were added after the lock panel and would cover it. It has to be on top to
            // catch touches while it is active.
            lockPanel.ToLast();
        });
        return screen.Add(new OnboardPagesBehaviour
        {
            NavigationItem = OnboardView.AddScreen(menu, screen), Pages = pages, LockPanel = lockPanel,
        });
    }

    /// <summary>
    /// Makes an inactive page with its art, an empty description and a single button that leads on.
    /// The behaviour fills in the description and the button's caption.
    /// </summary>
    static OnboardPageBehaviour Feature(OnboardScreenType type, Element art)
    {
        var description = new Heading("Description")
        {
            Y = 420, Size = new(1760, 130), Align = Align.Middle, FontSize = 92, MinFontSize = Style.TitleSize, Wraps = false,
        };
        var next = OfferParts.MainButton("Continue");
        next.Anchor = Anchor.Center;
        next.Y = -400;
        var dots = new Row("Dots") { Y = -502, Gap = 18, FitWidth = true, FitHeight = true };
        // Each page has its own full row of dots, one for each screen type including the
        // subscription, and lights just the dot of its own type.
        foreach (var other in Enum.GetValues<OnboardScreenType>())
        {
            var dot = PageIndicatorBehaviour.Build();
            dot.SetActive(other == type);
            dots.Children.Add(dot.View);
        }
        var page = new Element($"{type}") { Anchor = Anchor.Fill, Active = false, Children = { art, description, next, dots } };
        return page.Add(new OnboardPageBehaviour
        {
            Type = type, DescriptionText = description, NextPageText = next.ShowCaption(), Buttons = [next],
        });
    }

    /// <summary>
    /// Has no description or next-page label, because the promotion brings its own layout. Both
    /// closing and buying count as the page's buttons, so either one ends the promotion pages.
    /// </summary>
    static OnboardPageBehaviour Booster()
    {
        var promotion = BoosterPromotion.NewView().Add(new BoosterPromotion());
        var page = new Element($"{OnboardScreenType.ScreenSubscription}")
        {
            Anchor = Anchor.Fill, Active = false, Children = { promotion.Object },
        };
        // Runs at each showing, unlike the WhenFirstShown in Build.
        page.WhenShown(promotion.Open);
        var layout = promotion.CurrentLayout();
        return page.Add(new OnboardPageBehaviour
        {
            Type = OnboardScreenType.ScreenSubscription, Buttons = [layout.CloseButton, layout.BuyButton],
        });
    }

    /// <summary>Spreads cards like a hand, with the middle one largest and on top.</summary>
    static Element Fan(Element[] cards, float spacing)
    {
        var fan = new Element("Fan") { Y = 30, HasOwnLayer = true };
        // Numbers the cards around zero: five cards get -2 to 2, three get -1 to 1.
        var places = cards.Select((card, index) => (Card: card, Place: index - (cards.Length - 1) / 2f));
        // The outermost cards are added first, so the middle one ends up on top.
        foreach (var (card, place) in places.OrderByDescending(entry => MathF.Abs(entry.Place)))
        {
            // Cards further out sit lower, lean outwards and shrink. With a spacing of 340, the
            // rightmost of five has x = 680, so it drops by about 66, turns by about -9.7 degrees
            // and is scaled to about 0.86.
            var x = place * spacing;
            card.AnchoredPosition = new(x, -x * x / 7000);
            card.Angle = -x / 70;
            card.Scale = 1.1f - MathF.Abs(x) / 2800;
            fan.Children.Add(card);
        }
        return fan;
    }

    /// <summary>
    /// The second map is the middle card, so it is the large one in front.
    /// </summary>
    static Element[] Maps() =>
        [.. new[] { SceneType.Map2, SceneType.Map1, SceneType.Map5 }.Select(MapCard)];

    /// <summary>Drawing a map takes a moment, and an icon stands in for it meanwhile.</summary>
    static Plate MapCard(SceneType map) => new($"{map}")
    {
        Size = new(560), Look = Style.Knob with { Radius = 22, Lip = 7, OutlineWidth = 4 },
        Children =
        {
            new Image("Ground") { Anchor = Anchor.Fill, Margin = 18, Color = Style.Ground[0] },
            new IconView("treasure-map", 220, Style.Dim),
            new Image("Picture") { Anchor = Anchor.Fill, Margin = 18, Sprite = Assets.Load($"MapPreview/{map}") as Sprite },
        },
    };

    /// <summary>
    /// The third weapon takes the middle place and the legendary colour.
    /// </summary>
    static Element[] Guns() => Cards(
        [.. new[] { WeaponTypes.Smg, WeaponTypes.Sniper, WeaponTypes.Assault, WeaponTypes.Machinegun, WeaponTypes.Shotgun }
            .Select(Pictures.Large)]);

    static Element[] Busts()
    {
        // Takes every second outfit from the end of each list: ^1, ^3, ^5, ^7 and ^9. Both lists
        // need at least nine entries, or the index throws.
        var (heads, bodies) = (Outfits.Of(OutfitSlot.Head), Outfits.Of(OutfitSlot.Body));
        return Cards([.. fanColors.Select((_, i) => SkinPictures.Bust(heads[^(2 * i + 1)], bodies[^(2 * i + 1)]))]);
    }

    /// <summary>
    /// Zip stops at the shorter side, so pictures beyond the five colours would be dropped without
    /// an error.
    /// </summary>
    static Element[] Cards(Sprite[] pictures) =>
    [
        .. pictures.Zip(fanColors, static (picture, color) => new Plate("Card")
        {
            Size = new(400, 520), Look = Style.Of(color) with { Radius = 34 },
            Children =
            {
                new Image("Rays") { Sprite = Sunburst.White, Size = new(390), BlocksTouches = false },
                new IconView("Picture", picture, 380, Color.White),
            },
        }),
    ];
}
