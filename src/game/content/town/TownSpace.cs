using System.Numerics;

namespace Game.Content.Town;

/// <summary>The way from the town's model, in map units with y up, to its picture, which sees it from above at a slant.</summary>
public static class TownSpace
{
    /// <summary>The picture's size: the widest zoom shows all of its height, and a 21:9 window nearly all of its width.</summary>
    public static readonly Vector2 Size = new(44, 17.92f);

    public const float Pitch = 35, Scale = 0.5f;

    public static readonly Vector3 Offset = new(0, -0.8f, 0);
    public static readonly Quaternion Rotation = Directions.Euler(-Pitch, 0);

    /// <summary>From the model to the picture.</summary>
    public static readonly Matrix4x4 View =
        Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateFromQuaternion(Rotation) * Matrix4x4.CreateTranslation(Offset);

    public static Vector3 ToPicture(Vector3 point) => Vector3.Transform(point, View);

    /// <summary>The model's point at a distance <paramref name="z"/> that is seen at a point of the picture.</summary>
    public static Vector3 SeenAt(float x, float y, float z) =>
        new(x / Scale, (y - ToPicture(new(0, 0, z)).Y) / (Scale * MathF.Cos(float.DegreesToRadians(Pitch))), z);
}
