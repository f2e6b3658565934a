/*
 * Checks that the attacker is alive and the weapon has recovered, then strikes one target in range
 * and announces the result. A player found in range is taken before a zombie, and a swing that
 * meets nobody is announced with target 0 and no damage. MeleeTrigger fires before the kill is
 * dispatched, so the hit is known before the death.
 */
namespace Game.Battle.Core;

/// <summary>Hits the nearest enemy with a melee weapon.</summary>
public sealed class MeleeReducer : Reducer<MeleeAction>
{
    /// <summary>
    /// Keyed by player, so one attacker's pace does not hold up another.
    /// </summary>
    readonly RateLimit lastMeleeMemory = new();

    public override void Reduce(Engine engine, MeleeAction action)
    {
        if (engine.Scene.GetRenderPlayer(action.Emitter) is not { } body || engine.World.GetPlayer(action.Emitter) is not { } player
            || player.IsDead())
            return;
        // The interval is asked for last, so that only a swing that could otherwise go ahead
        // reaches the limit.
        if (GameMeta.GetMeleeItemDef(out var index) is not { } def || !IsValidInterval(action.Emitter, def.ReloadTime)) return;
        body.ResetUseInvisibilitySuperAbility();

        var damage = def.Health;
        var melee = engine.GetTrigger<MeleeTrigger>();
        engine.World.GetClosestPlayerInRangeExcept(action.Emitter, def.Distance, out var target, out var zombie);
        if (target != null)
        {
            target.SetDamage(damage, false);
            engine.Tracker.Increment(action.Emitter, Keys.Damage, damage);
            engine.Tracker.Increment(action.Emitter, Keys.DealDamage, damage);
            engine.Tracker.Increment(action.Emitter, Keys.DealDamageMelee, damage);
            engine.Tracker.IncrementIncome(target.Identity, action.Emitter, damage);
            // The cast keeps the low 16 bits, so damage must lie between 0 and 65535.
            melee.Next(new(action.Emitter, target.Identity, ActorType.Player, (ushort)damage));
            if (target.IsDead() && !engine.KillsSystem.IsPlayer(target.Identity))
                KillActor(engine, action.Emitter, target.Identity, index);
        }
        else if (zombie != null)
        {
            zombie.SetDamage(damage);
            melee.Next(new(action.Emitter, zombie.Identity, ActorType.Zombie, (ushort)damage));
            if (zombie.IsDead() && !engine.KillsSystem.IsZombie(zombie.Identity))
                KillZombie(engine, action.Emitter, zombie.Identity, index);
        }
        else melee.Next(new(action.Emitter, 0, ActorType.Player, 0));
    }

    public bool IsValidInterval(byte emitter, float interval) => lastMeleeMemory.IsValidInterval(emitter, interval);

    /// <summary>
    /// No place is given for a melee kill: the origin is zero.
    /// </summary>
    static void KillActor(Engine engine, byte emitter, byte target, int itemDefIndex) =>
        engine.Dispatch(new KillAction(emitter, target, Position2.Zero, itemDefIndex));

    static void KillZombie(Engine engine, byte emitter, byte target, int itemDefIndex) =>
        engine.Dispatch(new ZombieKillAction(emitter, target, Position2.Zero, itemDefIndex));
}
