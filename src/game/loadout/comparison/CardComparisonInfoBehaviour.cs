/*
 * Fills one column with a card's head, its row values and the number of rows it wins. The values
 * arrive ready as text with a flag for the best, so nothing is compared here. The remove button
 * takes the card out of the main menu's set, and the owner of the columns reacts to that change.
 */
using Game.Menu;
using Game.Ui;

namespace Game.Loadout;

/// <summary>One card's column of the comparison. It counts the rows that the card wins.</summary>
public sealed class CardComparisonInfoBehaviour : Component
{
    public static readonly Color BetterColor = Color.Rgb(0xFFBE26);

    public required Button RemoveButton { get; init; }
    public required Image IconImage { get; init; }
    public required Plate BackgroundImage { get; init; }
    public required Label NameText { get; init; }
    public required Label TypeText { get; init; }
    public required Label LevelText { get; init; }
    public required IReadOnlyList<Label> RowTexts { get; init; }
    public required Label ResultText { get; init; }

    public void Initialized(CardComparisonArgs args)
    {
        IconImage.Sprite = args.Sprite;
        BackgroundImage.Look = Style.Of(MenuStylingBehaviour.GetCardColor(args.Rarity, 1));
        NameText.Text = args.Name;
        TypeText.Text = args.Type;
        LevelText.Text = CardDisplay.LevelCaption(args.Level);
        // Labels and rows are paired by position, and Zip stops at the shorter of the two without
        // an error.
        foreach (var (text, row) in RowTexts.Zip(args.Rows))
        {
            text.Text = row.Value;
            text.Color = row.IsBetter ? BetterColor : Color.White;
        }
        ResultText.Text = $"{args.Rows.Count(row => row.IsBetter)}";
    }

    protected override void Started() => RemoveButton.Clicked.Listen(this, _ =>
    {
        MenuSound.Click();
        // Columns are added in the order of the set, so the column's place among its siblings is
        // also the card's index there.
        MainMenuBehaviour.Instance?.SlotsCompare.RemoveAt(Object.SiblingIndex);
    });
}
