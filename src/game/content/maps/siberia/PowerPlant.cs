/*
 * Builds the power plant and places it on its site. The static fields turn the builders below into
 * pieces, some with smoke or a moving part, and the two buildings take finished pieces as their
 * furniture. LayOut then paves the yard, puts the pieces down and fences it in. Positions are
 * plain numbers that depend on one another: pipes end in the pools of the towers, painted cables
 * join machines, and the walkway meets the hall's door, so move such things together.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.Siberia.Barriers;
using static Game.Content.Maps.Siberia.Furniture;
using static Game.Content.Maps.Siberia.Paints;
using static Game.Content.Maps.Siberia.Props;
using static Game.Content.Maps.Siberia.Vehicles;

namespace Game.Content.Maps.Siberia;

/// <summary>Two steaming cooling towers before a brick hall, and a turbine that still turns under its lifted casing.</summary>
static class PowerPlant
{
    static readonly Color porcelain = Color.Rgb(0x9A4F35), casing = Color.Rgb(0x6E9488), warmWater = Color.Rgb(0x2FA9A6);
    static readonly Surface brickwork = new(0xA85540, Pattern.Bricks with { Width = 1.1f, Height = 0.5f });

    /// <summary>
    /// Folds over the four corners, each step adding a Round of diameter 0.8 to the piece so far.
    /// They sit at 1.5 from the axis, where BuildPylon stands its footings, and leave the space
    /// between the legs out of the shape.
    /// </summary>
    public static readonly Piece Pylon = Corners.Aggregate(new Piece(BuildPylon, nameof(Pylon)) { Variants = 1 },
        (piece, corner) => piece.Round(0.8f, 0.6f, corner.X * 1.5f, corner.Z * 1.5f));

    static readonly Piece transformer = new Piece(BuildTransformer).Box(3.4f, 2.1f, 2);
    static readonly Piece breaker = new Piece(BuildBreaker).Box(2.2f, 0.9f, 0.6f);
    static readonly Piece turbine = new Piece(BuildTurbine).Box(6, 2, 2.4f);
    /// <summary>
    /// The nine rings of BuildStack end at 10.8, so the smoke starts just above the mouth.
    /// </summary>
    static readonly Piece stack = new Piece(BuildStack) { Variants = 1 }.Round(3.6f, 9).Alive(Ambience.Smoke(new(0, 11, 0), 2));

    static readonly Piece emblem = new(BuildEmblem) { Variants = 1 };

    /// <summary>
    /// Both plumes start inside the throat, above the dark disc at 4.2 and below the rim at 5.8, so
    /// the steam seems to rise from within.
    /// </summary>
    static readonly Piece coolingTower = new Piece(BuildCoolingTower) { Variants = 1 }.Round(6.8f, 6)
        .Alive(Ambience.Smoke(new(-0.5f, 4.6f, -0.3f), 1.8f) + Ambience.Smoke(new(0.6f, 4.8f, 0), 1.4f));

    /// <summary>
    /// The rotor is a separate mesh, placed at shaft height 1.1 on each call. Its angle follows
    /// from the time alone, with no state kept between frames.
    /// </summary>
    static readonly Piece openTurbine = new Piece(BuildOpenTurbine) { Variants = 1 }.Box(6.6f, 1.9f, 2.4f)
        .Moving(BuildRotor, seconds => (new(0, 1.1f, 0), Directions.Euler(seconds * 70, 0)));

    static readonly Piece basin = new Piece(BuildBasin) { Variants = 1 }.Box(5.4f, 0.5f, 2.8f)
        .Alive(Ambience.Smoke(new(0.6f, 0.3f, 0), 0.6f));

    /// <summary>
    /// Needs turbine and brickwork declared above it, since static fields are set in order of text.
    /// The turbines fill x from 2 to 8 on either side and keep the aisle behind the south door
    /// clear.
    /// </summary>
    static readonly Piece hall = new Building(21, 11, brickwork, new(0x56707A, Pattern.Boards))
    {
        Height = 4.6f, Rise = 1.6f, Trim = Concrete, Snow = Snow, Floor = new(0x9A8F7C, Pattern.Tiles),
        Windows = new(1.5f, 2.6f, 1.2f) { Panes = 3 }, Doors = [new(Side.South, Width: 3.2f), new(Side.West), new(Side.East)],
        RoofDetails = (b, _, _) => b.Board("ENERGO", new(0, 3.05f, -5.8f), 0.6f, Yellow, Iron),
    }.ToPiece().With(turbine, -5, 2.6f).With(turbine, 5, 2.6f).With(ControlDesk, -5.5f, -3).With(ToolBench, 5.5f, -3);

    static readonly Piece controlRoom = new Building(8, 7, new(0xD8C98F), RoofFelt)
    {
        Shape = RoofShape.Flat, Trim = Concrete, Snow = Snow, Floor = Screed, Doors = [new(Side.South), new(Side.East)],
    }.ToPiece().With(ControlDesk, -1.8f, 2.6f).With(ControlDesk, 1.2f, 2.6f).With(Lockers, -3.4f, -1, 270);

    public static void LayOut(Site site)
    {
        // Shifting the yard 3 to the north makes it reach from z = -14 to 20, the lines on which
        // the fences stand.
        site.Yard(44, 34, Slabs, north: 3);
        site.Pave(Region.Blot(0, -1, 14, 9), new(0x62636C)); // thawed by the heat
        // The strip runs from z = -13.8 to 8.8 and so just meets the hall, whose front is at 14.2
        // - 5.5 = 8.7. Its edges at 2.5 lie inside the yellow lines at 2.6.
        site.Pave(Region.Box(0, -2.5f, 5, 22.6f), new(0x94604A, Pattern.Tiles with { Joint = 0, Variation = 0.09f }));
        site.Put(emblem, 0, -0.8f);
        site.Put(hall, 0, 14.2f);
        site.Put(stack, 14.4f, 8.6f);
        site.Put(controlRoom, -17.5f, -1);
        foreach (var side in Sides)
        {
            site.Put(coolingTower, side * 7.6f, 2.6f);
            site.Paint(Yellow, 0.22f, (side * 2.6f, -13.8f), (side * 2.6f, 8.6f));
        }
        // The steam pipe of BuildOpenTurbine ends at x = -7.6, z = -0.8 on the site, inside the
        // pool of the left tower. Moving either one breaks the join.
        site.Put(openTurbine, -6.6f, -4.4f);
        // Its two pipes likewise start at z = -0.8, in the pool of the right tower.
        site.Put(basin, 6.4f, -4.4f);
        // The sparks sit by the top of the right-hand insulator, which ends at 2.1 + 4 * 0.22 +
        // 0.14 = 3.12.
        site.Put(transformer.Alive(Sparks(new(1, 3.2f, 0))), 13.2f, -2.2f);
        site.Put(transformer, 18.6f, -2.2f);
        site.Row(breaker, 2, (13.2f, -6.6f), (18.6f, -6.6f));
        // Each cable runs from a transformer past its breaker to the pylon, so these numbers
        // repeat the positions in the lines around.
        foreach (var x in new[] { 13.2f, 18.6f }) site.Paint(Coal, 0.2f, (x, -3), (x, -6.6f), (16, -10.5f));
        site.Put(Pylon, 16, -10.5f);
        site.Put(Sign("DANGER", Coal, Yellow), -6.5f, -10.5f);
        site.Put(CableReel, -13.5f, 6, 70);
        site.Put(DrumStack, 11.2f, -6.4f, 10);
        site.Put(CoalMines.CoalHeap, -15, -9);
        site.Strew(Region.Blot(-12, -7, 6, 4), 2, [CoalMines.Lumps], onPaving: true);
        site.Put(CoalMines.CoalHeap, 18, 16);
        site.Put(Van, 7, -11, 80);
        site.Put(DrumStack, -18, 14);
        // The walls leave a south gate from x = -3 to 3 for the walkway and a west gap from z = 3
        // to 8.
        site.Fence(PanelWall, (-3, -14), (-22, -14), (-22, 3));
        site.Fence(PanelWall, (-22, 8), (-22, 20), (-15, 20));
        site.Fence(PanelWall, (3, -14), (22, -14), (22, -2));
    }

    /// <summary>The sign for high voltage, facing -z.</summary>
    static MeshBuilder Bolt(this MeshBuilder b, Vector3 center, float height, Color color)
    {
        // Maps a shape drawn between -1 and 1 to the wanted size: with a height of 3.5, y = 1
        // lands 1.75 above the center.
        Vector3 At(float x, float y) => center + new Vector3(x, y, 0) * height / 2;
        // The second triangle is the first with its signs reversed, a half turn in the plane, so
        // both face the same way.
        return b.Triangle(At(-0.55f, -0.15f), At(0.3f, 1), At(0.12f, -0.15f), color)
            .Triangle(At(0.55f, 0.15f), At(-0.3f, -1), At(-0.12f, 0.15f), color);
    }

    /// <summary>
    /// Stacks ribs of 0.22 and a cap of 0.14 upwards from the foot: three ribs are 0.8 high, four
    /// 1.02. Callers choose the foot so that the cap meets the conductor or arm.
    /// </summary>
    static MeshBuilder Insulator(this MeshBuilder b, Vector3 foot, int ribs)
    {
        for (var i = 0; i < ribs; i++) b.Cone(foot + new Vector3(0, i * 0.22f, 0), 0.24f, 0.08f, 0.22f, 6, porcelain);
        return b.Stand(foot + new Vector3(0, ribs * 0.22f, 0), new(0.14f), Cream);
    }

    static void BuildTransformer(MeshBuilder b, Palette colors, Random dice)
    {
        b.Stand(default, new(3.6f, 0.25f, 2.3f), Concrete).Stand(default, new(2.4f, 2.1f, 1.8f), casing);
        // The fins are 3.4 wide against 2.4 for the body, so they stand out by 0.5 at each end.
        for (var i = -2; i <= 2; i++) b.Stand(new(0, 0.45f, i * 0.36f), new(3.4f, 1.35f, 0.14f), casing.Shade(0.75f));
        for (var i = -1; i <= 1; i++) b.Insulator(new(i * 0.85f, 2.1f, -0.3f), 4);
        b.Rod(new(-1, 2.4f, 0.7f), new(1, 2.4f, 0.7f), 0.35f, casing.Shade(1.15f), 8);
        // Body, triangle and bolt lie at z = -0.9, -0.92 and -0.94, each in front of the last.
        b.Triangle(new(-0.75f, 0.6f, -0.92f), new(0, 1.9f, -0.92f), new(0.75f, 0.6f, -0.92f), Yellow);
        b.Bolt(new(0, 1.12f, -0.94f), 0.94f, Coal);
    }

    static void BuildBreaker(MeshBuilder b, Palette colors, Random dice)
    {
        // The rod at 1.2 passes through the insulators' caps, which span 1.11 to 1.25.
        b.Stand(default, new(2.2f, 0.45f, 0.6f), Steel, cap: Snow).Beam(new(-0.8f, 1.2f, 0), new(0.8f, 1.2f, 0), 0.06f, Orange);
        for (var i = -1; i <= 1; i++) b.Insulator(new(i * 0.8f, 0.45f, 0), 3);
    }

    static void BuildEmblem(MeshBuilder b, Palette colors, Random dice) => b
        .Disc(new(0, 0.004f, 0), 2.2f, 16, Yellow.Shade(0.85f))
        .Disc(new(0, 0.007f, 0), 1.95f, 16, Iron)
        .Lying(default, _ => b.Bolt(default, 3.5f, Yellow));

    /// <summary>A hollow shell with a waist, on slanted legs in a ring of water.</summary>
    static void BuildCoolingTower(MeshBuilder b, Palette colors, Random dice)
    {
        // Has to be a constant, since the static local function At can't capture a variable.
        const int sides = 16;
        (float Y, float Radius)[] outline = [(0.8f, 3.4f), (2, 2.75f), (3.2f, 2.3f), (4.4f, 2.08f), (5.1f, 2.1f), (5.8f, 2.25f)];
        // As side is a float, the steps are a full 22.5 degrees, and fractions such as side + 0.4
        // give points between the corners.
        static Vector3 At(float side, float y, float radius) => Directions.OnGround(side * 360 / sides) * radius + new Vector3(0, y, 0);
        // The corner order makes a band that climbs face outwards. One that descends faces
        // inwards, which is how the same helper draws the lining of the throat.
        void Band(int side, (float Y, float Radius) from, (float Y, float Radius) to, Color color) => b.Quad(
            At(side + 1, from.Y, from.Radius), At(side + 1, to.Y, to.Radius), At(side, to.Y, to.Radius), At(side, from.Y, from.Radius),
            color);

        // The dark core reaches 0.9, just above the shell's lower edge at 0.8, so one can't look
        // through between the legs.
        b.Cone(default, 3.9f, 3.85f, 0.16f, sides, Concrete, warmWater).Cone(default, 3, 3, 0.9f, 8, Coal);
        // Closes the throat. With eight sides the disc's flats are still 1.85 from the axis,
        // beyond the lining's 1.8, so no gap shows.
        b.Disc(new(0, 4.2f, 0), 2, 8, Coal);
        for (var side = 0; side < sides; side++)
        {
            for (var row = 1; row < outline.Length; row++)
            {
                // The lower three rows are greyish cream, lighter towards the top. Above them come
                // checks two sides wide: in row 4, sides 0 and 1 are red, 2 and 3 cream. Sixteen
                // sides make eight checks, an even number, so the pattern closes.
                var paint = row <= 3 ? dice.Vary(Cream.Shade(0.7f + row * 0.05f), 0.03f) : (row + side / 2) % 2 == 0 ? Red : Cream;
                Band(side, outline[row - 1], outline[row], paint);
            }
            // Continues the outline inwards over the rim and then down the inside.
            Band(side, outline[^1], (5.8f, 2), Snow);
            Band(side, (5.8f, 2), (4.2f, 1.8f), Iron);
            // The leg's point is at 0.1, under the water's surface at 0.16, and further out than
            // its top.
            b.Triangle(At(side, 0.8f, 3.4f), At(side + 0.4f, 0.1f, 3.6f), At(side + 0.8f, 0.8f, 3.4f), Concrete);
        }
    }

    /// <summary>The lower half of the casing, the generator, and the steam pipe that comes from the north.</summary>
    static void BuildOpenTurbine(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(6.6f, 0.25f, 2.5f), Concrete)
        .Stand(new(-1.1f, 0.25f, 0), new(3.6f, 0.55f, 2), Teal, 1.12f, Coal)
        .Stand(new(-3.05f, 0.25f, 0), new(0.4f, 1.2f, 0.9f), Teal, 0.7f)
        .Banded(new(1.1f, 1.1f, 0), new(3.1f, 1.1f, 0), 0.95f, 3, Orange, Orange.Shade(0.8f), 10)
        .Lying(new(2.1f, 2.05f, 0), _ => b.Bolt(default, 0.9f, Coal))
        .Banded(new(-1, 0.16f, 1.1f), new(-1, 0.16f, 3.6f), 0.22f, 3, Steel, Red);

    /// <summary>
    /// The shaft must lie on the x axis through the origin, or the rotor would wobble as it turns.
    /// </summary>
    static void BuildRotor(MeshBuilder b)
    {
        b.Rod(new(-3.1f, 0, 0), new(1.1f, 0, 0), 0.16f, Iron);
        // Each wheel is built flat around the y axis, and the roll of -90 then threads it on the
        // shaft. The wheels shrink from radius 1 to 0.56 towards the generator.
        for (var stage = 0; stage < 5; stage++)
            b.Within(new(stage * 0.66f - 2.6f, 0, 0), 0, _ =>
            {
                var radius = 1 - stage * 0.11f;
                Vector3 Rim(int i) => Directions.OnGround(i * 30) * radius;
                for (var i = 0; i < 12; i++)
                {
                    var (blade, lift) = (i % 2 == 0 ? Cream : Steel, new Vector3(0, 0.3f, 0));
                    b.Quad(Rim(i + 1), Rim(i + 1) + lift, Rim(i) + lift, Rim(i), blade)
                        .Triangle(lift, Rim(i) + lift, Rim(i + 1) + lift, blade);
                }
                // Walks the rim backwards so that this face looks away from the lifted one.
                b.Face([.. Enumerable.Range(0, 12).Select(i => Rim(-i))], Steel);
            }, roll: -90);
    }

    static void BuildBasin(MeshBuilder b, Palette colors, Random dice)
    {
        // The water is 4.9 by 2.3 on a top of 5.4 by 2.8, which leaves a striped border of 0.25.
        // The patches above it rise by 0.005 at a time to stay visible.
        b.CladBox(default, new(5.4f, 0.45f, 2.8f), new(Iron), dice, HazardStripes)
            .Mat(new(0, 0.45f, 0), 4.9f, 2.3f, warmWater.Shade(0.6f))
            .Stain(new(0.5f, 0.455f, 0.1f), 1.7f, 0.85f, warmWater)
            .CladBox(new(-1.6f, 0.45f, 0), new(0.9f, 0.08f, 2.9f), new(Iron), dice, new(Rust, Pattern.Planks));
        foreach (var x in new[] { -0.2f, 1.4f })
            b.Rod(new(x, 0.1f, 3.6f), new(x, 0.7f, 0.9f), 0.26f, Blue)
                .Rod(new(x, 0.68f, 1), new(x, 0.72f, 0.8f), 0.34f, Red)
                .Stain(new(x, 0.46f, 0.35f), 0.6f, 0.45f, Snow);
    }

    /// <summary>
    /// Casing, coupling and generator share their end points at x = 0.4 and 1.2; shift these in
    /// pairs.
    /// </summary>
    static void BuildTurbine(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(6, 0.5f, 2.4f), Iron)
        .Banded(new(-2.8f, 1, 0), new(0.4f, 1, 0), 1.1f, 3, Teal, Teal.Shade(0.85f), 10)
        .Rod(new(0.4f, 1, 0), new(1.2f, 1, 0), 0.35f, Steel)
        .Rod(new(1.2f, 1, 0), new(2.9f, 1, 0), 1, Orange, 10, 0.8f);

    static void BuildStack(MeshBuilder b, Palette colors, Random dice)
    {
        // A ring's top radius equals the next one's base: 1.72 for ring 0 and 1.8 - 0.08 for ring
        // 1. Nine rings, an odd number, make both the lowest and the highest red.
        for (var i = 0; i < 9; i++)
            b.Cone(new(0, i * 1.2f, 0), 1.8f - i * 0.08f, 1.72f - i * 0.08f, 1.2f, 12, i % 2 == 0 ? Red : Cream, Coal);
    }

    static void BuildPylon(MeshBuilder b, Palette colors, Random dice)
    {
        foreach (var (x, z) in Corners) b.Stand(new(x * 1.5f, 0, z * 1.5f), new(0.8f, 0.55f, 0.8f), Concrete, 0.8f, Snow);
        // The lattice is 3 wide at the foot, so its legs meet the footings at 1.5.
        b.Lattice(default, 3, 0.5f, 7.5f, 4, Rust)
            .Paired(_ => b.Beam(new(0, 6.8f, 0), new(2.3f, 6.3f, 0), 0.16f, Rust).Insulator(new(2.2f, 5.6f, 0), 3));
    }
}
