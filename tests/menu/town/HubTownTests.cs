/*
 * Checks the town of the menu: collecting from its buildings, opening their screens, and keeping
 * them visible and free of the interface. Clicks go to screen pixels computed from a building's
 * position, so they pass through the camera like a player's. Results are read from the player's
 * balances and from the bubbles that show each stock. Several tests make the backend fail or lose
 * a reply, and then expect the town to catch up.
 */
using System.Numerics;
using Game.Backend;
using Game.Content.Town;
using Game.Menu;
using Game.Shop;
using Game.Ui;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Menu;

public sealed class HubTownTests : MenuTest
{
    [Fact]
    public void A_click_collects_the_stock_and_another_says_when_there_is_more()
    {
        Open(new TownPage());
        var soft = Player.Soft;
        Assert.Equal(["20", "24 000", "2 000"], Stocks());

        Click("Bank");
        Assert.Equal(soft + 24, Player.Soft);
        // The bubbles show soft and hard currency a thousandfold, so 24 000 stands for the 24 just
        // gained. An emptied building loses its bubble, which moves the later entries of the list
        // forward.
        Assert.Equal(["20", "2 000"], Stocks());

        Click("Bank");
        Assert.Contains(Views.Texts, text => text.StartsWith("Work is in full swing! ") && text.Contains("15"));
        // At this scale a settled second lasts about a thousand seconds on the clock, enough for
        // the bank to gain one, shown as 1 000.
        Clock.Scale = 1000;
        Settle(1);
        Assert.Contains("1 000", Stocks());
    }

    [Fact]
    public void Food_that_does_not_fit_stays_in_the_farm_and_a_full_player_asks_for_none()
    {
        Open(new TownPage());
        Views.Tap(Bubble(Currency.Corn).Button);
        Settle(2);
        // The farm held 20 and keeps 17, so 3 fitted and the player is now full at 20.
        Assert.Equal((20, "17"), (Player.Corn, Stocks()[0]));

        var asked = false;
        // The flag stays set once a path under /builds has been requested, so a single call to the
        // backend during the click would be noticed.
        Sandbox.Backend.Interceptor = context => Task.FromResult(asked |= context.Request.Path.StartsWithSegments("/builds"));
        Click("Farm");
        Assert.False(asked);
    }

    [Fact]
    public void A_failed_collection_changes_nothing_and_can_be_repeated()
    {
        Open(new TownPage());
        var hard = Player.Hard;
        using (Sandbox.Fail("/builds/collect")) Click("Mine");
        Assert.Equal((hard, "2 000"), (Player.Hard, Stocks()[2]));

        Click("Mine");
        Assert.Equal(hard + 2, Player.Hard);
    }

    [Fact]
    public void A_collection_whose_reply_is_lost_shows_once_the_backend_answers_again()
    {
        Open(new TownPage());
        var hard = Player.Hard;
        // The collection's reply gets lost while the player cannot be fetched either, so the
        // client has no way to learn of the gain. The balance must stay as it was until /player
        // answers again.
        Executor.Transport = new LosingTransport(Executor.Transport, "builds/collect");
        using (Sandbox.Fail("/player"))
        {
            Click("Mine");
            Settle(5);
        }
        Assert.Equal(hard, Player.Hard);

        Settle(3);
        // A gain of exactly 2 with an empty stock shows that the collection counted once, although
        // its reply never arrived.
        Assert.Equal((hard + 2, 0), (Player.Hard, HubTownBehaviour.GetBuild(Currency.Hard)!.Count));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Without_its_list_the_town_has_no_stock_until_the_window_gets_the_focus_or_the_machine_wakes_up(bool wakesUp)
    {
        Open(new TownPage());
        // The menu is opened anew while the list fails, so this town starts without builds. The
        // click on the bank must cope with that.
        using (Sandbox.Fail("/builds")) Sandbox.OpenMenu();
        Click("Bank");
        Assert.Null(HubTownBehaviour.GetBuild(Currency.Soft));
        Assert.Empty(Stocks());

        if (wakesUp) Scenes.Broadcast(static component => component.RunResumed());
        else Scenes.Broadcast(static component => component.RunFocused());
        Settle();
        Assert.Equal(24, HubTownBehaviour.GetBuild(Currency.Soft)!.Count);
    }

    [Theory]
    [InlineData("Armory", "ARMORY", NavigationItems.CollectionScreen)]
    [InlineData("Home", "CUSTOMIZATION", NavigationItems.Customize)]
    [InlineData("Laboratory", "SKILLS", NavigationItems.SuperAbilities)]
    [InlineData("PrizeTent", "REWARDS", NavigationItems.Rewards)]
    [InlineData("Monument", "LEVEL REWARDS", NavigationItems.LevelProgress)]
    public void A_building_shows_its_name_under_the_mouse_and_opens_its_screen(string building, string name, NavigationItems screen)
    {
        Open(new TownPage());
        Assert.DoesNotContain(name, Views.Texts);
        Views.Pointer.Hover(PixelOf(building));
        Settle();
        Assert.Contains(name, Views.Texts);

        Click(building);
        Assert.Equal(screen, Menu.CurrentItem!.NavigationItem);
        Press(KeyCode.Escape);
        // Three bubbles mean that Escape led back to the town and that the click on the building
        // collected nothing.
        Assert.Equal(3, Stocks().Length);
    }

    [Fact]
    public void A_building_under_the_mouse_bounces_in_front_of_its_picture_and_never_uncovers_it()
    {
        Open(new TownPage());
        Views.Pointer.Hover(PixelOf("Bank"));
        Settle();
        var cutOut = Building("Bank").Get<HubBuildHighlight>()!.Sprite;
        var sizes = new List<float>();
        for (var seconds = 0.0; seconds < 5; seconds += 0.02)
        {
            GameLoop.Step(0.02);
            Assert.Equal(Color.White, cutOut.Tint);
            // The length of the transformed unit vector is the cut-out's horizontal scale. Its
            // minimum over five seconds must be 1, since a smaller cut-out would uncover the
            // painted building behind it, and a maximum above 1 shows that it moves at all.
            sizes.Add(Vector3.TransformNormal(Vector3.UnitX, cutOut.Object.World).Length());
        }
        Assert.Equal(1, sizes.Min(), 1e-4f);
        Assert.True(sizes.Max() > 1);
    }

    [Fact]
    public void No_building_or_bubble_lies_under_the_interface_in_any_window()
    {
        Open(new TownPage());
        Settle(3);
        foreach (var (width, height) in Views.WindowShapes)
        {
            Screen.Resize(width, height);
            Settle();
            // The count comes first, because a bubble that is not shown could pass the check for
            // covered spots without proving anything.
            Assert.Equal(TownSite.All.Count, Scenes.AllComponents<HubBuildBubble>().Count(bubble => bubble.IsShown));
            foreach (var bubble in Scenes.AllComponents<HubBuildBubble>())
                AssertUncovered(bubble.Button, bubble.Button.ToScreen(bubble.Button.Corner), bubble.Button.ToScreen(-bubble.Button.Corner));
            foreach (var site in TownSite.All)
                AssertUncovered(Building(site.Name), PixelOf(site.Name, site.Min), PixelOf(site.Name, site.Max));
        }
    }

    static void AssertUncovered(SceneObject what, Vector2 corner, Vector2 opposite)
    {
        // The 25 points form a grid of five by five that includes the corners. For i = 7 the steps
        // are (2, 1), which is half of the way across and a quarter of the way up or down.
        for (var i = 0; i < 25; i++)
        {
            var cover = Interface.ElementAt(Vector2.Lerp(corner, opposite, new Vector2(i % 5, i / 5) / 4));
            Assert.False(cover?.GetInParents<FirstMenuViewNavigationBehaviour>() != null,
                $"{cover} covers {what} at {Screen.Width} pixels");
        }
    }

    static HubBuildResourceBubble Bubble(Currency currency) =>
        Find<HubTownBehaviour>().ResourceBuildBehaviours.First(building => building.ResourceType == currency).ResourceBubble;

    /// <summary>The texts of the bubbles that are shown: food, soft and hard currency.</summary>
    static string[] Stocks() =>
    [
        .. Find<HubTownBehaviour>().ResourceBuildBehaviours
            .Where(building => building.ResourceBubble.IsRunning)
            .Select(building => building.ResourceBubble.CountText.Text),
    ];

    static SceneObject Building(string name) => Scenes.AllComponents<HubBuildHighlight>().Single(one => one.Object.Name == name).Object;

    /// <summary>
    /// The offset is in world units from the building's position. Without one, the point lies one
    /// unit above it, on the building itself and not at its foot.
    /// </summary>
    static Vector2 PixelOf(string building, Vector2? fromFoot = null) =>
        Camera.Main!.ToScreen(Building(building).Position + new Vector3(fromFoot ?? Vector2.UnitY, 0)).AsVector2();

    static void Click(string building)
    {
        Views.Pointer.Tap(PixelOf(building));
        Settle(2);
    }
}
