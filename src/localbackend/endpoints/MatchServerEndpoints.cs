/*
 * Books what the match server reports: the start of a match, its result and the season points.
 * Results and season charges pass through store.Idempotent under a key of match and player, so a
 * repeated report is not booked twice. Book does the accounting for a result, and a developer's
 * simulated result uses it too. Amounts are checked for size before anything is booked, and the
 * fields of the result that Book fills in go back with the reply.
 */
using System.Text;
using Game.Backend;
using Game.Battle.Core;
using LocalBackend.Definitions;
using LocalBackend.People;
using LocalBackend.Store;
using Microsoft.AspNetCore.Http;

namespace LocalBackend.Endpoints;

/// <summary>The routes that the match server calls when a match begins and when it ends. Each is idempotent.</summary>
static class MatchServerEndpoints
{
    /// <summary>Far more than any match pays, and far less than would overflow a total.</summary>
    const int LargestAmount = 100_000;

    static readonly string gameMode = Keys.AsString(Keys.GameMode, normalize: true);

    public static void Map(Calls calls, PlayerStore store, GameDefinitions definitions, Accounting accounting, Olympiad olympiad)
    {
        calls.MapMatchServer("POST", "/match/{id}/begin", request =>
        {
            var saved = store.Find(request.Query["userId"].ToString()) ?? throw Refusal.NotFound("no such player");
            accounting.Begin(saved, request.Route("id"));
            return "{}";
        });

        calls.MapMatchServer("POST", "/match/results", request =>
        {
            var result = ResultOf(request);
            var id = request.Query["userId"].ToString();
            if (string.IsNullOrEmpty(result.MatchId)) throw Refusal.Malformed("which match?");
            // The key names both match and player, because each player of a match has a result of
            // their own.
            return store.Idempotent("result", $"{result.MatchId}/{id}", () =>
            {
                var saved = store.Find(id) ?? throw Refusal.NotFound("no such player");
                var levelUp = Book(result, saved);
                return Json.AsJsonString(new PlayerMatchResult
                {
                    LevelUp = levelUp,
                    MetaGameResult = result,
                    Player = accounting.Reply<Game.Meta.AuthResult>(saved).Player,
                    OlympiadResult = new() { FinalPoints = saved.Player.OlympiadPoints },
                });
            });
        }, forDeveloper: (request, me) =>
        {
            var result = ResultOf(request);
            // The fixed id replaces the one in the body, and Book is called directly, so each
            // simulated result counts as another match.
            result.MatchId = "simulated";
            CheckAmounts(result.SeasonPoints);
            Book(result, me);
            // The season points are added here, as Book leaves them out.
            me.SeasonPoints += Math.Max(0, result.SeasonPoints);
            return "{}";
        });

        calls.MapMatchServer("POST", "/lineBattlePass/charge/{matchId}", request =>
        {
            var charge = Calls.Body<SeasonPoints>(request);
            CheckAmounts(charge.Points);
            var matchId = (string?)request.RouteValues["matchId"];
            return store.Idempotent("season", $"{matchId}/{charge.PlayerId}", () =>
            {
                var saved = store.Find(charge.PlayerId ?? "") ?? throw Refusal.NotFound("no such player");
                var points = Math.Max(0, charge.Points);
                saved.SeasonPoints += points;
                // The points are shown with the last match only if that is the match they were
                // earned in. The total above grows either way.
                if (saved.LastMatch is { } booked && booked.Id == matchId) booked.Reward.SeasonPoints = points;
                return "{}";
            });
        });

        calls.MapPublic("GET", "/ip", request => Encoding.UTF8.GetBytes($"{request.HttpContext.Connection.RemoteIpAddress}"));

        // A match holds no resources here that need releasing.
        calls.MapMatchServer("GET", "/match/{id}/finish", _ => "{}");

        bool Book(MetaGameResult result, SavedPlayer saved)
        {
            accounting.Begin(saved, result.MatchId); // in case the report of the start was lost
            var player = saved.Player;
            // Kept from before the experience is added, to tell at the end whether the level rose.
            var level = definitions.LevelAt(player.Experience);
            player.Experience += Math.Max(0, result.Exp);
            // Honor only adds, up to the maximum. The currencies below may also shrink, but not
            // below 0.
            player.VictoryPoints = Math.Min(definitions.Common.PlayerMaxPoints, player.VictoryPoints + Math.Max(0, result.Honor));
            player.Soft = Math.Max(0, player.Soft + result.Soft);
            player.Hard = Math.Max(0, player.Hard + (result.Hard ?? 0));
            player.Corn = Math.Max(0, player.Corn + result.Corns);
            // Null when the statistics or this key are missing; the match then does not count as
            // an arena match.
            var mode = (MatchMode?)result.Statistics?.Find(v => v.Key == gameMode)?.Value;
            // A loss is cut to what the player has: with 20 points, a change of -50 becomes -20.
            // The olympiad gets the cut figure as well.
            var ratingChange = Math.Max(result.Rating, -player.RatingPoints);
            player.RatingPoints += ratingChange;
            // Replaces the points the server reported, so the reply carries what the olympiad
            // booked.
            result.OlympiadPoints = olympiad.Book(saved, mode, result.Place, ratingChange);
            player.GameCount++;
            accounting.SeasonOf(saved).Count(result.Statistics ?? []);
            if (mode == MatchMode.Arena)
            {
                // Must be tested before the counter grows, as the reward is for the first arena
                // match alone.
                if (player.HardModeGameCount == 0) player.Hard += definitions.Common.ArenaReward;
                player.HardModeGameCount++;
            }
            // Another match that the player may be in by now stays untouched.
            if (saved.Match?.Id == result.MatchId) saved.Match = null;
            saved.LastMatch = new()
            {
                Id = result.MatchId!, Reward = new() { Xp = Math.Max(0, result.Exp), Soft = Math.Max(0, result.Soft) },
            };
            // Items without a stored stock are skipped. Using 5 of 3 leaves 0, and a negative
            // count takes nothing rather than adding.
            foreach (var used in result.ConsumableReduces ?? [])
                if (saved.Consumables.TryGetValue(used.Id, out var stock))
                    saved.Consumables[used.Id] = Math.Max(0, stock - Math.Max(0, used.Count));
            return definitions.LevelAt(player.Experience) > level;
        }
    }

    static MetaGameResult ResultOf(HttpRequest request)
    {
        var result = Calls.Body<MetaGameResult>(request);
        // A missing Hard counts as 0. SeasonPoints is not covered here, so a caller that books it
        // has to check it separately.
        CheckAmounts(result.Exp, result.Soft, result.Honor, result.Rating, result.OlympiadPoints, result.Hard ?? 0, result.Corns);
        return result;
    }

    static void CheckAmounts(params int[] amounts)
    {
        // The limit itself is allowed in both directions: 100,000 passes and 100,001 is refused.
        if (amounts.Any(amount => amount is < -LargestAmount or > LargestAmount)) throw Refusal.Malformed("no match pays that much");
    }
}
