/*
 * Buys and puts on skins through the local backend and checks that a player wears only what he
 * may. Put sends the wished outfit and returns the player as the backend has accepted him, so a
 * refused skin shows in the reply's outfit and not as an error. Edit changes the saved player
 * directly, for states such as a boost that has run out.
 */
using System.Net;
using Game.Backend;
using Game.Loadout;
using LocalBackend;
using LocalBackend.Store;
using Newtonsoft.Json.Linq;
using Workbench;

namespace Tests.LocalBackend;

public class SkinCallsTests : BackendFixture
{
    const string Quiff = "Head-Head2a:Head2$null:null", Vest = "Body-Shirt:Shirt2", Shark = "Suit-Suit7:True", Racer = "Suit-Suit3:True";

    readonly string token;

    public SkinCallsTests() => token = SignIn();

    JToken Me => Ask("GET", "/player/", token).Player;

    JToken Put(PlayerProps props) => Ask("PUT", "/player", token, props).Player;

    /// <summary>
    /// The flag is written out in lower case, since a bool would print as "True" or "False".
    /// </summary>
    Reply Buy(string name, bool forAd = false) => Ask("POST", $"skin/buy/{name}?isForAd={(forAd ? "true" : "false")}", token);

    static (string?, string?, string?) Worn(JToken player) =>
        ((string?)player["headSkin"], (string?)player["bodySkin"], (string?)player["suitSkin"]);

    void Edit(Action<SavedPlayer> edit)
    {
        var id = (string)Me["id"]!;
        Server.Store.Transaction(() =>
        {
            edit(Server.Store.Find(id)!);
            return true;
        });
    }

    [Theory]
    [InlineData("Body-Shirt:Nothing", false, HttpStatusCode.NotFound)]
    [InlineData(Vest, false, HttpStatusCode.Conflict)] // free
    [InlineData(Shark, false, HttpStatusCode.Conflict)] // part of a pack
    [InlineData("Spray-Spray4", false, HttpStatusCode.Conflict)] // this season's reward
    [InlineData(Quiff, true, HttpStatusCode.Conflict)] // not for adverts
    [InlineData("Body-Shirt:Shirt5", false, HttpStatusCode.PaymentRequired)]
    [InlineData("Body-Shirt:Shirt8", false, HttpStatusCode.PaymentRequired)]
    public void A_refused_purchase_changes_nothing(string name, bool forAd, HttpStatusCode status)
    {
        // The whole player is compared as text, so a change to the purse, the skins or the outfit
        // would show.
        var before = Me.ToString();
        Assert.Equal(status, Buy(name, forAd).Status);
        Assert.Equal(before, Me.ToString());
    }

    [Fact]
    public void A_skin_is_worn_only_once_it_is_bought_and_is_paid_once()
    {
        var outfit = new PlayerProps { HeadSkin = Quiff, BodySkin = Vest };
        // Each part is judged by itself: the head that is not bought falls back to the default,
        // while the free vest is put on.
        Assert.Equal((SkinsManager.DefaultHead, Vest, "Empty"), Worn(Put(outfit)));

        // The first purchase empties the purse, yet the second is a Conflict and not
        // PaymentRequired, so ownership is checked before the price.
        Assert.Equal([HttpStatusCode.OK, HttpStatusCode.Conflict], [Buy(Quiff).Status, Buy(Quiff).Status]);
        // Buying does not put the skin on, so the outfit is sent again. The restart then shows
        // that it was stored.
        Put(outfit);
        Restart();
        Assert.Equal(((Quiff, Vest, "Empty"), 0), (Worn(Me), (int)Me["soft"]!));

        // Neither a refused suit nor a skin of another part leaves him undressed.
        Assert.Equal((Quiff, Vest, "Empty"), Worn(Put(new() { HeadSkin = Vest, BodySkin = "Empty", SuitSkin = Shark })));
    }

    [Fact]
    public void A_lent_or_forgotten_skin_is_taken_off_and_the_rest_stays()
    {
        var now = (long)Me["updatedAt"]!;
        // The boost is what lends the suit: Racer is accepted while it runs and taken off once it
        // has ended.
        Edit(saved => new Boosters(SampleMatches.Definitions, saved, now).GrantBoost(60_000));
        Assert.Equal(Racer, Worn(Put(new() { BodySkin = "Empty", SuitSkin = Racer, SpraySkin = "Spray-Spray3" })).Item3);

        // Ends the boost and names a head that does not exist. The next read has to repair both,
        // and since the body was "Empty" under the suit, it gets the default one.
        Edit(saved => (saved.Player.Boosts![0].FinishesAt, saved.Player.Head) = ("2001-01-01T00:00:00Z", "Head-Gone:Gone$null:null"));
        Assert.Equal((SkinsManager.DefaultHead, SkinsManager.DefaultBody, "Empty"), Worn(Me));
        Assert.Equal("Spray-Spray3", (string?)Me["spraySkin"]);
    }

    [Fact]
    public void A_new_character_gets_one_available_skin_for_each_part()
    {
        string[] asked = [Quiff, "Head-Head6a:Head6$null:null", "Body-Shirt:Shirt1", Racer, "Legs-Legs1:Legs5", "Legs-Gone:Gone"];
        var skins = Put(new() { Skins = [.. asked.Select(name => new Skin("1", name))] })["skins"]!;
        // The second head is dropped because its part is taken. Nothing asked for body or suit is
        // available, and nothing is put in its place.
        Assert.Equal([Quiff, "Legs-Legs1:Legs5"], skins.Select(skin => (string)skin["name"]!));
    }
}
