namespace Game.Ui;

/// <summary>The horizontal span of a table's column, from the left edge of a row.</summary>
public readonly record struct TableColumn(float X, float Width, Align Align = Align.Middle);

/// <summary>The frame of a screen's table: column titles above a scroll view. It stands right of a <see cref="SidePanel"/>.</summary>
public sealed class TablePanel : Panel
{
    public const float PanelWidth = 1338, RowWidth = PanelWidth - 2 * Padding, RowHeight = 88, RowGap = 10;

    const float Padding = 24, HeaderHeight = 68;

    /// <param name="above">The room to leave above it, for tabs.</param>
    public TablePanel(float above = 0) : base("Table")
    {
        Anchor = Anchor.RightEdge;
        OffsetMin = new(-PanelWidth, 0);
        OffsetMax = new(0, -above);
        Children.Add(Scroll = new("Rows")
        {
            Anchor = Anchor.Fill, OffsetMin = new(Padding, Padding), OffsetMax = new(-Padding, -HeaderHeight),
        });
    }

    public ScrollView Scroll { get; }

    public static PlateLook RowLook(Color color) =>
        new() { Top = color, Bottom = color.Shade(0.86f), Edge = Color.Lerp(color, Color.White, 0.3f).Fade(0.6f), Radius = 18 };

    /// <summary>An empty row. It has a layer of its own, so that scrolling only moves it.</summary>
    public static Plate Row(string name) => new(name)
    {
        Anchor = Anchor.TopLeft, Size = new(RowWidth, RowHeight), Look = RowLook(Style.Quiet.Top), HasOwnLayer = true,
    };

    /// <summary>Adds an element to a row, aligned within a column.</summary>
    public static T AddCell<T>(Element row, TableColumn column, T cell) where T : Element
    {
        var share = column.Align switch { Align.Start => 0, Align.Middle => 0.5f, _ => 1 };
        cell.Anchor = Anchor.Left with { Pivot = new(share, 0.5f) };
        cell.X = column.X + column.Width * share;
        row.Children.Add(cell);
        return cell;
    }

    /// <summary>Adds a column's title and returns its label.</summary>
    public Label AddTitle(TableColumn column)
    {
        var title = new BodyText("Column")
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(Padding + column.X, -16), Size = new(column.Width, 40), Align = column.Align,
            Color = Style.Dim, FontSize = 24, MinFontSize = Style.SmallSize, Wraps = false,
        };
        Children.Add(title);
        return title;
    }
}
