using Game.Battle.Core;
using Game.Shop;
using GameEngine;
using Newtonsoft.Json;

namespace LocalBackend.Store;

sealed partial class SavedPlayer
{
    [JsonProperty("shop")] public SavedShop Shop = new();
}

/// <summary>The shop's limits for one player.</summary>
sealed class SavedShop
{
    /// <summary>The daily boxes bought, as their indices among the catalogue's chests, by UTC day.</summary>
    [JsonProperty("daily_boxes")] public DailyTakings DailyBoxes = new();

    /// <summary>The product types of the advert offers used, by <see cref="LocalDay"/>.</summary>
    [JsonProperty("advert_offers")] public DailyTakings AdvertOffers = new();

    /// <summary>The latest UTC day on which each booster's gift was taken, by its product and its own id.</summary>
    [JsonProperty("booster_gift_days")] public Dictionary<string, long> BoosterGiftDays = [];

    /// <summary>In Unix ms. The stand-in store does not renew subscriptions.</summary>
    [JsonProperty("subscription_ends_at")] public long? SubscriptionEndsAt;

    /// <summary>The boost and the subscription that ended last: by a clock that is set back, they may still run.</summary>
    [JsonProperty("ended_boost")] public Boost? EndedBoost;
    [JsonProperty("ended_subscription")] public Subscription? EndedSubscription;

    /// <summary>The day by which the client counts advert offers. With another one, an advert could be watched for nothing.</summary>
    public static long LocalDay(long now) =>
        (now + (long)Clock.Zone.GetUtcOffset(DateTimeOffset.FromUnixTimeMilliseconds(now)).TotalMilliseconds) / SavedGifts.MsPerDay;

    /// <summary>After the clock was set back, what was bought last counts as today's.</summary>
    public void BringUpToDate(long now)
    {
        DailyBoxes.Day = Math.Min(DailyBoxes.Day, now / SavedGifts.MsPerDay);
        AdvertOffers.Day = Math.Min(AdvertOffers.Day, LocalDay(now));
    }
}
