using System.Numerics;
using Game.Battle.Core;

namespace Game.Battle.Render;

/// <summary>The force with which a killed player or zombie is thrown.</summary>
static class KillPush
{
    public const float PlayerBlastFactor = 1.25f, ZombieBlastFactor = 1.5f;

    const float MinStrength = 12000, MaxStrength = 15000;

    // Negative pitches point upwards.
    const float WeaponPitch = -20, NoKillerPitch = -45, ThrowablePitch = -50, TrapPitch = -75;

    /// <param name="killer">Null when the zone, a zombie or somebody unseen did it.</param>
    /// <param name="fromOrigin">From where the kill came, the centre of a blast, to the victim.</param>
    public static Vector3 Calculate(SceneObject? killer, ItemDef? weapon, Vector3 fromOrigin, float blastFactor)
    {
        var strength = Chance.Float(MinStrength, MaxStrength);
        if (killer == null) return Push(NoKillerPitch, Chance.Int(0, 360), strength / 2);
        if (weapon == null || !weapon.IsThrowable() && !weapon.IsTrap()) return Push(WeaponPitch, killer.Yaw, strength);

        var away = fromOrigin.OnGround();
        var radius = weapon.MaxAngle;
        var nearness = away.Length() < radius ? 1 - away.Length() / radius : 0;
        return Push(weapon.IsTrap() ? TrapPitch : ThrowablePitch, Directions.YawOf(away), strength * nearness * blastFactor);
    }

    static Vector3 Push(float pitch, float yaw, float strength) =>
        Vector3.Transform(Vector3.UnitZ, Directions.Euler(pitch, yaw)) * strength;
}
