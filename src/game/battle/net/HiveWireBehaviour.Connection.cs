/*
 * Handles the connection's life cycle as NetClient reports it. A connect stores the peer,
 * completes the task of ConnectAsync and starts the logic timer. A loss only clears the peer and
 * keeps the client, so that a restore can supply a new peer; a final disconnect fails a pending
 * task and tears everything down through Disconnect.
 */
using System.Net.Sockets;
using Game.Backend;
using Game.Battle.Hud;
using LiteNetLib;
using Serilog;

namespace Game.Battle.Net;

// The transport's events, and what the overlay shows of them.
public sealed partial class HiveWireBehaviour : NetClient.IListener
{
    void NetClient.IListener.OnPeerConnected(NetPeer peer)
    {
        RuntimeDebug.Apply(() => Log.Information("HiveWireBehaviour.OnPeerConnected"));
        serverPeerImpl = peer;
        connectSource?.TrySetResult();
        renderBehaviour.CreateClientRenderWorld();
        logicTimer.Start();
    }

    void NetClient.IListener.OnConnectionLost(DisconnectInfo info, SocketError error)
    {
        RuntimeDebug.Apply(() => Log.Information("HiveWireBehaviour OnConnectionLost socketError:{0}", error));
        // The logic timer keeps running during a loss; Send drops its inputs as long as the peer
        // is null.
        serverPeerImpl = null;
        // Success means that there was no socket error, so a timeout then reads "Timeout", and
        // otherwise, for example, "Timeout: ConnectionReset".
        var notice = error == SocketError.Success ? $"{info.Reason}" : $"{info.Reason}: {error}";
        // The callback reads netClient when it runs, so after a Disconnect it does nothing.
        ShowOverlay().OpenConnectionLostScreen(GetString("Reconnecting"), notice, () => netClient?.Stop());
        AnalyticsWrapper.SendConnectErrorRender("Reconnecting", notice);
        packetsBuffer.Clear();
    }

    void NetClient.IListener.OnConnectionRestored(NetPeer peer)
    {
        RuntimeDebug.Apply(() => Log.Information("HiveWireBehaviour OnConnectionRestored"));
        serverPeerImpl = peer;
        uiBehaviour.OverlayLayout.CloseConnectionLostScreen();
        AnalyticsWrapper.SendConnectErrorRestored();
    }

    void NetClient.IListener.OnPeerDisconnected(DisconnectInfo info, EDisconnectMode mode)
    {
        RuntimeDebug.Apply(() =>
            Log.Information("HiveWireBehaviour OnPeerDisconnected info Reason:{0} SocketErrorCode:{1}", info.Reason, info.SocketErrorCode));
        // The key stays untranslated for analytics, while the message is for the player. The
        // reconnect arm must precede the general rejection, which would match it too.
        var (key, message) = (info.Reason, mode) switch
        {
            (DisconnectReason.ConnectionRejected, EDisconnectMode.OnReconnect) => ("Game completed", GetString("Game completed")),
            (DisconnectReason.ConnectionRejected, _) => ("Connection rejected by server", GetString("Connection rejected by server")),
            (DisconnectReason.ConnectionFailed, _) => ("Can't connect to server", GetString("Can't connect to server")),
            _ => ("Disconnected from server", GetString("Disconnected from server")),
        };
        var reason = info.Reason.ToString();
        ShowOverlay().RenderText(message, reason, true);
        AnalyticsWrapper.SendConnectErrorRender(key, reason);
        AnalyticsWrapper.SendConnectErrorDisconnected(reason, mode.ToString());
        // Must come before Disconnect, which would cancel the pending task and hide the reason. It
        // has no effect on a task that has already completed.
        connectSource?.TrySetException(new IOException(message));
        Disconnect();
    }

    void NetClient.IListener.OnNetworkReceive(NetPacketReader reader, DeliveryMethod delivery)
    {
        // The bytes are taken out before Recycle gives the reader back for reuse.
        UnpackPacket(reader.GetRemainingBytes());
        reader.Recycle();
    }

    void NetClient.IListener.OnNetworkLatencyUpdate(int latency) => Latency = latency;

    OverlayLayoutBehaviour ShowOverlay()
    {
        var overlay = uiBehaviour.OverlayLayout;
        overlay.Object.Active = true;
        return overlay;
    }
}
