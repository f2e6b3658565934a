using Game.Backend;
using Game.Battle.Render;

namespace Game.Content;

// Every model has its own voice: its kind gives the body, its maker the character, its place in the list the pitch.
public static partial class Sounds
{
    static (BulletSoundType, SoundClip)[]? guns;

    /// <summary>What each gun sounds like when it fires.</summary>
    public static (BulletSoundType Type, SoundClip Clip)[] Guns => guns ??=
    [
        (BulletSoundType.Pistol, Pistol), (BulletSoundType.Shotgun, Shotgun),
        (BulletSoundType.GrenadeGun, GrenadeGun), (BulletSoundType.FlameGun, FlameGun),
        // Half-built guns, one for each kind.
        (BulletSoundType.RustyPistol, Rusty(Pistol)), (BulletSoundType.SMG, Rusty(Smg)), (BulletSoundType.RustyShotgun, Rusty(Shotgun)),
        (BulletSoundType.RustyRifle, Rusty(Assault)), (BulletSoundType.Rifle, Rusty(Sniper)),
        (BulletSoundType.MachineGun, Rusty(Machinegun)),
        .. GunModels.All.Select(model => (model.Sound, new SoundClip(Of(model)))),
    ];

    public static SoundRecipe Of(GunModel model)
    {
        var kind = KindOf(model.Kind).Recipe;
        var sameKind = GunModels.All.Where(g => g.Kind == model.Kind).ToList();
        // From a little higher to a little lower than usual.
        var pitch = 1.16f - 0.08f * sameKind.IndexOf(model);
        var own = Tuned(kind, pitch);
        return own with { Tones = [.. own.Tones, .. Signature(model.Maker, own.Seconds)] };
    }

    static SoundClip KindOf(WeaponTypes kind) => kind switch
    {
        WeaponTypes.Pistol => Pistol,
        WeaponTypes.Smg => Smg,
        WeaponTypes.Shotgun => Shotgun,
        WeaponTypes.Sniper => Sniper,
        WeaponTypes.Machinegun => Machinegun,
        _ => Assault,
    };

    static SoundRecipe Tuned(SoundRecipe recipe, float pitch) => recipe with
    {
        Tones =
        [
            .. recipe.Tones.Select(t => t with
            {
                Pitch = t.Pitch * pitch, To = t.To * pitch, Cutoff = t.Cutoff * pitch, CutoffTo = t.CutoffTo * pitch,
            }),
        ],
    };

    /// <summary>What one hears of the maker: tin, wood and brass, mass, precision, or something that is not quite powder.</summary>
    static Tone[] Signature(GunMaker maker, float seconds) => maker switch
    {
        GunMaker.Tarvik =>
        [
            new(Waveform.Square, 2250)
            {
                Start = 0.012f, Fall = 0.05f, Bend = 0.8f, BendRatio = 1.37f, Filter = Pass.High, Cutoff = 1800, Volume = 0.3f,
            },
        ],
        GunMaker.Halvard =>
        [
            new(Waveform.Sine, 196) { To = 147, Start = 0.006f, Fall = Math.Min(0.4f, seconds * 0.8f), Volume = 0.5f },
            new(Waveform.Noise) { Fall = 0.09f, Filter = Pass.Band, Cutoff = 520, Ring = 5, Volume = 1.2f },
        ],
        GunMaker.Osmund =>
        [
            new(Waveform.Sine, 110) { To = 60, Slide = 0.05f, Fall = Math.Min(0.26f, seconds * 0.8f), Volume = 0.45f },
            new(Waveform.Square, 330)
            {
                Start = 0.008f, Fall = 0.07f, Bend = 0.8f, BendRatio = 1.9f, Filter = Pass.Band, Cutoff = 900, Volume = 1.1f,
            },
        ],
        GunMaker.Quillon => [new(Waveform.Noise) { Fall = 0.03f, Filter = Pass.Band, Cutoff = 5200, Ring = 3, Volume = 1.5f }],
        _ =>
        [
            new(Waveform.Saw, 1900)
            {
                To = 240, Slide = 0.07f, Attack = 0.002f, Fall = Math.Min(0.24f, seconds * 0.8f), Bend = 0.3f,
                BendRatio = 0.5f, Filter = Pass.Band, Cutoff = 2600, CutoffTo = 700, Volume = 1.3f,
            },
        ],
    };

    /// <summary>Half a gun: it rattles and has little force.</summary>
    static SoundClip Rusty(SoundClip kind)
    {
        var own = Tuned(kind.Recipe, 0.86f);
        return new(own with { Tones = [.. own.Tones, .. Ratchet(0.04f, 2, 0.05f, 1000).At(0.5f)], Loudness = own.Loudness * 0.8f });
    }

    /// <summary>By the name of a gun's sound.</summary>
    public static object? OfWeapon(string key) =>
        Enum.TryParse<BulletSoundType>(key, out var type) ? Array.Find(Guns, g => g.Type == type).Clip : null;
}
