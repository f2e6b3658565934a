using System.Numerics;
using Game.Util;

namespace LocalBackend;

/// <summary>Draws from a generator of the caller's own: the backend's threads must not use the game's <c>Chance</c>.</summary>
static class RandomExtensions
{
    public static T Pick<T>(this Random random, IReadOnlyList<T> items) => items[random.Next(items.Count)];

    public static T PickWeighted<T>(this Random random, IEnumerable<T> items, Func<T, int> weight)
    {
        var left = random.Next(items.Sum(weight));
        return items.First(item => (left -= weight(item)) < 0);
    }

    public static Vector2 InCircle(this Random random, float radius)
    {
        var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
        return new Vector2(cos, sin) * (radius * MathF.Sqrt(random.NextSingle()));
    }

    /// <summary>The items in random order without end: none comes again before all have come. Empty when there are none.</summary>
    public static IEnumerable<T> Cycle<T>(this Random random, IReadOnlyList<T> items)
    {
        while (items.Count > 0)
            foreach (var item in items.Randomize(random)) yield return item;
    }
}
