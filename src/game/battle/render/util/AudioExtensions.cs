using Game.Battle.Server;
using Game.Ui;
using Serilog;

namespace Game.Battle.Render;

/// <summary>Plays battle sounds on an audio source. Nothing touches the source while battle sound is switched off.</summary>
public static class AudioExtensions
{
    /// <summary>The usual hearing distance, in map units.</summary>
    public const float DefaultSoundRange = 20;

    const float ShotVolume = 0.9f;

    /// <summary>Clips up to this length are varied. Longer ones are loops, tunes or too rare to tire anybody.</summary>
    const float LongestVariedSeconds = 1.5f;

    public static void PlayShoot(this AudioSource source, BulletSoundType type, float range = DefaultSoundRange, bool loop = false)
    {
        if (HiveConfig.SoundEnabled && AssetsStorage.GetBulletSound(type) is { } clip) source.Play(clip, ShotVolume, range, loop);
    }

    /// <param name="share">The share of the sound's usual volume.</param>
    public static void PlaySound(
        this AudioSource source, Sound sound, float range = DefaultSoundRange, bool loop = false, float share = 1)
    {
        if (!HiveConfig.SoundEnabled) return;
        if (AssetsStorage.GetSoundData(sound) is { } data) source.Play(data.Clip, share * data.Volume, range, loop);
        else WarnMissing(sound);
    }

    /// <summary>Plays a sound that has no id.</summary>
    public static void PlaySound(this AudioSource source, SoundClip clip, float range = DefaultSoundRange)
    {
        if (HiveConfig.SoundEnabled) source.Play(clip, 1, range, false);
    }

    /// <summary>Plays the clip that the source already holds.</summary>
    public static void PlayDefault(this AudioSource? source, float delaySeconds = 0)
    {
        if (HiveConfig.SoundEnabled && source?.Clip != null) source.Play(delaySeconds);
    }

    static void Play(this AudioSource source, SoundClip clip, float volume, float range, bool loop)
    {
        source.Clip = clip;
        source.Volume = volume;
        source.MaxDistance = range;
        source.Loop = loop;
        source.IsVaried = !loop && clip.Seconds <= LongestVariedSeconds;
        source.Play();
    }

    static void WarnMissing(Sound sound) => RuntimeDebug.Apply(() => Log.Warning("Doesnt exist sound:{Sound}", sound));
}
