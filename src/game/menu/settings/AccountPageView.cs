/*
 * Lays out the account page as three sections, for login, community and legal links, with the
 * version line below them. The views are created first and then handed to three behaviours on the
 * page, which take over the login, the version text and the links. Only the license button gets
 * its click handler here. The hidden button goes back to the caller, which decides what it does.
 */
using Game.Content;
using Game.Ui;
using static Game.Menu.AuthTypeSettingsBehaviour;
using static Game.Menu.SettingsView;

namespace Game.Menu;

/// <summary>The settings' account page: the social login, the community and legal links, and the version line.</summary>
static class AccountPageView
{
    /// <param name="hiddenButton">Lies over the version line.</param>
    public static Element Build(MenuFrame menu, ChatPromotionBehaviour chat, out Button hiddenButton)
    {
        // Without captions here: AuthTypeSettingsBehaviour writes them when it starts, depending
        // on whether an account is connected.
        PlateButton facebook = Social("Facebook"), apple = Social("Apple"), google = Social("Google");
        var warning = new BodyText("Warning")
        {
            Anchor = Anchor.BottomLeft, AnchoredPosition = new(Padding, 36), Size = new(760, 96), FontSize = 30, Color = Style.Gold,
            MinFontSize = Style.SmallSize,
        };
        var account = Section("Connection", 256, Pictures.Sign("id-card", Style.Gold), out var accountTitle);
        // The title of this section is filled through the menu's texts; the other two titles go to
        // LicenseBehaviour below.
        menu.Texts.AccountTitleText = accountTitle;
        foreach (var part in (Element[])[warning, facebook, apple, google]) account.Children.Add(part);

        PlateButton instagram = Link("Instagram", "photo-camera"), discord = Link("Discord", "chat-bubble");
        var news = Link("Facebook page", "newspaper");
        instagram.Text = "INSTAGRAM";
        discord.Text = "DISCORD";
        news.Text = "FACEBOOK";
        var community = Section("Community", 256, Pictures.Sign("three-friends", Style.Green), out var communityTitle);
        community.Children.Add(Links(instagram, discord, news));

        PlateButton terms = Link("Terms", "scroll-unfurled"), privacy = Link("Privacy", "checked-shield");
        var license = Link("License", "quill-ink");
        license.Text = GetString("License").ToUpper();
        var legal = Section("Legal", 256, Pictures.Sign("scales", Style.Icon), out var legalTitle);
        legal.Children.Add(Links(terms, privacy, license));
        var licensePopup = LicensePopupView.Build(chat);
        // The popup hangs in the menu's overlay and not in the page, so it is not laid out among
        // the sections, and a click only has to activate it.
        menu.Overlay.Children.Add(licensePopup);
        license.OnClick = () =>
        {
            MenuSound.Click();
            licensePopup.Active = true;
        };

        var version = new BodyText("Version") { Anchor = Anchor.Fill, Align = Align.Middle, Color = Style.Dim, IsRich = false };
        // The version label is a child that fills the button, so the two share one strip of 56
        // units and move together.
        hiddenButton = new("Hidden") { Size = new(PageWidth, 56), Children = { version } };
        var page = Page("AccountPage");
        foreach (var part in (Element[])[account, community, legal, hiddenButton]) page.Children.Add(part);
        // The warning serves as both the layout to hide and the label to fill, so hiding it takes
        // its text along.
        page.Add(new AuthTypeSettingsBehaviour
        {
            WarningLayout = warning, NotLoginText = warning,
            Buttons = [new(ButtonType.Facebook, facebook), new(ButtonType.Apple, apple), new(ButtonType.Google, google)],
        });
        page.Add(new VersionSettingsBehaviour { VersionText = version });
        // The Facebook button passed here is the community link, not the login button of the same
        // brand above.
        page.Add(new LicenseBehaviour
        {
            TermsOfUseButton = terms, PrivacyPolicyButton = privacy, LegalTitleText = legalTitle, CommunityTitleText = communityTitle,
            InstagramButtons = [instagram], DiscordButtons = [discord], FacebookButtons = [news], ChatPromotion = chat,
        });
        return page;
    }

    /// <summary>
    /// Every login button gets the same anchor and offset, so they lie on top of each other. That
    /// works because AuthTypeSettingsBehaviour leaves only the Facebook one active; showing a
    /// second one needs its own position.
    /// </summary>
    static PlateButton Social(string name) =>
        new(name, Style.Main) { Anchor = Anchor.BottomRight, AnchoredPosition = new(-Padding, 36), Size = new(500, 96) };

    static PlateButton Link(string name, string icon) => new(name) { Icon = icon, FontSize = 26, Size = new(416, 92) };

    /// <summary>
    /// Three links of 416 and two gaps of 28 need 1304 units of width, so a wider link or a fourth
    /// one must still fit the section.
    /// </summary>
    static Row Links(PlateButton first, PlateButton second, PlateButton third) =>
        new("Links") { Anchor = Anchor.Bottom, Y = 36, Gap = 28, FitWidth = true, FitHeight = true, Children = { first, second, third } };
}
