/*
 * Builds the task panel: a toggle header above a list that starts closed. Build passes Task as the
 * template, and TasksLayoutBehaviour clones one row from it for each added task. The whole panel
 * starts inactive and is shown by the first AddTask.
 */
using Game.Content;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element tree of the battle tasks, below the minimap and the readout.</summary>
public static class TasksView
{
    /// <summary>
    /// The title's window runs from 14 to 460 - 160 = 300, so it is 286 wide. The value is 160 - 14
    /// = 146 wide and ends 14 before the right edge, so it begins at 300, where the window stops.
    /// </summary>
    const float RowWidth = 460, ValueWidth = 160, Padding = 14;

    public static TasksLayoutBehaviour Build()
    {
        var header = new PlateButton("Tasks header", Style.Quiet)
        {
            IconSide = 38, Picture = Pictures.Tasks, FontSize = Style.SmallSize, Size = new(280, 50), IsToggle = true,
            Text = GetString("Battle tasks").ToUpper(),
        };
        var list = new Column("Task list") { Gap = 6, FitWidth = true, FitHeight = true, BlocksTouches = false, Active = false };
        var view = new Column("Tasks")
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(HudStyle.EdgeMargin, -PlayerMapView.MiniMapBottom - 58), Gap = 16,
            Across = Align.Start, FitWidth = true, FitHeight = true, Active = false, Children = { header, list },
        };
        return view.Add(new TasksLayoutBehaviour { Header = header, ContentTransform = list, TaskTemplate = new(Task) });
    }

    static Element Task()
    {
        // Without wrapping, the label grows to the full width of its text. TaskLayoutBehaviour
        // compares that width with the parent's, so the mask must stay the direct parent for the
        // scrolling to work.
        var title = new BodyText("Task") { Anchor = Anchor.Left, FitWidth = true, FitHeight = true, Wraps = false, FontSize = 24 };
        var value = HudStyle.Line("Progress", Anchor.Right, 0, new(ValueWidth - Padding, 44), 24);
        value.X = -Padding;
        value.Color = Style.Gold;
        value.Align = Align.End;
        // Takes the same place as the value; Initialize keeps just one of the two active.
        var done = new IconView("Done", Pictures.Sign("check-mark", Style.Green), 36, Color.White) { Anchor = Anchor.Right, X = -Padding };
        var row = new Plate("Row")
        {
            Size = new(RowWidth, 44), Look = HudStyle.Glass,
            Children =
            {
                new Mask("Window")
                {
                    Anchor = Anchor.Fill, OffsetMin = new(Padding, 0), OffsetMax = new(-ValueWidth, 0), Children = { title },
                },
                value,
                done,
            },
        };
        return row.Add(new TaskLayoutBehaviour { TitleText = title, ValueText = value, CompleteObject = done }).View;
    }
}
