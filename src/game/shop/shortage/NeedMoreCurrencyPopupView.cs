/*
 * Builds the popup that states a shortfall and registers it with the menu. Its title and question
 * are fixed here, while GoToShop sets the picture, amount and button caption at each call.
 */
using Game.Menu;
using Game.Ui;

namespace Game.Shop;

/// <summary>The popup that says what the player lacks, with the button that leads to more.</summary>
static class NeedMoreCurrencyPopupView
{
    public static void AddTo(MenuFrame menu)
    {
        var value = OfferParts.Caption("Missing", "", 700, Style.HugeSize);
        var stage = new Showcase("Stage", 270) { Anchor = Anchor.TopEdge, Height = 380, Children = { value } };
        var question = OfferParts.Caption("Question", GetString("Do you want to purchase more?"), 820, Style.HeadingSize);
        value.Anchor = Anchor.Bottom;
        value.Y = 8;
        question.Anchor = Anchor.Top;
        // The stage is 380 high from the top edge, so -404 leaves a gap of 24 under it.
        question.Y = -404;
        var button = OfferParts.MainButton("Get more");
        var popup = new MenuPopup("Need more", new(920, 760))
        {
            Title = { Text = GetString("Not enough").ToUpper() }, Body = { Children = { stage, question, button } },
        };
        menu.AddScreen(popup, new NeedMoreCurrencyPopupBehaviour
        {
            Parent = menu.Navigation, IsPopup = true,
            Picture = stage.Picture, ValueText = value, GoToShopButton = button, ClosePopupButton = popup.CloseButton,
        });
    }
}
