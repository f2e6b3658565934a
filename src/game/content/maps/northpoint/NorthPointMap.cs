using static Game.Content.Maps.Pieces;

namespace Game.Content.Maps.NorthPoint;

/// <summary>A green summer coast with twenty places: a bit of everything.</summary>
public static class NorthPointMap
{
    public static readonly MapDesign Design = new(MapPlans.NorthPoint, 300, Palette.Summer, Mood.Summer, LayOut);

    static void LayOut(Site map) // PENDING
    {
        string[] names =
        [
            "North Point", "Wilton", "Ruins", "Scrap Yard", "Warehouses", "Railway\nStation", "Military\nBase", "Johnson's\nFarmstead",
            "Logging Camp\nSouth", "Logging Camp\nNorth", "Church", "Gas Station", "Workshops", "Hunting\nCamp", "Old Depot", "Camping",
            "Woodlands", "Graveyard", "Forester", "Ruined\nMansion",
        ];
        Pattern[] walls = [Pattern.Plain, Pattern.Bricks, Pattern.Boards, Pattern.Stones, Pattern.Corrugated];
        map.Water(Region.Blot(0, 150, 120, 25));
        map.Road(RoadStyle.Asphalt(map.Colors), 6, (-180, -12), (0, -8), (180, -12));
        map.Road(RoadStyle.Railway(map.Colors), 3.4f, (-180, -68), (0, -60), (180, -68));
        for (var i = 0; i < names.Length; i++)
        {
            var place = map.Place(names[i], i % 5 * 55 - 110, i / 5 * 55 - 90, 20);
            var house = new Building(9, 7, new(0xD8B790, walls[i % 5]), new(0xCB5A3F, Pattern.Shingles))
            {
                Shape = (RoofShape)(i % 7), IsGableFront = i % 2 == 1, HasLogWalls = i == 5, DoorLeaves = Color.Rgb(0x4579A3),
            };
            place.Pave(Region.Blot(0, -3, 9, 5), new(map.Colors.Stone, i % 2 == 0 ? Pattern.Cobbles : Pattern.Plain));
            place.Road(RoadStyle.Dirt(map.Colors), 4, (8, -20), (7, 0), (12, 20));
            place.Put(house.ToPiece(), -3, 4);
            place.Put(CrateStack, 3, -3, 20);
            place.Fence(Fences.Rails, (-12, 3), (-12, -6), (-6, -8));
        }
        map.Border(Fences.Rails);
        map.Beyond(5, [Pine, Oak]);
        map.Scatter(map.Everywhere, 7, [Oak, Pine, Birch, Bush, Rock, Boulder], 0.3f);
        map.FillCoverGaps(map.Everywhere, [Boulder, Bush]);
        map.Strew(map.Everywhere, 2.5f, [Grass, Grass, Flowers, Clover]);
    }
}
