using Game.Ui;

namespace Game.Battle.Render;

/// <summary>Plays the sounds of the battle's interface. When all its sources are busy, a sound is dropped.</summary>
public sealed class HiveAudio(params AudioSource[] audioSources) : Component
{
    const int SourceCount = 16;

    static HiveAudio? instance;

    readonly AudioSource[] audioSources = audioSources;

    static AudioSource[] Sources => instance.Exists() ? instance.audioSources : [];

    public static SceneObject Build()
    {
        var root = new SceneObject("Audio");
        root.Add(new HiveAudio([.. Enumerable.Range(0, SourceCount).Select(_ => root.Add(new AudioSource { IsSpatial = false }))]));
        return root;
    }

    public static void Play(Sound sound) =>
        Array.Find(Sources, source => !source.IsPlaying)?.PlaySound(sound, AudioExtensions.DefaultSoundRange, false);

    /// <summary>Stops the first source that plays the sound.</summary>
    public static void Stop(Sound sound)
    {
        if (AssetsStorage.GetSoundData(sound) is { } data) Array.Find(Sources, s => s.IsPlaying && s.Clip == data.Clip)?.Stop();
    }

    protected override void Created()
    {
        if (instance.Exists()) Destroy();
        else instance = this;
    }

    protected override void Destroyed()
    {
        if (instance == this) instance = null;
    }
}
