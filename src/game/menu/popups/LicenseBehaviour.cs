/*
 * Opens the legal and community pages and queues the chat promotion. Created ties each group of
 * buttons to its address through Link; Started sets the texts and then calls ShowPopup, which
 * registers with the PopupOrderBehaviour.
 */
using Game.Backend;
using Game.Shell;
using Game.Storage;
using Game.Ui;

namespace Game.Menu;

/// <summary>The legal and community links. It also offers the chat promotion to the popup queue.</summary>
public sealed class LicenseBehaviour : Component
{
    /// <summary>
    /// ChatPromotionBehaviour stores this same value after a join, to end the invitations.
    /// </summary>
    public const int ChatPromotionMaxShowCount = 3;

    const int GamesBetweenPromotions = 4;

    public required PlateButton TermsOfUseButton { get; init; }
    public required PlateButton PrivacyPolicyButton { get; init; }
    public required ChatPromotionBehaviour ChatPromotion { get; init; }
    /// <summary>
    /// The community buttons and both titles are optional: an empty list attaches nothing and a
    /// null label is skipped. LicensePopupView leaves them all out.
    /// </summary>
    public IReadOnlyList<Button> InstagramButtons { get; init; } = [];
    public IReadOnlyList<Button> DiscordButtons { get; init; } = [];
    public IReadOnlyList<Button> FacebookButtons { get; init; } = [];
    public Label? LegalTitleText { get; init; }
    public Label? CommunityTitleText { get; init; }

    public static void ApplyLink(string link)
    {
        MenuSound.Click();
        Browser.Open(link);
    }

    protected override void Created()
    {
        Link([TermsOfUseButton], Links.TermsOfUse);
        Link([PrivacyPolicyButton], Links.PrivacyPolicy);
        Link(InstagramButtons, Links.InstagramUrl);
        Link(DiscordButtons, Links.DiscordUrl);
        Link(FacebookButtons, Links.FacebookUrl);
    }

    protected override void Started()
    {
        LegalTitleText?.Text = GetString("Legal information").ToUpper();
        CommunityTitleText?.Text = GetString("Join our community").ToUpper();
        TermsOfUseButton.Text = GetString("Terms of Use").ToUpper();
        PrivacyPolicyButton.Text = GetString("Privacy Policy").ToUpper();
        ShowPopup();
    }

    void Link(IEnumerable<Button> buttons, string link)
    {
        foreach (var button in buttons) button.Clicked.Listen(this, _ => ApplyLink(link));
    }

    /// <summary>
    /// Needs PopupOrderBehaviour.Instance, which that component sets in its own Created.
    /// Availability is worked out once, here: after 8 games with a count of 2 the popup is due,
    /// after 9 it is not. Zero games also pass the remainder test, but the queue starts no pass
    /// below its own minimum of games.
    /// </summary>
    void ShowPopup() => PopupOrderBehaviour.Instance!.Show(new()
    {
        Name = PopupOrderBehaviour.ChatPromotion,
        Item = ChatPromotion.NavigationItem,
        IsAvailable = MetaManager.Instance.MetaPlayer.GameCount % GamesBetweenPromotions == 0
            && PrefsStorage.Instance.Promotions.ChatPromotionShowCount < ChatPromotionMaxShowCount,
    });
}
