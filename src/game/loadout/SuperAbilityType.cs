/*
 * Lists the kinds of super ability, with None first as the default that an unknown id maps to.
 */
namespace Game.Loadout;

public enum SuperAbilityType { None, Flamethrower, GrenadeLauncher, Medication, Invisibility, Acceleration }
