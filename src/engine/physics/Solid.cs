/*
 * Turns a pose and sizes into a world-space shape and answers two questions about it: where a ray
 * enters it, and how far a vertical segment is from its surface. Box and Round work out centre,
 * half sizes, axes and bounds once, and the queries only read them. Enters moves the ray to the
 * centre and hands it to one routine per kind. Distance splits height from the horizontal plane
 * for upright shapes and works in box space for tilted boxes. Both factories leave LayerBit at 0,
 * which matches no mask, so Collider sets it before the solid goes into a grid.
 */
using System.Numerics;

namespace GameEngine;

/// <summary>
/// A new kind needs its own branch in Enters, where whatever is neither box nor cylinder counts as
/// a capsule, and in Distance, whose last path is the cylinder.
/// </summary>
enum SolidKind : byte { Box, Cylinder, Capsule }

/// <summary>A collision shape in world space: an oriented box, or an upright cylinder or capsule.</summary>
struct Solid
{
    public SolidKind Kind;
    /// <summary>The box is rotated about the vertical axis only.</summary>
    public bool IsUpright;
    /// <summary>1 shifted left by the layer.</summary>
    public int LayerBit;
    public Vector3 Center;
    /// <summary>Half the sizes of a box; of the others the radius (X, Z) and half the height (Y).</summary>
    public Vector3 Half;
    public Vector3 AxisX, AxisY, AxisZ;
    /// <summary>
    /// The grid picks squares and rejects solids by these bounds, so they must enclose the whole
    /// shape.
    /// </summary>
    public Vector3 Min, Max;

    public readonly float Top => Max.Y;

    public static Solid Box(in Matrix4x4 pose, Vector3 size)
    {
        // The rows of the matrix are the object's axes in world space, and their lengths are its
        // scales. A size of 2 under a scale of 3 gives a half size of 3.
        var x = new Vector3(pose.M11, pose.M12, pose.M13);
        var y = new Vector3(pose.M21, pose.M22, pose.M23);
        var z = new Vector3(pose.M31, pose.M32, pose.M33);
        var scale = new Vector3(x.Length(), y.Length(), z.Length());
        // An axis scaled to zero has no direction; a world axis replaces it, because dividing by
        // zero would put NaN into the solid.
        var solid = new Solid
        {
            Kind = SolidKind.Box,
            Center = pose.Translation,
            Half = size * scale / 2,
            AxisX = scale.X > 0 ? x / scale.X : Vector3.UnitX,
            AxisY = scale.Y > 0 ? y / scale.Y : Vector3.UnitY,
            AxisZ = scale.Z > 0 ? z / scale.Z : Vector3.UnitZ,
        };
        // Allows about a quarter of a degree of tilt. A box turned upside down has a Y of -1 here
        // and takes the tilted path.
        solid.IsUpright = solid.AxisY.Y > 0.99999f;
        // Adds up how far the three half axes extend along each world axis. With half sizes of 1
        // and a turn of 45 degrees about the vertical, X reaches 0.71 + 0.71 = 1.41.
        var reach = Vector3.Abs(solid.AxisX) * solid.Half.X + Vector3.Abs(solid.AxisY) * solid.Half.Y
            + Vector3.Abs(solid.AxisZ) * solid.Half.Z;
        solid.Min = solid.Center - reach;
        solid.Max = solid.Center + reach;
        return solid;
    }

    /// <summary>Stays upright however its object is turned.</summary>
    public static Solid Round(SolidKind kind, in Matrix4x4 pose, float radius, float height)
    {
        // Row lengths keep the scale and drop the rotation. The X scale alone decides the radius.
        var wide = new Vector3(pose.M11, pose.M12, pose.M13).Length();
        var tall = new Vector3(pose.M21, pose.M22, pose.M23).Length();
        var half = new Vector3(radius * wide, height * tall / 2, radius * wide);
        // The height includes both round ends, so radius 1 with height 1 becomes a ball. Without
        // this the straight part could be negative, and Math.Clamp in EntersCapsule throws when
        // its limits are reversed.
        if (kind == SolidKind.Capsule) half.Y = MathF.Max(half.Y, half.X);
        return new()
        {
            Kind = kind, IsUpright = true, Center = pose.Translation, Half = half,
            AxisX = Vector3.UnitX, AxisY = Vector3.UnitY, AxisZ = Vector3.UnitZ,
            Min = pose.Translation - half, Max = pose.Translation + half,
        };
    }

    // ---- rays

    /// <summary>
    /// Finds where a ray enters, as a fraction of its length, if that is less than <paramref name="nearest"/>. A ray that starts inside
    /// does not hit.
    /// </summary>
    public readonly bool Enters(Vector3 origin, Vector3 way, ref float nearest, ref Vector3 normal)
    {
        // Only the start depends on the centre; the way is a difference and stays as it is. The
        // routines write nearest and normal on a hit only.
        var start = origin - Center;
        return Kind switch
        {
            SolidKind.Box => EntersBox(start, way, ref nearest, ref normal),
            SolidKind.Cylinder => EntersCylinder(start, way, ref nearest, ref normal),
            _ => EntersCapsule(start, way, ref nearest, ref normal),
        };
    }

    /// <summary>
    /// The box is where three slabs overlap: the ray is in after the last entry and out at the
    /// first exit. A negative entry means that the ray starts inside or the box lies behind it.
    /// </summary>
    readonly bool EntersBox(Vector3 start, Vector3 way, ref float nearest, ref Vector3 normal)
    {
        float enter = float.NegativeInfinity, leave = float.PositiveInfinity;
        var face = Vector3.Zero;
        if (!Slab(Vector3.Dot(start, AxisX), Vector3.Dot(way, AxisX), Half.X, AxisX, ref enter, ref leave, ref face)
            || !Slab(Vector3.Dot(start, AxisY), Vector3.Dot(way, AxisY), Half.Y, AxisY, ref enter, ref leave, ref face)
            || !Slab(Vector3.Dot(start, AxisZ), Vector3.Dot(way, AxisZ), Half.Z, AxisZ, ref enter, ref leave, ref face)
            || enter < 0 || enter >= nearest) return false;
        nearest = enter;
        normal = face;
        return true;
    }

    /// <summary>
    /// Narrows the stretch from enter to leave to the part between two parallel planes. With start
    /// -5, way 10 and half 1 it enters at (-1 + 5) / 10 = 0.4 and leaves at 0.6, through the face
    /// that points to -axis.
    /// </summary>
    static bool Slab(float start, float way, float half, Vector3 axis, ref float enter, ref float leave, ref Vector3 face)
    {
        // A parallel ray never crosses the planes, so it is between them for its whole length or
        // not at all, and the stretch stays unchanged.
        if (MathF.Abs(way) < 1e-9f) return MathF.Abs(start) < half;
        var side = way > 0 ? -half : half;
        var near = (side - start) / way;
        var far = (-side - start) / way;
        if (near > enter)
        {
            enter = near;
            face = way > 0 ? -axis : axis;
        }
        if (far < leave) leave = far;
        // An empty stretch is a miss, as is one of zero length, where the ray only grazes an edge.
        return enter < leave;
    }

    readonly bool EntersCylinder(Vector3 start, Vector3 way, ref float nearest, ref Vector3 normal)
    {
        float enter = float.NegativeInfinity, leave = float.PositiveInfinity;
        var face = Vector3.Zero;
        // The flat ends come first; the round side replaces their entry below only if the ray
        // meets it later.
        if (!Slab(start.Y, way.Y, Half.Y, Vector3.UnitY, ref enter, ref leave, ref face)) return false;
        var a = way.X * way.X + way.Z * way.Z;
        var c = start.X * start.X + start.Z * start.Z - Half.X * Half.X;
        // A vertical ray has no crossing with the side, and dividing by a would fail. It can only
        // hit an end, and only from within the radius.
        if (a < 1e-12f)
        {
            if (c >= 0) return false;
        }
        else
        {
            // Solves a*t*t + 2*b*t + c = 0 for the circle seen from above. Start X -5, way X 10
            // and radius 1 give a = 100, b = -50, c = 24, so root is 100 and the entry (50 - 10) /
            // 100 = 0.4.
            var b = start.X * way.X + start.Z * way.Z;
            var root = b * b - a * c;
            if (root <= 0) return false;
            root = MathF.Sqrt(root);
            var near = (-b - root) / a;
            if (near > enter)
            {
                enter = near;
                face = new Vector3(start.X + way.X * near, 0, start.Z + way.Z * near) / Half.X;
            }
            leave = MathF.Min(leave, (-b + root) / a);
        }
        if (enter >= leave || enter < 0 || enter >= nearest) return false;
        nearest = enter;
        normal = face;
        return true;
    }

    readonly bool EntersCapsule(Vector3 start, Vector3 way, ref float nearest, ref Vector3 normal)
    {
        var radius = Half.X;
        // Half the length of the core line. The capsule is all that lies within the radius of that
        // line.
        var straight = Half.Y - radius;
        var high = Math.Clamp(start.Y, -straight, straight);
        // Compares the start with its closest point on the core line, since a ray from inside must
        // not hit.
        if (start.X * start.X + start.Z * start.Z + (start.Y - high) * (start.Y - high) < radius * radius) return false;

        // The round side first; where the ray meets it beyond an end, the ball at that end decides.
        var a = way.X * way.X + way.Z * way.Z;
        var c = start.X * start.X + start.Z * start.Z - radius * radius;
        float end;
        if (a < 1e-12f)
        {
            if (c >= 0) return false;
            // A vertical ray going up meets the lower ball first, one going down the upper.
            end = way.Y > 0 ? -straight : straight;
        }
        else
        {
            var b = start.X * way.X + start.Z * way.Z;
            var root = b * b - a * c;
            if (root <= 0) return false;
            var enter = (-b - MathF.Sqrt(root)) / a;
            var height = start.Y + way.Y * enter;
            if (MathF.Abs(height) <= straight)
            {
                if (enter < 0 || enter >= nearest) return false;
                nearest = enter;
                normal = new Vector3(start.X + way.X * enter, 0, start.Z + way.Z * enter) / radius;
                return true;
            }
            end = height > 0 ? straight : -straight;
        }
        var ball = start with { Y = start.Y - end };
        var length = way.LengthSquared();
        var along = Vector3.Dot(ball, way);
        var inside = along * along - length * (ball.LengthSquared() - radius * radius);
        // Also catches a way of zero length, for which this is 0, before the division by length.
        if (inside <= 0) return false;
        var at = (-along - MathF.Sqrt(inside)) / length;
        if (at < 0 || at >= nearest) return false;
        nearest = at;
        normal = (ball + way * at) / radius;
        return true;
    }

    // ---- distances

    /// <summary>
    /// The signed distance from a vertical segment (<paramref name="low"/> to <paramref name="high"/>) to the surface, and the
    /// direction away from it. It is negative inside.
    /// </summary>
    public readonly float Distance(Vector3 low, float high, out Vector3 away)
    {
        if (!IsUpright) return TurnedBoxDistance(low, high, out away);

        // For a capsule only the core line counts here; its radius is taken off at the end.
        var straight = Kind == SolidKind.Capsule ? Half.Y - Half.X : Half.Y;
        float top = Center.Y + straight, bottom = Center.Y - straight;
        // The signed height gap: positive when the segment is wholly over the top, negative when
        // wholly below the bottom, 0 when their heights overlap.
        var above = low.Y > top ? low.Y - top : high < bottom ? high - bottom : 0;
        float x = low.X - Center.X, z = low.Z - Center.Z;

        if (Kind == SolidKind.Box)
        {
            // An upright box has level X and Z axes, so two flat dot products give the position in
            // its own frame.
            var right = x * AxisX.X + z * AxisX.Z;
            var ahead = x * AxisZ.X + z * AxisZ.Z;
            float outRight = MathF.Abs(right) - Half.X, outAhead = MathF.Abs(ahead) - Half.Z;
            if (outRight <= 0 && outAhead <= 0 && above == 0)
            {
                // Both values are negative or zero, so the larger one is the shorter way out.
                // CopySign still yields a direction when the point is exactly on the middle line.
                var best = outRight > outAhead ? outRight : outAhead;
                away = outRight > outAhead ? AxisX * MathF.CopySign(1, right) : AxisZ * MathF.CopySign(1, ahead);
                return Upwards(low.Y, high, top, bottom, best, ref away);
            }
            // The gap to the nearest face, edge or corner. Sides already within the box add
            // nothing, and the length cannot be 0 because the branch above took that case.
            var out3 = AxisX * (MathF.Max(outRight, 0) * MathF.Sign(right)) + AxisZ * (MathF.Max(outAhead, 0) * MathF.Sign(ahead));
            out3.Y = above;
            var distance = out3.Length();
            away = out3 / distance;
            return distance;
        }

        var fromAxis = MathF.Sqrt(x * x + z * z);
        // On the axis itself no side is closer than another, so X is chosen to keep the direction
        // a unit vector.
        var side = fromAxis > 1e-6f ? new Vector3(x / fromAxis, 0, z / fromAxis) : Vector3.UnitX;
        if (Kind == SolidKind.Capsule)
        {
            var distance = MathF.Sqrt(fromAxis * fromAxis + above * above);
            away = distance > 1e-6f ? (side * fromAxis + new Vector3(0, above, 0)) / distance : Vector3.UnitX;
            return distance - Half.X;
        }
        var outside = fromAxis - Half.X;
        if (outside <= 0 && above == 0)
        {
            away = side;
            return Upwards(low.Y, high, top, bottom, outside, ref away);
        }
        // Beside the cylinder only the first term remains, over it only the second; past the rim
        // both combine.
        var rim = side * MathF.Max(outside, 0) + new Vector3(0, above, 0);
        var toRim = rim.Length();
        away = rim / toRim;
        return toRim;
    }

    /// <summary>Out over the top or below the bottom, when that is shorter than to the side.</summary>
    static float Upwards(float low, float high, float top, float bottom, float best, ref Vector3 away)
    {
        // The low end must clear the top for the whole segment to be out. With top 2, low 1.9 and
        // best -0.5 the depth becomes -0.1 and the way out is up.
        if (low - top > best)
        {
            best = low - top;
            away = Vector3.UnitY;
        }
        if (bottom - high > best)
        {
            best = bottom - high;
            away = -Vector3.UnitY;
        }
        return best;
    }

    readonly float TurnedBoxDistance(Vector3 low, float high, out Vector3 away)
    {
        // In the box's own frame it is aligned to the axes, so a clamp finds the closest point.
        var start = Local(low - Center);
        var way = Local(new Vector3(0, high - low.Y, 0));

        // The squared distance along the line is convex: halve the line towards where it stops falling.
        float t = 0, span = 1;
        if (Slope(start, way) < 0)
        {
            if (Slope(start + way, way) <= 0) t = 1;
            else
                for (var i = 0; i < 14; i++)
                {
                    // Moves t on only while the distance still falls there; 14 halvings place it
                    // to within 1/16384 of the segment.
                    span /= 2;
                    if (Slope(start + way * (t + span), way) < 0) t += span;
                }
        }
        var at = start + way * t;
        var beyond = at - Vector3.Clamp(at, -Half, Half);
        var distance = beyond.Length();
        if (distance > 1e-6f)
        {
            away = World(beyond / distance);
            return distance;
        }

        var end = start + way;
        // With Half.X 1 and a line from X 0.2 to 0.6, least.X is -0.8 and most.X is -1.6, so +X is
        // the shorter way of the two. The greatest of the six values wins.
        var least = Vector3.Min(start, end) - Half; // how far the whole line is from being out at each face
        var most = -Vector3.Max(start, end) - Half;
        var best = least.X;
        away = AxisX;
        if (least.Y > best) { best = least.Y; away = AxisY; }
        if (least.Z > best) { best = least.Z; away = AxisZ; }
        if (most.X > best) { best = most.X; away = -AxisX; }
        if (most.Y > best) { best = most.Y; away = -AxisY; }
        if (most.Z > best) { best = most.Z; away = -AxisZ; }
        return best;
    }

    /// <summary>
    /// Half the rate at which the squared distance changes along the way: negative while
    /// approaching the box, 0 inside it.
    /// </summary>
    readonly float Slope(Vector3 at, Vector3 way) => Vector3.Dot(at - Vector3.Clamp(at, -Half, Half), way);

    readonly Vector3 Local(Vector3 v) => new(Vector3.Dot(v, AxisX), Vector3.Dot(v, AxisY), Vector3.Dot(v, AxisZ));

    readonly Vector3 World(Vector3 v) => AxisX * v.X + AxisY * v.Y + AxisZ * v.Z;
}
