using System.Numerics;

namespace Game.Content.Maps;

/// <summary>
/// Chance that depends only on where it is asked. Unlike a sequence of random numbers, it leaves the rest of a map as it is when one
/// place changes. All values lie between 0 and 1.
/// </summary>
static class Noise
{
    public static float At(int x, int z, int seed)
    {
        var n = (uint)(x * 374761393 + z * 668265263 + seed * 1442695041);
        n = (n ^ n >> 13) * 1274126177;
        n = (n ^ n >> 16) * 2246822519;
        return (n >> 8) / 16777216f;
    }

    public static float At(Vector2 point, int seed) => At((int)MathF.Round(point.X * 7), (int)MathF.Round(point.Y * 7), seed);

    /// <summary>Changes gently, over distances of about 1.</summary>
    public static float Smooth(Vector2 point, int seed)
    {
        int x = (int)MathF.Floor(point.X), z = (int)MathF.Floor(point.Y);
        static float Mix(float a, float b, float t) => a + (b - a) * t * t * (3 - 2 * t);
        var south = Mix(At(x, z, seed), At(x + 1, z, seed), point.X - x);
        var north = Mix(At(x, z + 1, seed), At(x + 1, z + 1, seed), point.X - x);
        return Mix(south, north, point.Y - z);
    }

    /// <summary>A corner of a grid of unit squares, pushed by at most <paramref name="jitter"/> along each axis.</summary>
    public static Vector2 Jittered(int x, int z, int seed, float jitter) =>
        new(x + (At(x, z, seed) * 2 - 1) * jitter, z + (At(x, z, seed + 1) * 2 - 1) * jitter);

    /// <summary>One point for each square of a grid over a rectangle.</summary>
    public static IEnumerable<Vector2> Points(Vector2 min, Vector2 max, float spacing, int seed)
    {
        for (var z = (int)MathF.Floor(min.Y / spacing); z * spacing < max.Y + spacing; z++)
            for (var x = (int)MathF.Floor(min.X / spacing); x * spacing < max.X + spacing; x++)
            {
                var point = Vector2.Round(Jittered(x, z, seed, 0.45f) * spacing * 20) / 20;
                if (point.X >= min.X && point.X < max.X && point.Y >= min.Y && point.Y < max.Y) yield return point;
            }
    }
}
