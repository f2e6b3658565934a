/*
 * Opens the menu with prepared players, failures or preferences and checks what appears by itself.
 * Preferences and saved data are set before the menu opens, because the greetings are decided from
 * them. PopupOrderBehaviour queues the greetings, and the nested GreetingsPage limits its order to
 * two known names so that other popups cannot interfere.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Menu;
using Game.Storage;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Menu;

/// <summary>What happens when the menu opens: the reload, the header and the greetings.</summary>
public class MenuStartTests : MenuTest
{
    static PopupOrderBehaviour Queue => PopupOrderBehaviour.Instance!;

    [Fact]
    public void A_failed_step_shows_one_popup_whose_button_runs_all_steps_again()
    {
        Open(new HomePage());
        var reloads = 0;
        MainMenuBehaviour.Instance!.InitializeListener.Subscribe(_ => reloads++);
        // The failure ends with this block, so the later tap on RETRY meets a backend that
        // answers.
        using (Sandbox.Fail("/player/config"))
        {
            MainMenuBehaviour.Instance.TryReload();
            Settle();
        }
        Assert.Single(Views.Texts, "RETRY");
        Assert.Contains("Unable to load settings\nServer is unavailable, try again later", Views.Texts);
        // A failed run must not be announced as a finished reload.
        Assert.Equal(0, reloads);

        Tap("RETRY");
        Assert.DoesNotContain("RETRY", Views.Texts);
        Assert.Equal(1, reloads);
    }

    [Fact]
    public void A_resume_keeps_a_loadout_that_is_not_saved_yet_and_starts_no_second_session()
    {
        Open(new HomePage());
        var props = PlayerPreferencesManager.Instance.PlayerRemoteProps;
        string?[] changed = [.. props.SlotsIds!.Reverse()];
        // A loadout that reads the same backwards would make the rest of the test prove nothing.
        Assert.NotEqual(props.SlotsIds, changed);
        props.SlotsIds = changed;

        MainMenuBehaviour.Instance!.Initialize(byPause: true);
        Settle();

        Assert.Equal(changed, props.SlotsIds);
        Assert.Equal(AnalyticsWrapper.SessionId, PrefsStorage.Instance.LastSessionId);
    }

    [Fact]
    public void The_purse_counts_to_a_new_amount_and_shows_a_huge_one_at_once()
    {
        // Only the digits are kept, so group separators do not matter.
        static string Money() => string.Concat(Views.TextOf("SoftAmount").Where(char.IsDigit));
        Open(new HomePage());
        Settle(1);
        Assert.Equal("245000", Money());

        Player.Soft = 246;
        // Caught in the middle of the count, so the amount must lie strictly between the old and
        // the new one.
        Settle(0.4);
        Assert.InRange(int.Parse(Money()), 245_001, 245_999);
        Settle(2);
        Assert.Equal("246000", Money());

        // The label shows a thousand times the value, here 3 000 000 000. That is beyond the range
        // of an int, so it is compared as text.
        Player.Soft = 3_000_000;
        Assert.Equal("3000000000", Money());
    }

    [Fact]
    public void Greetings_come_one_by_one_in_the_backends_order_and_only_over_the_main_screen()
    {
        Open(new GreetingsPage());
        var (rate, chat) = (Find<RateBehaviour>().NavigationItem, Find<ChatPromotionBehaviour>().NavigationItem);
        var steps = new List<string>();
        // The chat is queued first but must come second, because the configured order puts Rate Us
        // before it. Unlisted is not in that order and must not run.
        Queue.Show(new() { Name = "Chat Promotion", Item = chat, IsAvailable = true, ExtraAction = () => steps.Add("chat") });
        Queue.Show(new() { Name = "Rate Us", Item = rate, IsAvailable = true, EndAction = () => steps.Add("rated") });
        Queue.Show(new() { Name = "Unlisted", Item = rate, IsAvailable = true, ExtraAction = () => steps.Add("unlisted") });
        // Another screen covers the main one, so the queue has to wait although three seconds
        // pass.
        Menu.SuperAbilities!.NavigationItem.Open();
        Settle(3);
        Assert.False(rate.IsOpen);

        Press(KeyCode.Escape);
        Assert.Equal((true, false), (rate.IsOpen, chat.IsOpen));
        Press(KeyCode.Escape);
        Assert.True(chat.IsOpen);
        Press(KeyCode.Escape);
        Settle(3);

        Assert.Same(Menu.HubTownItem, Menu.CurrentItem);
        // The rating is noted by its EndAction and the chat by its ExtraAction. The action of the
        // unlisted popup is missing.
        Assert.Equal(["rated", "chat"], steps);
        Assert.Equal(1, PrefsStorage.Instance.Promotions.ChatPromotionShowCount);
    }

    /// <summary>
    /// Six games at level 3 without wins ask for nothing. Changing one of these to five games,
    /// level 10 or two wins brings the question, but level 10 after a single game does not.
    /// </summary>
    [Theory]
    [InlineData(1, 10, 0, false)]
    [InlineData(5, 3, 0, true)]
    [InlineData(6, 3, 0, false)]
    [InlineData(6, 3, 2, true)]
    [InlineData(6, 10, 0, true)]
    public void The_review_is_asked_for_at_its_moments_and_never_after_it_was_given(int games, int level, int wins, bool isAsked)
    {
        PrefsStorage.Instance.FirstPlaceCount = wins;
        Open(new GreetingsPage(level) { Edit = saved => saved.Player.GameCount = games });
        Settle(2);
        Assert.Equal(isAsked, Views.Texts.Contains("RATE US!"));
        if (!isAsked) return;

        Press(KeyCode.Enter);
        // A second menu with the same preferences would ask again if the answer had not been
        // remembered.
        Sandbox.OpenMenu();
        Settle(2);
        Assert.DoesNotContain("RATE US!", Views.Texts);
    }

    /// <summary>
    /// Eight games are a multiple of four and nine are not. With three earlier showings even the
    /// eighth game brings no offer.
    /// </summary>
    [Theory]
    [InlineData(8, 2, true)]
    [InlineData(9, 0, false)]
    [InlineData(8, 3, false)]
    public void The_chat_is_offered_at_every_fourth_match_until_it_was_declined_three_times(int games, int count, bool isOffered)
    {
        PrefsStorage.Instance.Promotions.ChatPromotionShowCount = count;
        Open(new GreetingsPage { Edit = saved => saved.Player.GameCount = games });
        Tap("Settings");
        Tap("Ok");
        Press(KeyCode.Escape);
        Settle(2);
        Assert.Equal(isOffered, Views.Texts.Contains("JOIN THE GAME CHAT"));
    }

    /// <summary>A menu whose queue knows only the two popups that these tests use.</summary>
    sealed class GreetingsPage(int level = 12) : MenuPage
    {
        public override string About => "";

        protected override int Level => level;

        /// <summary>
        /// The order has to be in place before the menu is built and starts its queue.
        /// </summary>
        protected override void BeforeMenu() =>
            GameMeta.SettingsDef.PopupOrder.Windows = [new() { Id = "Rate Us" }, new() { Id = "Chat Promotion" }];
    }
}
