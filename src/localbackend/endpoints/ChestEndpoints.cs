/*
 * Runs a chest from purchase to opening. The chest itself lies in the player's Boxes, while
 * ChestsReadyAt holds the moment it is ready, and only from the time it is tapped or its wait is
 * paid off. Tap, open and both skips share that entry, and opening removes it together with the
 * chest. The first chest a player buys is special: it needs no wait, has fixed contents and allows
 * one extra card draw after an advert.
 */
using Game.Backend;
using Game.Meta;
using Game.RequestModels;
using LocalBackend.Definitions;
using LocalBackend.Store;
using Microsoft.AspNetCore.Http;

namespace LocalBackend.Endpoints;

/// <summary>
/// The chest routes. Chests are bought with victory points, unlocked one at a time, sped up with hard currency or an advert, and
/// opened.
/// </summary>
static class ChestEndpoints
{
    const double MsPerHour = 3_600_000;

    // The client opens a chest by itself when its own countdown of whole seconds ends; the two clocks may differ a little.
    const int CountdownMs = 1000;

    public static void Map(Calls calls, GameDefinitions definitions, Accounting accounting)
    {
        var rules = definitions.Chests;

        calls.MapCommand("GET", "/box/spawn", (_, me) =>
        {
            var player = me.Player;
            var price = definitions.Common.PlayerSpawnBoxPoints;
            if (player.VictoryPoints < price) throw Refusal.NotEnough("victory points");
            var chests = player.Boxes ??= [];
            // Finds the lowest position that no chest holds: with 0 and 2 taken, it is 1. The
            // default of -1 means that all are full.
            var free = Enumerable.Range(0, rules.Slots).FirstOrDefault(i => chests.TrueForAll(c => c.Position != i), -1);
            if (free < 0) throw Refusal.WrongState("no slot is free");
            player.VictoryPoints -= price;
            // The kinds repeat in the order of the loop: with five kinds, a BoxLoopNo of 7 takes
            // index 2.
            chests.Add(new BoxDef
            {
                Id = Guid.NewGuid().ToString("N"),
                Position = free,
                BoxType = rules.Loop[player.BoxLoopNo % rules.Loop.Length],
            });
            // The counter is compared before it grows, so only the purchase made at 0 marks its
            // chest as the first.
            if (player.BoxLoopNo++ == 0) me.FirstChest = chests[^1].Id;
            return accounting.Reply<AuthResult>(me);
        });

        calls.MapCommand("GET", "/box/{id}/tap", (request, me) =>
        {
            var chest = Chest(request, me);
            if (me.ChestsReadyAt.ContainsKey(chest.Id)) throw Refusal.WrongState("it unlocks already");
            // A chest that is ready but unopened keeps its entry without blocking others, since
            // only moments still to come count.
            if (me.ChestsReadyAt.Values.Any(ready => ready > accounting.Now)) throw Refusal.WrongState("another chest is unlocking");
            me.ChestsReadyAt[chest.Id] = accounting.Now + WholeWait(chest, me);
            me.Player.LastBoxTappedAt = accounting.Now;
            return accounting.Reply<AuthResult>(me);
        });

        calls.MapCommand("GET", "/box/{id}/open", (request, me) =>
        {
            var chest = Chest(request, me);
            // A chest that was never tapped has no entry and stays locked, however short its wait.
            if (!me.ChestsReadyAt.TryGetValue(chest.Id, out var ready) || ready > accounting.Now + CountdownMs)
                throw Refusal.WrongState("it is locked");
            me.Player.Boxes!.Remove(chest);
            me.ChestsReadyAt.Remove(chest.Id);
            var loot = accounting.Give(me, Contents(chest, me));
            var reply = accounting.Reply<Box>(me);
            reply.Loot = loot;
            reply.Type = chest.BoxType;
            return reply;
        });

        calls.MapQuery("/box/{id}/skip/cost", (request, me) =>
        {
            var cost = SkipCost(Chest(request, me), me);
            var reply = accounting.Reply<SkipCostDef>(me);
            reply.Cost = cost;
            return reply;
        });

        calls.MapCommand("GET", "/box/{id}/skip/hard", (request, me) =>
        {
            var chest = Chest(request, me);
            // The cost must be worked out before the entry is set to now, after which it would be
            // 0. A chest that was never tapped gets its entry here.
            accounting.Pay(me, SkipCost(chest, me));
            me.ChestsReadyAt[chest.Id] = accounting.Now;
            return accounting.Reply<BoxSkipTimeByHardDef>(me);
        });

        calls.MapCommand("GET", "/box/{id}/skip/ad", (request, me) =>
        {
            var chest = Chest(request, me);
            if (!me.ChestsReadyAt.TryGetValue(chest.Id, out var ready)) throw Refusal.WrongState("it is not unlocking");
            // The moment never moves into the past: a cut longer than the remaining wait makes the
            // chest ready now.
            me.ChestsReadyAt[chest.Id] = Math.Max(accounting.Now, ready - definitions.Common.AdSkipTime);
            return accounting.Reply<BoxSkipTimeViaAd>(me);
        });

        calls.MapCommand("POST", "/box/ad", (request, me) =>
        {
            var type = request.Query["boxType"].ToString();
            // Contents notes the kind when the first chest is opened. Clearing it before the draw
            // makes a repeated request fail here.
            if (me.ChestForAdvert != type) throw Refusal.WrongState("no chest of this kind was just opened");
            me.ChestForAdvert = null;
            var loot = accounting.Give(me, new Loot { Cards = accounting.DrawCards(me, definitions.Chest(type), 1, rules.AdCardCopies) });
            var reply = accounting.Reply<AdditionalCardDef>(me);
            reply.Loot = loot;
            return reply;
        });

        BoxDef Chest(HttpRequest request, SavedPlayer me) => accounting.ChestOf(me, (string)request.RouteValues["id"]!);

        Loot Contents(BoxDef chest, SavedPlayer me)
        {
            // Other chests are drawn by Accounting. The first gives the fixed card and soft
            // currency from the rules, and clearing FirstChest ends its special treatment.
            if (chest.Id != me.FirstChest) return accounting.Open(me, definitions.Chest(chest.BoxType!));
            me.FirstChest = null;
            me.ChestForAdvert = chest.BoxType;
            return new() { Soft = rules.First.Soft, Cards = [new() { ItemId = rules.First.Card, Count = rules.First.Copies }] };
        }

        // A booster halves it, as the client shows.
        long WholeWait(BoxDef chest, SavedPlayer me) => chest.Id == me.FirstChest ? 0
            : definitions.Chest(chest.BoxType!).UnlocksInMs
                / (PlayerExtensions.HasSpeedBooster(me.Player.BoosterSubscription, me.Player.Boosts) ? 2 : 1);

        // A locked chest costs its whole wait, one that is ready nothing.
        int SkipCost(BoxDef chest, SavedPlayer me)
        {
            var wait = me.ChestsReadyAt.TryGetValue(chest.Id, out var ready) ? ready - accounting.Now : WholeWait(chest, me);
            // MsPerHour is a double, so parts of an hour count, and the price is rounded up: at 10
            // per hour, 90 minutes cost 15 and 91 minutes cost 16.
            return wait <= 0 ? 0 : (int)Math.Ceiling(wait / MsPerHour * rules.HardPerHour);
        }
    }
}
