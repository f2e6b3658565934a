/*
 * Defines the fair's plants and litter as Piece values, each wrapping a build method that adds one
 * example to a MeshBuilder. Colours come from the map's palette or from Paints, and dice varies
 * shapes and places between examples. BuildLeaves is shared: trees, heaps and puddles scatter
 * leaves with it, and BuildLeaf draws each one. Sway is state of the builder that holds for the
 * shapes added after it is set, so the order of calls decides what moves.
 */
using System.Numerics;
using static Game.Content.Maps.OldFair.Paints;

namespace Game.Content.Maps.OldFair;

/// <summary>What has grown and fallen since the fair closed.</summary>
static class Greenery
{
    public static readonly Piece Maple =
        Pieces.Tree((b, colors, dice) => BuildLeaves(b.Oak(colors, dice), dice, 20, 2.5f), "Maple");
    public static readonly Piece Poplar = Pieces.Tree(BuildPoplar, nameof(Poplar)) with { Crown = 1.3f };
    public static readonly Piece Topiary = new Piece(BuildTopiary) { Variants = 3 }.Round(1.3f, 2);

    public static readonly Piece Bramble = new Piece(BuildBramble) { Variants = 8, Scales = (0.95f, 1.2f) }.Hiding(2.8f, 2.8f);
    public static readonly Piece Maize = new Piece(BuildMaize) { Variants = 4 }.Hiding(3, 3);
    public static readonly Piece LeafHeap = new Piece(BuildLeafHeap) { Variants = 4 }.Hiding(2.8f, 2.8f);
    public static readonly Piece Dahlias = new Piece(BuildDahlias) { Variants = 6 }.Hiding(2.8f, 2.8f);

    /// <summary>A tree of few faces, for the woods beyond the fence.</summary>
    public static readonly Piece FarTree = new(BuildFarTree) { Variants = 8, Scales = (0.9f, 1.4f) };

    // For strewing.
    public static readonly Piece Leaves = new((b, _, dice) => BuildLeaves(b, dice, 7, 1.1f)) { Variants = 8 };
    public static readonly Piece Confetti = new(BuildConfetti) { Variants = 6 };
    public static readonly Piece Crack = new(BuildCrack) { Variants = 6 };
    public static readonly Piece Puddle = new(BuildPuddle) { Variants = 5, Scales = (0.7f, 1.3f) };
    public static readonly Piece Toadstools = new(BuildToadstools) { Variants = 4 };

    /// <summary>
    /// Static fields are set in the order they are written, so this is still null while the pieces
    /// above are being created. Their build methods may run only after that.
    /// </summary>
    static readonly Color[] fallen = [Color.Rgb(0xA8702F), Color.Rgb(0x9A5630), Color.Rgb(0xAE8A3E), Color.Rgb(0x86603A)];

    static void BuildLeaves(MeshBuilder b, Random dice, int count, float radius)
    {
        for (var i = 0; i < count; i++)
        {
            // The square root spreads leaves evenly over the disc: a draw of 0.25 lands at half
            // the radius, which encloses a quarter of the area. Without it they would crowd the
            // middle. Each leaf also lies 0.0004 above the last, so that overlapping ones do not
            // share a plane and flicker.
            var at = Directions.OnGround(dice.Next(360)) * radius * MathF.Sqrt(dice.NextSingle()) + new Vector3(0, 0.016f + i * 0.0004f, 0);
            b.Within(at, dice.Next(360), _ => BuildLeaf(b, dice.Any(fallen)), scale: dice.Between(0.6f, 1));
        }
    }

    static void BuildLeaf(MeshBuilder b, Color color) =>
        b.Quad(new(0, 0, -0.2f), new(-0.14f, 0, -0.04f), new(0, 0, 0.24f), new(0.14f, 0, -0.04f), color);

    static void BuildPoplar(MeshBuilder b, Palette colors, Random dice)
    {
        // Takes one of the last two leaf colours, so the palette must hold at least two.
        var leaf = dice.Any(colors.Leaves[^2..]);
        // Set after the trunk and cleared after the crown, so the crown alone sways while trunk
        // and fallen leaves keep still.
        b.Cone(default, 0.3f, 0.18f, 1.8f, 6, colors.Trunk).Sway = 0.1f;
        b.Blob(new(0, 3.1f, 0), new(0.95f, 2, 0.95f), leaf, dice.Next(), 0.12f, 6, 7, 0.05f).Sway = 0;
        BuildLeaves(b, dice, 14, 1.8f);
    }

    static void BuildFarTree(MeshBuilder b, Palette colors, Random dice) => b
        .Cone(default, 0.32f, 0.2f, 1.6f, 4, colors.Trunk)
        .Blob(new(0, 2.5f, 0), new(1.7f, 1.45f, 1.7f), dice.Any(colors.Leaves).Shade(0.9f), dice.Next(), 0.16f, 5, 8, 0.05f);

    /// <summary>A flower bed that has shot up high enough to hide in.</summary>
    static void BuildDahlias(MeshBuilder b, Palette colors, Random dice)
    {
        var petal = dice.Any([Pink, Cherry, Plum, Cream]);
        // Set once the bed stands, so the bed is still and all that grows from it sways.
        b.Cone(default, 1.75f, 1.7f, 0.22f, 10, colors.Stone, Mud.Color).Sway = 0.14f;
        b.Blob(new(0, 0.6f, 0), new(1.55f, 1, 1.55f), dice.Any(colors.Bushes[1..]), dice.Next(), 0.14f, 5, 9, 0.08f);
        // Turning by 137 degrees, close to the golden angle, keeps the flowers from lining up. The
        // root spaces them evenly over a dome: the first leans 15 * sqrt(0.3), about 8 degrees,
        // and the last about 62.
        for (var i = 0; i < 18; i++)
            b.Within(new(0, 0.2f, 0), i * 137, _ => b
                .Disc(new(0, 1.6f, 0), 0.23f, 6, dice.Vary(petal, 0.1f))
                .Disc(new(0, 1.62f, 0), 0.08f, 4, Gold), pitch: 15 * MathF.Sqrt(i + 0.3f));
    }

    static void BuildTopiary(MeshBuilder b, Palette colors, Random dice)
    {
        b.Striped(default, 0.5f, 0.65f, 0.55f, 8, Pink, Cream);
        // The lower ball reaches from about 0.35 to 1.85, so it sinks into the tub and overlaps
        // the upper one, which starts at 1.5.
        b.Blob(new(0, 1.1f, 0), new(0.75f), dice.Vary(Yew), dice.Next(), 0.08f, vary: 0.06f);
        b.Blob(new(0, 2, 0), new(0.5f), Yew.Shade(1.15f), dice.Next(), 0.08f, vary: 0.06f);
    }

    /// <summary>Most have caught something that the wind brought.</summary>
    static void BuildBramble(MeshBuilder b, Palette colors, Random dice)
    {
        b.Bush(colors, dice);
        // True for one draw in three, so about a third of the brambles hold something.
        if (dice.Next(3) == 0) b.Egg(new(0.7f, 1.7f, -0.3f), new(0.26f, 0.32f, 0.26f), dice.Any(Candy));
        for (var i = 0; i < 7; i++)
            b.Cone(Directions.OnGround(i * 137) * (0.4f + i * 0.16f) + new Vector3(0, 1.6f - i * 0.08f, 0), 0.1f, 0, 0.16f, 4, Cherry);
    }

    static void BuildMaize(MeshBuilder b, Palette colors, Random dice)
    {
        b.Sway = 0.25f;
        b.IsLitFromAbove = true;
        // Lays out four by four stalks: the remainder gives the column and the whole division the
        // row. Stalk 6 is in column 2, row 1, at x = 0.4 and z = -0.35, give or take 0.2.
        for (var i = 0; i < 16; i++)
            b.Within(new(i % 4 * 0.75f - 1.1f, 0, i / 4 * 0.75f - 1.1f + dice.Between(-0.2f, 0.2f)), dice.Next(360), _ =>
            {
                var straw = dice.Vary(Straw, 0.12f);
                b.Cone(default, 0.08f, 0, dice.Between(1.7f, 2.1f), 3, straw.Shade(0.85f));
                b.Around(4, 0, leaf =>
                {
                    // Higher leaves are also lighter, from a shade of 0.8 at the bottom to 1.01 at
                    // the top.
                    var y = 0.55f + leaf * 0.27f;
                    b.Cloth(straw.Shade(0.8f + leaf * 0.07f),
                        new(0, y, 0), new(-0.15f, y + 0.3f, 0.35f), new(0, y + 0.2f, 0.8f), new(0.15f, y + 0.3f, 0.35f));
                });
            });
    }

    static void BuildLeafHeap(MeshBuilder b, Palette colors, Random dice)
    {
        b.Blob(default, new(1.75f, 1.5f, 1.7f), colors.Leaves[1].Shade(0.85f), dice.Next(), 0.1f, 6, 10, 0.14f);
        // The inner frame lifts a leaf to 1.66 and spins it; the outer one then tilts it away from
        // the top by 5 to 75 degrees. Together they lay the leaves over a dome around the heap.
        for (var i = 0; i < 30; i++)
            b.Within(default, dice.Next(360), _ =>
                b.Within(new(0, 1.66f, 0), dice.Next(360), _ => BuildLeaf(b, dice.Any(colors.Leaves)), scale: 1.3f), dice.Between(5, 75));
        b.Beam(new(1.9f, 0, -0.6f), new(0.9f, 1.9f, -0.3f), 0.06f, Timber).Box(new(0.9f, 1.9f, -0.3f), new(0.12f, 0.1f, 0.6f), Iron);
        BuildLeaves(b, dice, 24, 2.6f);
    }

    static void BuildConfetti(MeshBuilder b, Palette colors, Random dice)
    {
        // The first scrap is a larger ticket shape, the other four are small squares.
        for (var i = 0; i < 5; i++)
            b.Within(new(dice.Between(-1, 1), 0.003f, dice.Between(-1, 1)), dice.Next(180), _ =>
                b.Mat(default, i == 0 ? 0.4f : 0.12f, i == 0 ? 0.22f : 0.12f, dice.Any(Candy).Shade(0.75f)));
    }

    /// <summary>Weeds push up through it.</summary>
    static void BuildCrack(MeshBuilder b, Palette colors, Random dice)
    {
        var at = new Vector3(-1, 0, 0);
        for (var i = 0; i < 4; i++)
        {
            // Staying within 50 degrees of 90 makes the crack wander but still advance along x by
            // at least 0.6 * cos 50, about 0.39, at each step.
            var yaw = 90 + dice.Between(-50, 50);
            // A mat 0.64 long on a step of 0.6 overlaps the next one, which hides the joints.
            b.Within(at, yaw, _ => b.Mat(new(0, 0, 0.3f), 0.07f, 0.64f, Iron));
            if (i % 2 == 1) b.Within(at, 0, _ => b.Disc(new(0, 0.014f, 0), 0.3f, 5, colors.Grass[^1]).GrassTuft(colors, dice));
            at += Directions.OnGround(yaw) * 0.6f;
        }
    }

    static void BuildPuddle(MeshBuilder b, Palette colors, Random dice)
    {
        var outline = Region.Blot(dice.Between(-0.2f, 0.2f), 0, 1.2f, 0.75f).Outline;
        // At 0.008 the water lies below the lowest leaf at 0.016, so the leaves float on it.
        b.Flat(Paths.Smooth(outline, 0.35f, isClosed: true), 0.008f, Color.Rgb(0x5E6C78));
        BuildLeaves(b, dice, 3, 0.7f);
    }

    static void BuildToadstools(MeshBuilder b, Palette colors, Random dice) => b.Around(3, 0.3f, i =>
    {
        var height = 0.12f + i * 0.06f;
        // The height doubles as the radius of the cap, so taller ones are also broader: 0.12, 0.18
        // and 0.24.
        b.Cone(default, 0.05f, 0.04f, height, 3, Cream).Cone(new(0, height, 0), height, 0, 0.11f, 6, dice.Vary(Rust, 0.15f));
    });
}
