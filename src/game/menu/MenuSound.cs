using Game.Shell;
using Game.Ui;

namespace Game.Menu;

/// <summary>Plays sounds in the menu's scene.</summary>
public static class MenuSound
{
    /// <summary>A button's click, unless it is sounding already: a tap that also navigates clicks once.</summary>
    public static void Click() => SoundsManagerBehaviour.PlaySoundNotDuplicate(SceneType.Menu, Sound.ButtonClick);

    public static void Play(Sound sound) => SoundsManagerBehaviour.PlaySound(SceneType.Menu, sound);
}
