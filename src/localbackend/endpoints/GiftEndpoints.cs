/*
 * Hands out the daily and newcomer gifts and runs the roulette and the thimble game. Entries of
 * these four lists point into one library, where the actual prize stands. What a player has taken
 * is kept in me.Gifts, by day for the daily gifts and games and for good for the newcomer gifts.
 * Take and Play both grant the prize before they build the reply, so the reply comes from the
 * account as it then stands.
 */
using System.Globalization;
using Game.Progression;
using Game.Util;
using LocalBackend.Definitions;
using LocalBackend.Store;
using Microsoft.AspNetCore.Http;

namespace LocalBackend.Endpoints;

/// <summary>The routes of the daily and newcomer gifts and of the two daily games. A day ends at UTC midnight.</summary>
static class GiftEndpoints
{
    // The client's countdown and this clock may differ a little.
    const int CountdownMs = 1000;

    /// <summary>The free roll, and two after adverts.</summary>
    const int RollsPerDay = 3;

    public static void Map(Calls calls, GameDefinitions definitions, Accounting accounting)
    {
        var gifts = definitions.Gifts;

        calls.MapQuery("/gifts", (_, _) => Library(gifts));

        // Lists what was not taken today. The ids are looked up by day, so a gift returns when the
        // day number changes.
        calls.MapQuery("/gifts/daily_bonuses", (_, me) => new DailyBonusWrapper
        {
            Bonuses =
            [
                .. gifts.Daily
                    .ExceptBy(me.Gifts.Daily.On(Today()), entry => entry.Id)
                    .Select(entry => new DailyBonusItemWrapper { Id = entry.Id, GiftId = entry.Gift, GiftType = KindOf(entry) }),
            ],
        });

        calls.MapCommand("GET", "/gifts/daily_bonuses/take/{id:int}", (request, me) =>
        {
            var (entry, today) = (Find(gifts.Daily, request), Today());
            if (me.Gifts.Daily.On(today).Contains(entry.Id)) throw Refusal.WrongState("it was taken today");
            // The id is stored under the same day number that was checked, even if midnight passes
            // in between.
            me.Gifts.Daily.Add(today, entry.Id);
            return Take(me, entry);
        });

        // Days counts from 0 and the shown Day from 1, so a gift with Days 2 is shown as day 3.
        calls.MapQuery("/gifts/newbie_bonuses", (_, me) => new NewcomerBonusWrapper
        {
            Bonuses =
            [
                .. gifts.Newcomer.ExceptBy(me.Gifts.NewcomerTaken, entry => entry.Id).Select(entry => new NewcomerBonusItemWrapper
                {
                    Id = entry.Id, Day = entry.Days + 1, GiftId = entry.Gift, GiftType = KindOf(entry), LeftTime = LeftTime(me, entry),
                }),
            ],
        });

        calls.MapCommand("GET", "/gifts/newbie_bonuses/take/{id:int}", (request, me) =>
        {
            var entry = Find(gifts.Newcomer, request);
            // Readiness is tested first, so asking too early does not use the gift up. Add then
            // checks and records in one step, returning false for an id it already holds.
            if (LeftTime(me, entry) > CountdownMs) throw Refusal.WrongState("it is not ready");
            if (!me.Gifts.NewcomerTaken.Add(entry.Id)) throw Refusal.WrongState("it was taken already");
            return Take(me, entry);
        });

        calls.MapQuery("/gifts/roulette",
            (_, me) => new RouletteWrapper { OpenDate = OpenDate(me.Gifts.Roulette), Items = Items(gifts.Roulette) });

        calls.MapQuery("/gifts/wheel", (_, me) => new WheelWrapper { OpenDate = OpenDate(me.Gifts.Thimble), Wheel = Items(gifts.Thimble) });

        // The whole list stays in play until the day's rolls are used up, so the same item can be
        // won more than once a day.
        calls.MapCommand("POST", "/gifts/roulette/thimble", (_, me) =>
            Play(me, gifts.Roulette, me.Gifts.Roulette, won => won.Count < RollsPerDay ? gifts.Roulette : []));

        // The body lists what was won so far, but only the stored list can be trusted.
        calls.MapCommand("POST", "/gifts/wheel/thimble", (_, me) =>
            Play(me, gifts.Thimble, me.Gifts.Thimble, won => [.. gifts.Thimble.ExceptBy(won, entry => entry.Id)]));

        // Whole days since the Unix epoch. Multiplied by MsPerDay, the number gives that day's
        // midnight in UTC.
        long Today() => accounting.Now / SavedGifts.MsPerDay;

        string KindOf(GiftEntry entry) => gifts.Library[entry.Gift].Kind;

        // Milliseconds until the gift is ready, or 0 once it is. NewcomerSince must be set by
        // then, and an int has room for a little over 24 days.
        int LeftTime(SavedPlayer me, NewcomerEntry entry) =>
            (int)Math.Max(0, me.Gifts.NewcomerSince!.Value + entry.Days * SavedGifts.MsPerDay - accounting.Now);

        string OpenDate(DailyTakings takings)
        {
            var today = Today();
            // With nothing taken today this is the midnight just past, so the game is open; after
            // the first taking it is the next midnight. For the roulette it thus tells when the
            // free roll returns, not whether rolls after adverts remain.
            return Text((takings.On(today).Count == 0 ? today : today + 1) * SavedGifts.MsPerDay);
        }

        List<ThimbleItem> Items(GameItemEntry[] game) =>
        [
            .. game.Select((item, i) => new ThimbleItem { Id = item.Id, Position = i + 1, GiftId = item.Gift, GiftType = KindOf(item) }),
        ];

        RewardsWrapper Take(SavedPlayer me, GiftEntry entry)
        {
            var loot = accounting.Grant(me, gifts.Library[entry.Gift]);
            var reply = accounting.Reply<RewardsWrapper>(me);
            reply.Gift = new() { Id = entry.Gift, Date = Text(accounting.Now) };
            reply.Loot = loot;
            return reply;
        }

        // Plays one round of either game. The leftAfter function gets the ids won today and
        // returns the entries that can still be won, which is the only difference in rules between
        // the two.
        ThimbleWrapper Play(SavedPlayer me, GameItemEntry[] game, DailyTakings takings, Func<IReadOnlyList<int>, GameItemEntry[]> leftAfter)
        {
            var today = Today();
            // The pattern matches an array with at least one entry, so the weighted pick never
            // gets an empty one.
            if (leftAfter(takings.On(today)) is not [_, ..] left) throw Refusal.WrongState("nothing is left to win today");
            var won = Random.Shared.PickWeighted(left, entry => entry.Weight);
            takings.Add(today, won.Id);
            var loot = accounting.Grant(me, gifts.Library[won.Gift]);
            var reply = accounting.Reply<ThimbleWrapper>(me);
            // Looked up in the full game, not in what was left, so that Position matches the list
            // the client was shown.
            reply.Item = Items(game).Find(item => item.Id == won.Id);
            reply.Loot = loot;
            return reply;
        }
    }

    static BonusWrapper Library(GiftsFile gifts)
    {
        var library = new BonusWrapper { Boxes = [], Hards = [], Softs = [], Consumables = [] };
        foreach (var (id, prize) in gifts.Library)
        {
            switch (prize.Type)
            {
                case RewardType.Box: library.Boxes.Add(new() { Id = id, Count = prize.Count, BoxKey = prize.Chest }); break;
                case RewardType.Hard: library.Hards.Add(new() { Id = id, Count = prize.Count }); break;
                case RewardType.Soft: library.Softs.Add(new() { Id = id, Count = prize.Count }); break;
                // Everything else must be a consumable: a kind that is missing from ConsumableIds
                // throws.
                default:
                    library.Consumables.Add(new() { Id = id, Count = prize.Count, ConsumableId = PrizeEntry.ConsumableIds[prize.Kind] });
                    break;
            }
        }
        return library;
    }

    static T Find<T>(T[] entries, HttpRequest request) where T : GiftEntry
    {
        // The routes constrain the id to an int, so parsing it cannot fail.
        var id = int.Parse(request.Route("id"), CultureInfo.InvariantCulture);
        return Array.Find(entries, entry => entry.Id == id) ?? throw Refusal.NotFound("no such gift");
    }

    static string Text(long unixMs) => RichTime.FromUnixTime(unixMs).ToIsoString();
}
