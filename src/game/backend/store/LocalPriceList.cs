/*
 * Builds the listings that LocalStore offers, from a fixed table of titles and dollar prices. Find
 * shortens the store id, looks it up through Entry, and returns a listing under the full id, or
 * null for an unknown product. LocalStore leaves out the nulls, so buying such a product fails as
 * unavailable.
 */
using Game.Shop;

namespace Game.Backend;

/// <summary>The titles and prices of the stand-in store, by store id.</summary>
static class LocalPriceList
{
    const string Prefix = "com.pellory.velk.inapp.";

    /// <summary>
    /// The prefix followed by "level1" is looked up as "level1" and gives Gold at 0.99. An id
    /// without the prefix is looked up unchanged. The pattern does not match a null entry, which
    /// gives the null result.
    /// </summary>
    public static StoreListing? Find(string id, StoreProductKind kind) =>
        Entry(id.Replace(Prefix, "")) is var (title, price) ? new(id, kind, title, $"${price:0.00}", price, "USD") : null;

    /// <summary>
    /// Titles are translated at each lookup, so a listing keeps the language in which it was made.
    /// A new product needs an arm here to be sold by the local store.
    /// </summary>
    static (string Title, decimal Price)? Entry(string id) => id switch
    {
        "level1" => (GetString("Gold"), 0.99m),
        "level2" => (GetString("Gold"), 2.99m),
        "level3" => (GetString("Gold"), 4.99m),
        "level4" => (GetString("Gold"), 9.99m),
        "level5" => (GetString("Gold"), 19.99m),
        "level6" => (GetString("Gold"), 49.99m),
        "pass" or "pass2" or "pass3" or "pass4" or "pass5" => (GetString("Elite pass"), 4.99m),
        "boost1" => (GetString("Speed booster"), 4.99m),
        "boost1.inc" => (GetString("Speed booster"), 5.99m),
        Store.BoostSubscriptionId => (GetString("Speed booster"), 1.49m),
        Store.BoostSubscriptionIncId => (GetString("Speed booster"), 1.99m),
        "starterpack" => (GetString("Starter pack"), 4.99m),
        "starterpack.rookie" => (GetString("Starter pack"), 1.99m),
        "pack.varkon" => (GetString("Varkon pack"), 9.99m),
        "pack.mexico" => (GetString("Mexico pack"), 4.99m),
        "pack.football" => (GetString("Football pack"), 4.99m),
        "pack.jorrik" => (GetString("Jorrik pack"), 7.99m),
        "pack.shark" => (GetString("Shark pack"), 6.99m),
        "pack.violet" or "pack.red" or "pack.green" or "pack.blue" => (GetString("Colored Tracer Pack"), 1.99m),
        "bullet.violet" or "bullet.red" or "bullet.green" or "bullet.blue" => (GetString("Colored tracers"), 0.99m),
        "offer.soft" => (GetString("Money"), 0.09m),
        "offer.hard" => (GetString("Gold"), 0.19m),
        "offer.box" => (GetString("Champion's box"), 3.99m),
        "weapon" => (GetString("New weapon"), 0.99m),
        "upgrade.common" => (GetString("Weapon upgrade"), 0.99m),
        "upgrade.uncommon" => (GetString("Weapon upgrade"), 1.49m),
        "upgrade.rare" => (GetString("Weapon upgrade"), 1.99m),
        _ => null,
    };
}
