namespace GameEngine;

public enum HapticPulse { Light, Heavy }

/// <summary>Pulses that the player feels. Whoever drives a motor listens; most desktops have none.</summary>
public static class Haptics
{
    public static event Action<HapticPulse>? Played;

    public static void Play(HapticPulse pulse) => Played?.Invoke(pulse);
}
