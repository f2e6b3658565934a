/*
 * Registers the review popup once, in Created, with the result IsDue has at that moment. The queue
 * runs MarkShown just before opening it, which stores what keeps the same occasion from counting
 * twice.
 */
using Game.Backend;
using Game.Storage;

namespace Game.Menu;

/// <summary>Queues the request for a review after the second win, after the fifth match and at every fifth level.</summary>
public sealed class RateUsRootBehaviour : Component
{
    const int FirstPlaceRequired = 2, GameCountForRate = 5, LevelsBetweenRequests = 5;

    public required RateBehaviour RateBehaviour { get; init; }

    static MetaPlayer Player => MetaManager.Instance.MetaPlayer;

    static PrefsStorage Prefs => PrefsStorage.Instance;

    protected override void Created() => PopupOrderBehaviour.Instance!.Show(new()
    {
        Name = PopupOrderBehaviour.RateUs, Item = RateBehaviour.NavigationItem,
        IsAvailable = IsDue(Prefs.Promotions), ExtraAction = MarkShown,
    });

    /// <summary>
    /// At level 10 with 5 stored, 10 % 5 is 0 and 10 differs from 5, so it is due; once 10 is
    /// stored, the level rule waits for 15.
    /// </summary>
    static bool IsDue(PromotionStorage shown) => !shown.AppRated
        && (Prefs.FirstPlaceCount == FirstPlaceRequired && !shown.RateUsFirstPlaceShowed
            || Player.GameCount == GameCountForRate
            || Player.Level % LevelsBetweenRequests == 0 && Player.Level != shown.RateUsLastLevelShow);

    static void MarkShown()
    {
        var shown = Prefs.Promotions;
        shown.RateUsLastLevelShow = Player.Level;
        // A request shown at another win count leaves the flag alone, so the second win can still
        // bring its own.
        if (Prefs.FirstPlaceCount == FirstPlaceRequired) shown.RateUsFirstPlaceShowed = true;
    }
}
