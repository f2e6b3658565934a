/*
 * Builds the pack popup's element tree and wires it to the behaviours that fill it. AddTo lays out
 * the stage, the contents column and the two buy buttons, with helpers for the badge, the buttons
 * and the rows. The tree starts without an offer: PackPopupBehaviour.Initialize supplies one for
 * each showing, and PackPopupDescription calls Line through ProductTemplate for each product.
 * Elements that change later are handed over as properties, so a new changeable element needs both
 * a place in the tree and a property.
 */
using Game.Loadout;
using Game.Menu;
using Game.Ui;

namespace Game.Shop;

/// <summary>The pack popup: the mannequin on the left, the contents on the right, and the prices below them.</summary>
static class PackPopupView
{
    /// <summary>
    /// The popup is 580 + 860 + 120 = 1560 units wide. ListWidth also sizes the notice, the button
    /// row and each content line, so changing it moves them together.
    /// </summary>
    const float StageWidth = 580, ListWidth = 860, LineHeight = 112;

    public static PackPopupBehaviour AddTo(MenuFrame menu)
    {
        var manikin = new ManikinView(menu, ManikinStates.Promotion) { Y = 46, Size = new(StageWidth - 10, 680) };
        var stage = new Showcase("Stage", 460) { Anchor = Anchor.LeftEdge, Width = StageWidth, Children = { manikin } };
        var (badge, value) = ValueBadge();
        var timer = TimerBehaviour.Build(Style.HeadingSize);
        // The description switches this whole column on and off, so the caption disappears
        // together with the countdown.
        var timerLayout = new Column("Sale")
        {
            Anchor = Anchor.Bottom, Y = 14, FitWidth = true, FitHeight = true,
            Children = { OfferParts.Caption("Ends", GetString("Offer ends in") + ":", StageWidth - 40, 28), timer.View },
        };
        stage.Children.Add(badge);
        stage.Children.Add(timerLayout);

        var notice = OfferParts.Caption("Notice", GetString("Exclusive one time offer"), ListWidth, 32);
        notice.Anchor = Anchor.TopRight;
        notice.Color = Style.Gold;
        // Starts empty and is refilled for each pack. Four lines of 112 units with gaps of 14 take
        // 490 of the 610 units.
        var lines = new Column("Contents")
        {
            Anchor = Anchor.TopRight, Y = -58, Size = new(ListWidth, 610), Gap = 14, ShareLength = true,
        };
        var (buy, prices) = PriceButton("Buy", Style.Main, GetString("Buy now only for"));
        var (buyBullets, bulletPrices) = PriceButton("Buy bullets", Style.Plain, GetString("Buy bullets only"));
        Heading fullPrice = OfferParts.OldPrice(32), price = OfferParts.Price("Price", 46);
        var bulletPrice = OfferParts.Price("Bullet price", 46);
        // The old price is added before the current one, so the row lists it first; outside a sale
        // it is inactive.
        prices.Children.Add(fullPrice);
        prices.Children.Add(price);
        bulletPrices.Children.Add(bulletPrice);
        // Only the button for the whole pack gets the confirm key, so buying just the bullets
        // takes a press on its own button.
        buy.Add(new KeyClick(GameAction.Confirm));
        var buttons = new Row("Buttons")
        {
            Anchor = Anchor.BottomRight, Size = new(ListWidth, 128), Gap = 24, ShareLength = true, StretchAcross = true,
            Children = { buyBullets, buy },
        };

        var popup = new MenuPopup("Pack", new(StageWidth + ListWidth + 120, 980))
        {
            Body = { Children = { stage, notice, lines, buttons } },
        };
        StoreNote.Below(popup);
        // Asks for the icon of every ProductType up front, because the products of a later pack
        // are not known yet.
        menu.PreparePictures(Enum.GetValues<ProductType>().Select(MenuItemStorageBehaviour.GetPackProductIcon));
        return popup.Add(new PackPopupBehaviour
        {
            NavigationItem = menu.AddPopup(popup), CloseButton = popup.CloseButton, BuyButton = buy, BuyBulletsButton = buyBullets,
            DescriptionBehaviour = popup.Add(new PackPopupDescription
            {
                TitleText = popup.Title, Stage = stage, Manikin = manikin, TimerBehaviour = timer, TimerLayout = timerLayout,
                ValueText = value, FullPriceText = fullPrice, CurrentPriceText = price, BulletBuyPriceText = bulletPrice,
                ProductTemplate = Line, ProductSpawnPoint = lines,
            }),
        });
    }

    /// <summary>
    /// Returns the value label beside the badge, since the description writes its text later. The
    /// plate ignores the column's layout, so it fills the badge while the two texts are stacked.
    /// </summary>
    static (Element Badge, Label Value) ValueBadge()
    {
        var value = OfferParts.Price("Value", 44);
        var badge = new Column("Badge")
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(-18, -22), Size = new(240, 116), Angle = 8, Align = Align.Middle,
            Children =
            {
                new Plate { Anchor = Anchor.Fill, Look = Style.Danger, IgnoresLayout = true },
                value,
                OfferParts.Caption("Title", GetString("Value"), 220, 26),
            },
        };
        return (badge, value);
    }

    /// <summary>
    /// Returns the button with an empty price row, which the caller fills: two prices for the pack,
    /// one for the bullets.
    /// </summary>
    static (PlateButton Button, Row Prices) PriceButton(string name, PlateLook look, string title)
    {
        var caption = OfferParts.Caption("Title", title, 400, 26);
        caption.Anchor = Anchor.Top;
        caption.Y = -8;
        var prices = new Row("Prices") { Anchor = Anchor.Bottom, Y = 12, Gap = 22, FitWidth = true, FitHeight = true };
        return (new(name, look) { Face = { Children = { caption, prices } } }, prices);
    }

    /// <summary>
    /// Makes a new row on each call. The name runs from 176 to 490 units. The amount ends 28 units
    /// before the right edge, at 832, so a count of the full 340 units starts at 492 and just
    /// clears the name.
    /// </summary>
    static PackPopupProduct Line()
    {
        var picture = new IconView("Picture", null, 0, Color.White)
        {
            Anchor = Anchor.LeftEdge, OffsetMin = new(12, 4), OffsetMax = new(162, -4),
        };
        var name = new Heading("Name") { Anchor = Anchor.Left, X = 176, Size = new(314, 96), MinFontSize = Style.SmallSize };
        // Starts hidden, and PackPopupProduct shows it only for a chest that promises rare cards.
        var description = new BodyText("Description")
        {
            FitWidth = true, FitHeight = true, FontSize = Style.SmallSize, Color = Style.Dim, Active = false,
        };
        // MaxWidth is also what a name gains when its row has no count: 176 + 654 ends at 830,
        // still within the line. Change these widths together.
        var count = new Heading("Count")
        {
            FitWidth = true, FitHeight = true, MaxWidth = 340, FontSize = 40, MinFontSize = Style.SmallSize, Wraps = false,
            Color = Style.Gold,
        };
        var amount = new Column("Amount")
        {
            Anchor = Anchor.Right, X = -28, FitWidth = true, FitHeight = true, Across = Align.End, Children = { description, count },
        };
        var line = new Plate("Line") { Size = new(ListWidth, LineHeight), Look = Style.Inset, Children = { picture, name, amount } };
        return line.Add(new PackPopupProduct { NameText = name, CountText = count, DescriptionText = description, ProductImage = picture });
    }
}
