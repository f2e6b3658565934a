/*
 * Builds the invitation on a NoticePopup and attaches the ChatPromotionBehaviour that fills in its
 * texts.
 */
using Game.Content;
using Game.Ui;

namespace Game.Menu;

/// <summary>The popup that invites the player to the community's chat.</summary>
public static class ChatPromotionView
{
    public static void AddTo(MenuFrame menu)
    {
        var popup = new NoticePopup("ChatPromotion", Pictures.Sign("conversation", Style.Green));
        PlateButton later = popup.AddButton("Later"), join = popup.AddButton("Join", isMain: true);
        // AddPopup runs within this initializer because the behaviour needs the navigation item it
        // returns. The close button is listed with Later and so counts as a dismissal.
        popup.Add(new ChatPromotionBehaviour
        {
            NavigationItem = menu.AddPopup(popup), Title = popup.Title, Description = popup.Description,
            JoinText = join.ShowCaption(), LaterText = later.ShowCaption(), JoinButtons = [join], LaterButtons = [later, popup.CloseButton],
        });
    }
}
