/*
 * Lays out the season tab and wires its parts into a SeasonBehaviour. Build adds the season's name
 * and time to the given heading, and puts a fixed column with the two pass cells beside a
 * horizontal scroll view. LevelColumn and ComingSeason are handed over as templates, which the
 * behaviour calls when it needs another cell. Rows gives the pass cells and the levels the same
 * split, so that rewards line up with the pass they belong to.
 */
using Game.Content;
using Game.Menu;
using Game.Shop;
using Game.Ui;

namespace Game.Progression;

/// <summary>The season's track: the two passes on the left, and a column for each level that scrolls past them.</summary>
public static class SeasonView
{
    /// <summary>From one level's column to the next.</summary>
    public const float Step = 236;

    /// <summary>
    /// The cells' area begins where the marker ends: the marker hangs 26 below the top, and
    /// CellsTop is 20 + its height + 6.
    /// </summary>
    const float Gap = 18, Padding = 22, PassWidth = 230, MarkerTop = 20, CellsTop = MarkerTop + LevelPointView.Height + 6;

    /// <param name="heading">Gets the season's name and time, which both tabs show.</param>
    public static SeasonBehaviour Build(Element heading, UiTextBehaviour texts)
    {
        static Heading Words(string name, float fontSize, Color color) =>
            new(name) { FontSize = fontSize, Color = color, FitWidth = true, FitHeight = true, Wraps = false };

        var icon = new IconView("Icon", null, 88, Color.White);
        Heading title = Words("Season", Style.TitleSize, Style.Gold), timeTitle = Words("TimeTitle", Style.TextSize, Style.Dim);
        var level = Words("SeasonLevel", Style.HeadingSize, Style.Text);
        var timer = TimerBehaviour.Build(Style.HeadingSize);
        var info = new IconButton("info", 72) { Name = "PassInfo" };
        // This row and the next fill the same heading, and Align.End keeps the time at the far
        // side from the name.
        heading.Children.Add(new Row("Name") { Anchor = Anchor.Fill, Gap = 26, Children = { icon, title, level } });
        heading.Children.Add(new Row("Time")
        {
            Anchor = Anchor.Fill, Gap = 20, Align = Align.End, Children = { timeTitle, timer.View, info },
        });
        texts.PassTimeText = timeTitle;
        // The root is looked up at the click, so it need not exist while the view is built.
        info.OnClick = () => BattlePassRootBehaviour.Instance?.OpenTutorial();

        var (free, elite) = (PassCell(), PassCell());
        var points = new AmountView("Points", Pictures.Currencies[Currency.Pass], 40) { Anchor = Anchor.Top, Y = -MarkerTop - 16 };
        var passes = Rows("Passes", points, free.View, elite.View);
        passes.Anchor = Anchor.LeftEdge;
        // Rows gives each cell a margin of 9. A start at 13 and a width of 248 therefore leave a
        // pass cell that starts at 22 and is 230 wide, as Padding and PassWidth ask. The width
        // must be set after Rows, which sets it to Step.
        passes.X = Padding - Gap / 2;
        passes.Width = PassWidth + Gap;
        // The track begins at 22 + 230 + 18 = 270, to the right of the pass cells, which end at
        // 252.
        var track = new ScrollView("Track")
        {
            Content = new Row("Levels") { FitWidth = true, StretchAcross = true }, IsVertical = false, IsHorizontal = true,
            Anchor = Anchor.Fill, OffsetMin = new(Padding + PassWidth + Gap, 0), OffsetMax = new(-6, 0),
        };
        return new Panel("SeasonPage") { Anchor = Anchor.Fill, Active = false, Children = { passes, track } }.Add(new SeasonBehaviour
        {
            SeasonIcon = icon, TitleText = title, LevelText = level, PointsText = points.Number, Timer = timer,
            FreePassCell = free, ElitePassCell = elite, Track = track, LevelTemplate = LevelColumn, SeasonTemplate = ComingSeason,
        });
    }

    /// <summary>A level's parts share a column, so that the track paints only the columns in sight.</summary>
    static SeasonBehaviour.LevelColumn LevelColumn()
    {
        var marker = LevelPointView.Build(Step, Pictures.Currencies[Currency.Pass]);
        marker.View.Anchor = Anchor.Top;
        marker.View.Y = -MarkerTop - 6;
        var (free, elite) = (LevelCellView.Build(isElite: false), LevelCellView.Build(isElite: true));
        return new(Rows("Level", marker.View, free.View, elite.View), marker, free, elite);
    }

    static Element Rows(string name, Element head, Element upper, Element lower)
    {
        // The upper cell takes the half from 0.5 to 1 and the lower one the half below. The margin
        // of 9 on each side leaves 236 - 18 = 218, the width in LevelCellView.Size, so a change to
        // Step or Gap has to keep that sum.
        upper.Anchor = Anchor.Fill with { Min = new(0, 0.5f) };
        lower.Anchor = Anchor.Fill with { Max = new(1, 0.5f) };
        upper.Margin = lower.Margin = Gap / 2;
        var cells = new Element("Cells")
        {
            Anchor = Anchor.Fill, OffsetMin = new(0, Padding - 4), OffsetMax = new(0, -CellsTop), Children = { upper, lower },
        };
        return new(name) { Width = Step, Children = { head, cells } };
    }

    static BattlePassSeasonCellBehaviour PassCell()
    {
        // Both plates fill the same place, and the cell's Initialize leaves one of them on.
        Plate free = new("Free") { Anchor = Anchor.Fill, Look = Style.Inset };
        Plate elite = new("Elite") { Anchor = Anchor.Fill, Look = Style.Inset with { Edge = Style.Gold } };
        var icon = new IconView("Icon", null, 170, Color.White) { Y = 28 };
        var padlock = new IconView("padlock", 48) { Anchor = Anchor.TopRight, AnchoredPosition = new(-10, -12) };
        var title = new Heading("Title")
        {
            Anchor = Anchor.BottomEdge, OffsetMin = new(8, 6), OffsetMax = new(-8, 72), Align = Align.Middle,
            FontSize = 28, MinFontSize = Style.SmallSize,
        };
        return new Element("PassCell") { Children = { free, elite, icon, title, padlock } }.Add(new BattlePassSeasonCellBehaviour
        {
            PassIcon = icon, TitleText = title, FreeLayout = free, EliteLayout = elite, LockLayout = padlock,
        });
    }

    static BattlePassSeasonElementBehaviour ComingSeason()
    {
        var title = new Heading("Title") { Y = 200, Size = new(330, 60), Align = Align.Middle, FontSize = 42, MinFontSize = 30 };
        var icon = new IconView("Icon", null, 230, Color.White) { Y = 40 };
        var padlock = new IconView("padlock", 56) { Y = -120 };
        var lockText = new BodyText("LockText")
        {
            Y = -210, Size = new(330, 110), Align = Align.Middle, Color = Style.Dim, MinFontSize = Style.SmallSize,
        };
        var complete = new CheckMark();
        // The bottom offset of 27 lines the plate up with the lower level cells, which have 18
        // from Rows and a margin of 9. The width is 390 - 9 - 18 = 363, enough for texts of 330.
        var plate = new Plate("Plate")
        {
            Anchor = Anchor.Fill, OffsetMin = new(Gap / 2, Padding + 5), OffsetMax = new(-Gap, -Padding), Look = Style.Inset,
            Children = { title, icon, padlock, lockText, complete },
        };
        return new Element("ComingSeason") { Width = 390, Children = { plate } }.Add(new BattlePassSeasonElementBehaviour
        {
            SeasonIcon = icon, TitleText = title, LockText = lockText, CompleteMark = complete, LockMark = padlock,
        });
    }
}
