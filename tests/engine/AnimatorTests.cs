/*
 * Tests the animator's states, fades, triggers, layers and marks through one number. Motions write
 * to the shared height field instead of moving an object, so its value shows which state is in
 * force and how far a fade has come. Each test adds its states and rules first, then sets
 * parameters or fires triggers, and lets GameLoop pass the time.
 */
using GameEngine;

namespace Tests.Engine;

public class AnimatorTests : EngineTest
{
    readonly SceneObject o = new("thing");
    readonly Animator animator;
    float height;
    readonly List<string> heard = [];

    public AnimatorTests()
    {
        Scene.Add(o);
        animator = o.Add(new Animator());
    }

    /// <summary>
    /// Mixes from the present height towards the goal, so a state that is only partly faded in
    /// leaves some of what was written before it.
    /// </summary>
    Motion To(float goal) => (in Moment m) => height = m.Mix(height, goal);

    /// <summary>
    /// Writes the progress of the state itself, which makes height a clock for how far it has
    /// played.
    /// </summary>
    Motion Rise => (in Moment m) => height = m.Mix(height, m.Progress);

    [Fact]
    public void What_is_switched_on_is_at_once_as_its_parameters_say_and_fades_from_then_on()
    {
        animator.Base.Add(new("Shown", 1, To(10))).Add(new("Hidden", 1, To(0)))
            .While(a => a.Is("IsHide"), "Hidden", fade: 0.2f).Otherwise("Shown", fade: 0.2f);
        // Set before the first step, so the animator has to begin in Hidden. Had it begun in
        // Shown, height would be at or near 10.
        animator.Set("IsHide", true);
        GameLoop.Step();
        Assert.Equal(0, height);

        animator.Set("IsHide", false);
        // Half of the 0.2 fade, so neither end may be reached yet.
        GameLoop.Run(0.1);
        Assert.InRange(height, 1, 9);
        GameLoop.Run(0.2);
        Assert.Equal(10, height);
    }

    [Fact]
    public void Parameters_are_lost_while_the_object_is_inactive()
    {
        animator.Base.Add(new("Shown", 1, To(10))).Add(new("Hidden", 1, To(0)))
            .While(a => a.Is("IsHide"), "Hidden").Otherwise("Shown");
        animator.Set("IsHide", true);
        GameLoop.Run(1);
        o.Active = false;
        animator.Set("IsHide", true);
        Assert.False(animator.IsReady);
        o.Active = true;
        // Holds without a step in between: switching the object on applies the state at once. The
        // parameter set while it was off did not count, so this is Shown.
        Assert.Equal(10, height);
        Assert.False(animator.Is("IsHide"));

        animator.Set("IsHide", true);
        animator.IsEnabled = false;
        animator.IsEnabled = true;
        Assert.True(animator.Is("IsHide")); // only the component paused
    }

    [Fact]
    public void A_trigger_plays_from_the_start_and_leaves_when_its_time_is_over()
    {
        animator.Base.Add(new("idle", 1, To(5)) { End = AnimationEnd.Loops })
            .Add(new("strike", 0.5f, Rise) { End = AnimationEnd.Leaves }).Otherwise("idle", 0.1f).On("Shoot", "strike", 0);
        GameLoop.Run(0.3);
        animator.Fire("Shoot");
        // 0.25 of a strike that lasts 0.5 is a progress of one half.
        GameLoop.Run(0.25);
        Assert.Equal("strike", animator.Base.State!.Name);
        Assert.InRange(height, 0.45f, 0.55f);
        animator.Fire("Shoot"); // again, from the start
        GameLoop.Step();
        Assert.InRange(height, 0, 0.1f);
        // Long enough for the rest of the strike, 0.5, and the fade of 0.1 back to idle.
        GameLoop.Run(0.8);
        Assert.Equal("idle", animator.Base.State!.Name);
        Assert.Equal(5, height);
        // A trigger is used up by the transition it causes; otherwise the strike would begin
        // again.
        Assert.False(animator.Is("Shoot"));
    }

    [Fact]
    public void A_reset_trigger_plays_nothing_and_an_ending_one_releases_what_another_began()
    {
        var arms = animator.AddLayer()
            .Add(new("heal", 1, To(3)) { End = AnimationEnd.Loops })
            .On("HealStart", "heal", 0.1f)
            .On("HealEnd", null, 0.1f);
        animator.Base.Add(new("idle", 1, To(0))).Otherwise("idle");
        animator.Fire("HealStart");
        // Both calls come before the next step, so the animator never gets to act on the trigger.
        animator.Reset("HealStart");
        GameLoop.Run(0.2);
        Assert.Null(arms.State);

        animator.Fire("HealStart");
        GameLoop.Run(3);
        Assert.Equal(3, height);
        animator.Fire("HealEnd");
        // Halfway through the fade of 0.1, height is near 1.5, between the 3 of this layer and the
        // 0 below.
        GameLoop.Run(0.05);
        Assert.InRange(height, 0.5f, 2.5f); // the layer below shows through
        GameLoop.Run(0.2);
        Assert.Equal(0, height);
    }

    [Fact]
    public void Marks_are_passed_once_a_round_at_the_speed_of_the_state_also_unseen()
    {
        var pace = 1f;
        // The multiplier is a function that reads pace each time, so the later change takes effect
        // in the running state.
        animator.Base.Add(new AnimationState("run", 0.5f, To(1)) { End = AnimationEnd.Loops, SpeedMultiplier = _ => pace }
            .Mark(0, () => heard.Add("left")).Mark(0.5f, () => heard.Add("right"))).Otherwise("run");
        animator.IsVisible = () => false;
        // A value that the motion never gives, so that it would show if the motion ran while
        // unseen.
        height = -1;
        // Just short of two rounds of 0.5, so both marks have been passed twice and the third
        // round has not begun.
        GameLoop.Run(0.99);
        Assert.Equal(["left", "right", "left", "right"], heard);
        pace = 2;
        // At double speed this is two more rounds, which adds four marks to the four before.
        GameLoop.Run(0.5);
        Assert.Equal(8, heard.Count);
        Assert.Equal(-1, height);
    }

    [Fact]
    public void Steps_go_on_when_walking_turns_into_running()
    {
        animator.Base.Add(new("walk", 1, To(1)) { End = AnimationEnd.Loops, KeepsStep = true })
            .Add(new("run", 0.5f, To(2)) { End = AnimationEnd.Loops, KeepsStep = true })
            .While(a => a.Is("IsRun"), "run").Otherwise("walk");
        GameLoop.Run(0.7);
        animator.Set("IsRun", true);
        GameLoop.Step();
        // Walking had come to 0.7 and one frame of running adds a little. Starting afresh would
        // give a progress close to 0.
        Assert.InRange(animator.Base.Progress, 0.65f, 0.8f);
    }

    [Fact]
    public void A_fade_that_is_interrupted_does_not_jump()
    {
        animator.Base.Add(new("a", 1, To(0))).Add(new("b", 1, To(10))).Add(new("c", 1, To(-10)))
            .On("a", "a", 0).On("b", "b", 1).On("c", "c", 1);
        animator.Fire("a");
        GameLoop.Step();
        animator.Fire("b");
        GameLoop.Run(0.5);
        // About 5, halfway from 0 to 10. The new fade must set out from this mixture; starting
        // from the full value of b would be a jump of about 5, far beyond the 1.2 allowed.
        var before = height;
        animator.Fire("c");
        GameLoop.Step();
        Assert.InRange(height, before - 1.2f, before + 1.2f);
    }
}
