using Game.Backend;

namespace Game.Shop;

/// <summary>A currency offer and its position among the offers of its currency, from 0.</summary>
public sealed record CurrencyProduct(OfferResource Offer, int Capacity);

/// <summary>Finds the currency offer that fits a price.</summary>
public static class CurrencyOffer
{
    /// <summary>Returns the first offer that is larger than what the player lacks for this price.</summary>
    public static CurrencyProduct? GetCurrencyOffer(ProductType type, int cost)
    {
        var player = MetaManager.Instance.MetaPlayer;
        var shortfall = cost - (type == ProductType.Soft ? player.Soft : player.Hard);
        return ShopManager.Instance.OfferData?.Resources?.AsEnumerable()
            .Where(offer => offer.Type == type)
            .Select((offer, position) => new CurrencyProduct(offer, position))
            .FirstOrDefault(product => product.Offer.Count > shortfall);
    }

    /// <summary>Shows the advert that pays for an offer. True when it was watched.</summary>
    public static Task<bool> ShowCurrencyAd(ProductType type) => AdsPopup.WatchAds(AdUnits.GetIdFromType(type));
}
