namespace Game.Battle.Core;

/// <summary>Puts a weapon from the inventory into the player's hand, or empties the hand.</summary>
public sealed class EquipReducer : Reducer<EquipAction>
{
    public override void Reduce(Engine engine, EquipAction action)
    {
        var player = engine.World.GetPlayer(action.Emitter) ??
            throw new InvalidOperationException($"Player {action.Emitter} is not in the world.");
        var id = GameMeta.GetItemDef(player.GetItem(action.ItemId)) != null ? action.ItemId : 0;
        if (id == player.ActiveWeaponId) return;

        player.PreviousActiveWeaponId = player.ActiveWeaponId;
        player.ActiveWeaponId = id;
    }
}
