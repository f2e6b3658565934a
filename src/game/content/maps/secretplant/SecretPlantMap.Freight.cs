/*
 * Lays out the south of the map, from the main gate to the freight yards. LayGateAndFreight places
 * the named sites, with their loot and zombies, and uses plain offsets for the sidings and the
 * motor pool. The Lay methods work in coordinates local to the site they get. The railway ties
 * several of them together at z -63 on the map, so moving the sidings or the wagons means checking
 * the others against that line.
 */
using static Game.Content.Maps.SecretPlant.Administration;
using static Game.Content.Maps.SecretPlant.Chemistry;
using static Game.Content.Maps.SecretPlant.Freight;
using static Game.Content.Maps.SecretPlant.Furniture;
using static Game.Content.Maps.SecretPlant.Halls;
using static Game.Content.Maps.SecretPlant.Overgrowth;
using static Game.Content.Maps.SecretPlant.PlantColors;
using static Game.Content.Maps.SecretPlant.Power;
using static Game.Content.Maps.SecretPlant.Research;
using static Game.Content.Maps.SecretPlant.Streets;
using static Game.Content.Maps.SecretPlant.Vehicles;

namespace Game.Content.Maps.SecretPlant;

// The south, along the railway: where people and goods came in.
public static partial class SecretPlantMap
{
    static void LayGateAndFreight(Site map)
    {
        LayMainGate(map.Place("Main Gate", 0, -90, 15, Richness.Normal, zombies: 4));
        // Place is called at z -36, but the building and its square are laid out around a point 10
        // further south, at -46.
        LayHeadOffice(map.Place("Head Office", 0, -36, 17, Richness.Normal, zombies: 3).At(0, -10));
        LayFoundry(map.Place("Foundry", 42, -42, 17, Richness.Normal, zombies: 3));
        LayContainerYard(map.Place("Container Yard", 85, -42, 17, Richness.Rich, zombies: 3));
        LaySidings(map.At(42, -80));
        LayMotorPool(map.At(-42, -84));
        // These wagons stand directly on the map, at the z where the track from LaySidings joins
        // the line.
        map.Row(TankWagon, 2, (-92, -63), (-84, -63));
        map.Row(CaskWagon, 2, (-44, -63), (-36, -63));
        map.Put(TankWagon, 84, -63);
    }

    static void LayMainGate(Site site)
    {
        site.Pave(Region.Box(0, 0, 22, 16), Yard);
        // With the site at z -90, the road runs from -140 to -57 on the map and so crosses the
        // railway at -63.
        site.Road(Street, 7, (0, -50), (0, 33));
        site.KeepClear(Region.Box(0, 0, 22, 16));
        site.Put(Gate, 0, 3);
        // The fences, the gate and the guardhouse share z 3 and form one barrier. The fences leave
        // x -5 to 11.6 open for the gate and the guardhouse, so moving one of these means
        // adjusting the ends of its neighbours.
        site.Fence(Perimeter, (-17, 3), (-5, 3));
        site.Fence(Perimeter, (11.6f, 3), (18, 3));
        site.Put(Guardhouse, 8.3f, 3);
        site.Put(Watchtower, -8, 0.8f);
        site.Put(Stripes(7), 0, 0.6f);
        site.Put(Marking("STOP", 1.3f), -0.6f, -2.4f);
        site.Put(Sandbags, -5.5f, -4.5f, 10);
        site.Put(Sandbags, -8, -4, 30);
        site.Put(Brazier, -5.6f, -2.2f);
        site.Put(Van, 4.2f, -4.6f, 250);
        site.Put(Roadblock, -1.6f, -7, 10);
        site.Dot(Hedgehog, (7, -5), (9.5f, -3.6f), (-11, -7), (6, -10));
        site.Put(ArmyTruck, -1.6f, 13, 95);
        site.Put(Cabin, -11, 12);
        site.Put(Tent, 10, 15);
        site.Put(StreetLamp, -4.2f, 19, 270);
    }

    static void LayHeadOffice(Site site)
    {
        site.Pave(Region.Box(0, -2, 30, 20), new(0x88909C, Pattern.Cobbles with { Width = 1.5f, Height = 1.1f }));
        site.KeepClear(Region.Box(0, 0, 24, 14));
        site.Put(HeadOffice, 0, 13);
        site.Put(Monument, -6.2f, 2.6f);
        site.Put(Limousine, 4.8f, 3, 195);
        site.Row(Flag, 3, (8.5f, 3), (12.5f, 3));
        site.Put(HonourBoard, -10.5f, 6.9f);
        site.Put(Pieces.Bench, -5, -4.5f, 180);
        site.Put(Pieces.Bench, -10, 0, 270);
        site.Dot(Thicket, (11.5f, -5), (-12, -7), (6, -8));
        site.Dot(Fir, (-15.5f, 3), (15.5f, 3));
        site.Put(StreetLamp, 2.5f, -4.5f, 90);
        site.Strew(Region.Circle(1, 0, 9), 4, [Papers], onPaving: true);
        // The furniture is laid out from the middle of the building, so this offset must stay
        // equal to the place of HeadOffice above, or the desks end up in the walls or outside.
        FurnishOffices(site.At(0, 13));
    }

    /// <summary>The typists sit in the west, the director in the middle and the board in the east.</summary>
    static void FurnishOffices(Site floor)
    {
        foreach (var side in Modelling.Sides)
        {
            // The partitions divide the north of the floor into three rooms. They end at z -0.5
            // and leave the south as a passage that joins the rooms, where the dossiers lie.
            floor.Fence(Partition, (side * 4.5f, 5.3f), (side * 4.5f, -0.5f));
            floor.Put(Offices.FilingCabinets, side * 3.2f, 4.9f);
            floor.Put(Offices.PotPlant, side * 3.8f, -0.2f);
            floor.Put(Offices.PotPlant, side * 12.3f, -4.6f);
            floor.Put(Lockers, side * 7.5f, -4.9f, 180);
        }
        // This carpet spans x -12.5 to -4.9 and stays 0.4 clear of the partition at -4.5. The
        // board's carpet in the east mirrors it.
        floor.Put(Offices.Carpet(7.6f, 5.2f, Teal.Shade(0.9f)), -8.7f, 2.2f);
        // The four desks stand at x -11.5 and -6.1 and at z 0.9 and 4.3, around the middle of the
        // carpet.
        foreach (var (x, z) in Modelling.Corners) floor.Put(Desk, -8.8f + x * 2.7f, 2.6f + z * 1.7f);
        floor.Put(Offices.Carpet(6, 4.4f, Olive), 0, 1.9f);
        floor.Put(Offices.DirectorsDesk, 0, 2.2f);
        floor.Put(HonourBoard, 0, 5.1f);
        floor.Put(Offices.Carpet(7.6f, 5.2f, Blue), 8.7f, 2.2f);
        floor.Put(Offices.BoardTable, 8.7f, 1.6f);
        floor.Put(Offices.Chart, 6.1f, 5.1f);
        floor.Put(Offices.FilingCabinets, 11.6f, 4.9f);
        floor.Dot(Offices.Dossiers, (-7, -2), (-2.4f, -1.4f), (3, -2.4f), (8.4f, -1.8f));
    }

    static void LayFoundry(Site site)
    {
        PaveBlock(site, Cinders, 16);
        site.Put(Foundry, 0, 1);
        // Each half of the hall is a casting line running south: furnace at z 6, runner from 3.8
        // to 0, moulds at -1 and finished ingots at -5.4. The pieces share x 5.5 up to the moulds,
        // so the runner has to move with both its neighbours.
        foreach (var side in Modelling.Sides)
        {
            site.Put(Furnace, side * 5.5f, 6);
            site.Fence(Runner, (side * 5.5f, 3.8f), (side * 5.5f, 0));
            site.Put(Moulds, side * 5.5f, -1);
            site.Put(Ingots, side * 7, -5.4f, side * 10);
        }
        site.Put(Ladle, 0.4f, 3.4f);
        site.Put(Ladle, 10.4f, 3);
        site.Put(Forklift, -10, 2.4f, 60);
        site.Put(Workbench, 10.5f, 9);
        site.Put(Rack, -10.6f, 9.2f);
        site.Put(GasBottles, -11, -7.2f, 180);
        site.Put(Lathe, -2, -3.4f);
        site.Put(Skip, 3.6f, -4.6f, 80);
        site.Row(Chimney, 2, (-9, 12.2f), (9, 12.2f));
        site.Put(CoalHeap, -11, -12);
        site.Put(Ladle, 6, -12);
        site.Put(Ingots, 10, -12.5f);
    }

    static void LayContainerYard(Site site)
    {
        site.Pave(Region.Box(0, 0, 35, 32), Tarmac);
        site.KeepClear(Region.Box(0, 0, 33, 30));
        // The cast gives the list a type, since a collection expression has none of its own in a
        // foreach.
        foreach (var z in (float[])[-8, -2, 5.5f]) site.Paint(Yellow.Shade(0.8f), 0.16f, (-16, z), (16, z));
        site.Put(GantryCrane, 0, 2);
        site.Put(Cases, -3.5f, 3.4f, 8);
        site.Row(ContainerStack, 2, (-5, 7.6f), (4, 7.6f));
        site.Row(Container, 3, (-11.5f, 12.6f), (7, 12.6f));
        // The angle turns each container, while the row itself follows its two points, here from z
        // 3 down to -5.5.
        site.Row(Container, 2, (-11, 3), (-11, -5.5f), 90);
        site.Put(ContainerStack, 12, 5, 90);
        site.Put(Container, 8.5f, -4.6f, 6);
        site.Put(OpenContainer, -4, -5.2f);
        site.Put(OpenContainer, 10, -11);
        site.Row(Container, 2, (-11, -13), (-1, -11.5f));
        site.Put(Forklift, 3, -2.6f, 160);
        site.Put(Pallets, 2, -6.6f, 15);
        site.Put(Floodlight, 14.5f, -1, 80);
    }

    static void LaySidings(Site site)
    {
        site.Pave(Region.Box(0, -7, 36, 22), Yard);
        // The track starts at z 17, which is -63 on the map with the site at -80, so it branches
        // off the main line. It then bends to z 9.5, where the shunter and its wagons stand.
        site.Road(RoadStyle.Railway(site.Colors), 3.4f, (-36, 17), (-26, 14.5f), (-15, 10), (0, 9.5f), (17, 9.5f));
        site.Put(Shunter, -4, 9.5f, 180);
        site.Row(TankWagon, 2, (4, 9.5f), (12, 9.5f));
        // Unlike the wagons above, this one stands on the main line, at z 17 of the site.
        site.Put(CaskWagon, 2, 17);
        // The paving ends at z 4, so the stripes mark its edge towards the track, and their 34
        // leaves 1 free at either end of its 36.
        site.Put(Stripes(34), 0, 3.6f);
        site.Row(Store, 2, (-9, -12), (9, -12));
        site.Put(GantryCrane, 6, -1);
        site.Put(Container, -10, 0);
        site.Put(Pallets, 2, -2);
        site.Put(Floodlight, -4, 0.5f, 200);
        site.Put(Sign("FREIGHT", Sodium), -13, 5.6f);
    }

    static void LayMotorPool(Site site)
    {
        PaveBlock(site, Tarmac, 16);
        Enclose(site, BrickWall, 34, 33, 8);
        site.Put(Hangar, -9, 6.5f);
        site.Put(Workshop, 7, 9);
        // Seven lines from x -12 to 12 make six bays, each 4 wide, with middles at -10, -6, -2, 2,
        // 6 and 10. The vehicles below use those middles and leave -6 and 2 empty.
        for (var x = -12; x <= 12; x += 4) site.Paint(White.Shade(0.8f), 0.15f, (x, -13), (x, -6));
        // A lorry is built lengthwise along x, so it needs about a quarter turn to stand between
        // the lines. Its z of -9.5 is halfway along them.
        site.Put(ArmyTruck, -10, -9.5f, 270);
        site.Put(Van, -2, -9.5f, 86);
        site.Put(FireEngine, 6, -9.5f, 270);
        site.Put(Van, 10, -9, 275);
        site.Put(Floodlight, 1, 2);
        site.Put(Brazier, 12, -4);
        site.Put(Shelter, 8, 0);
    }
}
