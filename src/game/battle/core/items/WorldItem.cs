/*
 * Ties an Item to a position on the map, for MessagePack and for lookups such as
 * DropBoxExtensions.GetWorldItem.
 */
using MessagePack;

namespace Game.Battle.Core;

/// <summary>An item that lies on the map.</summary>
[MessagePackObject]
public sealed class WorldItem
{
    [Key(0)] public Position2 Position { get; set; }
    [Key(1)] public Item Item { get; set; } = null!;

    public WorldItem() { }

    [SerializationConstructor]
    public WorldItem(Position2 position, Item item)
    {
        Position = position;
        Item = item;
    }

    /// <summary>
    /// The position is a struct and is copied by value, but the Item needs its own copy because its
    /// DynamicValue can change.
    /// </summary>
    public WorldItem Copy() => new(Position, Item.Copy());
}
