/*
 * Plays through the life of a chest: earning it, waiting, shortening the wait by advert or gold,
 * and revealing its loot card by card. Tests tap the sample menu and compare the texts with the
 * player's data. Much depends on timing: taps during an animation are meant to be early, and the
 * clock or Settle brings waits to an end. BoxOpenedBehaviour, read through Opening, shows whether
 * a reveal has begun.
 */
using Game.Backend;
using Game.Shop;
using GameEngine;
using LocalBackend;
using Workbench;
using Workbench.Gallery;

namespace Tests.Shop;

public class ChestTests : MenuTest
{
    static BoxOpenedBehaviour Opening => Find<BoxOpenedBehaviour>();

    /// <summary>
    /// Taps the area that advances the reveal, then lets time pass; short values make the next tap
    /// fall into a running animation.
    /// </summary>
    static void TapScreen(double seconds)
    {
        Views.Tap("Next");
        Settle(seconds);
    }

    [Fact]
    public void A_new_player_takes_the_first_chest_and_sees_it_card_by_card()
    {
        Open(new HomePage { Edit = saved => saved.Player.GameCount = 1 });
        var soft = Player.Soft;
        Tap("Next chest");
        Assert.Contains("0 / 5", Views.Texts);
        Tap("Chest 1");
        Press(KeyCode.Enter);
        Assert.Equal(["TAP CHEST TO OPEN"], Views.Texts);

        TapScreen(1);
        TapScreen(1); // the chest is still opening
        // Bucks are shown in thousands, so a gain of 20 reads x20 000. The balance already
        // includes the loot while its cards are still being turned.
        Assert.Equal(($"x{Player.Soft - soft} 000", "Bucks"), (Views.TextOf("Count"), Views.TextOf("Name")));
        TapScreen(1); // the card is still turning: the tap counts when it has turned
        Assert.Equal(("x4", "COMMON WEAPON"), (Views.TextOf("Count"), Views.TextOf("Kind")));

        for (var i = 0; i < 5; i++) TapScreen(0.1);
        TapScreen(2.2); // the summary stays for two seconds, however fast one clicks
        Assert.Equal(["x20 000", "x4", "TAP TO CLOSE"], Views.Texts);
        Press(KeyCode.Escape);
        Assert.Same(Menu.HubTownItem, Menu.CurrentItem);
        Assert.Null(Find<ChestsBehaviour>().Chests[0].Box);
    }

    [Fact]
    public void An_early_click_on_skip_leads_to_the_summary_and_an_advert_adds_one_card()
    {
        Open(new ChestsPage());
        Tap("Chest 1");
        TapScreen(1.6);
        Tap("Skip all");
        // Skipping while the chest opens must not jump past the summary: less than a second later
        // it cannot be closed yet.
        Settle(0.8);
        Assert.DoesNotContain("TAP TO CLOSE", Views.Texts);
        // Both counts are taken before the advert, so that the extra card can be found on the
        // panel as well as in the player's collection.
        var (cards, copies) = (Opening.RewardPanel.ContentLayout.Children.Count, Player.Cards!.Sum(card => card.Count));

        Tap("Bonus");
        WatchAdvert();

        Assert.Equal(cards + 1, Opening.RewardPanel.ContentLayout.Children.Count);
        Assert.True(Player.Cards!.Sum(card => card.Count) > copies);
        Assert.Null(Views.TryFind("Bonus"));
    }

    [Fact]
    public void A_new_reveal_drops_what_was_left_of_the_last_and_empty_loot_shows_nothing()
    {
        Open(new ChestCardPage());
        // Starts a reveal while the page's own card is still showing. The summary must list this
        // loot alone.
        Opening.OpenLoot(new() { Soft = 7 }, BoxType.Special);
        Assert.Equal("chest Special", Opening.BoxModelSelectedBehaviour.Stage.GetAllInChildren<Animator>().Single().Object.Name);
        TapScreen(2.5);
        TapScreen(2.2);
        Assert.Equal(["x7 000", "GET FREE CARDS", "TAP TO CLOSE"], Views.Texts);

        TapScreen(0.1);
        // Null and empty loot both leave the screen closed, so there is no summary without
        // content.
        Opening.OpenLoot(null, BoxType.Gold);
        Opening.OpenLoot(new(), BoxType.Gold);
        Assert.False(Opening.IsOpen);
    }

    [Fact]
    public void One_chest_unlocks_at_a_time_and_a_full_row_takes_no_more()
    {
        // The page holds three chests and one costs 5 points. The first tap fills the fourth place
        // and leaves 15; the second is refused and must not take points.
        Open(new ChestsPage { Edit = saved => saved.Player.VictoryPoints = 20 });
        Tap("Chest 3");
        Assert.Contains("You can’t open several boxes at the same time", Views.Texts);

        Tap("Next chest");
        Tap("Next chest");
        Assert.Contains("You don’t have enough space for a new box", Views.Texts);
        Assert.Equal((4, 15), (Player.Boxes!.Count, Player.VictoryPoints));
    }

    [Fact]
    public void A_locked_chest_names_half_its_time_from_the_beginning_of_a_booster_to_its_end()
    {
        Open(new ChestsPage());
        string Time() => Find<ChestsBehaviour>().Chests[2].CanOpenTime.Text;
        var whole = Time();
        // The booster lasts one minute. The locked chest's time changes while it runs and must
        // return to exactly the former text afterwards.
        Sandbox.EditPlayer(saved => new Boosters(SampleMatches.Definitions, saved, Clock.UnixMilliseconds).GrantBoost(60_000));
        Settle(1.5);
        Assert.NotEqual(whole, Time());

        Clock.SetUtc(Clock.UtcNow.AddMinutes(1));
        Settle(1.5);
        Assert.Equal(whole, Time());
        Assert.StartsWith("02:", Find<ChestsBehaviour>().Chests[1].WaitTimer.TimerText.Text);
    }

    [Fact]
    public void A_wait_is_shortened_by_an_advert_and_ended_for_gold()
    {
        Open(new ChestSpeedUpPage());
        var gold = Player.Hard;
        Assert.Contains("6 000", Views.Texts);

        Tap("Advert");
        WatchAdvert();
        // The price follows the remaining time, so it has to be charged as it stands after the
        // advert: 5 gold.
        Assert.StartsWith("02:19:", Views.TextOf("Time"));
        Tap("Open now");

        Assert.Equal(gold - 5, Player.Hard);
        Assert.True(Opening.IsOpen);
    }

    [Fact]
    public void One_notification_follows_the_wait_from_its_start_over_an_advert_to_its_end()
    {
        Open(new ChestUnlockPage());
        var scheduled = ((LocalNotifications)DeviceServices.Notifications).Scheduled;
        // Each reading also proves that exactly one notification is scheduled, so a stale one left
        // by the advert would fail here. Rounding absorbs the seconds spent on taps.
        double MinutesLeft() => Math.Round((Assert.Single(scheduled).DeliveryTime - Clock.Now).TotalMinutes);
        Press(KeyCode.Escape);
        Tap("Chest 2");
        Press(KeyCode.Enter);
        Assert.Equal(480, MinutesLeft());

        Tap("Advert");
        WatchAdvert();
        // The advert takes 30 minutes off the 480, and the notification must move with it.
        Assert.Equal(450, MinutesLeft());

        Tap("Open now");
        Assert.Empty(scheduled);
    }

    [Theory]
    [InlineData("Chest 1", "/box/silver/open")]
    [InlineData("Open now", "/box/gold/skip/hard")]
    public void A_failed_request_keeps_the_chest_and_the_gold_and_can_be_tried_again(string button, string path)
    {
        Open(new ChestsPage());
        void Try()
        {
            // The gold button sits in the second chest's popup, which has to be opened first, also
            // for the second attempt.
            if (button == "Open now") Tap("Chest 2");
            Tap(button);
        }
        var gold = Player.Hard;
        using (Sandbox.Fail(path)) Try();
        // The failed request must not cost the chest or the gold or start a reveal; the second
        // attempt then takes one of the three chests.
        Assert.Equal((3, gold, false), (Player.Boxes!.Count, Player.Hard, Opening.IsOpen));
        Errors.Clear();

        Try();
        Assert.Equal((2, true), (Player.Boxes!.Count, Opening.IsOpen));
    }

    [Fact]
    public void Missing_gold_that_an_offer_supplies_ends_the_wait_without_another_click()
    {
        // Five gold is too little here, so the tap leads to an offer. Once its advert has been
        // watched, the purchase goes on by itself and leaves 1 gold.
        Open(new ChestSpeedUpPage { Edit = saved => saved.Player.Hard = 5 });
        Tap("Open now");
        Tap("Get");
        WatchAdvert();

        Assert.Equal(1, Player.Hard);
        Assert.True(Opening.IsOpen);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_chest_opens_by_itself_only_while_its_popup_is_open(bool staysOpen)
    {
        // The gold chest is ready in 5 seconds, and the wait below lasts 5.5, just past that
        // moment.
        Open(new ChestSpeedUpPage { Edit = saved => saved.ChestsReadyAt["gold"] = Clock.UnixMilliseconds + 5000 });
        if (!staysOpen) Menu.NavigateToMenu();
        Settle(5.5);

        Assert.Equal(staysOpen, Opening.IsOpen);
        // With the popup closed, the chest merely joins the other ready one, so READY appears
        // twice. Otherwise the reveal covers the row.
        Assert.Equal(staysOpen ? 0 : 2, Views.Texts.Count(text => text == "READY"));
        if (staysOpen) return;
        Tap("Chest 3"); // its popup has forgotten the countdown of the last chest
        Assert.Equal((true, false), (Find<SkipPopupBehaviour>().PopupItemBehaviour.IsOpen, Opening.IsOpen));
        Press(KeyCode.Escape);
        Tap("Chest 2");
        Assert.True(Opening.IsOpen);
    }
}
