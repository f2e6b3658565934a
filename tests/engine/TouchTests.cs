/*
 * Drives scripted fingers and keys through the interface and checks which element hears a press,
 * drag or release. The constructor installs both devices and adds one canvas, and Add puts buttons
 * on it that write their name to the shared list heard when clicked. A test then compares heard,
 * Pointers.Touches or an element's state with what the gesture should have caused. Tap and Drag
 * carry a whole gesture through, so assertions can follow at once; after Down, Move, Up, Press and
 * Release a test must step GameLoop itself.
 */
using System.Numerics;
using GameEngine;

namespace Tests.Engine;

public class TouchTests : EngineTest
{
    readonly Canvas canvas;
    readonly ScriptedPointers fingers = new();
    readonly ScriptedKeyboard keys = new();
    readonly List<string> heard = [];

    public TouchTests()
    {
        // The base constructor has already run here: it resets the engine and creates Scene, which
        // the canvas needs.
        Pointers.Device = fingers;
        Keyboard.Device = keys;
        canvas = Scene.Add(new Canvas { TakesEveryPress = true });
    }

    /// <summary>
    /// Buttons with the same x lie on one another, the later one on top, so the order of the calls
    /// decides who is covered.
    /// </summary>
    Button Add(string name, float x, Element? to = null)
    {
        var button = new Button(name) { Size = new(100, 100), X = x, OnClick = () => heard.Add(name) };
        (to ?? canvas).Children.Add(button);
        return button;
    }

    [Fact]
    public void The_topmost_element_gets_the_touch_unless_its_group_lets_it_through()
    {
        var below = Add("below", 0);
        Plate cover = new() { Size = new(200, 200) };
        Element group = new() { Anchor = Anchor.Fill, Children = { cover } };
        canvas.Children.Add(group);

        fingers.Tap(below);
        Assert.Empty(heard);
        // ElementsAt lists the topmost first. It still names the covered button, although the tap
        // ended at the cover.
        Assert.Equal([cover, below], Interface.ElementsAt(below.ToScreen(below.Center)));

        group.BlocksTouches = false;
        fingers.Tap(below);
        Assert.Equal(["below"], heard);

        group.BlocksTouches = true;
        // The group blocks again and the order of the children is unchanged, so only the lift can
        // bring the second click.
        below.Lift = 50;
        fingers.Tap(below);
        Assert.Equal(["below", "below"], heard);

        // What was destroyed lets them through at once.
        Button gone = new("gone") { Size = new(100, 100), Lift = 60, OnClick = () => heard.Add("gone") };
        canvas.Children.Add(gone);
        // With a lift of 60 against 50 it would be found before the other button if it still
        // counted. No frame is stepped before the query.
        gone.Destroy();
        Assert.Equal(below, Interface.ElementAt(below.ToScreen(below.Center)));
    }

    [Fact]
    public void Elements_in_a_plain_object_are_found_too_and_a_display_is_no_obstacle()
    {
        var fire = Add("fire", 0);
        Element fill = new Plate { Anchor = Anchor.Fill };
        // The slider and its fill both lie over the button, so the tap arrives only if neither of
        // them takes it.
        canvas.Children.Add(new Slider { Size = new(100, 100), IsDisplay = true, Value = 1, Fill = fill, Children = { fill } });
        fingers.Tap(fire);
        Assert.Equal(["fire"], heard);

        // This is no Element, so the search has to go on through it to its children. The right
        // plate spans 250 to 350, clear of the left one and of the slider, hence a single hit.
        SceneObject plain = new();
        canvas.Children.Add(plain);
        Plate left = new() { Size = new(100, 100), X = -300 }, right = new() { Size = new(100, 100), X = 300 };
        plain.Children.Add(left);
        plain.Children.Add(right);
        Assert.Equal([right], Interface.ElementsAt(right.ToScreen(right.Center)));
    }

    [Fact]
    public void A_button_that_cannot_be_used_swallows_the_touch()
    {
        Add("below", 0);
        var top = Add("top", 0);
        Element group = new() { Anchor = Anchor.Fill };
        canvas.Children.Add(group);
        // The group was added last, so the button stays on top. It is the group that is switched
        // off below, and the button must follow it; a touch let through would show up as "below".
        top.SetParent(group);
        group.Interactable = false;

        fingers.Tap(top);

        Assert.Empty(heard);
    }

    [Fact]
    public void Press_and_release_must_meet_the_same_button()
    {
        var (left, right) = (Add("left", -100), Add("right", 100));

        // From -100 a drag by 200 ends at 100, the middle of the other button: one was pressed,
        // the other released over, and neither clicks.
        fingers.Drag(left, new(200, 0));
        Assert.Empty(heard);

        fingers.Down(left);
        GameLoop.Step();
        Assert.True(left.IsPressed);
        // The finger goes up while the button is away. Once back, it must neither click late nor
        // still count as pressed.
        left.Active = false;
        fingers.Up();
        GameLoop.Step();
        left.Active = true;
        GameLoop.Step();
        Assert.Empty(heard);
        Assert.False(left.IsPressed);
    }

    [Fact]
    public void A_finger_whose_button_vanished_presses_nothing_else()
    {
        Add("below", 0);
        var top = Add("top", 0);
        fingers.Down(top);
        GameLoop.Step();
        top.Active = false;
        GameLoop.Step();
        // The touch is reported once as Cancelled. In the next frame it is gone from Touches,
        // while AnyHeld stays true because the finger is still down; AnyBegan stays false, so
        // nothing starts anew on the button below.
        Assert.Equal(TouchPhase.Cancelled, Assert.Single(Pointers.Touches).Phase);
        GameLoop.Step();
        Assert.Equal((0, false, true), (Pointers.Touches.Count, Pointers.AnyBegan, Pointers.AnyHeld));
        fingers.Up();
        GameLoop.Step();
        Assert.False(Pointers.AnyHeld);
        Assert.Empty(heard);
        // The top button is still inactive, so a new tap at its place reaches the one below: only
        // the old finger was spent.
        fingers.Tap(top);
        Assert.Equal(["below"], heard);
    }

    [Fact]
    public void Touches_tell_how_they_move_for_those_who_pan_and_pinch()
    {
        // Writes each touch as id:phase, followed by the signed x of its movement if it moved at
        // all, as in "1:Moved+7".
        string Now() =>
            string.Join(' ', Pointers.Touches.Select(t => $"{t.Id}:{t.Phase}{(t.Delta == default ? "" : $"{t.Delta.X:+0;-0}")}"));
        string Step()
        {
            GameLoop.Step();
            return Now();
        }

        fingers.Down(new Vector2(100, 100));
        Assert.Equal("1:Began", Step());
        fingers.Move(new(7, 0));
        fingers.Down(new Vector2(500, 100), id: 2);
        Assert.Equal("1:Moved+7 2:Began", Step());
        fingers.Move(new(-7, 0), id: 2);
        Assert.Equal("1:Stationary 2:Moved-7", Step());
        fingers.Up();
        // An ended touch stays in the list for one frame, so that it can be noticed, and is
        // missing from the next.
        Assert.Equal("1:Ended 2:Stationary", Step());
        Assert.Equal("2:Stationary", Step());
    }

    [Fact]
    public void Each_finger_keeps_what_it_took()
    {
        var (stick, other) = (new Element { Size = new(100, 100), X = -300 }, Add("fire", 300));
        canvas.Children.Add(stick);
        var path = new List<(int, Vector2)>();
        // Stores the way from where the touch began, not from the last frame, so one move of 500
        // reads as 500.
        stick.Dragged.Subscribe(t => path.Add((t.Id, t.Position - t.Start)));
        stick.Released.Subscribe(t => heard.Add($"let go {t.IsDrag}"));

        fingers.Down(stick, id: 1);
        GameLoop.Step();
        fingers.Tap(other, id: 2);
        fingers.Move(new(500, 0), id: 1); // far outside, over the other button
        GameLoop.Step();
        // The stick took this finger at the press, so it also gets the release, and the other
        // button hears only its own tap.
        fingers.Up(1);
        GameLoop.Step();

        Assert.Equal([(1, new Vector2(500, 0))], path);
        Assert.Equal(["fire", "let go True"], heard);
    }

    [Fact]
    public void A_key_is_a_finger_on_its_own_element_only()
    {
        var button = Add("jump", 0);
        button.Add(new KeyFinger(KeyCode.Space));
        keys.Tap(KeyCode.Space);
        Assert.Equal(["jump"], heard);

        Plate cover = new() { Size = new(200, 200) };
        canvas.Children.Add(cover);
        keys.Tap(KeyCode.Space);
        cover.Active = false;
        button.Active = false;
        // Neither the covered button nor the inactive one may answer, so heard still holds just
        // the first jump.
        keys.Tap(KeyCode.Space);
        Assert.Single(heard);

        // Covered while the key is down: the finger is taken away, and no click follows.
        button.Active = true;
        keys.Press(KeyCode.Space);
        GameLoop.Step();
        Assert.True(button.IsPressed);
        cover.Active = true;
        GameLoop.Step();
        Assert.False(button.IsPressed);
        // The cover goes before the key does, so the button is free again at the release and still
        // must not click.
        cover.Active = false;
        keys.Release(KeyCode.Space);
        GameLoop.Step();
        Assert.Single(heard);
    }

    [Fact]
    public void Keys_push_a_stick_as_a_thumb_does()
    {
        Element stick = new() { Size = new(200, 200), X = -500 };
        canvas.Children.Add(stick);
        // The first function tells whether the finger is down, the second how far from the stick's
        // middle it is. W alone gives (0, 150), W with D (150, 150). Both lie outside the half
        // size of 100, and the drag goes on all the same.
        stick.Add(new KeyFinger(() => Keyboard.Horizontal != 0 || Keyboard.Vertical != 0,
            () => new Vector2(Keyboard.Horizontal, Keyboard.Vertical) * 150));
        var path = new List<Vector2>();
        stick.Pressed.Subscribe(t => path.Add(Where(t)));
        stick.Dragged.Subscribe(t => path.Add(Where(t)));
        stick.Released.Subscribe(_ => heard.Add("let go"));

        keys.Press(KeyCode.W);
        GameLoop.Step();
        // The finger lands in the middle in the first frame and is pushed out only in the second,
        // so the path begins with (0, 0).
        GameLoop.Step();
        keys.Press(KeyCode.D);
        GameLoop.Step();
        keys.Release(KeyCode.W, KeyCode.D);
        GameLoop.Step();

        Assert.Equal([new(0, 0), new(0, 150), new(150, 150)], path);
        Assert.Equal(["let go"], heard);

        // Covered for a while, it is let go, and taken up again by the key that is still held.
        Plate cover = new() { Anchor = Anchor.Fill, Active = false };
        canvas.Children.Add(cover);
        keys.Press(KeyCode.W);
        GameLoop.Step();
        cover.Active = true;
        GameLoop.Step();
        GameLoop.Step();
        Assert.Equal(["let go", "let go"], heard);
        // Drops what the press before the cover recorded, so that only the second taking up is
        // compared.
        path.Clear();
        cover.Active = false;
        GameLoop.Step();
        GameLoop.Step();
        Assert.Equal([new(0, 0), new(0, 150)], path);

        Vector2 Where(Touch touch) => stick.TryToLocal(touch.Position, out var local) ? local : default;
    }

    [Fact]
    public void A_list_takes_the_drag_from_the_button_that_was_pressed()
    {
        var view = new ScrollView { Size = new(300, 300) };
        view.Content.Size = new(300, 1000);
        canvas.Children.Add(view);
        var row = new Button { Size = new(300, 100), Anchor = Anchor.TopLeft, Y = -100, OnClick = () => heard.Add("row") };
        view.Content.Children.Add(row);

        fingers.Tap(row);
        Assert.Equal(["row"], heard);

        fingers.Drag(row, new(0, 150), frames: 10);
        Assert.Single(heard);
        var letGo = view.ContentPosition.Y;
        // The bounds are wide because the list takes the drag over from the button on the way, and
        // the end depends on its motion.
        Assert.InRange(letGo, 100, 170);
        GameLoop.Run(3);
        Assert.True(view.ContentPosition.Y > letGo + 20); // it went on by itself

        view.Content.Children.Add(new Element());
        view.ContentPosition = new(0, 5000);
        // The content is 1000 high and the view 300, so positions run from 0 to 700, and setting
        // one outside is cut at once.
        Assert.Equal(700, view.ContentPosition.Y);
        view.ContentPosition = new(0, -20);
        Assert.Equal(0, view.ContentPosition.Y);

        fingers.Hover(view);
        fingers.Wheel(-1);
        GameLoop.Run(1);
        Assert.Equal(120, view.ContentPosition.Y, 2f);
        Assert.Equal(0, Pointers.Wheel);

        // From about 120, a pull of 300 aims at -180. Unlike a position that is set, a dragged one
        // is given time to return.
        fingers.Drag(view, new(0, -300), frames: 10); // pulled past its beginning, it comes back
        GameLoop.Run(2);
        Assert.Equal(0, view.ContentPosition.Y);
    }

    [Fact]
    public void A_list_glides_on_only_when_it_was_flung()
    {
        var view = new ScrollView { Size = new(300, 300) };
        view.Content.Size = new(300, 1000);
        canvas.Children.Add(view);

        // Drags by 10 in each of ten frames, holds still for the given frames, lets go, and
        // returns how far the list moves in the three seconds after that. It starts from 0 each
        // time, so the calls do not affect each other, and 100 of 700 leaves room to glide.
        float GlidesAfterRest(int frames)
        {
            view.ContentPosition = default;
            fingers.Down(view);
            GameLoop.Step();
            for (var i = 0; i < 10; i++)
            {
                fingers.Move(new(0, 10));
                GameLoop.Step();
            }
            for (var i = 0; i < frames; i++) GameLoop.Step();
            fingers.Up();
            GameLoop.Step();
            var letGo = view.ContentPosition.Y;
            GameLoop.Run(3);
            return view.ContentPosition.Y - letGo;
        }

        Assert.True(GlidesAfterRest(frames: 1) > 50); // the system may miss a frame
        Assert.True(GlidesAfterRest(frames: 60) < 1);
    }
}
