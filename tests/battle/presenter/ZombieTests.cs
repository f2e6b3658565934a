/*
 * Checks how a rendered zombie moves, strikes, burns, falls and dissolves as simulated time
 * passes. BeginWithZombie starts a match and shows zombie 1 at x = 0; Tell then shows a newer
 * pose, and GameLoop.Run lets time pass before the asserts. The zombie is looked up by its number
 * at each use of It, so a test that takes it out of the world has to hold on to the object itself.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using GameEngine;

namespace Tests.Battle.Presenter;

public sealed class ZombieTests : PresenterTest
{
    const Orientation.State Walks = Orientation.State.Move, Runs = Orientation.State.Sprint;

    void BeginWithZombie()
    {
        Begin();
        Tell(0);
    }

    static RenderZombie It => Zombie(1);

    void Tell(float x, Orientation.State states = default) => Show([PlayerAt(Me, 0, -20)], [ZombieAt(1, x, 0, states)]);

    /// <summary>
    /// The gait sets the pace: in half a second a walker covers about 1.1, a runner 2.3 and an idle
    /// one 0.5 of the 3.9 units. At a gap of 4 there is no gliding, and the zombie is at its target
    /// at once.
    /// </summary>
    [Theory]
    [InlineData(3.9f, Walks, 1.1f, "walk")]
    [InlineData(3.9f, Runs, 2.3f, "run")]
    [InlineData(3.9f, Orientation.State.None, 0.5f, "idle")]
    [InlineData(4, Walks, 4, "walk")]
    public void It_goes_to_a_near_pose_at_its_own_speed_and_jumps_to_a_far_one(
        float x, Orientation.State states, float reached, string gait)
    {
        BeginWithZombie();
        Tell(x, states);
        GameLoop.Run(0.5);
        Assert.Equal(reached, It.Position.X, 0.01);
        Assert.Equal(gait, It.Figure.Animator.Base.State?.Name);
    }

    [Fact]
    public void It_stands_for_the_second_of_a_strike_and_then_follows_what_came_meanwhile()
    {
        BeginWithZombie();
        It.Attack();
        Tell(2, Runs);
        // The new pose arrives during the strike and has to be kept, not dropped. At about 4.6
        // units a second the 2 units take some 0.43 s, which fits into the 0.55 s left after the
        // first second.
        GameLoop.Run(0.95);
        Assert.Equal(0, It.Position.X);
        GameLoop.Run(0.6);
        Assert.Equal((2, "run"), (It.Position.X, It.Figure.Animator.Base.State?.Name));
    }

    [Fact]
    public void Each_flame_tick_restarts_the_fire()
    {
        BeginWithZombie();
        var flame = new ItemDef { DotType = ItemDef.TypeDotFlame, DotInterval = 1, DotHealth = 12 };
        // A flame lasts a little over one interval. The second check comes 2.1 s after the first
        // tick, when that tick's fire would be out, so it passes only if the second tick started
        // the time anew.
        for (var tick = 0; tick < 2; tick++)
        {
            It.RenderDamageOverTimeEffect(flame);
            GameLoop.Run(1.05);
            Assert.True(It.FiringEffect.IsRunning);
        }
        GameLoop.Run(0.1);
        Assert.False(It.FiringEffect.IsRunning);
    }

    [Theory]
    [InlineData(1)] // before the fallen figure is attached again
    [InlineData(4)]
    public void A_killed_zombie_falls_along_its_push_and_is_whole_when_it_is_rented_again(double secondsOnGround)
    {
        BeginWithZombie();
        var zombie = It;
        RenderWorld.StopRenderZombie(zombie);
        zombie.RenderKill(new(12000, 4000, 0));
        GameLoop.Run(secondsOnGround);
        Assert.True(zombie.Figure.Ragdoll.Position.X > 0.5f);
        Assert.False(zombie.MainCollider.IsEnabled);

        RenderWorld.DeleteRenderZombie(zombie);
        var place = new Vector3(9, 0, 9);
        // Zombies are pooled, so this rents until the very same object comes back; what the fall
        // changed on it must then be undone.
        while (RenderWorld.CreateRenderZombie(zombie.HiveZombie, ActorControlType.RemoteActor, place, Quaternion.Identity) != zombie) { }
        GameLoop.Run(4);
        Assert.Equal(place, zombie.Figure.Position);
        Assert.True(zombie is { IsKilled: false, MainCollider.IsEnabled: true, SimpleShadow.Active: true });
        Assert.True(zombie.Figure.Animator.IsEnabled);
        Assert.True(Vector3.Distance(place, zombie.Figure.Ragdoll.Position) < 1.2f);
    }

    [Fact]
    public void Only_the_tutorials_zombies_dissolve()
    {
        BeginWithZombie();
        It.Dissolve(invisible: true, 0);
        Assert.Equal(0, It.Figure.Dissolve);
        HiveMemory.Hive.MapId = EntireHive.ModeTutorial;
        It.Dissolve(invisible: true, 0);
        // The second argument is the duration in seconds: the call with 0 sets the starting state
        // at once, and this one is halfway after 0.5 s.
        It.Dissolve(invisible: false, 1);
        GameLoop.Run(0.5);
        Assert.Equal(0.5, It.Figure.Dissolve, 0.05);
    }
}
