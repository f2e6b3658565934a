/*
 * Defines the natural scenery of the winter maps as reusable pieces, each pairing a build method
 * with settings for variants, scale and bounds. The build methods draw into a MeshBuilder and take
 * their irregularities from the dice they are given, so the order of dice calls is part of a
 * shape's result. Shared helpers do the repeated work: BuildBoughs serves spruce and sapling,
 * BuildBareTree birch and rowan, and BuildRock crag, stone and cliff. SiberianResortMap scatters
 * pieces of the first group and strews the small ones of the second.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.Siberia.Paints;

namespace Game.Content.Maps.Siberia;

/// <summary>The trees, bushes, rocks and drifts of the winter forest, and the traces in its snow.</summary>
static class Taiga
{
    /// <summary>
    /// These are set before the pieces below are created, since static fields are initialised in
    /// textual order.
    /// </summary>
    static readonly Color straw = Color.Rgb(0xC9A45C), bark = Color.Rgb(0x6B4F3C), granite = Color.Rgb(0x77808F);

    /// <summary>
    /// Crown equals the radius of the lowest tier, 1.6 here and 1.2 for the larch, so it should
    /// follow a change in BuildBoughs or BuildLarch. The leafless trees set it to 0.
    /// </summary>
    public static readonly Piece Spruce = Pieces.Tree(BuildSpruce, nameof(Spruce)) with { Crown = 1.6f, Scales = (0.85f, 1.25f) };
    public static readonly Piece Larch = Pieces.Tree(BuildLarch, nameof(Larch)) with { Crown = 1.2f };
    public static readonly Piece Birch = Pieces.Tree((b, _, dice) => BuildBareTree(b, dice, Cream, null), nameof(Birch)) with { Crown = 0 };
    public static readonly Piece Rowan = Pieces.Tree((b, _, dice) => BuildBareTree(b, dice, bark, Red), nameof(Rowan)) with { Crown = 0 };
    public static readonly Piece Juniper = new Piece(BuildJuniper) { Variants = 5, Scales = (0.95f, 1.2f) }.Hiding(2.8f, 2.8f);
    public static readonly Piece ReedBed = new Piece(BuildReedBed) { Variants = 4, Scales = (1, 1.2f) }.Hiding(3, 3);
    public static readonly Piece Crag = new Piece(BuildCrag) { Variants = 6, Scales = (0.9f, 1.4f) }.Round(2.5f, 2);
    public static readonly Piece Peak = new Piece(BuildPeak) { Variants = 5, Scales = (0.8f, 1.3f) }.Round(10, 5);
    public static readonly Piece FallenTrunk = new Piece(BuildFallenTrunk) { Variants = 3 }.Box(3.8f, 0.7f, 0.8f);
    public static readonly Piece Stone = new Piece(BuildStone) { Variants = 4, Scales = (0.7f, 1.1f) }.Round(1.4f, 0.7f);
    public static readonly Piece Reindeer = new Piece(BuildReindeer) { Variants = 4 }.Box(0.6f, 1.6f, 1.6f);

    public static readonly Piece Snowdrift = new(BuildSnowdrift) { Variants = 6, FacesCamera = true, Scales = (0.7f, 1.3f) };
    public static readonly Piece DryGrass = new(BuildDryGrass) { Variants = 6, Scales = (0.8f, 1.3f) };
    public static readonly Piece Cranberries = new(BuildCranberries) { Variants = 4 };
    /// <summary>
    /// Two tiers of spruce boughs at a third of the size, with no trunk: the tip at 0.8 + 1.4 = 2.2
    /// comes down to about 0.73.
    /// </summary>
    public static readonly Piece Sapling = new((b, c, d) => b.Within(default, 0, _ => BuildBoughs(b, c, d, 2), scale: 0.33f));
    public static readonly Piece Twigs = new(BuildTwigs) { Variants = 4 };
    public static readonly Piece Footprints = new(BuildFootprints) { Variants = 4, Scales = (0.7f, 1.1f) };

    public static readonly Fence Cliff = new(BuildCliff, 2.2f, 1.8f, 4);

    static void BuildSpruce(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 0.3f, 0.18f, 1.2f, 5, bark).Disc(new(0, 0.004f, 0), 0.8f, 7, Color.Rgb(0xA9B4BC));
        // Sway is set once the trunk is drawn, so that the trunk stands still and the boughs added
        // afterwards move.
        b.Sway = 0.06f;
        // The boughs begin at 0.8 while the trunk reaches 1.2, so no gap opens between them.
        b.Within(new(0, 0.8f, 0), 0, _ => BuildBoughs(b, colors, dice, 4));
    }

    /// <summary>Tiers of drooping boughs, each with snow on its inner half.</summary>
    static void BuildBoughs(MeshBuilder b, Palette colors, Random dice, int tiers)
    {
        // The count has to be even: even corners are bough tips and odd ones the notches between,
        // and Rim(points) must land on Rim(0) to close the ring.
        const int points = 12;
        var needles = dice.Any(colors.Needles);
        for (var tier = 0; tier < tiers; tier++)
        {
            // With four tiers the radii are 1.6, 1.26, 0.93 and 0.59. Tiers start 0.8 apart but
            // rise 1.4, so each one reaches into the next.
            float radius = 1.6f - tier * 1.35f / tiers, foot = tier * 0.8f, turn = dice.Next(360), covered = dice.Between(0.68f, 0.78f);
            var tip = new Vector3(0, foot + 1.4f, 0);
            // Odd corners are drawn in to 76 percent of the radius and raised by 0.18, which makes
            // the bough tips between them droop.
            Vector3 Rim(int i) => Directions.OnGround(turn + i * 360f / points) * radius * (1 - i % 2 * 0.24f)
                + new Vector3(0, foot + i % 2 * 0.18f, 0);
            // Snow reaches 68 to 78 percent of the way from tip to rim, a little less over the
            // notches, and floats 0.06 above the needles so that the two surfaces do not coincide.
            Vector3 SnowLine(int i) => Vector3.Lerp(tip, Rim(i), covered - i % 2 * 0.06f) + new Vector3(0, 0.06f, 0);
            for (var i = 0; i < points; i++)
            {
                b.Triangle(Rim(i + 1), tip, Rim(i), needles.Shade(0.92f + tier * 0.05f));
                b.Triangle(SnowLine(i + 1), tip + new Vector3(0, 0.06f, 0), SnowLine(i), Snow);
            }
            // The underside uses just the six even corners, which all lie at foot height and so
            // form a flat face. They are listed backwards, against the direction of the side
            // triangles, so that the face looks down.
            b.Face([.. Enumerable.Range(0, points / 2).Select(i => Rim(points - 2 * i))], needles);
        }
    }

    static void BuildLarch(MeshBuilder b, Palette colors, Random dice)
    {
        var needles = dice.Any(colors.Leaves);
        b.Cone(default, 0.28f, 0.08f, 3.8f, 5, bark);
        b.Sway = 0.08f;
        // Each snow cone starts halfway up its tier at 0.52 of the radius, where the needles have
        // narrowed to about 0.47, so the snow covers them instead of vanishing inside.
        for (var tier = 0; tier < 4; tier++)
            b.Within(new(0, 1.3f + tier * 0.75f, 0), dice.Next(360), _ =>
            {
                var radius = 1.2f - tier * 0.24f;
                b.Cone(default, radius, 0, 0.95f, 6, needles.Shade(0.9f + tier * 0.05f));
                b.Cone(new(0, 0.5f, 0), radius * 0.52f, 0, 0.5f, 6, Snow);
            }, dice.Between(-7, 7));
    }

    /// <summary>
    /// The berries decide the kind of tree: a colour hangs a cluster at every fork, while null puts
    /// dark marks on the trunk instead.
    /// </summary>
    static void BuildBareTree(MeshBuilder b, Random dice, Color trunk, Color? berries)
    {
        var twig = Color.Rgb(0x7A5548);
        b.Cone(default, 0.27f, 0.08f, 3.6f, 5, trunk);
        // Steps of about 137 degrees keep successive branches from standing above one another as
        // they climb from 1.4 to 3.08.
        for (var i = 0; i < 7; i++)
            b.Within(new(0, 1.4f + i * 0.28f, 0), i * 137 + dice.Next(30), _ =>
            {
                var fork = new Vector3(0, 0.55f, 0.85f - i * 0.06f);
                b.Rod(default, fork, 0.08f, trunk, 3, 0.05f);
                foreach (var side in Sides) b.Rod(fork, fork + new Vector3(side * 0.4f, 0.5f, 0.3f), 0.05f, twig, 3, 0);
                // The marks are placed from the branch's own origin, so the negative height brings
                // them back down the trunk, to 0.3, 0.68, 1.06 and 1.44 for the first four
                // branches. They also move inwards as the trunk tapers.
                if (berries is { } red) b.Blob(fork + new Vector3(0, 0.1f, 0.25f), new(0.22f), dice.Vary(red, 0.1f), i, 0, 2, 4);
                else if (i < 4) b.Box(new(0, -1.1f + i * 0.1f, 0.17f - i * 0.015f), new(0.24f, 0.09f, 0.14f), Iron);
            });
    }

    static void BuildJuniper(MeshBuilder b, Palette colors, Random dice)
    {
        var needles = dice.Any(colors.Bushes);
        b.Sway = 0.1f;
        // The first bush is the large one in the middle; the other five stand around it at steps
        // of 72 degrees, each turned by up to 24 more.
        for (var i = 0; i < 6; i++)
        {
            var size = i == 0 ? 1.05f : dice.Between(0.65f, 0.85f);
            var center = (i == 0 ? default : Directions.OnGround(i * 72 + dice.Next(25))) + new Vector3(0, size * 0.65f, 0);
            b.Blob(center, new(size), dice.Vary(needles, 0.08f), dice.Next(), 0.2f, 3, 6, 0.06f);
            b.Cone(center + new Vector3(0, size * 0.72f, 0), size * 0.58f, size * 0.25f, size * 0.3f, 5, Snow);
        }
    }

    static void BuildReedBed(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stain(default, 1.5f, 1.5f, straw.Shade(0.8f));
        b.Sway = 0.3f;
        for (var i = 0; i < 44; i++)
        {
            // The golden angle with a square-root radius spreads the reeds evenly over the disc: a
            // quarter of them, up to number 11, fill the inner half of the radius. Without the
            // root they would crowd the centre.
            var foot = Directions.OnGround(i * 137.5f) * MathF.Sqrt(i / 44f) * 1.45f;
            var tip = foot * 1.2f + new Vector3(0.15f, dice.Between(1.3f, 1.9f), 0);
            b.Rod(foot, tip, 0.15f, dice.Vary(straw, 0.12f), 3, 0);
            if (i % 5 == 0) b.Rod(tip - new Vector3(0, 0.3f, 0), tip, 0.08f, bark, 3);
        }
    }

    /// <summary>
    /// Builds one boulder around foot, with size as its width, height and depth, and turns and
    /// tilts it at random with its snow.
    /// </summary>
    static void BuildRock(MeshBuilder b, Random dice, Vector3 foot, Vector3 size) => b.Within(foot, dice.Next(360), _ =>
    {
        var stone = dice.Vary(granite, 0.1f);
        // The lowest ring is sunk by 0.3 to keep the tilt from lifting an edge off the ground. The
        // widest cliff rock, 3.6 across, has a base reaching 1.66 from its middle, which 9 degrees
        // raise by about 0.26.
        b.Loft([new(-0.3f, size.X * 0.46f, size.Z * 0.46f), new(size.Y * 0.5f, size.X / 2, size.Z / 2, dice.Between(-0.1f, 0.1f)),
            new(size.Y, size.X * 0.36f, size.Z * 0.34f)], stone, dice.Between(0.35f, 0.6f));
        b.SnowCap(new(0, size.Y - 0.03f, 0), size.X * 0.78f, size.Z * 0.72f, dice);
    }, dice.Between(-9, 9));

    static void BuildCrag(MeshBuilder b, Palette colors, Random dice)
    {
        BuildRock(b, dice, new(-0.15f, 0, 0.15f), new(2.1f, dice.Between(1.8f, 2.2f), 1.8f));
        BuildRock(b, dice, new(0.75f, 0, -0.45f), new(1.3f, dice.Between(0.9f, 1.4f), 1.1f));
        BuildRock(b, dice, new(-0.8f, 0, -0.7f), new(0.9f, 0.5f, 0.8f));
    }

    static void BuildStone(MeshBuilder b, Palette colors, Random dice) => BuildRock(b, dice, default, new(1.5f, 0.55f, 1.2f));

    static void BuildCliff(MeshBuilder b, Palette colors, Random dice)
    {
        // The centres are 2 apart along the fence and each rock is at least 2.4 across in both
        // directions, so the pair closes up however it is turned.
        foreach (var x in new[] { 1, 3 })
            BuildRock(b, dice, new(x, 0, dice.Between(-0.4f, 0.4f)), new(dice.Between(2.6f, 3.6f), dice.Between(1.7f, 3), 2.4f));
    }

    static void BuildPeak(MeshBuilder b, Palette colors, Random dice)
    {
        // The nine sides go with the 40 degree step below; a new count needs a step of 360 divided
        // by it.
        const int sides = 9;
        var summit = new Vector3(dice.Between(-1, 1), 8, dice.Between(-1, 1));
        // Both rings are stored in arrays so that the dice roll once per corner. A lazy query
        // would roll again at each read, and neighbouring faces would no longer meet.
        Vector3[] feet = [.. Enumerable.Range(0, sides).Select(i => Directions.OnGround(i * 40) * dice.Between(4.8f, 6))];
        // The snow line lies 35 to 45 percent of the way up, and 20 more at odd corners, which
        // gives a jagged edge between heights 2.8 and 5.2. Starting from feet widened by 1.25
        // makes the slopes bulge.
        Vector3[] line = [.. feet.Select((foot, i) => Vector3.Lerp(foot * 1.25f, summit, dice.Between(0.35f, 0.45f) + i % 2 * 0.2f))];
        // Starting last at the final corner joins the first side to the last one and closes the
        // ring.
        for (int i = 0, last = sides - 1; i < sides; last = i++)
        {
            b.Triangle(feet[i], line[i], line[last], dice.Vary(granite, 0.1f)).Triangle(feet[i], line[last], feet[last], granite);
            b.Triangle(line[i], summit, line[last], Snow);
        }
    }

    static void BuildFallenTrunk(MeshBuilder b, Palette colors, Random dice)
    {
        // The pale core sticks out 0.03 beyond the trunk's end, so it shows as a sawn face.
        b.Rod(new(-1.9f, 0.34f, 0), new(1.9f, 0.28f, 0), 0.4f, bark, 7, 0.3f).Rod(new(-1.93f, 0.34f, 0), new(-1.8f, 0.34f, 0), 0.3f, Sawn);
        for (var i = 0; i < 4; i++)
            b.Rod(new(i * 0.7f - 0.6f, 0.4f, 0), new(i * 0.8f - 0.3f, 0.8f, i % 2 * 1.4f - 0.7f), 0.09f, bark, 3, 0);
        b.SnowCap(new(dice.Between(-0.5f, 0.5f), 0.6f, 0), 2.4f, 0.5f, dice);
    }

    static void BuildReindeer(MeshBuilder b, Palette colors, Random dice)
    {
        var fur = dice.Vary(Color.Rgb(0x8F7259), 0.15f);
        b.Pillow(new(0, 1, 0), new(0.62f, 0.66f, 1.5f), fur).Rod(new(0, 1.05f, -0.55f), new(0, 1.5f, -0.85f), 0.26f, Cream, 6, 0.18f);
        b.Pillow(new(0, 1.55f, -1.05f), new(0.32f, 0.32f, 0.6f), fur).Box(new(0, 1.55f, -1.36f), new(0.14f), Coal);
        b.Box(new(0, 1.2f, 0.78f), new(0.18f), Cream).Paired(_ =>
        {
            foreach (var end in Sides) b.Rod(new(0.2f, 0.8f, end * 0.52f), new(0.2f, 0, end * 0.56f), 0.11f, fur.Shade(0.75f), 4, 0.07f);
            b.Rod(new(0.1f, 1.65f, -0.9f), new(0.55f, 2.2f, -0.6f), 0.05f, Sawn, 3);
            // The tines sit at one, two and three thirds of the antler drawn above; the third, at
            // (0.55, 2.19, -0.6), is its tip.
            for (var tine = 1; tine <= 3; tine++)
                b.Within(new(0.1f + tine * 0.15f, 1.65f + tine * 0.18f, tine * 0.1f - 0.9f), 0, _ =>
                    b.Rod(default, new(0, 0.25f, -0.35f), 0.05f, Sawn, 3, 0));
        });
    }

    static void BuildSnowdrift(MeshBuilder b, Palette colors, Random dice)
    {
        const int steps = 6;
        float length = dice.Between(1.6f, 2.6f), bend = dice.Between(0.4f, 0.9f);
        // Swell is 0 at both ends and 1 in the middle. It scales height and depth alike, so the
        // drift rises to 0.24 and tapers to a point on either side, bent like a crescent.
        static float Swell(int i) => MathF.Sin(i * MathF.PI / steps);
        Vector3 At(int i, float across, float height) => new((2f * i / steps - 1) * length, Swell(i) * height, Swell(i) * (bend + across));
        for (var i = 0; i < steps; i++)
            b.Quad(At(i, -1.3f, 0), At(i, 0, 0.24f), At(i + 1, 0, 0.24f), At(i + 1, -1.3f, 0), colors.Grass[0])
                .Quad(At(i, 0, 0.24f), At(i, 0.6f, 0), At(i + 1, 0.6f, 0), At(i + 1, 0, 0.24f), colors.Grass[1]);
    }

    static void BuildDryGrass(MeshBuilder b, Palette colors, Random dice)
    {
        b.Sway = 0.8f;
        b.IsLitFromAbove = true;
        for (var i = 0; i < 7; i++)
        {
            // Tips lie at 1.9 times the foot's offset, so blades lean outwards more the further
            // they stand from the middle.
            var foot = new Vector3(dice.Between(-0.3f, 0.3f), 0, dice.Between(-0.3f, 0.3f));
            b.Rod(foot, foot * 1.9f + new Vector3(0, dice.Between(0.3f, 0.65f), 0), 0.045f, dice.Vary(straw.Shade(0.85f), 0.12f), 3, 0);
        }
    }

    static void BuildCranberries(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stain(new(0, -0.008f, 0), 0.6f, 0.45f, Color.Rgb(0xA5AFA8));
        for (var i = 0; i < 5; i++)
        {
            var at = new Vector3(dice.Between(-0.45f, 0.45f), 0, dice.Between(-0.3f, 0.3f));
            b.Cone(at, 0.18f, 0, 0.16f, 4, dice.Any(colors.Bushes)).Disc(at + new Vector3(0.04f, 0.17f, 0), 0.07f, 4, Red);
        }
    }

    static void BuildTwigs(MeshBuilder b, Palette colors, Random dice)
    {
        b.Rod(new(-0.6f, 0.03f, 0), new(0.6f, 0.1f, 0.1f), 0.06f, bark, 3, 0.03f);
        for (var i = 0; i < 3; i++)
            b.Rod(new(i * 0.3f - 0.3f, 0.05f, 0), new(i * 0.3f, 0.2f, dice.Between(-0.5f, 0.5f)), 0.04f, bark, 3, 0);
    }

    static void BuildFootprints(MeshBuilder b, Palette colors, Random dice)
    {
        var bend = dice.Between(-0.05f, 0.05f);
        // The bit test gives 1 for every odd i, negative ones included, where i % 2 would give -1
        // and throw those prints to the wrong side. The squared term curves the track, by up to
        // 1.25 at either end.
        for (var i = -5; i <= 5; i++) b.Disc(new((i & 1) * 0.28f + bend * i * i, 0.003f, i * 0.5f), 0.12f, 5, Trodden);
    }
}
