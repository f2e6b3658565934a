/*
 * Connects the rating screen to its two sources: the filter supplies the board's rows, and the
 * bindings made with Init supply the player's name, rating and level. Both are set up once, in
 * Created.
 */
using Game.Backend;
using Game.Ui;

namespace Game.Progression;

/// <summary>The rating screen: shows each board with the player's row pinned and centred, beside the player's rank and rating.</summary>
public sealed class RatingBoardBehaviour : MetaReflectorBehaviour
{
    public required ScrollContentBehaviour List { get; init; }
    public required RatingBoardFilterBehaviour Filter { get; init; }
    public required Image RankImage { get; init; }
    public required Label RankText { get; init; }
    public required PlayerNameText NameText { get; init; }
    public required Label RatingText { get; init; }

    protected override void Created()
    {
        Filter.ItemsListener.Listen(this, rows =>
        {
            List.Items = rows;
            // The gap in a board is a null row, hence the null check. When no row is the player's
            // own, Find gives null and nothing is pinned.
            List.PinnedItem = Array.Find(rows, row => row?.IsOwn == true);
            // Comes last, because it needs both the new rows and the new pin.
            List.ScrollToPinnedItem();
        });
        Init(p => p.UserName, p => p.UserName, NameText.Show);
        Init(p => p.RatingPoints, p => p.RatingPoints, rating => RatingText.Text = Strings.GetFormatedNumber(rating));
        // One level drives both the rank's picture and its name, so the two can't disagree.
        Init(p => p.Level, p => p.Level, level =>
        {
            RankImage.Sprite = LevelProgressRoot.Instance.GetRankSpriteByLevel(level);
            RankText.Text = LevelProgressRoot.Instance.GetNameByLevel(level).ToUpper();
        });
    }
}
