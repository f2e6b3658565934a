/*
 * Checks what the presenter shows for kills, damage, blasts, restores and zone harm, and how
 * KillPush computes the throw of a body. Tests begin a match, list the actors in a snapshot and
 * then hand over events as a server would; game time is run on where an effect is delayed. The
 * push tests need no match, as they call KillPush.Calculate directly and compare its result with
 * Direction.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using GameEngine;

namespace Tests.Battle.Presenter;

public sealed class EventTests : PresenterTest
{
    [Fact]
    public void The_killed_lie_for_ten_seconds_and_no_late_snapshot_brings_them_back()
    {
        Begin();
        void ShowAll() => Show([PlayerAt(2, 5), PlayerAt(Me)], [ZombieAt(1, -5)]);
        ShowAll();
        var (enemy, zombie) = (Avatar(2), Zombie(1));
        Presenter.RenderKill(new(Me, 2, default, -1));
        Presenter.RenderZombieKill(new(Me, 1, default, -1));
        // The killed drop out of the actor queries at once, although their objects stay active for
        // ten seconds.
        Assert.Equal([Avatar(Me)], RenderWorld.GetRenderActors());

        GameLoop.Run(9.9, 0.1);
        Assert.True(enemy.Object.Active && zombie.Object.Active);
        GameLoop.Run(0.2, 0.1);
        // By now 10.1 seconds have passed, and this snapshot still lists both of the killed as
        // living.
        ShowAll();
        Assert.False(enemy.Figure.ActiveInTree || zombie.Figure.ActiveInTree);
        Assert.False(RenderWorld.HasRenderPlayer(2, ignoreKill: true) || RenderWorld.HasRenderZombie(1, ignoreKill: true));
    }

    [Fact]
    public void In_a_death_match_the_killed_stay_and_the_restored_local_player_is_subscribed_once_again()
    {
        Begin(MatchMode.DeathMatch);
        Show([PlayerAt(2, 5), PlayerAt(Me)]);
        // Counted while alive, to compare with the count after the restore; the kill has to empty
        // the list in between.
        var subscriptions = Avatar(Me).LocalPlayerEventsDisposable.Count;
        Presenter.RenderKill(new(Me, 2, default, -1));
        Presenter.RenderKill(new((byte)KillerId.Zone, Me, default, -1));
        GameLoop.Run(11, 0.25);
        Assert.Empty(Avatar(Me).LocalPlayerEventsDisposable);

        // The local player is restored twice in a row: a second restore that subscribed again
        // would raise the count. Each identity lands at ten times its number, hence 10 and 20.
        foreach (var identity in new byte[] { 2, Me, Me }) Presenter.RenderRestorePlayer(new(identity, new(identity * 10, 0, 0)));
        Assert.Equal([10, 20], RenderWorld.GetRenderPlayers().Select(avatar => avatar.Position.X).Order());
        Assert.Equal(subscriptions, Avatar(Me).LocalPlayerEventsDisposable.Count);
    }

    [Fact]
    public void Strikes_show_their_damage_when_they_land_and_a_blast_shows_it_at_once_also_on_the_killed()
    {
        Begin();
        Show([PlayerAt(2, 5), PlayerAt(Me)], [ZombieAt(1, 1), ZombieAt(2, 9)]);
        Presenter.RenderMeleeDamage(new(Me, 1, ActorType.Zombie, 250));
        Presenter.RenderZombieDamage(new(1, Me, 60));
        Assert.Empty(Numbers(Zombie(1)));
        // At 0.35 s the knife has landed and the zombie's blow has not; by 0.45 s both have.
        GameLoop.Run(0.35);
        Assert.Equal(["250!"], Numbers(Zombie(1)));
        Assert.Empty(Numbers(Avatar(Me)));
        GameLoop.Run(0.1);
        Assert.Equal(["60"], Numbers(Avatar(Me)));

        var trap = GameMeta.GetItemDef(ItemDef.TrapDefId, out var index)!;
        // The zombie is killed before the blast that names it, and player 4 was never in a
        // snapshot. The blast must still put its number on the dead zombie and pass over the
        // absent player.
        Presenter.RenderZombieKill(new(Me, 2, default, index));
        Presenter.RenderExplodeTrigger(new(Me, index, new(7, 0), [2, 4], [2]));
        Assert.All(new RenderActor[] { Avatar(2), Zombie(2) }, victim => Assert.Equal([$"{trap.Health}!"], Numbers(victim)));
        Assert.Equal(new(7, 0.25f, 0), Shown<RenderExplosion>().Single().Object.Position);
    }

    /// <summary>
    /// The exclamation mark goes with the blow of a player; harm by a zombie or the zone shows the
    /// bare number.
    /// </summary>
    [Theory]
    [InlineData("knife", "60!"), InlineData("zombie", "60"), InlineData("zone", "60")]
    public void Whatever_harms_the_local_player_shows_a_number_and_reddens_the_edge(string harm, string number)
    {
        Begin();
        Show([PlayerAt(2, 1), PlayerAt(Me)], [ZombieAt(1, -1)]);
        if (harm == "knife") Presenter.RenderMeleeDamage(new(2, Me, ActorType.Player, 60));
        if (harm == "zombie") Presenter.RenderZombieDamage(new(1, Me, 60));
        if (harm == "zone") Hud.RenderSqueeze(new([Me], 60));
        GameLoop.Run(0.5);
        Assert.Equal([number], Numbers(Avatar(Me)));
        Assert.True(Hud.PlayerStateLayout.DamageLayer.Opacity > 0);
    }

    [Fact]
    public void A_dead_partner_is_no_longer_on_the_map()
    {
        Begin(MatchMode.Duo);
        Show([PlayerAt(2, 5), PlayerAt(3, 9), PlayerAt(Me)]);
        var marker = Hud.PlayerMapLayout.MapImageRoot.Children.Single(child => child.Name == "Ally");
        Assert.True(marker.Active);
        Presenter.RenderKill(new(3, 2, default, -1));
        Assert.False(marker.Active);
    }

    [Fact]
    public void The_own_side_of_a_death_match_has_a_rim()
    {
        Begin(MatchMode.DeathMatch);
        Hud.PlayersStatisticsLayout.UpdateDeathMatchView([], 5000);
        var isRed = HiveMemory.Hive.IsRedTeamPlayer(HiveMemory.Hive.GetPlayer(Me)!);
        bool HasRim(string side) => Hud.PlayersStatisticsLayout.Score.Children.Single(child => child.Name == side).Children[0].Active;
        // The team is read from the hive, so the test holds whichever side the local player is on:
        // the own side has the rim and the other has none.
        Assert.Equal((isRed, !isRed), (HasRim("Red"), HasRim("Blue")));
    }

    /// <summary>
    /// Blast strength falls linearly with distance: at 2 of 4 units half of 15000 to 18750 is left,
    /// at 3 of 4 a quarter. Beyond the radius, or with a radius of 0, there is no push.
    /// </summary>
    [Theory]
    [InlineData(ItemDef.TypeAssault, 0, 1, 12000, 15000, 20, 90)] // along the killer's facing
    [InlineData(ItemDef.TypeGrenade, 4, 2, 7500, 9375, 50, 180)] // away from the blast
    [InlineData(ItemDef.TypeTrap, 4, 3, 3750, 4688, 75, 180)]
    [InlineData(ItemDef.TypeGrenade, 4, 5, 0, 0, 0, 0)]
    [InlineData(ItemDef.TypeGrenade, 0, 0, 0, 0, 0, 0)]
    public void The_push_depends_on_what_killed(string type, float radius, float distance, float least, float most, float up, float yaw)
    {
        var killer = new SceneObject { Yaw = 90 };
        // The height of 3 must not count as distance: with it, 2 units on the ground would become
        // 3.6 and the push far weaker than half.
        var push = KillPush.Calculate(killer, new() { Type = type, MaxAngle = radius }, new(0, 3, -distance), KillPush.PlayerBlastFactor);
        Assert.InRange(push.Length(), least, most);
        // A zero push has no direction to normalize, so those cases check the length alone.
        if (most > 0) Assert.True(Vector3.Distance(Vector3.Normalize(push), Direction(up, yaw)) < 0.001f, $"{push}");
    }

    [Fact]
    public void Without_a_killer_the_push_is_half_as_strong_and_goes_anywhere()
    {
        var pushes = Enumerable.Range(0, 20).Select(_ => KillPush.Calculate(null, null, default, 1)).ToList();
        Assert.All(pushes, push => Assert.InRange(push.Length(), 6000, 7500));
        Assert.All(pushes, push => Assert.Equal(Direction(45, 0).Y, Vector3.Normalize(push).Y, 0.001));
        // The signs of X and Z split the ground into four quarters, and the twenty pushes must
        // reach all of them.
        Assert.Equal(4, pushes.CountBy(push => (push.X > 0, push.Z > 0)).Count());
    }

    /// <summary>
    /// Tilts the ground direction of a yaw upwards: cosine for the level part, sine for the height,
    /// so 45 degrees gives a Y of about 0.707.
    /// </summary>
    static Vector3 Direction(float degreesUp, float yaw)
    {
        var (sin, cos) = float.SinCos(float.DegreesToRadians(degreesUp));
        return Directions.OnGround(yaw) * cos + Vector3.UnitY * sin;
    }
}
