/*
 * Runs an interval timer for a burning or healing effect and stores it in the target's
 * DamageOverTime under the effect's kind. Each tick goes to TickPlayer or TickZombie, which change
 * health, end the effect if the target is dead and otherwise announce the tick through
 * DamageOverTimeTrigger. Cancelling the kind is how the effect stops, whether by time, by death or
 * by replacement.
 */
using Game.Actors;

namespace Game.Battle.Core;

/// <summary>Applies damage or healing over time to a target.</summary>
public sealed class DamageOverTimeReducer : Reducer<DamageOverTimeAction>
{
    public override void Reduce(Engine engine, DamageOverTimeAction action)
    {
        var def = action.ItemDef;
        // A player target wins if both are set. With neither, or with no body in the scene,
        // nothing starts.
        IActorBody? body = action.TargetPlayer is { } player ? engine.Scene.GetRenderPlayer(player.Identity)
            : action.TargetZombie is { } zombie ? engine.Scene.GetRenderZombie(zombie.Identity)
            : null;
        // The same source cannot apply the same effect twice; the effect of another source is replaced.
        if (body == null || def.DotType is not { } kind || body.DamageOverTime.HasDamageOverTime(action.EmitterPlayer, kind)) return;
        body.DamageOverTime.CancelDamageOverTime(kind);

        var index = GameMeta.GetItemDefIndex(def.Id);
        var ticks = 0;
        body.DamageOverTime.CreateDamageOverTime(action.EmitterPlayer,
            kind).Disposable = engine.Interval(TimeSpan.FromSeconds(def.DotInterval), () =>
        {
            var lives = action.TargetPlayer is { } player
                ? TickPlayer(engine, action, player, body, index)
                : TickZombie(engine, action, action.TargetZombie!, body, index);
            // With an interval of 0.5 and a time of 2, the fourth tick gives 4 * 0.5 = 2 and ends
            // the effect. The 0.001 keeps float rounding from adding a fifth. A tick that found
            // the target dead returns false, having cancelled the effect itself.
            if (lives && ++ticks * def.DotInterval >= def.DotTime - 0.001f) body.DamageOverTime.CancelDamageOverTime(kind);
        });
    }

    static bool TickPlayer(Engine engine, DamageOverTimeAction action, Player target, IActorBody body, int index)
    {
        var def = action.ItemDef;
        if (def.IsHealDoT()) target.SetHealth(def.DotHealth);
        else if (def.IsFlameDoT()) target.SetDamage(def.DotHealth, false);
        else return true;

        if (target.IsDead())
        {
            body.DamageOverTime.CancelDamageOverTime(def.DotType!);
            // The target may have been killed by something else since the last tick; KillsSystem
            // then knows it and no second kill is dispatched.
            if (!engine.KillsSystem.IsPlayer(target.Identity)) KillPlayer(engine, action.EmitterPlayer, target, index);
            return false;
        }
        engine.GetTrigger<DamageOverTimeTrigger>().Next(new(action.EmitterPlayer, ActorType.Player, target.Identity, index));
        return true;
    }

    static bool TickZombie(Engine engine, DamageOverTimeAction action, Zombie target, IActorBody body, int index)
    {
        var def = action.ItemDef;
        // Other kinds tick on a zombie without effect or announcement until their time is up.
        if (!def.IsFlameDoT()) return true;

        target.SetDamage(def.DotHealth);
        if (target.IsDead())
        {
            body.DamageOverTime.CancelDamageOverTime(def.DotType!);
            if (!engine.KillsSystem.IsZombie(target.Identity)) KillZombie(engine, action.EmitterPlayer, target, index);
            return false;
        }
        engine.GetTrigger<DamageOverTimeTrigger>().Next(new(action.EmitterPlayer, ActorType.Zombie, target.Identity, index));
        return true;
    }

    static void KillPlayer(Engine engine, byte emitter, Player target, int itemDefIndex) =>
        engine.Dispatch(new KillAction(emitter, target.Identity, target.Orientation.Position3.ToPosition2(), itemDefIndex));

    static void KillZombie(Engine engine, byte emitter, Zombie target, int itemDefIndex) =>
        engine.Dispatch(new ZombieKillAction(emitter, target.Identity, target.Orientation.Position3.ToPosition2(), itemDefIndex));
}
