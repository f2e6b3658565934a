/*
 * Declares the map as one design object: a plan, a palette, a mood and the LayOut method, which is
 * passed as a delegate and runs when a Site is handed to it. LayOut works on that Site in three
 * stages: the ground, twenty named places, then the dressing. For a place, map.Place takes a
 * label, a centre in x and z, a radius and two settings, and its result goes straight to the
 * method that furnishes it.
 */
namespace Game.Content.Maps.NorthPoint;

/// <summary>A green summer coast with twenty places: streets, hedged fields and woods.</summary>
public static class NorthPointMap
{
    public static readonly MapDesign Design = new(MapPlans.NorthPoint, 300, Palette.Summer, Mood.Summer, LayOut);

    static void LayOut(Site map)
    {
        Countryside.LayOutGround(map);

        Lighthouse.LayOut(map.Place("North Point", 21, 124, radius: 14, Richness.Normal, zombies: 1));
        Wilton.LayOut(map.Place("Wilton", 0, 14, radius: 32, Richness.Rich, zombies: 12));
        Ruins.LayOut(map.Place("Ruins", 63, 72, radius: 18, Richness.Normal, zombies: 4));
        ScrapYard.LayOut(map.Place("Scrap Yard", 112, -42, radius: 19, Richness.Rich, zombies: 5));
        Warehouses.LayOut(map.Place("Warehouses", 44, -82, radius: 22, Richness.Rich, zombies: 6));
        // The centre's z is worked out from Station.TrackOffset, so a change to that constant
        // moves the whole place along z. The line break in the label splits it in two.
        Station.LayOut(map.Place("Railway\nStation", -4, -58 + Station.TrackOffset, radius: 21, Richness.Normal, zombies: 5));
        MilitaryBase.LayOut(map.Place("Military\nBase", 108, 30, radius: 28, Richness.Rich, zombies: 12));
        Farmstead.LayOut(map.Place("Johnson's\nFarmstead", -100, 22, radius: 22, Richness.Normal, zombies: 2));
        LoggingCamps.LayOutSouth(map.Place("Logging Camp\nSouth", -22, -118, radius: 18, Richness.Normal, zombies: 2));
        LoggingCamps.LayOutNorth(map.Place("Logging Camp\nNorth", 112, 88, radius: 17, Richness.Poor, zombies: 1));
        Church.LayOut(map.Place("Church", -12, 62, radius: 16, Richness.Normal, zombies: 2));
        GasStation.LayOut(map.Place("Gas Station", 50, -18, radius: 15, Richness.Normal, zombies: 2));
        Workshops.LayOut(map.Place("Workshops", -58, -17, radius: 16, Richness.Rich, zombies: 3));
        Forest.LayOutHuntingCamp(map.Place("Hunting\nCamp", 112, -114, radius: 14, Richness.Normal, zombies: 0));
        OldDepot.LayOut(map.Place("Old Depot", -76, -92, radius: 19, Richness.Normal, zombies: 4));
        Camping.LayOut(map.Place("Camping", -108, 93, radius: 17, Richness.Poor, zombies: 0));
        Forest.LayOutWoodlands(map.Place("Woodlands", -120, -118, radius: 21, Richness.Poor, zombies: 2));
        Graveyard.LayOut(map.Place("Graveyard", -48, 72, radius: 16, Richness.Poor, zombies: 8));
        Forest.LayOutForester(map.Place("Forester", -122, -45, radius: 13, Richness.Poor, zombies: 0));
        Mansion.LayOut(map.Place("Ruined\nMansion", 50, -122, radius: 19, Richness.Rich, zombies: 6));

        // Comes last, when all twenty places are on the Site. A place added below this call would
        // not be there yet when Dress runs.
        Countryside.Dress(map);
    }
}
