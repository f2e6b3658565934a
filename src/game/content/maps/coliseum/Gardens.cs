/*
 * Builds the plants and the two northern basins, and shares parts with other classes: Rim also
 * walls the lion pit. Blooms, Rosette and Amphora draw at the origin, and their callers place them
 * with Within. Plants set the builder's Sway before their moving parts and put it back to 0
 * afterwards, so pots and stems outside that span stay still. The fountain's jet and the peacock
 * are live objects and not part of a still model.
 */
using System.Numerics;
using static Game.Content.Maps.Coliseum.ArenaColors;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps.Coliseum;

/// <summary>The arena's plants, and the bath and the garden of its northern lane.</summary>
static class Gardens
{
    /// <summary>
    /// The water has to stay below the bath's rim, which is 0.5 high.
    /// </summary>
    const float WaterLevel = 0.36f, BushSide = 2.8f;

    public static readonly Piece Bath = Footprints.Basin(BuildBath).Alive(Fountain);
    public static readonly Piece Parterre = Footprints.Basin(BuildParterre);

    public static readonly Piece Peacock = Piece.Group().Alive(Ambience.Moving(
        BuildPeacock, default, () => new Animals.Rounds(default, new(0.9f, 0.5f), 0.3f, 0, false)));

    public static readonly Piece Oleander = new Piece(BuildOleander) { Variants = 4 }.Hiding(BushSide, BushSide);
    public static readonly Piece FanPalms = new Piece(BuildFanPalms) { Variants = 4 }.Hiding(BushSide, BushSide);
    public static readonly Piece Palm = Footprints.Pole(Pieces.Palm.Model);
    public static readonly Piece Cypress = Footprints.Pole(BuildCypress);
    public static readonly Piece Amphorae = Footprints.Clutter(BuildAmphorae);
    public static readonly Piece Planter = Footprints.Clutter(BuildPlanter);
    public static readonly Piece Towels = new(BuildTowels);

    static readonly Color blossom = Color.Rgb(0xEE8FA8), boxwood = Color.Rgb(0x3F7F42);
    /// <summary>
    /// Must come after blossom, because static fields are set in the order of the text and the last
    /// entry would otherwise be an unset colour. Blooms in the parterre take one entry for each
    /// corner, so four are needed.
    /// </summary>
    static readonly Color[] petals = [Color.Rgb(0xD02F3C), Color.Rgb(0xEDB024), Color.Rgb(0x8452C4), blossom];

    /// <summary>Beds with different numbers bloom in different colours.</summary>
    public static Piece FlowerBed(int number) => new Piece((b, colors, dice) => BuildFlowerBed(b, colors, dice, petals[number])).Pictured();

    public static void Amphora(MeshBuilder b, Color clay)
    {
        b.Loft([new(0, 0.12f, 0.12f), new(0.45f, 0.3f, 0.3f), new(0.62f, 0.24f, 0.24f), new(0.72f, 0.1f, 0.1f), new(0.88f, 0.16f, 0.16f)],
            clay, 0.41f, Gloom);
        // A dark band that stands just proud of the clay: at height 0.36 the jar's own radius is
        // about 0.264 and the band's 0.275. If the jar's profile changes, the band must follow it.
        b.Loft([new(0.36f, 0.275f, 0.275f), new(0.46f, 0.312f, 0.312f)], Gloom, 0.41f);
        foreach (var side in Sides) b.Beam(new(side * 0.27f, 0.55f, 0), new(side * 0.16f, 0.82f, 0), 0.06f, clay);
    }

    /// <summary>The low wall around a basin.</summary>
    public static void Rim(MeshBuilder b, Random dice, Color stone, float height)
    {
        const float thickness = 0.4f, width = Footprints.BasinWidth, depth = Footprints.BasinDepth;
        Surface sides = new(stone, Pattern.Bricks), top = new(stone, Pattern.Tiles);
        foreach (var side in Sides)
        {
            b.CladBox(new(0, 0, side * (depth - thickness) / 2), new(width, height, thickness), sides, dice, top);
            // Shorter by both thicknesses, 2.4 instead of 3.2, so that these walls fit between the
            // long ones and do not overlap them in the corners.
            b.CladBox(new(side * (width - thickness) / 2, 0, 0), new(thickness, height, depth - 2 * thickness), sides, dice, top);
        }
        // The posts are wider than the walls and 0.25 higher, and so cover the joints.
        foreach (var (x, z) in Corners)
            b.Stand(new(x * (width - thickness) / 2, 0, z * (depth - thickness) / 2), new(0.6f, height + 0.25f, 0.6f), stone, 0.8f);
    }

    static void BuildBath(MeshBuilder b, Palette colors, Random dice)
    {
        var water = new Surface(colors.Water, Pattern.Tiles with { Width = 0.5f, Height = 0.5f, JointShade = 1.15f });
        Rim(b, dice, Marble, 0.5f);
        // The water is merely the top surface of a solid block. The block measures 4.9 by 2.7, so
        // its edges are buried in the rim.
        b.CladBox(default, new(Footprints.BasinWidth - 0.5f, WaterLevel, Footprints.BasinDepth - 0.5f), new(Marble), dice, water);
        b.Disc(new(0, WaterLevel + 0.02f, 0), 0.95f, 12, Color.Lerp(colors.Water, Color.White, 0.45f));
        b.Cone(new(0, WaterLevel, 0), 0.2f, 0.65f, 0.45f, 10, Marble, colors.Water);
        // The nozzle ends at 0.95, where Fountain starts its jet. Move both together.
        b.Cone(new(0, 0.8f, 0), 0.12f, 0.06f, 0.15f, 6, Gold);
    }

    static void Fountain(SceneObject piece)
    {
        var jet = piece.AddChild("Fountain", new Particles
        {
            Rate = 40, IsLooping = true, PlaysAtOnce = true, Lifetime = (0.8f, 1), Speed = (3.4f, 4.2f), Size = (0.12f, 0.22f),
            Spread = 14, Weight = 9, Edge = 3, StartColor = Color.Rgb(0xDFF6FA),
        });
        jet.LocalPosition = new(0, 0.95f, 0);
        // Turns the jet from the horizontal to straight up.
        jet.Rotation = Directions.Euler(-90, 0);
    }

    /// <summary>Four beds in a clipped hedge, around a sundial.</summary>
    static void BuildParterre(MeshBuilder b, Palette colors, Random dice)
    {
        const float hedge = 0.45f, height = 0.55f, width = Footprints.BasinWidth, depth = Footprints.BasinDepth;
        b.Stand(default, new(width - hedge, 0.3f, depth - hedge), colors.Soil);
        foreach (var side in Sides)
        {
            // Here the hedges keep their full length and cross in the corners, where the clipped
            // balls below sit on top of them.
            b.Loaf(new(0, 0, side * (depth - hedge) / 2), new(width, height, hedge), boxwood, 0.1f);
            b.Loaf(new(side * (width - hedge) / 2, 0, 0), new(hedge, height, depth), boxwood.Shade(1.06f), 0.1f);
        }
        foreach (var (quarter, (x, z)) in Corners.Index())
        {
            b.Blob(new(x * (width - hedge) / 2, height, z * (depth - hedge) / 2), new(0.38f), boxwood.Shade(1.25f), rough: 0.04f);
            // The flowers stand on the soil, whose top is at 0.3. With four to a row, each bed
            // gets its own colour by its corner's index.
            b.Within(new(x * 1.35f, 0.3f, z * 0.56f), 0, _ => Blooms(b, dice, 4, petals[quarter]));
        }
        b.Cone(default, 0.3f, 0.45f, 0.8f, 8, Marble).Disc(new(0, 0.81f, 0), 0.34f, 8, Gold);
        b.Cone(new(0, 0.8f, 0), 0.08f, 0, 0.35f, 3, Bronze);
    }

    static void BuildFlowerBed(MeshBuilder b, Palette colors, Random dice, Color petal)
    {
        b.Mat(default, 2.7f, 1.4f, Marble.Shade(0.85f)).Mat(new(0, 0.004f, 0), 2.45f, 1.15f, colors.Soil);
        Blooms(b, dice, 5, petal);
    }

    /// <summary>Two rows of flowers along x.</summary>
    static void Blooms(MeshBuilder b, Random dice, int perRow, Color petal)
    {
        for (var i = 0; i < 2 * perRow; i++)
        {
            // Whole-number division gives the column and the remainder the row. With four per row
            // the columns are at x -0.675, -0.225, 0.225 and 0.675, and the rows at z -0.25 and
            // 0.25.
            var foot = new Vector3((i / 2 - (perRow - 1) / 2f) * 0.45f, 0, (i % 2 - 0.5f) * 0.5f);
            var head = foot with { Y = dice.Between(0.24f, 0.34f) };
            // The foot is at height 0, so head.Y is also the length of the stem, and the cone's
            // point ends right at the flower.
            b.OpenEnded(_ => b.Cone(foot, 0.27f, 0, head.Y, 4, dice.Vary(boxwood.Shade(1.3f))));
            b.Disc(head, 0.24f, 6, dice.Vary(petal, 0.08f)).Disc(head + new Vector3(0, 0.01f, 0), 0.08f, 4, Linen);
        }
    }

    static void BuildPeacock(MeshBuilder b)
    {
        b.Blob(new(0, 0.35f, 0), new(0.2f, 0.22f, 0.34f), Blue, rough: 0).Rod(new(0, 0.4f, 0.2f), new(0, 0.8f, 0.3f), 0.08f, Blue);
        b.Blob(new(0, 0.84f, 0.33f), new(0.11f), Blue).Rod(new(0, 0.83f, 0.4f), new(0, 0.8f, 0.58f), 0.04f, Gold, endRadius: 0);
        // Seven feathers fan out behind the bird, which looks along +z: the yaw runs from 114 to
        // 246 degrees. The negative pitch lifts their tips.
        for (var feather = -3; feather <= 3; feather++)
            b.Within(new(0, 0.35f, -0.15f), 180 + feather * 22, _ => b
                .Slab([new(0, 0), new(-0.19f, 0.95f), new(0, 1.15f), new(0.19f, 0.95f)], 0, 0.02f, Verdigris.Shade(0.75f))
                .Disc(new(0, 0.03f, 0.9f), 0.12f, 5, Gold)
                .Disc(new(0, 0.04f, 0.9f), 0.07f, 4, Blue), pitch: -22);
    }

    static void BuildOleander(MeshBuilder b, Palette colors, Random dice)
    {
        b.Bush(colors, dice);
        b.Sway = 0.14f;
        for (var i = 0; i < 22; i++)
        {
            var reach = dice.Between(0.2f, 1.5f);
            // Blossoms sink as they get further from the middle, to follow the rounded bush: 1.56
            // high at a reach of 0.2 and 1.17 at 1.5.
            var at = Directions.OnGround(dice.Next(360)) * reach + new Vector3(0, 1.62f - reach * 0.3f, 0);
            b.Blob(at, new(0.13f), dice.Vary(blossom, 0.1f), rings: 2, sides: 4);
        }
        b.Sway = 0;
    }

    static void BuildFanPalms(MeshBuilder b, Palette colors, Random dice)
    {
        b.Blob(new(0, 0.4f, 0), new(1.3f, 0.8f, 1.3f), colors.Bushes[0].Shade(0.8f), dice.Next());
        b.Sway = 0.2f;
        b.Within(new(0, 0.7f, 0), 0, _ => Rosette(b, dice, dice.Any(colors.Leaves), 1.3f, 11));
        // Next(20) adds at most 19 degrees, so neighbouring rosettes stay at least 41 degrees
        // apart and still look irregular.
        for (var i = 0; i < 6; i++)
            b.Within(Directions.OnGround(i * 60 + dice.Next(20)) * 0.85f + new Vector3(0, 0.3f, 0), dice.Next(90), _ =>
                Rosette(b, dice, dice.Any(colors.Leaves), 1.15f, 9));
        b.Sway = 0;
    }

    /// <summary>Pointed leaves that spread from the origin, steep and flat in turn.</summary>
    static void Rosette(MeshBuilder b, Random dice, Color green, float length, int leaves)
    {
        for (var i = 0; i < leaves; i++)
        {
            var leaf = dice.Vary(green, 0.1f);
            Vector2[] outline = [new(0, 0), new(-0.19f, 0.55f), new(0, 1), new(0.19f, 0.55f)];
            // The pitch alternates between -32 and -58. The outline is 1 long, so the scale is the
            // leaf's length, and 360f keeps the division from being cut to whole degrees, which
            // would leave a gap after the last of 11 leaves.
            b.Within(default, i * 360f / leaves, _ => b.Slab(outline, 0, 0.03f, leaf), pitch: -32 - i % 2 * 26, scale: length);
        }
    }

    static void BuildCypress(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 0.3f, 0.42f, 0.5f, 8, Terracotta, colors.Soil);
        b.Sway = 0.06f;
        b.Blob(new(0, 1.9f, 0), new(0.55f, 1.55f, 0.55f), Color.Rgb(0x3F7448), dice.Next(), 0.1f, 6, 7, 0.08f);
        b.Sway = 0;
    }

    static void BuildAmphorae(MeshBuilder b, Palette colors, Random dice)
    {
        // The jars stand at -120, -40, 40 and 120 degrees, 80 apart, with a wider gap of 120
        // between the last and the first.
        for (var i = 0; i < 4; i++)
            b.Within(Directions.OnGround(i * 80 - 120) * 0.5f, dice.Next(90), _ => Amphora(b, dice.Vary(Terracotta, 0.12f)));
        // The fifth jar lies on its side, raised by 0.26 because its belly is 0.3 in radius.
        b.Within(new(0.1f, 0.26f, -0.3f), 200, _ => Amphora(b, Verdigris), pitch: 85);
    }

    static void BuildPlanter(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 0.55f, 0.8f, 0.5f, 10, Marble, colors.Soil);
        for (var i = 0; i < 5; i++)
            b.Within(Directions.OnGround(i * 72) * 0.3f + new Vector3(0, 0.5f, 0), 0, _ => b.Flowers(colors, dice), scale: 0.8f);
    }

    static void BuildTowels(MeshBuilder b, Palette colors, Random dice)
    {
        // The stripes are as wide as their spacing, so they meet without gaps or overlaps, from z
        // -0.91 to 0.91. Seven of them put linen at both ends.
        for (var i = 0; i < 7; i++) b.Mat(new(0, 0, (i - 3) * 0.26f), 0.9f, 0.26f, i % 2 == 0 ? Linen : Terracotta);
        b.Rod(new(-0.4f, 0.12f, 0.75f), new(0.4f, 0.12f, 0.75f), 0.12f, Linen);
    }
}
