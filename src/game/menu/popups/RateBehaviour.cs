/*
 * Runs the request for a review. Created sets the texts and listens to the buttons: Accept records
 * the consent, opens the store page and closes, while the other two buttons just close.
 * RateUsRootBehaviour decides when the popup is queued.
 */
using System.Reactive.Linq;
using Game.Backend;
using Game.Shell;
using Game.Storage;
using Game.Ui;

namespace Game.Menu;

/// <summary>Asks for a review, and opens the store's page when the player agrees.</summary>
public sealed class RateBehaviour : Component
{
    public required UiNavogationItemBehaviour NavigationItem { get; init; }
    public required Label Title { get; init; }
    public required Label Description { get; init; }
    public required PlateButton AcceptButton { get; init; }
    public required PlateButton DeclineButton { get; init; }
    public required Button CloseButton { get; init; }

    public static void GoToRateUrl(string url) => Browser.Open(url);

    protected override void Created()
    {
        Title.Text = GetString("Rate Us").ToUpper() + "!";
        Description.Text = GetString("Your feedback could make the game better!\nPlease, leave the review!").ToUpper();
        AcceptButton.Text = GetString("Rate").ToUpper();
        DeclineButton.Text = GetString("Later").ToUpper();
        AnalyticsWrapper.Event(Analytics.Views.RateUsScreen);
        AcceptButton.Clicked.Listen(this, _ => Accept());
        // Stores nothing, so the request can return when RateUsRootBehaviour next finds it due.
        DeclineButton.Clicked.Merge(CloseButton.Clicked).Listen(this, _ =>
        {
            MenuSound.Click();
            NavigationItem.Close();
        });
    }

    void Accept()
    {
        MenuSound.Click();
        AnalyticsWrapper.Event(Analytics.Taps.RateUsAccept);
        // Records that the player agreed, not that a review was written. From then on IsDue in
        // RateUsRootBehaviour is false.
        PrefsStorage.Instance.Promotions.AppRated = true;
        GoToRateUrl(Links.StorePage);
        NavigationItem.Close();
    }
}
