/*
 * Builds the currency offer's popup and returns its behaviour, so that the caller can open it with
 * an offer. The title, pile picture, amount and button caption are left for ShowCurrencyOffer,
 * which sets them for each offer.
 */
using Game.Menu;
using Game.Ui;

namespace Game.Shop;

/// <summary>The popup of a currency offer: a pile with its amount, and the button that gets it.</summary>
static class CurrencyOfferView
{
    public static CurrencyOfferBehaviour AddTo(MenuFrame menu)
    {
        var description = OfferParts.Caption("Description", GetString("Express delivery"), 800, Style.HeadingSize);
        var count = OfferParts.Caption("Count", "", 700, Style.HugeSize);
        var stage = new Showcase("Stage", 300) { Anchor = Anchor.TopEdge, Y = -64, Height = 420, Children = { count } };
        description.Anchor = Anchor.Top;
        description.Color = Style.Gold;
        count.Anchor = Anchor.Bottom;
        count.Y = 10;
        stage.Picture.Y = 40;
        var get = OfferParts.MainButton("Get");
        var popup = new MenuPopup("Currency offer", new(920, 790)) { Body = { Children = { description, stage, get } } };
        // The store note is made from the finished popup, so the popup has to exist first. The
        // behaviour hides the note for offers paid with an advert.
        return menu.AddScreen(popup, new CurrencyOfferBehaviour
        {
            Parent = menu.Navigation, IsPopup = true,
            Title = popup.Title, Picture = stage.Picture, CountText = count, GetButton = get, StoreNote = StoreNote.Below(popup),
            CloseButton = popup.CloseButton,
        });
    }
}
