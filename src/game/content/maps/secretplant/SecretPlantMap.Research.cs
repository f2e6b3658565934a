/*
 * Lays out the north-eastern blocks: laboratories, greenhouses, a missile silo, a listening post
 * and hangars. LayResearchCentre places the five sites and calls one method for each, and those
 * methods know only their own local coordinates. Symmetric blocks are built by a loop over the two
 * sides, with single pieces added afterwards to break the symmetry. Paving and fenced enclosures
 * come from the shared helpers PaveBlock and Enclose.
 */
using static Game.Content.Maps.SecretPlant.Administration;
using static Game.Content.Maps.SecretPlant.Chemistry;
using static Game.Content.Maps.SecretPlant.Freight;
using static Game.Content.Maps.SecretPlant.Furniture;
using static Game.Content.Maps.SecretPlant.Halls;
using static Game.Content.Maps.SecretPlant.Overgrowth;
using static Game.Content.Maps.SecretPlant.Pipework;
using static Game.Content.Maps.SecretPlant.PlantColors;
using static Game.Content.Maps.SecretPlant.Research;
using static Game.Content.Maps.SecretPlant.Streets;
using static Game.Content.Maps.SecretPlant.Vehicles;

namespace Game.Content.Maps.SecretPlant;

// The north-east: the part that was secret.
public static partial class SecretPlantMap
{
    static void LayResearchCentre(Site map)
    {
        LayLaboratories(map.Place("Laboratories", 42, 43, 17, Richness.Rich, zombies: 7));
        LayGreenhouses(map.Place("Greenhouses", 42, -2, 17, Richness.Normal, zombies: 4));
        LayMissileSilo(map.Place("Missile Silo", 85, 40, 17, Richness.Rich, zombies: 5));
        LayListeningPost(map.At(42, 84));
        LayHangars(map.At(85, 0));
    }

    static void LayLaboratories(Site site)
    {
        // A half size of 16 instead of the usual 16.5 leaves the yard wall at x = 16.5 just off
        // the paving.
        PaveBlock(site, Apron, 16);
        site.Put(Laboratory, 0, 2);
        foreach (var side in Modelling.Sides)
        {
            // The wall between the middle hall and the wing stops at z = 4 and resumes at 1.2,
            // which leaves a doorway 2.8 wide.
            site.Fence(Partition, (side * 6.5f, 10.8f), (side * 6.5f, 4));
            site.Fence(Partition, (side * 6.5f, 1.2f), (side * 6.5f, -3));
            // This wall divides the wing into a north and a south room. It lies at z = 2.6, the
            // middle of the doorway, and starts 3 away from it at x = 9.5, so both rooms can be
            // entered from the one door. Moving the door means moving this wall too.
            site.Fence(Partition, (side * 9.5f, 2.6f), (side * 13.8f, 2.6f));
            site.Put(Tube, side * 2.6f, 6.4f);
            site.Put(Tube, side * 5, 5.4f);
            site.Put(Tube, side * 5, -1.4f);
            site.Put(GreenLight, side * 5, 3.4f);
            site.Put(LabBench, side * 11.5f, -5.8f);
            // The yaw is multiplied by the side as well, since a mirrored piece must turn the
            // other way.
            site.Put(LabBench, side * 8.6f, 6.5f, side * 20);
            site.Put(Switchboard, side * 2, 10.2f);
        }
        site.Put(BrokenTube, 0, 3);
        site.Put(Stretcher, 9, 0.4f, 20);
        site.Put(Stretcher, -3.8f, -4.6f, -15);
        site.Put(LabBench, 4, -4.8f);
        site.Put(Lockers, -11.5f, 2.1f);
        site.Put(Cage, -8.6f, -1.6f);
        site.Put(Cage, 12.4f, 4.2f);
        site.Put(Desk, -12.3f, 7.6f);
        site.Put(Spill, 8.4f, -2.6f, 30);
        site.Put(Tent, -9, -12.5f);
        site.Put(Van, 7, -12, 195);
        site.Put(Spill, 0, -9.5f);
        site.Put(Sign("LAB 4", Toxic), 11, -8.4f);
        site.Fence(YardWall, (3, -16), (16.5f, -16), (16.5f, -7));
        site.Row(Cooler, 3, (-4, 13), (4, 13));
    }

    static void LayGreenhouses(Site site)
    {
        site.Tint(Region.Blot(0, 2, 16, 15), Color.Rgb(0x78B0B0));
        // The only paving here is a path across the block, from z = -5.3 to -2.7; the greenhouses
        // lie north of it and the beds south.
        site.Pave(Region.Box(0, -4, 34, 2.6f), Apron);
        site.KeepClear(Region.Circle(0, 1, 6));
        site.Put(Maw, 0, 3.4f);
        foreach (var side in Modelling.Sides)
        {
            site.Put(Greenhouse, side * 9.5f, 5);
            // Two beds in each of two rows on each side make eight, with an aisle along x = 0.
            site.Row(Bed, 2, (side * 5, -7), (side * 9.5f, -7));
            site.Row(Bed, 2, (side * 5, -10.5f), (side * 9.5f, -10.5f));
        }
        site.Dot(Mutant, (-3.4f, 8), (3, 9), (4, -1.4f), (0, 14), (-14, -8), (14, -12), (0, -12), (-10, 16), (11, 16));
        site.Strew(Region.Circle(0, 2, 18), 3, [Toadstools]);
    }

    static void LayMissileSilo(Site site)
    {
        // The paving and the fence must use the same shifted origin. Everything else in this
        // method is in the unshifted coordinates, where their centre is (0, 2).
        PaveBlock(site.At(0, 2), Yard);
        site.Pave(Region.Circle(0, 2, 9), Apron);
        site.KeepClear(Region.Circle(0, 2, 11));
        // The fence is as wide as the paving, 33, so its east and west sides follow the paving's
        // edge, while its corners stand beyond the cut ones. The 7 wide gaps leave x from -3.5 to
        // 3.5 open in the north and south.
        Enclose(site.At(0, 2), Perimeter, 33, 31, 7);
        site.Put(Silo, 0, 3.6f);
        site.Put(Transporter, 9, -3, 20);
        site.Put(ControlDesk, -7.2f, -2.6f, -20);
        site.Put(Sandbags, -8, -5.2f, -20);
        site.Put(Radar, -10, 4);
        site.Put(PumpHouse, -9.5f, 12);
        site.Put(Sphere, 12, 12);
        site.Put(GasBottles, 9, 4, 90);
        site.Put(Watchtower, -13, -9);
        site.Put(Marking("KEEP CLEAR", 0.8f), -0.5f, -2);
        site.Put(Shelter, 10, -10);
        site.Put(Cases, -1, -6.4f, 10);
        site.Put(Cistern, 2, 12.5f);
    }

    static void LayListeningPost(Site site)
    {
        site.Pave(Region.Blot(0, 0, 13, 10), Gravel);
        // The track starts at map (42, 66), the northern edge of the 6 wide street along z = 63,
        // and ends in the middle of the gravel. Moving the site would part it from the street.
        site.Road(Lane, 3.4f, (0, -18), (1, -9), (0, 0));
        site.Dot(Radar, (-6, 3), (5, -3), (-11, -8));
        site.Put(Radome, 7, 6);
        site.Put(Radome, 13, -9);
        site.Put(PumpHouse, -9, 13);
        site.Put(Cabin, 6, 14);
        site.Put(Floodlight, 0, 5);
        // This wall and the next each wrap one northern corner only, so the post stays open to the
        // south, where the track comes in.
        site.Fence(YardWall, (-16, -4), (-16, 6), (-11, 6));
        site.Fence(YardWall, (16, -3), (16, 11), (12, 11));
        site.Put(ArmyTruck, -5, -11, 80);
    }

    static void LayHangars(Site site)
    {
        PaveBlock(site, Yard);
        site.Row(Hangar, 2, (-9, 8), (6, 8));
        site.Put(Marking("KEEP CLEAR", 0.9f), -9, -3);
        site.Put(Shelter, 5, -5.5f);
        site.Put(Transporter, -7, -10, 170);
        site.Put(Cabin, 9, -13);
        site.Put(Floodlight, -1.5f, -1);
        site.Put(Forklift, 13, -5, 140);
        site.Fence(YardWall, (-16.5f, -4), (-16.5f, -15.5f), (-3, -15.5f));
    }
}
