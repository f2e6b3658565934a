/*
 * Builds the feed's clipped column and the pool that supplies its lines. BattleLogLayout rents a
 * cell, moves it to the top and returns it after some seconds, so cells are reused and must be
 * fully rendered on each use.
 */
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element tree of the kill feed, below the counters. Older lines than fit are clipped.</summary>
public static class BattleLogView
{
    /// <summary>
    /// The widest line is 2 * 220 for the names, 34 for the icon, 20 for gaps and 28 for padding:
    /// 522, within 540.
    /// </summary>
    const float Width = 540, NameWidth = 220, LineHeight = 42, Gap = 6;
    const int ShownLines = 6;

    public static BattleLogLayout Build()
    {
        var lines = new Column("Lines") { Anchor = Anchor.TopEdge, FitHeight = true, Gap = Gap, Across = Align.End };
        // Six lines and five gaps make 6 * 48 - 6 = 282; a seventh line pushes the oldest out of
        // the mask.
        var view = new Mask("Kill feed")
        {
            Anchor = Anchor.TopRight, AnchoredPosition = new(-HudStyle.EdgeMargin, -110),
            Size = new(Width, ShownLines * (LineHeight + Gap) - Gap), BlocksTouches = false, HasOwnLayer = true, Children = { lines },
        };
        return view.Add(new BattleLogLayout { CellsPool = new(new(Cell), lines) });
    }

    static SceneObject Cell()
    {
        var first = new PlayerNameText("Killer", NameWidth) { FontSize = 24 };
        var second = new PlayerNameText("Victim", NameWidth) { FontSize = 24 };
        var state = new IconView("State", null, 34, Color.White);
        var cell = new Row("Line")
        {
            Height = LineHeight, FitWidth = true, Gap = 10, Padding = 14,
            Children = { new Plate("Ground") { Anchor = Anchor.Fill, IgnoresLayout = true, Look = HudStyle.Glass }, first, state, second },
        };
        return cell.Add(new BattleLogCell { StateImage = state, Player1Text = first, Player2Text = second }).Object;
    }
}
