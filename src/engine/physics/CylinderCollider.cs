using System.Numerics;

namespace GameEngine;

/// <summary>A solid upright cylinder: trunks, barrels, pillars.</summary>
public sealed class CylinderCollider(float radius, float height) : Collider
{
    internal override Solid Shape(in Matrix4x4 pose) => Solid.Round(SolidKind.Cylinder, pose, radius, height);
}
