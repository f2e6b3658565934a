using Game.Actors;

namespace Game.Battle.Core;

// What the rules can be asked to do. Actions never leave the process: one that is kept for later sees the players,
// zombies and definitions it names as they are then.

public abstract record Action;

/// <param name="Emitter">On whose behalf it is done: a player, a zombie, or one of <see cref="KillerId"/>.</param>
public abstract record IdentityAction(byte Emitter) : Action;

/// <summary>Puts a player where he starts.</summary>
public sealed record PositionAction(byte Emitter, Position2 Position) : IdentityAction(Emitter);

/// <summary>The pose an actor reports, many times a second.</summary>
public sealed record OrientationAction(byte Emitter, Orientation Orientation) : IdentityAction(Emitter);

/// <summary>Scatters loot around a body: a player's or a zombie's.</summary>
public sealed record DynamicAction(bool IsActor, byte Emitter, Position3 Position3, bool AddAmmo) : IdentityAction(Emitter);

/// <param name="DropBoxId">0 for an item that lies in the open.</param>
public sealed record TakeAction(byte Emitter, int ItemId, int DropBoxId) : IdentityAction(Emitter);

/// <param name="ItemId">0 empties the hand.</param>
public sealed record EquipAction(byte Emitter, int ItemId) : IdentityAction(Emitter);

public sealed record DropAction(byte Emitter, IReadOnlyList<int> ItemIds) : IdentityAction(Emitter);

public sealed record ConsumeAction(byte Emitter, int ItemId, ProgressState State) : IdentityAction(Emitter);

public sealed record AssembleAction(byte Emitter, ProgressState State, string? FormulaId) : IdentityAction(Emitter);

public sealed record MeleeAction(byte Emitter) : IdentityAction(Emitter);

/// <param name="Position">Where it lands.</param>
/// <param name="Delay">Milliseconds until it explodes.</param>
public sealed record ThrowAction(byte Emitter, int ItemId, Position2 Position, int Delay) : IdentityAction(Emitter);

public sealed record ExplodeAction(byte Emitter, int ItemId, ItemDef ItemDef, Position2 Position) : IdentityAction(Emitter);

public sealed record TrapAction(byte Emitter, ProgressState State, int ItemId, Position2 Position) : IdentityAction(Emitter);

public sealed record SprayDrawAction(byte Emitter, ProgressState State, Position2 Position) : IdentityAction(Emitter);

/// <summary>Presses or releases the trigger.</summary>
public sealed record GunAction(byte Emitter, GunInput GunInput) : Action;

/// <param name="ItemDefIndex">The weapon's definition, -1 for none.</param>
public sealed record KillAction(byte Emitter, byte Target, Position2 Origin, int ItemDefIndex) : IdentityAction(Emitter);

public sealed record ZombieKillAction(byte Emitter, byte Target, Position2 Origin, int ItemDefIndex) : IdentityAction(Emitter);

public sealed record ZombieMeleeAction(byte Emitter) : IdentityAction(Emitter);

/// <summary>Sets a target on fire or begins to heal it.</summary>
public sealed record DamageOverTimeAction(byte EmitterPlayer, ItemDef ItemDef, Player? TargetPlayer, Zombie? TargetZombie) : Action;

public sealed record SuperAbilityApplyAction(byte Emitter) : Action;

public sealed record SuperAbilityStateAction(byte Emitter, SuperAbilityState State) : Action;

public sealed record SuperAbilityPointsAction(byte Emitter, int Points) : Action;
