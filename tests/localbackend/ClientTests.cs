/*
 * Drives the client's manager singletons against the running backend and checks both what they
 * send and what the player ends up with. StartClient puts the client into the state of a fresh
 * launch on the same device folder and routes Executor through a Recorder, which notes each
 * request before the real HttpTransport sends it. SignInAndLoad then makes the start-up calls, so
 * it must come after StartClient. The tests read the recorded calls, or compare the player's state
 * before and after a second launch.
 */
using System.Reactive.Threading.Tasks;
using Game.Backend;
using Game.Battle.Core;
using Game.Meta;
using Game.Shell;
using Game.Shop;
using Game.Storage;
using GameEngine;
using Player = Game.Backend.MetaPlayer;

namespace Tests.LocalBackend;

/// <summary>The client's own classes against the real backend, over real HTTP.</summary>
public class ClientTests : BackendFixture
{
    readonly Recorder web = new();

    public ClientTests() => StartClient();

    static Player Me => MetaManager.Instance.MetaPlayer;

    static PlayerRemoteProps Preferences => PlayerPreferencesManager.Instance.PlayerRemoteProps;

    /// <summary>
    /// Address and query are cut off, so an entry reads like "GET /player/ 200". The status is read
    /// when the sequence is enumerated, so the requests must have finished by then.
    /// </summary>
    IEnumerable<string> Calls => web.Sent.Select(r => $"{r.Method} {r.Url.Replace(Server.Address, "").Split('?')[0]} {r.Status}");

    [Fact]
    public void Every_start_asks_in_its_order_and_shows_who_it_is()
    {
        SignInAndLoad();
        Assert.Equal(
        [
            "GET /settings/check_version 200", "GET /auth/anonymous 200", "GET /player/config 200", "GET /player/ 200", "GET /settings 200",
        ], Calls);
        Assert.EndsWith("?version=1.0", web.Sent[0].Url);
        // The token only arrives with the second call's reply, so the first two requests carry no
        // headers and the later ones carry the bearer token.
        Assert.All(web.Sent[..2], call => Assert.Empty(call.Headers));
        var token = ("Authorization", "Bearer " + PrefsStorage.Instance.Account!.Token);
        Assert.All(web.Sent[2..], call => Assert.Equal([token, ("X-Accept-Group", "")], call.Headers));
        Assert.Equal(2, Me.Cards!.Count);

        // The device folder still holds the account and the config, so no anonymous sign-in is
        // sent, and the config request sends its hash as if-match and gets 304 instead of a body.
        StartClient();
        SignInAndLoad();
        Assert.Equal(["GET /settings/check_version 200", "GET /player/config 304", "GET /player/ 200", "GET /settings 200"], Calls);
        Assert.Equal([token, ("X-Accept-Group", ""), ("if-match", Game.Meta.MetaSettings.Hash)], web.Sent[1].Headers);
        Assert.Equal(2, Me.Cards!.Count);
    }

    [Fact]
    public void What_a_player_did_is_there_after_both_programs_were_killed()
    {
        SignInAndLoad();
        var opened = new List<(Loot? Loot, BoxType Type)>();
        Me.BoxOpened += (loot, type) => opened.Add((loot, type));

        Preferences.SlotsIds = [null, null, "100101", null];
        Preferences.CountFinishedGame = 4;
        Finish(PlayerPreferencesManager.Instance.Save(withCustomize: true));
        // The quote and the slash in the name test the escaping on the way to the store and back.
        Me.UpdateNameValue(Finish(Executor.ExecuteAsync<AuthResult>(new PutNameRequest(new() { Nickname = "Ann \"/" })))!);

        // The first chest is ready when the advert ends; the reward of another advert is one card more.
        WinChest();
        MetaManager.Instance.BoxTap(Me.Boxes!.Single());
        RealTime.Until(() => Me.Boxes!.Single().Status == BoxStatus.Unlock);
        Box? fromAdvert = null;
        MetaManager.Instance.BoxSkipTimeViaAd(Me.Boxes!.Single(), box => fromAdvert = box);
        RealTime.Until(() => opened.Count == 1);
        // The event and the callback must both hand over the same loot.
        Assert.Equal((BoxType.Bronze, fromAdvert!.Loot), (opened[0].Type, opened[0].Loot));
        Assert.Empty(Me.Boxes!);
        Assert.All(opened[0].Loot!.GetLoots(), item => Assert.True(item.LootType == LootItemType.Soft || item.Blueprint != null));
        // Copies are summed over all cards, so the check holds whether the extra card is a new one
        // or raises the count of one already owned.
        var copies = Me.Cards!.Sum(card => card.Count);
        var extra = Finish(MetaManager.Instance.GetAdditionalCardAsync(BoxType.Bronze, opened[0].Loot!).ToTask());
        Assert.Equal(copies + extra!.Loot!.Cards!.Single().Count, Me.Cards!.Sum(card => card.Count));

        // The second is opened for gold.
        var won = Finish(Executor.ExecuteAsync<PlayerMatchResult>(new PostResults(new() { MatchId = "m", Honor = 5, Soft = 3 })));
        // The result was posted as a match server would, past the client's managers, so the player
        // from the reply has to be handed to MetaManager.
        MetaManager.Instance.RefreshPlayer(new() { Player = won!.Player }, byPause: false);
        WinChest();
        var hard = Me.Hard;
        MetaManager.Instance.BoxSkipTimeByHard(Me.Boxes!.Single());
        RealTime.Until(() => opened.Count == 2);
        Assert.Equal(hard - 1, Me.Hard);

        Clock.SetUtc(Clock.UtcNow.AddMinutes(16));
        var soft = Me.Soft;
        // Read after the clock has moved 16 minutes; collecting must add just the count that this
        // list shows.
        var building = Finish(Executor.ExecuteAsync<BuildsWrapper>(new GetBuildsRequest()))!.Builds!.First(b => b.ResourceType == "soft");
        Me.UpdateCurrencies(Finish(Executor.ExecuteAsync<AuthResult>(new GetBuildResourceRequest(building.Id)))!.Player!);
        Assert.Equal(soft + building.Count, Me.Soft);

        var linked = Finish(
            Executor.ExecuteAsync<Game.Auth.AuthResult>(new PostFacebookRequest(new() { Token = Server.SocialTokens.Issue() })));
        AuthorizationManager.Instance.UpdateAccount(linked);
        Assert.True(AuthorizationManager.Instance.HasConnectedAccount);
        Finish(PlayerPreferencesManager.Instance.Save(withCustomize: true));

        // A string cannot change when Me does, so it can be compared by value with the state
        // loaded after both restarts.
        var before = State();
        KillServer();
        StartClient();
        SignInAndLoad();
        Assert.Equal(before, State());
        // The 4 was set by hand above; the 2 comes from the two WinChest calls, each of which
        // raises CountSpawnedBoxes by one.
        Assert.Equal(("Ann \"/", 4, 2), (Me.UserName, Preferences.CountFinishedGame, Preferences.CountSpawnedBoxes));
        Assert.Equal([null, null, "100101", null], Preferences.SlotsIds!);
    }

    static string State() => Json.AsJsonString(new
    {
        Me.UserName,
        Me.Soft,
        Me.Hard,
        Me.Corn,
        Me.VictoryPoints,
        Me.GameCount,
        Me.NextBoxType,
        Me.Boxes,
        Me.AidKitCount,
        Cards = Me.Cards!.Select(card => (card.ItemId, card.Count, card.IsNew)),
    });

    /// <summary>
    /// Call it only while the player has no chest, because it waits for exactly one. It also waits
    /// for the saved counter, so that the next step does not overtake that update.
    /// </summary>
    static void WinChest()
    {
        var saved = PlayerPreferencesManager.Instance.PlayerRemoteProps.CountSpawnedBoxes + 1;
        MetaManager.Instance.BoxSpawn();
        RealTime.Until(() => Preferences.CountSpawnedBoxes == saved && Me.Boxes!.Count == 1);
    }

    /// <summary>
    /// The order matters: the account from AuthorizeAsync is what the settings and the player are
    /// loaded with. These steps produce the five calls listed in the first test.
    /// </summary>
    static void SignInAndLoad()
    {
        Finish(RootBehaviour.ValidateVersionAsync("1.0 (7)"));
        var account = Finish(AuthorizationManager.Instance.AuthorizeAsync(false));
        Finish(Game.Meta.MetaSettings.InitializeAsync(account, false));
        Finish(MetaManager.Instance.InitializeAsync(account, false));
        GameMeta.Initialize(Finish(Executor.ExecuteAsync<SettingsDef>(new GetSettingsRequest(isClient: true)))!);
    }

    /// <summary>The game as it begins on a device that has what the last run left there.</summary>
    void StartClient()
    {
        GameLoop.Reset(Clock.UtcNow);
        // The folder is reused and not emptied, so a second StartClient finds the account of the
        // first.
        DataFolder.Use(Path.Join(Folder, "device"));
        Servers.SetAddress(Servers.Meta.Production, Server.Address);
        Servers.Instance.Initialize();
        PrefsStorage.Instance.ServerToken = Server.MatchServerToken;
        Executor.Transport = web;
        // Recording starts from zero at each launch, so index 0 is the version check.
        web.Sent.Clear();
    }

    sealed class Recorder : IWebTransport
    {
        readonly HttpTransport http = new();

        public List<WebRequest> Sent { get; } = [];

        public Task Send(WebRequest request)
        {
            // Added before sending, so the list keeps the order of sending; the transport later
            // fills in the status on this same object.
            Sent.Add(request);
            return http.Send(request);
        }
    }

    /// <summary>
    /// Plays the match server's part: it is sent with the server's authorization and names the
    /// player by userId in the query.
    /// </summary>
    [Path("/match/results")]
    sealed class PostResults(MetaGameResult result) : PayloadHttpRequest(Json.AsJson(result))
    {
        public override string Method => Methods.Post;
        public override bool ServerAuthorized => true;
        public override Dictionary<string, string?> QueryVariables => new() { ["userId"] = PrefsStorage.Instance.Account!.Id };
    }
}
