/*
 * Separates the start of a zone stage from its shrinking.
 */
namespace Game.Battle.Core;

public enum ZoneStageType : byte { Start = 1, Shrink = 2 }
