using System.Reactive.Disposables;
using System.Reactive.Linq;
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Shell;
using Game.Shop;
using Game.Social;
using Game.Storage;
using Game.Tutorial;
using Game.Ui;
using Serilog;

namespace Game.Menu;

/// <summary>The play flow: leads from a tap on a play button, through the choice of a mode and the search, to a loaded battle.</summary>
public sealed class SearchMatchBehaviour : Component, IMatchSearch
{
    /// <summary>How often a day the player is reminded of an empty loadout slot.</summary>
    public const int CountMaxShowTakeMoreDrawings = 3;

    const int MinCardsForReminder = 4;
    const int MinApproximateWait = 14000, MaxApproximateWait = 20000;
    const byte TutorialIdentity = 1;

    SingleAssignmentDisposable? searchingDisposable;
    MatchMode matchMode = MatchMode.Classic;
    bool isPartySearch;

    static SearchMatchBehaviour() => GameLoop.ResetParts += () =>
    {
        Instance = null;
        RestartMatchEnabled = false;
    };

    public static SearchMatchBehaviour? Instance { get; private set; }

    /// <summary>Set by the end-of-match screen: the menu starts the next match as soon as it is back.</summary>
    public static bool RestartMatchEnabled { get; set; }

    public required IReadOnlyList<Button> PlayGameButtons { get; init; }

    public required SelectModeBehaviour ModeBehaviour { get; init; }

    /// <summary>The loadout, where the reminder leads.</summary>
    public UiNavogationItemBehaviour? SlotsPanelItem { get; set; }

    /// <summary>Set when the party's popups join the menu.</summary>
    public SelectCoopModeBehaviour CoopModeSelector { get; set; } = null!;

    bool IMatchSearch.IsRunning => Manager.SearchingState != SearchState.None;

    static SearchMatchManager Manager => SearchMatchManager.Instance;

    static MetaPlayer Player => MetaManager.Instance.MetaPlayer;

    /// <summary>Since the request for a match. A search by mode becomes the manager's current one only with the backend's answer.</summary>
    public bool IsSearching => searchingDisposable != null || Manager.CurrentMatchResult != null;

    /// <summary>Searches in the mode of a new player's first games, without any question.</summary>
    public void PlayFirstGames()
    {
        matchMode = MatchModeExtensions.GetModeByName(Remotes.Instance.FirstGameModeType);
        SearchMatchImpl(matchMode);
    }

    public void ShowModeSelection() => ModeBehaviour.Open();

    /// <summary>Waits for the match that the player's party has found.</summary>
    public void SearchCoopMatch(string matchId)
    {
        FriendsMonitorBehaviour.Instance?.StopLoop();
        Search(() => Manager.WaitSearchingMatch(matchId), isParty: true);
    }

    /// <summary>Accepts an invitation and searches with that party.</summary>
    /// <param name="completed">Runs once the match has been handed over to the battle.</param>
    public void SearchCoopMatch(PartyInvite invite, Action completed)
    {
        FriendsMonitorBehaviour.Instance?.StopLoop();
        Search(() => Manager.FindMach(invite), isParty: true, completed);
    }

    /// <summary>Hosts the tutorial battle, as soon as the last battle's map is gone.</summary>
    public static async Task LoadTutorialHive()
    {
        await GameEngine.Wait.Until(static () => SceneFactory.CurrentMapScene == SceneType.None);
        Servers.Instance.Setup(Servers.Realtime.Embedded);
        HiveMemory.CreateOnClient(TutorialConfig.GetHive(), TutorialIdentity);
        SceneFactory.Open(SceneType.Hive, mapId: EntireHive.ModeTutorial);
    }

    public async Task PauseSearchForCallback(Func<Task> callback)
    {
        var resumes = Manager.SearchingState != SearchState.None && !isPartySearch;
        try
        {
            await Manager.CancelSearchGame();
        }
        catch (HttpException e) { Log.Warning(Logger.Events.Exception, e); } // not left: the search goes on behind the callback
        try
        {
            await callback();
        }
        finally
        {
            if (resumes && IsRunning && !IsSearching) StartPlayImpl();
        }
    }

    protected override void Created()
    {
        Instance = this;
        AdsPopup.MatchSearch = this;
        foreach (var button in PlayGameButtons) button.Clicked.Listen(this, _ => OnPlayButton());
        ModeBehaviour.OnStateUpdate.Listen(this, mode =>
        {
            matchMode = mode;
            OnPlayClick();
        });
        Manager.SearchingStateObservable.Listen(this, UpdateSearchState);
        // A battle replaces the menu. It must not tear away a chest that is being opened, or whose request is still pending.
        Manager.IsPlayerBusy = static () =>
            Scenes.FindComponent<BoxOpenedBehaviour>() != null || Scenes.FindComponent<ProcessingBehaviour>() != null;
    }

    protected override void Started()
    {
        if (!RestartMatchEnabled) return;
        RestartMatchEnabled = false;
        ModeBehaviour.CheckRestartMatch().Forget();
    }

    protected override void Destroyed()
    {
        // The menu may be opened anew during a search. Nobody would load that match, and its entry fee would be lost.
        if (searchingDisposable is { } search)
        {
            search.Dispose();
            Manager.Abandon();
        }
        if (Instance == this) Instance = null;
        if (AdsPopup.MatchSearch == this) AdsPopup.MatchSearch = null;
    }

    void OnPlayButton()
    {
        if (IsSearching) return;
        MenuSound.Click();
        if (Player.GameCount < Remotes.Instance.ModeSelectionGameCount) PlayFirstGames();
        else ShowModeSelection();
    }

    void OnPlayClick()
    {
        MenuSound.Play(Sound.ButtonClick);
        if (IsSearching) return;
        if (PrefsStorage.Instance.CountShowTakeMoreDrawingsToday < CountMaxShowTakeMoreDrawings && CouldTakeMoreCards()) RemindOfLoadout();
        else StartPlayImpl();
    }

    static bool CouldTakeMoreCards() =>
        PlayerPreferencesManager.Instance.PlayerRemoteProps.SlotsIds?.Contains(null) == true
        && Player.Cards?.Count(card => card.Level > 0 || card.IsBasic && card.Count >= card.CountCardForNextLevel) >= MinCardsForReminder;

    void RemindOfLoadout()
    {
        PrefsStorage.Instance.CountShowTakeMoreDrawingsToday++;
        var yes = GetString("Yes").ToUpper();
        PopupObservable.MakeSure(SceneType.Menu, popup =>
        {
            popup.TitleText = GetString("Take more drawings?").ToUpper();
            popup.BodyText = GetString("You took less than 4 drawings into battle. Do you want to take more drawings?");
            popup.DescriptionText = "";
            popup.OutSideTapClose = false;
            popup.InitButtons(yes, GetString("No").ToUpper());
        }, yes, () => SlotsPanelItem?.Open(), StartPlayImpl);
    }

    void StartPlayImpl()
    {
        var arguments = new Dictionary<string, object?> { ["mode"] = matchMode.GetName(), ["gameCount"] = Player.GameCount };
        AnalyticsWrapper.Event(Analytics.Taps.BattleButton, arguments, AnalyticsWrapper.Default);
        SelectPlayMode(matchMode);
    }

    void SelectPlayMode(MatchMode mode)
    {
        if (mode != MatchMode.Duo)
        {
            SearchMatchImpl(mode);
            return;
        }
        CoopModeSelector.StartGameWithOutFriend().Take(1).Listen(this, isRandomPartner =>
        {
            if (isRandomPartner == true) SearchMatchImpl(MatchMode.Duo);
            else if (isRandomPartner == false) RootMenuNavigationBehaviour.Instance?.FriendsItem?.Open();
        });
    }

    void SearchMatchImpl(MatchMode mode) => Search(() => Manager.FindMach(mode), isParty: false);

    void Search(Func<IObservable<HiveMatchResult>> start, bool isParty, Action? completed = null)
    {
        if (IsSearching) return;
        isPartySearch = isParty;
        // "Try again" must not fall back on an earlier choice, which may be a mode with an entry fee.
        if (isParty) matchMode = MatchMode.Duo;
        // A search that fails at once has ended before there is a subscription to keep.
        var subscription = searchingDisposable = new();
        subscription.Disposable = start()
            .AsProcessView(SceneType.Menu, ShowProcessingViewWithMessage, isFindGame: true, withTimer: true)
            .Subscribe(result => LoadHive(result.EntireHive), HandlingSearchError, () => completed?.Invoke());
    }

    static void ShowProcessingViewWithMessage(SceneObject overlay)
    {
        if (overlay.Get<FindGameMonitorBehaviour>() == null || !MatchSettingsManagerBehaviour.Instance.Exists()) return;
        AnalyticsWrapper.Event(Analytics.Onboarding.EnqueueBattle);
        FindGameMonitorBehaviour.ShowApproximate(RichRandom.NextRange(MinApproximateWait, MaxApproximateWait));
    }

    void UpdateSearchState(SearchState state)
    {
        if (state != SearchState.None) return;
        searchingDisposable?.Dispose();
        searchingDisposable = null;
        FindGameMonitorBehaviour.HideProcess();
    }

    void LoadHive(EntireHive hive)
    {
        var accountId = AuthorizationManager.Instance.CurrentAccount?.Id;
        if (hive.Players?.Find(actor => actor.Id == accountId) is not { } seat)
        {
            HandlingSearchError(new InvalidDataException("The match has no seat for this player."));
            return;
        }
        HiveMemory.CreateOnClient(hive, seat.Identity);
        AnalyticsWrapper.Event(Analytics.Onboarding.LoadBattle);
        AnalyticsWrapper.Event(Analytics.Other.MatchFound);
        SceneFactory.Open(SceneType.Hive, mapId: hive.MapId);
    }

    void HandlingSearchError(Exception error)
    {
        FriendsMonitorBehaviour.Instance?.StartLoop();
        if (error is MatchCancelExpection) return;
        if (error is MatchNotFoundException)
        {
            AnalyticsWrapper.Event(Analytics.Views.MatchNotFound);
            ShowErrorPopup(GetString("The servers are overloaded"), GetString("Blahhhh"));
        }
        else
            ShowErrorPopup(
                GetString("A connection error occurred, check your Internet connection and try again"), GetString("Connection is lost"));
    }

    void ShowErrorPopup(string message, string title)
    {
        var tryAgain = GetString("Try again").ToUpper();
        new MakeSurePopupObservable(SceneType.Menu, popup =>
        {
            popup.TitleText = title.ToUpper();
            popup.BodyText = message;
            popup.DescriptionText = "";
            popup.OutSideTapClose = true;
            popup.InitButtons(new PopupButtonsBehaviour.ButtonConfig(tryAgain, ButtonTypeStyle.Yellow));
        }, tryAgain).Where(isConfirmed => isConfirmed).Listen(this, _ =>
        {
            MenuSound.Click();
            OnPlayClick();
        });
    }
}
