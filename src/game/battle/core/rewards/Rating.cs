/*
 * Looks up the rating change in a table chosen by the number of actors.
 */
using Game.Battle.Server;

namespace Game.Battle.Core;

/// <summary>Calculates how a place changes the player's rating.</summary>
public static class Rating
{
    /// <summary>
    /// Gives 0 in a hive without rating, whatever the place.
    /// </summary>
    public static int Calculate(int place, int actors)
    {
        if (!HiveMemory.Hive.HasRating()) return 0;
        // Larger matches, and any size without a table of its own, use CalculateAny. With eight
        // actors, places 4 to 6 gain 5, place 7 loses 5 and place 8 loses 10; with six, place 4
        // gains 10 and place 5 loses 5.
        return actors switch
        {
            2 => Calculate2(place, actors),
            3 => Calculate3(place, actors),
            4 => Calculate4(place, actors),
            5 => Calculate5(place, actors),
            _ => CalculateAny(place, actors),
        };
    }

    /// <summary>
    /// Any place but the first loses.
    /// </summary>
    public static int Calculate2(int place, int actors) => place == 1 ? 10 : -10;

    /// <summary>
    /// Places beyond the table change nothing.
    /// </summary>
    public static int Calculate3(int place, int actors) => place switch { 1 => 30, 2 => 20, 3 => -10, _ => 0 };

    public static int Calculate4(int place, int actors) => place switch { 1 => 20, 2 => 15, 3 => 10, 4 => -10, _ => 0 };

    public static int Calculate5(int place, int actors) => place switch { 1 => 30, 2 => 20, 3 => 15, 4 => -5, 5 => -10, _ => 0 };

    // With seven players, everyone below the first three places gains the same, including the last.
    public static int CalculateAny(int place, int actors) => place switch
    {
        1 => 30,
        2 => 20,
        3 => 15,
        _ when actors == 7 || (place == 4 && actors == 6) => 10,
        4 or 5 or 6 when actors > 7 => 5,
        _ when place == actors - 1 => -5,
        _ when place == actors => -10,
        _ => 5,
    };
}
