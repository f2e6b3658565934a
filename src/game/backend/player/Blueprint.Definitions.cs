using Game.Battle.Core;
using Newtonsoft.Json;

namespace Game.Backend;

/// <summary>A card's properties from the game definitions. An unknown card costs nothing and has no levels.</summary>
public partial class Blueprint
{
    TokenModelDef? token;
    ItemDef? item;

    /// <summary>The card's item. A basic card resolves to its model's first level.</summary>
    [JsonIgnore] public ItemDef? Item => item ??= FindItem(IsBasic ? ItemId[..^2] + "01" : ItemId);

    /// <summary>The weapon model.</summary>
    [JsonIgnore] public TokenModelDef? Token => token ??= GameMeta.GetTokenModelDef(ItemId);

    [JsonIgnore] public TokenType Model => TokenTypeExtensions.FindCardType(ItemId);
    [JsonIgnore] public RarityToken Rarity => Token?.Rarity ?? RarityToken.Common;
    [JsonIgnore] public int Level => IsBasic ? 0 : Item?.Level ?? 0;
    [JsonIgnore] public int CountCardForNextLevel => Pattern?.CardsSteps.GetValueOrDefault(Level + 1) ?? 0;
    [JsonIgnore] public int CountSoftForNextLevel => Pattern?.SoftSteps.GetValueOrDefault(Level + 1) ?? 0;

    /// <summary>There are copies enough. Also true at the last level, which needs none.</summary>
    [JsonIgnore] public bool CanUpdate => Count >= CountCardForNextLevel;
    [JsonIgnore]
    public int MaxLevel =>
        Pattern?.CardsSteps.Where(step => step.Value != 0).Select(step => step.Key).DefaultIfEmpty().Max() ?? 0;
    [JsonIgnore] public bool IsUnavailable => Count == 0 && Level == 0;
    [JsonIgnore] public int PlayerLevelAvailable => Token?.PlayerLevelAvailable ?? 0;

    PatternSteps? Pattern => Token == null ? null : GameMeta.GetRarityPattern(Token.Rarity);

    /// <summary>The next level of an item, or null after the last.</summary>
    public static ItemDef? GetNextItem(ItemDef item) =>
        Meta.MetaSettings.Settings?.Items.Find(next => next.Level == item.Level + 1 && next.RootId == item.RootId);

    public ItemDef? GetNextItem() => Item == null ? null : GetNextItem(Item);

    public bool IsSameModel(Blueprint other) => Token != null && Model == other.Model;

    /// <summary>
    /// A card is new when the player had none of its model, when the previous one was still new, or when it has just become upgradable.
    /// </summary>
    public void CheckIsNew(IReadOnlyList<Blueprint> oldCards)
    {
        var old = oldCards.Find(IsSameModel);
        IsNew = old == null && Token != null;
        if (old == null) return;
        IsNew = old.IsNew;
        if (!IsNew) IsNew = !old.CanUpdate && CanUpdate;
    }

    /// <summary>Those that the definitions have an item for.</summary>
    internal static List<Blueprint> Known(IReadOnlyList<Blueprint>? cards) => cards?.Where(card => card.Item != null) ?? [];

    static ItemDef? FindItem(string id) => Meta.MetaSettings.Settings?.Items.Find(item => item.Id == id);
}

/// <summary>The cost of a card's next level.</summary>
public class CardInfo
{
    [JsonProperty("soft")] public int Soft;
    [JsonProperty("cardsCount")] public int CardsCount;
    [JsonProperty("weaponUpgrade")] public CardUpgradeInfo? CardUpgrade;
}

public class CardUpgradeInfo
{
    [JsonProperty("id")] public string? Id;
    [JsonProperty("rarity")] public string? Rarity;
    [JsonProperty("level")] public int Level;
}
