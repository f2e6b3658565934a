/*
 * Builds the screen's element tree once and hands its parts to the behaviours that drive it. AddTo
 * makes the heading, pages, tabs and flash before the tree, because the same objects are placed in
 * it and then passed to BattlePassBehaviour. Offer builds the strip of buy buttons and leaves it
 * to BuyButtonBehaviour to decide which of them shows. Other menu code reaches these elements
 * through menu.Texts and menu.Navigation, so both must exist before the call.
 */
using Game.Content;
using Game.Menu;
using Game.Shop;
using Game.Ui;

namespace Game.Progression;

/// <summary>The screen of the pass: the season's heading above, one tab's page in the middle, the tabs and the offer below.</summary>
public static class BattlePassView
{
    /// <summary>
    /// The widths line up from the right edge: a buy button takes 540, then a gap of 10, then the
    /// info text 680, which is 1230 in all.
    /// </summary>
    const float HeadingHeight = 92, BarHeight = 96, Gap = 22, TabWidth = 290, BuyWidth = 540, InfoWidth = 680;

    public static BattlePassBehaviour AddTo(MenuFrame menu)
    {
        var heading = new Element("Heading") { Anchor = Anchor.TopEdge, Height = HeadingHeight };
        var (season, tasks) = (SeasonView.Build(heading, menu.Texts), DailyTasksView.Build());
        var seasonTab = MenuButtonView.Build("SeasonTab", Icons.Get("ticket"), TabWidth);
        var tasksTab = MenuButtonView.Build("TasksTab", Icons.Get("check-mark"), TabWidth);
        var flash = new RewardFlash();
        // The pages fill what the other bands leave: they stop 118 above the bottom (96 + 22) and
        // 102 below the top (92 + 10), so a change of either height moves them along.
        var screen = new MenuScreen("BattlePass")
        {
            Title = { Text = GetString("Battle pass").ToUpper() },
            Body =
            {
                Children =
                {
                    heading,
                    new Element("Pages")
                    {
                        Anchor = Anchor.Fill, OffsetMin = new(0, BarHeight + Gap), OffsetMax = new(0, -HeadingHeight - 10),
                        Children = { season.View, tasks.View },
                    },
                    new Row("Tabs")
                    {
                        Anchor = Anchor.BottomLeft, Gap = 18, FitWidth = true, Height = BarHeight,
                        Children = { seasonTab.Object, tasksTab.Object },
                    },
                    Offer(menu),
                    flash,
                },
            },
        };
        menu.Texts.SeasonButtonText = seasonTab.ButtonText;
        menu.Texts.TaskButtonText = tasksTab.ButtonText;
        // The cast throws unless MenuButtonView makes its Object a Button.
        menu.Navigation.BattlePassButton.Add((Button)seasonTab.Object);
        menu.Navigation.QuestsButton.Add((Button)tasksTab.Object);
        // The assignment's value is returned, so the navigation and the caller hold the same
        // behaviour.
        return menu.Navigation.BattlePassItem = menu.AddScreen(screen, new BattlePassBehaviour
        {
            Parent = menu.Navigation, NavigationItem = NavigationItems.BattlePass,
            Season = season, Tasks = tasks, SeasonButton = seasonTab, TasksButton = tasksTab, Flash = flash,
        });
    }

    static Element Offer(MenuFrame menu)
    {
        // Each line spans the button's width less 14 at either side and is 44 high around y,
        // measured from the middle: y = 20 covers -2 to 42, and y = -18 covers -40 to 4.
        static Heading Line(string name, float y, float fontSize, Color color) => new(name)
        {
            Anchor = new(new(0, 0.5f), new(1, 0.5f), new(0.5f)), OffsetMin = new(14, y - 22), OffsetMax = new(-14, y + 22),
            Align = Align.Middle, FontSize = fontSize, MinFontSize = Style.SmallSize, Color = color, Wraps = false,
        };

        Heading caption = Line("Title", 20, 30, Style.Text), price = Line("Price", -18, 30, Style.Text);
        var elite = new PlateButton("BuyElite", Style.Main)
        {
            Anchor = Anchor.Right, Size = new(BuyWidth, BarHeight), Face = { Children = { caption, price } },
        };
        elite.Children.Add(new StoreNote { Anchor = Anchor.BottomLeft with { Pivot = new(1, 0) }, X = -24, Align = Align.End });
        // The shop navigation must be set by now, or this line throws.
        menu.Navigation.ShopNavigationBehaviour!.BuyElitePassButtons.Add(elite);
        // Takes the same place and size as the elite button, which works because at most one of
        // the two is active.
        var booster = new PlateButton("BuyBooster")
        {
            Anchor = Anchor.Right, Size = new(BuyWidth, BarHeight), Picture = Pictures.Booster, FontSize = 30,
        };
        Heading title = Line("Title", 32, 30, Style.Gold), description = Line("Description", 2, Style.TextSize, Style.Text);
        title.Align = description.Align = Align.End;
        // The description arrives with a colour tag around the product's title, which plain text
        // would show as characters.
        description.IsRich = true;
        var info = new Element("Info") { Anchor = Anchor.Right, X = -BuyWidth - 10, Width = InfoWidth, Children = { title, description } };
        var offer = new Element("Offer") { Anchor = Anchor.BottomEdge, Height = BarHeight, Children = { info, elite, booster } };
        offer.Add(new BuyButtonBehaviour
        {
            EliteButton = elite, EliteText = caption, PriceText = price, BoosterButton = booster,
            InfoPanel = info, InfoTitle = title, InfoDescription = description,
        });
        return offer;
    }
}
