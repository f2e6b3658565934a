/*
 * Holds the weapon models in one list per rarity, and joins the lists on first use to find the
 * model that contains an item.
 */
using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>The weapon models by rarity.</summary>
public class RarityTockensDef
{
    /// <summary>
    /// Built once and then kept, so models added to a list after the first read are not found.
    /// </summary>
    List<TokenModelDef>? all;

    [JsonProperty("medkit")] public List<TokenModelDef> Medkit { get; set; } = [];
    [JsonProperty("frame")] public List<TokenModelDef> Frame { get; set; } = [];
    [JsonProperty("common")] public List<TokenModelDef> Common { get; set; } = [];
    [JsonProperty("uncommon")] public List<TokenModelDef> Uncommon { get; set; } = [];
    [JsonProperty("rare")] public List<TokenModelDef> Rare { get; set; } = [];
    [JsonProperty("legendary")] public List<TokenModelDef> Legendary { get; set; } = [];

    [JsonIgnore] public List<TokenModelDef> AllCardsRarity => all ??= [.. Medkit, .. Frame, .. Common, .. Uncommon, .. Rare, .. Legendary];

    /// <summary>
    /// Returns the first match in the joined order, from Medkit to Legendary, or null when no model
    /// contains the item.
    /// </summary>
    public TokenModelDef? GetToken(string itemDefId) => AllCardsRarity.Find(token => token.ContainsItem(itemDefId));
}
