using System.Numerics;

namespace Game.Battle.Core;

public interface IPlayerBody : IActorBody
{
    bool IsInvisibleState { get; }
    bool IsPlayerInBush { get; }
    bool IsAccelerationState { get; }

    ServerGunFire GunFire { get; }

    /// <summary>The item of the player's super ability, or null when the player has none.</summary>
    string? SuperAbilityItemDefId { get; }

    /// <summary>Moves the body at once, without walking.</summary>
    void MoveTo(Vector3 position);

    /// <summary>The nearest visible enemy within the gun's range.</summary>
    IActorBody? TryGetPotentialGunTarget();

    /// <summary>The first enemy within the aiming cone, and whether that enemy is in its centre.</summary>
    IActorBody? GetFieldOfWeaponTarget(out bool isCentre);

    /// <summary>Activates the super ability when it is fully charged.</summary>
    void UseSuperAbility();
    void ResetUseInvisibilitySuperAbility();
    void ResetUseAnySuperAbility();
    void UpdateActivationPointPerHit();
    void UpdateActivationPointPerHitReceived();
}
