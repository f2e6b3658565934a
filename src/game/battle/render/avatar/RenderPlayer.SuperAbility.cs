/*
 * Runs the cycle of an avatar's super ability: charging, ready, in use, and charging again.
 * StartSuperAbilityAccumulateTimer adds points every second and the two hit methods add more; at
 * the total the ticking stops until UseSuperAbility spends the points. The use then counts seconds
 * and falls back to charging when its work time is over or a reset cuts it short.
 * SetSuperAbilityState publishes these transitions, while UpdateSuperAbilityState takes a reported
 * state, picks the sound for it and starts no timer.
 */
using System.Reactive.Disposables;
using System.Reactive.Subjects;
using Game.Battle.Core;
using Game.Content;
using Game.Ui;

namespace Game.Battle.Render;

// The super ability. On a host the body charges it and times its use; the local player hears each state that the server reports.
public sealed partial class RenderPlayer
{
    readonly Subject<SuperAbilityState> superAbilityStateSubject = new();
    readonly Subject<int> superAbilityPointsSubject = new();
    /// <summary>
    /// Assigning a new tick disposes the one before, so charging and use cannot count at the same
    /// time.
    /// </summary>
    readonly SerialDisposable superAbilityTimer = new();
    ItemDef? superAbilityItemDef;
    SuperAbilityState superAbilityState;
    /// <summary>
    /// Stays between 0 and the ability's total. It keeps the total while Ready and drops to 0 when
    /// the use begins.
    /// </summary>
    int superAbilityActivationPoints;

    /// <summary>Whole seconds of use so far.</summary>
    int superAbilityUsePoints;

    public SuperAbilityDef? SuperAbility { get; private set; }

    public bool HasSuperAbility => SuperAbility != null;

    public string? SuperAbilityItemDefId => SuperAbility?.ItemDefId;

    public bool IsReadyUseSuperAbility => superAbilityState == SuperAbilityState.Ready;

    public bool IsUseSuperAbility => superAbilityState == SuperAbilityState.Use;

    public IObservable<SuperAbilityState> SuperAbilityStateListener => superAbilityStateSubject;

    /// <summary>The activation points while the ability charges, and the seconds of use while it runs.</summary>
    public IObservable<int> SuperAbilityPointsListener => superAbilityPointsSubject;

    public void UpdateActivationPointPerHit() => AddActivationPoints(SuperAbility?.ActivationPointsPerHit ?? 0);

    public void UpdateActivationPointPerHitReceived() => AddActivationPoints(SuperAbility?.ActivationPointsPerHitReceived ?? 0);

    public void UseSuperAbility()
    {
        // Without an ability the total is null, which no number equals, so this returns as well.
        // The exact comparison works because AddActivationPoints clamps: at 95 of 100, a gain of
        // 10 gives 100.
        if (IsUseSuperAbility || superAbilityActivationPoints != SuperAbility?.TotalActivationPoints) return;
        superAbilityActivationPoints = 0;
        TickSuperAbility(CountSecondOfUse);
        SetSuperAbilityState(SuperAbilityState.Use);
    }

    public void ResetUseInvisibilitySuperAbility()
    {
        if (superAbilityItemDef?.IsInvisibility() == true) ResetUseAnySuperAbility();
    }

    public void ResetUseAnySuperAbility()
    {
        if (IsUseSuperAbility && superAbilityItemDef != null) StartSuperAbilityAccumulateTimer();
    }

    /// <summary>Takes the state that the server reported for the local player.</summary>
    public void UpdateSuperAbilityState(SuperAbilityState state)
    {
        superAbilityState = state;
        if (superAbilityItemDef is not { } item) return;
        // An ability without an activation sound falls through to Stop when its use begins.
        if (IsUseSuperAbility && ActivationSoundOf(item) is { } sound) SuperAbilityAudioSource.PlaySound(sound);
        else if (IsReadyUseSuperAbility) SuperAbilityAudioSource.PlaySound(Sounds.Charged);
        else SuperAbilityAudioSource.Stop();
        // Acceleration is not set here, because a client takes it from the pose in
        // ApplyServerStates.
        if (item.IsInvisibility()) IsInvisibleAbility = IsUseSuperAbility;
    }

    static Sound? ActivationSoundOf(ItemDef ability) => ability.Type switch
    {
        ItemDef.TypeInvisibility => Sound.InvisibilityAbility,
        ItemDef.TypeHeal => Sound.HealAbility,
        ItemDef.TypeAcceleration => Sound.AccelerationAbility,
        ItemDef.TypeFlameGun => Sound.FlameLauncherActivation,
        ItemDef.TypeGrenadeGun => Sound.GrenadeLauncherActivation,
        _ => null,
    };

    void ConstructSuperAbility()
    {
        SuperAbility = HiveActor.SuperAbilityIds is [var id, ..] ? GameMeta.GetSuperAbilityDef(id) : null;
        superAbilityItemDef = GameMeta.GetItemDef(SuperAbilityItemDefId);
        superAbilityTimer.EndWith(this);
    }

    void StartSuperAbilityAccumulateTimer()
    {
        // Starting again while charging would replace the tick and lose the part of a second that
        // has already passed.
        if (SuperAbility is not { } ability || superAbilityState == SuperAbilityState.Accumulate) return;
        superAbilityUsePoints = 0;
        TickSuperAbility(() => AddActivationPoints(ability.ActivationPointsPerSecond));
        SetSuperAbilityState(SuperAbilityState.Accumulate);
    }

    void AddActivationPoints(int points)
    {
        // Points gained while the ability is ready or in use are dropped.
        if (SuperAbility is not { } ability || superAbilityState != SuperAbilityState.Accumulate) return;
        superAbilityActivationPoints = Math.Min(Math.Max(superAbilityActivationPoints + points, 0), ability.TotalActivationPoints);
        superAbilityPointsSubject.OnNext(superAbilityActivationPoints);
        if (superAbilityActivationPoints < ability.TotalActivationPoints) return;
        // Must come before the state is published: a listener that answers Ready with
        // UseSuperAbility starts the use tick inside that call, and clearing the timer afterwards
        // would stop it.
        superAbilityTimer.Disposable = null;
        SetSuperAbilityState(SuperAbilityState.Ready);
    }

    void CountSecondOfUse()
    {
        // The cast drops the fraction, so a work time of 5.9 ends on the fifth tick.
        var workTime = (int)SuperAbility!.WorkTime;
        superAbilityUsePoints = Math.Min(superAbilityUsePoints + 1, workTime);
        superAbilityPointsSubject.OnNext(superAbilityUsePoints);
        if (superAbilityUsePoints == workTime) StartSuperAbilityAccumulateTimer();
    }

    void TickSuperAbility(Action everySecond) => superAbilityTimer.Disposable = Timers.Every(TimeSpan.FromSeconds(1), everySecond);

    // The published state passes through the rules and is back in UpdateSuperAbilityState before OnNext returns.
    void SetSuperAbilityState(SuperAbilityState state)
    {
        superAbilityState = state;
        superAbilityStateSubject.OnNext(state);
        if (superAbilityItemDef is not { } item) return;
        if (item.IsAcceleration()) IsAccelerationState = IsUseSuperAbility;
        if (item.IsInvisibility()) IsInvisibleAbility = IsUseSuperAbility;
    }

    void CancelServerSuperAbility()
    {
        // Stops whichever count is running. Nothing is published, so listeners keep the last
        // points they heard.
        superAbilityTimer.Disposable = null;
        superAbilityActivationPoints = superAbilityUsePoints = 0;
    }
}
