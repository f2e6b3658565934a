/*
 * Defines the map and the order in which it is built, and holds the helpers that its blocks share.
 * Design hands LayOut over as a method, and LayOut passes the one Site through streets, blocks,
 * border and woods to the final dressing. The order matters: fixed pieces come first, and the
 * random filling works around what already stands. Bridge, Enclose and PaveBlock draw around the
 * origin of the site they are given, so callers move or turn that site first.
 */
using static Game.Content.Maps.SecretPlant.Administration;
using static Game.Content.Maps.SecretPlant.Chemistry;
using static Game.Content.Maps.SecretPlant.Freight;
using static Game.Content.Maps.SecretPlant.Halls;
using static Game.Content.Maps.SecretPlant.Overgrowth;
using static Game.Content.Maps.SecretPlant.Pipework;
using static Game.Content.Maps.SecretPlant.Research;
using static Game.Content.Maps.SecretPlant.Streets;
using static Game.Content.Maps.SecretPlant.Vehicles;

namespace Game.Content.Maps.SecretPlant;

/// <summary>
/// An industrial plant in winter, at dusk: walls, halls and short ranges. It is five by five blocks of 42 around the burst reactor,
/// with woods in the four corners. Its places' names are not shown to players.
/// </summary>
public static partial class SecretPlantMap
{
    /// <summary>
    /// The outline reaches 105 from the middle on each side, which is why roads and fences stop at
    /// about 104.
    /// </summary>
    public static readonly MapDesign Design = new(MapPlans.SecretPlant, 220, Palette.Works, Mood.Dusk, LayOut)
    {
        Outline = Region.Box(0, 0, 210, 210),
    };

    static void LayOut(Site map)
    {
        LayStreets(map);
        LayLinks(map);
        BlockStreets(map);
        LayDrain(map);
        LayPowerStation(map);
        LayChemicalWorks(map);
        LayResearchCentre(map);
        LayGateAndFreight(map);
        map.Border(Perimeter);
        LayWoods(map);
        // Must stay last, because it scatters over the whole map and fills gaps in the cover,
        // which can only be judged once everything else stands.
        Dress(map);
    }

    static void LayWoods(Site map)
    {
        // Corners gives the signs of x and z, so one description serves all four woods. The fences
        // leave a gap from x = 94 to 89 and another from z = 81 to 87, and the lane enters through
        // the middle of both, at 91.5 and 84. Shift a gap and its lane together.
        foreach (var (x, z) in Modelling.Corners)
        {
            map.Fence(Perimeter, (x * 104, z * 68), (x * 94, z * 68));
            map.Fence(Perimeter, (x * 89, z * 68), (x * 76, z * 68));
            map.Fence(Perimeter, (x * 68, z * 72), (x * 68, z * 81));
            map.Fence(Perimeter, (x * 68, z * 87), (x * 68, z * 104));
            map.Put(Watchtower, x * 72, z * 77);
            map.Road(Lane, 3, (x * 66, z * 84), (x * 78, z * 85), (x * 89, z * 79), (x * 91.5f, z * 66));
        }
        map.Put(Helicopter, 87, 90, 20);
        map.Put(Cases, 81, 91, 30);
        map.Put(Cabin, -88, 92);
        map.Put(Brazier, -85, 87);
        map.Put(Snowman, -93, 87);
        map.Put(Tent, -88, -90);
        map.Put(Van, -80, -90, 50);
        map.Put(Floodlight, -94, -86, 330);
        map.Put(ArmyTruck, 88, -88, 35);
        map.Dot(Spill, (84, -90), (91, -92));
        // A second loop, so that the trees are sown only after the camps in all four corners are
        // set.
        foreach (var (x, z) in Modelling.Corners)
            map.Scatter(Region.Box(x * 87, z * 87, 35, 35), 3.6f, [Fir, Fir, Fir, Thicket, Pieces.Boulder, Hedgehog]);
    }

    static void Dress(Site map)
    {
        map.Beyond(5.5f, [Fir]);
        map.Scatter(map.Everywhere, 4.5f, [Thicket, Thicket, Pieces.BareTree, Fir, Valves, Drums]);
        map.Scatter(map.Everywhere, 5, [Cistern, Van, PipeStack, Pump, Cooler], onPaving: true);
        map.Scatter(map.Everywhere, 4.2f, [DrumStack, Cases, CableDrum, GasBottles, Drums, Pallets, Skip, Valves], onPaving: true);
        // Runs after the scatters, so that it adds cover only where they left too little.
        map.FillCoverGaps(map.Everywhere, [BlastWall, Cases, DrumStack]);
        map.Strew(map.Everywhere, 2.6f, [Weeds, Weeds, Weeds, Snowdrift, Snowdrift, Footprints, Pieces.Pebbles]);
        map.Strew(map.Everywhere, 5, [ThinSnow, ThinSnow, Weeds], 0.15f, onPaving: true);
    }

    /// <summary>A pipe bridge along a site's x axis, from its origin.</summary>
    static void Bridge(Site site, int spans)
    {
        site.Put(Riser, 0, 0, 180);
        // The spans are placed by their centres: three of them sit at 0.5, 1.5 and 2.5 span
        // lengths. With one span both ends of the row fall on 0.5. The count must be at least 1.
        site.Row(PipeBridge, spans, (BridgeSpan / 2, 0), ((spans - 0.5f) * BridgeSpan, 0));
        site.Put(Riser, spans * BridgeSpan, 0);
    }

    /// <summary>Fences a rectangle in, with a gap in the middle of each side.</summary>
    static void Enclose(Site site, Fence fence, float width, float depth, float gap = 5)
    {
        // Each corner is one L-shaped run from gap to gap. For 30 by 18 with a gap of 5, the
        // north-eastern one goes (2.5, 9), (15, 9), (15, 2.5). The gap must be smaller than both
        // sides, or the runs would overlap.
        foreach (var (x, z) in Modelling.Corners)
            site.Fence(fence, (x * gap / 2, z * depth / 2), (x * width / 2, z * depth / 2), (x * width / 2, z * gap / 2));
    }

    /// <summary>Paves a block, with its corners cut off.</summary>
    static void PaveBlock(Site block, Surface surface, float half = 16.5f)
    {
        // The cut takes 3 off each corner, so by default the paving ends where |x| + |z| passes
        // 30. The litter's square reaches 13.5 each way, a sum of 27 at its corners, and so stays
        // on the paving. A default block is 33 wide, which leaves 9 between blocks 42 apart: a 6
        // wide street with 1.5 on either side.
        var cut = half - 3;
        block.Strew(Region.Box(0, 0, 2 * cut, 2 * cut), 5.5f, [Crack, Crack, Scrap], onPaving: true);
        var outline = Region.Polygon(
            (-cut, -half), (-half, -cut), (-half, cut), (-cut, half), (cut, half), (half, cut), (half, -cut), (cut, -half));
        block.Pave(outline, surface);
    }
}
