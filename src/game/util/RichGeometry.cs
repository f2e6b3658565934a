using System.Numerics;

namespace Game.Util;

public static class RichGeometry
{
    public static Vector3 Lift(this Vector3 point, float height) => point with { Y = point.Y + height };

    /// <summary>The vector without its height.</summary>
    public static Vector3 OnGround(this Vector3 vector) => vector with { Y = 0 };

    /// <summary>The vector at length 1; zero stays zero.</summary>
    public static Vector3 Normalized(this Vector3 vector) => vector.LengthSquared() < 1e-10f ? Vector3.Zero : Vector3.Normalize(vector);

    /// <summary>The point on the ground.</summary>
    public static Vector3 ToVector3(this Vector2 point) => new(point.X, 0, point.Y);
}
