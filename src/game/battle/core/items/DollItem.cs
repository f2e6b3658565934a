/*
 * Pairs an inventory item with its slot for MessagePack, which stores both by numeric key.
 */
using MessagePack;

namespace Game.Battle.Core;

/// <summary>An item in a player's inventory, with its slot.</summary>
[MessagePackObject]
public sealed class DollItem
{
    [Key(0)] public DollSlotType SlotType { get; set; }
    [Key(1)] public Item Item { get; set; } = null!;

    public DollItem() { }

    [SerializationConstructor]
    public DollItem(DollSlotType slotType, Item item)
    {
        SlotType = slotType;
        Item = item;
    }

    /// <summary>
    /// Copies the Item too, so a later change of DynamicValue in one copy does not show in the
    /// other.
    /// </summary>
    public DollItem Copy() => new(SlotType, Item.Copy());
}
