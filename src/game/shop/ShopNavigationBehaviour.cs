using System.Reactive.Linq;

namespace Game.Shop;

/// <summary>The ways into the shop.</summary>
public class ShopNavigationBehaviour : Component
{
    // PENDING (shop): all bodies

    /// <summary>Opens the shop at a kind of product. A kind that no page lists keeps the current page.</summary>
    public void NavigateTo(ProductType type) { }

    /// <summary>Offers a currency that the player lacks for a price. True means that he got some; it may also never answer.</summary>
    public virtual IObservable<bool> NavigateToBuyCurrency(ProductType type, int value) => Observable.Return(false);

    public void NavigateToShopViaPopup(ProductType type, string? title = null, string? body = null) { }

    public void OpenPackPromotion(OfferPack pack) { }

    public IObservable<bool> ShowCornOffer(bool notEnough, int amount) => Observable.Return(false);

    public IObservable<bool> ShowMicrotransactionOffer(ProductType type, int value) => Observable.Return(false);

    public void PurchaseElitePass() { }

    public void ShowPurchaseCompleteScreen() { }
}
