/*
 * Drives the navigation tree of the menu by taps, the Escape key and direct calls, and checks
 * which screens are active afterwards. The first tests open the gallery's page and read the
 * outcome through Shown and HasWayBack, so OpenPage has to run before either of them or a tap. The
 * later ones build small trees of bare items with Add below a Container and follow them through
 * the shared log of open and close events. There the order matters: an item has to exist before
 * its container enters the scene, or opening it shows nothing.
 */
using Game.Ui;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Ui;

/// <summary>Walks through the screens of the gallery, and through some of its own.</summary>
public class ScreensTests : EngineTest
{
    readonly List<string> log = [];

    static RootMenuNavigationBehaviour Root => RootMenuNavigationBehaviour.Instance!;

    /// <summary>
    /// Joins the names in the order of the children and leaves inactive ones out, so two names mean
    /// that both screens are visible at once.
    /// </summary>
    string Shown => string.Join(",", Scene.Find("Screens")!.Children.Where(o => o.Active).Select(o => o.Name));

    bool HasWayBack => Root.BackButtonObject!.Active;

    void OpenPage()
    {
        new ScreensPage().Open(Scene);
        GameLoop.Step();
    }

    [Fact]
    public void Screens_open_over_each_other_and_lead_back()
    {
        OpenPage();
        Assert.Equal(("TOWN", false), (Shown, HasWayBack));
        Views.Tap("COLLECTION");
        Assert.Equal(("COLLECTION", true), (Shown, HasWayBack));
        // The weapon's screen lies over the collection without hiding it, so both names are
        // expected, and the arrow then takes away just the upper one.
        Views.Tap("A WEAPON");
        Assert.Equal(("COLLECTION,A WEAPON", true), (Shown, HasWayBack));
        Views.Tap("return-arrow");
        Assert.Equal("COLLECTION", Shown);
        Views.Tap("return-arrow");
        Assert.Equal(("TOWN", false), (Shown, HasWayBack));
        // FRIENDS takes the place of TOWN instead of lying over it, which is why no way back
        // appears, unlike after COLLECTION.
        Views.Tap("FRIENDS");
        Assert.Equal(("FRIENDS", false), (Shown, HasWayBack));
        Views.Tap("HOME");
        Assert.Equal("TOWN", Shown);
    }

    [Fact]
    public void A_popup_of_a_deeper_screen_can_be_left_in_every_way()
    {
        OpenPage();
        // Has to start from TOWN. It can be called a second time below because TO TOWN has closed
        // the whole path by then.
        void Ask()
        {
            Views.Tap("COLLECTION");
            Views.Tap("A WEAPON");
            Views.Tap("BUY");
            Assert.Equal("COLLECTION,A WEAPON,SURE?", Shown);
        }
        Ask();
        Views.Tap("return-arrow");
        Assert.Equal("COLLECTION,A WEAPON", Shown);
        Views.Tap("BUY");
        Views.Tap("TO TOWN");
        Assert.Equal("TOWN", Shown);
        Ask();
        // Opened from code while the popup is still up: the popup and both screens below it have
        // to go, not just the topmost.
        Root.SettingsItem!.Open();
        Assert.Equal("SETTINGS", Shown);
    }

    [Fact]
    public void Escape_goes_back_while_there_is_a_way()
    {
        OpenPage();
        var keys = new ScriptedKeyboard();
        Keyboard.Device = keys;
        Views.Tap("COLLECTION");
        // The tap is scripted here and takes effect in the step that follows. The second one finds
        // TOWN with no way back and must change nothing.
        keys.Tap(KeyCode.Escape);
        GameLoop.Step();
        Assert.Equal("TOWN", Shown);
        keys.Tap(KeyCode.Escape);
        GameLoop.Step();
        Assert.Equal("TOWN", Shown);
    }

    [Fact]
    public void Home_is_found_also_when_it_was_closed()
    {
        OpenPage();
        // With TOWN closed and SETTINGS open, going home can't simply uncover what lies below;
        // TOWN has to be opened anew.
        Root.HubTownItem!.Close();
        Root.SettingsItem!.Open();
        Root.NavigateToMenu();
        Assert.Equal("TOWN", Shown);
    }

    // ---- bare items

    sealed class Container : UiNavogationItemsBehaviour
    {
        /// <summary>
        /// Takes in the items that name this container as their Parent at the moment it is created.
        /// One added later stays unregistered, as the test with the late item shows.
        /// </summary>
        protected override void Created() => InitAllChild();
    }

    /// <summary>
    /// Puts the item on an object that starts inactive, so an active object later proves that
    /// opening showed it. Both events write to log with the object's name, which lets a test check
    /// their order.
    /// </summary>
    T Add<T>(T item, string name, SceneObject? under = null) where T : UiNavogationItemBehaviour
    {
        var o = new SceneObject(name) { Active = false };
        if (under != null) under.Children.Add(o);
        else Scene.Add(o);
        o.Add(item);
        item.Opened += i => log.Add("open " + i.Object.Name);
        item.Closed += i => log.Add("close " + i.Object.Name);
        return item;
    }

    [Fact]
    public void Closing_a_covered_item_closes_what_lies_above_it_first()
    {
        var root = new Container();
        // ToArray runs the selection once. Without it each pass over items would create four new
        // objects.
        var items = "abcd".Select(name => Add(new UiNavogationItemBehaviour { Parent = root }, $"{name}")).ToArray();
        Scene.Add(new SceneObject("root")).Add(root);
        var changes = 0;
        UiNavogationItemsBehaviour.UpdatedNavigationTree += () => changes++;

        foreach (var item in items) item.Open();
        // The repeated call still raises Opened but leaves the tree alone, hence 4 changes against
        // 5 log entries.
        items[3].Open(); // again: nothing is stacked
        Assert.Equal((4, 5), (changes, log.Count));
        Assert.Equal([false, false, false, true], items.Select(i => i.Object.Active));
        Assert.All(items, item => Assert.True(item.IsOpen));

        log.Clear();
        // Closing b works down from the top: d, c, then b. The three closings count as one change
        // of the tree, from 4 to 5, and uncover a.
        items[1].Close();
        Assert.Equal(["close d", "close c", "close b"], log);
        Assert.Equal((5, items[0], true), (changes, root.CurrentItem, items[0].IsActive));
        items[2].Close(); // it is not open
        // The first step back closes a, making 6 changes. The second finds nothing open and
        // changes nothing, and the deepest current item is then the container itself.
        root.NavigateBack();
        root.NavigateBack();
        Assert.Equal((6, (object)root), (changes, root.DeepCurrentItem));
    }

    [Fact]
    public void What_nobody_registered_is_shown_nowhere()
    {
        var root = new Container();
        Scene.Add(new SceneObject("root")).Add(root);
        var late = Add(new UiNavogationItemBehaviour { Parent = root }, "late");
        late.Open();
        // The item believes itself open, but the container doesn't know it: its object stays
        // inactive and nothing becomes current.
        Assert.Equal((true, false, null), (late.IsOpen, late.Object.Active, root.CurrentItem));
    }

    [Fact]
    public void A_container_that_is_a_popup_closes_like_any_other()
    {
        var root = new Container();
        var popup = Add(new UiNavogationItemsBehaviour { Parent = root, IsPopup = true }, "popup");
        // The inner item belongs to the popup, which is itself an item of root, so closing the
        // popup has to close the inner one as well.
        var inner = Add(new UiNavogationItemBehaviour { Parent = popup }, "inner", popup.Object);
        Scene.Add(new SceneObject("root")).Add(root);
        popup.Open();
        inner.Open();
        popup.Close();
        Assert.Equal((null, false, false), (root.CurrentItem, popup.IsOpen, inner.IsOpen));
    }

    [Theory]
    [InlineData(NavigationItems.CollectionScreen, "kq_Views_arsenalScreen"),
        InlineData(NavigationItems.LevelProgress, "kq_Views_linearProgress")]
    [InlineData(NavigationItems.Shop, "")]
    public void Some_screens_are_counted(NavigationItems item, string analytic) => Assert.Equal(analytic, item.GetAnalytic());

    // ---- small parts of the menu

    enum Sorting { Name, Level, Rarity }

    sealed class SortingButton : MultiStateButtonBehaviour<Sorting>;

    [Fact]
    public void A_button_goes_through_its_states_and_round()
    {
        var button = new Button();
        var states = new[] { Sorting.Name, Sorting.Level, Sorting.Rarity }
            .Select(s => new MultiStateButtonBehaviour<Sorting>.StateObject(new SceneObject($"{s}"), s))
            .ToArray();
        foreach (var state in states) button.Children.Add(state.SceneObject!);
        var sorting = new SortingButton { Button = button, StateObjects = states };
        var seen = new List<Sorting>();
        sorting.UpdatedState.Subscribe(seen.Add);
        button.Add(sorting);
        Scene.Add(new Canvas { Children = { button } });
        // Three clicks give four values, since the starting Name is published without a click. The
        // third click wraps from Rarity to Name, and just the object of the present state is left
        // active.
        for (var i = 0; i < 3; i++) button.Click();
        Assert.Equal([Sorting.Name, Sorting.Level, Sorting.Rarity, Sorting.Name], seen);
        Assert.Equal([true, false, false], states.Select(s => s.SceneObject!.Active));
    }
}
