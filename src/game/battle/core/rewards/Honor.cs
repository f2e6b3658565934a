/*
 * Grades a player by testing from the best score down, and the first grade that holds is returned.
 */
namespace Game.Battle.Core;

/// <summary>A score from 0 to 5 for a player's overall performance.</summary>
public sealed class Honor : Rules
{
    /// <summary>
    /// One rule that yields 1 per time, so its result equals the score.
    /// </summary>
    public override Rule[] RulesDef => [Make(1, "Honor", 1, Points)];

    static int Points(Deeds d)
    {
        var (place, kills, damage, life) = (d.Place, d.Kills, d.Get(Keys.Damage), d.Life);
        var isOfLastTwo = place == d.Actors || place == d.Actors - 1;
        // Integer division: true for the very last place only.
        var isLast = d.Actors != 0 && place / d.Actors > 0;

        if (place == 1 && (kills > 0 || d.History.IsCoop)) return 5;
        // Three of four tests are enough: third place, two kills and four minutes (240000 ms) give
        // 4 even with little damage.
        if (Count(place < 4, kills > 1, damage >= 2000, life > 239999) >= 3) return 4;
        if (Count(isLast, kills > 0, damage >= 1500, life > 179999) >= 3) return 3;
        if (Count(isLast, kills > 0, damage >= 500, life > 89999) >= 2) return 2;
        if (Count(d.Get(Keys.Distance) > 50, d.Get(Keys.Position) != 0, damage > 0, !isOfLastTwo) >= 2) return 1;
        // Zero needs an idle player in the last two places; a distance of exactly 50 already gives
        // 1.
        return d.Get(Keys.Distance) < 50 && d.Get(Keys.Position) <= 0 && d.Get(Keys.Take) <= 0 && isOfLastTwo ? 0 : 1;
    }

    static int Count(params ReadOnlySpan<bool> tests)
    {
        var held = 0;
        foreach (var test in tests) if (test) held++;
        return held;
    }
}
