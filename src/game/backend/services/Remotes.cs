/*
 * Reads experiment switches by key from the current remote-configuration service and passes
 * keyword values on to analytics. Creating the instance registers the defaults, so the properties
 * are reached through Instance. FetchActivate runs the full sequence of fetching, activating and
 * applying keywords, and FetchActivateLazy does the same in the background after a delay. Since
 * each property asks the service again, a switch can change its value between two reads once new
 * values are activated.
 */
using Serilog;

namespace Game.Backend;

/// <summary>Typed access to the remote configuration's experiment switches. Values are not cached.</summary>
public sealed class Remotes
{
    const string KeywordPrefix = "keyword_";
    /// <summary>
    /// A keyword with this value counts as not set, and is left out of both Keywords and the
    /// analytics properties.
    /// </summary>
    const string Undefined = "undefined";

    /// <summary>
    /// In seconds.
    /// </summary>
    const double LazyDelay = 1.6;

    /// <summary>
    /// Each key must match the text in its property below exactly. With the local service, a key
    /// that is in neither the defaults nor the overrides reads as false, 0 or empty text, without
    /// an error.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, object> Defaults = new Dictionary<string, object>
    {
        ["ab_isAfterBattleAdsiOS"] = false,
        ["ab_isAfterBattleAdsAndroid"] = false,
        ["ab_afterBattleAdsStart"] = 3,
        ["ab_afterBattleAdsDelay"] = 1,
        ["ab_adsEnableFirstDay"] = false,
        ["ab_weaponUpgradeOfferEnabled"] = true,
        ["ab_currencyBuyOfferEnabled"] = true,
        ["ab_currencyAdsOfferEnabled"] = true,
        ["ab_tutorialEnabled"] = true,
        ["ab_menuTutorialEnabled"] = true,
        ["ab_onboardAfterTutorial"] = false,
        ["ab_firstGameRequired"] = true,
        ["ab_arenaEnabled"] = true,
        ["ab_duelEnabled"] = true,
        ["ab_newMenuEnabled"] = true,
        ["ab_modeSelectionGameCount"] = 3,
        ["ab_botStrategy"] = "",
        ["ab_findGameInBackgroundEnabled"] = true,
        ["ab_boosterPromotionTypeAndroid"] = 1,
        ["ab_boosterPromotionTypeiOS"] = 1,
        ["ab_softVisualMultiplier"] = 1000,
        ["ab_hardVisualMultiplier"] = 1000,
        ["ab_userGroup"] = "",
        ["ab_characterCreationEnabled"] = true,
        ["ab_cameraDistance"] = 27,
        ["ab_autoTapEnabled"] = true,
        ["ab_boosterPurchaseIncEnabled"] = true,
        ["ab_boosterSubscriptionIncEnabled"] = true,
        ["ab_firstGameModeType"] = "classic",
    };

    static Remotes? instance;

    /// <summary>
    /// A reset also replaces the service with one that has no defaults. Dropping the instance makes
    /// the next use of Instance run the constructor again, which registers them with the new
    /// service.
    /// </summary>
    static Remotes() => GameLoop.ResetParts += () => instance = null;

    Remotes()
    {
        Service.SetDefaults(Defaults);
        Service.DeveloperMode = RuntimeDebug.Enabled();
    }

    public static Remotes Instance => instance ??= new();

    /// <summary>
    /// Looked up at each use, because a reset puts another service in its place.
    /// </summary>
    static IRemoteConfig Service => DeviceServices.RemoteConfig;

    public bool AfterBattleAdsEnabledIOS => Service.GetBool("ab_isAfterBattleAdsiOS");
    public bool AfterBattleAdsEnabledAndroid => Service.GetBool("ab_isAfterBattleAdsAndroid");
    public long AfterBattleStartGameCount => Service.GetLong("ab_afterBattleAdsStart");
    public long AfterBattleAdsDelay => Service.GetLong("ab_afterBattleAdsDelay");
    public bool AdsEnableFirstDay => Service.GetBool("ab_adsEnableFirstDay");
    public bool WeaponUpgradeOfferEnabled => Service.GetBool("ab_weaponUpgradeOfferEnabled");
    public bool CurrencyBuyOfferEnabled => Service.GetBool("ab_currencyBuyOfferEnabled");
    public bool CurrencyAdsOfferEnabled => Service.GetBool("ab_currencyAdsOfferEnabled");
    public bool TutorialEnabled => Service.GetBool("ab_tutorialEnabled");
    public bool MenuTutorialEnabled => Service.GetBool("ab_menuTutorialEnabled");
    public bool OnboardAfterTutorial => Service.GetBool("ab_onboardAfterTutorial");
    public bool FirstGameRequired => Service.GetBool("ab_firstGameRequired");
    public bool ArenaEnabled => Service.GetBool("ab_arenaEnabled");
    public bool DuelEnabled => Service.GetBool("ab_duelEnabled");
    public bool NewMenuEnabled => Service.GetBool("ab_newMenuEnabled");
    public long ModeSelectionGameCount => Service.GetLong("ab_modeSelectionGameCount");
    public string BotStrategy => Service.GetText("ab_botStrategy");
    public bool FindGameInBackgroundEnabled => Service.GetBool("ab_findGameInBackgroundEnabled");
    public long BoosterPromotionTypeAndroid => Service.GetLong("ab_boosterPromotionTypeAndroid");
    public long BoosterPromotionTypeiOS => Service.GetLong("ab_boosterPromotionTypeiOS");
    public long SoftVisualMultiplier => Service.GetLong("ab_softVisualMultiplier");
    public long HardVisualMultiplier => Service.GetLong("ab_hardVisualMultiplier");
    public string UserGroup => Service.GetText("ab_userGroup");
    public bool CharacterCreationEnabled => Service.GetBool("ab_characterCreationEnabled");
    public double CameraDistance => Service.GetDouble("ab_cameraDistance");
    public bool AutoTapEnabled => Service.GetBool("ab_autoTapEnabled");
    public bool BoosterPurchaseIncEnabled => Service.GetBool("ab_boosterPurchaseIncEnabled");
    public bool BoosterSubscriptionIncEnabled => Service.GetBool("ab_boosterSubscriptionIncEnabled");
    public string FirstGameModeType => Service.GetText("ab_firstGameModeType");

    /// <summary>
    /// Values "a", "undefined" and "b" give "a,b". No key in Defaults has the prefix, so keywords
    /// come from the service's own values.
    /// </summary>
    public string Keywords => string.Join(",", KeywordKeys().Select(Service.GetText).Where(value => value != Undefined));

    /// <summary>
    /// The order matters: fetched values count only once activated, and the keywords are read from
    /// the active ones. A failed fetch throws to the caller before the other two steps run.
    /// </summary>
    public async Task FetchActivate()
    {
        await FetchUnsafeAsync();
        Activate();
        ApplyKeywords();
    }

    /// <summary>Fetches and activates after a short delay, ignoring failures.</summary>
    public void FetchActivateLazy() => FetchLazily().Forget();

    /// <summary>
    /// Nobody awaits this task, so a failure of the fetch, the activation or the keywords ends here
    /// instead of reaching a caller.
    /// </summary>
    async Task FetchLazily()
    {
        await Wait.Seconds(LazyDelay);
        try { await FetchActivate(); }
        catch { /* the values of the last time stay */ }
    }

    public Task FetchUnsafeAsync()
    {
        // Runs beside the fetch without being awaited. LogInstanceId catches its own exceptions,
        // so a failed sign-in cannot fail the fetch.
        LogInstanceId().Forget();
        return Service.Fetch();
    }

    /// <summary>
    /// Makes the last fetched values current and logs every key with its resulting text, even when
    /// nothing was new. The result is the service's answer whether there were new values.
    /// </summary>
    public bool Activate()
    {
        var isNew = Service.Activate();
        foreach (var key in Service.Keys) Log.Debug(Logger.Events.RemotesActivate, key, Service.GetText(key));
        return isNew;
    }

    public void ApplyKeywords()
    {
        Log.Information(Logger.Events.RemotesKeywords, Keywords);
        // Each keyword becomes an analytics property under its full key, prefix included. Empty
        // and undefined values are skipped, so a property that was sent earlier is not cleared by
        // them.
        foreach (var key in KeywordKeys())
            if (Service.GetText(key) is not ("" or Undefined) and var value)
                AnalyticsWrapper.Property(key, value, AnalyticsWrapper.Default);
    }

    /// <summary>
    /// The query is lazy, so each enumeration sees the keys that the service has at that moment.
    /// </summary>
    static IEnumerable<string> KeywordKeys() => Service.Keys.Where(key => key.StartsWith(KeywordPrefix, StringComparison.Ordinal));

    static async Task LogInstanceId()
    {
        try
        {
            // Only the success of the request matters here; the id itself is neither kept nor
            // logged.
            await Service.RequestInstanceId();
            Log.Information(Logger.Events.RemotesInstanceId);
        }
        catch (Exception e)
        {
            Log.Information(Logger.Events.RemotesInstanceIdFailure, e);
        }
    }
}
