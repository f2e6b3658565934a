using System.Numerics;
using static Game.Content.Maps.Siberia.Paints;

namespace Game.Content.Maps.Siberia;

/// <summary>
/// Snow, ice and painted marks. Snow is modelled in caps instead of dusted over everything, because the camera sees mostly the tops of
/// things, and these have to keep some of their colour.
/// </summary>
static class WinterModelling
{
    /// <summary>A low heap with an irregular, nearly rectangular foot.</summary>
    public static MeshBuilder Mound(this MeshBuilder b, Vector3 foot, Vector3 size, Color color, Random dice, float shoulder = 0.6f)
    {
        const int sides = 10;
        var rim = new Vector3[sides];
        for (var i = 0; i < sides; i++)
        {
            var heading = Directions.OnGround((i + 0.5f) * 360 / sides);
            rim[i] = heading / MathF.Sqrt((heading * heading).Length()) * size / 2 * dice.Between(0.8f, 1);
        }
        Vector3 Upper(int i) => foot + rim[i] * shoulder + new Vector3(0, size.Y * 0.75f, 0);
        for (int i = 0, last = sides - 1; i < sides; last = i++)
        {
            b.Quad(foot + rim[i], Upper(i), Upper(last), foot + rim[last], dice.Vary(color, 0.02f));
            b.Triangle(Upper(i), foot + new Vector3(0, size.Y, 0), Upper(last), dice.Vary(color, 0.02f));
        }
        return b;
    }

    public static MeshBuilder SnowCap(this MeshBuilder b, Vector3 foot, float width, float depth, Random dice) =>
        b.Mound(foot, new(width, 0.1f + MathF.Min(MathF.Min(width, depth), 2) * 0.08f, depth), Snow, dice, 0.84f);

    public static MeshBuilder Icicles(this MeshBuilder b, Vector3 from, Vector3 to, Random dice)
    {
        var count = (int)(Vector3.Distance(from, to) * 1.6f);
        for (var i = 0; i < count; i++)
        {
            var length = dice.Between(0.2f, 0.7f);
            b.Cone(Vector3.Lerp(from, to, (i + dice.NextSingle()) / count) - new Vector3(0, length, 0), 0, 0.09f, length, 3, Ice);
        }
        return b;
    }

    /// <summary>A flat blot on the ground. Its centre's y is added to the floor's height.</summary>
    public static MeshBuilder Stain(this MeshBuilder b, Vector3 center, float radiusX, float radiusZ, Color color) =>
        b.Flat(Region.Blot(center.X, center.Z, radiusX, radiusZ).Outline, Modelling.FloorHeight + center.Y, color);

    /// <summary>Lays what is built facing -z flat, so that it is read from above.</summary>
    public static MeshBuilder Lying(this MeshBuilder b, Vector3 at, Action<MeshBuilder> build) =>
        b.Within(at + new Vector3(0, Modelling.FloorHeight, 0), 0, build, pitch: 90);

    /// <summary>A one-sided rectangle that faces -z.</summary>
    public static MeshBuilder Panel(this MeshBuilder b, Vector3 center, float width, float height, Color color)
    {
        Vector3 At(int x, int y) => center + new Vector3(x * width / 2, y * height / 2, 0);
        return b.Quad(At(-1, -1), At(-1, 1), At(1, 1), At(1, -1), color);
    }

    /// <summary>A board with a line of text that faces -z.</summary>
    public static MeshBuilder Board(this MeshBuilder b, string text, Vector3 center, float height, Color ink, Color ground) => b
        .Box(center, new(Lettering.WidthOf(text, height) + height * 0.6f, height * 1.7f, 0.12f), ground, cap: Snow)
        .Letters(text, center - new Vector3(0, 0, 0.07f), height, ink);

    /// <summary>A five-pointed star that faces -z.</summary>
    public static MeshBuilder Star(this MeshBuilder b, Vector3 center, float radius, Color color)
    {
        for (var angle = 0; angle < 360; angle += 72)
            b.Quad(center, Dial(center, angle - 36, radius * 0.4f), Dial(center, angle, radius), Dial(center, angle + 36, radius * 0.4f),
                color);
        return b;
    }

    /// <summary>The sign for radiation on a yellow disc, facing -z.</summary>
    public static MeshBuilder Trefoil(this MeshBuilder b, Vector3 center, float radius)
    {
        b.Face([.. Enumerable.Range(0, 14).Select(i => Dial(center, i * 360f / 14, radius))], Yellow);
        var front = center - new Vector3(0, 0, 0.004f);
        float inner = radius * 0.24f, outer = radius * 0.86f;
        for (var angle = 30; angle < 360; angle += 120)
            b.Face([Dial(front, angle, inner), Dial(front, angle, outer), Dial(front, angle + 30, outer), Dial(front, angle + 60, outer),
                Dial(front, angle + 60, inner)], Coal);
        return b.Face([.. Enumerable.Range(0, 6).Select(i => Dial(front, i * 60, radius * 0.15f))], Coal);
    }

    /// <summary>A round bar in bands of two colours.</summary>
    public static MeshBuilder Banded(this MeshBuilder b, Vector3 from, Vector3 to, float radius, int bands, Color one, Color other,
        int sides = 6)
    {
        for (var i = 0; i < bands; i++)
            b.Rod(Vector3.Lerp(from, to, i / (float)bands), Vector3.Lerp(from, to, (i + 1f) / bands), radius, i % 2 == 0 ? one : other,
                sides);
        return b;
    }

    /// <summary>A cloth on the +x side of a pole, which the wind moves.</summary>
    public static MeshBuilder Pennant(this MeshBuilder b, Vector3 top, float width, float height, Color color)
    {
        const int folds = 3;
        for (var i = 0; i < folds; i++)
            b.Within(top + new Vector3((i + 0.5f) * width / folds, -height / 2, 0), i % 2 == 0 ? 18 : -18, _ =>
            {
                b.Sway = 0.3f;
                b.Box(default, new(width / folds * 1.08f, height, 0.03f), color.Shade(1 - i % 2 * 0.08f));
                b.Sway = 0;
            });
        return b;
    }

    /// <summary>Builds the same thing on the left and on the right: the callback builds the right one.</summary>
    public static MeshBuilder Paired(this MeshBuilder b, Action<MeshBuilder> build)
    {
        var before = b.At;
        build(b);
        b.At = Matrix4x4.CreateScale(-1, 1, 1) * before;
        build(b);
        b.At = before;
        return b;
    }

    /// <summary>A point in the upright plane, clockwise from the top.</summary>
    public static Vector3 Dial(Vector3 center, float degrees, float radius) =>
        center + new Vector3(GroundPose.Heading(degrees) * radius, 0);
}
