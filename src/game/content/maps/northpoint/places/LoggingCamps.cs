/*
 * Builds the pieces for two logging camps and lays each camp out through its own public method,
 * around the origin of the Site it is given. The bunkhouse, chopping block and signs appear in
 * both camps, so a change to one of those builders shows in both. The loader and felled pines
 * belong to the north, the mill, saw and plank stacks to the south. Both layouts tint and pave
 * first, then place pieces, and finish with KeepClear and Strew. The saw is made of two meshes: a
 * still bench and a blade that spins on its own.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static Game.Content.Maps.Pieces;
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>Two camps: in the north a clearing where trees are felled, in the south the mill that saws them.</summary>
static class LoggingCamps
{
    /// <summary>
    /// The box is shifted to z = -1.3, the centre of the trunk in BuildFelledPine, and is as long
    /// as the trunk. The crown reaches on to z = 3.3, outside it.
    /// </summary>
    static readonly Piece felledPine = new Piece(BuildFelledPine) { Variants = 3 }.Box(0.7f, 0.7f, 3.4f, z: -1.3f);
    static readonly Piece choppingBlock = new Piece(BuildChoppingBlock).Round(0.9f, 0.55f);
    static readonly Piece loader = new Piece(BuildLoader) { Variants = 1 }.Box(2.5f, 2.4f, 4);
    static readonly Piece planks = new Piece(BuildPlanks) { Variants = 3 }.Box(1.8f, 1.7f, 4);
    static readonly Piece sawdustHeap =
        new Piece((b, _, dice) => b.Blob(default, new(1.7f, 0.9f, 1.5f), CutWood, dice.Next(), 0.1f, 6, 9, 0.05f)).Round(2.6f, 0.8f);
    /// <summary>
    /// BuildBlade draws around the origin; the position given here puts the blade on the bench, and
    /// its axle must run along z to match the spin axis.
    /// </summary>
    static readonly Piece saw =
        new Piece(BuildSawBench).Box(8, 0.9f, 1.4f).Alive(Ambience.Spinning(BuildBlade, new(0.6f, 0.9f, 0), Vector3.UnitZ, 200));

    static readonly Piece bunkhouse = new Building(8, 5.5f, new(Bark.Shade(1.25f)), new(0x9A4634, Pattern.Corrugated))
    {
        HasLogWalls = true, Height = 2.6f, Rise = 1.5f, Trim = CutWood,
    }.ToPiece("Bunkhouse")
        .With(Furniture.Bunk, -3.1f, 1.3f)
        .With(Furniture.Bunk, 3.1f, 1.3f)
        .With(Furniture.Stove, 3.2f, -1.8f, 90);

    /// <summary>
    /// Reads planks while the static fields are being set, and they are set in textual order, so
    /// planks has to stay declared above this.
    /// </summary>
    static readonly Piece mill = new Building(12, 7, new(0xA87C48, Pattern.Boards), Shakes)
    {
        Height = 3.1f, Trim = Bark, Floor = Sawdust, Windows = null,
        Doors = [new(Side.South, -2.8f, 4), new(Side.South, 2.8f, 4), new(Side.North), new(Side.East)],
    }.ToPiece("Sawmill").With(planks, -3.7f, 2.2f, 90).With(Furniture.Workbench, 3.8f, 2.8f);

    /// <summary>
    /// Makes a new piece per call because the text is part of the mesh. The posts stand at z =
    /// 0.15, behind the board at z = -0.1.
    /// </summary>
    static Piece CampSign(string text) => new Piece((b, _, _) =>
    {
        foreach (var side in Sides) b.Stand(new(side * 1.2f, 0, 0.15f), new(0.22f, 1.9f, 0.22f), Bark);
        b.Signboard(text, new(0, 1.4f, -0.1f), 0.6f, Green);
    }).Box(2.8f, 1.9f, 0.4f);

    public static void LayOutNorth(Site camp)
    {
        camp.Tint(Region.Blot(0, 0, 20, 16), Rgb(0x9A9150));
        camp.Pave(Region.Blot(0, -0.5f, 9, 5), Mud);
        camp.Put(bunkhouse, -7.5f, 8, -10);
        camp.Put(Vehicles.LogTruck, 5, 3.6f, 75);
        camp.Put(loader, -4.8f, -1.4f, 290);
        camp.Put(LogPile, 9.8f, -2.6f, 20);
        camp.Put(LogPile, 4, 10, 85);
        camp.Put(LogPile, -15, -6, -15);
        camp.Put(felledPine, 2.4f, -5.4f, 255);
        camp.Put(felledPine, -11, 1, 200);
        camp.Put(felledPine, 14, 8, 40);
        camp.Put(felledPine, 6, -12, 110);
        camp.Put(choppingBlock, -1.4f, 4);
        camp.Put(CampSign("NORTH"), 4.6f, -1.6f, 8);
        camp.Dot(OilDrum, (-2, 6.6f), (-1.1f, 7));
        camp.Scatter(Region.Blot(0, 0, 20, 16), 2.8f, [Stump]);
        camp.Dot(Stump, (-7.6f, -5.2f), (-3, -6.4f), (6.6f, -6.6f), (-10, -3.4f));
        camp.KeepClear(Region.Blot(0, 0, 17, 13));
        camp.Strew(Region.Blot(0, 0, 14, 10), 2.4f, [Chips], onPaving: true);
    }

    public static void LayOutSouth(Site camp)
    {
        camp.Tint(Region.Blot(0, 0, 20, 15), Rgb(0x9A9150));
        camp.Pave(Region.Blot(0, 0, 13, 7.5f), Soil);
        camp.Pave(Region.Blot(0.5f, 0.5f, 5.5f, 3), Sawdust);
        camp.Put(mill, 0, 9.5f);
        // The saw stands before the mill's two wide doors: the mill is 7 deep around z = 9.5, so
        // its front wall is at z = 6.
        camp.Put(saw, -0.5f, 1.6f);
        camp.Put(sawdustHeap, 4.6f, -2.4f);
        camp.Put(LogPile, -9.4f, 2.6f, 10);
        camp.Put(LogPile, -13.5f, -5, -20);
        camp.Put(planks, 9, 2.4f, -8);
        camp.Put(planks, 10, -4.6f, 70);
        camp.Put(planks, 14.5f, 5, 0);
        camp.Put(bunkhouse, -2, -14.5f, 6);
        camp.Put(Log, -4.6f, -3.4f, 70);
        camp.Put(Log, -5, -4.6f, 82);
        camp.Put(choppingBlock, 0.4f, -5);
        camp.Put(CampSign("SOUTH"), -8.4f, -3.6f, -8);
        camp.Put(Firewood, 6, -10, 10);
        camp.Dot(Bush, (-11, 10), (13, -11));
        camp.Scatter(Region.Blot(0, 0, 20, 16), 5, [Stump]);
        camp.KeepClear(Region.Blot(0, -1, 14, 11));
        camp.Strew(Region.Blot(0, 0, 15, 10), 2.1f, [Chips], onPaving: true);
    }

    static void BuildFelledPine(MeshBuilder b, Palette colors, Random dice)
    {
        Trunk(b, dice, new(0, 0.33f, -1.3f), 0.32f, 3.4f);
        // Three cones of branches, each starting 0.9 further on and ending in a tip. They span z =
        // 0 to 1.5, 0.9 to 2.4 and 1.8 to 3.3, so each overlaps the one before by 0.6 and no bare
        // trunk shows between.
        for (var i = 0; i < 3; i++)
            b.Rod(new(0, 0.3f, i * 0.9f), new(0, 0.25f, 1.5f + i * 0.9f), 0.8f - i * 0.16f, dice.Any(colors.Needles), 7, 0.01f);
    }

    static void BuildChoppingBlock(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stump(colors, dice);
        b.Beam(new(0, 0.55f, 0), new(0.7f, 1.05f, 0), 0.07f, Red);
        b.Box(new(0, 0.55f, 0), new(0.22f, 0.3f, 0.06f), Steel);
        for (var i = 0; i < 3; i++)
            b.Within(Directions.OnGround(i * 100) * 0.85f, dice.Next(180), _ => Trunk(b, dice, new(0, 0.12f, 0), 0.13f, 0.5f));
    }

    static void BuildLoader(MeshBuilder b, Palette colors, Random dice)
    {
        // The parts stack: the body ends at 0.7 + 0.9 = 1.6, where the cab starts, and the cab
        // ends at 2.5, where its roof starts.
        b.Stand(new(0, 0.7f, 0.2f), new(1.6f, 0.9f, 3.4f), Yellow);
        b.Stand(new(0, 1.6f, 0.1f), new(1.4f, 0.9f, 1.3f), DarkGlass.Shade(1.5f), 0.9f);
        b.Stand(new(0, 2.5f, 0.1f), new(1.5f, 0.12f, 1.45f), Yellow);
        b.Cone(new(0.4f, 1.6f, 1.3f), 0.08f, 0.08f, 0.9f, 5, Iron);
        foreach (var (x, z) in Corners) b.Wheel(new(x * 1.02f, 0.75f, z * 1.2f), 0.75f, 0.5f, Rubber, Yellow);
        // Centre of the grab. The arms, rings and log are placed from it, so they move together.
        var grab = new Vector3(0, 2.35f, -3.2f);
        foreach (var side in Sides)
        {
            b.Beam(new(side * 0.5f, 1.3f, -0.8f), grab + new Vector3(side * 0.5f, 0.5f, 0.3f), 0.22f, Yellow);
            b.Within(grab + new Vector3(side * 0.5f, 0, 0), 0, _ => b.Hoop(default, 0.5f, 0.12f, 6, Iron), roll: 90);
        }
        // Turned by 90, the log runs across the loader through both rings; its radius of 0.38 fits
        // inside their 0.5.
        b.Within(grab, 90, _ => Trunk(b, dice, default, 0.38f, 4.2f));
    }

    static void BuildPlanks(MeshBuilder b, Palette colors, Random dice)
    {
        // A layer is 0.34 high, a bearer of 0.1 and planks of 0.24, so five layers come to 1.7,
        // the height of the piece's box.
        for (var layer = 0; layer < 5; layer++)
        {
            foreach (var end in Sides) b.Stand(new(0, layer * 0.34f, end * 1.3f), new(1.9f, 0.1f, 0.14f), Bark);
            for (var i = 0; i < 4; i++)
                b.Stand(new(i * 0.44f - 0.66f, 0.1f + layer * 0.34f, dice.Between(-0.15f, 0.15f)), new(0.39f, 0.24f, 3.8f),
                    dice.Vary(CutWood.Shade(0.92f), 0.09f));
        }
    }

    static void BuildSawBench(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides) b.Box(new(0, 0.55f, side * 0.62f), new(8, 0.2f, 0.16f), Green);
        for (var x = -3.7f; x < 4; x += 0.74f) b.Rod(new(x, 0.55f, -0.6f), new(x, 0.55f, 0.6f), 0.11f, Steel);
        foreach (var (x, z) in Corners) b.Stand(new(x * 3.4f, 0, z * 0.62f), new(0.2f, 0.5f, 0.2f), Green);
        // The log ends at x = -2.1 + 1.8 = -0.3 and the blade's teeth reach back to 0.6 - 1.08 =
        // -0.48, so the blade bites into it. Past the blade lie two sawn halves, with a 0.12 gap
        // between them for the cut.
        b.Within(new(-2.1f, 0.95f, 0), 90, _ => Trunk(b, dice, default, 0.34f, 3.6f));
        foreach (var side in Sides) b.Box(new(2.7f, 0.72f, side * 0.25f), new(2.4f, 0.12f, 0.38f), CutWood);
        b.Stand(new(0.6f, 0, 0.9f), new(1, 0.8f, 0.6f), Red);
    }

    /// <summary>
    /// i / 2 is whole-number division, so points come in pairs on 16 headings 22.5 apart: i = 0 and
    /// 1 share heading 0 at radius 0.85 and 1.08. That gives each tooth one straight radial edge.
    /// The outer turn of 90 brings the axle from x onto z, the axis the saw spins about.
    /// </summary>
    static void BuildBlade(MeshBuilder b) => b.Within(default, 90, _ => b
        .Profile([.. Enumerable.Range(0, 32).Select(i => GroundPose.Heading(i / 2 * 22.5f) * (i % 2 == 0 ? 0.85f : 1.08f))], 0.06f,
            Steel.Shade(1.4f))
        .Rod(new(-0.08f, 0, 0), new(0.08f, 0, 0), 0.22f, Red, 5));
}
