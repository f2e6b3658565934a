/*
 * Checks when avatars in bushes or under the invisibility ability hide and show again, and when a
 * roof vanishes over the local player. Begin builds the scene, PutInBush or AddVolume places the
 * volumes, and Run lets time pass, since hiding and fading happen in the game loop. IsShown and
 * IsFadedOut accept just the two ends of the fade, so a value in between satisfies neither and the
 * waits of 1.2 seconds have to outlast it.
 */
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Content;
using GameEngine;
using Workbench.Bench.Battle;

namespace Tests.Battle.Avatar;

public class AvatarHidingTests : AvatarTest
{
    static RenderPlayer Enemy => Avatar(3);

    static bool IsShown(RenderPlayer avatar) => avatar.Figure.Dissolve == 0 && avatar.OverHead.PlayerInfoRoot.Active;

    static bool IsFadedOut(RenderPlayer avatar) => avatar.Figure.Dissolve == 0.99f && !avatar.OverHead.PlayerInfoRoot.Active;

    /// <summary>
    /// The bushes span z 2 to 6, 5 to 9 and 10.1 to 14.1, and 2.4 seconds at speed 5 end near z 12,
    /// inside the last one. Crossing the gap of 1.1 units must not be reported, so a single true is
    /// heard.
    /// </summary>
    [Fact]
    public void A_player_stays_hidden_from_bush_to_bush_and_shows_while_he_acts()
    {
        Begin();
        foreach (var z in new[] { 4, 7, 12.1f }) AddVolume(BattleLayers.Bushes, 0, z);
        var hidden = Hear(Local.InvisibilityListener);
        Repeat(2.4, () => Local.MoveLocalPlayer(0, 1));
        Assert.Equal([true], hidden);

        Local.IsAimState = true;
        Run(0.1);
        Assert.Equal((false, true), (Local.IsInvisibleState, Local.IsPlayerInBush));
        Local.IsAimState = false;
        // Five more units lead to about z 17, past the last bush, which adds the final false.
        Repeat(1, () => Local.MoveLocalPlayer(0, 1));
        Assert.Equal([true, false, true, false], hidden);
        Assert.False(Local.IsPlayerInBush);
    }

    [Fact]
    public void Enemies_fade_out_in_a_bush_while_allies_see_through_theirs()
    {
        Begin(mode: "duo");
        var allyBush = PutInBush(Avatar(2), 10);
        var enemyBush = PutInBush(Enemy, 30);
        Run(1.2);
        Assert.True(Avatar(2).IsInvisibleState && IsShown(Avatar(2)));
        Assert.True(IsFadedOut(Enemy));
        Assert.NotEqual(enemyBush.Tint, allyBush.Tint);

        // The enemy's bush spans x 28 to 32, so the local player now shares it and sees him.
        Local.MoveTo(new(31, 0, 0));
        Run(1.2);
        Assert.True(IsShown(Enemy));
    }

    [Fact]
    public void Damage_reveals_a_hidden_enemy_for_two_seconds_but_healing_does_not()
    {
        Begin();
        PutInBush(Enemy, 10);
        Run(1.2);
        Enemy.RenderDamageOverTimeEffect(Def(BareDefinitions.Healing));
        Run(0.5);
        Assert.True(IsFadedOut(Enemy));
        Assert.Empty(Numbers(Enemy));

        Enemy.RenderActiveDamage(Local.Root, DamageType.Base, 10);
        Run(1.9);
        Assert.True(IsShown(Enemy));
        // By now 3.2 seconds have passed since the damage, enough for the two seconds of showing
        // and the fade after them.
        Run(1.3);
        Assert.True(IsFadedOut(Enemy));
    }

    [Fact]
    public void A_player_killed_while_hidden_hides_again_after_his_restore()
    {
        Begin(mode: "deathmatch");
        var enemy = Avatar(2);
        PutInBush(enemy, 10);
        Run(1.2);
        Kill(enemy);
        Assert.Equal((0, false, false), (enemy.Figure.Dissolve, enemy.IsInvisibleState, enemy.IsPlayerInBush));

        Run(5);
        enemy.Restore(new(20, 0, 0));
        Run(2.2);
        Assert.True(IsShown(enemy));
        enemy.MoveTo(new(10, 0, 0));
        Run(1.2);
        Assert.True(IsFadedOut(enemy));
    }

    [Fact]
    public void The_ability_hides_outside_bushes_until_an_attack()
    {
        Begin(ability: Invisibility);
        Enemy.LaunchOnServer();
        PutInBush(Enemy, 10);
        // At 7 points a second the 100 points are full after about 14.3 seconds.
        Run(15.1);
        Enemy.UseSuperAbility();
        Enemy.MoveTo(new(20, 0, 0));
        Run(1);
        Assert.Equal((true, false), (Enemy.IsInvisibleState, Enemy.IsPlayerInBush));

        Enemy.ResetUseInvisibilitySuperAbility();
        Assert.Equal((false, false), (Enemy.IsInvisibleState, Enemy.IsUseSuperAbility));
    }

    [Fact]
    public void A_client_takes_the_hidden_state_from_the_poses_alone()
    {
        Begin(isHost: false);
        PutInBush(Enemy, 10);
        Run(1.2);
        Assert.True(IsShown(Enemy));

        // The bush alone changed nothing on a client; the two state flags in the pose do.
        Enemy.SetRemoteOrientation(Pose(10, 0, Orientation.State.Invisibility | Orientation.State.InBush));
        Run(1.2);
        Assert.True(IsFadedOut(Enemy));
    }

    [Fact]
    public void A_roof_vanishes_for_the_local_player_until_he_has_left_all_its_volumes()
    {
        Begin();
        var roof = AddVolume(BattleLayers.Roofs, 10, 0);
        // The two volumes span x 8 to 12 and 11 to 15. At 11.5 the player is in both, at 14 in the
        // second alone, and the roof may return only at 20.
        roof.Object.Add(new Volume(new(4, 2, 4)) { Center = new(3, 0, 0) });
        var modes = new List<ShadowMode>();
        foreach (var (avatar, x) in new[] { (Enemy, 9), (Local, 11.5f), (Local, 14), (Local, 20) })
        {
            avatar.MoveTo(new(x, 0, 0));
            Run(0.1);
            modes.Add(roof.Shadows);
        }
        Assert.Equal([ShadowMode.On, ShadowMode.Only, ShadowMode.Only, ShadowMode.On], modes);
    }

    MeshView PutInBush(RenderPlayer avatar, float x)
    {
        avatar.MoveTo(new(x, 0, 0));
        return AddVolume(BattleLayers.Bushes, x, 0);
    }
}
