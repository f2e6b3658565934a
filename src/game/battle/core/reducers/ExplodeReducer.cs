/*
 * Finds the living players and zombies in range, announces the explosion, then damages them and
 * dispatches a kill for those that die of it. Throwables and grenade guns also set off traps in
 * range, through timers that dispatch further ExplodeActions back to Reduce. A trap is removed
 * from the world when it explodes, and the timers check for that.
 */
namespace Game.Battle.Core;

/// <summary>Explodes a grenade or a trap. The damage includes allies and the thrower.</summary>
public sealed class ExplodeReducer : Reducer<ExplodeAction>
{
    const double TrapDetonateTime = 500;

    public override void Reduce(Engine engine, ExplodeAction action)
    {
        var world = engine.World;
        var def = action.ItemDef;
        var index = GameMeta.GetItemDefIndex(def.Id);
        bool IsHit(Orientation target) => Position2.Distance(target.Position3.ToPosition2(), action.Position) <= def.MaxAngle;
        // Both lists are fixed before any damage is dealt, so the trigger names all targets,
        // including those about to die.
        var players = world.GetAlivePlayers().FindAll(p => IsHit(p.Orientation));
        var zombies = world.GetAliveZombies().FindAll(z => IsHit(z.Orientation));

        // Removed before any damage or announcement, so a timer still waiting for this trap finds
        // it gone.
        if (def.IsTrap()) world.RemoveTrapHook(action.ItemId);
        engine.GetTrigger<ExplodeTrigger>().Next(new(action.Emitter, index, action.Position,
            players.ConvertAll(p => p.Identity), zombies.ConvertAll(z => z.Identity)));

        foreach (var player in players)
        {
            player.SetDamage(def.Health, false);
            TrackDamage(action.Emitter, player.Identity, def, engine.Tracker, def.Health);
            // A player already registered as killed is not killed again.
            if (player.IsDead() && !engine.KillsSystem.IsPlayer(player.Identity))
                engine.Dispatch(new KillAction(action.Emitter, player.Identity, action.Position, index));
        }
        foreach (var zombie in zombies)
        {
            zombie.SetDamage(def.Health);
            if (zombie.IsDead() && !engine.KillsSystem.IsZombie(zombie.Identity))
                engine.Dispatch(new ZombieKillAction(action.Emitter, zombie.Identity, action.Position, index));
        }
        if (def.IsThrowable() || def.IsGrenadeGun()) SetOffTraps(engine, action);
    }

    static void SetOffTraps(Engine engine, ExplodeAction action)
    {
        var near = engine.World.GetAllTrapHooks()
            .FindAll(t => Position2.Distance(t.Position, action.Position) <= action.ItemDef.MaxAngle);
        for (var i = 0; i < near.Count; i++)
        {
            var trap = near[i];
            // Traps go off one after another in list order: with three in range, after 500, 1000
            // and 1500 ms.
            engine.Timer(TimeSpan.FromMilliseconds((i + 1) * TrapDetonateTime), () =>
            {
                // Several targets or another explosion may trigger the same trap, which must explode only once.
                if (GameMeta.GetTrapItemDef() is { } def && engine.World.GetAllTrapHooks().Contains(trap))
                    engine.Dispatch(new ExplodeAction(trap.Emitter, trap.Id, def, trap.Position));
            });
        }
    }

    public static void TrackDamage(byte emitter, byte target, ItemDef def, Tracker tracker, int damage)
    {
        tracker.Increment(emitter, Keys.Damage, damage);
        tracker.Increment(emitter, Keys.DealDamage, damage);
        // Income is stored under the victim first, then the one who dealt the damage;
        // DynamicReducer reads it in the same order for the victim's loot.
        tracker.IncrementIncome(target, emitter, damage);
        if (def.IsThrowable()) tracker.Increment(emitter, Keys.DealDamageThrowable, damage);
        if (def.IsTrap()) tracker.Increment(emitter, Keys.DealDamageTrap, damage);
    }
}
