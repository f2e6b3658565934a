using System.Numerics;

namespace Game.Content.Maps;

/// <summary>Shapes that the models of all maps use, beside the solids of <see cref="MeshBuilder"/>.</summary>
public static class Modelling
{
    /// <summary>The height of what a model lays flat on the ground: above roads and paving, below the battle's markers.</summary>
    public const float FloorHeight = 0.012f;

    /// <summary>The glow of what stands indoors. A roof keeps its shadow when it vanishes, so a room would be gloomy without.</summary>
    public const float RoomLight = 0.45f;

    /// <summary>The <see cref="MeshBuilder.Tolerance"/> of all scenery: little more than a pixel through the battle's camera.</summary>
    public const float Tolerance = 0.032f;

    const float TileLift = 0.008f;

    /// <summary>The two sides, or the two ends, of a symmetrical thing.</summary>
    public static readonly int[] Sides = [-1, 1];

    public static readonly (int X, int Z)[] Corners = [(-1, -1), (1, -1), (1, 1), (-1, 1)];

    /// <summary>A box that stands on a point.</summary>
    public static MeshBuilder Stand(this MeshBuilder b, Vector3 foot, Vector3 size, Color color, float top = 1, Color? cap = null) =>
        b.Box(foot + new Vector3(0, size.Y / 2, 0), size, color, top, cap);

    /// <summary>A bar of square section between two points.</summary>
    public static MeshBuilder Beam(this MeshBuilder b, Vector3 from, Vector3 to, float width, Color color) =>
        b.Rod(from, to, width * 0.7f, color, 4);

    /// <summary>A beam whose ends are hidden in other solids.</summary>
    public static MeshBuilder Strut(this MeshBuilder b, Vector3 from, Vector3 to, float width, Color color) =>
        b.OpenEnded(_ => b.Beam(from, to, width, color));

    /// <summary>A rounded box that stands on a point. Unlike a pillow it has no rounding below, where the camera does not look.</summary>
    public static MeshBuilder Loaf(this MeshBuilder b, Vector3 foot, Vector3 size, Color color, float edge) => b.Within(foot, 0, _ =>
    {
        var (x, z) = (size.X / 2, size.Z / 2);
        b.Loft([new(0, x, z), new(size.Y - edge, x, z), new(size.Y, x - edge, z - edge)], color);
    });

    /// <summary>A rectangle that is seen from above alone: a mat, a painted line. Its centre's y is added to the floor's height.</summary>
    public static MeshBuilder Mat(this MeshBuilder b, Vector3 center, float width, float depth, Color color)
    {
        Vector3 At(int x, int z) => center + new Vector3(x * width / 2, FloorHeight, z * depth / 2);
        return b.Quad(At(-1, -1), At(-1, 1), At(1, 1), At(1, -1), color);
    }

    /// <summary>A flat, convex face in a surface's pattern. Its corners run clockwise as seen from outside.</summary>
    public static MeshBuilder Clad(this MeshBuilder b, Vector3[] face, Surface surface, Random dice)
    {
        var normal = Vector3.Zero;
        for (var i = 2; i < face.Length; i++) normal += Vector3.Cross(face[i - 1] - face[0], face[i] - face[0]);
        if (surface.Pattern.IsPlain || normal.LengthSquared() < 1e-8f) return b.Face(face, surface.Backing);

        normal = Vector3.Normalize(normal);
        var right = MathF.Abs(normal.Y) > 0.999f ? Vector3.UnitX : Vector3.Normalize(Vector3.Cross(normal, Vector3.UnitY));
        var up = Vector3.Cross(right, normal);
        var origin = normal * (Vector3.Dot(face[0], normal) + TileLift);
        var region = new Region([.. face.Select(corner => new Vector2(Vector3.Dot(corner, right), Vector3.Dot(corner, up)))]);
        foreach (var (tile, shade) in surface.Pattern.Cover(region, dice.Next()))
            b.Face([.. tile.Select(corner => origin + right * corner.X + up * corner.Y)], surface.Color.Shade(shade));
        return b.Face(face, surface.Backing); // last, so that only the joints are shaded
    }

    /// <summary>A box that stands on a point, with its sides in a surface's pattern. Without a top surface it has a plain cap.</summary>
    public static MeshBuilder CladBox(this MeshBuilder b, Vector3 foot, Vector3 size, Surface sides, Random dice, Surface? top = null)
    {
        Vector3 At(int corner, float y) => foot + new Vector3(Corners[corner % 4].X * size.X / 2, y, Corners[corner % 4].Z * size.Z / 2);
        for (var i = 0; i < 4; i++) b.Clad([At(i, 0), At(i, size.Y), At(i + 1, size.Y), At(i + 1, 0)], sides, dice);
        b.Clad([At(0, size.Y), At(3, size.Y), At(2, size.Y), At(1, size.Y)], top ?? new(sides.Color.Shade(0.9f)), dice);
        return b.Quad(At(0, 0), At(1, 0), At(2, 0), At(3, 0), sides.Backing);
    }

    /// <summary>A wheel on an axle along x.</summary>
    public static MeshBuilder Wheel(this MeshBuilder b, Vector3 center, float radius, float width, Color tyre, Color hub)
    {
        var half = new Vector3(width / 2, 0, 0);
        return b.Rod(center - half, center + half, radius, tyre, 10).Rod(center - half * 1.15f, center + half * 1.15f, radius / 2, hub);
    }

    /// <summary>A ring of bars around the y axis: a railing, a tyre, the rim of a wheel.</summary>
    public static MeshBuilder Hoop(this MeshBuilder b, Vector3 center, float radius, float width, int sides, Color color)
    {
        Vector3 At(int i) => center + Directions.OnGround(i * 360f / sides) * radius;
        for (var i = 0; i < sides; i++) b.Strut(At(i), At(i + 1), width, color);
        return b;
    }

    /// <summary>A four-legged mast with braces that narrows from the width of its foot to that of its top.</summary>
    public static MeshBuilder Lattice(this MeshBuilder b, Vector3 foot, float width, float topWidth, float height, int storeys, Color color,
        float bar = 0.16f)
    {
        Vector3 At(int corner, int storey)
        {
            var half = float.Lerp(width, topWidth, storey / (float)storeys) / 2;
            return foot + new Vector3(Corners[corner % 4].X * half, height * storey / storeys, Corners[corner % 4].Z * half);
        }
        for (var corner = 0; corner < 4; corner++)
        {
            b.Beam(At(corner, 0), At(corner, storeys), bar, color);
            for (var storey = 0; storey < storeys; storey++)
            {
                b.Strut(At(corner + storey % 2, storey), At(corner + 1 - storey % 2, storey + 1), bar / 2, color.Shade(0.92f));
                b.Strut(At(corner, storey + 1), At(corner + 1, storey + 1), bar / 2, color);
            }
        }
        return b;
    }

    /// <summary>Builds cones and rods without their ends.</summary>
    public static MeshBuilder OpenEnded(this MeshBuilder b, Action<MeshBuilder> build)
    {
        var before = b.IsOpenEnded;
        b.IsOpenEnded = true;
        build(b);
        b.IsOpenEnded = before;
        return b;
    }

    /// <summary>Builds something that shines by itself.</summary>
    public static MeshBuilder Glowing(this MeshBuilder b, float glow, Action<MeshBuilder> build)
    {
        var before = b.Glow;
        b.Glow = MathF.Max(glow, before);
        build(b);
        b.Glow = before;
        return b;
    }
}
