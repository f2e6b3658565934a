/*
 * Turns the backend's offer definitions into offer objects, once, on construction. ShopManager
 * registers the store keys gathered here before it publishes the data, because views then ask for
 * prices.
 */
using Game.ShopModels;

namespace Game.Shop;

/// <summary>The personal offers by kind. A kind that the reply lacks is null.</summary>
public sealed class OfferData(OfferProductsData data)
{
    public List<OfferResource>? Resources { get; } = data.Resources?.Select(def => new OfferResource(def)).ToList();
    /// <summary>
    /// ToList fixes the objects, so a CardId set on an upgrade stays with it; a lazy query would
    /// make fresh offers on each pass.
    /// </summary>
    public List<OfferWeaponUpgrade>? WeaponUpgrades { get; } = data.WeaponUpgrades?.Select(def => new OfferWeaponUpgrade(def)).ToList();
    public List<OfferPack>? Packs { get; } = data.Packs?.Select(def => new OfferPack(def)).ToList();
    public List<OfferWeaponSale>? WeaponSales { get; } = data.WeaponSales?.Select(def => new OfferWeaponSale(def)).ToList();
    public List<OfferBoxSale>? BoxSales { get; } = data.BoxSales?.Select(def => new OfferBoxSale(def)).ToList();

    /// <summary>The store products that the offers need, each once.</summary>
    public IEnumerable<StoreProduct> GetOfferStoreKeys() =>
        new IEnumerable<IPurchaseKey>?[] { WeaponUpgrades, BoxSales, WeaponSales, Resources, Packs }
            .SelectMany(offers => offers ?? [])
            .Select(offer => offer.PurchaseId)
            .Where(id => !string.IsNullOrEmpty(id))
            .Distinct()
            .Select(id => new StoreProduct(id));
}
