/*
 * Keeps what is known about promotions already shown as one JSON record. Getters turn a missing
 * value into a default without storing it, and setters write the whole object back through
 * PrefsStorage, so two objects held at once can overwrite each other's changes.
 */
using Newtonsoft.Json;

namespace Game.Storage;

/// <summary>Which promotions the player has seen, and how often. Every change saves the whole record.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class PromotionStorage
{
    /// <summary>
    /// Null means never set. A record stored before a field was added therefore still loads, and
    /// the getter supplies the default.
    /// </summary>
    [JsonProperty] int? chatPromotionShowCount;
    [JsonProperty] string? starterPackActionFinish;
    [JsonProperty] int? boosterShowCount;
    [JsonProperty] int? boosterShowLastSession;
    [JsonProperty] int? rateUsLastLevelShow;
    [JsonProperty] bool? rateUsFirstPlaceShowed;
    [JsonProperty] bool? appRated;
    [JsonProperty] bool? onboardShowed;
    [JsonProperty] bool? olympiadShowed;

    public int ChatPromotionShowCount { get => chatPromotionShowCount ?? 0; set { chatPromotionShowCount = value; Save(); } }
    public string? StarterPackActionFinish { get => starterPackActionFinish; set { starterPackActionFinish = value; Save(); } }
    public int BoosterShowCount { get => boosterShowCount ?? 0; set { boosterShowCount = value; Save(); } }
    /// <summary>
    /// The default is -1 and not 0, so that "never shown" differs from a stored session 0.
    /// </summary>
    public int BoosterShowLastSession { get => boosterShowLastSession ?? -1; set { boosterShowLastSession = value; Save(); } }
    public int RateUsLastLevelShow { get => rateUsLastLevelShow ?? 0; set { rateUsLastLevelShow = value; Save(); } }
    public bool RateUsFirstPlaceShowed { get => rateUsFirstPlaceShowed ?? false; set { rateUsFirstPlaceShowed = value; Save(); } }
    public bool AppRated { get => appRated ?? false; set { appRated = value; Save(); } }
    public bool OnboardShowed { get => onboardShowed ?? false; set { onboardShowed = value; Save(); } }
    public bool OlympiadShowed { get => olympiadShowed ?? false; set { olympiadShowed = value; Save(); } }

    public void Save() => PrefsStorage.Instance.Promotions = this;
}
