using System.Reactive;
using System.Reactive.Linq;
using System.Reactive.Subjects;
using Game.Backend;
using Game.Menu;

namespace Game.Progression;

/// <summary>Holds the gift library and the three gift lists. It reloads them at UTC midnight, and when a newcomer gift is due.</summary>
public sealed class RewardsRootBehaviour : MetaReflectorBehaviour
{
    readonly Dictionary<int, BonusItemWrapper> library = [];
    readonly Subject<Unit> refreshed = new();
    TaskCompletionSource<bool> libraryLoaded = new();
    Task<bool>? loading;
    (DateTime From, DateTime Due)? nextRefresh;

    static RewardsRootBehaviour() => GameLoop.ResetParts += () => Instance = null;

    public RewardsRootBehaviour() => NewcomerBonuses = new(this);

    public static RewardsRootBehaviour? Instance { get; private set; }

    public required BonusThimbleBehaviour ThimbleBehaviour { get; init; }
    public required BonusRouletteBehaviour RouletteBehaviour { get; init; }

    /// <summary>Milliseconds from the end of a reload to the next one.</summary>
    public float NextGiftTime { get; set; }

    public IReadOnlyDictionary<int, BonusItemWrapper> GiftLibrary => library;

    /// <summary>Completes with the library's request. After a failure there are no gifts.</summary>
    public Task<bool> HasLibrary => libraryLoaded.Task;

    public DailyBonuses DailyBonuses { get; } = new();
    public NewcomerBonuses NewcomerBonuses { get; }
    public SubscriptionBonuses SubBonuses { get; } = new();

    /// <summary>Emits whenever one of the lists was reloaded.</summary>
    public IObservable<Unit> RefreshListener => refreshed;

    /// <summary>Reloads the lists and schedules the next reload. A failed request ends both.</summary>
    public async Task RefreshAll()
    {
        nextRefresh = null;
        NextGiftTime = (float)(DailyBonuses.NextMidnight - Clock.UtcNow).TotalMilliseconds;
        await DailyBonuses.Update().EndWith(this);
        await NewcomerBonuses.Update().EndWith(this);
        await SubBonuses.Update();
        nextRefresh = (Clock.UtcNow, Clock.UtcNow.AddMilliseconds(NextGiftTime));
    }

    /// <summary>Loads again what has failed, so that the screen is not empty until the next menu.</summary>
    public void RetryFailedLoad()
    {
        if (HasLibrary is { IsCompleted: true, Result: false })
        {
            libraryLoaded = new();
            loading = Initialize().Succeeds();
        }
        else if (loading is { IsCompletedSuccessfully: true, Result: false }) loading = RefreshAll().Succeeds();
    }

    /// <summary>Opens the thimble game. The stream emits once per gift won.</summary>
    public IObservable<Unit> OpenWheel(bool adsEnable) => ThimbleBehaviour.GetArgs(adsEnable);

    /// <summary>Opens the roulette. The stream emits once per gift won.</summary>
    public IObservable<Unit> OpenRoulette(bool adsEnable) => RouletteBehaviour.Initialize(adsEnable);

    protected override void Created()
    {
        if (Instance is { IsGone: false } other && other.Object.Scene == Object.Scene)
        {
            Destroy();
            return;
        }
        Instance = this;
        Observable
            .Merge(DailyBonuses.RefreshListener, NewcomerBonuses.RefreshListener, SubBonuses.RefreshListener)
            .Listen(this, refreshed.OnNext);
        loading = Initialize().Succeeds();
        Init(p => p.HasSpeedBooster, p => p, _ => SubBonuses.Update().Forget());
    }

    /// <summary>Watches the calendar, not a timer: game time stands still while the machine sleeps, and the clock may be set.</summary>
    protected override void Update()
    {
        if (nextRefresh is var (from, due) && (Clock.UtcNow >= due || Clock.UtcNow < from)) loading = RefreshAll().Succeeds();
    }

    async Task Initialize()
    {
        var isLoaded = await LoadLibrary().Succeeds().EndWith(this);
        libraryLoaded.SetResult(isLoaded);
        if (isLoaded) await RefreshAll();
    }

    async Task LoadLibrary()
    {
        var reply = await Executor.ExecuteAsync<BonusWrapper>(new GetBonusRequest());
        BonusItemWrapper[] gifts = [.. reply?.Boxes ?? [], .. reply?.Consumables ?? [], .. reply?.Hards ?? [], .. reply?.Softs ?? []];
        foreach (var gift in gifts) library[gift.Id] = gift;
    }
}
