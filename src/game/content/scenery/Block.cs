using System.Numerics;

namespace Game.Content;

/// <summary>Something solid that bodies and shots meet: a turned box, or an upright cylinder as wide as the box.</summary>
/// <param name="Middle">Of the whole solid.</param>
/// <param name="Yaw">In degrees.</param>
public readonly record struct Block(Vector3 Middle, Vector3 Size, float Yaw = 0, bool IsRound = false)
{
    /// <summary>Whether a place on the ground lies within it, or so near to it.</summary>
    public bool Covers(Vector3 place, float near = 0)
    {
        float x = place.X - Middle.X, z = place.Z - Middle.Z, reach = (Size.X + Size.Z) / 2 + near * 1.5f;
        if (x * x + z * z > reach * reach) return false; // most are far away
        var local = Vector3.Transform(place - Middle, Quaternion.Inverse(Directions.Yaw(Yaw)));
        if (IsRound) return new Vector2(local.X, local.Z).Length() < Size.X / 2 + near;
        return MathF.Abs(local.X) < Size.X / 2 + near && MathF.Abs(local.Z) < Size.Z / 2 + near;
    }

    public Collider ToCollider() => IsRound
        ? new CylinderCollider(Size.X / 2, Size.Y) { Center = Middle }
        : new BoxCollider(Size) { Center = Middle, Rotation = Directions.Yaw(Yaw) };
}
