/*
 * Gives the town its palette and a set of extension methods on MeshBuilder for shapes such as
 * signs, gabled houses, windows, stripes and bunting. Each shape method adds its triangles to the
 * builder it is given and returns it, so calls can be chained inside a model's recipe. They keep
 * no state between calls; variation comes from the Random that some of them take, so the order of
 * calls on a shared one decides the result. Flagged works a level higher and extends a Piece with
 * a pole and a living flag.
 */
using System.Numerics;
using Game.Content.Maps;
using static GameEngine.Color;

namespace Game.Content.Town;

/// <summary>The colours of the town and the shapes that its buildings share.</summary>
static class TownKit
{
    public static readonly Palette Colors = Palette.Summer with
    {
        Grass = [Rgb(0x97B23C), Rgb(0x74A438), Rgb(0x559238)],
        Leaves = [Rgb(0x4F9634), Rgb(0x68A836), Rgb(0x3F8A3C), Rgb(0x8CB336)],
        Needles = [Rgb(0x2F7848), Rgb(0x286C48), Rgb(0x3F8646)],
        Road = Rgb(0xC9A468),
        Rock = Rgb(0x958C82),
        Water = Rgb(0x45B4CC),
        DeepWater = Rgb(0x2A8CC0),
    };

    public static readonly Color Gold = Rgb(0xFFBE22), Scarlet = Rgb(0xD83A30), Royal = Rgb(0x2F6CD0), Violet = Rgb(0x7C42C8);
    public static readonly Color Timber = Rgb(0x7A4E2C), Chalk = Rgb(0xEEE6D4), Shadow = Rgb(0x1E1A24), Lamplight = Rgb(0xFFD87A);

    /// <summary>Adds a finished mesh at the builder's present place.</summary>
    public static MeshBuilder Copy(this MeshBuilder b, Mesh mesh)
    {
        // Re-adding the triangles one by one lets the builder treat them like its own. Only
        // corners and colour are carried over, and an empty mesh adds nothing.
        for (var i = 0; i < mesh.TriangleCount; i++)
        {
            var (first, second, third, color) = mesh.Triangle(i);
            b.Triangle(first, second, third, color);
        }
        return b;
    }

    /// <summary>A thick shape that faces -z, from its outline around a centre.</summary>
    public static MeshBuilder Sign(this MeshBuilder b, Vector3 center, Vector2[] outline, float scale, float depth, Color color) =>
        b.Within(center, 90, _ => b.Profile(outline, depth / scale, color, color.Shade(0.85f)), scale: scale);

    /// <summary>A round plate that faces -z.</summary>
    public static MeshBuilder Plate(this MeshBuilder b, Vector3 center, float radius, float depth, Color color) =>
        b.Rod(center, center - new Vector3(0, 0, depth), radius, color, 16);

    /// <summary>A house with its gable towards -z and an overhanging roof. The size is that of its walls.</summary>
    public static MeshBuilder Gabled(this MeshBuilder b, Vector3 size, float rise, Surface walls, Surface roof, Color trim, Random dice)
    {
        const float overhang = 0.4f;
        b.CladBox(default, size, walls, dice);
        float x = size.X / 2, z = size.Z / 2;
        // The ridge lies 0.15 above the gable's tip, and the eave is raised equally, so that the
        // roof clears the walls.
        var ridge = new Vector3(0, size.Y + rise + 0.15f, z + overhang);
        // The roof's slope is rise / x, so going out by the overhang lowers the eave by overhang *
        // rise / x. With a width of 4 and a rise of 1.5, x is 2 and the drop 0.3, which leaves the
        // eave 0.15 below the wall's top. The width must not be zero.
        var eave = new Vector3(x + overhang, size.Y + 0.15f - overhang * rise / x, ridge.Z);
        // One pass makes one gable and one slope of the roof; the half turn makes the opposite
        // pair from the same numbers.
        foreach (var yaw in (float[])[0, 180])
            b.Within(default, yaw, _ =>
            {
                Vector3 frontRidge = ridge with { Z = -ridge.Z }, frontEave = eave with { Z = -eave.Z };
                b.Clad([new(-x, size.Y, -z), new(0, size.Y + rise, -z), new(x, size.Y, -z)], walls, dice);
                b.Clad([frontEave, frontRidge, ridge, eave], roof, dice);
                b.Beam(frontRidge, frontEave, 0.24f, trim).Beam(ridge, eave, 0.24f, trim).Beam(frontEave, eave, 0.16f, trim);
            });
        return b.Beam(ridge, ridge with { Z = -ridge.Z }, 0.26f, roof.Color.Shade(0.8f));
    }

    /// <summary>A window with a cross that faces -z.</summary>
    public static MeshBuilder Window(this MeshBuilder b, Vector3 center, float width, float height, Color frame, Color? glass = null) => b
        .Box(center, new(width + 0.24f, height + 0.24f, 0.14f), frame)
        .Glowing(0.6f, _ => b.Box(center, new(width, height, 0.18f), glass ?? Rgb(0x7CCBE8)))
        .Box(center, new(0.08f, height, 0.22f), frame)
        .Box(center, new(width, 0.08f, 0.22f), frame);

    /// <summary>A cone or drum whose sides take two colours in turn.</summary>
    public static MeshBuilder Striped(this MeshBuilder b, Vector3 foot, float radius, float topRadius, float height, Color one, Color other)
    {
        // The number must stay even, or two sides of the same colour would meet where the ring
        // closes.
        const int sides = 16;
        Vector3 At(int side, float r, float y) => foot + Directions.OnGround(side * 360f / sides) * r + new Vector3(0, y, 0);
        for (var i = 0; i < sides; i++)
            b.Quad(At(i + 1, radius, 0), At(i + 1, topRadius, height), At(i, topRadius, height), At(i, radius, 0),
                i % 2 == 0 ? one : other);
        return b;
    }

    /// <summary>A sagging line of pennants.</summary>
    public static MeshBuilder Bunting(this MeshBuilder b, Vector3 from, Vector3 to)
    {
        Color[] cloths = [Scarlet, Gold, Royal, Chalk];
        // Rounds down to whole pennants: 4.2 units give 7. Ends closer than 0.55 give 0, and then
        // the loop adds nothing.
        var count = (int)(Vector3.Distance(from, to) / 0.55f);
        // Takes a float, so that the division keeps its fraction and a pennant can hang between
        // two joints. The sag grows with the count: 7 pennants hang 0.35 lower in the middle.
        Vector3 At(float i) => Vector3.Lerp(from, to, i / count) - new Vector3(0, MathF.Sin(i / count * MathF.PI) * count * 0.05f, 0);
        for (var i = 0; i < count; i++)
        {
            b.Rod(At(i), At(i + 1), 0.025f, Timber, 3);
            b.Glowing(0.5f, _ => b.Triangle(At(i), At(i + 0.9f), At(i + 0.45f) - new Vector3(0, 0.6f, 0), cloths[i % cloths.Length]));
        }
        return b;
    }

    /// <summary>
    /// Lays two rows, the upper one bag shorter and shifted by half a bag. A count of 4 puts bags
    /// at x -1.2, -0.4, 0.4 and 1.2, then at -0.8, 0 and 0.8 above them. The centre's height is
    /// that of the ground, not of the bags.
    /// </summary>
    public static MeshBuilder Sandbags(this MeshBuilder b, Vector3 center, int count, Random dice)
    {
        for (var row = 0; row < 2; row++)
            for (var i = 0; i < count - row; i++)
                b.Pillow(center + new Vector3((i - (count - row - 1) / 2f) * 0.8f, 0.18f + row * 0.33f, 0), new(0.82f, 0.38f, 0.55f),
                    dice.Vary(Rgb(0xB89C66), 0.08f));
        return b;
    }

    /// <summary>Adds a pole whose flag waves in the wind.</summary>
    public static Piece Flagged(this Piece piece, Vector3 foot, float height, Color cloth) =>
        (piece with { Model = piece.Model + ((b, _, _) => Pole(b, foot, height)) })
        .Alive(parent => parent.Children.Add(WavingFlag.Create(foot + new Vector3(0, height - 0.15f, 0), cloth)));

    static void Pole(MeshBuilder b, Vector3 foot, float height) =>
        b.Cone(foot, 0.08f, 0.06f, height, 6, Chalk).Blob(foot + new Vector3(0, height, 0), new(0.15f), Gold);
}
