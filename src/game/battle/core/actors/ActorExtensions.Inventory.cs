/*
 * Keeps a player's inventory as one list of entries and answers questions about it. Lookups scan
 * the list that GetAllDollItems returns, creating it on first use, and give the first match by
 * slot or item id, or null. The weapon helpers build on them: the player stores only the ids of
 * the active and previous weapon, and the entry is searched for again at each call. Adding and
 * removing change the list but not those ids, so an id can outlive its item.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game.Battle.Core;

/// <summary>A player's inventory: one entry for each item, with its slot.</summary>
public static partial class ActorExtensions
{
    const int MaxGrenades = 3;

    /// <summary>Returns the player's own list, not a copy.</summary>
    public static List<DollItem> GetAllDollItems(this Actors.Player player) => player.Doll ??= [];

    /// <summary>
    /// Appends without checking the slot or the id. A slot can therefore hold several entries, and
    /// a lookup by slot returns the one added first.
    /// </summary>
    public static void AddItem(this Actors.Player player, DollSlotType slot, Item item) => player.GetAllDollItems().Add(new(slot, item));

    /// <summary>
    /// Returns false when no entry has the id. ActiveWeaponId is left as it was, even when the item
    /// in hand is removed.
    /// </summary>
    public static bool RemoveItem(this Actors.Player player, int itemId) =>
        player.GetAllDollItems().RemoveAll(entry => entry.Item.Id == itemId) > 0;

    public static void RemoveItems(this Actors.Player player, List<int> itemIds)
    {
        foreach (var id in itemIds) player.RemoveItem(id);
    }

    public static void RemoveSuperAbilityItem(this Actors.Player player)
    {
        if (player.GetSuperAbilityWeapon() is { } weapon) player.RemoveItem(weapon.Item.Id);
    }

    /// <summary>
    /// Builds a new list, so adding to it or removing from it leaves the inventory unchanged.
    /// </summary>
    public static List<Item> GetAllItems(this Actors.Player player) => player.GetAllDollItems().ConvertAll(entry => entry.Item);

    public static List<int> GetAllItemIdsExceptSuperAbilities(this Actors.Player player) =>
        player.GetAllDollItems().FindAll(entry => entry.SlotType != DollSlotType.SuperAbility).ConvertAll(entry => entry.Item.Id);

    /// <summary>
    /// Skips ids that the player does not carry; the result follows the order of the inventory, not
    /// of the ids.
    /// </summary>
    public static List<Item> GetItems(this Actors.Player player, List<int> itemIds) =>
        player.GetAllDollItems().FindAll(entry => itemIds.Contains(entry.Item.Id)).ConvertAll(entry => entry.Item);

    public static Item? GetItem(this Actors.Player player, int itemId) => player.GetDollItem(itemId)?.Item;
    public static Item? GetItem(this Actors.Player player, DollSlotType slot) => player.GetDollItem(slot)?.Item;

    public static DollItem? GetDollItem(this Actors.Player player, DollSlotType slot)
    {
        foreach (var entry in player.GetAllDollItems())
            if (entry.SlotType == slot) return entry;
        return null;
    }

    static DollItem? GetDollItem(this Actors.Player player, int itemId)
    {
        foreach (var entry in player.GetAllDollItems())
            if (entry.Item.Id == itemId) return entry;
        return null;
    }

    public static bool HasThrowable(this Actors.Player player, [NotNullWhen(true)] out Item? item) =>
        (item = player.GetItem(DollSlotType.Grenade)) != null;
    public static bool HasMedKit(this Actors.Player player, [NotNullWhen(true)] out Item? item) =>
        (item = player.GetItem(DollSlotType.MedKit)) != null;
    public static bool HasTrap(this Actors.Player player, [NotNullWhen(true)] out Item? item) =>
        (item = player.GetItem(DollSlotType.Trap)) != null;

    /// <summary>
    /// Each grenade is an entry of its own in the Grenade slot: with two there is room for another,
    /// with three there is not. AddItem does not apply this limit, so it has to be asked
    /// beforehand.
    /// </summary>
    public static bool CanTakeGrenade(this Actors.Player player) =>
        player.GetAllDollItems().Count(entry => entry.SlotType == DollSlotType.Grenade) < MaxGrenades;

    public static bool CanAfford(this Actors.Player player, FormulaDef formula) =>
        player.Resource1 >= formula.Resource1 && player.Resource2 >= formula.Resource2;

    /// <summary>Whether at least one gun has room for more bullets.</summary>
    public static bool CanTakeAmmo(this Actors.Player player) =>
        player.DollGuns().Exists(entry => GameMeta.GetItemDef(entry.Item) is { } def && entry.Item.DynamicValue < def.MaxBullets);

    public static DollItem? GetSuperAbilityWeapon(this Actors.Player player) => player.GetDollItem(DollSlotType.SuperAbility);

    /// <summary>
    /// Guns come in the order in which they were added, which need not put Gun1 before Gun2.
    /// </summary>
    public static List<DollItem> DollGuns(this Actors.Player player) =>
        player.GetAllDollItems().FindAll(entry => entry.SlotType is DollSlotType.Gun1 or DollSlotType.Gun2);

    public static bool HasAnyWeapon(this Actors.Player player) => player.DollGuns().Count > 0;

    public static bool HasGunFrame(this Actors.Player player, string itemDefId) =>
        player.DollGuns().Exists(entry => GameMeta.GetItemDef(entry.Item)?.Id == itemDefId);

    /// <summary>The entry of the item in hand, in any slot.</summary>
    public static DollItem? ActiveDollWeapon(this Actors.Player player) => player.GetDollItem(player.ActiveWeaponId);
    public static Item? ActiveWeapon(this Actors.Player player) => player.ActiveDollWeapon()?.Item;
    /// <summary>
    /// Looks at the id only, so it can be true while ActiveWeapon finds no item.
    /// </summary>
    public static bool HasActiveWeapon(this Actors.Player player) => player.ActiveWeaponId != 0;

    /// <summary>The weapon that was in hand before the current one.</summary>
    public static DollItem? PreviousDollWeapon(this Actors.Player player) => player.GetDollItem(player.PreviousActiveWeaponId);
    public static DollItem? GetPreviousWeapon(this Actors.Player player) => player.PreviousDollWeapon();
    public static Item? PreviousWeapon(this Actors.Player player) => player.PreviousDollWeapon()?.Item;

    /// <summary>
    /// Falls back to the previous weapon when the hand is empty or its item is gone; -1 means
    /// neither was found, as in KillAction.
    /// </summary>
    public static int GetActiveOrPreviousWeaponDefIndex(this Actors.Player player) =>
        (player.ActiveWeapon() ?? player.PreviousWeapon())?.ItemDefIndex ?? -1;

    /// <summary>
    /// May return the gun already in hand, since the first loaded one in the list wins.
    /// </summary>
    public static DollItem? GetNextWeaponWithBullets(this Actors.Player player) =>
        player.DollGuns().Find(entry => entry.Item.DynamicValue > 0);

    /// <summary>
    /// False for bare hands. The IsGun test keeps out other items whose DynamicValue is 0.
    /// </summary>
    public static bool HasActiveWeaponWithoutBullets(this Actors.Player player) =>
        player.ActiveWeapon() is { DynamicValue: <= 0 } weapon && weapon.IsGun();
}
