/*
 * Buys from the local backend's shop with receipts and with the player's own currency, and checks
 * what is granted, refused, limited by the day or ended. Each test gets its own sign-in from the
 * constructor; Buy issues a new receipt and redeems it, while Redeem alone lets a test repeat,
 * alter or misuse one. Pass moves the shared clock, and the backend notices a new time only when
 * it is next called, so some requests are there just for that.
 */
using System.Net;
using Game.Shop;
using GameEngine;
using Newtonsoft.Json.Linq;

namespace Tests.LocalBackend;

public class ShopCallsTests : BackendFixture
{
    readonly string token;

    public ShopCallsTests() => token = SignIn();

    JToken Me => Ask("GET", "/player", token).Player;

    static void Pass(TimeSpan time) => Clock.SetUtc(Clock.UtcNow + time);

    /// <summary>
    /// Without another token in by, the receipt is redeemed for the test's own player.
    /// </summary>
    Reply Redeem(string path, string? receipt, string? by = null) => Ask("POST", path, by ?? token, new { receipt });

    Reply Buy(string path, string storeId) => Redeem(path, Server.IssueReceipt(storeId));

    /// <summary>
    /// The shop lists other boxes too; those of the day are told apart by "store" in their id.
    /// </summary>
    string[] DailyBoxes() =>
        [.. Ask("GET", "/shop", token).Json["data"]!["chests"]!.Select(box => (string)box["id"]!).Where(id => id.Contains("store"))];

    [Fact]
    public void Forged_and_foreign_receipts_bad_counts_and_unknown_goods_change_nothing()
    {
        // Redeemed under another sign-in first, so that it is a genuine receipt that is already
        // spent.
        var used = Server.IssueReceipt(Store.Hard1Id);
        Assert.Equal(HttpStatusCode.OK, Redeem("/shop/products/hard1", used, by: SignIn()).Status);
        // Genuine and unspent, but only good for hard1. It is tried on all the other goods and
        // must still work at the end, so a refusal must not use it up.
        var cheap = Server.IssueReceipt(Store.Hard1Id);
        var upgrade = Server.IssueReceipt("com.pellory.velk.inapp.upgrade.rare");
        var before = Me.ToString();

        string?[] forged = [null, "", "forged", cheap.ToUpperInvariant(), used];
        string[] others =
        [
            "/shop/products/hard6", "/shop/products/hard9", "/shop/passes/pass-elite-1", "/shop/boosts/boost-1", "/shop/bullets/red",
            "/shop/subscriptions/boost-weekly", "/offers/starters/use/starter-1", "/offers/resources/use/hard-express",
            "/offers/boxSales/use/box-launch", "/offers/weaponSales/use/weapon-1004",
        ];
        // The counts include 4294967297, which is 2^32 + 1 and would become 1 if cut to 32 bits,
        // and 2000000000, which fits an int while its double does not. StartingGold + 1 is just
        // more than the purse can pay.
        string[] refused =
        [
            "microtransactions/soft?count=0", "microtransactions/soft?count=-1", "microtransactions/soft?count=2000000000",
            "microtransactions/soft?count=4294967297", "microtransactions/soft", $"microtransactions/soft?count={StartingGold + 1}",
            "microtransactions/corn?count=1", "microtransactions/corn-advert?count=1", "currencies/soft2", "currencies/none",
            "consumables/kit3", "chests/premium_1", "chests/store_rare_1", "chests/bronze", "boosts/boost-1/reward/kit",
        ];
        Reply[] replies =
        [
            .. forged.Select(receipt => Redeem("/shop/products/hard1", receipt)),
            .. others.Select(path => Redeem(path, cheap)),
            .. others.Select(path => Ask("POST", path, token)),
            .. refused.Select(path => Ask("GET", "/shop/" + path, token)),
            Redeem("/offers/weaponUpgrades/use/upgrade-rare-5", upgrade),
            Redeem("/offers/weaponUpgrades/use/upgrade-rare-5?cardId=100101", upgrade),
        ];
        // A status of 500 or above fails as well: bad input has to be refused, not to break the
        // backend.
        Assert.All(replies, reply => Assert.InRange((int)reply.Status, 400, 499));
        Assert.Equal(before, Me.ToString());
        Assert.Equal(StartingGold + 40, (int)Redeem("/shop/products/hard1", cheap).Player["hard"]!);
    }

    [Fact]
    public void A_receipt_never_expires_and_its_repetition_gets_the_player_as_he_is_now()
    {
        var receipt = Server.IssueReceipt(Store.StarterPackActionId);
        Pass(TimeSpan.FromDays(400));
        KillServer();
        Assert.Equal(StartingGold + 160, (int)Redeem("/offers/starters/use/starter-1", receipt).Player["hard"]!);
        // Spends 10 between the two uses of the receipt, so the repetition can be told apart: 160
        // - 10 = 150 is the present purse, not a copy of the first reply and not a second grant.
        Ask("GET", "/shop/currencies/soft1", token);

        var again = Redeem("/offers/starters/use/starter-1", receipt);
        Assert.Equal(StartingGold + 150, (int)again.Player["hard"]!);
        Assert.Null(again.Json["loot"]);
        Assert.Equal(["starter-1"], again.Player["usedOffers"]!.Values<string>());

        // Whoever has paid a second time gets the goods a second time.
        Assert.Equal(StartingGold + 310, (int)Buy("/offers/starters/use/starter-1", Store.StarterPackId).Player["hard"]!);
    }

    [Theory]
    [InlineData("GET", "/shop/chests/store_common_1", 1)]
    [InlineData("POST", "/offers/resources/use/hard-advert", 3)]
    [InlineData("GET", "/shop/boosts/boost-1/reward/kit", 1)]
    public void What_is_limited_by_the_day_comes_back_at_midnight_and_not_by_setting_the_clock_back(string verb, string path, int limit)
    {
        // Only the third case needs the boost, whose daily reward it asks for; the other two are
        // not affected by it.
        Buy("/shop/boosts/boost-1", Store.BoostInAppIncId);
        // Five tries are more than the highest limit of 3, so the count shows where the backend
        // stops.
        int Granted() => Enumerable.Range(0, 5).Count(_ => Ask(verb, path, token).Status == HttpStatusCode.OK);

        Assert.Equal(limit, Granted());
        // Half a day is enough to cross midnight, so the limit follows the calendar day and not a
        // span of 24 hours.
        Pass(TimeSpan.FromHours(12));
        Assert.Equal(limit, Granted());
        Pass(TimeSpan.FromDays(-9));
        // Lets the backend see the earlier date before anything is asked for.
        Ask("GET", "/player", token);
        Assert.Equal(0, Granted());
        Pass(TimeSpan.FromDays(1));
        Assert.Equal(limit, Granted());
        // Daily offers leave no mark in usedOffers, unlike the starter pack.
        Assert.Empty(Me["usedOffers"]!);
    }

    [Fact]
    public void The_daily_boxes_are_those_of_open_rarities_that_are_left()
    {
        Assert.Equal(["store_common_1", "store_common_2", "store_common_3"], DailyBoxes());
        foreach (var id in DailyBoxes()) Ask("GET", "/shop/chests/" + id, token);
        Assert.Empty(DailyBoxes());
        Assert.Equal(20, (int)Me["soft"]!);
    }

    [Fact]
    public void A_second_boost_extends_the_first_and_what_has_ended_is_removed()
    {
        Buy("/shop/subscriptions/boost-weekly", Store.BoostSubscriptionId);
        Buy("/shop/boosts/boost-1", Store.BoostInAppId);
        // Each Buy brings its own receipt, so this is a second purchase and not a repetition, yet
        // the two make one entry.
        Assert.Single(Buy("/shop/boosts/boost-1", Store.BoostInAppId).Player["boosts"]!);
        Assert.Equal(HttpStatusCode.OK, Ask("GET", "/shop/subscriptions/boost-weekly/reward/trap", token).Status);

        // The weekly subscription is long over. The two boosts together still run at day 59 and
        // have ended at day 60, so the second was added to the end of the first.
        Pass(TimeSpan.FromDays(59));
        Assert.Null(Me["subscription"]);
        Assert.Single(Me["boosts"]!);
        Pass(TimeSpan.FromDays(1));
        Assert.Empty(Me["boosts"]!);
    }

    [Fact]
    public void A_clock_that_was_a_year_ahead_has_ended_no_booster()
    {
        Buy("/shop/subscriptions/boost-weekly", Store.BoostSubscriptionId);
        Buy("/shop/boosts/boost-1", Store.BoostInAppId);
        var (boost, subscription) = ($"{Me["boosts"]}", $"{Me["subscription"]}");
        Pass(TimeSpan.FromDays(365));
        // This read lets the backend meet the later clock. An empty list prints as "[]" and a
        // missing subscription as an empty string.
        Assert.Equal(("[]", ""), ($"{Me["boosts"]}", $"{Me["subscription"]}"));
        Pass(TimeSpan.FromDays(-365));
        // Both come back unchanged, so what has ended may be left out of a reply but must not be
        // lost from the store.
        Assert.Equal((boost, subscription), ($"{Me["boosts"]}", $"{Me["subscription"]}"));
    }
}
