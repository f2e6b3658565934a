using System.Numerics;

namespace GameEngine;

/// <summary>One cross-section of a <see cref="MeshBuilder.Loft"/>: its height, half width, half depth and forward offset.</summary>
public readonly record struct Girth(float Height, float X, float Z, float Forward = 0);

// Soft bodies of few faces: everything that lives, and most of what it wears.
public sealed partial class MeshBuilder
{
    /// <summary>
    /// Adds an eight-sided solid through the given cross-sections, lowest first. The corner factor sets how boxy it is: 0.41 is round,
    /// 0.8 nearly a box.
    /// </summary>
    public MeshBuilder Loft(ReadOnlySpan<Girth> rings, Color color, float corner = 0.6f, Color? cap = null)
    {
        Span<Vector2> section =
        [
            new(corner, 1), new(1, corner), new(1, -corner), new(corner, -1), new(-corner, -1),
            new(-1, -corner), new(-1, corner), new(-corner, 1),
        ];
        static Vector3 At(Girth ring, Vector2 point) => new(point.X * ring.X, ring.Height, point.Y * ring.Z + ring.Forward);
        for (var level = 1; level < rings.Length; level++)
            for (var i = 0; i < 8; i++)
            {
                Vector2 here = section[i], next = section[(i + 1) % 8];
                Quad(At(rings[level - 1], next), At(rings[level], next), At(rings[level], here), At(rings[level - 1], here), color);
            }
        Span<Vector3> lower = stackalloc Vector3[8], upper = stackalloc Vector3[8];
        for (var i = 0; i < 8; i++)
        {
            lower[7 - i] = At(rings[0], section[i]);
            upper[i] = At(rings[^1], section[i]);
        }
        return Face(upper, cap ?? color).Face(lower, color);
    }

    /// <summary>Adds a box with rounded edges around a centre. Its top may be narrower or wider than its base.</summary>
    public MeshBuilder Pillow(Vector3 middle, Vector3 size, Color color, float round = 0.25f, float top = 1, float corner = 0.6f)
    {
        float x = size.X / 2, y = size.Y / 2, z = size.Z / 2, edge = MathF.Min(MathF.Min(x, y), z) * 2 * round;
        Girth Level(float height, float shrink)
        {
            var wide = 1 + (top - 1) * (height + y) / (2 * y);
            return new(middle.Y + height, x * wide - shrink, z * wide - shrink, middle.Z);
        }
        var before = At;
        At = Matrix4x4.CreateTranslation(middle.X, 0, 0) * before;
        Loft([Level(-y, edge), Level(-y + edge, 0), Level(y - edge, 0), Level(y, edge)], color, corner);
        At = before;
        return this;
    }

    /// <summary>Adds a one-sided, forward-facing patch with rounded corners: eyes, dots, badges.</summary>
    public MeshBuilder Patch(Vector3 middle, Vector2 size, Color color, float corner = 0.45f)
    {
        var half = size / 2;
        Vector3 At(float x, float y) => middle + new Vector3(-x * half.X, y * half.Y, 0);
        return Face(
        [
            At(corner, 1), At(1, corner), At(1, -corner), At(corner, -1), At(-corner, -1), At(-1, -corner), At(-1, corner), At(-corner, 1),
        ], color);
    }
}
