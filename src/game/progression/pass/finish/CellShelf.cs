namespace Game.Progression;

/// <summary>A grid of reward cells that is as large as they need, up to a size from which it scrolls.</summary>
public sealed class CellShelf : ScrollView
{
    const int MaxColumns = 7;
    const float Gap = 22, Padding = 12, MaxHeight = 590;

    /// <summary>So far below their place the cells begin, and spring back from there.</summary>
    const float SlideDistance = 2000;

    readonly Grid grid = new("Cells")
    {
        Anchor = Anchor.Top, Y = -Padding, FitWidth = true, FitHeight = true, Cell = LevelCellView.Size, Gap = new(Gap),
    };

    public CellShelf() : base("Shelf") => Content.Children.Add(grid);

    public void Fill(IReadOnlyList<Element> cells)
    {
        grid.Clear(immediately: true);
        foreach (var cell in cells) grid.Children.Add(cell);
        grid.Columns = Math.Clamp(cells.Count, 1, MaxColumns);
        Content.Height = (cells.Count + MaxColumns - 1) / MaxColumns * (grid.Cell.Y + Gap) - Gap + 2 * Padding;
        Size = new(MaxColumns * (grid.Cell.X + Gap), Math.Min(Content.Height, MaxHeight));
    }

    public void SlideIn() => Content.AnchoredPosition = new(0, -SlideDistance);
}
