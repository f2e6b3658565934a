/*
 * Checks how one zombie reacts to the distance, the team and the movement of the person.
 * BeginWithZombie opens the match and normally waits until the zombie is ready to react; Approach
 * then sets both on the lane at an exact distance. After a short run the tests read the zombie's
 * state, its strikes or the person's health.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using GameEngine;
using Workbench.Match;

namespace Tests.Battle.Bots;

public class ZombieAiTests : BotTest
{
    static RenderZombie Zombie => RenderWorld.GetRenderZombie(1)!;

    [Fact]
    public void The_distance_of_the_nearest_player_decides_what_a_zombie_does()
    {
        BeginWithZombie();
        (float, ZombieTransformState)[] cases =
        [
            (25, ZombieTransformState.Idle), (15, ZombieTransformState.Walk), (5, ZombieTransformState.Chase),
            (25, ZombieTransformState.Idle), (1.4f, ZombieTransformState.Attack),
        ];
        foreach (var (distance, state) in cases)
        {
            Approach(distance);
            Match.Run(0.1);
            Assert.Equal(state, Zombie.TransformState);
        }
    }

    [Fact]
    public void A_zombie_does_not_come_for_a_player_who_has_just_landed_near_it()
    {
        BeginWithZombie(isRested: false);
        Approach(10);
        Match.Run(14);
        Assert.Equal(ZombieTransformState.Idle, Zombie.TransformState);
        // Makes 15.5 seconds in all, the same time that BeginWithZombie waits for a rested start.
        Match.Run(1.5);
        Assert.NotEqual(ZombieTransformState.Idle, Zombie.TransformState);
    }

    [Fact]
    public void A_zombie_runs_up_to_a_player_and_strikes_at_its_own_pace()
    {
        BeginWithZombie();
        var strikes = Collect(Match.Engine.GetTrigger<ZombieMeleeTrigger>());
        Approach(15); // it walks
        Match.Run(0.1);
        Approach(8);
        Match.RunUntil(() => strikes.Count > 0, limitSeconds: 2);
        var place = Zombie.Position;
        Match.Run(4);

        Assert.Equal(4, strikes.Count);
        // Each strike costs 60, so four leave 760. The first of them fell before the 4 seconds
        // began.
        Assert.Equal(1000 - 4 * 60, Match.LocalPlayer.Health);
        Assert.True(Vector3.Distance(place, Zombie.Position) < 0.1f);
    }

    [Fact]
    public void Who_runs_on_escapes_the_strike()
    {
        BeginWithZombie();
        var strikes = Collect(Match.Engine.GetTrigger<ZombieMeleeTrigger>());
        Approach(1.4f);
        Match.Run(0.1);
        Person.MoveTo(Lane(3));
        Match.Run(0.2);
        // The strike still happens, but 3 units away it does no harm.
        Assert.Single(strikes);
        Assert.Equal(1000, Match.LocalPlayer.Health);
    }

    [Fact]
    public void A_player_of_the_zombie_team_is_left_alone()
    {
        BeginWithZombie();
        Person.IsZombieTeam = true;
        Approach(1);
        Match.Run(1);
        Assert.Equal(ZombieTransformState.Idle, Zombie.TransformState);
    }

    void BeginWithZombie(bool isRested = true)
    {
        Begin(SampleHive.Create(zombies: 1));
        // A zombie ignores its own team, so the bot cannot draw it away from the person.
        Bot.Player.IsZombieTeam = true;
        if (!isRested) return;
        Approach(25);
        Match.Run(15.5);
    }

    void Approach(float distance)
    {
        // The zombie may have walked since the last call; without the warp the distance would be
        // wrong.
        Zombie.Object.Get<PathAgent>()!.Warp(Lane(0));
        Person.MoveTo(Lane(distance));
    }
}
