/*
 * Builds the shop's cells, with a method for each kind that ShopLayoutGroup.Fill reaches through
 * the templates. Such a method picks the look and the currencies, has Tall or Wide measure and
 * place the parts, and adds the behaviour that later fills in the product's details. The price
 * area stacks one tag for each currency, and ShopItemBehaviour.InitPrice leaves a single one
 * showing; a pack brings two tags of its own instead. Sizes passed in serve to measure the parts,
 * while the group's grid sizes the cell itself.
 */
using System.Numerics;
using Game.Backend;
using Game.Content;
using Game.Menu;
using Game.Ui;

namespace Game.Shop;

/// <summary>The shop's cells. A tall one has its picture between title and price, a wide one to the left of both.</summary>
static class ShopCellViews
{
    const float Margin = 16, TitleHeight = 96, PriceHeight = 88, Radius = 26, LargestPicture = 400, NameSize = 38;

    /// <summary>
    /// The currency given here is the only one this cell can show. InitPrice returns without a
    /// change when no tag matches the product's currency, so goods sold for another one need a tag
    /// for it first.
    /// </summary>
    public static ShopItemBehaviour Money(Vector2 size) => Simple(size, Style.Of(RarityToken.Uncommon), Currency.Hard, Style.HugeSize);

    public static ShopItemBehaviour Chest(Vector2 size) => Simple(size, Style.Of(RarityToken.Rare), Currency.Hard, Style.ButtonSize);

    /// <summary>
    /// With Currency.Real the text does not come from the product's cost: InitPrice binds it to the
    /// store's price for the product's id.
    /// </summary>
    public static ShopItemBehaviour Gold(Vector2 size) => Wide(size, Style.Of(RarityToken.Legendary), Currency.Real, 42);

    public static ShopItemBehaviour Consumable(Vector2 size) => Wide(size, Style.Plain, Currency.Hard, 28);

    public static ShopItemBehaviour DailyBox(Vector2 size)
    {
        // One label with two roles: Tall places it above the price, and the behaviour writes the
        // day's stock into it.
        var stock = OfferParts.Caption("Stock", "", size.X - 2 * Margin, Style.ButtonSize);
        var (cell, title, showcase, price) = Tall(size, Style.Plain, NameSize, stock);
        // The plain look is only a start, as UpdateItem recolours the face and the light by
        // rarity. The tag for Currency.None is needed when Stock is 0: InitPrice then switches to
        // it, and without it the old price would stay on show.
        return cell.Add(new ShopBlueprintItemBehaviour
        {
            TitleText = title, ItemImage = showcase.Picture, StockText = stock, Ground = cell.Face, Showcase = showcase,
            Prices = Prices(price, Currency.Free, Currency.Ads, Currency.Soft, Currency.Hard, Currency.None),
        });
    }

    /// <summary>Holds the place of a daily box whose rarity opens at this level.</summary>
    public static Element LockedDailyBox(RarityToken rarity, int level)
    {
        // Matches the two enums by name, so a rarity without a box type of the same name makes
        // Enum.Parse throw. Renaming a member of either one still compiles.
        var box = Enum.Parse<BoxType>($"{rarity}");
        // A plate without a product behaviour, so a tap on it buys nothing.
        return new Plate("Locked")
        {
            Look = Style.Inset,
            Children =
            {
                Title(ShopNames.GetBoxName(box)!.ToUpper(), NameSize),
                new IconView("Picture", Pictures.Of(box, isLarge: true), 340, Color.White) { Y = 40, Opacity = 0.3f },
                new IconView("padlock", 130) { Y = 40 },
                new Heading("Level")
                {
                    Anchor = Anchor.BottomEdge, OffsetMin = new(Margin), OffsetMax = new(-Margin, 140), Align = Align.Middle,
                    Color = Style.Gold, MinFontSize = Style.SmallSize,
                    Text = string.Format(GetString("Unlock at level {0}"), level).ToUpper(),
                },
            },
        };
    }

    public static ShopItemBehaviour ElitePass(Vector2 size)
    {
        var (cell, title, showcase, price) =
            Tall(size, Style.Of(RarityToken.Legendary), NameSize, Line(size, GetString("And get the best rewards")));
        // The picture to fall back on: the behaviour's Enabled puts the season's icon in its place
        // if there is one. ItemImage is left unset, so UpdateItem does not replace it with a
        // product icon.
        showcase.Picture.Sprite = Pictures.ElitePass;
        return cell.Add(new ShopEliteItemBehaviour
        {
            TitleText = title, PassIcon = showcase.Picture, Prices = Prices(price, Currency.Real),
        });
    }

    public static ShopItemBehaviour Booster(Vector2 size)
    {
        var (cell, title, showcase, price) = Tall(size, Style.Of(RarityToken.Uncommon), NameSize,
            Line(size, GetString("Open chests 2-times faster")), Line(size, GetString("Receive X2 after battle")));
        // Set once here, because the booster's UpdateItem writes only the title and the price.
        showcase.Picture.Sprite = Pictures.Booster;
        var noAds = OfferParts.Caption("Text", "", size.X - 120, Style.TextSize);
        // In a cell 520 wide the badge takes 420 and its text is given 400, which leaves 10 at
        // either side.
        var badge = new Plate("No ads")
        {
            Anchor = Anchor.Bottom, Y = 10, Size = new(size.X - 100, 46), Look = Style.Alert, Children = { noAds },
        };
        showcase.Children.Add(badge);
        badge.Add(new NoAdsBehaviour { NoAdsText = noAds });
        return cell.Add(new ShopBoostItemBehaviour { TitleText = title, Prices = Prices(price, Currency.Real) });
    }

    public static ShopItemBehaviour Pack(Vector2 size)
    {
        AmountView gold = new("Gold", Pictures.Currencies[Currency.Hard], 30);
        AmountView medkits = new("Medkits", MenuItemStorageBehaviour.GetProductIcon(ProductType.Kit, 1), 30);
        // The height is fixed because Tall adds up the heights of its lines to find the room for
        // the picture.
        var goods = new Row("Goods") { Size = new(size.X, 52), Gap = 30, Align = Align.Middle, Children = { gold, medkits } };
        var (cell, title, showcase, price) = Tall(size, Style.Of(RarityToken.Rare), Style.ButtonSize, goods);
        var skin = new IconView("Skin", null, 240, Color.White) { X = -92 };
        var timer = TimerBehaviour.Build();
        timer.View.Anchor = Anchor.TopLeft;
        timer.View.AnchoredPosition = new(12, -10);
        timer.View.HasOwnLayer = true;
        foreach (var part in (Element[])[skin, timer.View]) showcase.Children.Add(part);

        // Two tags share the price area: one with the old and the sale price for while the timer
        // runs, one with the usual price for afterwards. Both fill the whole area, so they are
        // meant to be shown in turn.
        Heading full = OfferParts.OldPrice(Style.TextSize), sale = OfferParts.Price("Sale price", 38);
        var usual = OfferParts.Price("Price", 38);
        Plate onSale = PriceTag(Style.Main, full, sale), atFullPrice = PriceTag(Style.Main, usual);
        foreach (var tag in (Element[])[onSale, atFullPrice]) price.Children.Add(tag);
        // Prices stays empty, so InitPrice finds no tag and leaves these labels alone.
        return cell.Add(new ShopPackItemBehaviour
        {
            TitleText = title, ItemImage = showcase.Picture, SkinImage = skin, HardText = gold.Number, KitText = medkits.Number,
            TimerBehaviour = timer, TimerWorkLayout = onSale, TimeOutLayout = atFullPrice,
            PricesWithOutSale = [full, usual], PriceWithSale = sale,
        });
    }

    static ShopItemBehaviour Simple(Vector2 size, PlateLook look, Currency currency, float titleSize)
    {
        var (cell, title, showcase, price) = Tall(size, look, titleSize);
        return cell.Add(new ShopItemBehaviour { TitleText = title, ItemImage = showcase.Picture, Prices = Prices(price, currency) });
    }

    /// <param name="lines">They stand between the picture and the price.</param>
    static (PlateButton Cell, Heading Title, Showcase Showcase, Element Price) Tall(
        Vector2 size, PlateLook look, float titleSize, params Element[] lines)
    {
        // Stands right on top of the price, 88 + 16 = 104 above the cell's bottom. Without lines
        // it is still 16 high, which keeps the picture off the price.
        var details = new Column("Details")
        {
            Anchor = Anchor.Bottom, Y = PriceHeight + Margin, Size = new(size.X, lines.Sum(line => line.Height) + Margin),
            Align = Align.Middle,
        };
        foreach (var line in lines) details.Children.Add(line);
        // What the other parts leave over. For a pack of 450 by 672 with one line of 52, details
        // is 68 high and the niche is 418 by 672 - 96 - 68 - 88 - 16 = 404.
        var niche = new Vector2(size.X - 2 * Margin, size.Y - TitleHeight - details.Height - PriceHeight - Margin);
        // The picture is square, so the shorter side decides: 404 - 16 = 388 in that pack. The cap
        // of 400 keeps pictures from growing further in larger cells.
        var side = Math.Min(Math.Min(niche.X, niche.Y) - Margin, LargestPicture);
        var showcase = new Showcase("Showcase", side) { Anchor = Anchor.Top, Y = -TitleHeight, Size = niche };
        var title = Title("", titleSize);
        var price = new Element("Price") { Anchor = Anchor.Bottom, Y = Margin, Size = new(niche.X, PriceHeight) };
        return (Cell(look, title, showcase, details, price), title, showcase, price);
    }

    static ShopItemBehaviour Wide(Vector2 size, PlateLook look, Currency currency, float titleSize)
    {
        // The picture's square takes the cell's full height less a margin above and below.
        var side = size.Y - 2 * Margin;
        // Three margins: left of the picture, between it and the text, and at the right edge. A
        // consumable of 470 by 181 has a side of about 149, a text width of 273 and a price of 67;
        // a gold cell 326 high reaches the limit of 88.
        var (width, priceHeight) = (size.X - side - 3 * Margin, Math.Min(PriceHeight, side * 0.45f));
        var showcase = new Showcase("Showcase", side - Margin) { Anchor = Anchor.Left, X = Margin, Size = new(side) };
        var title = new Heading("Title")
        {
            Anchor = Anchor.TopRight, AnchoredPosition = new(-Margin), Size = new(width, side - priceHeight), Align = Align.Middle,
            FontSize = titleSize, MinFontSize = Style.SmallSize, Wraps = false,
        };
        var price = new Element("Price")
        {
            Anchor = Anchor.BottomRight, AnchoredPosition = new(-Margin, Margin), Size = new(width, priceHeight),
        };
        return Cell(look, showcase, title, price)
            .Add(new ShopItemBehaviour { TitleText = title, ItemImage = showcase.Picture, Prices = Prices(price, currency) });
    }

    static PlateButton Cell(PlateLook look, params Element[] parts)
    {
        // ShopItemBehaviour casts its object to Button, so the root has to be one. The with
        // expression copies the look, which leaves the shared style as it was.
        var cell = new PlateButton("Product", look with { Radius = Radius }) { TakesPayment = true };
        foreach (var part in parts) cell.Face.Children.Add(part);
        return cell;
    }

    static Heading Title(string text, float fontSize) => new("Title")
    {
        Anchor = Anchor.TopEdge, OffsetMin = new(Margin, -TitleHeight), OffsetMax = new(-Margin, -4), Align = Align.Middle,
        FontSize = fontSize, MinFontSize = Style.SmallSize, Text = text,
    };

    /// <summary>
    /// The fixed height of 40 is what Tall counts for each line.
    /// </summary>
    static Heading Line(Vector2 cell, string text) => new("Line")
    {
        Size = new(cell.X - 2 * Margin, 40), Align = Align.Middle, Font = Style.TextFont, FontSize = 28, MinFontSize = Style.SmallSize,
        Wraps = false, Text = text,
    };

    static ShopItemPriceBehaviour[] Prices(Element place, params Currency[] currencies) => Array.ConvertAll(currencies, currency =>
    {
        // Free, Ads and None show words, and Real shows the store's own text; of these only Ads
        // gets an icon, as Hard and Soft do. For the rest the icon is switched off, so it takes no
        // room beside the text.
        var icon = currency is Currency.Hard or Currency.Soft or Currency.Ads ? Pictures.Currencies[currency] : null;
        // The icon shrinks with a low price area: 88 gives the full 38, while the 67 of a
        // consumable gives about 30. The place must therefore have its size before this is called.
        var amount = new AmountView("Amount", icon, Math.Min(38, place.Height / 2.2f)) { Icon = { Active = icon != null } };
        // Keeps 90 free for the icon and the spacing, or 24 when the text stands alone.
        amount.Number.MaxWidth = place.Width - (icon != null ? 90 : 24);
        amount.Number.MinFontSize = Style.SmallSize;
        var tag = PriceTag(currency == Currency.None ? Style.Quiet : Style.Main, amount);
        place.Children.Add(tag);
        // The behaviour sits on the tag itself, so InitPrice hides or shows the whole tag through
        // its View.
        return tag.Add(new ShopItemPriceBehaviour { Type = currency, Text = amount.Number });
    });

    /// <summary>
    /// Fills the place it is put in, with the parts side by side in the middle, such as a pack's
    /// old and sale price.
    /// </summary>
    static Plate PriceTag(PlateLook look, params Element[] parts)
    {
        var row = new Row { Anchor = Anchor.Fill, Gap = 18, Align = Align.Middle };
        foreach (var part in parts) row.Children.Add(part);
        return new("Tag") { Anchor = Anchor.Fill, Look = look with { Radius = 18, Lip = 5 }, Children = { row } };
    }
}
