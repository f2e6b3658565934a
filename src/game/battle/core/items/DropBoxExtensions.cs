namespace Game.Battle.Core;

public static class DropBoxExtensions
{
    public static bool IsEmpty(this DropBox box) => box.Items is not { Count: > 0 };

    /// <summary>Wraps an item of the box as an item on the ground.</summary>
    public static WorldItem? GetWorldItem(this DropBox box, int itemId) =>
        itemId != 0 && box.Items?.Find(item => item?.Id == itemId) is { } found ? new(box.Position, found) : null;

    public static void RemoveItem(this DropBox box, int itemId) => box.Items?.RemoveAll(item => item.Id == itemId);
}
