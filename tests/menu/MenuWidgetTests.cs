/*
 * Tests single menu widgets in an otherwise bare scene, without opening the whole menu. OnCanvas
 * puts an element where it is active and laid out, and the tests then move the clock with
 * GameLoop.Run and read the widget's state. Many of the run lengths are chosen to land just before
 * or after a change, so they depend on the widgets' own durations.
 */
using Game.Backend;
using Game.Content;
using Game.Menu;
using Game.Progression;
using Game.Shop;
using GameEngine;
using static Game.Menu.MenuItemStorageBehaviour;

namespace Tests.Menu;

public class MenuWidgetTests : EngineTest
{
    /// <summary>
    /// Returns the same element, so that a test can create it, place it and keep it in one
    /// expression.
    /// </summary>
    T OnCanvas<T>(T element) where T : Element
    {
        Scene.Add(new Canvas { Children = { element } });
        return element;
    }

    /// <summary>
    /// An amount of 0 gives icon 1 and int.MaxValue gives icon 6, the ends of the range. A pass and
    /// a box without a name both give the bronze chest.
    /// </summary>
    [Fact]
    public void Icons_are_clamped_to_their_sizes_and_fall_back_to_the_bronze_chest()
    {
        (Sprite Expected, Sprite? Found)[] cases =
        [
            (Pictures.Of(Currency.Soft, 3), GetProductIcon(ProductType.Soft, 3)),
            (Pictures.Of(Currency.Hard, 1), GetProductIcon(ProductType.Hard, 0)),
            (Pictures.Of(Currency.Soft, 6), GetProductIcon(ProductType.Soft, int.MaxValue)),
            (Pictures.Of(BoxType.Premium2, isLarge: true), GetProductIcon(ProductType.Box, (int)BoxType.Premium2)),
            (Pictures.Of(BoxType.Bronze, isLarge: true), GetProductIcon(ProductType.Pass, -1)),
            (Pictures.Of(Currency.Soft, 2), GetRewardIcon(RewardType.Soft, "900")),
            (Pictures.Of(BoxType.Gold), GetRewardIcon(RewardType.Box, "gold")),
            (Pictures.Of(BoxType.Bronze), GetRewardIcon(RewardType.Box, null)),
        ];
        Assert.All(cases, pair => Assert.Same(pair.Expected, pair.Found));
        Assert.Null(GetWeaponIcon(WeaponTypes.All));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_toggle_brings_back_the_object_that_it_has_hidden(bool invert)
    {
        // Both rows begin with the follower hidden. It must still hear the toggle while it is
        // inactive, or it could not come back.
        var toggle = OnCanvas(new Toggle { IsOn = invert });
        var follower = OnCanvas(new Element());
        follower.Add(new DependsTogleEnableBehaviour { Togle = toggle, Invert = invert });
        Assert.False(follower.Active);
        toggle.IsOn = !invert;
        Assert.True(follower.Active);
    }

    [Fact]
    public void Toasts_stand_side_by_side_and_idle_ones_are_reused()
    {
        var list = Scene.Add(MessageView.Build()).Children[0];
        MessageControllerBehaviour.ShowMessage("one");
        GameLoop.Run(2);
        MessageControllerBehaviour.ShowMessage("two");
        GameLoop.Run(1);
        Assert.Equal(["one", "two"], Views.Texts);

        // This is 3.3 s after the first toast, which has run out, while the second is only 1.3 s
        // old.
        GameLoop.Run(0.3);
        MessageControllerBehaviour.ShowMessage("three");
        GameLoop.Run(0.3);
        Assert.Equal(["two", "three"], Views.Texts);
        // Repeating the text that is already showing adds no toast.
        MessageControllerBehaviour.ShowMessage("three");
        GameLoop.Run(0.3);
        Assert.Equal(["two", "three"], Views.Texts);
        // Three texts were shown by two children, so the third took over an idle one.
        Assert.Equal(2, list.Children.Count);
    }

    [Fact]
    public void A_countdown_catches_up_after_being_hidden_and_ends_once()
    {
        var timer = TimerBehaviour.Build();
        OnCanvas(timer.View);
        var ends = 0;
        timer.StartTimer(Clock.UtcNow.AddSeconds(9.5), ms => $"{ms / 1000:0.0}", "over").Listen(_ => ends++);
        GameLoop.Run(1.2, 0.1);
        // After 1.2 s there are 8.3 s left, but the text is still that of the last refresh at one
        // second: 9.5 - 1 = 8.5.
        Assert.Equal("8.5", timer.TimerText.Text);

        timer.View.Active = false;
        GameLoop.Run(6, 0.1);
        timer.View.Active = true;
        // Showing it again refreshes the text at once: 9.5 - 7.2 = 2.3. The hidden time has
        // counted.
        Assert.Equal(("2.3", 0), (timer.TimerText.Text, ends));

        GameLoop.Run(6, 0.1);
        Assert.Equal(("OVER", 1), (timer.TimerText.Text, ends));
    }

    [Fact]
    public void A_countdown_that_was_turned_off_stays_off_when_it_is_shown_again()
    {
        var timer = TimerBehaviour.Build();
        OnCanvas(timer.View);
        timer.StartTimer(Clock.UtcNow.AddSeconds(2), _ => "counting").Listen(_ => Assert.Fail("It ended."));
        timer.TurnOffTimer();
        timer.SetText("mine");
        // Being shown again is what makes a running countdown catch up, so here it could wrongly
        // replace the text or restart.
        timer.View.Active = false;
        timer.View.Active = true;
        GameLoop.Run(3, 0.1);
        Assert.Equal("mine", timer.TimerText.Text);
    }

    [Fact]
    public void The_animations_leave_their_object_at_its_own_scale()
    {
        // The scale is 2, so an animation that returns to 1 instead of the object's own scale
        // would be noticed.
        var plate = OnCanvas(new Plate { Size = new(100), Scale = 2, Active = false });
        var popIn = plate.Add(new BounceAnimation { OnEnable = true });
        popIn.Play();
        Assert.Equal((true, 0), (plate.Active, plate.Scale));
        GameLoop.Run(1);

        var attention = BounceWithBlinkAnimation.Build(plate);
        attention.SetState(true);
        // The run ends at a moment when the pulse is above its resting size. Switching it off must
        // restore the scale at once, with no further run.
        GameLoop.Run(3.64, 0.02);
        Assert.True(plate.Scale > 2.02f);
        attention.SetState(false);
        Assert.Equal(2, plate.Scale, 0.001f);

        popIn.PlayReverse();
        GameLoop.Run(1);
        Assert.False(plate.Active);
    }

    /// <summary>
    /// One page back from the first leads to the last: index 2 of three, or index 0 again if there
    /// is only one.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(3, 2)]
    public void A_pager_wraps_around_and_leaves_one_page_active(int count, int expected)
    {
        PageBehaviour[] pages =
            [.. Enumerable.Range(0, count).Select(i => OnCanvas(new Element { Active = i == 0 }).Add(new PageBehaviour()))];
        var pager = OnCanvas(new Element()).Add(new PageControlBehaviour<PageBehaviour> { Pages = pages, LockPanel = new() });
        pager.ShowPrevPage();
        GameLoop.Run(0.3);
        // The expected page must be fully faded in, and the next check makes sure that the one it
        // replaced is inactive.
        Assert.Equal([pages[expected]], pages.Where(page => page.View is { Active: true, Opacity: 1 }));
        Assert.Single(pages, page => page.View.Active);
    }
}
