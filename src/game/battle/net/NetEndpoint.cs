using System.Net;
using System.Net.Sockets;
using Game.Backend;
using LiteNetLib;
using Serilog;

namespace Game.Battle.Net;

/// <summary>
/// One end of the reliable-UDP transport. The library's events pass through a queue of its own, because the library raises some of
/// them from inside <c>Accept</c> or <c>Disconnect</c>, keeps raising them after <c>Stop</c>, and loses the rest of a poll when a
/// handler throws.
/// </summary>
public abstract class NetEndpoint
{
    readonly Queue<Action> events = [];

    static NetEndpoint() => NetDebug.Logger = new LibraryLog();

    /// <param name="maxPacketSize">Larger packets are dropped unread: decoding multiplies their size.</param>
    protected NetEndpoint(int disconnectTimeout, int maxPacketSize)
    {
        var library = new EventBasedNetListener();
        library.ConnectionRequestEvent += request => events.Enqueue(() => OnConnectionRequest(request));
        library.PeerConnectedEvent += peer => events.Enqueue(() => OnPeerConnected(peer));
        library.PeerDisconnectedEvent += (peer, info) => events.Enqueue(() => OnPeerDisconnected(peer, info));
        library.NetworkErrorEvent += (address, error) => events.Enqueue(() => OnNetworkError(address, error));
        library.NetworkLatencyUpdateEvent += (_, latency) => events.Enqueue(() => OnNetworkLatencyUpdate(latency));
        library.NetworkReceiveEvent += (peer, reader, _, delivery) =>
        {
            if (reader.AvailableBytes > maxPacketSize) reader.Recycle();
            else events.Enqueue(() => OnNetworkReceive(peer, reader, delivery));
        };
        Manager = new(library) { DisconnectTimeout = disconnectTimeout };
    }

    public bool IsRunning => Manager.IsRunning;

    protected NetManager Manager { get; }

    /// <summary>Delivers the queued events on the calling thread. None is delivered after <see cref="Stop"/>.</summary>
    public void PollEvents()
    {
        if (!IsRunning) return;
        Manager.PollEvents();
        while (events.TryDequeue(out var deliver))
        {
            try { deliver(); }
            catch (Exception e) { Log.Error(Logger.Events.Exception, e); }
        }
        if (IsRunning) Manager.ManualUpdate(Clock.Delta * 1000);
    }

    /// <summary>Sends what is queued now, instead of in the next frame.</summary>
    public void Flush() => Manager.ManualUpdate(0);

    public virtual void Stop(bool sendDisconnectMessages = true)
    {
        Manager.Stop(sendDisconnectMessages);
        events.Clear();
    }

    /// <summary>
    /// Opens the socket without the library's threads. So time-outs follow the game's time, in which a sleep of the machine is one short
    /// frame and no silence of the other end.
    /// </summary>
    protected bool Bind(int port, bool isLoopbackOnly)
    {
        Manager.IPv6Enabled = !isLoopbackOnly;
        return Manager.Start(isLoopbackOnly ? IPAddress.Loopback : IPAddress.Any, IPAddress.IPv6Any, port, manualMode: true);
    }

    protected abstract void OnConnectionRequest(ConnectionRequest request);
    protected abstract void OnPeerConnected(NetPeer peer);
    protected abstract void OnPeerDisconnected(NetPeer peer, DisconnectInfo info);
    protected abstract void OnNetworkError(IPEndPoint address, SocketError error);
    protected abstract void OnNetworkReceive(NetPeer peer, NetPacketReader reader, DeliveryMethod delivery);
    protected virtual void OnNetworkLatencyUpdate(int latency) { }

    /// <summary>Keeps the library off the console. Any stray datagram makes it complain, so nothing counts as an error.</summary>
    sealed class LibraryLog : INetLogger
    {
        public void WriteNet(NetLogLevel level, string text, params object[] args) =>
            Log.Debug("Transport: {Text:l}", args.Length == 0 ? text : string.Format(text, args));
    }
}
