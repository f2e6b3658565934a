namespace Game.Battle.Core;

/// <summary>An item within reach, with the box that contains it, if any.</summary>
public readonly record struct OverlapItem(Item Item, DropBox? DropBox);
