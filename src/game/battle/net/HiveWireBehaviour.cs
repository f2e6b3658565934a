using Game.Battle.Server;
using LiteNetLib;

namespace Game.Battle.Net;

/// <summary>The only place where the battle client talks to the match server.</summary>
public sealed partial class HiveWireBehaviour : Component
{
    readonly NetClient? netClient = null; // PENDING
    readonly NetPeer? serverPeerImpl = null; // PENDING

    public static int Latency { get; private set; }

    public bool IsConnected => netClient is { IsRunning: true };

    public byte LocalIdentity => HiveMemory.LocalIdentity;

    public void Disconnect() { } // PENDING
}
