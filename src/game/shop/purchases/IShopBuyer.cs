/*
 * Separates the things on sale from the code that buys them: an item receives the buyer through
 * Accept and can pass itself to the overload for its own type.
 */
namespace Game.Shop;

/// <summary>Anything that <see cref="ShopManager.BuyItem"/> can buy.</summary>
public interface IShopBuyable
{
    IObservable<bool> Accept(IShopBuyer buyer);
}

/// <summary>The visitor that knows how each kind of item is bought.</summary>
public interface IShopBuyer
{
    /// <summary>
    /// The overload is chosen by the argument's static type, so a new kind of item needs its own
    /// here and in each implementation.
    /// </summary>
    IObservable<bool> BuyItem(ShopSoft item);
    IObservable<bool> BuyItem(ShopConsumable item);
    IObservable<bool> BuyItem(ShopBox item);
    IObservable<bool> BuyItem(ShopSubscription item);
    IObservable<bool> BuyItem(ShopMicrotransaction item);
    IObservable<bool> BuyItem(ShopPass item);
    IObservable<bool> BuyItem(ShopBoost item);
    IObservable<bool> BuyItem(ShopHard item);
    IObservable<bool> BuyItem(OfferWeaponUpgrade item);
    IObservable<bool> BuyItem(OfferPack item);
    IObservable<bool> BuyItem(OfferResource item);
    IObservable<bool> BuyItem(OfferBoxSale item);
    IObservable<bool> BuyItem(OfferWeaponSale item);
    IObservable<bool> BuyItem(ShopBullet item);
}
