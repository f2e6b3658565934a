using System.Numerics;

namespace GameEngine;

/// <summary>The six planes that bound what a camera or a light sees.</summary>
readonly struct Frustum
{
    readonly Vector4 left, right, lower, upper, near, far;

    public Frustum(in Matrix4x4 m)
    {
        Vector4 x = new(m.M11, m.M21, m.M31, m.M41), y = new(m.M12, m.M22, m.M32, m.M42);
        Vector4 z = new(m.M13, m.M23, m.M33, m.M43), w = new(m.M14, m.M24, m.M34, m.M44);
        left = Plane(w + x);
        right = Plane(w - x);
        lower = Plane(w + y);
        upper = Plane(w - y);
        near = Plane(w + z);
        far = Plane(w - z);
    }

    static Vector4 Plane(Vector4 p) => p / MathF.Max(new Vector3(p.X, p.Y, p.Z).Length(), 1e-9f);

    /// <summary>Tests a box along the world's axes, given by half its size. It fits wide, flat things far better than a sphere.</summary>
    public bool Sees(Vector3 middle, Vector3 extents)
    {
        Vector4 p = new(middle, 1), half = new(extents, 0);
        bool Inside(Vector4 plane) => Vector4.Dot(plane, p) > -Vector4.Dot(Vector4.Abs(plane), half);
        return Inside(left) && Inside(right) && Inside(lower) && Inside(upper) && Inside(near) && Inside(far);
    }

    public bool Sees(Vector3 middle, float radius)
    {
        var p = new Vector4(middle, 1);
        return Vector4.Dot(left, p) > -radius && Vector4.Dot(right, p) > -radius && Vector4.Dot(lower, p) > -radius
            && Vector4.Dot(upper, p) > -radius && Vector4.Dot(near, p) > -radius && Vector4.Dot(far, p) > -radius;
    }
}
