using Game.Actors;
using Game.Battle.Server;

namespace Game.Battle.Core;

/// <summary>
/// What a gun can do beyond its figures. A skill lives as long as the trigger is held; one that takes part
/// adds its flag to the shot's mechanics.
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

    /// <summary>Extra damage of a shot.</summary>
    public virtual int GetDamage(int baseDamage, bool isCritical, ref GunMechanicType mechanicTypes) => 0;

    /// <summary>Health the shooter gains by a kill.</summary>
    public virtual int GetHealth(ref GunMechanicType mechanicTypes) => 0;

    /// <summary>Bullets the gun gains by a kill.</summary>
    public virtual int GetBullets(ref GunMechanicType mechanicTypes) => 0;

    /// <summary>Extra chance of a critical hit.</summary>
    public virtual float GetCriticalRate(int shots, ref GunMechanicType mechanicTypes) => 0;

    /// <summary>Seconds taken off the time between two shots. Asking twice changes nothing.</summary>
    public virtual float GetExtraAttackInterval(int shots, ref GunMechanicType mechanicTypes) => 0;

    public void SetTarget(IActorBody? target) => this.target = target;

    /// <summary>The record of the target if it is a player.</summary>
    protected Player? TargetPlayer => target?.ActorType == ActorType.Player ? HiveMemory.World?.GetPlayer(target.Identity) : null;

    // In 32 bits all through: a tenth of 10 is 1, and not a little more that would round up to 2.
    protected static int Ceil(float value) => (int)MathF.Ceiling(value);

    /// <summary>What most skills do: where the condition holds, the share P1 of something comes on top, and the flag tells of it.</summary>
    protected int Gain(bool applies, float of, GunMechanicType flag, ref GunMechanicType mechanicTypes)
    {
        if (!applies) return 0;
        mechanicTypes |= flag;
        return Ceil(P1 * of);
    }

    protected static bool IsBelow(float share, Player? player) => player != null && share * player.MaxHealth() > player.Health;
}
