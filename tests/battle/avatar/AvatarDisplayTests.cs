/*
 * Checks what an avatar shows: loot in reach, health bar, rings, notices, progress, and its fall
 * and return. Begin sets up the battle, a test calls the render methods as the game would, and Run
 * moves game time on so that animations can be read at chosen moments. The last tests cover
 * cleaning up, where a removed avatar or a destroyed world must leave nothing running or visible.
 */
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Content;
using GameEngine;
using Workbench.Bench.Battle;

namespace Tests.Battle.Avatar;

public class AvatarDisplayTests : AvatarTest
{
    [Fact]
    public void Loot_in_reach_is_published_when_it_changes_or_aiming_does()
    {
        Begin();
        var published = new List<string>();
        // Each publication becomes one string of item ids, so the list shows both what was
        // published and how often.
        Local.OverlapItemsListener.Subscribe(items => published.Add(string.Join(' ', items.Select(overlap => overlap.Item.Id))));
        WorldItem Lying(int id, float x) => new(new(x, 0), NewItem(BareDefinitions.Pistol, id));
        DropBox Box(DropBoxType type, int id) => new(id, type, [NewItem(BareDefinitions.Smg, id)], new(0, 1));

        // The reach ends between 2.9 and 3.1. Of the two boxes at the same place only the player's
        // one offers its content, not the chest.
        World.Items = [Lying(10, 2.9f), Lying(11, 3.1f)];
        World.DropBoxes = [Box(DropBoxType.Player, 20), Box(DropBoxType.Chest, 21)];
        Run(1);
        (World.Items, World.DropBoxes) = ([Lying(30, 1)], null);
        Run(1);
        // The loot is the same, yet aiming publishes "30" again. Ending the aim later, with
        // nothing in reach, publishes nothing.
        Local.IsAimState = true;
        Run(1);
        World.Items = null;
        Run(1);
        Local.IsAimState = false;
        Run(1);
        Assert.Equal(["10 20", "30", "30", ""], published);
    }

    [Fact]
    public void The_health_bar_drops_at_once_and_its_trail_follows()
    {
        Begin();
        var bar = Avatar(2).OverHead.HealthBar;
        Avatar(2).Player!.Health = 40;
        // The trail is about halfway from 1 to 0.4 here, at 0.7, while the bar itself is already
        // at 0.4.
        Run(0.625);
        Assert.Equal(0.4f, bar.Value);
        Assert.Equal(0.7f, bar.TrailingValue, 0.02f);
        Run(0.7);
        Assert.Equal(0.4f, bar.TrailingValue);
    }

    [Fact]
    public void Friends_have_a_ring_and_enemies_a_red_bar()
    {
        // In a duo, avatar 2 is the partner and avatar 3 an enemy. The marks are, in order, the
        // icon of the local player, the ring on the ground and the red bar.
        Begin(mode: "duo");
        (bool, bool, bool) Marks(RenderPlayer avatar) => (avatar.OverHead.LocalPlayerIcon.ActiveInTree,
            avatar.GroundIndicator.IsRunning, avatar.OverHead.HealthBar.Foreground.Tint == new Color(255, 61, 26));
        Assert.Equal((true, true, false), Marks(Local));
        Assert.Equal((false, true, false), Marks(Avatar(2)));
        Assert.Equal((false, false, true), Marks(Avatar(3)));
    }

    [Fact]
    public void Pickup_notices_come_one_after_another()
    {
        Begin();
        string Shown() => string.Join(' ', Local.OverHead.TakeNotices.Object
            .GetAllInChildren<TakeNoticeItem>(alsoInactive: false)
            .Select(notice => notice.MessageText.Text));
        foreach (var id in new[] { ItemDef.ArmorDefId, ItemDef.AmmoDefId, ItemDef.FastMedkitDefId }) Local.RenderTakeNotice(Def(id));

        // A notice starts every 0.4 s and stays for about 0.8 s, so two overlap. Starting at 0.2 s
        // puts each look midway between two changes.
        Run(0.2);
        foreach (var expected in new[] { "ARMOR", "ARMOR AMMO", "AMMO HEALTH", "HEALTH", "" })
        {
            Assert.Equal(expected, Shown());
            Run(0.4);
        }
    }

    [Fact]
    public void A_bolt_is_announced_once()
    {
        Begin();
        Local.RenderTakeNotice(new() { Id = ItemDef.Resource1DefId, RootId = ItemDef.Resource1DefId, Resource1 = 1 });
        Run(0.6);
        // Single fails if the bolt is announced twice.
        Assert.Equal("BOLT", Local.OverHead.TakeNotices.Object.GetAllInChildren<TakeNoticeItem>().Single().MessageText.Text);
    }

    [Fact]
    public void A_medkit_fills_the_ring_once_without_blocking_the_controls()
    {
        Begin();
        var cooldown = Local.OverHead.Cooldown;
        Local.RenderConsumeMedKit(ProgressState.Start);
        Run(1);
        // A repeated start must not begin the ring anew, and the end of another action must not
        // stop it. After 1.5 s in all the ring is half full; a restart here would leave it far
        // emptier.
        Local.RenderConsumeMedKit(ProgressState.Start);
        Local.RenderTrapMounting(ProgressState.Done);
        Run(0.5);
        Assert.Equal(0.5f, cooldown.Ring.Fill, 0.02f);
        Assert.Equal((true, true, false), (cooldown.RingRoot.Active, Local.IsAnyProgressState, Local.IsBlockPlayerUi));

        Local.RenderConsumeMedKit(ProgressState.Cancel);
        // The ring is hidden by a later frame and not within the call, so a moment must pass.
        Run(2 * Frame);
        Assert.Equal((false, false), (cooldown.RingRoot.Active, Local.IsAnyProgressState));
    }

    [Fact]
    public void A_player_killed_while_kneeling_falls_fades_and_is_restored_standing()
    {
        Begin(mode: "deathmatch");
        // Kneeling to craft when killed is the hard case: the pose and the progress must not
        // survive the return.
        Local.RenderCraftItem(ProgressState.Start);
        Run(0.5);
        Kill(Local);
        Run(4.7);
        Assert.True(Local.GetRagDollPosition().Z > 1);
        // The figure has all but dissolved, and its collider is off so that a fallen player blocks
        // nobody.
        Assert.Equal((0.99f, false), (Local.Figure.Dissolve, Local.MainCollider.IsRunning));

        Local.Restore(new(5, 0, 5));
        Run(2.2);
        // The return must undo the fall completely: position, dissolve and the standing animation.
        Assert.Equal((new(5, 0, 5), 0, "idle"), (Local.Figure.Position, Local.Figure.Dissolve, Local.Figure.Animator.Base.State?.Name));
        Assert.True(Local.MainCollider.IsRunning && Local.OverHead.PlayerInfoRoot.Active && !Local.IsKilled);
    }

    [Fact]
    public void A_roof_stays_open_over_a_fallen_player_until_the_return_which_shows_ring_and_name_at_once()
    {
        Begin(mode: "deathmatch");
        var roof = AddVolume(BattleLayers.Roofs, 0, 0);
        Run(0.1);
        Kill(Local);
        Run(3);
        // The roof casts only its shadow while the player lies under it, although his name is
        // already hidden.
        Assert.Equal((ShadowMode.Only, false), (roof.Shadows, Local.OverHead.PlayerInfoRoot.Active));

        Local.Restore(new(20, 0, 20));
        // No frame runs between the return and these checks, so Restore itself must close the roof
        // and show ring and name.
        Assert.Equal((ShadowMode.On, false), (roof.Shadows, Local.IsUnderRoof));
        Assert.True(Local.OverHead.PlayerInfoRoot.Active && Local.GroundIndicator.IsRunning);
    }

    [Fact]
    public void A_removed_avatar_takes_its_fallen_figure_with_it()
    {
        Begin();
        var victim = Avatar(2);
        Kill(victim);
        Run(1);
        RenderWorld.DeleteRenderPlayer(2);
        Assert.False(victim.Figure.ActiveInTree);
    }

    [Fact]
    public void Leaving_the_battle_ends_all_that_an_avatar_runs()
    {
        Begin(ability: Acceleration);
        // The avatar is kept in a variable because it is still examined after its world is
        // destroyed.
        var avatar = Local;
        var points = Hear(avatar.SuperAbilityPointsListener);
        avatar.LaunchOnServer();
        Hold(avatar, ItemDef.ThrowableDefId, DollSlotType.Grenade);
        avatar.InputThrowableThrow(isDown: true, isAim: true, isTap: false, 1);
        avatar.GunFire.PrepareShootOnServer();
        // A throw, a strike and a flip are left unfinished on purpose, and the kill below adds a
        // falling figure.
        Task[] tasks = [avatar.RenderThrowableThrow(new(5, 0, 5)), avatar.InputMelee(), avatar.Flip()];
        Kill(Avatar(2));
        Run(0.1);

        RenderWorld.Root.Destroy();
        Run(3);
        // The tasks must end as cancelled, neither completed nor left waiting for frames that no
        // longer concern them.
        Assert.All(tasks, task => Assert.True(task.IsCanceled));
        Assert.True(avatar.GunFire.ServerGunFireCancel!.IsCancellationRequested);
        // Charging gives its first points after a whole second. Only 0.1 s passed before the end,
        // so any points would come from a loop that outlived the battle.
        Assert.Empty(points);
    }
}
