/*
 * Gives the phases of an AirDrop as separate bits, starting at 1, so 0 means none yet.
 */
namespace Game.Battle.Core;

[Flags]
public enum MapEntityState : byte { Notice = 1, Land = 2, Disappear = 4 }
