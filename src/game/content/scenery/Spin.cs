using System.Numerics;

namespace Game.Content;

/// <summary>Turns its object about its own forward axis.</summary>
public sealed class Spin : Component
{
    public float DegreesPerSecond { get; set; }

    protected override void Update() =>
        Object.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, (float)(Clock.Seconds * DegreesPerSecond % 360 * Math.PI / 180));
}
