/*
 * Lays out the blocks from the reactor in the middle of the map to its north and west: reactor,
 * turbine hall, cooling towers, switchyard and two yards. LayPowerStation decides where each block
 * sits and hands its site to one method per block, which works in coordinates local to that site,
 * with +x east and +z north. Each of those methods paves first and then puts down pieces, fences
 * and litter, leaning on PaveBlock, Enclose and Bridge from the same class. They return nothing:
 * their whole effect is on the map behind the site.
 */
using static Game.Content.Maps.SecretPlant.Chemistry;
using static Game.Content.Maps.SecretPlant.Freight;
using static Game.Content.Maps.SecretPlant.Furniture;
using static Game.Content.Maps.SecretPlant.Halls;
using static Game.Content.Maps.SecretPlant.Overgrowth;
using static Game.Content.Maps.SecretPlant.Pipework;
using static Game.Content.Maps.SecretPlant.PlantColors;
using static Game.Content.Maps.SecretPlant.Power;
using static Game.Content.Maps.SecretPlant.Streets;
using static Game.Content.Maps.SecretPlant.Vehicles;

namespace Game.Content.Maps.SecretPlant;

// From the middle to the north: the reactor and what it drove.
public static partial class SecretPlantMap
{
    /// <summary>
    /// Blocks sit about 42 apart, so a block's contents should stay within about 21 of its origin
    /// to keep off its neighbours. Place takes a name, a richness and a zombie count; the two yards
    /// have none of these and use At, which only moves the origin.
    /// </summary>
    static void LayPowerStation(Site map)
    {
        // The place is centred 2 south of the map's middle and At(0, 2) undoes that shift, so the
        // reactor itself is laid around map (0, 0).
        LayReactor(map.Place("Reactor", 0, -2, 17, Richness.Rich, zombies: 7).At(0, 2));
        LayTurbineHall(map.Place("Turbine Hall", -42, 42, 17, Richness.Rich, zombies: 3));
        LayCoolingTowers(map.Place("Cooling Towers", -42, 84, 17, Richness.Poor, zombies: 1));
        LaySwitchyard(map.Place("Switchyard", 0, 82, 17, Richness.Poor, zombies: 2));
        LayBoilerYard(map.At(0, 42));
        LayPumpYard(map.At(-42, 0));
    }

    static void LayReactor(Site site)
    {
        PaveBlock(site, Yard);
        site.Pave(Region.Circle(0, 1, 10.5f), new(0x506C88, Pattern.Tiles with { Width = 1.5f, Height = 1.5f }));
        // The circle shares its centre with the shield ring below and reaches 1.2 past it. It does
        // not bar pieces put by hand: the core stands well inside it.
        site.KeepClear(Region.Circle(0, 1, 12));
        site.Put(Core, 0, 2);
        // Each yaw turns a site about the core, so the same offset of 7.2 lands at about (-5.1,
        // 7.1) and (5.1, 7.1), behind the core on either side.
        foreach (var yaw in (float[])[-45, 45]) site.At(0, 2, yaw).Put(Boiler, 0, 7.2f);
        // Shields and rubble form one ring of radius 10.8 around (0, 1). Neighbours are 23 to 26
        // degrees apart except for three openings of 48 degrees, centred on yaw 88, 180 and 272,
        // which are the ways in from the east, south and west. Another yaw inside one of those
        // spans would close an entrance.
        foreach (var yaw in (float[])[-112, -64, -38, -13, 13, 38, 64, 112]) site.At(0, 1, yaw).Put(Shield, 0, 10.8f);
        foreach (var yaw in (float[])[135, 156, 204, 225]) site.At(0, 1, yaw).Put(Rubble, 0, 10.8f);
        site.Put(Lid, 6.6f, -2, 25);
        site.Put(ControlDesk, -6.4f, -2.4f, -35);
        site.Put(WarningSign, -3, -7);
        site.Put(RadiationMark, 0, -13);
        site.Put(Floodlight, -13, -9, 240);
        site.Put(Cooler, -13.5f, 12);
        site.Put(Cooler, 13.5f, 12);
        site.Put(Spill, 12.5f, -10, 40);
        site.Put(Sign("REACTOR", Arc), -7, -14);
        site.Strew(Region.Circle(0, 0, 15), 3, [Graphite, Graphite, Scrap], onPaving: true);
    }

    static void LayTurbineHall(Site site)
    {
        PaveBlock(site, Yard);
        site.Put(TurbineHall, 0, 1);
        site.Put(Turbine, -5.5f, 3.6f);
        site.Put(Turbine, 5.5f, -2.4f);
        site.Row(Switchboard, 3, (5, 8.7f), (11, 8.7f));
        site.Put(ControlDesk, 6, 4.2f);
        site.Put(Pump, -10.5f, 8.2f);
        site.Put(Valves, -3.8f, -3);
        site.Put(Floors.Walkway(27), 0, 0.6f);
        site.Put(Floors.Trench(9, Molten), -3.2f, 7.3f);
        site.Put(Floors.Trench(4.4f, Molten), -1.1f, -2.6f, 90);
        site.Put(Floors.Trench(4.4f, Arc), 2, 3.9f, 90);
        site.Put(SpareRotor, -8.6f, -2.6f);
        site.Dot(Floors.OilStain, (3, -5.2f), (-6, -4.8f), (11.6f, 6.2f), (-12.2f, 5.6f));
        site.Put(Workbench, -11.5f, -6.4f, 180);
        site.Put(CableDrum, 10.5f, 4.4f, 20);
        site.Put(Drums, -12.4f, -4);
        site.Put(Rack, -2, -6.7f);
        site.Put(Lockers, 13.4f, -5, 90);
        // The rail runs at z = 2.2 between the control desk at z = 4.2 and the eastern turbine at
        // z = -2.4.
        site.Fence(Guardrail, (3.5f, 2.2f), (8.5f, 2.2f));
        site.Row(Transformer, 2, (-9, 14), (8, 14));
        site.Put(Shelter, -10, -13);
        site.Put(Sign("TURBINES", Sodium), 3.5f, -14.5f);
        site.Put(Cistern, 1, -10);
        site.Put(Forklift, 12, -13, 200);
    }

    static void LayCoolingTowers(Site site)
    {
        site.Pave(Region.Box(0, 1, 9, 34), Apron);
        // Each side is -1 or 1, so the block mirrors about x = 0. What differs between the halves,
        // such as the letters A and B, is put after the loop.
        foreach (var side in Modelling.Sides)
        {
            site.Pave(Region.Circle(side * 7, 0.5f, 6.5f), Yard);
            site.Put(CoolingTower, side * 7, 0.5f);
            site.Put(SprayPond, side * 7, 7);
            site.Put(CoolingTower, side * 9.5f, 15, scale: 1.3f);
            site.Put(SprayPond, side * 6.5f, -8.6f);
            site.Put(Valves, side * 15, -4, 90);
        }
        site.KeepClear(Region.Box(0, 0, 26, 16));
        site.Put(Manhole, 0, 3);
        site.Put(Stripes(4), 0, -4);
        site.Put(StreetLamp, 2.4f, 6, 90);
        site.Put(Pump, 0, 12);
        site.Put(Marking("A", 1.3f), -6, -5.4f);
        site.Put(Marking("B", 1.3f), 6, -5.4f);
        site.Put(Shelter, -9, -15.2f);
        site.Put(Sign("COOLING", Arc), 7, -15.5f);
    }

    static void LaySwitchyard(Site site)
    {
        site.Pave(Region.Box(0, 0, 30, 20), Gravel);
        // This strip covers z from -2.5 to 0.1 and is 34 wide, so it passes through the 5 wide
        // gaps that Enclose leaves in the east and west rails, at z from -2.5 to 2.5.
        site.Pave(Region.Box(0, -1.2f, 34, 2.6f), Apron);
        site.KeepClear(Region.Box(0, 0, 30, 20));
        Enclose(site, Guardrail, 30, 18);
        // Three equal bays, 9 apart. In each, the transformer and portal stand north of the paved
        // strip and the breakers south of it, which leaves the strip open to walk along.
        foreach (var x in (float[])[-9, 0, 9])
        {
            site.Pave(Region.Box(x, 2.6f, 6, 4), Apron);
            site.Put(LiveTransformer, x, 2.6f);
            site.Put(Portal, x, 5.4f);
            site.Put(Breakers, x, -4.4f);
        }
        site.Put(CableDrum, -4.6f, -6, 30);
        site.Put(Switchboard, 4.5f, -4.4f);
        site.Put(Marking("HIGH VOLTAGE", 0.9f), 0, -1.2f);
        site.Put(Gallery, 2, -13.4f);
        site.Put(StreetLamp, 13, -6, 90);
        site.Put(WarningSign, -4.4f, 1);
        site.Put(Van, -10, -7.2f, 8);
        site.Put(Pallets, 6.4f, -7.2f, 20);
        site.Dot(Cones, (-6.6f, -7.6f), (2, -6.8f));
        // The litter box spans x from -14 to 14 and z from -8.5 to -4.5, so it stays inside the
        // rails at x = 15 and z = -9.
        site.Strew(Region.Box(0, -6.5f, 28, 4), 3, [ThinSnow, Weeds, Scrap], onPaving: true);
        site.Put(PumpHouse, -9, 16.5f);
        site.Put(Workshop, 8, 16);
    }

    static void LayBoilerYard(Site site)
    {
        PaveBlock(site, Cinders);
        site.Put(Workshop, -8, 7);
        site.Put(Store, 8, -9);
        site.Row(Chimney, 2, (3, 8), (9, 8));
        site.Dot(CoalHeap, (3.5f, 13), (10, 13.5f), (-12, -10));
        site.Put(Excavator, -9, -3.5f, 15);
        site.Put(Brazier, 2, 0);
        site.Fence(SteamMain, (6, 2), (14, 2), (14, 8));
        site.Fence(BrickWall, (-16, -1), (-16, -15), (-6, -15));
    }

    static void LayPumpYard(Site site)
    {
        PaveBlock(site, Yard);
        site.Put(PumpHouse, -9, 8);
        site.Put(Store, 7, 8);
        site.Put(Workshop, -8, -10);
        // The bridge starts at the shifted origin and runs east from there, so the -12 is its
        // western end and not its middle.
        Bridge(site.At(-12, -1), 3);
        site.Row(PipeStack, 2, (5, -10), (10, -10));
        site.Fence(YardWall, (3, -15.5f), (15.5f, -15.5f), (15.5f, -6));
        site.Put(Manhole, 1, -5);
        site.Put(AcidVat, -2.2f, 10);
    }
}
