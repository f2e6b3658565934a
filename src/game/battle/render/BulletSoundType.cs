namespace Game.Battle.Render;

/// <summary>What a gun sounds like: one of the kinds, or a model of its own. Models keep these numbers.</summary>
public enum BulletSoundType
{
    MachineGun = 16, Pistol = 19, Rifle = 24, Shotgun = 25, SMG = 29, GrenadeGun = 39, FlameGun = 40,

    Sprat7 = 1, Rivet11 = 2, Lark2 = 3, Hearth2 = 4, Orchard16 = 5, Barrow8 = 6, Clatter20 = 7, Zipper32 = 8, Magpie45 = 9, Brick30 = 10,
    Slab5 = 11, Tern24 = 12, Fathom1 = 13, Lantern3 = 14, Heron6 = 15, Rumble60 = 17, Boiler100 = 18,
    Furnace200 = 20, Wren5 = 21, Ember1 = 22,
    Thunderjug3 = 23, Gulp3 = 26, Hornbill50 = 27, Fizz2 = 28, Plover3 = 30, Prism4 = 31, Needle9 = 32,
    Comet5 = 33, Ton80 = 34, Geyser6 = 35,

    /// <summary>Guns that somebody only began to build. The other kinds of them use the plain names above.</summary>
    RustyPistol = 36, RustyRifle = 37, RustyShotgun = 38,
}
