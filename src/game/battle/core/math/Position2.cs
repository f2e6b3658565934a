/*
 * Stores a ground point as whole hundredths and converts to float vectors for calculations. Only X
 * and Z are serialized; the Wrap properties show the same values in map units. Distance, Lerp and
 * the random offset work on float vectors, and results that are points again are cut back to
 * hundredths by the constructor.
 */
using System.Numerics;
using MessagePack;

namespace Game.Battle.Core;

/// <summary>A point on the ground in hundredths of a map unit, which is compact and identical on every machine.</summary>
[MessagePackObject]
public record struct Position2
{
    /// <summary>
    /// Never assigned, so it keeps the default value with both coordinates 0.
    /// </summary>
    public static readonly Position2 Zero;

    [Key(0)] public int X { get; set; }
    [Key(1)] public int Z { get; set; }

    [SerializationConstructor]
    public Position2() { }

    public Position2(float x, float z)
    {
        // The cast cuts towards zero instead of rounding: 1.239 becomes 123 and -1.239 becomes
        // -123.
        X = Fixed.FromFloat(x);
        Z = Fixed.FromFloat(z);
    }

    [IgnoreMember] public float WrapX { readonly get => Fixed.ToFloat(X); set => X = Fixed.FromFloat(value); }
    [IgnoreMember] public float WrapZ { readonly get => Fixed.ToFloat(Z); set => Z = Fixed.FromFloat(value); }

    public readonly Vector2 ToVector2() => new(WrapX, WrapZ);
    public readonly Vector3 ToVector3() => new(WrapX, 0, WrapZ);
    public readonly Position3 ToPosition3() => ToVector3().ToPosition3();

    /// <summary>
    /// Measured in map units, not hundredths: points whose X values are 0 and 300 at the same Z are
    /// about 3 apart.
    /// </summary>
    public static float Distance(Position2 a, Position2 b) => Vector2.Distance(a.ToVector2(), b.ToVector2());

    /// <summary>
    /// Limits t to 0 to 1, so the result does not run past either end.
    /// </summary>
    public static Position2 Lerp(Position2 a, Position2 b, float t) =>
        Vector2.Lerp(a.ToVector2(), b.ToVector2(), Math.Clamp(t, 0, 1)).ToPosition2();

    /// <summary>A random point on the circle with this radius.</summary>
    public readonly Position2 GetNearbyRandomPosition(float radius) =>
        (ToVector3() + Directions.OnGround(Chance.Float() * 360) * radius).ToPosition2();
}

public static class Position2Extensions
{
    /// <summary>
    /// The vector's Y becomes Z here, since flat vectors hold the ground coordinates as (x, z).
    /// </summary>
    public static Position2 ToPosition2(this Vector2 v) => new(v.X, v.Y);
}
