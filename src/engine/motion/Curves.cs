namespace GameEngine;

/// <summary>Easing functions. They map progress from 0 to 1 and may overshoot.</summary>
public static class Curves
{
    public static float Linear(float t) => t;
    public static float InCubic(float t) => t * t * t;
    public static float OutQuad(float t) => t * (2 - t);
    public static float OutCubic(float t) => 1 - MathF.Pow(1 - t, 3);

    /// <summary>Swings a little past the end and back.</summary>
    public static float OutBack(float t)
    {
        const float overshoot = 1.70158f;
        t -= 1;
        return 1 + t * t * ((overshoot + 1) * t + overshoot);
    }

    /// <summary>Springs about the end until it rests there.</summary>
    public static float OutElastic(float t) =>
        t is <= 0 or >= 1 ? Math.Clamp(t, 0, 1) : MathF.Pow(2, -10 * t) * MathF.Sin((t - 0.075f) * MathF.Tau / 0.3f) + 1;

    /// <summary>Alternates between 0 and 1 in the given number of passes. An odd number ends at 1.</summary>
    public static Func<float, float> Flash(int ways) => t =>
    {
        var way = Math.Clamp(t, 0, 1) * ways;
        return 1 - MathF.Abs(way % 2 - 1);
    };

    /// <summary>
    /// A push and the swinging after it: begins and ends at 0, and reaches 1 on the first swing. With an elasticity of 0 it
    /// never swings to the other side. It is a curve by itself, and is added to what rests.
    /// </summary>
    public static Func<float, float> Punch(int swings, float elasticity = 1) => t =>
    {
        if (t is <= 0 or >= 1) return 0;
        var swing = MathF.Sin(t * swings * MathF.PI) * (1 - t) / (1 - 0.5f / swings);
        return swing < 0 ? swing * elasticity : swing;
    };
}
