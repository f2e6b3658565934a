using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>
/// All definitions of a match. Packets refer to an item by its index in the list, so the list must never be sorted or
/// filtered, and both ends must hold the same one.
/// </summary>
public class SettingsDef
{
    [JsonProperty("actors")] public ActorDef[] Actors { get; set; } = [];
    [JsonProperty("items")] public ItemDef[] Items { get; set; } = [];
    [JsonProperty("skills")] public GunSkillDef[] GunSkills { get; set; } = [];
    [JsonProperty("abilities")] public SuperAbilityDef[] SuperAbilities { get; set; } = [];
    [JsonProperty("formulas")] public FormulaDef[] Formulas { get; set; } = [];

    /// <summary>The loot that appears where a player died.</summary>
    [JsonProperty("itemsRules")] public DynamicRules DynamicRules { get; set; } = new();
    [JsonProperty("popup")] public Popups PopupOrder { get; set; } = new();
    [JsonProperty("cardsRarity")] public RarityTockensDef RarityTokens { get; set; } = new();
    [JsonProperty("cardsRarityPatterns")] public RarityPatterns RarityPatterns { get; set; } = new();
    [JsonProperty("common")] public CommonSettingsDef CommonSettingsDef { get; set; } = new();

    /// <summary>The base values of every player in a battle.</summary>
    [JsonIgnore] public ActorDef DefaultActorDef => Actors[0];
}
