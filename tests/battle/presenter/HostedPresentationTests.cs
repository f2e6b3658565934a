/*
 * Runs whole hosted matches and checks that the rendered side and the server's world agree on
 * pickups, aiming, sprays and zombies, and that leaving a battle releases everything. Most tests
 * call Begin, act through scripted input or the match itself, let time pass and then read both
 * sides. The test of leaving goes from menu to battle to menu and compares Leftovers taken at both
 * ends.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Shell;
using GameEngine;
using Workbench;
using Workbench.Match;

namespace Tests.Battle.Presenter;

/// <summary>The presentation together with the server, the wire and the HUD.</summary>
public sealed class HostedPresentationTests : HostedMatchTest
{
    /// <summary>
    /// Ignoring the kill keeps the local avatar reachable after death as well.
    /// </summary>
    static RenderPlayer Avatar => RenderWorld.GetRenderPlayer(SampleHive.Person, ignoreKill: true)!;

    [Fact]
    public void Ammunition_does_not_hide_a_gun_from_a_player_without_one_and_is_taken_once_the_gun_is()
    {
        Begin(SampleHive.Create());
        var keys = new ScriptedKeyboard();
        Keyboard.Device = keys;
        foreach (var id in new[] { ItemDef.AmmoDefId, SampleHive.Gun })
            Match.World.AddWorldItem(Match.World.CreateItem(id)!, Avatar.Position.ToPosition2());
        Match.Run(1);
        // Both items lie at the player's feet and neither is taken unasked: the gun waits for the
        // key, and ammunition is no use yet.
        Assert.Equal(2, Match.World.GetAllWorldItems().Count);

        // One tap has to pick the gun rather than the ammunition on the same spot; the ammunition
        // then follows without a key.
        keys.Tap(KeyCode.E);
        Match.Run(1);
        Assert.True(Avatar.HasActiveGun);
        Assert.Empty(Match.World.GetAllWorldItems());
    }

    [Fact]
    public void Ammunition_in_reach_is_taken_when_the_first_gun_comes_from_elsewhere()
    {
        Begin(SampleHive.Create());
        Match.World.AddWorldItem(Match.World.CreateItem(ItemDef.AmmoDefId)!, Avatar.Position.ToPosition2());
        Match.Run(1);
        Match.Give(SampleHive.Gun);
        Match.Run(1);
        Assert.Empty(Match.World.GetAllWorldItems());
    }

    [Fact]
    public void The_camera_returns_to_a_player_who_is_killed_while_aiming()
    {
        Begin(SampleHive.Create(MatchMode.DeathMatch, dealt: SampleHive.Gun));
        var (camera, mouse) = (Scenes.FindComponent<HiveCamera>()!, new ScriptedPointers());
        Pointers.Device = mouse;
        mouse.Hover(new Vector2(900, 700));
        mouse.Press(MouseButton.Left);
        Match.Run(1);
        Assert.True(camera.Shift.Length() > 3);

        // The mouse button stays pressed through the death, so the shift has to end because of the
        // kill and not of a release.
        Match.Kill(SampleHive.Person);
        Match.Run(1.5);
        Assert.True(camera.Shift.Length() < 0.1f);
    }

    [Fact]
    public void A_kill_by_the_local_player_is_signed_with_a_spray_where_the_body_lies()
    {
        Match.Settings.AiEnabled = false;
        Begin(SampleHive.Create(bots: 2));
        var victim = RenderWorld.GetRenderPlayer(2)!;
        Match.Kill(2, SampleHive.Person);
        Match.Run(1.9);
        Assert.Equal("1", Hud.PlayersStatisticsLayout.TextKilledPlayersCount.Text);
        // The spray is due between 1.9 and 2.2 seconds after the kill, although the kill counter
        // has already risen.
        Assert.Empty(Match.World.Sprays!);
        Match.Run(0.3);
        // Measured from the ragdoll, since the body may come to rest away from where the avatar
        // stood.
        Assert.True(Vector3.Distance(victim.GetRagDollPosition(), Match.World.Sprays!.Single().Position.ToVector3()) < 1);
    }

    [Fact]
    public void A_hosts_zombie_goes_where_its_AI_walks_it_and_the_world_follows()
    {
        Begin(SampleHive.Create(zombies: 1));
        var zombie = RenderWorld.GetRenderZombie(1)!;
        var start = zombie.Position;
        // The bait lies 7.5 units from the zombie towards the map's origin and is then moved onto
        // the walkable mesh. The zombie must not start at the origin itself, where normalizing
        // would fail.
        var bait = start - Vector3.Normalize(start) * 7.5f;
        MapNavMesh.PutPointOnNavMesh(ref bait);
        Avatar.MoveTo(bait);

        // Lost health shows that the zombie arrived and struck; the wait is limited to five
        // seconds.
        Match.RunUntil(() => Match.LocalPlayer.Health < 1000, 5);
        Assert.True(Vector3.Distance(start, zombie.Position) > 4);
        Assert.True(Vector3.Distance(zombie.Position, Match.World.GetZombie(1)!.Orientation.Position3.ToVector3()) < 0.3f);
    }

    [Theory]
    [InlineData(MatchMode.Classic, -5)] // at the drop zone
    [InlineData(MatchMode.Classic, 20)]
    [InlineData(MatchMode.DeathMatch, 25)]
    public void Leaving_the_battle_leaves_no_sound_timer_or_object_behind(MatchMode mode, double secondsAfterStart)
    {
        Match.FrameSeconds = 1 / 30.0;
        // The first visit to the menu gives the baseline, so that what the menu itself holds
        // counts on both sides of the comparison.
        OpenMenu();
        var before = Leftovers();

        var battle = PlayAndForget(mode, secondsAfterStart);
        OpenMenu();

        Assert.Equal(before, Leftovers());
        // Fifteen more seconds let delayed work that might still hold the scene run out before the
        // collection.
        Match.Run(15);
        GC.Collect();
        Assert.False(battle.IsAlive, "Something still refers to the battle scene.");
    }

    static (int Sounds, int Timers, int Tweens, int Objects) Leftovers() =>
        (AudioSource.PlayingCount, Timers.RunningCount, Tween.RunningCount, Scenes.All.SelectMany(s => s.Objects).Sum(o => o.Tree().Count));

    void Begin(EntireHive hive)
    {
        // Shortens the wait before the start to half a second; the delay is in milliseconds.
        hive.DelayTime = 500;
        Match.Open(hive);
        Match.RunToStart();
        Match.Run(1.5);
    }

    void OpenMenu()
    {
        SceneFactory.Open(SceneType.Menu);
        Match.RunUntil(() => SceneFactory.ActiveType == SceneType.Menu);
        Match.Run(1);
    }

    /// <summary>Ends in the middle of everything: the trigger held, a grenade in the air, somebody just killed.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference PlayAndForget(MatchMode mode, double secondsAfterStart)
    {
        var hive = SampleMatches.Generate(mode, new() { Map = "coliseum", MaxPlayers = 10, Zombies = 8 });
        hive.Players![0].Health = 30000;
        Match.Open(hive);
        // The offset counts from the start of the fight, so -5 leaves five seconds before it and
        // skips the block below.
        Match.Run(hive.DelayTime / 1000.0 + secondsAfterStart);
        if (secondsAfterStart > 0)
        {
            var (mouse, keys) = (new ScriptedPointers(), new ScriptedKeyboard());
            (Pointers.Device, Keyboard.Device) = (mouse, keys);
            Match.Give(SampleHive.Gun, ItemDef.ThrowableDefId);
            Match.Run(0.5);
            Match.Engine.Dispatch(new ThrowAction(SampleHive.Person, Match.LocalPlayer.GetItem(DollSlotType.Grenade)!.Id, default, 3000));
            mouse.Hover(new Vector2(900, 700));
            mouse.Press(MouseButton.Left);
            Match.Run(1);
            Match.Kill(RenderWorld.GetRenderPlayers().First(avatar => avatar.IsNpcActor).Identity, SampleHive.Person);
            // Guards the test itself: leaving a silent battle would not show that sounds are
            // stopped.
            Assert.NotEqual(0, AudioSource.PlayingCount);
        }
        // Hands out a weak reference alone. As the method is not inlined, its locals are gone from
        // the stack when the caller collects, and cannot keep the scene alive.
        return new(RenderWorld.Root);
    }
}
