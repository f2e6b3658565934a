/*
 * Plays the way from the menu into a match by tapping, with SearchMatchBehaviour showing the
 * search and SearchMatchManager running it. Open builds a page and wraps the interceptor of its
 * backend, so that the requests can be watched and spoiled. From then on finds lists the mode of
 * each search that was asked for, polls counts the questions after a match, and trouble replaces
 * the answer for one path. Tests set trouble, tap, let time pass and compare these fields with
 * what is on screen.
 */
using System.Reactive.Linq;
using Game.Backend;
using Game.Battle.Core;
using Game.Menu;
using Game.Shell;
using Game.Shop;
using Game.Ui;
using GameEngine;
using Microsoft.AspNetCore.Http;
using Workbench.Gallery;

namespace Tests.Menu;

/// <summary>The menu's way into a match, on a backend that keeps the player waiting.</summary>
public class PlayFlowTests : EngineTest
{
    /// <summary>
    /// A request is noted before trouble is applied, so a find that fails is in the list too.
    /// </summary>
    readonly List<string> finds = [];
    int polls;

    /// <summary>A path that the backend answers with this status and body, instead of as usual.</summary>
    (string Path, int Status, string Body) trouble = ("", 0, "");

    static SearchMatchManager Manager => SearchMatchManager.Instance;

    static SearchMatchBehaviour Flow => SearchMatchBehaviour.Instance!;

    static MetaPlayer Player => MetaManager.Instance.MetaPlayer;

    [Fact]
    public void A_new_player_searches_at_once_and_may_cancel_after_the_announced_wait()
    {
        Open(new SearchPage());
        // The label ends in the seconds, so cutting off the fixed start leaves a number. The rest
        // of the test is timed by it, since it may differ between runs.
        var announced = int.Parse(Views.TextOf("Approximate")["APPROXIMATE WAIT TIME: 00:".Length..]);
        Assert.InRange(announced, 14, 19);
        Assert.Equal(MatchMode.Classic, Manager.FindingMatchMode);
        // One second before the announced time there is no way out yet. Two seconds later the
        // button must be there.
        GameLoop.Run(announced - 1, 0.1);
        Assert.Null(Views.TryFind("CANCEL"));
        GameLoop.Run(2, 0.1);

        // The backend refuses the leave, which is reported as one error and keeps the button, so
        // that a second tap can succeed.
        trouble = ("/match/leave", 500, "");
        Views.Tap("CANCEL");
        Assert.Contains("500", Assert.Single(Errors));
        Errors.Clear();
        trouble = ("", 0, "");
        Views.Tap("CANCEL");
        GameLoop.Run(2);
        Assert.Equal(SearchState.None, Manager.SearchingState);
        Assert.DoesNotContain("FIND GAME", Views.Texts);

        Views.Tap("Play");
        GameLoop.Run(0.5);
        Assert.Contains("FIND GAME", Views.Texts);
        // A new search starts its waiting time afresh, so the button is hidden again.
        Assert.Null(Views.TryFind("CANCEL"));
    }

    [Fact]
    public void The_slides_go_round_and_every_tip_fits_in_every_language()
    {
        foreach (var language in Views.Languages)
            foreach (var (slides, count) in new (PlayFlowPage, int)[] { (new SearchPage(), 4), (new SearchTipsPage(), 16) })
            {
                // Each language starts from a fresh loop. The language and its messages must be
                // set before the page opens, because its texts are made then.
                GameLoop.Reset(Start);
                Device.Language = language;
                Game.I18n.Messages.Initialize(Game.I18n.Locale.CurrentCultureInfo);
                Open(slides);
                var seen = new List<string>();
                // Looks at one slide more than there are. With 4 slides the fifth view must equal
                // the first, and exactly 4 views must differ.
                for (var i = 0; i <= count; i++)
                {
                    Views.AssertTextsFit(language);
                    seen.Add(string.Join('|', Views.Texts));
                    Views.Find("ChangePanel").Click();
                    GameLoop.Run(0.7, 0.1);
                }
                Assert.Equal((count, seen[0]), (seen.Distinct().Count(), seen[^1]));

                // The clicks so far, one more than there are slides, have left slide 1 showing.
                // One full round of quick taps must end there again, which it would not if a tap
                // during the animation were lost.
                for (var i = 0; i < count; i++)
                {
                    Views.Pointer.Tap(Views.Find("ChangePanel"));
                    GameLoop.Run(0.1);
                }
                GameLoop.Run(1, 0.1);
                Assert.Equal(seen[1], string.Join('|', Views.Texts)); // each of the fast clicks has counted
            }
    }

    [Fact]
    public void A_chosen_mode_is_searched_in_the_background_and_only_once()
    {
        Open(new ModesPage());
        Assert.Contains("1ST PLACE - 18 000 GOLD\nEACH KILL - 2 000 GOLD", Views.Texts);
        Assert.Contains("6 000", Views.Texts);
        Views.Tap("Squads");
        // A tap on Squads starts no search.
        Assert.Empty(finds);

        Views.Tap("Duo");
        Views.Tap("RandomPartner");
        GameLoop.Run(21, 0.1);
        // Play during a search must show it again. It must not ask for a second match or offer the
        // modes.
        Views.Tap("Play");
        Assert.Equal(["duo"], finds);
        Assert.Equal("00:21", Views.TextOf("Time"));
        Assert.DoesNotContain("SELECT GAME MODE", Views.Texts);
        Assert.Null(Views.TryFind("CANCEL"));
    }

    [Fact]
    public void A_gun_that_is_slotted_during_the_search_is_stored_before_the_match_is_asked_for()
    {
        var page = new ModesPage();
        Open(page);
        Views.Tap("Solo");
        // The search has begun but the match is not asked for yet, so a changed loadout can still
        // be stored in time.
        GameLoop.Run(1.5);
        string?[] slots = ["100103", null, null, null];
        PlayerPreferencesManager.Instance.PlayerRemoteProps.SlotsIds = slots;
        GameLoop.Run(1.2);
        Assert.Equal(slots, page.Sandbox.StoredPlayer.Player.Settings!.SlotsIds);
        Assert.True(Flow.IsSearching);
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(2.7, 1)] // just after the match was asked for
    public void A_chest_that_is_opened_during_the_search_is_seen_to_its_end(double seconds, int pollsBefore)
    {
        // The chest is ready from the start, so that a tap opens it without a wait or a price.
        var page = new ModesPage
        {
            Edit = saved =>
            {
                saved.Player.Boxes!.Add(new() { Id = "c1", BoxType = "bronze" });
                saved.ChestsReadyAt["c1"] = Clock.UnixMilliseconds;
            },
        };
        Open(page);
        // A state with a body would end the waiting at once, so only the open chest can hold the
        // search back.
        trouble = ("/match/state", 200, "{}");
        // The slow backend lets the later tap fall between a request and its answer.
        page.Sandbox.Latency = 0.5;
        Views.Tap("Solo");
        GameLoop.Run(seconds);
        Views.Tap("Chest 1");
        GameLoop.Run(5);
        // No poll was added during the five seconds with the chest open, yet the search is still
        // on.
        Assert.Equal((pollsBefore, true), (polls, Flow.IsSearching));

        // Once the chest is closed the search goes on and reaches its end within two seconds.
        Scenes.FindComponent<BoxOpenedBehaviour>()!.Close();
        GameLoop.Run(2);
        Assert.False(Flow.IsSearching);
    }

    [Fact]
    public void A_second_tap_before_the_backend_answers_queues_nothing()
    {
        Open(new ModesPage());
        // This web gives no answers, so the first request stays open. It is put in after the menu
        // has loaded, so it sees only what the two starts send.
        var web = new Backend.FakeWeb { Holds = true };
        Executor.Transport = web;
        Views.Tap("Solo");
        Flow.PlayFirstGames();
        Assert.Single(web.Sent);
    }

    [Fact]
    public void A_player_who_cannot_pay_gets_one_offer_and_no_search()
    {
        Open(new ModesPage());
        var shop = RootMenuNavigationBehaviour.Instance!.ShopNavigationBehaviour!;
        var price = (Label)Views.Find("6 000");
        // Prices are shown in thousands of the stored value, so 6 pays for 6 000 and 5 does not.
        // The colour must follow the purse in both directions.
        foreach (var (gold, color) in new[] { (5, Style.Red), (6, Style.Text), (5, Style.Red) })
        {
            Player.Hard = gold;
            Assert.Equal(color, price.Color);
        }
        Player.Corn = 2;
        (bool Gold, bool Food) Offered(string mode)
        {
            Views.Tap(mode);
            GameLoop.Run(0.6);
            return (shop.CurrencyOfferBehaviour.IsOpen, shop.CornBehaviour.IsOpen);
        }

        Assert.Equal((true, false), Offered("Arena"));
        Decline(); // the advert
        Decline(); // the paid offer that follows it
        Assert.Equal((false, true), Offered("Duel"));
        Decline();
        Assert.Empty(finds);

        // The purse is still the same, so Solo starts although Arena and Duel were refused.
        Views.Tap("Solo");
        Assert.Equal(["classic"], finds);
    }

    [Fact]
    public void An_empty_slot_is_mentioned_three_times_a_day_to_a_player_with_cards_to_spare()
    {
        Open(new ModesPage());
        // Four cards with the ids 100101 to 100401 give the player something to put into the empty
        // slot.
        Player.Cards = [.. Enumerable.Range(1, 4).Select(model => new Blueprint { ItemId = $"100{model}01" })];
        // Each round answers YES, which leads to the armory instead of a search, and Escape goes
        // back to the modes. After the last allowed reminder the same tap searches directly.
        for (var i = 0; i < SearchMatchBehaviour.CountMaxShowTakeMoreDrawings; i++)
        {
            Views.Tap("DeathMatch");
            GameLoop.Run(0.5);
            Views.Tap("YES");
            GameLoop.Run(0.5);
            Assert.Contains("ARMORY", Views.Texts);
            Views.Keys.Tap(KeyCode.Escape);
            GameLoop.Run(0.5);
        }
        Assert.Empty(finds);
        Views.Tap("DeathMatch");
        Assert.Equal(["deathmatch"], finds);
    }

    /// <summary>
    /// An answer without a match, a server error and a match that does not list this player each
    /// end the search with a message.
    /// </summary>
    [Theory]
    [InlineData("/match/find", 200, "{}", "BLAHHHH")]
    [InlineData("/match/find", 500, "", "CONNECTION IS LOST")]
    [InlineData("/match/state", 200, """{"id":"m","actors":[{"id":"somebody else"}]}""", "CONNECTION IS LOST")]
    public void A_failed_search_says_so_and_can_be_tried_again(string path, int status, string body, string title)
    {
        Open(new ModesPage());
        trouble = (path, status, body);
        Views.Tap("Solo");
        GameLoop.Run(2);
        Assert.Contains(title, Views.Texts);

        trouble = ("", 0, "");
        Views.Tap("TRY AGAIN");
        // The failed find and the repeated one are both counted, and the new search is waiting
        // again.
        Assert.Equal((2, SearchState.WaitMatch), (finds.Count, Manager.SearchingState));
    }

    [Fact]
    public void Trying_a_failed_party_search_again_does_not_enter_the_mode_that_was_chosen_before()
    {
        Open(new ModesPage());
        Views.Tap("Arena");
        // Leaves Arena behind as the last chosen mode. Trying again must not fall back on it,
        // because that mode has a price.
        Finish(Manager.CancelSearchGame());
        trouble = ("/match/state", 500, "");
        // Joins a match whose id is already known, so it adds nothing to finds.
        Flow.SearchCoopMatch("m1");
        GameLoop.Run(2);
        Views.Tap("TRY AGAIN");
        Views.Tap("RandomPartner");
        Assert.Equal(["arena", "duo"], finds);
    }

    [Theory]
    [InlineData(false, false, 1)]
    [InlineData(false, true, 0)] // the leave fails, so the old search goes on
    [InlineData(true, false, 0)] // a party's search is not started again
    public void An_advert_pauses_the_search_whatever_fails(bool isParty, bool leaveFails, int newFinds)
    {
        Open(new ModesPage());
        if (isParty) Flow.SearchCoopMatch("m1");
        else Views.Tap("Solo");
        // Forgets the request of the first search, so that only one made after the advert is
        // counted.
        finds.Clear();
        if (leaveFails) trouble = ("/match/leave", 500, "");
        // The advert lasts until the test completes this task, which allows a look at the search
        // in between.
        var advert = new TaskCompletionSource();
        var pause = AdsPopup.MatchSearch!.PauseSearchForCallback(() => advert.Task);
        GameLoop.Run(2);
        // If the leave succeeded, the search rests during the advert. If it failed, the old search
        // is still running.
        Assert.Equal(leaveFails, AdsPopup.MatchSearch.IsRunning);

        advert.SetException(new TimeoutException());
        // The advert's own error must reach the caller, and the search must have been taken up
        // again by then.
        Assert.Throws<TimeoutException>(() => Finish(pause));
        Assert.Equal((newFinds, !isParty), (finds.Count, AdsPopup.MatchSearch.IsRunning));
    }

    [Fact]
    public void A_duo_is_searched_only_with_a_random_partner_and_a_friend_is_picked_on_the_friends_screen()
    {
        Open(new ModesPage());
        var friends = RootMenuNavigationBehaviour.Instance!.FriendsItem!;
        (int, bool) Choose(string answer)
        {
            Flow.ShowModeSelection();
            GameLoop.Run(0.5);
            Views.Tap("Duo");
            GameLoop.Run(0.5);
            Views.Tap(answer);
            return (finds.Count, friends.Object.Active);
        }

        Assert.Equal([(0, false), (0, true), (1, false)], [Choose("Close"), Choose("FriendPartner"), Choose("RandomPartner")]);
    }

    [Theory]
    [InlineData("CUSTOMIZATION", "CUSTOMIZATION")]
    [InlineData("ARSENAL", "ARMORY")]
    [InlineData("SKILLS", "SKILLS")]
    public void The_mode_selection_links_to_the_screens_that_prepare_for_a_match(string link, string title)
    {
        Open(new ModesPage());
        Views.Tap(link);
        GameLoop.Run(0.5);
        Assert.Contains(title, Views.Texts);
        Assert.DoesNotContain("SELECT GAME MODE", Views.Texts);
    }

    [Fact]
    public void A_search_ends_with_its_menu_so_that_no_fee_is_paid_for_a_match_that_nobody_loads()
    {
        Open(new ModesPage());
        Views.Tap("Arena");
        GameLoop.Run(2);
        SceneFactory.Open(SceneType.Menu);
        GameLoop.Run(0.5);
        // Counting starts after the new menu is open, so any poll from here on belongs to the
        // abandoned search.
        polls = 0;
        GameLoop.Run(3);
        Assert.Equal((0, SearchState.None), (polls, Manager.SearchingState));

        Views.Tap("Play");
        GameLoop.Run(0.5);
        Views.Tap("Solo");
        // Arena appears once, so the new menu did not repeat the old search, and it can start one
        // of its own.
        Assert.Equal(["arena", "classic"], finds);
    }

    [Fact]
    public void The_replay_after_a_match_searches_a_classic_one()
    {
        Open(new ModesPage());
        // The flag is static and outlives the menu. It must be set before the next menu opens,
        // which uses it and clears it, so that later menus do not search by themselves.
        SearchMatchBehaviour.RestartMatchEnabled = true;
        SceneFactory.Open(SceneType.Menu);
        GameLoop.Run(0.5);
        Assert.Equal(["classic"], finds);
        Assert.False(SearchMatchBehaviour.RestartMatchEnabled);
    }

    void Open(PlayFlowPage page)
    {
        page.Prepare();
        page.Open(Scenes.Create(page.Name));
        // Taken after the page has opened, because opening it puts the waiting interceptor in
        // place. Requests that are not in trouble are passed on to it.
        var keepWaiting = page.Sandbox.Backend.Interceptor!;
        page.Sandbox.Backend.Interceptor = async context =>
        {
            if (context.Request.Path == "/match/find") finds.Add(context.Request.Query["mode"]!);
            if (context.Request.Path.StartsWithSegments("/match/state")) polls++;
            // Status 0 means that no trouble is set. The path is compared by whole segments, so
            // /match/state also covers /match/state/m1.
            if (trouble.Status == 0 || !context.Request.Path.StartsWithSegments(trouble.Path)) return await keepWaiting(context);
            context.Response.StatusCode = trouble.Status;
            await context.Response.WriteAsync(trouble.Body);
            // Tells the backend that the request has been answered, so it does not handle it as
            // usual.
            return true;
        };
        GameLoop.Run(0.5);
    }

    /// <summary>
    /// Leaves time after Escape for the popup to close and for a following offer to open.
    /// </summary>
    static void Decline()
    {
        Views.Keys.Tap(KeyCode.Escape);
        GameLoop.Run(0.6);
    }
}
