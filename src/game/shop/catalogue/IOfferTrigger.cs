namespace Game.Shop;

/// <summary>Something that the store sells under a key from the backend.</summary>
public interface IPurchaseKey
{
    string PurchaseId { get; }
}

/// <summary>A personal offer, and the moment at which it may be shown.</summary>
public interface IOfferTrigger
{
    OfferTriggerType OfferTrigger { get; }

    OfferResult Accept(IOfferPresenter presenter);
}

/// <summary>The visitor that decides whether an offer fits the moment, and shows it.</summary>
public interface IOfferPresenter
{
    OfferResult Show(OfferPack offer);
    OfferResult Show(OfferBoxSale offer);
    OfferResult Show(OfferResource offer);
    OfferResult Show(OfferWeaponSale offer);
    OfferResult Show(OfferWeaponUpgrade offer);
}

/// <summary>The outcome of offering one item.</summary>
/// <param name="ShowListener">The popup's answer: true when the offer was bought.</param>
public sealed record OfferResult(bool IsShowed, IObservable<bool> ShowListener);
