/*
 * Builds the drop-zone screen as plain elements and hands back a MatchOnboardingLayout whose
 * properties point into that tree. Build makes the parts, places them on a fixed-size stage, and
 * attaches the layout last, since it needs references to the finished parts. Each helper follows
 * the same pattern: create the labels, put them in a view, then attach the behaviour that will
 * update them. The player lists also receive row templates, so their rows are made only when
 * PlayersListLayout renders a player. The tree holds no match data; names, counts and times come
 * later through the layouts.
 */
using Game.Content;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element tree of the drop-zone screen: title and players, the map, and the time with the legend.</summary>
public static class MatchOnboardingView
{
    /// <summary>
    /// ListHeight is 1016 - 170 - 28 = 818, so a list under a header or timer leaves a gap of 28
    /// between them. Changing HeadHeight resizes both rows together.
    /// </summary>
    const float StageWidth = 1860, StageHeight = 1016, SideWidth = 396, HeadHeight = 170, ListHeight = StageHeight - HeadHeight - 28;

    public static MatchOnboardingLayout Build()
    {
        var header = new Heading("Header")
        {
            Anchor = Anchor.TopLeft, Size = new(SideWidth, HeadHeight), Align = Align.Middle, FontSize = 58, MinFontSize = 28,
            LineSpacing = 0.92f, Color = Style.Gold,
        };
        var map = MapView.Build();
        // The right list and the legend below get the same corner and size, so they cover the same
        // rectangle. This method does not choose between them.
        PlayersListLayout left = PlayersList("Left list", Anchor.BottomLeft), right = PlayersList("Right list", Anchor.BottomRight);
        var legend = new DropLegend { Anchor = Anchor.BottomRight, Size = new(SideWidth, ListHeight) };
        var selectTimer = SelectTimer();
        var startTimer = StartTimer();
        // Across the stage, two sides of 396 and a middle of 1016 - 28 = 988 take 1780 of 1860,
        // which leaves 80 for the gaps. Widening the sides eats into that.
        var stage = new Element("Stage")
        {
            Size = new(StageWidth, StageHeight),
            Children =
            {
                header,
                left.View,
                new Element("Middle") { Size = new(StageHeight - 28), Children = { map.View } },
                selectTimer.View,
                startTimer.View,
                right.View,
                legend,
            },
        };
        // The screen starts inactive, so nothing shows until its view is activated.
        var view = new Element("Drop zone") { Anchor = Anchor.Fill, Active = false, Children = { new Backdrop(), stage } };
        return view.Add(new MatchOnboardingLayout
        {
            HeaderText = header, MapLayout = map, LeftPlayerListLayout = left, RightPlayerListLayout = right, Legend = legend,
            PositionSelectTimerLayout = selectTimer, GameStartTimerLayout = startTimer, SelfColor = HudStyle.Self,
            AllyColor = HudStyle.Ally, EnemyColor = Style.Icon,
        });
    }

    static PositionSelectTimerLayout SelectTimer()
    {
        var time = HudStyle.Line("Time to choose", Anchor.Center, -24, new(300, 110), 100);
        var view = new Panel("Selection timer")
        {
            Anchor = Anchor.TopRight, Size = new(SideWidth, HeadHeight),
            Children = { HudStyle.Line("Title", Anchor.Top, -14, new(SideWidth - 40, 44), 30, GetString("LANDING IN")), time },
        };
        // This is only the starting colour. PositionSelectTimerLayout.UpdateTime turns the number
        // red from 3 seconds down and does not set it back to gold.
        time.Color = Style.Gold;
        return view.Add(new PositionSelectTimerLayout { TimerText = time });
    }

    /// <summary>
    /// Takes the same corner and size as the selection timer, which is why it starts inactive: the
    /// two would otherwise cover each other.
    /// </summary>
    static GameStartTimerLayout StartTimer()
    {
        var time = new SimpleText("Time to land") { X = 70, Size = new(170, 150), Align = Align.Middle, FontSize = 130 };
        var view = new Plate("Landing timer")
        {
            Anchor = Anchor.TopRight, Size = new(SideWidth, HeadHeight), Look = Style.Advised with { Radius = 32, Lip = 8 }, Active = false,
            Children = { new IconView("Icon", Pictures.Sign("parachute", Style.Text), 124, Color.White) { X = -76 }, time },
        };
        return view.Add(new GameStartTimerLayout { TimerText = time });
    }

    static PlayersListLayout PlayersList(string name, Anchor anchor)
    {
        // The title and the count end 10 + 58 = 68 below the top edge, and the well starts at 72,
        // so a taller title needs a larger top offset there.
        var header = new Heading("Title")
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(22, -10), Size = new(266, 58), FontSize = 28, MinFontSize = Style.SmallSize,
        };
        var count = new Heading("Count")
        {
            Anchor = Anchor.TopRight, AnchoredPosition = new(-22, -10), Size = new(90, 58), Align = Align.End, FontSize = 26,
            Color = Style.Gold,
        };
        var rows = new Column("Rows") { FitHeight = true, StretchAcross = true };
        // Shares the well with the scroll view and shows until RenderNewPlayer turns it off for
        // the first player.
        var waiting = new BodyText("Waiting")
        {
            Anchor = Anchor.Fill, Margin = 24, Align = Align.Middle, Color = Style.Dim, Text = GetString("Waiting for players") + "...",
        };
        var view = new Panel(name)
        {
            Anchor = anchor, Size = new(SideWidth, ListHeight),
            Children =
            {
                header,
                count,
                new Plate("Well")
                {
                    Anchor = Anchor.Fill, OffsetMin = new(14, 14), OffsetMax = new(-14, -72), Look = Style.Inset with { Lip = 0 },
                    Children = { new ScrollView("List") { Anchor = Anchor.Fill, Margin = 6, Content = rows }, waiting },
                },
            },
        };
        // Both templates build the same row in different sizes. PlayersListLayout picks one by the
        // total number of players, so both must carry a PlayerListItem.
        return view.Add(new PlayersListLayout
        {
            PlayerListItemTemplate = new(() => PlayerItem(height: 30, flagSide: 27, Style.SmallSize)),
            LargeItemTemplate = new(() => PlayerItem(height: 72, flagSide: 50, fontSize: 30)),
            HeaderText = header, PlayersCountText = count, Container = rows, EmptyText = waiting,
        });
    }

    static Element PlayerItem(float height, float flagSide, float fontSize)
    {
        var flag = new Image("Flag") { Anchor = Anchor.Left, X = 10, Size = new(flagSide) };
        // The flag's side is added to X and taken from the width, so a full-width name ends at 344
        // in either size: 27 gives 49 + 295, and 50 gives 72 + 272.
        var name = new PlayerNameText("Name", widest: 322 - flagSide) { Anchor = Anchor.Left, X = flagSide + 22, FontSize = fontSize };
        var row = new Element("Player") { Height = height, Children = { flag, name } };
        // Add returns the behaviour, and its View is the row again, which is what the template
        // must produce.
        return row.Add(new PlayerListItem { TitleText = name, FlagImage = flag }).View;
    }
}
