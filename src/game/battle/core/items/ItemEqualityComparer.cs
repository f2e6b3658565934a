/*
 * Compares items, inventory entries and items on the map by content instead of by reference. Each
 * comparer adds what its type needs to the id and variable value: the slot for DollItem, the
 * position for WorldItem. Two nulls are equal, and null equals nothing else.
 */
namespace Game.Battle.Core;

// Items are equal when their ids and variable values are: views show nothing else, and an item's definition never changes.

public sealed class ItemEqualityComparer : IEqualityComparer<Item>
{
    public bool Equals(Item? x, Item? y) => x == null || y == null ? x == y : x.Id == y.Id && x.DynamicValue == y.DynamicValue;
    /// <summary>
    /// Built from DynamicValue, which can change, so an item must not change while it is a key in a
    /// hash table.
    /// </summary>
    public int GetHashCode(Item item) => item.Id ^ item.DynamicValue;
}

public sealed class DollItemEqualityComparer : IEqualityComparer<DollItem>
{
    public bool Equals(DollItem? x, DollItem? y) => x == null || y == null ? x == y :
        x.SlotType == y.SlotType && x.Item.Id == y.Item.Id && x.Item.DynamicValue == y.Item.DynamicValue;

    public int GetHashCode(DollItem entry) => entry.Item.Id ^ (int)entry.SlotType ^ entry.Item.DynamicValue;
}

public sealed class WorldItemEqualityComparer : IEqualityComparer<WorldItem>
{
    public bool Equals(WorldItem? x, WorldItem? y) => x == null || y == null ? x == y :
        x.Position == y.Position && x.Item.Id == y.Item.Id && x.Item.DynamicValue == y.Item.DynamicValue;

    /// <summary>
    /// Leaves out Position, which is allowed: equal entries still get equal hashes, and entries
    /// that differ only in position merely collide.
    /// </summary>
    public int GetHashCode(WorldItem item) => item.Item.Id ^ item.Item.DynamicValue;
}
