using Game.Shop;
using Newtonsoft.Json;

namespace Game.Backend;

/// <summary>The contents of a chest, a purchase or a reward.</summary>
public class Loot
{
    [JsonProperty("soft")] public int Soft;
    /// <summary>Each with the number of copies.</summary>
    [JsonProperty("cards")] public List<Blueprint>? Cards;

    /// <summary>The cards that the definitions know.</summary>
    [JsonIgnore] public List<Blueprint> Blueprints => Blueprint.Known(Cards);

    /// <summary>As it is shown: money first, then each card beside the player's own of its model.</summary>
    public List<LootItem> GetLoots()
    {
        var own = MetaManager.Instance.MetaPlayer.Cards;
        var items = Blueprints.Select(card => new LootItem
        {
            LootType = LootItemType.Card,
            Count = card.Count,
            Blueprint = own?.Find(card.IsSameModel),
        });
        if (Soft > 0) items.Insert(0, new() { LootType = LootItemType.Soft, Count = Soft });
        return items;
    }
}
