/*
 * Gives the battle rules a body for a player or a zombie. Place, identity and death are read from
 * the wrapped record, so a change there shows here at once, while the body itself keeps only
 * battle state and counters. Target searches go through the scene, which asks each body in turn
 * for its position, its allies and whether it has fallen.
 */
using System.Numerics;
using Game.Actors;
using Game.Battle.Core;
using Game.Battle.Server;
using GameEngine;

namespace Workbench.Bench.Battle;

/// <summary>A player or a zombie of the <see cref="BareScene"/>.</summary>
public sealed class BareBody(BareScene scene, Player? player, Zombie? zombie) : IPlayerBody
{
    /// <summary>How many degrees a target may stand beside the line of fire and still be hit by it.</summary>
    const float CentreAngle = 2;

    /// <summary>
    /// Just one of the two records is given; the fallbacks below rely on a zombie wherever there is
    /// no player.
    /// </summary>
    public ActorType ActorType => player != null ? ActorType.Player : ActorType.Zombie;

    public byte Identity => player?.Identity ?? zombie!.Identity;

    Orientation Orientation => player?.Orientation ?? zombie!.Orientation;

    public Vector3 Position => Orientation.Position3.ToVector3();

    public DamageOverTimeMemories DamageOverTime { get; } = new();

    public ServerGunFire GunFire { get; } = new();

    public bool IsKilled { get; set; }

    /// <summary>
    /// Comes from the record, whereas IsKilled is set by Die. Nearest passes over a body as soon as
    /// either holds.
    /// </summary>
    internal bool IsDead => player?.IsDead() ?? zombie!.IsDead();

    public bool IsInvisibleState { get; set; }

    public bool IsPlayerInBush { get; set; }

    public bool IsAccelerationState { get; set; }

    public string? SuperAbilityItemDefId { get; set; }

    /// <summary>What the rules asked of the super ability, by name.</summary>
    public List<string> Asked { get; } = [];

    public void UseSuperAbility() => Asked.Add(nameof(UseSuperAbility));

    public void ResetUseInvisibilitySuperAbility() => IsInvisibleState = false;

    public void ResetUseAnySuperAbility() => Asked.Add(nameof(ResetUseAnySuperAbility));

    public int HitsDealt { get; private set; }

    public int HitsReceived { get; private set; }

    public void UpdateActivationPointPerHit() => HitsDealt++;

    public void UpdateActivationPointPerHitReceived() => HitsReceived++;

    /// <summary>
    /// For players only, and it turns the player back to rotation zero.
    /// </summary>
    public void MoveTo(Vector3 position) => player!.Orientation = new(position.ToPosition3(), Rotation.Zero, Orientation.State.None);

    float GunReach => GameMeta.GetItemDef(player!.ActiveWeapon())?.Distance ?? 0;

    public IActorBody? TryGetPotentialGunTarget() => scene.Nearest(this, GunReach);

    public IActorBody? GetFieldOfWeaponTarget(out bool isCentre)
    {
        // MaxAngle spans the whole cone, so 30 degrees allow 15 to either side. An enemy 10
        // degrees off is returned with isCentre false, and is preferred to a farther one straight
        // ahead.
        var reach = (GameMeta.GetItemDef(player!.ActiveWeapon())?.MaxAngle ?? 0) / 2;
        var target = scene.Nearest(this, GunReach, body => OffLine(body) <= reach);
        isCentre = target != null && OffLine(target) <= CentreAngle;
        return target;
    }

    float OffLine(BareBody body) =>
        Math.Abs(Directions.DeltaAngle(Orientation.Rotation.WrapY, Directions.YawOf(body.Position - Position)));

    /// <summary>
    /// For a zombie this is false even towards other zombies, so its searches need a test that
    /// leaves them out.
    /// </summary>
    internal bool IsAlly(BareBody other) =>
        player != null && other.ActorType == ActorType.Player && HiveMemory.Hive.IsAllies(Identity, other.Identity);

    /// <summary>A body that falls ends all that it did and all that was done to it.</summary>
    internal void Die()
    {
        IsKilled = true;
        GunFire.CancelShootOnServer();
        DamageOverTime.CancelAllDamageOverTime();
    }
}
