using System.Numerics;
using static Game.Content.Maps.OldFair.Paints;

namespace Game.Content.Maps.OldFair;

/// <summary>The shapes that make a model belong to a fair: striped canvas, scalloped edges, bulbs, stars and signboards.</summary>
static class Trimmings
{
    /// <summary>A face of cloth, seen from both sides.</summary>
    public static MeshBuilder Cloth(this MeshBuilder b, Color color, params Vector3[] outline) =>
        b.Face(outline, color).Face([.. outline.Reverse()], color);

    public static MeshBuilder Ball(this MeshBuilder b, Vector3 center, float radius, Color color) => b.Egg(center, new(radius), color);

    public static MeshBuilder Egg(this MeshBuilder b, Vector3 center, Vector3 radii, Color color)
    {
        var rings = Math.Clamp((int)(radii.Length() * 3 + 2.6f), 3, 7);
        return b.Blob(center, radii, color, rough: 0, rings: rings, sides: rings * 2);
    }

    /// <summary>An open cone or drum whose sides alternate between two colours. Without a height it is a flat rosette.</summary>
    public static MeshBuilder Striped(this MeshBuilder b, Vector3 foot, float radius, float topRadius, float height, int sides, Color one,
        Color other)
    {
        Vector3 Low(int i) => foot + Directions.OnGround(i * 360f / sides) * radius;
        Vector3 High(int i) => foot + Directions.OnGround(i * 360f / sides) * topRadius + new Vector3(0, height, 0);
        for (var i = 0; i < sides; i++) b.Cloth(Weathered(i % 2 == 0 ? one : other, i), Low(i + 1), High(i + 1), High(i), Low(i));
        return b;
    }

    /// <summary>A tent's roof that sags towards its scalloped edge, with a knob on top.</summary>
    public static MeshBuilder Canopy(this MeshBuilder b, Vector3 foot, float radius, float height, int sides, Color one, Color other)
    {
        b.Striped(foot, radius, radius * 0.4f, height * 0.45f, sides, one, other);
        b.Striped(foot + new Vector3(0, height * 0.45f, 0), radius * 0.4f, 0, height * 0.55f, sides, one, other);
        Vector3 Edge(int i) => foot + Directions.OnGround(i * 360f / sides) * radius;
        for (var i = 0; i < sides; i++) b.Scallop(Edge(i), Edge(i + 1), i % 2 == 0 ? other : one);
        return b.Ball(foot + new Vector3(0, height, 0), 0.12f + radius * 0.03f, Gold);
    }

    /// <summary>Striped canvas that slopes from the middle of its back edge down towards -z.</summary>
    public static MeshBuilder Awning(this MeshBuilder b, Vector3 back, float width, float depth, float drop, Color one, Color other)
    {
        var stripes = (int)(width / 1.2f) * 2 + 1;
        var slope = new Vector3(0, -drop, -depth);
        Vector3 At(int i) => back + new Vector3(width * i / stripes - width / 2, 0, 0);
        for (var i = 0; i < stripes; i++)
        {
            var color = Weathered(i % 2 == 0 ? one : other, i);
            b.Cloth(color, At(i), At(i + 1), At(i + 1) + slope, At(i) + slope).Scallop(At(i) + slope, At(i + 1) + slope, color);
        }
        return b;
    }

    /// <summary>A sagging string of pennants that flutter.</summary>
    public static MeshBuilder Pennants(this MeshBuilder b, Vector3 from, Vector3 to, Random dice)
    {
        var count = (int)(Vector3.Distance(from, to) / 0.72f);
        var first = dice.Next(Candy.Length);
        Vector3 At(float i) => Vector3.Lerp(from, to, i / count) - new Vector3(0, 2.2f * i / count * (1 - i / count), 0);
        b.Sway = 0.25f;
        b.IsLitFromAbove = true;
        b.Glow = 0.5f;
        for (var i = 0; i < count; i++)
        {
            b.Cloth(Iron, At(i), At(i + 1), At(i + 1) + new Vector3(0.03f, 0.03f, 0.03f), At(i) + new Vector3(0.03f, 0.03f, 0.03f));
            if (dice.Next(9) > 0)
                b.Cloth(CandyAt(first + i), At(i + 0.08f), At(i + 0.92f), At(i + 0.5f) + new Vector3(0.15f, -0.7f, -0.15f));
        }
        b.Sway = 0;
        b.IsLitFromAbove = false;
        b.Glow = 0;
        return b;
    }

    /// <summary>A row of light bulbs, of which every fourth is dead.</summary>
    public static MeshBuilder Bulbs(this MeshBuilder b, Vector3 from, Vector3 to, int count)
    {
        for (var i = 0; i < count; i++)
        {
            var (at, isDead) = (Vector3.Lerp(from, to, (i + 0.5f) / count), i % 4 == 2);
            b.Glowing(isDead ? 0 : 0.9f, _ => b.Box(at, new(0.16f), isDead ? Steel : Bulb));
        }
        return b;
    }

    /// <summary>A sawn board that faces -z. Its outline is given in x and y.</summary>
    public static MeshBuilder Cutout(this MeshBuilder b, Vector3 at, float thickness, Color color, params (float X, float Y)[] outline) =>
        b.Within(at, 90, _ => b.Profile(outline.ToPoints(), thickness, color));

    /// <summary>A round board that faces -z.</summary>
    public static MeshBuilder Roundel(this MeshBuilder b, Vector3 center, float radius, Color color) =>
        b.Rod(center, center - new Vector3(0, 0, 0.06f), radius, color, radius < 0.4f ? 8 : 14);

    public static MeshBuilder Star(this MeshBuilder b, Vector3 center, float radius, Color color) =>
        b.Within(center, 90, _ => b.Profile(StarOutline(radius), 0.08f, color));

    public static Vector2[] StarOutline(float radius) =>
        [.. Enumerable.Range(0, 10).Select(i => GroundPose.Heading(i * 36) * radius * (i % 2 == 0 ? 1 : 0.45f))];

    /// <summary>A framed board with a text of the given height. It leans back, so that it can be read from above.</summary>
    public static MeshBuilder Signboard(this MeshBuilder b, string text, Vector3 center, float height, Color board, float roll = 0) =>
        b.Within(center, 0, _ =>
        {
            var size = new Vector3(Lettering.WidthOf(text, height) + height * 0.5f, height * 1.7f, 0.12f);
            b.Box(new(0, 0, 0.04f), size + new Vector3(0.2f, 0.2f, 0), Gold).Box(default, size, board);
            b.Glowing(0.45f, _ => b.Letters(text, new(0, 0, -0.075f), height, board == Cream || board == Lemon ? Cherry : Cream));
            if (height >= 0.6f) b.Bulbs(size * new Vector3(-0.5f, 0.56f, -1), size * new Vector3(0.5f, 0.56f, -1), text.Length + 2);
        }, pitch: 24, roll);

    /// <summary>A post in bands of two colours.</summary>
    public static MeshBuilder CandyPole(this MeshBuilder b, Vector3 foot, float radius, float height, Color color)
    {
        var bands = (int)(height / 1.1f) * 2 + 1;
        for (var i = 0; i < bands; i++)
        {
            var paint = i % 2 == 0 ? color : Cream;
            b.Cone(foot + new Vector3(0, height * i / bands, 0), radius, radius, height / bands, 5, paint);
        }
        return b;
    }

    /// <summary>Builds something several times around the y axis, each time with +z pointing outwards.</summary>
    public static MeshBuilder Around(this MeshBuilder b, int count, float radius, Action<int> build, float height = 0)
    {
        foreach (var (i, pose) in Circle(count, radius).Index()) b.Within(pose.Position.AtHeight(height), pose.Yaw, _ => build(i));
        return b;
    }

    /// <summary>Poses on a circle around the origin, clockwise from the north, each with +z pointing outwards.</summary>
    public static IEnumerable<GroundPose> Circle(int count, float radius, float firstYaw = 0) => Enumerable.Range(0, count)
        .Select(i => firstYaw + i * 360f / count)
        .Select(yaw => new GroundPose(GroundPose.Heading(yaw) * radius, yaw));

    /// <summary>Four points on a circle around the origin, clockwise from a bearing: the corners of a curved fence.</summary>
    public static (float X, float Z)[] Arc(float radius, float firstYaw, float degrees) =>
        [.. Enumerable.Range(0, 4).Select(i => GroundPose.Heading(firstYaw + degrees * i / 3) * radius).Select(at => (at.X, at.Y))];

    /// <summary>A creeper that climbs a wall from a point on the ground.</summary>
    public static MeshBuilder Ivy(this MeshBuilder b, Vector3 foot, float height, Random dice)
    {
        var leaf = dice.Any([Yew, Yew, Rust]);
        for (var y = 0.2f; y < height; y += 0.45f)
        {
            var size = 0.55f - y / height * 0.25f;
            var at = foot + new Vector3(dice.Between(-0.2f, 0.2f), y, 0);
            b.Blob(at, new(size, 0.38f, size * 0.7f), dice.Vary(leaf, 0.15f), dice.Next(), 0.25f, 2, 5);
        }
        return b;
    }

    /// <summary>No two stripes have faded alike.</summary>
    static Color Weathered(Color paint, int stripe) => Color.Lerp(paint, Gravel.Color, stripe * 7 % 5 * 0.07f);

    static MeshBuilder Scallop(this MeshBuilder b, Vector3 from, Vector3 to, Color color)
    {
        var drop = new Vector3(0, -0.2f - Vector3.Distance(from, to) * 0.1f, 0);
        return b.Cloth(color, from, to, to + drop, (from + to) / 2 + drop * 1.7f, from + drop);
    }
}
