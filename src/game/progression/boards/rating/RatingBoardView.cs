/*
 * Builds the rating screen in two stages. AddTo registers the screen and asks for the rank
 * pictures; Fill creates the content when the screen is first shown. Fill joins a filter, a list
 * and the side panel's labels in a RatingBoardBehaviour, which keeps them up to date. Row makes
 * the ordinary rows as well as the two pins, so they share one layout.
 */
using Game.Content;
using Game.Menu;
using Game.Ui;
using static Game.Progression.RatingBoardFilterBehaviour;

namespace Game.Progression;

/// <summary>The rating screen: the player's rank on the left, and the board under its three tabs on the right.</summary>
public static class RatingBoardView
{
    static readonly TableColumn points = new(960, 280);

    public static void AddTo(MenuFrame menu)
    {
        var screen = new MenuScreen("RatingBoard");
        menu.Texts.LeaderboardTitleText = screen.Title;
        // Has to come before Fill, which passes this item to the filter as its Screen.
        menu.Navigation.LeaderboardItem = menu.AddScreen(screen);
        // The second argument of Range is a count, so ranks run from 1 up to and including
        // Ranks.Count; with 5 ranks that is 1 to 5.
        menu.PreparePictures(Enumerable.Range(1, Ranks.Count).Select(MenuItemStorageBehaviour.GetRankIcon));
        screen.WhenFirstShown(() => Fill(screen, menu));
    }

    static void Fill(MenuScreen screen, MenuFrame menu)
    {
        var name = new PlayerNameText("OwnName", SidePanel.ContentWidth) { FontSize = Style.TitleSize, Outline = Style.Ink };
        var rank = SidePanel.Line("Rank", Style.HeadingSize, 80);
        var rating = new AmountView("OwnRating", Pictures.Rating, Style.HugeSize);
        // No picture is given here, because RatingBoardBehaviour sets the sprite from the player's
        // level through RankImage.
        var showcase = new SidePanel(null, name, rank, rating);
        var (texts, table) = (menu.Texts, BoardView.Table());
        rank.Color = Style.Gold;
        texts.RatingText = table.AddTitle(BoardView.Place);
        texts.NameText = table.AddTitle(BoardView.Name);
        texts.LevelText = table.AddTitle(BoardView.Level);
        texts.StatisticText = table.AddTitle(points);
        screen.Body.Children.Add(showcase);
        screen.Body.Children.Add(table);

        // The texts below take the tabs by index, so a change of order here must be repeated
        // there.
        var tabs = BoardView.AddTabs(screen,
            (FilterType.World, Pictures.Sign("world", Style.Green)), (FilterType.Country, Pictures.Sign("flying-flag", Style.Red)),
            (FilterType.Weekly, Pictures.Sign("calendar", Style.Icon)));
        texts.WorldText = tabs[0].TitleText;
        texts.CountryText = tabs[1].TitleText;
        texts.WeeklyText = tabs[2].TitleText;
        screen.Add(new RatingBoardBehaviour
        {
            List = table.Add(new ScrollContentBehaviour
            {
                ScrollRect = table.Scroll, Spacing = TablePanel.RowGap, ItemTemplate = Row,
                TopPin = AddPin(table, Anchor.TopLeft), BottomPin = AddPin(table, Anchor.BottomLeft),
            }),
            Filter = screen.Add(new RatingBoardFilterBehaviour
            {
                Screen = menu.Navigation.LeaderboardItem!, Toggles = tabs, FailedNotice = table.First<LoadFailedNotice>()!,
            }),
            RankImage = showcase.Picture, RankText = rank, NameText = name, RatingText = rating.Number,
        });
    }

    static PlayerItemBehaviour Row()
    {
        var parts = BoardView.Row(points, Pictures.Rating);
        return parts.Background.Add(new RatingPlayerBehaviour(parts));
    }

    /// <summary>
    /// Makes a copy of the player's row for one edge of the list. Fill calls it twice, for the top
    /// and the bottom.
    /// </summary>
    static PlayerItemBehaviour AddPin(TablePanel table, Anchor edge)
    {
        var pin = Row();
        pin.ViewRect.Name = "Pin";
        pin.ViewRect.Anchor = edge;
        // A pin starts hidden, as there is no player's row to show before a board has loaded.
        pin.ViewRect.Active = false;
        // The parent is the scroll area itself, and the anchor set above refers to its edge.
        pin.ViewRect.SetParent(table.Scroll);
        return pin;
    }
}
