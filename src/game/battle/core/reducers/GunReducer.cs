/*
 * Pulling the trigger starts an asynchronous loop in StartShoot, and letting go cancels its token
 * through StopShoot. Each pass checks the gun, picks a target with ChooseTarget and hands the shot
 * to UpdateShot, which spends bullets, rolls accuracy and damage and passes the result to
 * HitZombie or HitPlayer. Those two apply the damage, raise ShotTrigger and dispatch kills and
 * damage over time. The loop's state lives in a GunSystem made for one gun, so a change of gun
 * ends the loop and starts another. After a wait the token must be checked again, because the
 * trigger may have been released.
 */
using System.Runtime.CompilerServices;
using Game.Actors;

namespace Game.Battle.Core;

/// <summary>Gunfire: while a player holds the trigger, a task fires shot after shot at the gun's rate.</summary>
public sealed class GunReducer : Reducer<GunAction>
{
    public override void Reduce(Engine engine, GunAction action)
    {
        if (action.GunInput.States.IsFire()) StartShoot(engine, action).Forget();
        else StopShoot(engine, action.Emitter);
    }

    static void StopShoot(Engine engine, byte emitter)
    {
        engine.Scene.GetRenderPlayer(emitter)?.GunFire.CancelShootOnServer();
        engine.GetTrigger<ShootStateTrigger>().Next(new(emitter, ProgressState.Done));
    }

    // Every pass of the loop waits at least one frame, whatever the gun's definition says.
    static async Task StartShoot(Engine engine, GunAction action)
    {
        if (engine.Scene.GetRenderPlayer(action.Emitter) is not { } body ||
            engine.World.GetPlayer(action.Emitter) is not { } player || player.IsDead()) return;
        body.GunFire.PrepareShootOnServer();
        // Kept in a local, so the loop goes on watching its own token after a later start has
        // prepared another.
        var cancel = body.GunFire.ServerGunFireCancel!.Token;
        // Letting go and pressing again is no way to shoot faster.
        if (body.GunFire.GetServerGunExtraTimeByLastShot() is > 0 and var rest) await Pause(rest, cancel);
        // The wait above may have outlasted the trigger or the player. The weapon is read only
        // after it, so a change made meanwhile counts.
        if (cancel.IsCancellationRequested || player.IsDead()) return;
        if (player.ActiveWeapon() is not { } gun || GameMeta.GetItemDef(gun) is not { } def) return;

        engine.GetTrigger<ShootStateTrigger>().Next(new(action.Emitter, ProgressState.Start));
        var states = action.GunInput.States;
        var system = new GunSystem(body, player, gun, def, states.IsAimFire(), states.IsAutoFire());

        // A frame seldom ends when a pause does. What a shot came too late is taken off the next pause, or guns would fire
        // slower where frames are longer.
        var due = Clock.Seconds;
        // Suppose a shot was due at 10.00, it is 10.02, a frame lasts 0.03 and the pause is 0.1:
        // due becomes 10.10 and the wait is 0.08. If it is already 10.50, more than a frame late,
        // the schedule restarts from now: due is 10.60 and the wait 0.1, so lost time is not made
        // up by a salvo.
        ConfiguredTaskAwaitable Rest(float seconds)
        {
            due = (Clock.Seconds - due < Clock.Delta ? due : Clock.Seconds) + seconds;
            return Pause((float)(due - Clock.Seconds), cancel);
        }

        while (!cancel.IsCancellationRequested)
        {
            system.ResetMechanicTypes();
            body.ResetUseInvisibilitySuperAbility();
            if (player.IsDead()) return;

            // The search for a loaded gun runs only if the gun is unchanged and empty. When it
            // succeeds it has dispatched an EquipAction, and this loop must give way to one with a
            // GunSystem for the new gun.
            if (!system.IsSameGun() || (gun.DynamicValue <= 0 && TryEquipGunWithBullets(engine, player)))
            {
                // The new loop cancels this one's token, so the frame is waited for before.
                await Pause(0, cancel);
                if (!cancel.IsCancellationRequested) StartShoot(engine, action).Forget();
                return;
            }
            // No other gun with bullets was found. The loop looks again after each frame, so
            // firing resumes without a new press once the gun is loaded.
            if (gun.DynamicValue <= 0)
            {
                await Pause(0, cancel);
                continue;
            }

            if (system.ShotsCount == 0)
            {
                await Pause(system.FirstShotDelay, cancel);
                if (cancel.IsCancellationRequested) return;
            }
            body.GunFire.SyncServerGunTime(Clock.Time, system.GetTotalShotInterval());
            var interval = system.GetWithoutBurstShotInterval();
            // BurstCount serves two purposes. With a count of 3, a burst gun calls UpdateShot
            // three times, each time with a newly chosen target, while a shotgun calls it once and
            // rolls three pellets there.
            var isBurst = def.HasBurstDamage() && !def.IsShotgun();

            var fired = false;
            for (var i = 0; i < (isBurst ? system.BurstCount : 1); i++)
            {
                var target = ChooseTarget(system, out var isHighAccuracy);
                // Once the first shot of a burst has found somebody, the others follow whoever is there.
                if (i == 0) fired = def.IsAutoShoot || target != null;
                if (!fired) break;
                system.SetTarget(target, isHighAccuracy);
                UpdateShot(engine, system, ToMs(isBurst ? system.BurstInterval : interval));
                if (!isBurst) break;
                // The wait follows the last shot of a burst too. With 3 shots, a burst interval of
                // 0.1 and an interval of 0.5, the next burst starts about 3 * 0.1 + 0.5 = 0.8
                // seconds after this one did.
                await Rest(system.BurstInterval);
                if (cancel.IsCancellationRequested) return;
            }
            // With nobody to shoot at, the next pass looks again without waiting out the interval.
            await Rest(fired ? interval : 0);
        }
    }

    static int ToMs(float seconds) => (int)(seconds * 1000);

    /// <summary>Ends early, and without an error, once it is cancelled.</summary>
    static ConfiguredTaskAwaitable Pause(float seconds, CancellationToken cancel) => Wait.Seconds(seconds, cancel)
        .ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);

    static IActorBody? ChooseTarget(GunSystem system, out bool isHighAccuracy)
    {
        if (system.IsAutoFire)
        {
            isHighAccuracy = true;
            return system.Emitter.TryGetPotentialGunTarget() ?? system.Emitter.GetFieldOfWeaponTarget(out _);
        }
        return system.Emitter.GetFieldOfWeaponTarget(out isHighAccuracy);
    }

    static void UpdateShot(Engine engine, GunSystem system, int shotInterval)
    {
        // Bullets are spent before the target is looked at, so a shot at nobody costs as much as a
        // hit.
        system.MinusShotBullets();
        var shots = engine.GetTrigger<ShotTrigger>();
        var shot = new ShotTrigger.Arg(system.Emitter.Identity, system.IsAutoFire, shotInterval);
        if (system.Target is not { } target)
        {
            shots.Next(shot);
            return;
        }

        var pellets = system.GunDef.IsShotgun() ? system.BurstCount : 1;
        for (var i = 0; i < pellets; i++) CalculateShotDamage(engine, system, shot);

        var hit = target.ActorType == ActorType.Zombie ? HitZombie(engine, system, shots, shot) : HitPlayer(engine, system, shots, shot);
        if (hit) TrackDamage(engine.Tracker, system, shot.Damage);
    }

    /// <summary>
    /// Returns false if the target was gone or dead before the shot, which is then announced
    /// without a target. True means a living target was shot at, even if accuracy left no damage.
    /// </summary>
    static bool HitZombie(Engine engine, GunSystem system, ShotTrigger shots, ShotTrigger.Arg shot)
    {
        if (engine.World.GetZombie(system.Target!.Identity) is not { } zombie || zombie.IsDead())
        {
            shots.Next(shot);
            return false;
        }
        shot.SetZombieTarget(zombie.Identity);
        zombie.SetDamage(shot.Damage);
        var isDead = zombie.IsDead();
        shots.Next(shot);
        if (isDead && !engine.KillsSystem.IsZombie(zombie.Identity)) KillZombie(engine, system);
        if (system.GunDef.HasDoT())
            engine.Dispatch(new DamageOverTimeAction(system.Emitter.Identity, system.GunDef, null, zombie));
        return true;
    }

    static bool HitPlayer(Engine engine, GunSystem system, ShotTrigger shots, ShotTrigger.Arg shot)
    {
        if (engine.World.GetPlayer(system.Target!.Identity) is not { } player || player.IsDead())
        {
            shots.Next(shot);
            return false;
        }
        shot.SetPlayerTarget(player.Identity);
        player.SetDamage(shot.Damage, false);
        if (player.IsDead())
        {
            // The rewards for a kill come before the mechanic types are read, so the announced
            // shot can include them.
            system.HealEmitter();
            system.AddBullets();
            shot.SetMechanicTypes(system.GetGunMechanicTypes());
            shots.Next(shot);
            if (!engine.KillsSystem.IsPlayer(player.Identity)) KillPlayer(engine, system);
            return true;
        }

        shot.SetMechanicTypes(system.GetGunMechanicTypes());
        shots.Next(shot);
        // Without damage, as when the rolls missed or the target was immortal, the shot is
        // announced but earns no activation points and starts no effect.
        if (shot.Damage <= 0) return true;
        system.Emitter.UpdateActivationPointPerHit();
        (system.Target as IPlayerBody)?.UpdateActivationPointPerHitReceived();
        if (system.GunDef.HasDoT())
            engine.Dispatch(new DamageOverTimeAction(system.Emitter.Identity, system.GunDef, player, null));
        return true;
    }

    /// <summary>One bullet or pellet: does it hit, does it hit where it hurts.</summary>
    static void CalculateShotDamage(Engine engine, GunSystem system, ShotTrigger.Arg shot)
    {
        // At a rate of 0.8, a roll of 0.75 hits and 0.9 misses, leaving the shot as it was.
        if (Chance.Float() > system.GetAccuracyRate()) return;
        if (system.Target!.ActorType == ActorType.Player && engine.World.GetPlayer(system.Target.Identity) is { } player &&
            player.IsImmortal()) return;
        var isCritical = Chance.Float() <= system.GetCriticalRate();
        shot.SetDamage(system.GetDamage(isCritical), isCritical);
    }

    static bool TryEquipGunWithBullets(Engine engine, Player player)
    {
        if (player.GetNextWeaponWithBullets() is not { } next) return false;
        engine.Dispatch(new EquipAction(player.Identity, next.Item.Id));
        return true;
    }

    /// <summary>
    /// The origin sent with the kill is the shooter's position, not the victim's.
    /// </summary>
    static void KillPlayer(Engine engine, GunSystem system) => engine.Dispatch(new KillAction(system.Emitter.Identity,
        system.Target!.Identity, system.Shooter.Orientation.Position3.ToPosition2(), GameMeta.GetItemDefIndex(system.GunDef.Id)));

    static void KillZombie(Engine engine, GunSystem system) => engine.Dispatch(new ZombieKillAction(system.Emitter.Identity,
        system.Target!.Identity, system.Shooter.Orientation.Position3.ToPosition2(), GameMeta.GetItemDefIndex(system.GunDef.Id)));

    static void TrackDamage(Tracker tracker, GunSystem system, int damage)
    {
        if (damage <= 0) return;
        var emitter = system.Emitter.Identity;
        tracker.Increment(emitter, Keys.Damage, damage);
        tracker.Increment(emitter, Keys.DealDamage, damage);
        // Counts hits, one for each shot, while the other keys here sum up damage.
        tracker.Increment(emitter, system.IsAutoFire ? Keys.DealDamageAutoFire : Keys.DealDamageNonAutoFire, 1);
        // Zombies have identities of their own, which players bear too.
        if (system.Target!.ActorType == ActorType.Player) tracker.IncrementIncome(system.Target.Identity, emitter, damage);

        int? key = system.GunDef.Type switch
        {
            ItemDef.TypePistol => Keys.DealDamagePistol,
            ItemDef.TypeAssault => Keys.DealDamageAutorifle,
            ItemDef.TypeShotgun => Keys.DealDamageShotgun,
            ItemDef.TypeSmg => Keys.DealDamageSmg,
            ItemDef.TypeMachineGun => Keys.DealDamageMachinegun,
            ItemDef.TypeSniper => Keys.DealDamageSniper,
            _ => null,
        };
        if (key != null) tracker.Increment(emitter, key.Value, damage);
    }
}
