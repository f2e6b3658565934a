/*
 * Plain data for one collection level, read from JSON: the minimum power points and XP, the
 * health, and the soft, hard and medkit rewards. A number that the JSON lacks stays 0.
 */
using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>The requirement and the reward of one collection level.</summary>
public class PowerLevel
{
    [JsonProperty("level_id")] public int LevelId { get; set; }
    [JsonProperty("min_power_points")] public int MinPowerPoints { get; set; }
    [JsonProperty("min_xp")] public int MinXp { get; set; }
    [JsonProperty("health")] public int Health { get; set; }
    [JsonProperty("reward_soft")] public int RewardSoft { get; set; }
    [JsonProperty("reward_hard")] public int RewardHard { get; set; }
    [JsonProperty("reward_medkit")] public int RewardMedkit { get; set; }
}
