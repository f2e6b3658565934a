/*
 * Plays the screen that follows a match: the outcome, the rewards, the booster offer, the bonus
 * for a video and the way back to the menu. Open sets up the services and the page, a test then
 * adjusts Result or the player, and only Render starts the sequence and runs the clock. What is
 * visible therefore depends on the seconds run so far. Leaving is checked by the active scene and
 * by RestartMatchEnabled, which says whether another match is wanted.
 */
using System.Text;
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Content;
using Game.Menu;
using Game.Shell;
using Game.Storage;
using GameEngine;
using Tests.Backend;
using Workbench.Gallery;

namespace Tests.Battle.Hud;

public class EndGameTests : BackendTest
{
    /// <summary>
    /// The request that claims the bonus; the tests script its answer under this key.
    /// </summary>
    const string BonusCall = "POST /match/results/ad";

    WinnerPage page = null!;

    static MetaPlayer Player => MetaManager.Instance.MetaPlayer;

    static LocalAdverts Adverts => (LocalAdverts)DeviceServices.Adverts;

    static IEnumerable<string> Events => ((LocalAnalytics)DeviceServices.ProductAnalytics).Events.Select(e => e.Name);

    PlayerGameResult Result => page.Result;

    void Open(MatchMode mode = MatchMode.Classic)
    {
        Device.Platform = DevicePlatform.Android; // so that analytics are recorded
        // A minimal menu scene, so that leaving the screen has somewhere to go.
        Scenes.Register("Menu", _ => [1]);
        Scene.Add(new SceneObject("Ads")).Add<AdsBehaviour>();
        (page = new() { Mode = mode, IsIdle = true }).Open(Scene);
        page.EndGame.Prepare();
        GameLoop.Step();
    }

    /// <summary>
    /// The default of 14 s is long enough for the sequence to reach its buttons. Shorter runs stop
    /// in the middle of it.
    /// </summary>
    void Render(double seconds = 14)
    {
        page.EndGame.Render(Result);
        GameLoop.Run(seconds, 0.05);
    }

    static void SetRemote(string key, object value)
    {
        // Makes the singleton exist first, so whatever its creation does comes before the value
        // set here.
        _ = Remotes.Instance;
        DeviceServices.RemoteConfig.SetDefaults(new Dictionary<string, object> { [key] = value });
    }

    /// <summary>
    /// Checks neither order nor completeness: a failure lists the texts that are missing.
    /// </summary>
    static void AssertShown(params string[] texts) => Assert.Empty(texts.Except(Views.Texts));

    [Fact]
    public void The_booster_offer_opens_its_promotion_and_escape_closes_only_that()
    {
        Open();
        Render();
        Views.Tap("Get booster");
        GameLoop.Run(0.3);
        Assert.Contains("VIP ACCOUNT", Views.Texts);

        // Escape reaches the promotion on top, and the result screen below must still be there
        // with a usable exit.
        Views.Keys.Tap(KeyCode.Escape);
        GameLoop.Run(0.3);
        Assert.DoesNotContain("VIP ACCOUNT", Views.Texts);
        Assert.True(Views.Find("Exit").IsReachable);
    }

    [Fact]
    public void A_win_is_told_in_order_and_counted_once()
    {
        Open();
        // Prepare leaves the screen empty and open to presses until Render is called.
        Assert.Empty(Views.Texts);
        Assert.Null(Interface.ElementAt(new(960, 540)));
        var games = Player.GameCount;
        Render(3);
        AssertShown("YOU HAVE WON DROVIK", "<color=#FFBE27>1</color><size=36>/24</size>", "7", "Otter", "LEVEL 8", "RATING: 1260");
        // After 3 s the outcome is told, but the money still stands at 0 and the rewards have no
        // heading.
        Assert.Equal(("0", null), (Views.TextOf("Money count"), Views.TryFind("GOLD")));

        GameLoop.Run(1.7, 0.05);
        AssertShown("+31 000", "+25");
        // At 4.7 s the rewards are in, but neither the offer nor the exit has appeared.
        Assert.Null(Views.TryFind("GET NOW") ?? Views.TryFind("EXIT"));

        GameLoop.Run(5.5, 0.05);
        // +62 000 and +50 are twice the +31 000 and +25 seen before.
        AssertShown("+47", "+10", "+18", "+62 000", "+50", "EXIT", "TRY AGAIN");
        Assert.Equal((games + 1, 1), (Player.GameCount, PrefsStorage.Instance.FirstPlaceCount));
        // The list is compared as a whole, so a further or repeated event would fail the test.
        Assert.Equal(["kq_s_Onboarding_8_finishBattle", .. Enumerable.Repeat("kq_Resources_received", 3)], Events);
    }

    [Fact]
    public void A_loss_without_a_killer_has_no_card_and_a_booster_is_not_offered_twice()
    {
        Open(MatchMode.Arena);
        (Result.Place, Result.PreviewPlayerIdentity, Result.Hard, Result.OlympiadPoints, Result.SeasonPoints) = (4, 0, 2, -4, 0);
        // A player with a subscription gets no booster offer, hence no GET NOW below.
        Player.Subscription = new();
        Render();
        AssertShown("YOU'LL DO BETTER NEXT TIME", "<color=white>4</color><size=36>/4</size>", "+2 000", "OLYMPIAD", "-4", "POINTS: 0");
        Assert.Same(Pictures.OlympiadPoints, page.EndGame.RewardLayout.RatingCountText.Icon.Sprite);
        Assert.Equal(("0", 0), (Views.TextOf("Pass count"), PrefsStorage.Instance.FirstPlaceCount));
        Assert.Null(Views.TryFind("Player card") ?? Views.TryFind("GET NOW") ?? Views.TryFind("TRY AGAIN"));
    }

    [Theory]
    [InlineData(KillerId.Zombie, "A zombie")]
    [InlineData(KillerId.Zone, "The zone")]
    public void A_killer_who_is_no_player_has_a_card_too(byte killer, string name)
    {
        Open();
        (Result.Place, Result.PreviewPlayerIdentity, page.EndGame.KillerIdentity) = (9, 0, killer);
        // The zombie and the zone have reserved identities instead of a player's, so the card has
        // a name but no weapon or figure.
        Render(3);
        AssertShown("ELIMINATED BY", name);
        Assert.Null(Views.TryFind("Weapon") ?? Views.TryFind("Figure"));
    }

    [Theory]
    [InlineData("TRY AGAIN", true), InlineData("EXIT", false)]
    public void Who_earned_nothing_is_offered_no_more_of_it(string button, bool isRestart)
    {
        Open();
        // Starts as the opposite of what is expected, so the tap itself has to set it.
        SearchMatchBehaviour.RestartMatchEnabled = !isRestart;
        // With nothing earned there is no bonus to offer, and one tap leads straight to the menu.
        Result.Exp = Result.Soft = Result.SeasonPoints = 0;
        Render();
        Assert.Null(Views.TryFind("GET NOW"));
        Views.Tap(button);
        GameLoop.Run(0.5);
        Assert.Equal((isRestart, SceneType.Menu), (SearchMatchBehaviour.RestartMatchEnabled, SceneFactory.ActiveType));
        Assert.Contains("kq_s_Onboarding_9_returnToMainScreen", Events);
    }

    [Fact]
    public void A_death_match_begins_with_its_banner_and_follows_the_team_place()
    {
        Open(MatchMode.DeathMatch);
        Result.TeamPlace = 2;
        // At 3.9 s the banner's two texts are the only ones on screen; a second later it has gone
        // and the results follow.
        Render(3.9);
        Assert.Equal(["<color=#FF4D5AFF>31</color>:<color=#3F9DFFFF>24</color>", "DEFEAT"], Views.Texts);
        GameLoop.Run(1);
        Assert.Null(Views.TryFind("Team banner"));
        AssertShown("KILLS: 7\n<size=30><color=#8F8F8F>DEATHS: 3</color></size>");
        Assert.StartsWith("DEFEAT\n", Views.TextOf("Outcome"));
    }

    [Fact]
    public void The_first_game_leads_to_the_menu_tutorial_and_not_to_another_game()
    {
        Open();
        // Rendering counts this game as the first. That removes TRY AGAIN, and Enter then works
        // the button that is left.
        Player.GameCount = 0;
        Render();
        Assert.Null(Views.TryFind("TRY AGAIN"));
        Views.Keys.Tap(KeyCode.Enter);
        GameLoop.Run(0.5);
        AssertShown("BONUS REWARDS");
        Assert.False(SearchMatchBehaviour.RestartMatchEnabled);
    }

    [Fact]
    public void The_buttons_appear_whatever_fails_before_them()
    {
        using var log = new LogNotes();
        Open();
        // Makes one step of the sequence fail. The error is logged once, and the rewards and the
        // exit still have to come.
        GameMeta.Initialize(null!);
        Render();
        Assert.Single(log, entry => entry.Level == Serilog.Events.LogEventLevel.Error);
        AssertShown("+31 000");
        Views.Tap("EXIT");
    }

    /// <summary>
    /// An advert needs Android, no purchases, a game number of at least 3 and one divisible by the
    /// interval. Game 4 with interval 2 qualifies; game 5 does not, so the count does not begin at
    /// the start value. An interval of 0 turns adverts off.
    /// </summary>
    [Theory]
    [InlineData(DevicePlatform.Android, 2, 4, false, true)]
    [InlineData(DevicePlatform.Android, 2, 5, false, false)]
    [InlineData(DevicePlatform.Android, 2, 2, false, false)]
    [InlineData(DevicePlatform.Android, 0, 4, false, false)]
    [InlineData(DevicePlatform.Android, 2, 4, true, false)]
    [InlineData(DevicePlatform.Apple, 2, 4, false, false)]
    public void An_advert_comes_first_in_every_nth_game(DevicePlatform platform, int every, int game, bool isPayer, bool isShown)
    {
        Open();
        Device.Platform = platform;
        SetRemote("ab_isAfterBattleAdsAndroid", true);
        SetRemote("ab_afterBattleAdsStart", 3);
        SetRemote("ab_afterBattleAdsDelay", every);
        (Player.GameCount, Player.HasAnyPurchases) = (game - 1, isPayer);
        // Rendering counts the game itself, which is why GameCount was set to one less.
        Render(1);
        // The rewards wait for the advert: after one second exactly one of the two is there.
        Assert.Equal((isShown, !isShown), (Adverts.Running != null, Views.TryFind("Rewards") != null));
        Adverts.Running?.Close();
        // Without an advert the time runs the same way, so every case ends at a working exit.
        GameLoop.Run(9, 0.05);
        Views.Tap("EXIT");
    }

    [Theory]
    [InlineData("TRY AGAIN", true), InlineData("EXIT", false)]
    public void Declining_the_bonus_opens_the_menu_with_the_choice_that_was_made(string button, bool isRestart)
    {
        Open();
        SearchMatchBehaviour.RestartMatchEnabled = !isRestart;
        (Result.Exp, Result.SeasonPoints) = (7, 0);
        Render();
        Views.Tap(button);
        GameLoop.Run(0.5);
        // The bonus is half of what was earned, rounded up: 7 gives 4, 31 thousand gives 16
        // thousand, and 0 stays 0.
        AssertShown("+4", "+16 000", "+0");
        Assert.Null(Views.TryFind(button));

        // The first tap only stored the choice between menu and new match. Declining carries it
        // out, without any request to the server.
        Views.Tap("NO THANKS");
        GameLoop.Run(0.5);
        Assert.Equal((isRestart, SceneType.Menu), (SearchMatchBehaviour.RestartMatchEnabled, SceneFactory.ActiveType));
        Assert.Contains("kq_s_Onboarding_9_returnToMainScreen", Events);
        Assert.Empty(Web.Sent);
    }

    [Fact]
    public void The_bonus_is_posted_only_for_a_watched_video_and_can_be_tried_again()
    {
        Open();
        Render();
        Views.Tap("EXIT");
        GameLoop.Run(0.5);
        // Taps the offer, lets the advert run for the given time and closes it. Needs TAKE IT NOW
        // on screen, so a second attempt has to wait until the button is back.
        void Watch(double seconds)
        {
            Views.Tap("TAKE IT NOW");
            // While the video runs, neither button may take another press.
            Assert.False(Views.Find("LOADING...").Interactable || Views.Find("NO THANKS").Interactable);
            GameLoop.Run(seconds, 0.1);
            Adverts.Running!.Close();
            GameLoop.Run(0.5);
        }

        Web.Answer(BonusCall, "{}", status: 500);
        // Closed after 1 s, the video does not count and nothing is posted. Watched to its end it
        // causes one post, which the server refuses. Both end in the same message.
        foreach (var (seconds, posts) in new[] { (1, 0), (LocalAdvert.Length + 0.2, 1) })
        {
            Watch(seconds);
            AssertShown("NO ADS");
            Assert.Equal(posts, Web.Sent.Count);
            // Gives the button time to return from NO ADS to its offer, which the next Watch taps.
            GameLoop.Run(0.7);
        }

        // Replaces the failing answer, so the third attempt succeeds and opens the menu.
        Web.Answer(BonusCall, """{"additionalReward":{"soft":16,"xp":24}}""");
        Watch(LocalAdvert.Length + 0.2);
        Assert.Equal(SceneType.Menu, SceneFactory.ActiveType);
        // The claim must name the match it belongs to, so the last body is searched for its id.
        Assert.Contains(HiveMemory.Hive.Id, Encoding.UTF8.GetString(Web.Sent[^1].Body!));
    }
}
