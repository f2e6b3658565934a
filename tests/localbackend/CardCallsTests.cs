/*
 * Sends card upgrade requests to a real local backend over HTTP and reads the player back to see
 * what was changed. One test follows allowed upgrades across a restart, the other sets up cards
 * that must be refused.
 */
using System.Net;
using Game.Backend;

namespace Tests.LocalBackend;

public class CardCallsTests : BackendFixture
{
    [Fact]
    public void A_new_player_can_create_and_upgrade_the_rifle_and_a_repeated_request_costs_nothing()
    {
        var token = SignIn();
        Assert.Equal(HttpStatusCode.OK, Ask("GET", "/player/card/101200/upgrade", token).Status);
        // The upgrade has turned 101200 into 101201, so a repeat finds no card with the old id and
        // takes nothing.
        Assert.Equal(HttpStatusCode.NotFound, Ask("GET", "/player/card/101200/upgrade", token).Status);
        Ask("GET", "/player/card/101201/upgrade", token);

        Restart();
        var player = Ask("GET", "/player/", token).Player;
        // A new player has 40, so the two upgrades cost 36 together.
        Assert.Equal(("101202", 0, 4), ((string)player["cards"]![1]!["id"]!, (int)player["cards"]![1]!["count"]!, (int)player["soft"]!));
    }

    [Fact]
    public void An_upgrade_that_the_rules_forbid_is_refused_and_changes_nothing()
    {
        var token = SignIn();
        var playerId = (string)Ask("GET", "/player/", token).Player["id"]!;
        (string Id, int Count, HttpStatusCode Status)[] cases =
        [
            ("100101", 3, HttpStatusCode.PaymentRequired), ("100403", 99, HttpStatusCode.PaymentRequired),
            ("100710", 999, HttpStatusCode.Conflict), ("101300", 9, HttpStatusCode.Conflict), ("999901", 9, HttpStatusCode.NotFound),
        ];
        // The cards are written straight into the server's store, which gives each case an exact
        // id and count.
        Server.Store.Transaction(() =>
            Server.Store.Find(playerId)!.Player.Cards = [.. cases.Select(c => new Blueprint { ItemId = c.Id, Count = c.Count })]);

        foreach (var (id, _, status) in cases) Assert.Equal((id, status), (id, Ask("GET", $"/player/card/{id}/upgrade", token).Status));

        var player = Ask("GET", "/player/", token).Player;
        Assert.Equal(40, (int)player["soft"]!);
        // Ids, counts and order must all be as they were, also after five refusals in a row.
        Assert.Equal(cases.Select(c => (c.Id, c.Count)), player["cards"]!.Select(card => ((string)card["id"]!, (int)card["count"]!)));
    }
}
