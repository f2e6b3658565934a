/*
 * Offers the Facebook login on the account page and links the result to the player's account. On
 * start it captions the buttons and leaves only Facebook active. A tap logs in at the social
 * service, sends the access token to the backend, stores the account that comes back and reopens
 * the menu. A failure on the way ends in an error popup, and the menu stays as it is.
 */
using Game.Backend;
using Game.Shell;
using Game.Social;
using Game.Ui;

namespace Game.Menu;

/// <summary>Connects the anonymous account to the social login, so that the player can be restored elsewhere.</summary>
public sealed class AuthTypeSettingsBehaviour : Component
{
    public static readonly string[] DefaultPermissions = ["public_profile", "email"];

    bool isConnecting;

    public enum ButtonType { Facebook, Apple, Google }

    public readonly record struct SocialButton(ButtonType Type, PlateButton Button)
    {
        /// <summary>
        /// Facebook is the fallback, so a new button type would carry its name until it gets a case
        /// here.
        /// </summary>
        public string DisplayName => Type switch { ButtonType.Apple => "Game Center", ButtonType.Google => "Google Play", _ => "Facebook" };
    }

    public required SceneObject WarningLayout { get; init; }
    public required Label NotLoginText { get; init; }
    public required IReadOnlyList<SocialButton> Buttons { get; init; }

    static ISocialLogin Social => DeviceServices.Social;

    protected override void Started()
    {
        NotLoginText.Text = GetString("To save your progress across devices connect your account");
        foreach (var social in Buttons)
        {
            if (social.Type == ButtonType.Facebook) social.Button.Clicked.Listen(this, _ => ConnectFacebook().Forget());
            else social.Button.Active = false;
            SetButtonData(social);
        }
    }

    void SetButtonData(SocialButton social)
    {
        var isConnected = AuthorizationManager.Instance.HasConnectedAccount;
        // Set again for each button, but always from the same account state, so the order of the
        // buttons does not matter.
        WarningLayout.Active = !isConnected;
        // The word order changes with the state: "Connect Facebook" before, "Facebook Connected"
        // after, with the translated words.
        social.Button.Text = isConnected
            ? $"{social.DisplayName} {GetString("Connected")}"
            : $"{GetString("Connect")} {social.DisplayName}";
        social.Button.Interactable = !isConnected && Social.IsInitialized;
    }

    /// <summary>No overlay covers the button meanwhile, and a second reply would reopen the menu while it is loading.</summary>
    async Task ConnectFacebook()
    {
        if (isConnecting) return;
        // Set before the first await, so a second tap during the login already finds it.
        isConnecting = true;
        try
        {
            var error = await Social.LogIn(DefaultPermissions);
            // The login state decides about success, not the returned error, which only completes
            // the message.
            if (!Social.IsLoggedIn)
            {
                ShowErrorPopup(null, GetString("Can't login with Facebook. Try again later: ") + error);
                return;
            }
            await Social.Query("/me?fields=id,name,email");
            await OnFacebookGetInfo();
        }
        finally
        {
            // Also reached after a failed login or an exception, so the player can try again.
            isConnecting = false;
        }
    }

    static async Task OnFacebookGetInfo()
    {
        try
        {
            var reply = await Executor.ExecuteAsync<Auth.AuthResult>(new PostFacebookRequest(new() { Token = Social.AccessToken }));
            // Inside the try, so that invalid data found while storing the account ends in the
            // same popup as a failed request.
            AuthorizationManager.Instance.UpdateAccount(reply);
        }
        catch (Exception e) when (e is HttpException or InvalidDataException)
        {
            ShowErrorPopup(e, null);
            return;
        }
        AnalyticsWrapper.Event(Analytics.Other.ConnectFacebook);
        AnalyticsWrapper.Event(Special.EventType.CompleteRegistration);
        FriendsMonitorBehaviour.FriendsData.ClearStatus();
        // Reached only after the account was updated, because the catch block returns.
        SceneFactory.Open(SceneType.Menu);
    }

    static void ShowErrorPopup(Exception? error, string? message)
    {
        // The title always comes from the error, which is null after a failed login; a given
        // message replaces the error's own text.
        var (title, text) = error.GetTextForPopup("");
        SharedUiPresenterBehaviour.HideProcess(SceneType.Menu);
        PopupObservable.ShowError(SceneType.Menu, title, message ?? text.TrimStart(), outSideTapClose: true).Listen(static _ => { });
    }
}
