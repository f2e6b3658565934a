using System.Reactive;
using System.Reactive.Disposables;
using System.Reactive.Subjects;
using Game.Backend;
using Game.Content;
using Game.Menu;
using Game.PassModels;
using Game.Ui;

namespace Game.Progression;

/// <summary>Loads the season when the menu starts, after every change and on a new day, and hands it to the views of the pass.</summary>
public sealed class BattlePassRootBehaviour : Component
{
    /// <summary>How long a failed load for a new day waits before it is repeated.</summary>
    const double RetrySeconds = 30;

    readonly ReplaySubject<BattlePassWrapper> refreshSubject = new();
    readonly SerialDisposable dayWatch = new();

    static BattlePassRootBehaviour() => GameLoop.ResetParts += () => Instance = null;

    public static BattlePassRootBehaviour? Instance { get; private set; }

    public required BattlePassBehaviour BattlePass { get; init; }
    public required BattlePassPreviewBehaviour Preview { get; init; }
    public required BattlePassFinishSeasonBehaviour FinishSeason { get; init; }

    /// <summary>The announcement that introduces the pass.</summary>
    public required UiNavogationItemBehaviour PassInformation { get; init; }

    public BattlePassWrapper? Wrapper { get; private set; }

    /// <summary>Emits every loaded season list, the earlier ones included.</summary>
    public IObservable<BattlePassWrapper> RefreshListener => refreshSubject;

    /// <summary>The effect of a taken reward is playing, and level cells ignore taps.</summary>
    public bool IsTakeReward { get; set; }

    /// <summary>The last load handed over to the end of the season.</summary>
    public bool IsFinishSeason { get; private set; }

    /// <summary>The season's end in UTC; the earliest date until one is loaded.</summary>
    public DateTime FinishTime => Wrapper?.CurrentSeason?.FinishTime ?? default;

    public bool HasSeason => Wrapper?.CurrentSeason != null;

    /// <summary>A season is loaded and still runs.</summary>
    public bool CanOpen => HasSeason && !IsFinishSeason;

    public bool HasElitePass => Wrapper?.CurrentSeason?.HasElite == true;

    public int CurrentSeasonIndex => Wrapper?.CurrentSeason?.Index ?? int.MaxValue;

    /// <summary>The running season's elite pass icon; null until the season is loaded.</summary>
    public Sprite? ElitePassIcon => GetPassIcon(Wrapper?.SeasonPosition ?? -1, isElite: true, isSeason: false);

    public static void AddTo(MenuFrame menu)
    {
        menu.Services.Add(new BattlePassRootBehaviour
        {
            BattlePass = BattlePassView.AddTo(menu), Preview = BattlePassPreviewView.AddTo(menu),
            FinishSeason = FinishSeasonView.AddTo(menu), PassInformation = PassPopupViews.AddAnnouncement(menu),
        });
        menu.Services.Add(new BattlePassPopupBehaviour { LevelUp = PassPopupViews.AddLevelUp(menu) });
    }

    /// <param name="index">A season's position in the list.</param>
    public Sprite? GetPassIcon(int index, bool isElite, bool isSeason) =>
        (isSeason ? Pictures.Seasons : isElite ? Pictures.ElitePasses : Pictures.BasePasses).ElementAtOrDefault(index);

    public void OpenTutorial() => PassInformation.Open();

    public void OpenPassLayout() => BattlePass.OpenTrack();

    public void CloseAll()
    {
        if (BattlePass.IsOpen) BattlePass.Close();
    }

    /// <summary>Reloads the season. The stream signals once the views show it, and completes without a signal on a failure.</summary>
    public IObservable<Unit> Refresh()
    {
        var shown = new AsyncSubject<Unit>();
        Load(shown).Forget();
        return shown;
    }

    protected override void Created()
    {
        Instance = this;
        dayWatch.EndWith(this);
        Refresh();
    }

    async Task Load(IObserver<Unit> shown)
    {
        var wrapper = await Executor.Execute<BattlePassWrapper>(new GetSeasonsRequest()).WhileBusy().EndWith(this);
        if (wrapper?.Seasons == null)
        {
            shown.OnCompleted();
            return;
        }
        Initialize(wrapper);
        shown.OnNext(default);
        shown.OnCompleted();
        refreshSubject.OnNext(wrapper);
    }

    void Initialize(BattlePassWrapper wrapper)
    {
        Wrapper = wrapper;
        dayWatch.Disposable = null;
        BattleTasks.Remember(wrapper.CurrentSeason);
        IsFinishSeason = wrapper.CurrentSeason != null && FinishSeason.Initialize(wrapper, isNotExtend: false, isNotElite: false);
        if (wrapper.CurrentSeason is not { } season || IsFinishSeason)
        {
            // The end of a season is shown over the first view only.
            CloseAll();
            return;
        }
        var (isRewardReady, isTaskReady) = (BattlePass.Season.Initialize(wrapper), BattlePass.Tasks.Initialize(wrapper));
        BattlePass.TaskLayoutPriority = isTaskReady;
        Preview.Initialize(wrapper, isRewardReady, isTaskReady);

        var watch = new CancellationDisposable();
        dayWatch.Disposable = watch;
        ReloadWhenDayEnds(season, watch.Token).Forget();
    }

    /// <summary>It watches the date and not a timer, because the machine may sleep or its clock may be set.</summary>
    async Task ReloadWhenDayEnds(Season season, CancellationToken cancel)
    {
        var (today, finish) = (season.StartTime.AddDays(season.TaskDay - 1), season.FinishTime);
        bool IsStale() => Clock.UtcNow is var now && (now < today || now >= today.AddDays(1) || now > finish);

        await GameEngine.Wait.Until(IsStale, cancel: cancel);
        while (true)
        {
            Refresh();
            await GameEngine.Wait.Seconds(RetrySeconds, cancel);
        }
    }
}
