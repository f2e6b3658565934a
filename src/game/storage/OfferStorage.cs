/*
 * Holds the offer counters as one JSON record. A setter changes its field and calls Save, which
 * writes the object through PrefsStorage. Each read there yields a new object, so saving an older
 * one puts its old values back over newer changes.
 */
using Game.Shop;
using Newtonsoft.Json;

namespace Game.Storage;

/// <summary>When each offer was last shown. Every change saves the whole record.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class OfferStorage
{
    /// <summary>
    /// The field names are the JSON names, so renaming one loses its stored value. Loading fills
    /// the fields and not the properties, which would save in the middle of it.
    /// </summary>
    [JsonProperty] DailyPromotion? softDailyAdsOfferCount;
    [JsonProperty] DailyPromotion? hardDailyAdsOfferCount;
    [JsonProperty] long customizeScreenOpenCount;
    [JsonProperty] long weaponSaleLastSessionShow;
    [JsonProperty] long packGameLaunchLastSession;
    [JsonProperty] long packCustomizeLastSession;

    public long CustomizeScreenOpenCount { get => customizeScreenOpenCount; set { customizeScreenOpenCount = value; Save(); } }
    public long WeaponSaleLastSessionShow { get => weaponSaleLastSessionShow; set { weaponSaleLastSessionShow = value; Save(); } }
    public long PackGameLaunchLastSession { get => packGameLaunchLastSession; set { packGameLaunchLastSession = value; Save(); } }
    public long PackCustomizeLastSession { get => packCustomizeLastSession; set { packCustomizeLastSession = value; Save(); } }

    /// <summary>How often the player could pay with an advert: for soft currency, or for any other product.</summary>
    public DailyPromotion? GetDailyAdsCount(ProductType product) =>
        product == ProductType.Soft ? softDailyAdsOfferCount : hardDailyAdsOfferCount;

    /// <summary>
    /// Changing a DailyPromotion in place stores nothing; pass it here to save it.
    /// </summary>
    public void SetDailyAdsCount(ProductType product, DailyPromotion? count)
    {
        if (product == ProductType.Soft) softDailyAdsOfferCount = count;
        else hardDailyAdsOfferCount = count;
        Save();
    }

    public void Save() => PrefsStorage.Instance.Offer = this;
}
