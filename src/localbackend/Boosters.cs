using Game.Battle.Core;
using Game.Shop;
using Game.Util;
using LocalBackend.Definitions;
using LocalBackend.Store;

namespace LocalBackend;

/// <summary>One player's speed boosters, the boost and the subscription, with their daily gifts.</summary>
sealed class Boosters(GameDefinitions definitions, SavedPlayer saved, long now)
{
    const float RewardFactor = 2;

    Game.Meta.Player Player => saved.Player;

    long Today => now / SavedGifts.MsPerDay;

    /// <summary>Starts a boost, or extends the running one: the client offers the gifts of the first boost only.</summary>
    public void GrantBoost(long durationMs)
    {
        if (Player.Boosts is [])
        {
            Player.Boosts.Add(new Boost
            {
                Id = definitions.Shop.Catalogue.Boosts![0].Id, Name = "boost", Value = RewardFactor,
                CreatedAt = Text(now), Rewards = Gifts(),
            });
        }
        var boost = Player.Boosts![0];
        boost.FinishesAt = Text(Math.Max(now, Time(boost.FinishesAt)) + durationMs);
    }

    public void GrantSubscription(string id)
    {
        Player.BoosterSubscription ??= new() { Id = id, CreateAt = Text(now), Rewards = Gifts() };
        saved.Shop.SubscriptionEndsAt = Math.Max(now, saved.Shop.SubscriptionEndsAt ?? 0) + definitions.Shop.SubscriptionMs;
    }

    /// <summary>Marks a gift as taken for this UTC day, and returns what it holds.</summary>
    public PrizeEntry TakeGift(bool isSubscription, string productId, string rewardId)
    {
        var gifts = isSubscription
            ? Player.BoosterSubscription?.Id == productId ? Player.BoosterSubscription.Rewards : null
            : Player.Boosts!.Find(boost => boost.Id == productId)?.Rewards;
        var gift = Array.Find(gifts ?? [], gift => gift.Id == rewardId) ?? throw Refusal.NotFound("no such gift");
        if (DayOf(gift) == Today) throw Refusal.WrongState("it was taken today");
        gift.RewardAt = Text(now);
        var days = saved.Shop.BoosterGiftDays;
        var key = KeyOf(productId, gift);
        days[key] = Math.Max(days.GetValueOrDefault(key), Today);
        return new() { Kind = gift.Name!, Count = gift.Count };
    }

    /// <summary>
    /// Puts aside what has ended, and brings it back if it still runs: the clock may have been a year ahead. After the clock was set back,
    /// a gift that was taken counts as today's, and still as that of its own day.
    /// </summary>
    public void BringUpToDate()
    {
        var shop = saved.Shop;
        if ((Player.Boosts!.FirstOrDefault() ?? shop.EndedBoost) is { } boost)
        {
            var isRunning = Time(boost.FinishesAt) > now;
            Player.Boosts = isRunning ? [boost] : [];
            shop.EndedBoost = isRunning ? null : boost;
        }
        if ((Player.BoosterSubscription ?? shop.EndedSubscription) is { } subscription)
        {
            var isRunning = shop.SubscriptionEndsAt is not { } end || end > now;
            Player.BoosterSubscription = isRunning ? subscription : null;
            shop.EndedSubscription = isRunning ? null : subscription;
        }
        foreach (var running in Player.Boosts!) BringUpToDate(running.Id, running.Rewards);
        BringUpToDate(Player.BoosterSubscription?.Id, Player.BoosterSubscription?.Rewards);
    }

    void BringUpToDate(string? productId, BoostReward[]? gifts)
    {
        foreach (var gift in gifts ?? [])
        {
            var wasTakenToday = saved.Shop.BoosterGiftDays.GetValueOrDefault(KeyOf(productId, gift)) == Today;
            if (DayOf(gift) > Today || wasTakenToday && DayOf(gift) < Today) gift.RewardAt = Text(now);
        }
    }

    BoostReward[] Gifts()
    {
        var def = definitions.Shop.Catalogue.Subscriptions![0];
        (string Kind, int Count)[] gifts = [("kit", def.Kit), ("trap", def.Trap), ("throwable", def.Throwable)];
        return [.. gifts.Select(gift => new BoostReward { Id = gift.Kind, Name = gift.Kind, Count = gift.Count })];
    }

    static string KeyOf(string? productId, BoostReward gift) => $"{productId}/{gift.Id}";

    /// <summary>The UTC day on which a gift was taken.</summary>
    static long DayOf(BoostReward gift) => Time(gift.RewardAt) / SavedGifts.MsPerDay;

    /// <summary>ISO text in UTC, because the client compares the ends of boosts as text.</summary>
    static string Text(long unixMs) => RichTime.FromUnixTime(unixMs).ToIsoString();

    /// <summary>In Unix ms. A missing date lies far in the past.</summary>
    static long Time(string? text) => RichTime.ParseUtc(text).AsMilliseconds();
}
