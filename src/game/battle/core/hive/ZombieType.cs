/*
 * Tells the kinds of zombie apart in one byte for HiveZombie.Type.
 */
namespace Game.Battle.Core;

public enum ZombieType : byte { Man = 1, Woman = 2, Tank = 3 }
