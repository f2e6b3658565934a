/*
 * Registers the settings screen with the menu and builds its contents on first showing. AddTo
 * creates only the screen, its title and its navigation item; Fill later builds the tabs, both
 * pages, the developer panel and the login hint, then links them through a
 * SettingsNavigationBehaviour. Page and Section are the shared building blocks for pages, and
 * GamePageView uses them too.
 */
using Game.Ui;

namespace Game.Menu;

/// <summary>The settings screen: two tabs on the left and their page on the right. It is filled when it is first opened.</summary>
public static class SettingsView
{
    internal const float PageWidth = 1400, Padding = 48;

    public static void AddTo(MenuFrame menu)
    {
        var screen = new MenuScreen("SettingsScreen");
        menu.Texts.SettingsTitleText = screen.Title;
        menu.Navigation.SettingsItem = menu.AddScreen(screen, NavigationItems.Settings);
        // Looked up now and captured for Fill, which runs only when the screen is first shown.
        var chat = menu.Find<ChatPromotionBehaviour>();
        screen.WhenFirstShown(() => Fill(menu, screen, chat));
    }

    /// <summary>
    /// Pages start inactive, and SettingsNavigationBehaviour.SetPage activates the selected one.
    /// The height follows the sections, which are stacked 26 units apart.
    /// </summary>
    internal static Column Page(string name) =>
        new(name) { Anchor = Anchor.TopRight, Width = PageWidth, FitHeight = true, Gap = 26, Active = false };

    /// <summary>One panel of a page, with its picture at the left and its title beside that.</summary>
    internal static Panel Section(string name, float height, Sprite picture, out Heading title) => new(name)
    {
        Size = new(PageWidth, height),
        Children =
        {
            new IconView("Picture", picture, 84, Color.White) { Anchor = Anchor.TopLeft, AnchoredPosition = new(36, -24) },
            (title = new("Title")
            {
                Anchor = Anchor.TopLeft, AnchoredPosition = new(144, -36), Size = new(900, 60), FontSize = 40,
                MinFontSize = Style.TextSize, Wraps = false,
            }),
        },
    };

    static void Fill(MenuFrame menu, MenuScreen screen, ChatPromotionBehaviour chat)
    {
        // Both tabs join this one group, which makes them alternatives to each other.
        var tabs = new ToggleGroup();
        var accountTab = Tab("Account", "id-card", tabs, out var accountTint);
        var gameTab = Tab("Game", "gamepad", tabs, out var gameTint);
        menu.Texts.AccountTitleText = accountTab.Label!;
        menu.Texts.GameTitleText = gameTab.Label!;
        // The button that counts towards the developer panel sits on the account page, so it is
        // passed out here and given to the navigation below.
        var account = AccountPageView.Build(menu, chat, out var hiddenButton);
        var game = GamePageView.Build(menu.Texts);
        var developer = DeveloperView.Build();
        var hint = LogInPopupView.Build();
        screen.Body.Children.Add(new Column("Tabs")
        {
            Anchor = Anchor.TopLeft, Y = -8, Gap = 26, FitWidth = true, FitHeight = true, Children = { accountTab, gameTab },
        });
        screen.Body.Children.Add(account);
        screen.Body.Children.Add(game);
        // The developer panel and the hint go on the menu's overlay and not into the screen's
        // body, so they are not laid out with the pages.
        menu.Overlay.Children.Add(developer);
        menu.Overlay.Children.Add(hint.Object);
        screen.Add(new SettingsNavigationBehaviour
        {
            AccountPage = new(account, accountTab, accountTint), GamePage = new(game, gameTab, gameTint),
            DeveloperLayout = developer, DeveloperButton = hiddenButton,
        });
        // Runs last, once the hint's object is in the overlay.
        hint.Initialize();
    }

    /// <summary>
    /// The label starts out empty, and Fill hands it to the menu's texts. The tinted plate is
    /// passed out because SetPage recolours it with the selection.
    /// </summary>
    static TabButton Tab(string name, string icon, ToggleGroup group, out Plate tint)
    {
        var tab = new TabButton(name, null, "", group) { Size = new(410, 124) };
        tab.Label!.FontSize = 38;
        // The tint plate ends at 18 + 88 = 106, so the label's area begins just to the right of
        // it.
        tab.Label.OffsetMin = new(116, 0);
        tab.Face.Children.Add(tint = new("Tint")
        {
            Anchor = Anchor.Left, X = 18, Size = new(88, 88), Look = new() { Radius = 20 }, Children = { new IconView(icon, 64) },
        });
        return tab;
    }
}
