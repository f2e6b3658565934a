namespace Game.Battle.Hud;

/// <summary>What a line of the kill feed reports.</summary>
public enum BattleLogType { Kill, Death, Zone, Leave }
