/*
 * Connects the menu's booster views and decides at start whether the promotion is due. Created
 * keeps a single live instance, then Started sets the status, hands the promotion to the popup
 * queue and begins watching for the booster's end. Other code reaches the promotion through
 * Instance and OpenBoosterBanner.
 */
using Game.Backend;
using Game.Menu;
using Game.Storage;

namespace Game.Shop;

/// <summary>Ties the booster's button, information and promotion together, and offers the promotion at a few starts.</summary>
public sealed class SubscriptionBehaviour : Component
{
    public const int MaxBoosterShowCount = 3;

    static SubscriptionBehaviour? instance;

    static SubscriptionBehaviour() => GameLoop.ResetParts += () => instance = null;

    /// <summary>Null outside the menu.</summary>
    public static SubscriptionBehaviour? Instance => instance.Exists() ? instance : null;

    public required BoosterPromotion BoosterBanner { get; init; }
    public required Element BoosterInformation { get; init; }
    public required BoostStatusBehaviour BoosterStatus { get; init; }

    /// <summary>Where the promotion was last opened from, for analytics.</summary>
    public string Source { get; set; } = "";

    /// <summary>
    /// Source is set first because BoosterPromotion.Open reads it for its analytics event.
    /// </summary>
    public void OpenBoosterBanner(string source)
    {
        Source = source;
        BoosterBanner.Open();
    }

    public void OpenBoosterInformation() => BoosterInformation.Active = true;

    public void SetBoosterInformation(bool hasBooster) => BoosterStatus.SetStatus(hasBooster);

    /// <summary>
    /// The first live instance wins and a later one destroys itself. One that no longer exists does
    /// not count, so a new menu can take over.
    /// </summary>
    protected override void Created()
    {
        if (Instance != null) Destroy();
        else instance = this;
    }

    protected override void Started()
    {
        var hasBooster = MetaManager.Instance.MetaPlayer.HasSpeedBooster;
        SetBoosterInformation(hasBooster);

        // Due at most three times, not twice in one session, and on Android only in odd sessions:
        // session 5 qualifies, session 4 does not.
        var (session, seen) = ((int)AnalyticsWrapper.SessionCount, PrefsStorage.Instance.Promotions);
        var isDue = seen.BoosterShowCount < MaxBoosterShowCount && session != seen.BoosterShowLastSession
            && (!RichPlatform.IsAndroid || session % 2 == 1);
        // The session and the count are stored when ExtraAction runs, not when the popup is
        // queued.
        PopupOrderBehaviour.Instance!.Show(new()
        {
            Name = PopupOrderBehaviour.BoosterSubscription, Item = BoosterBanner, IsAvailable = isDue && !hasBooster,
            ExtraAction = () =>
            {
                PrefsStorage.Instance.Promotions.BoosterShowLastSession = session;
                PrefsStorage.Instance.Promotions.BoosterShowCount++;
                Source = "app_opened";
            },
        });
        TellWhenBoosterEnds(MetaManager.Instance.MetaPlayer).Forget();
    }

    /// <summary>
    /// Compares the booster's state across each second and raises the change only when it goes from
    /// true to false, so bound views learn that it ran out.
    /// </summary>
    async Task TellWhenBoosterEnds(MetaPlayer player)
    {
        while (true)
        {
            var hadBooster = player.HasSpeedBooster;
            await Wait.Seconds(1);
            if (hadBooster && !player.HasSpeedBooster) player.OnPropertyChanged(nameof(player.HasSpeedBooster));
        }
    }
}
