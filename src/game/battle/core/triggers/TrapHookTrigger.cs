/*
 * Watches who stands on each mounted trap and since when. Each step copies the world's traps,
 * forgets the records of traps that are gone, and then updates the records of living players and
 * zombies for each trap. When one of them has stayed for the full delay, an ExplodeAction is
 * dispatched for the trap. The records persist between steps, since the delay is measured from the
 * first step that saw the target there.
 */
using Game.Battle.Server;

namespace Game.Battle.Core;

/// <summary>Explodes a mounted trap when an enemy or a zombie has stayed on it for a moment.</summary>
public sealed class TrapHookTrigger : Trigger<string>
{
    /// <summary>
    /// In seconds. A target first seen at 10000 ms sets off the trap in the first step at or after
    /// 10400 ms.
    /// </summary>
    const float DetonationDelay = 0.4f;

    /// <summary>
    /// Keyed by trap id. Players and zombies are kept apart because their byte identities can
    /// coincide.
    /// </summary>
    readonly Dictionary<int, List<Target>> inRangeActorTargets = [];
    readonly Dictionary<int, List<Target>> inRangeZombieTargets = [];
    readonly List<TrapHook> traps = [];

    public override void Step(Engine engine)
    {
        var world = engine.World;
        if (world.Traps == null || world.Players == null) return;
        // A copy, because exploding traps are removed from the world during the loop.
        traps.Clear();
        traps.AddRange(world.Traps);
        Forget(inRangeActorTargets);
        Forget(inRangeZombieTargets);

        foreach (var trap in traps)
        {
            var actors = ListOf(inRangeActorTargets, trap.Id);
            var zombies = ListOf(inRangeZombieTargets, trap.Id);
            // Without a definition there is no radius, so the trap is left alone.
            if (GameMeta.GetItemDefByIndex(trap.ItemDefIndex) is not { } def) continue;

            var isSetOff = false;
            foreach (var player in world.Players)
            {
                if (player.Identity == trap.Emitter || player.IsDead()) continue;
                var isOn = IsOn(trap, player.Orientation, def);
                // An ally on the trap is never recorded, so no waiting time builds up.
                if (isOn && engine.Hive.IsAllies(trap.Emitter, player.Identity)) continue;
                // The operator does not short-circuit: Watch still updates the remaining targets
                // after one has set off the trap.
                isSetOff |= Watch(actors, player.Identity, isOn);
            }
            foreach (var zombie in world.Zombies ?? [])
                if (!zombie.IsDead()) isSetOff |= Watch(zombies, zombie.Identity, IsOn(trap, zombie.Orientation, def));
            if (isSetOff) engine.Dispatch(new ExplodeAction(trap.Emitter, trap.Id, def, trap.Position));
        }
    }

    void Forget(Dictionary<int, List<Target>> targets)
    {
        if (targets.Count == 0) return;
        // Removing entries while enumerating the keys is allowed for Dictionary in modern .NET;
        // adding entries is not.
        foreach (var id in targets.Keys)
            if (!traps.Exists(t => t.Id == id)) targets.Remove(id);
    }

    static List<Target> ListOf(Dictionary<int, List<Target>> targets, int trapId) =>
        targets.TryGetValue(trapId, out var list) ? list : targets[trapId] = [];

    /// <summary>
    /// For a trap, MaxAngle is used as the radius of the trigger area, with the edge included.
    /// </summary>
    static bool IsOn(TrapHook trap, Orientation orientation, ItemDef def) =>
        Position2.Distance(trap.Position, orientation.Position3.ToPosition2()) <= def.MaxAngle;

    /// <summary>Returns true when the target has been on the trap for long enough.</summary>
    static bool Watch(List<Target> inside, byte identity, bool isOn)
    {
        var index = inside.Count - 1;
        while (index >= 0 && inside[index].Identity != identity) index--;
        if (!isOn)
        {
            // Leaving the trap discards the time, so coming back starts a new delay.
            if (index >= 0) inside.RemoveAt(index);
            return false;
        }
        if (index >= 0) return inside[index].At + (long)(DetonationDelay * 1000) <= HiveMemory.Now;
        inside.Add(new(identity, HiveMemory.Now));
        return false;
    }
}
