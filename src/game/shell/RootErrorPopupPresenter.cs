/*
 * Turns a failed start or scene switch into one popup whose button leads back to the caller's
 * retry action. CustomizePopupForException picks the popup by the kind of error, and nearly every
 * branch ends in Show; only the offer of a new user builds a popup with two buttons. The popups
 * open on the root scene.
 */
using Game.Backend;
using Game.Ui;

namespace Game.Shell;

/// <summary>Shows the popup that explains why the game could not start.</summary>
public static class RootErrorPopupPresenter
{
    public static void CustomizePopupForException(Exception error, Action retry)
    {
        // The order of the cases decides. A version refusal is an HttpException too, so it must be
        // tested before the general case for backend messages, which would report it as
        // maintenance. The storage test accepts every exception type and therefore precedes the
        // remaining HTTP cases.
        switch (error)
        {
            case InvalidVersionException:
            case HttpException refusal when refusal.GetErrorMessage()?.Name == HttpErrorMessage.VersionError:
                ShowPopupCantWorkWithVersion(retry);
                return;
            case var _ when error.StorageFailure() is { } cause:
                var (title, text) = error.GetTextForPopup("");
                Show(title, text, cause, GetString("Retry"), retry);
                return;
            case HttpException { IsNetworkError: true }:
                ShowRetry(GetString("Connection problem"), GetString("Please check your network connection and try again"), retry);
                return;
            case HttpException failure when failure.GetErrorMessage() is { } message:
                // Only these two names lead to the offer of a new user; other messages keep the
                // account and show the failure id.
                if (message.Name is "ConsistencyError" or "JsonWebTokenError") CreateNewUser(retry, message.FailureId);
                else ShowMaintenance(error, message.FailureId, retry);
                return;
            default:
                ShowMaintenance(error, null, retry);
                return;
        }
    }

    /// <summary>The store keeps being offered: after it the version is checked again.</summary>
    public static void ShowPopupCantWorkWithVersion(Action retry) => Show(
        GetString("You are using the old version"), GetString("You need to update the game"),
        GetString("If you can't see update in store, do not panic! It will be there soon!"), GetString("Go to application store").ToUpper(),
        () => VisitStore(retry).Forget());

    /// <summary>The backend does not know this player any more.</summary>
    public static void CreateNewUser(Action retry, string? failureId)
    {
        var (create, again) = (GetString("Create new user").ToUpper(), GetString("Retry").ToUpper());
        PopupObservable.MakeSure(SceneType.Root, popup =>
        {
            popup.TitleText = WithId(GetString("User not found"), failureId).ToUpper();
            popup.BodyText = GetString("Do you want to create a new user") + "?";
            popup.DescriptionText = "";
            popup.OutSideTapClose = false;
            popup.InitButtons(create, again);
            popup.MainButton = again; // a stray Enter must not give up the player
        }, create, () =>
        {
            // The account is cleared before the retry, so that the new run does not begin with the
            // rejected one. The other button retries with the account untouched.
            AuthorizationManager.Instance.CurrentAccount = null;
            retry();
        }, retry);
    }

    public static void OpenInStore() => Browser.Open(Links.StorePage);

    static async Task VisitStore(Action retry)
    {
        OpenInStore();
        // A page of the game's own is a popup too, and the next failure would cover it.
        await Wait.Until(() => !SharedUiPresenterBehaviour.IsPopupOpen);
        retry();
    }

    static void ShowMaintenance(Exception error, string? failureId, Action retry)
    {
        var body = GetString("The application cannot be started, please try later");
        // Apply may replace the general text with the exception's own message; it has to run
        // before body is passed on.
        RuntimeDebug.Apply(() => body = error.Message);
        ShowRetry(WithId(GetString("Maintenance"), failureId), body, retry);
    }

    static void ShowRetry(string title, string body, Action retry) => Show(title, body, "", GetString("Retry"), retry);

    /// <summary>
    /// The title is put in capitals here, a failure id included, so callers pass it as it is. A tap
    /// outside does not close the popup, which leaves the button as the way on.
    /// </summary>
    static void Show(string title, string body, string description, string button, Action action) =>
        new MakeSurePopupObservable(SceneType.Root, popup =>
        {
            popup.TitleText = title.ToUpper();
            popup.BodyText = body;
            popup.DescriptionText = description;
            popup.OutSideTapClose = false;
            popup.InitButtons(button);
        }, button).Subscribe(_ => action(), static failure => Serilog.Log.Error(Logger.Events.Exception, failure));

    /// <summary>
    /// With the id "a1" the title becomes "Maintenance (a1)"; a null or empty id adds no brackets.
    /// </summary>
    static string WithId(string title, string? failureId) => string.IsNullOrEmpty(failureId) ? title : $"{title} ({failureId})";
}
