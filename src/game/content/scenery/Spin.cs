using System.Numerics;

namespace Game.Content;

/// <summary>Turns its object on and on.</summary>
public sealed class Spin : Component
{
    public float DegreesPerSecond { get; set; }

    /// <summary>Its own forward axis, unless told otherwise.</summary>
    public Vector3 Axis { get; init; } = Vector3.UnitZ;

    protected override void Update() =>
        Object.LocalRotation = Quaternion.CreateFromAxisAngle(Axis, (float)(Clock.Seconds * DegreesPerSecond % 360 * Math.PI / 180));
}
