/*
 * Checks that the parts of a sequence run at the right times, end at exact values and make each
 * call once, whatever the length of the frames. Make builds the sample that several tests share,
 * and its steps write to the fields a, b, c and calls. The tests advance the time by hand and
 * compare those fields with the sequence's timetable.
 */
using GameEngine;

namespace Tests.Engine;

public class SequenceTests : EngineTest
{
    float a, b, c = 5;
    int calls;

    /// <summary>
    /// One round takes 2 seconds: a runs from 0.5 to 1.5 with b beside it until 0.75, the call
    /// comes at 1.5, and c runs from there to 2.0.
    /// </summary>
    Sequence Make() => new Sequence()
        .Wait(0.5f)
        .Then(1, t => a = t, Curves.Linear)
        .With(0.25f, t => b = t, Curves.Linear)
        .Then(() => calls++)
        .Then(0.5f, () => c, v => c = v, 10, Curves.Linear);

    [Fact]
    public void Parts_take_their_turns()
    {
        var done = 0;
        Make().Run(null).Then(() => done++);
        GameLoop.Run(0.5);
        Assert.Equal((0, 0), (a, b));
        GameLoop.Run(0.5);
        Assert.Equal(0.5f, a, 0.02f);
        Assert.Equal(1, b);
        Assert.Equal(0, calls);
        c = 8; // the last part begins from what it finds
        GameLoop.Run(0.75);
        Assert.Equal((1, 1), (a, calls));
        // At 1.75 the last part is halfway from the 8 it found to 10.
        Assert.Equal(9, c, 0.1f);
        GameLoop.Run(1);
        Assert.Equal((10, 1, 1), (c, calls, done));
    }

    [Fact]
    public void The_whole_is_completed_killed_and_repeated()
    {
        var tween = Make().Run(null);
        GameLoop.Run(0.7);
        tween.Complete();
        Assert.Equal((1, 1, 10, 1), (a, b, c, calls));

        tween = Make().Run(null).Loop(-1);
        GameLoop.Run(5); // two and a half rounds of two seconds
        // One call came from the completed run, then one each at 1.5 and 3.5 seconds. At 5 the
        // third round is 1 second old, so a stands at half.
        Assert.Equal(3, calls);
        Assert.Equal(0.5f, a, 0.02f);
        tween.Kill();
        GameLoop.Run(3);
        Assert.Equal(3, calls);
    }

    [Theory]
    [InlineData(60)]
    [InlineData(50)]
    [InlineData(30)]
    [InlineData(144)]
    public void Every_call_comes_once_and_every_end_is_exact_at_any_frame_rate(int framesASecond)
    {
        // Twenty lengths are tried at each rate, so that ends fall on, just before and just after
        // the edge of a frame. The longest takes 2.35 of the 3 seconds, and the end value is
        // compared without tolerance.
        for (var tenths = 1; tenths <= 20; tenths++)
        {
            (calls, a) = (0, 0);
            new Sequence().Then(tenths / 10f, t => a = t).Then(() => calls++).Wait(0.35f).Run(null);
            GameLoop.Run(3, 1.0 / framesASecond);
            Assert.Equal((1, 1), (calls, a));
        }
    }

    [Fact]
    public void A_glint_and_two_pushes_call_for_attention_until_they_are_killed()
    {
        Element badge = new() { Scale = 2 }, glint = new();
        Scene.Add(new Canvas()).Children.Add(badge);
        badge.Children.Add(glint);
        void Push(float t) => badge.Scale = 2 * (1 + 0.07f * t);
        var attention = new Sequence().Then(() => glint.X = -3).Wait(2.5f)
            .Then(0.6f, () => glint.X, x => glint.X = x, 3, Curves.Flash(1)).Wait(0.5f)
            .Then(0.3f, Push, Curves.Punch(5)).Then(0.3f, Push, Curves.Punch(5))
            .Run(badge).Loop(-1).WhenKilled(() => badge.Scale = 2);

        for (var round = 0; round < 3; round++) // of 4.2 seconds
        {
            // Checkpoints within a round: 2.4 lies in the first wait, 2.8 halfway through the
            // glint's run from 2.5 to 3.1, 3.2 in the second wait, and 3.65 a sixth into the first
            // push.
            GameLoop.Run(2.4);
            Assert.Equal((-3, 2), (glint.X, badge.Scale));
            GameLoop.Run(0.4);
            Assert.Equal(0, glint.X, 0.2f);
            GameLoop.Run(0.4);
            Assert.Equal((3, 2), (glint.X, badge.Scale));
            GameLoop.Run(0.45);
            Assert.NotEqual(2, badge.Scale);
            GameLoop.Run(0.55);
        }
        // Stops in the middle of a push, so the scale is back at 2 only because WhenKilled puts it
        // there.
        GameLoop.Run(3.65);
        attention.Kill();
        Assert.Equal(2, badge.Scale);
    }

    [Fact]
    public void A_short_part_is_not_lost_in_a_long_frame()
    {
        Make().Run(null).Loop(2);
        // A step of 0.3 is longer than the 0.25 seconds of b, and the 6 seconds in all outlast
        // both rounds of 2.
        for (var i = 0; i < 20; i++) GameLoop.Step(0.3);
        Assert.Equal((1, 1, 2), (a, b, calls));
    }
}
