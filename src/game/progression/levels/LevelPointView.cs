using Game.Ui;

namespace Game.Progression;

/// <summary>The look of a <see cref="LevelPointBehaviour"/>: a disc with the level, its points below, and a bar to the right.</summary>
public static class LevelPointView
{
    public const float Height = 128;

    const float Disc = 80;

    /// <summary>Builds a marker that is one step wide, with its disc in the middle. Its bar ends at the next marker's disc.</summary>
    /// <param name="step">The distance between two markers.</param>
    /// <param name="pointsIcon">The picture of what the track counts.</param>
    public static LevelPointBehaviour Build(float step, Sprite pointsIcon)
    {
        static Plate Round(string name, PlateLook look) => new(name) { Anchor = Anchor.Fill, Look = look with { Radius = Disc / 2 } };

        Plate complete = Round("Complete", Style.Advised), notComplete = Round("NotComplete", Style.Quiet);
        var level = new Heading("Level") { Anchor = Anchor.Fill, Align = Align.Middle, FontSize = 38 };
        var required = new AmountView("Required", pointsIcon, Style.SmallSize) { Anchor = Anchor.Bottom };
        var points = new Heading("Points") { Anchor = Anchor.Fill, Align = Align.Middle, FontSize = Style.TextSize, Color = Style.Gold };
        var pointsPanel = new Plate("Progress")
        {
            Anchor = Anchor.Top with { Pivot = new(0.5f, 0) }, Y = 8, Size = new(104, 38), Look = Style.Track, Children = { points },
        };
        var line = new Bar("Line")
        {
            Anchor = Anchor.Top, AnchoredPosition = new(step / 2, -Disc / 2 + 12), Size = new(step - Disc - 16, 24), Color = Style.Gold,
            Children = { pointsPanel },
        };
        var marker = new Element("LevelPoint")
        {
            Size = new(step, Height), BlocksTouches = false,
            Children =
            {
                line,
                new Element("Disc") { Anchor = Anchor.Top, Size = new(Disc, Disc), Children = { complete, notComplete, level } },
                required,
            },
        };
        return marker.Add(new LevelPointBehaviour
        {
            CompletePanel = complete, NotCompletePanel = notComplete, LevelText = level, RequiredPointsText = required.Number,
            ProgressLine = line, ProgressSlider = line, ProgressTextPanel = pointsPanel, ProgressText = points,
        });
    }
}
