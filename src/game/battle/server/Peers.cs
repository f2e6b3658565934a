/*
 * Keeps one slot for each player and finds it by player id or by the transport's peer id. An
 * accepted handshake must go through Add first, because OnPeerConnected looks the slot up by peer
 * id to give it the connection it sends through. A slot whose connection timed out stays in the
 * list for a reconnect, while other reasons for a disconnect come back through Disconnect, which
 * disposes and removes it.
 */
using LiteNetLib;
using Serilog;

namespace Game.Battle.Server;

/// <summary>The players who are connected to the server, or who may come back.</summary>
public sealed class Peers
{
    /// <summary>
    /// The transport's ids start at 0, so this matches no connection. Several timed-out slots may
    /// hold it at once.
    /// </summary>
    const int NoPeer = -1;

    readonly List<PeerHandle> handles = [];

    /// <summary>Gives an accepted connection its player's slot. Only a first connection can open a new one.</summary>
    public void Add(byte playerId, int peerId, bool reconnect)
    {
        // The transport reuses ids: a slot that timed out must not receive the next player's inputs.
        GetHandleByPeerId(peerId)?.PeerId = NoPeer;
        // The same handle is reused, with its last sent view and its update flag. Example: player
        // 3 timed out on peer 0 and player 5 is accepted as peer 0, so slot 3 gets -1. When player
        // 3 returns as peer 1, slot 3 becomes 1.
        if (GetHandleByPlayerId(playerId) is { } handle)
        {
            handle.PeerId = peerId;
            RuntimeDebug.Apply(() => Log.Information("handle restored playerId:{0}, peerId:{1}", playerId, peerId));
        }
        else if (!reconnect)
        {
            handles.Add(new(playerId, peerId, Disconnect));
            RuntimeDebug.Apply(() => Log.Information("handle created playerId:{0}, peerId:{1}", playerId, peerId));
        }
    }

    /// <summary>
    /// Also the callback that each handle gets in Add. After it, an IPeerHandle that other code
    /// still holds throws ObjectDisposedException.
    /// </summary>
    public void Disconnect(PeerHandle handle)
    {
        RuntimeDebug.Apply(() => Log.Information("Peers.Disconnect peerHandle playerId:{0}", handle.PlayerId));
        handle.Dispose();
        handles.Remove(handle);
    }

    public void OnPeerConnected(NetPeer peer)
    {
        if (GetHandleByPeerId(peer.Id) is { } handle) handle.SetConnected(peer);
        else RuntimeDebug.Apply(() => Log.Information("Can't connect PeerHandle by peerId:{0}", peer.Id));
    }

    public void OnPeerDisconnected(NetPeer peer, DisconnectInfo info)
    {
        if (GetHandleByPeerId(peer.Id) is { } handle) handle.SetDisconnected(info);
        else
            RuntimeDebug.Apply(() => Log.Information("Can't disconnect PeerHandle by peerId:{0} Info Reason:{1} SocketErrorCode:{2}",
                peer.Id, info.Reason, info.SocketErrorCode));
    }

    /// <summary>
    /// Dispose does not call back into Disconnect, so the list is not changed while it is being
    /// looped over.
    /// </summary>
    public void Clear()
    {
        foreach (var handle in handles) handle.Dispose();
        handles.Clear();
    }

    public PeerHandle? GetHandleByPlayerId(byte playerId) => handles.Find(handle => handle.PlayerId == playerId);

    public PeerHandle? GetHandleByPeerId(int peerId)
    {
        foreach (var handle in handles)
            if (handle.PeerId == peerId) return handle;
        return null;
    }

    public IPeerHandle? GetPeerHandleByPlayerId(byte playerId) => GetHandleByPlayerId(playerId)?.Interface;

    public IPeerHandle? GetPeerHandleByPeerId(int peerId) => GetHandleByPeerId(peerId)?.Interface;

    /// <summary>
    /// A slot without a live connection stays in the loop, but its Send drops the packet.
    /// </summary>
    public void SendToAll(byte[] bytes, bool reliable)
    {
        foreach (var handle in handles) handle.Interface?.Send(bytes, reliable);
    }
}
