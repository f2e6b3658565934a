/*
 * Describes the snowbound resort map and furnishes it when the design's callback, LayOut, runs.
 * LayOut works in layers on one Site: first the ground, then the roads, the named places through
 * their own LayOut methods, the details around them, the border, and last the forest spread over
 * the whole map. Positions are (x, z) pairs in which north is positive z. Roads and places hold
 * their coordinates separately, so a place that moves needs its road end moved too.
 */
using static Game.Content.Maps.Siberia.Paints;
using static Game.Content.Maps.Siberia.Taiga;

namespace Game.Content.Maps.Siberia;

/// <summary>Deep snow under a low sun: tight compounds around a frozen lake, with long sight lines over ice and tracks.</summary>
public static class SiberianResortMap
{
    /// <summary>
    /// The copy replaces just the listed colours and keeps the rest of Palette.Winter. Taiga takes
    /// Needles for spruce boughs, Leaves for larch and Bushes for juniper, and its snowdrift reads
    /// Grass[0] and Grass[1] by index, so Grass needs at least two entries.
    /// </summary>
    static readonly Palette colors = Palette.Winter with
    {
        Grass = [Color.Rgb(0xE2E9F3), Color.Rgb(0xD7E1EF), Color.Rgb(0xC8D6EA)],
        Leaves = [Color.Rgb(0xC98F3E), Color.Rgb(0xB8783A)],
        Needles = [Color.Rgb(0x2F6B55), Color.Rgb(0x2B5E52), Color.Rgb(0x3F7A58)],
        Bushes = [Color.Rgb(0x4F8A70), Color.Rgb(0x5C8F68)],
        Water = Color.Rgb(0x3F8FB4),
        DeepWater = Color.Rgb(0x24587E),
        Dust = null,
    };

    static readonly Mood lowSun = Mood.Winter with { Sun = Color.Rgb(0xFFE6BE), Strength = 1.25f };

    /// <summary>
    /// Static initialisers run in textual order, so colors and lowSun have to stay above this
    /// field; below it, they would still be unset when passed in.
    /// </summary>
    public static readonly MapDesign Design = new(MapPlans.SiberianResort, 260, colors, lowSun, LayOut)
    {
        Outline = Region.Polygon((-125, -125), (-125, 98), (-104, 122), (-60, 125), (96, 125), (125, 100), (125, -125)),
    };

    static void LayOut(Site map)
    {
        Frozen.LayGround(map);
        LayRoads(map);
        Resort.LayOut(map.Place("SIBERIAN RESORT", -57, 24, 25, Richness.Rich, zombies: 4));
        RailWay.LayOut(map.Place("Rail Way", -24, -65, 22));
        CoalMines.LayOut(map.Place("Coal Mines", -74, 90, 23, zombies: 4));
        Dam.LayOut(map.Place("Dam", 0, 78, 21, Richness.Poor, zombies: 2));
        PowerPlant.LayOut(map.Place("Power Plant", 60, 86, 23, zombies: 4));
        Warehouses.LayOut(map.Place("Warehouses", 95, -39, 24, Richness.Rich));
        CrashSite.LayOut(map.Place("Crash Site", 10, -29, 19, Richness.Rich, zombies: 5));
        Prison.LayOut(map.Place("Prison", 98, 24, 24, Richness.Rich, zombies: 7));
        ContaminatedVehicles.LayOut(map.Place("Contaminated\nVehicles", 95, -103, 22, zombies: 7));
        RepairBase.LayOut(map.Place("Repair base", 22, -103, 21, zombies: 2));
        Cantonment.LayOut(map.Place("Cantonment", -80, -103, 23, Richness.Rich, zombies: 6));
        Village51.LayOut(map.Place("Village 51", -94, -26, 24, Richness.Poor, zombies: 2));
        SkiSlope.LayOut(map.At(-114, 14));
        Frozen.LayOut(map);
        Wayside.LayOut(map);
        Backwoods.LayOut(map);
        map.Border(Cliff);
        GrowForest(map);
    }

    /// <summary>
    /// Each short road has one end on or beside the ring road or the highway. The spur to the Coal
    /// Mines, for example, starts at (-68, 63), which is also a point of the ring, so a shift of
    /// the ring has to be repeated there.
    /// </summary>
    static void LayRoads(Site map)
    {
        map.Road(Footpath, 2, (-57, 42), (-54, 52), (-50, 63));
        map.Road(WinterRoad, 4, (-64, -30), (-80, -29), (-96, -28.5f), (-112, -30), (-122, -38));
        map.Road(WinterRoad, 4, (-66, -16), (-58, -4), (-57, 16));
        map.Road(WinterRoad, 4, (-68, 63), (-70, 72), (-72, 82));
        map.Road(WinterRoad, 4, (58, 56), (60, 64), (60, 74));
        map.Road(WinterRoad, 4, (66, -6), (82, -9), (96, -5), (98, 6));
        map.Road(WinterRoad, 4, (63, -40), (72, -40));
        map.Road(WinterRoad, 4, (-63, -44), (-45, -42), (-28, -42), (-25, -48));
        map.Road(WinterRoad, 4, (-80, -79), (-80, -87));
        map.Road(WinterRoad, 4, (38, -80), (38, -90));
        map.Road(WinterRoad, 4, (88, -77), (88, -90));
        // The ring is an open horseshoe: both its ends, near x -62 and 62, come down to the
        // highway, which closes the south side.
        map.Road(WinterRoad, 5, (-62, -80), (-62, -50), (-65, -22), (-80, -2), (-89, 22), (-86, 48), (-68, 63), (-35, 61), (0, 59),
            (32, 58), (58, 55), (68, 36), (68, 10), (64, -20), (62, -50), (62, -79));
        map.Road(Highway, 6, (-166, -76), (-110, -78), (-60, -81), (-10, -83), (40, -81), (90, -76), (166, -79));
        // This branch leaves the line laid next at (18, -62), on its straight from (10, -62) to
        // (50, -62), and runs north past the outline, which ends at z 125.
        map.Road(Rails(colors), 3.4f, (18, -62), (38, -57), (51, -38), (54, 0), (57, 30), (72, 52), (86, 72), (88, 110), (88, 166));
        map.Road(Rails(colors), 3.4f, (-166, -56), (-110, -60), (-70, -62), (-30, -62), (10, -62), (50, -62), (100, -63), (166, -60));
    }

    static void GrowForest(Site map)
    {
        Region[] woods =
        [
            Region.Blot(-45, 100, 12, 22), Region.Blot(106, 84, 18, 34), Region.Blot(-38, -24, 20, 14), Region.Blot(-28, -108, 24, 16),
            Region.Blot(-108, 88, 15, 20), Region.Blot(56, 116, 28, 8), Region.Blot(-112, -2, 12, 9), Region.Blot(58, -108, 11, 16),
        ];
        map.Scatter(map.Everywhere, 14, Backwoods.Finds);
        foreach (var wood in woods)
        {
            map.Tint(wood, Color.Rgb(0x9DBBC0), 8);
            map.Scatter(wood, 4, [Spruce, Spruce, Spruce, Spruce, Larch, Juniper]);
        }
        map.Scatter(Region.Blot(36, -44, 14, 12), 3.6f, [Birch, Birch, Rowan, Larch]);
        map.Scatter(map.Everywhere, 4.6f, [Spruce, Spruce, Spruce, Spruce, Larch, Juniper], patchiness: 0.55f);
        map.Scatter(map.Everywhere, 8, [Spruce, Juniper, Juniper, Crag, Stone, FallenTrunk, Rowan, Larch, Birch, Pieces.Stump]);
        map.FillCoverGaps(map.Everywhere, [Crag, Juniper]);
        // These eight peaks stand outside the two cut northern corners of the outline and carry on
        // from the side rows below, whose last pair is at z 82 and 86.
        foreach (var (x, z) in new[] { (-122, 114), (-128, 126), (-112, 126), (-133, 104), (112, 122), (123, 113), (125, 126), (133, 104) })
            map.Dot(Peak, (x, z));
        // The remainder keeps the sign of z, so odd rows shift by one either way: z -89 gives x
        // -134 and 134, while z 25 gives -132 and 132. Both rows stay beyond the outline's edges
        // at -125 and 125.
        for (var z = -108; z < 100; z += 19)
            map.Dot(Peak, (-133 + z % 2, z), (133 - z % 2, z + 4));
        map.Beyond(6.5f, [Spruce, Spruce, Spruce, Larch, Crag]);
        map.Strew(map.Everywhere, 5.5f, [Snowdrift]);
        map.Strew(map.Everywhere, 3.2f, [DryGrass, DryGrass, DryGrass, Cranberries, Twigs, Sapling], patchiness: 0.25f);
        map.Strew(map.Everywhere, 10, [Footprints]);
    }
}
