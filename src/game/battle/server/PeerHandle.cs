using Game.Battle.Core;
using LiteNetLib;
using Serilog;

namespace Game.Battle.Server;

/// <summary>A player's slot on the server. It outlives a connection that timed out, so that the player can take it back.</summary>
public sealed class PeerHandle : IDisposable
{
    Action<PeerHandle>? disconnectDelegate;
    NetPeer? netPeer;
    PeerHandleInterface? peerHandleInterface;

    public PeerHandle(byte playerId, int peerId, Action<PeerHandle> disconnect)
    {
        PlayerId = playerId;
        PeerId = peerId;
        disconnectDelegate = disconnect;
        peerHandleInterface = new(this);
    }

    public byte PlayerId { get; }

    /// <summary>The transport's id of the connection that owns this slot.</summary>
    public int PeerId { get; set; }

    /// <summary>What the rest of the server keeps; null after disposal.</summary>
    public IPeerHandle? Interface => peerHandleInterface;

    public void SetConnected(NetPeer peer)
    {
        RuntimeDebug.Apply(() => Log.Information(peer.Id == PeerId
            ? "PeerHandle connected. PlayerId:{0} peerId:{1}"
            : "Invalid SetConnected operation. PlayerId:{0} peerId:{1}", PlayerId, peer.Id));
        netPeer = peer;
    }

    public void SetDisconnected(DisconnectInfo info)
    {
        RuntimeDebug.Apply(() => Log.Information(
            "PeerHandle disconnected. PlayerId:{0} Reason:{1} SocketErrorCode:{2}", PlayerId, info.Reason, info.SocketErrorCode));
        netPeer = null;
        // PeerNotFound is a time-out that the client noticed first, as after the machine has slept.
        var mayReturn = info.Reason is DisconnectReason.Timeout or DisconnectReason.PeerNotFound or DisconnectReason.Reconnect;
        if (!mayReturn) disconnectDelegate?.Invoke(this);
    }

    public void Dispose()
    {
        peerHandleInterface?.Dispose();
        disconnectDelegate = null;
        netPeer = null;
        peerHandleInterface = null;
    }

    sealed class PeerHandleInterface(PeerHandle owner) : IPeerHandle, IDisposable
    {
        PeerHandle? handle = owner;
        EntireWorld entireWorld = new();
        bool isUpdateWorld = true;

        public byte PlayerId => Handle.PlayerId;

        public EntireWorld EntireWorld
        {
            get => Live.entireWorld;
            set => Live.entireWorld = value;
        }

        public bool IsUpdateStaticWorld => Live.isUpdateWorld;

        PeerHandle Handle => Live.handle!;

        PeerHandleInterface Live => handle != null ? this : throw new ObjectDisposedException(nameof(IPeerHandle));

        public void DisableUpdateStaticWorld() => Live.isUpdateWorld = false;

        public void Send(byte[]? bytes, bool reliable)
        {
            if (Handle.netPeer is not { } peer || bytes is not { Length: > 0 }) return;
            // An unreliable packet cannot be split over several datagrams.
            var fits = bytes.Length <= peer.GetMaxSinglePacketSize(DeliveryMethod.Unreliable);
            var unordered = fits ? DeliveryMethod.Unreliable : DeliveryMethod.ReliableUnordered;
            peer.Send(bytes, reliable ? DeliveryMethod.ReliableOrdered : unordered);
        }

        public void Send(byte code, byte[]? bytes, bool reliable) => Send(Codes.Pack(code, bytes), reliable);

        public void Dispose() => handle = null;
    }
}
