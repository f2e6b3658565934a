/*
 * Lays out a repair yard: three garage bays, a smithy, and the gear around them. The static fields
 * pair each model with its shape, and LayOut paves the ground in layers before it puts the pieces
 * down. The bays tie the code together, since doors, floor panels, signs and paint tins follow the
 * same order of bayColors and a spacing of 5 between doors. Cog and the Build methods only draw,
 * around an origin that the placing code moves.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static Game.Content.Maps.Pieces;

namespace Game.Content.Maps.NorthPoint;

/// <summary>A row of open garages and a smithy, with the work of the last day still in the yard.</summary>
static class Workshops
{
    /// <summary>
    /// One colour for each garage door, in order of x. LayOut and BuildPaintTins follow the length
    /// of this array, but the doors of garages and the loop in BuildSigns are fixed at three.
    /// </summary>
    static readonly Color[] bayColors = [Red, Teal, Orange];

    static readonly Piece lift = new Piece(BuildLift) { Variants = 1 }.Box(2.9f, 2.6f, 2.2f);
    /// <summary>
    /// The box covers the hanging engine and the two Rounds the pairs of legs at x -1.5 and 1.5, so
    /// the space between them stays open.
    /// </summary>
    static readonly Piece hoist = new Piece(BuildHoist).Box(1, 1.7f, 0.9f).Round(0.3f, 2.6f, -1.5f).Round(0.3f, 2.6f, 1.5f);
    static readonly Piece anvil = new Piece(BuildAnvil).Round(0.9f, 0.9f);
    static readonly Piece forge = new Piece(BuildForge).Box(1.6f, 2, 1.4f).Alive(Ambience.Fire(new(0, 0.95f, -0.2f), 0.6f));
    static readonly Piece gasBottles = new Piece(BuildGasBottles).Box(1.2f, 1.6f, 0.5f);
    static readonly Piece pipes = new Piece(BuildPipes).Box(1.4f, 0.8f, 4);
    static readonly Piece paintTins = new(BuildPaintTins) { Variants = 1 };
    /// <summary>
    /// Cog draws 28 points around a circle, two at full radius and then two at 0.74 of it, which
    /// makes seven teeth. Here the points lie at 1.2 and 0.888.
    /// </summary>
    static readonly Piece floorCog = new((b, _, _) => Cog(b, 1.2f, Cream.Shade(0.85f)));
    /// <summary>
    /// The frame is the fixed model. The wheel is built apart, around its own axle, so that it can
    /// spin about Z at a height of 0.6.
    /// </summary>
    static readonly Piece grindstone = new Piece(BuildGrindstoneFrame).Box(1.4f, 0.9f, 0.8f)
        .Alive(Ambience.Spinning(BuildGrindstone, new(0, 0.6f, 0), Vector3.UnitZ, 120));

    static readonly Piece garages = new Building(15, 8, new(0xC9A25E, Pattern.Bricks with { JointShade = 0.85f }), TinSheets)
    {
        Height = 3.2f, Shape = RoofShape.Sawtooth, IsGableFront = true, Rise = 1.5f, Overhang = 0.2f, Trim = Blue, Floor = Apron,
        Windows = null,
        Doors = [new(Side.South, -5, 3.4f, 2.5f), new(Side.South, 0, 3.4f, 2.5f), new(Side.South, 5, 3.4f, 2.5f), new(Side.North)],
        RoofDetails = BuildSigns,
    }.ToPiece("Garages")
        .With(Vehicles.Wreck, -5, 1.3f, 80)
        .With(Furniture.Workbench, 3.4f, 3.3f)
        .With(Furniture.Shelf, 6.2f, 3.4f)
        .With(OilDrum, 6.7f, 0)
        .With(Stain, 0, -1);

    /// <summary>
    /// The chimney and its smoke use the same point, written twice, so change both.
    /// </summary>
    static readonly Piece smithy = new Building(7, 6, Masonry, RustySheets)
    {
        Shape = RoofShape.Shed, Rise = 1, Trim = Bark, Floor = Cinders, RoofDetails = (b, _, dice) => Chimney(b, dice, new(2, 5, 1.5f)),
    }.AsWorkshop("Smithy").Alive(Ambience.Smoke(new(2, 5, 1.5f)));

    public static void LayOut(Site yard)
    {
        yard.Pave(Region.Polygon((-17, -6.6f), (-15, 6), (9, 6), (17, 1), (17, -6.6f)), Gravel);
        // Comes before the apron, which covers the edge of the cinders where the two meet.
        yard.Pave(Region.Blot(9.6f, 1, 4, 3.2f), Cinders);
        yard.Pave(Region.Box(-2, 1, 16, 8), Apron);
        for (var i = 0; i < bayColors.Length; i++)
        {
            // The centres -7, -2 and 3 are the door positions -5, 0 and 5 shifted by the garages'
            // own x of -2. Each panel ends at z 4.8, at their front wall, and the smaller coloured
            // one on top leaves a pale border of 0.15.
            yard.Pave(Region.Box(i * 5 - 7, 1.2f, 4.6f, 7.2f), new(Cream.Shade(0.8f)));
            yard.Pave(Region.Box(i * 5 - 7, 1.2f, 4.3f, 6.9f), new(Color.Lerp(bayColors[i], Iron, 0.55f), Pattern.Tiles));
        }
        yard.Pave(Region.Box(-2, -2.8f, 16, 0.45f), HazardStripes);
        yard.Put(floorCog, -2, 1.6f);
        yard.Put(paintTins, -6, -5);
        yard.Put(grindstone, 10.2f, -1.4f, -15);
        yard.Put(garages, -2, 8.8f);
        yard.Put(smithy, 12.5f, 5, 25);
        yard.Put(lift, -6.4f, -0.6f, 75);
        yard.Put(hoist, 3, 0.4f, 10);
        yard.Put(forge, 7.4f, 3.4f, 10);
        yard.Put(anvil, 7.4f, -0.2f, 20);
        yard.Put(gasBottles, -10.6f, 3.6f);
        yard.Put(Furniture.Workbench, -1.4f, -4, -6);
        yard.Put(pipes, 8, -4.6f, 70);
        yard.Put(Vehicles.Pickup, -13.5f, -2.4f, 200);
        yard.Dot(TyreStack, (-13, 5), (13.5f, -3));
        yard.Dot(Tyre, (-4, -2.6f), (-9, -4));
        yard.Dot(OilDrum, (3.6f, -4.6f), (4.4f, -5.1f));
        yard.Put(DrumStack, -8, 15.2f);
        yard.Dot(Bush, (8.5f, 12.5f), (-15, 10));
        yard.Strew(Region.Box(-1, -1, 24, 11), 3.6f, [Stain, Crack, Pebbles], onPaving: true);
    }

    /// <summary>Lies flat on the origin.</summary>
    static void Cog(MeshBuilder b, float radius, Color color) => b
        .Flat([.. Enumerable.Range(0, 28).Select(i => GroundPose.Heading(i * 360f / 28) * radius * (i % 4 < 2 ? 1 : 0.74f))], 0.03f, color)
        .Disc(new(0, 0.04f, 0), radius * 0.32f, 7, Iron);

    static void BuildSigns(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = 0; i < 3; i++)
        {
            // As long as a door is wide (3.4) and centred on it: for bay 0 it runs from x -6.7 to
            // -3.3.
            b.Rod(new(i * 5 - 6.7f, 2.6f, -4.35f), new(i * 5 - 3.3f, 2.6f, -4.35f), 0.26f, bayColors[i], 8);
            // Cog lies flat, so the pitch stands it up against the wall. The lambda reads i, which
            // a for loop shares among its passes, so it has to run before the loop moves on.
            b.Within(new(i * 5 - 4.3f, 3.6f, -4.25f), 0, _ => Cog(b, 0.62f, bayColors[i]), pitch: -90);
        }
    }

    static void BuildLift(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var side in Sides)
            b.Stand(new(side * 1.25f, 0, 0), new(0.35f, 2.7f, 0.5f), Blue)
                .Stand(new(side * 1.25f, 0, 0), new(0.7f, 0.1f, 2.2f), Iron);
        foreach (var end in Sides) b.Box(new(0, 1.2f, end * 0.6f), new(2.5f, 0.14f, 0.25f), Yellow);
        // The car's base is at 0.98, a little under the two yellow beams, so these cross its
        // underside and seem to carry it.
        b.Within(new(0, 0.98f, 0), 0, _ => Vehicles.Saloon(b, dice, isWreck: false));
    }

    static void BuildHoist(MeshBuilder b, Palette colors, Random dice)
    {
        // The legs stand 0.5 to either side of the middle and meet at the top, forming an A at
        // each end of the crossbeam.
        foreach (var (x, z) in Corners) b.Beam(new(x * 1.5f, 0, z * 0.5f), new(x * 1.5f, 2.7f, 0), 0.13f, Red);
        b.Box(new(0, 2.7f, 0), new(3.4f, 0.22f, 0.2f), Red);
        // Ends at 1.6, just inside the engine's middle cylinder, whose top is at 1.65, so no gap
        // shows.
        b.Rod(new(0, 1.6f, 0), new(0, 2.7f, 0), 0.04f, Iron, 4);
        var engine = new Vector3(0, 0.8f, 0);
        b.Stand(engine, new(1, 0.65f, 0.75f), Steel, 1.1f);
        b.Stand(default, new(0.9f, 0.12f, 0.8f), Iron);
        for (var i = -1; i <= 1; i++) b.Cone(engine + new Vector3(i * 0.32f, 0.65f, 0), 0.13f, 0.13f, 0.2f, 6, Iron, Brass);
    }

    /// <summary>
    /// Stacks upwards: stump, narrow waist, then the face, sunk 0.02 into the waist to hide the
    /// joint. The horn starts at the end of the face and tapers to a point.
    /// </summary>
    static void BuildAnvil(MeshBuilder b, Palette colors, Random dice) => b
        .Stump(colors, dice)
        .Stand(new(0, 0.45f, 0), new(0.4f, 0.25f, 0.28f), Iron, 0.6f)
        .Stand(new(0, 0.68f, 0), new(0.7f, 0.2f, 0.3f), Iron, cap: Steel)
        .Rod(new(0.35f, 0.78f, 0), new(0.75f, 0.82f, 0), 0.12f, Iron, 5, 0.01f);

    static void BuildGrindstoneFrame(MeshBuilder b, Palette colors, Random dice)
    {
        // The inner sides are at z -0.22 and 0.22, which leaves 0.08 free on each side of the
        // stone that BuildGrindstone draws.
        foreach (var side in Sides) b.Stand(new(0, 0, side * 0.3f), new(1.4f, 0.6f, 0.16f), colors.Wood, 0.5f);
    }

    /// <summary>
    /// The radius of 0.55 clears the ground by 0.05 at the axle's height of 0.6, and the handle
    /// turns just outside the frame.
    /// </summary>
    static void BuildGrindstone(MeshBuilder b) =>
        b.Rod(new(0, 0, -0.14f), new(0, 0, 0.14f), 0.55f, Khaki, 9).Box(new(0.15f, 0, -0.42f), new(0.5f, 0.1f, 0.08f), Red);

    static void BuildPaintTins(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = 0; i < bayColors.Length; i++)
        {
            var paint = bayColors[i];
            // The splashes are wider than their spacing and overlap, so each lies 0.002 higher
            // than the last to keep them from flickering.
            b.Within(new(i * 1.1f - 1.1f, FloorHeight + i * 0.002f, i % 2 * -0.6f), 0, _ =>
            {
                Splash(b, dice, 0.85f, paint.Shade(0.85f));
                b.Cone(new(0.2f, 0, 0.4f), 0.24f, 0.26f, 0.38f, 7, Steel, paint);
            });
        }
    }

    /// <summary>
    /// The embers lie on the hearth at 0.85, right below the point where the forge field lights its
    /// fire. Move both together.
    /// </summary>
    static void BuildForge(MeshBuilder b, Palette colors, Random dice) => b
        .CladBox(default, new(1.6f, 0.85f, 1.4f), Brickwork, dice, Cinders)
        .CladBox(new(0, 0.85f, 0.5f), new(1.4f, 1.5f, 0.4f), Brickwork, dice)
        .Glowing(1, _ => b.Blob(new(0, 0.85f, -0.2f), new(0.5f, 0.14f, 0.36f), Orange, 1, vary: 0.2f));

    static void BuildGasBottles(MeshBuilder b, Palette colors, Random dice)
    {
        Color[] paints = [Blue, Red, Green];
        for (var i = 0; i < 3; i++)
            b.Cone(new(i * 0.4f - 0.4f, 0, 0), 0.19f, 0.19f, 1.4f, 7, paints[i])
                .Cone(new(i * 0.4f - 0.4f, 1.4f, 0), 0.19f, 0.05f, 0.25f, 7, Brass);
    }

    static void BuildPipes(MeshBuilder b, Palette colors, Random dice)
    {
        for (var i = 0; i < 5; i++)
        {
            // Three pipes lie on the ground at x -0.44, 0 and 0.44, and two rest in the hollows
            // between them at -0.22 and 0.22. The dice shift each one lengthwise so that the ends
            // are uneven.
            var at = new Vector3(i < 3 ? i * 0.44f - 0.44f : i * 0.44f - 1.54f, i < 3 ? 0.22f : 0.58f, dice.Between(-0.2f, 0.2f));
            b.Rod(at - Vector3.UnitZ * 1.9f, at + Vector3.UnitZ * 1.9f, 0.22f, dice.Any([Steel, Rust]), 8);
            // Sticks out 0.01 beyond both ends of the pipe, so that its dark end makes the pipe
            // look hollow.
            b.Rod(at - Vector3.UnitZ * 1.91f, at + Vector3.UnitZ * 1.91f, 0.15f, Rubber, 8);
        }
    }
}
