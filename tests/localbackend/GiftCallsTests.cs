/*
 * Checks over plain HTTP that level rewards, daily gifts, newcomer gifts and the cup game are
 * given when due and not twice. Each test signs in a new account in the constructor and then moves
 * Clock to reach the moment it needs. Refusals show up as the Error of a Reply: StateError for
 * something taken or not yet due, NotFoundError for an unknown id. The last two tests move the
 * clock backwards as well.
 */
using System.Net;
using Game.Shop;
using GameEngine;
using Newtonsoft.Json.Linq;

namespace Tests.LocalBackend;

public class GiftCallsTests : BackendFixture
{
    const string Gold = "/gifts/daily_bonuses/take/103", Roll = "/gifts/roulette/thimble", Pick = "/gifts/wheel/thimble";

    readonly string token;

    public GiftCallsTests() => token = SignIn();

    Reply Get(string path) => Ask("GET", path, token);

    int[] Numbers(string path, string list, string member) => [.. Get(path).Json[list]!.Select(entry => (int)entry[member]!)];

    /// <summary>
    /// Reads the levels whose reward can be collected now from the player in a reply.
    /// </summary>
    static int[] Pending(Reply reply) => [.. reply.Player["progressRewards"]!.Select(reward => (int)reward["index"]!)];

    [Fact]
    public void A_level_reward_is_pending_from_its_level_on_and_is_given_once()
    {
        var id = (string)Get("/player/").Player["id"]!;
        var levelFour = (int)Get("/progress/levels").Json["levels"]![2]!["xp"]!;
        // Experience is written straight into the store to skip the matches. The threshold at
        // index 2 of the list is enough to make the rewards of levels 2, 3 and 4 pending.
        Server.Store.Transaction(() => Server.Store.Find(id)!.Player.Experience = levelFour);
        var before = Get("/player/");
        Assert.Equal([2, 3, 4], Pending(before));

        var chest = Get("/progress/rewards/3");
        var loot = chest.Json["progressReward"]!["chest"]!["loot"]!;
        Assert.Equal((int)before.Player["soft"]! + (int)loot["soft"]!, (int)chest.Player["soft"]!);
        // Level 4 gives no chest but consumables, so its effect is checked in the store.
        Assert.Null(Get("/progress/rewards/4").Json["progressReward"]!["chest"]);
        Assert.Equal(4, Server.Store.Query(() => Server.Store.Find(id)!.Consumables["2000"]));

        Restart();
        // Level 3 is already taken and 5 is not reached, hence StateError; 1 and 61 have no reward
        // at all. The restart shows that what was taken is stored.
        Assert.Equal(["StateError", "StateError", "NotFoundError", "NotFoundError"],
            ((int[])[3, 5, 1, 61]).Select(level => Get($"/progress/rewards/{level}").Error));
        Assert.Equal([2], Pending(Get("/player/")));
    }

    [Fact]
    public void A_daily_gift_is_taken_by_its_own_id_and_is_back_at_utc_midnight()
    {
        // The reply calls this gift 10, but it has to be taken by 103, the id used in the path.
        Assert.Equal("NotFoundError", Get("/gifts/daily_bonuses/take/10").Error);
        var taken = Get(Gold);
        Assert.Equal((10, StartingGold + 2), ((int)taken.Json["gift"]!["id"]!, (int)taken.Player["hard"]!));

        // One second before midnight the gift is still refused and missing from the list; at
        // midnight it can be taken again for another 2 hard.
        Clock.SetUtc(Start.Date.AddDays(1).AddSeconds(-1));
        Assert.Equal("StateError", Get(Gold).Error);
        Assert.Equal([101, 102], Numbers("/gifts/daily_bonuses", "dailyBonuses", "id"));
        Clock.SetUtc(Start.Date.AddDays(1));
        Assert.Equal(StartingGold + 4, (int)Get(Gold).Player["hard"]!);
    }

    [Fact]
    public void A_newcomer_gift_counts_down_and_is_given_once()
    {
        // The gifts open 0, 1, 2 and 3 days after the start. With 90 seconds of the first day
        // left, the second has 90,000 ms to go, the third 86,400,000 more, and the fourth as much
        // again.
        Clock.SetUtc(Start.AddDays(1).AddSeconds(-90));
        Assert.Equal([0, 90_000, 86_490_000, 172_890_000], Numbers("/gifts/newbie_bonuses", "newbieBonuses", "leftTime"));
        Assert.Equal("StateError", Get("/gifts/newbie_bonuses/take/202").Error);

        Clock.SetUtc(Start.AddDays(3));
        // Taken out of order on purpose: once due, a gift does not depend on the earlier ones.
        foreach (var id in (int[])[204, 201, 203, 202]) Assert.NotEmpty(Get($"/gifts/newbie_bonuses/take/{id}").Json["loot"]!["cards"]!);
        Assert.Equal("StateError", Get("/gifts/newbie_bonuses/take/201").Error);
        Assert.Empty(Numbers("/gifts/newbie_bonuses", "newbieBonuses", "id"));
    }

    [Fact]
    public void A_day_has_three_rolls_and_gives_each_cup_once_whatever_the_client_says()
    {
        // The sequence is lazy: the four rolls are sent when the assertion below reads it, which
        // must happen before the picks. Reading it again would roll again.
        var rolls = Enumerable.Range(0, 4).Select(_ => Ask("POST", Roll, token).Error);
        Assert.Equal([null, null, null, "StateError"], rolls);

        // Stored in an array because the replies are read several times. The empty item list sent
        // along must not influence which cups are given.
        Reply[] picks = [.. Enumerable.Range(0, 5).Select(_ => Ask("POST", Pick, token, """{"items":[]}"""))];
        Assert.Equal([401, 402, 403, 404], picks[..4].Select(pick => (int)pick.Json["item"]!["id"]!).Order());
        Assert.Single(picks[..4], pick => pick.Json["loot"] is JObject);
        Assert.Equal("StateError", picks[4].Error);
    }

    [Fact]
    public void A_clock_set_back_gives_nothing_twice_and_blocks_nothing_beyond_its_normal_wait()
    {
        Get(Gold);
        Get("/gifts/newbie_bonuses/take/201");
        for (var i = 0; i < 3; i++) Ask("POST", Roll, token);

        // A year back, the old gift stays refused, but the wait is counted from the new date: the
        // roulette opens at the next midnight and the newcomer gifts are 1, 2 and 3 days away, not
        // a year more.
        var earlier = Start.AddYears(-1);
        Clock.SetUtc(earlier);
        Assert.Equal(("StateError", "StateError"), (Get(Gold).Error, Ask("POST", Roll, token).Error));
        Assert.Equal(earlier.Date.AddDays(1), (DateTime)Get("/gifts/roulette").Json["openDate"]!);
        Assert.Equal([86_400_000, 172_800_000, 259_200_000], Numbers("/gifts/newbie_bonuses", "newbieBonuses", "leftTime"));

        Clock.SetUtc(earlier.Date.AddDays(1));
        Assert.Equal((HttpStatusCode.OK, HttpStatusCode.OK), (Get(Gold).Status, Ask("POST", Roll, token).Status));
    }

    [Fact]
    public void A_day_back_and_forth_gives_nothing_twice()
    {
        Ask("POST", "/shop/boosts/boost-1", token, new { receipt = Server.IssueReceipt(Store.BoostInAppId) });
        // The collection is built at once, so each call sends all three requests even when its
        // result is dropped.
        IEnumerable<string?> TakeAll() => [Get(Gold).Error, Ask("POST", Roll, token).Error, Get("/shop/boosts/boost-1/reward/kit").Error];

        // Three rounds use up the three rolls of the day; the gold and the kit are gone after the
        // first.
        for (var i = 0; i < 3; i++) TakeAll();
        // One day back and then one forward ends on the starting day, so nothing may be due in
        // either step. Only the day after it gives all three again.
        foreach (var days in new[] { -1, 1 })
        {
            Clock.SetUtc(Clock.UtcNow.AddDays(days));
            Get("/party/invites"); // a refused request would save nothing of what the clock changes
            Assert.Equal(["StateError", "StateError", "StateError"], TakeAll());
        }
        Clock.SetUtc(Clock.UtcNow.AddDays(1));
        Assert.Equal([null, null, null], TakeAll());
    }
}
