/*
 * Follows a match from the search to its booked result and checks the player's gold on the way.
 * Find starts a search, State asks for the match, Begin and PostResult speak as the match server
 * with its own token, and Leave gives up. Nothing waits in real time: the shared Clock is moved
 * forward instead. The player signed in by the constructor is used throughout each test.
 */
using System.Net;
using Game.Backend;
using Game.Battle.Core;
using GameEngine;

namespace Tests.LocalBackend;

public class QueueCallsTests : BackendFixture
{
    const int ArenaFee = 6, ArenaReward = 10;

    readonly string token;

    public QueueCallsTests() => token = SignIn();

    int Gold => (int)Ask("GET", "/player/", token).Player["hard"]!;

    [Fact]
    public void The_fee_is_taken_once_when_the_match_begins_and_leaving_is_free_until_it_is_handed_out()
    {
        var left = Find("arena");
        // The clock has not moved yet, so the search is still running and State has no content.
        // Leaving twice is accepted both times.
        Assert.Equal(HttpStatusCode.NoContent, State(left).Status);
        Assert.Equal([HttpStatusCode.OK, HttpStatusCode.OK], [Leave(left), Leave(left)]);
        Assert.Equal((HttpStatusCode.NotFound, StartingGold), (State(left).Status, Gold));

        var id = Find("arena");
        WaitForSearch();
        Assert.Equal(HttpStatusCode.NotFound, Ask("GET", "/match/state/" + id, SignIn()).Status);
        // This call hands the match out. From here on leaving is refused with UnprocessableEntity,
        // yet the gold is untouched until Begin.
        var match = State(id);
        Assert.Equal((id, "arena"), ((string)match.Json["id"]!, (string)match.Json["mode"]!));
        Assert.Equal(match, State(id));
        Assert.Equal((HttpStatusCode.UnprocessableEntity, StartingGold), (Leave(id), Gold));
        Begin(id);
        Begin(id);
        Assert.Equal(StartingGold - ArenaFee, Gold);
    }

    [Fact]
    public void A_player_without_the_fee_is_refused_but_one_without_food_never_is()
    {
        // A result with negative amounts serves to empty the player's purse; the duel then asks
        // for a fee that is not there.
        PostResult("earlier", new() { Hard = -StartingGold, Corns = -100 });
        Assert.Equal(HttpStatusCode.PaymentRequired, Ask("GET", "/match/find?mode=duel", token).Status);
        Assert.NotEmpty(Find("classic"));
    }

    [Theory]
    [InlineData(false, false, 0)]
    [InlineData(true, false, -ArenaFee)]
    [InlineData(true, true, ArenaReward - ArenaFee)]
    public void A_killed_program_costs_at_most_the_match_that_it_was_in(bool hasBegun, bool wasBooked, int change)
    {
        var id = Find("arena");
        WaitForSearch();
        var result = new MetaGameResult { Statistics = [new("gameMode", (int)MatchMode.Arena)] };
        State(id);
        if (hasBegun) Begin(id);
        if (wasBooked) PostResult(id, result);
        KillServer();
        // The match server may send a result again after a restart. It must not be booked twice,
        // so the change stays at 10 - 6 = 4.
        if (wasBooked) PostResult(id, result);
        Assert.Equal(StartingGold + change, Gold);

        var next = Find("arena");
        WaitForSearch();
        Assert.Equal((HttpStatusCode.NotFound, HttpStatusCode.OK), (State(id).Status, State(next).Status));
        PostResult(next, result);
        // No Begin was sent for this match, yet its result still costs the fee. Without an earlier
        // booked result the reward comes on top, 10 - 6 = 4 more; with one it does not, so the
        // gold ends at 4 - 6 = -2 from the start.
        Assert.Equal(StartingGold + change - ArenaFee + (wasBooked ? 0 : ArenaReward), Gold);
    }

    [Fact]
    public void The_advert_adds_half_of_what_was_booked_once_whatever_is_claimed()
    {
        var claim = new MatchRewardForAd { MatchId = "m1", Reward = new() { Xp = 900, Soft = 900, SeasonPoints = 900 } };
        Assert.Equal(HttpStatusCode.NotFound, Ask("POST", "/match/results/ad", token, claim).Status);
        var playerId = PostResult("m1", new() { Exp = 5, Soft = 8 });
        Ask("POST", "/lineBattlePass/charge/m1", Server.MatchServerToken, new SeasonPoints(playerId, 3));

        for (var i = 0; i < 2; i++)
        {
            var reply = Json.FromJson<MatchRewardForAdResult>(Ask("POST", "/match/results/ad", token, claim).Text)!;
            // Half of the booked 5, 8 and 3 is 2.5, 4 and 1.5, with halves rounded up; the claimed
            // 900 is ignored. The second round must give the same reply and the same totals: 5 + 3
            // experience, and 8 + 4 soft on top of the first 40.
            Assert.Equal((3, 4, 2), (reply.AdditionalReward!.Xp, reply.AdditionalReward.Soft, reply.AdditionalReward.SeasonPoints));
            Assert.Equal((8, 40 + 12), ((int)reply.Player!.Experience, (int)reply.Player.Soft));
        }
    }

    static void WaitForSearch() => Clock.SetUtc(Clock.UtcNow.AddSeconds(10));

    string Find(string mode) => (string)Ask("GET", "/match/find?type=automatic&mode=" + mode, token).Json["id"]!;

    Reply State(string id) => Ask("GET", "/match/state/" + id, token);

    void Begin(string id)
    {
        var playerId = Ask("GET", "/player/", token).Player["id"];
        Assert.Equal(HttpStatusCode.OK, Ask("POST", $"/match/{id}/begin?userId={playerId}", Server.MatchServerToken, "").Status);
    }

    HttpStatusCode Leave(string id) => Ask("DELETE", "/match/leave?matchId=" + id, token).Status;

    string PostResult(string matchId, MetaGameResult result)
    {
        var playerId = (string)Ask("GET", "/player/", token).Player["id"]!;
        // Overwrites the id in the caller's object, which lets one result be posted for several
        // matches.
        result.MatchId = matchId;
        Assert.Equal(HttpStatusCode.OK, Ask("POST", "/match/results?userId=" + playerId, Server.MatchServerToken, result).Status);
        return playerId;
    }
}
