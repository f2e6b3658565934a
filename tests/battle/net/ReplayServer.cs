using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Net;
using Game.Battle.Server;
using GameEngine;
using LiteNetLib;

namespace Tests.Battle.Net;

/// <summary>A remote match server without rules: it sends what the test gives it over UDP, and keeps what it receives.</summary>
sealed class ReplayServer : Component, NetServer.IListener
{
    readonly NetServer net;

    public ReplayServer(int port)
    {
        net = new(this, ServerBehaviour.DisconnectTimeout);
        Assert.True(net.Start(port));
    }

    public Peers Peers { get; } = new();

    /// <summary>The connection keys as they came, one for each attempt.</summary>
    public List<string> Handshakes { get; } = [];

    public List<Identity> Inputs { get; } = [];

    public bool Rejects { get; set; }

    public void Send(byte code, byte[]? body) => Peers.SendToAll(Codes.Pack(code, body), reliable: code != Codes.DynamicWorld);

    public void OnConnectionRequest(ConnectionRequest request)
    {
        Handshakes.Add(request.Data.GetString());
        var handshake = Json.FromJson<Handshake>(Handshakes[^1])!;
        if (Rejects) request.Reject();
        else Peers.Add(handshake.Identity, request.Accept().Id, handshake.Reconnect);
    }

    public void OnPeerConnected(NetPeer peer) => Peers.OnPeerConnected(peer);

    public void OnPeerDisconnected(NetPeer peer, DisconnectInfo info) => Peers.OnPeerDisconnected(peer, info);

    public void OnNetworkReceive(NetPeer peer, NetPacketReader reader)
    {
        Inputs.Add(Compact.FromCompact<Identity>(Codes.Unpack(reader.GetRemainingBytes()).Payload));
        reader.Recycle();
    }

    /// <summary>While the component is switched off, the server is silent.</summary>
    protected override void Update() => net.PollEvents();

    protected override void Destroyed() => net.Stop();
}
