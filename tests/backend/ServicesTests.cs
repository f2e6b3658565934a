/*
 * Checks the services around the game against their local versions: remote values, the log,
 * notifications, install attribution, push messages and social login. A test prepares a file, a
 * platform or a scene component, runs the service and then reads what the local version recorded.
 * The constructor hooks Note to the static EngineConsole.Written event, so lines holds what the
 * console got during one test, and Dispose unhooks it before the base class cleans up.
 */
using Game.Backend;
using Game.Storage;
using GameEngine;
using Serilog;

namespace Tests.Backend;

public class ServicesTests : BackendTest
{
    readonly List<string> lines = [];

    public ServicesTests() => EngineConsole.Written += Note;

    void Note(ConsoleKind kind, string text, Exception? error) => lines.Add($"{kind}: {text}");

    public override void Dispose()
    {
        // The event is static and outlives the test, so a handler left on it would keep this
        // instance alive and go on noting what later tests write.
        EngineConsole.Written -= Note;
        base.Dispose();
    }

    [Fact]
    public void Switches_have_defaults_until_somebody_turns_them()
    {
        Device.Platform = DevicePlatform.Apple;
        var remotes = Remotes.Instance;
        Assert.Equal((27.0, "classic", "", 1000, true, false, 29), (remotes.CameraDistance, remotes.FirstGameModeType, remotes.UserGroup,
            remotes.SoftVisualMultiplier, remotes.TutorialEnabled, remotes.OnboardAfterTutorial, Remotes.Defaults.Count));

        // A number given as text, "30.5", must still be read as 30.5, while "many" is no number
        // and leaves the multiplier at its default of 1000.
        File.WriteAllText(Path.Join(DataFolder.Path, "remotes.json"), """
            {"ab_userGroup":"b","ab_cameraDistance":"30.5","ab_tutorialEnabled":false,"ab_softVisualMultiplier":"many",
             "keyword_a":"x","keyword_b":"undefined","keyword_c":"","keyword_d":"y"}
            """);
        remotes.FetchActivateLazy();
        // After 1.5 s the values are still the defaults. Another 0.2 s of game time passes the
        // delay, and the wait in real time covers what the game loop alone does not finish.
        GameLoop.Run(1.5);
        Assert.Equal("", remotes.UserGroup);
        GameLoop.Run(0.2);
        RealTime.Until(() => remotes.UserGroup != "");
        Assert.Equal((30.5, "b", false, 1000),
            (remotes.CameraDistance, remotes.UserGroup, remotes.TutorialEnabled, remotes.SoftVisualMultiplier));
        // Four keywords give three entries: of "undefined" and the empty one, one is dropped and
        // the other leaves the gap between the commas.
        Assert.Equal("x,,y", remotes.Keywords);
        // Neither the empty nor the "undefined" keyword may become a property.
        Assert.Equal(["keyword_a", "keyword_d"], ((LocalAnalytics)DeviceServices.ProductAnalytics).Properties.Keys);
        Assert.Contains(("X-Accept-Group", "b"), new GetPlayerRequest().ToWebRequest("").Headers);
    }

    [Fact]
    public void A_damaged_file_of_remote_values_leaves_the_defaults()
    {
        File.WriteAllText(Path.Join(DataFolder.Path, "remotes.json"), "nonsense");
        // Finish passes on the failure of a task, so unreadable text must be dealt with inside the
        // fetch.
        Finish(Remotes.Instance.FetchActivate());
        Assert.True(Remotes.Instance.TutorialEnabled);
    }

    [Fact]
    public void The_log_reaches_the_console_from_information_on()
    {
        var first = Scene.Add(new SceneObject("A")).Add<LoggerBehaviour>();
        var second = Scene.Add(new SceneObject("B")).Add<LoggerBehaviour>();
        // The first behaviour stays the instance, and a second one removes itself together with
        // nothing of the first.
        Assert.Equal((first, true), (LoggerBehaviour.Instance, second.IsGone));
        Log.Debug("hidden");
        Log.Information("{Text} {@Record}", "text", new { A = 1 });
        Log.Warning("careful");
        Log.Fatal(new InvalidOperationException("why"), "bad");
        // "hidden" would come first if debug entries got through. The @ in the template makes the
        // record appear as JSON.
        Assert.Equal(["Message: text {\"A\":1}", "Warning: careful"], lines.Take(2));
        Assert.StartsWith("Error: bad\nSystem.InvalidOperationException: why", lines[2].ReplaceLineEndings("\n"));
        Errors.Clear();

        lines.Clear();
        // The log hangs on the behaviour: once its object is destroyed, entries no longer reach
        // the console.
        first.Object.DestroyNow();
        Log.Error("nobody hears");
        Assert.Empty(lines);
    }

    [Fact]
    public void There_is_one_notice_of_a_chest()
    {
        var center = (LocalNotifications)DeviceServices.Notifications;
        // Without a Notifications component in the scene the call is harmless and schedules
        // nothing.
        Notifications.SendChestNotification(TimeSpan.FromHours(1));
        Assert.Empty(center.Scheduled);

        Scene.Add(new SceneObject("N")).Add<Notifications>();
        Assert.True(Scene.Add(new SceneObject("N2")).Add<Notifications>().IsGone);
        GameLoop.Step();
        Assert.Equal(["game_channel", "chest_channel"], center.Channels.Select(c => c.Id));

        Notifications.SendChestNotification(TimeSpan.FromHours(1));
        // The later notice replaces the earlier one, so Single finds one, due in a minute and not
        // in an hour.
        Notifications.SendChestNotification(TimeSpan.FromMinutes(1));
        var notice = center.Scheduled.Single();
        // The stored id is what ties the notice to its cancelling, which sets it back to -1.
        Assert.Equal(("Chest is unlocked!", "chest_channel", "icon_0", Clock.Now.AddMinutes(1), PrefsStorage.Instance.ChestNotificationId),
            (notice.Title, notice.Group, notice.LargeIcon, notice.DeliveryTime, notice.Id));
        Notifications.CancelChestNotification();
        Assert.Equal((0, -1), (center.Scheduled.Count, PrefsStorage.Instance.ChestNotificationId));
    }

    /// <summary>
    /// Text that is no record is stored but does not count as received, and the install stays
    /// organic. A record counts as organic only if its status says so, hence "{}" gives
    /// "non-organic".
    /// </summary>
    [Theory]
    [InlineData("", false, true, null)]
    [InlineData("no record", false, true, null)]
    [InlineData("""{"status":"organic"}""", true, true, "organic")]
    [InlineData("""{"status":"campaign"}""", true, false, "non-organic")]
    [InlineData("{}", true, false, "non-organic")]
    public void The_install_is_told_where_it_came_from(string data, bool isReceived, bool isOrganic, string? source)
    {
        Device.Platform = DevicePlatform.Android;
        Scene.Add(new SceneObject("A")).Add<AttributionBehaviour>();
        ((LocalAttribution)DeviceServices.Attribution).Callbacks!.DidReceiveConversionData(data);
        var prefs = PrefsStorage.Instance;
        Assert.Equal((data, isReceived, isOrganic), (prefs.ConversionString, prefs.ConversionReceived, prefs.IsOrganic));
        Assert.Equal(source, ((LocalAnalytics)DeviceServices.ProductAnalytics).Properties.GetValueOrDefault("kq_source"));
    }

    [Fact]
    public void Pushed_messages_are_written_down_but_no_token()
    {
        var push = (LocalPushMessages)DeviceServices.Push;
        CloudMessage.Initialize();
        // Initialized before the platform was set to Android, the class listens to nothing, so
        // this message leaves no line.
        push.Receive(new());
        Assert.Empty(lines);
        Device.Platform = DevicePlatform.Android;
        CloudMessage.Initialize();
        // A second call must not subscribe twice, or each line below would appear double.
        CloudMessage.Initialize();
        push.ReceiveToken("secret");
        push.Receive(new() { Title = "T", Body = "B", From = "F", Data = new Dictionary<string, string> { ["k"] = "v" } });
        // The range cuts the nine characters of "Warning: " from each line. The token itself must
        // not show up, only the fact that one came.
        Assert.Equal(["Received a registration token", "Received a new message", "title: T", "body: B", "from: F", "data:", "  k: v"],
            lines.Select(l => l["Warning: ".Length..]));
    }

    [Fact]
    public void The_test_account_signs_in_only_with_a_token_from_this_machine()
    {
        var client = (LocalSocialLogin)DeviceServices.Social;
        Scene.Add(new SceneObject("S")).Add<SocialLoginBehaviour>();
        Assert.True(client.IsInitialized);
        // The result is the error, so null further down means success.
        Assert.NotNull(Finish(client.LogIn("email")));
        client.TokenSource = () => "token";
        Assert.Equal((null, true, "token"), (Finish(client.LogIn("email")), client.IsLoggedIn, client.AccessToken));
    }
}
