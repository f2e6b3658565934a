using System.Reactive.Subjects;
using Game.Battle.Core;
using Serilog;

namespace Game.Battle.Render;

// The weapon model in the hand, which follows the world's record, and the local player's requests for another one.
public sealed partial class RenderPlayer
{
    readonly Subject<EquipResult> equipSubject = new();

    /// <summary>The gun held last, to which the local player returns after a throw.</summary>
    DollItem? previousDollWeaponItem;

    /// <summary>Every snapshot asks again for a weapon that cannot be shown; it is logged once.</summary>
    int unknownWeaponId;

    /// <summary>A request to take an item into the hand; item 0 empties it.</summary>
    public readonly record struct EquipResult(byte Emitter, int ItemId, DollSlotType SlotType);

    public RenderWeapon? ActiveRenderWeapon { get; private set; }

    public bool HasAnyWeapon => ActiveRenderWeapon != null;

    /// <summary>The id of the item in the hand, or 0.</summary>
    public int ActiveWeaponId => ActiveRenderWeapon?.DollItem?.Item.Id ?? 0;

    public bool HasGrenade => FindCarried(ItemExtensions.IsThrowable) != null;

    public IObservable<EquipResult> EquipListener => equipSubject;

    /// <summary>Takes an item's model into the hand. An item without a definition or a model changes nothing.</summary>
    public void SetActiveWeapon(DollItem dollItem)
    {
        if (GameMeta.GetItemDef(dollItem.Item) is not { } def || RenderWorld.RentRenderWeapon(def) is not { } weapon)
        {
            if (unknownWeaponId != dollItem.Item.Id)
                Log.Warning("Player {Identity} holds the unknown item {ItemDefIndex}", Identity, dollItem.Item.ItemDefIndex);
            unknownWeaponId = dollItem.Item.Id;
            return;
        }
        if (HasActiveGun) previousDollWeaponItem = CurrentGun!.DollItem;
        ClearActiveWeapon();

        ActiveRenderWeapon = weapon;
        weapon.Initialize(dollItem, def);
        PutInHand(weapon);
        if (def.IsGrenadeGun()) SetGrenadeGun(weapon as RenderGrenadeGun);
        else if (def.IsGun()) SetGun(weapon as RenderGunWeapon);
        else if (def.IsThrowable()) SetThrowable(weapon as RenderThrowableWeapon);
        RestoreWeaponPose();
        UpdateRunAnimationSpeed();
        playerDissolve.UpdateWeaponDissolve();
    }

    public void ClearActiveWeapon()
    {
        if (ActiveRenderWeapon is not { } weapon) return;
        ClearGun();
        ClearGrenadeGun();
        ClearThrowableWeapon();
        ActiveRenderWeapon = null;
        RestoreWeaponPose();
        UpdateRunAnimationSpeed();

        if (!weapon.Exists()) return;
        DissolveMaterialUtil.DissolveFast(false, weapon.Material);
        RenderWorld.ReturnRenderItem(weapon);
    }

    /// <summary>Asks for the first grenade carried; false when there is none.</summary>
    public bool TryEquipGrenade()
    {
        if (FindCarried(ItemExtensions.IsThrowable) is not { } grenade) return false;
        RequestEquip(grenade.Id, DollSlotType.Grenade);
        return true;
    }

    /// <summary>Asks for the first gun carried. Without one it asks for an empty hand and returns false.</summary>
    public bool TryEquipFirstWeaponOrDefault()
    {
        if (Player is not { } player) return false;
        // Not every gun in the inventory: the super ability's flamethrower is among them before it is charged.
        var gun = player.GetAllDollItems().Find(entry => entry.SlotType is DollSlotType.Gun1 or DollSlotType.Gun2);
        RequestEquip(gun?.Item.Id ?? 0, gun?.SlotType ?? DollSlotType.Gun1);
        return gun != null;
    }

    void TryEquipPreviousWeaponOrDefault()
    {
        if (previousDollWeaponItem is { } previous) RequestEquip(previous.Item.Id, previous.SlotType);
        else if (!HasGrenade) TryEquipFirstWeaponOrDefault();
    }

    void RequestEquip(int itemId, DollSlotType slot) => equipSubject.OnNext(new(Identity, itemId, slot));

    Item? FindCarried(Predicate<Item> match) => Player?.GetAllItems().Find(match);

    void PutInHand(RenderWeapon weapon)
    {
        weapon.Root.SetParent(Figure.Grip);
        weapon.UseAsActive();
        weapon.SetLayer(Figure.Layer);
    }

    /// <summary>Poses the arms for what is in the hand. While they are busy with a timed action, its end does that.</summary>
    void RestoreWeaponPose()
    {
        if (IsItemCraft || IsMountTrap || IsConsumeMedKit) return;
        var def = ActiveRenderWeapon?.ItemDef;
        Animation.AnimateWeaponPose(def?.AnimationKey ?? 0, def?.IsShotgun() == true);
    }
}
