/*
 * Tells which kind of map entity an id refers to.
 */
namespace Game.Battle.Core;

public enum MapEntityType : byte { AirDrop = 1, ChestDrop = 2, Contract = 3 }
