/*
 * Builds the rewards screen and wires it to its behaviours. AddTo makes three pages through
 * AddPage, puts them on one board with the unavailable panel and the failure notice, and hands
 * them to a RewardsBehaviour, which also gets Card as a factory. The thimble and roulette views
 * can only be added after that, since both take that behaviour. The RewardsRootBehaviour that
 * holds the two games then goes into the menu's services.
 */
using Game.Content;
using Game.Menu;
using Game.Shop;
using Game.Ui;

namespace Game.Progression;

/// <summary>The rewards screen: a row of tabs above a panel of cards.</summary>
public static class RewardsView
{
    const float CardWidth = 332, CardHeight = 640, TabWidth = 380;

    public static void AddTo(MenuFrame menu)
    {
        var tabs = new Row("Tabs") { Anchor = Anchor.TopLeft, Gap = 20, FitWidth = true, FitHeight = true };
        var board = new Panel("Board") { Anchor = Anchor.BottomEdge, Height = 792 };
        CellsRewardListLayout Page(RewardLayouts type, string icon) => AddPage(type, icon, tabs, board);
        // The order of these three calls is the order of the tabs, because AddPage appends each
        // tab to the row.
        var daily = Page(RewardLayouts.Daily, "present");
        var booster = Page(RewardLayouts.Vip, "power-lightning");
        var newcomer = Page(RewardLayouts.Newcomer, "locked-chest");

        var time = new Heading("Time") { Y = -170, Size = new(1600, 90), Align = Align.Middle, FontSize = 46, MinFontSize = 30 };
        // Starts hidden and fills the same board as the pages, which start hidden too. The label
        // inside it is also handed over separately, so that its text can be set directly.
        var unavailable = new Element("Unavailable")
        {
            Anchor = Anchor.Fill, Active = false,
            Children =
            {
                new Image("Rays") { Y = 60, Size = new(560), Sprite = Sunburst.White, Color = Style.Dim.Fade(0.4f) },
                new IconView("Clock", Pictures.Sign("alarm-clock", Style.Gold), 280, Color.White) { Y = 60 },
                time,
            },
        };
        var failed = new LoadFailedNotice();
        board.Children.Add(unavailable);
        board.Children.Add(failed);
        var flash = new RewardFlash();
        // The board takes 792 of these 910 units, which leaves 118 for the row of tabs.
        var content = new Element("Content") { Size = new(MenuScreen.BodyWidth, 910), Children = { tabs, board, flash } };
        var screen = new MenuScreen("Rewards") { Body = { Children = { content } } };
        screen.Title.Text = GetString("Rewards").ToUpper();
        var texts = menu.Texts;
        texts.DailyButtonText = daily.Button.ButtonText;
        texts.SubButtonText = booster.Button.ButtonText;
        texts.NewcomerButtonText = newcomer.Button.ButtonText;

        // Every element passed here must be the one placed on the screen above. Card is passed as
        // a method, so no card is built at this point.
        var rewards = menu.AddScreen(screen, new RewardsBehaviour
        {
            Parent = menu.Navigation, NavigationItem = NavigationItems.Rewards,
            DailyLayout = daily, SubLayout = booster, NewcomerLayout = newcomer,
            UnavailablePanel = unavailable, UnavailableText = time, Pool = new(Card, unavailable), Flash = flash,
            WheelIcon = ThimbleView.Icon, RouletteIcon = RouletteView.Icon, FailedNotice = failed,
        });
        menu.Navigation.RewardsItem = rewards;
        // Both games are built inside the initializer, so they exist before the service is handed
        // to the menu.
        menu.Services.Add(new RewardsRootBehaviour
        {
            ThimbleBehaviour = ThimbleView.AddTo(menu, rewards), RouletteBehaviour = RouletteView.AddTo(menu, rewards),
        });
        // Range takes a start and a count, so this covers the sizes from 1 up to and including
        // Treasures.Sizes.
        menu.PreparePictures(Enumerable.Range(1, Treasures.Sizes).Select(size => Pictures.Of(Currency.Soft, size)));
        // Without a town, or without a rewards building in it, there is no bubble to drive. Code
        // that has to run for every menu belongs above this return.
        if (menu.Town?.Rewards is not { } tent) return;
        tent.NavigateBubble.SetSprite(Pictures.Sign("present", Style.Red));
        menu.Services.Add(new DailyBonusBuildReflector { Bubble = tent.NavigateBubble, Animation = tent.Animation });
    }

    static CellsRewardListLayout AddPage(RewardLayouts type, string icon, Element tabs, Element board)
    {
        var tab = MenuButtonView.Build($"{type} tab", Icons.Get(icon), TabWidth);
        var title = new Heading("Title") { Anchor = Anchor.Top, Y = -20, Size = new(1600, 70), Align = Align.Middle, FontSize = 42 };
        // Cards 640 high that stand 44 above the bottom reach 684 of the board's 792 units. The
        // title ends 90 below the top, so 18 units remain between the two.
        var cards = new Row("Cards") { Anchor = Anchor.Bottom, Y = 44, Gap = 28, FitWidth = true, FitHeight = true };
        var page = new Element($"{type}") { Anchor = Anchor.Fill, Active = false, Children = { title, cards } };
        tabs.Children.Add(tab.Object);
        board.Children.Add(page);
        return page.Add(new CellsRewardListLayout { Type = type, Layout = page, Button = tab, TitleText = title, ContentPosition = cards });
    }

    /// <summary>
    /// Stacks the parts from the top: the name ends at 84, the stage runs from 90 to 410 and the
    /// description from 414 to 522. The action bar covers 528 to 614 of the 640, so no part can
    /// grow by more than a few units unless the others move.
    /// </summary>
    static RewardCard Card()
    {
        static Plate Ground(string name, PlateLook look) => new(name) { Anchor = Anchor.Fill, Look = look };
        static Label Status(float left) => new("Status")
        {
            Anchor = Anchor.Fill, OffsetMin = new(left, 0), OffsetMax = new(-8, 0), Align = Align.Middle,
            Font = Style.TitleFont, FontSize = Style.ButtonSize, MinFontSize = Style.SmallSize,
        };

        var name = new Heading("Name")
        {
            Anchor = Anchor.Top, Y = -14, Size = new(CardWidth - 24, 70), Align = Align.Middle, MinFontSize = Style.SmallSize,
        };
        var count = new Heading("Count") { Anchor = Anchor.BottomEdge, Height = 70, Align = Align.Middle, FontSize = Style.TitleSize };
        var spot = new Element("Custom icon");
        var stage = new Showcase("Stage", 250)
        {
            Anchor = Anchor.Top, Y = -90, Size = new(CardWidth - 32, 320), Children = { spot, count },
        };
        stage.Picture.Y = 12;
        var description = new BodyText("Description")
        {
            Anchor = Anchor.Top, Y = -414, Size = new(CardWidth - 32, 108), Align = Align.Middle,
            MinFontSize = Style.SmallSize, Outline = Style.Ink,
        };
        // The two grounds lie in the same place, and so do the plain text and the advert group.
        // The card gets all four, to switch between them.
        Plate enabled = Ground("Enabled", Style.Advised), disabled = Ground("Disabled", Style.Quiet);
        // The advert text begins at 76 because the film icon to its left covers 12 to 72.
        Label getText = Status(8), adsText = Status(76);
        var film = new IconView("Advert", Pictures.Currencies[Currency.Ads], 60, Color.White) { Anchor = Anchor.Left, X = 12 };
        var ads = new Element("Ads") { Anchor = Anchor.Fill, Children = { film, adsText } };
        var action = new Element("Action")
        {
            Anchor = Anchor.Bottom, Y = 26, Size = new(CardWidth - 36, 86), Children = { enabled, disabled, getText, ads },
        };
        var card = new PlateButton("Card")
        {
            Size = new(CardWidth, CardHeight), Face = { Children = { name, stage, description, action } },
        };
        // The plain label is both panel and text, as it has nothing beside it to hide. The advert
        // text has an icon, so its panel is the group around both.
        return card.Add(new RewardCard
        {
            GetButton = card, NameText = name, DescriptionText = description, Icon = stage.Picture, CustomIconSpot = spot,
            CountText = count, EnabledPanel = enabled, DisabledPanel = disabled,
            GetPanel = getText, GetText = getText, AdsPanel = ads, AdsText = adsText,
        });
    }
}
