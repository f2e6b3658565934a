/*
 * Builds the prison and places it on its site. Small pieces come first, then the buildings
 * furnished with them, and LayOut puts everything in the yard. BuildBars serves both the
 * free-standing cage and the fronts of the cells, and BuildCellWindows both rows of the block's
 * windows. Walls, towers, court markings and the bus are placed by plain numbers that have to
 * agree with one another.
 */
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.Siberia.Barriers;
using static Game.Content.Maps.Siberia.Furniture;
using static Game.Content.Maps.Siberia.Paints;
using static Game.Content.Maps.Siberia.Props;
using static Game.Content.Maps.Siberia.Vehicles;

namespace Game.Content.Maps.Siberia;

/// <summary>The prison after the break-out: a bus stands in the breach of its wall, and the cells are open.</summary>
static class Prison
{
    static readonly Fence bars = new((b, _, _) => BuildBars(b, 2), 2.2f, 0.2f);
    /// <summary>
    /// The boxes follow BuildCell: the partition at x = -1.9, and the bars from -1.9 to -0.3, hence
    /// a center of -1.1. The rest of the front stays open as the way in.
    /// </summary>
    static readonly Piece cell = new Piece(BuildCell)
        .Box(0.25f, 2.2f, 3, -1.9f)
        .Box(1.6f, 2.2f, 0.2f, -1.1f, -1.5f)
        .With(Bunk, -1.15f, 0.3f);
    static readonly Piece basket = new Piece(BuildBasket).Round(0.3f, 3);
    static readonly Piece barbell = new Piece(BuildBarbell).Box(1.6f, 0.8f, 1.6f);
    static readonly Piece rubble = new(BuildRubble) { Variants = 4 };
    static readonly Piece overalls = new(BuildOveralls);

    /// <summary>
    /// The fold starts with the furnished building and adds six cells, 3.95 apart from x = -9.9 to
    /// 9.85. Each cell brings just its left partition, so the next cell closes it. The upper
    /// windows belong to the roof details, the lower ones to the building's own.
    /// </summary>
    static readonly Piece cellBlock = Enumerable.Range(0, 6).Aggregate(new Building(24, 8.5f, new(0x8C8580, Pattern.Stones), RoofFelt)
    {
        Height = 5.2f, Shape = RoofShape.Flat, Trim = Iron, Snow = Snow, Floor = Screed, Windows = null,
        Doors = [new(Side.South, Width: 2.6f), new(Side.West, 1.8f), new(Side.East, -1.8f)],
        Details = (b, _, _) => BuildCellWindows(b, 1.5f),
        RoofDetails = (b, _, _) => BuildCellWindows(b, 4).Board("BLOCK A", new(0, 3, -4.55f), 0.55f, Cream, Red),
    }.ToPiece().With(Table, -6, -2.6f).With(Table, 5, -2.6f, 12).With(Lockers, 8.5f, -3.6f, 180).With(overalls, -2, -1, 50),
        (block, i) => block.With(cell, i * 3.95f - 9.9f, 2.55f));

    static readonly Piece guardroom = new Building(9, 6, new(0xB9AE8E, Pattern.Bricks), new(0x4F6B55, Pattern.Corrugated))
    {
        Shape = RoofShape.Hip, Rise = 1.5f, Trim = Iron, Snow = Snow, Floor = Screed, Doors = [new(Side.North), new(Side.South)],
    }.ToPiece().With(Lockers, -3, 2.4f).With(Table, 2.9f, 0, 90).With(AmmoBoxes, -3.2f, -1.8f);

    public static void LayOut(Site site)
    {
        // Half of 42 by 40 gives the 21 and 20 used for the outer walls and the corner towers
        // below.
        site.Yard(42, 40, new(0xA3A9B5));
        site.Pave(Region.Box(4, -1.5f, 13, 9), new(0x4A7468));
        // The same five points are traced by the last Paint of the court, so change both together.
        site.Pave(Region.Polygon((10, 0), (7, 0), (6.3f, -1.5f), (7, -3), (10, -3)), new(Rust));
        site.Drifts((-9, -4.6f, 4.4f, 2.2f), (12.4f, -5.6f, 3, 1.6f), (-11, 4.4f, 2.6f, 1.6f));
        site.Paint(Cream, 0.16f, (-2, -5.5f), (-2, 2.5f), (10, 2.5f), (10, -5.5f), (-2, -5.5f));
        site.Paint(Cream, 0.16f, (4, -5.5f), (4, 2.5f));
        site.Paint(Cream, 0.16f, (10, 0), (7, 0), (6.3f, -1.5f), (7, -3), (10, -3));
        site.Put(cellBlock, 0, 10);
        site.Put(guardroom, 12, -14);
        site.Put(guardroom, -11, -14);
        // The outer wall leaves a south gate from x = -2.5 to 2.5, the breach in the west from z =
        // -5 to 4 where the bus stands, and a north gap from x = 6 to 10.
        site.Fence(PrisonWall, (-2.5f, -20), (-21, -20), (-21, -5));
        site.Fence(PrisonWall, (-21, 4), (-21, 20), (6, 20));
        site.Fence(PrisonWall, (10, 20), (21, 20), (21, -20), (2.5f, -20));
        site.Fence(PrisonWall, (-15, -7.5f), (-4, -7.5f));
        site.Fence(PrisonWall, (1, -7.5f), (15, -7.5f));
        foreach (var (x, z) in Corners) site.Put(Watchtower, x * 21, z * 20);
        site.Put(Watchtower, -10.8f, -1.5f);
        // The cage's ends at x = -6.5 and -4.3 don't meet, which leaves a doorway 2.2 wide.
        site.Fence(bars, (-6.5f, 0.5f), (-8.5f, 0.5f), (-8.5f, 4), (-3.5f, 4), (-3.5f, 0.5f), (-4.3f, 0.5f));
        site.Put(basket, 10.6f, -1.5f, 90);
        site.Put(barbell, -5, -3.4f, 15);
        site.Put(barbell, 7, 4.1f);
        site.Put(Brazier, 13, 2);
        site.Put(Truck(Iron, BuildPrisonVanBody), 16.5f, -2, 10);
        site.Put(Pieces.Bench, 3.6f, 4.4f);
        site.Put(SentryBox, -4.3f, -17.6f);
        site.Put(RoadBlock, 1, -12, 15);
        site.Put(Tarp, -17, 9, 90);
        site.Dot(Drum, (3.5f, -16), (4.4f, -16.6f), (-18, -9));
        site.Put(Bus(Orange, Iron), -19.5f, 1, 255);
        site.Put(Sign("PRISON", Cream, Iron), 6, -22.5f);
        site.Put(Boom, -2, -21.5f);
        site.Put(Crates, 17.5f, 16);
        site.Put(DrumStack, -16, 16.5f);
        // The overalls at x = -26 lie outside the wall, beyond the breach.
        site.Dot(overalls, (1.5f, -3), (-1.5f, 3.6f), (-14, -2), (-26, -3), (6, 0.6f));
        site.Strew(Region.Oval(-19, -1, 6, 5), 1.4f, [rubble], onPaving: true);
    }

    static void BuildBars(MeshBuilder b, float length)
    {
        // Draws seven bars from x = 0 to length. The added 0.01 keeps the last one when rounding
        // carries x slightly past length. The length must be above zero, or x would never advance.
        for (var x = 0f; x < length + 0.01f; x += length / 6) b.Rod(new(x, 0, 0), new(x, 2.2f, 0), 0.06f, Iron, 4);
        b.Stand(new(length / 2, 2.1f, 0), new(length, 0.12f, 0.16f), Iron).Stand(new(length / 2, 0.9f, 0), new(length, 0.5f, 0.14f), Rust);
    }

    static void BuildCell(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(new(-1.9f, 0, 0), new(0.25f, 2.2f, 3), Concrete, cap: Iron)
        .Within(new(-1.9f, 0, -1.5f), 0, _ => BuildBars(b, 1.6f))
        .Cone(new(1.3f, 0, 1), 0.2f, 0.28f, 0.38f, 7, Cream, Pane);

    static MeshBuilder BuildCellWindows(MeshBuilder b, float height) => b.Paired(_ =>
    {
        // Gives x = 3.2, 5.7, 8.2 and 10.7, mirrored to the other half by Paired. Starting at 3.2
        // keeps the middle free for the door and the sign.
        for (var x = 3.2f; x < 11.5f; x += 2.5f)
        {
            b.Box(new(x, height, -4.42f), new(1.5f, 1.1f, 0.12f), Concrete, cap: Snow).Panel(new(x, height, -4.49f), 1.25f, 0.85f, Coal);
            // Four bars, at 0.14 and 0.42 to either side of the window's center.
            for (var bar = -1.5f; bar < 2; bar++) b.Panel(new(x + bar * 0.28f, height, -4.5f), 0.08f, 0.85f, Cream);
        }
    });

    /// <summary>
    /// Has the signature of a piece's builder because LayOut hands it to Truck as the body. The
    /// blue band is 0.04 larger than the box, so it stands out from the sides.
    /// </summary>
    static void BuildPrisonVanBody(MeshBuilder b, Palette colors, Random dice) => b
        .CladBox(default, new(2.3f, 1.6f, 3.7f), new(Steel, Pattern.Panels), dice)
        .Stand(new(0, 0.7f, 0), new(2.34f, 0.3f, 3.74f), Blue)
        .SnowCap(new(0, 1.6f, 0.3f), 1.9f, 2.6f, dice);

    static void BuildBasket(MeshBuilder b, Palette colors, Random dice) => b
        .Rod(default, new(0, 3, 0), 0.11f, Iron)
        .Box(new(0, 2.9f, -0.15f), new(1.5f, 1, 0.08f), Cream)
        .Hoop(new(0, 2.6f, -0.6f), 0.36f, 0.07f, 8, Red)
        .Blob(new(1, 0.22f, -2), new(0.23f), Orange, 0, 0);

    /// <summary>
    /// The uprights are 0.85 high, exactly where the bar lies.
    /// </summary>
    static void BuildBarbell(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(0.5f, 0.42f, 1.6f), Iron, cap: Red)
        .Beam(new(-1, 0.85f, 0.5f), new(1, 0.85f, 0.5f), 0.07f, Steel)
        .Paired(_ => b.Wheel(new(0.8f, 0.85f, 0.5f), 0.34f, 0.18f, Coal, Steel).Stand(new(0.5f, 0, 0.5f), new(0.08f, 0.85f, 0.08f), Iron));

    static void BuildRubble(MeshBuilder b, Palette colors, Random dice) =>
        b.Within(default, 0, _ => b.Box(default, new(dice.Between(0.4f, 0.9f), 0.35f, 0.5f), dice.Vary(Concrete, 0.15f)), roll: 15);

    static void BuildOveralls(MeshBuilder b, Palette colors, Random dice)
    {
        // Six strips make the body, the last two 1.4 wide as spread arms, and six pairs going the
        // other way make the legs. The legs start with Cream where the body starts with Iron, so
        // the stripes keep alternating across the waist.
        for (var i = 0; i < 6; i++)
            b.Mat(new(0, 0, i * 0.15f), i < 4 ? 0.6f : 1.4f, 0.15f, i % 2 == 0 ? Iron : Cream)
                .Paired(_ => b.Mat(new(0.17f + i * 0.02f, 0, -0.15f - i * 0.15f), 0.26f, 0.15f, i % 2 == 0 ? Cream : Iron));
    }
}
