/*
 * Compares numbers and vectors within a tolerance and rounds to whole numbers. Vectors are
 * compared component by component, so the tolerance bounds each axis and not the distance between
 * the points. The zero tests use the fixed epsilon, while the other comparisons take theirs from
 * the caller; a difference exactly as large as the tolerance still counts as equal.
 */
using System.Numerics;

namespace Game.Util;

/// <summary>Comparisons with a tolerance, and rounding to whole numbers, halves to the even one.</summary>
public static class RichNumber
{
    public const float EpsilonF = 1e-6f;
    public const double Epsilon = EpsilonF;

    public static bool IsEqualsDouble(double x, double y, double p) => Math.Abs(x - y) <= p;
    public static bool IsEqualsFloat(float x, float y, float p) => MathF.Abs(x - y) <= p;

    public static bool IsZeroDouble(double x) => Math.Abs(x) <= Epsilon;
    public static bool IsZeroFloat(float x) => MathF.Abs(x) <= EpsilonF;

    /// <summary>
    /// Lets a fall short of b by up to epsilon: with epsilon 0.25, 0.75 still passes against 1.
    /// </summary>
    public static bool GreaterOrEquals(float a, float b, float epsilon) => a >= b - epsilon;

    /// <summary>
    /// 2.5 gives 2 and 3.5 gives 4, whereas a bare cast would cut 3.9 down to 3.
    /// </summary>
    public static int ToInt(float value) => (int)MathF.Round(value);
    public static int ToInt(double value) => (int)Math.Round(value);
    public static long ToLong(double value) => (long)Math.Round(value);

    public static bool IsEqual(Vector3 a, Vector3 b, float p) =>
        IsEqualsFloat(a.X, b.X, p) && IsEqualsFloat(a.Y, b.Y, p) && IsEqualsFloat(a.Z, b.Z, p);

    public static bool IsEqual(Vector2 a, Vector2 b, float epsilon) =>
        IsEqualsFloat(a.X, b.X, epsilon) && IsEqualsFloat(a.Y, b.Y, epsilon);

    /// <summary>Puts the fill value in the place of each component that is zero.</summary>
    public static Vector3 ToVector3(float fill, Vector3 vector) => new(
        IsZeroFloat(vector.X) ? fill : vector.X,
        IsZeroFloat(vector.Y) ? fill : vector.Y,
        IsZeroFloat(vector.Z) ? fill : vector.Z);
}
