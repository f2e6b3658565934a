using System.Numerics;

namespace Game.Util;

public static class RichGeometry
{
    public static Vector3 Lift(this Vector3 point, float height) => point with { Y = point.Y + height };

    /// <summary>The point on the ground.</summary>
    public static Vector3 ToVector3(this Vector2 point) => new(point.X, 0, point.Y);
}
