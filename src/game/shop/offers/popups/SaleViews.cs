/*
 * Builds two sale popups from one shared layout: the goods on a large stage, a currency on a
 * smaller one, then a caption and the buy button. Build returns the parts that differ, and each
 * caller finishes them and hands them to its behaviour. What is the same for each showing, such as
 * the titles, is set here; names, amounts and prices wait for that behaviour's Initialize.
 */
using Game.Backend;
using Game.Content;
using Game.Menu;
using Game.Ui;

namespace Game.Shop;

/// <summary>The popups of a weapon sale and of a chest sale: the thing on sale, the currency that comes with it, and the price.</summary>
static class SaleViews
{
    /// <summary>
    /// BodyWidth is 1240 - 88 = 1152. The goods' stage gets 1152 - 380 - 24 = 748, which leaves a
    /// gap of 24 between the stages.
    /// </summary>
    const float Width = 1240, StageHeight = 500, ExtraWidth = 380, BodyWidth = Width - 88;

    public static WeaponSaleBehaviour AddWeaponSale(MenuFrame menu)
    {
        var (popup, stage, extra, name, buy) = Build("Weapon sale", Currency.Soft);
        popup.Title.Text = GetString("Exclusive one time offer").ToUpper();
        var soft = OfferParts.Caption("Money", "", ExtraWidth - 20, Style.TitleSize);
        soft.Anchor = Anchor.Bottom;
        soft.Y = 24;
        // Raises the picture to make room for the amount, which sits at the bottom of the same
        // stage.
        extra.Picture.Y = 30;
        extra.Children.Add(soft);
        return popup.Add(new WeaponSaleBehaviour
        {
            NavigationItem = menu.AddPopup(popup), Stage = stage, NameText = name, SoftText = soft, BuyButton = buy,
            CloseButton = popup.CloseButton,
        });
    }

    public static BoxSaleBehaviour AddBoxSale(MenuFrame menu)
    {
        // The extra stage needs no label here, because BoxSaleBehaviour writes the gold amount
        // into the caption.
        var (popup, stage, _, reward, buy) = Build("Box sale", Currency.Hard);
        popup.Title.Text = GetString("Champion's kit").ToUpper();
        stage.Picture.Sprite = MenuItemStorageBehaviour.GetBoxIcon(BoxType.Premium3, isBig: true);
        stage.LightColor = Style.Red;
        // BoxSaleBehaviour is itself the navigation item, so it is added as a screen, while the
        // weapon sale is given the item that AddPopup returns.
        return menu.AddScreen(popup, new BoxSaleBehaviour
        {
            Parent = menu.Navigation, IsPopup = true, RewardText = reward, BuyButton = buy, CloseButton = popup.CloseButton,
        });
    }

    static (MenuPopup Popup, Showcase Stage, Showcase Extra, Label Caption, PlateButton Buy) Build(string name, Currency currency)
    {
        var stage = new Showcase("Stage", 440) { Anchor = Anchor.TopLeft, Size = new(BodyWidth - ExtraWidth - 24, StageHeight) };
        var extra = new Showcase("Extra", 280, Pictures.Of(currency, 5)) { Anchor = Anchor.TopRight, Size = new(ExtraWidth, StageHeight) };
        var plus = new IconView("Plus", Pictures.Sign("health-normal", Style.Green), 96, Color.White) { Anchor = Anchor.Left, X = -60 };
        extra.Children.Add(plus);
        var caption = OfferParts.Caption("Goods", "", BodyWidth, Style.TitleSize);
        caption.Anchor = Anchor.Top;
        caption.Y = -StageHeight - 16;
        caption.Color = Style.Gold;
        var buy = OfferParts.MainButton("Buy");
        var popup = new MenuPopup(name, new(Width, 880)) { Body = { Children = { stage, extra, caption, buy } } };
        StoreNote.Below(popup);
        return (popup, stage, extra, caption, buy);
    }
}
