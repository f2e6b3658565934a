/*
 * Wraps the JSON list of loot rules, which stays empty when the key is absent.
 */
using Newtonsoft.Json;

namespace Game.Battle.Core;

public class DynamicRules
{
    [JsonProperty("rules")] public DynamicRuleDef[] Rules { get; set; } = [];
}
