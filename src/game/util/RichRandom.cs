using System.Numerics;

namespace Game.Util;

public static class RichRandom
{
    /// <summary>From min up to, but not including, max.</summary>
    public static int NextRange(int min, int max) => Chance.Int(min, max);

    public static Color NextColor() => Color.Hsv(Chance.Float(), Chance.Float(), Chance.Float());

    /// <summary>To one of the sides, or, twice as often, back.</summary>
    public static Vector3 RandomDirection(SceneObject transform) => Chance.Int(0, 4) switch
    {
        2 => transform.Right,
        3 => -transform.Right,
        _ => -transform.Forward,
    };

    /// <summary>Up to 32 random hex digits.</summary>
    public static string Str(int size) => Guid.NewGuid().ToString("N")[..size];

    /// <summary>Runs the second action with the probability p, otherwise the first.</summary>
    public static void Select(Action first, Action second, float p)
    {
        if (p <= Chance.Float()) first();
        else second();
    }
}
