/*
 * Names the inventory slots, stored as one byte in each DollItem.
 */
namespace Game.Battle.Core;

public enum DollSlotType : byte { None = 0, Gun1 = 1, Gun2 = 2, Grenade = 3, Trap = 4, MedKit = 5, SuperAbility = 6 }
