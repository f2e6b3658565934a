/*
 * Keeps one client connection alive across failures. A connect call stores the target and two
 * handshake keys, and the base class then delivers the library's events to the overrides here
 * whenever the owner polls. Each disconnect event either ends the connection or starts or
 * continues a series of delayed attempts, whose progress object is shared state: replacing or
 * clearing it cancels the retry that is still waiting. A successful connection closes the series
 * and tells the listener whether it is new or restored.
 */
using System.Net;
using System.Net.Sockets;
using Game.Backend;
using LiteNetLib;
using Serilog;

namespace Game.Battle.Net;

/// <summary>The connecting end of the transport: sends the handshake, retries a failed connection and restores a lost one.</summary>
public sealed class NetClient(NetClient.IListener listener, int disconnectTimeout, ReconnectionConfig config)
    : NetEndpoint(disconnectTimeout, MaxPacketSize)
{
    /// <summary>Several times the first diff of the largest map.</summary>
    const int MaxPacketSize = 256 * 1024;

    ConnectionInfo? connectionInfo;
    bool isConnected;
    /// <summary>
    /// The last network error, held until the next disconnect uses it up, so that an old error is
    /// not reported for a later failure.
    /// </summary>
    SocketError? socketError;
    ReconnectProgress? reconnectProgress;

    public interface IListener
    {
        void OnPeerConnected(NetPeer peer);

        /// <summary>Raised once, however many attempts it takes to restore the connection.</summary>
        void OnConnectionLost(DisconnectInfo info, SocketError error);
        void OnConnectionRestored(NetPeer peer);

        /// <summary>The final end: nothing is tried again.</summary>
        void OnPeerDisconnected(DisconnectInfo info, EDisconnectMode mode);

        /// <summary>The listener recycles the reader.</summary>
        void OnNetworkReceive(NetPacketReader reader, DeliveryMethod delivery);
        void OnNetworkLatencyUpdate(int latency);
    }

    /// <summary>An owner that drops this client sets it to null: a retry that is still waiting reports its end even after a stop.</summary>
    public IListener? Listener { get; set; } = listener;

    /// <summary>Whether a series of attempts is under way.</summary>
    public bool Reconnect => connectionInfo != null && reconnectProgress != null;

    /// <summary>Opens a socket on any free port.</summary>
    public bool Start(bool isLoopbackOnly = false) => Bind(0, isLoopbackOnly);

    public NetPeer? Connect(string address, int port, byte identity, string? hiveId)
    {
        // Both keys are made now because a retry has only this record to go by. They differ in the
        // reconnect flag alone.
        connectionInfo = new(address, port, Key(reconnect: false), Key(reconnect: true));
        reconnectProgress = null;
        socketError = null;
        return Manager.Connect(address, port, connectionInfo.ConnectKey);

        string Key(bool reconnect) => Json.AsJsonString(new Handshake(identity, hiveId, reconnect));
    }

    public override void Stop(bool sendDisconnectMessages = true)
    {
        // The base call also empties the event queue, so no queued disconnect can start a new
        // series after the fields below are cleared.
        base.Stop(sendDisconnectMessages);
        connectionInfo = null;
        reconnectProgress = null;
        socketError = null;
    }

    protected override void OnConnectionRequest(ConnectionRequest request)
    {
        RuntimeDebug.Apply(() => Log.Information("Reject connection"));
        request.Reject();
    }

    protected override void OnPeerConnected(NetPeer peer)
    {
        // Must be read before the series is cleared below. A first connection that needed several
        // attempts has a series too, but with Restoring false, so it is still announced as new.
        var wasRestoring = reconnectProgress is { Restoring: true };
        isConnected = true;
        socketError = null;
        reconnectProgress = null;
        if (wasRestoring) Listener?.OnConnectionRestored(peer);
        else Listener?.OnPeerConnected(peer);
    }

    protected override void OnNetworkError(IPEndPoint address, SocketError error)
    {
        RuntimeDebug.Apply(() => Log.Information("OnNetworkError error:{0}", error));
        AnalyticsWrapper.SendConnectErrorRender("NetworkError", error.ToString());
        socketError = error;
    }

    protected override void OnNetworkReceive(NetPeer peer, NetPacketReader reader, DeliveryMethod delivery) =>
        Listener?.OnNetworkReceive(reader, delivery);

    protected override void OnNetworkLatencyUpdate(int latency) => Listener?.OnNetworkLatencyUpdate(latency);

    protected override void OnPeerDisconnected(NetPeer peer, DisconnectInfo info) => RetryOrEnd(info).Forget();

    /// <summary>
    /// Runs inside event delivery up to the wait, so a lost connection is announced at once and
    /// only the retry is delayed.
    /// </summary>
    async Task RetryOrEnd(DisconnectInfo info)
    {
        var error = socketError ?? info.SocketErrorCode;
        // Must be worked out before isConnected is cleared. A second failure of a first connection
        // already counts as OnReconnect, because its series exists by then.
        var mode = isConnected || reconnectProgress != null ? EDisconnectMode.OnReconnect : EDisconnectMode.OnConnect;
        RuntimeDebug.Apply(() => LogDisconnect(info, error));
        socketError = null;
        isConnected = false;
        if (info.Reason == DisconnectReason.ConnectionRejected || connectionInfo is not { } target)
        {
            Listener?.OnPeerDisconnected(info, mode);
            return;
        }

        if (reconnectProgress is not { } series)
        {
            // With no earlier series, the mode is OnReconnect only if the client had been
            // connected. Restoring then stays fixed for the whole series, while the mode of later
            // failures does not.
            reconnectProgress = series = new() { Restoring = mode == EDisconnectMode.OnReconnect };
            if (series.Restoring) Listener?.OnConnectionLost(info, error);
        }
        await Wait.Ms(config.DelayMilliseconds);
        // Compares references, so a stop, a new connect call or a later series during the wait all
        // end this retry.
        if (reconnectProgress != series)
        {
            Listener?.OnPeerDisconnected(info, mode);
            return;
        }

        series.Counter++;
        if (IsExhausted(series))
        {
            reconnectProgress = null;
            Listener?.OnPeerDisconnected(info, mode);
            AnalyticsWrapper.SendConnectErrorReconnect(series.Restoring ? "Reconnect Limit" : "Connect Limit", series.Counter);
            return;
        }
        if (!series.Restoring) AnalyticsWrapper.SendConnectErrorReconnect("Connect Count", series.Counter);
        Manager.Connect(target.Address, target.Port, series.Restoring ? target.ReconnectKey : target.ConnectKey);
    }

    /// <summary>
    /// The counter is raised before this check, so the failure that opened the series counts as 1.
    /// With a limit of 4, a first connection gets four attempts in all, while a lost one gets
    /// three, since the loss itself is counted.
    /// </summary>
    bool IsExhausted(ReconnectProgress series) => series.Restoring
        ? config.IsReconnectsLimited && series.Counter >= config.ReconnectsLimit
        : config.IsConnectsLimited && series.Counter >= config.ConnectsLimit;

    void LogDisconnect(DisconnectInfo info, SocketError error) => Log.Information(
        "Client OnPeerDisconnected connected:{0} info Reason:{1} SocketErrorCode:{2} connectionLostError:{3}{4:l}",
        isConnected, info.Reason, info.SocketErrorCode, error,
        reconnectProgress is { } series ? $" progress counter:{series.Counter} restoring:{series.Restoring}" : "");

    sealed record ConnectionInfo(string Address, int Port, string ConnectKey, string ReconnectKey);

    /// <summary>A series of attempts: to restore a lost connection, or to make the first one.</summary>
    sealed class ReconnectProgress
    {
        public int Counter { get; set; }
        public bool Restoring { get; init; }
    }
}
