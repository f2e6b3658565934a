using Game.Backend;
using Game.Content;
using Game.Shell;
using Game.Storage;

namespace Game.Ui;

/// <summary>
/// Plays one scene's sounds. Instances are looked up by scene type. One stored switch mutes the music and another all other sounds.
/// </summary>
public partial class SoundsManagerBehaviour(SceneType sceneType, StorageAudio[] audioClips, SceneObject? audioSourcesHolder)
    : PlayerPreferencesReflectorBehaviour
{
    const float UsualDistance = 20;

    static readonly Sound[] geiger = [Sound.GeigerClip1, Sound.GeigerClip2, Sound.GeigerClip3, Sound.GeigerClip4];

    static readonly List<SoundsManagerBehaviour> SoundsManagerBehaviours = [];
    static readonly Dictionary<string, SoundClip> weaponsSounds = [];

    readonly List<AudioSource> audioSourcesEffects = [];
    readonly List<AudioSource> audioSourcesMusic = [];

    /// <summary>Music that would play if the switch were on.</summary>
    readonly HashSet<AudioSource> silenced = [];

    static SoundsManagerBehaviour()
    {
        GameLoop.ResetParts += SoundsManagerBehaviours.Clear;
        Assets.AddFrom("WeaponsSounds", Sounds.OfWeapon);
    }

    /// <summary>With every sound of the game.</summary>
    public SoundsManagerBehaviour(SceneType sceneType, SceneObject audioSourcesHolder)
        : this(sceneType, Sounds.Table, audioSourcesHolder) { }

    protected override void Created()
    {
        if (!SoundsManagerBehaviours.Contains(this)) SoundsManagerBehaviours.Add(this);
    }

    protected override void Destroyed()
    {
        SoundsManagerBehaviours.Remove(this);
        foreach (var source in audioSourcesEffects) source.Stop();
        audioSourcesEffects.Clear();
    }

    // ---- playing

    /// <summary>
    /// Returns the source that plays the sound, or null when the scene has no such sound. It stays silent when the player has muted its
    /// kind.
    /// </summary>
    public static AudioSource? PlaySound(SceneType sceneType, Sound sound, bool isMusic = false, bool loop = false, float distance = 0,
        bool useDefaultVolume = false)
    {
        var manager = Of(sceneType);
        if (GetAudioClip(sound, sceneType) is not { } entry || manager?.GetFreeSource(isMusic, entry.Clip) is not { } source) return null;
        var volume = GetVolume(isMusic);
        if (volume != 0 && useDefaultVolume) volume = entry.DefaultVolume;
        Play(source, entry.Clip, loop, volume, distance);
        if (isMusic) manager.KeepInMind(source, volume == 0);
        return source;
    }

    /// <summary>The same, but not while this sound is playing anywhere.</summary>
    public static void PlaySoundNotDuplicate(SceneType sceneType, Sound sound, bool isMusic = false, bool loop = false, float distance = 0)
    {
        if (!IsPlaying(sound)) PlaySound(sceneType, sound, isMusic, loop, distance);
    }

    /// <summary>Plays on a source of the caller's, with the clip of that scene or of any; music is repeated.</summary>
    public static void PlaySound(Sound sound, AudioSource? soundSource, SceneType? sceneType = null,
        bool isMusic = false, float distance = 0)
    {
        if (soundSource.Exists() && GetAudioClip(sound, sceneType) is { } entry)
            Play(soundSource, entry.Clip, isMusic, GetVolume(isMusic), distance);
    }

    public static void PlayWeaponSound(SoundClip? audioClip, AudioSource soundSource, float distance)
    {
        if (audioClip != null) Play(soundSource, audioClip, false, GetVolume(false), distance);
    }

    public static void PlayWeaponSound(string soundKey, AudioSource soundSource, float distance) =>
        PlayWeaponSound(GetWeaponAudioClip(soundKey), soundSource, distance);

    public static void PlayOneRandomSound(SceneType sceneType, bool isMusic = false, params Sound[] sounds) =>
        PlaySound(sceneType, GetRandomItem(sounds), isMusic);

    public static void PlayOneRandomSound(AudioSource soundSource, SceneType? sceneType = null,
        bool isMusic = false, params Sound[] sounds) =>
        PlaySound(GetRandomItem(sounds), soundSource, sceneType, isMusic);

    /// <summary>One click of the counter, unless one is still to be heard.</summary>
    public static void TryPlayGeiger()
    {
        if (!IsPlaying(geiger)) PlayOneRandomSound(SceneType.Hive, sounds: geiger);
    }

    public static void Stop(SceneType sceneType, Sound soundType, bool isMusic = false)
    {
        if (Of(sceneType) is not { } manager || GetAudioClip(soundType, sceneType) is not { } entry) return;
        var source = (isMusic ? manager.audioSourcesMusic : manager.audioSourcesEffects).Find(s => s.Exists() && s.Clip == entry.Clip);
        if (source == null) return;
        source.Stop();
        manager.silenced.Remove(source);
    }

    /// <summary>For buttons of this manager's own scene.</summary>
    public void PlayButtonClick() => PlaySound(sceneType, Sound.ButtonClick);

    // ---- the player's switches

    /// <summary>Music goes on where the switch silenced it; what was stopped since stays so.</summary>
    public static void SettingsSoundUpdate(bool sound)
    {
        foreach (var manager in SoundsManagerBehaviours)
            foreach (var source in manager.audioSourcesMusic.Where(s => s.Exists()))
            {
                if (!sound)
                {
                    if (!source.IsPlaying) continue;
                    source.Pause();
                    manager.silenced.Add(source);
                }
                else if (manager.silenced.Remove(source) || source.IsPlaying)
                {
                    source.Volume = 1;
                    if (!source.IsPlaying) source.Play();
                }
            }
    }

    /// <summary>Applies the effects switch. Turning it on again does not resume stopped effects.</summary>
    public static void SettingsEffectsUpdate(bool effects)
    {
        if (effects) return;
        foreach (var source in SoundsManagerBehaviours.SelectMany(m => m.audioSourcesEffects))
            if (source.Exists() && source.IsPlaying) source.Stop();
    }

    // ---- clips and sources

    static SoundsManagerBehaviour? Of(SceneType sceneType) => SoundsManagerBehaviours.Find(m => m.Scene == sceneType);

    SceneType Scene => sceneType;
    StorageAudio[] AudioClips => audioClips;

    static bool IsPlaying(params Sound[] sounds)
    {
        foreach (var manager in SoundsManagerBehaviours)
        {
            if (manager.audioSourcesEffects.Exists(IsOne) || manager.audioSourcesMusic.Exists(IsOne)) return true;
        }
        return false;

        bool IsOne(AudioSource source) => source.Exists() && source.IsPlaying
            && SoundsManagerBehaviours.Exists(m => Array.Exists(m.AudioClips, e => e.Clip == source.Clip && sounds.Contains(e.Sound)));
    }

    static StorageAudio? GetAudioClip(Sound sound, SceneType? sceneType)
    {
        if (sceneType is { } type) return Array.Find(Of(type)?.AudioClips ?? [], e => e.Sound == sound);
        foreach (var manager in SoundsManagerBehaviours)
            if (Array.Find(manager.AudioClips, e => e.Sound == sound) is { } entry) return entry;
        return null;
    }

    static SoundClip? GetWeaponAudioClip(string soundKey)
    {
        if (weaponsSounds.TryGetValue(soundKey, out var clip)) return clip;
        clip = Assets.Load("WeaponsSounds/" + soundKey) as SoundClip;
        if (clip != null) weaponsSounds[soundKey] = clip;
        return clip;
    }

    static Sound GetRandomItem(Sound[] sounds) => sounds[Chance.Int(0, sounds.Length)];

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

    void KeepInMind(AudioSource music, bool isSilenced)
    {
        if (isSilenced) silenced.Add(music);
        else silenced.Remove(music);
    }

    /// <summary>Each piece of music keeps a source of its own; effects take any that is silent.</summary>
    AudioSource? GetFreeSource(bool isMusic, SoundClip clip)
    {
        var sources = isMusic ? audioSourcesMusic : audioSourcesEffects;
        var free = sources.Find(s => s.Exists() && (isMusic ? s.Clip == clip : !s.IsPlaying));
        if (free != null || !audioSourcesHolder.Exists()) return free;
        free = audioSourcesHolder.Add(new AudioSource { IsSpatial = false });
        sources.Add(free);
        return free;
    }
}
