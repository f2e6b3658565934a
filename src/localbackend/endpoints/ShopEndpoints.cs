/*
 * Lists the shop's catalogue and sells what is in it. MapBoxes handles the listing and the boxes,
 * MapCurrencyGoods the goods paid for in the game's currencies or by advert, and MapStoreGoods the
 * purchases that the cashier redeems with store ids. All three share one cashier. In general a
 * handler finds the entry by the id in the route, checks and charges or redeems, changes the
 * player and replies through the cashier.
 */
using System.Globalization;
using Game.Backend;
using Game.Shop;
using Game.ShopModels;
using LocalBackend.Definitions;
using LocalBackend.Store;
using static Game.Shop.Store;

namespace LocalBackend.Endpoints;

/// <summary>The catalogue, and the routes that sell it: for the game's own currencies, and for the store's receipts.</summary>
static class ShopEndpoints
{
    /// <summary>
    /// The pass route accepts only the ids listed here, so a further season's pass needs its key
    /// added.
    /// </summary>
    static readonly string[] passKeys = [EliteSeason1Key, EliteSeason2Key, EliteSeason3Key, EliteSeason4Key, EliteSeason5Key];

    public static void Map(Calls calls, PlayerStore store, GameDefinitions definitions, Accounting accounting)
    {
        var cashier = new Cashier(store, accounting);
        MapBoxes(calls, cashier, definitions, accounting);
        MapCurrencyGoods(calls, cashier, definitions, accounting);
        MapStoreGoods(calls, cashier, definitions, accounting);
    }

    /// <summary>The boxes are what makes the catalogue differ between players.</summary>
    static void MapBoxes(Calls calls, Cashier cashier, GameDefinitions definitions, Accounting accounting)
    {
        var catalogue = definitions.Shop.Catalogue;
        // The position in this array is what DailyBoxes records for a sold box. Changing the order
        // of the catalogue would make marks already saved today point to other boxes.
        var boxes = Array.ConvertAll(catalogue.Chests!, def => new ShopBox(def));

        calls.MapQuery("/shop", (_, me) => new ShopItems
        {
            Data = catalogue with
            {
                // Without the sold boxes, since a client that has missed a reply or lost its record would go on offering them.
                Chests = [.. boxes.Where(box => IsOpen(me, box) && !IsSoldOut(me, box)).Select(box => WithPromise(me, box.Def))],
                Passes = [accounting.ElitePassOf(me)],
            },
        });

        calls.MapCommand("GET", "/shop/chests/{id}", (request, me) =>
        {
            var box = Cashier.Find(request, boxes, box => box.Id);
            if (!IsOpen(me, box)) throw Refusal.WrongState("not open at this level");
            if (IsSoldOut(me, box)) throw Refusal.WrongState("it was bought today");
            if (me.Player.Soft < box.Def.SoftCost) throw Refusal.NotEnough("soft currency");
            me.Player.Soft -= box.Def.SoftCost;
            accounting.Pay(me, box.Def.HardCost);
            // Only blueprint boxes are marked as sold, so each of them can be bought once a day,
            // while the other boxes can be bought again and again.
            if (box.Type == ProductType.Blueprint) me.Shop.DailyBoxes.Add(Today(), Array.IndexOf(boxes, box));
            return cashier.Reply(me, accounting.Give(me, accounting.Open(me, definitions.Chest(box.Def.Type))));
        });

        // Whole days since the Unix epoch, so a box returns at midnight UTC. The advert offers
        // count by LocalDay instead, so the two day numbers must not be mixed.
        long Today() => accounting.Now / SavedGifts.MsPerDay;

        // Boxes of the plain type are open to everyone; for the others, accounting decides by the
        // box's rarity.
        bool IsOpen(SavedPlayer me, ShopBox box) => box.Type == ProductType.Box || accounting.IsOpen(me, box.Rarity.GetKeyString());

        bool IsSoldOut(SavedPlayer me, ShopBox box) => me.Shop.DailyBoxes.On(Today()).Contains(Array.IndexOf(boxes, box));

        // Fills in the amounts that the client shows on the box. The card counts are worked out
        // for this player, so they go into a copy and the shared catalogue keeps its own values.
        BoxDef WithPromise(SavedPlayer me, BoxDef def)
        {
            var chest = definitions.Chest(def.Type);
            var (total, uncommon, rare) = accounting.Promise(me, chest);
            return def with { SoftCount = chest.Soft[0], CommonCardCount = total, UncommonCardCount = uncommon, RareCardCount = rare };
        }
    }

    static void MapCurrencyGoods(Calls calls, Cashier cashier, GameDefinitions definitions, Accounting accounting)
    {
        var catalogue = definitions.Shop.Catalogue;

        calls.MapCommand("GET", "/shop/currencies/{id}", (request, me) =>
        {
            var pack = Cashier.Find(request, catalogue.Currencies, def => def.Id);
            accounting.Pay(me, pack.HardCost);
            me.Player.Soft += pack.SoftCount;
            return cashier.Reply(me);
        });

        calls.MapCommand("GET", "/shop/consumables/{id}", (request, me) =>
        {
            var stack = Cashier.Find(request, catalogue.Consumables, def => def.Id);
            accounting.Pay(me, stack.HardCost);
            me.Consumables[stack.ConsumableId] += stack.Count;
            return cashier.Reply(me);
        });

        calls.MapCommand("GET", "/shop/microtransactions/{id}", (request, me) =>
        {
            var unit = Cashier.Find(request, catalogue.Microtransactions, def => def.Id);
            // A unit without a hard price is paid for by an advert, and one advert buys one unit.
            var isAdvert = unit.HardCost == 0;
            // The upper bound keeps the price below from overflowing an int. At a cost of 30 it is
            // 71,582,788, and 30 times that is 2,147,483,640, which still fits. The advert case is
            // split off first because it would divide by zero.
            var most = isAdvert ? 1 : int.MaxValue / unit.HardCost;
            if (!int.TryParse(request.Query["count"], CultureInfo.InvariantCulture, out var count) || count < 1 || count > most)
                throw Refusal.Malformed($"the count is from 1 to {most}");
            // The order is refused when it would fit with one unit fewer. With room for 30 and
            // units of 20, two units pass (40 - 20 < 30) and fill the barn, while three are
            // refused (60 - 20 >= 30). A full barn refuses any food.
            var (food, room) = ((long)unit.CornCount * count, definitions.Common.MaxPlayerCorn - me.Player.Corn);
            // The last unit may be partly wasted, or the barn could never be filled up.
            if (food > 0 && food - unit.CornCount >= room) throw Refusal.WrongState("the food does not fit");
            accounting.Pay(me, unit.HardCost * count);
            me.Player.Soft += (long)unit.SoftCount * count;
            // Only the food that fits is added. The lower bound of 0 matters for units without
            // food: if the barn holds more than its maximum, the room is negative and would
            // otherwise be taken from the player.
            me.Player.Corn += Math.Clamp(room, 0, food);
            return cashier.Reply(me);
        });
    }

    static void MapStoreGoods(Calls calls, Cashier cashier, GameDefinitions definitions, Accounting accounting)
    {
        var catalogue = definitions.Shop.Catalogue;

        calls.MapCommand("POST", "/shop/products/{id}", (request, me) =>
        {
            var pack = Cashier.Find(request, catalogue.Products, def => def.Id);
            return cashier.Redeem(request, me, [Cashier.StoreIdOf(pack.Id)], () =>
            {
                me.Player.Hard += pack.HardCount;
                me.Player.Soft += pack.SoftCount;
            });
        });

        calls.MapCommand("POST", "/shop/bullets/{id}", (request, me) =>
        {
            var bullet = Cashier.Find(request, catalogue.Bullets, def => def.Id);
            // Bullets carry their own purchase id in the catalogue, whereas products and passes
            // derive theirs from the entry's id.
            return cashier.Redeem(request, me, [bullet.PurchaseId], () => Cashier.GrantBullet(me, bullet.Id));
        });

        // A pass that is delivered after its season has ended counts for the running one.
        calls.MapCommand("POST", "/shop/passes/{id}", (request, me) =>
        {
            var key = Cashier.Find(request, passKeys, key => key);
            return cashier.Redeem(request, me, [Cashier.StoreIdOf(key)], () => accounting.GrantElitePass(me));
        });

        calls.MapCommand("POST", "/shop/boosts/{id}", (request, me) =>
        {
            var boost = Cashier.Find(request, catalogue.Boosts, def => def.Id);
            // Boosts have no store id of their own, so both shared ids are passed to Redeem. The
            // duration comes from the catalogue entry.
            return cashier.Redeem(request, me, [BoostInAppId, BoostInAppIncId], () => BoostersOf(me).GrantBoost(boost.Duration));
        });

        calls.MapCommand("POST", "/shop/subscriptions/{id}", (request, me) =>
        {
            var id = Cashier.Find(request, catalogue.Subscriptions, def => def.Id).Id;
            return cashier.Redeem(request, me, [BoostSubscriptionId, BoostSubscriptionIncId], () => BoostersOf(me).GrantSubscription(id));
        });

        foreach (var (kind, isSubscription) in new[] { ("boosts", false), ("subscriptions", true) })
        {
            // The doubled braces leave {id} and {gift} for the router, as in
            // /shop/boosts/{id}/reward/{gift}. The flag tells TakeGift which of the two kinds the
            // id belongs to.
            calls.MapCommand("GET", $"/shop/{kind}/{{id}}/reward/{{gift}}", (request, me) =>
            {
                accounting.Grant(me, BoostersOf(me).TakeGift(isSubscription, request.Route("id"), request.Route("gift")));
                return cashier.Reply(me);
            });
        }

        // Built anew for each call from the saved player and the current time, so a handler never
        // works with the time of an earlier request.
        Boosters BoostersOf(SavedPlayer me) => new(definitions, me, accounting.Now);
    }
}
