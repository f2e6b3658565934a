/*
 * Runs the client against a ReplayServer in the same scene, which notes handshakes and inputs and
 * sends whatever packets a test hands it. Connect names a host in the hive, which makes the client
 * dial out while the match server stays inactive. For the full match, Record first hosts it to
 * obtain real packets, and Replay then sends them with the same spacing in frames. LoseConnection
 * is the common start of the tests about reconnecting.
 */
using System.Numerics;
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using GameEngine;
using Workbench.Match;

namespace Tests.Battle.Net;

/// <summary>The battle as the client of a server elsewhere.</summary>
public class RemoteClientTests : HostedMatchTest
{
    const byte Me = SampleHive.Person, Near = 2, Far = 3;

    ReplayServer server = null!;

    [Fact]
    public void A_client_shows_a_recorded_match_as_the_host_did_and_sends_its_inputs()
    {
        var hive = SampleHive.Create(bots: 2, zombies: 6, dealt: SampleHive.Gun);
        // Near stands 8 from the person and Far 40, on either side of the occlusion distance of
        // 20, so the client must never learn of Far.
        foreach (var (actor, x) in hive.Players!.Zip([-20f, -12f, 20f])) actor.Point = new(x, 1);
        Match.Settings.OccludeDistance = 20;
        Match.Settings.AiEnabled = false;
        // Hosts a copy made through JSON, so nothing that the hosted match does to its hive
        // reaches the one the client loads next.
        var recording = Record(Json.FromJson<EntireHive>(Json.AsJson(hive))!, out var nearPosition);
        var recordedResult = Match.Result!;

        Connect(hive);
        Match.RunUntil(() => server.Peers.GetHandleByPlayerId(Me) != null && Overlay.MessageText.Text == "Connecting...");
        Match.Run(0.2);
        Assert.Equal($$"""{"identity":1,"hive_id":"{{hive.Id}}","reconnect":false}""", Assert.Single(server.Handshakes));
        Assert.False(Match.Server.Object.Active);

        // Split before the first kill, so the state in mid-match can be checked while Near is
        // still alive.
        var firstKill = recording.FindIndex(packet => packet.Code == Codes.KillTrigger);
        Replay(recording[..firstKill]);
        Assert.False(Overlay.Object.Active);
        Assert.Equal([Near, Me], HiveMemory.World.Players!.Select(player => player.Identity));
        Assert.Null(RenderWorld.GetRenderPlayer(Far));
        Assert.InRange(Vector3.Distance(RenderWorld.GetRenderPlayer(Near)!.Position, nearPosition), 0, 0.5f);
        Assert.NotNull(Match.LocalPlayer.ActiveWeapon());

        server.Inputs.Clear();
        Match.Wire.SendGunInput(new(GunInput.State.AimFire));
        Match.Run(1);
        Assert.All(server.Inputs, input => Assert.Equal(Me, input.Who));
        // Orientation goes out about thirty times a second, and the range leaves room for the
        // edges of the second.
        Assert.InRange(server.Inputs.Count(input => input.PayloadType == Codes.Orientation), 27, 31);
        Assert.Equal(GunInput.State.AimFire, server.Inputs.First(input => input.PayloadType == Codes.Gun).GetBytesAs<GunInput>().States);

        Replay(recording[firstKill..]);
        Match.Run(0.5);
        Assert.Equal((1, recordedResult.Exp), (Match.Result!.Place, Match.Result.Exp));
        Assert.True(Hud.EndGameLayout.Object.ActiveInTree);
        Assert.False(Match.Wire.IsConnected);
        Assert.Null(server.Peers.GetHandleByPlayerId(Me));
    }

    [Fact]
    public void A_packet_that_makes_no_sense_costs_only_itself()
    {
        ConnectAndWait();
        server.Send(Codes.KillTrigger, [0xC1]);
        server.Send(Codes.StartGameTrigger, [1, 2]);
        server.Send(Codes.DeathTrigger, Compact.AsCompact(new DeathTriggerArg(Near, new())));
        server.Send(Codes.EndTrigger, Compact.AsCompact(new EndTriggerArg(Me, null)));
        // Far larger than the other packets. Of all five, just one may leave an error, and the
        // connection must outlast them.
        server.Send(Codes.StaticWorld, new byte[300_000]);
        Match.Run(3);

        Assert.Contains("MessagePack", Assert.Single(Errors));
        Errors.Clear();
        Assert.True(Match.Wire.IsConnected);
    }

    [Fact]
    public void A_rejected_client_does_not_try_again()
    {
        Connect(SampleHive.Create());
        // Still in time, because Connect returns as soon as the wire exists and no frame has run
        // since.
        server.Rejects = true;
        Match.Run(5);

        Assert.Single(server.Handshakes);
        AssertOverlayError("Connection Error", "Connection rejected by server");
    }

    [Fact]
    public void A_first_connection_gives_up_after_four_attempts()
    {
        Connect(SampleHive.Create());
        server.Destroy();
        Match.RunUntil(() => Overlay.MenuButton.Active, limitSeconds: 40);

        // Each of the four attempts takes 6 to 7.5 seconds, so giving up falls between 24 and 30.
        Assert.InRange(Clock.Seconds, 4 * 6, 4 * 7.5);
        AssertOverlayError("Connection Error", "Can't connect to server");
    }

    [Fact]
    public void A_match_without_a_host_says_that_no_server_is_free()
    {
        Connect(SampleHive.Create(), host: "");
        Match.Run(0.2);
        AssertOverlayError("Connection Error", "No free servers available. Try again later.");
    }

    [Fact]
    public void A_lost_connection_is_restored_and_inputs_of_the_gap_are_dropped()
    {
        LoseConnection();
        // Sent while the connection is down. Only item 8, sent after the return, may reach the
        // server, so this one must not be queued.
        Match.Wire.SendTake(7, 0);
        Match.Run(10);
        server.IsEnabled = true;
        Match.RunUntil(() => !Overlay.Object.Active);
        Match.Wire.SendTake(8, 0);
        Match.Run(0.2);

        Assert.EndsWith("\"reconnect\":true}", server.Handshakes[^1]);
        Assert.Equal(8, Assert.Single(server.Inputs).GetBytesAs<TakeInput>().ItemId);
    }

    [Fact]
    public void A_rejected_reconnection_means_that_the_game_is_over()
    {
        LoseConnection();
        (server.IsEnabled, server.Rejects) = (true, true);
        Match.RunUntil(() => !Match.Wire.IsConnected);
        AssertOverlayError("Game completed", "ConnectionRejected");
    }

    [Fact]
    public void Connecting_again_ends_the_old_attempts_without_ending_the_new_connection()
    {
        LoseConnection();
        server.IsEnabled = true;
        Match.Complete(Match.Wire.ConnectAsync());
        // Leaves time for an attempt of the old loop to get through or to close the new
        // connection. A handshake with reconnect set to true would betray one.
        Match.Run(3);

        Assert.True(Match.Wire.IsConnected);
        Assert.DoesNotContain(server.Handshakes, key => key.Contains("true"));
    }

    /// <summary>Hosts the match, and lets the person win it a second after the start.</summary>
    List<(long Frame, byte Code, byte[]? Body)> Record(EntireHive hive, out Vector3 nearPosition)
    {
        var recording = new List<(long, byte, byte[]?)>();
        void Note(byte code, byte[]? body) => recording.Add((Clock.Frame, code, body));
        Match.PacketReceived += Note;
        Match.Open(hive);
        Match.RunToStart();
        Match.Run(1);
        // Read before the kills, while Near is still in the world, to compare with where the
        // client draws it.
        nearPosition = Match.World.GetPlayer(Near)!.Orientation.Position3.ToVector3();
        Match.Kill(Near, Me);
        Match.Kill(Far, Me);
        Match.RunToResult();
        // Match lives on into the replay, whose packets would otherwise be added to the recording
        // too.
        Match.PacketReceived -= Note;
        return recording;
    }

    /// <summary>
    /// Needs at least one packet, whose frame is the starting point. Packets of frames 100, 100 and
    /// 103 go out as two at once, then three steps, then the third.
    /// </summary>
    void Replay(List<(long Frame, byte Code, byte[]? Body)> packets)
    {
        var frame = packets[0].Frame;
        foreach (var packet in packets)
        {
            for (; frame < packet.Frame; frame++) GameLoop.Step();
            server.Send(packet.Code, packet.Body);
        }
        Match.Run(0.1);
    }

    void Connect(EntireHive hive, string host = "127.0.0.1")
    {
        hive.Server = new() { Host = host };
        Match.Settings.NetPort = HostedMatch.FreePort();
        server = Scene.Add(new SceneObject("Remote server")).Add(new ReplayServer(Match.Settings.NetPort));
        // After a recording the wire of the hosted match may still be there, so the wait is for a
        // different one and not just for any.
        var lastWire = Match.Wire;
        Match.Load(hive);
        Match.RunUntil(() => Match.Wire != null && Match.Wire != lastWire);
    }

    void ConnectAndWait()
    {
        Connect(SampleHive.Create());
        Match.Run(0.5);
    }

    /// <summary>
    /// Disabling the server keeps its port and state, so a test can bring it back. The wire still
    /// counts as connected while it tries to reconnect.
    /// </summary>
    void LoseConnection()
    {
        ConnectAndWait();
        server.IsEnabled = false;
        Match.RunUntil(() => Overlay.MessageText.Text == "Reconnecting", limitSeconds: 6);
        Assert.Equal("Timeout", Overlay.NoticeText.Text);
        Assert.True(Match.Wire.IsConnected);
    }
}
