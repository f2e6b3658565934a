/*
 * Defines the old fair as a single MapDesign, which combines its colours, light, outline and the
 * LayOut callback. LayOut works in three stages that must keep their order: paths, then the named
 * places, then the dressing between them. Each place gets its own site from map.Place and is
 * filled by the class that knows its rides.
 */
namespace Game.Content.Maps.OldFair;

/// <summary>An abandoned fair in autumn: ring paths around rides that still turn, many bushes, and zombies in packs.</summary>
public static class OldFairMap
{
    /// <summary>The grass is duller than autumn's own, so that paints stand out on it, and bushes stay green, unlike the trees.</summary>
    static readonly Palette colors = Palette.Autumn with
    {
        Grass = [Color.Rgb(0x968C52), Color.Rgb(0x7E824E), Color.Rgb(0x68784E)],
        Bushes = [Color.Rgb(0x7C7A34), Color.Rgb(0x4C7044), Color.Rgb(0x416848), Color.Rgb(0x5C7638)],
        Water = Color.Rgb(0x5E9C9C),
        DeepWater = Color.Rgb(0x3C7482),
    };

    /// <summary>
    /// Changes only the sun and the mist; the rest carries over from Mood.Autumn.
    /// </summary>
    static readonly Mood mood = Mood.Autumn with { Sun = Color.Rgb(0xFFE0B0), Strength = 1.04f, MistDistance = 110 };

    /// <summary>
    /// Must stay below colors and mood: static fields initialise in textual order, and it would
    /// otherwise read them unset. The outline is a square 210 across with 21 cut off each corner.
    /// </summary>
    public static readonly MapDesign Design = new(MapPlans.OldFair, 220, colors, mood, LayOut)
    {
        Weather = Ambience.Leaves,
        Outline = Region.Polygon((-105, -84), (-105, 84), (-84, 105), (84, 105), (105, 84), (105, -84), (84, -105), (-84, -105)),
    };

    static void LayOut(Site map)
    {
        // Comes before the places so that their own paving hides the paths and diamonds running
        // through them.
        Grounds.LayOutPaths(map);

        // The zombies of all places add up to 66, and the packs in Grounds bring 24 more. Six
        // places ask for none.
        Carousel.LayOut(map.Place("Carousel", 0, 0, radius: 16, Richness.Normal, zombies: 6));
        BigWheel.LayOut(map.Place("Big Wheel", 0, 88, radius: 17, Richness.Rich, zombies: 6));
        RollerCoaster.LayOut(map.Place("Roller Coaster", 58, 64, radius: 24, Richness.Rich, zombies: 8));
        BigTop.LayOut(map.Place("Big Top", -58, 4, radius: 21, Richness.Rich, zombies: 10));
        GhostTrain.LayOut(map.Place("Ghost Train", -58, 76, radius: 17, Richness.Rich, zombies: 10));
        HedgeMaze.LayOut(map.Place("Hedge Maze", -82, -42, radius: 17, Richness.Rich, zombies: 6));
        BumperCars.LayOut(map.Place("Bumper Cars", 49, -34, radius: 15, Richness.Normal, zombies: 5));
        Midway.LayOut(map.Place("Midway", 0, -57, radius: 21, Richness.Normal, zombies: 6));
        FoodCourt.LayOut(map.Place("Food Court", -43, -45, radius: 17, Richness.Normal, zombies: 5));
        Teacups.LayOut(map.Place("Teacups", 54, 4, radius: 14, Richness.Normal, zombies: 0));
        ChairSwings.LayOut(map.Place("Chair Swings", 0, 54, radius: 12, Richness.Poor, zombies: 0));
        SwanLake.LayOut(map.Place("Swan Lake", 66, -78, radius: 23, Richness.Normal, zombies: 0));
        CrazyGolf.LayOut(map.Place("Crazy Golf", 87, -16, radius: 15, Richness.Poor, zombies: 0));
        ShowmensCamp.LayOut(map.Place("Showmen's Camp", -87, 34, radius: 17, Richness.Normal, zombies: 0));
        Entrance.LayOutGate(map.Place("Main Gate", 0, -88, radius: 14, Richness.Normal, zombies: 4));
        Entrance.LayOutCarPark(map.Place("Car Park", -55, -88, radius: 17, Richness.Poor, zombies: 0));

        // Comes last because it stands pieces only where the places have left room; run earlier,
        // it could fill ground that they need.
        Grounds.Dress(map);
    }
}
