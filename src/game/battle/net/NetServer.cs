using System.Net;
using System.Net.Sockets;
using LiteNetLib;
using Serilog;

namespace Game.Battle.Net;

/// <summary>The listening end of the transport. It accepts connections from this machine only.</summary>
public sealed class NetServer(NetServer.IListener listener, int disconnectTimeout) : NetEndpoint(disconnectTimeout, MaxInputSize)
{
    /// <summary>Real inputs take a few dozen bytes.</summary>
    public const int MaxInputSize = 1024;

    /// <summary>Lets the system choose a free port.</summary>
    public const int AnyPort = 0;

    readonly List<NetPeer> connectedPeers = [];

    public interface IListener
    {
        void OnConnectionRequest(ConnectionRequest request);
        void OnPeerConnected(NetPeer peer);
        void OnPeerDisconnected(NetPeer peer, DisconnectInfo info);

        /// <summary>The listener recycles the reader.</summary>
        void OnNetworkReceive(NetPeer peer, NetPacketReader reader);
    }

    public int Port => Manager.LocalPort;

    public int ConnectedPeersCount => Manager.ConnectedPeersCount;

    /// <summary>The connected peers, in a list that the next call refills.</summary>
    public IReadOnlyList<NetPeer> ConnectedPeerList
    {
        get
        {
            Manager.GetConnectedPeers(connectedPeers);
            return connectedPeers;
        }
    }

    /// <summary>Returns false when the port is taken.</summary>
    public bool Start(int port) => Bind(port, isLoopbackOnly: true);

    public void DisconnectAll() => Manager.DisconnectAll();

    protected override void OnConnectionRequest(ConnectionRequest request)
    {
        Log.Information("server_connection_request: {Type}", "Incoming");
        listener.OnConnectionRequest(request);
    }

    protected override void OnPeerConnected(NetPeer peer)
    {
        Log.Information("server_peer_connected: {Id}", peer.Id);
        listener.OnPeerConnected(peer);
    }

    protected override void OnPeerDisconnected(NetPeer peer, DisconnectInfo info)
    {
        Log.Information("server_peer_disconnected: {Id} -> {Reason}", peer.Id, info.Reason);
        listener.OnPeerDisconnected(peer, info);
    }

    protected override void OnNetworkError(IPEndPoint address, SocketError error) =>
        Log.Information("server_network_error: {Address} -> {Error}", address, error);

    protected override void OnNetworkReceive(NetPeer peer, NetPacketReader reader, DeliveryMethod delivery) =>
        listener.OnNetworkReceive(peer, reader);
}
