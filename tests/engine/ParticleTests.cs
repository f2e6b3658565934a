/*
 * Checks when a particle system counts as playing and how many sparks it holds. Put adds it to the
 * scene, and the game loop then moves its time on in simulated seconds.
 */
using GameEngine;

namespace Tests.Engine;

public sealed class ParticleTests : EngineTest
{
    Particles Put(Particles particles)
    {
        Scene.Add(new SceneObject("Sparks")).Add(particles);
        return particles;
    }

    [Fact]
    public void A_burst_is_over_when_its_last_spark_is()
    {
        var sparks = Put(new() { Burst = 20, Duration = 0.1f, Lifetime = (0.5f, 0.5f) });
        Assert.False(sparks.IsPlaying);
        sparks.Play();
        GameLoop.Run(0.45);
        Assert.True(sparks.IsPlaying);
        GameLoop.Run(0.1);
        Assert.False(sparks.IsPlaying);
        sparks.SimulationSpeed = 5;
        sparks.Play();
        // At five times the speed 0.15 s count as 0.75 s, which outlasts the life of 0.5 s.
        GameLoop.Run(0.15);
        Assert.False(sparks.IsPlaying);
    }

    [Fact]
    public void A_loop_goes_on_until_it_is_stopped_and_then_lets_its_sparks_land()
    {
        var flame = Put(new() { Rate = 50, IsLooping = true, PlaysAtOnce = true, Lifetime = (0.5f, 0.5f) });
        GameLoop.Run(20);
        Assert.True(flame.IsPlaying);
        flame.Stop();
        // Stopping ends only the supply; sparks already in the air live on for up to 0.5 s. Clear,
        // further down, removes them at once.
        Assert.True(flame.IsPlaying);
        GameLoop.Run(0.6);
        Assert.False(flame.IsPlaying);
        flame.Play();
        GameLoop.Run(0.2);
        flame.Clear();
        Assert.False(flame.IsPlaying);
    }

    [Fact]
    public void Smoke_that_nobody_saw_for_long_is_as_dense_as_ever()
    {
        var smoke = Put(new() { Rate = 20, IsLooping = true, PlaysAtOnce = true, Lifetime = (2, 2) });
        GameLoop.Run(600, 0.3);
        var paint = new PaintBatch();
        smoke.Paint(paint);
        var corners = paint.Add(default, default, Color.White); // the number of the next one
        // A spark has four corners, and 20 a second living 2 s make 40. The last one or two may
        // just be due.
        Assert.InRange(corners / 4, 38u, 40u);
    }
}
