/*
 * Runs the bot's side actions on repeating timers that StartUseActions sets up and StopUseActions
 * tears down. Each tick checks whether the bot is free and the action worthwhile, then dispatches
 * engine actions. The routines that wait are asynchronous: crafting, healing, trapping and
 * throwing each keep a cancellation source, which a new run or StopUseActions cancels. Those that
 * need the bot to stand still, and the flip, switch the path agent off and bring it back through
 * ResumeWalking.
 */
using System.Reactive.Disposables;
using Game.Battle.Core;
using Game.Content;

namespace Game.Battle.Server;

// What a bot does on timers, beside what its decision graph chooses. The profile sets the periods.
public sealed partial class NpcRenderPlayer
{
    const float TakeItemInterval = 0.25f;
    const float EquipGrenadeTimeout = 2, BeforeThrowMs = 100, AfterThrowMs = 1000;

    /// <summary>A line at the height of the ground meets no wall.</summary>
    const float FlipLineHeight = 0.1f;

    readonly CompositeDisposable mainDisposable = [];
    /// <summary>
    /// Each is replaced by Restart, after the busy check, so a tick that finds the bot busy leaves
    /// the current run alone.
    /// </summary>
    CancellationTokenSource? craftCancel, useMedKitCancel, mountTrapCancel, throwCancel;
    bool isActionsReady, isThrowing;

    /// <summary>
    /// Covers a grenade throw too, since IsAnyActiveState includes isThrowing.
    /// </summary>
    bool IsBusy => IsAnyActiveState || IsAnyProgressState;

    ItemDef? SuperAbilityItemDef => GameMeta.GetItemDef(Player.SuperAbility?.ItemDefId);

    void StartUseActions()
    {
        // Launch comes again after a restore; without this check a running bot would get a second
        // set of timers.
        if (isActionsReady) return;
        mainDisposable.Add(Player.GunInputListener.Listen(input => Engine.Dispatch(new GunAction(Player.Identity, input))));
        Repeat(TakeItemInterval, TryTakeItem);
        Repeat(Profile.CraftInterval, () => TryCraftItem().Forget());
        Repeat(Profile.ConsumeMedKitInterval, () => TryUseMedKit().Forget());
        Repeat(Profile.MountTrapInterval, () => TryMountTrap().Forget());
        Repeat(Profile.ThrowGrenadeInterval, () => TryThrowGrenade().Forget());
        Repeat(Profile.FlipInterval, () => TryFlip().Forget());
        Repeat(Profile.UseSuperAbilityInterval, TryUseSuperAbility);
        Repeat(Profile.EquipNextWeaponInterval, TryEquipNextWeapon);
        isActionsReady = true;
    }

    void StopUseActions()
    {
        // First, so that a cancelled routine knows not to start the agent again.
        isActionsReady = false;
        // Clear, unlike Dispose, leaves the container usable, so a later StartUseActions can fill
        // it again.
        mainDisposable.Clear();
        craftCancel?.Cancel();
        useMedKitCancel?.Cancel();
        mountTrapCancel?.Cancel();
        throwCancel?.Cancel();
    }

    /// <summary>Each bot draws its own period, so that they do not all act in the same frame.</summary>
    void Repeat(float interval, System.Action routine)
    {
        // The period is drawn once: an interval of 4 gives one between 2 and 4 seconds. Zero or
        // less in the profile switches the routine off.
        if (interval > 0) mainDisposable.Add(Timers.Every(TimeSpan.FromSeconds(Chance.Float(interval / 2, interval)), routine));
    }

    async Task TryCraftItem()
    {
        if (IsBusy || Player.Player is not { } player) return;
        var cancel = Restart(ref craftCancel);
        if (ChooseFormula(player) is { } formula)
            await StandStillFor(new AssembleAction(Player.Identity, ProgressState.Start, formula.Id), formula.AssemblesAfter, cancel);
    }

    async Task TryUseMedKit()
    {
        if (IsBusy || Player.Player is not { } player || GameMeta.GetMedKitDef() is not { } def) return;
        var cancel = Restart(ref useMedKitCancel);
        // The limit is a share of full health: 0.5 with a maximum of 100 means below 50. The rate
        // is drawn anew at each tick, so a hurt bot may let several pass.
        var isHurt = player.Health < Profile.ConsumeMedKitHealthLimit * player.MaxHealth();
        if (isHurt && player.HasMedKit(out var medKit) && Chance.Float() < Profile.ConsumeMedKitRate)
            await StandStillFor(new ConsumeAction(Player.Identity, medKit.Id, ProgressState.Start), def.ReloadTime, cancel);
    }

    async Task TryMountTrap()
    {
        if (IsBusy || !Engine.ZoneSystem.IsLastTwoStages()) return;
        if (Player.Player is not { } player || GameMeta.GetTrapItemDef() is not { } def) return;
        var cancel = Restart(ref mountTrapCancel);
        if (!player.HasTrap(out var trap) || Chance.Float() >= Profile.MountTrapRate) return;
        await StandStillFor(new TrapAction(Player.Identity, ProgressState.Start, trap.Id, Position.ToPosition2()), def.ReloadTime, cancel);
    }

    /// <summary>Starts a timed action. The rules finish it by their own timer; the bot only has to wait.</summary>
    async Task StandStillFor(IdentityAction action, float seconds, CancellationToken cancel)
    {
        StopAgent();
        try
        {
            Engine.Dispatch(action);
            await GameEngine.Wait.Seconds(seconds, cancel);
        }
        finally { ResumeWalking(); }
    }

    void ResumeWalking()
    {
        // A cancelled wait still runs its finally block, and after Stop that must not switch the
        // agent back on.
        if (isActionsReady) StartAgent();
    }

    async Task TryThrowGrenade()
    {
        if (IsBusy || Player.Player is not { } player || !player.HasThrowable(out var grenade)) return;
        var cancel = Restart(ref throwCancel);
        // The finder compares squared distances. With a Distance of 12 the limit is 144, so
        // targets lie between 5 and 12 away.
        if (GameMeta.GetThrowableDef() is not { } def || TryGetPotentialThrowableAim(def.Distance * def.Distance) is not { } target) return;
        // Keeps the bot busy, so that TryEquipNextWeapon does not swap the grenade for a gun
        // before it is thrown.
        isThrowing = true;
        try
        {
            Engine.Dispatch(new EquipAction(Player.Identity, grenade.Id));
            if (!await GameEngine.Wait.Until(() => Player.HasActiveThrowable, EquipGrenadeTimeout, cancel)) return;
            await GameEngine.Wait.Ms(BeforeThrowMs, cancel);
            // Reads the target's position only now, after the waits, so the throw goes where the
            // enemy currently stands.
            DispatchThrow(Player.GetThrowThrowable(target.Position, isAutoThrow: true));
            await GameEngine.Wait.Ms(AfterThrowMs, cancel);
            Engine.Dispatch(new EquipAction(Player.Identity, player.PreviousActiveWeaponId));
        }
        finally { isThrowing = false; }
    }

    async Task TryFlip()
    {
        if (IsBusy || !Player.IsMoveState) return;
        var start = Position.Lift(FlipLineHeight);
        // Tests the whole flip distance straight ahead; a wall anywhere on it cancels the flip.
        if (Physics.CastLine(start, start + Object.Forward * Player.ActorDef.FlipDistance, BattleLayers.WallsMask)) return;
        StopAgent();
        try
        {
            await WaitWhileRunning.NextFrame();
            // Takes no token, so StopUseActions does not cut a flip short; ResumeWalking then
            // finds the flag cleared.
            await Player.Flip();
        }
        finally { ResumeWalking(); }
    }

    void TryUseSuperAbility()
    {
        if (!Player.HasSuperAbility || !Player.IsReadyUseSuperAbility || IsAnyProgressState) return;
        if (SuperAbilityItemDef is not { } def || Player.Player is not { } player) return;
        // The flame gun waits until the bot aims, the grenade gun until an enemy is in the list,
        // and healing until health is under half: below 75 of 150. Other kinds go off as soon as
        // they are ready.
        var isUseful = def.Type switch
        {
            ItemDef.TypeFlameGun => Player.IsAimState,
            ItemDef.TypeGrenadeGun => EnemyPlayers.Count > 0,
            ItemDef.TypeHeal => player.Health < player.MaxHealth() / 2f,
            _ => true,
        };
        if (isUseful) Engine.Dispatch(new SuperAbilityApplyAction(Player.Identity));
    }

    /// <summary>Cancels a routine's previous run and gives the token of the next.</summary>
    static CancellationToken Restart(ref CancellationTokenSource? source)
    {
        source?.Cancel();
        source = new();
        return source.Token;
    }
}
