/*
 * Reads consumable counts from a player record, copies the model's outfit onto one, and decides
 * for MetaPlayer whether a speed booster is active.
 */
using Game.Battle.Core;
using Game.Shop;

namespace Game.Backend;

public static class PlayerExtensions
{
    public static int ConsumableCount(this Meta.Player player) => player.CountOf(ItemDef.MedKitDefId);
    public static int ThrowableCount(this Meta.Player player) => player.CountOf(ItemDef.ThrowableDefId);
    public static int TrapCount(this Meta.Player player) => player.CountOf(ItemDef.TrapDefId);

    /// <summary>Dresses the record as the model is dressed.</summary>
    public static void CopyCustomization(this Meta.Player player, MetaPlayer from)
    {
        player.Suit = from.Suit;
        player.Head = from.Head;
        player.Body = from.Body;
        player.Legs = from.Legs;
        player.Spray = from.Spray;
        player.Backpack = from.Backpack;
    }

    /// <summary>
    /// A subscription suffices; otherwise one boost that finishes in the future does. A null list
    /// counts as no boosts.
    /// </summary>
    public static bool HasSpeedBooster(Subscription? subscription, List<Boost>? boosts) =>
        subscription != null || boosts?.Any(boost => RichTime.IsAhead(boost.FinishesAt)) == true;

    /// <summary>
    /// The first entry with the id decides; a missing list or entry gives 0.
    /// </summary>
    static int CountOf(this Meta.Player player, string id) => player.Equipments?.Find(e => e.Id == id)?.Count ?? 0;
}
