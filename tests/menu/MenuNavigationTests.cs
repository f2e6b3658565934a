/*
 * Checks the root menu's wiring by reflection, by sound and by walking through it. Unset lists the
 * root's own properties that hold nothing, and the first test compares that list between the two
 * layouts. The walk opens every listed button and building in turn and comes back with Escape,
 * collecting the screens that it reached.
 */
using Game.Menu;
using Game.Ui;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Menu;

/// <summary>The root's buttons and items are optional, so one that a feature forgot to hand in would fail silently.</summary>
public class MenuNavigationTests : MenuTest
{
    /// <summary>
    /// The query reads the current Menu each time it is enumerated. An empty button list counts as
    /// unset, just like null.
    /// </summary>
    static IEnumerable<string> Unset => typeof(RootMenuNavigationBehaviour).GetProperties()
        .Where(property => property.DeclaringType == typeof(RootMenuNavigationBehaviour))
        .Where(property => property.GetValue(Menu) is null or List<Button> { Count: 0 })
        .Select(property => property.Name);

    [Fact]
    public void Every_button_and_screen_of_the_root_is_wired_in_one_of_the_two_layouts()
    {
        Open(new HomePage());
        // The names are copied now, because the query would read the second menu once that is
        // open. A property may be unset in one layout but not in both.
        string[] unsetInTown = [.. Unset];
        Sandbox.SetRemote("ab_newMenuEnabled", "false");
        Sandbox.OpenMenu();
        Assert.Empty(Unset.Intersect(unsetInTown));
    }

    [Theory]
    [InlineData("Leaderboard")] // plays the click itself
    [InlineData("default")] // the bullets' colour does not
    public void A_button_clicks_exactly_once(string name)
    {
        Open(new HomePage());
        var click = Game.Content.Sounds.Table.First(entry => entry.Sound == Sound.ButtonClick).Clip;
        var sounds = Find<ButtonSoundBehaviour>().Object;
        Views.Tap(name);
        // A click that is played twice would leave two sources playing the same clip.
        Assert.Single(sounds.GetAllInChildren<AudioSource>(), source => source.IsPlaying && source.Clip == click);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Each_button_of_the_first_view_opens_another_screen_and_escape_leads_back(bool hasHubTown)
    {
        Open(hasHubTown ? new HomePage() : new ClassicPage());
        Button?[] buttons =
        [
            Menu.ShopButtonV1, Menu.ShopButtonV2, Menu.ProfileButtonV1, Menu.ProfileButtonV2, Menu.CollectionButton, Menu.CustomizeButton,
            Menu.SuperAbilitiesButton, Menu.RewardsButton, Menu.LevelProgressButton, Menu.FriendButton, Menu.LeaderboardButton,
            Menu.OlympiadButton, Menu.SettingsButton, Menu.BattlePassButton.Find(button => button.ActiveInTree),
        ];
        Action[] buildings = hasHubTown
            ? [.. Find<HubTownBehaviour>().NavigateBuildBehaviours.Select(building => (Action)building.OnClick)]
            : [];
        // The starting screen is in the set from the beginning, so a button that opens nothing
        // adds no entry. It is subtracted again in the final count.
        var opened = new HashSet<UiNavogationItemBehaviour> { Menu.CurrentItem! };
        // OfType drops the buttons that are null in this layout.
        Action[] ways = [.. buttons.OfType<Button>().Select(button => (Action)(() => Views.Tap(button))), .. buildings];
        foreach (var open in ways)
        {
            open();
            Settle(1);
            opened.Add(Menu.CurrentItem!);
            // Some ways may need more than one Escape. After three the walk gives up and the next
            // check fails.
            for (var i = 0; i < 3 && Menu.CurrentItem != Menu.HubTownItem; i++) Press(KeyCode.Escape);
            Assert.Same(Menu.HubTownItem, Menu.CurrentItem);
        }
        Assert.Equal(12, opened.Count - 1);
    }
}
