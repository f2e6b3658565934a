using static Game.Content.Maps.SecretPlant.Administration;
using static Game.Content.Maps.SecretPlant.Chemistry;
using static Game.Content.Maps.SecretPlant.Freight;
using static Game.Content.Maps.SecretPlant.Furniture;
using static Game.Content.Maps.SecretPlant.Halls;
using static Game.Content.Maps.SecretPlant.Overgrowth;
using static Game.Content.Maps.SecretPlant.Pipework;
using static Game.Content.Maps.SecretPlant.PlantColors;
using static Game.Content.Maps.SecretPlant.Power;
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
    public static readonly MapDesign Design = new(MapPlans.SecretPlant, 220, Palette.Works, Mood.Dusk, LayOut)
    {
        Weather = PlantEffects.Snowfall, Outline = Region.Box(0, 0, 210, 210),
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
        Dress(map);
    }

    static void LayStreets(Site map)
    {
        map.Road(Lane, 4, (-104, 22), (-85, 20), (-67, 21));
        map.Road(Lane, 4, (-21, -21), (-22, -40), (-21, -60), (-20, -80), (-21, -100));
        map.Road(Lane, 4, (21, -21), (45, -22), (80, -20), (104, -21));
        map.Road(Lane, 4, (21, 21), (22, 45), (20, 80), (21, 102));
        map.Road(Lane, 4, (63, 63), (104, 63));
        map.Road(Street, 6, (-104, 63), (63, 63));
        map.Road(Street, 6, (63, 66), (63, -72));
        // The four streets around the reactor each run on in one direction, so none gives a view across the whole map.
        for (var yaw = 0; yaw < 360; yaw += 90)
        {
            var arm = map.At(0, 0, yaw);
            var end = yaw == 90 ? 66 : 104;
            arm.Road(Street, 6, (-18, 21), (end, 21));
            arm.Row(StreetLamp, yaw == 90 ? 4 : 6, (-8, 24.7f), (yaw == 90 ? 52 : 92, 24.7f));
            arm.Put(Crossing, 14, 21);
            arm.Put(Manhole, 35, 20);
        }
        map.Road(RoadStyle.Railway(map.Colors), 3.4f, (-140, -63), (140, -63));
        map.Row(StreetLamp, 9, (-94, 66.7f), (54, 66.7f));
        map.Row(StreetLamp, 6, (66.7f, -52), (66.7f, 54), 90);
        map.Row(StreetLamp, 9, (-94, -59.8f), (98, -59.8f));

    }

    /// <summary>Pipes and corridors fill the lanes between the blocks.</summary>
    static void LayLinks(Site map)
    {
        Bridge(map.At(-100, 21), 3);
        Bridge(map.At(29, -21), 3);
        Bridge(map.At(21, 72, 270), 3);
        Bridge(map.At(-21, -56, 270), 3);
        Bridge(map.At(-21, -99, 270), 3);
        Bridge(map.At(-25.5f, -8), 1);
        Bridge(map.At(58.5f, 46), 1);
        Bridge(map.At(-12, 58.5f, 270), 1);
        map.Put(Gallery, 85, -21);
        map.Put(Gallery, 21.5f, 42, 90);
        map.Put(Gallery, 85, 63);
    }

    /// <summary>What blocks the streets, so that no shot carries far along one.</summary>
    static void BlockStreets(Site map)
    {
        map.Put(Washhouse, 30.5f, 63);
        map.Put(Washhouse, -85, -21);
        map.Put(Washhouse, 63, -8, 90);
        map.Put(Container, -21.5f, 70, 20);
        map.Put(Container, 8, 22.5f, 55);
        map.Put(Container, 73, 20, 70);
        map.Put(Container, 22, -30, 160);
        map.Put(Container, -52, 64.5f, 60);
        map.Put(Excavator, -21, 4, 290);
        map.Put(Excavator, 60, 60, 200);
        map.Put(Snowman, -16.5f, 25.5f);
        map.Put(Snowman, 58, -58);

        map.Put(FireEngine, -5, -20, 12);
        map.Put(Cones, 1, -21, 70);
        map.Put(ArmyTruck, 22, 2, 100);
        map.Put(Van, -22, 44, 70);
        map.Put(Tanker, -44, -22, 175);
        map.Put(Van, 48, 22, 20);
        map.Put(ArmyTruck, 4, 62, 170);
        map.Put(Van, 62, -36, 80);
        map.Put(Tanker, 64, 34, 265);
        map.Put(Van, -82, 62, 200);
        foreach (var (x, z) in ((float, float)[])[(-36, 63), (46, 63), (90, 21), (-30, -21), (30, 21), (-73, 63)]) Checkpoint(map.At(x, z));
        foreach (var (x, z) in ((float, float)[])[(63, 12), (21, -48), (-21, 88), (63, -50), (-21, 32), (63, 52)]) Checkpoint(map.At(x, z,
            90));
    }

    /// <summary>The drain runs from the cooling towers past the waste dump, and cuts off the western blocks but for its culverts.</summary>
    static void LayDrain(Site map)
    {
        var from = 104.5f;
        foreach (var z in (float[])[84, 63, 42, 21, 0, -21, -42, -63])
        {
            map.Fence(Drain, (-63, from), (-63, z + 3));
            map.Put(Culvert, -63, z);
            map.Put(Outfall, -66, z + 11, 270);
            from = z - 3;
        }
        map.Fence(Drain, (-56, 21), (-45, 21));
        map.Put(Culvert, -42, 21, 90);
        map.Fence(Drain, (-39, 21), (-26, 21));
        map.Put(Outfall, -32, 24);
        map.Put(Outfall, -51, 24);
    }

    static void LayWoods(Site map)
    {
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
        foreach (var (x, z) in Modelling.Corners)
            map.Scatter(Region.Box(x * 87, z * 87, 35, 35), 3.6f, [Fir, Fir, Fir, Thicket, Pieces.Boulder, Hedgehog]);
    }

    static void Dress(Site map)
    {
        map.Beyond(5.5f, [Fir]);
        map.Scatter(map.Everywhere, 4.5f, [Thicket, Thicket, Pieces.BareTree, Fir, Valves, Drums]);
        map.Scatter(map.Everywhere, 5, [Cistern, Van, PipeStack, Pump, Cooler], onPaving: true);
        map.Scatter(map.Everywhere, 4.2f, [DrumStack, Cases, CableDrum, GasBottles, Drums, Pallets, Skip, Valves], onPaving: true);
        map.FillCoverGaps(map.Everywhere, [BlastWall, Cases, DrumStack]);
        map.Strew(map.Everywhere, 2.6f, [Weeds, Weeds, Weeds, Snowdrift, Snowdrift, Footprints, Pieces.Pebbles]);
        map.Strew(map.Everywhere, 5, [ThinSnow, ThinSnow, Weeds], 0.15f, onPaving: true);
    }

    /// <summary>A chicane on a street along a site's x axis.</summary>
    static void Checkpoint(Site site)
    {
        site.Put(BlastWall, -1.8f, 1.4f, 96);
        site.Put(BlastWall, 1.8f, -1.4f, 86);
        site.Put(Roadblock, 4, 1.9f, 20);
        site.Put(Cones, -4.4f, -1.4f, 60);
    }

    /// <summary>A pipe bridge along a site's x axis, from its origin.</summary>
    static void Bridge(Site site, int spans)
    {
        site.Put(Riser, 0, 0, 180);
        site.Row(PipeBridge, spans, (BridgeSpan / 2, 0), ((spans - 0.5f) * BridgeSpan, 0));
        site.Put(Riser, spans * BridgeSpan, 0);
    }

    /// <summary>Fences a rectangle in, with a gap in the middle of each side.</summary>
    static void Enclose(Site site, Fence fence, float width, float depth, float gap = 5)
    {
        foreach (var (x, z) in Modelling.Corners)
            site.Fence(fence, (x * gap / 2, z * depth / 2), (x * width / 2, z * depth / 2), (x * width / 2, z * gap / 2));
    }

    /// <summary>Paves a block, with its corners cut off.</summary>
    static void PaveBlock(Site block, Surface surface, float half = 16.5f)
    {
        var cut = half - 3;
        block.Strew(Region.Box(0, 0, 2 * cut, 2 * cut), 5.5f, [Crack, Crack, Scrap], onPaving: true);
        block.Pave(Region.Polygon((-cut, -half), (-half, -cut), (-half, cut), (-cut, half), (cut, half), (half, cut), (half, -cut),
            (cut, -half)),
            surface);
    }
}
