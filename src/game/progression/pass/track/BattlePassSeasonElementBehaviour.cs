/*
 * Fills the cell of a season other than the current one, either as completed with a check mark or
 * as locked with a dim title and a text on how to unlock it.
 */
using Game.Ui;

namespace Game.Progression;

/// <summary>The cell of another season, behind the track's last level.</summary>
public sealed class BattlePassSeasonElementBehaviour : ViewBehaviour
{
    public const string CompleteColor = "#FFBE27";

    public required Image SeasonIcon { get; init; }
    public required Label TitleText { get; init; }
    public required Label LockText { get; init; }
    public required SceneObject CompleteMark { get; init; }
    public required SceneObject LockMark { get; init; }

    /// <param name="position">The season's position in the list, from 0.</param>
    public void Initialize(int position, bool isPast)
    {
        SeasonIcon.Sprite = BattlePassRootBehaviour.Instance?.GetPassIcon(position, isElite: false, isSeason: true);
        CompleteMark.Active = isPast;
        LockMark.Active = LockText.Active = !isPast;
        TitleText.Text = string.Format(GetString("Season {0}"), position + 1).ToUpper();
        TitleText.Color = isPast ? RichPlatform.TryParseColor(CompleteColor) : Style.Dim;
        // The position counts from 0, so it doubles as the number of the season before: position 2
        // is titled season 3 and asks for season 2.
        LockText.Text = string.Format(GetString("Complete {0} season\nto unlock"), position).ToUpper();
    }
}
