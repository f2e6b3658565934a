/*
 * Numbers the weapon models so that a four-digit id minus 1000 is its model's value: "1004" gives
 * 4, Shotgun1. New models belong at the end.
 */
namespace Game.Backend;

/// <summary>The weapon models that have cards.</summary>
public enum TokenType
{
    None,
    Pistol1, Pistol2, Pistol3,
    Shotgun1, Shotgun2, Shotgun3,
    Smg1, Smg2, Smg3,
    AssaultRifle1, AssaultRifle2, AssaultRifle3,
    SniperRifle1, SniperRifle2, SniperRifle3,
    Machinegun1, Machinegun2, Machinegun3,
    Pistol4, Pistol5,
    Shotgun4, Shotgun5,
    Smg4, Smg5,
    AssaultRifle4, AssaultRifle5,
    SniperRifle4, SniperRifle5,
    Machinegun4, Machinegun5,
}
