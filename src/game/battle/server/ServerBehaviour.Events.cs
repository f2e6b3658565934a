/*
 * Turns the engine's triggers into packets for the local client. SubscribeTriggers connects each
 * trigger either to one of three senders, which differ in whether they check the emitter or the
 * distance to the local player, or to a handler that does more than send, as for start, death,
 * landing picks and the end. The subscriptions share one container, so StopEngine can cut them off
 * together.
 */
using System.Reactive.Disposables;
using Game.Battle.Core;

namespace Game.Battle.Server;

// The rules' events, turned into packets. The only receiver is the local client, which handles them within the same call.
public sealed partial class ServerBehaviour
{
    /// <summary>
    /// Also holds the subscription to the engine's exceptions. It is emptied with Clear and not
    /// disposed, since a disposed container would at once dispose whatever is added later.
    /// </summary>
    readonly CompositeDisposable subscriptions = [];

    /// <summary>
    /// Call it once for each engine: a second call would send every packet twice and run the start,
    /// death and end flows twice.
    /// </summary>
    void SubscribeTriggers(Engine engine)
    {
        On(engine.GetTrigger<StartTrigger>(), _ => OnStartTrigger());
        On(engine.GetTrigger<MapEntityStateTrigger>(), e => SendPacketToAll(Codes.MapEntityStateTrigger, e));
        On(engine.GetTrigger<DropBoxStateTrigger>(), e => SendPacketToAll(Codes.DropBoxStateTrigger, e));
        On(engine.GetTrigger<ZoneStageTrigger>(), e => SendPacketToAll(Codes.ZoneStageTrigger, e));
        // The handler runs inside the event up to its first await, so the player's updates stop at
        // once, while the result is worked out a frame later.
        On(engine.GetTrigger<DeathTrigger>(), identity => OnDeathTrigger(engine, identity).Forget());
        On(engine.GetTrigger<KillTrigger>(), e => SendPacketToAll(Codes.KillTrigger, e));
        On(engine.GetTrigger<RestorePlayerTrigger>(), e => SendPacketToAll(Codes.RestorePlayerTrigger, e));
        On(engine.GetTrigger<ThrowTrigger>(), e => SendPacketToAll(Codes.ThrowTrigger, new ThrowTriggerArg(e.Emitter, e.Position)));
        On(engine.GetTrigger<ExplodeTrigger>(), e =>
            SendPacketToAll(Codes.ExplodeTrigger, new ExplosionTriggerArg(e.Emitter, e.ItemDefIndex, e.Position, e.Actors, e.Zombies)));
        On(engine.GetTrigger<ShootStateTrigger>(), e =>
            SendPacketToAll(Codes.ShootStateTrigger, new ShootStateTriggerArg(e.Emitter, e.State)));
        On(engine.GetTrigger<MeleeTrigger>(), e =>
            SendPacketToAll(Codes.MeleeTrigger, new MeleeTriggerArg(e.Emitter, e.Target, e.ActorType, e.Health)));
        On(engine.GetTrigger<ConsumeTrigger>(), e => SendPacketToAll(Codes.ConsumeTrigger, new ConsumeTriggerArg(e.Emitter, e.State)));
        On(engine.GetTrigger<AssembleTrigger>(), e =>
            SendPacketToAll(Codes.AssembleTrigger, new AssembleTriggerArg(e.Emitter, e.State, e.FormulaId)));
        On(engine.GetTrigger<PositionTrigger>(), OnPositionTrigger);
        // What a player picks up concerns that player alone, so a bot's or another player's take
        // is dropped by SendPacketToEmitter.
        On(engine.GetTrigger<TakeTrigger>(), e =>
            SendPacketToEmitter(e.Emitter, Codes.TakeTrigger, new TakeTriggerArg(e.Emitter, e.TakeState, e.ItemDefIndex)));
        On(engine.GetTrigger<TrapTrigger>(), e => SendPacketToAll(Codes.TrapTrigger, new TrapTriggerArg(e.Emitter, e.State)));
        On(engine.GetTrigger<SprayTrigger>(), e => SendPacketToAll(Codes.SprayTrigger, e));
        On(engine.GetTrigger<ZombieKillTrigger>(), e => SendPacketToAll(Codes.ZombieKillTrigger, e));
        On(engine.GetTrigger<SuperAbilityStateTrigger>(), e =>
            SendPacketToAll(Codes.SuperAbilityStateTrigger, new SuperAbilityStateTriggerArg(e.Emitter, e.State)));
        // The handler returns to the engine at its first await. The engine is therefore stopped
        // about 100 ms later, and not from inside its own event.
        On(engine.GetTrigger<EndTrigger>(), _ => OnEndTrigger(engine).Forget());
        // The shooter's place decides whether the shot is sent, not the target's.
        On(engine.GetTrigger<ShotTrigger>(), e => SendOccludedPacket(ActorType.Player, e.Emitter, Codes.ShotTrigger, new ShotTriggerArg(
            e.Emitter, e.Target, e.ShotParams, e.NextShotInterval, e.Damage, e.HitsCount, e.CriticalHitsCount, e.MechanicTypes)));
        // Here the target's place decides, and ActorType tells whether its id is looked up among
        // the players or the zombies, as the two are searched separately.
        On(engine.GetTrigger<DamageOverTimeTrigger>(), e => SendOccludedPacket(
            e.ActorType, e.Target, Codes.DamageOverTimeTrigger, new DamageOverTimeTriggerArg(e.ActorType, e.Target, e.ItemDefIndex)));
        On(engine.GetTrigger<ZombieMeleeTrigger>(), e =>
            SendOccludedPacket(ActorType.Zombie, e.Emitter, Codes.ZombieDamageTrigger, new ZombieMeleeArg(e.Emitter, e.Target, e.Damage)));
        On(engine.GetTrigger<ZoneDamageTrigger>(), e => SendPacketToAll(Codes.ZoneDamageTrigger, e));
        On(engine.GetTrigger<SuperAbilityPointsTrigger>(), e =>
            SendPacketToEmitter(e.Emitter, Codes.SuperAbilityPointsTrigger, new SuperAbilityPointsTriggerArg(e.Emitter, e.Points)));

        // Every subscription goes through here, so that none is left out when StopEngine clears
        // them.
        void On<T>(Trigger<T> trigger, Action<T> handle) => subscriptions.Add(trigger.Listener.Subscribe(handle));
    }

    /// <summary>Nothing that the engine began may act, or reach anybody, after this.</summary>
    void StopEngine()
    {
        // Engine keeps its value here, and without one only the subscriptions are cleared. Flows
        // that have already begun hold their own reference to the engine and can still compute
        // results from it.
        Engine?.Stop();
        Engine?.CancelTimers();
        subscriptions.Clear();
    }

    /// <summary>
    /// Calls the client's packet handler directly, without the network, so the client's reaction is
    /// finished when this returns.
    /// </summary>
    void SendPacketToAll<T>(byte code, T record) => wireBehaviour.ProcessPacket(code, Compact.AsCompact(record));

    /// <summary>
    /// Packets for anybody but the local player, bots included, end here without an error.
    /// </summary>
    void SendPacketToEmitter<T>(byte emitter, byte code, T record)
    {
        if (emitter == HiveMemory.LocalIdentity) SendPacketToAll(code, record);
    }

    /// <summary>For the codes of which the client buffers only a few: fights far away must not push out the local player's own.</summary>
    void SendOccludedPacket<T>(ActorType sourceType, byte source, byte code, T record)
    {
        // Nothing is sent if the source or the local player is not in the world. The limit itself
        // still counts as near: if it were 50, a source at a distance of 50 would be sent and one
        // at 51 dropped.
        var world = HiveMemory.World;
        var place = sourceType == ActorType.Zombie ? world.GetZombie(source)?.Orientation : world.GetPlayer(source)?.Orientation;
        if (place != null && world.GetPlayer(HiveMemory.LocalIdentity) is { } viewer
            && Position3.Distance(place.Position3, viewer.Orientation.Position3) <= serverSettings.ItemsOccludeDistance)
            SendPacketToAll(code, record);
    }
}
