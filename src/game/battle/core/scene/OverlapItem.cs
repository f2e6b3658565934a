namespace Game.Battle.Core;

/// <summary>Loot within reach, and the box that it lies in, if any.</summary>
public readonly record struct OverlapItem(Item Item, DropBox? DropBox);
