/*
 * Receives the transport's callbacks for the match server. A request that Accept lets through gets
 * a slot in peers, and the first such handshake also builds the match through InitializeHive. From
 * then on, received bytes go to the engine router under the player id of the slot that owns the
 * connection.
 */
using Game.Backend;
using Game.Battle.Net;
using Game.Storage;
using LiteNetLib;
using Serilog;

namespace Game.Battle.Server;

// Handshakes and inputs.
public sealed partial class ServerBehaviour : NetServer.IListener
{
    /// <summary>
    /// Set before the set-up begins, so a set-up that failed is not tried again by the next
    /// handshake.
    /// </summary>
    bool isHandshakeCompleted;

    void NetServer.IListener.OnConnectionRequest(ConnectionRequest request)
    {
        // Accept comes first in the condition, so that later players and reconnects still get
        // their slot once the match exists.
        if (Accept(request) is not { } handshake || isHandshakeCompleted) return;
        Log.Information(Logger.Events.ConnectHandshake, new { handshake.Identity, handshake.HiveId, handshake.Reconnect });
        isHandshakeCompleted = true;
        try
        {
            InitializeHive(handshake.HiveId);
        }
        catch (Exception e)
        {
            Log.Error(Logger.Events.Exception, e);
            SetUpFailed?.Invoke(e);
        }
    }

    void NetServer.IListener.OnPeerConnected(NetPeer peer) => peers.OnPeerConnected(peer);

    void NetServer.IListener.OnPeerDisconnected(NetPeer peer, DisconnectInfo info) => peers.OnPeerDisconnected(peer, info);

    void NetServer.IListener.OnNetworkReceive(NetPeer peer, NetPacketReader reader)
    {
        // An input that cannot be handled is logged and costs only itself. Input that arrives
        // before the router exists is dropped, and the reader goes back to its pool in every case.
        try
        {
            if (peers.GetPeerHandleByPeerId(peer.Id) is { } sender) engineRouter?.Route(reader.GetRemainingBytes(), sender.PlayerId);
        }
        catch (Exception e) { Log.Warning(Logger.Events.Exception, e); }
        finally { reader.Recycle(); }
    }

    /// <summary>Registers the requesting player, or rejects the request and returns null.</summary>
    Handshake? Accept(ConnectionRequest request)
    {
        try
        {
            var handshake = Json.FromJson<Handshake>(request.Data.GetString()) ?? throw new InvalidDataException("empty handshake");
            if (handshake.HiveId != HiveMemory.Hive.Id) throw new InvalidDataException("another match");
            if (PrefsStorage.Instance.RecycledHiveIds.Contains(handshake.HiveId)) throw new InvalidDataException("recycled match");
            // Checked before the request is accepted: Peers.Add opens no slot for a reconnect, so
            // the connection would otherwise stay open without a player.
            if (handshake.Reconnect && peers.GetHandleByPlayerId(handshake.Identity) == null)
                throw new InvalidDataException($"reconnect impossible. playerId:{handshake.Identity}");
            peers.Add(handshake.Identity, request.Accept().Id, handshake.Reconnect);
            return handshake;
        }
        catch (Exception e)
        {
            // Unreadable JSON and each failed check end here. The logged match id is null until
            // the first handshake has set the match up.
            Log.Information(Logger.Events.ConnectRejection, e.Message, entireHive?.Id);
            request.Reject();
            return null;
        }
    }
}
