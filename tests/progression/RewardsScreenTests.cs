/*
 * Exercises the rewards screen, its menu indicator and its newcomer, daily and booster gifts
 * through a running sample menu. A test opens a page with prepared saved data, taps cards by name,
 * then compares the cards left, the player's balances and the current menu item. GrantBooster
 * changes the stored player and GoTo moves the shared clock; both finish with Settle, so that the
 * screen has caught up before the next assertion. Gifts depend on that clock, so the order of time
 * jumps within a test matters.
 */
using Game.Progression;
using Game.Shop;
using Game.Storage;
using GameEngine;
using LocalBackend;
using Workbench;
using Workbench.Gallery;

namespace Tests.Progression;

public class RewardsScreenTests : GiftTest
{
    const string Teaser = "Every day with the Booster";

    /// <summary>
    /// Looks the reflector up again on each read, so it stays valid after GoTo has rebuilt the
    /// menu.
    /// </summary>
    static bool IsIndicated => Find<DailyBonusBuildReflector>().IsReady;

    /// <summary>
    /// "throwable" and "legs" are accepted too, although neither is the singular or plural of its
    /// enum member.
    /// </summary>
    [Theory]
    [InlineData("kits", RewardType.Medkit)]
    [InlineData("traps", RewardType.Trap)]
    [InlineData("throwable", RewardType.Grenade)]
    [InlineData("legs", RewardType.Skin)]
    [InlineData("", RewardType.Medkit)]
    public void A_kind_is_found_by_its_name_or_its_plural(string name, RewardType type) =>
        Assert.Equal(type, RewardTypeExtensions.GetTypeFromName(name));

    [Fact]
    public void The_first_days_gifts_are_free_and_a_failed_take_can_be_repeated()
    {
        Open(new RewardsPage());
        Assert.Equal(WholeDay, Cards);
        var hard = Player.Hard;

        // The failure lasts for this one tap. The balance must not move, and the same card must
        // still be there to pay its 2 gold on the second tap.
        using (Sandbox.Fail("/gifts/daily_bonuses/take")) Tap("GOLD");
        Assert.Equal(hard, Player.Hard);
        Tap("GOLD");
        Assert.Equal(hard + 2, Player.Hard);
        Assert.Equal(WholeDay[..4], Cards);

        Tap("BOXES");
        Assert.IsType<BoxOpenedBehaviour>(Menu.CurrentItem);
        // The balance on screen must equal the stored one after the box has paid out, or the
        // client has drifted from the backend.
        Assert.Equal(Sandbox.StoredPlayer.Player.Soft, Player.Soft);
    }

    [Fact]
    public void Later_gifts_need_a_whole_advert_and_a_booster_spares_only_the_daily_ones()
    {
        Open(new RewardsNewcomerPage());
        Tap("Daily tab");
        Tap("GOLD");
        // An advert closed early gives nothing: the message is dismissed with OK and the card must
        // still be offered.
        EndAdvert(isWatched: false);
        Tap("OK");
        Assert.Contains("GOLD", Cards);
        Tap("GOLD");
        Assert.Equal("daily_gold", Adverts.Running!.Placement);
        EndAdvert(isWatched: true);
        Assert.DoesNotContain("GOLD", Cards);

        GrantBooster(days: 7);
        Tap("BUCKS");
        Assert.DoesNotContain("BUCKS", Cards);
        Tap("Newcomer tab");
        // Picks the second card called BOXES by position, since the name alone does not single it
        // out. Its advert runs although the booster is active.
        Views.Tap(Views.Shown<Button>().Where(card => card.Name == "BOXES").ElementAt(1));
        Assert.Equal("newcomer_2", Adverts.Running!.Placement);
    }

    [Fact]
    public void The_boosters_gifts_are_a_teaser_without_it_come_back_each_day_and_end_with_it()
    {
        Open(new RewardsEmptyPage());
        Tap("Vip tab");
        Tap("MINES");
        Assert.IsType<BoosterPromotion>(Menu.CurrentItem);
        Press(KeyCode.Escape);
        Assert.False(IsIndicated);

        GrantBooster(days: 1);
        Assert.True(IsIndicated);
        var traps = Player.TrapCount;
        // Cards is evaluated once, before the first tap, so the loop keeps its list of names while
        // the taps remove cards from the screen.
        foreach (var card in Cards) Tap(card);
        Assert.True(Player.TrapCount > traps);
        Assert.Empty(Cards);
        Assert.False(IsIndicated);

        // A booster granted at Start for one day is still running at the midnight in between, so
        // its three gifts return. A minute after the full day it has ended and the teaser is back.
        GoTo(Start.Date.AddDays(1));
        Assert.Equal(3, Cards.Length);
        Assert.DoesNotContain(Teaser, Views.Texts);
        GoTo(Start.AddDays(1).AddMinutes(1));
        Settle(1);
        Assert.Contains(Teaser, Views.Texts);
    }

    [Theory]
    [InlineData(14, true)]
    [InlineData(-11, true)]
    [InlineData(5.75, false)]
    public void A_new_day_comes_at_utc_midnight_in_any_zone_with_the_game_running_or_closed(double zoneHours, bool isRunning)
    {
        // The zone must not shift anything: the countdown and the new day below are the same at
        // +14, -11 and +5:45.
        Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Elsewhere", TimeSpan.FromHours(zoneHours), null, null);
        Open(new RewardsEmptyPage());
        Assert.Contains("NEXT REWARDS WILL BE AVAILABLE : 11h:59m", Views.Texts);
        Assert.Null(Views.TryFind("Newcomer tab"));

        GoTo(Start.Date.AddDays(1).AddSeconds(-5), isRunning);
        Assert.Empty(Cards);
        Assert.False(IsIndicated);

        GoTo(Start.Date.AddDays(1), isRunning);
        Assert.Equal(WholeDay, Cards);
        Assert.True(IsIndicated);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_the_clock_is_set_back_everything_returns_at_the_next_midnight_and_no_sooner(bool isRunning)
    {
        Open(new RewardsEmptyPage());
        // The gifts were taken on a date that now lies 400 days ahead. They must neither return at
        // once nor stay away until that date, but come at the first midnight after the earlier
        // time.
        var earlier = Start.AddDays(-400);
        GoTo(earlier, isRunning);
        Assert.Empty(Cards);

        GoTo(earlier.Date.AddDays(1), isRunning);
        Assert.Equal(WholeDay, Cards);
    }

    [Fact]
    public void A_newcomer_gift_waits_for_its_time_and_the_last_one_takes_its_tab_with_it()
    {
        Open(new RewardsEmptyPage
        {
            Edit = saved =>
            {
                saved.Gifts.NewcomerTaken.Remove(202);
                // Moves the start back by a day less 90 seconds, which leaves 90 seconds to wait.
                // The status therefore begins with 0h:1m:2, and a jump of 91 seconds makes the
                // gift ready.
                saved.Gifts.NewcomerSince -= (long)(TimeSpan.FromDays(1) - TimeSpan.FromSeconds(90)).TotalMilliseconds;
            },
        });
        Tap("Newcomer tab");
        Assert.StartsWith("0h:1m:2", Views.TextOf("Status"));
        Tap("BOXES");
        Assert.Same(Menu.RewardsItem, Menu.CurrentItem);
        Assert.False(IsIndicated);

        GoTo(Start.AddSeconds(91));
        Assert.True(IsIndicated);
        Tap("BOXES");
        Assert.IsType<BoxOpenedBehaviour>(Menu.CurrentItem).Close();
        Settle();
        Assert.Contains("DAILY REWARDS", Views.Texts);
        Assert.Null(Views.TryFind("Newcomer tab"));
    }

    [Fact]
    public void Pages_that_are_rebuilt_while_slow_lists_load_show_each_card_once()
    {
        Open(new RewardsPage());
        PrefsStorage.Instance.Rewards = new();
        // Replies now take longer than the 0.1 seconds between tab changes, so pages are rebuilt
        // while earlier lists are still on their way. A late reply that added its cards again
        // would show as duplicates at the end.
        Sandbox.Latency = 0.5;
        Sandbox.OpenMenu();
        Menu.RewardsItem!.Open();
        for (var i = 0; i < 12; i++)
        {
            // The last round, i = 11, is odd and selects the daily tab, which is why the daily
            // cards are expected afterwards.
            var rewards = Find<RewardsBehaviour>();
            ((Button)(i % 2 == 0 ? rewards.NewcomerLayout : rewards.DailyLayout).Button.Object).Click();
            Settle(0.1);
        }
        Settle(3);
        Assert.Equal(WholeDay, Cards);
    }

    [Fact]
    public void The_classic_menus_button_is_highlighted_while_a_gift_waits()
    {
        Open(new ClassicPage());
        Assert.True(Find<DailyBonusMenuButtonReflector>().MenuButton.HighlightPanel!.Active);
        Tap("Bonuses");
        Assert.Equal(WholeDay, Cards);
    }

    void GrantBooster(int days)
    {
        // The long factor keeps the product from overflowing: as an int it would do so from 25
        // days on.
        Sandbox.EditPlayer(saved => new Boosters(SampleMatches.Definitions, saved, Clock.UnixMilliseconds).GrantBoost(days * 86_400_000L));
        Settle();
    }

    /// <summary>Sets the calendar. A game that was closed meanwhile finds only what is stored.</summary>
    void GoTo(DateTime utc, bool isRunning = true)
    {
        Clock.SetUtc(utc);
        // The clock is set before the menu is rebuilt, so the new menu sees the new date from its
        // first frame.
        if (!isRunning)
        {
            Sandbox.OpenMenu();
            Menu.RewardsItem!.Open();
        }
        Settle();
    }
}
