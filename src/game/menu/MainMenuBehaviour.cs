/*
 * Runs the menu's reload as a chain of requests: account, settings, player, skins, each started by
 * the result of the one before. Created, Resumed and the popup's retry button all enter through
 * Initialize, and OnInitializeComplete runs once the whole chain has completed. It then starts the
 * shop, refreshes the account hint, publishes the player to InitializeListener and reports
 * analytics. The card selection lives in the class's other part, which Created connects through
 * ListenToLoadout before the first reload.
 */
using System.Reactive.Linq;
using System.Reactive.Subjects;
using Game.Backend;
using Game.Battle.Server;
using Game.Loadout;
using Game.Shell;
using Game.Shop;
using Game.Storage;
using Game.Ui;

namespace Game.Menu;

/// <summary>The menu's controller. It reloads the account, the settings, the player and the skins at each start and resume.</summary>
public sealed partial class MainMenuBehaviour : Component
{
    /// <summary>
    /// A plain Subject keeps no past value, so a listener that subscribes after a reload hears
    /// nothing until the next one completes.
    /// </summary>
    readonly Subject<MetaPlayer> initializeSubject = new();

    /// <summary>
    /// Static state outlives the scene, so the reference is dropped when the game loop resets its
    /// parts.
    /// </summary>
    static MainMenuBehaviour() => GameLoop.ResetParts += () => Instance = null;

    public static MainMenuBehaviour? Instance { get; private set; }

    /// <summary>The hint on the settings button, shown while the account is not connected.</summary>
    public SceneObject? WarningNotifyLayout { get; init; }

    /// <summary>Emits the player after each completed reload.</summary>
    public IObservable<MetaPlayer> InitializeListener => initializeSubject;

    /// <summary>
    /// Must run after the card features have been added: Find throws for a component that is not in
    /// the tree yet, and the navigation's collection item and compare button are taken as already
    /// set.
    /// </summary>
    public static void AddTo(MenuFrame menu) => menu.Services.Add(new MainMenuBehaviour
    {
        WarningNotifyLayout = menu.Home.AccountHint,
        SlotsColection = menu.Find<SlotsColectionReflectorBehaviour>(), SlotsPanelItem = menu.Navigation.CollectionItem!,
        InfoItemBehaviour = menu.Find<CardInfoBehaviour>(), CardComparisonBehaviour = menu.Find<CardComparisonBehaviour>(),
        CompareButton = menu.Navigation.CardsCompareButton!,
    });

    /// <summary>
    /// Restarts from authorization, not from the step that failed, and counts as a normal start
    /// even if the failed reload came from a resume.
    /// </summary>
    public void TryReload() => Initialize(byPause: false);

    /// <summary>
    /// An error skips the remaining steps and OnInitializeComplete. The empty error handler is
    /// deliberate in effect: Step has already shown the popup, and without a handler Subscribe
    /// would throw the error.
    /// </summary>
    public void Initialize(bool byPause) =>
        Step(() => AuthorizationManager.Instance.Authorize(isPresentError: true), GetString("Unable to authorize"))
            .SelectMany(account => Step(() => Meta.MetaSettings.Initialize(account, false), GetString("Unable to load settings")))
            .SelectMany(account =>
                Step(() => MetaManager.Instance.Initialize(account, false, byPause), GetString("Unable to load user data")))
            .SelectMany(_ => Step(() => SkinsManager.Instance.Initialize(false), GetString("Unable to load skins")))
            .AsProcessView(SceneType.Menu, withTimer: true)
            .Subscribe(static _ => { }, static _ => { }, OnInitializeComplete)
            .EndWith(this);

    /// <summary>It plays as an effect, so the switch for sounds governs it.</summary>
    public static void PlayTune() => SoundsManagerBehaviour.PlaySound(SceneType.Menu,
        Chance.Float() > 0.5f ? Sound.MenuBackgroundV2 : Sound.MenuBackground, loop: true, useDefaultVolume: true);

    protected override void Created()
    {
        RichPlatform.UnlockFps(false);
        // The realtime choice is made before Servers.Instance.Initialize, and for the production
        // backend alone; other backends keep their setting.
        if (Servers.Instance.MetaType == Servers.Meta.Production) Servers.Instance.Setup(Servers.Realtime.Automatic);
        Servers.Instance.Initialize();
        Instance = this;
        ListenToLoadout();
        Initialize(byPause: false);
    }

    protected override void Started()
    {
        HiveBehaviour.TryUnload();
        // Shows what is known of the account at once; OnInitializeComplete repeats it when the
        // reload has finished.
        UpdateAccountHint();
        PlayTune();
    }

    protected override void Resumed() => Initialize(byPause: true);

    /// <summary>Each step is wrapped alone: the popup passes its error on, and one failure must show one popup.</summary>
    IObservable<T> Step<T>(Func<IObservable<T>> step, string message)
    {
        // The label doubles as the button's identity: the callback compares the pressed text with
        // this same upper-case string.
        var retry = GetString("Retry").ToUpper();
        // Defer calls the step on subscription, so an exception thrown while the request is being
        // made also arrives as an error and reaches the popup.
        return Observable.Defer(step).OnErrorRetryWithPopup<T, Exception>(SceneType.Menu,
            (popup, error) =>
            {
                (popup.TitleText, popup.BodyText) = error.GetTextForPopup(message);
                popup.DescriptionText = "";
                // A tap outside must not dismiss the popup, since the retry button is what starts
                // the reload again.
                popup.OutSideTapClose = false;
                popup.InitButtons(retry);
            },
            button =>
            {
                MenuSound.Click();
                if (button == retry) TryReload();
            });
    }

    void OnInitializeComplete()
    {
        // Not awaited, so listeners of InitializeListener may get the player before the shop has
        // loaded.
        ShopManager.Instance.Initialize(isRenderError: true).Forget();
        UpdateAccountHint();
        var player = MetaManager.Instance.MetaPlayer;
        initializeSubject.OnNext(player);
        TrackPlayer(player);
        // Reloads recur within a session; comparing with the stored id lets the start events go
        // out once per session.
        if (PrefsStorage.Instance.LastSessionId != AnalyticsWrapper.SessionId) TrackSessionStart();
    }

    /// <summary>
    /// Without a hint object the assignment is skipped and the account is not asked.
    /// </summary>
    void UpdateAccountHint() => WarningNotifyLayout?.Active = !AuthorizationManager.Instance.HasConnectedAccount;

    static void TrackPlayer(MetaPlayer player)
    {
        static void Property(string name, string? value) => AnalyticsWrapper.Property(name, value, AnalyticsWrapper.Default);

        Property(Analytics.Properties.PlayerName, player.UserName);
        Property(Analytics.Properties.PlayerId, AuthorizationManager.Instance.CurrentAccount?.Id);
        Property(Analytics.Properties.PlayerLevel, $"{player.Level}");
        Property(Analytics.Properties.GamesCount, $"{player.GameCount}");
        Property(Analytics.Properties.TutorialStatus, $"{player.GameCount > 0}");
        // Matches exact counts: 3 games give AchieveLevel, while 2 or 4 give null and send no
        // event.
        Special.EventType? milestone = player.GameCount switch
        {
            1 => Special.EventType.CompleteTutorial,
            3 => Special.EventType.AchieveLevel,
            10 => Special.EventType.UnlockedAchievement,
            _ => null,
        };
        if (milestone is { } type) AnalyticsWrapper.Event(type);
    }

    static void TrackSessionStart()
    {
        AnalyticsWrapper.Event(Analytics.Sessions.SessionStart);
        AnalyticsWrapper.Event(Analytics.Gameplay.FirstLaunchComplete);
        AnalyticsWrapper.Event(Analytics.Onboarding.MainScreen);
        AnalyticsWrapper.Event(Analytics.Views.MainScreen);
        // Storing the id is what makes the check in OnInitializeComplete fail for later reloads of
        // this session.
        PrefsStorage.Instance.LastSessionId = AnalyticsWrapper.SessionId;
        Remotes.Instance.FetchActivateLazy();
    }
}
