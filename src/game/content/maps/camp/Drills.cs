/*
 * Builds the training equipment of the camp from simple shapes around a local origin, and animates
 * one wooden figure. The static fields hold the finished descriptions; their build methods draw
 * into the mesh builder passed to them, sharing small helpers for tyres and ringed targets. Some
 * pieces also declare a round outline, while others have only a mesh. Targets and figures face -z,
 * whereas the firing point looks along +z, so the two are laid out to face each other.
 */
using System.Numerics;
using static Game.Content.Maps.Camp.CampColors;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps.Camp;

/// <summary>What the recruits practise on.</summary>
static class Drills
{
    public static readonly Piece Target = new Piece(BuildTarget).Round(1, 1.8f);
    public static readonly Piece Dummy = new Piece(BuildDummy).Round(0.6f, 1.8f);
    /// <summary>
    /// The height of 0.8 comes from three tyres at 0.27 each, so it has to follow the number of
    /// tyres in the build method.
    /// </summary>
    public static readonly Piece TyreStack = new Piece(BuildTyreStack).Round(1.1f, 0.8f);
    public static readonly Piece Barbell = new(BuildBarbell);
    public static readonly Piece GymMat = new((b, _, _) => b.Mat(default, 2.4f, 1.7f, Teal.Shade(0.8f)));
    public static readonly Piece TyreRun = new(BuildTyreRun);
    public static readonly Piece CrawlNet = new(BuildCrawlNet);
    public static readonly Piece ClimbingWall = new(BuildClimbingWall);
    public static readonly Piece MonkeyBars = new(BuildMonkeyBars);
    public static readonly Piece Hurdle = new(BuildHurdle);
    public static readonly Piece BalanceLogs = new(BuildBalanceLogs);

    /// <summary>A mat behind sandbags, and the lines of its lane. No rifle lies there: a new player would take it for loot.</summary>
    public static readonly Piece FiringPoint = new(BuildFiringPoint) { Variants = 3 };

    /// <summary>A wooden zombie that runs to and fro on a rail.</summary>
    public static readonly Piece MovingZombie = new Piece(BuildBackstop).Moving(BuildCutout, seconds =>
        (new(MathF.Sin(seconds) * 1.3f, 0, -0.7f), Directions.Euler(14, 0, MathF.Sin(seconds * 5) * 4)));

    /// <summary>Four flat rings around the origin.</summary>
    public static void Bullseye(MeshBuilder b, float radius, Color outer, Color inner)
    {
        // Each ring is a full disc, smaller than the last and 0.004 higher, so that it covers the
        // middle without flickering against it. A radius of 0.63 gives 0.63, 0.47, 0.32 and 0.16,
        // and the centre gets the inner colour.
        for (var i = 0; i < 4; i++) b.Disc(new(0, i * 0.004f, 0), radius * (1 - i / 4f), 20, i % 2 == 0 ? outer : inner);
    }

    static void BuildTarget(MeshBuilder b, Palette colors, Random dice)
    {
        // Two legs in front and one behind lean together at z = 0.35, behind the straw disc that
        // they carry.
        foreach (var side in Sides) b.Beam(new(side * 0.55f, 0, -0.15f), new(side * 0.2f, 1.6f, 0.35f), 0.1f, colors.DarkWood);
        b.Beam(new(0, 0, 0.7f), new(0, 1.5f, 0.35f), 0.1f, colors.DarkWood);
        b.Within(new(0, 1.15f, 0), 0, _ =>
        {
            b.Rod(default, new(0, 0, -0.16f), 0.78f, Straw, 12);
            // The rings are made flat on the ground, so a pitch of -90 turns their upper side to
            // the front. They start 0.01 before the straw, or the two faces would coincide.
            b.Within(new(0, 0, -0.17f), 0, _ => Bullseye(b, 0.63f, Chalk, Red), pitch: -90);
            // Holes stay within 0.35 on both axes, at most about 0.5 from the centre, so they
            // always land on the rings of radius 0.63. Their depth puts them in front of the
            // topmost ring.
            for (var hole = 0; hole < 4; hole++)
                b.Box(new(dice.Between(-0.35f, 0.35f), dice.Between(-0.35f, 0.35f), -0.2f), new(0.07f, 0.07f, 0.02f), Gloom);
        }, pitch: 22);
    }

    static void BuildDummy(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 0.35f, 0.3f, 0.16f, 7, colors.DarkWood);
        b.Cone(default, 0.08f, 0.08f, 1.3f, 5, colors.Wood);
        b.Pillow(new(0, 0.95f, 0), new(0.62f, 0.8f, 0.45f), Burlap);
        // Ends at -0.24, just in front of the body's deepest bulge at -0.225. A shorter rod would
        // vanish inside the pillow.
        b.Rod(new(0, 0.98f, 0), new(0, 0.98f, -0.24f), 0.18f, Red, 8);
        b.Pillow(new(0, 1.55f, 0), new(0.46f, 0.44f, 0.42f), Khaki);
        b.Cone(new(0, 1.68f, 0), 0.3f, 0.22f, 0.28f, 8, colors.Metal);
        foreach (var side in Sides) b.Rod(new(0, 1.2f, 0), new(side * 0.7f, 1.2f, 0), 0.06f, Straw, 5, 0.13f);
    }

    /// <summary>
    /// Two cones meet at the widest point, 0.12 up, and the tyre closes at 0.26. The hole is no
    /// real opening but a dark disc at 0.27, which is also the step at which tyres are stacked.
    /// </summary>
    static void Tyre(MeshBuilder b, Vector3 foot, Color color) => b
        .OpenEnded(_ => b.Cone(foot, 0.5f, 0.55f, 0.12f, 9, color))
        .Cone(foot + new Vector3(0, 0.12f, 0), 0.55f, 0.46f, 0.14f, 9, color)
        .Disc(foot + new Vector3(0, 0.27f, 0), 0.27f, 10, Gloom.Shade(0.7f));

    static void BuildTyreStack(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = 0; i < 3; i++) Tyre(b, new(dice.Between(-0.07f, 0.07f), i * 0.27f, 0), i == 1 ? Chalk : Rubber.Shade(1.3f));
    }

    static void BuildTyreRun(MeshBuilder b, Palette colors, Random dice)
    {
        Color[] paints = [Rubber.Shade(1.3f), Yellow, Rubber.Shade(1.3f), Rubber.Shade(1.3f), Red];
        // The tyres alternate between rows at z = -0.5 and 0.5. Neighbours are about 1.15 apart
        // and a tyre is 1.1 wide, so they do not touch. Five paints over two rows put yellow once
        // in each row, at i = 1 and i = 6.
        for (var i = 0; i < 8; i++) Tyre(b, new((i - 3.5f) * 0.57f, 0, i % 2 - 0.5f), paints[i % paints.Length]);
    }

    static void BuildBarbell(MeshBuilder b, Palette colors, Random dice)
    {
        b.Rod(new(-0.85f, 0.25f, 0), new(0.85f, 0.25f, 0), 0.04f, colors.Metal);
        foreach (var side in Sides) b.Wheel(new(side * 0.62f, 0.25f, 0), 0.26f, 0.2f, Rubber, colors.Metal);
    }

    static void BuildCrawlNet(MeshBuilder b, Palette colors, Random dice)
    {
        // Length and width are measured from the middle, so the net covers 3.8 by 1.8.
        const float height = 0.6f, length = 1.9f, width = 0.9f;
        for (var i = -2; i <= 2; i++)
        {
            var x = i * length / 2;
            foreach (var side in Sides) b.Cone(new(x, 0, side * width), 0.09f, 0.08f, height + 0.12f, 5, colors.Wood, Sapwood);
            // Five pairs of posts enclose four bays. The last pair has no bay after it, and a
            // cross there would stick out beyond the net.
            if (i == 2) continue;
            // Each beam runs to the opposite side, so the two passes form an X in the bay.
            foreach (var side in Sides) b.Beam(new(x, height, side * width), new(x + length / 2, height, -side * width), 0.045f, Khaki);
        }
        for (var i = -1; i <= 1; i++) b.Beam(new(-length, height, i * width), new(length, height, i * width), 0.05f, Khaki);
    }

    static void BuildClimbingWall(MeshBuilder b, Palette colors, Random dice)
    {
        const float height = 2.3f;
        Color[] holds = [Red, Yellow, Teal];
        b.Within(new(0, 0, -0.6f), 0, _ =>
        {
            b.CladBox(default, new(2.6f, height, 0.14f), new(colors.Wood, Pattern.Planks), dice);
            // Three columns by three rows: the remainder picks the column and the whole-number
            // division the row, at heights 0.45, 1.13 and 1.81. The random shift moves a hold
            // sideways by up to 0.3, less than the 0.8 between columns, so their order holds.
            for (var i = 0; i < 9; i++)
                b.Box(new(i % 3 * 0.8f - dice.Between(0.6f, 0.9f), 0.45f + i / 3 * 0.68f, -0.12f), new(0.18f), dice.Any(holds));
            b.Rod(new(-1.5f, height, 0), new(1.5f, height, 0), 0.14f, colors.Trunk);
            b.Rod(new(0.4f, height, -0.2f), new(0.5f, 0.2f, -0.2f), 0.045f, Chalk, 4);
        }, pitch: 20);
        // The props stand outside the tilted group, in upright coordinates. Leaning 20 degrees
        // brings the top of the wall to about y = 2.16 and z = 0.19, where they end, so a new
        // pitch or height needs new end points.
        foreach (var side in Sides) b.Rod(new(side * 1.3f, 0, 1), new(side * 1.3f, 2.2f, 0.15f), 0.12f, colors.Trunk);
    }

    static void BuildMonkeyBars(MeshBuilder b, Palette colors, Random dice)
    {
        const float height = 1.9f;
        foreach (var (x, z) in Corners) b.Cone(new(x * 2, 0, z * 0.55f), 0.12f, 0.11f, height + 0.15f, 6, colors.Trunk, Sapwood);
        foreach (var side in Sides) b.Beam(new(-2, height, side * 0.55f), new(2, height, side * 0.55f), 0.12f, Teal);
        // Eight rungs from -1.6 to 1.55, each reaching from one side beam to the other.
        for (var x = -1.6f; x < 1.7f; x += 0.45f) b.Beam(new(x, height, -0.55f), new(x, height, 0.55f), 0.07f, Yellow);
    }

    static void BuildHurdle(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides) b.Stand(new(side * 0.9f, 0, 0), new(0.14f, 0.85f, 0.5f), colors.DarkWood, 0.5f);
        // Five pieces of 0.36 fill the gap from -0.9 to 0.9 exactly, between the middles of the
        // stands. The remainder of -1 is -1, not 1, so comparing with 0 is what colours both
        // halves alike.
        for (var i = -2; i <= 2; i++)
            b.Strut(new(i * 0.36f - 0.18f, 0.72f, 0), new(i * 0.36f + 0.18f, 0.72f, 0), 0.2f, i % 2 == 0 ? Red : Chalk);
    }

    /// <summary>Three logs that zigzag from stump to stump.</summary>
    static void BuildBalanceLogs(MeshBuilder b, Palette colors, Random dice)
    {
        // Gives stump i at x = -2.55, -0.85, 0.85 or 2.55, with z switching between -0.5 and 0.5.
        // Stumps and logs both use it, so the log ends stay on the stumps.
        static Vector3 At(int i, float height) => new(i * 1.7f - 2.55f, height, i % 2 - 0.5f);
        // Only i = 0 and i = 3 divide by three, so yellow marks the two ends of the course.
        for (var i = 0; i < 4; i++) b.Cone(At(i, 0), 0.36f, 0.33f, 0.62f, 7, colors.Trunk, i % 3 == 0 ? Yellow : Sapwood);
        // The logs run between stump centres at 0.42, below the stump tops at 0.62. Their ends are
        // buried in the wood and need no faces.
        for (var i = 0; i < 3; i++) b.OpenEnded(_ => b.Rod(At(i, 0.42f), At(i + 1, 0.42f), 0.17f, dice.Vary(colors.Wood)));
    }

    static void BuildFiringPoint(MeshBuilder b, Palette colors, Random dice)
    {
        b.Mat(new(0, 0, -1.1f), 1.1f, 1.6f, Teal.Shade(0.75f));
        // A pitch of 90 lays the star down with its face up, and the extra floor height lifts it
        // off the mat.
        b.Within(new(0, 2 * FloorHeight, -1.15f), 0, _ => Markings.Star(b, 0.38f, Chalk), pitch: 90);
        for (var z = 1.2f; z < 4; z += 1.2f) b.Mat(new(0, 0, z), 0.7f, 0.09f, Red);
        foreach (var side in Sides)
        {
            // The dice touch nothing but the shades of the three bags, so these are all that
            // differs from one variant to another.
            b.Loaf(new(side * 0.45f, 0, 0), new(0.9f, 0.28f, 0.65f), dice.Vary(Burlap, 0.09f), 0.12f);
            b.Mat(new(side * 1.2f, 0, 1.6f), 0.1f, 6.6f, Chalk);
        }
        b.Loaf(new(0, 0.26f, 0), new(0.95f, 0.26f, 0.6f), dice.Vary(Burlap, 0.09f), 0.12f);
    }

    static void BuildBackstop(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(new(0, 0, -0.7f), new(3.6f, 0.1f, 0.16f), colors.Metal);
        // Four bales lie below, from -1.8 to 1.8, and three above, from -1.2 to 1.2, each over a
        // joint. They stand at z = 0.5, clear of the figure that runs at z = -0.7 over the rail.
        for (var layer = 0; layer < 2; layer++)
            for (var x = -1.8f + layer * 0.6f; x < 1.9f - layer * 0.6f; x += 1.2f)
                b.Pillow(new(x, 0.33f + layer * 0.66f, 0.5f), new(1.16f, 0.66f, 0.8f), dice.Vary(Straw, 0.08f), 0.15f);
    }

    static void BuildCutout(MeshBuilder b)
    {
        b.Stand(default, new(0.14f, 0.6f, 0.06f), Sapwood);
        b.Stand(new(0, 0.5f, 0), new(0.7f, 0.7f, 0.06f), Sapwood);
        // The chalk disc reaches 0.01 further forward than the red one, or it would be hidden
        // inside it.
        b.Rod(new(0, 0.85f, 0), new(0, 0.85f, -0.05f), 0.26f, Red, 10).Rod(new(0, 0.85f, 0), new(0, 0.85f, -0.06f), 0.14f, Chalk, 8);
        b.Stand(new(0, 1.2f, 0), new(0.62f, 0.58f, 0.06f), ZombieSkin);
        b.Box(new(0, 1.33f, -0.03f), new(0.32f, 0.08f, 0.03f), Gloom);
        foreach (var side in Sides)
        {
            // The side also changes the size, so one eye is 0.12 wide and the other 0.18.
            b.Box(new(side * 0.15f, 1.56f, -0.03f), new(0.15f + side * 0.03f, 0.15f + side * 0.03f, 0.03f), Chalk);
            b.Beam(new(side * 0.35f, 1.05f, 0), new(side * 0.75f, 1.35f, 0), 0.13f, ZombieSkin);
        }
    }
}
