/*
 * Covers the track of level rewards, from reading a table row to claiming rewards, and the popup
 * that announces a new level. Most tests open a page, let the track glide to its target, then
 * check which cells can be reached and which rewards are still pending. Claims go through the
 * backend, so pending rewards and balances are compared before and after. Two page classes at the
 * end prepare the backend before the menu loads.
 */
using Game.Backend;
using Game.Loadout;
using Game.Menu;
using Game.Progression;
using Game.Shop;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Progression;

public class LevelTrackTests : MenuTest
{
    /// <summary>
    /// Simulated time to let pass until the track has stopped gliding; a cell checked earlier could
    /// still be on the move.
    /// </summary>
    const double GlideSeconds = 7;

    static LevelProgressBehaviour Track => Menu.LevelProgress!;

    static int[] Pending => [.. Player.ProgressRewards!.Select(reward => reward.Index)];

    /// <summary>
    /// The track reuses a few cells, so a level without a cell and one whose cell cannot be reached
    /// both count as out of sight.
    /// </summary>
    static bool IsInSight(int level) => Views.TryFind($"Reward {level}") is { IsReachable: true };

    /// <summary>
    /// The order of kinds decides and an empty string names nothing. In the first row the mines win
    /// over the gold; in the second the empty gold is passed over and the box wins over the skin;
    /// the third ends as a box without a value.
    /// </summary>
    [Theory]
    [InlineData("""{"mineCount":"3","hard":"50"}""", RewardType.Trap, "3")]
    [InlineData("""{"hard":"","boxType":"gold","skinId":"Suit"}""", RewardType.Box, "gold")]
    [InlineData("""{"skill":"100","soft":""}""", RewardType.Box, null)]
    public void A_row_gives_the_first_kind_that_it_names(string row, RewardType type, string? value)
    {
        var reward = new LevelReward(Json.FromJson<LevelRewardDef>(row)!);
        Assert.Equal((type, value), (reward.Type, reward.Value));
    }

    [Fact]
    public void The_track_leads_from_the_newest_reward_through_all_that_wait_to_the_next_level()
    {
        Open(new LevelsPage());
        Settle(GlideSeconds);
        // The view runs from the newest reward at 13 to level 16, with 12 already outside.
        Assert.Equal([true, true, false], ((int[])[13, 16, 12]).Select(IsInSight));
        Assert.Equal("712", Views.TextOf("Points"));
        var (kits, hard) = (Player.AidKitCount, Player.Hard);

        // The claim fails on purpose: both rewards must stay pending, so that they can be claimed
        // later.
        using (Sandbox.Fail("/progress/rewards")) Press(KeyCode.Enter);
        Assert.Equal([10, 13], Pending);
        Tap("Reward 14");
        Assert.Contains("AVAILABLE : LEVEL 14", Views.Texts);
        // After the look at level 14 the first tap on 13 claims nothing; the second one takes the
        // reward.
        Tap("Reward 13");
        Assert.Equal([10, 13], Pending);
        Tap("Reward 13");
        Assert.Equal(kits + 4, Player.AidKitCount);

        // With 13 taken, the track glides on to the reward at 10 that still waits.
        Settle(GlideSeconds);
        Assert.True(IsInSight(10));
        Tap("Get");
        Assert.Equal(hard + 15, Player.Hard);
        Assert.Contains("AVAILABLE : LEVEL 14", Views.Texts);
        Press(KeyCode.Escape);
        Assert.Null(Views.TryFind("Reward waits"));
    }

    [Fact]
    public void The_wheel_stops_the_glide_and_reaches_both_ends_with_a_few_cells()
    {
        Open(new LevelsPage());
        Views.Pointer.Hover(Views.Find("Levels"));
        // Turned while the opening glide is under way. Level 1 is still in sight after the full
        // glide time, so the glide has not gone on.
        Views.Pointer.Wheel(200);
        Settle(GlideSeconds);
        Assert.True(IsInSight(1));

        Views.Pointer.Wheel(-200);
        Settle(2);
        Assert.True(IsInSight(60));
        var cells = Scenes.AllComponents<LevelRewardBehaviour>(alsoInactive: true).ToArray();
        // Sixty levels are shown by at most eleven cells, hidden ones included.
        Assert.InRange(cells.Length, 7, 11);
        // Limited to active cells, as the search returns hidden ones too. The last level has
        // nothing after it, so its line is off.
        Assert.False(cells.Single(cell => cell.Root.Active && cell.Button.Name == "Reward 60").Point.ProgressLine.Active);
        Assert.Equal(1, Views.OpacityOf(Views.Find("GODLIKE")));
    }

    [Fact]
    public void A_locked_skill_leads_to_its_level_and_the_badge_there_leads_back()
    {
        Open(new SkillsLockedPage());
        Tap("UNLOCK AT LEVEL 8");
        Settle(GlideSeconds);
        Assert.True(IsInSight(8));

        Tap($"{SuperAbilityType.Acceleration}");
        Assert.Contains("AVAILABLE : LEVEL 8", Views.Texts);
        Tap("INFO");
        Assert.Same(Menu.SuperAbilities!.NavigationItem, Menu.CurrentItem);
    }

    [Fact]
    public void A_table_that_failed_to_load_is_asked_for_again_at_the_next_opening()
    {
        Open(new NoLevelTablePage());
        Assert.False(IsInSight(1));
        Press(KeyCode.Escape);

        // The page set up a failure without an end, so it is lifted by hand before the second
        // opening.
        Sandbox.Backend.Interceptor = null;
        Tap("Level");
        Assert.Contains("GET!", Views.Texts);
    }

    [Fact]
    public void The_experience_of_the_highest_level_is_a_full_bar()
    {
        // The position between the bounds would be 880 of 1000, a fill of 0.88. The highest level
        // shows 1 instead, and its own experience on both sides of the text.
        Assert.Equal((1, "14880/14880"), (new LevelExperience(14000, 14880, 15000).Fill, new LevelExperience(14000, 14880, 15000).Text));
    }

    [Theory]
    [InlineData(10, 13, "LEVEL 13")]
    [InlineData(15, 16, "NEW RANK")]
    public void A_new_level_is_announced_once_and_its_button_leads_to_the_reward(int previous, int level, string announcement)
    {
        // Whoever has pressed "Try again" does not see the menu, and is told after the next match.
        SearchMatchBehaviour.RestartMatchEnabled = true;
        Open(new GreetingPage(level) { Edit = saved => saved.Player.Settings!.PreviousLevel = previous });
        Settle(2);
        Assert.True(SearchMatchBehaviour.Instance!.IsSearching);
        Assert.False(Find<LevelUpScreenBehaviour>().IsOpen);
        // The first menu went straight into a search, so the announcement is still due in this
        // one.
        Sandbox.OpenMenu();
        Settle(2);
        Assert.Same(Find<LevelUpScreenBehaviour>(), Menu.CurrentItem);
        Assert.Contains(announcement, Views.Texts);

        Press(KeyCode.Enter);
        Assert.Same(Track.NavigationItem, Menu.CurrentItem);
        Press(KeyCode.Enter);
        Assert.Empty(Pending);
        // Of the two cases, the reward of level 16 is a chest, which opens at once.
        Assert.Equal(level == 16, Menu.CurrentItem is BoxOpenedBehaviour);

        // The popup must not come a second time, so this menu stays on the hub.
        Sandbox.OpenMenu();
        Settle(2);
        Assert.Same(Menu.HubTownItem, Menu.CurrentItem);
    }

    sealed class NoLevelTablePage : LevelsPage
    {
        /// <summary>
        /// The result of Fail is not disposed, so the failure outlasts the opening of the menu.
        /// </summary>
        protected override void BeforeMenu() => Sandbox.Fail("/progress/levels");
    }

    sealed class GreetingPage(int level) : MenuPage
    {
        public override string About => "";
        protected override int Level => level;
        protected override bool Greets => true;

        protected override void BeforeMenu()
        {
            // With this as the single window in the order, no other popup can take its place.
            Game.Battle.Core.GameMeta.SettingsDef.PopupOrder.Windows = [new() { Id = "Level Up" }];
            // Status 204 is a success without content, so the request does not count as a plain
            // error.
            Sandbox.Fail("/match/state", status: 204);
        }
    }
}
