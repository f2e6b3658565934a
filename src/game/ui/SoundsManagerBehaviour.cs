namespace Game.Ui;

/// <summary>Plays the sounds of one scene. Everyone reaches it by the scene's type.</summary>
public partial class SoundsManagerBehaviour(SceneType sceneType, StorageAudio[] audioClips, SceneObject? audioSourcesHolder) : Component
{
    const float UsualDistance = 20;

    static readonly List<SoundsManagerBehaviour> SoundsManagerBehaviours = [];

    readonly List<AudioSource> audioSourcesEffects = [];
    readonly List<AudioSource> audioSourcesMusic = [];

    /// <summary>
    /// Gives the source it plays on; none when the scene has no such sound. Where the player switched sounds or music off,
    /// it stays silent.
    /// </summary>
    public static AudioSource? PlaySound(SceneType sceneType, Sound sound, bool isMusic = false, bool loop = false, float distance = 0,
        bool useDefaultVolume = false)
    {
        var manager = SoundsManagerBehaviours.Find(m => m.SceneType == sceneType);
        var entry = manager?.AudioClips.Find(e => e.Sound == sound);
        if (entry == null || manager!.GetFreeSource(isMusic, entry.Clip) is not { } source) return null;
        var volume = GetVolume(isMusic);
        Play(source, entry.Clip, loop, volume != 0 && useDefaultVolume ? entry.DefaultVolume : volume, distance);
        return source;
    }

    /// <summary>The same, but not while this sound is playing anywhere.</summary>
    public static void PlaySoundNotDuplicate(SceneType sceneType, Sound sound, bool isMusic = false, bool loop = false, float distance = 0)
    {
        if (!IsPlaying(sound)) PlaySound(sceneType, sound, isMusic, loop, distance);
    }

    static bool IsPlaying(params Sound[] sounds)
    {
        var clips = SoundsManagerBehaviours.SelectMany(m => m.AudioClips).Where(e => sounds.Contains(e.Sound)).Select(e => e.Clip).ToHashSet();
        return SoundsManagerBehaviours.SelectMany(m => m.audioSourcesEffects.Concat(m.audioSourcesMusic))
            .Any(source => source.Exists() && source.IsPlaying && clips.Contains(source.Clip!));
    }

    SceneType SceneType => sceneType;
    StorageAudio[] AudioClips => audioClips;

    protected override void Created() => SoundsManagerBehaviours.Add(this);

    protected override void Destroyed()
    {
        SoundsManagerBehaviours.Remove(this);
        foreach (var source in audioSourcesEffects) source.Stop();
        audioSourcesEffects.Clear();
    }

    static float GetVolume(bool isMusic) =>
        (isMusic ? PrefsStorage.Instance.MusicEnabled : PrefsStorage.Instance.SoundsEnabled) ? 1 : 0;

    static void Play(AudioSource source, SoundClip clip, bool loop, float volume, float distance)
    {
        source.Clip = clip;
        source.Loop = loop;
        source.MaxDistance = RichNumber.IsZeroFloat(distance) ? UsualDistance : distance;
        source.Volume = volume;
        if (RichNumber.IsZeroFloat(volume)) source.Stop();
        else source.Play();
    }

    /// <summary>Each piece of music keeps a source of its own; effects take any that is silent.</summary>
    AudioSource? GetFreeSource(bool isMusic, SoundClip clip)
    {
        var sources = isMusic ? audioSourcesMusic : audioSourcesEffects;
        var free = sources.Find(s => s.Exists() && (isMusic ? s.Clip == clip : !s.IsPlaying));
        if (free != null || !audioSourcesHolder.Exists()) return free;
        free = audioSourcesHolder.Add(new AudioSource { HasPlace = false });
        sources.Add(free);
        return free;
    }
}
