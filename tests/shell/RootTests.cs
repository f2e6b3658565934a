/*
 * Runs the start of the game, from the consent question over the version check, sign-in and player
 * data to the menu, against scripted web replies. The constructor sets up replies for a successful
 * start; a test overrides some of them, calls Begin and then advances GameLoop by hand. Nothing
 * proceeds without those calls, so the seconds given decide which stage an assertion sees.
 * Web.Sent and Web.Calls show the requests, Popup what the player is told, and opened the links
 * handed to the browser.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Shell;
using Game.Shop;
using Game.Storage;
using Game.Ui;
using Game.Util;
using GameEngine;
using Tests.Backend;

namespace Tests.Shell;

/// <summary>The start of the game against a backend that answers what it is told to.</summary>
public class RootTests : BackendTest
{
    /// <summary>
    /// The same player reply serves both sign-in and the later player request; its token is what
    /// the unknown-player test looks for in the headers.
    /// </summary>
    const string Version = "GET /settings/check_version", Player = """{"player":{"id":"me","nickname":"Ann"},"token":"secret"}""";

    readonly List<string> opened = [];

    public RootTests()
    {
        Device.Platform = DevicePlatform.Android; // so that analytics can be looked into
        Device.Version = "2.0.1 77";
        Browser.Launch = opened.Add;
        Web.Answer(Version, "true");
        Web.Answer("GET /auth/anonymous", Player);
        Web.Answer("GET /player/config", "{}");
        Web.Answer("GET /player/", Player);
        Web.Answer("GET /settings", "{}");
        Web.Answer("GET /skin", """{"skins":[]}""");
        // The menu scene is a stub that loads in one step. The scene of the base class is unloaded
        // so that the root scene starts without it.
        Scenes.Register("Menu", _ => [1]);
        Scenes.Unload(Scene);
    }

    /// <summary>
    /// Is null while no popup exists, and is searched anew each time because a retry can bring up
    /// another one.
    /// </summary>
    static PopupBehaviour? Popup => Scenes.AllComponents<PopupBehaviour>().FirstOrDefault();

    static Slider Bar => (Slider)SceneFactory.GetRootScene()!.Find("Progress")!;

    static IEnumerable<string> Told => ((LocalAnalytics)DeviceServices.ProductAnalytics).Events.Select(e => e.Name);

    static bool IsMenu => SceneFactory.ActiveType == SceneType.Menu;

    /// <summary>
    /// Storing the current policy beforehand skips the consent question. Half a second is enough
    /// for the requests or for three failures, but a successful start needs more time to reach the
    /// menu.
    /// </summary>
    void Begin(bool hasConsent = true)
    {
        if (hasConsent) PrefsStorage.Instance.AcceptedConsent = GdprBehaviour.CurrentPolicy;
        RootScene.Open();
        GameLoop.Run(0.5);
    }

    [Fact]
    public void Everything_is_loaded_in_order_and_the_bar_moves_on()
    {
        var bar = new List<float>();
        PrefsStorage.Instance.AcceptedConsent = GdprBehaviour.CurrentPolicy;
        RootScene.Open();
        // Subscribes after the scene exists and before the first frame runs, so no step of the bar
        // is missed. Rounding makes the float values comparable with the literals.
        Bar.Changed.Subscribe(value => bar.Add(MathF.Round(value, 3)));
        GameLoop.Run(0.5);
        Assert.Equal(["GET /settings/check_version?version=2.0.1", "GET /auth/anonymous", "GET /player/config", "GET /player/"],
            Web.Calls.Select(c => c.Split("?deviceId")[0]));
        Assert.False(IsMenu);
        GameLoop.Run(1);
        Assert.Equal([0.1f, 0.2f, 0.3f, 0.4f, 0.5f, 0.6f, 0.7f, 0.8f], bar.Take(8)); // then the scene has the bar for itself
        Assert.True(IsMenu);
        Assert.DoesNotContain(SceneFactory.GetRootScene()!.Objects, o => o.Active);
        Assert.Equal("Ann", MetaManager.Instance.MetaPlayer.UserName);
        Assert.NotNull(GameMeta.SettingsDef);
    }

    [Theory]
    [InlineData("not JSON", "")]
    [InlineData("{}", "")]
    [InlineData("""{"data":{"products":[{"id":"hard2","hardCount":9},{"id":"hard1","hardCount":1}]}}""", "hard1 hard2")]
    public void The_game_starts_with_whatever_there_is_of_the_catalogue(string reply, string products)
    {
        Web.Answer("GET /shop", reply);
        Web.Answer("GET /offers", """{"data":{}}""");
        Begin();
        GameLoop.Run(1);
        Assert.True(IsMenu);
        // Broken or empty replies leave an empty list, not null, and the start goes on. Products
        // that do arrive are put in order: hard2 comes first in the reply but second here.
        Assert.Equal(products, string.Join(" ", ShopManager.Instance.ShopProducts!.Select(product => product.Id)));
    }

    [Fact]
    public void A_host_begins_anew_with_nothing_left()
    {
        Begin();
        var old = SceneFactory.GetRootScene();
        // Recycling while loading is under way must drop the old root and bring up a new one at
        // once, which then reaches the menu by itself.
        SceneFactory.Recycle();
        Assert.Equal("Root,Services", string.Join(",", Scenes.All.Select(s => s.Name)));
        Assert.NotSame(old, SceneFactory.GetRootScene());
        GameLoop.Run(1.5);
        Assert.True(IsMenu);
    }

    [Fact]
    public void Nothing_leaves_the_device_before_there_is_consent()
    {
        Begin(hasConsent: false);
        // Requests, analytics and graphics settings all wait for the answer. Reading the policy,
        // even twice, does not count as accepting it.
        Assert.Empty(Web.Sent);
        Assert.Empty(Told);
        Assert.Null(GameSettingsBehaviour.Graphics);
        Views.Tap("PRIVACY POLICY");
        Views.Tap("PRIVACY POLICY");
        Assert.Equal([GdprBehaviour.CurrentPolicy, GdprBehaviour.CurrentPolicy], opened);
        GameLoop.Run(0.1);
        Assert.Empty(Web.Sent);
        Views.Tap("ACCEPT");
        GameLoop.Run(2);
        Assert.True(IsMenu);
        Assert.NotNull(GameSettingsBehaviour.Graphics);
        Assert.Equal(GdprBehaviour.CurrentPolicy, PrefsStorage.Instance.AcceptedConsent);
        Assert.Equal(["kq_other_gdpr_accepted", "kq_s_Onboarding_0_initializeApp", "kq_s_Other_deviceName", "kq_s_Other_deviceModel"],
            Told);
        // The date reads day first: January to April of 2026 have 120 days, so 4 May is day 124.
        // With no known source, that property is absent altogether.
        Assert.Equal(("04/05/2026", "05/2026", "18/2026", "124", false),
            (Property("installDate"), Property("installMonth"), Property("installWeek"), Property("cohortDay"),
                Properties.ContainsKey("kq_source")));
    }

    static Dictionary<string, string?> Properties => ((LocalAnalytics)DeviceServices.ProductAnalytics).Properties;

    /// <summary>
    /// The indexer throws for an unknown key, so a property that may be absent has to be checked
    /// with ContainsKey.
    /// </summary>
    static string? Property(string name) => Properties["kq_" + name];

    [Fact]
    public void Another_policy_asks_again_and_a_second_question_replaces_the_first()
    {
        PrefsStorage.Instance.AcceptedConsent = "https://drovik.example/privacy/0";
        // Consent is left out here, as Begin would otherwise overwrite the outdated policy stored
        // just before.
        Begin(hasConsent: false);
        var gate = Scenes.FindComponent<GdprBehaviour>()!;
        // The second call cancels the task of the first, so one tap answers the latest question
        // and the acceptance is reported once.
        var first = gate.ViewAsync();
        var second = gate.ViewAsync();
        Views.Tap("ACCEPT");
        Assert.Equal((true, true), (first.IsCanceled, second.Result));
        Assert.Single(Told, "kq_other_gdpr_accepted");
    }

    /// <summary>
    /// Status 0 stands for no connection. A failureId is added to the title in capitals, "abc" as
    /// (ABC), and without one the title has no brackets. The version reply is trimmed and compared
    /// regardless of case, so " FALSE " means an old version.
    /// </summary>
    [Theory]
    [InlineData(0, "", "CONNECTION PROBLEM", "Please check your network connection and try again", "Retry")]
    [InlineData(200, " FALSE ", "YOU ARE USING AN OLD VERSION", "You need to update the game", "GET THE UPDATE")]
    [InlineData(401, """{"name":"JsonWebTokenError","failureId":"abc"}""", "USER NOT FOUND (ABC)",
        "Do you want to create a new user?", "CREATE NEW USER,RETRY")]
    [InlineData(401, """{"name":"ConsistencyError"}""", "USER NOT FOUND", "Do you want to create a new user?", "CREATE NEW USER,RETRY")]
    [InlineData(500, """{"name":"Other","failureId":"17"}""", "MAINTENANCE (17)",
        "The game cannot be started, please try again later", "Retry")]
    [InlineData(507, """{"name":"StorageError","message":"disk is full"}""", "CANNOT SAVE THE GAME",
        "The game cannot read or write its data folder. Check that the disk is not full or read-only.", "Retry")]
    [InlineData(409, """{"name":"VersionError"}""", "YOU ARE USING AN OLD VERSION", "You need to update the game",
        "GET THE UPDATE")]
    [InlineData(502, "<html>", "MAINTENANCE", "The game cannot be started, please try again later", "Retry")]
    public void The_third_failure_is_explained_and_can_be_tried_again(int status, string body, string title, string text, string buttons)
    {
        Web.Answer(Version, body, status);
        Begin();
        // The request is repeated silently until the third failure, and the bar has not moved by
        // then.
        Assert.Equal((3, 0f), (Web.Sent.Count, Bar.Value));
        Assert.Equal((title, text, buttons), (Popup!.TitleText, Popup.BodyText, string.Join(",", Popup.Buttons())));
        // The popup cannot be dismissed without a choice, and waiting sends no further requests.
        Popup.Dismiss();
        Assert.NotNull(Popup);
        GameLoop.Run(5);
        Assert.Equal(3, Web.Sent.Count);

        // The last button is the one that tries again in every case. It allows three more
        // attempts, hence 6 requests in total.
        Popup!.Press(buttons.Split(',')[^1]);
        GameLoop.Run(0.2);
        Assert.Equal((6, title), (Web.Sent.Count, Popup!.TitleText));
        Errors.Clear();
        Web.Answer(Version, "true");
        Popup!.Press(buttons.Split(',')[^1]);
        GameLoop.Run(2);
        Assert.True(IsMenu);
        // For an old version that button also opens the store, and it was pressed twice.
        Assert.Equal(title.Contains("OLD VERSION") ? 2 : 0, opened.Count);
    }

    [Fact]
    public void The_store_s_page_can_be_read_before_the_version_is_checked_again()
    {
        Links.ServeOwnPages();
        Web.Answer(Version, "false");
        Begin();
        Popup!.Press("GET THE UPDATE");
        GameLoop.Run(5);
        // With the game's own pages the link ends in a popup, not in the browser. The version is
        // not checked again while it is open: the count stays at 3 for five seconds and rises to 6
        // after OK.
        Assert.Equal(("NO SUCH PAGE", 3), (Popup!.TitleText, Web.Sent.Count));

        Popup!.Press("OK");
        GameLoop.Run(0.2);
        Assert.Equal(("YOU ARE USING AN OLD VERSION", 6), (Popup!.TitleText, Web.Sent.Count));
        Assert.Single(Scenes.AllComponents<PopupBehaviour>());
        Errors.Clear();
    }

    [Fact]
    public void A_player_whom_nobody_knows_gives_way_to_a_new_one()
    {
        AuthorizationManager.Instance.CurrentAccount = new(Account.Type.Default, "old", "worn out");
        // Accepts the token that the anonymous sign-in hands out and rejects the stored "worn out"
        // one. RETRY therefore fails again and keeps the old account, while CREATE NEW USER signs
        // in as "me".
        Web["GET /player/"] = request => request.Headers.Contains(("Authorization", "Bearer secret"))
            ? (200, Player)
            : (401, """{"name":"ConsistencyError"}""");
        Begin();
        Popup!.Press("RETRY");
        GameLoop.Run(0.5);
        Assert.Equal("old", PrefsStorage.Instance.Account!.Id);
        Popup!.Press("CREATE NEW USER");
        GameLoop.Run(2);
        Errors.Clear();
        Assert.Equal((true, "me"), (IsMenu, PrefsStorage.Instance.Account!.Id));
    }

    /// <summary>
    /// A refusal takes a clear "false"; a reply that cannot be understood must not lock players
    /// out.
    /// </summary>
    [Theory]
    [InlineData(""), InlineData("TRUE\n"), InlineData("perhaps")]
    public void An_unclear_answer_about_the_version_forbids_nothing(string answer)
    {
        Web.Answer(Version, answer);
        Begin();
        GameLoop.Run(1);
        Assert.True(IsMenu);
    }

    /// <summary>
    /// Subscribing to the events works and does nothing, so the failure comes from the dependency
    /// check alone. It is thrown directly, not returned as a failed task.
    /// </summary>
    sealed class BrokenPush : IPushMessages
    {
        public event Action<PushMessage>? MessageReceived { add { } remove { } }
        public event Action<string>? TokenReceived { add { } remove { } }
        public bool TokenRegistrationOnInitEnabled { get; set; }
        public Task CheckAndFixDependencies() => throw new InvalidOperationException("no push here");
    }

    [Fact]
    public void Services_that_fail_do_not_keep_the_game_from_starting()
    {
        DeviceServices.Push = new BrokenPush();
        AdvertisingId.Request = () => throw new InvalidOperationException("no number here");
        Begin();
        GameLoop.Run(1);
        Assert.True(IsMenu);
        // One error for each of the two services: both failures are reported, and neither stops
        // the start.
        Assert.Equal(2, Errors.Count);
        Errors.Clear();
    }
}
