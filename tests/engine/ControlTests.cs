/*
 * Drives toggles, sliders, text fields and drop-downs with scripted fingers and keys in place of
 * real devices. The constructor installs both scripts in the static Pointers and Keyboard and
 * makes the canvas to which each test adds its controls. Tests then tap, drag or type, and read
 * the control's state or the list that a subscriber filled. Typed text is followed by
 * GameLoop.Step before it is checked, while the effects of taps are read directly in several
 * places.
 */
using GameEngine;

namespace Tests.Engine;

public class ControlTests : EngineTest
{
    readonly Canvas canvas;
    readonly ScriptedPointers fingers = new();
    readonly ScriptedKeyboard keys = new();

    public ControlTests()
    {
        Pointers.Device = fingers;
        Keyboard.Device = keys;
        canvas = Scene.Add(new Canvas { TakesEveryPress = true });
    }

    [Fact]
    public void In_a_group_one_toggle_is_on()
    {
        ToggleGroup group = new();
        Toggle a = new() { Size = new(50, 50), X = -100, Group = group, IsOn = true }, b = new() { Size = new(50, 50), Group = group };
        canvas.Children.Add(a);
        canvas.Children.Add(b);
        var heard = new List<string>();
        a.Changed.Subscribe(on => heard.Add($"a {on}"));
        b.Changed.Subscribe(on => heard.Add($"b {on}"));

        // The group turns the old toggle off before the new one reports, hence the order of the
        // two messages. The second tap and the assignment change nothing, so they must not be
        // heard.
        fingers.Tap(b);
        fingers.Tap(b); // the one that is on stays on
        b.IsOn = true;

        Assert.Equal(["a False", "b True"], heard);
    }

    [Fact]
    public void A_slider_holds_its_value_within_the_bounds_and_follows_the_finger()
    {
        Element fill = new() { Anchor = Anchor.Fill };
        Slider slider = new() { Size = new(200, 40), Min = 10, Max = 30, WholeNumbers = true, Fill = fill, Children = { fill } };
        canvas.Children.Add(slider);
        slider.Value = 99;
        Assert.Equal(30, slider.Value);

        fingers.Drag(slider, new(50, 0));
        // The finger ends 50 right of the middle, at 150 of 200. Three quarters of the way from 10
        // to 30 is 25, and the fill takes the same share of the width. The value was 30 before, so
        // the finger's place counts and not its shift.
        Assert.Equal(25, slider.Value);
        Assert.Equal(150, fill.Width);
    }

    [Fact]
    public void A_text_field_takes_the_keys_while_it_has_the_focus()
    {
        TextField field = new() { Size = new(300, 50), MaxLength = 8 };
        Button other = new() { Size = new(50, 50), X = 400 };
        canvas.Children.Add(field);
        canvas.Children.Add(other);
        var done = new List<string>();
        field.Ended.Subscribe(done.Add);

        keys.Type("lost");
        // This step uses up the letters while nothing has the focus, so they cannot turn up in the
        // field after the tap.
        GameLoop.Step();
        fingers.Tap(field);
        keys.Type("Привет");
        GameLoop.Step();
        keys.Press(KeyCode.W);
        GameLoop.Step();
        Assert.False(Keyboard.IsDown(KeyCode.W)); // nobody walks while the player writes
        keys.Release(KeyCode.W);
        keys.Tap(KeyCode.Backspace);
        keys.Tap(KeyCode.Home);
        keys.Tap(KeyCode.Delete);
        keys.Clipboard = "12345678";
        keys.Press(KeyCode.LeftControl);
        keys.Tap(KeyCode.V);
        // Backspace and Delete leave "риве" with the caret at the start. With 4 of the 8
        // characters taken, only the first 4 of the clipboard fit in.
        Assert.Equal("1234риве", field.Text);
        field.Text = "1234567👍"; // the last sign is two characters long
        // Seven digits and a two-character sign make 9. Cutting at 8 would leave half a sign, so
        // the whole of it goes.
        Assert.Equal("1234567", field.Text);
        field.Text = "1234риве";

        fingers.Tap(other);
        Assert.Equal(["1234риве"], done);
        Assert.False(field.HasFocus);
    }

    [Theory]
    [InlineData(false, KeyCode.LeftControl, "Otter"), InlineData(false, KeyCode.LeftSuper, "")]
    [InlineData(true, KeyCode.RightSuper, "Otter"), InlineData(true, KeyCode.LeftControl, "")]
    public void Copying_takes_the_systems_own_key(bool isMac, KeyCode key, string copied)
    {
        TextField field = new() { Size = new(300, 50), Text = "Otter" };
        canvas.Children.Add(field);
        field.SelectAll();
        Keyboard.UsesCommandKey = isMac;
        keys.Press(key);
        keys.Tap(KeyCode.C);
        Assert.Equal(copied, keys.Clipboard);
    }

    [Fact]
    public void Shortcuts_follow_the_letters_of_the_players_layout()
    {
        // The keys for Q and A trade letters, as on a French keyboard. Control with the key Q is
        // therefore "select all", and the x replaces the text; with the key A nothing is selected,
        // and the x is appended.
        keys.Layout[KeyCode.Q] = 'A';
        keys.Layout[KeyCode.A] = 'Q';
        TextField field = new() { Size = new(300, 50), Text = "Otter" };
        canvas.Children.Add(field);
        Interface.Focus = field;
        foreach (var (key, text) in new[] { (KeyCode.A, "Otterx"), (KeyCode.Q, "x") })
        {
            field.Text = "Otter";
            keys.Press(KeyCode.LeftControl);
            keys.Tap(key);
            keys.Release(KeyCode.LeftControl);
            keys.Type("x");
            GameLoop.Step();
            Assert.Equal(text, field.Text);
        }
    }

    [Fact]
    public void A_text_field_that_grows_shows_its_text_from_the_start()
    {
        TextField field = new() { Size = new(60, 50) };
        // The field is widened from within its own Changed event, so the scroll offset has to be
        // right for the new width, not for the 60 it had when the text was set.
        field.Changed.Subscribe(_ => field.Width = field.PreferredWidth);
        canvas.Children.Add(field);
        Interface.Focus = field;
        field.Text = "a name that is longer than the field was";
        Assert.Equal(0, field.Label.X);
        field.Width = 60;
        // Narrow again, the field no longer holds the text, and the label moves left to keep its
        // end in view.
        Assert.True(field.Label.X < 0);
    }

    [Theory]
    [InlineData(null, "x"), InlineData(KeyCode.Backspace, "x"), InlineData(KeyCode.Delete, "x")]
    [InlineData(KeyCode.End, "Otterx"), InlineData(KeyCode.Home, "xOtter")]
    public void A_selected_text_is_replaced_unless_the_caret_is_moved_first(KeyCode? first, string expected)
    {
        // Backspace and Delete empty the field, so the x stands alone. End and Home drop the
        // selection and only set where the x goes.
        TextField field = new() { Size = new(300, 50), Text = "Otter" };
        canvas.Children.Add(field);
        field.SelectAll();
        if (first is { } key) keys.Tap(key);
        keys.Type("x");
        GameLoop.Step();
        Assert.Equal(expected, field.Text);
    }

    [Fact]
    public void A_drop_down_lies_over_everything_while_it_is_open()
    {
        DropDown choice = new() { Size = new(200, 50), Options = ["one", "two", "three"], Children = { new Label() } };
        // It reaches from -330 to -30, directly under the drop-down, which ends at -25. A tap on
        // an open option would hit this button if the list did not lie above it.
        Button below = new() { Size = new(200, 300), Y = -180 };
        canvas.Children.Add(choice);
        canvas.Children.Add(below); // a later sibling, where the list will hang
        var clicks = 0;
        below.OnClick = () => clicks++;
        var heard = new List<int>();
        choice.Changed.Subscribe(heard.Add);

        fingers.Tap(choice);
        GameLoop.Step();
        Assert.True(choice.IsOpen);
        fingers.Tap((Element)choice.Find("Options")!.Children[1]);
        Assert.Equal("two", choice.SelectedText);
        Assert.Equal("two", choice.Label!.Text);
        Assert.False(choice.IsOpen);

        fingers.Tap(choice);
        fingers.Tap(new System.Numerics.Vector2(5, 5)); // beside the list
        Assert.False(choice.IsOpen);
        fingers.Tap(choice);
        keys.Tap(KeyCode.Escape);
        Assert.False(choice.IsOpen);
        // An unknown option must raise no change, so the one message heard is still the index 1 of
        // "two".
        choice.SelectedText = "four";
        Assert.Equal([1], heard);
        Assert.Equal(0, clicks);
    }
}
