/*
 * Builds the olympiad's part of the menu in two stages. AddTo registers the screen, the prize
 * popup and the root service at once, so that the root can check for prizes without the board
 * having been opened. Fill waits until the screen is first shown, then creates the side panel, the
 * table and the tabs, and connects them through OlympiadBoardBehaviour. Row is the template from
 * which the list makes its rows.
 */
using Game.Content;
using Game.Menu;
using Game.Shop;
using Game.Ui;
using static Game.Progression.OlympiadFinishLayout;

namespace Game.Progression;

/// <summary>The olympiad's service, its board's screen, and the popup with the prizes of a finished edition.</summary>
public static class OlympiadView
{
    /// <summary>
    /// Each column is used for both the heading in Fill and the cell in Row, which keeps the two
    /// aligned.
    /// </summary>
    static readonly TableColumn points = new(910, 190), info = new(1110, 168);

    static Sprite Trophy => Pictures.Sign("laurels-trophy", Style.Gold);

    static Sprite Crown => Pictures.Sign("laurel-crown", Style.Gold);

    public static void AddTo(MenuFrame menu)
    {
        var screen = new MenuScreen("OlympiadBoard");
        menu.Texts.OlympiadTitleText = screen.Title;
        // Must be set before Fill runs, because the filter takes its Screen from here and expects
        // it not to be null.
        menu.Navigation.OlympiadItem = menu.AddScreen(screen);
        // The popup is built first, since the root requires its layout and later hands it to the
        // popup queue.
        var root = menu.Services.Add(new OlympiadRootBehaviour { FinishLayout = AddFinishPopup(menu) });
        // Of the olympiad texts, only the screen's title is assigned before this; the others are
        // assigned in Fill and so have to wait for the first showing.
        screen.WhenFirstShown(() => Fill(screen, menu, root));
    }

    static void Fill(MenuScreen screen, MenuFrame menu, OlympiadRootBehaviour root)
    {
        var (texts, table) = (menu.Texts, BoardView.Table());
        Heading title = SidePanel.Line("Heroes", Style.TitleSize, 70), countdown = SidePanel.Line("Countdown", 30, 80);
        var prizes = new PlateButton("Prizes", Style.Advised)
        {
            Size = new(SidePanel.ContentWidth, 110), IconSide = 68, Picture = Pictures.Of(Currency.Hard, 3),
        };
        countdown.Color = Style.Gold;
        texts.OlympiadHeroesText = title;
        texts.RewardsButtonText = prizes.ShowCaption();
        texts.OlympiadPlaceText = table.AddTitle(BoardView.Place);
        texts.OlympiadNameText = table.AddTitle(BoardView.Name);
        texts.OlympiadLevelText = table.AddTitle(BoardView.Level);
        texts.OlympiadPointsText = table.AddTitle(points);
        texts.OlympiadInfoText = table.AddTitle(info);
        screen.Body.Children.Add(new SidePanel(Trophy, title, countdown, prizes));
        screen.Body.Children.Add(table);

        // The order counts: the texts below take the tabs by index, 0 for the current edition and
        // 1 for the previous one.
        var tabs = BoardView.AddTabs(screen,
            (OlympiadType.Current, Pictures.Sign("crossed-swords", Style.Icon)), (OlympiadType.Previous, Crown));
        texts.OlympiadCurrentText = tabs[0].TitleText;
        texts.OlympiadPreviousText = tabs[1].TitleText;
        // The filter and the list are created inside this initializer because the behaviour
        // requires both; its Created then links the one to the other.
        screen.Add(new OlympiadBoardBehaviour
        {
            List = table.Add(new ScrollContentBehaviour { ScrollRect = table.Scroll, Spacing = TablePanel.RowGap, ItemTemplate = Row }),
            Filter = screen.Add(new OlympiadBoardFilterBehaviour
            {
                Screen = menu.Navigation.OlympiadItem!, Toggles = tabs, FailedNotice = table.First<LoadFailedNotice>()!,
            }),
            Root = root, Information = menu.Find<OlympiadInformationBehaviour>(), PrizesButton = prizes, CountdownText = countdown,
        });
    }

    static PlayerItemBehaviour Row()
    {
        var parts = BoardView.Row(points, Pictures.OlympiadPoints);
        // The button is 8 narrower than its column, which leaves a small margin: 168 gives a width
        // of 160.
        var button = TablePanel.AddCell(parts.Background, info, new PlateButton("Info") { Size = new(info.Width - 8, 60), FontSize = 26 });
        return parts.Background.Add(new OlympiadPlayerBehaviour(parts, button));
    }

    static OlympiadFinishLayout AddFinishPopup(MenuFrame menu)
    {
        // OlympiadFinishLayout looks up a free view by type and skips a prize that finds none.
        // With one view for each type, a second prize of the same type isn't shown. A new type
        // needs an entry here and a text in MessageOf.
        OlympiadRewardLayout[] prizes =
        [
            Prize(RewardType.Hard, Pictures.Of(Currency.Hard, 4)), Prize(RewardType.Status, Crown),
            Prize(RewardType.Boost, Pictures.Booster),
        ];
        var row = new Row("Prizes") { Anchor = Anchor.Bottom, Y = 130, Gap = 24, FitWidth = true, FitHeight = true };
        foreach (var prize in prizes) row.Children.Add(prize.Layout);
        // These are assigned inside the popup's initializer below, so that the same objects can be
        // passed to the layout afterwards.
        Heading place, caption;
        PlateButton take;
        var popup = new MenuPopup("OlympiadFinish", new(1120, 920))
        {
            Body =
            {
                Children =
                {
                    new Row("Result")
                    {
                        Anchor = Anchor.Top, Gap = 30, FitWidth = true, FitHeight = true,
                        Children =
                        {
                            new IconView("Trophy", Trophy, 230, Color.White),
                            (place = new("Place") { FontSize = 84, Color = Style.Gold, FitWidth = true, FitHeight = true, Wraps = false }),
                        },
                    },
                    (caption = new("Reward") { Anchor = Anchor.Top, Y = -250, Size = new(900, 50), Align = Align.Middle }),
                    row,
                    (take = new("Take", Style.Main) { Anchor = Anchor.Bottom, Size = new(520, 96), FontSize = 38 }),
                },
            },
        };
        take.Add(new KeyClick(GameAction.Confirm));
        // Without the close button, the way on is the take button, whose click runs Collect. That
        // closes the popup after a failure and opens the menu after a success.
        popup.CloseButton.Active = false;
        return menu.AddScreen(popup, new OlympiadFinishLayout
        {
            Parent = menu.Navigation, IsPopup = true, HideBackButton = true,
            TitleText = popup.Title, PlaceText = place, RewardTitleTest = caption, GetButton = take, RewardLayouts = prizes,
        });
    }

    /// <summary>
    /// The message stays empty here, because OlympiadFinishLayout.Initialize writes it and switches
    /// the plate on when a prize of this type is present.
    /// </summary>
    static OlympiadRewardLayout Prize(RewardType type, Sprite picture)
    {
        var message = new Heading("Message")
        {
            Anchor = Anchor.Bottom, Y = 14, Size = new(296, 110), Align = Align.Middle, FontSize = 32, MinFontSize = Style.SmallSize,
        };
        var plate = new Plate($"{type}Prize")
        {
            Look = Style.Inset, Size = new(320, 310),
            Children = { new IconView("Picture", picture, 170, Color.White) { Anchor = Anchor.Top, Y = -16 }, message },
        };
        // The type is kept beside the plate and the label, as Initialize matches prizes against
        // it.
        return new(plate, message, type);
    }
}
