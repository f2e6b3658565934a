/*
 * Lays what connects and separates the blocks: roads and railway, bridges and galleries over the
 * lanes, obstacles on the streets, and the drain in the west. The methods take the whole map, so
 * their coordinates are map coordinates, and the street centre lines at 21, -21 and 63 recur in
 * all of them. Moving a street therefore means moving its lamps, checkpoints, bridges and culverts
 * by hand. A yaw of 90 turns a site's +x to the south, and 270 turns it to the north.
 */
using static Game.Content.Maps.SecretPlant.Freight;
using static Game.Content.Maps.SecretPlant.Halls;
using static Game.Content.Maps.SecretPlant.Pipework;
using static Game.Content.Maps.SecretPlant.Streets;
using static Game.Content.Maps.SecretPlant.Vehicles;

namespace Game.Content.Maps.SecretPlant;

// What runs between the blocks.
public static partial class SecretPlantMap
{
    static void LayStreets(Site map)
    {
        map.Road(Lane, 4, (-104, 22), (-85, 20), (-67, 21));
        map.Road(Lane, 4, (-21, -21), (-22, -40), (-21, -60), (-20, -80), (-21, -100));
        map.Road(Lane, 4, (21, -21), (45, -22), (80, -20), (104, -21));
        map.Road(Lane, 4, (21, 21), (22, 45), (20, 80), (21, 102));
        map.Road(Lane, 4, (63, 63), (104, 63));
        map.Road(Street, 6, (-104, 63), (63, 63));
        // Starting at z = 66 rather than 63 fills the outer corner with the other street, which is
        // 6 wide and so reaches 3 past its centre line.
        map.Road(Street, 6, (63, 66), (63, -68));
        // The four streets around the reactor each run on in one direction, so none gives a view across the whole map.
        for (var yaw = 0; yaw < 360; yaw += 90)
        {
            // Turning the site turns the same street east, south, west and north in turn. Each
            // starts at -18, the near edge of the street it branches from, so the four form a
            // pinwheel; the narrow lanes above continue their lines the opposite way.
            var arm = map.At(0, 0, yaw);
            var endsAtRailway = yaw == 90;
            arm.Road(Street, 6, (-18, 21), (endsAtRailway ? 66 : 104, 21));
            // Lamps stand 3.7 from the centre line, just off the 6 wide street. The southern arm
            // gets four, at 8 before the middle and 12, 32 and 52 after it; the others get six, up
            // to 92.
            for (var x = -8; x < (endsAtRailway ? 60 : 100); x += 20) arm.Put(StreetLamp, x, 24.7f);
            arm.Put(Crossing, 14, 21);
            arm.Put(Manhole, 35, 20);
        }
        // The track runs on past the map's outline at 105, so neither end is seen inside it.
        map.Road(RoadStyle.Railway(map.Colors), 3.4f, (-140, -63), (140, -63));
        map.Row(StreetLamp, 4, (-94, 66.7f), (-36, 66.7f));
        map.Row(StreetLamp, 2, (16, 66.7f), (54, 66.7f));
        // A lamp's arm points to its local -z, which a yaw of 90 turns west, over the street at x
        // = 63.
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
        // The three single spans start 1.5 outside the edge of a 6 wide street and run across it.
        // The longer bridges above follow the line of a lane instead.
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
        // Each point has to lie on the centre line of a street that runs the way the yaw says,
        // since the barriers are offset from it to both sides.
        Checkpoints(map, yaw: 0, (-36, 63), (46, 63), (90, 21), (-30, -21), (30, 21), (-73, 63));
        Checkpoints(map, yaw: 90, (63, 12), (21, -48), (-21, 88), (63, -50), (-21, 32), (63, 52));
    }

    /// <summary>The drain runs from the cooling towers past the waste dump, and cuts off the western blocks but for its culverts.</summary>
    static void LayDrain(Site map)
    {
        var from = 104.5f;
        // The order must descend from north to south, because each stretch starts where the last
        // culvert ended. The first runs from 104.5 to 87, the culvert sits at 84, and the next
        // runs from 81 to 66. The last culvert lies at the railway, and nothing is dug beyond it.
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

    /// <param name="yaw">0 for streets that run east, 90 for those that run north.</param>
    static void Checkpoints(Site map, float yaw, params (float X, float Z)[] points)
    {
        foreach (var site in points.Select(point => map.At(point.X, point.Z, yaw)))
        {
            // The two walls stand nearly crosswise, 3.6 apart along the street. Each is 3.2 long,
            // so they cover about -0.2 to 3 and -3 to 0.2 of its width: together they block the
            // view along it, yet one can weave between them.
            site.Put(BlastWall, -1.8f, 1.4f, 96);
            site.Put(BlastWall, 1.8f, -1.4f, 86);
            site.Put(Roadblock, 4, 1.9f, 20);
            site.Put(Cones, -4.4f, -1.4f, 60);
        }
    }
}
