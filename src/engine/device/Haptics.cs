namespace GameEngine;

public enum HapticPulse { Light, Heavy }

/// <summary>Haptic feedback. A vibration driver subscribes to the pulses; most desktops have none.</summary>
public static class Haptics
{
    public static event Action<HapticPulse>? Played;

    public static void Play(HapticPulse pulse) => Played?.Invoke(pulse);
}
