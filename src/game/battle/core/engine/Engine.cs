using System.Reactive.Disposables;
using System.Reactive.Subjects;
using Game.Battle.Server;

namespace Game.Battle.Core;

/// <summary>
/// The rules of one match. Changes enter as actions; events leave through the triggers.
/// </summary>
public sealed class Engine
{
    readonly Subject<Exception> exceptionSubject = new();
    readonly CompositeDisposable timers = [];

    readonly IReducer[] reducers =
    [
        new PositionReducer(), new OrientationReducer(), new MeleeReducer(), new TakeReducer(), new EquipReducer(),
        new DropReducer(), new ConsumeReducer(), new ThrowReducer(), new TrapReducer(), new ExplodeReducer(),
        new AssembleReducer(), new DynamicReducer(), new SprayDrawReducer(), new ZombieMeleeReducer(), new GunReducer(),
        new SuperAbilityApplyReducer(), new SuperAbilityStateReducer(), new SuperAbilityPointsReducer(),
        new DamageOverTimeReducer(), new KillPlayerReducer(), new ZombieKillReducer(),
    ];

    // Stepped in this order. Triggers that can end the match come last.
    readonly ITrigger[] triggers =
    [
        new StartTrigger(), new PositionTrigger(), new ZoneStageTrigger(), new SuperAbilityStateTrigger(),
        new SuperAbilityPointsTrigger(), new TakeTrigger(), new AssembleTrigger(), new ConsumeTrigger(), new ThrowTrigger(),
        new ShootStateTrigger(), new TrapTrigger(), new TrapHookTrigger(), new ExplodeTrigger(), new AirDropTrigger(),
        new MapEntityStateTrigger(), new DropBoxStateTrigger(), new ZoneDamageTrigger(), new ShotTrigger(), new MeleeTrigger(),
        new SprayTrigger(), new ZombieMeleeTrigger(), new DamageOverTimeTrigger(), new ZombieKillTrigger(), new KillTrigger(),
        new RestorePlayerTrigger(), new DeathTrigger(), new EndTrigger(),
    ];

    readonly Dictionary<Type, IReducer> reducersByAction;
    readonly Dictionary<Type, ITrigger> triggersByType;

    public Engine(Tracker tracker, Kills kills)
    {
        Tracker = tracker;
        Kills = kills;
        reducersByAction = reducers.ToDictionary(r => r.ActionType);
        triggersByType = triggers.ToDictionary(t => t.GetType());
    }

    public bool Active { get; set; } = true;

    /// <summary>The definition of the current match.</summary>
    public EntireHive Hive => HiveMemory.Hive;

    public EntireWorld World => HiveMemory.World;

    public IBattleScene Scene => BattleScene.Current;

    public Tracker Tracker { get; }

    public Kills Kills { get; }

    public KillsSystem KillsSystem { get; } = new();

    public ZoneSystem ZoneSystem { get; } = new();

    /// <summary>Publishes every exception that a reducer throws.</summary>
    public IObservable<Exception> ExceptionListener => exceptionSubject;

    /// <summary>Executes an action and everything that follows from it. Exceptions go to <see cref="ExceptionListener"/>.</summary>
    public void Dispatch(Action? action)
    {
        if (!Active || action == null || !reducersByAction.TryGetValue(action.GetType(), out var reducer)) return;
        try { reducer.Reduce(this, action); }
        catch (Exception e) { exceptionSubject.OnNext(e); }
    }

    /// <summary>Steps all triggers once.</summary>
    public void Loop()
    {
        if (!Active) return;
        foreach (var trigger in triggers)
            if (!trigger.Off) trigger.Step(this);
    }

    public void Stop()
    {
        if (!Active) return;
        Active = false;
        foreach (var trigger in triggers) trigger.Stop();
    }

    public T GetTrigger<T>() where T : ITrigger => (T)triggersByType[typeof(T)];

    public T GetReducer<T>() where T : IReducer => (T)reducers.First(r => r.GetType() == typeof(T));

    /// <summary>Calls back once. Disposing the handle or <see cref="CancelTimers"/> cancels it; <see cref="Stop"/> does not.</summary>
    public IDisposable Timer(TimeSpan delay, System.Action callback) => Timers.After(delay, callback).AddTo(timers);

    /// <summary>Calls back every period, for the first time after one period, until the handle is disposed.</summary>
    public IDisposable Interval(TimeSpan period, System.Action callback) => Timers.Every(period, callback).AddTo(timers);

    /// <summary>Cancels everything that is still scheduled, because it would change the next match's world.</summary>
    public void CancelTimers() => timers.Clear();
}
