using System.Numerics;
using Game.Battle.Core;

namespace Game.Battle.Render;

/// <summary>A player or a zombie in the battle scene. On a host it is also the body that the rules act on.</summary>
public abstract class RenderActor : Component, IActorBody
{
    /// <summary>Keeps the effect of burning or healing on from one tick to the next.</summary>
    protected const float DamageOverTimeOverlap = 0.1f;

    protected ActorControlType controlType;

    /// <summary>Whether poses from the server may move the actor.</summary>
    protected bool readyUpdateRemoteStates;

    public byte Identity { get; protected set; }
    public ActorType ActorType { get; protected set; }
    public bool IsKilled { get; set; }

    /// <summary>The object that every movement operation moves.</summary>
    public SceneObject Root => Object;

    public Vector3 Position => Object.Position;

    public DamageOverTimeMemories DamageOverTime { get; } = new();

    public bool IsLocalPlayer => controlType == ActorControlType.LocalActor;
    public bool IsRemoteActor => controlType == ActorControlType.RemoteActor;
    public bool IsNpcActor => controlType == ActorControlType.NpcActor;
    public bool IsLocalOrAiPlayer => IsLocalPlayer || IsNpcActor;
    public bool IsRemoteOrAiActor => IsRemoteActor || IsNpcActor;
    public bool IsPlayer => ActorType == ActorType.Player;
    public bool IsZombie => ActorType == ActorType.Zombie;

    /// <summary>Called when the actor becomes the local player's gun target. No actor shows that yet.</summary>
    public void SetAsReadyForShoot() { }

    /// <summary>Called when it stops being that target.</summary>
    public void ResetAsReadyForShoot() { }

    /// <summary>Brings the actor to a standstill when play ends.</summary>
    public virtual void ResetTransformStates() { }

    /// <summary>Shows a hit. The emitter is the attacker's root, or null for an explosion or the zone.</summary>
    public abstract void RenderActiveDamage(SceneObject? emitter, DamageType type, int damage);

    public abstract void RenderMissDamage();

    protected HitRole RoleInHitBy(SceneObject? emitter) =>
        IsLocalPlayer ? HitRole.Victim
        : emitter?.Get<RenderPlayer>() is { IsLocalPlayer: true } ? HitRole.Attacker
        : HitRole.Bystander;

    /// <summary>Shows one tick of the item's burning or healing.</summary>
    public abstract void RenderDamageOverTimeEffect(ItemDef itemDef);
}
