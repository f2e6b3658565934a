using LocalBackend.Definitions;
using LocalBackend.Store;
using static LocalBackend.Store.SavedGifts;

namespace LocalBackend.Seasons;

/// <summary>The dates of one player's season, and which tasks its days have.</summary>
sealed class SeasonCalendar(GameDefinitions definitions, SavedPlayer saved, long now)
{
    /// <summary>With fewer matches the menu shows no popups, so the player would never see a season end.</summary>
    const int MatchesBeforeTimeRuns = 2;

    SavedSeason Season => saved.Season;

    public bool IsOver => now > Season.EndAt;

    /// <summary>The number of days, counting a last one that is cut short.</summary>
    public int Days => (int)((Season.EndAt - Season.StartAt + MsPerDay - 1) / MsPerDay);

    int Today => (int)(now / MsPerDay - Season.StartAt / MsPerDay) + 1;

    public void BringUpToDate()
    {
        if (Season.StartAt == 0 || saved.Player.GameCount < MatchesBeforeTimeRuns && Today > 1) Begin();

        // While the clock shows a time before the season, the season goes on from its last day: no day's tasks come twice, and the next
        // come at midnight. When the clock is where it was, so are the dates.
        if (Season.SetBackDays > 0 && Today - Season.SetBackDays >= Season.TaskDay) SetBack(-Season.SetBackDays);
        if (Today < 1) SetBack(Season.TaskDay - Today);

        if (Season.TaskDay != Today && Today <= Days && !IsOver)
        {
            if (Season.Tasks.Exists(task => task.Progress > 0)) Season.BegunTasks[Season.TaskDay] = Season.Tasks;
            Season.TaskDay = Today;
            Season.Tasks = Season.BegunTasks.GetValueOrDefault(Today) ?? [];
        }
        if (Season.Tasks.Count != definitions.TaskPools.Length || Season.Tasks.Index().Any(task => EntryOf(task.Index, task.Item) == null))
            Season.Tasks = Draw(Season.TaskDay);
    }

    public void Extend()
    {
        Season.EndAt = now + definitions.Seasons.ExtensionDays * MsPerDay;
        Season.SetBackDays = 0;
        BringUpToDate();
    }

    /// <summary>A day's tasks in the order of the pools. Only those of the stored day have any progress.</summary>
    public IEnumerable<(TaskEntry Entry, SavedTask State)> TasksOf(int day) =>
        (day == Season.TaskDay ? Season.Tasks : Draw(day)).Select((task, pool) => (EntryOf(pool, task)!, task));

    void Begin()
    {
        Season.StartAt = now - now % MsPerDay;
        Season.EndAt = Season.StartAt + definitions.Seasons.Days * MsPerDay;
        Season.TaskDay = Season.SetBackDays = 0;
        Season.Tasks = [];
    }

    void SetBack(int days)
    {
        Season.StartAt -= days * MsPerDay;
        Season.EndAt -= days * MsPerDay;
        Season.SetBackDays += days;
    }

    TaskEntry? EntryOf(int pool, SavedTask task) => Array.Find(definitions.TaskPools[pool], entry => entry.Type == task.Type);

    /// <summary>Each season goes through each pool in an order of its own, so that a task does not come on two days in a row.</summary>
    List<SavedTask> Draw(int day)
    {
        var (random, level) = (new Random(Season.Number), definitions.LevelAt(saved.Player.Experience));
        return
        [
            .. definitions.TaskPools
                .Select(pool => Array.FindAll(pool, task => definitions.IsOpenAt(level, task)))
                .Select(open =>
                {
                    random.Shuffle(open);
                    return new SavedTask { Type = open[day % open.Length].Type };
                }),
        ];
    }
}
