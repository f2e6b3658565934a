/*
 * Drives AdsWrapper and AdsPopup from the request for an advert to the task that ends with a
 * result or an exception. The constructor sets up a menu scene with the shared UI and an Ads
 * object and steps the loop once. Tests then let game time pass with GameLoop and act on the local
 * service, whose running advert they close by hand. Service, Told, View and Popup look up the
 * present state at each use, so they stay right when a scene or an advert is replaced. Silent and
 * Search are small fakes, one for service events sent by the test and one for a running match
 * search.
 */
using Game.Backend;
using Game.Menu;
using Game.Shell;
using Game.Ui;
using GameEngine;

namespace Tests.Backend;

public class AdvertTests : EngineTest
{
    readonly SharedUiPresenterBehaviour ui;

    public AdvertTests()
    {
        Device.Platform = DevicePlatform.Android; // so that analytics can be looked into
        var menu = Scenes.Create("Menu");
        Scenes.Active = menu;
        ui = menu.Add(SharedUiPresenterBehaviour.Build(SceneType.Menu)).Get<SharedUiPresenterBehaviour>()!;
        menu.Add(new SceneObject("Ads")).Add<AdsBehaviour>();
        GameLoop.Step();
    }

    /// <summary>
    /// The cast holds only while the local service is in place; a test that sets another one has to
    /// use its own reference.
    /// </summary>
    static LocalAdverts Service => (LocalAdverts)DeviceServices.Adverts;

    static AdsWrapper Ads => AdsWrapper.Instance;

    /// <summary>
    /// One string per event, its name and its "type" argument; an event without arguments ends in a
    /// space.
    /// </summary>
    static IEnumerable<string> Told => ((LocalAnalytics)DeviceServices.ProductAnalytics).Events.Select(e => e.Name + " " + e.Args?["type"]);

    static Canvas? View => (Canvas?)Scenes.Active!.Find("Advert");

    /// <summary>
    /// Hidden popups are left out, so null means that none is open.
    /// </summary>
    PopupBehaviour? Popup => ui.Object.GetInChildren<PopupBehaviour>(alsoInactive: false);

    [Fact]
    public void A_video_watched_to_its_end_is_a_reward()
    {
        var video = Ads.VideoAsync(AdUnitType.SkipBoxTimeReward);
        Assert.Equal(("skip_box_time_reward", true), (Service.Running!.Placement, Service.Running.HasReward));
        GameLoop.Run(LocalAdvert.Length + 0.1);
        // Reaching the end is not enough: the task waits until the advert is closed.
        Assert.False(video.IsCompleted);
        Service.Running.Close();
        // No step lies between Close and this line, so closing has to complete the task within the
        // call.
        Assert.Equal((AdResultType.Close, null), (video.Result.ResultType, Service.Running));
        Assert.Equal(["kq_Ads_present unit_SkipBoxTimeReward", "kq_Ads_watched unit_SkipBoxTimeReward"], Told);

        var next = Ads.VideoAsync(AdUnitType.SuitReward);
        Service.Running!.Close();
        Assert.True(next.IsFaulted, "The last one was watched, not this one.");
    }

    [Fact]
    public void Enter_closes_a_video_only_when_it_has_been_watched()
    {
        var keys = new ScriptedKeyboard();
        Keyboard.Device = keys;
        var video = Ads.VideoAsync(AdUnitType.SkipBoxTimeReward);
        // The first Enter comes after 0.5 seconds and must do nothing. The second comes 0.7
        // seconds plus a full length after the start, when the video is over. The 0.2 seconds
        // after each tap give the key time to work.
        foreach (var (seconds, isClosed) in new[] { (0.5, false), (LocalAdvert.Length, true) })
        {
            GameLoop.Run(seconds);
            keys.Tap(KeyCode.Enter);
            GameLoop.Run(0.2);
            Assert.Equal(isClosed, video.IsCompleted);
        }
    }

    [Fact]
    public void A_banner_is_done_when_it_is_loaded()
    {
        // Result is read without a step of the loop, so the banner has to be loaded within the
        // call.
        var banner = Ads.BannerAsync(AdUnitType.CornOffer).Result;
        Assert.Equal((AdType.Banner, AdResultType.Load, "corn_offer"), (banner.AdType, banner.ResultType, banner.UnitId));
    }

    [Fact]
    public void An_advert_is_shown_once()
    {
        // The services are started anew after each match of a process that only hosts them.
        var scene = Scenes.Active!;
        // The old object has to be gone before the new one is added, or both could answer the same
        // request.
        scene.Find("Ads")!.DestroyNow();
        scene.Add(new SceneObject("Ads")).Add<AdsBehaviour>();
        GameLoop.Step();
        Ads.Video(AdUnitType.SuitReward).Subscribe(result => result.Present());
        Ads.BannerAsync(AdUnitType.CornOffer).Forget();
        // A listener left over from the first Ads object would open a second canvas here.
        Assert.Single(scene.Objects, o => o.Name == "Advert");
    }

    [Fact]
    public void A_video_closed_early_is_none()
    {
        var video = Ads.VideoAsync(AdUnitType.SuitReward);
        // Paused time must not count as watched. Twice the length passes in all, but only the
        // length less one second is played, so the click below still comes too early.
        Service.Pause(true);
        GameLoop.Run(LocalAdvert.Length + 1);
        Service.Pause(false);
        GameLoop.Run(LocalAdvert.Length - 1);
        View!.First<PlateButton>()!.Click();
        GameLoop.Step();
        Assert.Null(View);
        // GetResult throws the exception itself, not an AggregateException; its message is the
        // placement.
        Assert.Equal("suit_reward", Assert.Throws<InvalidOperationException>(() => video.GetAwaiter().GetResult()).Message);
        Assert.Equal("kq_Ads_closed unit_SuitReward", Told.Last());
    }

    [Fact]
    public void A_video_is_waited_for_but_not_for_ever()
    {
        // The wait lasts about 12 seconds. The first request begins at 0 and the second at 8, so
        // at 13 the first wait has run out while the second is only 5 seconds old.
        Service.IsRewardedVideoAvailable = false;
        var first = Ads.VideoAsync(AdUnitType.SuitReward);
        GameLoop.Run(8);
        var second = Ads.VideoAsync(AdUnitType.SoftOffer);
        GameLoop.Run(5); // the wait of the first is over, and must not end the second
        Assert.False(second.IsCompleted);
        Service.IsRewardedVideoAvailable = true;
        // Availability raises no event here, so the wrapper has to notice it by itself, within 1.1
        // seconds.
        GameLoop.Run(1.1);
        Assert.Equal("soft_offer", Service.Running!.Placement);
        Service.Running.Close();

        Service.IsRewardedVideoAvailable = false;
        var third = Ads.VideoAsync(AdUnitType.HardOffer);
        // Pins the limit from both sides: still waiting after 11.9 seconds, failed after 12.1.
        GameLoop.Run(11.9);
        Assert.False(third.IsCompleted);
        GameLoop.Run(0.2);
        Assert.Equal("hard_offer", third.Exception!.InnerException!.Message);
        // A request that a later one has replaced is left pending; it neither fails nor gets a
        // result.
        Assert.False(first.IsCompleted);
    }

    /// <summary>
    /// Answers no request by itself. Events come only through Tell, and Shown counts how often an
    /// interstitial was asked to appear.
    /// </summary>
    sealed class Silent : IAdverts
    {
        public event Action<AdvertEvent>? Happened;
        public bool IsRewardedVideoAvailable => false;
        public int Shown { get; private set; }
        public void Tell(AdvertEvent what) => Happened?.Invoke(what);
        public void Start(string appKey) { }
        public void TrackNetworkState(bool track) { }
        public void Pause(bool isPaused) { }
        public void LoadBanner(string placement) { }
        public void DisplayBanner() { }
        public void LoadInterstitial() { }
        public void ShowInterstitial(string placement) => Shown++;
        public void ShowRewardedVideo(string placement) { }
    }

    [Fact]
    public void A_silent_service_holds_nobody_after_a_battle()
    {
        var silent = new Silent();
        // Starts the engine anew, without the scene from the constructor, and sets the fake before
        // Initialize, so that the wrapper works with it from the beginning.
        GameLoop.Reset(Start);
        DeviceServices.Adverts = silent;
        Ads.Initialize();

        var unanswered = Ads.InterstitialAsync(AdUnitType.AfterBattleInterstitial);
        GameLoop.Run(12.1);
        Assert.True(unanswered.IsFaulted);
        silent.Tell(AdvertEvent.InterstitialReady); // too late: nobody wants to see it now
        Assert.Equal(0, silent.Shown);

        // Loading and appearing each have a wait of their own. Ready comes at 11 seconds and
        // starts the second wait, so at 22 the task still runs, and 12.1 seconds after Ready it
        // has failed.
        var unseen = Ads.InterstitialAsync(AdUnitType.AfterBattleInterstitial);
        GameLoop.Run(11);
        silent.Tell(AdvertEvent.InterstitialReady);
        GameLoop.Run(11);
        Assert.False(unseen.IsCompleted);
        GameLoop.Run(1.1);
        Assert.True(unseen.IsFaulted);

        // Once the advert is shown there is no limit any more: a minute passes and only Closed
        // ends the task.
        var seen = Ads.InterstitialAsync(AdUnitType.AfterBattleInterstitial);
        silent.Tell(AdvertEvent.InterstitialReady);
        silent.Tell(AdvertEvent.InterstitialShown);
        GameLoop.Run(60);
        Assert.False(seen.IsCompleted);
        silent.Tell(AdvertEvent.InterstitialClosed);
        Assert.True(seen.IsFaulted); // closed without a reward, as it always is
    }

    /// <summary>
    /// Notes "cancel" before the callback and "search" after it, so the list tells whether the
    /// callback has been entered and whether it has finished.
    /// </summary>
    sealed class Search : IMatchSearch
    {
        public List<string> Steps { get; } = [];
        public bool IsRunning { get; set; } = true;

        public async Task PauseSearchForCallback(Func<Task> callback)
        {
            Steps.Add("cancel");
            await callback();
            Steps.Add("search");
        }
    }

    [Fact]
    public void Without_a_search_the_video_begins_at_once()
    {
        var watching = AdsPopup.WatchAds(AdUnitType.DailyRewardGold);
        // No question is asked, and Pending stays at 1 until the call is over; it has to return to
        // 0.
        Assert.Equal((null, 1), (Popup, ui.Pending));
        GameLoop.Run(LocalAdvert.Length + 0.1);
        Service.Running!.Close();
        GameLoop.Step();
        Assert.Equal((true, 0), (watching.Result, ui.Pending));
    }

    [Fact]
    public void A_search_goes_on_when_the_player_says_no()
    {
        var search = new Search();
        AdsPopup.MatchSearch = search;
        var watching = AdsPopup.WatchAds(AdUnitType.DailyRewardGold);
        Assert.Equal(("ARE YOU SURE?", "SURE,NO THANKS", false),
            (Popup!.TitleText, string.Join(",", Popup.Buttons()), Popup.OutSideTapClose));
        Popup.Press("NO THANKS");
        GameLoop.Step();
        Assert.Equal((false, null), (watching.Result, Service.Running));
        // The search was not even paused, since the question comes before the pause.
        Assert.Empty(search.Steps);
    }

    [Fact]
    public void A_search_goes_on_after_the_player_has_seen_that_there_is_no_advert()
    {
        var search = new Search();
        AdsPopup.MatchSearch = search;
        Service.IsRewardedVideoAvailable = false;
        var watching = AdsPopup.WatchAds(AdUnitType.DailyRewardGold);
        Popup!.Press("SURE");
        // Outlasts the wait of about 12 seconds for a video, so the error popup is open by now.
        GameLoop.Run(13);
        Assert.Equal(("ERROR", "No Ads", 1), (Popup!.TitleText, Popup.BodyText, ui.Pending));
        // The search stays paused while the error is on the screen and resumes only after OK.
        Assert.Equal(["cancel"], search.Steps);
        Popup.Press("OK");
        GameLoop.Step();
        Assert.Equal((false, 0), (watching.Result, ui.Pending));
        Assert.Equal(["cancel", "search"], search.Steps);
    }

    [Fact]
    public void An_advert_ends_with_its_scene_and_the_next_one_plays()
    {
        var first = Ads.VideoAsync(AdUnitType.DailyRewardGold);
        GameLoop.Run(1);
        // The video is one second old and unwatched when its scene goes, so its task has to fail
        // and not hang.
        Scenes.Unload(Scenes.Active!);
        // The next advert needs a living scene to appear in.
        Scenes.Active = Scene;
        GameLoop.Step();
        Assert.True(first.IsFaulted);

        var second = Ads.VideoAsync(AdUnitType.DailyRewardGold);
        GameLoop.Run(LocalAdvert.Length + 1);
        Service.Running!.Close();
        Assert.True(second.IsCompletedSuccessfully);
        Assert.Equal("can't show", Assert.Throws<InvalidOperationException>(() => Finish(Ads.RenderError(new()))).Message);
    }
}
