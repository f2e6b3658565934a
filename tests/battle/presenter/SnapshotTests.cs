/*
 * Checks how snapshots and diffs from the server turn into avatars, weapons, loot and traps. Tests
 * feed a series of snapshots through Show, or static diffs through the presenter, and look at the
 * render world after each. Several feed in data that cannot be shown, and count the skipped
 * entries in the log with the help of Skipped. The cases hang on order and limits: how many
 * snapshots have passed, deletion before creation, the exact edge of a trap.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using GameEngine;
using Workbench.Match;

namespace Tests.Battle.Presenter;

public sealed class SnapshotTests : PresenterTest
{
    static int Skipped(LogNotes log) => log.Count(line => line.MessageTemplate.Text.Contains("is not shown"));

    [Fact]
    public void Actors_that_left_the_view_go_with_the_31st_snapshot_and_come_back_where_they_are_listed()
    {
        Begin();
        Show([PlayerAt(2, 5), PlayerAt(3, 9), PlayerAt(Me)], [ZombieAt(1, 7), ZombieAt(2, 8)]);
        var enemy = Avatar(2);
        // These two die before they vanish from the snapshots, so the clean-up of absent actors
        // must leave their bodies alone.
        Presenter.RenderKill(new(Me, 3, default, -1));
        Presenter.RenderZombieKill(new(Me, 2, default, -1));

        // With the first snapshot these make 30, and the actors are still there; the next one is
        // the 31st and removes them.
        for (var i = 0; i < 29; i++) Show([PlayerAt(Me)]);
        Assert.True(enemy.Object.Active && RenderWorld.HasRenderZombie(1));
        Show([PlayerAt(Me)]);
        Assert.False(enemy.Object.Active || RenderWorld.HasRenderPlayer(2) || RenderWorld.HasRenderZombie(1));
        Assert.True(Avatar(3).Object.Active && Zombie(2).Object.Active, "The fallen stay.");

        // The returning enemy must be the same avatar as before, placed at the new position rather
        // than where it left.
        Show([PlayerAt(2, -20), PlayerAt(Me)], [ZombieAt(1, -30)]);
        Assert.Same(enemy, Avatar(2));
        Assert.Equal((-20, -30), (enemy.Position.X, Zombie(1).Position.X));
    }

    [Fact]
    public void The_local_avatar_jumps_to_the_servers_pose_only_before_the_start()
    {
        Begin();
        Show([PlayerAt(Me)], startsAfter: 900);
        // One unit before the start the server's pose still applies; at 0 the match runs and the
        // local avatar keeps its own position, so 31 is ignored.
        Show([PlayerAt(Me, 30)], startsAfter: 1);
        Assert.Equal(30, Avatar(Me).Position.X);
        Show([PlayerAt(Me, 31)]);
        Assert.Equal(30, Avatar(Me).Position.X);
    }

    [Fact]
    public void The_weapon_in_hand_follows_the_record_and_only_the_local_one_sets_the_camera()
    {
        Begin();
        var (me, enemy) = (PlayerAt(Me), PlayerAt(2, 5));
        Show([enemy, me]);
        // The inner assignment makes 7 both the id of the item and the active weapon, which puts
        // the gun in the hand.
        enemy.AddItem(DollSlotType.Gun1, NewItem(SampleHive.Gun, enemy.ActiveWeaponId = 7));
        Show([enemy, me]);
        Assert.True(Avatar(2).HasActiveGun);
        // The enemy's gun leaves the camera at 27; the local launcher below adds half its distance
        // to that.
        Assert.Equal(27, Presenter.HiveCamera.GetTargetFoV());

        me.AddItem(DollSlotType.SuperAbility, NewItem(ItemDef.GrenadeGunDefId, me.ActiveWeaponId = 8));
        Show([enemy, me]);
        Assert.Equal(27 + GameMeta.GetItemDef(ItemDef.GrenadeGunDefId)!.Distance / 2, Presenter.HiveCamera.GetTargetFoV());

        // The launcher stays in the doll; the active id of 0 alone has to empty the hand.
        me.ActiveWeaponId = 0;
        Show([enemy, me]);
        Assert.False(Avatar(Me).HasAnyWeapon, "A launcher leaves the hand too.");
    }

    [Fact]
    public void An_unknown_actor_costs_itself_and_one_line_in_the_log()
    {
        Begin();
        using var log = new LogNotes();
        for (var i = 0; i < 3; i++) Show([PlayerAt(77), PlayerAt(Me)], [ZombieAt(88, 1), null!, ZombieAt(1, 9)]);
        Assert.Equal([Avatar(Me), Zombie(1)], RenderWorld.GetRenderActors());
        // Two lines for three snapshots: one for player 77 and one for zombie 88, without repeats.
        // The null entry adds none.
        Assert.Equal(2, Skipped(log));

        // Unknown identities, item indexes and actor types must not throw, neither in the calls
        // nor in the half second after them, when delayed effects would show.
        Presenter.RenderKill(new(77, 78, default, 9999));
        Presenter.RenderExplodeTrigger(new(77, 9999, default, [78], null));
        Presenter.RenderShotDamage(new(77, 78, ShotParam.Player, 0, 5, 1, 0, default));
        Presenter.RenderDamageOverTime(new((ActorType)9, 1, 0));
        Presenter.RenderRestorePlayer(new(77, default));
        GameLoop.Run(0.5);
    }

    [Fact]
    public void A_diff_deletes_before_it_creates_and_survives_entities_without_a_model()
    {
        Begin();
        Show([PlayerAt(Me)]);
        WorldItem Armor(int id, float x) => new(new(x, 40), NewItem(ItemDef.ArmorDefId, id));
        Presenter.RenderStaticWorld(new() { CreatedItems = [Armor(1, 10), Armor(2, 20)] });

        using var log = new LogNotes();
        // Item 1 is deleted and created in the same diff, so creating first would lose it. Id 404
        // deletes nothing, and item 2 exists already.
        Presenter.RenderStaticWorld(new()
        {
            DeletedItems = [1, 404],
            CreatedItems = [new(default, new(3, 9999, 0)), Armor(1, 11), Armor(2, 22)],
            CreatedDropBoxes = [new(4, (DropBoxType)99, [], default), new(5, DropBoxType.Air, [], new(50, 50))],
            CreatedTraps = [new(Me, 6, GameMeta.GetItemDefIndex(SampleHive.Gun), default)],
            CreatedSprays = [new(3, 7, default), new(Me, 8, default)],
        });

        var loot = Shown<RenderItem>().Where(item => item.Object.Parent == RenderWorld.Root).Select(item => item.Object.Position);
        // Item 1 lies at its new place, 11, while the repeated item 2 keeps its old 20 instead of
        // moving to 22.
        Assert.Equal([new(11, 0.1f, 40), new Vector3(20, 0.1f, 40)], loot.OrderBy(place => place.X));
        Assert.Single(Shown<RenderDropBox>());
        Assert.Single(Shown<RenderSpray>());
        Assert.Equal(3, Skipped(log));
    }

    /// <summary>
    /// The teams are 1 with 2 and 3 with 4; a visitor of 0 stands for zombie 1. The flags tell
    /// whether the trap is seen with the visitor outside, then whether it is seen and detonates
    /// with the visitor inside.
    /// </summary>
    [Theory]
    [InlineData(3, 4, false, false, false)] // the owner's ally does not trip it
    [InlineData(3, 3, false, false, false)]
    [InlineData(3, 2, false, true, true)]
    [InlineData(3, 0, false, true, true)] // a zombie
    [InlineData(2, Me, true, true, false)] // the trap of the local player's ally always shows
    [InlineData(2, 3, true, true, true)]
    public void A_trap_shows_to_its_side_and_to_everybody_while_a_victim_stands_in_it(
        byte owner, byte visitor, bool isSeenBefore, bool isSeen, bool detonates)
    {
        Begin(MatchMode.Duo);
        var trapDef = GameMeta.GetTrapItemDef()!;
        // Parks all actors about 40 units from the trap at the origin, so that the visitor alone
        // can trip it.
        Show([.. new byte[] { 2, 3, 4, Me }.Select(identity => PlayerAt(identity, 40 + identity))], [ZombieAt(1, -40)]);
        Presenter.RenderStaticWorld(new() { CreatedTraps = [new(owner, 1, GameMeta.GetItemDefIndex(trapDef.Id), default)] });
        var trap = Shown<RenderTrapWeapon>().Single();
        (bool, bool) StateAt(float distance)
        {
            (visitor == 0 ? Zombie(1).Root : Avatar(visitor).Root).Position = new(distance, 0.1f, 0);
            // Called directly, so the state follows from the position just set, without a frame in
            // between.
            RenderWorld.ProcessRenderTraps();
            return (trap.Object.GetInChildren<MeshView>(alsoInactive: false) != null, trap.IsDetonating);
        }

        // Standing exactly on the radius does not trip the trap, 0.1 inside does, and stepping out
        // to 9 brings back the first state.
        Assert.Equal((isSeenBefore, false), StateAt(trapDef.MaxAngle));
        Assert.Equal((isSeen, detonates), StateAt(trapDef.MaxAngle - 0.1f));
        Assert.Equal((isSeenBefore, false), StateAt(9));
    }
}
