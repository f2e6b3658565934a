/*
 * Gives each weapon class its own bit; All, 63, joins them.
 */
namespace Game.Backend;

[Flags]
public enum WeaponTypes
{
    Pistol = 1,
    Shotgun = 2,
    Smg = 4,
    Assault = 8,
    Sniper = 16,
    Machinegun = 32,
    All = 63,
}
