using Game.Actors;
using Game.Battle.Core;

namespace Game.Battle.Server;

// How a bot judges items and guns, and the routines that take and equip them.
public sealed partial class NpcRenderPlayer
{
    const float TakeRange = 3;

    public bool CanTakeItem(Item item)
    {
        // Despite its name, the avatar's check is true for what may be taken.
        if (Player.Player is not { } player || !Player.CantTakeItemIfUseSuperAbility(item)) return false;
        if (GameMeta.GetItemDef(item) is not { } def) return false;
        if (def.IsAutoTake()) return !def.IsAmmo() || player.CanTakeAmmo();
        if (def.IsThrowable()) return player.CanTakeGrenade();
        return def.IsTrap() || def.IsConsumable() || (def.IsGun() && CanTakeGun(player, item, def));
    }

    /// <summary>Whether a gun is loaded and better than the one in the player's hand.</summary>
    public static bool CanTakeGun(Player player, Item next, ItemDef nextDef)
    {
        if (!next.HasBullets()) return false;
        if (player.ActiveWeapon() is not { DynamicValue: > 0 } active || GameMeta.GetItemDef(active) is not { } activeDef) return true;
        var order = GunOrder.Compare(nextDef, activeDef);
        return order > 0 || (order == 0 && next.DynamicValue > active.DynamicValue);
    }

    public Item? FindWantedItem(DropBox box) => box.Items?.Find(CanTakeItem);

    void TryTakeItem()
    {
        foreach (var box in DropBoxes)
        {
            if (!IsInReach(box.Position) || FindWantedItem(box) is not { } item) continue;
            Engine.Dispatch(new TakeAction(Player.Identity, item.Id, box.Id));
            return;
        }
        foreach (var item in WorldItems)
        {
            if (!IsInReach(item.Position)) continue;
            Engine.Dispatch(new TakeAction(Player.Identity, item.Item.Id, DropBoxId: 0));
            return;
        }
    }

    bool IsInReach(Position2 position) => SqrDistanceTo(position.ToVector3()) < TakeRange * TakeRange;

    void TryEquipNextWeapon()
    {
        if (Player.IsUseSuperAbility && SuperAbilityItemDef?.Type is ItemDef.TypeFlameGun or ItemDef.TypeGrenadeGun) return;
        if (IsBusy || Player.Player is not { } player || player.DollGuns() is not { Count: >= 2 } guns) return;
        (Item Gun, ItemDef Def)? best = null;
        foreach (var gun in guns.OrderBy(entry => entry.SlotType).Select(entry => entry.Item))
            if (gun.HasBullets() && GameMeta.GetItemDef(gun) is { } def && (best == null || GunOrder.Compare(def, best.Value.Def) > 0))
                best = (gun, def);
        if (best?.Gun.Id is { } id && id != player.ActiveWeaponId) Engine.Dispatch(new EquipAction(Player.Identity, id));
    }

    /// <summary>The best gun that the player can pay for and that beats the one in hand; with empty hands, the first.</summary>
    Formula? ChooseFormula(Player player)
    {
        Formula? chosen = null;
        var best = GameMeta.GetItemDef(player.ActiveWeapon());
        foreach (var formula in HiveMemory.Hive.GetActorFormulas(Player.Identity))
        {
            if (GameMeta.GetItemDef(formula.OutputItemDefId) is not { } gun || !gun.IsGun()) continue;
            if (player.Resource1 < formula.Resource1 || player.Resource2 < formula.Resource2) continue;
            if (best == null) return formula;
            if (GunOrder.Compare(gun, best) > 0) (chosen, best) = (formula, gun);
        }
        return chosen;
    }
}
