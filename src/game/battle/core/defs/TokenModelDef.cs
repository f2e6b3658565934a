using Game.Backend;
using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>A weapon model: its cards and items, its rarity, and the player level that unlocks it.</summary>
public class TokenModelDef
{
    RarityToken? rarity;
    TokenType? type;
    FormulaDef? rootFormula;

    [JsonProperty("upgrade_pattern")] public string UpgradePattern { get; set; } = "";
    [JsonProperty("pl_available")] public int CollectionLevelAvailable { get; set; }
    [JsonProperty("progressLevel")] public int PlayerLevelAvailable { get; set; }
    [JsonProperty("items")] public List<string> Items { get; set; } = [];
    [JsonProperty("id")] public string Id { get; set; } = "";

    [JsonIgnore] public RarityToken Rarity => rarity ??= RarityTokenExtensions.GetRarityItemFromString(UpgradePattern);
    [JsonIgnore] public TokenType Type => type ??= TokenTypeExtensions.GetCardTypeFromString(Id);

    /// <summary>The crafting formula, or null when the model's id does not have six characters.</summary>
    [JsonIgnore]
    public FormulaDef? RootFormula => rootFormula ??= Id.Length != 6 ? null : Array.Find(GameMeta.SettingsDef.Formulas,
        f => f.RootItemDefId.StartsWith(Id[..TokenTypeExtensions.IdTokenLength], StringComparison.Ordinal));

    [JsonIgnore] public int CountResource1 => RootFormula?.Resource1 ?? 0;
    [JsonIgnore] public int CountResource2 => RootFormula?.Resource2 ?? 0;

    public bool ContainsItem(string itemId) => Items.Contains(itemId);
}
