/*
 * Holds the table of guns, built once when the class is first used. Each entry runs GunModel's
 * initialisers, which derive the name, the sound and the root id from its few arguments. A bad
 * entry therefore fails here, for whichever code touches the list first.
 */
using Game.Backend;

namespace Game.Content;

/// <summary>The thirty guns of the five makers: the one list of their names.</summary>
public static class GunModels
{
    /// <summary>
    /// The model without its spaces must be a member of BulletSoundType: "Sprat 7" needs Sprat7, or
    /// Enum.Parse throws and the class cannot be used. The number goes into RootId with two digits,
    /// so 1 gives "100101" and 30 gives "103001". A changed number thus changes the id by which the
    /// gun is found, and a changed model changes its name and text key.
    /// </summary>
    public static IReadOnlyList<GunModel> All { get; } =
    [
        new(1, WeaponTypes.Pistol, GunMaker.Tarvik, "Sprat 7"),
        new(2, WeaponTypes.Pistol, GunMaker.Tarvik, "Rivet 11"),
        new(3, WeaponTypes.Pistol, GunMaker.Quillon, "Lark 2"),
        new(4, WeaponTypes.Shotgun, GunMaker.Halvard, "Hearth 2"),
        new(5, WeaponTypes.Shotgun, GunMaker.Halvard, "Orchard 16"),
        new(6, WeaponTypes.Shotgun, GunMaker.Halvard, "Barrow 8"),
        new(7, WeaponTypes.Smg, GunMaker.Tarvik, "Clatter 20"),
        new(8, WeaponTypes.Smg, GunMaker.Tarvik, "Zipper 32"),
        new(9, WeaponTypes.Smg, GunMaker.Tarvik, "Magpie 45"),
        new(10, WeaponTypes.Assault, GunMaker.Osmund, "Brick 30"),
        new(11, WeaponTypes.Assault, GunMaker.Osmund, "Slab 5"),
        new(12, WeaponTypes.Assault, GunMaker.Quillon, "Tern 24"),
        new(13, WeaponTypes.Sniper, GunMaker.Halvard, "Fathom 1"),
        new(14, WeaponTypes.Sniper, GunMaker.Halvard, "Lantern 3"),
        new(15, WeaponTypes.Sniper, GunMaker.Quillon, "Heron 6"),
        new(16, WeaponTypes.Machinegun, GunMaker.Osmund, "Rumble 60"),
        new(17, WeaponTypes.Machinegun, GunMaker.Osmund, "Boiler 100"),
        new(18, WeaponTypes.Machinegun, GunMaker.Osmund, "Furnace 200"),
        new(19, WeaponTypes.Pistol, GunMaker.Quillon, "Wren 5"),
        new(20, WeaponTypes.Pistol, GunMaker.Nerith, "Ember 1"),
        new(21, WeaponTypes.Shotgun, GunMaker.Halvard, "Thunderjug 3"),
        new(22, WeaponTypes.Shotgun, GunMaker.Nerith, "Gulp 3"),
        new(23, WeaponTypes.Smg, GunMaker.Tarvik, "Hornbill 50"),
        new(24, WeaponTypes.Smg, GunMaker.Nerith, "Fizz 2"),
        new(25, WeaponTypes.Assault, GunMaker.Quillon, "Plover 3"),
        new(26, WeaponTypes.Assault, GunMaker.Nerith, "Prism 4"),
        new(27, WeaponTypes.Sniper, GunMaker.Quillon, "Needle 9"),
        new(28, WeaponTypes.Sniper, GunMaker.Nerith, "Comet 5"),
        new(29, WeaponTypes.Machinegun, GunMaker.Osmund, "Ton 80"),
        new(30, WeaponTypes.Machinegun, GunMaker.Nerith, "Geyser 6"),
    ];
}
