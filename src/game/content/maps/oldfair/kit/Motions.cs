using System.Numerics;

namespace Game.Content.Maps.OldFair;

/// <summary>How the things of the fair move. Speeds are in degrees a second, periods in seconds.</summary>
static class Motions
{
    /// <summary>The angle of a worn ride, which drags and picks up again as it turns.</summary>
    public static float Creak(float seconds, float speed) => (seconds + MathF.Sin(seconds * 1.3f) * 0.55f) * speed;

    public static Motion Turning(Vector3 at, float speed) => seconds => (at, Directions.Yaw(Creak(seconds, speed)));

    /// <summary>Turns like a wheel that faces the camera.</summary>
    public static Motion Wheeling(Vector3 at, float speed) => seconds => (at, Directions.Euler(0, 0, Creak(seconds, speed)));

    /// <summary>Swings to the left and right.</summary>
    public static Motion Swinging(Vector3 at, float degrees, float period) =>
        seconds => (at, Directions.Euler(0, 0, Wave(seconds, period) * degrees));

    /// <summary>Drifts up and down, and turns a little.</summary>
    public static Motion Floating(Vector3 at, float height, float period) => seconds =>
        (at + new Vector3(0, Wave(seconds, period) * height, 0), Directions.Euler(0, Wave(seconds, period * 2.3f) * 22));

    /// <summary>Goes round an oval clockwise, facing the way it goes.</summary>
    public static Motion Circling(Vector3 center, float radiusX, float radiusZ, float speed, float firstYaw = 0) => seconds =>
    {
        var (radii, yaw) = (new Vector3(radiusX, 0, radiusZ), firstYaw + seconds * speed);
        return (center + Directions.OnGround(yaw) * radii, Directions.LookRotation(Directions.OnGround(yaw + 90) * radii));
    };

    public static float Wave(float seconds, float period) => MathF.Sin(seconds * MathF.Tau / period);
}
