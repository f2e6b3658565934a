namespace Game.Battle.Core;

/// <summary>The outcome of picking up an item.</summary>
public enum TakeState : byte
{
    None = 0,
    Apply = 1,
    Error = 2,
    NoWeapon = 3,
    MaxAmmo = 4,
    MaxGrenade = 5,
    MaxMedKit = 6,
    MaxTrap = 7,
}
