using System.Numerics;

namespace Game.Content;

/// <summary>
/// Where a thing is held, measured from the hips: at ease and aimed. The left hand grasps it in front of the right one, or
/// leaves it alone.
/// </summary>
/// <param name="Twist">How far the upper body turns away behind it when it is aimed.</param>
sealed record HoldStyle(Vector3 Carry, Vector3 CarryTurn, Vector3? CarryLeft, Vector3 Aim, Vector3? AimLeft, float Twist)
{
    static readonly HoldStyle[] all =
    [
        new(new(0.36f, 0.02f, 0.1f), new(60, 0, 0), null, new(0.3f, 0.2f, 0.28f), null, 0),
        new(new(0.33f, 0.08f, 0.18f), new(38, -12, 0), null, new(0.07f, 0.4f, 0.38f), new(-0.04f, -0.03f, 0.01f), 0),
        new(new(0.2f, 0.16f, 0.25f), new(20, -38, 0), new(0, -0.01f, 0.2f), new(0.14f, 0.36f, 0.3f), new(0, -0.01f, 0.2f), 22),
        new(new(0.2f, 0.1f, 0.2f), new(18, -52, 0), new(0, 0, 0.28f), new(0.17f, 0.36f, 0.22f), new(0, 0, 0.28f), 36),
        new(new(0.19f, 0.12f, 0.22f), new(16, -48, 0), new(0, 0, 0.26f), new(0.17f, 0.38f, 0.22f), new(0, 0, 0.26f), 34),
        new(new(0.4f, 0.2f, 0.2f), new(-66, 48, 0), null, new(0.18f, 0.42f, 0.18f), new(0, 0, 0.29f), 40),
        new(new(0.27f, 0.08f, 0.14f), new(6, -24, 0), new(-0.02f, 0.1f, 0.22f), new(0.26f, 0.14f, 0.2f), new(-0.02f, 0.1f, 0.22f), 26),
        new(new(0.36f, 0.04f, 0.14f), new(10, 0, 0), null, new(0.33f, 0.3f, 0.24f), null, 0),
        new(new(0.26f, 0.4f, 0.2f), new(-16, 0, 0), null, new(0.22f, 0.44f, 0.22f), new(-0.03f, -0.02f, 0.16f), 20),
        new(new(0.25f, 0.06f, 0.2f), new(14, -26, 0), new(0, 0, 0.26f), new(0.24f, 0.16f, 0.24f), new(0, 0, 0.26f), 28),
    ];

    public static HoldStyle Of(int pose) => all[pose > 0 && pose < all.Length ? pose : 0];
}
