/*
 * Checks what a player meets on entering the menu: character creation, promotion pages, the
 * first-play panel, the menu tutorial or the plain menu. Each test opens a page that prepares a
 * saved state, drives the screen with taps and key presses, and reads the outcome through Shown,
 * which turns the running behaviours into one Step. NewcomerPage is the adjustable start for the
 * table of cases; the other tests use ready-made pages.
 */
using Game.Backend;
using Game.Shop;
using Game.Storage;
using Game.Tutorial;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Tutorial;

public class OnboardingTests : MenuTest
{
    public enum Step { Menu, Promotion, Creation, FirstPlay, MenuTutorial }

    /// <summary>
    /// The first match wins, so a step is reported just when those listed above it are idle. Menu
    /// is the fallback when none of the four checks holds.
    /// </summary>
    static Step Shown =>
        Find<OnboardPagesBehaviour>().IsRunning ? Step.Promotion
        : Find<CharacterCreationBehaviour>().IsRunning ? Step.Creation
        : Find<FirstPlayPanel>().IsRunning ? Step.FirstPlay
        : Find<TutorialMenuBehaviour>().Step != null ? Step.MenuTutorial
        : Step.Menu;

    [Theory]
    [InlineData(0, false, 2, null, Step.Creation)]
    [InlineData(0, false, 2, "ab_onboardAfterTutorial=true", Step.Creation)]
    [InlineData(0, true, 2, null, Step.FirstPlay)]
    [InlineData(0, true, 2, "ab_onboardAfterTutorial=true", Step.Promotion)]
    [InlineData(0, true, 2, "ab_firstGameRequired=false", Step.Menu)]
    [InlineData(0, true, 2, "ab_tutorialEnabled=false", Step.Menu)]
    [InlineData(1, false, 2, null, Step.MenuTutorial)]
    [InlineData(1, true, 2, "ab_menuTutorialEnabled=false", Step.Menu)]
    [InlineData(1, true, 1, null, Step.Menu)]
    [InlineData(1, true, 3, null, Step.Menu)]
    [InlineData(2, false, 2, null, Step.Menu)]
    public void Game_count_and_flags_decide_what_the_menu_starts_with(int games, bool hasFlags, int cards, string? remote, Step step)
    {
        Open(new NewcomerPage(hasFlags, remote)
        {
            Edit = saved =>
            {
                saved.Player.GameCount = games;
                // Take caps the list but does not pad it: the appended card survives only if fewer
                // than `cards` were there before it.
                saved.Player.Cards = [.. saved.Player.Cards!.Append(new() { ItemId = "100500", Count = 1 }).Take(cards)];
            },
        });
        Assert.Equal(step, Shown);
    }

    [Fact]
    public void The_promotion_pages_come_once_and_lead_to_the_first_play_panel()
    {
        Device.Platform = DevicePlatform.Android; // only phones send analytics
        Open(new OnboardMapsPage());
        // Asserted while the first page is still open, so the flag must be set on showing the
        // pages, not on finishing them.
        Assert.True(PrefsStorage.Instance.Promotions.OnboardShowed);
        foreach (var text in (string[])["NEW MAPS EVERY MONTH", "HUGE WEAPONS COLLECTION", "150+ SKINS "])
        {
            // Escape must not skip a page: the same text is expected after it.
            Press(KeyCode.Escape);
            Assert.Equal([text, "CONTINUE"], Views.Texts);
            Tap("CONTINUE");
        }
        Assert.Equal("onboard", SubscriptionBehaviour.Instance!.Source);
        Tap("Close");

        Assert.Equal(Step.FirstPlay, Shown);
        var sent = ((LocalAnalytics)DeviceServices.ProductAnalytics).Events.Where(e => e.Name == "kq_subscription_ScreenShown");
        // Whole sequences are compared, so a missing, repeated or reordered event fails.
        Assert.Equal(Enum.GetNames<OnboardScreenType>(), sent.Select(e => $"{e.Args!["source"]}"));
        Sandbox.OpenMenu();
        Assert.Equal(Step.FirstPlay, Shown);
    }

    [Fact]
    public void The_booster_can_be_bought_on_the_last_page()
    {
        Open(new OnboardBoosterPage());
        Tap("Buy");
        ((LocalStore)DeviceServices.Store).Checkout!.Accept();
        Settle();
        Assert.Equal((true, Step.FirstPlay), (Player.HasSpeedBooster, Shown));
        Assert.Null(Views.TryFind("Purse"));
    }

    [Fact]
    public void The_first_play_panel_outlasts_a_failed_search_and_all_but_the_tenth_click()
    {
        Open(new FirstPlayPage());
        using (Sandbox.Fail("/match")) Tap("PLAY!");
        Assert.Contains("TRY AGAIN", Views.Texts);
        Press(KeyCode.Escape);
        Press(KeyCode.Escape);
        Errors.Clear();

        // The panel is asserted before each tap, so nine taps must leave it open and the tenth
        // must close it.
        for (var click = 0; click < 10; click++)
        {
            Assert.Equal(Step.FirstPlay, Shown);
            Views.Tap("ClosePanel");
        }
        Assert.Same(Menu.HubTownItem, Menu.CurrentItem);
    }

    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void After_random_input_and_failures_the_first_match_can_still_be_started(int seed)
    {
        Open(new CreationPage());
        PrefsStorage.Instance.Tutorial.GameTutorialShowed = true; // so that the first-play panel follows the creation
        // Separate generators keep the input sequence for a seed independent of how many requests
        // were made.
        var (random, failures, isHealthy) = (new Random(seed), new Random(seed), false);
        Sandbox.Backend.Interceptor = context =>
        {
            // && binds tighter than ||, so "/match" fails even once isHealthy is set, while other
            // requests fail about half the time until then.
            var fails = context.Request.Path.StartsWithSegments("/match") || !isHealthy && failures.Next(2) == 0;
            if (fails) context.Response.StatusCode = 500;
            return Task.FromResult(fails);
        };
        for (var i = 0; i < 80; i++)
        {
            RandomInput.Act(random);
            GameLoop.Run(0.2, 0.1);
        }

        isHealthy = true;
        // Ten of the clicks may have closed the panel.
        for (var tries = 0; (Views.TryFind("StartPlay") ?? Views.TryFind("Play")) is not { IsReachable: true }; tries++)
        {
            Assert.True(tries < 10, "No way on from: " + string.Join(" | ", Views.Texts));
            Press(Shown == Step.Creation ? KeyCode.Enter : KeyCode.Escape);
        }
        Errors.RemoveAll(error => error.Contains("500 Internal Server Error"));
    }

    sealed class NewcomerPage(bool hasFlags, string? remote) : FirstPlayPage
    {
        protected override void BeforeMenu()
        {
            if (hasFlags) base.BeforeMenu();
            // The pattern needs exactly one "=": "ab_tutorialEnabled=false" gives a key and a
            // value, while null sets nothing.
            if (remote?.Split('=') is [var key, var value]) Sandbox.SetRemote(key, value);
        }
    }
}
