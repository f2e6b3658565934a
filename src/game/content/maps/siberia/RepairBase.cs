/*
 * Builds an army repair yard: a garage, a parts shed, a tank hull under repair and the workshop
 * gear around them. LayOut paves from the largest surface to the smallest, lays tracks, bays and
 * snow over that, and then places pieces by fixed coordinates. The garage and shed carry their
 * furnishings with them, so moving a building moves what is inside. Two pieces are alive: the hull
 * throws sparks, and the hoist swings a turret built by a method of its own.
 */
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.Siberia.Barriers;
using static Game.Content.Maps.Siberia.Furniture;
using static Game.Content.Maps.Siberia.Paints;
using static Game.Content.Maps.Siberia.Props;
using static Game.Content.Maps.Siberia.Vehicles;

namespace Game.Content.Maps.Siberia;

/// <summary>The army's workshops, left in the middle of a job: a tank waits for the turret that hangs beside it.</summary>
static class RepairBase
{
    static readonly Surface bayFloor = new(0x3F7472, Pattern.Tiles), forecourt = new(0x7E6354, Pattern.Panels);

    static readonly Piece hull = new Piece((b, _, dice) => b.TankHull(Olive, dice).Stand(new(0, 1.3f, -1.2f), new(1, 0.5f, 0.1f), Olive))
        .Box(3, 1.6f, 5).Alive(Sparks(new(-1.5f, 1, -1)));

    /// <summary>
    /// Two narrow footprints cover the feet at x = -2.6 and 2.6, which leaves the space under the
    /// beam open. The turret hangs at 2.2 and its ropes rise by 2, to the beam at 4.2. Its yaw
    /// swings between 20 and 60 degrees, and one full swing takes 2π / 0.6, about 10.5 seconds.
    /// </summary>
    static readonly Piece hoist = new Piece(BuildHoist) { Variants = 1 }.Box(0.4f, 0.6f, 2.6f, -2.6f).Box(0.4f, 0.6f, 2.6f, 2.6f)
        .Moving(BuildHangingTurret, seconds => (new(0, 2.2f, 0), Directions.Yaw(40 + MathF.Sin(seconds * 0.6f) * 20)));

    static readonly Piece lift = new Piece(BuildLift).Box(2.8f, 2.6f, 3.6f);
    /// <summary>
    /// Two footprints of different height, 2.3 for the front and 0.9 for the low frame behind, meet
    /// at z = -0.5.
    /// </summary>
    static readonly Piece strippedLorry = new Piece((b, _, dice) => b.Chassis(Blue, dice))
        .Box(2.3f, 2.3f, 2.6f, z: -1.8f)
        .Box(2.3f, 0.9f, 3.6f, z: 1.3f);
    static readonly Piece engineBlock = new Piece(BuildEngineBlock).Box(1.3f, 0.9f, 1.3f);
    static readonly Piece gasBottles = new Piece(BuildGasBottles).Box(1.1f, 1.6f, 0.5f);
    static readonly Piece toolChest = new Piece(BuildToolChest).Box(1.3f, 0.9f, 0.7f);
    static readonly Piece thrownTrack = new(BuildThrownTrack) { Variants = 1 };
    static readonly Piece pump = new Piece(BuildPump).Box(0.9f, 1.8f, 0.7f);
    static readonly Piece spareWheel = new((b, _, _) => b.Cone(default, 0.56f, 0.5f, 0.25f, 9, Rubber)
        .Disc(new(0, 0.26f, 0), 0.27f, 7, Steel));
    /// <summary>
    /// The yellow mat is 0.5 larger each way than the dark one, which leaves a border of 0.25. The
    /// small steps in height keep the two from flickering, both with each other and with the floor.
    /// </summary>
    static readonly Piece pit = new((b, _, _) => b.Mat(new(0, 0.002f, 0), 1.9f, 5, Yellow).Mat(new(0, 0.004f, 0), 1.4f, 4.5f, Coal));

    /// <summary>
    /// The things inside line up with the three south doors at x = -7, 0 and 7: the van, the pit
    /// and the engine block each stand near one of them.
    /// </summary>
    static readonly Piece garage = new Building(22, 9, new(0xC4BCA6, Pattern.Bricks), new(0x4B6F94, Pattern.Corrugated))
    {
        Height = 3.8f, Shape = RoofShape.Shed, Rise = 1.2f, Trim = Iron, DoorLeaves = Blue, Snow = Snow, Floor = Screed, Windows = null,
        Doors = [new(Side.South, -7, 3.8f, 2.8f), new(Side.South, 0, 3.8f, 2.8f), new(Side.South, 7, 3.8f, 2.8f), new(Side.North, 3.5f)],
        RoofDetails = (b, _, _) => b.Board("REPAIR", new(0, 3.6f, -5.3f), 0.7f, Yellow, Iron),
    }.ToPiece().With(pit, 0, -0.5f).With(Van, -7, 0.8f).With(ToolBench, 1.5f, 3.7f).With(Shelves, 8.5f, 3.7f).With(engineBlock, 6, 0.5f)
        .With(Tyres, 9.8f, -1);

    static readonly Piece partsShed = new Building(7, 6, new(0x7F8C8F, Pattern.Corrugated), new(0x93583A, Pattern.Corrugated))
    {
        Rise = 1.2f, Trim = Iron, Snow = Snow, Floor = Screed, Doors = [new(Side.South), new(Side.East)],
    }.ToPiece().With(Shelves, -1.6f, 2.3f).With(ToolBench, -2.8f, -0.6f, 270);

    public static void LayOut(Site site)
    {
        // The yard spans x from -22 to 22 and z from -15 to 15, and the fences below run along
        // these edges. A new size here calls for new fence points.
        site.Yard(44, 30, Slabs);
        site.Pave(Region.Box(0, -0.8f, 27, 14), forecourt);
        // The tracks come in through the gap in the south fence, between x = -4 and 8, and end at
        // z = 6, where the garage's middle door is.
        site.Road(TankTracks, 3, (-1, -15), (-0.4f, -9), (0, -3), (0, 6));
        foreach (var side in Sides)
        {
            // The box is turned back by as much as the site is turned, so its outline stays square
            // to the yard while the stripes run at 45 degrees.
            site.At(side * 6.8f, 1.4f, 45).Pave(Region.Box(0, 0, 7.6f, 7.4f, -45), HazardStripes); // turned, so that all edges are striped
            // Laid second and 0.8 smaller each way, so that 0.4 of the stripes shows along each
            // edge.
            site.Pave(Region.Box(side * 6.8f, 1.4f, 6.8f, 6.6f), bayFloor);
        }
        // Comes after all the paving, since the snow has to lie over it.
        site.Drifts((-12.5f, -7.6f, 4, 2), (13.5f, 5, 2.5f, 1.6f), (5, -9, 3.5f, 1.3f));
        site.Put(garage, 0, 10.5f);
        site.Put(partsShed, -17.5f, -3);
        site.Put(hull, -7.6f, 1.6f, 330);
        site.Put(thrownTrack, -8.2f, -3.2f, 8);
        site.Put(hoist, -3, -3.4f, 50);
        // Stands in the eastern bay, whose middle is x = 6.8; the hull above takes the western
        // one. Both are tied to the bays by these numbers alone.
        site.Put(lift, 6.8f, 1.2f, 70);
        site.Put(toolChest, 3.8f, -1.2f, -10);
        site.Put(toolChest, -4.2f, 3.6f, 12);
        site.Put(strippedLorry, 8, -5.5f, 100);
        site.Put(engineBlock, 3, -6, 20);
        site.Put(gasBottles, -11.8f, -1, 20);
        site.Put(ToolBench, -8, -5.5f, 10);
        site.Dot(Tyres, (11.6f, 2.5f), (12.9f, 1.8f), (-12, 4.5f), (19, 11), (-8, -12));
        site.Dot(spareWheel, (9.4f, -1.2f), (4.4f, 3.8f), (-4.6f, -6.4f), (11.4f, -2.4f));
        site.Row(pump, 2, (17, -6), (17, -2), 90);
        site.Put(Tanker, 20, -4);
        site.Put(Tank, 2, -12, 80);
        site.Put(Tarp, 11, -11, 15);
        site.Put(ArmyTruck, -14, -11, 100);
        site.Put(Brazier, -3, -9.5f);
        site.Put(DrumStack, -17, 9);
        // The three fences leave openings in the west, from z = -9 to 4, and in the south, from x
        // = -4 to 8. The east side has none.
        site.Fence(PanelWall, (-22, 4), (-22, 15), (-14, 15));
        site.Fence(PanelWall, (-22, -9), (-22, -15), (-4, -15));
        site.Fence(PanelWall, (8, -15), (22, -15));
        site.Strew(Region.Box(0, 0, 32, 18), 4, [OilStain], onPaving: true);
    }

    static void BuildHoist(MeshBuilder b, Palette colors, Random dice) => b
        .Beam(new(-2.9f, 4.2f, 0), new(2.9f, 4.2f, 0), 0.3f, Red)
        .Paired(_ => b
            .Stand(new(2.6f, 0, 0), new(0.35f, 0.4f, 2.6f), Iron)
            .Beam(new(2.6f, 0.3f, -1.1f), new(2.6f, 4.2f, 0), 0.2f, Red)
            .Beam(new(2.6f, 0.3f, 1.1f), new(2.6f, 4.2f, 0), 0.2f, Red));

    /// <summary>
    /// Modelled apart from the hoist because it moves. Such a builder gets no palette or dice, so
    /// its colours are fixed here.
    /// </summary>
    static void BuildHangingTurret(MeshBuilder b) =>
        b.Turret(default, Olive, new(1)).Paired(_ => b.Rod(new(0.7f, 0.5f, 0), new(0, 2, 0), 0.04f, Coal, 3));

    static void BuildLift(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var (x, z) in Corners) b.Banded(new(x * 1.3f, 0, z * 1.6f), new(x * 1.3f, 2, z * 1.6f), 0.18f, 5, Yellow, Coal, 4);
        // The arms end at 0.95 + 0.14 = 1.09, and the van's model is drawn from 1.1, so its wheels
        // rest on them.
        b.Paired(_ => b.Stand(new(0.95f, 0.95f, 0), new(0.7f, 0.14f, 4.2f), Yellow))
            .Within(new(0, 1.1f, 0), 0, _ => Van.Model(b, colors, dice));
    }

    /// <summary>
    /// The pallet is 0.12 high, so the block at 0.14 rests just clear of its slats.
    /// </summary>
    static void BuildEngineBlock(MeshBuilder b, Palette colors, Random dice) => b
        .PalletAt(default, dice)
        .Stand(new(0, 0.14f, 0), new(0.7f, 0.5f, 1.1f), Steel)
        .Paired(_ => b.Banded(new(0.32f, 0.7f, -0.5f), new(0.32f, 0.7f, 0.5f), 0.2f, 7, Red, Iron, 4));

    static void BuildToolChest(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(1.3f, 0.85f, 0.7f), Red).Mat(new(0, 0.85f, 0), 1.1f, 0.5f, Iron);
        // One loop draws both a drawer front and a tool on the lid. The drawers rise from 0.2 to
        // 0.68, while the tools move from left to right and shrink from 0.4 to 0.26.
        for (var i = 0; i < 3; i++)
            b.Panel(new(0, 0.2f + i * 0.24f, -0.36f), 1, 0.07f, Cream).Mat(new(i * 0.32f - 0.32f, 0.86f, 0), 0.1f, 0.4f - i * 0.07f, Cream);
    }

    static void BuildThrownTrack(MeshBuilder b, Palette colors, Random dice)
    {
        // Eleven links follow a sine wave, and each is turned to the slope of the curve where it
        // lies. The wave is steepest at 0.25 * 0.5 / 0.46 = 0.27, which is about 15 degrees, hence
        // the factor beside the cosine. Another amplitude or spacing needs another angle, or the
        // links no longer line up.
        for (var i = -5; i <= 5; i++)
            b.Within(new(i * 0.46f, 0, MathF.Sin(i * 0.5f) * 0.25f), MathF.Cos(i * 0.5f) * -15, _ => b
                .Stand(default, new(0.4f, 0.1f, 0.8f), dice.Any([Iron, Iron, Rust]))
                .Stand(new(0, 0.1f, 0), new(0.2f, 0.14f, 0.14f), Steel, 0.4f));
    }

    static void BuildGasBottles(MeshBuilder b, Palette colors, Random dice)
    {
        // The cream shoulder starts at 1.4, where the bottle's body ends, and narrows from the
        // same radius, so no step shows.
        foreach (var (x, paint) in new[] { (-0.27f, Blue), (0.27f, Red) })
            b.Cone(new(x, 0, 0), 0.25f, 0.25f, 1.4f, 7, paint).Cone(new(x, 1.4f, 0), 0.25f, 0.06f, 0.3f, 7, Cream);
        b.Hoop(new(0.9f, 0.04f, -0.5f), 0.45f, 0.06f, 8, Coal);
    }

    static void BuildPump(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(0.9f, 1.8f, 0.7f), Red, cap: Snow)
        .Panel(new(0, 1.35f, -0.36f), 0.6f, 0.45f, Cream)
        .Rod(new(0.5f, 1.4f, 0), new(0.6f, 0.2f, -0.2f), 0.05f, Coal, 4);
}
