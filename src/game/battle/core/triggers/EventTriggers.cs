/*
 * Gives each event that a rule announces its own trigger type, so that publishers and subscribers
 * can find it with GetTrigger. All of them derive from DirectTrigger: they are never stepped, and
 * Next hands the argument to the subscribers synchronously. Some define a nested Arg for use
 * inside the server, while others publish a packet record from EventRecords.cs directly.
 */
namespace Game.Battle.Core;

// Events that the rules publish directly. The ones that are sent to clients are in EventRecords.cs.

public sealed class PositionTrigger : DirectTrigger<PositionTrigger.Arg>
{
    public sealed record Arg(byte Emitter, Position2 Position);
}

public sealed class TakeTrigger : DirectTrigger<TakeTrigger.Arg>
{
    public sealed record Arg(byte Emitter, TakeState TakeState, int ItemDefIndex);
}

public sealed class AssembleTrigger : DirectTrigger<AssembleTrigger.Arg>
{
    public sealed record Arg(byte Emitter, ProgressState State, string? FormulaId);
}

public sealed class ConsumeTrigger : DirectTrigger<ConsumeTrigger.Arg>
{
    public sealed record Arg(byte Emitter, ProgressState State);
}

public sealed class ShootStateTrigger : DirectTrigger<ShootStateTrigger.Arg>
{
    public sealed record Arg(byte Emitter, ProgressState State);
}

public sealed class TrapTrigger : DirectTrigger<TrapTrigger.Arg>
{
    public sealed record Arg(byte Emitter, ProgressState State);
}

public sealed class ThrowTrigger : DirectTrigger<ThrowTrigger.Arg>
{
    public sealed record Arg(byte Emitter, Position2 Position);
}

/// <summary>
/// Both lists are required here, although the packet record allows null for them.
/// </summary>
public sealed class ExplodeTrigger : DirectTrigger<ExplodeTrigger.Arg>
{
    public sealed record Arg(byte Emitter, int ItemDefIndex, Position2 Position, List<byte> Actors, List<byte> Zombies);
}

/// <summary>
/// ActorType tells whether Target is the identity of a player or of a zombie.
/// </summary>
public sealed class MeleeTrigger : DirectTrigger<MeleeTrigger.Arg>
{
    /// <param name="Health">The damage dealt, or 0 for a miss.</param>
    public sealed record Arg(byte Emitter, byte Target, ActorType ActorType, ushort Health);
}

public sealed class ZombieMeleeTrigger : DirectTrigger<ZombieMeleeTrigger.Arg>
{
    public sealed record Arg(byte Emitter, byte Target, short Damage)
    {
        /// <summary>
        /// Lets callers pass an int. The cast keeps the low 16 bits and does not throw, so 300
        /// stays 300 but 40000 becomes -25536.
        /// </summary>
        public Arg(byte emitter, byte target, int damage) : this(emitter, target, unchecked((short)damage)) { }
    }
}

/// <summary>
/// Emitter is known here but has no field in DamageOverTimeTriggerArg.
/// </summary>
public sealed class DamageOverTimeTrigger : DirectTrigger<DamageOverTimeTrigger.Arg>
{
    public sealed record Arg(byte Emitter, ActorType ActorType, byte Target, int ItemDefIndex);
}

public sealed class SuperAbilityStateTrigger : DirectTrigger<SuperAbilityStateTrigger.Arg>
{
    public sealed record Arg(byte Emitter, SuperAbilityState State);
}

public sealed class SuperAbilityPointsTrigger : DirectTrigger<SuperAbilityPointsTrigger.Arg>
{
    public sealed record Arg(byte Emitter, int Points);
}

/// <summary>
/// Raised by AirDropTrigger with emitter 0 for timed changes, and by DropBoxStateTrigger with the
/// identity of the player who opened the box.
/// </summary>
public sealed class MapEntityStateTrigger : DirectTrigger<MapEntityStateTriggerArg>;

/// <summary>
/// Raised once for a round of zone damage, after all its targets have been damaged.
/// </summary>
public sealed class ZoneDamageTrigger : DirectTrigger<ZoneDamageArg>;

public sealed class SprayTrigger : DirectTrigger<SprayDrawTriggerArg>;

public sealed class ZombieKillTrigger : DirectTrigger<ZombieKillTriggerArg>;

public sealed class KillTrigger : DirectTrigger<KillTriggerArg>;

public sealed class RestorePlayerTrigger : DirectTrigger<RestorePlayerTriggerArg>;

/// <summary>A person has been eliminated from the match.</summary>
public sealed class DeathTrigger : DirectTrigger<byte>;
