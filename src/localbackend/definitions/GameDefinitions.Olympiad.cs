/*
 * Reads the olympiad's points and prize bands from olympiad.json; the constructor calls
 * ReadOlympiad, which returns the figures only if the bands cover the places from 1 on without a
 * gap.
 */
using Game.Progression;

namespace LocalBackend.Definitions;

sealed class OlympiadFile
{
    public int ArenaWin;
    public int DuelWin;
    public OlympiadPlaces[] Prizes = [];
}

sealed partial class GameDefinitions
{
    public OlympiadFile Olympiad { get; }

    OlympiadFile ReadOlympiad()
    {
        const string file = "olympiad.json";
        var olympiad = Read<OlympiadFile>(file);
        Demand(olympiad is { ArenaWin: > 0, DuelWin: > 0 }, file, "arena_win, duel_win", "a win must bring points");
        Demand(olympiad.Prizes is [.., { EndPlace: 0 }], file, "prizes", "the last band must have \"toPlace\" 0");
        var next = 1;
        foreach (var band in olympiad.Prizes)
        {
            var entry = $"band from place {band.StartPlace}";
            // Bands 1 to 1, 2 to 10 and 11 to 0 pass, with next going 1, 2, 11. Only the last may
            // end below its start, since its 0 leaves it open.
            Demand(band.StartPlace == next && (band.EndPlace >= next || band == olympiad.Prizes[^1]), file, entry, "it leaves a gap");
            Demand(band.Rewards?.All(IsShown) == true, file, entry, "the menu shows only the prizes \"hard\", \"status\" and \"boost\"");
            next = band.EndPlace + 1;
        }
        return olympiad;

        static bool IsShown(OlympiadReward prize) =>
            prize is { Count: > 0, Type: RewardType.Hard or RewardType.Status or RewardType.Boost };
    }
}
