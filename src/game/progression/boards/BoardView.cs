/*
 * Builds the parts that leaderboard screens share and keeps no state between calls. AddTabs puts a
 * row of toggles on a screen and returns them with their filters, in the order given. Table makes
 * the panel, and Row makes one line of it as a PlayerItemParts, which a PlayerItemBehaviour then
 * fills with a player's data.
 */
using Game.Social;
using Game.Ui;

namespace Game.Progression;

/// <summary>What the two leaderboards' screens have in common: the tabs, the table and its rows.</summary>
static class BoardView
{
    const float TabHeight = 84, TabGap = 18;

    /// <summary>
    /// Row places the flag at 156 to 220 and the own marker at 690 to 738, in the gaps between
    /// these columns, so a change here must move them too.
    /// </summary>
    public static readonly TableColumn Place = new(10, 130), Name = new(236, 450, Align.Start), Level = new(740, 170);

    public static TablePanel Table() => new(above: TabHeight + 30) { Children = { new LoadFailedNotice() } };

    /// <summary>Adds tabs that share the table's width. The first one is on.</summary>
    public static LeaderBoardToogleBehaviour<T>[] AddTabs<T>(MenuScreen screen, params (T Filter, Sprite Icon)[] filters) where T : Enum
    {
        var group = new ToggleGroup();
        var row = new Row("Tabs")
        {
            Anchor = Anchor.TopRight, Y = -8, Size = new(TablePanel.PanelWidth, TabHeight), Gap = TabGap, ShareLength = true,
        };
        var tabs = Array.ConvertAll(filters, entry =>
        {
            var pointer = new IconView("plain-arrow", 26, Style.Gold) { Anchor = Anchor.Bottom, Y = -22 };
            var tab = new TabButton($"{entry.Filter}", entry.Icon, "", group) { Height = TabHeight, Children = { pointer } };
            tab.Label!.FontSize = 30;
            row.Children.Add(tab);
            return new LeaderBoardToogleBehaviour<T>(entry.Filter, tab, pointer);
        });
        // Needs at least one filter, or this index throws. The tab is switched on before the
        // painter below listens, so opening the screen makes no click; the painter's Started then
        // paints this first state.
        tabs[0].FiterTogle.IsOn = true;
        row.Add(new FilterToggleDesignBehaviour<T>(tabs));
        screen.Body.Children.Add(row);
        return tabs;
    }

    public static PlayerItemParts Row(TableColumn points, Sprite pointsIcon)
    {
        var row = TablePanel.Row("Player");
        var place = new Heading("Place") { Anchor = Anchor.Fill, Align = Align.Middle, FontSize = 36, Wraps = false };
        return new(
            Background: row,
            PlaceBadge: TablePanel.AddCell(row, Place, new Plate("Badge") { Size = new(Place.Width, 68), Children = { place } }),
            PlaceText: place,
            Flag: TablePanel.AddCell(row, new(156, 64), new IconView("Flag", null, 56, Color.White)),
            NameText: PlayerCells.AddName(row, Name),
            OwnMarker: TablePanel.AddCell(row, new(690, 48), new IconView("person", 44) { Name = "Own" }),
            Level: PlayerCells.AddLevel(row, Level),
            StatisticText: PlayerCells.AddAmount(row, points, "Points", pointsIcon, usualWidth: 140).Number);
    }
}
