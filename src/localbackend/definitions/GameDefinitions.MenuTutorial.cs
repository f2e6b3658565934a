using Game.Backend;

namespace LocalBackend.Definitions;

// What the menu tutorial needs of a new player, so that a change of balance cannot break it unnoticed.
sealed partial class GameDefinitions
{
    void CheckMenuTutorial(CardsFile cards)
    {
        // The tutorial crafts the card and upgrades it once.
        const int steps = 2;
        var goods = Player.StartsWith;
        var rifle = Array.Find(goods.Cards, card => card.ItemId == Chests.First.Card);
        Demand(goods.Cards.Length == 2 && rifle != null && goods.Cards.Any(card => goods.Slots.Contains(card.ItemId) && card != rifle),
            "player.json", "cards", "the menu tutorial needs exactly two: one in a slot, and that of the first chest");
        var costs = Array.Find(cards.Patterns, pattern => pattern.Rarity == "common")!;
        Demand(rifle!.Count >= costs.Cards[..steps].Sum() && goods.Soft >= costs.Soft[..steps].Sum(), "player.json", "cards, soft",
            "the menu tutorial needs enough to craft the first chest's card and to upgrade it");
        Demand(goods.Slots[1] == RemotePrefs.EmptySlot, "player.json", "slots", "the menu tutorial needs the second one free");
    }
}
