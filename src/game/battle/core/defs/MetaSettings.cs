using Game.Battle.Core;
using Newtonsoft.Json;

namespace Game.Settings;

/// <summary>The definitions that the menus read.</summary>
public class MetaSettings
{
    /// <summary>The items that weapon cards represent.</summary>
    [JsonProperty("items2")] public List<ItemDef> Items { get; set; } = [];
    [JsonProperty("formulas")] public List<RootFormula> RootFormulas { get; set; } = [];
    [JsonProperty("boxes2")] public BoxesProperty BoxesProperties { get; set; } = new();
    [JsonProperty("common")] public CommonSettingsDef CommonSettings { get; set; } = new();
}
