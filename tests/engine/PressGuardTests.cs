/*
 * Checks which presses count and which are refused because they come too soon after something
 * changed on screen. Buttons write their name into heard when clicked, so its content and order
 * are the result. Buttons added with the same x lie on top of each other, the latest uppermost, so
 * a press can reach what was covered a moment ago. The waits between the clicks decide the
 * outcome, and changing one can change what a test proves.
 */
using GameEngine;

namespace Tests.Engine;

public class PressGuardTests : EngineTest
{
    readonly Canvas canvas;
    readonly List<string> heard = [];

    public PressGuardTests() => canvas = Scene.Add(new Canvas());

    Button Add(string name, float x = 0)
    {
        // OnClick is a plain delegate: += in a test adds a step after the note in heard, while =
        // replaces the note.
        var button = new Button(name) { Size = new(200, 100), X = x, OnClick = () => heard.Add(name) };
        canvas.Children.Add(button);
        return button;
    }

    /// <summary>Clicks as a quick hand does: every 0.18 s.</summary>
    void Click(Element element, int times = 1)
    {
        for (var i = 0; i < times; i++)
        {
            Views.Pointer.Tap(element);
            // Time also passes after the last click, which counts towards the next wait.
            GameLoop.Run(0.15);
        }
    }

    [Fact]
    public void What_has_just_begun_to_be_usable_takes_no_press()
    {
        // Lies under the other button, so an empty list also proves that a refused press does not
        // fall through.
        Add("below");
        var button = Add("buy");
        Plate cover = new() { Size = new(400), Active = false };
        canvas.Children.Add(cover);
        (string Change, Action Before, Action Begin)[] changes =
        [
            ("shown", () => button.Active = false, () => button.Active = true),
            ("enabled", () => button.Interactable = false, () => button.Interactable = true),
            ("uncovered", () => cover.Active = true, () => cover.Active = false),
            ("with another action", () => { }, button.Renew),
        ];
        foreach (var (change, before, begin) in changes)
        {
            before();
            // Long enough for the state before the change to be an old one.
            GameLoop.Run(1);
            begin();
            // The first click comes 0.2 s after the change and is refused; the second comes more
            // than 0.7 s after it and counts.
            GameLoop.Run(0.2);
            Click(button);
            Assert.True(heard.Count == 0, $"{change}: {string.Join(' ', heard)}");
            GameLoop.Run(0.4);
            Click(button);
            Assert.Equal(["buy"], heard);
            heard.Clear();
        }

        // Frames that nobody saw do not count as time to look.
        button.Renew();
        // A single frame of 2 s: time enough by the clock, but nothing was shown in between.
        GameLoop.Step(2);
        Click(button);
        Assert.Empty(heard);
    }

    [Fact]
    public void The_second_half_of_a_double_click_counts_only_on_what_took_the_first()
    {
        var below = Add("below");
        var popup = Add("popup");
        popup.OnClick += () => popup.Active = false;
        GameLoop.Run(1);
        // The first click closes the popup, and the other four land on the button below. As they
        // follow quickly they are still refused, though the last comes more than half a second
        // after the first.
        Click(popup, times: 5);
        Assert.Equal(["popup"], heard);
        GameLoop.Run(0.5);
        // Here the button took the first click itself, so the quick ones after it count too.
        Click(below, times: 3);
        Assert.Equal(["popup", "below", "below", "below"], heard);

        // Another place is another click.
        heard.Clear();
        var other = Add("other", 300);
        GameLoop.Run(1);
        Click(below);
        Click(other);
        Assert.Equal(["below", "other"], heard);

        // What has cost something is not repeated, however fast and often the hand clicks.
        heard.Clear();
        below.OnClick += PressGuard.Spend;
        GameLoop.Run(1);
        Click(below, times: 6);
        Assert.Equal(["below"], heard);
        GameLoop.Run(0.5);
        Click(below);
        Assert.Equal(["below", "below"], heard);
    }

    [Fact]
    public void Two_meant_purchases_at_the_same_place_both_count()
    {
        var buy = new Button("buy") { Size = new(200, 100), TakesPayment = true, OnClick = () => heard.Add("buy") };
        buy.OnClick += PressGuard.Spend;
        canvas.Children.Add(buy);
        GameLoop.Run(1);
        Click(buy);
        // With the 0.15 s of Click this leaves 0.75 s between the purchases, enough for the second
        // to be meant.
        GameLoop.Run(0.6);
        Click(buy);
        Assert.Equal(["buy", "buy"], heard);
    }

    [Fact]
    public void Clicking_on_after_the_last_card_is_refused_for_a_second_at_most()
    {
        Add("buy");
        var cards = Add("card");
        cards.TakesEveryPress = true;
        // Runs after the name was added, so the third card makes the count 3 and hides the pile.
        cards.OnClick += () => cards.Active = heard.Count < 3;
        // Taps come 0.7 s apart. The fourth falls on the buy button 0.7 s after the cards went and
        // is refused; the fifth, after 1.4 s, counts.
        for (var i = 0; i < 5; i++)
        {
            Views.Pointer.Tap(cards);
            GameLoop.Run(0.7);
        }
        Assert.Equal(["card", "card", "card", "buy"], heard);
    }

    [Fact]
    public void A_refused_press_still_drags_the_list_under_it_and_clicks_nothing()
    {
        var list = new ScrollView { Size = new(200, 400), X = 300, OnClick = () => heard.Add("list") };
        var row = new Button("row") { Anchor = Anchor.Top, Size = new(200, 1000), OnClick = () => heard.Add("row") };
        list.Content.Height = 1000;
        list.Content.Children.Add(row);
        canvas.Children.Add(list);
        // The list has only just appeared, so its tap is refused, and so is the press that begins
        // the drag.
        Views.Pointer.Tap(list);
        Views.Pointer.Drag(list, new(0, 60));
        Assert.InRange(list.ContentPosition.Y, 55, 80);
        Assert.Empty(heard);
    }

    [Fact]
    public void What_is_still_being_typed_when_its_field_goes_answers_nothing()
    {
        var field = new TextField { Size = new(200, 60), X = -300 };
        canvas.Children.Add(field);
        Add("accept").Add(new KeyFinger(KeyCode.Enter));
        Interface.Focus = field;
        GameLoop.Run(1);
        Views.Keys.Tap(KeyCode.A);
        field.Active = false;
        // Enter comes about 1.6 s after the field went, but only 0.4 s after the key before it.
        // Typing on keeps the wait alive; a second of quiet ends it.
        foreach (var key in (KeyCode[])[KeyCode.A, KeyCode.B, KeyCode.C, KeyCode.Enter])
        {
            GameLoop.Run(0.4);
            Views.Keys.Tap(key);
        }
        Assert.Empty(heard);
        GameLoop.Run(1);
        Views.Keys.Tap(KeyCode.Enter);
        Assert.Equal(["accept"], heard);
    }

    [Fact]
    public void The_second_half_of_a_double_click_leaves_the_focus_to_the_field_that_the_first_half_opened()
    {
        var popup = new Plate { Size = new(600), Active = false };
        var field = new TextField { Size = new(200, 50), Y = 200 };
        popup.Children.Add(field);
        var open = Add("open");
        // Replaces the handler from Add, so this button leaves nothing in heard.
        open.OnClick = () =>
        {
            popup.Active = true;
            Interface.Focus = field;
        };
        canvas.Children.Add(popup);
        GameLoop.Run(1);
        // Taken before the popup covers the button. The field sits 200 units away, so the second
        // tap hits the bare plate.
        var place = open.ToScreen(open.Center);
        Click(open);
        Views.Pointer.Tap(place);
        Assert.True(field.HasFocus);
        GameLoop.Run(1);
        // The same tap after a pause is a click of its own and does take the focus away.
        Views.Pointer.Tap(place);
        Assert.False(field.HasFocus);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_double_click_on_a_toggle_counts_once_also_where_every_press_counts(bool takesEveryPress)
    {
        canvas.TakesEveryPress = takesEveryPress;
        var list = new Button("list") { Size = new(200, 100), IsToggle = true, OnClick = () => heard.Add("list") };
        canvas.Children.Add(list);
        GameLoop.Run(1);
        // A second quick click would switch the toggle straight back.
        Click(list, times: 2);
        Assert.Equal(["list"], heard);
        GameLoop.Run(0.3);
        Click(list);
        Assert.Equal(["list", "list"], heard);
    }

    [Fact]
    public void Keys_obey_the_same_rules_but_escape_and_exempt_elements_take_every_press()
    {
        Button ok = Add("ok"), close = Add("close", 300), card = Add("card", -300);
        ok.Add(new KeyFinger(KeyCode.Enter));
        close.Add(new KeyFinger(KeyCode.Escape));
        card.TakesEveryPress = true;

        // The buttons are brand new, so Enter is refused, while Escape and the exempt card count
        // at once.
        Views.Keys.Tap(KeyCode.Enter);
        Views.Keys.Tap(KeyCode.Escape);
        Click(card, times: 10);
        Assert.Equal(["close", .. Enumerable.Repeat("card", 10)], heard);

        heard.Clear();
        ok.OnClick += PressGuard.Spend;
        GameLoop.Run(1);
        Views.Keys.Tap(KeyCode.Enter);
        // The first Enter has spent something, so the repeat is refused; Escape still gets through
        // right after it.
        Views.Keys.Tap(KeyCode.Enter);
        Views.Keys.Tap(KeyCode.Escape);
        Assert.Equal(["ok", "close"], heard);
    }
}
