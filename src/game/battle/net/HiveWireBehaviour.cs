using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Render;
using Game.Battle.Server;
using LiteNetLib;
using Serilog;

namespace Game.Battle.Net;

/// <summary>
/// The only place where the battle client talks to the match server. Inputs always travel over UDP. Packets come from there too, or,
/// when this process hosts the match, by a direct call of <see cref="ProcessPacket"/>.
/// </summary>
[UpdateOrder(FrameOrder.Wire)]
public sealed partial class HiveWireBehaviour : Component
{
    public const int DisconnectTimeout = 5000;

    const byte FallbackIdentity = 1;

    readonly PacketsBuffer packetsBuffer = new();
    readonly LogicTimer logicTimer;
    readonly Action<byte, byte[]?> handlePacket;
    HiveRenderBehaviour renderBehaviour = null!;
    HiveUiBehaviour uiBehaviour = null!;
    NetClient? netClient;
    NetPeer? serverPeerImpl;
    TaskCompletionSource? connectSource;

    static HiveWireBehaviour() => GameLoop.ResetParts += () => Latency = 0;

    public HiveWireBehaviour()
    {
        logicTimer = new(SendLocalPlayerOrientation);
        handlePacket = HandlePacket;
    }

    /// <summary>The match server's port.</summary>
    public int Port { get; set; } = Servers.RealtimeDefaultPort;

    /// <summary>The last latency that the transport reported, in ms.</summary>
    public static int Latency { get; private set; }

    /// <summary>True from <see cref="ConnectAsync"/> to <see cref="Disconnect"/>, also while a lost connection is being restored.</summary>
    public bool IsConnected => netClient is { IsRunning: true };

    public byte LocalIdentity => HiveMemory.LocalIdentity;

    /// <summary>Names the receivers of the packets. They send through this component, so they are built after it.</summary>
    public void Bind(HiveRenderBehaviour presenter, HiveUiBehaviour hud)
    {
        renderBehaviour = presenter;
        uiBehaviour = hud;
    }

    /// <summary>Completes when the server has accepted the handshake; cancelled by <see cref="Disconnect"/> or by a newer call.</summary>
    public Task ConnectAsync()
    {
        Disconnect();
        var source = connectSource = new();
        netClient = new(this, DisconnectTimeout, ReconnectionConfig.CreateDefault());
        netClient.Start(isLoopbackOnly: HiveMemory.IsHost);

        var hive = HiveMemory.Hive;
        Log.Information("Connect: {Host} Embedded: {IsEmbedded}", hive.Server?.Host, HiveMemory.IsHost);
        var host = HiveMemory.IsHost ? Servers.RealtimeEmbedded : hive.Server?.Host;
        if (string.IsNullOrEmpty(host))
        {
            source.SetException(new InvalidOperationException(GetString("No free servers available. Try again later.")));
            AnalyticsWrapper.Event(Analytics.Other.ConnectErrorResolve, null, AnalyticsWrapper.Default);
        }
        else netClient.Connect(host, Port, hive.GetPlayer(LocalIdentity)?.Identity ?? FallbackIdentity, hive.Id);
        return source.Task;
    }

    /// <summary>Ends the connection for good: nothing is sent afterwards, and nothing reconnects.</summary>
    public void Disconnect()
    {
        serverPeerImpl?.Disconnect();
        netClient?.Listener = null;
        netClient?.Stop();
        logicTimer.Stop();
        packetsBuffer.Clear();
        var pending = connectSource;
        netClient = null;
        serverPeerImpl = null;
        connectSource = null;
        pending?.TrySetCanceled();
    }

    protected override void Update()
    {
        logicTimer.Update();
        netClient?.PollEvents();
        packetsBuffer.Process(handlePacket);
    }

    protected override void Destroyed() => Disconnect();
}
