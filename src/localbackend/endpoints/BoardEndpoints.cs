/*
 * Serves the rating boards, both all-time and weekly, and the olympiad's editions. The two
 * leaderboard routes read the same Ranking, which is built anew for each request from the whole
 * directory. The olympiad routes turn the word in their path into a week through WeekOf and leave
 * the standings and prizes to Olympiad.
 */
using System.Globalization;
using Game.Progression;
using Game.Util;
using LocalBackend.People;
using LocalBackend.Store;
using Microsoft.AspNetCore.Http;
using static Game.Progression.RatingRequests;

namespace LocalBackend.Endpoints;

/// <summary>The routes of the rating boards and the olympiad.</summary>
static class BoardEndpoints
{
    const int MostRows = 200, OlympiadTopRows = 100;

    public static void Map(Calls calls, PeopleDirectory people, Olympiad olympiad, Accounting accounting)
    {
        // Count refuses a missing number, so a request needs both keys. From 100 with a limit of
        // 500 skips 100 rows and returns at most 200.
        calls.MapQuery("/leaderboard", (request, me) => new TopPlayersWrapper
        {
            RatingPlayers = [.. Ranking(request, me).Skip(Count(request, FromKey)).Take(Math.Min(Count(request, LimitKey), MostRows))],
        });

        // Counts the rows ahead of the player's own: none ahead gives position 1.
        calls.MapQuery("/leaderboard/position", (request, me) => new PlayerPositionDef
        {
            Position = Ranking(request, me).TakeWhile(row => row.Id != me.Id).Count() + 1, Date = RichTime.FromUnixTime(people.Now),
        });

        calls.MapQuery("/olympiads/{type}", (request, _) => new OlympiadsWrapper { Olympiad = olympiad.Edition(WeekOf(request)) });

        calls.MapQuery("/olympiads/{type}/top", (request, _) =>
            new TopPlayersWrapper { OlympiadPlayers = [.. olympiad.Standings(WeekOf(request)).Take(OlympiadTopRows)] });

        calls.MapQuery("/olympiads/{type}/position", (request, me) =>
        {
            var week = WeekOf(request);
            // For the previous edition, the week comes from LastPlayed instead, so the result can
            // belong to another week than the path suggests.
            var result = olympiad.ResultOf(me, week == olympiad.Current.Previous ? olympiad.LastPlayed(me) : week);
            // FinalPosition counts from 0 and the reply from 1.
            return new PlayerPositionDef
            {
                Position = result.FinalPosition + 1, Date = RichTime.FromUnixTime(people.Now), OlympiadPlayer = result,
                Rewards = olympiad.WaitingPrizes(me, result),
            };
        });

        calls.MapCommand("GET", "/olympiads/previous/reward", (_, me) =>
        {
            // Collecting comes first, so the player in the reply is read afterwards.
            var reply = olympiad.Collect(me);
            reply.Player = accounting.Reply<Game.Meta.AuthResult>(me).Player;
            return reply;
        });

        // One total order, so that rows and position agree.
        IEnumerable<RatingPlayer> Ranking(HttpRequest request, SavedPlayer me)
        {
            // A missing or unreadable flag leaves the country filter off.
            var byCountry = bool.TryParse(request.Query[CountryKey], out var asked) && asked;
            Week? week = request.Query[ParameterKey] == WeeklyPeriodParam ? olympiad.Current : null;
            // The player's own row passes the country filter regardless, because the position is
            // found by walking down to it. Equal points are ordered by id.
            return people.All()
                .Where(person => !byCountry || person.Profile.CountryCode == (me.Player.CountryCode ?? "") || person.Id == me.Id)
                .Select(person => RowOf(person.Profile, week is { } current ? person.ScoreIn(current).Rating : person.Profile.RatingPoints))
                .OrderByDescending(row => row.Points)
                .ThenBy(row => row.Id, StringComparer.Ordinal);
        }

        Week WeekOf(HttpRequest request) => request.Route("type") switch
        {
            "previous" => olympiad.Current.Previous,
            "current" => olympiad.Current,
            "next" => olympiad.Current.Next,
            _ => throw Refusal.NotFound("no such edition"),
        };
    }

    static RatingPlayer RowOf(Game.Meta.Player player, int points) =>
        new(player.PlayerId, player.UserName, player.Level, points) { CountryCode = player.CountryCode };

    /// <summary>
    /// NumberStyles.None takes digits alone, so "-5", "+5" and " 5" are refused, as is a number too
    /// large for an int.
    /// </summary>
    static int Count(HttpRequest request, string key) =>
        int.TryParse(request.Query[key], NumberStyles.None, CultureInfo.InvariantCulture, out var count)
            ? count
            : throw Refusal.Malformed($"\"{key}\" is no count");
}
