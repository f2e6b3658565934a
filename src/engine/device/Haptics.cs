namespace GameEngine;

public enum HapticPulse { Light, Heavy }

/// <summary>Haptic feedback. A vibration driver subscribes to the pulses; most desktops have none.</summary>
public static class Haptics
{
    public static event Action<HapticPulse>? Played;

    /// <summary>A driver is there, so that the player can feel the pulses.</summary>
    public static bool IsAvailable => Played != null;

    public static void Play(HapticPulse pulse) => Played?.Invoke(pulse);

    internal static void Reset() => Played = null;
}
