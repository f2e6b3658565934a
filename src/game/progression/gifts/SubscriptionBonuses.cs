using Game.Backend;
using Game.Shop;

namespace Game.Progression;

/// <summary>The booster's gifts that can be taken today. Without a booster there is no list.</summary>
public sealed class SubscriptionBonuses : GiftList<BoostReward>
{
    /// <summary>The product id of the subscription or the boost that the gifts belong to.</summary>
    public string? ShopBoostId { get; private set; }

    public bool IsSubscription { get; private set; }

    /// <summary>The gifts are part of the player's record, so this sends no request.</summary>
    public override Task Update()
    {
        var player = MetaManager.Instance.MetaPlayer;
        if (!player.HasSpeedBooster)
        {
            if (Rewards != null) Publish(null);
        }
        else if (player.Subscription is { Rewards: { } rewards } subscription) Offer(isSubscription: true, subscription.Id, rewards);
        else if (player.Boosts is [var boost, ..]) Offer(isSubscription: false, boost.Id, boost.Rewards ?? []);
        return Task.CompletedTask;
    }

    public override Task<bool> GetStatus() => Task.FromResult(Rewards is [_, ..]);

    void Offer(bool isSubscription, string? id, BoostReward[] rewards)
    {
        IsSubscription = isSubscription;
        ShopBoostId = id;
        Publish(Array.FindAll(rewards, IsDue));
    }

    static bool IsDue(BoostReward reward) => reward.RewardAt == null
        || RichTime.ParseUtc(reward.RewardAt) is var taken && taken != default && taken.Date < Clock.UtcNow.Date;
}
