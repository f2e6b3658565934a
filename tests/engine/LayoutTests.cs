/*
 * Checks the places and sizes that anchors, margins, rows, columns, grids and scroll views give to
 * elements. Each test hangs its elements on one canvas, which is 1920 x 1080 units at the starting
 * size of the screen. Some results are there as soon as a property is set; containers are laid out
 * by GameLoop.Step, or earlier by LayOutNow. Positions count upwards in y, so distances down from
 * a top anchor are negative.
 */
using System.Numerics;
using GameEngine;

namespace Tests.Engine;

public class LayoutTests : EngineTest
{
    readonly Canvas canvas;

    public LayoutTests() => canvas = Scene.Add(new Canvas());

    static Vector2 MiddleOf(Element e) => e.ToScreen(e.Center);

    [Fact]
    public void An_element_stands_where_its_anchor_says_in_windows_of_any_shape()
    {
        Element corner = new() { Anchor = Anchor.TopRight, AnchoredPosition = new(-10, -20), Size = new(100, 50) };
        Element edge = new() { Anchor = Anchor.BottomEdge, Height = 80 };
        canvas.Children.Add(corner);
        canvas.Children.Add(edge);

        // The anchored point is the element's own top right corner: 1920 - 10 - 50 = 1860 and 1080
        // - 20 - 25 = 1035.
        Assert.Equal(new Vector2(1860, 1035), MiddleOf(corner));
        Assert.Equal(new Vector2(1920, 80), edge.Size);

        Screen.Resize(3440, 1440); // wider: the canvas stays 1080 high
        GameLoop.Step();
        Assert.Equal(1080, canvas.Height, 0.01f);
        Assert.Equal(canvas.Width, edge.Width);
        // 1440 / 1080 gives 4/3 pixels a unit and a canvas 2580 wide, so the middle is at 2520
        // units or pixel 3360.
        Assert.Equal((canvas.Width - 60) * Interface.PixelsPerUnit, MiddleOf(corner).X, 0.01f);

        Screen.Resize(1024, 768); // narrower: it stays 1920 wide
        GameLoop.Step();
        Assert.True(Vector2.Distance(new(1920, 1440), canvas.Size) < 0.01f);
        // 1024 / 1920 makes the canvas 1440 high, and the corner's top is 20 below that.
        Assert.Equal(1420 - 25, MiddleOf(corner).Y / Interface.PixelsPerUnit, 0.01f);
    }

    [Fact]
    public void Margins_and_size_are_two_ways_to_say_the_same()
    {
        Element inner = new() { Anchor = Anchor.Fill, Margin = 30 };
        Element outer = new() { Size = new(400, 300), Children = { inner } };
        canvas.Children.Add(outer);

        Assert.Equal(new Vector2(340, 240), inner.Size);
        outer.Width = 500;
        Assert.Equal(new Vector2(440, 240), inner.Size);
        // Setting the width rewrites the margins at the sides and leaves the height and the
        // centred position alone.
        inner.Width = 100;
        Assert.Equal(new Vector2(100, 240), inner.Size);
        Assert.Equal(Vector2.Zero, inner.AnchoredPosition);
    }

    [Fact]
    public void A_new_parent_can_keep_the_place_on_the_screen()
    {
        Element moved = new() { Size = new(20, 20), Anchor = Anchor.TopLeft, AnchoredPosition = new(300, -200) };
        // Another anchor, size and scale make sure that the old anchored position would be wrong
        // under this parent.
        Element other = new() { Size = new(500, 500), Anchor = Anchor.BottomRight, Scale = 0.5f };
        canvas.Children.Add(moved);
        canvas.Children.Add(other);
        var before = moved.Position;

        moved.SetParent(other, keepWorldPose: true);

        Assert.True(Vector3.Distance(before, moved.Position) < 0.01f);
    }

    [Fact]
    public void Rows_columns_and_grids_pass_over_what_is_hidden()
    {
        Element[] cells = [new() { Size = new(50, 20) }, new() { Size = new(70, 40) }, new() { Size = new(30, 30) }];
        Row row = new() { Gap = 10, Padding = 5, FitWidth = true, FitHeight = true, Children = { cells[0], cells[1], cells[2] } };
        canvas.Children.Add(row);
        GameLoop.Step();
        Assert.Equal(new Vector2(50 + 70 + 30 + 20 + 10, 50), row.Size);
        // The cell's position is that of its middle, (100, -25) from the row's top left corner.
        // Taking off half its size leaves its own corner, after the padding, the first cell and a
        // gap.
        Assert.Equal(new Vector2(5 + 50 + 10, -5), cells[1].AnchoredPosition - new Vector2(35, -20));

        cells[1].Active = false;
        // The hidden cell gives up its width and also its gap: two cells, one gap and the padding
        // make 100.
        GameLoop.Step();
        Assert.Equal(50 + 30 + 10 + 10, row.Width);
        Assert.Equal(5 + 50 + 10 + 15, cells[2].X);

        Grid grid = new() { Cell = new(40, 40), Gap = new(10, 10), Width = 95, FitHeight = true };
        for (var i = 0; i < 5; i++) grid.Children.Add(new Element { Anchor = Anchor.TopLeft });
        canvas.Children.Add(grid);
        grid.LayOutNow();
        // Two cells and a gap need 90 of the 95, three would need 140, so there are two columns.
        // Five cells fill three rows: 3 * 40 + 2 * 10 = 140. The fourth child is the second in the
        // second row.
        Assert.Equal(140, grid.Height);
        Assert.Equal(new Vector2(50, -50), ((Element)grid.Children[3]).AnchoredPosition);
    }

    [Fact]
    public void A_list_that_was_just_filled_can_be_scrolled_at_once()
    {
        Column rows = new() { FitHeight = true };
        ScrollView view = new() { Size = new(100, 100), Content = rows };
        canvas.Children.Add(view);
        for (var i = 0; i < 10; i++) rows.Children.Add(new Element { Size = new(100, 50) });

        // No frame has run since the rows were added. The view must measure them now, 500 high
        // against 100, or it would hold the position to the bounds of an empty list.
        view.ContentPosition = new(0, 250);

        Assert.Equal(250, view.ContentPosition.Y);
        GameLoop.Run(1);
        Assert.Equal(250, view.ContentPosition.Y);
    }

    [Fact]
    public void What_depends_on_a_text_follows_it_at_once_when_asked()
    {
        Label label = new() { FitWidth = true, FitHeight = true, Text = "ab" };
        Row row = new() { FitWidth = true, FitHeight = true, Gap = 10, Children = { label, new Element { Size = new(20, 20) } } };
        Column column = new() { FitWidth = true, FitHeight = true, Children = { row } };
        canvas.Children.Add(column);
        column.LayOutNow();
        var before = column.Width;

        label.Text = "abab";
        // Asked of the innermost element, the layout must also reach the row and the column around
        // it. The 30 is the gap of 10 and the other element's 20.
        label.LayOutNow();

        Assert.Equal(label.PreferredWidth + 30, column.Width);
        Assert.True(column.Width > before);
    }
}
