/*
 * Byte codes that events use for map entities and zone stages.
 */
namespace Game.Battle.Core;

public enum MapEntityType : byte { AirDrop = 1, ChestDrop = 2, Contract = 3 }

public enum ZoneStageType : byte { Start = 1, Shrink = 2 }
