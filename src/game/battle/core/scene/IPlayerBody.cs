using System.Numerics;

namespace Game.Battle.Core;

public interface IPlayerBody : IActorBody
{
    bool IsInvisibleState { get; }
    bool IsPlayerInBush { get; }
    bool IsAccelerationState { get; }

    ServerGunFire GunFire { get; }

    /// <summary>The item of his super ability, if he has one.</summary>
    string? SuperAbilityItemDefId { get; }

    /// <summary>Puts him there at once.</summary>
    void MoveTo(Vector3 position);

    /// <summary>The nearest enemy that he sees within his gun's reach.</summary>
    IActorBody? TryGetPotentialGunTarget();

    /// <summary>The first enemy in the fan in front of him, and whether he stands right in its middle.</summary>
    IActorBody? GetFieldOfWeaponTarget(out bool isCentre);

    /// <summary>Begins the use when it is fully charged, else does nothing.</summary>
    void UseSuperAbility();
    void ResetUseInvisibilitySuperAbility();
    void ResetUseAnySuperAbility();
    void UpdateActivationPointPerHit();
    void UpdateActivationPointPerHitReceived();
}
