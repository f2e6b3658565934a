using System.Numerics;
using static Game.Content.Maps.Coliseum.ArenaColors;

namespace Game.Content.Maps.Coliseum;

/// <summary>Shapes that recur all over the Coliseum.</summary>
static class Ornaments
{
    /// <summary>An outline (x, y) that faces the front, made thick along z.</summary>
    public static MeshBuilder Cutout(this MeshBuilder b, Vector2[] outline, float thickness, Color color, Color? edge = null) =>
        b.Within(default, 90, _ => b.Profile(outline, thickness, color, edge));

    /// <summary>The filled shape of a round-headed opening.</summary>
    public static MeshBuilder Archway(this MeshBuilder b, float width, float height, float thickness, Color color)
    {
        var radius = width / 2;
        var head = Enumerable.Range(0, 7).Select(i => GroundPose.Heading(i * 30 - 90) * radius + new Vector2(0, height - radius));
        return b.Cutout([new(-radius, 0), .. head, new(radius, 0)], thickness, color);
    }

    /// <summary>The wedge-shaped stones of an arch around a centre, from the left. With fewer than nine it is broken.</summary>
    public static void Voussoirs(this MeshBuilder b, Vector3 center, float radius, float depth, Random dice, int stones = 9)
    {
        for (var i = 0; i < stones; i++)
        {
            Vector2 from = GroundPose.Heading(i * 20 - 90), to = GroundPose.Heading(i * 20 - 70);
            var outer = radius + (i == 4 ? 0.68f : 0.5f);
            var stone = dice.Vary(i % 2 == 0 ? Marble : Terracotta);
            b.Within(center, 0, _ => b.Cutout([from * radius, from * outer, to * outer, to * radius], depth, stone));
        }
    }

    /// <summary>A swallow-tailed banner that hangs down from the origin, with a golden sun on it.</summary>
    public static void Drape(this MeshBuilder b, float width, float length, Color cloth)
    {
        var half = width / 2;
        b.Cutout([new(-half, 0), new(half, 0), new(half, -length), new(0, -length * 0.8f), new(-half, -length)], 0.05f, cloth);
        b.Box(new(0, -length * 0.1f, 0), new(width, 0.08f, 0.08f), Gold);
        b.Rod(new(0, -length * 0.45f, -0.05f), new(0, -length * 0.45f, 0.05f), MathF.Min(width, length) * 0.2f, Gold, 8);
    }

    /// <summary>A mast with a small flag that streams east.</summary>
    public static void Pennant(this MeshBuilder b, float height, Color cloth)
    {
        b.Cone(default, 0.07f, 0.05f, height, 4, Bronze);
        Vector3 top = new(0, height, 0), bottom = new(0, height - 0.6f, 0), tip = new(1.3f, height - 0.35f, 0.1f);
        b.Triangle(bottom, top, tip, cloth).Triangle(top, bottom, tip, cloth);
    }

    /// <summary>A round shield that faces the front.</summary>
    public static void Shield(this MeshBuilder b, Vector3 center, float radius, Color paint)
    {
        b.Rod(center, center - new Vector3(0, 0, 0.06f), radius, Bronze, 10);
        b.Rod(center, center - new Vector3(0, 0, 0.09f), radius * 0.82f, paint, 10);
        b.Rod(center, center - new Vector3(0, 0, 0.18f), radius * 0.32f, Gold, 6, radius * 0.12f);
    }

    public static void Spear(this MeshBuilder b, Vector3 from, Vector3 to, Color shaft, Color head)
    {
        b.Rod(from, to, 0.045f, shaft, 4);
        b.Rod(to, to + Vector3.Normalize(to - from) * 0.42f, 0.11f, head, 4, 0);
    }

    /// <summary>A fluted shaft that stands on a point.</summary>
    public static void Shaft(this MeshBuilder b, Vector3 foot, float radius, float height, Color stone)
    {
        const int points = 16;
        Vector2 At(int i) => foot.Flat() + GroundPose.Heading(i * 360f / points) * radius * (1 - i % 2 * 0.13f);
        b.Slab([.. Enumerable.Range(0, points).Select(At)], foot.Y, height, stone.Shade(0.94f), stone);
    }

    /// <summary>A pedestal with a foot and a cornice.</summary>
    public static void Plinth(this MeshBuilder b, float width, float height, float depth, Color stone)
    {
        b.Stand(default, new(width, 0.22f, depth), Marble.Shade(0.9f));
        b.Stand(default, new(width - 0.24f, height, depth - 0.24f), stone);
        b.Stand(new(0, height - 0.14f, 0), new(width - 0.06f, 0.16f, depth - 0.06f), Marble.Shade(0.9f));
    }

    /// <summary>A spoked wheel that lies flat around a centre.</summary>
    public static void Cartwheel(this MeshBuilder b, Vector3 center, float radius, Color wood)
    {
        b.Hoop(center, radius, 0.12f, 10, wood);
        for (var i = 0; i < 3; i++)
            b.Beam(center - Directions.OnGround(i * 60) * radius, center + Directions.OnGround(i * 60) * radius, 0.07f, wood.Shade(1.2f));
        b.Cone(center - new Vector3(0, 0.1f, 0), 0.14f, 0.14f, 0.22f, 6, Gold);
    }
}
