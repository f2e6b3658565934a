/*
 * Tells players from zombies in one byte, with None as the default.
 */
namespace Game.Battle.Core;

public enum ActorType : byte { None = 0, Player = 1, Zombie = 2 }
