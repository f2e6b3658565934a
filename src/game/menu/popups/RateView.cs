/*
 * Builds the review popup and its RateBehaviour, then adds the service that queues it.
 */
using Game.Content;
using Game.Ui;

namespace Game.Menu;

/// <summary>The popup that asks for a review.</summary>
public static class RateView
{
    public static void AddTo(MenuFrame menu)
    {
        var popup = new NoticePopup("RateUs", Pictures.Sign("stars-stack", Style.Gold));
        PlateButton decline = popup.AddButton("Later"), accept = popup.AddButton("Rate", isMain: true);
        var rate = popup.Add(new RateBehaviour
        {
            NavigationItem = menu.AddPopup(popup), Title = popup.Title, Description = popup.Description,
            AcceptButton = accept, DeclineButton = decline, CloseButton = popup.CloseButton,
        });
        // Comes last because its Created reads the navigation item of the finished RateBehaviour.
        menu.Services.Add(new RateUsRootBehaviour { RateBehaviour = rate });
    }
}
