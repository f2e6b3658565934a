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
        Assert.True(PrefsStorage.Instance.Promotions.OnboardShowed);
        foreach (var text in (string[])["NEW MAPS EVERY MONTH", "HUGE WEAPONS COLLECTION", "150+ SKINS "])
        {
            Press(KeyCode.Escape);
            Assert.Equal([text, "CONTINUE"], Views.Texts);
            Tap("CONTINUE");
        }
        Assert.Equal("onboard", SubscriptionBehaviour.Instance!.Source);
        Tap("Close");

        Assert.Equal(Step.FirstPlay, Shown);
        var sent = ((LocalAnalytics)DeviceServices.ProductAnalytics).Events.Where(e => e.Name == "kq_subscription_ScreenShown");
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

        for (var click = 0; click < FirstPlayPanel.CloseClickCount; click++)
        {
            Assert.Equal(Step.FirstPlay, Shown);
            Views.Tap("ClosePanel");
        }
        Assert.Same(Menu.HubTownItem, Menu.CurrentItem);
    }

    sealed class NewcomerPage(bool hasFlags, string? remote) : FirstPlayPage
    {
        protected override void BeforeMenu()
        {
            if (hasFlags) base.BeforeMenu();
            if (remote?.Split('=') is [var key, var value]) Sandbox.SetRemote(key, value);
        }
    }
}
