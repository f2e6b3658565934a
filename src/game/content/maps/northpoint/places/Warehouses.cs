/*
 * Builds a loading yard with three halls, containers, goods and a running conveyor. LayOut paves
 * the ground in layers, from the wide apron to the painted marks, then puts the pieces down and
 * fences the edges. Hall and Container are factories that give the same shape in different paints,
 * while the other pieces come from one Build method each. The conveyor is the only piece here that
 * moves: its parcels take their position from the time alone. Static fields use one another, so
 * their order matters.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>Three halls around a loading yard full of containers: rich, with short ranges and many corners.</summary>
static class Warehouses
{
    /// <summary>
    /// Shared by the belt, its hoods and the path of the parcels, which keeps them in step when it
    /// changes.
    /// </summary>
    const float BeltLength = 5;

    static readonly Surface dock = new(0x94603F, Pattern.Cobbles with { Width = 1.3f, Height = 0.9f, Joint = 0, Variation = 0.1f });
    static readonly Surface storageBay = new(0x3F7368);

    /// <summary>
    /// The pallet's height of 0.3 puts it on the forks, which are 0.06 thick and start at 0.25.
    /// </summary>
    static readonly Piece forklift = new Piece(BuildForklift).Box(1.4f, 2, 2.2f).With(Pallet, 0, -1.9f, height: 0.3f);
    static readonly Piece rack = new Piece(BuildRack) { Variants = 3 }.Box(4, 2.2f, 1.2f);
    static readonly Piece carpets = new Piece(BuildCarpets).Box(2.6f, 0.9f, 1.7f);
    static readonly Piece unrolledCarpet = new(BuildUnrolledCarpet) { Variants = 1 };
    /// <summary>
    /// Each round of Aggregate adds one parcel to the belt returned by the last. A parcel runs from
    /// z 2.5 to -2.5 in 1 / 0.12, about 8.3 seconds, and the remainder by 1 then sends it back to
    /// the start. The jump is hidden because the hoods cover z 2 to 3 at either end and a parcel is
    /// only 0.7 long. The i / 3f keeps the three evenly apart: at 0 seconds they are at about 1.7,
    /// 0.03 and -1.63.
    /// </summary>
    static readonly Piece conveyor = Enumerable.Range(0, 3).Aggregate(
        new Piece(BuildConveyor) { Variants = 1 }.Box(1.1f, 0.6f, BeltLength).Box(1.5f, 1.6f, 1, z: BeltLength / 2)
            .Box(1.5f, 1.6f, 1, z: -BeltLength / 2),
        (belt, i) => belt.Moving(BuildParcel, seconds =>
            (new(0, 0.6f, (0.5f - (seconds * 0.12f + i / 3f + 0.16f) % 1) * BeltLength), Directions.Yaw(i * 8 - 8))));

    static readonly Piece redContainer = Container(Red), blueContainer = Container(Blue), yellowContainer = Container(Yellow);
    /// <summary>
    /// Must stay below rack, which Hall reads at once: fields are initialised from top to bottom,
    /// and rack would still be null.
    /// </summary>
    static readonly Piece blueHall = Hall(0x5F86A6), greyHall = Hall(0xB5B2A4);

    public static void LayOut(Site yard)
    {
        yard.Pave(Region.Box(0, -1, 42, 32), Apron);
        yard.Pave(Region.Box(0, 3.6f, 38, 4.4f), dock);
        yard.Pave(Region.Box(0, 1.2f, 38, 0.5f), HazardStripes);
        yard.Pave(Region.Box(0, -2, 44, 6), Tarmac);
        // Five stripes, at z -4.4, -3.2, -2, -0.8 and 0.4, make a crossing over the tarmac, which
        // spans z -5 to 1.
        for (var z = -4.4f; z < 1; z += 1.2f) yard.Paint(Cream.Shade(0.85f), 0.6f, (0, z), (2.4f, z));
        foreach (var x in new[] { -1.6f, 2.6f, 6.8f })
        {
            // The yellow goes down first and the bay covers all but its rim, leaving a border of
            // 0.15 on each side.
            yard.Pave(Region.Box(x, -7, 3.9f, 3.3f), new(Yellow.Shade(0.85f)));
            yard.Pave(Region.Box(x, -7, 3.6f, 3), storageBay);
        }
        yard.Put(blueHall, -8.5f, 10);
        yard.Put(greyHall, 8.5f, 10);
        yard.Put(blueHall, -12, -13.5f);
        yard.Put(redContainer, 11.4f, -3.2f, 84);
        yard.Put(unrolledCarpet, 6.2f, -2.6f, 105);
        yard.Put(carpets, 6.8f, -7, 6);
        yard.Put(conveyor, 3.4f, 2.5f, 90);
        // Scaled to a width of 3.4 so that it fits in the bay of 3.6.
        yard.Put(rack, -1.6f, -7.2f, scale: 0.85f);
        // The upper container starts at 2.4, the height of the corner posts below it.
        yard.Put(blueContainer.With(yellowContainer, 0.1f, 0.3f, 3, height: 2.4f), 0, 7);
        yard.Put(yellowContainer, 5, -12.5f);
        yard.Put(blueContainer, 10.5f, -11, 90);
        yard.Put(redContainer.With(blueContainer, 0, 0, -4, height: 2.4f), 17.5f, -12);
        yard.Put(Vehicles.BoxTruck, -11, -2.2f, 100);
        yard.Put(forklift, -3, -1.6f, 305);
        yard.Dot(Cargo, (-4.2f, 3.8f), (13.2f, 3.4f), (-13.4f, 3.6f), (2.6f, -7), (18, -5.5f));
        yard.Dot(Pallet, (11, 2.4f), (-5.4f, -6), (0, -13));
        yard.Put(DrumStack, 18.4f, 7);
        yard.Dot(TrafficCone, (3.4f, -4.4f), (8.6f, 0.2f), (-6.2f, 0.4f));
        // The three fences leave the east and west sides open around z -5 to 1, where the tarmac
        // passes through.
        yard.Fence(WireFence, (22, -6), (22, -18), (2, -18));
        yard.Fence(WireFence, (22, 2), (22, 16), (12, 17));
        yard.Fence(WireFence, (-22, 2), (-22, 16), (-12, 17));
        yard.Strew(Region.Box(0, -1, 42, 32), 4.6f, [Crack, Stain, Litter], onPaving: true);
    }

    static Piece Hall(uint paint) => new Building(14, 9, new(paint, Pattern.Corrugated with { Width = 0.4f }), TinSheets)
    {
        Height = 3.8f, Rise = 1.3f, IsGableFront = true, Trim = Iron.Shade(1.5f), Floor = Apron, Windows = null,
        Doors = [new(Side.South, Width: 4.4f, Height: 2.7f), new(Side.North, Width: 3)], RoofDetails = BuildHallFittings,
    }.ToPiece("Warehouse")
        .With(rack, -4.6f, 3.5f)
        .With(rack, 4.6f, 3.5f)
        .With(rack, -4.6f, -0.6f)
        .With(Cargo, 4, -0.4f, 15)
        .With(Pallet, 5.6f, -2.8f);

    static void BuildHallFittings(MeshBuilder b, Palette colors, Random dice)
    {
        // Eleven blocks of 0.44 make a striped beam 4.84 wide over the door of 4.4. An odd number
        // puts yellow at both ends.
        for (var i = 0; i < 11; i++) b.Box(new(i * 0.44f - 2.2f, 3.05f, -4.75f), new(0.44f, 0.32f, 0.3f), i % 2 == 0 ? Yellow : Rubber);
        foreach (var side in Sides)
        {
            b.Box(new(side * 4.8f, 2.9f, -4.66f), new(2.6f, 0.6f, 0.1f), colors.Glass);
            // The vents stand on the ridge, at the wall height of 3.8 plus the rise of 1.3. If
            // Hall changes either, these heights must follow.
            b.Cone(new(0, 5.1f, side * 2.4f), 0.4f, 0.4f, 0.5f, 8, Steel);
            b.Cone(new(0, 5.6f, side * 2.4f), 0.6f, 0, 0.3f, 8, Steel);
            // Skylights, tilted about as much as the roof, which rises 1.3 over half the width of
            // 14, or some 10.5 degrees. They float a little above it so that it doesn't cover
            // them.
            b.Within(new(side * 3.6f, 4.6f, 0), 0, _ => b.Mat(default, 1.6f, 6, colors.Glass), roll: side * -10.3f);
        }
    }

    static Piece Container(Color paint) => new Piece((b, _, dice) =>
    {
        var sheets = new Surface(paint, Pattern.Corrugated with { Width = 0.34f, Height = 7 });
        // The long side is built along x and turned to lie along z, as the posts and the Box below
        // expect.
        b.Within(default, 90, _ => b.CladBox(default, new(5.8f, 2.35f, 2.3f), sheets, dice, sheets));
        foreach (var (x, z) in Corners) b.Stand(new(x * 1.12f, 0, z * 2.87f), new(0.2f, 2.4f, 0.2f), paint.Shade(0.7f));
        foreach (var side in Sides)
        {
            b.Box(new(side * 1.12f, 2.33f, 0), new(0.18f, 0.14f, 5.8f), paint.Shade(0.7f));
            // These bars make the end towards negative z the one with the doors.
            b.Stand(new(side * 0.3f, 0.1f, -2.94f), new(0.06f, 2.1f, 0.06f), Steel);
            b.Box(new(side * 1.17f, 1.5f, 1), new(0.03f, 0.55f, 1.9f), Cream);
        }
    })
    { Variants = 1 }.Box(2.4f, 2.4f, 5.9f);

    static void BuildRack(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var (x, z) in Corners) b.Stand(new(x * 1.95f, 0, z * 0.55f), new(0.1f, 2.2f, 0.1f), Blue);
        foreach (var y in new[] { 0.1f, 1.15f })
        {
            b.Stand(new(0, y, 0), new(4, 0.1f, 1.2f), Orange);
            // Four loads, at about -1.4, -0.47, 0.46 and 1.39. The upper shelf leaves 1.15 - 0.2 =
            // 0.95 of room over the lower one, so a load of 0.92 at most still fits beneath it.
            for (var x = -1.4f; x < 1.5f; x += 0.93f)
                b.Stand(new(x, y + 0.1f, 0), new(0.8f, dice.Between(0.6f, 0.92f), 0.95f),
                    dice.Any([Rgb(0xB98E58), Khaki, colors.Wood], 0.1f));
        }
    }

    /// <summary>A hood at each end hides where the parcels come from and where they go.</summary>
    static void BuildConveyor(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(1.1f, 0.55f, BeltLength), Orange).Mat(new(0, 0.56f, 0), 0.85f, BeltLength, Rubber);
        // The dark block is 0.04 deeper than the hood, so it shows through both faces and looks
        // like an opening.
        foreach (var end in Sides)
            b.Loaf(new(0, 0, end * BeltLength / 2), new(1.5f, 1.6f, 1), Teal, 0.15f)
                .Stand(new(0, 0.6f, end * BeltLength / 2), new(0.95f, 0.7f, 1.04f), Rubber);
    }

    static void BuildParcel(MeshBuilder b) => b.Stand(default, new(0.65f, 0.55f, 0.7f), CutWood).Mat(new(0, 0.55f, 0), 0.14f, 0.7f, Red);

    static void BuildCarpets(MeshBuilder b, Palette colors, Random dice)
    {
        Color[] dyes = [Red, Blue, Orange, Teal, Yellow];
        for (var i = 0; i < dyes.Length; i++)
        {
            // Three rolls lie on the ground at z -0.54, 0 and 0.54. The other two, at -0.27 and
            // 0.27, rest in the hollows between them.
            var at = new Vector3(dice.Between(-0.15f, 0.15f), i < 3 ? 0.26f : 0.66f, i < 3 ? i * 0.54f - 0.54f : i * 0.54f - 1.89f);
            b.Rod(at - Vector3.UnitX * 1.2f, at + Vector3.UnitX * 1.2f, 0.26f, dyes[i], 7);
            // The bands have a slightly larger radius than the roll, 0.275 against 0.26, or they
            // would vanish inside it.
            foreach (var side in Sides)
                b.OpenEnded(_ => b.Rod(at + Vector3.UnitX * side * 0.6f, at + Vector3.UnitX * side * 0.74f, 0.275f, Cream, 7));
        }
    }

    static void BuildUnrolledCarpet(MeshBuilder b, Palette colors, Random dice)
    {
        // Each layer of the pattern lies 0.002 above the one beneath it, up to 0.006 for the blue
        // squares, so that the flat faces don't flicker.
        b.Mat(default, 2.3f, 3.8f, Khaki).Mat(new(0, 0.002f, 0), 2, 3.5f, Red.Shade(0.75f));
        for (var i = -1; i <= 1; i++)
            b.Within(new(0, 0.004f, i * 1.1f), 45, _ => b.Mat(default, 0.75f, 0.75f, Khaki).Mat(new(0, 0.002f, 0), 0.45f, 0.45f, Blue));
        // The part still rolled up lies on the carpet's edge at z -1.9, half of 3.8, and its axis
        // is one radius above the ground.
        b.Rod(new(-1.15f, 0.18f, -1.9f), new(1.15f, 0.18f, -1.9f), 0.18f, Red.Shade(0.85f), 7);
    }

    static void BuildForklift(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(new(0, 0.25f, 0.1f), new(1.25f, 0.65f, 1.9f), Yellow);
        b.Pillow(new(0, 1.05f, 0.8f), new(1.25f, 0.6f, 0.6f), Yellow.Shade(0.85f));
        b.Stand(new(0, 0.9f, 0.25f), new(0.55f, 0.4f, 0.45f), Rubber);
        b.Stand(new(0, 2, 0), new(1.2f, 0.07f, 1.2f), Yellow);
        // The posts reach from the body's top at 0.9 to the roof at 2.
        foreach (var (x, z) in Corners) b.Stand(new(x * 0.55f, 0.9f, z * 0.55f), new(0.07f, 1.1f, 0.07f), Iron);
        foreach (var side in Sides)
            b.Stand(new(side * 0.38f, 0.1f, -1), new(0.13f, 2.2f, 0.15f), Iron)
                .Stand(new(side * 0.38f, 0.25f, -1.7f), new(0.14f, 0.06f, 1.4f), Steel);
        Vehicles.Axles(b, 1.2f, 0.33f, Steel, -0.55f, 0.7f);
    }
}
