namespace Game.Battle.Core;

public sealed class ShotTrigger : DirectTrigger<ShotTrigger.Arg>
{
    /// <summary>A single shot, completed step by step while it is resolved.</summary>
    public sealed class Arg(byte emitter, bool isAutoFire, int nextShotInterval)
    {
        public byte Emitter { get; } = emitter;

        public byte Target { get; set; }

        public ShotParam ShotParams { get; set; } = isAutoFire ? ShotParam.AutoFire : ShotParam.None;

        public int Damage { get; set; }

        public int HitsCount { get; set; }

        public int CriticalHitsCount { get; set; }

        public GunMechanicType MechanicTypes { get; set; }

        /// <summary>The time until this gun can fire again, in ms.</summary>
        public int NextShotInterval { get; } = nextShotInterval;

        public void SetPlayerTarget(byte target)
        {
            Target = target;
            ShotParams |= ShotParam.Player;
        }

        public void SetZombieTarget(byte target)
        {
            Target = target;
            ShotParams |= ShotParam.Zombie;
        }

        /// <summary>Adds the damage of one bullet or pellet.</summary>
        public void SetDamage(int damage, bool isCritical)
        {
            Damage += damage;
            if (damage > 0) HitsCount++;
            if (isCritical) CriticalHitsCount++;
        }

        public void SetMechanicTypes(GunMechanicType types) => MechanicTypes = types;
    }
}
