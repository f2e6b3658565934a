using Newtonsoft.Json;

namespace Game.Backend;

/// <summary>
/// A weapon card: one model at one level, with the copies collected towards the next. Its id is the model's id plus a two-digit level;
/// level "00" is the basic card of a model that has not been created yet.
/// </summary>
public partial class Blueprint
{
    /// <summary>The card became new, or stopped being it.</summary>
    public event Action? UpdatedNewStatus;

    [JsonProperty("id")] public string ItemId = "";
    [JsonProperty("count")] public long Count;

    /// <summary>It lies in one of the player's slots.</summary>
    [JsonIgnore] public bool IsUsing;
    [JsonIgnore] public bool IsNewCard;

    bool? isBasic;

    [JsonIgnore]
    public bool IsBasic =>
        isBasic ??= ItemId.Length > TokenTypeExtensions.IdTokenLength && ItemId.EndsWith("00", StringComparison.Ordinal);

    [JsonIgnore]
    public bool IsNew
    {
        get => IsNewCard;
        set
        {
            if (IsNewCard == value) return;
            IsNewCard = value;
            UpdatedNewStatus?.Invoke();
        }
    }

    /// <summary>A card that the player has no copy of.</summary>
    public static Blueprint GetUnAvalibleCard(string id) => new() { ItemId = id };
}
