using System.Reactive.Linq;
using System.Reactive.Subjects;
using Game.Backend;
using Game.Shell;
using Game.Shop;
using Game.Ui;
using Serilog;

namespace Game.Menu;

/// <summary>The hub town: it loads the stock of its resource buildings, collects it, and opens the screens of the others.</summary>
public sealed class HubTownBehaviour : Component
{
    static readonly Dictionary<Currency, ResourceType> currencyAnalytic = new()
    {
        [Currency.Soft] = ResourceType.Money,
        [Currency.Hard] = ResourceType.Gold,
        [Currency.Corn] = ResourceType.Corn,
    };

    static HubTownBehaviour? instance;

    List<Build>? resourceBuilds;

    static HubTownBehaviour() => GameLoop.ResetParts += () => instance = null;

    public required IReadOnlyList<HubBuildResourceBehaviour> ResourceBuildBehaviours { get; init; }
    public required IReadOnlyList<HubBuildNavigateBehaviour> NavigateBuildBehaviours { get; init; }

    /// <summary>The building that produces a currency, or null, also before the first list has arrived.</summary>
    public static Build? GetBuild(Currency currency) => instance?.resourceBuilds?.Find(build => build.ResourceType == currency);

    /// <summary>
    /// Collects a building's stock, with or without subscribers. It emits the updated player, null at once when he has no room for the
    /// stock, and nothing when the request fails.
    /// </summary>
    public static IObservable<Meta.Player?> GetResourceFromBuild(Build build, bool updatePlayerImmediately)
    {
        if (!build.IsReceiveAvailable()) return Observable.Return<Meta.Player?>(null);
        var collected = new AsyncSubject<Meta.Player?>();
        Executor.Execute<Meta.AuthResult>(new GetBuildResourceRequest(build.Id))
            .AsProcessView(SceneType.Menu, withTimer: true)
            .Select(reply => reply!.Player!)
            .Do(player =>
            {
                if (updatePlayerImmediately) MetaManager.Instance.MetaPlayer?.UpdateCurrencies(player);
                if (build.Count != 0) ResourcesWrapper.Received(currencyAnalytic[build.ResourceType], Source.Build, build.Count);
            })
            .Catch(static (Exception error) => Ignore<Meta.Player>(error))
            .Finally(static () => instance?.UpdateBuilds()) // after a failure too: perhaps only the reply was lost
            .Subscribe(collected);
        return collected;
    }

    /// <summary>Replaces the estimates by the backend's counts. A failure leaves the town as it was.</summary>
    public void UpdateBuilds() => GetBuilds()
        .Catch(static (Exception error) => Ignore<List<Build>>(error))
        .Listen(this, builds =>
        {
            foreach (var build in builds)
                ResourceBuildBehaviours.FirstOrDefault(building => building.ResourceType == build.ResourceType)?.Initialize(build);
        });

    public static void NavigateTo(UiNavogationItemBehaviour item) => item.Open();

    protected override void Created()
    {
        if (instance == null) instance = this;
        else Destroy();
    }

    protected override void Started()
    {
        if (!Remotes.Instance.NewMenuEnabled) return;
        UpdateBuilds();
        InitButtons();
    }

    protected override void Focused()
    {
        if (Remotes.Instance.NewMenuEnabled) UpdateBuilds();
    }

    /// <summary>A machine that wakes up gives no window the focus.</summary>
    protected override void Resumed() => Focused();

    protected override void Destroyed()
    {
        if (instance == this) instance = null;
    }

    static IObservable<T> Ignore<T>(Exception error)
    {
        Log.Warning("A call of the town failed: {Message}", error.Message);
        return Observable.Empty<T>();
    }

    IObservable<List<Build>> GetBuilds() => Executor.Execute<BuildsWrapper>(new GetBuildsRequest())
        .Select(reply => resourceBuilds = resourceBuilds == null
            ? [.. reply!.Builds!.Select(definition => Build.UpdateOrCreate(definition).EndWith(this))]
            : [.. resourceBuilds.Join(reply!.Builds!, build => build.Id, def => def.Id, (build, def) => Build.UpdateOrCreate(def, build))]);

    void InitButtons()
    {
        foreach (var building in ResourceBuildBehaviours) building.ClickListener.Listen(this, build => Collect(building, build));
        foreach (var building in NavigateBuildBehaviours)
            building.ClickListener.Listen(this, item =>
            {
                MenuSound.Click();
                NavigateTo(item);
            });
    }

    static void Collect(HubBuildResourceBehaviour building, Build? build)
    {
        MenuSound.Play(Sound.ButtonClick);
        if (build == null) return;
        if (build.Count <= 0) ShowResourceEmptyMessage(build);
        else GetResourceFromBuild(build, updatePlayerImmediately: false)
            .OfType<Meta.Player>()
            .SelectMany(player => HubResourceReceiveAnimator.Animate(building.ResourceType).Select(_ => player))
            .Listen(player => MetaManager.Instance.MetaPlayer?.UpdateCurrencies(player));
    }

    static void ShowResourceEmptyMessage(Build build) => MessageControllerBehaviour.ShowMessage(string.Format(
        GetString("Work is in full swing! {0} can be collected in {1}"),
        Strings.GetCurrencyName(build.ResourceType),
        Strings.GetFormatTimeSpan(build.NextUpdateAt > Clock.Now ? build.NextUpdateAt - Clock.Now : TimeSpan.Zero)));
}
