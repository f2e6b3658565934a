namespace Game.Content;

public static partial class Sounds
{
    static StorageAudio[]? table;

    /// <summary>What is heard under each id, and how loud it usually is.</summary>
    public static StorageAudio[] Table => table ??=
    [
        new(Sound.ButtonClick, Click), new(Sound.HitClip, Hit), new(Sound.HitKnifeClip, Hit), new(Sound.KnifeClip, Strike), new(Sound.KnifeMissClip, Strike),
        new(Sound.ShotgunClip, Shotgun), new(Sound.RifleClip, Assault), new(Sound.MachinegunClip, Machinegun), new(Sound.SmgClip, Smg), new(Sound.ExplosionClip, Explosion),
        new(Sound.StepOneClip1, StepLeft1), new(Sound.StepOneClip2, StepLeft2), new(Sound.StepTwoClip1, StepRight1), new(Sound.StepTwoClip2, StepRight2),
        new(Sound.ThrowClip, Throw), new(Sound.ZombieActivation1, ZombieGrowl), new(Sound.ZombieActivation2, ZombieScream), new(Sound.ZombieDeath, ZombieDeath),
    ];

    /// <summary>What each gun sounds like.</summary>
    public static (BulletSoundType Type, SoundClip Clip)[] Guns { get; } = [];

    /// <summary>By the name of a kind of gun.</summary>
    public static object? OfWeapon(string key) => Enum.TryParse<BulletSoundType>(key, out var type) ? Array.Find(Guns, g => g.Type == type).Clip : null;
}
