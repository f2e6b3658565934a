/*
 * Checks the clock and all that lives on it: timers, waits, tasks, tweens, curves and listeners.
 * GameLoop.Step and Run move the time by hand, so most results can be worked out from the frames
 * stepped; only the tests that call ContinueLive follow the machine, and they allow for a wide
 * tolerance. Errors meant to happen are looked up in Errors and then cleared.
 */
using System.Reactive.Subjects;
using GameEngine;

namespace Tests.Engine;

public class TimeTests : EngineTest
{
    [Fact]
    public void Time_goes_on_without_a_jump_however_often_it_changes_hands()
    {
        for (var hours = 1; hours <= 3; hours++)
        {
            GameLoop.Step(3600);
            Clock.ContinueLive();
            // Each round adds one hour by hand, and the live stretch hardly anything. The
            // tolerance of 0.1 is in hours.
            Assert.Equal(hours, Clock.RealSeconds / 3600, 0.1);
            Assert.Equal(hours, (Clock.UtcNow - Start).TotalHours, 0.1);
            Clock.ContinueByHand();
        }
    }

    [Fact]
    public void Nothing_in_a_frame_sees_that_the_machine_slept_but_a_slow_frame_counts()
    {
        Clock.ContinueLive();
        GameLoop.Step();
        Clock.SimulateSleep(10);
        // A gap of 10 seconds passes as a slow frame and is counted. The gap of 600 below is taken
        // for sleep and left out, both within the frame and after the next step.
        Assert.Equal(10, Clock.RealSeconds, 1.0);
        GameLoop.Step();
        Clock.SimulateSleep(600);
        Assert.Equal(10, Clock.RealSeconds, 1.0);
        GameLoop.Step();
        Assert.Equal(10, Clock.RealSeconds, 1.0);
    }

    [Fact]
    public void A_repeating_timer_keeps_its_rate_in_long_frames()
    {
        var count = 0;
        using var timer = Timers.Every(TimeSpan.FromMilliseconds(50), () => count++);
        GameLoop.Run(3, frame: 0.13);
        // 3 seconds hold 60 intervals of 0.05. A frame of 0.13 spans more than two, so the timer
        // has to fire several times in one frame; the last frame may reach 3.12 seconds, hence up
        // to 62.
        Assert.InRange(count, 60, 62);
    }

    [Fact]
    public void A_timer_can_end_itself()
    {
        var count = 0;
        IDisposable? timer = null;
        // Thirty calls fall due in the first frame of 0.3 seconds, so Dispose has to stop those
        // still pending in the same frame. The variable is declared beforehand because the
        // callback refers to it.
        timer = Timers.Every(TimeSpan.FromMilliseconds(10), () => { if (++count == 2) timer!.Dispose(); });
        GameLoop.Run(1, frame: 0.3);
        Assert.Equal(2, count);
    }

    [Fact]
    public void A_wait_of_nothing_still_gives_the_frame_a_turn()
    {
        var turns = 0;
        // Were the wait to finish at once, this loop would never hand back control and the test
        // would hang at the call of Spin.
        async Task Spin() { while (true) { await Wait.Ms(0); turns++; } }
        Spin().Forget();
        Assert.Equal(0, turns);
        for (var i = 0; i < 5; i++) GameLoop.Step();
        Assert.Equal(5, turns);
    }

    [Fact]
    public void A_cancelled_wait_is_no_error_and_a_failed_task_is_logged()
    {
        var cancel = new CancellationTokenSource();
        var went = false;
        async Task Go() { await Wait.Seconds(1, cancel.Token); went = true; }
        async Task Fail() { await Wait.NextFrame(); throw new InvalidOperationException("on purpose"); }
        Go().Forget();
        Fail().Forget();
        cancel.Cancel();
        GameLoop.Run(2);
        Assert.False(went);
        // Single proves both halves: the failed task was logged, and the cancelled wait left no
        // entry.
        Assert.Contains("on purpose", Assert.Single(Errors));
        Errors.Clear();
    }

    [Fact]
    public void The_error_of_a_dropped_task_is_not_lost()
    {
        // Has a method of its own so that no variable of the test keeps the task reachable; only
        // when it is collected does the runtime report its error as unobserved.
        static void Drop() => _ = Task.FromException(new InvalidOperationException("dropped on purpose"));
        TaskScheduler.UnobservedTaskException += FrameTasks.LogUnobserved;
        try
        {
            Drop();
            // The report comes from a finalizer, so collecting and waiting for finalizers is
            // repeated until it shows up, ten times at most.
            for (var i = 0; i < 10 && !Errors.Any(e => e.Contains("dropped on purpose")); i++)
            {
                GC.Collect();
                GC.WaitForPendingFinalizers();
                GameLoop.Step();
            }
        }
        finally { TaskScheduler.UnobservedTaskException -= FrameTasks.LogUnobserved; }
        Assert.Contains(Errors, e => e.Contains("dropped on purpose"));
        Errors.Clear(); // others may have dropped some, too
    }

    [Fact]
    public void Waits_of_a_component_end_with_it()
    {
        var o = Scene.Add(new SceneObject());
        var waiter = o.Add<Waiter>();
        o.Destroy();
        GameLoop.Run(2);
        // The wait was for 1 second and 2 have passed, so only the destruction of the object can
        // have kept it from going on.
        Assert.False(waiter.Went);
    }

    sealed class Waiter : Component
    {
        public bool Went;
        public int Steps;
        protected override void Created() => Go().Forget();
        /// <summary>
        /// Starts another Count each time the component is enabled, so the one before must have
        /// ended by then.
        /// </summary>
        protected override void Enabled() => Count().Forget();
        async Task Go() { await Wait.Seconds(1); Went = true; }
        async Task Count() { while (true) { await WaitWhileRunning.NextFrame(); Steps++; } }
    }

    [Fact]
    public void A_routine_can_end_when_its_object_is_hidden()
    {
        var o = Scene.Add(new SceneObject());
        var waiter = o.Add<Waiter>();
        for (var i = 0; i < 3; i++) GameLoop.Step();
        o.Active = false;
        for (var i = 0; i < 3; i++) GameLoop.Step();
        Assert.Equal(3, waiter.Steps);
        o.Active = true;
        for (var i = 0; i < 3; i++) GameLoop.Step();
        // Had the first routine survived the hiding, two would now count side by side and the
        // result would be 9.
        Assert.Equal(6, waiter.Steps);
    }

    [Fact]
    public void Results_of_other_threads_arrive_inside_the_frame()
    {
        var here = Environment.CurrentManagedThreadId;
        var there = 0;
        async Task Go() { await Task.Run(() => { }); there = Environment.CurrentManagedThreadId; }
        // The continuation after Task.Run has to come back to the thread that steps the frames,
        // where game state is used.
        Finish(Go());
        Assert.Equal(here, there);
    }

    [Fact]
    public void Game_time_grows_by_a_third_of_a_second_at_most_and_counts_sixtieths()
    {
        GameLoop.Step(10);
        Assert.Equal(1 / 3.0, Clock.Seconds, 5);
        Assert.Equal(10, Clock.RealSeconds, 5);
        // A third of a second makes 20 sixtieths, although 10 real seconds went by.
        Assert.Equal(20, Clock.Ticks);
        var ticks = 0;
        // Ticks tells how many sixtieths the latest frame completed, so at 144 frames a second
        // many frames add nothing, and the sum over one second is still 60.
        for (var i = 0; i < 144; i++) { GameLoop.Step(1 / 144.0); ticks += Clock.Ticks; }
        Assert.Equal(60, ticks);
    }

    [Fact]
    public void A_listener_that_fails_stays()
    {
        var stream = new Subject<int>();
        var heard = 0;
        stream.Listen(n => { heard = n; if (n == 1) throw new InvalidOperationException("on purpose"); });
        // The error must neither reach the sender nor end the subscription, or the 2 would not be
        // heard.
        stream.OnNext(1);
        stream.OnNext(2);
        Assert.Equal(2, heard);
        Assert.Contains("on purpose", Assert.Single(Errors));
        Errors.Clear();
    }

    [Fact]
    public void A_tween_is_killed_where_it_is_and_completed_at_its_end()
    {
        float a = 0, b = 0;
        var ended = new List<string>();
        var killed = Tween.To(null, () => a, v => a = v, 10, 1, Curves.Linear).Then(() => ended.Add("killed"));
        var completed = Tween.To(null, () => b, v => b = v, 10, 1, Curves.Linear)
            .Loop(2, backAndForth: true)
            .Then(() => ended.Add("completed"));
        GameLoop.Run(0.5);
        killed.WhenKilled(() => ended.Add("put back"));
        completed.WhenKilled(() => ended.Add("never"));
        // The second Kill must do nothing: "put back" is expected once. Killing leaves the value
        // at 5 and skips what Then was given.
        killed.Kill();
        killed.Kill();
        // Completing goes to the end of the last round, which here runs backwards, so b ends at 0
        // and not at 10.
        completed.Complete();
        GameLoop.Run(1);
        Assert.Equal(5, a, 1);
        Assert.Equal(0, b, 3);
        Assert.Equal(["put back", "completed"], ended);
    }

    sealed class Busy : Component
    {
        public int Steps;
        protected override void Update() => Steps++;
        /// <summary>
        /// Turns the object in every frame, so the capsule added to it below has a new pose each
        /// time.
        /// </summary>
        protected override void LateUpdate() => Object.Yaw = Steps;
    }

    [Fact]
    public void What_goes_on_every_frame_takes_no_memory()
    {
        var (o, x, calls) = (Scene.Add(new SceneObject()), 0f, 0);
        var busy = o.Add<Busy>();
        o.Add(new Animator()).Base
            .Add(new("Turn", 1, (in Moment m) => x = m.Mix(x, m.Progress)) { End = AnimationEnd.Loops })
            .Otherwise("Turn");
        o.Add(new CapsuleCollider(0.5f, 2));
        Scene.Add(new SceneObject()).Add(new Volume(new(5)));
        Tween.To(o, () => x, v => x = v, 5, 1).Loop(-1, backAndForth: true);
        new Sequence().Then(0.3f, v => x = v).Wait(0.1f).Run(o).Loop(-1);
        using var timer = Timers.Every(TimeSpan.FromMilliseconds(20), () => calls++);
        // A first run lets everything allocate what it needs once, such as buffers and compiled
        // code. Only the second, with all parts still looping, is measured.
        GameLoop.Run(3);

        var before = GC.GetAllocatedBytesForCurrentThread();
        GameLoop.Run(3);
        var taken = GC.GetAllocatedBytesForCurrentThread() - before;

        // Steps covers both runs, so half of it is the number of measured frames.
        Assert.True(taken == 0, $"{taken} bytes in {busy.Steps / 2} frames");
    }

    [Fact]
    public void Curves_end_where_they_should()
    {
        foreach (var curve in new[] { Curves.Linear, Curves.OutQuad, Curves.OutCubic, Curves.OutBack, Curves.OutElastic, Curves.Flash(3) })
            Assert.Equal((0, 1), (MathF.Round(curve(0), 3), MathF.Round(curve(1), 3)));
        // The number of flashes counts the swings between 0 and 1: an odd one ends at 1, like the
        // 3 above, while 2 is up at half time and back at 0 in the end.
        Assert.Equal((1, 0), (Curves.Flash(2)(0.5f), Curves.Flash(2)(1)));
        var punch = Curves.Punch(5);
        Assert.Equal((0, 1, 0), (punch(0), MathF.Round(punch(0.1f), 3), punch(1)));
        // Five swings take 0.2 each, so the first peaks at 0.1 and 0.3 is the middle of the
        // second, which goes below zero. Without elasticity it stops at zero instead.
        Assert.True(punch(0.3f) < 0 && Curves.Punch(5, elasticity: 0)(0.3f) == 0);
    }
}
