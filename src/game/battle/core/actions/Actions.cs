using Game.Actors;

namespace Game.Battle.Core;

// The commands that the rules accept. Actions never leave the process. An action that is dispatched later reads the players,
// zombies and definitions that it refers to in their state at that time.

public abstract record Action;

/// <param name="Emitter">The source of the action: a player, a zombie, or one of <see cref="KillerId"/>.</param>
public abstract record IdentityAction(byte Emitter) : Action;

/// <summary>Moves a player to a start position.</summary>
public sealed record PositionAction(byte Emitter, Position2 Position) : IdentityAction(Emitter);

/// <summary>Reports an actor's pose, many times a second.</summary>
public sealed record OrientationAction(byte Emitter, Orientation Orientation) : IdentityAction(Emitter);

/// <summary>Scatters loot around the body of a player or a zombie.</summary>
public sealed record DynamicAction(bool IsActor, byte Emitter, Position3 Position3, bool AddAmmo) : IdentityAction(Emitter);

/// <param name="DropBoxId">The box that holds the item, or 0 for an item on the ground.</param>
public sealed record TakeAction(byte Emitter, int ItemId, int DropBoxId) : IdentityAction(Emitter);

/// <param name="ItemId">The weapon to hold, or 0 for bare hands.</param>
public sealed record EquipAction(byte Emitter, int ItemId) : IdentityAction(Emitter);

public sealed record DropAction(byte Emitter, IReadOnlyList<int> ItemIds) : IdentityAction(Emitter);

public sealed record ConsumeAction(byte Emitter, int ItemId, ProgressState State) : IdentityAction(Emitter);

public sealed record AssembleAction(byte Emitter, ProgressState State, string? FormulaId) : IdentityAction(Emitter);

public sealed record MeleeAction(byte Emitter) : IdentityAction(Emitter);

/// <param name="Position">The point of impact.</param>
/// <param name="Delay">The time until the explosion, in ms.</param>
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
