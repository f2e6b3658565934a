namespace Game.Battle.Render;

public enum BloodType { Arterial, Impact, Smash }

public enum ExplosionType { Trap, Grenade }

public enum ThrowableBulletType { Grenade, GunGrenade, Molotov }
