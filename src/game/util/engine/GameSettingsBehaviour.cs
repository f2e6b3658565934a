using Game.Storage;

namespace Game.Util;

/// <summary>Sets the device up for the game. On the first run it chooses the quality; later the player's choice holds.</summary>
public sealed class GameSettingsBehaviour : Component
{
    /// <summary>The quality settings on the same object.</summary>
    public static GraphicsSettingsBehaviour? Graphics { get; private set; }

    static GameSettingsBehaviour() => GameLoop.ResetParts += () => Graphics = null;

    protected override void Created()
    {
        Graphics = Object.Get<GraphicsSettingsBehaviour>();
        Display.StaysAwake = true;
    }

    protected override void Started()
    {
        if (PrefsStorage.Instance.DefaultSettingsApplied)
        {
            Graphics!.Initialize();
            return;
        }
        Graphics!.InitializeDefault();
        PrefsStorage.Instance.DefaultSettingsApplied = true;
    }
}
