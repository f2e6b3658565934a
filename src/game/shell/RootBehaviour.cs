using System.Globalization;
using Game.Backend;
using Game.Battle.Core;
using Game.Loadout;
using Game.Shop;
using Game.Menu;
using Game.Storage;
using Game.Ui;
using Serilog;

namespace Game.Shell;

/// <summary>
/// The start-up sequence: waits for consent, then loads what the menu needs behind the loading bar. A failed run is repeated at once;
/// after the third a popup explains the cause and offers a retry.
/// </summary>
/// <param name="services">What must wait for the player's consent, in the order in which it is started.</param>
public sealed class RootBehaviour(GdprBehaviour gdprBehaviour, Slider loadingSlider, params SceneObject[] services) : Component
{
    const int MaxRetry = 3;
    const float Step = 0.1f;

    int retryCount;
    bool isAnalyticsInitialized;
    Exception? lastException;

    static RootBehaviour() => GameLoop.ResetParts += () => PrepareBackend = static () => Task.CompletedTask;

    /// <summary>Starts what must run before the first request, such as the local backend. Called again in each run.</summary>
    public static Func<Task> PrepareBackend { get; set; } = static () => Task.CompletedTask;

    /// <summary>One run. It handles its own failures.</summary>
    public async Task Load()
    {
        try
        {
            await LoadUnsafe();
        }
        catch (Exception e)
        {
            lastException = e;
            retryCount++;
            Load().Forget();
        }
    }

    /// <summary>The player wants to try again.</summary>
    public void Retry()
    {
        retryCount = 0;
        Load().Forget();
    }

    /// <summary>Writes into the loading bar.</summary>
    public IProgress<float> FetchDefaultProgress() => new BarProgress(loadingSlider);

    protected override void Created()
    {
        if (RuntimeDebug.Disabled() && (RichPlatform.IsAndroid || RichPlatform.IsApple)) EngineConsole.ErrorsOnly = true;
        Servers.Instance.Initialize();
        AnalyticsWrapper.Initialize();
        Messages.Initialize(Locale.CurrentCultureInfo);
    }

    protected override void Started() => Begin().Forget();

    async Task Begin()
    {
        SoundsManagerBehaviour.PlaySound(SceneType.Root, Sound.LoadingBackground);
        await gdprBehaviour.ViewAsync();
        SceneObjects.Active(services);
        InitializeAnalytics();
        Load().Forget();
    }

    async Task LoadUnsafe()
    {
        RichUi.Drop(loadingSlider);
        await PrepareMessages();
        if (retryCount >= MaxRetry)
        {
            var reason = lastException ?? new InvalidOperationException(Device.Version);
            Log.Error(Logger.Events.Exception, reason);
            RootErrorPopupPresenter.CustomizePopupForException(reason, Retry);
            return;
        }
        await PrepareBackend();
        await ValidateVersionAsync(Device.Version);
        Forward();
        await Remotes.Instance.FetchActivate();
        Forward();
        var account = await AuthorizationManager.Instance.AuthorizeAsync(false);
        Forward();
        await Meta.MetaSettings.InitializeAsync(account, false);
        Forward();
        await MetaManager.Instance.InitializeAsync(account, false);
        Forward();
        MenuWarmUp.Run().Forget(); // the next request begins with a second's wait
        var settings = await Executor.ExecuteRetryAsync<SettingsDef>(new GetSettingsRequest(isClient: true), Executor.RetryCount);
        GameMeta.Initialize(settings ?? throw new InvalidDataException("The backend sent no definitions."));
        Forward();
        await SkinsManager.Instance.InitializeAsync(false);
        Forward();
        await FetchAdIdAsync();
        await LoadShop();
        Forward();
        SceneFactory.Open(SceneType.Menu);
    }

    void Forward() => RichUi.Forward(loadingSlider, Step);

    /// <summary>It never fails: the game can be played without a catalogue.</summary>
    static Task LoadShop() => ShopManager.Instance.Initialize(isRenderError: true);

    /// <summary>The game can do without pushed messages: a device that lacks what they need must not keep it from starting.</summary>
    static async Task PrepareMessages()
    {
        try
        {
            await DeviceServices.Push.CheckAndFixDependencies();
            CloudMessage.Initialize();
        }
        catch (Exception e) { Log.Error(Logger.Events.Exception, e); }
    }

    /// <summary>Asks whether this version may play; an answer that makes no sense does not forbid it.</summary>
    public static async Task<bool> ValidateVersionAsync(string version)
    {
        var end = 0;
        while (end < version.Length && char.GetUnicodeCategory(version[end]) != UnicodeCategory.SpaceSeparator) end++;
        var reply = await Executor.ExecuteAsync(new GetVersionRequest(version[..end]));
        if (reply.Empty) return false;
        if (bool.TryParse(reply.Text, out var isValid) && !isValid) throw new InvalidVersionException();
        return true;
    }

    public static async Task FetchAdIdAsync()
    {
        try
        {
            if (await RichPlatform.FetchAdIdAsync() is { } id)
                AnalyticsWrapper.Event(Analytics.Other.Idfa, ("idfa", id), AnalyticsWrapper.Default);
        }
        catch (Exception e) { Log.Error(Logger.Events.Exception, e); }
    }

    void InitializeAnalytics()
    {
        if (isAnalyticsInitialized) return;
        var isFirstRun = AnalyticsWrapper.FirstRun;
        AnalyticsWrapper.Event(Analytics.Onboarding.InitializeApp, null, AnalyticsWrapper.Default);
        AnalyticsWrapper.Event(Special.EventType.LaunchApp);
        if (isFirstRun) TellAboutInstall();
        isAnalyticsInitialized = true;
    }

    static void TellAboutInstall()
    {
        static void Property(string name, string value) => AnalyticsWrapper.Property(name, value, AnalyticsWrapper.Default);

        Property(Analytics.Properties.DeviceName, Device.Name);
        Property(Analytics.Properties.DeviceModel, Device.Model);
        AnalyticsWrapper.Event(Analytics.Other.DeviceName, ("deviceName", Device.Name), AnalyticsWrapper.Default);
        AnalyticsWrapper.Event(Analytics.Other.DeviceModel, ("deviceModel", Device.Model), AnalyticsWrapper.Default);

        var now = Clock.Now;
        var world = CultureInfo.InvariantCulture;
        var week = world.Calendar.GetWeekOfYear(now, CalendarWeekRule.FirstFullWeek, DayOfWeek.Monday);
        Property(Analytics.Properties.InstallDate, now.ToString("dd/MM/yyyy", world));
        Property(Analytics.Properties.InstallMonth, now.ToString("MM/yyyy", world));
        Property(Analytics.Properties.InstallWeek, string.Format(world, "{0}/{1:yyyy}", week, now));
        Property(Analytics.Properties.CohortDay, now.DayOfYear.ToString(world));
        if (PrefsStorage.Instance.ConversionReceived) AttributionCallbacks.TellSource();
    }

    sealed class BarProgress(Slider bar) : IProgress<float>
    {
        public void Report(float value) => bar.Value = value;
    }
}
