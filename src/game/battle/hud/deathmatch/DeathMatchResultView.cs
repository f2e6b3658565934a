/*
 * Builds the death screen in code and returns the component that drives it. Build makes the
 * killer's card, both team columns, the score and the timer first, because each of them goes into
 * the element tree and is also handed to the DeathMatchResultLayout, which later writes to those
 * same instances. TeamColumn makes a header above a scrolling list and gives its
 * DeathMatchResultColumn the recipe for a row, which is Item. Header and rows place their kills
 * and deaths cells through InCell with shared offsets, so the icons stand above the numbers.
 */
using Game.Content;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element tree of the death match's death screen: the killer's card on the left, the scoreboard beside it.</summary>
public static class DeathMatchResultView
{
    /// <summary>
    /// KillsX and DeathsX run from the right edge to a cell's centre, negative to the left. With
    /// cells 70 wide, kills cover -147 to -77 and deaths -71 to -1, so moving either by more than 6
    /// towards the other makes them overlap.
    /// </summary>
    const float ColumnWidth = 540, ColumnHeight = 560, Gap = 28, KillsX = -112, DeathsX = -36;

    public static DeathMatchResultLayout Build()
    {
        var card = PlayerInfoResultView.Build();
        var red = TeamColumn(GetString("TEAM RED"), AssetsStorage.RedTeamColor, Anchor.Left);
        var blue = TeamColumn(GetString("TEAM BLUE"), AssetsStorage.BlueTeamColor, Anchor.Right);
        var score = new TeamScore { Anchor = Anchor.Top, Y = -90 };
        var restoreTimer = new SimpleText("Restore timer")
        {
            Size = new(110, 130), Align = Align.Middle, FontSize = 110, Color = Style.Gold,
        };
        var board = new Element("Scoreboard")
        {
            Size = new(2 * ColumnWidth + Gap, PlayerInfoResultView.Height),
            Children =
            {
                HudStyle.Line("Count", Anchor.Top, 0, new(900, 76), Style.HugeSize, GetString("COUNT")),
                score,
                red.View,
                blue.View,
                new Row("Restore")
                {
                    Anchor = Anchor.Bottom, Y = 30, Gap = 20, FitWidth = true, FitHeight = true,
                    Children =
                    {
                        new Heading { FitWidth = true, FitHeight = true, FontSize = Style.TitleSize, Text = GetString("RESTORE IN:") },
                        restoreTimer,
                    },
                },
            },
        };
        // Inactive from the start, since the screen must stay hidden until the layout opens it on
        // the player's death.
        var view = new Element("Death screen")
        {
            Anchor = Anchor.Fill, Active = false,
            Children =
            {
                new Image("Shade") { Anchor = Anchor.Fill, Color = Style.Shade },
                new Row("Content") { Anchor = Anchor.Fill, Gap = 70, Align = Align.Middle, Children = { card.View, board } },
            },
        };
        return view.Add(new DeathMatchResultLayout
        {
            PlayerInfoResultLayout = card, Score = score, RestoreTimerText = restoreTimer, RedTeamColumn = red, BlueTeamColumn = blue,
        });
    }

    static DeathMatchResultColumn TeamColumn(string title, Color color, Anchor anchor)
    {
        var rows = new Column("Rows") { Gap = 16, Padding = 4, FitHeight = true, StretchAcross = true };
        var column = new Panel(title)
        {
            Anchor = anchor, Size = new(ColumnWidth, ColumnHeight),
            Children =
            {
                new Plate("Header")
                {
                    // The side inset of 20 equals the list's 16 plus the rows' padding of 4.
                    // Change them together, or the icons shift away from the numbers below.
                    Anchor = Anchor.TopEdge, OffsetMin = new(20, -88), OffsetMax = new(-20, -20), Look = Style.Of(color),
                    Children =
                    {
                        new Heading("Title")
                        {
                            Anchor = Anchor.Left, X = 20, Size = new(320, 60), MinFontSize = Style.SmallSize, Wraps = false, Text = title,
                        },
                        InCell(new IconView("crosshair", 46, Style.Text), KillsX),
                        InCell(new IconView("Deaths", Pictures.Kill, 44, Color.White), DeathsX),
                    },
                },
                new ScrollView("List") { Anchor = Anchor.Fill, OffsetMin = new(16, 16), OffsetMax = new(-16, -112), Content = rows },
            },
        };
        // Item is passed as a method, not called here, so no sample row appears in the list.
        return column.Add(new DeathMatchResultColumn { ItemTemplate = new(Item), Container = rows });
    }

    static Element Item()
    {
        // A row is 540 - 2 * 20 = 500 wide. The name ends at 20 + 320 = 340 at most, just short of
        // the kills cell, which starts at 500 - 147 = 353.
        var name = new PlayerNameText("Name", widest: 320) { Anchor = Anchor.Left, X = 20, FontSize = 30 };
        var kills = InCell(new SimpleText("Kills") { Size = new(70, 50), Align = Align.Middle }, KillsX);
        var deaths = InCell(new SimpleText("Deaths") { Size = new(70, 50), Align = Align.Middle, Color = Style.Dim }, DeathsX);
        var row = new Plate("Row") { Height = 70, Look = Style.Inset with { Lip = 0 }, Children = { name, kills, deaths } };
        return row.Add(new DeathMatchResultColumnItem
        {
            PlayerNameText = name, PlayerKillsCountText = kills, PlayerDeathsCountText = deaths,
        }).View;
    }

    /// <summary>Centres an element at a distance from its parent's right edge.</summary>
    static T InCell<T>(T element, float x) where T : Element
    {
        // The pivot in the middle lets icons and texts of different widths share one centre line.
        element.Anchor = Anchor.Right with { Pivot = new(0.5f) };
        element.X = x;
        return element;
    }
}
