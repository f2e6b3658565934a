/*
 * Runs MetaManager and PlayerPreferencesManager against the FakeWeb transport and checks which
 * calls go out, in what order, and what they do to the player and the preferences. A test first
 * calls Load, which brings in a player with settings and forgets the calls made so far, then sets
 * answers by verb and path and acts. Without Holds a reply comes within the call, so whole chains
 * of requests finish before the tested method returns. With Holds each reply waits for Release,
 * and a GameLoop step follows before results are checked.
 */
using Game.Backend;
using Game.RequestModels;
using Game.Shell;
using Game.Ui;
using GameEngine;

namespace Tests.Backend;

public class MetaManagerTests : BackendTest
{
    /// <summary>
    /// Shared by the tests; its Id is the "b" in the paths and replies below.
    /// </summary>
    static readonly BoxDef chest = new() { Id = "b", BoxType = "gold", UnlockTimeLeft = 100 };

    readonly SharedUiPresenterBehaviour ui;

    public MetaManagerTests()
    {
        GiveDefinitions();
        ui = new(SceneType.Menu);
        Scene.Add(new SceneObject("Ui")).Add(ui);
        Scene.Add(new SceneObject("Log")).Add<LoggerBehaviour>();
    }

    static MetaPlayer Player => MetaManager.Instance.MetaPlayer;

    static PlayerRemoteProps Preferences => PlayerPreferencesManager.Instance.PlayerRemoteProps;

    /// <summary>
    /// Both arguments are raw JSON. The second lands after the player object and must therefore
    /// begin with a comma, as in ,"cost":12.
    /// </summary>
    static string Reply(string player, string more = "") => $$"""{"player":{{player}}{{more}}}""";

    /// <summary>
    /// The default settings have two filled slots and two empty ones, written as "#". Clearing Sent
    /// at the end lets tests count only their own calls.
    /// </summary>
    void Load(string settings = """{"slot_tokens":["a","#","#","b"],"count_spawned_boxes":2}""")
    {
        Web.Answer("GET /player/", Reply($$"""{"nickname":"Ann","soft":5,"settings":{{settings}}}"""));
        Finish(MetaManager.Instance.InitializeAsync(null, false));
        Web.Sent.Clear();
    }

    [Fact]
    public void The_preferences_come_with_the_player()
    {
        Load();
        Assert.Equal(["a", null, null, "b"], Preferences.SlotsIds!);
        Assert.Equal((2, 1), (Preferences.CountSpawnedBoxes, Preferences.PreviousLevel));
        // A second load also resets what its settings leave out: the slots become four nulls and
        // the count falls from 2 to 0. A missing previous level reads as 1, as the first load
        // shows.
        Load("""{"previous_Level":7}""");
        Assert.Equal([null, null, null, null], Preferences.SlotsIds!);
        Assert.Equal((0, 7), (Preferences.CountSpawnedBoxes, Preferences.PreviousLevel));
    }

    [Fact]
    public void An_empty_reply_changes_nothing_and_is_passed_on()
    {
        Load();
        // The reply has no player, so the Soft of 5 from the first load stays, but the caller
        // still gets a result that is not null.
        Web.Answer("GET /player/", "{}");
        Assert.NotNull(Finish(MetaManager.Instance.InitializeAsync(null, false)));
        Assert.Equal(5, Player.Soft);
    }

    [Fact]
    public void Preferences_that_never_came_are_never_sent()
    {
        var saves = 0;
        PlayerPreferencesManager.Instance.OnSavePreference += () => saves++;
        Assert.True(PlayerPreferencesManager.Instance.Save(true).IsCompletedSuccessfully);
        // A player without settings does not count as loaded preferences, so the second save also
        // completes without an event or a request. Sending here would overwrite the stored
        // settings with defaults.
        MetaManager.Instance.RefreshPlayer(new() { Player = new() }, false);
        Assert.True(PlayerPreferencesManager.Instance.Save(true).IsCompletedSuccessfully);
        Assert.Equal((0, 0), (saves, Web.Sent.Count));
    }

    [Fact]
    public void A_save_sends_the_slots_the_clothes_and_what_is_new()
    {
        Load();
        // Only the first card carries the mark, so only its id may appear in new_items.
        Player.Cards = [new() { ItemId = "100101", IsNewCard = true }, new() { ItemId = "100701" }];
        Web.Answer("PUT /player", Reply("""{"nickname":"Ann"}"""));
        Assert.True(PlayerPreferencesManager.Instance.Save(false).IsCompletedSuccessfully);
        // Empty slots go out as "#" again, and the spray and backpack are sent although the loaded
        // player had none. TrimStart binds to the last piece alone and removes just the space that
        // piece starts with.
        Assert.Equal("""{"nickname":"Ann","spraySkin":"Spray-Spray1","backpackSkin":"Backpack-BackpackDefault:Backpack1","settings":"""
            + """{"slot_tokens":["a","#","#","b"],"new_items":["100101"],"""
            + """ "count_finished_game":0,"previous_Level":1,"count_spawned_boxes":2}}""".TrimStart(),
            Web.Sent.Single().BodyText);
    }

    [Fact]
    public void What_the_player_changes_during_a_save_stays()
    {
        Load();
        Web.Answer("PUT /player", Reply("""{"nickname":"Ann","bodySkin":"Body-Old"}"""));
        Web.Holds = true;
        var save = PlayerPreferencesManager.Instance.Save(false);
        // Changed after the request went out, so the "Body-Old" in the reply is older than this
        // value and must not replace it.
        Player.Body = "Body-New";
        Web.Release();
        Wait(save);
        Assert.Equal("Body-New", Player.Body);

        // Nothing changes while this save waits, so its reply is applied in full.
        var next = PlayerPreferencesManager.Instance.Save(false);
        Web.Release();
        Wait(next);
        Assert.Equal("Body-Old", Player.Body); // here the backend knows better
        Assert.Contains("Body-New", Web.Sent[1].BodyText);
    }

    [Fact]
    public void A_spawned_chest_is_counted_and_saved()
    {
        Load();
        Web.Answer("GET /box/spawn", Reply("""{"points":3,"boxes":[{"id":"b"}]}"""));
        Web.Answer("PUT /player", Reply("{}"));
        Web.Holds = true;
        MetaManager.Instance.BoxSpawn();
        Assert.Equal(1, ui.Pending);
        Web.Release();
        GameLoop.Step();
        Assert.Equal((0, 3, "b", 3), (ui.Pending, Preferences.CountSpawnedBoxes, Player.Boxes!.Single().Id, Player.VictoryPoints));
        // The PUT is still held at this point; it is listed because FakeWeb records a request
        // before it waits. The count went from the loaded 2 to 3 before that save.
        Assert.Equal(["GET /box/spawn", "PUT /player"], Web.Calls);
    }

    [Fact]
    public void A_failed_call_is_logged_and_changes_nothing()
    {
        Load();
        BoxDef? started = null;
        // No answer is set for either call, so FakeWeb gives 404: two errors are logged, the
        // subscriber hears nothing and no call stays pending.
        MetaManager.Instance.BoxTap(chest).Subscribe(box => started = box);
        MetaManager.Instance.OpenBox(chest);
        Assert.Equal((null, 0, 2), (started, ui.Pending, Errors.Count));
        Errors.Clear();

        Web.Answer("GET /box/b/tap", Reply("""{"boxes":[{"id":"b","timeLeft":5}]}"""));
        Web.Holds = true;
        MetaManager.Instance.BoxTap(chest).Subscribe(box => started = box);
        Web.Release();
        GameLoop.Step();
        // The subscriber gets the chest that was asked for, while the new time of 5 is found in
        // the player's own list.
        Assert.Equal((chest, 5L), (started, Player.GetCurrentChest(chest)!.UnlockTimeLeft));
    }

    [Fact]
    public void Paying_ends_the_wait_and_opens()
    {
        Load();
        Web.Answer("GET /box/b/skip/cost", Reply("{}", ""","cost":12"""));
        Web.Answer("GET /box/b/skip/hard", Reply("""{"hard":1,"boxes":[{"id":"b","timeLeft":0}]}"""));
        // The space before the closing quotes keeps them apart from the quote that ends "gold";
        // JSON ignores it.
        Web.Answer("GET /box/b/open", Reply("""{"soft":9,"cards":[{"id":"100101","count":1}]}""", ""","loot":{"soft":4},"type":"gold" """));
        (int?, BoxType)? opened = null;
        Player.BoxOpened += (loot, type) => opened = (loot?.Soft, type);
        MetaManager.Instance.BoxSkipTimeByHard(chest);
        Assert.Equal(["GET /box/b/skip/cost", "GET /box/b/skip/hard", "GET /box/b/open"], Web.Calls);
        // Hard comes from the skip reply and Soft, 9, from the open reply. The 4 in the loot only
        // goes to the event and is not added to Soft.
        Assert.Equal((1, 9, (4, BoxType.Gold)), (Player.Hard, Player.Soft, opened));
    }

    /// <summary>
    /// A time of 0 and a missing time both open the chest; a chest that is gone from the list does
    /// not.
    /// </summary>
    [Theory]
    [InlineData("""[{"id":"b","timeLeft":5}]""", false)]
    [InlineData("""[{"id":"b","timeLeft":0}]""", true)]
    [InlineData("""[{"id":"b"}]""", true)]
    [InlineData("[]", false)]
    public void An_advert_opens_a_chest_that_has_no_wait_left(string boxes, bool opens)
    {
        Load();
        Web.Answer("GET /box/b/skip/ad", Reply($$"""{"boxes":{{boxes}}}"""));
        Web.Answer("GET /box/b/open", Reply("{}"));
        var told = new List<Box?>();
        MetaManager.Instance.BoxSkipTimeViaAd(chest, told.Add);
        // The callback is called once in either case, with null when nothing was opened, so a
        // caller can rely on it to end its wait.
        Assert.Equal(opens, told.Single() != null);
        Assert.Equal(opens ? 2 : 1, Web.Sent.Count);
    }

    [Fact]
    public void An_advert_adds_a_card_to_what_was_won()
    {
        Load();
        Web.Answer("POST /box/ad", Reply("""{"cards":[{"id":"100701","count":1}]}""", ""","loot":{"cards":[{"id":"100701","count":1}]}"""));
        var loot = new Loot { Soft = 3, Cards = [new() { ItemId = "100101", Count = 2 }] };
        MetaManager.Instance.GetAdditionalCardAsync(BoxType.Common, loot).Subscribe();
        var sent = Web.Sent.Single();
        Assert.EndsWith("/box/ad?boxType=store_common", sent.Url);
        // The loot won so far travels as JSON text, but under the content type of plain bytes.
        Assert.Equal(("application/octet-stream", """{"soft":3,"cards":[{"id":"100101","count":2}]}"""), (sent.ContentType, sent.BodyText));
        Assert.True(Player.Cards!.Single().IsNew);
    }

    sealed class LevelView : PlayerPreferencesPropertyReflectorBehaviour<int>
    {
        public List<int> Shown { get; } = [];
        /// <summary>
        /// The first expression picks the property to watch and the second computes the value
        /// shown, so 2 finished games show as 4.
        /// </summary>
        protected override void Started() => Bind(p => p.CountFinishedGame, p => p.CountFinishedGame * 2);
        public override void UpdatedPropertyValue(int value) => Shown.Add(value);
    }

    [Fact]
    public void A_view_shows_its_property_until_it_is_gone()
    {
        var view = Scene.Add(new SceneObject("View")).Add<LevelView>();
        GameLoop.Step();
        Preferences.CountFinishedGame = 2;
        Preferences.CountSpawnedBoxes = 1;
        view.Object.DestroyNow();
        Preferences.CountFinishedGame = 3;
        // The 0 is the value at the start. The change of another property adds nothing, and the
        // change to 3 comes after the view is destroyed, so no 6 follows.
        Assert.Equal([0, 4], view.Shown);
    }

    /// <summary>
    /// Gives a released reply one step to be handled, then demands success, so a failed save does
    /// not pass for a finished one.
    /// </summary>
    static void Wait(Task task)
    {
        GameLoop.Step();
        Assert.True(task.IsCompletedSuccessfully);
    }
}
