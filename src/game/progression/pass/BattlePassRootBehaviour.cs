using System.Reactive;
using System.Reactive.Linq;
using System.Reactive.Subjects;
using Game.Backend;
using Game.Content;
using Game.Menu;
using Game.PassModels;

namespace Game.Progression;

/// <summary>Loads the season when the menu starts and after every change, and hands it to the views of the pass.</summary>
public sealed class BattlePassRootBehaviour : Component
{
    readonly ReplaySubject<BattlePassWrapper> refreshSubject = new();

    static BattlePassRootBehaviour() => GameLoop.ResetParts += () => Instance = null;

    public static BattlePassRootBehaviour? Instance { get; private set; }

    public BattlePassWrapper? Wrapper { get; private set; }

    /// <summary>Emits every loaded season list, the earlier ones included.</summary>
    public IObservable<BattlePassWrapper> RefreshListener => refreshSubject;

    /// <summary>The last load handed over to the end of the season.</summary>
    public bool IsFinishSeason { get; private set; }

    public bool HasSeason => Wrapper?.CurrentSeason != null;

    public bool HasElitePass => Wrapper?.CurrentSeason?.HasElite == true;

    public int CurrentSeasonIndex => Wrapper?.CurrentSeason?.Index ?? int.MaxValue;

    /// <summary>The running season's elite pass icon; null until the season is loaded.</summary>
    public Sprite? ElitePassIcon => GetPassIcon(Wrapper?.SeasonPosition ?? -1, isElite: true, isSeason: false);

    public static void AddTo(MenuFrame menu) => menu.Services.Add(new BattlePassRootBehaviour()); // PENDING (pass): the views

    /// <param name="index">A season's position in the list.</param>
    public Sprite? GetPassIcon(int index, bool isElite, bool isSeason) =>
        (isSeason ? Pictures.Seasons : isElite ? Pictures.ElitePasses : Pictures.BasePasses).ElementAtOrDefault(index);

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
        Wrapper = wrapper;
        shown.OnNext(default);
        shown.OnCompleted();
        refreshSubject.OnNext(wrapper);
    }
}
