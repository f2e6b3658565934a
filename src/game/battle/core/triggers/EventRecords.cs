/*
 * Defines the payloads of the server's events as MessagePack records with numbered keys. Some are
 * published by triggers as they stand, such as KillTriggerArg and ZoneDamageArg; others have a
 * counterpart nested in a trigger, with slightly different fields. Server and client must agree on
 * each key and its type, so reordering or reusing a key changes what the other side reads.
 */
using MessagePack;

namespace Game.Battle.Core;

// The events that the server sends to its clients. The keys are positions in the packet.

[MessagePackObject]
public sealed record AirDropTriggerArg;

[MessagePackObject]
public sealed record AssembleTriggerArg(
    [property: Key(0)] byte Emitter, [property: Key(1)] ProgressState State, [property: Key(2)] string? FormulaId);

[MessagePackObject]
public sealed record ConsumeTriggerArg([property: Key(0)] byte Emitter, [property: Key(1)] ProgressState State);

/// <summary>
/// Unlike DamageOverTimeTrigger.Arg, this has no emitter, so the packet does not say who caused the
/// effect. ActorType is needed to tell whether Target is a player or a zombie.
/// </summary>
[MessagePackObject]
public sealed record DamageOverTimeTriggerArg(
    [property: Key(0)] ActorType ActorType, [property: Key(1)] byte Target, [property: Key(2)] int ItemDefIndex);

[MessagePackObject]
public sealed record DeathTriggerArg([property: Key(0)] byte Identity, [property: Key(1)] PlayerGameResult? Result);

/// <summary>
/// Id is the id of the box, not of the air drop or chest drop it belongs to. DropBoxStateTrigger
/// publishes Start, then either Cancel or Done.
/// </summary>
[MessagePackObject]
public sealed record DropBoxStateTriggerArg([property: Key(0)] int Id, [property: Key(1)] ProgressState State);

/// <summary>
/// EndTrigger itself publishes no data; the identity and result exist only in this record.
/// </summary>
[MessagePackObject]
public sealed record EndTriggerArg([property: Key(0)] byte Identity, [property: Key(1)] PlayerGameResult? Result);

/// <summary>
/// Players and zombies are hit in separate lists, because a byte identity alone does not tell which
/// kind it belongs to. Either list may be null.
/// </summary>
[MessagePackObject]
public sealed record ExplosionTriggerArg(
    [property: Key(0)] byte Emitter, [property: Key(1)] int ItemDefIndex, [property: Key(2)] Position2 Position,
    [property: Key(3)] List<byte>? Actors, [property: Key(4)] List<byte>? Zombies);

/// <param name="Emitter">The killer: a player, or one of <see cref="KillerId"/>.</param>
/// <param name="ItemDefIndex">The index of the weapon's definition, or -1 for none.</param>
[MessagePackObject]
public sealed record KillTriggerArg(
    [property: Key(0)] byte Emitter, [property: Key(1)] byte Target, [property: Key(2)] Position2 Origin,
    [property: Key(3)] int ItemDefIndex);

/// <param name="Emitter">The player who opened it, or 0 when the change was timed.</param>
[MessagePackObject]
public sealed record MapEntityStateTriggerArg(
    [property: Key(0)] MapEntityType Type, [property: Key(1)] int Id, [property: Key(2)] MapEntityState State,
    [property: Key(3)] byte Emitter);

/// <summary>
/// In MeleeTrigger.Arg, the field of the same name and type as Health holds the damage dealt, with
/// 0 for a miss.
/// </summary>
[MessagePackObject]
public sealed record MeleeTriggerArg(
    [property: Key(0)] byte Emitter, [property: Key(1)] byte Target, [property: Key(2)] ActorType ActorType,
    [property: Key(3)] ushort Health);

[MessagePackObject]
public sealed record RestorePlayerTriggerArg([property: Key(0)] byte Target, [property: Key(1)] Position3 Position);

[MessagePackObject]
public sealed record ShootStateTriggerArg([property: Key(0)] byte Emitter, [property: Key(1)] ProgressState State);

/// <summary>
/// Carries the same values as ShotTrigger.Arg after the shot is resolved. The Player or Zombie flag
/// in ShotParams tells what Target refers to. Damage is the sum over all bullets or pellets,
/// HitsCount counts those that did damage, and NextShotInterval is in ms.
/// </summary>
[MessagePackObject]
public sealed record ShotTriggerArg(
    [property: Key(0)] byte Emitter, [property: Key(1)] byte Target, [property: Key(2)] ShotParam ShotParams,
    [property: Key(3)] int NextShotInterval, [property: Key(4)] int Damage, [property: Key(5)] int HitsCount,
    [property: Key(6)] int CriticalHitsCount, [property: Key(7)] GunMechanicType MechanicTypes);

[MessagePackObject]
public sealed record SprayDrawTriggerArg(
    [property: Key(0)] byte Emitter, [property: Key(1)] ProgressState State, [property: Key(2)] Position2 Position);

[MessagePackObject]
public sealed record SuperAbilityPointsTriggerArg([property: Key(0)] byte Emitter, [property: Key(1)] int Points);

[MessagePackObject]
public sealed record SuperAbilityStateTriggerArg([property: Key(0)] byte Emitter, [property: Key(1)] SuperAbilityState State);

[MessagePackObject]
public sealed record TakeTriggerArg(
    [property: Key(0)] byte Emitter, [property: Key(1)] TakeState State, [property: Key(2)] int ItemDefIndex);

[MessagePackObject]
public sealed record ThrowTriggerArg([property: Key(0)] byte Emitter, [property: Key(1)] Position2 Position);

[MessagePackObject]
public sealed record TrapTriggerArg([property: Key(0)] byte Emitter, [property: Key(1)] ProgressState State);

[MessagePackObject]
public sealed record ZombieKillTriggerArg(
    [property: Key(0)] byte Emitter, [property: Key(1)] byte Target, [property: Key(2)] Position2 Origin,
    [property: Key(3)] int ItemDefIndex);

/// <param name="Emitter">The zombie's id.</param>
/// <param name="Health">The damage dealt.</param>
[MessagePackObject]
public sealed record ZombieMeleeArg([property: Key(0)] byte Emitter, [property: Key(1)] byte Target, [property: Key(2)] short Health);

/// <summary>
/// One damage value applies to all targets. ZoneStageTrigger publishes this only when at least one
/// player was outside the circle.
/// </summary>
[MessagePackObject]
public sealed record ZoneDamageArg([property: Key(0)] List<byte>? Targets, [property: Key(1)] short Damage);

/// <summary>
/// Id is the id of the stage that has started or begun to shrink.
/// </summary>
[MessagePackObject]
public sealed record ZoneStageTriggerArg([property: Key(0)] ZoneStageType StageType, [property: Key(1)] string? Id);
