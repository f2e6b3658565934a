/*
 * Binds the developer panel's controls to stored preferences and to a few direct actions. Created
 * copies the stored values into the controls and then attaches the listeners, while Enabled
 * rebuilds the notice line. The player counts and the map are written back only by Close, whereas
 * a change of server or of the debug switch takes effect at once. Choosing a meta server and
 * clearing the cache both end by opening the Root scene.
 */
using System.Globalization;
using Game.Backend;
using Game.Battle.Core;
using Game.Progression;
using Game.Shell;
using Game.Storage;
using Game.Ui;

namespace Game.Menu;

/// <summary>The developer panel: overrides for the match search, the choice of servers, and a few shortcuts.</summary>
public sealed class DeveloperSettingsBehaviour : Component
{
    /// <summary>
    /// Stands in the drop-down for "no map chosen". Preferences hold that choice as an empty
    /// string, so Created and Close translate between the two.
    /// </summary>
    public const string RandomMapText = "random";

    const int DefaultMinPlayers = 1, DefaultMaxPlayers = 32;

    public required TextField MinPlayersInput { get; init; }
    public required TextField MaxPlayersInput { get; init; }
    public required DropDown MapDropdown { get; init; }
    public required DropDown MetaServerDropdown { get; init; }
    public required DropDown RealtimeServerDropdown { get; init; }
    public required Label NoticeText { get; init; }
    public required Toggle DebugPlayerToggle { get; init; }
    public required Button CloseButton { get; init; }
    public required Button SimulateMatchButton { get; init; }
    public required Button ClearCacheButton { get; init; }
    public required Button TutorialButton { get; init; }

    static PrefsStorage Prefs => PrefsStorage.Instance;

    protected override void Created()
    {
        MinPlayersInput.Text = $"{Prefs.DeveloperMinPlayers}";
        MaxPlayersInput.Text = $"{Prefs.DeveloperMaxPlayers}";
        MapDropdown.SetValue(string.IsNullOrEmpty(Prefs.DeveloperSelectedMap) ? RandomMapText : Prefs.DeveloperSelectedMap);
        SetDefaults();
        RenderServers();
        CloseButton.Clicked.Listen(this, _ => Close());
        SimulateMatchButton.Clicked.Listen(this, _ => SimulateMatch().Succeeds().Forget());
        ClearCacheButton.Clicked.Listen(this, _ => ClearCache());
        TutorialButton.Clicked.Listen(this, _ => SearchMatchBehaviour.LoadTutorialHive().Forget());
        // Set before the listener is attached, so that showing the current state does not run the
        // handler.
        DebugPlayerToggle.IsOn = RuntimeDebug.DebugPlayerEnabled;
        DebugPlayerToggle.Changed.Listen(this, HandleClickDebugPlayer);
    }

    protected override void Enabled()
    {
        // Null and empty keywords both read as "None".
        var keywords = Remotes.Instance.Keywords is { Length: > 0 } text ? text : "None";
        NoticeText.Text = $"Keywords: {keywords} / Conversion: {Prefs.ConversionString} IsOrganic: {Prefs.IsOrganic}";
    }

    /// <summary>
    /// A stored 0 counts as "never set" and becomes 1 for the minimum or 32 for the maximum; any
    /// other number is kept.
    /// </summary>
    static void SetDefaults()
    {
        if (Prefs.DeveloperMinPlayers == 0) Prefs.DeveloperMinPlayers = DefaultMinPlayers;
        if (Prefs.DeveloperMaxPlayers == 0) Prefs.DeveloperMaxPlayers = DefaultMaxPlayers;
    }

    static void HandleClickDebugPlayer(bool isOn) => RuntimeDebug.DebugPlayerEnabled = isOn;

    void RenderServers()
    {
        // The drop-downs are rendered before anything listens to them, so that filling them does
        // not set up a server.
        Servers.Render(MetaServerDropdown, RealtimeServerDropdown);
        MetaServerDropdown.Changed.Listen(this, _ =>
        {
            // The empty second argument drops the realtime choice made for the previous meta
            // server. The realtime handler below passes both names and stays in the scene.
            Servers.Instance.Setup(MetaServerDropdown.SelectedText, "");
            SceneFactory.Open(SceneType.Root);
        });
        RealtimeServerDropdown.Changed.Listen(this,
            _ => Servers.Instance.Setup(MetaServerDropdown.SelectedText, RealtimeServerDropdown.SelectedText));
    }

    /// <summary>A count that is no number keeps the panel open.</summary>
    void Close()
    {
        // Null from Count means text that is no number, and returning here skips the line that
        // hides the panel. Each count is stored as soon as it has parsed.
        if (Count(MinPlayersInput, DefaultMinPlayers) is not { } min) return;
        Prefs.DeveloperMinPlayers = min;
        if (Count(MaxPlayersInput, DefaultMaxPlayers) is not { } max) return;
        Prefs.DeveloperMaxPlayers = max;
        Prefs.DeveloperSelectedMap = MapDropdown.SelectedText == RandomMapText ? "" : MapDropdown.SelectedText;
        Object.Active = false;
    }

    /// <summary>
    /// Empty text gives the default, "12" gives 12, and "abc" gives null, which Close takes as a
    /// refusal.
    /// </summary>
    static int? Count(TextField field, int whenEmpty) =>
        field.Text == "" ? whenEmpty : int.TryParse(field.Text, CultureInfo.InvariantCulture, out var count) ? count : null;

    /// <summary>
    /// Posts a made-up first place, then fetches the player again, so that the menu shows the
    /// totals the backend now holds and not a local sum. It does nothing unless IsMetaDevelop is
    /// true, and it stops before the refresh if the answer carries no player.
    /// </summary>
    static async Task SimulateMatch()
    {
        if (!RuntimeDebug.IsMetaDevelop()) return;
        var result = new MetaGameResult { Exp = 100, Honor = 100, Rating = 100, Place = 1, SeasonPoints = 1000 };
        await Executor.ExecuteAsync(new PostResultsRequest("", result, serverAuthorized: false, userGroup: null));
        if (await Executor.ExecuteAsync<Meta.AuthResult>(new GetPlayerRequest()) is not { Player: { } player }) return;
        MetaManager.Instance.MetaPlayer.UpdateValue(player, byPause: false);
        BattlePassRootBehaviour.Instance?.Refresh();
        MenuSound.Play(Sound.ButtonClick);
    }

    static void ClearCache()
    {
        AccountBackup.Save(null);
        Preferences.DeleteAll();
        // Writes the deletion out before the Root scene opens and reads preferences again.
        Preferences.Flush();
        SceneFactory.Open(SceneType.Root);
    }
}
