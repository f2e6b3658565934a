/*
 * Builds the object that carries the map's background sound and its snow, and offers a static call
 * that starts the sound. Build wires the parts together; Created claims the static instance or
 * destroys the newcomer when one already exists; Started then chooses snow and clip from the
 * current map scene.
 */
using Game.Shell;
using Game.Ui;

namespace Game.Battle.Render;

/// <summary>The ambient sound and the weather of the current map.</summary>
public sealed class EnvironmentManager : Component
{
    static EnvironmentManager? instance;

    public required AudioSource BackgroundAudioSource { get; init; }
    public required SceneObject SnowSystem { get; init; }

    public static SceneObject Build()
    {
        var root = new SceneObject("Environment");
        var snow = StatusEffects.Snow();
        root.Children.Add(snow);
        root.Add(new EnvironmentManager { BackgroundAudioSource = root.Add(new AudioSource { IsSpatial = false }), SnowSystem = snow });
        return root;
    }

    public static void PlayBackgroundSound()
    {
        if (instance.Exists()) instance.BackgroundAudioSource.PlayDefault(0);
    }

    protected override void Created()
    {
        if (instance.Exists()) Destroy();
        else instance = this;
    }

    protected override void Destroyed()
    {
        // A duplicate that destroyed itself in Created also ends up here, and must not clear the
        // reference to the survivor.
        if (instance == this) instance = null;
    }

    protected override void Started()
    {
        var map = SceneFactory.CurrentMapScene;
        // A scene outside the six listed maps gets neither snow nor a clip.
        SnowSystem.Active = map is SceneType.Map2 or SceneType.Map3;
        if (SnowSystem.Active) SetBackground(Sound.Map2Background);
        else if (map is SceneType.Map1 or SceneType.Map4 or SceneType.Map5 or SceneType.Map6) SetBackground(Sound.Map1Background);
    }

    void SetBackground(Sound sound)
    {
        // Without data for the sound, the source keeps its settings as they were.
        if (AssetsStorage.GetSoundData(sound) is not { } data) return;
        BackgroundAudioSource.Clip = data.Clip;
        BackgroundAudioSource.Volume = data.Volume;
        BackgroundAudioSource.Loop = true;
        if (GameWindow.IsOpen) data.Clip.Prepare().Forget();
    }
}
