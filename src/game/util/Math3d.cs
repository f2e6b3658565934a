using System.Numerics;

namespace Game.Util;

public static class Math3d
{
    const float ToRadians = 0.017453292f;

    /// <summary>The direction on the ground that a yaw in degrees looks in.</summary>
    public static Vector3 ToXZDirection(float angle) => new(MathF.Sin(angle * ToRadians), 0, MathF.Cos(angle * ToRadians));

    public static float AngleInRad(Vector3 a, Vector3 b) => MathF.Atan2(b.Y - a.Y, b.X - a.X);

    /// <summary>From up, counter-clockwise, 0 to 360: the turn of a picture at a that points at b.</summary>
    public static float AngleInDeg(Vector3 a, Vector3 b)
    {
        var angle = AngleInRad(a, b) * 180 / MathF.PI - 90;
        return angle < 0 ? angle + 360 : angle;
    }
}
