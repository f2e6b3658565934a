/*
 * Lays out a loading yard with three barrel-roofed stores, a railway siding and a crane whose load
 * moves. LayOut paves the yard first and then places the pieces, some held in static fields and
 * others made on the spot by Store and Truck. The builder methods draw the models and share parts:
 * FruitCrate serves the stacked and the spilled fruit, and the stack is used again as freight on
 * the wagon. Sizes given to Box on the pieces repeat the dimensions in the builders by hand, so
 * the two have to be changed together.
 */
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.Siberia.Barriers;
using static Game.Content.Maps.Siberia.Furniture;
using static Game.Content.Maps.Siberia.Paints;
using static Game.Content.Maps.Siberia.Props;
using static Game.Content.Maps.Siberia.Vehicles;

namespace Game.Content.Maps.Siberia;

/// <summary>Three arched stores behind a loading yard, whose crane still swings its last load.</summary>
static class Warehouses
{
    static readonly Piece sacks = new Piece(BuildSacks) { Variants = 3 }.Box(1.5f, 1.7f, 1.4f);
    static readonly Piece forklift = new Piece(BuildForklift).Box(1.4f, 2.1f, 2.2f);

    static readonly Piece flatWagon = RailWay.Wagon(BuildFreight, 6);
    static readonly Piece spilledFruit = new Piece(BuildSpilledFruit) { Variants = 1 }.Box(1.3f, 0.6f, 1);
    static readonly Piece fruitCrates = new Piece(BuildFruitCrates).Box(2.7f, 1.7f, 1.1f);

    /// <summary>
    /// The two boxes match the crane's feet at x -5 and 5 and leave the span between them open. The
    /// load slides 2.5 to either side in about 21 seconds, well inside the legs, and swings by 5
    /// degrees in about 4.5 seconds.
    /// </summary>
    static readonly Piece crane = new Piece(BuildCrane) { Variants = 1 }.Box(0.5f, 0.6f, 3, -5).Box(0.5f, 0.6f, 3, 5)
        .Moving(BuildLoad, seconds =>
            (new(MathF.Sin(seconds * 0.3f) * 2.5f, 4.6f, 0), Directions.Euler(0, 15, MathF.Sin(seconds * 1.4f) * 5)));

    public static void LayOut(Site site)
    {
        site.Yard(48, 36, Slabs, north: 3);
        // The boards cover z 1 to 5 and end at the stores' fronts, which lie at 12 - 14 / 2 = 5.
        // The striped band below marks their southern edge, overlapping it slightly.
        site.Pave(Region.Box(0, 3, 42, 4), new(0x7C5B45, Pattern.Boards with { Width = 0.7f, Joint = 0, Variation = 0.12f }));
        site.Pave(Region.Box(0, 0.8f, 42, 0.45f), HazardStripes);
        site.Drifts((-10, -2.4f, 5.5f, 2.4f), (12, -2, 4, 2), (-2, -8, 8, 1.8f), (7, 5, 2.2f, 1.6f), (-7, 5.2f, 2, 1.2f));
        // From x -18 the track is straight at z -4.8. The road block at its end and the flat wagon
        // use the same z, so they have to move with it.
        site.Road(Rails(site.Colors), 3.4f, (-56, -22.6f), (-42, -16), (-30, -6.4f), (-18, -4.8f), (0, -4.8f), (19, -4.8f));
        site.Put(RoadBlock, 19.6f, -4.8f, 90);
        site.Put(flatWagon, 5.6f, -4.8f, 90);
        site.Put(Store("1", 0x3F74A6), -14, 12);
        site.Put(Store("2", 0xB8553A), 0, 12);
        site.Put(Store("3", 0x4E8A66), 14, 12);
        site.Put(crane, 6, -3.5f, 55);
        site.Put(forklift, -5.6f, 0, 300);
        site.Put(spilledFruit, -2.8f, -1.6f, -30);
        site.Put(fruitCrates, -10.4f, -0.6f, 8);
        site.Put(fruitCrates, 7.4f, 3.2f, -5);
        site.Put(ArmyTruck, -10.4f, -4.4f, 70);
        // Calls the tarp's own model from the truck's load callback, which makes the tarp part of
        // the truck, turned by a quarter.
        site.Put(Truck(Red, (b, c, d) => b.Within(default, 90, _ => Tarp.Model(b, c, d))), 16, -10.5f, 100);
        site.Put(Crates, -3.6f, -6.6f, 20);
        site.Put(Brazier, 9.6f, 1.4f);
        site.Put(Tarp, 12.5f, -1, 10);
        site.Put(Tarp, -19, -10, 90);
        site.Row(sacks, 2, (-9.2f, 3), (-7.5f, 3));
        site.Row(sacks, 3, (0, -11), (3.6f, -11));
        site.Put(DrumStack, 21, 1);
        site.Put(DrumStack, -21, 2);
        site.Dot(Pallet, (-3.6f, 2.6f), (4.4f, 3), (10, -9));
        site.Fence(PanelWall, (-24, -8.5f), (-24, -15), (-9, -15));
        site.Fence(PanelWall, (6, -15), (24, -15), (24, 6));
    }

    /// <summary>
    /// One paint colours the roof, the doors and, in darker shades, the trim and the letters. The
    /// letters hang at z -7.2, just before the front wall at -7, and at 3.45 they are above the 2.7
    /// walls, in the arch of the gable.
    /// </summary>
    static Piece Store(string number, uint paint) => new Building(10.5f, 14, new(0xB9B7AC, Pattern.Corrugated), new(paint, Pattern.Panels))
    {
        Height = 2.7f, Shape = RoofShape.Barrel, Rise = 2.6f, Overhang = 0.25f, IsGableFront = true, Snow = Snow, Windows = null,
        Trim = Color.Rgb(paint).Shade(0.8f), DoorLeaves = Color.Rgb(paint), Floor = Screed,
        Doors = [new(Side.South, Width: 4, Height: 2.5f), new(Side.North, Width: 3)],
        RoofDetails = (b, _, _) => b.Letters("STORE " + number, new(0, 3.45f, -7.2f), 0.85f, Color.Rgb(paint).Shade(0.7f)),
    }.ToPiece()
        .With(Shelves, -4.4f, 3.5f, 270).With(Shelves, -4.4f, 0.5f, 270).With(Shelves, 4.4f, 3.5f, 90).With(Shelves, 4.4f, -3, 90)
        .With(sacks, -3.9f, -4).With(sacks, 0.3f, 1).With(Pallet, 3.6f, 0.3f, 10);

    static void BuildSacks(MeshBuilder b, Palette colors, Random dice)
    {
        b.PalletAt(default, dice);
        // Layers start on the pallet's top at 0.12 and turn a quarter each time, plus 0 to 9
        // degrees, so that the sacks lie crosswise. Four layers of 0.4 end at 1.72, about the
        // height of the piece's box. Paired runs its callback twice, so the two sacks of a layer
        // get different shades.
        for (var layer = 0; layer < 4; layer++)
            b.Within(new(0, 0.12f + layer * 0.4f, 0), layer * 90 + dice.Next(10), _ =>
                b.Paired(_ => b.Stand(new(0.35f, 0, 0), new(0.72f, 0.4f, 1.4f), dice.Vary(Sawn.Shade(0.9f), 0.1f), 0.82f)));
    }

    static void FruitCrate(MeshBuilder b, Random dice)
    {
        // Orange is listed twice to make it likelier than red.
        var fruit = dice.Any([Orange, Orange, Red]);
        b.Stand(default, new(1.3f, 0.55f, 1), dice.Vary(Timber, 0.1f))
            .Panel(new(0, 0.28f, -0.51f), 0.7f, 0.28f, Green)
            .Mat(new(0, 0.55f, 0), 1.1f, 0.8f, fruit.Shade(0.55f));
        // Whole-number division gives three columns and the remainder two rows: i = 5 lands at x 2
        // * 0.36 - 0.36 = 0.36 and z 0.19. The height of 0.58 keeps the discs clear of the mat at
        // 0.55.
        for (var i = 0; i < 6; i++) b.Disc(new(i / 2 * 0.36f - 0.36f, 0.58f, i % 2 * 0.38f - 0.19f), 0.19f, 5, dice.Vary(fruit, 0.1f));
    }

    static void BuildFruitCrates(MeshBuilder b, Palette colors, Random dice)
    {
        // Two crates to a tier: i = 4 stands alone on the left at height 2 * 0.58 = 1.16. The step
        // of 0.58 leaves room for the fruit on top of a crate 0.55 high.
        for (var i = 0; i < 5; i++)
            b.Within(new(i % 2 * 1.36f - 0.68f, i / 2 * 0.58f, 0), dice.Between(-7, 7), _ => FruitCrate(b, dice));
    }

    /// <summary>The tangerines for the resort's party, which fell off the forklift.</summary>
    static void BuildSpilledFruit(MeshBuilder b, Palette colors, Random dice)
    {
        b.Within(default, 0, _ => FruitCrate(b, dice), roll: -14);
        // The squared term thins the fruit out with distance, from 0.8 for the first to 0.8 + 441
        // * 0.004 = 2.56 for the last.
        for (var i = 0; i < 22; i++)
            b.Cone(Directions.OnGround(dice.Between(70, 190)) * (0.8f + i * i * 0.004f), 0.16f, 0, 0.16f, 5, dice.Vary(Orange, 0.1f));
    }

    static void BuildFreight(MeshBuilder b, Palette colors, Random dice)
    {
        b.CladBox(new(0, 0, 1.4f), new(2.2f, 1.4f, 2.8f), new(Teal, Pattern.Corrugated), dice, new(Teal.Shade(0.85f), Pattern.Planks))
            .SnowCap(new(0.2f, 1.4f, 1.8f), 1.2f, 1.5f, dice)
            .Mat(new(0, 0, -1.5f), 2.2f, 2.8f, OldTimber);
        // At a scale of 0.8 a stack is about 2.13 wide and fits the mat's 2.2.
        foreach (var z in new[] { -0.8f, -2.1f }) b.Within(new(0, 0, z), 0, _ => BuildFruitCrates(b, colors, dice), scale: 0.8f);
    }

    /// <summary>
    /// The front is at -z: the mast stands at -1.05, and the forks run from there to -2.35.
    /// </summary>
    static void BuildForklift(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(new(0, 0.25f, 0.1f), new(1.2f, 0.8f, 2), Yellow)
        .Stand(new(0, 1.05f, 0.35f), new(0.6f, 0.4f, 0.5f), Coal)
        .Lattice(new(0, 1, 0.1f), 1.1f, 1, 1.1f, 1, Iron, 0.1f)
        .Stand(new(0, 2.1f, 0.1f), new(1.2f, 0.08f, 1.2f), Yellow)
        .Axles(0.35f, 0.55f, -0.55f, 0.7f)
        .Paired(_ => b.Stand(new(0.35f, 0, -1.05f), new(0.14f, 2.4f, 0.14f), Iron)
            .Stand(new(0.35f, 0.1f, -1.7f), new(0.16f, 0.07f, 1.3f), Steel));

    /// <summary>
    /// An odd number of bands gives the beam a yellow end on both sides. The slanting legs start
    /// apart in z and meet under the beam at z 0.
    /// </summary>
    static void BuildCrane(MeshBuilder b, Palette colors, Random dice) => b
        .Banded(new(-5.5f, 4.7f, 0), new(5.5f, 4.7f, 0), 0.32f, 15, Yellow, Coal, 4)
        .Paired(_ =>
        {
            b.Stand(new(5, 0, 0), new(0.5f, 0.5f, 3), Iron);
            foreach (var end in Sides) b.Beam(new(5, 0.4f, end * 1.3f), new(5, 4.6f, 0), 0.26f, Yellow);
        });

    /// <summary>
    /// The origin is the trolley, the point about which the piece's motion swings the load, so
    /// everything else hangs at negative y. The rods end at -1.45, the crate's top, and the straps
    /// are 0.04 larger than the crate so that they show on its faces.
    /// </summary>
    static void BuildLoad(MeshBuilder b)
    {
        b.Box(default, new(0.8f, 0.6f, 0.8f), Red).Box(new(0, -1.9f, 0), new(1.5f, 0.9f, 1.1f), Timber, cap: Sawn);
        b.Paired(_ => b.Rod(default, new(0.5f, -1.45f, 0), 0.03f, Coal, 3).Box(new(0.5f, -1.9f, 0), new(0.1f, 0.94f, 1.14f), Iron));
    }
}
