namespace Game.Battle.Core;

/// <summary>A chest that is on the map from the start.</summary>
public sealed class ChestDrop(HiveChestDrop chest, int dropBoxId)
{
    public int Id { get; } = chest.Id;
    public Position2 Position { get; } = chest.Position.ToPosition2();
    public string[] ItemDefIds { get; } = chest.ItemDefIds;
    public int DropBoxId { get; set; } = dropBoxId;
}
