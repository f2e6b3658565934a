using System.Numerics;

namespace GameEngine;

/// <summary>The frame loop's random number generator. Seeding it makes a run reproducible.</summary>
public static class Chance
{
    static Random dice = new();

    public static void Seed(int seed) => dice = new Random(seed);

    /// <summary>From the lower bound up to, but not including, the upper one.</summary>
    public static int Int(int min, int max) => max <= min ? min : dice.Next(min, max);

    /// <summary>Between two bounds in any order, both included.</summary>
    public static float Float(float a, float b) => a + (b - a) * Float();

    /// <summary>Between 0 and 1, both included.</summary>
    public static float Float() => dice.Next(1 << 24) / (float)((1 << 24) - 1);

    /// <summary>Evenly spread over the disc of radius 1.</summary>
    public static Vector2 InsideUnitCircle()
    {
        var angle = Float() * MathF.Tau;
        var radius = MathF.Sqrt(Float());
        return new(MathF.Cos(angle) * radius, MathF.Sin(angle) * radius);
    }
}
