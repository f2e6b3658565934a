using System.Numerics;
using MessagePack;

namespace Game.Battle.Core;

/// <summary>A point in space in hundredths of a map unit; Y is the height.</summary>
[MessagePackObject]
public record struct Position3
{
    public static readonly Position3 Zero;

    [Key(0)] public int X { get; set; }
    [Key(1)] public int Y { get; set; }
    [Key(2)] public int Z { get; set; }

    [SerializationConstructor]
    public Position3() { }

    public Position3(float x, float y, float z)
    {
        X = Fixed.FromFloat(x);
        Y = Fixed.FromFloat(y);
        Z = Fixed.FromFloat(z);
    }

    [IgnoreMember] public float WrapX { readonly get => Fixed.ToFloat(X); set => X = Fixed.FromFloat(value); }
    [IgnoreMember] public float WrapY { readonly get => Fixed.ToFloat(Y); set => Y = Fixed.FromFloat(value); }
    [IgnoreMember] public float WrapZ { readonly get => Fixed.ToFloat(Z); set => Z = Fixed.FromFloat(value); }

    public readonly Vector3 ToVector3() => new(WrapX, WrapY, WrapZ);

    /// <summary>The point on the ground as (x, z, 0), for calculations on the flat map.</summary>
    public readonly Vector3 ToVector2() => new(WrapX, WrapZ, 0);

    public readonly Position2 ToPosition2() => new(WrapX, WrapZ);

    public static float Distance(Position3 a, Position3 b) => Vector3.Distance(a.ToVector3(), b.ToVector3());
}

public static class Position3Extensions
{
    public static Position3 ToPosition3(this Vector3 v) => new(v.X, v.Y, v.Z);
    public static Position2 ToPosition2(this Vector3 v) => new(v.X, v.Z);
}
