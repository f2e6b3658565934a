/*
 * Covers the fairground between its main places in two steps: LayOutPaths paves the routes, and
 * Dress later fills what the places have left free. Both read the same tables of avenues and
 * footpaths, so a changed route moves its paving, its inlay and the furniture that Line stands
 * beside it. Dress goes from fixed things to random ones: side shows, bunting and hedges, then
 * pieces along the paths, woods, and last the scatter over the whole map. That order matters
 * because Line only puts a piece where there is room.
 */
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Greenery;
using static Game.Content.Maps.OldFair.Paints;
using static Game.Content.Maps.OldFair.Props;

namespace Game.Content.Maps.OldFair;

/// <summary>The land between the places: its avenues, its side shows, and the woods that are taking it back.</summary>
static class Grounds
{
    /// <summary>
    /// The ring is centred on (0, 2), not on the origin. That offset is repeated in the last
    /// avenue, in the ring's bunting and in Hedge, so change all three together. The last avenue
    /// also repeats its first point to close the loop.
    /// </summary>
    const float RingRadius = 35, AvenueWidth = 4.6f;

    /// <summary>The avenues, from the ring outwards. They pass through the places or end at them.</summary>
    static readonly (float X, float Z)[][] avenues =
    [
        [(0, -130), (0, -60), (0, -10)],
        [(0, 14), (0, 44)],
        [(0, 62), (0, 80)],
        [(12, 2), (42, 4)],
        [(-12, 2), (-35, 1), (-46, -6), (-58, -6)],
        [(-25, -24), (-34, -36)],
        [(27, -22), (36, -29)],
        [(24, 27), (36, 44), (46, 56)],
        [(-22, 29), (-36, 48), (-54, 60), (-58, 68)],
        [.. Trimmings.Circle(24, RingRadius).Append(new(new(0, RingRadius))).Select(pose => (pose.Position.X, pose.Position.Y + 2))],
    ];

    /// <summary>
    /// Paths join where they list the same point, as at (-58, -6), where an avenue ends and two
    /// footpaths begin. When such a point moves, it has to move in each of them.
    /// </summary>
    static readonly (float X, float Z)[][] footpaths =
    [
        [(-22, -58), (-36, -58), (-44, -52)],
        [(-14, -92), (-28, -94), (-40, -89)],
        [(-56, -78), (-66, -68), (-76, -62), (-76, -54)],
        [(-54, -46), (-60, -45), (-66, -44)],
        [(-58, -6), (-72, -12), (-80, -20), (-80, -30)],
        [(-58, -6), (-76, 0), (-86, 14), (-86, 28)],
        [(-82, 38), (-74, 50), (-54, 60)],
        [(-54, 60), (-36, 68), (-24, 78), (-14, 82)],
        [(14, 82), (26, 74), (32, 60), (44, 58)],
        [(62, 58), (68, 42), (62, 26), (56, 16)],
        [(62, 4), (74, 2), (82, -6)],
        [(84, -24), (76, -40), (67, -48), (66, -60)],
        [(62, -34), (70, -36), (76, -40)],
        [(22, -58), (36, -54), (46, -44)],
        [(14, -92), (34, -96), (54, -94), (64, -84)],
        [(-10, 56), (-22, 54), (-36, 48)],
        [(10, 56), (22, 54), (32, 60)],
        [(-32, 13), (-39, 27), (-50, 34), (-64, 34), (-78, 34)],
        [(31, 19), (42, 25), (52, 27), (62, 26)],
        [(64, 30), (71, 25), (77, 19)],
        [(0, -68), (12, -71), (17, -79), (13, -86)],
        [(-8, -80), (-17, -80)],
        [(-72, -12), (-82, -16), (-93, -15)],
        [(-66, -68), (-73, -74), (-80, -76)],
    ];

    /// <summary>Where bunting crosses a path, besides the ring.</summary>
    static readonly (float X, float Z, float Yaw)[] garlands =
    [
        (0, -74, -10), (0, -43, 8), (0, -25, -6), (0, -18, 6), (0, 22, -6), (0, 29, 10), (0, 72, 0), (-24, 2, -70), (24, 2, 70),
        (36, 44, 38), (-30, 40, -36), (-46, 55, -50), (68, 42, 0), (67, -48, 20), (-80, -20, 15), (-84, 9, -25), (-66, -68, -45),
        (34, -96, 70), (-28, -94, -70), (-30, 73, 45), (36, -54, 60), (74, 2, -60),
    ];

    static readonly Region[] woods =
    [
        Region.Blot(-90, 72, 15, 20), Region.Blot(-31, 96, 11, 10), Region.Blot(31, 96, 12, 10), Region.Blot(92, -52, 13, 17),
        Region.Blot(98, 72, 9, 24), Region.Blot(-53, -21, 15, 7), Region.Blot(82, -98, 20, 9),
    ];

    /// <summary>
    /// Footpaths come first so that the wider avenues cover their ends. The inlay waits until all
    /// avenues are paved, or a later avenue would hide the diamonds of an earlier one where they
    /// cross.
    /// </summary>
    public static void LayOutPaths(Site map)
    {
        foreach (var path in footpaths) map.Road(Footpath, 3, path);
        foreach (var avenue in avenues) map.Road(Promenade, AvenueWidth, avenue);
        foreach (var avenue in avenues) Inlay(map, avenue);
    }

    public static void Dress(Site map)
    {
        LayOutSideShows(map);
        map.Border(Barriers.Hoarding);
        // A string looks much the same after half a turn, so yaws are folded into the range from
        // -90 up to 90: both 15 and 195 become -75.
        foreach (var (at, yaw) in Trimmings.Circle(12, RingRadius, 15)) map.Put(Bunting, at.X, at.Y + 2, yaw % 180 - 90);
        foreach (var (x, z, yaw) in garlands) map.Put(Bunting, x, z, yaw);
        foreach (var quarter in Trimmings.Circle(4, 0))
        {
            // Each hedge spans 15 degrees at radius 31.2, which is 1.5 inside the avenue's edge.
            // From a quarter at 0 they cover 19 to 34 and 56 to 71, leaving openings around the
            // diagonals and the quarter directions.
            Hedge(map, quarter.Yaw + 19);
            Hedge(map, quarter.Yaw + 56);
        }
        // Line takes these in turn and changes sides at each step. With an odd number of entries,
        // nine here and seven for footpaths, a piece comes back on the other side in the next
        // round; an even number would keep each on one side.
        Piece[] furniture = [GlobeLamp, Dahlias, Poster, Pieces.Bench, Dahlias, Pavilion, GlobeLamp, Bin, Balloons];
        foreach (var avenue in avenues) Line(map, avenue, AvenueWidth, furniture);
        foreach (var path in footpaths) Line(map, path, 3, [GlobeLamp, Bramble, Pumpkins, Poplar, BaleStack, Dahlias, Pieces.Bench]);

        foreach (var wood in woods)
        {
            map.Tint(wood, Color.Rgb(0x8C6038));
            // The widely spaced pieces go in before the denser trees. Repeated entries in these
            // lists give a piece a larger share.
            map.Scatter(wood, 9, [Teddy, FallenClown, LeafHeap, Pieces.Stump]);
            map.Scatter(wood, 3.6f, [Maple, Maple, Maple, Pieces.Birch, Pieces.BareTree, Bramble]);
            map.Strew(wood, 1.9f, [Leaves, Leaves, Leaves, Toadstools]);
        }
        map.Beyond(3.6f, [FarTree, FarTree, FarTree, FarTree, Pieces.Pine]);
        map.Scatter(map.Everywhere, 9, [Bramble]);
        map.Scatter(map.Everywhere, 19,
            [Midway.CanStall, Midway.DartStall, Midway.PrizeStall, Vehicles.Wagon(Teal), Midway.DuckPond]);
        map.Scatter(map.Everywhere, 10,
            [Pavilion, Pavilion, Teddy, PopcornCart, Toilets, Trunks, Table, Midway.LuckyWheel, FoodCourt.IceCream]);
        map.Scatter(map.Everywhere, 6.5f, [Bramble, Bramble, Bramble, Dahlias, LeafHeap, Maple, Maple, Poplar, Pumpkins]);
        // Runs after the Scatter passes, so it deals with the gaps in cover that they leave.
        map.FillCoverGaps(map.Everywhere, [Trunks, BaleStack, Bramble]);

        map.Strew(map.Everywhere, 2.3f, [Pieces.Grass, Pieces.Grass, Pieces.Grass, Pieces.Grass, Pieces.Clover, Pieces.Flowers]);
        map.Strew(map.Everywhere, 2.2f, [Leaves], patchiness: 0.6f, onPaving: true);
        map.Strew(map.Everywhere, 7.5f, [Crack], onPaving: true);
        map.Strew(map.Everywhere, 17, [Puddle], onPaving: true);
        map.Strew(map.Everywhere, 4.4f, [Leaves, Leaves, Confetti], onPaving: true);
    }

    static void LayOutSideShows(Site map)
    {
        SmallRides.LayOutHelterSkelter(map.At(-17, 19));
        SmallRides.LayOutBouncyCastle(map.At(-17, -14));
        SmallRides.LayOutRockets(map.At(16, -15));
        SmallRides.LayOutPirateShip(map.At(50, 33));
        SmallRides.LayOutRailway(map.At(27, -77));
        Shows.LayOutBandstand(map.At(17, 19));
        Shows.LayOutFunHouse(map.At(-56, 42));
        Shows.LayOutArcade(map.At(-18, 66));
        Shows.LayOutPuppetShow(map.At(17, 66));
        BackLots.LayOutHarvestShow(map.At(87, 20));
        BackLots.LayOutPaddock(map.At(-93, -8));
        BackLots.LayOutScrapHeap(map.At(-88, -74));
        BackLots.LayOutFirstAid(map.At(-25, -77));
        // Six packs of four, 24 zombies in all. Each stands at or near a side show or in the
        // middle of a wood, so move it along with that.
        foreach (var (x, z) in new[] { (-25, -81), (87, 31), (-90, 72), (-56, 36), (92, -52), (50, 28) }) map.ZombiePack(x, z, count: 4);
    }

    /// <summary>Paves harlequin diamonds along the middle of an avenue. Those that a place paves over later are hidden.</summary>
    static void Inlay(Site map, (float X, float Z)[] through)
    {
        var path = Paths.Smooth(through.ToPoints(), 3);
        var diamond = Region.Polygon((-1.1f, 0), (0, 0.75f), (1.1f, 0), (0, -0.75f));
        // Skips both end points, so no diamond lies on the very end of an avenue, and a path of
        // two points or fewer gets none.
        for (var i = 1; i < path.Length - 1; i++)
        {
            // Only 30 percent of the way from the paving's colour to teal or lemon, so the pattern
            // stays faint.
            var paint = Color.Lerp(Promenade.Color, i % 2 == 0 ? Teal : Lemon, 0.3f);
            map.Pave(diamond.At(new(path[i], GroundPose.YawOf(Paths.Right(path, i)))), new(paint));
        }
    }

    /// <summary>An arc of hedge along the inside of the ring, clockwise from a bearing.</summary>
    static void Hedge(Site map, float firstYaw) =>
        map.At(0, 2).Fence(Barriers.Hedge with { Post = null }, Trimmings.Arc(RingRadius - 3.8f, firstYaw, degrees: 15));

    /// <summary>Stands pieces in turn on both sides of a path, facing it, wherever there is room.</summary>
    static void Line(Site map, (float X, float Z)[] through, float width, Piece[] pieces)
    {
        var path = Paths.Smooth(through.ToPoints(), 4);
        for (var i = 0; i < path.Length; i++)
        {
            var piece = pieces[i % pieces.Length];
            var outwards = Paths.Right(path, i) * Sides[i % 2];
            // Measured from the middle of the path, so that even a large piece stays 0.9 clear of
            // its edge: on an avenue 4.6 wide, a reach of 1 gives 4.2.
            var at = path[i] + outwards * (width / 2 + piece.Reach + 0.9f);
            // A piece that doesn't fit is left out and its turn is lost, as both the piece and the
            // side follow from i. Pieces that face the camera get no turn of their own.
            map.PutIfFree(piece, at.X, at.Y, piece.FacesCamera ? 0 : GroundPose.YawOf(outwards));
        }
    }
}
