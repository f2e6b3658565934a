/*
 * Takes a player from searching for a match to receiving its definition, and pays the advert bonus
 * afterwards. The find route puts a queued match on the saved player, and the state route answers
 * 204 until its ready time, then generates the definition through HandOut and keeps it on the
 * match. Leaving is possible only before that definition exists. The bonus route works from the
 * last booked result, not from the queued match.
 */
using System.Globalization;
using System.Text;
using Game.Backend;
using Game.Battle.Core;
using LocalBackend.Definitions;
using LocalBackend.Matches;
using LocalBackend.People;
using LocalBackend.Store;
using Microsoft.AspNetCore.Http;

namespace LocalBackend.Endpoints;

/// <summary>The match search, and the advert bonus after a match.</summary>
static class QueueEndpoints
{
    /// <summary>How long a client polls for its match before it gives up, in ms.</summary>
    const int WaitTime = 30000;

    public static void Map(
        Calls calls, GameDefinitions definitions, Accounting accounting, MatchGenerator matches, PeopleDirectory people, Parties parties)
    {
        calls.MapQuery("/match/settings", (request, _) =>
        {
            var mode = definitions.Mode(ModeOf(request));
            return new MatchSettingsDef
            {
                Mode = mode.Name, MaxPlayers = mode.Players, MinPlayers = 1, StartTime = mode.StartMs, SearchTime = mode.SearchMs,
                WaitTime = WaitTime,
            };
        });

        // A client that gives up sends no leave, so a new search replaces the old one. Food is taken by the result, never refused here.
        calls.MapCommand("GET", "/match/find", (request, saved) =>
        {
            var mode = ModeOf(request);
            // The entry fee is only checked here; this handler deducts nothing.
            if (saved.Player.Hard < accounting.EntryFeeOf(mode)) throw Refusal.NotEnough("hard currency");
            // Both branches must leave a match on the player, because the lines below read it
            // without a null check. An empty partyId counts as none and starts a search alone.
            if (request.Query["partyId"] is [{ Length: > 0 } partyId]) parties.StartMatch(saved.Id, partyId);
            else saved.Match = QueuedMatch.Start(mode, definitions, accounting.Now);
            var match = saved.Match!;
            match.Map = request.Query["map"];
            // A missing or unreadable number becomes null and is no error: "4" gives 4, "x" gives
            // null.
            match.MaxPlayers = int.TryParse(request.Query["maxPlayers"], CultureInfo.InvariantCulture, out var limit) ? limit : null;
            match.BotStrategy = request.Query["botStrategy"];
            return new { id = match.Id };
        });

        calls.MapCommand("GET", "/match/state/{id}", (request, saved) =>
        {
            if (saved.Match is not { } match || match.Id != (string?)request.RouteValues["id"]) throw Refusal.NotFound("no such match");
            // The waiting time matters only until the definition exists; after that, each poll
            // gets it at once.
            if (match.Definition == null && accounting.Now < match.ReadyAt)
            {
                request.HttpContext.Response.StatusCode = StatusCodes.Status204NoContent;
                return null;
            }
            // The definition is generated on the first poll after the ready time and stored, so
            // repeated polls get the same battle. Without that, each would draw a new random
            // number and so might differ. The group header therefore counts only on that first
            // poll.
            return Encoding.UTF8.GetBytes(match.Definition ??= HandOut(saved, match, request.Headers["X-Accept-Group"]));
        });

        calls.MapCommand("DELETE", "/match/leave", (request, saved) =>
        {
            // A repeated leave, or one for a match since replaced, is answered without an error
            // and changes nothing.
            if (saved.Match is not { } match || match.Id != request.Query["matchId"]) return null;
            if (match.Definition != null) throw new Refusal(StatusCodes.Status422UnprocessableEntity, "StateError", "the match has begun");
            saved.Match = null;
            return null;
        });

        // The amounts come from what was booked, not from the claim.
        calls.MapCommand("POST", "/match/results/ad", (request, saved) =>
        {
            var claim = Calls.Body<MatchRewardForAd>(request);
            if (saved.LastMatch is not { } booked || booked.Id != claim.MatchId) throw Refusal.NotFound("no such result");
            var reward = booked.Reward;
            // The bonus is half of each booked amount, rounded up: 25 gives (25 + 1) / 2 = 13, 24
            // gives 12 and 0 gives 0.
            var bonus = new MatchRewardXpSoft { Xp = Half(reward.Xp), Soft = Half(reward.Soft), SeasonPoints = Half(reward.SeasonPoints) };
            // The flag lets the bonus be booked once per result. A repeated claim still gets the
            // same amounts in its reply, but the player's totals stay as they are.
            if (!booked.IsBonusPaid)
            {
                booked.IsBonusPaid = true;
                saved.Player.Experience += bonus.Xp;
                saved.Player.Soft += bonus.Soft;
                saved.SeasonPoints += bonus.SeasonPoints;
            }
            var reply = accounting.Reply<MatchRewardForAdResult>(saved);
            reply.AdditionalReward = bonus;
            return reply;
        });

        // Only now is the loadout final.
        string HandOut(SavedPlayer saved, QueuedMatch match, string? group)
        {
            // The mate stays null for a match without one, and also when the directory no longer
            // finds that player.
            var options = new MatchOptions
            {
                Id = match.Id, Map = match.Map, MaxPlayers = match.MaxPlayers, BotStrategy = match.BotStrategy, Group = group,
                Mate = match.Mate is { } mate ? people.Find(mate)?.Profile : null,
            };
            var player = accounting.Reply<Game.Meta.AuthResult>(saved).Player!;
            return Json.AsJsonString(matches.Generate(player, match.Mode, options, Random.Shared.Next()));
        }
    }

    static MatchMode ModeOf(HttpRequest request) => MatchModeExtensions.GetModeByName(request.Query["mode"]);

    /// <summary>Rounded up.</summary>
    static int Half(int amount) => (amount + 1) / 2;
}
