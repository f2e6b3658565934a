namespace Game.Battle.Hud;

/// <summary>The texts of the tip banner.</summary>
public enum GameTipType { SearchWeapon, MoveToArea, ShrinkZone, AirDrop, LootBoxesSpotted, LootBoxNearby, GetAirDrop, GetChest }
