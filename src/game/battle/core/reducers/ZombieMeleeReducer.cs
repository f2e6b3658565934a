/*
 * Checks the reach at the moment of the blow, applies the damage and reports hit or miss through
 * the same trigger.
 */
namespace Game.Battle.Core;

/// <summary>Resolves a zombie's blow, which misses when the victim has moved out of reach.</summary>
public sealed class ZombieMeleeReducer : Reducer<ZombieMeleeAction>
{
    /// <summary>
    /// Tolerance for a victim who steps back: an attack range of 2 reaches 2.5.
    /// </summary>
    const float RangeMultiplier = 1.25f;

    public override void Reduce(Engine engine, ZombieMeleeAction action)
    {
        if (engine.World.GetZombie(action.Emitter) is not { } zombie ||
            engine.Hive.GetZombie(action.Emitter) is not { } def) return;

        var origin = zombie.Orientation.Position3;
        var melee = engine.GetTrigger<ZombieMeleeTrigger>();
        var victim = engine.World.GetPlayersInRange(origin, def.AttackRange * RangeMultiplier).FirstOrDefault();
        if (victim == null || victim.IsDead())
        {
            // Identity 0 with damage 0 tells listeners that the blow missed.
            melee.Next(new(action.Emitter, 0, 0));
            return;
        }

        var damage = (int)def.Damage;
        victim.SetDamage(damage, false);
        melee.Next(new(action.Emitter, victim.Identity, damage));
        // A victim already listed in the kills system is not killed again; -1 stands for no
        // weapon.
        if (victim.IsDead() && !engine.KillsSystem.IsPlayer(victim.Identity))
            engine.Dispatch(new KillAction(KillerId.Zombie, victim.Identity, origin.ToPosition2(), -1));
    }
}
