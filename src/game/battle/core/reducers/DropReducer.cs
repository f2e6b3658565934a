namespace Game.Battle.Core;

/// <summary>Puts items from a player's inventory into a box at the player's feet, merged with boxes that are already there.</summary>
public sealed class DropReducer : Reducer<DropAction>
{
    public override void Reduce(Engine engine, DropAction action)
    {
        var world = engine.World;
        if (world.GetPlayer(action.Emitter) is not { } player) return;

        var ids = action.ItemIds.ToList();
        var items = player.GetItems(ids);
        player.RemoveItems(ids);

        var position = player.Orientation.Position3.ToPosition2();
        if (world.GetDropBox(DropBoxType.Player, position) is { } near)
        {
            items.AddRange(near.Items ?? []);
            position = near.Position;
            world.RemoveDropBox(near.Id);
        }
        else position = new Position2(position.WrapX + 1, position.WrapZ + 1);
        world.AddDropBox(DropBoxType.Player, items, position);
    }
}
