using MessagePack;

namespace Game.Battle.Core;

/// <summary>One item of the match. What it is stands in the game definitions, at its index.</summary>
[MessagePackObject]
public sealed class Item
{
    [Key(0)] public int Id { get; }
    [Key(1)] public int ItemDefIndex { get; }

    /// <summary>What changes about it: a gun's bullets, an armour's points, the amount of a pickup.</summary>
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
