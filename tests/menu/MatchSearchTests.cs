/*
 * Drives SearchMatchManager against scripted web answers and checks what its consumers are told.
 * The constructor scripts a search that is accepted and then waits, and each test changes an
 * answer, runs the clock and compares the result. States, finds and errors go into the one list
 * events, because their order relative to each other is what most of the tests check. Web.Calls
 * shows which requests were made for it.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Menu;
using Game.Storage;
using GameEngine;
using Tests.Backend;

namespace Tests.Menu;

public class MatchSearchTests : BackendTest
{
    const string Poll = "GET /match/state/m1";

    /// <summary>The published states and the outcomes of the searches, in the order in which they came.</summary>
    readonly List<string> events = [];

    public MatchSearchTests()
    {
        Web.Answer("GET /settings", "{}");
        // The wait is in milliseconds and the polls come about a second apart, so 3900 leaves room
        // for three of them.
        Web.Answer("GET /match/settings", """{"waitTime":3900}""");
        Web.Answer("GET /match/find", """{"id":"m1"}""");
        // Status 204 without a body means that there is no match yet, so the search keeps polling.
        Web.Answer(Poll, "", 204);
        Manager.SearchingStateObservable.Subscribe(state => events.Add($"{state}"));
    }

    static SearchMatchManager Manager => SearchMatchManager.Instance;

    /// <summary>
    /// Counts only the polls for m1, so a later search for m2 does not add to it.
    /// </summary>
    int Polls => Web.Calls.Count(call => call == Poll);

    [Fact]
    public void The_match_reaches_a_consumer_who_unsubscribes_when_the_search_ends()
    {
        var subscription = Watch(Manager.FindMach(MatchMode.Arena));
        // The next state after this is None, so the consumer unsubscribes just before the result
        // is due. The result must reach it all the same.
        Manager.SearchingStateObservable.Subscribe(_ => subscription.Dispose());
        GameLoop.Run(1.5);
        Web.Answer(Poll, """{"id":"m1"}""");
        GameLoop.Run(5);

        Assert.Equal(["WaitMatch", "None", "found m1"], events);
        const string find = "GET /match/find?type=automatic&maxPlayers=32&minPlayers=1&mode=arena";
        Assert.Equal(["GET /settings", find, "GET /match/settings?mode=arena", Poll, Poll], Web.Calls);
    }

    [Fact]
    public void The_find_request_leaves_out_what_is_not_set()
    {
        (PrefsStorage.Instance.DeveloperMaxPlayers, PrefsStorage.Instance.DeveloperSelectedMap) = (0, "coliseum");
        Servers.Instance.Setup(Servers.Realtime.Embedded);
        Web.Answer("GET /party/invites/i1/confirm", """{"party":{"id":"p1"}}""");
        // The invite is confirmed first, and the party id from that answer goes into the find
        // request.
        Watch(Manager.FindMach(new Game.Social.PartyInvite { Id = "i1" }));

        Assert.Contains("GET /match/find?type=embedded&minPlayers=1&mode=duo&partyId=p1&map=coliseum", Web.Calls);
        Assert.Equal(["SearchMatch", "WaitMatch"], events);
    }

    /// <summary>
    /// An unanswered wait uses up its three polls, but an error ends the search at the first. A
    /// wait of 999 still allows one poll.
    /// </summary>
    [Theory]
    [InlineData(Poll, "", 204, 3, nameof(MatchNotFoundException))]
    [InlineData(Poll, "", 500, 1, nameof(HttpException))]
    [InlineData("GET /match/settings", """{"waitTime":999}""", 200, 1, nameof(MatchNotFoundException))]
    [InlineData("GET /match/settings", "", 500, 0, nameof(HttpException))]
    [InlineData("GET /match/find", "{}", 200, 0, nameof(MatchNotFoundException))]
    [InlineData("GET /settings", "", 0, 0, nameof(HttpException))]
    public void A_failure_reaches_the_consumer_and_then_ends_the_search(string call, string body, int status, int polls, string error)
    {
        Web.Answer(call, body, status);
        // Answers are held until the consumer has subscribed, so each failure arrives in a search
        // that is already under way.
        Web.Holds = true;
        Watch(Manager.FindMach(MatchMode.Classic));
        Web.Holds = false;
        Web.Release();
        GameLoop.Run(10);

        Assert.Equal([error, "None"], events.TakeLast(2));
        Assert.Equal(polls, Polls);
    }

    [Fact]
    public void A_failure_of_the_last_poll_counts_as_not_found()
    {
        Watch(Manager.WaitSearchingMatch("m1"));
        // Two polls fit into 2.5 s. The third is the last within 3900 ms, and its status 500 is
        // reported as a match not found instead of an HttpException.
        GameLoop.Run(2.5);
        Web.Answer(Poll, "", 500);
        GameLoop.Run(1);
        Assert.Equal(["SearchMatch", "WaitMatch", nameof(MatchNotFoundException), "None"], events);
    }

    [Theory]
    [InlineData(200, true)]
    [InlineData(204, true)]
    [InlineData(422, false)]
    public void Leaving_ends_the_polling_unless_it_is_too_late(int status, bool leaves)
    {
        // With no search running there is nothing to cancel, and the answer is false.
        Assert.False(Finish(Manager.CancelSearchGame()));
        Web.Answer("DELETE /match/leave", "", status);
        Watch(Manager.FindMach(MatchMode.Classic));

        Assert.Equal(leaves, Finish(Manager.CancelSearchGame()));
        // Long enough for one poll, so a count of 0 shows that the polling has stopped.
        GameLoop.Run(1.5);
        Assert.Single(Web.Calls, call => call == "DELETE /match/leave?matchId=m1");
        Assert.Equal(leaves ? ["WaitMatch", "None", nameof(MatchCancelExpection), "None"] : ["WaitMatch"], events);
        Assert.Equal(leaves ? 0 : 1, Polls);
    }

    [Fact]
    public void The_poll_of_a_search_that_was_left_does_not_disturb_the_next_search()
    {
        Web.Answer("DELETE /match/leave", "");
        Watch(Manager.FindMach(MatchMode.Classic));
        GameLoop.Run(0.5);
        Finish(Manager.CancelSearchGame());
        Web.Answer("GET /match/find", """{"id":"m2"}""");
        Web.Answer("GET /match/state/m2", """{"id":"m2"}""");
        Watch(Manager.FindMach(MatchMode.Classic));
        GameLoop.Run(2);

        // The cancellation of the first search arrives when the second is already waiting, and
        // only one None follows it.
        Assert.Equal(["WaitMatch", "None", "WaitMatch", nameof(MatchCancelExpection), "None", "found m2"], events);
        Assert.Equal(0, Polls);
    }

    [Fact]
    public void The_settings_of_all_modes_are_refreshed_and_a_failed_refresh_waits_for_the_next()
    {
        var settings = Scene.Add(new SceneObject()).Add(new MatchSettingsManagerBehaviour());
        var published = new List<int>();
        settings.GetSettings().Subscribe(all => published.Add(all.Count));
        Web.Answer("GET /match/settings", "", 500);
        settings.UpdateSettings();
        Web.Answer("GET /match/settings", "{}");
        // Stops one second short of the next refresh, so the failed one must not have been
        // repeated or published. The two seconds after it cross that moment.
        GameLoop.Run(MatchSettingsManagerBehaviour.LoopDelay - 1, 0.25);
        Assert.Empty(published);

        GameLoop.Run(2);
        settings.Object.Active = false;
        GameLoop.Run(MatchSettingsManagerBehaviour.LoopDelay, 0.25);
        Assert.Equal([6], published);
        // Six modes were asked for twice, first failing and then succeeding. The inactive object
        // has added no requests during another full delay.
        Assert.Equal(12, Web.Sent.Count);
    }

    IDisposable Watch(IObservable<HiveMatchResult> search) =>
        search.Subscribe(result => events.Add($"found {result.EntireHive.Id}"), error => events.Add(error.GetType().Name));
}
