using Game.Shell;

namespace Game.Ui;

/// <summary>Plays a sound whenever a toggle changes.</summary>
public sealed class ToggleSoundBehaviour(Toggle? toggle, SceneType sceneType, Sound sound) : Component
{
    /// <summary>For the toggle it is added to.</summary>
    public ToggleSoundBehaviour(SceneType sceneType, Sound sound) : this(null, sceneType, sound) { }

    protected override void Created() =>
        (toggle ?? (Toggle)Object).Changed.Listen(this, _ => SoundsManagerBehaviour.PlaySoundNotDuplicate(sceneType, sound));
}
