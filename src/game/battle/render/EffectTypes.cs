namespace Game.Battle.Render;

public enum BloodType { Arterial, Impact, Smash }

public enum ExplosionType { Trap, Grenade }

public enum ThrowableBulletType { Grenade, GunGrenade, Molotov }

/// <summary>The kind of tracer and muzzle flare of a gun.</summary>
public enum BulletObjectType { Pistol, Assault, Machinegun, Shotgun, SMG, Sniper, GrenadeGun, FlameGun, Arrow }

/// <summary>The kind of a number that flies off an actor.</summary>
public enum DamageType { Base, Critical, Miss, DotDamage, DotHealth }
