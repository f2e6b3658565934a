/*
 * Builds the pass widget and the tasks widget of the home view and connects them to a
 * BattlePassPreviewBehaviour. AddTo puts the parts under menu.Home.Pass and sets no click
 * handlers, but lists the buttons with the menu's navigation. Tasks builds the button on the
 * right, and passes Marker on as the template for the day's task markers. Until the behaviour is
 * initialized, the soon text shows and the progress part is off.
 */
using Game.Content;
using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>The pass on the first view: a button with the season's level and points, and one with the day's tasks.</summary>
public static class BattlePassPreviewView
{
    const float TasksWidth = 156, Gap = 14;

    public static BattlePassPreviewBehaviour AddTo(MenuFrame menu)
    {
        var icon = new IconView("Icon", Pictures.BasePasses[0], 96, Color.White) { Anchor = Anchor.Left, X = 6 };
        var title = new Heading("Title")
        {
            Anchor = Anchor.TopEdge, OffsetMin = new(104, -46), OffsetMax = new(-12, -8), FontSize = 26, MinFontSize = Style.SmallSize,
            Wraps = false, Text = GetString("Battle pass").ToUpper(),
        };
        // The bar starts at 40 and the disc, painted after it, is 50 wide, so the disc overlaps
        // the bar's end by 10 and leaves no gap.
        var bar = new Bar("Points") { Anchor = Anchor.Fill, OffsetMin = new(40, 8), OffsetMax = new(0, -8) };
        var level = new Heading("Level") { Anchor = Anchor.Fill, Align = Align.Middle, FontSize = 26 };
        var disc = new Plate("Disc")
        {
            Anchor = Anchor.Left, Size = new(50, 46), Look = Style.Advised with { Radius = 23, Lip = 0 }, Children = { level },
        };
        var progress = new Element("Progress") { Anchor = Anchor.Fill, Active = false, Children = { bar, disc } };
        var soon = new Heading("Soon") { Anchor = Anchor.Fill, FontSize = 26, Color = Style.Dim, Text = GetString("Soon").ToUpper() + "!" };
        var status = new Element("Status")
        {
            Anchor = Anchor.BottomEdge, OffsetMin = new(104, 10), OffsetMax = new(-18, 56), Children = { progress, soon },
        };
        var ready = new NewsMark("Ready");
        // Leaves 156 + 14 = 170 free on the right for the tasks button and the gap.
        var pass = new PlateButton("PassWidget", Style.Quiet)
        {
            Anchor = Anchor.Fill, OffsetMin = default, OffsetMax = new(-TasksWidth - Gap, 0),
            Face = { Children = { icon, title, status } }, Children = { ready },
        };
        // It covers the title: the bar must show its count, and below the widget are the town's bubbles.
        var hint = new PlateButton("PassHint", Style.Advised with { Radius = 22, Lip = 4 })
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(102, -5), Size = new(266, 38),
            FontSize = 26, Text = GetString("Get").ToUpper() + "!", Active = false,
        };
        var tasks = Tasks();

        var place = menu.Home.Pass;
        // The hint goes in last, so that it is painted over the title inside pass.
        foreach (var part in (Element[])[pass, tasks.View, hint]) place.Children.Add(part);
        // The hint is a button of its own that lies over the widget, so it is listed beside pass
        // to have a tap on either lead to the same place.
        menu.Navigation.BattlePassButton.AddRange([pass, hint]);
        // The cast holds because Tasks adds its behaviour to a PlateButton, and would throw if
        // that root became a plain element.
        menu.Navigation.QuestsButton.Add((Button)tasks.View);
        return place.Add(new BattlePassPreviewBehaviour
        {
            PassIcon = icon, LevelText = level, ProgressLayout = progress, Progress = bar, Soon = soon, ReadyMarker = ready,
            HintLayout = hint, HintAnimation = BounceWithBlinkAnimation.Build(hint), TasksPreview = tasks,
        });
    }

    static TasksPreviewBehaviour Tasks()
    {
        static IconView Sign(string name, Sprite picture) => new(name, picture, 56, Color.White) { Anchor = Anchor.Top, Y = -6 };

        IconView baseIcon = Sign("Base", Pictures.Tasks), eliteIcon = Sign("Elite", Pictures.EliteTasks);
        var markers = new Row("Markers") { Anchor = Anchor.BottomEdge, Y = 12, Height = 28, Gap = 6, Align = Align.Middle };
        var button = new PlateButton("TasksWidget", Style.Quiet)
        {
            Anchor = Anchor.RightEdge, Width = TasksWidth, Face = { Children = { baseIcon, eliteIcon, markers } },
        };
        // Both icons sit in the same place, so one starts off. The marker row does not block
        // touches, so a tap on it can reach the button.
        eliteIcon.Active = markers.BlocksTouches = false;
        return button.Add(new TasksPreviewBehaviour
        {
            BaseIcon = baseIcon, EliteIcon = eliteIcon, MarkerContainer = markers, MarkerTemplate = Marker,
        });
    }

    static Toggle Marker()
    {
        // The mark is needed twice below: as a child it has its place in the tree, and as Mark it
        // is the part that the toggle controls.
        var mark = new CheckMark("Mark", 28) { Anchor = Anchor.Center, AnchoredPosition = default };
        return new("Marker")
        {
            Size = new(28, 28), HasOwnLayer = false, Mark = mark,
            Children =
            {
                new Plate { Anchor = Anchor.Fill, Look = Style.Track with { OutlineWidth = 2, Edge = Style.Dim } },
                mark,
                new IconView("padlock", 20, Style.Gold) { Name = "LockIcon", Active = false },
            },
        };
    }
}
