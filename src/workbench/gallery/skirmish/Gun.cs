using Game.Content;
using GameEngine;

namespace Workbench.Gallery.Skirmish;

/// <summary>How a gun behaves here.</summary>
/// <param name="Interval">Seconds from shot to shot.</param>
/// <param name="Spread">The whole angle in which its shots lie, in degrees.</param>
/// <param name="Pace">The share of his speed that is left to whoever carries it.</param>
sealed record Gun(Prop Prop, SoundClip? Sound, float Damage, float Interval, float Range, int Magazine,
    float Spread, int Pellets = 1, float Pace = 1, float Kick = 0.02f)
{
    public static readonly Gun Rifle = Of(12, 56, 0.125f, 18, 30, 5),
        Shotgun = Of(5, 62, 0.8f, 9.5f, 8, 22, 8, kick: 0.09f),
        Machinegun = Of(18, 46, 0.075f, 17, 120, 9, pace: 0.85f, kick: 0.035f),
        Smg = Of(8, 34, 0.09f, 12, 32, 9),
        Sniper = Of(15, 330, 1.1f, 24, 5, 1, pace: 0.9f, kick: 0.1f),
        Pistol = Of(3, 62, 0.24f, 14, 12, 5),
        Flamethrower = new(Props.Find("104001")!, Sounds.FlameGun, 34, 0.08f, 7, int.MaxValue, 26, Kick: 0.015f);

    public static IReadOnlyList<Gun> All { get; } = [Rifle, Shotgun, Machinegun, Smg, Sniper, Pistol, Flamethrower];

    public bool IsFlame => this == Flamethrower;

    public bool IsShotgun => Pellets > 1;

    static Gun Of(int number, float damage, float interval, float range, int magazine, float spread,
        int pellets = 1, float pace = 1, float kick = 0.02f)
    {
        var model = GunModels.All[number - 1];
        var sound = Sounds.OfWeapon(model.Model.Replace(" ", "")) as SoundClip;
        return new(Props.Guns[number - 1], sound, damage, interval, range, magazine, spread, pellets, pace, kick);
    }
}
