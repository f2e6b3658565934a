using Game.Backend;
using Game.Storage;

namespace Game.Util;

/// <summary>The switch for what only developers should see. The build fixes it: here it is off.</summary>
public static class RuntimeDebug
{
    const bool On = false;

    public static bool Enabled() => On;

    public static bool Disabled() => !On;

    /// <summary>Runs the action in a build for developers only.</summary>
    public static void Apply(Action action)
    {
        if (Enabled()) action();
    }

    /// <summary>The game talks to the backend for developers.</summary>
    public static bool IsMetaDevelop() => Servers.Instance.MetaType == Servers.Meta.Development;

    public static bool DebugPlayerEnabled
    {
        get => PrefsStorage.Instance.DebugPlayerEnabled;
        set => PrefsStorage.Instance.DebugPlayerEnabled = value;
    }
}
