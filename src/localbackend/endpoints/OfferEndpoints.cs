/*
 * Registers the routes that list and redeem personal offers. MapOffer adds one POST route per kind
 * of offer: it finds the offer in its list and hands Sell a callback that grants the goods. Sell
 * works out the store ids the offer goes by and has the cashier redeem the request against them.
 * Resource offers have their own route, because those not sold for real money skip Sell and are
 * limited by a daily count of adverts instead. The grants change the player passed in and return
 * the loot for the reply.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Shop;
using Game.ShopModels;
using LocalBackend.Definitions;
using LocalBackend.Store;
using Microsoft.AspNetCore.Http;

namespace LocalBackend.Endpoints;

/// <summary>The personal offers, and the routes that sell them. The client decides when one is shown.</summary>
static class OfferEndpoints
{
    public static void Map(Calls calls, PlayerStore store, GameDefinitions definitions, Accounting accounting)
    {
        var cashier = new Cashier(store, accounting);
        // The list route shows the last weapon sale that suits the player, or the first one when
        // none does. That first entry is read in either case, so the list must not be empty.
        var offers = definitions.Shop.Offers;

        // A sale is always listed, even of an owned gun, so that the store learns its purchase id.
        calls.MapQuery("/offers", (_, me) => new OffersDataWrapper
        {
            Data = offers with { WeaponSales = [offers.WeaponSales!.LastOrDefault(sale => Suits(me, sale), offers.WeaponSales![0])] },
        });

        MapOffer("starters", offers.Packs, (_, me, pack) =>
        {
            me.Player.Hard += pack.Hard;
            accounting.Grant(me, new() { Kind = "kit", Count = pack.Kit });
            if (pack.Skin != "") new Wardrobe(definitions, me.Player).Grant(pack.Skin);
            if (pack.ColoredBullet != "") Cashier.GrantBullet(me, pack.ColoredBullet);
            // An empty chest type starts from empty loot, so a pack without a chest can still
            // carry a weapon. The weapon is added to the same loot, which lets one Give book both.
            var loot = pack.ChestType == "" ? new() : accounting.Open(me, definitions.Chest(pack.ChestType));
            if (pack.WeaponId != "") AddWeapon(loot, pack.WeaponId);
            return accounting.Give(me, loot);
        });

        MapOffer("boxSales", offers.BoxSales, (_, me, sale) =>
        {
            me.Player.Hard += sale.HardCount;
            return accounting.Give(me, accounting.Open(me, definitions.Chest(sale.ChestType)));
        });

        MapOffer("weaponSales", offers.WeaponSales, (_, me, sale) =>
        {
            me.ChestForAdvert = OfferWeaponSale.BoxType.GetKeyString(); // the client shows it as this chest
            return accounting.Give(me, AddWeapon(new() { Soft = sale.Soft }, $"{sale.WeaponId}"));
        });

        // The client upgrades the card by itself afterwards.
        MapOffer("weaponUpgrades", offers.WeaponUpgrades, (request, me, offer) =>
        {
            var card = Accounting.CardOf(me.Player, request.Query["cardId"]) ?? throw Refusal.NotFound("no such card");
            if (ModelOf(card.ItemId)?.UpgradePattern != offer.Rarity) throw Refusal.WrongState("the card has another rarity");
            // The step tables belong to a rarity, which is why the card's rarity had to match the
            // offer's first. The offer's level is the index into both tables, and the copies are
            // of the very card the client named.
            var steps = definitions.Settings.RarityPatterns.GetRarityPattern(RarityTokenExtensions.GetRarityItemFromString(offer.Rarity));
            return accounting.Give(me, new()
            {
                Soft = steps.SoftSteps[offer.Level], Cards = [new() { ItemId = card.ItemId, Count = steps.CardsSteps[offer.Level] }],
            });
        });

        calls.MapCommand("POST", "/offers/resources/use/{id}", (request, me) =>
        {
            var offer = new OfferResource(Cashier.Find(request, offers.Resources, def => def.Id));
            if (offer.Currency == Currency.Real) return Sell(request, me, offer.Def, Grant);

            // Adverts are limited by the day. Among the used offers they would end the offer for good.
            var (uses, today) = (me.Shop.AdvertOffers, SavedShop.LocalDay(accounting.Now));
            // The count is per offer type, not per offer, so two offers of one type share the
            // limit. With a limit of 2 and two uses of the type today, 2 >= 2 refuses the third.
            if (uses.On(today).Count(type => type == (int)offer.Type) >= definitions.Common.GetOfferShowCount(offer.Type, isAds: true))
                throw Refusal.WrongState("no advert is left today");
            uses.Add(today, (int)offer.Type);
            return cashier.Reply(me, Grant());

            Loot? Grant() => accounting.Grant(me, new() { Kind = offer.Type == ProductType.Hard ? "hard" : "soft", Count = offer.Count });
        });

        // The doubled braces leave {id} in the path for the router, as in
        // /offers/starters/use/{id}. The kind is part of the path, so an id is looked up only in
        // the list of its own kind.
        void MapOffer<T>(string kind, T[]? list, Func<HttpRequest, SavedPlayer, T, Loot> grant) where T : OfferDef =>
            calls.MapCommand("POST", $"/offers/{kind}/use/{{id}}", (request, me) =>
            {
                var offer = Cashier.Find(request, list, def => def.Id);
                return Sell(request, me, offer, () => grant(request, me, offer));
            });

        PurchaseResult Sell(HttpRequest request, SavedPlayer me, OfferDef offer, Func<Loot?> grant)
        {
            // An offer that ActionInfo knows may have been bought under either of two store ids;
            // any other has only its own purchase id.
            string?[] storeIds = ActionInfo.Find(offer.Id) is { } sale
                ? [Cashier.StoreIdOf(sale.Id), Cashier.StoreIdOf(sale.ActionId)]
                : [offer.PurchaseId];
            return cashier.Redeem(request, me, storeIds, () =>
            {
                // Marking the offer as used sits inside the callback, so it happens only together
                // with the grant, when Redeem runs it.
                me.Player.UsedOffers!.Add(offer.Id);
                return grant();
            });
        }

        TokenModelDef? ModelOf(string itemId) => definitions.Settings.RarityTokens.GetToken(itemId);

        // A sale suits a player who has no card of the weapon and has reached its level. Each
        // weapon on sale needs a token model, since the level is read without a null check.
        bool Suits(SavedPlayer me, WeaponSaleDef sale) => Accounting.CardOf(me.Player, $"{sale.WeaponId}") == null
            && ModelOf($"{sale.WeaponId}")!.PlayerLevelAvailable <= definitions.LevelAt(me.Player.Experience);

        Loot AddWeapon(Loot loot, string rootId)
        {
            // The card id is the first IdTokenLength characters of the weapon id followed by "00".
            // If that length were 4, "123456" would become "123400". A shorter id throws here.
            var (basicId, cards) = (rootId[..TokenTypeExtensions.IdTokenLength] + "00", loot.Cards ??= []);
            // When the chest has already drawn this card, the copies are added to that entry, so
            // the loot does not list the card twice.
            if (cards.Find(card => card.ItemId == basicId) is { } drawn) drawn.Count += definitions.Shop.WeaponCopies;
            else cards.Add(new() { ItemId = basicId, Count = definitions.Shop.WeaponCopies });
            return loot;
        }
    }
}
