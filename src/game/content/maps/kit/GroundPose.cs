using System.Numerics;

namespace Game.Content.Maps;

/// <summary>A position (x, z) on the ground and a yaw in degrees.</summary>
public readonly record struct GroundPose(Vector2 Position, float Yaw = 0)
{
    /// <summary>The same pose after half a turn about the middle of the map.</summary>
    public GroundPose Opposite => new(-Position, Yaw + 180);

    /// <summary>Converts a point from this pose's own space.</summary>
    public Vector2 Apply(Vector2 local)
    {
        var forward = Heading(Yaw);
        return Position + new Vector2(forward.Y, -forward.X) * local.X + forward * local.Y;
    }

    public GroundPose Apply(GroundPose local) => new(Apply(local.Position), Yaw + local.Yaw);

    public Block Apply(Block local, float scale = 1) => new(
        Apply(local.Middle.Flat() * scale).AtHeight(local.Middle.Y * scale), local.Size * scale, Yaw + local.Yaw, local.IsRound);

    /// <summary>
    /// The unit vector of a yaw. It is rounded, because the last digit of a sine differs between machines and a map must not.
    /// </summary>
    public static Vector2 Heading(float yaw)
    {
        const double steps = 1 << 16;
        var (sin, cos) = Math.SinCos(yaw * Math.PI / 180);
        return new((float)(Math.Round(sin * steps) / steps), (float)(Math.Round(cos * steps) / steps));
    }

    /// <summary>The yaw of a direction, rounded for the same reason.</summary>
    public static float YawOf(Vector2 direction) => (float)Math.Round(Math.Atan2(direction.X, direction.Y) * 180 / Math.PI, 2);
}

/// <summary>Conversions between points in space and points (x, z) on the ground.</summary>
public static class GroundPoints
{
    public static Vector2 Flat(this Vector3 point) => new(point.X, point.Z);

    public static Vector3 AtHeight(this Vector2 point, float height = 0) => new(point.X, height, point.Y);

    internal static Vector2[] ToPoints(this IEnumerable<(float X, float Z)> points) => [.. points.Select(p => new Vector2(p.X, p.Z))];
}
