namespace Game.Util;

/// <summary>Makes the cells of its grid as large as lets a row of four fill the width.</summary>
public sealed class RichGridLayout : Component
{
    public const int HorizontalCount = 4;

    protected override void Started()
    {
        var grid = (Grid)Object;
        grid.Canvas?.LayOutNow(); // its width may come from a layout that has not run yet
        var width = (grid.Width - (HorizontalCount - 1) * grid.Gap.X) / HorizontalCount;
        grid.Cell = new(width, width * grid.Cell.Y / grid.Cell.X);
    }
}
