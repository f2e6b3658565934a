/*
 * PreferredSize measures and Arrange places, both using ColumnsNow and the same filter on
 * children, so change them together or the measured size no longer matches the cells.
 */
using System.Numerics;

namespace GameEngine;

/// <summary>Lays out its active children in equal cells, row by row from the upper left.</summary>
public class Grid(string name = "") : Element(name)
{
    public Vector2 Cell { get; set { field = value; LayOutLater(); } } = new(100);
    public Vector2 Gap { get; set { field = value; LayOutLater(); } }
    public float Padding { get; set { field = value; LayOutLater(); } }

    /// <summary>The number of cells in a row, or 0 for as many as fit.</summary>
    public int Columns { get; set { field = value; LayOutLater(); } }

    protected override bool ArrangesChildren => true;

    /// <summary>
    /// A row of n cells has n - 1 gaps, so one gap is added before dividing: width 320, no padding,
    /// cell 100 and gap 10 give 330 / 110 = 3. The 0.01 absorbs rounding.
    /// </summary>
    int ColumnsNow => Columns > 0 ? Columns : Math.Max(1, (int)((Width - 2 * Padding + Gap.X + 0.01f) / (Cell.X + Gap.X)));

    public override Vector2 PreferredSize
    {
        get
        {
            var count = 0;
            foreach (var child in Children)
                if (child.Active && child is Element { IgnoresLayout: false }) count++;
            var columns = ColumnsNow;
            // Rounds up: 7 children in 3 columns take 3 rows.
            var rows = (count + columns - 1) / columns;
            var cells = new Vector2(Columns > 0 ? columns : Math.Min(count, columns), rows);
            return cells * (Cell + Gap) - (count > 0 ? Gap : default) + new Vector2(2 * Padding);
        }
    }

    protected override void Arrange()
    {
        var (columns, index) = (ColumnsNow, 0);
        foreach (var child in Children)
        {
            if (!child.Active || child is not Element { IgnoresLayout: false } element) continue;
            var corner = new Vector2(Padding) + new Vector2(index % columns, index / columns) * (Cell + Gap);
            element.Anchor = Anchor.TopLeft with { Pivot = element.Pivot };
            element.Size = Cell;
            // As y points up, lower rows are more negative. The last term leads from the cell's
            // upper left corner to the pivot: (50, -50) for a centred pivot and a cell of 100.
            element.AnchoredPosition = new Vector2(corner.X, -corner.Y) + new Vector2(element.Pivot.X, element.Pivot.Y - 1) * Cell;
            index++;
        }
    }
}
