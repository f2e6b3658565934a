using System.Numerics;

namespace GameEngine;

/// <summary>A solid box in any orientation: walls, ramps, the ground.</summary>
public sealed class BoxCollider(Vector3 size) : Collider
{
    internal override Solid Shape(in Matrix4x4 pose) => Solid.Box(pose, size);
}
