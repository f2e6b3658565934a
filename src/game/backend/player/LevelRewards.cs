using Game.Battle.Core;
using Newtonsoft.Json;

namespace Game.Backend;

/// <summary>A level reward that has not been claimed yet.</summary>
public class ProgressReward
{
    /// <summary>That of its <see cref="LevelRewardDef"/>.</summary>
    [JsonProperty("index")] public int Index;
    [JsonProperty("hard")] public int Hard;
    [JsonProperty("soft")] public int Soft;
    [JsonProperty("chest")] public Box? Chest;
    [JsonProperty("equipments")] public List<RootFormula>? Equipments;
}

public class ProgressRewardWrapper : Meta.AuthResult
{
    [JsonProperty("progressReward")] public ProgressReward? Reward;
}

/// <summary>One level of the level track. Amounts are sent as strings.</summary>
public class LevelRewardDef
{
    [JsonProperty("level")] public int Level;
    [JsonProperty("index")] public int Index;
    /// <summary>The experience at which this level ends and the next one begins.</summary>
    [JsonProperty("xp")] public int MaxExperience;
    [JsonProperty("health")] public int Health;
    [JsonProperty("boxType")] public string? BoxType;
    [JsonProperty("hard")] public string? Hard;
    [JsonProperty("soft")] public string? Soft;
    [JsonProperty("skill")] public string? AbilityId;
    [JsonProperty("skinId")] public string? SkinId;
    [JsonProperty("graffitiId")] public string? GraffitiId;
    [JsonProperty("mapId")] public string? MapId;
    [JsonProperty("mineCount")] public string? MineCount;
    [JsonProperty("grenadeCount")] public string? GrenadeCount;
    [JsonProperty("kitCount")] public string? KitCount;
}

public class LevelRewardsWrapper
{
    [JsonProperty("levels")] public List<LevelRewardDef>? Levels;
}
