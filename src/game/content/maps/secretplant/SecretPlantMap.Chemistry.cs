/*
 * Lays out the four chemical sites in the west of the map. LayChemicalWorks places each site and
 * hands it to its own Lay method, which paves the ground, sets out the pieces and scatters the
 * rest. Inside those methods the coordinates count from the middle of the site, with x growing to
 * the east and z to the north, so a site can be moved by changing its Place call alone.
 */
using static Game.Content.Maps.SecretPlant.Chemistry;
using static Game.Content.Maps.SecretPlant.Freight;
using static Game.Content.Maps.SecretPlant.Halls;
using static Game.Content.Maps.SecretPlant.Overgrowth;
using static Game.Content.Maps.SecretPlant.Pipework;
using static Game.Content.Maps.SecretPlant.PlantColors;
using static Game.Content.Maps.SecretPlant.Streets;
using static Game.Content.Maps.SecretPlant.Vehicles;

namespace Game.Content.Maps.SecretPlant;

// The west, along the drain: where the plant brewed, stored and dumped.
public static partial class SecretPlantMap
{
    /// <summary>
    /// The sites stand about 42 apart, and their own ground reaches roughly 17 from the middle,
    /// which leaves some 8 between neighbours for what runs past them.
    /// </summary>
    static void LayChemicalWorks(Site map)
    {
        LaySettlingBasins(map.Place("Settling Basins", -85, 42, 17, Richness.Poor, zombies: 2));
        LayWasteDump(map.Place("Waste Dump", -85, 0, 17, Richness.Normal, zombies: 7));
        LayTankFarm(map.Place("Tank Farm", -85, -42, 17, Richness.Normal, zombies: 2));
        LayRefinery(map.Place("Refinery", -42, -42, 17, Richness.Normal, zombies: 3));
    }

    static void LaySettlingBasins(Site site)
    {
        var clinker = new Surface(0x94705E, Pattern.Cobbles with { Width = 1.5f, Height = 1.1f, Variation = 0.09f });
        site.Pave(Region.Box(0, 0, 36, 3.4f), Apron);
        site.Pave(Region.Box(0, 0, 3.4f, 34), Apron);
        site.Pave(Region.Box(0, 0, 23, 21), clinker);

        // The water gets cleaner from basin to basin.
        (Color Rim, Color Middle)[] stages = [(Rust.Shade(0.75f), Sodium), (Sludge, Toxic), (Teal, Toxic), (Blue, Arc)];
        // Zip pairs the stages with the corners by position, so the order of Modelling.Corners
        // decides which basin is the dirtiest. Reordering either list changes the course of the
        // water.
        foreach (var ((x, z), (rim, middle)) in Modelling.Corners.Zip(stages)) site.Put(Clarifier(rim, middle), x * 6.4f, z * 6);
        site.Put(Floors.Trench(22, Sludge), 0, 0);
        // Turned by 90, this trench runs from z -9.55 to -0.55 and the next from 0.55 to 4.95.
        // Both stop 0.55 short of the middle line, at the edge of the long trench, instead of
        // overlapping it.
        site.Put(Floors.Trench(9, Sludge), 0, -5.05f, 90);
        site.Put(Floors.Trench(4.4f, Arc), 0, 2.75f, 90);
        site.Put(DrumStack, 13.2f, 2.8f);
        site.Put(Spill, 13.4f, -2.6f, 30);
        site.KeepClear(Region.Box(0, 0, 22, 20));
        site.Put(Pump, 0, 7, 90);
        site.Put(Floodlight, -13, 2.6f, 300);
        site.Put(Cistern, 14.5f, 8, 90);
        site.Put(Cabin, -12, 14.5f);
        site.Fence(LowPipes, (4, -14), (15, -14), (15, -5));
        site.Fence(SteamMain, (-15, -5), (-15, -14), (-5, -14));
    }

    static void LayWasteDump(Site site)
    {
        site.Tint(Region.Blot(0, 0, 17, 16), Color.Rgb(0x90B8A4));
        site.Pave(Region.Blot(0, 1, 13, 11), new(0x546458));
        site.KeepClear(Region.Circle(0, 1, 11));
        Enclose(site, YardWall, 33, 31, 9);
        site.Put(Excavator, -7.5f, 4, 10);
        site.Row(WasteStack, 2, (1, 7), (4, 7.4f), 5);
        site.Row(WasteStack, 2, (-10, 11), (11, 11));
        site.Put(WasteStack, 8.5f, 3, 70);
        site.Put(WasteStack, -8, -3.5f, 20);
        site.Put(WasteStack, 11, -10, 15);
        site.Put(Spill, 2.5f, 4, 20);
        site.Put(Spill, 6, -2, 80);
        site.Put(Spill, -5, -3.5f, 290);
        site.Put(Spill, -11, -9, 320);
        site.Put(RadiationMark, 0.5f, -4.5f);
        site.Dot(Mutant, (10, -3.5f), (-13, 6.5f), (4, -11));
        site.Put(WarningSign, -2, 7);
        site.Put(WarningSign, 15, 5.5f);
        // Strewing has to be allowed on paving here, since the blot above covers the middle of
        // this circle.
        site.Strew(Region.Circle(0, 0, 16), 3.4f, [Toadstools, Scrap], onPaving: true);
    }

    static void LayTankFarm(Site site)
    {
        site.Pave(Region.Box(0, 0, 34, 31), Gravel);
        // The lane is 38 wide on gravel 34 wide, so it sticks out by 2 at either end and leads out
        // of the yard.
        site.Pave(Region.Box(0, -3, 38, 4.4f), Tarmac);
        site.KeepClear(Region.Box(0, 2, 30, 16));
        // Each side gets two tanks and a low wall around them. The walls start 1.6 from the
        // middle, which leaves a way through 3.2 wide, and their front at z -0.4 stays clear of
        // the lane, whose edge is at -0.8.
        foreach (var side in Modelling.Sides)
        {
            site.Put(Tank, side * 6, 4);
            site.Put(Tank, side * 8.5f, 11);
            site.Fence(Bund, (side * 1.6f, 0.5f), (side * 1.6f, -0.4f), (side * 13, -0.4f), (side * 13, 8));
        }
        site.Put(Tanker, 6.5f, -3.2f, 180);
        site.Put(Sphere, -12, -9.5f);
        site.Put(Marking("NO SMOKING", 0.9f), -5, -3);
        Enclose(site, BrickWall, 34, 31, 11);
        site.Put(Valves, -5, -6.5f);
        site.Put(Valves, 0, 11, 90);
        site.Fence(LowPipes, (1, -7), (12, -7));
        site.Row(Cistern, 2, (4, -12.5f), (11, -12.5f));
        site.Put(StreetLamp, -11, 0.6f);
        site.Put(Brazier, -1, -5.8f);
        site.Put(Manhole, 0, 4.5f);
    }

    static void LayRefinery(Site site)
    {
        PaveBlock(site, Yard, 16);
        site.KeepClear(Region.Box(0, 1, 24, 14));
        // The row runs from x -9 to -3.6, and the stripes below are centred on its middle, -6.3.
        site.Row(Rectifier, 3, (-9, 3), (-3.6f, 3));
        site.Put(Flare, 3, 2);
        site.Put(Sphere, 8, 4);
        // Bridge takes a site and not a piece, so its place is given by moving the origin.
        Bridge(site.At(-9, 6.5f), 1);
        site.Put(AcidVat, -7.5f, -4);
        site.Put(DyeVat, -3.6f, -4.6f);
        site.Put(AcidVat, 7.5f, -3.5f);
        site.Put(Valves, 3, -5.5f);
        site.Put(Stripes(8), -6.3f, 1);
        site.Put(PumpHouse, 9, 12);
        site.Put(Cistern, -8, 11.5f);
        site.Fence(SteamMain, (-14, -3), (-14, -12), (-4, -12));
        site.Put(Cabin, 9, -12);
        site.Put(Sign("ACIDS", Toxic), 0.5f, -14.5f);
    }
}
