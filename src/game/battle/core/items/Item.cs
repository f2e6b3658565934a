using MessagePack;

namespace Game.Battle.Core;

/// <summary>An item of the match. Its properties are in the item definition with this index.</summary>
[MessagePackObject]
public sealed class Item
{
    [Key(0)] public int Id { get; }
    [Key(1)] public int ItemDefIndex { get; }

    /// <summary>The variable value: a gun's bullets, the points of armour, the amount of a pickup.</summary>
    [Key(2)] public int DynamicValue { get; set; }

    public Item() { }

    [SerializationConstructor]
    public Item(int id, int itemDefIndex, int dynamicValue)
    {
        Id = id;
        ItemDefIndex = itemDefIndex;
        DynamicValue = dynamicValue;
    }

    public Item Copy() => new(Id, ItemDefIndex, DynamicValue);
}
