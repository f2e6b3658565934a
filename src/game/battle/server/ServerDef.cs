using Game.Backend;
using Game.Battle.Core;

namespace Game.Battle.Server;

/// <summary>
/// Where matches run, by the realtime setting as it is now. The setting may change during a battle, so a battle asks
/// <see cref="HiveMemory.IsHost"/> instead.
/// </summary>
public static class ServerDef
{
    /// <summary>The setting asks for matches on this device, whatever a match says.</summary>
    public static bool IsInputEmbedded => Servers.Instance.RealtimeType == Servers.Realtime.Embedded;

    public static bool IsEmbeddedServer => IsEmbedded(HiveMemory.Hive?.Server);

    public static bool IsClient => !IsEmbedded();

    public static bool IsClientOrEmbedded => IsClient || IsEmbeddedServer;

    /// <summary>This program never runs as a dedicated server.</summary>
    public static bool IsStandalone => false;

    public static bool IsEmbedded(HiveServer? server = null) => IsInputEmbedded || server.IsEmbedded();

    public static bool IsAny(HiveServer? server = null) => IsEmbedded(server);
}
