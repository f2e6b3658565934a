/*
 * Lists the states that SuperAbilityStateAction can carry for a player's super ability.
 */
namespace Game.Battle.Core;

public enum SuperAbilityState : byte { None = 0, Accumulate = 1, Ready = 2, Use = 3 }
