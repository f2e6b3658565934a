using static Game.Content.Maps.Pieces;

namespace Game.Content.Maps.Coliseum;

/// <summary>A desert arena with two bases, three lanes and a contested middle. It is the same for both sides.</summary>
public static class ColiseumMap
{
    public static readonly MapDesign Design = new(MapPlans.Coliseum, 80, Palette.Desert, Mood.Desert, LayOut)
    {
        Outline = Region.Circle(0, 0, 38),
        IsSymmetrical = true,
    };

    static void LayOut(Site map)
    {
        var stone = new Surface(map.Colors.Stone, Pattern.Stones);
        var wall = Fences.Wall(stone, 1.8f, map.Colors.Trim, 0.8f);
        var gatehouse =
            new Building(8, 6, stone, new(0xC8683F, Pattern.Shingles)) { Shape = RoofShape.Hip, Windows = null }.ToPiece("Gatehouse");

        map.Place("Arena", 0, 0, 14, Richness.Rich, zombies: 6).Pave(Region.Circle(0, 0, 10), new(map.Colors.Road, Pattern.Slabs));
        map.Place("Red Gate", -26, 0, 10, zombies: 0);
        map.Place("Blue Gate", 26, 0, 10, zombies: 0);
        map.Arena(38, redBase: (-26, 0), duelPoint: (-20, 0));
        map.Border(wall);
        map.Beyond(7, [Palm, Boulder]);

        var both = map.Mirrored;
        both.Put(gatehouse, 0, 25);
        both.Fence(wall, (-18, 11), (-7, 11));
        both.Fence(wall, (7, 11), (18, 11));
        both.Fence(wall, (-13, -2.5f), (-13, 2.5f));
        both.Put(CrateStack, -4, 3, 30);
        both.Scatter(map.Everywhere, 9, [Bush, Bush, Boulder, Palm, Rock]);
        both.FillCoverGaps(map.Everywhere, [Boulder]);
        map.Strew(map.Everywhere, 4, [Grass, Pebbles]);
    }
}
