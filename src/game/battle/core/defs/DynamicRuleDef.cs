using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>One type of loot that a dead player leaves.</summary>
public class DynamicRuleDef
{
    public const string TypeResource1 = "resource1";
    public const string TypeResource2 = "resource2";
    public const string TypeArmor = "armor";
    public const string TypeHealth = "health";

    [JsonProperty("id")] public string Id { get; set; } = "";
    [JsonProperty("type")] public string Kind { get; set; } = "";

    /// <summary>The share of the damage taken that comes back as armour or health.</summary>
    [JsonProperty("factor")] public float Factor { get; set; }

    /// <summary>A range, written as `rnd(a, b)`.</summary>
    [JsonProperty("drop_value")] public string? DropValue { get; set; }
    [JsonProperty("max_items")] public int MaxItems { get; set; }
}
