/*
 * Fills one cell of the prize table: Initialize writes the band's places and passes each prize,
 * expanded by Describe, to the AddPrize callback that the cell's creator supplies.
 */
using Game.Content;
using Game.Progression;
using Game.Shop;
using Game.Ui;

namespace Game.Menu;

/// <summary>The prizes of one band of places.</summary>
public sealed class OlympiadRewardCell : Component
{
    static readonly Sprite hero = Pictures.Sign("laurel-crown", Style.Gold), glow = Pictures.Sign("sparkles", Style.Gold);

    public required Label PlaceText { get; init; }
    public required Action<Sprite, string> AddPrize { get; init; }

    public void Initialize(OlympiadPlaces band)
    {
        var (first, last) = (band.StartPlace, band.EndPlace);
        // An EndPlace of 0 means an open end: 101 and 0 give "101+", 1 and 1 give "1", 4 and 10
        // give "4-10".
        var places = last == 0 ? $"{first}+" : last == first ? $"{first}" : $"{first}-{last}";
        PlaceText.Text = $"{GetString("Place").ToUpper()}\n#{places}";
        foreach (var (picture, text) in (band.Rewards ?? []).SelectMany(Describe)) AddPrize(picture, text.ToUpper());
    }

    /// <summary>
    /// One prize may become several entries, as Status does with two. A type without a case becomes
    /// none and leaves no trace in the cell.
    /// </summary>
    static (Sprite Picture, string Text)[] Describe(OlympiadReward prize) => prize.Type switch
    {
        RewardType.Hard => [(Pictures.Currencies[Currency.Hard], $"{Currency.Hard.AmountText(prize.Count)} {GetString("GOLD")}")],
        RewardType.Status => [(hero, GetString("Hero status")), (glow, GetString("Golden glow"))],
        RewardType.Boost => [(Pictures.Booster, $"{GetString("Vip account")} ({GetString("Week")})")],
        _ => [],
    };
}
