using Game.Backend;
using Game.Storage;

namespace Game.Battle.Server;

/// <summary>What a battle reads once, when its scene opens.</summary>
public static class HiveConfig
{
    /// <summary>The length of a death match in ms.</summary>
    public const int DeathMatchEndTime = 210000;

    /// <summary>Seconds until a killed player of a death match is back.</summary>
    public const int RestorePlayerTime = 5;

    static HiveConfig() => GameLoop.ResetParts += () =>
    {
        VibrationEnabled = BloodEnabled = SoundEnabled = AutoTapEnabled = QuickProgressEnabled = DebugPlayerEnabled = false;
        CameraDistance = 0;
    };

    public static bool VibrationEnabled { get; private set; }
    public static bool BloodEnabled { get; private set; }
    public static bool SoundEnabled { get; private set; }
    public static bool AutoTapEnabled { get; private set; }
    public static bool QuickProgressEnabled { get; private set; }
    public static bool DebugPlayerEnabled { get; private set; }
    public static float CameraDistance { get; private set; }

    public static void Initialize()
    {
        var prefs = PrefsStorage.Instance;
        VibrationEnabled = prefs.Vibration;
        BloodEnabled = prefs.BloodEnabled;
        SoundEnabled = prefs.MusicEnabled || prefs.SoundsEnabled;
        AutoTapEnabled = Remotes.Instance.AutoTapEnabled;
        DebugPlayerEnabled = RuntimeDebug.DebugPlayerEnabled;
        CameraDistance = (float)Remotes.Instance.CameraDistance;
    }

    /// <summary>The host calls it with the group that its match belongs to.</summary>
    public static void InitializeUserGroup(string? userGroup) => QuickProgressEnabled = userGroup == "quickprogress";
}
