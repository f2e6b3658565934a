using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Greenery;
using static Game.Content.Maps.OldFair.Paints;
using static Game.Content.Maps.OldFair.Props;

namespace Game.Content.Maps.OldFair;

/// <summary>The land between the places: its avenues, its side shows, and the woods that are taking it back.</summary>
static class Grounds
{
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
    ];

    public static void LayOutPaths(Site map)
    {
        foreach (var path in footpaths) map.Road(Footpath, 3, path);
        foreach (var avenue in avenues) map.Road(Promenade, AvenueWidth, avenue);
    }

    public static void Dress(Site map)
    {
        SideShows.LayOut(map);
        map.Border(Barriers.Hoarding);
        foreach (var avenue in avenues)
            Line(map, avenue, AvenueWidth, [GlobeLamp, Pieces.Bench, Poplar, Bin, GlobeLamp, Topiary, Balloons]);
        foreach (var path in footpaths) Line(map, path, 3, [GlobeLamp, Pumpkins, Poplar, Bale, Pieces.Bench]);
        foreach (var (at, yaw) in Trimmings.Circle(12, RingRadius, 15)) map.Put(Bunting, at.X, at.Y + 2, yaw + 90);
        foreach (var z in new[] { -74, -44, -24, -17, 22, 29, 72 }) map.Put(Bunting, 0, z, z % 3 * 6);

        map.Beyond(5, [Pieces.Oak, Pieces.Oak, Poplar, Pieces.Pine]);
        map.Scatter(map.Everywhere, 21, [Midway.CanStall, Midway.DartStall, Vehicles.Wagon, Vehicles.Cage, Pavilion, CrazyGolf.Dinosaur]);
        map.Scatter(map.Everywhere, 11,
        [
            Pavilion, Pavilion, Teddy, FallenClown, PopcornCart, Toilets, Poster, Trunks, BaleStack, Table, Carousel.StrayHorse,
            BumperCars.Car, BigWheel.FallenGondola, Teacups.UpturnedCup, FoodCourt.Doughnut, FoodCourt.IceCream, Midway.LuckyWheel,
        ]);
        map.Scatter(map.Everywhere, 6, [Maple, Maple, Maple, Pieces.Birch, Poplar, Pieces.BareTree, Bramble], patchiness: 0.5f);
        map.Scatter(map.Everywhere, 8, [Bramble, Bramble, Bramble, LeafHeap, Pumpkins, Drum, Bale, Maple]);
        map.FillCoverGaps(map.Everywhere, [Trunks, BaleStack, Bramble]);

        map.Strew(map.Everywhere, 2.4f, [Pieces.Grass, Pieces.Grass, Pieces.Grass, Pieces.Flowers, Toadstools]);
        map.Strew(map.Everywhere, 1.9f, [Leaves], patchiness: 0.4f, onPaving: true);
        map.Strew(map.Everywhere, 4.2f, [Leaves, Leaves, Confetti], onPaving: true);
    }

    /// <summary>Stands pieces in turn on both sides of a path, facing it, wherever there is room.</summary>
    static void Line(Site map, (float X, float Z)[] through, float width, Piece[] pieces)
    {
        var path = Paths.Smooth(through.ToPoints(), 4);
        for (var i = 0; i < path.Length; i++)
        {
            var piece = pieces[i % pieces.Length];
            var outwards = Paths.Right(path, i) * Sides[i % 2];
            var at = path[i] + outwards * (width / 2 + piece.Reach + 0.9f);
            map.PutIfFree(piece, at.X, at.Y, piece.FacesCamera ? 0 : GroundPose.YawOf(outwards));
        }
    }
}
