/*
 * Plain data for one super ability, which GameMeta.GetSuperAbilityDef finds by its id. It names an
 * item, the points that activation takes, and the points gained per second, per hit and per hit
 * received.
 */
using Newtonsoft.Json;

namespace Game.Battle.Core;

public class SuperAbilityDef
{
    [JsonProperty("id")] public string Id { get; set; } = "";
    [JsonProperty("itemDefId")] public string ItemDefId { get; set; } = "";
    [JsonProperty("activationPoints")] public int TotalActivationPoints { get; set; }
    [JsonProperty("activationPointsPerSec")] public int ActivationPointsPerSecond { get; set; }
    [JsonProperty("activationPointsPerHit")] public int ActivationPointsPerHit { get; set; }
    [JsonProperty("activationPointsPerHitReceived")] public int ActivationPointsPerHitReceived { get; set; }

    /// <summary>The duration of the effect in seconds.</summary>
    [JsonProperty("workTime")] public float WorkTime { get; set; }
    [JsonProperty("progressLevel")] public int ProgressLevel { get; set; }
}
