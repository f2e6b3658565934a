/*
 * Builds two menu screens from shared layout helpers: the player's own profile, whose panels are
 * created when it is first shown, and another player's card, which is built at once. AddTo is the
 * entry point and registers both screens with the menu. Arrange sets a figure beside a column of
 * panels, while Statistic and Text make the pieces those panels have in common. The methods create
 * and place elements, then hand references to behaviours, so an element that is replaced here must
 * also be passed on to its behaviour.
 */
using Game.Content;
using Game.Loadout;
using Game.Menu;
using Game.Ui;

namespace Game.Social;

/// <summary>The player's own profile and another player's card: the figure on the left, and panels about it on the right.</summary>
public static class ProfileView
{
    /// <summary>
    /// InnerWidth is 1198 - 2 * 44 = 1110, the room for a line of text that keeps the padding free
    /// on both sides.
    /// </summary>
    const float FigureWidth = 620, PanelWidth = 1198, Padding = 44, InnerWidth = PanelWidth - 2 * Padding, Gap = 30;

    public static void AddTo(MenuFrame menu)
    {
        var screen = new MenuScreen("ProfileScreen");
        menu.Texts.ProfileTitleText = screen.Title;
        menu.Navigation.ProfileItem = menu.AddScreen(screen);
        // The screen is already in the navigation, but its panels and behaviours do not exist
        // until this callback runs, so code that runs earlier must not look for them.
        screen.WhenFirstShown(() => FillProfile(screen, menu));
        // The card cannot wait for its first showing, because the navigation keeps the behaviour
        // that AddCard returns.
        menu.Navigation.PlayerInfo = AddCard(menu);
        // Without a town there is no bubble, animation or slider to pass on, so the service is not
        // added.
        if (menu.Town is { } town)
            menu.Services.Add(new LevelBuildRewardReflector
            {
                Bubble = town.Level.NavigateBubble, Animation = town.Level.Animation, ExperienceSlider = town.Experience,
            });
    }

    static void FillProfile(MenuScreen screen, MenuFrame menu)
    {
        var rank = new IconView("Rank", null, 270, Color.White) { Anchor = Anchor.Left, X = 30 };
        Heading level = Text("Level", Style.HugeSize, 330, -44, 820), rankName = Text("RankName", Style.HeadingSize, 330, -130, 820);
        // The right edge lies 44 inside the panel, which puts the left edge at 1198 - 44 - 824 =
        // 330, in line with the texts above.
        var bar = new Bar("Experience")
        {
            Anchor = Anchor.BottomRight, AnchoredPosition = new(-Padding, 56), Size = new(824, 52), FontSize = 30, Color = Style.Experience,
        };
        // Must come before the panels are arranged, because its two labels go to different owners:
        // the caption to the settings behaviour in NamePanel, the value to ProfileBehaviour.
        var health = Statistic(Pictures.Heart, PanelWidth, out var healthTexts);
        rankName.Color = Style.Gold;
        bar.Add(new ExperienceSliderBehaviour(bar));
        // The heights 336, 320 and 200 and two gaps of 30 add up to 916, the same as 290, 200 and
        // 366 on the card, so a change to one panel makes the two screens differ.
        Arrange(screen, menu,
            NamePanel(menu.Texts, healthTexts.Title),
            new Panel("LevelPanel") { Size = new(PanelWidth, 320), Children = { rank, level, rankName, bar } },
            health);
        screen.Add(new ProfileBehaviour { LevelText = level, HealthText = healthTexts.Text, RankText = rankName, RankImage = rank });
    }

    static Panel NamePanel(UiTextBehaviour texts, Label healthTitle)
    {
        const float side = 84;
        var name = new PlayerNameText("UserName", ProfileSettingsBehaviour.MaxWidthEditText)
        {
            FontSize = Style.HugeSize, Outline = Style.Ink,
        };
        var field = new InputBox("NameField") { Height = side + 8, MaxLength = 32, Label = { FontSize = Style.TitleSize } };
        IconButton edit = new("pencil", side) { Name = "EditName" }, save = new("check-mark", side, Style.Main) { Name = "SaveName" };
        var noSave = new IconView("check-mark", side * 0.74f, Style.Dim) { Name = "NoSave" };
        var copy = new IconButton("papers", 60) { Name = "CopyId", Anchor = Anchor.BottomRight, AnchoredPosition = new(-Padding, 36) };
        // The price and the free-change text start at nearly the same spot, 146 and 150 below the
        // top, so they would overlap if both were visible. The behaviour below receives both.
        var price = new AmountView("Price", Pictures.Currencies[Shop.Currency.Hard])
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(Padding, -146),
        };
        var free = Text("FreeChanges", 28, Padding, -150, InnerWidth);
        var skillPoints = Text("SkillPoints", Style.SmallSize, Padding, -196, InnerWidth);
        // The width of 1110 - 80 leaves room at the right for the copy button, which is 60 wide,
        // and a gap of 20.
        var id = new BodyText("UserId")
        {
            Anchor = Anchor.BottomLeft, AnchoredPosition = new(Padding, 36), Size = new(InnerWidth - 80, 60), Color = Style.Dim,
            Wraps = false,
        };
        var nameRow = new Row("NameRow")
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(Padding, -34), Size = new(InnerWidth, 100), Gap = 26,
            Children = { name, field, edit, save, noSave },
        };
        free.Color = Style.Green;
        // The label is registered before its text is read for the placeholder. In the reverse
        // order, a text that the registration puts into the label would not reach the placeholder.
        texts.EnterNameText = field.Label;
        field.Placeholder = field.Label.Text;
        var panel = new Panel("NamePanel") { Size = new(PanelWidth, 336), Children = { nameRow, free, price, skillPoints, id, copy } };
        panel.Add(new ProfileSettingsBehaviour
        {
            UserNameText = name, UserNameInputField = field, EditButton = edit, SaveNameButton = save, FakeSaveNameIconObject = noSave,
            UserIdText = id, CopyUserIdButton = copy, PlayerHpText = healthTitle, FreeChangeText = free, RenamePrice = price,
            SkillPointsText = skillPoints,
        });
        return panel;
    }

    static PlayerInfoBehaviour AddCard(MenuFrame menu)
    {
        // Three boxes and the two gaps between them fill the panel width exactly: (1198 - 60) / 3
        // is about 379.3.
        const float statisticWidth = (PanelWidth - 2 * Gap) / 3;
        var screen = new MenuScreen("PlayerCard");
        var rank = new IconView("Rank", null, 250, Color.White) { Anchor = Anchor.Left, X = 30 };
        var flag = new IconView("Flag", null, 84, Color.White) { Anchor = Anchor.TopLeft, AnchoredPosition = new(310, -62) };
        // The name starts right of the flag, which ends at 310 + 84 = 394, and its 730 units end
        // at 1150, where the rank name below also ends.
        var name = new PlayerNameText("CardName", 730)
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(420, -66), FontSize = Style.HugeSize, Outline = Style.Ink,
        };
        var rankName = Text("RankName", Style.TitleSize, 310, -170, 840);
        var slots = PlayerSlotsBehaviour.Build();
        rankName.Color = Style.Gold;
        slots.View.Size = new(PanelWidth - 60, 300);
        menu.Texts.ProfileTitleText = screen.Title;
        Arrange(screen, menu,
            new Panel("Identity") { Size = new(PanelWidth, 290), Children = { rank, flag, name, rankName } },
            new Row("Statistics")
            {
                Gap = Gap, FitWidth = true, FitHeight = true,
                Children =
                {
                    Statistic(Pictures.Sign("upgrade", Style.Green), statisticWidth, out var level),
                    Statistic(Pictures.Sign("crossed-swords", Style.Icon), statisticWidth, out var games),
                    Statistic(Pictures.Sign("laurels-trophy", Style.Gold), statisticWidth, out var wins),
                },
            },
            new Panel("Loadout") { Size = new(PanelWidth, 366), Children = { slots.View } });
        // Needs the labels that the Statistic calls above gave out, so it has to follow Arrange.
        // Adding the screen to the menu yields the navigation item that the behaviour holds.
        return screen.Add(new PlayerInfoBehaviour
        {
            NavigationItem = menu.AddScreen(screen), NickName = name, FlagImage = flag, RankText = rankName, RankImage = rank,
            PlayerSlots = slots, Level = level, GameCount = games, WinCount = wins,
        });
    }

    /// <summary>
    /// Each call creates a figure of its own for the screen. The panels join the column in the
    /// order of the arguments.
    /// </summary>
    static void Arrange(MenuScreen screen, MenuFrame menu, params Element[] panels)
    {
        var column = new Column("Panels") { Anchor = Anchor.Right, Gap = Gap, FitWidth = true, FitHeight = true, HasOwnLayer = true };
        foreach (var panel in panels) column.Children.Add(panel);
        screen.Body.Children.Add(new ManikinView(menu, ManikinStates.Info) { Anchor = Anchor.Left, Size = new(FigureWidth, 880) });
        screen.Body.Children.Add(column);
    }

    /// <summary>
    /// Gives the labels back through the out parameter, so that a caller can pass them to a
    /// behaviour while the panel goes into a layout.
    /// </summary>
    static Panel Statistic(Sprite picture, float width, out (Label Title, Label Text) texts)
    {
        // The picture ends at 24 + 120 = 144, so the texts begin 16 after it and stop 16 before
        // the right edge. A box 379.3 wide leaves them about 203.
        const float left = 160;
        texts = (Text("Caption", 28, left, -40, width - left - 16), Text("Value", Style.HugeSize, left, -82, width - left - 16));
        texts.Title.Color = Style.Dim;
        var icon = new IconView("Picture", picture, 120, Color.White) { Anchor = Anchor.Left, X = 24 };
        return new("Statistic") { Size = new(width, 200), Children = { icon, texts.Title, texts.Text } };
    }

    /// <summary>
    /// The box is one and a half times the font size high, for example 42 for size 28. Lines do not
    /// wrap, so the minimum size is what lets a long text shrink. A negative y moves down from the
    /// top edge.
    /// </summary>
    static Heading Text(string name, float fontSize, float x, float y, float width) => new(name)
    {
        Anchor = Anchor.TopLeft, AnchoredPosition = new(x, y), Size = new(width, fontSize * 1.5f), FontSize = fontSize,
        MinFontSize = Style.SmallSize, Wraps = false,
    };
}
