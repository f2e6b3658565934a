/*
 * Builds the purchase note directly on MenuPopup, since it has a single picture and button and no
 * description, and attaches the PurchaseCompleteBehaviour that closes it.
 */
using Game.Content;
using Game.Ui;

namespace Game.Menu;

/// <summary>The note that a purchase has arrived.</summary>
public static class PurchaseCompleteView
{
    public static void AddTo(MenuFrame menu)
    {
        // The nested braces set Text on the title that the popup already has; they do not replace
        // the title.
        var popup = new MenuPopup("PurchaseComplete", new(860, 600)) { Title = { Text = GetString("Purchase complete").ToUpper() } };
        var ok = new PlateButton("Ok", Style.Main) { Anchor = Anchor.Bottom, Size = new(440, 100), FontSize = 36 };
        ok.Add(new KeyClick(GameAction.Confirm));
        popup.Body.Children.Add(new IconView("Picture", Pictures.Sign("present", Style.Gold), 280, Color.White) { Anchor = Anchor.Top });
        popup.Body.Children.Add(ok);
        popup.Add(new PurchaseCompleteBehaviour
        {
            NavigationItem = menu.AddPopup(popup), CloseButtons = [ok, popup.CloseButton], CloseButtonText = ok.ShowCaption(),
        });
    }
}
