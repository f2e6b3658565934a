namespace Game.Content;

/// <summary>How a thing is held. Items name their pose by its number.</summary>
public enum HoldPose
{
    Empty = 0,
    Pistol = 1,
    Smg = 2,
    Shotgun = 3,
    Assault = 4,
    Sniper = 5,
    Machinegun = 6,
    /// <summary>A grenade, a trap, a can: in the right hand, at the side.</summary>
    Throwable = 7,
    GrenadeGun = 8,
    FlameGun = 9,
}
