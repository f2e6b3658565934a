using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>
/// The game's figures. The index of an item is its name on the wire, so the list is never sorted or filtered: both ends
/// have to hold the same one.
/// </summary>
public class SettingsDef
{
    [JsonProperty("actors")] public ActorDef[] Actors { get; set; } = [];
    [JsonProperty("items")] public ItemDef[] Items { get; set; } = [];
    [JsonProperty("skills")] public GunSkillDef[] GunSkills { get; set; } = [];
    [JsonProperty("abilities")] public SuperAbilityDef[] SuperAbilities { get; set; } = [];
    [JsonProperty("formulas")] public FormulaDef[] Formulas { get; set; } = [];

    /// <summary>What lies where a player died.</summary>
    [JsonProperty("itemsRules")] public DynamicRules DynamicRules { get; set; } = new();
    [JsonProperty("popup")] public Popups PopupOrder { get; set; } = new();
    [JsonProperty("cardsRarity")] public RarityTockensDef RarityTokens { get; set; } = new();
    [JsonProperty("cardsRarityPatterns")] public RarityPatterns RarityPatterns { get; set; } = new();
    [JsonProperty("common")] public CommonSettingsDef CommonSettingsDef { get; set; } = new();

    /// <summary>Every player of a battle is this one.</summary>
    [JsonIgnore] public ActorDef DefaultActorDef => Actors[0];
}
