/*
 * Lays out a snowy colliery and models what stands in it. The static fields pair mesh builders
 * with boxes, cylinders, moving parts or furniture, and each piece can then be put down
 * repeatedly. LayOut is the entry point: it colours and paves the ground, draws the two narrow
 * tracks, sets the large pieces by hand and strews small coal last. The Build methods work in
 * local coordinates around a piece's own origin, so some of their numbers agree with positions in
 * LayOut, such as the hoist ropes that end at the winding house.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.Siberia.Furniture;
using static Game.Content.Maps.Siberia.Paints;
using static Game.Content.Maps.Siberia.Props;
using static Game.Content.Maps.Siberia.Taiga;
using static Game.Content.Maps.Siberia.Vehicles;

namespace Game.Content.Maps.Siberia;

/// <summary>The colliery: a red headframe over its shaft, tubs on narrow rails, and snow that is black with dust.</summary>
static class CoalMines
{
    /// <summary>
    /// Height of the wheel axle. The legs, the braces, the ropes and the moving wheels all read it,
    /// but the crossbars in BuildHeadframe step by 1.32, a quarter of it, and have to be changed by
    /// hand.
    /// </summary>
    const float WheelHeight = 5.3f;

    public static readonly Piece CoalHeap = new Piece(BuildCoalHeap) { Variants = 4, Scales = (0.9f, 1.3f) }.Round(4, 1.9f);
    public static readonly Piece Lumps = new(BuildLumps) { Variants = 4, Scales = (0.7f, 1.3f) };

    /// <summary>
    /// BuildTubRails models one stretch of track, two units long, that is repeated along the road.
    /// </summary>
    static readonly RoadStyle tubRails = new(Color.Rgb(0x5A5658)) { Track = BuildTubRails };
    static readonly Piece tub = new Piece(BuildTub).Box(1.7f, 0.9f, 1.1f);

    /// <summary>
    /// The fold adds one turning wheel per side to the same piece. The two cylinders at x = 6 and z
    /// = ±1.3 match the concrete feet of the slanting legs. The wheel's angle is computed from the
    /// time alone, so after two seconds one has turned by 100 degrees and the other by -100.
    /// </summary>
    static readonly Piece headframe = Sides.Aggregate(
        new Piece(BuildHeadframe, nameof(headframe)) { Variants = 1 }.Box(3.4f, 2.4f, 3.4f)
            .Round(0.7f, 2, 6, -1.3f)
            .Round(0.7f, 2, 6, 1.3f),
        (piece, side) =>
            piece.Moving(BuildSheave, seconds => (new(0.6f, WheelHeight, side * 0.8f), Directions.Euler(0, 0, side * seconds * 50))));

    /// <summary>
    /// The load climbs one unit along x and 0.36 up, then jumps back to its start, about every 1.4
    /// seconds. The lumps are spaced by exactly that step, so each lands where its neighbour began
    /// and the jump cannot be seen. Change the step and the spacing in BuildConveyorLoad together.
    /// </summary>
    static readonly Piece conveyor = new Piece(BuildConveyor).Box(3, 0.9f, 1.2f, -2.5f).Box(0.6f, 2, 1.2f, 1.5f)
        .Moving(BuildConveyorLoad, seconds => (new Vector3(1, 0.36f, 0) * (seconds * 0.7f % 1), Quaternion.Identity));

    static readonly Piece adit = new Piece(BuildAdit).Box(7, 3, 4, z: 2);

    /// <summary>
    /// ToPiece ends the description of the building; the With calls after it furnish the piece at
    /// local x and z, with an optional turn.
    /// </summary>
    static readonly Piece windingHouse = new Building(8, 8, new(0x7D4A3C, Pattern.Bricks), new(0x5B5F68, Pattern.Corrugated))
    {
        Height = 3.4f, IsGableFront = true, Trim = Iron, Snow = Snow.Shade(0.88f), Floor = Screed,
        Doors = [new(Side.South), new(Side.East)],
    }.ToPiece().With(CableReel, -2, 1.5f, 90).With(ControlDesk, 1.5f, 3.1f);

    static readonly Piece lampRoom = new Building(11, 6, new(0x5E5148, Pattern.Planks), new(0x93583A, Pattern.Corrugated))
    {
        Shape = RoofShape.Shed, Rise = 1.1f, Trim = Khaki, Snow = Snow.Shade(0.88f), Doors = [new(Side.South, 2), new(Side.North, 2)],
    }.ToPiece().With(Lockers, 1, 2.4f).With(Lockers, 3.6f, 2.4f).With(Table, -3, -1.4f).With(IronStove, -4.5f, 1.8f);

    public static void LayOut(Site site)
    {
        site.Tint(Region.Blot(0, 2, 27, 23), Color.Rgb(0x8D909B), 10);
        site.Pave(Region.Blot(0, 0, 18, 12), new(0x807E84));
        site.Road(tubRails, 1.7f, (-22, -9), (-12, -3.5f), (-4, -2.5f), (8, -2.5f), (16, -6), (24, -8));
        // The branch leaves the first track on its straight part at z = -2.5 and ends at (-7, 17),
        // where the adit is put.
        site.Road(tubRails, 1.7f, (-2, -2.5f), (-6, 0), (-7, 8), (-7, 17));
        site.Put(headframe, -1, 2.4f);
        site.Put(windingHouse, 12, 4.5f);
        site.Put(adit, -7, 17);
        site.Put(lampRoom, -17, -16);
        site.Put(lampRoom, 8, 18);
        site.Row(tub, 3, (2.6f, -2.5f), (6.4f, -2.5f));
        site.Put(tub, -7, 5, 90);
        site.Put(tub, -7, 11, 90);
        // The turn of -8 roughly follows the slant of the track here, which climbs 1 in z over 8
        // in x.
        site.Put(tub, -9.5f, -3, -8);
        // Turned by 180, the conveyor has its high end towards negative x, so that it reaches out
        // to the first coal heap at (-8.5, -7.6).
        site.Put(conveyor, -3, -6.8f, 180);
        site.Dot(CoalHeap, (-8.5f, -7.6f), (-12, 3.5f), (-18, 8), (-21, 1), (9, -9), (20, 14), (2, -18));
        site.Put(CoalTruck, 15, -15, 60);
        site.Put(LogStack, -1, 11);
        site.Put(Brazier, 3, -5.5f);
        site.Put(StreetLamp, -4.6f, 5.5f);
        site.Dot(Peak, (-15, 24), (-4, 27));
        site.Strew(Region.Blot(0, 0, 25, 21), 3.2f, [Lumps, Lumps, Lumps, SnowPatch], onPaving: true);
    }

    static void BuildHeadframe(MeshBuilder b, Palette colors, Random dice)
    {
        // The dark doorway lies at z = -1.53, just before the wall at -1.5, and the yellow bars
        // lie just before the doorway. Equal depths would make the surfaces flicker.
        b.CladBox(default, new(3, 2.3f, 3), new(Steel, Pattern.Corrugated), dice, new(Iron)).Panel(new(0, 1, -1.53f), 1.9f, 2, Coal);
        for (var i = -2; i <= 2; i++) b.Stand(new(i * 0.4f, 0, -1.58f), new(0.07f, 1.9f, 0.07f), Yellow);
        b.Lattice(default, 3.4f, 2.4f, 4.3f, 2, Red, 0.28f).Stand(new(0, 4.3f, 0), new(3, 0.14f, 2.9f), Iron);
        b.Board("MINE 7", new(0, 2.6f, -1.75f), 0.5f, Coal, Yellow);
        foreach (var side in Sides)
        {
            b.Beam(new(6, 0, side * 1.3f), new(0.6f, WheelHeight, side * 1.1f), 0.3f, Red)
                .Stand(new(6, 0, side * 1.3f), new(0.9f, 0.6f, 0.9f), Concrete);
            b.Beam(new(-1, 4.3f, side * 1.1f), new(0.6f, WheelHeight, side * 1.1f), 0.2f, Red);
            // The ropes start near the top of the wheel rim and end at local x = 9. With the
            // headframe at x = -1 that is x = 8, the west wall of the winding house, which is 8
            // wide around x = 12. Moving either piece means new rope ends.
            b.Rod(new(1, WheelHeight + 1.1f, side * 0.8f), new(9, 2.6f, side * 0.8f + 1.5f), 0.04f, Coal, 3);
        }
        // Three crossbars divide the slanting legs into quarters: each step goes 1.35 back and
        // 1.32 up, so a fourth would arrive at the axle, at x = 0.6.
        for (var i = 1; i < 4; i++) b.Beam(new(6 - i * 1.35f, i * 1.32f, -1.25f), new(6 - i * 1.35f, i * 1.32f, 1.25f), 0.16f, Red);
    }

    static void BuildSheave(MeshBuilder b)
    {
        // Modelled around the origin, because the moving part supplies position and spin. The hoop
        // is pitched upright to lie in the same plane as the spokes, and four beams through the
        // hub make eight spokes.
        b.Within(default, 0, _ => b.Hoop(default, 1.15f, 0.18f, 12, Yellow), pitch: 90);
        for (var angle = 0; angle < 180; angle += 45)
            b.Beam(WinterModelling.Dial(default, angle, 1.1f), WinterModelling.Dial(default, angle, -1.1f), 0.09f, Yellow);
    }

    static void BuildTubRails(MeshBuilder b, Palette colors, Random dice)
    {
        // Sleepers lie at 0.33, 1 and 1.67, so the gap of two thirds continues into the next
        // stretch. The rails are 2.05 long and overlap slightly at the joints.
        for (var i = 0; i < 3; i++) b.Mat(new((i + 0.5f) * 2 / 3, 0, 0), 0.24f, 1.4f, dice.Vary(OldTimber, 0.1f));
        foreach (var side in Sides) b.Stand(new(1, 0, side * 0.42f), new(2.05f, 0.09f, 0.09f), Rust, cap: Concrete);
    }

    static void BuildTub(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(new(0, 0.22f, 0), new(1.35f, 0.65f, 0.85f), dice.Any([Rust, Orange]), 1.25f)
        .Mound(new(0, 0.87f, 0), new(1.55f, 0.28f, 0.95f), Coal, dice)
        .Paired(_ => b.Rod(new(0.42f, 0.22f, -0.52f), new(0.42f, 0.22f, 0.52f), 0.22f, Iron, 7));

    static void BuildCoalHeap(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stain(new(0, -0.006f, 0), 3, 2.8f, Iron)
            .Blob(default, new(2.3f, 2.1f, 2.2f), Coal.Shade(1.45f), dice.Next(), 0.16f, 8, 10, 0.22f);
        b.SnowCap(new(0.1f, 1.92f, 0.15f), 1.3f, 1.1f, dice);
    }

    static void BuildLumps(MeshBuilder b, Palette colors, Random dice)
    {
        // The foot radius shrinks from 0.22 to 0.10. A fifth lump would get 0.06, less than its
        // top of 0.07, and stand upside down.
        for (var i = 0; i < 4; i++)
            b.Cone(new(dice.Between(-0.6f, 0.6f), 0, dice.Between(-0.6f, 0.6f)), 0.22f - i * 0.04f, 0.07f, 0.16f, 4, dice.Vary(Coal, 0.2f));
    }

    static void BuildConveyor(MeshBuilder b, Palette colors, Random dice) => b
        .Within(new(0, 1.5f, 0), 0, _ => b.Box(default, new(8, 0.25f, 1.1f), Yellow)
            .Mat(new(0, 0.125f, 0), 7.9f, 0.75f, Rubber), roll: 19.8f)
        .Lattice(new(1.5f, 0, 0), 0.9f, 0.8f, 1.9f, 2, Iron, 0.12f)
        .Stand(new(-3.6f, 0, 0), new(1, 0.9f, 1), Rust, 1.5f, Coal);

    static void BuildConveyorLoad(MeshBuilder b)
    {
        // Spacing of 1 along x and 0.36 up follows the belt, since a slope of 19.8 degrees rises
        // by 0.36 per unit.
        for (var x = -3; x < 3; x++) b.Blob(new(x, 1.75f + x * 0.36f, 0), new(0.3f, 0.2f, 0.26f), Coal.Shade(1.5f), 1, 0.2f, 3, 5);
    }

    static void BuildAdit(MeshBuilder b, Palette colors, Random dice)
    {
        b.Mound(new(0, 0, 2.6f), new(9, 4.4f, 6), colors.Rock.Shade(0.8f), dice, 0.7f).SnowCap(new(0, 3.7f, 2.6f), 5, 3, dice);
        // The black block fakes the depth of the tunnel. Its front at z = -0.4 lies behind the
        // posts at -0.6 and the lintel at -0.7, which frame it.
        b.Stand(new(0, 0, 0.6f), new(2.8f, 2.5f, 2), Color.Black).Paired(_ => b.Stand(new(1.5f, 0, 0.5f), new(0.45f, 2.6f, 2.2f), Timber));
        b.Stand(new(0, 2.5f, 0.5f), new(4, 0.45f, 2.4f), Timber, cap: Snow).Icicles(new(-1.3f, 2.5f, -0.7f), new(1.3f, 2.5f, -0.7f), dice);
        // The sign swaps the heights of the two ends, 0.6 and 1.6, so the two planks cross in an X
        // before the entrance.
        foreach (var side in Sides) b.Beam(new(-1.4f, 1.1f + side * 0.5f, -0.5f), new(1.4f, 1.1f - side * 0.5f, -0.5f), 0.22f, Sawn);
    }
}
