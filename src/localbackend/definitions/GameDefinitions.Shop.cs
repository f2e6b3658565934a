/*
 * Reads what the shop sells and refuses goods that do not fit the rest of the definitions.
 * ReadShop first demands that the lists exist, which lets CheckCatalogue and CheckOffers use them
 * without null checks. Both hand each list to CheckEach with a test for one entry. They look up
 * chests, skins and guns, so those must be loaded before the constructor calls ReadShop.
 */
using Game.Shop;
using Game.ShopModels;

namespace LocalBackend.Definitions;

sealed record ShopFile(long SubscriptionMs, int WeaponCopies, ShopProductsData Catalogue, OfferProductsData Offers);

sealed partial class GameDefinitions
{
    const string ShopName = "shop.json";

    /// <summary>Every list in it is present, except the passes.</summary>
    public ShopFile Shop { get; }

    ShopFile ReadShop()
    {
        var shop = Read<ShopFile>(ShopName);
        // Here { } means not null, so the list may be empty, while [_, ..] asks for at least one
        // entry.
        var isComplete = shop is
        {
            SubscriptionMs: > 0, WeaponCopies: > 0,
            Catalogue: { Currencies: { }, Consumables: { }, Chests: { }, Microtransactions: { }, Products: { }, Bullets: { } },
            Catalogue: { Subscriptions: [_, ..], Boosts: [_, ..] },
            Offers: { Packs: { }, Resources: { }, WeaponSales: [_, ..], WeaponUpgrades: { }, BoxSales: { } },
        };
        Demand(isComplete, ShopName, "the whole file", "it needs all lists, and a subscription, a boost and a weapon sale");
        CheckCatalogue(shop.Catalogue);
        CheckOffers(shop.Offers, shop.Catalogue);
        return shop;
    }

    void CheckCatalogue(ShopProductsData catalogue)
    {
        CheckEach(catalogue.Currencies!, def => def.Id, "a digit at the end of its id, a price and an amount",
            def => EndsInDigit(def.Id) && def is { HardCost: > 0, SoftCount: > 0 });
        // The id without its last digit is the key for ConsumableIds. EndsInDigit comes first, so
        // the slice never meets an empty id.
        CheckEach(catalogue.Consumables!, def => def.Id, "its consumable's kind and a digit as its id, a price and an amount",
            def => EndsInDigit(def.Id) && $"{PrizeEntry.ConsumableIds.GetValueOrDefault(def.Id[..^1])}" == def.ConsumableId
                && def is { HardCost: > 0, Count: > 0 });
        // The test looks at the ShopBox built from the entry, so what counts is the type and
        // currency which that class derives.
        CheckEach(catalogue.Chests!, def => def.Id, "a digit at the end of its id, a known type, and a price in gold unless it is daily",
            def => EndsInDigit(def.Id) && Chest(def.Type) != null && def is { HardCost: >= 0, SoftCost: >= 0 }
                && new ShopBox(def) is { Type: ProductType.Box, Currency: Currency.Hard }
                    or { Type: ProductType.Blueprint, HasRarity: true });
        // The two shapes exclude each other: money has a price above 0 and no food, while food
        // comes without money and may cost 0.
        CheckEach(catalogue.Microtransactions!, def => def.Id, "either money and a price, or food",
            def => def is { HardCost: > 0, SoftCount: > 0, CornCount: 0 } or { HardCost: >= 0, SoftCount: 0, CornCount: > 0 });
        CheckEach(catalogue.Products!, def => def.Id, "a key of the store as its id, and an amount",
            def => Cashier.StoreIdOf(def.Id) != null && def.HardCount > 0);
        CheckEach(catalogue.Boosts!, def => def.Id, "a duration", def => def.Duration > 0);
        CheckEach(catalogue.Bullets!, def => def.Id, "a purchase id", def => def.PurchaseId != "");
    }

    void CheckOffers(OfferProductsData offers, ShopProductsData catalogue)
    {
        // Joined into one array so that an id is unique over all five lists; a catalogue id is
        // unique only within its own list.
        OfferDef[] all = [.. offers.Packs!, .. offers.Resources!, .. offers.WeaponSales!, .. offers.WeaponUpgrades!, .. offers.BoxSales!];
        CheckEach(all, def => def.Id, "a known trigger, and a purchase id unless it is an advert's currency",
            def => OfferTriggerExtensions.GetTypeById(def.OfferTrigger) != OfferTriggerType.None
                && (def.PurchaseId != "" || def is ResourceDef));
        CheckEach(offers.Packs!, def => def.Id, "a known id, and only a skin, a gun, a chest and a bullet that exist",
            def => PackExtensions.GetTypeById(def.Id) != PackType.None
                && (def.Skin == "" || FindSkin(def.Skin) != null)
                && (def.WeaponId == "" || IsGun(def.WeaponId))
                && (def.ChestType == "" || Chest(def.ChestType) != null)
                && (def.ColoredBullet == "" || catalogue.Bullets!.Any(bullet => bullet.Id == def.ColoredBullet)));
        CheckEach(offers.WeaponSales!, def => def.Id, "the root id of a gun, and the purchase id of all weapon sales",
            def => IsGun($"{def.WeaponId}") && def.PurchaseId == offers.WeaponSales![0].PurchaseId);
        CheckEach(offers.WeaponUpgrades!, def => def.Id, "a rarity and a level that exist",
            def => rarities.Contains(def.Rarity) && def.Level > 0 && def.Level <= guns.Levels);
        CheckEach(offers.BoxSales!, def => def.Id, "a known chest", def => Chest(def.ChestType) != null);

        // A gun is known here by the id of its level 1 item.
        bool IsGun(string rootId) => guns.Guns.Any(gun => gun.ItemId(1) == rootId);
    }

    /// <summary>
    /// Each entry is counted against the whole list, itself included, so a unique id gives 1.
    /// Duplicates are reported before the entry's own faults.
    /// </summary>
    static void CheckEach<T>(T[] goods, Func<T, string> idOf, string needs, Func<T, bool> isValid)
    {
        foreach (var entry in goods)
        {
            Demand(goods.Count(other => idOf(other) == idOf(entry)) == 1, ShopName, $"\"{idOf(entry)}\"", "there are two of it");
            Demand(isValid(entry), ShopName, $"\"{idOf(entry)}\"", $"it needs {needs}");
        }
    }

    /// <summary>
    /// An empty id gives false, and only the ASCII digits count.
    /// </summary>
    static bool EndsInDigit(string id) => id is [.., >= '0' and <= '9'];
}
