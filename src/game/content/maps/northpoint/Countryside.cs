/*
 * Lays out the ground and scenery of the NorthPoint map outside its named places, working through
 * a Site that takes coordinates relative to its own origin. The caller runs LayOutGround before
 * the places and Dress after them. The first draws sea, sand, ponds, tracks, roads and railway.
 * The second sets the pieces with fixed positions, among them the scenes of Meadows, and only then
 * scatters trees, fills gaps in cover and strews small decoration. That order matters because
 * scattering tests each spot against what already stands there. Both halves share the wood regions
 * and, through repeated coordinates, the lines of the coast and roads.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.NorthPoint.Paints;
using static Game.Content.Maps.NorthPoint.Yard;
using static Game.Content.Maps.Pieces;
using static GameEngine.Color;

namespace Game.Content.Maps.NorthPoint;

/// <summary>The land between the places: the sea, the roads, fields, small scenes by the wayside, and the woods.</summary>
static class Countryside
{
    /// <summary>
    /// The waterline from west to east, with land south of it (lower z) and sea north of it. The
    /// order must stay west to east, as LayOutGround closes the outline through the two northern
    /// corners, east first. Between x 4 and 33 the land juts north as far as z 137, and the long
    /// track from the south ends on that headland.
    /// </summary>
    static readonly (float X, float Z)[] coast =
    [
        (-200, 96), (-160, 102), (-132, 112), (-106, 109), (-78, 116), (-50, 108), (-24, 100), (-4, 104), (4, 116), (6, 130), (16, 137),
        (27, 135), (32.5f, 126), (33, 116), (42, 104), (62, 102), (86, 114), (116, 120), (146, 112), (200, 108),
    ];

    /// <summary>
    /// Each wood is read twice, for its ground tint and for its trees, so a region changed here
    /// moves both.
    /// </summary>
    static readonly Region[] pineWoods =
    [
        Region.Blot(112, 86, 46, 30), Region.Blot(-122, -46, 34, 22), Region.Blot(114, -114, 42, 36), Region.Blot(-24, -124, 42, 26),
    ];

    static readonly Region[] oakWoods =
    [
        Region.Blot(-114, -118, 42, 32), Region.Blot(-74, 92, 16, 12), Region.Blot(30, 60, 14, 18), Region.Blot(-138, 62, 14, 20),
        Region.Blot(76, -46, 12, 9),
    ];

    static readonly Piece telegraphPole = new Piece(BuildTelegraphPole).Round(0.3f, 4);
    /// <summary>
    /// The solid is 2.4 wide, slightly less than the drawn heap with its radius of 1.3. Three
    /// variants let the dice in BuildHaystack give different shapes.
    /// </summary>
    static readonly Piece haystack = new Piece(BuildHaystack) { Variants = 3 }.Round(2.4f, 2);

    /// <summary>Lies below the places, so it is laid out before them.</summary>
    public static void LayOutGround(Site map)
    {
        // Water, sand and shells all use this one smoothed line, so they follow the same curve.
        var shore = Paths.Smooth(coast.ToPoints(), 3);
        map.Water(new([.. shore, new(200, 200), new(-200, 200)]));
        // The same outline as the water but with its shore 7 further south, which leaves a strip
        // of sand between grass and sea.
        map.Tint(new([.. shore.Select(point => point - new Vector2(0, 7)), new(200, 200), new(-200, 200)]), Rgb(0xC8A868), softness: 3);
        foreach (var wood in pineWoods) map.Tint(wood, Rgb(0x587844), softness: 10);
        foreach (var wood in oakWoods) map.Tint(wood, Rgb(0x58883E), softness: 8);
        // Out along the shore and back along a copy 6 further south. Without Reverse the outline
        // would cross itself instead of enclosing a band. Being 6 deep, the band stays within the
        // 7 of sand.
        map.Strew(new([.. shore, .. shore.Reverse().Select(point => point - new Vector2(0, 6))]), 2.4f, [Wildlife.Shells, Pebbles]);

        LayOutPond(map.At(54, 30), 11, 7);
        LayOutPond(map.At(10, -96), 8, 5);
        LayOutTracks(map);
        var asphalt = RoadStyle.Asphalt(map.Colors) with { Color = Tarmac.Color };
        map.Road(asphalt, 5, (108, -10), (108, 9));
        // Starts on the centre line of the main road, which runs along z -27 here, so that the two
        // surfaces join. The next road does the same and then crosses the railway near (27, -58).
        map.Road(asphalt, 5, (0, -27), (0, -12));
        map.Road(asphalt, 5, (24, -27), (27, -44), (27, -58), (23, -64), (17, -71), (16, -80), (23, -84));
        map.Road(asphalt, 6.5f, (-190, -22), (-120, -16), (-78, -26), (-40, -27), (20, -27), (66, -27), (92, -13), (130, -10), (190, -14));
        map.Road(Trains.Track(map.Colors), Trains.TrackWidth,
            (-190, -82), (-120, -76), (-70, -60), (-40, -58), (0, -58), (40, -58), (80, -64), (130, -72), (190, -74));
    }

    /// <summary>What is scattered avoids the places, so it is laid out after them.</summary>
    public static void Dress(Site map)
    {
        LayOutFields(map);
        LayOutWayside(map);
        Meadows.LayOut(map);
        map.Border(WireFence);
        // Pieces are drawn evenly from a list, so repeating one is how it gets more weight: here
        // three trees in four are pines.
        map.Beyond(4.6f, [Pine, Pine, Pine, Oak]);

        foreach (var wood in pineWoods)
        {
            // The woods come before the scatters over the whole map, which then get only the room
            // left between these trees. Spacing and the total length of the piece names make up
            // the seed, so changing either moves the wood's trees, not just their number or kind.
            map.Scatter(wood, 3.6f, [Pine, Pine, Pine, Pine, Pine, Birch, Bush, Stump, Boulder], patchiness: 0.1f);
            map.Strew(wood, 3.1f, [Wildlife.Fern, Wildlife.Fern, Wildlife.Fern, Wildlife.Mushrooms, FallenLeaves, FallenLeaves]);
        }
        foreach (var wood in oakWoods)
        {
            map.Scatter(wood, 3.9f, [Oak, Oak, Oak, Birch, Birch, Bush, Forest.MossyLog], patchiness: 0.1f);
            map.Strew(wood, 3.7f, [Wildlife.Fern, Wildlife.Fern, Wildlife.Lupins, FallenLeaves]);
        }
        map.Scatter(map.Everywhere, 12, Finds.All);
        // Patchiness drops a point where smooth noise is below 0.15 + 0.7 * patchiness, so 0.6
        // asks for at least 0.57 and gives groves with open land between. The other two scatters
        // over the whole map have none and spread evenly.
        map.Scatter(map.Everywhere, 6, [Oak, Oak, Birch, Wildlife.Poplar, Pine, Bush, Bush], patchiness: 0.6f);
        map.Scatter(map.Everywhere, 11, [Bush, Boulder, Rock, Rock, Stump, Oak]);
        // Must follow everything solid, as it measures from the cover that exists by then and adds
        // a boulder or bush only where none is near enough.
        map.FillCoverGaps(map.Everywhere, [Boulder, Bush, Bush]);

        // Reaches 160 from the middle each way. Small decoration keeps off water, solids and
        // paving by itself, so this one box can span fields and sea alike.
        var land = Region.Box(0, 0, 320, 320);
        map.Strew(land, 2.7f, [Grass, Grass, Grass, Clover]);
        map.Strew(land, 2.5f, [Flowers, Flowers, Flowers, Wildlife.Lupins], patchiness: 0.62f);
        map.Strew(land, 8, [Pebbles, Wildlife.Molehills, Wildlife.Molehills, Wildlife.Shrub]);
    }

    /// <summary>Ploughed ground with squares of a crop on it.</summary>
    public static void Field(Site field, int columns, int rows, Piece crop)
    {
        const float square = 3.6f;
        field.Pave(Region.Box(0, 0, columns * square + 1, rows * square + 1), new(Mud.Color, Pattern.Furrows));
        // Squares are counted row by row and centred on the site. With 4 columns the offsets are
        // -1.5 to 1.5, so x is -5.4, -1.8, 1.8 and 5.4. Dividing by 2f keeps the half, without
        // which an even count would sit off centre.
        for (var i = 0; i < columns * rows; i++)
            field.Put(crop, (i % columns - (columns - 1) / 2f) * square, (i / columns - (rows - 1) / 2f) * square);
    }

    static void LayOutTracks(Site map)
    {
        // Paths are for walkers and narrower, tracks carry darker wheel stripes. The track takes
        // its colour from the path, so the two blend where they meet.
        RoadStyle path = RoadStyle.Path(map.Colors) with { Color = Rgb(0xAE9466) }, track = RoadStyle.Dirt(map.Colors) with
        {
            Color = path.Color,
            Stripes = [new(0.22f, 0.45f, Soil.Color.Shade(1.05f))],
        };
        // Junctions exist only because lines repeat or touch a point: this path ends at (-12, 53),
        // as does the track from (4, 51), and (-110, -52), (70, 22), (8, 70) and (100, -98) are
        // shared too. Move such a point in every line that has it.
        map.Road(path, 2.2f, (-48, 61), (-44, 54), (-30, 52), (-12, 53));
        map.Road(path, 2.2f, (-62, 72), (-78, 74), (-94, 78), (-106, 84), (-108, 90));
        map.Road(path, 2.2f, (22, 13), (36, 13.5f), (52, 16), (70, 22), (83, 28.5f));
        map.Road(path, 2.2f, (8, 70), (26, 76), (42, 74), (53, 72));
        map.Road(path, 2.2f, (66, 60), (72, 44), (70, 22));
        map.Road(path, 2.2f, (-120, -19), (-108, -34), (-110, -52), (-117, -51), (-121, -47));
        map.Road(path, 2.2f, (-110, -52), (-104, -72), (-106, -94), (-117, -106));
        map.Road(path, 2.2f, (-108, -116), (-86, -120), (-60, -116), (-35, -118));
        map.Road(path, 2.2f, (-15, -65), (-18, -84), (-12, -102), (-10, -116));
        map.Road(track, 3.6f, (3, 33), (3, 46), (8, 70), (10, 88), (19, 104), (21, 120));
        map.Road(track, 3.2f, (4, 51), (-4, 52.5f), (-12, 53));
        map.Road(track, 3.6f, (-22, 17), (-46, 17), (-70, 14), (-90, 20));
        map.Road(track, 3.6f, (-100, 18), (-100, 4), (-102, -19));
        map.Road(track, 3.6f, (108, 52), (104, 64), (108, 76), (111, 85));
        map.Road(track, 3.6f, (112, -11), (112, -30));
        map.Road(track, 3.6f, (-9, -27), (-9, -40));
        map.Road(track, 3.6f, (116, -56), (112, -80), (100, -98), (106, -110));
        map.Road(track, 3.6f, (66, -84), (82, -88), (100, -98));
        map.Road(track, 3.6f, (-10, -118), (10, -124), (28, -141), (50, -140), (74, -140), (88, -122), (105, -114));
    }

    static void LayOutPond(Site pond, float radiusX, float radiusZ)
    {
        pond.Water(Region.Blot(0, 0, radiusX, radiusZ));
        pond.Put(Wildlife.Ducks, 0, 0);
        pond.Put(Lighthouse.Boat, radiusX * 0.5f, radiusZ * 0.3f, 70);
        // The reeds' blot is 2.5 larger than the pond on each side. Strewn pieces avoid water, so
        // they grow only in that outer ring.
        pond.Strew(Region.Blot(0, 0, radiusX + 2.5f, radiusZ + 2.5f), 1.2f, [Reeds], patchiness: 0.2f);
    }

    static void LayOutFields(Site map)
    {
        LayOutWheatField(map.At(-58, 34, 4), 30, 20);
        LayOutOrchard(map.At(-60, 6, -3));
        LayOutWheatField(map.At(-98, 63, -8), 28, 14);
        Field(map.At(-132, 0, 6), 4, 3, Wildlife.Maize);
        Field(map.At(-40, -43), 5, 2, Wildlife.Sunflowers);
        Field(map.At(-32, -88, -10), 3, 3, Wildlife.Maize);
        map.Put(Farmstead.Windmill, -73, 53, -15);

        var pasture = map.At(62, 4, -6);
        // The wall starts at x -3 and ends at x 1 on the south side, which leaves an opening 4
        // wide into the pasture.
        pasture.Fence(Fences.FieldStones, (-3, -6), (-14, -6), (-14, 6), (14, 6), (14, -6), (1, -6));
        pasture.Dot(Wildlife.Sheep, (-9, 1), (-6, -2), (-5, 3), (3, 0), (8, 2), (10, -3));
        pasture.Put(haystack, -0.5f, 2.5f);
    }

    static void LayOutOrchard(Site orchard)
    {
        foreach (var side in Sides) orchard.Row(AppleTree, 5, (-9, side * 2.4f), (9, side * 2.4f));
        orchard.Dot(Crate, (-6.6f, 0.4f), (2.4f, -0.6f));
        orchard.Put(HayCart, 13, 0, 200);
        // Holds off the trees and bushes that Dress scatters later, which would otherwise blur the
        // two rows.
        orchard.KeepClear(Region.Box(0, 0, 24, 10));
    }

    static void LayOutWheatField(Site field, float width, float depth)
    {
        float x = width / 2, z = depth / 2;
        var area = Region.Box(0, 0, width, depth);
        field.Pave(area, new(0x8F7238, Pattern.Furrows with { Alternation = 0.1f }));
        // The hedges stand 1 outside the crop and leave ways in: 4 wide in the middle of the north
        // side, the whole south side, and the southern half of the east side. For a field of 30 by
        // 20 the west hedge runs from z -7 to 11.
        field.Fence(Hedge, (-x - 1, -z + 3), (-x - 1, z + 1), (-2, z + 1));
        field.Fence(Hedge, (2, z + 1), (x + 1, z + 1), (x + 1, 1));
        field.Put(Farmstead.Scarecrow, 1, 0);
        // Paving counts as taken unless onPaving is set. Without it, neither bales nor wheat would
        // appear on the ground just paved.
        field.Scatter(area, 7, [HayBale, haystack], onPaving: true);
        field.Strew(area, 1.3f, [Wildlife.Wheat], onPaving: true);
    }

    static void LayOutWayside(Site map)
    {
        // Both spots lie on the main road, within about half a unit of its centre line, so they
        // must move with it.
        foreach (var (x, z) in new[] { (-143, -17.4f), (143, -10.4f) })
        {
            var roadblock = map.At(x, z);
            roadblock.Row(MilitaryBase.Barrier, 3, (0, -2.6f), (0, 2.6f), 90);
            // The sign puts the wreck on the side towards the middle of the map at either end: 5
            // east of the western block, 5 west of the eastern one.
            roadblock.Put(Vehicles.Wreck, -MathF.Sign(x) * 5, 1, 60);
            roadblock.Dot(MilitaryBase.Hedgehog, (0.5f, 5.5f), (-0.5f, -5.5f));
        }
        var crash = map.At(-86, -24);
        crash.Put(Vehicles.BoxTruck, 0, 0, 130);
        crash.Put(Vehicles.Wreck, 5.6f, -2.6f, 40);
        crash.Dot(Crate, (-4.4f, -3), (-5.6f, -1.8f), (-3.6f, -4.6f));
        crash.Dot(TrafficCone, (9, -1), (10, -3), (-8, 2));
        // This car and the next stand about 1.5 to either side of the centre line at z -27 and
        // face nearly opposite ways, as in two lanes.
        map.Put(Vehicles.Car, -24, -28.4f, 84);
        map.Put(Vehicles.Car, 14, -25.6f, 262);
        map.Put(Vehicles.ArmyTruck, 84, -17, 235);
        map.Row(telegraphPole, 7, (-70, -32), (62, -32));
        // The two signs flank the crossing near (27, -58) at opposite corners.
        map.Dot(Trains.CrossingSign, (23.4f, -61.4f));
        map.Put(Trains.CrossingSign, 30.8f, -54.6f);
        // Both wagons stand on the rails, which drop 8 in z over 50 in x here. The turn of 100
        // lines them up with that slope.
        map.Put(Trains.Boxcar, 98, -67.2f, 100);
        map.Put(Trains.TankWagon, 105.5f, -68.5f, 100);
        map.Dot(Signpost, (6.5f, 43), (-104, -13), (104, -95), (67, 25));
        map.Dot(Forest.HighSeat, (80, -108), (-88, -106), (140, 66));
        map.Dot(Ruins.Fragment, (40, 88), (84, 62), (38, 52));
        // Sunshades and boats are set 3 to 5 south of the waterline, on the sand, while buoys and
        // trawlers lie north of it. Nothing ties them to the coast, so a change there means moving
        // them by hand.
        map.Dot(Camping.Sunshade, (-112, 105), (-99, 105.5f), (-122, 106.5f));
        map.Dot(Lighthouse.Boat, (-42, 102.5f), (-37, 101), (56, 98.5f), (92, 112));
        map.Put(Lighthouse.Jetty, -30, 100, 15);
        map.Put(Lighthouse.Trawler, -24, 108, 20);
        map.Put(Lighthouse.Trawler, 84, 134, 250);
        map.Dot(Lighthouse.Buoy, (-60, 122), (-8, 126), (60, 112), (-118, 122));
    }

    static void BuildTelegraphPole(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 0.15f, 0.1f, 4.4f, 6, Bark);
        b.Box(new(0, 3.9f, 0), new(1.6f, 0.11f, 0.11f), Bark);
        // At 0.65 from the pole the insulators sit inside the crossbar's half length of 0.8.
        foreach (var side in Sides) b.Cone(new(side * 0.65f, 3.95f, 0), 0.08f, 0.05f, 0.2f, 5, Cream);
    }

    static void BuildHaystack(MeshBuilder b, Palette colors, Random dice) => b
        .Blob(new(0, 0.5f, 0), new(1.3f, 1.6f, 1.3f), Hay, dice.Next(), 0.08f, 6, 8, 0.07f)
        .Cone(new(0, 2, 0), 0.05f, 0.04f, 0.6f, 4, Bark);
}
