/*
 * Adds two things to the common board row: a cap on the place it displays, and a button that opens
 * the card of the player last passed to UpdateValue.
 */
using Game.Ui;

namespace Game.Progression;

/// <summary>A row of the olympiad's board, with a button that opens its player's card.</summary>
public sealed class OlympiadPlayerBehaviour(PlayerItemParts parts, PlateButton infoButton) : PlayerItemBehaviour(parts)
{
    public const int MaxBoardPlace = 100;

    OlympiadPlayer? shown;

    public override void UpdateValue(TopPlayer? data)
    {
        base.UpdateValue(data);
        shown = data as OlympiadPlayer;
        // Place 100 stays as it is and 101 becomes "100+". Null data fails the comparison, so
        // nothing is written.
        if (data?.Position > MaxBoardPlace) Parts.PlaceText.Text = $"{MaxBoardPlace}+";
    }

    protected override void Created()
    {
        infoButton.Text = GetString("Info").ToUpper();
        infoButton.Clicked.Listen(this, _ =>
        {
            if (shown != null) RootMenuNavigationBehaviour.Instance?.PlayerInfo?.ShowOlympiadPlayerStats(shown).Forget();
        });
    }
}
