/*
 * Checks the settings, account, link and developer pages through their controls, and compares what
 * they show with the stored preferences, the account or the sandbox backend. A test opens one
 * page, works its switches and buttons by name, and then reads the effect. Failures of the backend
 * are confined to a using block, so the same action can be tried again with the backend answering.
 */
using System.Numerics;
using Game.Backend;
using Game.Menu;
using Game.Storage;
using Game.Ui;
using Game.Util;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Menu;

public class SettingsTests : MenuTest
{
    static PrefsStorage Prefs => PrefsStorage.Instance;

    [Fact]
    public void Every_setting_takes_effect_and_is_shown_again_in_the_next_menu()
    {
        static bool[] Stored() => [Prefs.SoundsEnabled, Prefs.MusicEnabled, Prefs.BloodEnabled, Prefs.FixedJoystick, Prefs.Vibration];
        string[] switches = ["Sounds", "Blood", "FixedJoystick", "Vibration"];
        // The page offers the vibration switch when something listens for haptics, and the
        // joystick switch after a touch. Without these two lines the taps below would not find
        // them.
        Haptics.Played += _ => { };
        Views.Pointer.Tap(Vector2.One);
        Open(new SettingsGamePage());
        var before = Stored();

        foreach (var name in switches) Tap(name);
        ((Slider)Views.Find("QualitySlider")).Value = 2;
        // Four switches flip five stored values, because Sounds governs the music as well.
        Assert.Equal(before.Select(value => !value), Stored());
        Assert.Same(RenderSettings.Full, Display.Rendering);

        Sandbox.OpenMenu();
        Tap("Settings");
        Press(KeyCode.Escape); // the hint
        Tap("Game");
        // Skipping the first value lines the stored list up with the four switches: the music's
        // value stands against the Sounds switch, then blood, joystick and vibration follow in
        // order.
        Assert.Equal(Stored()[1..], switches.Select(name => ((Toggle)Views.Find(name)).IsOn));
        Assert.Equal(2, ((Slider)Views.Find("QualitySlider")).Value);
        Tap("Reset");
        Assert.Equal(GraphicsQualityType.Normal, GameSettingsBehaviour.Graphics!.Current);
    }

    [Fact]
    public void Switches_for_what_the_machine_lacks_are_not_offered()
    {
        Open(new SettingsGamePage());
        Assert.Equal((null, null), (Views.TryFind("FixedJoystick"), Views.TryFind("Vibration")));

        Tap("Account"); // with a finger
        Tap("Game");
        Assert.NotNull(Views.TryFind("FixedJoystick"));
        Assert.Null(Views.TryFind("Vibration"));
    }

    [Fact]
    public void The_menus_tune_ends_and_returns_with_the_switch_for_sounds()
    {
        // Requiring a loop keeps the short sounds of the taps themselves out of the count.
        static int Tunes() => Scenes.AllComponents<AudioSource>().Count(source => source is { IsPlaying: true, Loop: true });
        Open(new SettingsGamePage());
        Assert.Equal(1, Tunes());
        Tap("Sounds");
        Assert.Equal(0, Tunes());
        Tap("Sounds");
        Assert.Equal(1, Tunes());
    }

    [Theory]
    [InlineData("Terms", "TERMS OF USE")]
    [InlineData("Privacy", "PRIVACY POLICY")]
    [InlineData("Instagram", "NO SUCH PAGE")]
    [InlineData("Discord", "NO SUCH PAGE")]
    [InlineData("Facebook page", "NO SUCH PAGE")]
    [InlineData("License", "LICENSE")]
    public void Every_link_opens_something_inside_the_game_which_escape_closes(string link, string title)
    {
        // A link that leaves the game fails the test at the moment it calls the browser.
        Browser.Launch = url => Assert.Fail($"{url} went to the browser.");
        Open(new SettingsPage());
        var before = Views.Texts;

        Tap(link);
        Assert.Equal(title, Views.TextOf("Title"));
        Press(KeyCode.Escape);
        Assert.Equal(before, Views.Texts);
    }

    [Fact]
    public void Connecting_keeps_the_player_and_a_failure_keeps_the_account()
    {
        Open(new SettingsPage());
        var id = AuthorizationManager.Instance.CurrentAccount!.Id;
        using (Sandbox.Fail("/auth/facebook")) Tap("Connect Facebook");
        Assert.Contains("SERVER IS UNAVAILABLE", Views.Texts);
        Assert.False(AuthorizationManager.Instance.HasConnectedAccount);
        Press(KeyCode.Escape);

        var menu = MainMenuBehaviour.Instance;
        Views.Tap("Connect Facebook");
        // A successful connection replaces the menu, so the old instance is remembered and frames
        // run until another one has taken its place.
        Sandbox.RunUntil(() => MainMenuBehaviour.Instance != menu);
        Settle();
        Assert.False(MainMenuBehaviour.Instance!.WarningNotifyLayout!.Active);
        Tap("Settings");
        Assert.False(Views.Find("Facebook Connected").IsInteractable);
        Assert.DoesNotContain("CONNECT ACCOUNT", Views.Texts);
        // The id was read before connecting, so finding it here shows that the same player now
        // carries the Facebook account.
        Assert.EndsWith($"Id: ({id}, Facebook)", Views.TextOf("Version"));
    }

    [Fact]
    public void The_tenth_hidden_press_opens_the_developer_panel_which_closes_only_with_numbers()
    {
        Open(new SettingsPage());
        for (var i = 0; i < 9; i++) Views.Tap("Hidden");
        Assert.DoesNotContain("DEVELOPER", Views.Texts);
        Tap("Hidden");

        ((TextField)Views.Find("MinPlayers")).Text = "";
        ((TextField)Views.Find("MaxPlayers")).Text = "x";
        Views.Shown<ChoiceBox>().First().SelectedText = "coliseum";
        // The "x" keeps the panel open. Once it is "6" the panel closes although the minimum is
        // still empty, and the stored minimum is 1.
        Press(KeyCode.Escape);
        Assert.Contains("DEVELOPER", Views.Texts);

        ((TextField)Views.Find("MaxPlayers")).Text = "6";
        Press(KeyCode.Escape);
        Assert.DoesNotContain("DEVELOPER", Views.Texts);
        Assert.Equal((1, 6, "coliseum"), (Prefs.DeveloperMinPlayers, Prefs.DeveloperMaxPlayers, Prefs.DeveloperSelectedMap));
    }

    /// <summary>
    /// Experience grows by 100 in the single case where the client uses the development server and
    /// the backend allows developers. The player in memory and the stored one must agree in each
    /// case.
    /// </summary>
    [Theory]
    [InlineData(Servers.Meta.Production, true, 0)]
    [InlineData(Servers.Meta.Development, false, 0)]
    [InlineData(Servers.Meta.Development, true, 100)]
    public void A_match_is_simulated_only_where_both_sides_are_set_up_for_developers(Servers.Meta type, bool isAllowed, int gain)
    {
        Open(new DeveloperPage());
        Servers.Instance.Setup(type);
        Sandbox.Backend.Calls.AllowsDevelopers = isAllowed;
        var before = Player.Experience;
        Tap("SIMULATE MATCH");
        Assert.Equal((before + gain, before + gain), (Player.Experience, Sandbox.StoredPlayer.Player.Experience));
    }

    [Fact]
    public void Clearing_the_cache_forgets_the_account_and_its_copy()
    {
        Open(new DeveloperPage());
        Tap("CLEAR CACHE");
        // Reconciling would bring the account back if its copy had survived, so a null account
        // proves that both are gone.
        AccountBackup.Reconcile();
        Assert.Null(AuthorizationManager.Instance.CurrentAccount);
    }
}
