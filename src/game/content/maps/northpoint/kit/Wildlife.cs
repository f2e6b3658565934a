/*
 * Draws plants, crops and animals from simple shapes and offers them as Piece fields for the map's
 * layouts. A field ties a builder to its options; the builder adds shapes around the origin, with
 * y up and the ground at 0, and the animals built here look towards -z. Leaf, Crop and Legs are
 * shared by several builders, and the deer takes its antlers from Yard. Sway is a state of the
 * mesh builder that holds for the shapes added after it is set, so the order of statements
 * matters. Flock makes the hens and ducks out of moving parts.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static Game.Content.Maps.Pieces;
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>The undergrowth, the crops and the animals of North Point.</summary>
static class Wildlife
{
    public static readonly Piece Fern = new(BuildFern) { Variants = 4, Scales = (0.7f, 1.2f) };
    public static readonly Piece Mushrooms = new(BuildMushrooms) { Variants = 4, Scales = (0.8f, 1.3f) };
    public static readonly Piece Lupins = new(BuildLupins) { Variants = 6 };
    public static readonly Piece Molehills = new(BuildMolehills) { Variants = 3 };
    public static readonly Piece Shells = new(BuildShells) { Variants = 4 };
    public static readonly Piece Shrub = new((b, c, d) => b.Shrub(c, d)) { Variants = 4, Scales = (0.45f, 0.7f) };
    public static readonly Piece Sapling = new((b, c, d) => b.Pine(c, d)) { Variants = 3, Scales = (0.22f, 0.32f) };
    public static readonly Piece Pumpkin = new((b, _, dice) => b.Pumpkin(dice)) { Scales = (0.8f, 1.3f) };
    public static readonly Piece Wheat = new(BuildWheat) { Variants = 4 };
    public static readonly Piece Poplar = Tree(BuildPoplar, nameof(Poplar));
    /// <summary>
    /// The with expression copies what Tree returned and replaces Crown and Scales; the other
    /// settings stay as Tree made them.
    /// </summary>
    public static readonly Piece Cypress = Tree(BuildCypress, nameof(Cypress)) with { Crown = 1, Scales = (0.85f, 1.1f) };

    /// <summary>A square of a field that hides a player.</summary>
    public static readonly Piece Maize = new Piece((b, _, dice) => Crop(b, dice, hasFlowers: false)) { Variants = 3 }.Hiding(3.6f, 3.6f);

    /// <summary>
    /// The hidden square fits the plants that Crop sets: 4 columns 0.9 apart and 5 rows 0.72 apart
    /// both come to 3.6. Change the spacing and this size together.
    /// </summary>
    public static readonly Piece Sunflowers =
        new Piece((b, _, dice) => Crop(b, dice, hasFlowers: true)) { Variants = 3 }.Hiding(3.6f, 3.6f);
    public static readonly Piece Cow = new Piece(BuildCow) { Variants = 3 }.Box(1, 1.6f, 2.4f);
    public static readonly Piece Sheep = new Piece(BuildSheep) { Variants = 3 }.Round(1.1f, 0.9f);
    public static readonly Piece Deer = new Piece(BuildDeer).Box(0.5f, 1.6f, 0.5f);
    public static readonly Piece Gull = new(BuildGull);

    /// <summary>
    /// The three hens get their own places, x = -1, 0.1 and 1.2 with z = 0, 1 and 0, so that their
    /// rounds do not share a centre.
    /// </summary>
    public static readonly Piece Hens = Flock((b, i) => b.Hen(new(i)), i => new(
        new(i * 1.1f - 1, 0, i % 2), new(0.9f, 0.7f), 0.35f + i * 0.05f, i * 1.7f, pecks: true));

    /// <summary>
    /// The ducks share one centre. Their pair of sizes grows from (2.6, 1.6) to (3.6, 2.3), so they
    /// do not move on the same line.
    /// </summary>
    public static readonly Piece Ducks = Flock((b, i) => b.Duck(new(i)), i => new(
        default, new(2.6f + i * 0.5f, 1.6f + i * 0.35f), 0.2f - i * 0.02f, i * 0.42f, pecks: false));

    /// <summary>
    /// Folds three moving parts onto an empty group. Alive returns the piece with the part added,
    /// so its result has to be handed on to the next step. The index is a parameter of the lambda,
    /// so the model and the rounds of a bird keep their own value even when they are called later.
    /// </summary>
    static Piece Flock(Action<MeshBuilder, int> model, Func<int, Animals.Rounds> rounds) => Enumerable.Range(0, 3)
        .Aggregate(Piece.Group(), (flock, i) => flock.Alive(Ambience.Moving(b => model(b, i), default, () => rounds(i))));

    /// <summary>A leaf that is seen from above, from a point outwards.</summary>
    static void Leaf(MeshBuilder b, Vector3 from, float yaw, float length, float rise, Color color) => b.Within(from, yaw, _ => b
        .Triangle(default, new(-length * 0.17f, rise, length * 0.5f), new(length * 0.17f, rise, length * 0.5f), color)
        .Triangle(new(-length * 0.17f, rise, length * 0.5f), new(0, rise * 0.8f, length), new(length * 0.17f, rise, length * 0.5f), color));

    static void BuildFern(MeshBuilder b, Palette colors, Random dice)
    {
        // Has to come before the leaves, because it applies to the shapes that follow.
        b.Sway = 0.4f;
        // Leaves start 60 degrees apart and turn by 0 to 19 more, so neighbours stay 41 to 79
        // degrees apart and the fern has no bald side.
        for (var i = 0; i < 6; i++)
            Leaf(b, default, i * 60 + dice.Next(20), dice.Between(0.7f, 1), dice.Between(0.25f, 0.42f), dice.Any(colors.Bushes, 0.12f));
    }

    static void BuildMushrooms(MeshBuilder b, Palette colors, Random dice)
    {
        // Picked once, so a cluster has caps of one colour. Red is listed twice to weigh it
        // against the bark tone.
        var cap = dice.Any([Red, Red, Bark.Shade(1.3f)]);
        // The mushrooms stand 0.3 from the middle at 0, 130 and 260 degrees and shrink to 1, 0.8
        // and 0.6 of full size.
        for (var i = 0; i < 3; i++)
            b.Within(Directions.OnGround(i * 130) * 0.3f, 0, _ => b
                .Cone(default, 0.08f, 0, 0.36f, 3, Cream)
                .Cone(new(0, 0.2f, 0), 0.2f, 0, 0.13f, 5, cap), scale: 1 - i * 0.2f);
    }

    static void BuildLupins(MeshBuilder b, Palette colors, Random dice)
    {
        // One base colour for the whole group; the single flowers only vary it a little.
        var bloom = dice.Any([Rgb(0x8A6FD1), Rgb(0xD86FA8), Rgb(0x5F7FD8)]);
        b.Sway = 0.5f;
        for (var i = 0; i < 4; i++)
        {
            // The leaf and the flower share this foot, so the leaf grows out of its own stalk.
            var at = new Vector3(dice.Between(-0.5f, 0.5f), 0, dice.Between(-0.5f, 0.5f));
            Leaf(b, at, dice.Next(360), 0.5f, 0.18f, Ivy.Shade(1.2f));
            b.Cone(at, 0.14f, 0, dice.Between(0.55f, 0.8f), 3, dice.Vary(bloom, 0.12f));
        }
    }

    static void BuildMolehills(MeshBuilder b, Palette colors, Random dice)
    {
        // The hills are 0.8 apart in x with a radius of 0.34, which leaves at least 0.12 between
        // them whatever z is rolled.
        for (var i = -1; i <= 1; i++) b.Cone(new(i * 0.8f, 0, dice.Between(-0.4f, 0.4f)), 0.34f, 0, 0.2f, 6, dice.Vary(Soil.Color, 0.1f));
    }

    static void BuildShells(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(new(0.6f, 0, 0.3f), 0.14f, 0, 0.1f, 5, Cream);
        // One roll in two gives a tapering rod, the other a starfish: ten points 36 degrees apart,
        // whose radius switches between 0.26 and 0.1, make five tips and five notches. The number
        // of points must stay even for the outline to close properly.
        if (dice.Next(2) == 0) b.Rod(new(-0.6f, 0.05f, 0), new(0.3f, 0.06f, -0.3f), 0.06f, Khaki.Shade(0.8f), 4, 0.03f);
        else b.Flat([.. Enumerable.Range(0, 10).Select(i => GroundPose.Heading(i * 36) * (i % 2 == 0 ? 0.26f : 0.1f))], 0.02f, Orange);
    }

    static void BuildWheat(MeshBuilder b, Palette colors, Random dice)
    {
        b.Sway = 0.8f;
        b.IsLitFromAbove = true;
        for (var i = 0; i < 7; i++)
            b.Cone(new(dice.Between(-0.6f, 0.6f), 0, dice.Between(-0.6f, 0.6f)), 0.07f, 0, dice.Between(0.45f, 0.7f), 3,
                dice.Vary(Hay, 0.12f));
    }

    static void BuildPoplar(MeshBuilder b, Palette colors, Random dice)
    {
        // The trunk is added before Sway is set on the builder that Cone returns, so the 0.1 moves
        // only the crown.
        b.Cone(default, 0.28f, 0.18f, 1.5f, 6, colors.Trunk).Sway = 0.1f;
        // The crown reaches from 0.9 to 5.5 in height and so swallows the top of the 1.5 high
        // trunk.
        b.Blob(new(0, 3.2f, 0), new(1.05f, 2.3f, 1.05f), dice.Any(colors.Leaves), dice.Next(), 0.1f, 6, 7, 0.05f);
    }

    static void BuildCypress(MeshBuilder b, Palette colors, Random dice)
    {
        b.Sway = 0.06f;
        // The centre at 1.6 and the half height of 1.9 put the lowest point at -0.3, below the
        // ground, so the tree needs no trunk.
        b.Blob(new(0, 1.6f, 0), new(0.7f, 1.9f, 0.7f), dice.Any(colors.Needles).Shade(0.8f), dice.Next(), 0.1f, 6, 6, 0.06f);
    }

    static void Crop(MeshBuilder b, Random dice, bool hasFlowers)
    {
        b.Sway = 0.2f;
        for (var i = 0; i < 20; i++)
        {
            // The remainder gives the column and the whole division the row: i = 7 is column 3 and
            // row 1, so x = 1.35 and z = -0.72 before the jitter. The jitter is less than half the
            // spacing, which keeps the rows in order.
            var foot = new Vector3((i % 4 - 1.5f) * 0.9f + dice.Between(-0.1f, 0.1f), 0, (i / 4 - 2) * 0.72f + dice.Between(-0.15f, 0.15f));
            var (top, green) = (foot + new Vector3(0, dice.Between(1.45f, 1.8f), 0), dice.Vary(Rgb(0x5E9A36), 0.14f));
            // The foot lies at height 0, so top.Y is also the length of the stalk.
            b.Cone(foot, 0.07f, 0, top.Y, 3, green);
            // Leaves sit at 0.4, 0.7 and 1, below the shortest stalk of 1.45, and get lighter
            // upwards.
            for (var leaf = 0; leaf < 3; leaf++)
                Leaf(b, foot with { Y = 0.4f + leaf * 0.3f }, dice.Next(360), 0.85f, 0.3f, green.Shade(0.85f + leaf * 0.08f));
            // A cob starts 0.3 below the tip and is 0.5 long, so it ends 0.2 above the stalk. A
            // flower's dark heart lies 0.02 over the yellow disc to stay visible, and both tilt
            // together in one frame.
            if (!hasFlowers) b.Cone(top - new Vector3(0, 0.3f, 0), 0.1f, 0, 0.5f, 3, Yellow);
            else b.Within(top, 0, _ => b.Disc(default, 0.3f, 7, Yellow.Shade(1.1f)).Disc(new(0, 0.02f, 0), 0.14f, 5, Bark), pitch: -30);
        }
    }

    /// <summary>
    /// The x and z are distances from the middle, not between the legs. The height must reach into
    /// the body: the cow's legs end at 0.8 while its body starts at about 0.65.
    /// </summary>
    static void Legs(MeshBuilder b, float x, float z, float height, float width, Color color)
    {
        foreach (var corner in Corners) b.Stand(new(corner.X * x, 0, corner.Z * z), new(width, height, width), color);
    }

    static void BuildCow(MeshBuilder b, Palette colors, Random dice)
    {
        var patches = dice.Any([Rubber, Bark]);
        Legs(b, 0.3f, 0.65f, 0.8f, 0.2f, Cream);
        b.Pillow(new(0, 1.12f, 0.1f), new(1, 0.95f, 2), Cream, 0.2f, corner: 0.8f);
        // The patches are blocks inside the body that stick out a little. One reaches 0.53 to the
        // side where the body ends at 0.5, so thinner patches would vanish. They lie at z = 0.5 on
        // one side and -0.3 on the other.
        foreach (var side in Sides) b.Pillow(new(side * 0.17f, 1.28f, 0.1f + side * 0.4f), new(0.72f, 0.68f, 0.6f), patches);
        // The muzzle and the horns are placed from this point, so moving it moves the whole head.
        var head = new Vector3(0, 1.35f, -1.15f);
        b.Pillow(head, new(0.55f, 0.55f, 0.6f), patches);
        b.Box(head + new Vector3(0, -0.12f, -0.32f), new(0.42f, 0.28f, 0.2f), Rgb(0xE8A9A0));
        b.Box(head + new Vector3(0, 0.28f, 0.1f), new(0.8f, 0.08f, 0.08f), Cream);
    }

    static void BuildSheep(MeshBuilder b, Palette colors, Random dice)
    {
        Legs(b, 0.18f, 0.3f, 0.35f, 0.1f, Rubber);
        b.Blob(new(0, 0.58f, 0), new(0.45f, 0.36f, 0.62f), Cream, dice.Next(), 0.1f, vary: 0.04f);
        // The height is rolled, so variants range from a grazing sheep to one that looks up.
        b.Box(new(0, dice.Between(0.3f, 0.72f), -0.66f), new(0.24f, 0.26f, 0.34f), Rubber, 0.8f);
    }

    static void BuildDeer(MeshBuilder b, Palette colors, Random dice)
    {
        var coat = Rgb(0xA86F3E);
        Legs(b, 0.16f, 0.48f, 0.85f, 0.1f, coat.Shade(0.8f));
        b.Pillow(new(0, 1.02f, 0), new(0.55f, 0.55f, 1.4f), coat);
        b.Box(new(0, 1.15f, 0.72f), new(0.2f), Cream);
        // The neck starts inside the body and ends inside the head, which hides both of its ends.
        // Move them together.
        b.Rod(new(0, 1.1f, -0.5f), new(0, 1.65f, -0.8f), 0.17f, coat, 5, 0.12f);
        b.Pillow(new(0, 1.7f, -0.92f), new(0.26f, 0.26f, 0.52f), coat);
        Antlers(b, new(0, 1.8f, -0.8f), 0.7f);
    }

    /// <summary>
    /// Uses neither palette nor dice, so there is nothing to gain from more variants.
    /// </summary>
    static void BuildGull(MeshBuilder b, Palette colors, Random dice) => b
        .Blob(new(0, 0.24f, 0), new(0.15f, 0.14f, 0.3f), Cream, rough: 0)
        .Box(new(0, 0.33f, 0.12f), new(0.26f, 0.08f, 0.4f), Steel, 0.6f)
        .Box(new(0, 0.44f, -0.2f), new(0.15f), Cream)
        .Box(new(0, 0.43f, -0.33f), new(0.05f, 0.05f, 0.14f), Orange);
}
