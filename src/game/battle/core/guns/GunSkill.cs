using Game.Actors;
using Game.Battle.Server;

namespace Game.Battle.Core;

/// <summary>
/// A special property of a gun. A new instance is created each time the trigger is pressed. A skill that
/// takes effect adds its flag to the shot's mechanics.
/// </summary>
public class GunSkill(Player emitter, Item gun, ItemDef gunDef, GunSkillDef? gunSkillDef)
{
    protected readonly Player emitter = emitter;
    protected readonly Item gun = gun;
    protected readonly ItemDef gunDef = gunDef;
    protected IActorBody? target;

    protected float P1 => gunSkillDef!.Param1;

    protected float P2 => gunSkillDef!.Param2;

    protected float P3 => gunSkillDef!.Param3;

    /// <summary>Additional damage of a shot.</summary>
    public virtual int GetDamage(int baseDamage, bool isCritical, ref GunMechanicType mechanicTypes) => 0;

    /// <summary>Health that the shooter gains for a kill.</summary>
    public virtual int GetHealth(ref GunMechanicType mechanicTypes) => 0;

    /// <summary>Bullets that the gun gains for a kill.</summary>
    public virtual int GetBullets(ref GunMechanicType mechanicTypes) => 0;

    /// <summary>Additional chance of a critical hit.</summary>
    public virtual float GetCriticalRate(int shots, ref GunMechanicType mechanicTypes) => 0;

    /// <summary>The reduction of the time between two shots, in seconds. Repeated calls for one shot return the same value.</summary>
    public virtual float GetExtraAttackInterval(int shots, ref GunMechanicType mechanicTypes) => 0;

    public void SetTarget(IActorBody? target) => this.target = target;

    /// <summary>The target's record, or null when the target is a zombie.</summary>
    protected Player? TargetPlayer => target?.ActorType == ActorType.Player ? HiveMemory.World?.GetPlayer(target.Identity) : null;

    // Single precision on purpose: in double precision 0.1 × 10 would come out above 1 and round up to 2.
    protected static int Ceil(float value) => (int)MathF.Ceiling(value);

    /// <summary>The common pattern: when the condition holds, adds the share P1 of the base value and sets the flag.</summary>
    protected int Gain(bool applies, float of, GunMechanicType flag, ref GunMechanicType mechanicTypes)
    {
        if (!applies) return 0;
        mechanicTypes |= flag;
        return Ceil(P1 * of);
    }

    protected static bool IsBelow(float share, Player? player) => player != null && share * player.MaxHealth() > player.Health;
}
