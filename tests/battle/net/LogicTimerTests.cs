/*
 * Drives a LogicTimer with simulated frames and counts its callbacks in steps. Step moves the
 * clock first and then updates the timer, which reads the time that has passed.
 */
using Game.Battle.Net;
using GameEngine;

namespace Tests.Battle.Net;

public class LogicTimerTests : EngineTest
{
    int steps;

    /// <summary>
    /// Two frames of 0.02 seconds make one step only because the first frame's time is kept.
    /// </summary>
    [Theory]
    [InlineData(2, 0.1)] // the step is the float 1/30, a hair longer than a thirtieth
    [InlineData(1, 0.02, 0.02)]
    [InlineData(59, 2.0)]
    [InlineData(180, 6.0, 0.01)]
    public void Every_step_that_is_due_runs_and_the_rest_carries_over(int expected, params double[] frames)
    {
        var timer = new LogicTimer(() => steps++);
        timer.Start();
        foreach (var frame in frames) Step(timer, frame);
        Assert.Equal(expected, steps);
    }

    [Fact]
    public void A_stopped_timer_runs_nothing_and_starts_again_from_zero()
    {
        var timer = new LogicTimer(() => steps++);
        Step(timer, 1);
        timer.Start();
        Step(timer, 0.03);
        timer.Stop();
        Step(timer, 1);
        timer.Start();
        // Had Stop kept the earlier 0.03 seconds, the two together would exceed a thirtieth and
        // run a step.
        Step(timer, 0.03);
        Assert.Equal(0, steps);
    }

    static void Step(LogicTimer timer, double seconds)
    {
        GameLoop.Step(seconds);
        timer.Update();
    }
}
