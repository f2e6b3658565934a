/*
 * Sorts rewards into kinds, which decide their icon and currency.
 */
namespace Game.Progression;

public enum RewardType { Box, Hard, Soft, Skin, Graffiti, Map, Trap, Grenade, Medkit, Weapon, Status, Boost }
