/*
 * Registers a component with the menu whose ShowOffer yields false once and completes, whatever
 * offer and card it gets.
 */
using System.Reactive.Linq;
using Game.Backend;
using Game.Menu;
using Game.Shop;

namespace Game.Loadout;

// PENDING (cards): the popup
public sealed class CardUpgradeOffer : Component
{
    public static void AddTo(MenuFrame menu) => menu.Services.Add(new CardUpgradeOffer());

    public IObservable<bool> ShowOffer(OfferWeaponUpgrade offer, Blueprint card) => Observable.Return(false);
}
