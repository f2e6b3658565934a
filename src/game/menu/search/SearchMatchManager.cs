using System.Net;
using System.Reactive.Linq;
using System.Reactive.Subjects;
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Social;
using Game.Storage;

namespace Game.Menu;

/// <summary>
/// The client's matchmaking: asks the backend for a match, polls until it is ready, and lets the player leave the queue. It has no
/// view and outlives the menu. Each search starts when it is called, and its stream gives one result or one failure.
/// </summary>
public sealed class SearchMatchManager
{
    /// <summary>The wait before every poll, in seconds.</summary>
    public const int QueueQueryDelay = 1;
    public const string EmbeddedServerType = "embedded";
    public const string AutomaticServerType = "automatic";

    static SearchMatchManager? instance;

    readonly Subject<SearchState> states = new();
    readonly Dictionary<MatchMode, int> queueTryMaxCount = [];
    SearchOutcome? latestSearch;

    static SearchMatchManager() => GameLoop.ResetParts += () => instance = null;

    public static SearchMatchManager Instance => instance ??= new();

    /// <summary>The running search, or null. A search by mode has none until the backend has answered its find request.</summary>
    public FindingMatchResult? CurrentMatchResult
    {
        get;
        private set
        {
            field = value;
            states.OnNext(SearchingState);
        }
    }

    public SearchState SearchingState => CurrentMatchResult switch
    {
        null => SearchState.None,
        { MatchId: null } => SearchState.SearchMatch,
        _ => SearchState.WaitMatch,
    };

    /// <summary>The states published from now on, repeats included.</summary>
    public IObservable<SearchState> SearchingStateObservable => states;

    /// <summary>The mode of the search that was started last.</summary>
    public MatchMode FindingMatchMode { get; private set; }

    /// <summary>Set by the menu. While it returns true, a match is neither asked for nor handed over.</summary>
    public Func<bool> IsPlayerBusy { get; set; } = static () => false;

    /// <summary>Searches for the player alone.</summary>
    public IObservable<HiveMatchResult> FindMach(MatchMode mode) =>
        Search(mode, async () => await GetFindMatch(await RefreshHiveSettings(), mode, null));

    /// <summary>Accepts an invitation, and searches for that party.</summary>
    public IObservable<HiveMatchResult> FindMach(PartyInvite invite) => SearchAsParty(async () =>
    {
        var party = await Executor.ExecuteAsync<PartyWrapper>(new GetPartyAcceptRequest(invite.Id));
        return await GetFindMatch(await RefreshHiveSettings(), MatchMode.Duo, party);
    });

    /// <summary>Waits for a match that the player's party already has.</summary>
    public IObservable<HiveMatchResult> WaitSearchingMatch(string matchId) =>
        SearchAsParty(async () => new(matchId, await RefreshHiveSettings()));

    /// <summary>Leaves the queue. Returns false when it is too early or too late for that; the search then goes on.</summary>
    public async Task<bool> CancelSearchGame()
    {
        if (CurrentMatchResult is not { MatchId: { } matchId } search) return false;
        if (await RemoveFromSeaching(matchId) != CancelState.Canceled) return false;
        if (IsCurrent(search)) CurrentMatchResult = null;
        return true;
    }

    /// <summary>Stops the search at whatever step it is, without telling the backend. A match that is not polled costs nothing.</summary>
    public void Abandon()
    {
        latestSearch = null;
        CurrentMatchResult = null;
    }

    public async Task<CancelState> RemoveFromSeaching(string matchId)
    {
        if (SearchingState != SearchState.WaitMatch) return CancelState.None;
        try
        {
            await Executor.ExecuteAsync(new DeleteMatchRequest(matchId));
            return CancelState.Canceled;
        }
        catch (HttpException e) when (e.Code == (int)HttpStatusCode.NoContent) { return CancelState.Canceled; }
        catch (HttpException e) when (e.Code == (int)HttpStatusCode.UnprocessableContent) { return CancelState.CanNotCancel; }
    }

    IObservable<HiveMatchResult> SearchAsParty(Func<Task<FindingMatchResult>> find) => Search(MatchMode.Duo, () =>
    {
        CurrentMatchResult = new(null, null);
        return find();
    });

    SearchOutcome Search(MatchMode mode, Func<Task<FindingMatchResult>> find)
    {
        FindingMatchMode = mode;
        var search = latestSearch = new();
        Run().Forget();
        return search;

        async Task Run()
        {
            HiveMatchResult result;
            try
            {
                var found = await find();
                if (latestSearch != search) throw new MatchCancelExpection();
                CurrentMatchResult = found;
                result = await WaitForHive(found, mode);
            }
            catch (Exception e)
            {
                // The failure comes first: the end of the search makes its consumer unsubscribe.
                search.Fail(e);
                End();
                return;
            }
            search.Succeed(result, End);
        }

        // A search that was left may notice it only after a newer one has started.
        void End()
        {
            if (latestSearch == search) CurrentMatchResult = null;
        }
    }

    static Task<SettingsDef?> RefreshHiveSettings() => Executor.ExecuteAsync<SettingsDef>(new GetSettingsRequest(isClient: true));

    static async Task<FindingMatchResult> GetFindMatch(SettingsDef? settings, MatchMode mode, PartyWrapper? party)
    {
        var prefs = PrefsStorage.Instance;
        var request = new GetFindMatchRequest(ServerDef.IsInputEmbedded ? EmbeddedServerType : AutomaticServerType,
            prefs.DeveloperMaxPlayers, prefs.DeveloperMinPlayers, mode, party?.Party?.Id, prefs.DeveloperSelectedMap,
            Remotes.Instance.BotStrategy);
        var match = await Executor.ExecuteAsync<EntireHive>(request);
        return new(string.IsNullOrEmpty(match?.Id) ? null : match.Id, settings);
    }

    /// <summary>Polls at least once, and at most as often as the mode's wait time has whole seconds.</summary>
    async Task<HiveMatchResult> WaitForHive(FindingMatchResult search, MatchMode mode)
    {
        if (search.MatchId is not { } matchId) throw new MatchNotFoundException();
        if (!queueTryMaxCount.TryGetValue(mode, out var budget))
            queueTryMaxCount[mode] = budget = ((await MatchSettingsManagerBehaviour.GetSettings(mode))?.WaitTime ?? 0) / 1000;

        for (var tries = 1; ; tries++)
        {
            await Wait.Seconds(QueueQueryDelay);
            await Wait.Until(() => !IsPlayerBusy());
            ThrowIfLeft(search);
            // The match takes the loadout with this reply, and the menu stays usable until then.
            await PlayerPreferencesManager.Instance.SaveChanges().Succeeds();
            try
            {
                var hive = await Executor.ExecuteAsync<EntireHive>(new GetReadyRequest(matchId));
                // The backend needs a moment to prepare the match, and the player may have clicked a chest meanwhile.
                await Wait.Until(() => !IsPlayerBusy());
                ThrowIfLeft(search);
                return new(search.Settings, hive ?? throw new InvalidDataException("The backend sent no match definition."));
            }
            catch (Exception e)
            {
                ThrowIfLeft(search);
                if (tries >= budget) throw new MatchNotFoundException();
                if (e is not HttpException { Code: (int)HttpStatusCode.NoContent }) throw;
            }
        }
    }

    bool IsCurrent(FindingMatchResult search) => ReferenceEquals(CurrentMatchResult, search);

    void ThrowIfLeft(FindingMatchResult search)
    {
        if (!IsCurrent(search)) throw new MatchCancelExpection();
    }
}
