using Game.Backend;
using Game.Progression;
using Game.Shop;
using Newtonsoft.Json;

namespace Game.Loadout;

/// <summary>A part of an outfit: in the catalogue, or owned by the player.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class Skin
{
    SkinType? skinType;

    [JsonProperty("id")] public string? Id;
    [JsonProperty("name")] public string? RawName;
    [JsonProperty("type")] public string? RawType;
    /// <summary>On a record of the first version: the name that replaces it.</summary>
    [JsonProperty("comment")] public string? Comment;
    [JsonProperty("cost")] public int? Price;
    [JsonProperty("version")] public int Version;
    [JsonProperty("currency")] public string? RawCurrency;
    [JsonProperty("available")] public bool? AvailableFlag;
    [JsonProperty("season")] public int Season;
    [JsonProperty("isAvailableForSubscription")] public bool IsAvailableForSubscription;
    [JsonProperty("ads")] public int MaxAdsCount;

    public Skin() { }

    public Skin(string id, string name)
    {
        Id = id;
        RawName = name;
    }

    public SkinType SkinType => skinType ??= Array.Find(Enum.GetValues<SkinType>(),
        type => type.ToString().Equals(RawType, StringComparison.OrdinalIgnoreCase));

    public Currency Currency => CurrencyExtensions.GetCurrencyFromString(RawCurrency);

    /// <summary>What a priced skin is paid with: every price that is not in hard currency counts as soft.</summary>
    public Currency PriceCurrency => Currency == Currency.Hard ? Currency.Hard : Currency.Soft;

    public string PriceText => PriceCurrency.AmountText(Price ?? 0);

    public bool Available => AvailableFlag != false;

    /// <summary>Whether it was the reward of a season that is over, and so has gone on sale.</summary>
    public bool AvailableBySeason => Season != 0 && Season < (BattlePassRootBehaviour.Instance?.CurrentSeasonIndex ?? int.MaxValue);

    public bool IsPurchasable => Price != null && !Owned.Any(owned => owned.RawName == RawName);

    /// <summary>Whether it is free or owned, also under a legacy name. The subscription does not count here.</summary>
    public bool CanApply => Price == null || Owned.Any(owned => SkinsManager.Instance.AsVersion2Name(owned.RawName) == RawName);

    static IEnumerable<Skin> Owned => MetaManager.Instance.MetaPlayer.Skins ?? [];
}
