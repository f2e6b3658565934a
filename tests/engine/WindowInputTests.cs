/*
 * Feeds the window's pointers and keyboard with changes by hand, without a window, and checks that
 * none is lost when several fall into one frame. The constructor puts both behind the static
 * Pointers and Keyboard; a test queues changes and then steps frames until they have been worked
 * through. The last tests use no input: they check how WindowPlacement picks, remembers and fits
 * the window's size.
 */
using System.Numerics;
using GameEngine;

namespace Tests.Engine;

/// <summary>The window's event queues: input that begins and ends between two frames must still arrive.</summary>
public sealed class WindowInputTests : EngineTest
{
    readonly WindowPointers pointers = new();
    readonly WindowKeyboard keyboard = new();

    public WindowInputTests() => (Pointers.Device, Keyboard.Device) = (pointers, keyboard);

    /// <summary>
    /// Both changes are queued with no frame between them, so a device that kept only the latest
    /// state would miss the click.
    /// </summary>
    void Click(Vector2 at, bool isRight = false)
    {
        pointers.Change(new(Finger.MouseId, at, IsDown: true, isRight));
        pointers.Change(new(Finger.MouseId, at, IsDown: false, isRight));
    }

    [Fact]
    public void Clicks_within_one_frame_each_reach_the_button_that_was_under_them()
    {
        var clicked = new List<string>();
        Image left = new("left") { X = -300, Size = new(100), OnClick = () => clicked.Add("left") };
        Image right = new("right") { X = 300, Size = new(100), OnClick = () => clicked.Add("right") };
        Scene.Add(new Canvas { TakesEveryPress = true, Children = { left, right } });
        GameLoop.Step();

        foreach (var button in new[] { left, left, right }) Click(button.ToScreen(button.Center));
        // The mouse is elsewhere before the first click is handled, so each click has to keep its
        // own position.
        pointers.Move(Finger.MouseId, new(5, 5));
        GameLoop.Run(0.2);

        Assert.Equal(["left", "left", "right"], clicked);
        Assert.Equal(new(5, 5), Pointers.Mouse);
    }

    [Fact]
    public void The_right_button_works_beside_a_held_left_one_and_losing_the_focus_releases_both()
    {
        pointers.Change(new(Finger.MouseId, new(50, 50), IsDown: true));
        Click(new(50, 50), isRight: true);
        GameLoop.Step();
        GameLoop.Step();
        // The second frame shows the right press while the left button, pressed first, is still
        // down.
        Assert.True(Pointers.IsDown(MouseButton.Left) && Pointers.IsPressed(MouseButton.Right));

        // This press is still in the queue when everything is released, so the release has to
        // cover it too.
        pointers.Change(new(Finger.MouseId, new(50, 50), IsDown: true, IsSecondary: true));
        pointers.ReleaseAll();
        GameLoop.Run(0.2);
        Assert.False(Pointers.IsDown(MouseButton.Left) || Pointers.IsDown(MouseButton.Right));
    }

    [Fact]
    public void Key_taps_within_one_frame_are_all_seen_in_their_order()
    {
        KeyCode[] taps = [KeyCode.F, KeyCode.F, KeyCode.G], seen = [];
        foreach (var key in taps)
        {
            keyboard.Change(key, isDown: true);
            keyboard.Change(key, isDown: false);
        }
        for (var frame = 0; frame < 10; frame++)
        {
            GameLoop.Step();
            // Distinct keeps F, which stands twice in taps, from being counted twice in one frame.
            // Two entries of F therefore mean two frames with a press.
            seen = [.. seen, .. taps.Distinct().Where(Keyboard.IsPressed)];
        }
        Assert.Equal(taps, seen);
        Assert.False(Keyboard.IsDown(KeyCode.G));
    }

    /// <summary>
    /// With nothing remembered, the first three sizes fit two thirds of the desktop's height at
    /// 16:9. For 1440 that is 960, which gives a width of 1706 and from it a height of 959, both
    /// rounded down. The small desktop is used in its full width: 1024 · 9 / 16 = 576.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080, 1280, 720), InlineData(3840, 2160, 2560, 1440), InlineData(3440, 1440, 1706, 959)]
    [InlineData(1024, 768, 1024, 576)]
    public void The_first_size_follows_the_monitor(int desktopWidth, int desktopHeight, int width, int height) =>
        Assert.Equal(new(width, height), WindowPlacement.Load(desktopWidth, desktopHeight));

    [Fact]
    public void A_remembered_window_is_cut_to_a_smaller_monitor()
    {
        // Each side is cut for itself: 2400 becomes 1920, while 900 already fits below 1080. Both
        // flags are kept.
        new WindowPlacement(2400, 900, IsFullScreen: true, IsMaximised: true).Save();
        Assert.Equal(new(1920, 900, IsFullScreen: true, IsMaximised: true), WindowPlacement.Load(1920, 1080));
    }

    /// <summary>
    /// The space runs from 0 to 728, with 31 kept free before the window and 8 after it. That
    /// leaves 728 - 31 - 8 = 689 at most, and a length of 400 can start at 728 - 8 - 400 = 320 at
    /// the latest.
    /// </summary>
    [Theory]
    [InlineData(100, 600, 100, 600)] // it fits
    [InlineData(4, 720, 31, 689)] // as large as the desktop: shrunk by the title bar and the border
    [InlineData(-200, 400, 31, 400), InlineData(500, 400, 320, 400)] // moved back
    public void A_window_is_moved_and_shrunk_until_its_borders_fit(int start, int length, int fittingStart, int fittingLength) =>
        Assert.Equal((fittingStart, fittingLength), WindowPlacement.Fit(start, length, 31, 8, 0, 728));
}
