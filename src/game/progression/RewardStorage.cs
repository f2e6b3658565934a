using Game.Shop;
using Game.Storage;
using Newtonsoft.Json;

namespace Game.Progression;

/// <summary>When rewards were last taken, in UTC. Every change is stored at once, with all the rest of the record.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class RewardStorage
{
    [JsonProperty] LastBlueprintWrapper? lastCommonBlueprint;
    [JsonProperty] LastBlueprintWrapper? lastUncommonBlueprint;
    [JsonProperty] LastBlueprintWrapper? lastRareBlueprint;
    [JsonProperty] DateTime? rouletteOpenDate;
    [JsonProperty] DateTime? wheelOpenDate;
    [JsonProperty] DateTime? olympiadRewardDate;
    [JsonProperty] DateTime? adsFreeFinishDate;
    [JsonProperty] int? nextAvailableSkill;

    public LastBlueprintWrapper? LastCommonBlueprint { get => lastCommonBlueprint; set { lastCommonBlueprint = value; Save(); } }
    public LastBlueprintWrapper? LastUncommonBlueprint { get => lastUncommonBlueprint; set { lastUncommonBlueprint = value; Save(); } }
    public LastBlueprintWrapper? LastRareBlueprint { get => lastRareBlueprint; set { lastRareBlueprint = value; Save(); } }
    public DateTime RouletteOpenDate { get => rouletteOpenDate ?? DateTime.MinValue; set { rouletteOpenDate = value; Save(); } }
    public DateTime WheelOpenDate { get => wheelOpenDate ?? DateTime.MinValue; set { wheelOpenDate = value; Save(); } }
    public DateTime OlympiadRewardDate { get => olympiadRewardDate ?? DateTime.MaxValue; set { olympiadRewardDate = value; Save(); } }

    /// <summary>The end of the day on which the player came first: until then he sees no adverts.</summary>
    public DateTime AdsFreeFinishDate
    {
        get
        {
            if (adsFreeFinishDate == null) AdsFreeFinishDate = Clock.UtcNow.Date.AddDays(1);
            return adsFreeFinishDate!.Value;
        }
        set { adsFreeFinishDate = value; Save(); }
    }

    /// <summary>The level at which the next super ability opens.</summary>
    public int? NextAvailableSkill { get => nextAvailableSkill; set { nextAvailableSkill = value; Save(); } }

    public void Save() => PrefsStorage.Instance.Rewards = this;
}
