/*
 * Disturbs a hosted match with malformed traffic, foreign handshakes, stalls, lost connections, a
 * busy port, bad settings and a failing backend, and checks that it goes on or ends in a message.
 * Knock puts a Stranger, a raw LiteNetLib client, into the scene with a handshake from Key and
 * waits for the verdict; Input packs what it sends afterwards. AssertPlayable then proves with a
 * full round trip that the match still works. Logged exceptions gather in Errors, so a test that
 * provokes one asserts it and clears the list before it ends.
 */
using System.Net;
using System.Net.Sockets;
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Net;
using Game.Battle.Server;
using Game.Storage;
using GameEngine;
using LiteNetLib;
using Newtonsoft.Json.Linq;
using Workbench.Match;

namespace Tests.Battle;

/// <summary>What the match server does with bad input, and when something around it fails.</summary>
public class MatchServerFaultTests : HostedMatchTest
{
    [Fact]
    public void Stray_datagrams_and_bad_packets_are_dropped_and_the_match_goes_on()
    {
        Match.Open(SampleHive.Create(bots: 2));
        // The fixed seed makes the 500 datagrams the same on every run, with lengths from 1 to
        // 1399 bytes.
        var random = new Random(1);
        using var udp = new UdpClient();
        for (var i = 0; i < 500; i++)
        {
            var bytes = new byte[random.Next(1, 1400)];
            random.NextBytes(bytes);
            udp.Send(bytes, new IPEndPoint(IPAddress.Loopback, Match.Settings.NetPort));
            // A frame after every twentieth datagram lets the server read its socket while the
            // flood goes on.
            if (i % 20 == 0) GameLoop.Step();
        }
        var stranger = Knock(Key(2)).Peer!;
        var before = Match.LocalPlayer.Orientation.Position3;
        // The peer holds seat 2 but names the person as the sender. The unchanged position below
        // shows that the claim in the packet doesn't count.
        stranger.Send(Input(SampleHive.Person, Codes.Position, new Position2(5, 5)), DeliveryMethod.ReliableOrdered);
        // With its code byte this packet is one byte longer than MaxInputSize.
        stranger.Send([Codes.Identity, .. new byte[NetServer.MaxInputSize]], DeliveryMethod.ReliableOrdered);
        // MessagePack never uses the byte 0xC1, so decoding must fail. This accounts for the one
        // error expected below; the forged and the oversized packet are dropped without one.
        stranger.Send([Codes.Identity, 0xC1], DeliveryMethod.ReliableOrdered);
        Match.Run(1);

        Assert.Contains("MessagePack", Assert.Single(Errors));
        Errors.Clear();
        Assert.Equal(before, Match.LocalPlayer.Orientation.Position3);
        AssertPlayable();
    }

    [Fact]
    public void Only_handshakes_for_this_match_are_accepted_and_none_builds_the_world_again()
    {
        Match.Open(SampleHive.Create(bots: 2));
        var world = Match.World;
        // In order: nothing, a JSON null, broken JSON, a handshake without a match, one for
        // another match, and a reconnection to a seat that nobody has held yet.
        string[] foreign = ["", "null", "{", """{"identity":999}""", Json.AsJsonString(new Handshake(2, "other", false)), Key(2, true)];
        Assert.All(foreign, key => Assert.True(Knock(key).WasRejected, key));

        var guest = Knock(Key(2));
        // The match's own client and the guest make two.
        Assert.Equal(2, Match.Server.FetchInternals().ConnectedPeers);
        // Destroying the stranger stops its transport, which tells the server goodbye. That gives
        // the seat up, unlike the silence of a timeout.
        guest.Destroy();
        Assert.True(Knock(Key(2, reconnect: true)).WasRejected); // it left for good
        Assert.Same(world, Match.World);
        AssertPlayable();
    }

    [Fact]
    public void A_player_who_timed_out_can_come_back_and_nobody_inherits_the_slot_meanwhile()
    {
        var hive = SampleHive.Create(bots: 2);
        // Stretches the time for choosing a landing place, so that positions are still accepted
        // after the timeout has passed.
        hive.DelayTime = 60_000;
        hive.Players!.ForEach(actor => actor.IsAi = false);
        Match.FrameSeconds = 0.1;
        Match.Open(hive);
        // A disabled component gets no updates, so the stranger falls silent without a goodbye and
        // the server has to notice by itself.
        Knock(Key(2)).IsEnabled = false;
        // The timeout is in milliseconds and Run takes seconds. The extra second makes sure that
        // it has passed.
        Match.Run(ServerBehaviour.DisconnectTimeout / 1000 + 1);
        Assert.Equal(1, Match.Server.FetchInternals().ConnectedPeers);

        // Player 3 joins before player 2 returns, and the order matters: had the newcomer been
        // given the slot that fell free, one of the two inputs would fail to move its own player.
        foreach (var (identity, key) in new (byte, string)[] { (3, Key(3)), (2, Key(2, reconnect: true)) })
        {
            var before = Match.World.GetPlayer(identity)!.Orientation.Position3;
            Knock(key).Peer!.Send(Input(identity, Codes.Position, hive.Players![0].Point.ToPosition2()), DeliveryMethod.ReliableOrdered);
            Match.Run(0.5);
            Assert.NotEqual(before, Match.World.GetPlayer(identity)!.Orientation.Position3);
        }
    }

    [Fact]
    public void After_a_long_stall_every_missed_step_runs_and_the_connection_stands()
    {
        Match.Open(SampleHive.Create());
        Match.RunToStart();
        var snapshots = 0;
        Match.PacketReceived += (code, _) => snapshots += code == Codes.DynamicWorld ? 1 : 0;
        GameLoop.Step(6);
        // Thirty steps a second over six seconds make 180 snapshots, with one either way for the
        // remainder that the timer held before the stall.
        Assert.InRange(snapshots, 179, 181);
        AssertPlayable();
    }

    [Fact]
    public void A_client_that_times_out_before_its_own_server_does_gets_its_seat_back()
    {
        Match.Open(SampleHive.Create());
        // Only the server's updates stop, so the client runs into its timeout first. Switched on
        // again, the server has yet to notice the loss and must still give the seat back.
        Match.Server.IsEnabled = false;
        Match.RunUntil(() => Overlay.MessageText.Text == "Reconnecting");
        Match.Server.IsEnabled = true;
        Match.RunUntil(() => !Overlay.Object.Active, limitSeconds: 3);
        AssertPlayable();
    }

    [Fact]
    public void A_result_that_comes_while_the_connection_is_lost_is_not_hidden_by_the_overlay()
    {
        Match.Open(SampleHive.Create());
        Match.RunToStart();
        Match.Server.IsEnabled = false;
        Match.RunUntil(() => Overlay.MessageText.Text == "Reconnecting");
        // Kill acts on the rules directly, so the match can end although the server no longer
        // handles the network.
        Match.Kill(SampleHive.Person);
        Match.RunToResult(2);
        // Gives the reconnection two more seconds in which it could bring the overlay back over
        // the result.
        Match.Run(2);
        Assert.Equal((true, false), (Hud.EndGameLayout.Object.ActiveInTree, Overlay.Object.Active));
    }

    [Fact]
    public void While_another_program_holds_the_port_the_match_uses_a_free_one()
    {
        // Bound before the match opens, so the configured port is taken when the server wants it.
        using var other = new UdpClient(new IPEndPoint(IPAddress.Loopback, Match.Settings.NetPort));
        Match.Settings.MetaServerToken = "secret";
        using var log = new LogNotes();
        Match.Open(SampleHive.Create());

        // No bytes wait at the other program, so the client went to the new port and didn't knock
        // at the old one.
        Assert.Equal(0, other.Available);
        Assert.DoesNotContain(log, note => note.RenderMessage().Contains("secret"));
        AssertPlayable();
    }

    [Fact]
    public void Missing_settings_end_in_a_message()
    {
        Match.Load(SampleHive.Create());
        Match.RunUntil(() => Match.Wire != null);
        // Puts a number where the settings text is looked up, so the asset exists but has the
        // wrong type. It comes after the wire exists, when the client is already waiting for its
        // server.
        Assets.Add(ServerSettings.EmbeddedPath, "no text resource".Length);
        Match.Run(1);
        AssertStartFailed();
    }

    [Fact]
    public void Settings_come_from_the_file_that_the_command_line_names()
    {
        var file = Path.Join(DataFolder.Path, "server.json");
        File.WriteAllText(file, """{"net_port": 7}""");
        var settings = ServerSettings.Initialize(["drovik", "-settings", file])!;

        // The file names only the port, and AiEnabled is then false.
        Assert.Equal((7, false), (settings.NetPort, settings.AiEnabled));
        Assert.Equal(Servers.RealtimeDefaultPort, ServerSettings.Initialize(["drovik"])!.NetPort);
        // A switch without a path and a path without a file both give null. They don't fall back
        // to the embedded settings, as a command line without the switch does.
        Assert.Null(ServerSettings.Initialize(["drovik", "-settings"]));
        Assert.Null(ServerSettings.Initialize(["drovik", "-settings", file + ".missing"]));
    }

    [Fact]
    public void A_world_that_cannot_be_built_ends_in_a_message()
    {
        var hive = SampleHive.Create();
        // A player without a point makes the building of the world throw, which is the one
        // exception expected in Errors.
        hive.Players![1].Point = null!;
        Match.Load(hive);
        Match.Run(1);

        Assert.Contains(nameof(NullReferenceException), Assert.Single(Errors));
        Errors.Clear();
        AssertOverlayError("Connection Error", "The match server could not start.");
        Assert.False(Match.Wire.IsConnected);
    }

    [Fact]
    public void A_backend_that_refuses_the_result_does_not_keep_the_result_screen_away()
    {
        Match.Open(SampleHive.Create());
        Match.RunToStart();
        var calls = new List<string>();
        Match.Backend.Interceptor = context =>
        {
            // False hands the request on to the backend, so the match can still begin. True means
            // it has been answered here, with a 500.
            if (context.Request.Path.Value!.EndsWith("/begin", StringComparison.Ordinal)) return Task.FromResult(false);
            calls.Add(context.Request.Path);
            context.Response.StatusCode = 500;
            return Task.FromResult(true);
        };
        Match.Kill(2, SampleHive.Person);

        Assert.Equal(1, Match.RunToResult(15).Place);
        Match.Run(1.5);
        // The result is sent four times before it is given up, and the charge goes out once all
        // the same. The five refusals leave a single error.
        Assert.Equal([.. Enumerable.Repeat("/match/results", 4), $"/lineBattlePass/charge/{HiveMemory.Hive.Id}"], calls);
        Assert.Contains("500", Assert.Single(Errors));
        Errors.Clear();
    }

    [Fact]
    public void The_admin_routes_report_the_server_and_recycle_its_match_for_good()
    {
        var port = FreeTcpPort();
        using var admin = HttpServerBehaviour.NewInstance(port);
        // Without this, a proxy set up on the machine could take the requests meant for the
        // loopback address.
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        http.BaseAddress = new($"http://127.0.0.1:{port}/api/v1/");
        JToken Internals() => JObject.Parse(Finish(http.GetStringAsync("about")))["internals"]!;
        string Recycle() => Finish(Finish(http.PutAsync("recycle", null)).Content.ReadAsStringAsync());
        Assert.Equal(0, (int)Internals()["last_state"]!);
        // With no match loaded there is nothing to recycle, and the route says so instead of
        // failing.
        Assert.Equal("""{"result":false}""", Recycle());

        var hive = SampleHive.Create();
        Match.Open(hive);
        Match.Run(1.5);
        var state = Internals().ToObject<ServerInternals>()!;
        Assert.Equal((hive.Id, RealtimeState.Reserved, 1), (state.ActiveHiveId, state.LastState, state.ConnectedPeers));
        Assert.Equal("ip-127-0-0-1.local.match.example", state.Instance!.Host);

        Assert.Equal("""{"result":true}""", Recycle());
        Match.Run(1.5);
        // The id of the recycled match is remembered, which is why loading the same hive again is
        // rejected below.
        Assert.Contains(hive.Id, PrefsStorage.Instance.RecycledHiveIds);
        Match.Load(hive);
        Match.Run(1);
        AssertOverlayError("Connection Error", "Connection rejected by server");
    }

    /// <summary>
    /// Binding to port 0 makes the system choose a free port. The listener is closed on return, so
    /// the admin server can bind it.
    /// </summary>
    static int FreeTcpPort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    /// <summary>
    /// Reads the id of the current match, so a match must have been loaded first.
    /// </summary>
    static string Key(byte identity, bool reconnect = false) => Json.AsJsonString(new Handshake(identity, HiveMemory.Hive.Id, reconnect));

    /// <summary>
    /// The sender is whatever the caller claims and need not be the seat of the peer that sends it,
    /// which lets a test forge inputs.
    /// </summary>
    static byte[] Input<T>(byte who, byte type, T input) => Codes.Pack(Codes.Identity, Compact.AsCompact(Identity.New(who, type, input)));

    /// <summary>
    /// Returns once the server has decided, so Peer is set only if the key was accepted. The
    /// stranger stays in the scene and keeps its connection until it is disabled or destroyed.
    /// </summary>
    Stranger Knock(string key)
    {
        var stranger = Scene.Add(new SceneObject("Stranger")).Add(new Stranger(Match.Settings.NetPort, key));
        Match.RunUntil(() => stranger.Peer != null || stranger.WasRejected, limitSeconds: 2);
        return stranger;
    }

    /// <summary>An input still reaches the rules, and their answer the client.</summary>
    void AssertPlayable()
    {
        Match.RunToStart();
        var hasStruck = false;
        // Bots can strike too, so only a blow by the person counts, and once seen it stays seen.
        Match.PacketReceived += (code, body) =>
            hasStruck |= code == Codes.MeleeTrigger && Compact.FromCompact<MeleeTriggerArg>(body!).Emitter == SampleHive.Person;
        Match.Wire.SendMelee(SampleHive.Person, new());
        Match.RunUntil(() => hasStruck, limitSeconds: 1);
    }

    void AssertStartFailed()
    {
        Assert.Equal(RealtimeState.Invalid, Match.Server.LastRealtimeState);
        Assert.StartsWith("[server_start_fail]", Assert.Single(Errors));
        Errors.Clear();
        AssertOverlayError("Connection Error", "The match server could not start.");
    }

    /// <summary>A bare transport client that can send any key and any packet.</summary>
    sealed class Stranger : Component
    {
        readonly NetManager net;

        public Stranger(int port, string key)
        {
            var events = new EventBasedNetListener();
            events.PeerConnectedEvent += peer => Peer = peer;
            events.PeerDisconnectedEvent += (_, info) => WasRejected = info.Reason == DisconnectReason.ConnectionRejected;
            net = new(events) { IPv6Enabled = false };
            // Manual mode starts no threads of its own: the transport moves only in Update, in
            // step with the frames. Port 0 takes any free one.
            net.StartInManualMode(0);
            net.Connect("localhost", port, key);
        }

        public NetPeer? Peer { get; private set; }

        public bool WasRejected { get; private set; }

        protected override void Update()
        {
            net.PollEvents();
            // The transport wants milliseconds. Feeding it the game clock makes its timeouts
            // follow simulated time.
            net.ManualUpdate(Clock.Delta * 1000);
        }

        protected override void Destroyed() => net.Stop();
    }
}
