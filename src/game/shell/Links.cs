/*
 * Holds the addresses that the game opens, chooses the Apple or the other variant by platform, and
 * can answer its own addresses with popups. ServeOwnPages puts a wrapper around Browser.Launch,
 * which hands matching hosts to ShowPage and the rest to the launcher that was there before.
 */
using Game.Ui;

namespace Game.Shell;

/// <summary>The game's web addresses. Nobody hosts them, so the game shows a short page of its own for each.</summary>
public static class Links
{
    const string Host = "drovik.example";

    public const string PrivacyPolicy = GdprBehaviour.CurrentPolicy;
    public const string TermsOfUseAppleUrl = $"https://{Host}/terms/apple", TermsOfUseGoogleUrl = $"https://{Host}/terms/google";
    public const string InstagramUrl = $"https://{Host}/community/pictures";
    public const string DiscordUrl = $"https://{Host}/community/chat";
    public const string FacebookUrl = $"https://{Host}/community/news";
    const string AppleStore = $"https://store.{Host}/apple", AndroidStore = $"https://store.{Host}/android";

    /// <summary>
    /// Anything that is not Apple, a desktop included, gets the Google variant.
    /// </summary>
    public static string TermsOfUse => RichPlatform.IsApple ? TermsOfUseAppleUrl : TermsOfUseGoogleUrl;

    public static string StorePage => RichPlatform.IsApple ? AppleStore : AndroidStore;

    /// <summary>Makes the game's own addresses open inside the game. All others still go to the browser.</summary>
    public static void ServeOwnPages()
    {
        var browser = Browser.Launch;
        Browser.Launch = url =>
        {
            // The dot before the host matters: store.drovik.example matches, but notdrovik.example
            // does not. The address must be absolute, or the Uri constructor throws.
            if (new Uri(url).Host is var host && (host == Host || host.EndsWith("." + Host, StringComparison.Ordinal))) ShowPage(url);
            else browser(url);
        };
    }

    static void ShowPage(string url)
    {
        // The whole string is compared, so a known address with a query added gets the last text,
        // as the store and community addresses do.
        var (title, text) = url switch
        {
            PrivacyPolicy => (GetString("Privacy Policy"),
                GetString("Your player, your settings and your purchases are kept in a folder on this computer. "
                    + "The game sends nothing to anybody else. Delete that folder to erase them.")),
            TermsOfUseAppleUrl or TermsOfUseGoogleUrl => (GetString("Terms of Use"),
                GetString("The game runs on this computer alone, and keeps your progress there. "
                    + "The other players are computer-run. No purchase costs real money.")),
            _ => (GetString("No such page"), GetString("This build of the game has no store page and no community pages.")),
        };
        PopupObservable.ShowError(SharedUiPresenterBehaviour.VisibleType, title, text, outSideTapClose: true).Listen(static _ => { });
    }
}
