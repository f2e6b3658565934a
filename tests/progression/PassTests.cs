/*
 * Tests the season pass in the menu: taking rewards, buying the elite track, tasks, and the steps
 * at the end of a season. A test opens a page with a prepared player, taps through it and compares
 * balances, cells and widget text. Purchases and season changes reopen the menu, so the root
 * instance is remembered before the taps and awaited afterwards. Requests are made to fail inside
 * using scopes, to show that the same action can be repeated.
 */
using Game.Progression;
using Game.Storage;
using GameEngine;
using Workbench;
using Workbench.Gallery;

namespace Tests.Progression;

public class PassTests : MenuTest
{
    static int PointsPerLevel => SampleMatches.Definitions.Seasons.PointsPerLevel;

    /// <summary>
    /// Read at each use, since a reopened menu brings a new instance; comparing it with a
    /// remembered one tells when that has happened.
    /// </summary>
    static BattlePassRootBehaviour Root => BattlePassRootBehaviour.Instance!;

    static string WidgetPoints => Find<BattlePassPreviewBehaviour>().Progress.Text;

    [Fact]
    public void A_ready_reward_is_taken_once_also_after_a_failure_and_a_chest_opens()
    {
        Open(new PassPage());
        var cell = Cell("free-4");
        // Neither the elite cell at a level whose free reward is ready nor a free cell further on
        // may be tapped.
        Assert.False(Cell("elite-4").View.IsReachable || Cell("free-7").View.IsReachable);
        using (Sandbox.Fail("/lineBattlePass/reward")) Take(cell);
        // The failed request has paid nothing, and the cell can be taken again.
        Assert.Equal(245, Player.Soft);

        Take(cell);
        Take(Cell("free-5")); // too early: the first one's effect is playing
        // 245 has grown by 15 once, for the first cell; the hasty second tap has changed nothing.
        Assert.Equal((260, true, false), (Player.Soft, cell.TakenMark.Active, cell.View.IsReachable));

        // Lets the effect of the first reward end, after which the same tap on free-5 is accepted.
        Settle(1);
        Take(Cell("free-5"));
        Assert.True(Find<Game.Shop.BoxOpenedBehaviour>().Object.ActiveInTree);
        Assert.False(Find<BattlePassPreviewBehaviour>().ReadyMarker.Active);
    }

    [Fact]
    public void Buying_the_elite_pass_opens_its_track_from_the_first_level_and_the_wheel_reaches_the_last_season()
    {
        Open(new PassPage());
        var before = Root;
        Tap("BuyElite");
        Tap("Pay");
        // The purchase reopens the menu, so both conditions are needed: a new instance, and one
        // that has loaded the elite pass.
        Sandbox.RunUntil(() => Root != before && Root.HasElitePass);
        Settle(2);

        Tap("PassWidget");
        Assert.Contains("BUY SPEED BOOSTER", Views.Texts);
        Take(Cell("elite-1"));
        Assert.Contains(Player.Skins!, skin => skin.RawName == "Backpack-BackpackWings:Backpack1");

        var track = Find<SeasonBehaviour>().Track;
        Views.Pointer.Hover(track);
        Views.Pointer.Wheel(-100);
        Settle(2);
        // The content moves to the left as the track scrolls, so the far end is the negative of
        // the range.
        Assert.Equal(-track.ScrollRange.X, track.ContentPosition.X);
        Assert.Equal("COMPLETE 4 SEASON\nTO UNLOCK", Views.TextOf("LockText"));
    }

    [Fact]
    public void A_finished_task_comes_first_and_its_claim_moves_the_pass()
    {
        Open(new PassTasksPage());
        Press(KeyCode.Escape);
        Tap("PassWidget");
        // The button must survive the failed claim, as the next line taps it again.
        using (Sandbox.Fail("/lineBattlePass/tasks")) Tap("GET NOW");
        Tap("GET NOW");
        Settle(3);

        Assert.Equal(3, Find<TasksBehaviour>().Container.Children.Count);
        // The pass now stands at four and a half levels plus 20 points, shown against the points
        // of five levels.
        Assert.Equal($"{PointsPerLevel * 9 / 2 + 20}/{PointsPerLevel * 5}", WidgetPoints);
        Assert.Single(Find<TasksPreviewBehaviour>().MarkerContainer.Children, marker => ((Toggle)marker).IsOn);
    }

    [Fact]
    public void A_task_is_advanced_by_an_advert_and_completed_for_gold()
    {
        Open(new PassTasksPage());
        var task = Root.Wrapper!.CurrentSeason!.FreePass.TasksOf(1)[2];
        Tap("SkipForAdvert");
        WatchAdvert();
        // One advert advances the task by its StepSkip and does not complete it.
        Assert.Contains($"{task.StepSkip} / {task.Value}", Views.Texts);

        using (Sandbox.Fail("/lineBattlePass/tasks")) Tap("SkipForHard");
        Assert.Contains("SERVER ERROR", Views.Texts);
        Tap("OK");
        Tap("SkipForHard");
        // The price is taken once although the skip was tried twice. The method group counts texts
        // that are exactly GET NOW: two tasks can now be claimed.
        Assert.Equal((36 - task.Cost, 2), (Player.Hard, Views.Texts.Count("GET NOW".Equals)));
    }

    [Fact]
    public void A_skip_without_enough_gold_offers_some_and_goes_on_when_the_player_has_it()
    {
        Open(new PassTasksPage { Edit = saved => saved.Player.Hard = 1 });
        Tap("SkipForHard");
        Assert.Contains("NOT ENOUGH HARD", Views.Texts);
        // With one gold the skip takes nothing and completes nothing; the single GET NOW is the
        // task that was finished before.
        Assert.Equal((1, 1), (Player.Hard, Views.Texts.Count("GET NOW".Equals)));
        Tap("GET");
        WatchAdvert();
        // The skip goes on by itself after the advert, without a second tap on its button.
        Settle(3);
        Assert.Equal((1, 2), (Player.Hard, Views.Texts.Count("GET NOW".Equals))); // the advert has paid just the price
    }

    [Fact]
    public void An_advert_advances_a_task_of_a_player_without_gold()
    {
        Open(new PassTasksPage { Edit = saved => saved.Player.Hard = 0 });
        var task = Root.Wrapper!.CurrentSeason!.FreePass.TasksOf(1)[2];
        Tap("SkipForAdvert");
        WatchAdvert();
        Assert.Contains($"{task.StepSkip} / {task.Value}", Views.Texts);
    }

    [Fact]
    public void Enter_buys_nothing_at_a_seasons_end()
    {
        Open(new SeasonOverPage());
        Assert.Contains("20 000", Views.Texts);
        // Enter must not spend gold on the extension, nor open the store at the next step. At the
        // last step, where nothing is bought, it does confirm.
        Press(KeyCode.Enter);
        Assert.Equal(36, Player.Hard);
        Tap("NOPE");
        RunToStep("LAST CHANCE");
        Press(KeyCode.Enter);
        Assert.DoesNotContain("TEST STORE", Views.Texts);
        Tap("NOPE");
        RunToStep("TAKE REWARDS");
        var before = Root;
        Press(KeyCode.Enter);
        Sandbox.RunUntil(() => Root != before);
    }

    [Fact]
    public void A_refused_extension_leads_to_the_shop_and_back_to_the_offer()
    {
        // The extension costs 20, as another test shows by going from 36 to 16, so 19 is one
        // short.
        Open(new SeasonOverPage { Edit = saved => saved.Player.Hard = 19 });
        Tap("EXTEND SEASON");
        // Declining leads back to the offer, so it can be tapped again; SURE goes on to the shop.
        Tap("NO THANKS");
        Tap("EXTEND SEASON");
        Tap("SURE");
        Assert.Equal(19, Player.Hard);
        Assert.Contains("SHOP", Views.Texts);
        Press(KeyCode.Escape);
        Assert.Contains("EXTEND SEASON", Views.Texts);
    }

    [Fact]
    public void The_second_level_of_a_new_season_is_announced_and_lets_the_widget_count_from_zero()
    {
        // One full level and 20 points put the player at the second level of season 2.
        Open(new PassLevelUpPage { Edit = saved => (saved.Season.Number, saved.SeasonPoints) = (2, PointsPerLevel + 20) });
        Assert.Contains("NEW SEASON", Views.Texts);
        Assert.Contains("SEASON 2", Views.Texts);
        // The saved widget points are back at zero, so its climb does not start from the total of
        // the season before.
        Assert.Equal((2, 0), (PrefsStorage.Instance.PreviousSeasonLevel, PrefsStorage.Instance.CurrentBattlePoints));
    }

    [Theory, InlineData(-11), InlineData(13)]
    public void New_tasks_come_at_midnight_utc_in_any_time_zone(int hours)
    {
        // The zone is set before the page opens. The countdown must read the same in both cases,
        // because tasks change at midnight UTC and not at local midnight.
        Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("far", TimeSpan.FromHours(hours), null, null);
        Open(new PassTasksDonePage());
        Assert.Equal("NEXT TASKS WILL BE AVAILABLE : 11h:59m", Views.TextOf("NextTasks"));

        // One second before midnight there are still no new tasks, so the next second brings the
        // change.
        Clock.SetUtc(Start.Date.AddDays(1).AddSeconds(-1));
        Settle();
        Assert.Empty(Find<TasksBehaviour>().Container.Children);
        // The request at midnight fails, and the tasks must still arrive within the next thirty
        // seconds.
        using (Sandbox.Fail("/lineBattlePass")) Settle(1);
        Settle(30);
        Assert.Equal(4, Find<TasksBehaviour>().Container.Children.Count);
    }

    [Fact]
    public void A_season_ends_while_the_game_runs_is_extended_ends_again_and_the_next_begins()
    {
        Open(new SeasonOverPage());
        Press(KeyCode.Escape);
        Assert.Contains(Views.Texts, text => text.EndsWith($"until {Start.AddDays(7):dd/MM/yyyy}?", StringComparison.Ordinal));
        TapToReopenMenu("EXTEND SEASON");
        // The extension has taken 20 of 36 gold.
        Assert.Equal((16, false), (Player.Hard, Root.IsFinishSeason));

        Tap("PassWidget");
        // The extension runs for seven days from the start, so the eighth day lies beyond it and
        // the closing steps begin again.
        Clock.SetUtc(Start.AddDays(8));
        RunToStep("EXTEND SEASON TIME");
        Tap("NOPE");
        RunToStep("LAST CHANCE");
        Tap("NOPE");
        RunToStep("TAKE REWARDS");
        TapToReopenMenu("Confirm");
        Assert.Equal((2, $"0/{PointsPerLevel}"), (Root.CurrentSeasonIndex, WidgetPoints));
        // The balance exceeds the starting 245 by more than a single reward of 15, so more has
        // been handed out at the end.
        Assert.True(Player.Soft > 245 + 15);
    }

    [Fact]
    public void The_end_of_a_season_survives_a_cancelled_purchase_and_a_failed_request()
    {
        Open(new SeasonLastChancePage());
        // The failure covers the purchase, its cancellation and the request to finish the season.
        // The player lands on the hub and can begin the closing steps again from the widget.
        using (Sandbox.Fail("/lineBattlePass/seasons/finish"))
        {
            Tap("Confirm");
            Tap("Cancel");
            Tap("OK");
            Settle(2);
        }
        Assert.Same(Menu.HubTownItem, Menu.CurrentItem);

        Tap("PassWidget");
        RunToStep("LAST CHANCE");
        TapToReopenMenu("Confirm", "Pay");
        RunToStep("TAKE REWARDS");
        Assert.Contains(Sandbox.StoredPlayer.Player.Skins!, skin => skin.RawName == "Suit-Suit1:False");
    }

    [Fact]
    public void The_level_up_popup_leads_to_the_track_even_with_a_finished_task_and_the_widget_climbs_level_by_level()
    {
        // The progress lies far beyond what the task needs, so it is finished and would compete
        // with the track for the first view.
        Open(new PassLevelUpPage { Edit = saved => saved.Season.Tasks[0].Progress = 9999 });
        Assert.Contains("LEVEL 10", Views.Texts);
        Press(KeyCode.Enter);
        Assert.True(Cell("free-8").View.IsReachable);
        // Showing the popup has used up the level-up, so a second check finds none.
        Assert.False(BattlePassPopupBehaviour.CheckLevelUp(Root.Wrapper!.CurrentSeason));

        Press(KeyCode.Escape);
        Sandbox.EditPlayer(saved => SamplePlayer.ReachSeasonLevel(saved, 12, taken: 12));
        Root.Refresh();
        var stored = new List<int>();
        Sandbox.RunUntil(() =>
        {
            // Samples the saved widget points as time runs, until they reach eleven and a half
            // levels.
            stored.Add(PrefsStorage.Instance.CurrentBattlePoints);
            return stored[^1] == PointsPerLevel * 23 / 2;
        });
        // The climb stops at the level borders: from 9.5 levels to 10, then 11, then 11.5. In
        // halves that is 19, 20, 22 and 23, with no stop at 21.
        Assert.Equal([19, 20, 22, 23], stored.Distinct().Select(points => points * 2 / PointsPerLevel)); // in halves of a level
    }

    /// <summary>
    /// Finds a cell of the first season by the end of its id, such as free-4; Single fails if the
    /// id is missing or occurs twice.
    /// </summary>
    static BattlePassElementBehaviour Cell(string level) =>
        Find<SeasonBehaviour>().Object.GetAllInChildren<BattlePassElementBehaviour>().Single(c => c.CurrentLevel.Id == $"season-1-{level}");

    /// <summary>
    /// The short wait lets the request go through but ends before the effect of a taken reward
    /// does, which the test of the hasty second tap relies on.
    /// </summary>
    static void Take(BattlePassElementBehaviour cell)
    {
        Views.Tap(cell.View);
        Settle(0.3);
    }

    /// <summary>
    /// Waits for a step at the end of the season by its title. The title must be active too, since
    /// a hidden one could still hold a matching text.
    /// </summary>
    void RunToStep(string description)
    {
        Sandbox.RunUntil(() => Find<BattlePassFinishSeasonBehaviour>().DescriptionText is { ActiveInTree: true } title
            && title.Text == description);
        Settle(1);
    }

    /// <summary>
    /// Taps the buttons in order and waits for the menu they reopen. The old root is noted first,
    /// and the new one must have its season loaded before a test reads from it.
    /// </summary>
    void TapToReopenMenu(params string[] buttons)
    {
        var before = Root;
        foreach (var button in buttons) Tap(button);
        Sandbox.RunUntil(() => Root != before && Root.HasSeason);
        Settle(2);
    }
}
