/*
 * Follows chests and the town's food through HTTP calls to a local backend, and checks the
 * contents of chests directly on the accounting rules. A chest is spawned for points, tapped to
 * start its wait, and opened when the wait is over; calls out of that order are answered with a
 * conflict. Time is moved by setting the shared clock, which the server in this process reads too,
 * so no test really waits.
 */
using System.Net;
using GameEngine;
using LocalBackend;
using LocalBackend.Definitions;
using LocalBackend.Store;

namespace Tests.LocalBackend;

public class ChestCallsTests : BackendFixture
{
    static void Pass(TimeSpan time) => Clock.SetUtc(Clock.UtcNow + time);

    [Fact]
    public void A_chest_is_won_unlocked_opened_and_topped_up_by_an_advert()
    {
        var token = SignIn();
        OpenFirstChest(token);
        // The points won along with the first chest pay for this one. That leaves 0, so the next
        // spawn is refused.
        var player = Ask("GET", "/box/spawn", token).Player;
        Assert.Equal(0, (int)player["points"]!);
        Assert.Equal(HttpStatusCode.PaymentRequired, Ask("GET", "/box/spawn", token).Status);

        var chest = player["boxes"]![0]!;
        // The wait has not begun: there is no time left to show until the tap sets it.
        Assert.Null(chest["timeLeft"]);
        var path = "/box/" + chest["id"];
        Assert.Equal(HttpStatusCode.Conflict, Ask("GET", path + "/open", token).Status);
        Assert.Equal(BronzeChestWait.TotalMilliseconds, (long)Ask("GET", path + "/tap", token).Player["boxes"]![0]!["timeLeft"]!);
        Assert.Equal(HttpStatusCode.Conflict, Ask("GET", path + "/tap", token).Status);

        Pass(BronzeChestWait);
        var before = (int)Ask("GET", "/player/", token).Player["soft"]!;
        var opened = Ask("GET", path + "/open", token);
        Assert.Equal("bronze", (string)opened.Json["type"]!);
        Assert.Empty(opened.Player["boxes"]!);
        Assert.Equal(before + (int)opened.Json["loot"]!["soft"]!, (int)opened.Player["soft"]!);
        var cards = opened.Player["cards"]!.Select(c => (string)c["id"]!).ToArray();
        Assert.All(opened.Json["loot"]!["cards"]!, card => Assert.Contains((string)card["id"]!, cards));
        // An opened chest is gone, so opening it again cannot pay twice.
        Assert.Equal(HttpStatusCode.NotFound, Ask("GET", path + "/open", token).Status);

        Assert.Equal(HttpStatusCode.OK, Ask("POST", "/box/ad?boxType=bronze", token, "{}").Status);
        Assert.Equal(HttpStatusCode.Conflict, Ask("POST", "/box/ad?boxType=bronze", token, "{}").Status);
    }

    [Fact]
    public void A_wait_is_shortened_by_adverts_and_ended_for_hard_currency()
    {
        var token = SignIn();
        for (var i = 0; i < 3; i++)
        {
            var path = "/box/" + Ask("GET", "/box/spawn", token).Player["boxes"]![i]!["id"];
            Win(token, matchId: $"m{i}");
            // The first two chests only fill places. They are never tapped or opened, so the third
            // stays at index 2 and is the one whose wait is tested.
            if (i < 2) continue;
            Ask("GET", path + "/tap", token);
            Assert.Equal(6, (int)Ask("GET", path + "/skip/cost", token).Json["cost"]!);
            Assert.Equal((long)TimeSpan.FromMinutes(150).TotalMilliseconds,
                (long)Ask("GET", path + "/skip/ad", token).Player["boxes"]![i]!["timeLeft"]!);
            var skipped = Ask("GET", path + "/skip/hard", token).Player;
            // The price follows the time left: it was 6 before the advert, and with 150 minutes to
            // go 5 is taken.
            Assert.Equal((StartingGold - 5, 0L), ((int)skipped["hard"]!, (long)skipped["boxes"]![i]!["timeLeft"]!));
            Assert.Equal(HttpStatusCode.OK, Ask("GET", path + "/open", token).Status);
        }
    }

    [Fact]
    public void The_first_chest_is_ready_at_once_and_holds_only_money_and_the_first_rifle()
    {
        var loot = OpenFirstChest(SignIn()).Json["loot"]!;
        Assert.True((int)loot["soft"]! > 0);
        Assert.Equal("101200", (string)Assert.Single(loot["cards"]!)["id"]!);
    }

    [Theory]
    [InlineData(1, "premium_3", false, false)]
    [InlineData(6, "premium_2", true, false)]
    [InlineData(16, "premium_1", true, true)]
    [InlineData(1, "store_rare", false, false)]
    [InlineData(16, "store_rare", false, true)]
    public void A_chest_keeps_its_promise_and_promises_no_closed_rarity(int level, string type, bool hasUncommon, bool hasRare)
    {
        var definitions = new GameDefinitions(Path.Join(AppContext.BaseDirectory, "definitions"));
        var accounting = new Accounting(definitions, () => 0);
        // Total experience grows with the square of the level: level 1 needs 0, level 6 needs 35
        // times the base amount and level 16 needs 255 times.
        var player = new SavedPlayer { Player = { Experience = definitions.Player.ExperiencePerLevel * (level * level - 1) } };
        var (total, uncommon, rare) = accounting.Promise(player, definitions.Chest(type));
        Assert.Equal((hasUncommon, hasRare), (uncommon > 0, rare > 0));

        // The contents are drawn anew each time, so the promise is tested on many chests.
        for (var i = 0; i < 200; i++)
        {
            var cards = accounting.Open(player, definitions.Chest(type)).Cards!;
            long Copies(string rarity) => cards.Where(c => definitions.CardsOpenAt(level, rarity).Contains(c.ItemId)).Sum(c => c.Count);
            // Copies counts only cards open at this level. A card of a closed rarity would be in
            // the total but in none of the three sums.
            Assert.Equal(cards.Sum(card => card.Count), Copies("common") + Copies("uncommon") + Copies("rare"));
            Assert.True(cards.Sum(card => card.Count) >= total && Copies("uncommon") >= uncommon && Copies("rare") >= rare);
        }
    }

    [Fact]
    public void The_town_makes_food_until_its_store_is_full()
    {
        var token = SignIn();
        Assert.Equal(HttpStatusCode.Conflict, Ask("GET", "/builds/collect/2", token).Status);
        Pass(TimeSpan.FromMinutes(40));
        Assert.Equal([10, 2, 0], Ask("GET", "/builds", token).Json["builds"]!.Select(b => (int)b["count"]!));
        // The new player's 40 and the 2 collected here.
        Assert.Equal(42, (int)Ask("GET", "/builds/collect/2", token).Player["soft"]!);
        Assert.Equal(HttpStatusCode.Conflict, Ask("GET", "/builds/collect/1", token).Status); // the player is full
        // This building needs 15 minutes for each piece: 40 minutes gave 2 and left 10 over.
        // Collecting keeps those 10, so 5 more finish the next piece.
        Pass(TimeSpan.FromMinutes(5)); // ten minutes had begun already
        Assert.Equal(1, (int)Ask("GET", "/builds", token).Json["builds"]![1]!["count"]!);
        Pass(TimeSpan.FromDays(3));
        // Three days would give far more, so these are the limits of the three stores.
        Assert.Equal([20, 24, 4], Ask("GET", "/builds", token).Json["builds"]!.Select(b => (int)b["count"]!));
    }
}
