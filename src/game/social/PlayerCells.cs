using Game.Progression;
using Game.Ui;

namespace Game.Social;

/// <summary>The cells that the tables of friends and of the boards have in common.</summary>
static class PlayerCells
{
    const float FontSize = 32;

    public static PlayerNameText AddName(Element row, TableColumn column) =>
        TablePanel.AddCell(row, column, new PlayerNameText("Name", column.Width) { FontSize = FontSize, Outline = Style.Ink });

    /// <summary>Starts at a fixed distance from the column's centre, so that the icons of all rows line up.</summary>
    public static AmountView AddAmount(Element row, TableColumn column, string name, Sprite? icon, float usualWidth) =>
        TablePanel.AddCell(row, new(column.X + (column.Width - usualWidth) / 2, usualWidth, Align.Start),
            new AmountView(name, icon, FontSize));

    public static AmountView AddLevel(Element row, TableColumn column) => AddAmount(row, column, "Level", null, usualWidth: 100);

    public static void ShowLevel(this AmountView view, int level)
    {
        view.Icon.Sprite = LevelProgressRoot.Instance.GetRankSpriteByLevel(level);
        view.Number.Text = Strings.GetFormatedNumber(level);
    }
}
