namespace Game.Battle.Render;

/// <summary>Clamped float arithmetic for the battle scene.</summary>
public static class MathExtensions
{
    public const float EpsilonF = RichNumber.EpsilonF;

    public static float Clamp01(float value) => Math.Clamp(value, 0, 1);

    /// <summary>Interpolates linearly, never beyond either end.</summary>
    public static float Lerp(float a, float b, float t) => a + (b - a) * Clamp01(t);

    public static bool IsEqualsFloat(float x, float y, float precision) => RichNumber.IsEqualsFloat(x, y, precision);

    public static bool IsZeroFloat(float x) => RichNumber.IsZeroFloat(x);
}
