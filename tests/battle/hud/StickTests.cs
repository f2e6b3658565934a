/*
 * Puts a finger on the rotation stick of a joystick layout and checks the samples it reports. Open
 * builds the layout and collects the samples; Touch and Lift each move the finger and run one step
 * of 0.01 s, so Last shows the result at once.
 */
using System.Numerics;
using Game.Battle.Hud;
using Game.Storage;
using GameEngine;

namespace Tests.Battle.Hud;

/// <summary>The rules of a stick under a finger. The window is as large as the canvas, so a pixel is a unit.</summary>
public class StickTests : EngineTest
{
    readonly List<JoystickInput> samples = [];
    JoystickLayout layout = null!;

    JoystickButton Stick => layout.RotationButton;

    Vector2 Middle => Stick.Area.ToScreen(default);

    JoystickInput Last => samples[^1];

    void Open(bool isFixed = false)
    {
        // The storage is a shared instance, so the choice is written in each Open, before the
        // layout is built.
        PrefsStorage.Instance.FixedJoystick = isFixed;
        layout = JoystickView.Build();
        Scene.Add(new Canvas { Children = { layout.Object } });
        Stick.InputListener.Listen(samples.Add);
        GameLoop.Step();
    }

    /// <summary>
    /// Calling this again with the same id moves the finger that is already down.
    /// </summary>
    void Touch(float x, float y = 0, int id = 1)
    {
        Views.Pointer.Down(Middle + new Vector2(x, y), id);
        GameLoop.Step(0.01);
    }

    void Lift(int id = 1)
    {
        Views.Pointer.Up(id);
        GameLoop.Step(0.01);
    }

    [Theory, InlineData(0.19, 1), InlineData(0.21, 0)]
    public void A_short_press_is_a_tap_in_exactly_one_sample(double seconds, int taps)
    {
        Open();
        Touch(0);
        // Touch has already used 0.01 s of the press.
        GameLoop.Run(seconds - 0.01, 0.01);
        Lift();
        GameLoop.Run(0.1);
        Assert.Equal(taps, samples.Count(sample => sample is { Tap: true, Down: false }));
    }

    [Fact]
    public void Force_follows_the_distance_and_the_aim_latches_until_the_release()
    {
        Open();
        // Aim starts between 0.9001 and 0.96 of the radius and stays on when the pull falls back
        // to 0.5, whereas force goes off again. A pull of 9 counts as 1.
        Touch(0);
        (float Pull, float Distance, bool Force, bool Aim)[] steps =
        [
            (0.5f, 0.5f, false, false), (0.9001f, 0.9f, true, false), (0.96f, 0.96f, true, true), (0.5f, 0.5f, false, true),
            (9, 1, true, true),
        ];
        foreach (var (pull, distance, force, aim) in steps)
        {
            Touch(-pull * Stick.Radius);
            Assert.Equal((true, force, aim, 0.5f), (Last.Down, Last.Force, Last.Aim, Stick.Area.Opacity));
            Assert.Equal(distance, Last.Distance, 0.001);
            Assert.Equal(-distance * Stick.Radius, Last.Horizontal, 0.1);
        }
        GameLoop.Run(0.3);
        Lift();
        Assert.Equal((default(JoystickInput), 1f), (Last, Stick.Area.Opacity));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Only_a_floating_base_jumps_to_the_finger_and_it_returns(bool isFixed)
    {
        Open(isFixed);
        Touch(-30, 40);
        Assert.Equal(isFixed ? default : new Vector2(-30, 40), Stick.View.AnchoredPosition);
        // A floating base moves under the finger, so the same touch gives no offset; a fixed one
        // reports (-30, 40).
        Assert.Equal(isFixed ? (-30, 40) : (0, 0), (Last.Horizontal, Last.Vertical));
        Lift();
        Assert.Equal(default, Stick.View.AnchoredPosition);
    }

    [Fact]
    public void An_offset_of_zero_gives_way_to_the_keyboard()
    {
        Open();
        Views.Keys.Press(KeyCode.A, KeyCode.Up);
        GameLoop.Step();
        Assert.Equal(new JoystickInput(-1, 1, 0, false, false, false, false), Last);
    }

    [Fact]
    public void Neither_a_second_finger_nor_the_first_one_after_a_reset_moves_the_knob()
    {
        Open();
        Touch(0);
        Touch(20);
        Touch(-50, id: 2);
        Lift(id: 2);
        Assert.Equal((true, 20f), (Last.Down, Last.Horizontal));

        layout.ResetRotationJoystick();
        Touch(60);
        // After the reset the finger still on the glass is ignored: the offset stays at 20 instead
        // of going to 60. Only a lift and a new touch count again.
        Assert.Equal((false, 20f), (Last.Down, Last.Horizontal));
        Lift();
        Touch(0);
        Assert.True(Last.Down);
    }
}
