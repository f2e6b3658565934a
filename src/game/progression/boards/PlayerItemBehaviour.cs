/*
 * Fills one leaderboard row from a TopPlayer. The elements come ready-made in PlayerItemParts, and
 * UpdateValue rewrites them for each new player, so one row can serve many. Position must be set
 * on the data beforehand, because both the place text and the colours depend on it.
 */
using Game.Menu;
using Game.Social;
using Game.Ui;

namespace Game.Progression;

/// <summary>The elements of a board's row.</summary>
public sealed record PlayerItemParts(
    Plate Background, Plate PlaceBadge, Label PlaceText, Image Flag, PlayerNameText NameText, Element OwnMarker, AmountView Level,
    Label StatisticText);

/// <summary>One row of a leaderboard. A null row leaves its slot empty.</summary>
public abstract class PlayerItemBehaviour(PlayerItemParts parts) : Component, IScrollCell<TopPlayer>
{
    static readonly (Color Background, Color Badge) first = (Color.Rgb(0xB5811F), Color.Rgb(0xFFC93C)),
        second = (Color.Rgb(0x6F7FA3), Color.Rgb(0xC5D0E8)), third = (Color.Rgb(0x935A3A), Color.Rgb(0xE0905A)),
        odd = (Color.Rgb(0x3A4B8C), Color.Rgb(0x222D5E)), even = (Color.Rgb(0x31407C), Color.Rgb(0x1D2753)),
        own = (Color.Rgb(0x3C9140), Color.Rgb(0x1F5C28));

    public Element ViewRect => parts.Background;

    protected PlayerItemParts Parts => parts;

    public virtual void UpdateValue(TopPlayer? data)
    {
        // Set on both paths, so that a slot emptied by a null row shows again with its next
        // player.
        ViewRect.Active = data != null;
        if (data == null) return;
        var (background, badge) = ColorsOf(data.Position, data.IsOwn);
        parts.Background.Look = TablePanel.RowLook(background);
        parts.PlaceBadge.Look = TablePanel.RowLook(badge);
        parts.PlaceText.Text = Strings.GetFormatedNumber(data.Position);
        parts.Flag.Sprite = MenuItemStorageBehaviour.GetFlagIcon(data.CountryCode);
        parts.NameText.Show(data.Name);
        parts.OwnMarker.Active = data.IsOwn;
        parts.Level.ShowLevel(data.Level);
        parts.StatisticText.Text = Strings.GetFormatedNumber(data.Points);
    }

    /// <summary>
    /// The own row is tested first, so the signed-in player in place 1 gets green and not gold.
    /// Other rows from place 4 on alternate: 4 is even, 5 is odd.
    /// </summary>
    static (Color Background, Color Badge) ColorsOf(int place, bool isOwn) => place switch
    {
        _ when isOwn => own,
        1 => first,
        2 => second,
        3 => third,
        _ => place % 2 == 1 ? odd : even,
    };
}

public sealed class RatingPlayerBehaviour(PlayerItemParts parts) : PlayerItemBehaviour(parts);
