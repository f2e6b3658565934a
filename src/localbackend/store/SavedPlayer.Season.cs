using Game.PassModels;
using Newtonsoft.Json;

namespace LocalBackend.Store;

sealed partial class SavedPlayer
{
    /// <summary>The running season. Its points are <see cref="SeasonPoints"/>.</summary>
    [JsonProperty("season")] public SavedSeason Season = new();
}

/// <summary>A player's running season. Times are Unix ms.</summary>
sealed class SavedSeason
{
    [JsonProperty("number")] public int Number = 1;

    /// <summary>A UTC midnight; 0 until the season has begun.</summary>
    [JsonProperty("start_at")] public long StartAt;

    [JsonProperty("end_at")] public long EndAt;

    /// <summary>By how many days both dates were moved because the clock was set to before the season.</summary>
    [JsonProperty("set_back_days")] public int SetBackDays;

    [JsonProperty("is_elite")] public bool IsElite;

    /// <summary>The ids of the levels whose reward was taken.</summary>
    [JsonProperty("taken")] public HashSet<string> Taken = [];

    /// <summary>The day of the season, from 1, that <see cref="Tasks"/> belong to.</summary>
    [JsonProperty("task_day")] public int TaskDay;

    /// <summary>One task from each pool. They are kept, so that a new player level does not change them in the middle of a day.</summary>
    [JsonProperty("tasks")] public List<SavedTask> Tasks = [];

    /// <summary>The tasks that were begun on other days, by day: the clock may be set to one of them again.</summary>
    [JsonProperty("begun_tasks")] public Dictionary<int, List<SavedTask>> BegunTasks = [];

    /// <summary>What the end of the season before granted, to answer a repeated request.</summary>
    [JsonProperty("previous_reward")] public FinishReward? PreviousReward;
}

sealed class SavedTask
{
    [JsonProperty("type")] public string Type = "";
    [JsonProperty("progress")] public int Progress;
    [JsonProperty("is_claimed")] public bool IsClaimed;
}
