/*
 * Reads the season passes and daily tasks and answers what a season or a player's level offers.
 * The constructor calls ReadSeasons and ReadTasks once guns, chests, skins and the player's
 * figures are there, because the entries are checked against those. A failed check ends the
 * construction with an exception.
 */
using Game.Battle.Core;
using Game.Loadout;

namespace LocalBackend.Definitions;

sealed record SeasonsFile(
    int Days, int PointsPerLevel, int ExtensionDays, int ExtensionHard, int SoftForOwnedSkin, SeasonLevelEntry[] Levels);

sealed record SeasonLevelEntry(SeasonPrize Free, SeasonPrize Elite);

/// <summary>What one level of one pass gives: any of these, or nothing.</summary>
sealed record SeasonPrize(SkinType? Skin, string? Chest, int Hard, int Soft);

/// <param name="Free">A day has one free task from each of these pools.</param>
sealed record TasksFile(TaskEntry[][] Free, TaskEntry[] Elite);

/// <param name="Gun">The type of gun that the player's level must have opened.</param>
sealed record TaskEntry(string Type, int Target, int Step, int Hard, int Points, string? Gun);

sealed partial class GameDefinitions
{
    /// <summary>The store sells five passes, so the seasons come round in fives.</summary>
    public const int SeasonsInList = 5;

    /// <summary>
    /// Null until ReadSeasons has run, so nothing earlier in the constructor may use it.
    /// </summary>
    public SeasonsFile Seasons { get; private set; } = null!;

    /// <summary>One pool for each task of a day. The last is the elite pass's.</summary>
    public TaskEntry[][] TaskPools { get; private set; } = [];

    /// <param name="position">The season's position in the list, from 0.</param>
    public SkinEntry? SeasonSkin(int position, SkinType part) =>
        Array.Find(Skins, skin => skin.Season == position + 1 && skin.Type == part);

    /// <summary>
    /// A task without a gun type is open at each level; otherwise one gun of the type that opens at
    /// or below the level is enough.
    /// </summary>
    public bool IsOpenAt(int level, TaskEntry task) =>
        task.Gun == null || guns.Guns.Any(gun => gun.Type == task.Gun && gun.OpensAt <= level);

    void ReadSeasons()
    {
        const string file = "seasons.json";
        Seasons = Read<SeasonsFile>(file);
        Demand(Seasons is { Days: > 0, PointsPerLevel: > 0, ExtensionDays: > 0, ExtensionHard: > 0, SoftForOwnedSkin: > 0 }, file,
            "the figures", "they must be above 0");
        Demand(Seasons.Levels is { Length: > 1 }, file, "levels", "a season needs two or more");
        foreach (var (index, level) in Seasons.Levels.Index())
        {
            var entry = $"level {index + 1}";
            // The four-part pattern matches a prize with no skin, no chest and no amounts. Such an
            // empty prize passes in the free pass but not in the elite one.
            Demand(level is { Free: not null, Elite: not (null or (null, null, 0, 0)) }, file, entry,
                "it needs both passes, and a prize in the elite one");
            foreach (var prize in (SeasonPrize[])[level.Free!, level.Elite!])
            {
                Demand(prize is { Hard: >= 0, Soft: >= 0 }, file, entry, "an amount is below 0");
                Demand(prize.Chest == null || Chests.Chests.Any(chest => chest.Type == prize.Chest), file, entry, "there is no such chest");
                if (prize.Skin is not { } part) continue;
                // All seasons share one list of levels, so a skin prize must resolve for each
                // position: 0 looks for season 1, 4 for season 5.
                Demand(part is SkinType.Suit or SkinType.Backpack or SkinType.Spray
                    && Enumerable.Range(0, SeasonsInList).All(position => SeasonSkin(position, part) != null),
                    file, entry, "a skin is a suit, backpack or spray that every season has");
            }
        }
    }

    void ReadTasks()
    {
        const string file = "tasks.json";
        var tasks = Read<TasksFile>(file);
        Demand(tasks is { Free.Length: > 0, Elite: not null }, file, "free, elite", "both passes need tasks");
        // Three free pools give four in TaskPools, with the elite one at index 3.
        TaskPools = [.. tasks.Free, tasks.Elite!];
        Demand(TaskPools.All(pool => pool.Any(task => IsOpenAt(1, task))), file, "free, elite", "each pool needs a task for a new player");
        // Each type is taken out when a task uses it, so Remove returns false both for an unknown
        // type and for the second task of the same type.
        var unused = Keys.InsertZeroKeys([], normalize: true).Select(statistic => statistic.Key).ToHashSet();
        foreach (var task in TaskPools.SelectMany(pool => pool))
        {
            var entry = $"task \"{task.Type}\"";
            Demand(unused.Remove(task.Type), file, entry, "no match counts it, or there are two of it");
            Demand(task is { Target: > 0, Step: > 0, Hard: > 0, Points: > 0 }, file, entry, "its figures must be above 0");
            Demand(IsOpenAt(Player.Levels, task), file, entry, "there is no gun of this type");
        }
    }
}
