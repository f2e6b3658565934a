/*
 * Wraps the catalogue's definitions in the product types that the shop lists, once, on
 * construction. ShopManager joins most groups into its product list and registers the bullets'
 * store keys before it publishes the data.
 */
using Game.ShopModels;

namespace Game.Shop;

/// <summary>The catalogue by group. A group that the reply lacks is null.</summary>
public sealed class ShopData(ShopProductsData data)
{
    public ShopSoft[]? Soft { get; } = data.Currencies?.Select(def => new ShopSoft(def)).ToArray();
    public ShopConsumable[]? Consumables { get; } = data.Consumables?.Select(def => new ShopConsumable(def)).ToArray();
    public ShopBox[]? Chests { get; } = data.Chests?.Select(def => new ShopBox(def)).ToArray();
    public ShopSubscription[]? Subscriptions { get; } = data.Subscriptions?.Select(def => new ShopSubscription(def)).ToArray();
    public ShopPass[]? Passes { get; } = data.Passes?.Select(def => new ShopPass(def)).ToArray();
    public ShopBoost[]? Boosts { get; } = data.Boosts?.Select(def => new ShopBoost(def)).ToArray();
    /// <summary>
    /// The gold packs come from the reply's Products group, as the money packs come from
    /// Currencies.
    /// </summary>
    public ShopHard[]? Hard { get; } = data.Products?.Select(def => new ShopHard(def)).ToArray();
    public ShopBullet[]? Bullets { get; } = data.Bullets?.Select(def => new ShopBullet(def)).ToArray();
    /// <summary>
    /// Left as definitions, because a ShopMicrotransaction also needs the number of units, known
    /// only when a popup asks for an amount.
    /// </summary>
    public MicrotransactionDef[]? Microtransactions { get; } = data.Microtransactions;

    /// <summary>The store products that only the catalogue knows.</summary>
    public IEnumerable<StoreProduct> GetOfferStoreKeys() => (Bullets ?? []).Select(bullet => new StoreProduct(bullet.PurchaseId));
}
