using Newtonsoft.Json;

namespace Game.Loadout;

/// <summary>A part of an outfit: in the catalogue, or owned by the player.</summary>
public partial class Skin
{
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

    public Skin(string id, string name) => (Id, RawName) = (id, name);
}
