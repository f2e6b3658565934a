/*
 * Plays hosted matches through and asserts on what came out of them: the packets the client
 * received, the server's World and Engine, and the player as the backend has them afterwards. Open
 * subscribes the recorder before the match opens, so the packet list holds the traffic from the
 * first packet on, and LastSnapshot, Received and AssertSent read from that one list. Tests
 * advance the match with Run and its variants, or raise a rule's trigger on the engine directly.
 * Settings such as AiEnabled or FrameSeconds are set before the match they are meant for is
 * opened.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Shell;
using Game.Storage;
using GameEngine;
using Workbench;
using Workbench.Match;

namespace Tests.Battle;

/// <summary>A hosted match from the handshake to the result.</summary>
public class HostedMatchTests : HostedMatchTest
{
    const byte Me = SampleHive.Person;

    /// <summary>
    /// Packets in order of arrival, which matters because tests take the last ones or slice by
    /// index. A body may be null, so only codes that carry one may be decoded.
    /// </summary>
    readonly List<(byte Code, byte[]? Body)> packets = [];

    [Fact]
    public void A_match_runs_to_its_booked_result_and_the_next_one_inherits_nothing()
    {
        Open(SampleHive.Create(bots: 2, zombies: 3, dealt: SampleHive.Gun));
        Assert.Equal(RealtimeState.Reserved, Match.Server.LastRealtimeState);
        Match.RunToStart();
        Assert.Equal((3, 3), (RenderWorld.GetRenderPlayers().Count, RenderWorld.GetRenderZombies().Count));
        Match.Run(0.5);
        Match.Wire.SendGunInput(new(GunInput.State.AutoFire)); // held to the end
        // Waits for a shot by the person before the bots are killed, since the second kill ends
        // the match and with it the fire.
        Match.RunUntil(() => Received<ShotTriggerArg>(Codes.ShotTrigger).Any(shot => shot.Emitter == Me));
        Match.Kill(2, Me);
        Match.Kill(3, Me);

        var result = Match.RunToResult(5);
        // The person outlives both bots, so the place is 1 of 3, and both kills were credited to
        // them.
        Assert.Equal((1, 2), (result.Place, result.PlayerKillsCount));
        Assert.Equal(result.Exp, ReloadPlayer().Experience);
        // Nothing may follow the end packet, not even a snapshot, so the two are compared as the
        // very tail of the list.
        Assert.Equal([Codes.StopGameTrigger, Codes.EndTrigger], packets.TakeLast(2).Select(packet => packet.Code));
        Assert.True(Hud.EndGameLayout.Object.ActiveInTree);
        Assert.False(Match.Wire.IsConnected);

        // With the AI off nobody in the second match shoots, so a shot or a lost health point
        // there would be left over from the first, whose auto fire was never released.
        Match.Settings.AiEnabled = false;
        packets.Clear();
        // Called on Match and not through Open, because the recorder of the first match is still
        // subscribed and a second one would list each packet twice.
        Match.Open(SampleHive.Create(bots: 1, dealt: SampleHive.Gun)); // on the same port
        Match.RunToStart();
        Match.Run(3);
        Assert.Equal((2, 0), (RenderWorld.GetRenderPlayers().Count, RenderWorld.GetRenderZombies().Count));
        Assert.All(Match.World.Players!, player => Assert.Equal(1000, player.Health));
        // One bot and the person make 2 alive. Counts carried over from the first match would show
        // its kills here.
        Assert.Equal((2, 0), (LastSnapshot.AlivePlayersCount, LastSnapshot.KilledPlayersCount));
        Assert.DoesNotContain(packets, packet => packet.Code is Codes.ShotTrigger or Codes.KillTrigger or Codes.EndTrigger);
    }

    [Fact]
    public void Every_event_of_the_rules_reaches_the_client()
    {
        Match.Settings.AiEnabled = false;
        var hive = SampleHive.Create(bots: 1, zombies: 1);
        hive.AirDrops = [new() { Id = 7, StartAfter = 1, LandAfter = 50, DisappearAfter = 60 }];
        Open(hive);
        Match.RunToStart();
        var place = Match.LocalPlayer.Orientation.Position3.ToPosition2();
        // The box lies where the player stands, and the same place serves the triggers below, so
        // distance can't keep these events from the client.
        var box = Match.World.AddDropBox(DropBoxType.Chest, [Match.World.CreateItem(SampleHive.Gun)!], place);
        Match.Run(1.5);
        AssertSent(Codes.ZoneStageTrigger, new ZoneStageTriggerArg(ZoneStageType.Start, "wide"));
        AssertSent(Codes.MapEntityStateTrigger, new MapEntityStateTriggerArg(MapEntityType.AirDrop, 7, MapEntityState.Notice, 0));
        AssertSent(Codes.DropBoxStateTrigger, new DropBoxStateTriggerArg(box.Id, ProgressState.Start));

        const byte bot = 2, zombie = 1;
        // Brings the zombie to the player for the same reason: its blows and its death must count
        // as near.
        Match.World.GetZombie(zombie)!.Orientation = Match.LocalPlayer.Orientation;
        var engine = Match.Engine;
        var gun = GameMeta.GetItemDefIndex(SampleHive.Gun);
        var grenade = GameMeta.GetItemDefIndex(ItemDef.ThrowableDefId);

        // From here on each trigger is raised by hand and its packet looked up at once. No frame
        // runs in between, so the packet must already be recorded when Next returns.
        engine.GetTrigger<TakeTrigger>().Next(new(Me, TakeState.MaxGrenade, grenade));
        AssertSent(Codes.TakeTrigger, new TakeTriggerArg(Me, TakeState.MaxGrenade, grenade));
        engine.GetTrigger<AssembleTrigger>().Next(new(bot, ProgressState.Start, "1"));
        AssertSent(Codes.AssembleTrigger, new AssembleTriggerArg(bot, ProgressState.Start, "1"));
        engine.GetTrigger<ConsumeTrigger>().Next(new(bot, ProgressState.Start));
        AssertSent(Codes.ConsumeTrigger, new ConsumeTriggerArg(bot, ProgressState.Start));
        engine.GetTrigger<TrapTrigger>().Next(new(bot, ProgressState.Start));
        AssertSent(Codes.TrapTrigger, new TrapTriggerArg(bot, ProgressState.Start));
        engine.GetTrigger<SprayTrigger>().Next(new(bot, ProgressState.Start, place));
        AssertSent(Codes.SprayTrigger, new SprayDrawTriggerArg(bot, ProgressState.Start, place));
        engine.GetTrigger<ThrowTrigger>().Next(new(bot, place));
        AssertSent(Codes.ThrowTrigger, new ThrowTriggerArg(bot, place));
        engine.GetTrigger<ExplodeTrigger>().Next(new(bot, grenade, place, [Me], [zombie]));
        AssertSent(Codes.ExplodeTrigger, new ExplosionTriggerArg(bot, grenade, place, [Me], [zombie]));
        engine.GetTrigger<ShootStateTrigger>().Next(new(bot, ProgressState.Start));
        AssertSent(Codes.ShootStateTrigger, new ShootStateTriggerArg(bot, ProgressState.Start));
        // The 100, the damage of 5 and the single hit must turn up in the packet as its fourth,
        // fifth and sixth values.
        engine.GetTrigger<ShotTrigger>().Next(new(Me, isAutoFire: false, 100) { Damage = 5, HitsCount = 1 });
        AssertSent(Codes.ShotTrigger, new ShotTriggerArg(Me, 0, ShotParam.None, 100, 5, 1, 0, default));
        engine.GetTrigger<MeleeTrigger>().Next(new(bot, Me, ActorType.Player, 250));
        AssertSent(Codes.MeleeTrigger, new MeleeTriggerArg(bot, Me, ActorType.Player, 250));
        // The packet is smaller than the trigger: the bot that caused the damage is left out, and
        // only the target and the gun are sent.
        engine.GetTrigger<DamageOverTimeTrigger>().Next(new(bot, ActorType.Player, Me, gun));
        AssertSent(Codes.DamageOverTimeTrigger, new DamageOverTimeTriggerArg(ActorType.Player, Me, gun));
        engine.GetTrigger<ZombieMeleeTrigger>().Next(new(zombie, Me, 60));
        AssertSent(Codes.ZombieDamageTrigger, new ZombieMeleeArg(zombie, Me, 60));
        engine.GetTrigger<ZoneDamageTrigger>().Next(new([Me, bot], 90));
        AssertSent(Codes.ZoneDamageTrigger, new ZoneDamageArg([Me, bot], 90));
        engine.GetTrigger<SuperAbilityStateTrigger>().Next(new(bot, SuperAbilityState.Ready));
        AssertSent(Codes.SuperAbilityStateTrigger, new SuperAbilityStateTriggerArg(bot, SuperAbilityState.Ready));
        engine.GetTrigger<SuperAbilityPointsTrigger>().Next(new(Me, 5));
        AssertSent(Codes.SuperAbilityPointsTrigger, new SuperAbilityPointsTriggerArg(Me, 5));
        engine.GetTrigger<ZombieKillTrigger>().Next(new(Me, zombie, place, gun));
        AssertSent(Codes.ZombieKillTrigger, new ZombieKillTriggerArg(Me, zombie, place, gun));
        engine.GetTrigger<KillTrigger>().Next(new(Me, bot, place, gun));
        AssertSent(Codes.KillTrigger, new KillTriggerArg(Me, bot, place, gun));
        engine.GetTrigger<RestorePlayerTrigger>().Next(new(bot, place.ToPosition3()));
        AssertSent(Codes.RestorePlayerTrigger, new RestorePlayerTriggerArg(bot, place.ToPosition3()));
    }

    [Fact]
    public void A_death_stops_the_snapshots_at_once_and_is_completed_only_once()
    {
        Open(SampleHive.Create(bots: 2));
        Match.RunToStart();
        Match.Kill(Me, killer: 2);
        // Counted right after the kill with no frame in between, so even a snapshot sent in the
        // very next step would fall into the slice checked below.
        var afterDeath = packets.Count;
        Match.Run(5);

        // The first of three to die takes place 3, and the preview goes to the killer, player 2.
        Assert.Equal((3, 2), (Match.Result!.Place, (int)Match.Result.PreviewPlayerIdentity));
        Assert.DoesNotContain(packets[afterDeath..], packet => packet.Code is Codes.DynamicWorld or Codes.EndTrigger);
        // The bots play on for five seconds after the death, which must neither send a second stop
        // nor book a second game.
        Assert.Single(packets, packet => packet.Code == Codes.StopGameTrigger);
        Assert.Equal(1, ReloadPlayer().GameCount);
    }

    [Fact]
    public void On_a_slow_machine_one_has_the_whole_time_to_choose_where_to_land()
    {
        var hive = SampleHive.Create();
        // Subscribes and loads by hand instead of using Open, because the long frame has to come
        // right after the world appears.
        Match.PacketReceived += (code, body) => packets.Add((code, body));
        Match.Load(hive);
        Match.RunUntil(() => Match.World != null);
        // One frame of five seconds stands for the slow machine. If it were taken off the time to
        // choose, StartsAfter would lie some 5000 below DelayTime; the check allows 500, of which
        // the 0.2 seconds run next use about 200.
        GameLoop.Step(5);
        Match.Run(0.2);
        Assert.InRange(LastSnapshot.Timeline.StartsAfter, hive.DelayTime - 500, hive.DelayTime);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void A_system_clock_that_is_corrected_by_an_hour_changes_nothing_in_a_match(int hours)
    {
        Open(SampleHive.Create());
        Match.RunToStart();
        var left = LastSnapshot.Timeline.Slice;
        Clock.SetUtc(Clock.UtcNow.AddHours(hours));
        Match.Run(1);
        // The slice counts down in milliseconds, so one second of play takes 1000 off it, give or
        // take 100. A match that followed the system clock would be off by 3,600,000.
        Assert.Equal(1000, left - LastSnapshot.Timeline.Slice, 100.0);
    }

    [Fact]
    public void The_result_is_booked_also_when_the_player_leaves_before_it_comes()
    {
        Open(SampleHive.Create());
        Match.RunToStart();
        Match.Kill(Me);
        // Leaves the battle before the four seconds in which the result arrives, so the booking
        // can't depend on the battle scene. It is read back from the backend.
        SceneFactory.Open(SceneType.Menu);
        Match.Run(4);
        Assert.Equal(1, ReloadPlayer().GameCount);
    }

    [Fact]
    public void A_match_that_is_recycled_as_it_ends_books_no_result()
    {
        Open(SampleHive.Create(bots: 1));
        Match.RunToStart();
        var end = Match.Engine.GetTrigger<EndTrigger>();
        Match.Kill(2, Me);
        // Stops as soon as the end trigger is off, so the recycling falls between the end by the
        // rules and the booking of the result. Running longer here would let the result through.
        Match.RunUntil(() => end.Off);
        Match.Complete(Match.Server.Recycle(applyDelay: false, applyRequest: false));
        Match.Run(4);
        Assert.Null(Match.Result);
        Assert.Equal(0, ReloadPlayer().GameCount);
    }

    [Fact]
    public void The_world_follows_every_pick_and_the_start_list_keeps_the_first()
    {
        var hive = SampleHive.Create(MatchMode.Duo, bots: 3);
        Open(hive);
        var (first, second) = (hive.Players![2].Point.ToVector2(), hive.Players[3].Point.ToVector2());
        // Two picks in a row for one player. The list of the start must show the first and the
        // world the second, each within a distance of 1.
        Match.Wire.SendPosition(first);
        Match.Wire.SendPosition(second);
        Match.Run(2.8);
        Assert.InRange(Vector2.Distance(first, Assert.Single(LastSnapshot.SimplePlayers!).Position.ToVector2()), 0, 1);
        Assert.InRange(Vector2.Distance(second, Match.LocalPlayer.Orientation.Position3.ToPosition2().ToVector2()), 0, 1);

        // Counted in seconds run since Open, the list has one entry at 2.8, all four players at
        // 7.3, and is gone from the snapshot at 8.3.
        Match.Run(4.5);
        Assert.Equal(4, LastSnapshot.SimplePlayers!.Count);
        Match.Run(1);
        Assert.Null(LastSnapshot.SimplePlayers);
    }

    [Fact]
    public void A_death_match_completes_a_dead_player_and_restores_nobody_after_its_end()
    {
        // Ten frames a second keep the number of frames down for the long run at the end.
        Match.FrameSeconds = 1 / 10.0;
        Match.Settings.AiEnabled = false;
        Open(SampleHive.Create(MatchMode.DeathMatch, bots: 3));
        Match.RunToStart();
        // A death match reports its four players in the statistics and leaves the count of the
        // living at 0.
        Assert.Equal((4, 0), (LastSnapshot.PlayersStatistics!.Count, LastSnapshot.AlivePlayersCount));
        // Moves the creation into the past, so that at most about 2000 milliseconds remain. The
        // person then dies shortly before the end, with the restoration still due when the match
        // is over.
        Match.World.CreatedTime -= HiveConfig.DeathMatchEndTime - 2000;
        Match.Kill(Me, killer: 2);

        Assert.Equal(2, Match.RunToResult(5).TeamPlace);
        // Runs for as long as a restoration takes, so one still pending from the death would show
        // up in the packets.
        Match.Run(HiveConfig.RestorePlayerTime);
        Assert.DoesNotContain(packets, packet => packet.Code is Codes.RestorePlayerTrigger or Codes.DeathTrigger);
    }

    [Fact]
    public void Far_fights_and_the_charge_of_bots_do_not_crowd_out_what_concerns_the_player()
    {
        Match.Settings.ItemsOccludeDistance = 20;
        Open(SampleHive.Create(bots: 2));
        // The bots stand 10 and 40 away from the person, on either side of the limit of 20. No
        // frame runs before the triggers, so nobody moves from there.
        foreach (var (identity, x) in new (byte, float)[] { (Me, -20), (2, -10), (3, 20) })
            Match.World.GetPlayer(identity)!.Orientation = new(x, 1);
        for (byte identity = 1; identity <= 3; identity++)
        {
            Match.Engine.GetTrigger<ShotTrigger>().Next(new(identity, false, 100));
            Match.Engine.GetTrigger<SuperAbilityPointsTrigger>().Next(new(identity, 5));
        }

        // Shots pass by distance, so bot 3 is missing. Ability points pass by owner, so even the
        // near bot's are held back.
        Assert.Equal([Me, 2], Received<ShotTriggerArg>(Codes.ShotTrigger).Select(shot => shot.Emitter));
        Assert.Equal([Me], Received<SuperAbilityPointsTriggerArg>(Codes.SuperAbilityPointsTrigger).Select(points => points.Emitter));
    }

    [Fact]
    public void Crafting_a_consumable_lowers_its_counter_but_not_below_zero()
    {
        var hive = SampleHive.Create();
        var medkit = SampleMatches.Definitions.Consumables.First(formula => formula.RootItemDefId == ItemDef.MedKitDefId);
        hive.Players![0].Consumables = [new(medkit) { Count = 1 }];
        Open(hive);
        Assert.Equal((1, 0), (PrefsStorage.Instance.CurrentMedkitCount, PrefsStorage.Instance.CurrentTrapCount));

        // The first craft takes the counter from 1 to 0, and the second must leave it there
        // instead of making it -1.
        for (var i = 0; i < 2; i++) Match.Engine.GetTrigger<AssembleTrigger>().Next(new(Me, ProgressState.Done, medkit.Id));
        Assert.Equal(0, PrefsStorage.Instance.CurrentMedkitCount);
    }

    /// <summary>
    /// Decodes the newest snapshot again on each read, so two reads with a Run between them give
    /// two states. It throws if none has come since the list was last cleared.
    /// </summary>
    DynamicWorld LastSnapshot => Received<DynamicWorld>(Codes.DynamicWorld).Last();

    /// <summary>
    /// Evaluated lazily over the live list: finish enumerating before running more frames, because
    /// a packet added meanwhile would break the enumeration.
    /// </summary>
    IEnumerable<T> Received<T>(byte code) => packets.Where(packet => packet.Code == code).Select(p => Compact.FromCompact<T>(p.Body!));

    /// <summary>
    /// Compares the serialized bytes, so records that hold arrays are matched by content and a
    /// difference in any serialized field fails.
    /// </summary>
    void AssertSent<T>(byte code, T record) => Assert.Contains(
        Compact.AsCompact(record), packets.Where(packet => packet.Code == code).Select(packet => packet.Body!));

    /// <summary>
    /// Call it once per test, since each call adds another recorder. Subscribing comes first, or
    /// the packets sent while the match opens would be missing.
    /// </summary>
    void Open(EntireHive hive)
    {
        Match.PacketReceived += (code, body) => packets.Add((code, body));
        Match.Open(hive);
    }
}
