/*
 * Stores a heading as whole hundredths of a degree and converts it to and from quaternions through
 * Directions. Only the integer Y is serialized, while WrapY shows it in degrees.
 */
using System.Numerics;
using MessagePack;

namespace Game.Battle.Core;

/// <summary>A heading in hundredths of a degree around the vertical axis.</summary>
[MessagePackObject]
public record struct Rotation
{
    public static readonly Rotation Zero;

    [Key(0)] public int Y { get; set; }

    [SerializationConstructor]
    public Rotation() { }

    /// <summary>
    /// Does not bring the angle into one turn: 370 degrees is stored as 37000, which is unequal to
    /// 1000 although the direction is the same.
    /// </summary>
    public Rotation(float y) => Y = Fixed.FromFloat(y);

    [IgnoreMember] public float WrapY { readonly get => Fixed.ToFloat(Y); set => Y = Fixed.FromFloat(value); }

    public readonly Quaternion ToQuaternion() => Directions.Yaw(WrapY);
}

public static class RotationExtensions
{
    public static Rotation ToRotation(this Quaternion q) => new(Directions.YawOf(q));
}
