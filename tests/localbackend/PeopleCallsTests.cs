/*
 * Covers what involves other players: friends, parties, leaderboards and the weekly olympiad,
 * including the computer-run players marked " [bot]". Each test starts on a fixed Wednesday, signs
 * in its accounts and moves Clock with Pass or SetUtc instead of waiting. Play posts a match
 * result with the match server's token, which is how ratings and olympiad points come about. Get
 * insists on status 200, so expected refusals go through Ask.
 */
using System.Net;
using Game.Battle.Core;
using GameEngine;
using LocalBackend.People;
using Newtonsoft.Json.Linq;

namespace Tests.LocalBackend;

public class PeopleCallsTests : BackendFixture
{
    /// <summary>
    /// Midweek leaves room to let a few days pass before the week changes on Monday, 10 March.
    /// </summary>
    static readonly DateTime wednesday = new(2031, 3, 5, 12, 0, 0, DateTimeKind.Utc);

    public PeopleCallsTests() => Clock.SetUtc(wednesday);

    [Fact]
    public void Two_accounts_become_friends_and_nobody_else_can_touch_their_invitation()
    {
        var (ann, bob, eve) = (SignIn(), SignIn(), SignIn());
        var offer = $"/friends/invites/offer/{Me(bob)["code"]}";
        var path = "/friends/invites/" + Get(offer, ann)["invite"]!["id"];
        Assert.Equal("DUPLICATE_ERROR", (string?)Ask("GET", offer, ann).Json["type"]);
        // Bob uses his own code here, and inviting oneself is refused.
        Assert.Equal("ConsistencyError", Ask("GET", offer, bob).Error);
        Assert.Empty(Get("/friends/invites", eve)["getInvites"]!);
        (string Verb, string Path, string Token)[] forbidden =
        [
            ("GET", "/confirm", eve), ("GET", "/unconfirm", eve), ("DELETE", "", eve), ("GET", "/confirm", ann), ("DELETE", "", bob),
        ];
        // Eve has no part in the invitation, Ann as its sender cannot answer it, and Bob as its
        // receiver cannot withdraw it. All get the same NotFound, which does not reveal that the
        // invitation exists.
        Assert.All(forbidden, call => Assert.Equal(HttpStatusCode.NotFound, Ask(call.Verb, path + call.Path, call.Token).Status));

        Restart();
        Get(path + "/confirm", bob);
        // Confirming uses the invitation up, and a new offer between friends is an invalid state.
        Assert.Equal(HttpStatusCode.NotFound, Ask("GET", path + "/confirm", bob).Status);
        Assert.Equal("INVALID_STATE", (string?)Ask("GET", offer, ann).Json["type"]);
        // Asking for /friends is what marks a player as online. Since the restart Bob has not
        // asked yet when Ann looks, but Ann has when Bob looks.
        Assert.False((bool)Get("/friends", ann)["players"]!.Single()["isOnline"]!);
        Assert.True((bool)Get("/friends", bob)["players"]!.Single()["isOnline"]!);

        // One side ends the friendship and it is gone from the other side's list too.
        Ask("DELETE", $"/friends/{Me(ann)["id"]}", bob);
        Assert.Empty(Get("/friends", ann)["players"]!);
    }

    [Fact]
    public void Each_member_of_a_real_party_gets_a_duo_with_a_marked_copy_of_the_other()
    {
        var (ann, bob) = Friends();
        var id = Get($"/party/invites/offer/{Me(bob)["id"]}", ann)["invite"]!["id"];
        var eve = SignIn();
        foreach (var path in new[] { $"/party/invites/{id}", $"/party/invites/{id}/confirm", $"/match/find?mode=duo&partyId={id}" })
            Assert.Equal(HttpStatusCode.NotFound, Ask("GET", path, eve).Status);
        Assert.Equal(HttpStatusCode.NotFound, Ask("GET", $"/party/invites/{id}/confirm", ann).Status);

        Pass(32); // late, but within the grace
        // After 32 seconds the invitation is no longer listed, yet confirming it still works; the
        // next test shows that 34 seconds are too many.
        Assert.Empty(Get("/party/invites", bob)["getInvites"]!);
        var party = Get($"/party/invites/{id}/confirm", bob)["party"]!["id"];
        // The match id stays empty until a member searches. Bob's search alone is enough to give
        // both members a match.
        Assert.Equal("", (string?)Get($"/party/{party}", ann)["party"]!["matchId"]);
        Get($"/match/find?mode=duo&partyId={party}", bob);
        Assert.Equal(HttpStatusCode.NotFound, Ask("GET", $"/party/{party}", eve).Status);

        Pass(5);
        foreach (var (member, other) in new[] { (ann, bob), (bob, ann) })
        {
            // Each member looks up the match in the party as he sees it and reads that match's
            // state with his own token.
            var hive = Get($"/match/state/{Get($"/party/{party}", member)["party"]!["matchId"]}", member).ToObject<EntireHive>()!;
            // The first player's team is taken as the member's own; it must hold exactly one
            // computer-run mate, named after the friend.
            var mate = hive.Players!.Single(actor => actor.IsAi && actor.Team == hive.Players![0].Team);
            Assert.Equal($"{Me(other)["nickname"]} [bot]", mate.DisplayName);
        }
    }

    [Fact]
    public void A_party_ends_when_it_is_replaced_withdrawn_too_late_or_left_without_a_match()
    {
        var (ann, bob) = Friends();
        string Offer()
        {
            // Keeps Bob online, because an offer to a friend who is offline is answered with
            // Conflict.
            Get("/friends", bob);
            return $"{Get($"/party/invites/offer/{Me(bob)["id"]}", ann)["invite"]!["id"]}";
        }
        HttpStatusCode Confirm(string id) => Ask("GET", $"/party/invites/{id}/confirm", bob).Status;

        // The offers are made from left to right, so the second one cancels the first.
        var (replaced, expired) = (Offer(), Offer());
        Assert.True((bool)Get($"/party/invites/{replaced}", ann)["invite"]!["isCanceled"]!);
        Pass(34);
        Assert.Equal([HttpStatusCode.Conflict, HttpStatusCode.Conflict], [Confirm(replaced), Confirm(expired)]);
        Assert.Equal(HttpStatusCode.Conflict, Ask("GET", $"/party/invites/offer/{Me(bob)["id"]}", ann).Status); // offline by now

        var withdrawn = Offer();
        Confirm(withdrawn);
        Assert.Equal(HttpStatusCode.OK, Ask("DELETE", $"/party/invites/{withdrawn}", ann).Status);
        Assert.Equal(HttpStatusCode.NotFound, Ask("GET", $"/party/{withdrawn}", bob).Status);

        // Confirmed but never used for a match search: after 31 seconds the party no longer
        // exists.
        var abandoned = Offer();
        Confirm(abandoned);
        Pass(31);
        Assert.Equal(HttpStatusCode.NotFound, Ask("GET", $"/party/{abandoned}", ann).Status);
    }

    [Fact]
    public void Computer_run_players_answer_after_some_seconds_and_mostly_with_yes()
    {
        var token = SignIn();
        // A computer-run player's invitation code is the first seven characters of the nickname in
        // capitals, so the whole top hundred can be invited from the board.
        foreach (var row in Get("/leaderboard?limit=100&from=0", token)["players"]!)
            Get($"/friends/invites/offer/{((string)row["nickname"]!)[..7].ToUpperInvariant()}", token);
        // Nobody has answered after 3.9 seconds; after 10 all have, and no sent invitation is left
        // open. The range allows for some refusals but requires at least one.
        Pass(3.9);
        Assert.Empty(Get("/friends", token)["players"]!);
        Pass(6.1);
        Assert.InRange(Get("/friends", token)["players"]!.Count(), 68, 99);
        Assert.Empty(Get("/friends/invites", token)["sendInvites"]!);
    }

    [Theory, InlineData(""), InlineData("&byCountry=True"), InlineData("&path=weekRatingPoints")]
    public void A_board_is_sorted_marks_its_bots_and_has_the_player_at_his_position(string filter)
    {
        var token = SignIn();
        Play(token, MatchMode.Classic, place: 1, rating: 40);
        // Positions count from 1 and "from" counts from 0, hence the minus one.
        var position = (int)Get($"/leaderboard/position?{filter}", token)["position"]!;
        var own = Get($"/leaderboard?limit=1&from={position - 1}{filter}", token)["players"]!.Single();
        Assert.Equal((Me(token)["id"], 40), (own["id"], (int)own["ratingPoints"]!));

        var rows = Get($"/leaderboard?limit=999&from=0{filter}", token)["players"]!.ToList();
        // 999 rows are asked for, but the board hands out 200 at most.
        Assert.InRange(rows.Count, 25, 200);
        // OrderByDescending keeps the order of equal ratings, so ties do not break the comparison.
        Assert.Equal(rows.OrderByDescending(row => (int)row["ratingPoints"]!), rows);
        Assert.All(rows.Where(row => $"{row["id"]}" != $"{own["id"]}"), row => Assert.EndsWith(" [bot]", (string?)row["nickname"]));
    }

    [Fact]
    public void The_olympiad_counts_wins_ends_on_monday_and_pays_once()
    {
        var token = SignIn();
        Assert.Equal(HttpStatusCode.NotFound, Ask("GET", "/olympiads/current/position", token).Status);
        Assert.All(["previous", "current"], type => Assert.Equal(100, Get($"/olympiads/{type}/top", token)["olympiadResults"]!.Count()));

        (MatchMode Mode, int Place)[] matches = [(MatchMode.Arena, 1), (MatchMode.Duel, 1), (MatchMode.Duel, 2), (MatchMode.Classic, 1)];
        // An arena win brings 10 points and a duel win 5; second place and classic matches bring
        // none. The query is lazy, so the matches are played while the assertion reads it.
        Assert.Equal([10, 5, 0, 0], matches.Select(match => (int)Play(token, match.Mode, match.Place)["result"]!["olympiadPoints"]!));
        for (var i = 0; i < 40; i++) Play(token, MatchMode.Arena, place: 1, rating: 10); // more than anybody else wins in a week
        var result = Get("/olympiads/current/position", token)["olympiadResult"]!;
        // Points are 10 + 5 + 40 * 10 = 415. Plays are 3 + 40 because the classic match does not
        // count, wins are 2 + 40, and position 0 is the top.
        Assert.Equal([415, 43, 42, 0], new[] { "points", "playsCount", "winsCount", "position" }.Select(key => (int)result[key]!));
        Assert.Equal(HttpStatusCode.NotFound, Ask("GET", "/olympiads/previous/reward", token).Status);

        Clock.SetUtc(new(2031, 3, 10));
        Restart();
        // Both are kept from before the claim, to compare with later.
        var (final, hard) = (Ask("GET", "/olympiads/previous/top", token).Text, (int)Me(token)["hard"]!);
        Assert.Equal(0, (int)Me(token)["olympiadPoints"]!);
        Assert.Equal(3, Get("/olympiads/previous/position", token)["rewards"]!.Count());
        var player = Get("/olympiads/previous/reward", token)["player"]!.ToObject<Game.Meta.Player>()!;
        // The three rewards are 60 hard, the gold status and one boost.
        Assert.Equal((hard + 60, true, 1), (player.Hard, player.Statuses!.ToArray().HasGold(), player.Boosts!.Count));

        // Goes back into the week that has ended, plays there, and returns to the Sunday before
        // the next change. The prize must not be paid again and the final standings must stay as
        // they were.
        Clock.SetUtc(wednesday);
        Play(token, MatchMode.Classic, place: 5);
        Clock.SetUtc(new(2031, 3, 16));
        Assert.Equal(HttpStatusCode.Conflict, Ask("GET", "/olympiads/previous/reward", token).Status);
        Assert.Empty(Get("/olympiads/previous/position", token)["rewards"]!);
        Assert.Equal(Standings(final), Standings(Ask("GET", "/olympiads/previous/top", token).Text));

        // Only ids and points are compared, so other fields of a row may change.
        static string[] Standings(string json) =>
            [.. JObject.Parse(json)["olympiadResults"]!.Select(row => $"{row["playerId"]} {row["points"]}")];
    }

    [Fact]
    public void An_olympiad_prize_waits_for_a_winner_who_is_away_for_weeks()
    {
        var token = SignIn();
        Play(token, MatchMode.Arena, place: 1);
        Pass(40 * 86_400);
        // Playing again after 40 days must not push out the unclaimed arena result: a week later
        // it is still offered as the previous olympiad, and it is paid once.
        Play(token, MatchMode.Classic, place: 5);
        Pass(7 * 86_400);
        var result = Get("/olympiads/previous/position", token);
        Assert.True((int)result["olympiadResult"]!["points"]! > 0 && result["rewards"]!.Any());

        var hard = (int)Me(token)["hard"]!;
        Assert.True((int)Get("/olympiads/previous/reward", token)["player"]!["hard"]! > hard);
        Assert.Equal(HttpStatusCode.Conflict, Ask("GET", "/olympiads/previous/reward", token).Status);
    }

    [Fact]
    public void The_week_starts_anew_on_monday_and_its_board_moves_from_day_to_day()
    {
        const string board = "/leaderboard?limit=1&path=weekRatingPoints&from=";
        var token = SignIn();
        int PointsAt(int index) => (int)Get(board + index, token)["players"]![0]!["ratingPoints"]!;
        // Looks up the player's own row through his position, so it also checks that position and
        // board agree.
        int OwnPoints() => PointsAt((int)Get("/leaderboard/position?path=weekRatingPoints", token)["position"]! - 1);
        Play(token, MatchMode.Classic, place: 1, rating: 30);
        Play(token, MatchMode.Classic, place: 20, rating: -8);
        var best = PointsAt(0);
        Pass(86_400);
        // Own points are 30 - 8 = 22, while the leader's have grown overnight without a request.
        Assert.Equal((22, true), (OwnPoints(), PointsAt(0) > best));

        // The end of the current week is the first moment of the next one: a Monday, with the
        // player and the leader both at 0.
        Clock.SetUtc(DateTime.UnixEpoch.AddMilliseconds(Week.At(Clock.UnixMilliseconds).End));
        Assert.Equal((DayOfWeek.Monday, 0, 0), (Clock.UtcNow.DayOfWeek, OwnPoints(), PointsAt(0)));
    }

    [Fact]
    public void A_keen_player_climbs_the_board_faster_than_the_others_move()
    {
        var token = SignIn();
        List<int> places = [];
        for (var day = 0; day < 7; day++)
        {
            // Eight matches of 10 points make 80 a day, which has to outpace the growth of the
            // others.
            for (var match = 0; match < 8; match++) Play(token, MatchMode.Classic, place: 4, rating: 10);
            Pass(86_400);
            places.Add((int)Get("/leaderboard/position", token)["position"]!);
        }
        // Distinct makes this strict: a place that stays the same for a day fails as well as a
        // fall.
        Assert.Equal(places.Distinct().OrderDescending(), places);
        Assert.InRange(places[0] - places[^1], 100, 600);
    }

    static void Pass(double seconds) => Clock.SetUtc(Clock.UtcNow.AddSeconds(seconds));

    JObject Get(string path, string token)
    {
        var reply = Ask("GET", path, token);
        // The message carries path, status and body, since these calls are mostly nested in other
        // expressions.
        Assert.True(reply.Status == HttpStatusCode.OK, $"{path}: {reply.Status} {reply.Text}");
        return reply.Json;
    }

    JToken Me(string token) => Get("/player", token)["player"]!;

    /// <summary>Two accounts that have invited each other, which makes them friends. The second one is online.</summary>
    (string, string) Friends()
    {
        var (ann, bob) = (SignIn(), SignIn());
        Get($"/friends/invites/offer/{Me(bob)["code"]}", ann);
        // The offer in the other direction completes the friendship, so no confirm is needed.
        Get($"/friends/invites/offer/{Me(ann)["code"]}", bob);
        Get("/friends", bob);
        return (ann, bob);
    }

    JObject Play(string token, MatchMode mode, int place, int rating = 0)
    {
        var result = new MetaGameResult
        {
            MatchId = $"{Guid.NewGuid()}", Place = place, Rating = rating,
            Statistics = [new(Keys.AsString(Keys.GameMode, normalize: true), (int)mode)],
        };
        return Ask("POST", $"/match/results?userId={Me(token)["id"]}", Server.MatchServerToken, result).Json;
    }
}
