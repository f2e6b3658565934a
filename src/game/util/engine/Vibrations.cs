using Game.Battle.Server;

namespace Game.Util;

/// <summary>Pulses that the player feels in battle, if he wants them.</summary>
public static class Vibrations
{
    public static void SetLightMode() => Play(HapticPulse.Light);

    public static void SetHeavyMode() => Play(HapticPulse.Heavy);

    static void Play(HapticPulse pulse)
    {
        if (HiveConfig.VibrationEnabled) Haptics.Play(pulse);
    }
}
